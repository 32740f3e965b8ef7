import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from './legal';
import { loadLazyParts } from './languageParts';

const bothLegalTexts = () =>
  Promise.all(['en', 'gr'].map(async (code) => (await (await loadLazyParts(code)).legal()).default));

const all = (texts: LegalTexts[keyof LegalTexts]) => texts.flatMap(({ paragraphs }) => paragraphs).join('\n');

test('the legal pages name who answers for the app, and only services that it asks', async () => {
  for (const texts of await bothLegalTexts()) {
    outsideServices.fitbit.address = '';
    outsideServices.publisher = { name: 'Somebody', contact: 'hello@example.com' };
    expect(all(texts().terms)).toMatch(/Somebody[^]*hello@example.com/);
    expect(all(texts().privacy)).toMatch(/Somebody[^]*hello@example.com/);
    expect(all(texts().privacy)).not.toContain('Fitbit');
    outsideServices.fitbit.address = 'https://band.example';
    expect(all(texts().privacy)).toContain('Fitbit');
  }
});

test('both languages say the same, section by section', async () => {
  const [english, german] = await bothLegalTexts();
  const shape = ({ terms, privacy }: LegalTexts) =>
    [...terms, ...privacy].map(({ heading, paragraphs }) => [heading, paragraphs.length]);
  expect(shape(german())).toEqual(shape(english()));
});
