import { View } from 'react-native';
import { IconButton, TextButton } from '../buttons/Button';
import { Icon, type IconName } from '../look/Icon';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface SectionProps {
  title: string;
  icon?: IconName;
  /** Shown beside the title, such as "8:00 AM". */
  note?: string;
  /**
   * A button at the end. `label` is for screen readers, if the text is ambiguous: "Add a symptom" for "Add".
   */
  action?: { text: string; label?: string; onPress: () => void };
  /** A menu button, if there are several actions. */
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
    // As high as with an action, so that the content doesn't move when the action appears.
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
  // On an enlarged page, the action moves below the title.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
}));
