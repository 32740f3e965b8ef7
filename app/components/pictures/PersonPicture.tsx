import type { CaregiverRecord } from '@/domain/records/records';
import { Avatar } from './Avatar';

/** Of somebody whom the person looks after. */
export const PersonPicture = ({ person, size }: { person: CaregiverRecord; size?: number }) => (
  <Avatar picture={person.img} userId={person.user_id} userName={person.user} size={size} />
);
