import { observer } from 'mobx-react';
import { useContext } from 'react';
import { View } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import { dependentName, findDependent } from '@/domain/records/careTeam';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { IconButton } from '../buttons/Button';
import { useIsNarrow, wrapsLongWords } from '../look/Flanked';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { usePersonHeaderStyle } from '../look/usePersonHeaderStyle';
import { PersonPicture } from '../pictures/PersonPicture';

export interface PersonHeaderProps {
  /** The user id of the person whose data the page shows. */
  userId: unknown;
  /** A template such as "{name}’s reports". */
  title: string;
  /** A text or a control below the title. */
  subtitle?: React.ReactNode;
  actions?: React.ReactNode;
}

/** The tinted header of pages with another person's data. Shows the person's picture and name. */
export const PersonHeader = observer(({ userId, title, subtitle, actions }: PersonHeaderProps) => {
  const styles = useStyles();
  const navigation = useContext(NavigationContext);
  const band = usePersonHeaderStyle();
  const isNarrow = useIsNarrow();
  const person = findDependent({ dependents: GlobalStore.dependents }, userId);
  // After the person has ended the sharing, their name is unknown.
  const heading = person ? fill(title, { name: dependentName(person) }) : translations.careteam;
  return (
    <View style={[styles.head, band]}>
      <IconButton icon="back" label={translations.back} onPress={() => navigation?.goBack()} testID="back" />
      {person && !isNarrow && <PersonPicture person={person} />}
      <View style={[styles.words, isNarrow && wrapsLongWords]}>
        <HeaderText type="sheetTitle" aria-level={1} numberOfLines={isNarrow ? undefined : 2}>
          {heading}
        </HeaderText>
        {typeof subtitle === 'string' ? (
          <AppText type="note" color="text">
            {subtitle}
          </AppText>
        ) : (
          subtitle
        )}
      </View>
      {actions}
    </View>
  );
});

const useStyles = themedStyles(({ size, space }) => ({
  head: {
    minHeight: size.row,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l - 2,
    paddingTop: space.xs,
    paddingBottom: space.m,
  },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
}));
