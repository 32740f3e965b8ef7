import { Button, ButtonRow } from '@/components/Button';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import translations from '@/i18n/translations';

interface QuestionProps {
  visible: boolean;
  title: string;
  text: string;
  /** What the two do, where yes and no would not say it. */
  yes?: string;
  no?: string;
  /** Yes can't be undone. */
  isDanger?: boolean;
  onYes: () => void;
  /** Without it, no is the same as closing. */
  onNo?: () => void;
  onClose: () => void;
}

/** A question with a yes and a no. */
export function Question({ visible, title, text, yes, no, isDanger, onYes, onNo, onClose }: QuestionProps) {
  const answer = (act?: () => void) => () => {
    onClose();
    act?.();
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      closesBy="button"
      title={title}
      action={
        <ButtonRow>
          <Button
            kind="quiet"
            text={no ?? translations.will_intake_no}
            onPress={answer(onNo)}
            style={{ flex: 1 }}
          />
          <Button
            kind={isDanger ? 'danger' : 'main'}
            text={yes ?? translations.will_intake_yes}
            onPress={answer(onYes)}
            style={{ flex: 1 }}
          />
        </ButtonRow>
      }
    >
      <AppText type="body" style={{ textAlign: 'center' }}>
        {text}
      </AppText>
    </Sheet>
  );
}
