import type { Account } from './account';
import { randomToken } from './tokens';

/** In milliseconds. */
const lifetime = 60 * 60 * 1000;
/** More letters would only fill somebody's mailbox. */
const mostLetters = 3;

interface Link {
  token: string;
  account: Account;
  sentAt: number;
}

/** The links in letters to people who forgot their password. Whoever has one may choose the next password. */
export class PasswordLinks {
  private links: Link[] = [];

  constructor(private readonly now: () => Date) {}

  /** The token for a letter; nothing where the last letters are enough. Their links stay good. */
  add(account: Account): string | undefined {
    this.links = this.links.filter((link) => this.isGood(link));
    if (this.links.filter((link) => link.account === account).length >= mostLetters) return undefined;
    const token = randomToken();
    this.links.push({ token, account, sentAt: this.now().getTime() });
    return token;
  }

  accountFor(token: string): Account | undefined {
    return this.links.find((link) => link.token === token && this.isGood(link))?.account;
  }

  endAll(account: Account): void {
    this.links = this.links.filter((link) => link.account !== account);
  }

  private isGood({ sentAt }: Link): boolean {
    return this.now().getTime() < sentAt + lifetime;
  }
}
