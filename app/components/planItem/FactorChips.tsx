import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { hasScreen } from '../pages/hasScreen';
import type { Navigation } from '../pages/navigation';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { TrackerColor } from '@/config/palette';
import { factorEmoji, isOffered, type FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { factorName, isCustomFactor } from '@/domain/catalogues/factors/names';
import { changedCategoryWrite } from '@/domain/catalogues/factors/saving';
import type { Factor } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { offlineWrite } from '@/services/offlineWrite';

const factorEditor = 'AddEditFactors';
/** A long group hides further built-in factors behind "More". */
const maxCollapsedChips = 12;

interface FactorChipsProps {
  /** The user's version of the group: `factorGroup(records, id)`. */
  group: FactorCategory;
  /** A question: "What went with it?" */
  title: string;
  tracker: TrackerColor;
  /** The entry's factors. May include factors of other groups. */
  chosen?: readonly Factor[];
  /** Selects or deselects a factor. */
  onPress: (factor: Factor) => void;
  /** Lets the user hide the group on its page. Hiding it deselects its factors. */
  canHide?: boolean;
}

/** Stores whether the user logs factors of this group. */
export const saveGroupEnabled = (group: FactorCategory, enable: boolean): Promise<void> =>
  offlineWrite({ request: changedCategoryWrite(group, { enable }) });

/** A group of factors to select for an entry. */
export const FactorChips = observer(function FactorChips(props: FactorChipsProps) {
  const { group, title, tracker, chosen = [], onPress, canHide } = props;
  const styles = useStyles();
  const navigation = useContext(NavigationContext);
  const canEdit = hasScreen(factorEditor);
  const isHidden = canHide && !group.enable;
  useDeselectRemovedFactors(props);

  const isChosen = ({ id }: Factor) => chosen.some((factor) => factor.id === id);
  const offered = group.data.filter(isOffered);
  // An older entry may have factors that the group no longer offers.
  const removedFactors = chosen.filter(
    ({ id, category_id }) => category_id === group.id && !offered.some((factor) => factor.id === id),
  );
  // Selects or deselects the factor. Selecting one also switches its group on.
  const toggleFactor = (factor: Factor) => {
    if (!group.enable && !isChosen(factor)) void saveGroupEnabled(group, true);
    onPress(factor);
  };
  return (
    <View style={styles.whole}>
      <View style={styles.head}>
        <HeaderText style={styles.title}>{title}</HeaderText>
        {isHidden && (
          <TextButton
            text={translations.factor_show}
            label={`${translations.factor_show}: ${title}`}
            onPress={() => void saveGroupEnabled(group, true)}
          />
        )}
        {canEdit && !isHidden && (
          <TextButton
            text={translations.edit}
            label={`${translations.edit}: ${title}`}
            onPress={() =>
              (navigation as unknown as Navigation).navigate(factorEditor, {
                category_id: group.id,
                canHide,
              })
            }
          />
        )}
      </View>
      {!isHidden && (
        <ChipGroup
          label={title}
          tracker={tracker}
          factors={[...offered, ...removedFactors]}
          isChosen={isChosen}
          onPress={toggleFactor}
        />
      )}
    </View>
  );
});

interface ChipGroupProps {
  /** For screen readers. */
  label: string;
  tracker: TrackerColor;
  factors: readonly Factor[];
  isChosen: (factor: Factor) => boolean;
  onPress: (factor: Factor) => void;
  /** Hides no factors: these are search results. */
  showsAll?: boolean;
  /** Shown after the last chip. */
  children?: React.ReactNode;
}

/** Chips for factors. A long group always shows the user's own and the selected ones, and hides many others behind "More". */
export function ChipGroup(props: ChipGroupProps) {
  const { label, tracker, factors, isChosen, onPress, children } = props;
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const isAlwaysShown = (factor: Factor, place: number) =>
    place < maxCollapsedChips || isCustomFactor(factor);
  const isLong = factors.length > factors.filter(isAlwaysShown).length + 2;
  const showsAll = isOpen || props.showsAll || !isLong;
  const shown = factors.filter(
    (factor, place) => showsAll || isAlwaysShown(factor, place) || isChosen(factor),
  );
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

/** Deselects factors of the open entry when the user removes them from the group, or hides the group. */
function useDeselectRemovedFactors({ group, chosen = [], onPress, canHide }: FactorChipsProps) {
  const previousGroup = useRef(group);
  useEffect(() => {
    const previous = previousGroup.current;
    previousGroup.current = group;
    const isNewlyHidden = canHide && previous.enable && !group.enable;
    const wasOffered = new Set(previous.data.filter(isOffered).map(({ id }) => id));
    const removed = group.data.filter((factor) => !isOffered(factor) && wasOffered.has(factor.id));
    const isGone = ({ id, category_id }: Factor) =>
      isNewlyHidden ? category_id === group.id : removed.some((factor) => factor.id === id);
    for (const factor of chosen.filter(isGone)) onPress(factor);
  });
}

const useStyles = themedStyles(({ size, space }) => ({
  whole: { gap: space.xs },
  // The card already has a padding.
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
