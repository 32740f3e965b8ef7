/*
 * Runs the browser storage and the journal against an imitation of IndexedDB that counts its read
 * transactions. The first test follows a start of the app: one preload has to answer the early
 * reads, while skipped rows and later changes must still come out right. The second makes one row
 * unreadable. Both tests share the same rows, so the second uses keys of another year.
 */
import { dayText } from '@/domain/basics/dates';
import { Journal } from '@/services/journal/Journal';
import { deferredRows } from '@/services/journal/rowKeys';
import { preloadRows, storage } from './storage.web';

// Gets the real module for this path, even where the Jest setup replaces it.
jest.unmock('@/platform/storage');
const mockRows = new Map<string, string>();
/** Keys whose values the browser has lost. */
const mockLostKeys = new Set<string>();
/**
 * Counts transactions, not requests: ten rows read in one transaction add 1.
 */
let mockReadings = 0;
jest.mock('./browserDatabase.web', () => ({
  /** Behaves like IndexedDB: requests are answered later, in their order. */
  async transact(_name: string, mode: string, work: (store: object) => { result: unknown } | void) {
    if (mode === 'readonly') mockReadings++;
    const answers: (() => void)[] = [];
    // The result is worked out only when its turn comes, so a read sees the writes requested
    // before it in the same transaction.
    const ask = (result: () => unknown) => {
      const request = { result: undefined as unknown, onsuccess: () => undefined };
      answers.push(() => {
        request.result = result();
        request.onsuccess();
      });
      return request;
    };
    const read = (key: string) => {
      // Thrown while the answers are given, this rejects the whole transaction, so a single lost
      // row also spoils a `getAll` over its range.
      if (mockLostKeys.has(key)) throw new DOMException('Data lost due to missing file', 'NotReadableError');
      return mockRows.get(key);
    };
    // IndexedDB returns keys in ascending order, whereas a map keeps the order of insertion.
    const keysIn = (range: Range) => [...mockRows.keys()].filter((key) => range.includes(key)).sort();
    const request = work({
      get: (key: string) => ask(() => read(key)),
      getAllKeys: (range: Range) => ask(() => keysIn(range)),
      getAll: (range: Range) => ask(() => keysIn(range).map(read)),
      put: (value: string, key: string) => ask(() => mockRows.set(key, value)),
      delete: (key: string) => ask(() => mockRows.delete(key)),
    });
    await null;
    answers.forEach((answer) => answer());
    return request ? request.result : undefined;
  },
}));

/** A minimal IDBKeyRange. */
class Range {
  static only = (key: string) => new Range(key, key);
  static bound = (lower: string, upper: string, isOpen = false) => new Range(lower, upper, isOpen);
  static upperBound = (upper: string, isOpen = false) => new Range('', upper, isOpen);
  static lowerBound = (lower: string) => new Range(lower, '\uffff');

  constructor(
    readonly lower: string,
    readonly upper: string,
    private readonly isOpen = false,
  ) {}

  includes(key: string): boolean {
    // One flag opens both ends here: an open range from "a" to "c" contains "b", but neither "a"
    // nor "c".
    if (this.isOpen && (key === this.lower || key === this.upper)) return false;
    return this.lower <= key && key <= this.upper;
  }
}

test('reads the database once on start and never returns outdated or skipped rows', async () => {
  // Holds back timers until `runAllTimers`, so that the early reads below all happen before any of
  // them fires.
  jest.useFakeTimers();
  Object.assign(globalThis, { IDBKeyRange: Range });
  const rows = {
    isNew: 'false',
    'journal/log/2020-01-01': '[]',
    [`journal/log/${dayText()}`]: '[]',
    'choice/1': 'a',
    'past/2020-01': 'b',
    pendingCheckIn: 'c',
    'photo/1': 'd',
  };
  await storage.setMany(rows);

  preloadRows(deferredRows());
  expect(await storage.get('isNew')).toBe('false');
  expect(await storage.get('neverStored')).toBeNull();
  // A key that was never stored is left out of the result, whereas `get` returns null for it.
  expect(await storage.getMany(['pendingCheckIn', 'usePassword'])).toEqual({ pendingCheckIn: 'c' });
  expect(await storage.getAll('choice/')).toEqual({ 'choice/1': 'a' });
  const journal = new Journal(storage);
  await journal.loadRecent();
  expect(journal.logs.days()).toEqual([dayText()]);
  // Everything since the start of the test, including the journal's recent days, took a single
  // read transaction.
  expect(mockReadings).toBe(1);

  await journal.load();
  expect(journal.logs.days()).toEqual([dayText(), '2020-01-01']);

  expect(await storage.getAll('past/')).toEqual({ 'past/2020-01': 'b' });
  expect(await storage.get('photo/1')).toBe('d');
  // Both keys fall among rows that were read before, so an outdated copy would show up in the next
  // two checks.
  await storage.setMany({ isNew: null, 'choice/2': 'e' });
  expect(await storage.get('isNew')).toBeNull();
  expect(await storage.getAll('choice/')).toEqual({ 'choice/1': 'a', 'choice/2': 'e' });

  jest.runAllTimers();
  // Once the timers have run, the same kind of read has to go to the database again and adds
  // exactly one transaction.
  const before = mockReadings;
  expect(await storage.get('pendingCheckIn')).toBe('c');
  expect(mockReadings).toBe(before + 1);
});

test('reads all other rows if the browser has lost one, which the journal then takes for damaged', async () => {
  Object.assign(globalThis, { IDBKeyRange: Range });
  await storage.setMany({ 'past/2021-01': 'a', 'past/2021-02': 'b' });
  // Marked after the write, so the key is still listed but reading its value fails.
  mockLostKeys.add('past/2021-02');
  // The lost key stays in the result, which tells it apart from a row that never existed.
  const rows = { 'past/2021-01': 'a', 'past/2021-02': '' };
  expect(await storage.getAll('past/2021')).toEqual(rows);
  expect(await storage.getMany(Object.keys(rows))).toEqual(rows);
});
