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
import { findMoodFace, moodFaces, getFeelingGroup, MoodStep } from './MoodStep';

const info: InfoOptions = { topic: 'mood', setting: 'info_pop_checkin_mood', isDelayed: true };

/** The mood step of the check-in. Feelings, notes and time are shown once a face is chosen. */
class MoodTracker extends Component<TrackerStepProps> {
  step = new MoodStep(this.props.route.params);

  render() {
    const { step } = this;
    return (
      <StepFrame step={step} info={info}>
        <RatingCard step={step} />
        {step.mood.value > 0 && (
          <>
            <FeelingsCard step={step} />
            <NotesCard step={step} />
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

interface CardProps {
  step: MoodStep;
}

const RatingCard = observer(({ step }: CardProps) => {
  const { value } = step.mood;
  const face = findMoodFace(value);
  return (
    <Card padded>
      <HeaderText type="sheetTitle" style={{ textAlign: 'center' }}>
        {translations.rate_mood}
      </HeaderText>
      <FaceChoice
        label={translations.rate_mood}
        names={moodFaces.map((face) => moodName(face.value))}
        chosen={face ? moodFaces.indexOf(face) : null}
        onChoose={(place) => step.setValue(moodFaces[place].value)}
        description={`${moodName(value)} ${value}/10`}
      />
      <RatingScale
        label={translations.rate_mood}
        lessLabel={translations.mood_less}
        moreLabel={translations.mood_more}
        // Begins at 1, as a value of 0 would remove the mood with its feelings.
        range={[1, 10]}
        value={value || null}
        onChange={(newValue) => step.setValue(newValue)}
        color={face?.color}
      />
    </Card>
  );
});

const FeelingsCard = observer(({ step }: CardProps) => (
  <Card padded>
    <EntryFactors
      step={step}
      groupId={getFeelingGroup(step.mood.value)}
      title={translations.mood_feelings}
      canHide
    />
  </Card>
));

const NotesCard = observer(({ step }: CardProps) => (
  <Card padded>
    <EntryNotes
      value={step.mood.moodNotes}
      placeholder={translations[findMoodFace(step.mood.value)!.question]}
      onChange={(moodNotes) => step.change(0, { moodNotes })}
    />
  </Card>
));
