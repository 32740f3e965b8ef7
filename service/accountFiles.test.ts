/** @jest-environment node */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { AccountFiles } from './accountFiles';
import { Accounts } from './accounts';

let folder: string;
beforeEach(() => (folder = mkdtempSync(path.join(tmpdir(), 'accounts-'))));
afterEach(() => rmSync(folder, { recursive: true }));

async function accountWithFile() {
  const files = new AccountFiles(folder);
  const accounts = new Accounts({
    now: () => new Date(),
    onChange: (data) => files.keep(data),
  });
  const account = accounts.add({ email: 'ada@example.com', name: 'ada' }, (added) =>
    added.fill(
      'logs',
      [1, 2, 3].map((key) => [key, { text: `Entry ${key}, ${'long '.repeat(2000)}` }]),
    ),
  );
  account.data.answers = {};
  await files.written();
  const file = path.join(folder, `${account.userId}.json`);
  const change = async (work: () => void) => {
    accounts.change(work);
    await files.written();
  };
  return { accounts, files, account, file, change, read: () => new AccountFiles(folder).read() };
}

const asJson = (value: unknown) => JSON.parse(JSON.stringify(value));

test('each change is there after a restart, and none writes the whole journal anew', async () => {
  const { account, file, change, read } = await accountWithFile();
  const length = statSync(file).size;
  const changes = [
    () => account.put('logs', 2, { text: 'Changed' }),
    () => account.remove('logs', 1),
    () => account.put('goals', 9, { name: 'Line\nbreak' }),
    () => {
      account.data.answers = { first: { plain: 1 } };
      account.noteChange();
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
  // Somebody who is deleted leaves nothing behind.
  await change(() => {
    account.data.tables = {};
    account.noteChange();
  });
  expect(read()).toEqual([asJson(account.data)]);
  expect(readFileSync(file, 'utf8')).not.toMatch('Entry');
});

test('a crash in the middle of a line takes back that change only; files of one line are read, too', async () => {
  const { account, file, change, read } = await accountWithFile();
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

test('an account that can’t be written holds up nobody else, and is there once it can', async () => {
  const { accounts, files, account: ada, read } = await accountWithFile();
  const eve = accounts.add({ email: 'eve@example.com', name: 'eve' });
  const inTheWay = path.join(folder, `${eve.userId}.json.new`);
  mkdirSync(inTheWay);
  accounts.change(() => [ada, eve].forEach((one) => one.put('goals', 1, { value: 9 })));
  await files.written([ada.data]);
  expect(read()).toEqual([asJson(ada.data)]);
  for (let time = 0; time < 2; time++) await expect(files.written([eve.data])).rejects.toThrow(/EISDIR/);
  rmSync(inTheWay, { recursive: true });
  await files.written([eve.data]);
  expect(read()).toEqual([ada, eve].map(({ data }) => asJson(data)));
});

test('a damaged file keeps nobody else out, and nobody new gets its number', async () => {
  const { accounts, files, account: ada, file, read } = await accountWithFile();
  const eve = accounts.add({ email: 'eve@example.com', name: 'eve' });
  await files.written();
  const error = jest.spyOn(console, 'error').mockReturnValue();
  for (const damaged of ['', '{}', `${readFileSync(file, 'utf8')}{ "ro\n`]) {
    writeFileSync(file, damaged);
    expect(read()).toEqual([asJson(eve.data)]);
    expect(error).toHaveBeenLastCalledWith(expect.stringContaining(file), expect.anything());
  }
  error.mockRestore();

  writeFileSync(path.join(folder, `${eve.userId}.json`), '');
  const next = new Accounts({ now: () => new Date(), takenNumbers: files.numbers() });
  const others = [ada.userId, eve.userId];
  expect(others).not.toContain(next.add({ email: 'kim@example.com' }).userId);
  expect(others).not.toContain(next.add({ email: 'tom@example.com', userId: ada.userId }).userId);
});
