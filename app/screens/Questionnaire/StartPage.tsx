import { observer } from 'mobx-react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Hint } from '@/components/Hint';
import { Row } from '@/components/Row';
import { Screen } from '@/components/Screen';
import { AppText, HeaderText } from '@/components/texts';
import { displayName } from '@/domain/displayName';
import translations from '@/i18n/translations';
import { Further } from './Further';
import type { RunProps } from './RunPages';
import { aboutText, sizeText } from './words';

/** What the questionnaire is about, before the first question. */
export const StartPage = observer(({ run, step, onClose }: RunProps) => {
  const { assessment, texts, hasFailed } = run;
  const forms = texts?.forms;
  return (
    <Screen
      back={onClose}
      title={translations.assesment}
      action={
        !forms && (
          <Button text={translations.assessment_start} disabled={!texts} onPress={() => run.start()} />
        )
      }
    >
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
