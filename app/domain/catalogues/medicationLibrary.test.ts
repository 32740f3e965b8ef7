import type { LibraryRow } from '../records/catalogueRecords';
import { pageAddress } from '../records/storedRecords';
import { isSameMedication, libraryRows } from './medicationLibrary';
import { mailLink } from './pharmacies';

const drug: LibraryRow = { id: 7, name: 'Melatonin', kind: 'drug' };
const supplement: LibraryRow = { id: 7, name: 'Melatonin', kind: 'supplement' };

test('a drug and a supplement of one number or name are two', () => {
  expect(isSameMedication(drug, supplement)).toBe(false);
  expect(isSameMedication(drug, { ...drug, id: '7' as never })).toBe(true);
  const found = [
    { ...supplement, tradenames: 'Sleep hormone' },
    { id: 8, name: 'Iron', kind: 'drug' as const },
  ];
  // What the service says of a medication is newer, and an answer to an earlier text brings nothing else along.
  expect(libraryRows([drug, supplement], found, 'mela')).toEqual([drug, found[0]]);
});

test('names travel whole in addresses', () => {
  expect(pageAddress({ ...drug, name: 'A & B/C+ 1' })).toMatch(/drug_info\?name=A\+%26\+B%2FC%2B\+1$/);
  expect(pageAddress({ ...supplement, name: 'Vitamin B12' })).toMatch(/supplementsinfo\/Vitamin\+B12$/);
});

test('an invitation is one letter, whatever it says', () => {
  const link = mailLink({
    to: 'their address',
    cc: '',
    subject: 'You & us?',
    body: 'Read\nhttps://a.example/?b=1',
  });
  const letter = new URL(link);
  expect(decodeURIComponent(letter.pathname)).toBe('their address');
  expect([...letter.searchParams]).toEqual([
    ['subject', 'You & us?'],
    ['body', 'Read\nhttps://a.example/?b=1'],
  ]);
});
