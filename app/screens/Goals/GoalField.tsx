import { View } from 'react-native';
import { Chip } from '@/components/buttons/Chip';
import { GoalInput } from '@/components/choices/GoalInput';
import { useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { emoji } from '@/domain/basics/emoji';
import { findUnitChoice } from '@/domain/catalogues/measurementUnits';
import { unitText } from '@/domain/catalogues/measurementValues';
import type { Goal } from '@/domain/plans/goals';
import { itemName } from '@/domain/planItems/itemWords';
import type { Id } from '@/domain/records/records';
import { clockText } from '@/i18n/clock';
import { dateWithoutThisYear } from '@/i18n/dates';
import { dayAndTimeText, titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

interface GoalFieldProps {
  goal: Goal;
  planId: Id | null;
  /** The last measured value: "Last 81.5 kg". */
  lastText?: string;
  onChange: (value: string) => void;
  /** Called when the user presses the unit, which can be changed on the measurement's page. */
  onEdit?: () => void;
}

/** A measurement with the field for its goal. Blood pressure has two fields. */
export function GoalField({ goal, planId, lastText, onChange, onEdit }: GoalFieldProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const { icon_unicode, updated } = goal;
  const name = itemName(goal);
  const time = updated ? new Date(updated.replace(' ', 'T')) : null;
  return (
    <>
      <View style={styles.head}>
        {!isNarrow && <Tile emoji={emoji(icon_unicode) || '🎯'} />}
        <View style={styles.words}>
          <AppText type="row">{name}</AppText>
          {!!lastText && <AppText type="note">{lastText}</AppText>}
          {time && !Number.isNaN(time.getTime()) && (
            <AppText type="note">
              {fill(translations.goal_changed, {
                time: dayAndTimeText(dateWithoutThisYear(time), clockText(time)),
              })}
            </AppText>
          )}
        </View>
      </View>
      <GoalInput hidesLabel of={goal} planId={planId} label={name} value={goal.value} onChange={onChange} />
      {onEdit && findUnitChoice(goal) && (
        <View style={styles.unit}>
          <Chip role="button" label={titleAndText(translations.unit, unitText(goal.unit))} onPress={onEdit} />
        </View>
      )}
    </>
  );
}

const useStyles = themedStyles(({ space }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  unit: { flexDirection: 'row' },
}));
