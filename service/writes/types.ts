import { timeText } from '@/domain/dates';
import { isLocalId } from '@/domain/localIds';
import type { Id } from '@/domain/records';
import type { Account, Row } from '../account';

/** What a write does to the account, and the body of its answer. */
export type Write = (account: Account, body: any) => unknown;

/** An answer that says no; the write changes nothing. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

export const done = { data: 1 };

export const timeNow = (account: Account): string => timeText(account.tools.now());

/** The fields that say something. */
export const defined = (fields: Row): Row =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

/** Ids travel as numbers or as their text. */
export const numberIn = (id: unknown): unknown => (/^\d+$/.test(String(id)) ? Number(id) : id);

/** A phone's own number for something that has not come yet: the phone sends this write again later. */
export const tooEarly = (what: string): Refusal => new Refusal(425, `This ${what} has not arrived yet`);

/** How a phone names the plan that it made itself, until it hears the plan's id. */
export const planSentAs = (localId: unknown): string => `plan ${localId}`;

/** The plan's own id, also for the number that a phone had given it. A plan that has not come keeps that number. */
export function knownPlanId(account: Account, sent: unknown): unknown {
  const id = numberIn(sent);
  const isOwn = isLocalId(id as Id) && !account.keptAt('plans', id);
  return (isOwn && account.sentBefore('plans', planSentAs(id))?.key) || id;
}

/** The plan that a write belongs to. */
export function planIdIn(account: Account, sent: unknown): Id {
  const id = knownPlanId(account, sent) as Id;
  if (isLocalId(id) && !account.keptAt('plans', id)) throw tooEarly('care plan');
  return id;
}
