import { autorun } from 'mobx';
import { QUOTES_BACKGROUND, quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import { widgets } from '@/platform/widgets';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/** The home screen's widget shows the quote of the app, on the same picture. */
export function keepQuoteWidget(): void {
  if (!widgets.isAvailable()) return;
  autorun(() => {
    const { quotesIndex, quote_type: type, quote_background: background } = GlobalStore;
    if (quotesIndex === null) return;
    void quotes.load().catch(reportError);
    const text = quoteAt(type, quotesIndex);
    const imageId = QUOTES_BACKGROUND.some(({ id }) => id === background) ? background : 1;
    if (text) void show({ text, imageId }).catch(reportError);
  });
}

async function show(quote: { text: string; imageId: number }): Promise<void> {
  await widgets.write('quoteswidgetkey', quote);
  await widgets.refresh();
}
