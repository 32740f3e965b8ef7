/*
 * Runs the package search with text detection and the service replaced: `label` sets the detected
 * text, and `answers` sets what each search finds and records the words asked for. The tests check
 * which words are sent, how many searches overlap, and that results keep the order of the label.
 */
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { medicationsOn } from './packagePhoto';
import { requestHelpers } from './requestHelpers';
import { detectText } from './textDetection';

jest.mock('./textDetection', () => ({ detectText: jest.fn() }));

const row = (name: string): CatalogueMedication => ({ id: name.length, name });
const known = [row('Ibuprofen')];

/** The search results by word, and how long each search takes. */
function answers(found: Record<string, string[]>, wait = 1) {
  const asked: string[] = [];
  let underway = 0;
  let most = 0;
  jest.spyOn(requestHelpers, 'look').mockImplementation(async (address) => {
    const word = decodeURIComponent(address.replace('csearch/', ''));
    asked.push(word);
    // Counts the search before it waits, so that `most` ends up as the highest number underway at
    // once.
    most = Math.max(most, ++underway);
    await new Promise((resolve) => setTimeout(resolve, word === 'slow' ? 60_000 : wait));
    underway--;
    return found[word] ? { outcome: 'answered', data: found[word].map(row) } : { outcome: 'offline' };
  });
  return { asked, most: () => most };
}

/**
 * Imitates the detection result: the whole label first, then its words. Empty text gives an empty
 * list.
 */
const label = (words: string) =>
  jest.mocked(detectText).mockResolvedValue(words ? [words, ...words.split(' ')] : []);

test('looks up a label word by word, several at a time, and keeps its order', async () => {
  label('Anna Lindner Zinc tablets for Anna Zinc Ibuprofen Biotin');
  const service = answers({ Biotin: ['Biotin'], Zinc: ['Zinc', 'Zinc oxide'] });
  const names = (await medicationsOn('photo', known))!.map(({ name }) => name);
  // 'Zinc oxide' is left out because the word on the label is only 'Zinc'. 'Ibuprofen' is known
  // and keeps its place without a search.
  expect(names).toEqual(['Zinc', 'Ibuprofen', 'Biotin']);
  // Never sends the whole label, which has the patient's name, nor known words.
  expect(service.asked).toEqual(['Anna', 'Lindner', 'Zinc', 'Biotin', 'for']);
  expect(service.most()).toBe(4);
});

test('returns without a word whose search takes too long', async () => {
  // The search limit and the slow answer both use timers, so the fake clock has to be in place
  // before either starts.
  jest.useFakeTimers();
  label('Ibuprofen slow');
  answers({});
  const found = medicationsOn('photo', known);
  // Passes the limit of 3,500 ms, but not the 60,000 ms that 'slow' takes.
  await jest.advanceTimersByTimeAsync(4_000);
  expect(await found).toMatchObject(known);
  jest.useRealTimers();
});

test('returns null for a photo without text', async () => {
  label('');
  expect(await medicationsOn('photo', known)).toBeNull();
});
