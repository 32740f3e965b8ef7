import type { LibraryRow } from '../records/catalogueRecords';
import { medicationPageKey } from '../records/storedRecords';
import { isSameMedication, mergeLibraryRows } from './medicationLibrary';
import { createMailLink } from './pharmacies';

const drug: LibraryRow = { id: 7, name: 'Melatonin', kind: 'drug' };
const supplement: LibraryRow = { id: 7, name: 'Melatonin', kind: 'supplement' };

test('keeps a drug and a supplement apart that have the same id or name', () => {
  expect(isSameMedication(drug, supplement)).toBe(false);
  expect(isSameMedication(drug, { ...drug, id: '7' as never })).toBe(true);
  const found = [
    { ...supplement, tradenames: 'Sleep hormone' },
    { id: 8, name: 'Iron', kind: 'drug' as const },
  ];
  // Rows of the service are newer. Its answer to an earlier text must add nothing else.
  expect(mergeLibraryRows([drug, supplement], found, 'mela')).toEqual([drug, found[0]]);
});

test('escapes names in addresses', () => {
  expect(medicationPageKey({ ...drug, name: 'A & B/C+ 1' })).toMatch(/drug_info\?name=A\+%26\+B%2FC%2B\+1$/);
  expect(medicationPageKey({ ...supplement, name: 'Vitamin B12' })).toMatch(/supplementsinfo\/Vitamin\+B12$/);
});

test('escapes all fields of a mail', () => {
  const link = createMailLink({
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
