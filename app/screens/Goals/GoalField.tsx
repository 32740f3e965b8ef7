import { View } from 'react-native';
import { NumberField } from '@/components/NumberField';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { Tile } from '@/components/Tile';
import { emoji } from '@/domain/emoji';
import { pressureGoal, pressureText, type Goal, type PressureGoal } from '@/domain/goals';
import { itemName } from '@/domain/planItems/itemWords';
import { clockText } from '@/i18n/clock';
import { nearDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';

interface GoalFieldProps {
  goal: Goal;
  onChange: (value: string) => void;
}

/** How units are written; the others stand as they are. */
const units: Record<string, string> = { scale: '/ 10', mmhg: 'mmHg' };
const limits = [0, 1_000_000] as const;

/** One measurement with the number that is to be reached; blood pressure has two. */
export function GoalField({ goal, onChange }: GoalFieldProps) {
  const styles = useStyles();
  const { icon_unicode, updated } = goal;
  const name = itemName(goal);
  const unit = units[goal.unit] ?? goal.unit;
  const time = updated && new Date(updated.replace(' ', 'T'));
  return (
    <>
      <View style={styles.head}>
        <Tile emoji={emoji(icon_unicode) || '🎯'} />
        <View style={styles.words}>
          <AppText type="row">{name}</AppText>
          {time && !Number.isNaN(time.getTime()) && (
            <AppText type="note">
              {`${translations.will_intake_trustee_individual_last_1} ${nearDateText(time)}, ${clockText(time)}`}
            </AppText>
          )}
        </View>
      </View>
      {goal.name === 'backend_bp' ? (
        <PressureFields goal={goal} unit={unit} onChange={onChange} />
      ) : (
        <NumberField
          label={name}
          quietLabel
          value={goal.value}
          unit={unit}
          limits={limits}
          placeholder="#"
          onChange={onChange}
        />
      )}
    </>
  );
}

/** Values of three digits, and whole ones: the goal's text parts them by a point. */
const pressureLimits = [20, 300] as const;

function PressureFields({ goal, unit, onChange }: GoalFieldProps & { unit: string }) {
  const styles = useStyles();
  const pressure = pressureGoal(goal.value);
  const change = (part: Partial<PressureGoal>) => onChange(pressureText({ ...pressure, ...part }));
  const common = { unit, limits: pressureLimits, whole: true };
  return (
    <View style={styles.pressure}>
      <NumberField
        {...common}
        label={translations.systolicpressure}
        value={pressure.upper}
        placeholder="120"
        onChange={(upper) => change({ upper })}
      />
      <NumberField
        {...common}
        label={translations.diastolicpressure}
        value={pressure.lower}
        placeholder="80"
        onChange={(lower) => change({ lower })}
      />
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  pressure: { gap: space.m },
}));
