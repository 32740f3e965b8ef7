import { useEffect, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { Sheet } from '@/components/sheets/Sheet';
import { Calendar } from '@/components/times/Calendar';
import { addDays, dayText, dayBounds } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import type { HealthGroup, HealthKind } from '@/domain/catalogues/healthKinds';
import type { WorkoutChoice } from '@/domain/catalogues/workoutChoices';
import type { HealthSource } from '@/domain/records/importedKinds';
import translations from '@/i18n/translations';
import { health } from '@/platform/health';
import { allowedKinds, kindsOf } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { healthGroups, kindName } from './sources';

export interface ImportOptions {
  firstDay: string;
  /** The workouts to import. Only set for the group of workouts. */
  workouts?: WorkoutChoice[];
}

interface SwitchOnSheetProps {
  visible: boolean;
  source: HealthSource;
  group: HealthGroup;
  onClose: () => void;
  onChosen: (kinds: readonly HealthKind[], options: ImportOptions) => void;
}

/** How far back the user can import, in days. */
const maxDaysBack = 30;

/**
 * Asks the user for access to workouts if needed, and returns the names of all workouts since that day.
 * Returns none without access.
 */
async function requestWorkoutNames(day: string): Promise<string[]> {
  if (!(await health.connect(['workouts']))) return [];
  const found = await health.read('workouts', dayBounds(day)[0], new Date());
  return [...new Set(found.map(({ name }) => name))];
}

/** Asks which parts of a group to import, and from which day on. */
export function SwitchOnSheet({ visible, source, group, onClose, onChosen }: SwitchOnSheetProps) {
  const earliestDay = addDays(dayText(), -maxDaysBack);
  const kinds = allowedKinds(source, group, GlobalStore);
  const [day, setDay] = useState(addDays(dayText(), -7));
  const [excluded, setExcluded] = useState<readonly string[]>([]);
  const [workouts, setWorkouts] = useState<string[]>([]);
  useEffect(() => {
    if (!visible || group !== 'workouts') return;
    requestWorkoutNames(earliestDay).then(setWorkouts, () => setWorkouts([]));
  }, [visible, group, earliestDay]);

  // Also list a single part if the others aren't allowed, so that the user sees which one it is.
  const hasParts = kindsOf(source, group).length > 1;
  const parts = group === 'workouts' ? workouts : hasParts ? kinds : [];
  /** Returns the name of a part: a workout, such as "Running", or a kind of data. */
  const nameOf = (part: string) => (group === 'workouts' ? displayName(part) : kindName(part as HealthKind));
  const isNothingChosen = parts.length > 0 && parts.every((part) => excluded.includes(part));
  /** Includes a part in the import, or leaves it out. */
  const toggle = (part: string) =>
    setExcluded(excluded.includes(part) ? excluded.filter((other) => other !== part) : [...excluded, part]);
  /** Passes on which parts to import. `firstDay` is today if the user wants no earlier data. */
  const submitChoice = (firstDay: string) => {
    const choices = workouts.map((name) => ({ name, toggle: !excluded.includes(name) }));
    onChosen(
      kinds.filter((kind) => !excluded.includes(kind)),
      { firstDay, ...(choices.length > 0 && { workouts: choices }) },
    );
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations[healthGroups.find((row) => row.group === group)!.title]}
      action={
        <>
          <Button
            text={translations.health_import}
            disabled={isNothingChosen}
            onPress={() => submitChoice(day)}
          />
          <Button
            kind="quiet"
            text={translations.health_skip_import}
            disabled={isNothingChosen}
            onPress={() => submitChoice(dayText())}
          />
        </>
      }
    >
      {parts.length > 0 && (
        <>
          <AppText type="row">{translations.health_choose_parts}</AppText>
          <Card>
            {parts.map((part) => (
              <Row
                key={part}
                name={nameOf(part)}
                on={!excluded.includes(part)}
                onPress={() => toggle(part)}
              />
            ))}
          </Card>
        </>
      )}
      <AppText type="row">{translations.health_import_from}</AppText>
      <Calendar value={day} onChange={setDay} minimum={earliestDay} maximum={dayText()} />
    </Sheet>
  );
}
