import { pictureOfOthers } from '@/domain/account/avatars';
import type { CaregiverRecord } from '@/domain/records/records';
import { Avatar } from './Avatar';

/** Of somebody whom the person looks after. */
export const PersonPicture = ({ person, size }: { person: CaregiverRecord; size?: number }) => (
  <Avatar picture={pictureOfOthers(person.img)} userId={person.user_id} userName={person.user} size={size} />
);
