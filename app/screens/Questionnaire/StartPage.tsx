import { observer } from 'mobx-react';
import { Button, ButtonRow, mainButtonWidth, secondaryButtonWidth } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import { Further } from './Further';
import type { Run } from './Run';
import type { RunProps } from './RunPages';
import { aboutText, sizeText } from './words';

/** To the first question, and to the one where somebody was interrupted. Of several forms one is chosen on the page. */
function waysInto(run: Run) {
  const { texts, leftAt } = run;
  const start = { text: translations.assessment_start, disabled: !texts, onPress: () => run.start() };
  if (leftAt === undefined) return !texts?.forms && <Button {...start} />;
  const goOn = fill(translations.assessment_go_on, { number: String(leftAt + 1) });
  return (
    <ButtonRow>
      {!texts?.forms && <Button kind="quiet" {...start} style={secondaryButtonWidth} />}
      <Button text={goOn} disabled={!texts} onPress={run.goOnWhereLeft} style={mainButtonWidth} />
    </ButtonRow>
  );
}

/** What the questionnaire is about, before the first question. */
export const StartPage = observer(({ run, step, onClose }: RunProps) => {
  const { assessment, texts, hasFailed } = run;
  const forms = texts?.forms;
  return (
    <Screen back={onClose} title={translations.assesment} action={waysInto(run)}>
      <Card padded>
        <HeaderText type="sheetTitle">{displayName(assessment.title)}</HeaderText>
        <AppText type="body">{aboutText(assessment)}</AppText>
        <AppText type="note">{sizeText(assessment)}</AppText>
      </Card>
      {hasFailed && (
        <Hint
          tone="attention"
          text={translations.assessment_not_there}
          action={{ text: translations.retry, onPress: () => void run.load() }}
        />
      )}
      {forms && (
        <Card>
          {forms.map((name, form) => (
            <Row whole key={name} name={name} onPress={() => run.start(form)} />
          ))}
        </Card>
      )}
      <Further step={step} assessment={assessment} />
    </Screen>
  );
});
