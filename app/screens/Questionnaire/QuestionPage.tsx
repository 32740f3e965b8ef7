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
import type { Run } from './Run';
import type { RunProps } from './RunPages';

/** More options than these stand side by side, or nobody would see them together. */
const mostRows = 7;
/** More days than a quarter of a year has. */
const days = [0, 93] as const;

interface InputProps {
  run: Run;
  /** The person went on without an answer. */
  isMissing: boolean;
}

/** One question. A touch on an answer leads to the next one; what is moved or typed is ended with a button. */
export const QuestionPage = observer(({ run }: RunProps) => {
  const styles = useStyles();
  const { question, assessment, answer, progress } = run;
  const { lead, text, options = [] } = question;
  const isDays = assessment.input === 'days';
  const [isTyping, setTyping] = useState(isDays && Number(answer) >= options.length - 1);
  const [isMissing, setMissing] = useState(false);
  const hasButton = isTyping || assessment.input === 'scale';
  const type = () => {
    run.set(undefined);
    setTyping(true);
  };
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
        <Scale run={run} isMissing={isMissing} />
      ) : options.length > mostRows ? (
        <ChipRow
          wrap
          label={text}
          options={options.map((label, key) => ({ key, label }))}
          value={answer ?? null}
          onPress={run.choose}
        />
      ) : (
        <View role="radiogroup" aria-label={text} style={styles.answers}>
          {options.map((name, place) => {
            const isOther = isDays && place === options.length - 1;
            const isChosen = isOther ? isTyping : place === answer && !isTyping;
            return (
              <Card key={place} chosen={isChosen}>
                <Row whole name={name} choice={isChosen} onPress={isOther ? type : () => run.choose(place)} />
              </Card>
            );
          })}
        </View>
      )}
      {isTyping && <Days run={run} isMissing={isMissing} />}
      <AppText type="note" style={styles.note}>
        {translations.assessment_own_words}
      </AppText>
    </Screen>
  );
});

const Days = observer(({ run, isMissing }: InputProps) => (
  <Card padded>
    <NumberField
      isWhole
      autoFocus
      label={translations.assessment_days}
      limits={days}
      value={run.answer === undefined ? '' : String(run.answer)}
      onChange={(value) => run.set(value === '' ? undefined : Number(value))}
      error={isMissing && run.answer === undefined ? translations.sleep_hygeine_alert_message : undefined}
    />
  </Card>
));

const Scale = observer(({ run, isMissing }: InputProps) => {
  const styles = useStyles();
  const { answer, question } = run;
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
        onChange={run.set}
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
