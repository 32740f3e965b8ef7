import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { medicationsOn } from './packagePhoto';
import { requestHelpers } from './requestHelpers';
import { detectText } from './textDetection';

jest.mock('./textDetection', () => ({ detectText: jest.fn() }));

const row = (name: string): CatalogueMedication => ({ id: name.length, name });
const known = [row('Ibuprofen')];

/** What the service finds for each word, and how long it takes. */
function answers(found: Record<string, string[]>, wait = 1) {
  const asked: string[] = [];
  let underway = 0;
  let most = 0;
  jest.spyOn(requestHelpers, 'look').mockImplementation(async (address) => {
    const word = decodeURIComponent(address.replace('csearch/', ''));
    asked.push(word);
    most = Math.max(most, ++underway);
    await new Promise((resolve) => setTimeout(resolve, word === 'slow' ? 60_000 : wait));
    underway--;
    return found[word] ? { outcome: 'answered', data: found[word].map(row) } : { outcome: 'offline' };
  });
  return { asked, most: () => most };
}

const label = (words: string) =>
  jest.mocked(detectText).mockResolvedValue(words ? [words, ...words.split(' ')] : []);

test('a label is asked for word by word, a few at once, and its order stays', async () => {
  label('Anna Lindner Zinc tablets for Anna Zinc Ibuprofen Biotin');
  const service = answers({ Biotin: ['Biotin'], Zinc: ['Zinc', 'Zinc oxide'] });
  const names = (await medicationsOn('photo', known))!.map(({ name }) => name);
  expect(names).toEqual(['Zinc', 'Ibuprofen', 'Biotin']);
  // Neither the whole label, which names the patient, nor what the phone knows.
  expect(service.asked).toEqual(['Anna', 'Lindner', 'Zinc', 'Biotin', 'for']);
  expect(service.most()).toBe(4);
});

test('nobody waits for a word that takes too long', async () => {
  jest.useFakeTimers();
  label('Ibuprofen slow');
  answers({});
  const found = medicationsOn('photo', known);
  await jest.advanceTimersByTimeAsync(4_000);
  expect(await found).toMatchObject(known);
  jest.useRealTimers();
});

test('a photo without any text says so', async () => {
  label('');
  expect(await medicationsOn('photo', known)).toBeNull();
});
