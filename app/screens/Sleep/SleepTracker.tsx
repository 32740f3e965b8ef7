/*
 * Edits the sleep of one check-in on a page of cards for duration, times, quality, factors and
 * notes. A single SleepStep, made with the screen, holds the shared state: the cards read the
 * night from it while they render and send changes back through its methods. They are MobX
 * observers, so they render again when observable state they have read changes. The step is opened
 * after the first render. Apart from the step, only the visibility of the sheet of times is kept
 * here, as local state.
 */
import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Card } from '@/components/look/Card';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { StopwatchChip, StopwatchTime } from '@/components/checkIn/EntryStopwatch';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { FaceChoice } from '@/components/buttons/FaceChoice';
import { PlusMinus } from '@/components/buttons/PlusMinus';
import { Row } from '@/components/lists/Row';
import { ScaleSlider } from '@/components/buttons/ScaleSlider';
import { AppText, HeaderText, FigureText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayOf, parseTime } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import { sleepQualityNames, sleepFactorCategory } from '@/domain/logKinds/sleep';
import type { SleepRecord } from '@/domain/records/records';
import { clockText } from '@/i18n/clock';
import { capitalize } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { relativeDayText } from '@/i18n/relativeTimes';
import { health } from '@/platform/health';
import GlobalStore from '@/store/GlobalStore';
import { NightSheet } from './NightSheet';
import { SleepStep } from './SleepStep';

const info: InfoOptions = { topic: 'sleep', setting: 'info_pop_checkin_sleep', isDelayed: true };

/** In minutes. Longer nights can be entered with the buttons. */
const sliderRange = [0, 12 * 60] as const;
/**
 * Also in minutes, and shared by the slider and the buttons: a move of 1 from 450 minutes asks the
 * step for 480.
 */
const sliderStep = 30;

/** The check-in screen for sleep. */
class SleepTracker extends Component<TrackerStepProps> {
  /**
   * Made once per mounted screen, from the params at that moment. Params that change later don't
   * reach this step.
   */
  step = new SleepStep(this.props.route.params);

  /**
   * React calls this after the first render, and nothing waits for the promise, so the cards must
   * be able to render the step before open() has finished.
   */
  componentDidMount() {
    void this.step.open();
  }

  render() {
    const { step } = this;
    const invite = () => void GlobalStore.shareAppFunction('sleep_tracker');
    return (
      <StepFrame
        step={step}
        info={info}
        menu={[{ icon: 'share', text: translations.more_share, onPress: invite }]}
      >
        <DurationCard step={step} />
        <TimesCard step={step} />
        <QualityCard step={step} />
        <Card padded>
          <EntryFactors step={step} groupId={sleepFactorCategory} title={translations.sleep_what_with} />
        </Card>
        <Card padded>
          <EntryNotes
            isPlain
            value={step.night.notes}
            placeholder={translations.sleep_notes}
            onChange={(notes) => step.change(0, { notes })}
          />
        </Card>
      </StepFrame>
    );
  }
}
/**
 * The notes are read in render() itself, so the class has to be an observer as well. The cards
 * only track what they read themselves.
 */
export default observer(SleepTracker);

/**
 * The cards get the whole step rather than values from it, so that the reads happen inside each
 * card and a change renders only the cards that use it.
 */
interface StepProps {
  step: SleepStep;
}

/** "11:00 PM – 7:00 AM". During the first minute of the stopwatch, there is no end yet. */
const timesText = ({ value, start_time, end_time }: SleepRecord): string =>
  (value > 0 ? [start_time, end_time] : [start_time]).map((time) => clockText(parseTime(time))).join(' – ');

/** Returns "Yesterday" if the night didn't end on the day of the check-in. */
const otherDayText = ({ night, checkIn }: SleepStep): string | undefined =>
  dayOf(night.end_time) === dayOf(checkIn.time)
    ? undefined
    : capitalize(relativeDayText(parseTime(night.end_time), parseTime(checkIn.time)));

/**
 * The slider and the buttons both end in setMinutesAsleep(), but only the slider is capped. For a
 * night of 780 minutes, the figure shows the full duration, the slider stands at its end of 720,
 * and a move of 1 with the buttons asks for 810. A value of 0 counts as not entered: the figure
 * takes the placeholder colour, the slider gets null, and the minus side is at its minimum.
 */
const DurationCard = observer(({ step }: StepProps) => {
  const styles = useStyles();
  const { value } = step.night;
  // The constant lets TypeScript keep the null check inside the onPress callback. The button's
  // text shows the rounded duration, while repeatNight() gets the record as it is.
  const { lastNight } = step;
  return (
    <Card padded>
      <HeaderText type="sheetTitle" style={styles.centred}>
        {translations.sleep_duration}
      </HeaderText>
      <FigureText color={value > 0 ? 'strong' : 'placeholder'} aria-live="polite" style={styles.centred}>
        {shortDuration(value) || plural('short_hours', 0)}
      </FigureText>
      <PlusMinus
        minusLabel={translations.sleep_less}
        plusLabel={translations.sleep_more}
        isAtMin={value <= 0}
        onMove={(by) => step.setMinutesAsleep(value + by * sliderStep)}
      >
        <ScaleSlider
          label={translations.sleep_duration}
          range={sliderRange}
          step={sliderStep}
          value={value > 0 ? Math.min(value, sliderRange[1]) : null}
          onChange={(minutes) => step.setMinutesAsleep(minutes)}
          textOf={shortDuration}
        />
      </PlusMinus>
      {lastNight && (
        <Button
          kind="quiet"
          icon="history"
          text={titleAndText(translations.use_last_value, shortDuration(Math.round(lastNight.value)))}
          onPress={() => step.repeatNight(lastNight)}
        />
      )}
      {step.showsLoggedNight && (
        <Button kind="quiet" icon="plus" text={translations.sleep_add_nap} onPress={() => step.addSleep()} />
      )}
    </Card>
  );
});

/** The times of the night, which can be set, measured by the stopwatch, or imported. */
const TimesCard = observer(({ step }: StepProps) => {
  const [isOpen, setOpen] = useState(false);
  const { night } = step;
  // While the stopwatch runs for place 0, the value can still be 0, so the value alone isn't
  // enough to decide whether there are times to show. The place is compared with 0 explicitly
  // because 0 is falsy.
  const hasTimes = night.value > 0 || step.timedPlace === 0;
  return (
    <Card>
      <Row
        icon="clock"
        name={hasTimes ? timesText(night) : translations.sleep_times}
        state={hasTimes ? otherDayText(step) : undefined}
        onPress={() => setOpen(true)}
        control={(step.timedPlace === 0 || step.canStartStopwatch()) && <StopwatchChip step={step} />}
      />
      <StopwatchTime step={step} />
      <ImportRow step={step} />
      <NightSheet step={step} visible={isOpen} onClose={() => setOpen(false)} />
    </Card>
  );
});

const ImportRow = observer(({ step }: StepProps) => {
  const styles = useStyles();
  // This return has to stay below useStyles(), since React needs the same hooks to run on each
  // render, also when canImport changes.
  if (!step.canImport) return null;
  // Any problem other than 'nothing' is shown with the text for a refusal. The row passes the
  // opposite of the rendered isImportOn, so a press asks for the other state.
  const { isImportOn, importProblem, isImporting } = step;
  return (
    <>
      <Row
        name={translations.sleep_auto}
        state={isImporting ? translations.sleep_reading : undefined}
        on={isImportOn}
        onPress={() => void step.switchImport(!isImportOn)}
      />
      {importProblem && (
        <AppText type="note" role="alert" style={styles.found}>
          {importProblem === 'nothing' ? nothingFoundText() : refusedText()}
        </AppText>
      )}
    </>
  );
});

/**
 * A function rather than a constant, so the source and the translation are read when the row
 * renders, not when the module loads.
 */
const nothingFoundText = () =>
  GlobalStore.healthSource('sleep') === 'google'
    ? translations.sleeptracker_txt
    : translations.sleep_tracker_txt;
/**
 * Depends on the health store of the platform, unlike nothingFoundText(), which asks for the
 * source of sleep data.
 */
const refusedText = () =>
  health.store === 'google' ? translations.integration_message : translations.jact_acces;

/**
 * Feelings count from 1 and faces from 0, which leaves a falsy feeling free to mean that nothing
 * is chosen. Pressing the face at place 3 stores 4; reading 4 back marks place 3 and describes it
 * with names[3].
 */
const QualityCard = observer(({ step }: StepProps) => {
  const styles = useStyles();
  const { feeling } = step.night;
  const names = sleepQualityNames();
  return (
    <Card padded>
      <HeaderText type="sheetTitle" style={styles.centred}>
        {translations.sleep_quality_question}
      </HeaderText>
      <FaceChoice
        label={translations.sleep_quality_question}
        names={names}
        chosen={feeling ? feeling - 1 : null}
        onChoose={(place) => step.chooseFeeling(place + 1)}
        description={feeling ? names[feeling - 1] : ''}
      />
    </Card>
  );
});

const useStyles = themedStyles(({ space }) => ({
  centred: { textAlign: 'center' },
  found: { paddingHorizontal: space.l, paddingBottom: space.m },
}));
