import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { open, rename } from 'node:fs/promises';
import path from 'node:path';
import type { AccountData } from './account';

/** Keeps each account in a file of its own. A file is replaced whole, so it is never half written. */
export class AccountFiles {
  private readonly changed = new Set<AccountData>();
  private writing: Promise<void> | null = null;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
  }

  read(): AccountData[] {
    const names = readdirSync(this.folder).filter((name) => /^\d+\.json$/.test(name));
    return names.map((name) => JSON.parse(readFileSync(path.join(this.folder, name), 'utf8')) as AccountData);
  }

  keep(data: AccountData): void {
    this.changed.add(data);
  }

  /** Resolves when everything that changed so far is on the disk. */
  async written(): Promise<void> {
    while (this.writing || this.changed.size > 0) {
      this.writing ??= this.writeChanged().finally(() => (this.writing = null));
      await this.writing;
    }
  }

  private async writeChanged(): Promise<void> {
    for (const data of [...this.changed]) {
      this.changed.delete(data);
      try {
        await this.replace(`${data.person.userId}.json`, JSON.stringify(data));
      } catch (error) {
        this.changed.add(data);
        throw error;
      }
    }
  }

  private async replace(name: string, text: string): Promise<void> {
    const target = path.join(this.folder, name);
    const draft = `${target}.new`;
    const file = await open(draft, 'w', 0o600);
    try {
      await file.writeFile(text);
      await file.sync();
    } finally {
      await file.close();
    }
    await rename(draft, target);
  }
}
