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
import { groups, kindName } from './sources';

export interface Wanted {
  firstDay: string;
  /** Which workouts are wanted, where they are what is switched on. */
  workouts?: WorkoutChoice[];
}

interface SwitchOnSheetProps {
  visible: boolean;
  source: HealthSource;
  group: HealthGroup;
  onClose: () => void;
  onChosen: (kinds: readonly HealthKind[], wanted: Wanted) => void;
}

/** How far one can look back, in days. */
const lookBack = 30;

/** The kinds of workouts since then, each once. Without access there are none to choose from. */
async function workoutsSince(day: string): Promise<string[]> {
  if (!(await health.connect(['workouts']))) return [];
  const found = await health.read('workouts', dayBounds(day)[0], new Date());
  return [...new Set(found.map(({ name }) => name))];
}

/** Asks what of a kind is wanted, and since when. */
export function SwitchOnSheet({ visible, source, group, onClose, onChosen }: SwitchOnSheetProps) {
  const first = addDays(dayText(), -lookBack);
  const kinds = allowedKinds(source, group, GlobalStore);
  const [day, setDay] = useState(addDays(dayText(), -7));
  const [off, setOff] = useState<readonly string[]>([]);
  const [workouts, setWorkouts] = useState<string[]>([]);
  useEffect(() => {
    if (!visible || group !== 'workouts') return;
    workoutsSince(first).then(setWorkouts, () => setWorkouts([]));
  }, [visible, group, first]);

  // Where only one is left of several, the person has to see which.
  const hasParts = kindsOf(source, group).length > 1;
  const parts = group === 'workouts' ? workouts : hasParts ? kinds : [];
  const nameOf = (part: string) => (group === 'workouts' ? displayName(part) : kindName(part as HealthKind));
  const isNothing = parts.length > 0 && parts.every((part) => off.includes(part));
  const flip = (part: string) =>
    setOff(off.includes(part) ? off.filter((one) => one !== part) : [...off, part]);
  const choose = (firstDay: string) => {
    const choices = workouts.map((name) => ({ name, toggle: !off.includes(name) }));
    onChosen(
      kinds.filter((kind) => !off.includes(kind)),
      { firstDay, ...(choices.length > 0 && { workouts: choices }) },
    );
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations[groups.find((one) => one.group === group)!.title]}
      action={
        <>
          <Button text={translations.health_import} disabled={isNothing} onPress={() => choose(day)} />
          <Button
            kind="quiet"
            text={translations.health_skip_import}
            disabled={isNothing}
            onPress={() => choose(dayText())}
          />
        </>
      }
    >
      {parts.length > 0 && (
        <>
          <AppText type="row">{translations.health_choose_parts}</AppText>
          <Card>
            {parts.map((part) => (
              <Row key={part} name={nameOf(part)} on={!off.includes(part)} onPress={() => flip(part)} />
            ))}
          </Card>
        </>
      )}
      <AppText type="row">{translations.health_import_from}</AppText>
      <Calendar value={day} onChange={setDay} minimum={first} maximum={dayText()} />
    </Sheet>
  );
}
