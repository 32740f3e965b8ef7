import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from './legal';
import { loadLazyParts } from './languageParts';

const loadBothTexts = () =>
  Promise.all(['en', 'gr'].map(async (code) => (await (await loadLazyParts(code)).legal()).default));

const joinParagraphs = (texts: LegalTexts[keyof LegalTexts]) =>
  texts.flatMap(({ paragraphs }) => paragraphs).join('\n');

test('names the publisher on the legal pages, and only the services that this build uses', async () => {
  for (const texts of await loadBothTexts()) {
    outsideServices.fitbit.address = '';
    outsideServices.publisher = { name: 'Somebody', contact: 'hello@example.com' };
    expect(joinParagraphs(texts().terms)).toMatch(/Somebody[^]*hello@example.com/);
    expect(joinParagraphs(texts().privacy)).toMatch(/Somebody[^]*hello@example.com/);
    expect(joinParagraphs(texts().privacy)).not.toContain('Fitbit');
    outsideServices.fitbit.address = 'https://band.example';
    expect(joinParagraphs(texts().privacy)).toContain('Fitbit');
  }
});

test('has the same sections in both languages', async () => {
  const [english, german] = await loadBothTexts();
  const outline = ({ terms, privacy }: LegalTexts) =>
    [...terms, ...privacy].map(({ heading, paragraphs }) => [heading, paragraphs.length]);
  expect(outline(german())).toEqual(outline(english()));
});
