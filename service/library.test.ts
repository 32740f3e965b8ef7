/*
 * Signs test phones in to one account of a single service with a fixed clock, and checks the
 * library through them. Bookmarks changed on two phones, one of them offline, must be equal after
 * syncing. Each medication must also have a page with text in both languages.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { medicationPageKey } from '@/domain/records/storedRecords';
import { listBookmarks, bookmarkWrite } from '@/domain/catalogues/medicationLibrary';
import { parseHtml } from '@/domain/basics/richText';
import { JournalService } from './journalService';
import { medications } from './medications';
import { Phone } from './testPhone';

async function signInPhones(count: number): Promise<Phone[]> {
  const service = new JournalService({
    now: () => new Date(2024, 4, 22, 9, 41),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => hash === text,
  });
  await service.addAccount({ email: 'anna@example.com', password: 'long-enough', name: 'anna' });
  const all = Array.from({ length: count }, () => new Phone(service));
  for (const phone of all) {
    await phone.start();
    await phone.signIn('anna@example.com', 'long-enough');
  }
  return all;
}

const bookmarks = (phone: Phone) =>
  listBookmarks(phone.journal.get(apiEndpoints.GET_BOOKMARKS)).map(({ kind, name, notes }) =>
    [kind, name, notes].filter(Boolean).join(' '),
  );

test('keeps bookmarks equal on two phones, also after the last one is removed', async () => {
  const [first, other] = await signInPhones(2);
  // A drug and a supplement with the same id.
  const drug = medications[0];
  // Ids can repeat across kinds, so bookmarks told apart by their id alone would merge these two
  // and fail the length check below.
  const supplement = medications.find(({ kind, id }) => kind === 'supplement' && id === drug.id)!;
  const mark = (phone: Phone, row: LibraryRow, isSaved: boolean, notes?: string) =>
    phone.journal.change('local', (tx) => tx.write(bookmarkWrite(row, isSaved, notes)));
  const settle = async () => {
    // The first phone takes two turns: the second one fetches what the other phone has sent after
    // the first.
    for (const phone of [first, other, first]) await phone.sync.sendAndRefresh();
    expect(bookmarks(first)).toEqual(bookmarks(other));
  };

  first.isConnected = false;
  await mark(first, drug, true, 'ask Dr. Vogel');
  expect(bookmarks(first)).toEqual([`drug ${drug.name} ask Dr. Vogel`]);
  // The other phone saves the same page, so the bookmark stays.
  await mark(other, drug, true);
  await mark(other, supplement, true);
  first.isConnected = true;
  await settle();
  // Two, not three: the drug saved on both phones counts once.
  expect(bookmarks(first)).toHaveLength(2);

  await mark(first, drug, false);
  await mark(first, supplement, false);
  expect(bookmarks(first)).toEqual([]);
  await settle();
  // Equal lists alone would also pass if the removed bookmarks came back on both phones.
  expect(bookmarks(other)).toEqual([]);
});

test('has a page for every medication in each language', async () => {
  const [phone] = await signInPhones(1);
  for (const user_lang of ['en', 'gr']) {
    // The pages follow the language stored in the account, so it must be set before they are read.
    await phone.client.post('api/user/settings', { user_lang });
    const without: string[] = [];
    for (const row of medications) {
      const { data } = await phone.client.get(
        medicationPageKey(row).replace(buildConstants.BASE_API_URL, ''),
      );
      // Drugs have their text in `info`, supplements in `editor_notes`. A page without texts gives
      // an empty string.
      const html: string = data.drug?.[0]?.info ?? data.types?.[0]?.editor_notes ?? '';
      if (parseHtml(html).length < 2 || html.includes('{name}')) without.push(row.name);
    }
    expect(without).toEqual([]);
  }
});
