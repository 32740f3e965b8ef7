/*
 * Shows one sheet whose content follows `step` of the given `Deactivation`, and which is hidden
 * while that is null. Presses and typed text go to that object, and the observers here render
 * again when it changes, so this code keeps no state of its own. From 'question' the buttons open
 * 'reason', and from 'help' they can open 'agreement', where the last button starts the deletion;
 * what follows 'reason' is decided by `submitReason`.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Field } from '@/components/fields/Field';
import { Answers } from '@/components/sheets/Question';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import translations, { fill } from '@/i18n/translations';
import { agreement, reasons, type Deactivation, type Reason } from './Deactivation';

interface DeactivationSheetProps {
  deactivation: Deactivation;
  onCancel: () => void;
  onHelp: () => void;
  onDeleted: () => void;
}

/** The questions before an account is deleted, one after the other. */
export const DeactivationSheet = observer((props: DeactivationSheetProps) => {
  const { deactivation, onCancel } = props;
  const { step, isBusy } = deactivation;
  // These steps offer two answers, so the sheet can't be closed past them. 'reason' and
  // 'agreement' can be closed by button, but not while busy: 'agreement' with `isBusy` gives
  // 'nothing'.
  const mustAnswer = isBusy || step === 'question' || step === 'help';
  return (
    <Sheet
      visible={step !== null}
      onClose={onCancel}
      closesBy={mustAnswer ? 'nothing' : 'button'}
      title={translations.deactivateaccount}
      text={stepText(step)}
      action={<Actions {...props} />}
    >
      {step === 'reason' && <Reasons deactivation={deactivation} />}
      {step === 'agreement' && <Agreement deactivation={deactivation} />}
    </Sheet>
  );
});

/** Returns the text of a step that only has two buttons. The other steps have their own. */
const stepText = (step: Deactivation['step']): string | undefined => {
  if (step === 'question') return translations.delete_account_message;
  return step === 'help' ? translations.delete_account_message_1 : undefined;
};

/** The buttons of the current question. */
const Actions = observer(({ deactivation, onCancel, onHelp, onDeleted }: DeactivationSheetProps) => {
  // `submitReason` and `openStep` are called without their object, so they must not depend on the
  // caller for `this`.
  const { step, isBusy, openStep, submitReason } = deactivation;
  if (step === 'question') {
    return <Answers isDanger yes={translations.continue} onNo={onCancel} onYes={() => openStep('reason')} />;
  }
  if (step === 'reason') return <Button text={translations.continue} onPress={submitReason} />;
  if (step === 'help') {
    // Here "yes" leads to support and "no" goes on with the deletion, so `onNo` opens the next
    // step and doesn't cancel.
    const [yes, no] = [translations.contactsupport, translations.delete_account_go_on];
    return <Answers {...{ yes, no }} onNo={() => openStep('agreement')} onYes={onHelp} />;
  }
  // Reached for 'agreement', and also for null while the sheet is hidden. The typed text isn't
  // checked here: the button stays active and leaves that to `confirm`.
  return (
    <Answers
      isDanger
      busy={isBusy}
      no={translations.cancel}
      yes={translations.deactivateaccount}
      onNo={onCancel}
      onYes={() => void deactivation.confirm(onDeleted)}
    />
  );
});

/**
 * A problem only colours the question here, whereas `Agreement` shows its text at the field.
 */
const Reasons = observer(({ deactivation }: { deactivation: Deactivation }) => (
  <>
    <AppText type="body" color={deactivation.problem ? 'danger' : 'text'} style={{ textAlign: 'center' }}>
      {translations.delete_account_message_2}
    </AppText>
    <View
      role="radiogroup"
      aria-label={translations.delete_account_message_2}
      style={{ marginHorizontal: -16 }}
    >
      {(Object.keys(reasons) as Reason[]).map((reason) => (
        <Row
          key={reason}
          name={translations[reasons[reason]]}
          choice={deactivation.reason === reason}
          onPress={() => deactivation.toggleReason(reason)}
        />
      ))}
    </View>
    <Field
      label={translations.delete_account_notes}
      value={deactivation.notes}
      onChangeText={deactivation.setNotes}
      multiline
    />
  </>
));

/** The field in which the user has to type "I agree". */
const Agreement = observer(({ deactivation }: { deactivation: Deactivation }) => (
  <Field
    label={fill(translations.delete_account_type, { text: agreement })}
    value={deactivation.agreementInput}
    onChangeText={deactivation.setAgreement}
    error={deactivation.problem ?? undefined}
    autoCapitalize="sentences"
    autoCorrect={false}
  />
));
