import { safeAvatarCode } from '@/domain/account/avatars';
import type { CaregiverRecord } from '@/domain/records/records';
import { Avatar } from './Avatar';

/** The picture of a person that the user cares for. */
export const PersonPicture = ({ person, size }: { person: CaregiverRecord; size?: number }) => (
  <Avatar picture={safeAvatarCode(person.img)} userId={person.user_id} userName={person.user} size={size} />
);
