import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/Button';
import { Card } from '@/components/Card';
import { Flanked, useIsNarrow } from '@/components/checkIn/Flanked';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { DateTimeSheet } from '@/components/DateTimeSheet';
import { FactorChips, saveSwitch } from '@/components/factors/FactorChips';
import { Field } from '@/components/Field';
import { Press } from '@/components/Press';
import { Row } from '@/components/Row';
import { ScaleSlider } from '@/components/ScaleSlider';
import { AppText, HeaderText } from '@/components/texts';
import { themedStyles, useTheme } from '@/components/theme';
import { moodWord } from '@/domain/logKinds/mood';
import { dayOf, timeOf } from '@/domain/dates';
import { factorGroup } from '@/domain/factors/catalogue';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { Face } from './Face';
import { bandOf, bands, feelingsOf, MoodStep } from './MoodStep';

const info = { topic: 'mood', setting: 'info_pop_checkin_mood', isHeld: true } as const;

/** How the person feels: one tap on a face. What it feels like, a note and the time are there for who wants them. */
class MoodTracker extends Component<TrackerStepProps> {
  step = new MoodStep(this.props.route.params);

  render() {
    const { step } = this;
    return (
      <StepFrame step={step} info={info}>
        <Rating step={step} />
        {step.mood.value > 0 && (
          <>
            <Feelings step={step} />
            <Notes step={step} />
            <Time step={step} />
          </>
        )}
      </StepFrame>
    );
  }
}
export default observer(MoodTracker);

interface PartProps {
  step: MoodStep;
}

const Rating = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { space } = useTheme();
  const isNarrow = useIsNarrow();
  const { value } = step.mood;
  const band = bandOf(value);
  return (
    <Card padded>
      <HeaderText type="sheetTitle" style={styles.centred}>
        {translations.rate_mood}
      </HeaderText>
      <View
        role="radiogroup"
        aria-label={translations.rate_mood}
        style={[styles.faces, isNarrow && styles.wrapped]}
      >
        {bands.map((one, mood) => (
          <Press
            key={one.value}
            role="radio"
            aria-checked={one === band}
            aria-label={moodWord(one.value)}
            onPress={() => {
              haptics.tap();
              step.setValue(one.value);
            }}
            style={[styles.face, isNarrow && styles.third]}
          >
            <Face mood={mood} color={one.color} state={!band ? 'open' : one === band ? 'chosen' : 'other'} />
          </Press>
        ))}
      </View>
      <View aria-live="polite" style={styles.said}>
        {band && (
          <View style={[styles.badge, { backgroundColor: `${band.color}38` }]}>
            <AppText type="strongText">{`${moodWord(value)} ${value}/10`}</AppText>
          </View>
        )}
      </View>
      <Flanked
        gap={space.s}
        left={
          <IconButton on="tint" icon="minus" label={translations.mood_less} onPress={() => step.moveBy(-1)} />
        }
        right={
          <IconButton on="tint" icon="plus" label={translations.mood_more} onPress={() => step.moveBy(1)} />
        }
      >
        <ScaleSlider
          label={translations.rate_mood}
          value={value}
          onChange={(next) => step.setValue(next)}
          color={band?.color}
        />
      </Flanked>
    </Card>
  );
});

const Feelings = observer(({ step }: PartProps) => {
  const group = factorGroup(records, feelingsOf(step.mood.value));
  const change = (isOn: boolean) => {
    if (!isOn) step.change(0, { factors: [] });
    void saveSwitch(group, isOn);
  };
  return (
    <Card padded>
      <FactorChips
        group={group}
        title={translations.mood_feelings}
        tracker="mood"
        chosen={step.mood.factors}
        onPress={(factor) => step.toggleFactor(0, factor)}
        onSwitch={change}
      />
    </Card>
  );
});

const Notes = observer(({ step }: PartProps) => (
  <Card padded>
    <Field
      multiline
      autoCorrect={false}
      label={translations.notes}
      placeholder={translations[bandOf(step.mood.value)!.question]}
      value={step.mood.moodNotes}
      onChangeText={(moodNotes) => step.change(0, { moodNotes })}
    />
  </Card>
));

const Time = observer(({ step }: PartProps) => {
  const [isOpen, setOpen] = useState(false);
  const time = timeOf(step.mood.moodDate);
  const clock = clockText(time);
  const day = dayOf(step.mood.moodDate) === GlobalStore.today ? translations.today : dateText(time);
  return (
    <Card>
      <Row
        icon="clock"
        name={clock}
        state={day}
        label={`${translations.time}: ${clock}, ${day}`}
        onPress={() => setOpen(true)}
      />
      <DateTimeSheet
        showButton
        visible={isOpen}
        close={() => setOpen(false)}
        onComplete={(chosen) => {
          setOpen(false);
          step.setTime(chosen);
        }}
        text={translations.factor_time}
        date={time}
        maximumDate={new Date()}
      />
    </Card>
  );
});

const useStyles = themedStyles(({ radius, space }) => ({
  centred: { textAlign: 'center' },
  faces: { flexDirection: 'row', justifyContent: 'space-between', columnGap: space.xs },
  face: { flexShrink: 1, width: 52, aspectRatio: 1, borderRadius: 26 },
  wrapped: { flexWrap: 'wrap', justifyContent: 'center', columnGap: 0 },
  third: { width: '33%', maxWidth: 52 },
  // As high without the badge, so that nothing moves under the finger.
  said: { minHeight: 32, alignItems: 'center' },
  badge: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
}));
