import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import path from 'node:path';
import type { Id } from '@/domain/records/records';
import type { AccountData, StoredRow, Table } from './account';

/**
 * A line after the first in an account's file: what changed since the line before. Tables and answers only
 * grow. The fields keep their names, as they are in the files.
 */
interface ChangeLine extends Omit<AccountData, 'tables' | 'answers'> {
  rows: [table: Table, place: number, kept: StoredRow][];
  answers: AccountData['answers'];
}

/** What an account's file contains. */
interface FileState {
  tables: AccountData['tables'];
  answers: AccountData['answers'];
  /** Length of the first line, and of all others together. */
  fullLength: number;
  changesLength: number;
}

/**
 * Returns the line that adds the latest changes to the account's file. Undefined if something was
 * removed from the account for good: then the file has to be written anew.
 */
function createChangeLine(fileState: FileState, data: AccountData): ChangeLine | undefined {
  const { tables, answers = {}, ...others } = data;
  const isShorter = (Object.keys(fileState.tables) as Table[]).some(
    (table) => (tables[table]?.length ?? 0) < fileState.tables[table]!.length,
  );
  const storedAnswers = fileState.answers ?? {};
  if (isShorter || Object.keys(storedAnswers).some((key) => !Object.hasOwn(answers, key))) return undefined;
  const rows = (Object.keys(tables) as Table[]).flatMap((table) => {
    const before = fileState.tables[table];
    if (before === tables[table]) return [];
    return tables[table]!.flatMap((stored, index): ChangeLine['rows'] =>
      stored === before?.[index] ? [] : [[table, index, stored]],
    );
  });
  const isNew = ([key]: [string, unknown]) => !Object.hasOwn(storedAnswers, key);
  return { ...others, rows, answers: Object.fromEntries(Object.entries(answers).filter(isNew)) };
}

/** Applies a change line to the account that the lines before it describe. */
function applyChange({ tables, answers: storedAnswers }: AccountData, change: ChangeLine): AccountData {
  const { rows, answers, ...others } = change;
  for (const [table, index, stored] of rows) (tables[table] ??= [])[index] = stored;
  return { ...others, tables, answers: { ...storedAnswers, ...answers } };
}

/**
 * Reads an account from the text of its file, and throws if it is damaged. Text after the last line
 * break is ignored: a crash cut it off before anybody got an answer.
 */
function parseAccount(text: string, userId: Id): AccountData {
  const [firstLine, ...changes] = text.split('\n');
  const account = changes
    .slice(0, -1)
    .reduce(
      (data, line) => applyChange(data, JSON.parse(line) as ChangeLine),
      JSON.parse(firstLine) as AccountData,
    );
  if (account.person.userId !== userId) throw new Error('It holds another account');
  return account;
}

/**
 * Stores each account in its own file: the full account in the first line, and each later change in one more
 * line, so that a small change to a large journal is a small write. Full files are replaced atomically.
 */
export class AccountFiles {
  private readonly queued = new Set<AccountData>();
  /** The errors of accounts whose last write failed. */
  private readonly writeErrors = new Map<AccountData, unknown>();
  private readonly fileStates = new Map<AccountData, FileState>();
  private writing: Promise<void> | null = null;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
  }

  /** Reads all accounts. Damaged files are reported and skipped. */
  readAll(): AccountData[] {
    return this.userIds().flatMap((userId) => {
      const file = this.pathOf(userId);
      try {
        return parseAccount(readFileSync(file, 'utf8'), userId);
      } catch (error) {
        console.error(`${file} is damaged. Its account is left out until the file is mended.`, error);
        return [];
      }
    });
  }

  /**
   * Returns the user ids of all files, damaged ones included. A new account with such an id would overwrite
   * the file.
   */
  userIds(): Id[] {
    const files = readdirSync(this.folder).filter((name) => /^\d+\.json$/.test(name));
    return files.map((name) => parseInt(name, 10));
  }

  private pathOf(userId: Id): string {
    return path.join(this.folder, `${userId}.json`);
  }

  /** Marks an account as changed. `flush` writes it. */
  queueWrite(data: AccountData): void {
    this.queued.add(data);
  }

  /**
   * Resolves when all changes so far are on the disk. Accounts whose last write failed are tried again if
   * they are among `accounts`, and this throws if one of them fails again.
   */
  async flush(accounts: Iterable<AccountData> = [...this.writeErrors.keys()]): Promise<void> {
    for (const data of accounts) if (this.writeErrors.has(data)) this.queued.add(data);
    while (this.writing || this.queued.size > 0) {
      this.writing ??= this.writeQueued().finally(() => (this.writing = null));
      await this.writing;
    }
    for (const data of accounts) if (this.writeErrors.has(data)) throw this.writeErrors.get(data);
  }

  /** Writes the queued accounts. Keeps the errors of those that fail in `writeErrors`, and goes on. */
  private async writeQueued(): Promise<void> {
    for (const data of [...this.queued]) {
      this.queued.delete(data);
      try {
        await this.write(data);
        this.writeErrors.delete(data);
      } catch (error) {
        // The file may end in half a line now, so the next write replaces all of it.
        this.fileStates.delete(data);
        this.writeErrors.set(data, error);
      }
    }
  }

  /** Appends what changed, or replaces the file once the changes are as long as its first line. */
  private async write(data: AccountData): Promise<void> {
    const file = this.pathOf(data.person.userId);
    const fileState = this.fileStates.get(data);
    const change =
      fileState && fileState.changesLength < fileState.fullLength
        ? createChangeLine(fileState, data)
        : undefined;
    const text = `${JSON.stringify(change ?? data)}\n`;
    const size = change
      ? { fullLength: fileState!.fullLength, changesLength: fileState!.changesLength + text.length }
      : { fullLength: text.length, changesLength: 0 };
    this.fileStates.set(data, { tables: { ...data.tables }, answers: { ...data.answers }, ...size });
    if (change) return writeAndSync(file, 'a', text);
    await writeAndSync(`${file}.new`, 'w', text);
    await rename(`${file}.new`, file);
  }
}

/** Writes a text to a file, and waits until it is on the disk. 'a' appends it, 'w' replaces all. */
async function writeAndSync(name: string, flags: 'a' | 'w', text: string): Promise<void> {
  const file = await open(name, flags, 0o600);
  try {
    await file.writeFile(text);
    await file.sync();
  } finally {
    await file.close();
  }
}
