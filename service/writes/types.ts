import { timeText } from '@/domain/basics/dates';
import { timeAt } from '@/store/clocks';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import type { Account, Row } from '../account';

/**
 * What a write does to the account, and the body of its answer or what it saved. Of a known record it takes the
 * `changed` fields only; without them, all that the body says.
 */
export type Write = (account: Account, body: any, changed?: string[]) => unknown;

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

/** The time that records are given here, by the person's clocks: in an American evening it is tomorrow for a service. */
export const timeNow = ({ data, tools }: Account): string =>
  timeAt(data.person.timeZone, tools.now()) ?? timeText(tools.now());

/** The fields that say something. */
export const defined = (fields: Row): Row =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

/** Ids travel as numbers or as their text. */
export const numberIn = (id: unknown): unknown => (/^\d+$/.test(String(id)) ? Number(id) : id);

/** A phone's own number for something that has not come yet: the phone sends this write again later. */
export const tooEarly = (what: string): Refusal => new Refusal(425, `This ${what} has not arrived yet`);

/** The plan that a write belongs to. */
export function planIdIn(account: Account, sent: unknown): Id {
  const id = numberIn(sent) as Id;
  const plan = account.keptAt('plans', id);
  if (plan?.isGone) throw new Refusal(410, 'This care plan was deleted');
  if (isLocalId(id) && !plan) throw tooEarly('care plan');
  return id;
}
