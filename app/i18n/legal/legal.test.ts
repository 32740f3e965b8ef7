import { outsideServices } from '@/config/outsideServices';
import { legalTexts, type LegalTexts } from '.';

const all = (texts: LegalTexts[keyof LegalTexts]) => texts.flatMap(({ paragraphs }) => paragraphs).join('\n');

test('the legal pages name who answers for the app, and only services that it asks', async () => {
  for (const load of Object.values(legalTexts.files)) {
    const { default: texts } = await load();
    outsideServices.fitbit = { address: '' };
    outsideServices.publisher = { name: 'Somebody', contact: 'hello@example.com' };
    expect(all(texts().terms)).toMatch(/Somebody[^]*hello@example.com/);
    expect(all(texts().privacy)).toMatch(/Somebody[^]*hello@example.com/);
    expect(all(texts().privacy)).not.toContain('Fitbit');
    outsideServices.fitbit = { address: 'https://band.example' };
    expect(all(texts().privacy)).toContain('Fitbit');
  }
});

test('both languages say the same, section by section', async () => {
  const [english, german] = await Promise.all(Object.values(legalTexts.files).map((load) => load()));
  const shape = ({ terms, privacy }: LegalTexts) =>
    [...terms, ...privacy].map(({ heading, paragraphs }) => [heading, paragraphs.length]);
  expect(shape(german.default())).toEqual(shape(english.default()));
});
