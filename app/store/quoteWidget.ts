import { autorun } from 'mobx';
import { QUOTES_BACKGROUND, quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import { widgets } from '@/platform/widgets';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';

/**
 * Shows the app's quote and its background on the home-screen widget from now on, whenever they change. Call
 * it once.
 */
export function syncQuoteWidget(): void {
  if (!widgets.isAvailable()) return;
  autorun(() => {
    const { quotesIndex, quote_type: type, quote_background: background } = GlobalStore;
    if (quotesIndex === null) return;
    void quotes.load().catch(reportError);
    const text = quoteAt(type, quotesIndex);
    const imageId = QUOTES_BACKGROUND.some(({ id }) => id === background) ? background : 1;
    if (text) void showQuote({ text, imageId }).catch(reportError);
  });
}

/** Writes the quote to the home-screen widget. */
async function showQuote(quote: { text: string; imageId: number }): Promise<void> {
  await widgets.write('quoteswidgetkey', quote);
  await widgets.refresh();
}
