import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import path from 'node:path';
import type { Id } from '@/domain/records/records';
import type { AccountData, Kept, Table } from './account';

/** One line of a file after the first: what changed since the line before. Tables and answers only ever grow. */
interface Change extends Omit<AccountData, 'tables' | 'answers'> {
  rows: [table: Table, place: number, kept: Kept][];
  answers: AccountData['answers'];
}

/** What an account's file holds by now. */
interface Written {
  tables: AccountData['tables'];
  answers: AccountData['answers'];
  /** Of the first line, and of all others. */
  length: number;
  added: number;
}

/** What the file lacks; undefined when something is gone from it, as with an account that is deleted. */
function changeSince(written: Written, data: AccountData): Change | undefined {
  const { tables, answers = {}, ...others } = data;
  const isShorter = (Object.keys(written.tables) as Table[]).some(
    (table) => (tables[table]?.length ?? 0) < written.tables[table]!.length,
  );
  const known = written.answers ?? {};
  if (isShorter || Object.keys(known).some((key) => !Object.hasOwn(answers, key))) return undefined;
  const rows = (Object.keys(tables) as Table[]).flatMap((table) => {
    const before = written.tables[table];
    if (before === tables[table]) return [];
    return tables[table]!.flatMap((kept, place): Change['rows'] =>
      kept === before?.[place] ? [] : [[table, place, kept]],
    );
  });
  const isNew = ([key]: [string, unknown]) => !Object.hasOwn(known, key);
  return { ...others, rows, answers: Object.fromEntries(Object.entries(answers).filter(isNew)) };
}

function withChange({ tables, answers: known }: AccountData, change: Change): AccountData {
  const { rows, answers, ...others } = change;
  for (const [table, place, kept] of rows) (tables[table] ??= [])[place] = kept;
  return { ...others, tables, answers: { ...known, ...answers } };
}

/** What follows the last end of a line was cut off by a crash: nobody has heard of it yet. */
function accountIn(text: string, userId: Id): AccountData {
  const [whole, ...changes] = text.split('\n');
  const account = changes
    .slice(0, -1)
    .reduce((data, line) => withChange(data, JSON.parse(line) as Change), JSON.parse(whole) as AccountData);
  if (account.person.userId !== userId) throw new Error('It holds another account');
  return account;
}

/**
 * Keeps each account in a file of its own: the whole of it in the first line, then each change in one more. A journal
 * of years isn't written anew for a glass of water. Whole files are replaced, so one is never half written.
 */
export class AccountFiles {
  private readonly changed = new Set<AccountData>();
  /** Why an account can't be written as it stands. */
  private readonly problems = new Map<AccountData, unknown>();
  private readonly files = new Map<AccountData, Written>();
  private writing: Promise<void> | null = null;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
  }

  /** Each that can be read: a damaged one keeps nobody else out. */
  read(): AccountData[] {
    return this.numbers().flatMap((userId) => {
      const file = this.fileOf(userId);
      try {
        return accountIn(readFileSync(file, 'utf8'), userId);
      } catch (error) {
        console.error(`${file} is damaged. Its account is left out until the file is mended.`, error);
        return [];
      }
    });
  }

  /** The numbers of all accounts, damaged ones too: they stay taken, or somebody new would write over the file. */
  numbers(): Id[] {
    const files = readdirSync(this.folder).filter((name) => /^\d+\.json$/.test(name));
    return files.map((name) => parseInt(name, 10));
  }

  private fileOf(userId: Id): string {
    return path.join(this.folder, `${userId}.json`);
  }

  keep(data: AccountData): void {
    this.changed.add(data);
  }

  /**
   * Resolves when everything that changed so far is on the disk. One of these accounts that can't be written is tried once
   * more, and then this fails. Any other holds up nobody.
   */
  async written(accounts: Iterable<AccountData> = [...this.problems.keys()]): Promise<void> {
    for (const data of accounts) if (this.problems.has(data)) this.changed.add(data);
    while (this.writing || this.changed.size > 0) {
      this.writing ??= this.writeChanged().finally(() => (this.writing = null));
      await this.writing;
    }
    for (const data of accounts) if (this.problems.has(data)) throw this.problems.get(data);
  }

  private async writeChanged(): Promise<void> {
    for (const data of [...this.changed]) {
      this.changed.delete(data);
      try {
        await this.write(data);
        this.problems.delete(data);
      } catch (error) {
        // Half a line may stand there now: the next one would go with it.
        this.files.delete(data);
        this.problems.set(data, error);
      }
    }
  }

  private async write(data: AccountData): Promise<void> {
    const file = this.fileOf(data.person.userId);
    const written = this.files.get(data);
    const change = written && written.added < written.length ? changeSince(written, data) : undefined;
    const text = `${JSON.stringify(change ?? data)}\n`;
    const size = change
      ? { length: written!.length, added: written!.added + text.length }
      : { length: text.length, added: 0 };
    this.files.set(data, { tables: { ...data.tables }, answers: { ...data.answers }, ...size });
    if (change) return save(file, 'a', text);
    await save(`${file}.new`, 'w', text);
    await rename(`${file}.new`, file);
  }
}

async function save(name: string, flags: 'a' | 'w', text: string): Promise<void> {
  const file = await open(name, flags, 0o600);
  try {
    await file.writeFile(text);
    await file.sync();
  } finally {
    await file.close();
  }
}
