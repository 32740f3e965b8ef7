import { timeText } from '@/domain/basics/dates';
import { timeAt } from '@/store/clocks';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import type { Account, Row } from '../account';

/**
 * Handles a POST request of the app: applies it to the account. Returns the answer's body, or a
 * SavedAnswer for records. For an existing record only the `changed` fields count; without them, all
 * fields of the body do.
 */
export type Write = (account: Account, body: any, changed?: string[]) => unknown;

/** Thrown to refuse a request. Nothing is changed then. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

export const done = { data: 1 };

/**
 * Returns the current time in the user's time zone, as text. By the service's own clock, it may already
 * be tomorrow.
 */
export const timeNow = ({ data, tools }: Account): string =>
  timeAt(data.person.timeZone, tools.now()) ?? timeText(tools.now());

/** Returns the fields without those that are undefined. */
export const withoutUndefined = (fields: Row): Row =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

/** Turns an id that was sent as text into a number. */
export const toNumericId = (id: unknown): unknown => (/^\d+$/.test(String(id)) ? Number(id) : id);

/**
 * Refuses a write that refers to a local id whose record hasn't arrived yet. The phone sends the write again
 * later.
 */
export const tooEarly = (what: string): Refusal => new Refusal(425, `This ${what} has not arrived yet`);

/**
 * Returns the id of the plan that a write refers to. Refuses the write if the plan was deleted, or if it
 * has a local id and hasn't arrived yet.
 */
export function readPlanId(account: Account, sent: unknown): Id {
  const id = toNumericId(sent) as Id;
  const plan = account.findStored('plans', id);
  if (plan?.isGone) throw new Refusal(410, 'This care plan was deleted');
  if (isLocalId(id) && !plan) throw tooEarly('care plan');
  return id;
}
