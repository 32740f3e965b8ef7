import { runInAction, when } from 'mobx';
import { quoteAt } from '@/domain/catalogues/contentTables';
import translations, { loadLanguage } from '@/i18n/translations';
import { widgets } from '@/platform/widgets';
import GlobalStore from './GlobalStore';
import { syncQuoteWidget } from './quoteWidget';

test('updates the widget when quote, category, picture or language change', async () => {
  const written = jest.fn(async () => undefined);
  Object.assign(widgets, { isAvailable: () => true, write: written, refresh: async () => undefined });
  syncQuoteWidget();
  const shows = async (change: () => void, imageId: number) => {
    runInAction(change);
    const { quote_type: type, quotesIndex } = GlobalStore;
    await when(() => quoteAt(type, quotesIndex) !== undefined);
    expect(written).toHaveBeenLastCalledWith('quoteswidgetkey', {
      text: quoteAt(type, quotesIndex),
      imageId,
    });
  };
  expect(written).not.toHaveBeenCalled();
  await shows(() => (GlobalStore.quotesIndex = 4), 1);
  await shows(() => (GlobalStore.quote_type = 6), 1);
  await shows(() => (GlobalStore.quote_background = 12), 12);
  await loadLanguage('gr');
  await shows(() => translations.setLanguage('gr'), 12);
  // The widget has no such background.
  await shows(() => (GlobalStore.quote_background = 99), 1);
  expect(written).toHaveBeenCalledTimes(5);
});
