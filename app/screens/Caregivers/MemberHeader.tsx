import { View } from 'react-native';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';

interface MemberHeaderProps {
  picture: React.ReactNode;
  name: string;
  /** Lines below the name, such as the member's role or streak. */
  details: readonly string[];
}

/** The picture, name and details of a member, at the top of their page. */
export function MemberHeader({ picture, name, details }: MemberHeaderProps) {
  const styles = useStyles();
  return (
    <View style={styles.head}>
      {picture}
      <HeaderText type="screenTitle" style={styles.words}>
        {name}
      </HeaderText>
      {details.filter(Boolean).map((line) => (
        <AppText key={line} type="body" color="label" style={styles.words}>
          {line}
        </AppText>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  head: { alignItems: 'center', gap: space.xs, paddingVertical: space.s },
  words: { maxWidth: '100%', textAlign: 'center' },
}));
