import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { hasScreen } from '@/components/pages/hasScreen';
import type { ItemDraft } from '@/components/planItem/ItemDraft';
import { ItemFields } from '@/components/planItem/ItemFields';
import { Row } from '@/components/lists/Row';
import { TimeRangeSheet } from '@/components/times/TimeRangeSheet';
import { timeText } from '@/domain/basics/dates';
import { findExerciseByTitle } from '@/domain/catalogues/exercises/library';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';

interface DraftProps {
  draft: ItemDraft;
}

/** The fields of an activity or a therapy in a plan. */
export const ActivityOrTherapyFields = observer(({ draft }: DraftProps) => (
  <ItemFields
    draft={draft}
    countedAs={draft.kind}
    notesHint={draft.kind === 'activity' ? translations.add_activity_placeholder : undefined}
  >
    <TimesRow draft={draft} />
    {draft.kind === 'activity' && <InstructionsRow name={draft.name} />}
  </ItemFields>
));

const clockOf = (time: Date): string => timeText(time).slice(11);

/** The usual start and end. */
const TimesRow = observer(({ draft }: DraftProps) => {
  const [isOpen, setOpen] = useState(false);
  const { time_start: start, time_end: end } = draft.item;
  const shown = [start, end].flatMap((time) => (time ? clockText(time) : []));
  return (
    <>
      <Row
        icon="clock"
        name={translations.time}
        state={[...new Set(shown)].join(' – ')}
        onPress={() => setOpen(true)}
      />
      <TimeRangeSheet
        showMinutes
        mode="time"
        visible={isOpen}
        onClose={() => setOpen(false)}
        update={({ startTime, endTime, isNull }) =>
          draft.change({ time_start: clockOf(startTime), time_end: clockOf(isNull ? startTime : endTime) })
        }
        text={translations.time}
        start={start}
        end={end}
      />
    </>
  );
});

const detailsScreen = 'ExerciseDetails';

/** Opens the instructions, if the exercise library has an exercise with this name. */
function InstructionsRow({ name }: { name: string }) {
  const navigation = useNavigation<Navigation>();
  const exercise = findExerciseByTitle(name);
  if (!exercise || !hasScreen(detailsScreen)) return null;
  return (
    <Row
      icon="dumbbell"
      name={translations.exercise_steps}
      onPress={() => navigation.navigate(detailsScreen, { id: exercise.id, alreadyExist: true })}
    />
  );
}
