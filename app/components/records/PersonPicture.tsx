import { View } from 'react-native';
import { Icon } from '../look/Icon';
import { themedStyles } from '../look/theme';
import { Avatar } from '../pictures/Avatar';
import type { PersonOption } from '@/domain/records/recordPeople';
import GlobalStore from '@/store/GlobalStore';

interface PersonPictureProps {
  of: PersonOption<unknown>['picture'];
  name: string;
  size?: number;
}

/** The round picture of somebody whom a record names: the person, a member of their care team, or somebody else. */
export function PersonPicture({ of: whose, name, size = 44 }: PersonPictureProps) {
  const styles = useStyles();
  if (whose === 'nobody') {
    return (
      <View style={[styles.nobody, { width: size, height: size, borderRadius: size / 2 }]}>
        <Icon name="user" size={size / 2} color="label" />
      </View>
    );
  }
  if (whose === 'self') {
    const { userAvatar, user_id, user_name } = GlobalStore;
    return <Avatar picture={userAvatar} userId={user_id} userName={user_name} size={size} />;
  }
  return (
    <Avatar picture={whose?.img} userId={whose?.user_id ?? ''} userName={whose?.user || name} size={size} />
  );
}

const useStyles = themedStyles(({ colors }) => ({
  nobody: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.tint },
}));
