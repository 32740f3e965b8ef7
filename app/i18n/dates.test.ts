import { dateText, monthText, shortDateText, weekdayText } from './dates';
import translations, { loadLanguage } from './translations';

test.each([
  ['en', 'Dec 23, 2026', 'Dec 23', 'Wednesday, December 23', 'December 2026'],
  ['gr', '23. Dez. 2026', '23. Dez.', 'Mittwoch, 23. Dezember', 'Dezember 2026'],
])('dates are written as %s writes them, at any hour of the day', async (language, ...texts) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  for (const hour of [0, 23]) {
    const time = new Date(2026, 11, 23, hour, 59);
    expect([dateText(time), shortDateText(time), weekdayText(time), monthText('2026-12-23')]).toEqual(texts);
  }
  translations.setLanguage('en');
});
