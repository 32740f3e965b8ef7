import { personName } from '@/domain/basics/personName';
import { sameId } from '@/domain/basics/same';
import { inviteState } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import type { Account } from './account';
import { providerOf } from './careProviders';

/** Who can see a journal, or a part of it, or will as soon as they say yes. */
export interface Viewer {
  /** Says who it is, not where they stand: there may be somebody else by the time that the person has chosen. */
  key: string;
  by: 'careTeam' | 'invitation' | 'careProvider' | 'publicPlan';
  /** The person's own, or the plan's. */
  name: string;
  /** What the account calls the person. */
  calledHere?: string;
  end(): void;
}

/** Also who has declined: they may still change their mind. Contacts without an account see nothing. */
const careTeam = (account: Account): Viewer[] =>
  account.rows<CaregiverRecord>('caregivers').flatMap((row) => {
    const helper = account.tools.accounts().find(({ userId }) => sameId(userId, row.user_id));
    if (!helper) return [];
    return {
      key: `person ${helper.userId}`,
      by: inviteState(row) === 'approved' ? 'careTeam' : 'invitation',
      name: helper.data.person.name,
      calledHere: personName(String(row.fullname ?? '')),
      end: () => account.remove('caregivers', row.id),
    };
  });

function provider(account: Account): Viewer[] {
  const linked = providerOf(account);
  if (!linked) return [];
  const end = () => (account.data.person = { ...account.data.person, providerId: undefined });
  return [{ key: `provider ${linked.userId}`, by: 'careProvider', name: linked.data.person.name, end }];
}

const publicPlans = (account: Account): Viewer[] =>
  account
    .rows('plans')
    .filter(({ is_public }) => is_public)
    .map((plan) => ({
      key: `plan ${plan.id}`,
      by: 'publicPlan',
      name: String(plan.name),
      end: () => account.put('plans', plan.id, { ...plan, is_public: 0 }),
    }));

export const viewersOf = (account: Account): Viewer[] => [
  ...careTeam(account),
  ...provider(account),
  ...publicPlans(account),
];
