import type { Account } from './account';
import { randomToken } from './tokens';

/** For how long a link works, in milliseconds. */
const linkLifetime = 60 * 60 * 1000;
/** Limits how many emails anybody can have sent to an address. */
const maxLinksPerAccount = 3;

interface Link {
  token: string;
  account: Account;
  sentAt: number;
}

/** The links in password emails. Anybody who has a link can set a new password for its account. */
export class PasswordLinks {
  private links: Link[] = [];

  constructor(private readonly now: () => Date) {}

  /**
   * Returns the token for a new link, or undefined if the account already has the maximum of working links.
   */
  create(account: Account): string | undefined {
    this.links = this.links.filter((link) => this.isValid(link));
    if (this.links.filter((link) => link.account === account).length >= maxLinksPerAccount) return undefined;
    const token = randomToken();
    this.links.push({ token, account, sentAt: this.now().getTime() });
    return token;
  }

  /** Returns the account that the link is for. Undefined if the link has expired or was revoked. */
  findAccount(token: string): Account | undefined {
    return this.links.find((link) => link.token === token && this.isValid(link))?.account;
  }

  revokeAll(account: Account): void {
    this.links = this.links.filter((link) => link.account !== account);
  }

  private isValid({ sentAt }: Link): boolean {
    return this.now().getTime() < sentAt + linkLifetime;
  }
}
