/*
 * Finds the people whom the user looks after, and gives their names and pictures. A dependent who
 * hasn't accepted is left out, so `personOf` returns undefined for them.
 */
import { Avatar } from '@/components/pictures/Avatar';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import GlobalStore from '@/store/GlobalStore';

/**
 * Compared after `Number()`, so a record with the text "2" counts, too.
 */
const accepted = 2;

/** Those who have made the person their caregiver. */
export const lookedAfter = (): CaregiverRecord[] =>
  GlobalStore.dependents.filter((one) => Number(one.accepted) === accepted);

export const personOf = (dependentId: Id | undefined | null): CaregiverRecord | undefined =>
  lookedAfter().find(({ id }) => sameId(id, dependentId));

export const nameOfPerson = ({ user, email }: CaregiverRecord): string => user || email || '';

export const PersonPicture = ({ person }: { person: CaregiverRecord }) => (
  <Avatar picture={person.img} userId={person.user_id} userName={person.user} />
);
