import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { DateTimePicker } from '../times/DateTimePicker';
import { Answers } from '../sheets/Question';
import { Sheet, useOpening } from '../sheets/Sheet';
import { SideTabs, type Side } from '../buttons/SideTabs';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { dayText } from '@/domain/basics/dates';
import {
  isMoment,
  lengthenSpan,
  correctSpan,
  minutesOf,
  withStart,
  type EntrySpan,
} from '@/domain/basics/entrySpan';
import { atTime, clampTime } from '@/domain/basics/timePicker';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

export interface SpanSheetProps {
  visible: boolean;
  /**
   * Called when the sheet is closed without a choice. The owner has to set `visible` to false, also in
   * `onComplete`.
   */
  onClose: () => void;
  onComplete: (span: EntrySpan) => void;
  title: string;
  span: EntrySpan;
  /** Returns a question if a duration in minutes is probably a mistake. */
  confirmDuration?: (minutes: number) => string | undefined;
  /** Shows buttons that add a few minutes. */
  showMinutes?: boolean;
  /** Shows a button for the whole day. Defaults to true without minute buttons. */
  showDay?: boolean;
}

/** Asks for start and end of an entry, up to now. It starts from `span` each time it opens. */
export function SpanSheet(props: SpanSheetProps) {
  const {
    visible,
    onClose,
    onComplete,
    title,
    span: initialSpan,
    confirmDuration,
    showMinutes,
    showDay = !showMinutes,
  } = props;
  const styles = useStyles();
  const [span, setSpan] = useState(initialSpan);
  const [side, setSide] = useState<Side>('start');
  /** True if the user has set the end or the duration. Changing the start then doesn't move the end. */
  const [isEndChosen, setEndChosen] = useState(false);
  const [isInvalid, setInvalid] = useState(false);
  const [question, setQuestion] = useState<string | undefined>();
  const now = new Date();
  // An end that is before the start on the same day means the next day, and is shown and saved as such.
  const shown = correctSpan(span, now) ?? span;
  // Shows another span, and removes the error and the question. `choosesEnd`: the user has set its end.
  const changeSpan = (next: EntrySpan, choosesEnd = true) => {
    setSpan(next);
    setEndChosen(choosesEnd);
    setInvalid(false);
    setQuestion(undefined);
  };
  useOpening(visible, () => {
    changeSpan(initialSpan, false);
    setSide('start');
  });
  // Passes on the span. If it is invalid, shows that instead; if its length is unlikely, first asks about it.
  const complete = () => {
    const corrected = correctSpan(span, new Date());
    if (!corrected) return setInvalid(true);
    const newQuestion = question ? undefined : confirmDuration?.(minutesOf(corrected));
    if (newQuestion) setQuestion(newQuestion);
    else onComplete(corrected);
  };
  // Changes the start. The end moves along until the user has chosen it.
  const changeStart = (start: Date) =>
    changeSpan(isEndChosen ? { ...span, start } : withStart(span, start, now), isEndChosen);
  const upToNow = (time: Date) => clampTime(time, { maximum: now });
  // Chooses the whole day of the start, but not beyond now.
  const chooseWholeDay = () =>
    changeSpan({ start: atTime(span.start, '00:00'), end: upToNow(atTime(span.start, '23:59')) });
  // "9:00", or "25 Dec, 9:00" unless both start and end are today.
  const isToday = [shown.start, shown.end].every((time) => dayText(time) === dayText(now));
  const timeLabel = (time: Date) => dayAndTimeText(!isToday && shortDateText(time), clockText(time));
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={title}
      action={
        question ? (
          <>
            <AppText type="body" role="alert" style={styles.question}>
              {question}
            </AppText>
            <Answers
              no={translations.edit}
              yes={translations.save}
              onNo={() => setQuestion(undefined)}
              onYes={complete}
            />
          </>
        ) : (
          <Button text={translations.done} onPress={complete} />
        )
      }
    >
      <SideTabs
        labels={{ start: translations.starttime, end: translations.endtime }}
        values={{ start: timeLabel(shown.start), end: isMoment(shown) ? '–' : timeLabel(shown.end) }}
        chosen={side}
        onChoose={setSide}
        isWrong={isInvalid}
      />
      <DateTimePicker
        key={side}
        mode="datetime"
        showButton
        value={span[side]}
        shownDay={shown[side]}
        onChange={(time) => (side === 'start' ? changeStart(time) : changeSpan({ ...span, end: time }))}
        maximum={now}
      />
      <View style={styles.chips}>
        {showMinutes &&
          [1, 2, 5, 10].map((count) => (
            <Chip
              key={count}
              role="button"
              label={fill(translations.add_minutes, { count })}
              onPress={() => changeSpan(lengthenSpan(span, count, now))}
            />
          ))}
        {showDay && <Chip role="button" label={translations.all_day} onPress={chooseWholeDay} />}
      </View>
    </Sheet>
  );
}

const useStyles = themedStyles(({ space }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: space.s },
  question: { textAlign: 'center' },
}));
