import { cleanPersonName } from '@/domain/basics/cleanPersonName';
import { sameId } from '@/domain/basics/same';
import { inviteState } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import type { Account } from './account';
import { careProviderOf } from './careProviders';

/** Somebody who can see a journal or a part of it, or will once they accept an invitation. */
export interface Viewer {
  /**
   * Identifies the person or plan, not the position in the list, as the list may change while the user
   * decides.
   */
  key: string;
  access: 'careTeam' | 'invitation' | 'careProvider' | 'publicPlan';
  /** The person's user name, or the plan's name. */
  name: string;
  /** The name that the journal's owner gave the person. */
  nickname?: string;
  revoke(): void;
}

/**
 * Returns the caregivers with an account, also those who have declined or not answered: they can still
 * accept.
 */
const careTeamViewers = (account: Account): Viewer[] =>
  account.rows<CaregiverRecord>('caregivers').flatMap((row) => {
    const caregiver = account.tools.accounts().find(({ userId }) => sameId(userId, row.user_id));
    if (!caregiver) return [];
    return {
      key: `person ${caregiver.userId}`,
      access: inviteState(row) === 'approved' ? 'careTeam' : 'invitation',
      name: caregiver.data.person.name,
      nickname: cleanPersonName(String(row.fullname ?? '')),
      revoke: () => account.remove('caregivers', row.id),
    };
  });

/** Returns the user's care provider as a list, which is empty if there is none. */
function careProviderViewers(account: Account): Viewer[] {
  const provider = careProviderOf(account);
  if (!provider) return [];
  const revoke = () => (account.data.person = { ...account.data.person, providerId: undefined });
  return [
    { key: `provider ${provider.userId}`, access: 'careProvider', name: provider.data.person.name, revoke },
  ];
}

/** Returns one viewer for each public plan: anybody can see these. Revoking one makes its plan private. */
const publicPlanViewers = (account: Account): Viewer[] =>
  account
    .rows('plans')
    .filter(({ is_public }) => is_public)
    .map((plan) => ({
      key: `plan ${plan.id}`,
      access: 'publicPlan',
      name: String(plan.name),
      revoke: () => account.put('plans', plan.id, { ...plan, is_public: 0 }),
    }));

/**
 * Returns who can see the account's journal or a part of it: caregivers (also invited ones), the care
 * provider, and for each public plan one viewer that stands for everybody.
 */
export const findViewers = (account: Account): Viewer[] => [
  ...careTeamViewers(account),
  ...careProviderViewers(account),
  ...publicPlanViewers(account),
];
