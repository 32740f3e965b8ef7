import { observer } from 'mobx-react';
import { Component } from 'react';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Card } from '@/components/look/Card';
import { FaceChoice } from '@/components/buttons/FaceChoice';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { RatingScale } from '@/components/buttons/RatingScale';
import { HeaderText } from '@/components/look/texts';
import { moodName } from '@/domain/logKinds/mood';
import translations from '@/i18n/translations';
import { bandOf, bands, feelingsOf, MoodStep } from './MoodStep';

const info: InfoOptions = { topic: 'mood', setting: 'info_pop_checkin_mood', isDelayed: true };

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
  const { value } = step.mood;
  const band = bandOf(value);
  return (
    <Card padded>
      <HeaderText type="sheetTitle" style={{ textAlign: 'center' }}>
        {translations.rate_mood}
      </HeaderText>
      <FaceChoice
        label={translations.rate_mood}
        names={bands.map((one) => moodName(one.value))}
        chosen={band ? bands.indexOf(band) : null}
        onChoose={(place) => step.setValue(bands[place].value)}
        description={`${moodName(value)} ${value}/10`}
      />
      <RatingScale
        label={translations.rate_mood}
        lessLabel={translations.mood_less}
        moreLabel={translations.mood_more}
        // Below the worst there is nothing: a 0 would take the mood back, and what was chosen with it.
        range={[1, 10]}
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
