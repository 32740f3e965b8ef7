import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Icon } from '../look/Icon';
import { themedStyles } from '../look/theme';
import { Avatar } from '../pictures/Avatar';
import { CaregiverAvatar } from '../pictures/CaregiverAvatar';
import { PersonPicture } from '../pictures/PersonPicture';
import { findCaregiver, findDependent } from '@/domain/records/careTeam';
import {
  helperName,
  isOwnRecord,
  patientName,
  type Helper,
  type Patient,
} from '@/domain/records/recordPeople';
import GlobalStore from '@/store/GlobalStore';

/**
 * The picture of the person for whom a record is. People who have left the care team are shown by their
 * initial.
 */
export const PatientPicture = observer(({ record, size }: { record: Patient; size?: number }) => {
  const { userAvatar, user_id, user_name } = GlobalStore;
  if (isOwnRecord(record, user_id))
    return <Avatar picture={userAvatar} userId={user_id} userName={user_name} size={size} />;
  const member = findDependent(GlobalStore, record.patient_id);
  if (member) return <PersonPicture person={member} size={size} />;
  const name = patientName(record, user_id, GlobalStore)!;
  return <Avatar picture={null} userId={record.patient_id!} userName={name} size={size} />;
});

/** The picture of the person who accompanies the user or gave the dose. */
export const HelperPicture = observer(({ record, size = 44 }: { record: Helper; size?: number }) => {
  const styles = useStyles();
  const member = findCaregiver(GlobalStore, record.caregiver_id);
  if (member) return <CaregiverAvatar id={member.avatar} size={size} />;
  const name = helperName(record, GlobalStore);
  if (name) return <Avatar picture={null} userId="" userName={name} size={size} />;
  return (
    <View style={[styles.nobody, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name="user" size={size / 2} color="label" />
    </View>
  );
});

const useStyles = themedStyles(({ colors }) => ({
  nobody: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.tint },
}));
