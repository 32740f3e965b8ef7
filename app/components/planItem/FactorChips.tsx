import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { Switch } from '../buttons/Switch';
import { hasScreen } from '../pages/hasScreen';
import type { Navigation } from '../pages/navigation';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { TrackerColor } from '@/config/palette';
import { factorEmoji, isOffered, type FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { factorName, isOwnFactor } from '@/domain/catalogues/factors/names';
import { changeCategory } from '@/domain/catalogues/factors/saving';
import type { Factor } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { offlineWrite } from '@/services/offlineWrite';

const editor = 'AddEditFactors';
/** More of those that the app comes with are there for the asking. */
const shownAtFirst = 12;

interface FactorChipsProps {
  /** As the person has it now: `factorGroup(records, id)`. */
  group: FactorCategory;
  /** A question: "What went with it?" */
  title: string;
  tracker: TrackerColor;
  /** Those of the entry, which may hold factors of other groups too. */
  chosen?: readonly Factor[];
  /** Chooses a factor, or takes it back. */
  onPress: (factor: Factor) => void;
  /** Switches the whole group. Without it there is no switch, and choosing a factor switches the group on. */
  onSwitch?: (isOn: boolean) => void;
}

export const saveSwitch = (group: FactorCategory, enable: boolean): Promise<void> =>
  offlineWrite({ request: changeCategory(group, { enable }) });

/** What may have gone with an entry, to tick. */
export const FactorChips = observer(function FactorChips(props: FactorChipsProps) {
  const { group, title, tracker, chosen = [], onPress, onSwitch } = props;
  const styles = useStyles();
  const navigation = useContext(NavigationContext);
  const canEdit = hasScreen(editor);
  useTakenBack(props);

  const isChosen = ({ id }: Factor) => chosen.some((factor) => factor.id === id);
  const offered = group.data.filter(isOffered);
  // An earlier entry may have one that isn't offered any more.
  const former = chosen.filter(
    ({ id, category_id }) => category_id === group.id && !offered.some((factor) => factor.id === id),
  );
  const press = (factor: Factor) => {
    if (!group.enable && !isChosen(factor)) void saveSwitch(group, true);
    onPress(factor);
  };
  return (
    <View style={styles.whole}>
      <View style={styles.head}>
        <HeaderText style={styles.title}>{title}</HeaderText>
        {canEdit && (
          <TextButton
            text={translations.edit}
            label={`${translations.edit}: ${title}`}
            onPress={() => (navigation as unknown as Navigation).navigate(editor, { category_id: group.id })}
          />
        )}
        {onSwitch && <Switch on={group.enable} onChange={onSwitch} label={title} />}
      </View>
      {(group.enable || !onSwitch) && (
        <ChipGroup
          label={title}
          tracker={tracker}
          factors={[...offered, ...former]}
          isChosen={isChosen}
          onPress={press}
        />
      )}
    </View>
  );
});

interface ChipGroupProps {
  /** For a screen reader. */
  label: string;
  tracker: TrackerColor;
  factors: readonly Factor[];
  isChosen: (factor: Factor) => boolean;
  onPress: (factor: Factor) => void;
  /** They were looked for: none is left out. */
  showsAll?: boolean;
  /** Stands behind the last one. */
  children?: React.ReactNode;
}

/** Factors to tick. The person's own and the chosen ones show in any case, and many others after a touch. */
export function ChipGroup(props: ChipGroupProps) {
  const { label, tracker, factors, isChosen, onPress, children } = props;
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const isFirst = (factor: Factor, place: number) => place < shownAtFirst || isOwnFactor(factor);
  const isLong = factors.length > factors.filter(isFirst).length + 2;
  const showsAll = isOpen || props.showsAll || !isLong;
  const shown = factors.filter((factor, place) => showsAll || isFirst(factor, place) || isChosen(factor));
  return (
    <View role="toolbar" aria-label={label} style={styles.chips}>
      {shown.map((factor) => (
        <Chip
          key={factor.id}
          label={factorName(factor)}
          emoji={factorEmoji(factor)}
          tracker={tracker}
          selected={isChosen(factor)}
          onPress={() => onPress(factor)}
        />
      ))}
      {!showsAll && <Chip role="button" label={translations.factors_more} onPress={() => setOpen(true)} />}
      {factors.length === 0 && <AppText type="note">{translations.no_factors}</AppText>}
      {children}
    </View>
  );
}

/** A factor that is switched off in the editor leaves the entry that is open. */
function useTakenBack({ group, chosen = [], onPress }: FactorChipsProps) {
  const before = useRef(group);
  useEffect(() => {
    const wasOffered = new Set(before.current.data.filter(isOffered).map(({ id }) => id));
    before.current = group;
    const gone = group.data.filter((factor) => !isOffered(factor) && wasOffered.has(factor.id));
    for (const factor of chosen) if (gone.some(({ id }) => id === factor.id)) onPress(factor);
  });
}

const useStyles = themedStyles(({ size, space }) => ({
  whole: { gap: space.xs },
  // The card's own room above it is enough.
  head: {
    marginTop: -space.s,
    minHeight: size.touch,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: space.s,
  },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
}));
