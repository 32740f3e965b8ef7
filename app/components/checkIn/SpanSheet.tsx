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
  lengthened,
  meantSpan,
  minutesOf,
  withStart,
  type EntrySpan,
} from '@/domain/basics/entrySpan';
import { atTime, within } from '@/domain/basics/pickedTime';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import { dayAndTime } from '@/i18n/punctuation';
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
    span: given,
    confirmDuration,
    showMinutes,
    showDay = !showMinutes,
  } = props;
  const styles = useStyles();
  const [span, setSpan] = useState(given);
  const [side, setSide] = useState<Side>('start');
  /** True if the user has set the end or the duration. Changing the start then doesn't move the end. */
  const [isEndSaid, setEndSaid] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const [question, setQuestion] = useState<string | undefined>();
  const now = new Date();
  const change = (next: EntrySpan, saysEnd = true) => {
    setSpan(next);
    setEndSaid(saysEnd);
    setRefused(false);
    setQuestion(undefined);
  };
  useOpening(visible, () => {
    change(given, false);
    setSide('start');
  });
  const complete = () => {
    const meant = meantSpan(span, new Date());
    if (!meant) return setRefused(true);
    const asked = question ? undefined : confirmDuration?.(minutesOf(meant));
    if (asked) setQuestion(asked);
    else onComplete(meant);
  };
  const changeStart = (start: Date) =>
    change(isEndSaid ? { ...span, start } : withStart(span, start, now), isEndSaid);
  const upToNow = (time: Date) => within(time, { maximum: now });
  const wholeDay = () =>
    change({ start: atTime(span.start, '00:00'), end: upToNow(atTime(span.start, '23:59')) });
  const say = (time: Date) => {
    const isToday = dayText(time) === dayText(now);
    return dayAndTime(!isToday && shortDateText(time), clockText(time));
  };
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
        values={{ start: say(span.start), end: isMoment(span) ? '–' : say(span.end) }}
        chosen={side}
        onChoose={setSide}
        isWrong={isRefused}
      />
      <DateTimePicker
        key={side}
        mode="datetime"
        showButton
        value={span[side]}
        onChange={(time) => (side === 'start' ? changeStart(time) : change({ ...span, end: time }))}
        maximum={now}
      />
      <View style={styles.chips}>
        {showMinutes &&
          [1, 2, 5, 10].map((count) => (
            <Chip
              key={count}
              role="button"
              label={fill(translations.add_minutes, { count })}
              onPress={() => change(lengthened(span, count, now))}
            />
          ))}
        {showDay && <Chip role="button" label={translations.all_day} onPress={wholeDay} />}
      </View>
    </Sheet>
  );
}

const useStyles = themedStyles(({ space }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: space.s },
  question: { textAlign: 'center' },
}));
