import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/Card';
import { useIsNarrow } from '@/components/Flanked';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { Press } from '@/components/Press';
import { RatingScale } from '@/components/RatingScale';
import { AppText, HeaderText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { moodWord } from '@/domain/logKinds/mood';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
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
            <Card>
              <EntryTime start={step.mood.moodDate} onChange={(time) => step.setTime(time)} />
            </Card>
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
      <RatingScale
        label={translations.rate_mood}
        less={translations.mood_less}
        more={translations.mood_more}
        value={value || null}
        onChange={(next) => step.setValue(next)}
        color={band?.color}
      />
    </Card>
  );
});

const Feelings = observer(({ step }: PartProps) => (
  <Card padded>
    <EntryFactors
      step={step}
      groupId={feelingsOf(step.mood.value)}
      title={translations.mood_feelings}
      onSwitch={(isOn) => !isOn && step.change(0, { factors: [] })}
    />
  </Card>
));

const Notes = observer(({ step }: PartProps) => (
  <Card padded>
    <EntryNotes
      value={step.mood.moodNotes}
      placeholder={translations[bandOf(step.mood.value)!.question]}
      onChange={(moodNotes) => step.change(0, { moodNotes })}
    />
  </Card>
));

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
