/** @jest-environment node */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { AccountFiles } from './accountFiles';
import { Accounts } from './accounts';

let folder: string;
beforeEach(() => (folder = mkdtempSync(path.join(tmpdir(), 'accounts-'))));
afterEach(() => rmSync(folder, { recursive: true }));

async function createAccountWithFile() {
  const files = new AccountFiles(folder);
  const accounts = new Accounts({
    now: () => new Date(),
    onChange: (data) => files.queueWrite(data),
  });
  const account = accounts.add({ email: 'ada@example.com', name: 'ada' }, (added) =>
    added.addRows(
      'logs',
      [1, 2, 3].map((key) => [key, { text: `Entry ${key}, ${'long '.repeat(2000)}` }]),
    ),
  );
  account.data.answers = {};
  await files.flush();
  const file = path.join(folder, `${account.userId}.json`);
  const change = async (work: () => void) => {
    accounts.transaction(work);
    await files.flush();
  };
  return { accounts, files, account, file, change, read: () => new AccountFiles(folder).readAll() };
}

const asJson = (value: unknown) => JSON.parse(JSON.stringify(value));

test('restores each change after a restart, without writing the whole journal again', async () => {
  const { account, file, change, read } = await createAccountWithFile();
  const length = statSync(file).size;
  const changes = [
    () => account.put('logs', 2, { text: 'Changed' }),
    () => account.remove('logs', 1),
    () => account.put('goals', 9, { name: 'Line\nbreak' }),
    () => {
      account.data.answers = { first: { plain: 1 } };
      account.bumpVersion();
    },
    () => {
      account.data.answers!.second = { plain: 2 };
      account.data.sessions = ['here'];
    },
  ];
  for (const work of changes) {
    await change(work);
    expect(read()).toEqual([asJson(account.data)]);
  }
  expect(statSync(file).size).toBeLessThan(length * 1.5);
  // A deleted account's records must not stay in the file.
  await change(() => {
    account.data.tables = {};
    account.bumpVersion();
  });
  expect(read()).toEqual([asJson(account.data)]);
  expect(readFileSync(file, 'utf8')).not.toMatch('Entry');
});

test('loses only the last change if a crash cuts its line, and reads files with a single line', async () => {
  const { account, file, change, read } = await createAccountWithFile();
  await change(() => account.put('logs', 2, { text: 'Changed' }));
  const before = asJson(account.data);
  const { size } = statSync(file);
  await change(() => account.put('logs', 3, { text: 'Lost' }));
  for (const end of [statSync(file).size - 1, size + 1, size]) {
    truncateSync(file, end);
    expect(read()).toEqual([before]);
  }
  writeFileSync(file, JSON.stringify(before));
  expect(read()).toEqual([before]);
});

test("stores other accounts if one can't be written, and that one as soon as possible", async () => {
  const { accounts, files, account: ada, read } = await createAccountWithFile();
  const eve = accounts.add({ email: 'eve@example.com', name: 'eve' });
  const inTheWay = path.join(folder, `${eve.userId}.json.new`);
  mkdirSync(inTheWay);
  accounts.transaction(() => [ada, eve].forEach((account) => account.put('goals', 1, { value: 9 })));
  await files.flush([ada.data]);
  expect(read()).toEqual([asJson(ada.data)]);
  for (let time = 0; time < 2; time++) await expect(files.flush([eve.data])).rejects.toThrow(/EISDIR/);
  rmSync(inTheWay, { recursive: true });
  await files.flush([eve.data]);
  expect(read()).toEqual([ada, eve].map(({ data }) => asJson(data)));
});

test('skips damaged files, and gives their user ids to no new account', async () => {
  const { accounts, files, account: ada, file, read } = await createAccountWithFile();
  const eve = accounts.add({ email: 'eve@example.com', name: 'eve' });
  await files.flush();
  const error = jest.spyOn(console, 'error').mockReturnValue();
  for (const damaged of ['', '{}', `${readFileSync(file, 'utf8')}{ "ro\n`]) {
    writeFileSync(file, damaged);
    expect(read()).toEqual([asJson(eve.data)]);
    expect(error).toHaveBeenLastCalledWith(expect.stringContaining(file), expect.anything());
  }
  error.mockRestore();

  writeFileSync(path.join(folder, `${eve.userId}.json`), '');
  const next = new Accounts({ now: () => new Date(), takenUserIds: files.userIds() });
  const others = [ada.userId, eve.userId];
  expect(others).not.toContain(next.add({ email: 'kim@example.com' }).userId);
  expect(others).not.toContain(next.add({ email: 'tom@example.com', userId: ada.userId }).userId);
});
