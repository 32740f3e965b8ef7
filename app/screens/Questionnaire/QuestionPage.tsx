/*
 * Shows the current question of a run with the input that suits it: a scale, chips, or a column of
 * rows, to which a number field can be added. A tapped option is stored by `answerAndGoOn`, which
 * moves on by itself after a short delay. Scale and number field store each change through
 * `setAnswer` and wait for the button to call `goOn`. Answers live in the run; only the typing and
 * missing flags are local, and they rely on the page being mounted anew for each question.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { ChipRow } from '@/components/buttons/Chip';
import { Header } from '@/components/pages/Header';
import { NumberField } from '@/components/fields/NumberField';
import { defaultRange } from '@/components/buttons/ScaleSlider';
import { RatingScale } from '@/components/buttons/RatingScale';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Progress } from '@/components/pages/WizardPage';
import { numberText } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import type { AssessmentRun } from './AssessmentRun';
import type { AssessmentPageProps } from './AssessmentPages';

/** Questions with more options show them as chips, so that all fit on the screen. */
const maxRows = 7;
/** The limits for a number of days in a quarter. */
const dayLimits = [0, 93] as const;

interface InputProps {
  run: AssessmentRun;
  /** True if the user has pressed "Continue" without an answer. */
  isMissing: boolean;
}

/**
 * Shows a question. Tapping an answer opens the next question; a scale or a typed number needs the
 * button.
 */
export const QuestionPage = observer(({ run }: AssessmentPageProps) => {
  const styles = useStyles();
  const { question, assessment, answer, progress } = run;
  // A question without options gets an empty list, so that its length can be read below.
  const { lead, text, options = [] } = question;
  const isDays = assessment.input === 'days';
  // For days, an option's index is stored as the answer, and the last option stands for typing a
  // number. With five options, 0 to 3 are tapped and a stored 12 reopens the field, as 12 >= 4. An
  // unanswered question gives NaN, which compares as false.
  const [isTyping, setTyping] = useState(isDays && Number(answer) >= options.length - 1);
  // Stays true once set. The inputs also check that the answer is undefined, so the message goes
  // away as soon as there is one.
  const [isMissing, setMissing] = useState(false);
  const hasButton = isTyping || assessment.input === 'scale';
  const typeDays = () => {
    // Drops an option tapped earlier; otherwise "Continue" would accept it although no number was
    // typed.
    run.setAnswer(undefined);
    setTyping(true);
  };
  // The button tests for undefined and not for a falsy value, because 0 is a valid answer. Seven
  // options still appear as rows, eight as chips.
  return (
    <Screen
      header={
        <Header back={() => void run.goBack()}>
          <Progress {...progress} />
        </Header>
      }
      action={
        hasButton && (
          <Button
            text={translations.continue}
            onPress={() => (run.answer === undefined ? setMissing(true) : run.goOn())}
          />
        )
      }
    >
      <View style={styles.words}>
        {lead && <AppText color="label">{lead}</AppText>}
        <HeaderText type="screenTitle" aria-level={1}>
          {text}
        </HeaderText>
      </View>
      {assessment.input === 'scale' ? (
        <ScaleField run={run} isMissing={isMissing} />
      ) : options.length > maxRows ? (
        <ChipRow
          wrap
          label={text}
          options={options.map((label, key) => ({ key, label }))}
          value={answer ?? null}
          onPress={run.answerAndGoOn}
        />
      ) : (
        <View role="radiogroup" aria-label={text} style={styles.answers}>
          {options.map((name, place) => {
            const isOther = isDays && place === options.length - 1;
            // While the user types, only the last row is marked. A typed 2 equals the index of the
            // third row, which would otherwise look chosen too.
            const isChosen = isOther ? isTyping : place === answer && !isTyping;
            return (
              <Card key={place} chosen={isChosen}>
                <Row
                  whole
                  name={name}
                  choice={isChosen}
                  onPress={isOther ? typeDays : () => run.answerAndGoOn(place)}
                />
              </Card>
            );
          })}
        </View>
      )}
      {isTyping && <DaysField run={run} isMissing={isMissing} />}
      <AppText type="note" style={styles.note}>
        {translations.assessment_own_words}
      </AppText>
    </Screen>
  );
});

/**
 * An emptied field must become undefined, since `Number('')` is 0 and would count as an answer of
 * no days. A typed number goes into the same slot of the run as a tapped option.
 */
const DaysField = observer(({ run, isMissing }: InputProps) => (
  <Card padded>
    <NumberField
      isWhole
      autoFocus
      label={translations.assessment_days}
      limits={dayLimits}
      value={run.answer === undefined ? '' : String(run.answer)}
      onChange={(value) => run.setAnswer(value === '' ? undefined : Number(value))}
      error={isMissing && run.answer === undefined ? translations.sleep_hygeine_alert_message : undefined}
    />
  </Card>
));

/**
 * Shows the chosen value in large type above the scale, with a dash until there is one. Moving the
 * scale calls `setAnswer`, which stores the value but stays on the question.
 */
const ScaleField = observer(({ run, isMissing }: InputProps) => {
  const styles = useStyles();
  const { answer, question } = run;
  // A scale question must have `ends`: its first text is placed at the first value of
  // `defaultRange`, its second at the second.
  return (
    <Card padded>
      <AppText type="figure" style={styles.figure}>
        {answer === undefined ? '–' : numberText(answer)}
      </AppText>
      <RatingScale
        label={question.text}
        lessLabel={translations.assessment_less}
        moreLabel={translations.assessment_more}
        value={answer ?? null}
        onChange={run.setAnswer}
        words={question.ends!.map((text, place) => ({ text, value: defaultRange[place] }))}
      />
      {isMissing && answer === undefined && (
        <AppText role="alert" color="danger">
          {translations.sleep_hygeine_alert_message}
        </AppText>
      )}
    </Card>
  );
});

const useStyles = themedStyles(({ space }) => ({
  words: { gap: space.s, paddingVertical: space.m },
  answers: { gap: space.cards },
  note: { textAlign: 'center', paddingTop: space.m },
  figure: { textAlign: 'center' },
}));
