import { View } from 'react-native';
import { IconButton, TextButton } from '../buttons/Button';
import { Icon, type IconName } from '../look/Icon';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface SectionProps {
  title: string;
  icon?: IconName;
  /** Beside the title: "8:00 AM". */
  note?: string;
  /** At the right; `label` when the word alone doesn't say it: "Add a symptom" for "Add". */
  action?: { text: string; label?: string; onPress: () => void };
  /** More than one thing can be done with what stands below. */
  menu?: { label: string; onPress: () => void };
}

/** The heading above a card. */
export function Section({ title, icon, note, action, menu }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      {icon && <Icon name={icon} size={18} color="label" />}
      <HeaderText style={styles.title}>
        {title}
        {note && <AppText type="note">{`  ${note}`}</AppText>}
      </HeaderText>
      {action && <TextButton {...action} />}
      {menu && <IconButton icon="more" on="bare" color="label" {...menu} />}
    </View>
  );
}

const useStyles = themedStyles(({ size, space }) => ({
  section: {
    // As high as its action: what stands below must not move when that comes or goes.
    minHeight: size.touch,
    marginBottom: -space.s,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: space.s,
    paddingHorizontal: space.xs,
  },
  // On a page that is enlarged twofold the action goes below.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
}));
