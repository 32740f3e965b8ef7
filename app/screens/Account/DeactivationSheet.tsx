import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { Field } from '@/components/Field';
import { Row } from '@/components/Row';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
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
  return (
    <Sheet
      visible={step !== null}
      onClose={onCancel}
      closesBy={isBusy ? 'nothing' : 'button'}
      title={translations.deactivateaccount}
      action={<Answers {...props} />}
    >
      {step === 'question' && <Question text={translations.delete_account_message} />}
      {step === 'reason' && <Reasons deactivation={deactivation} />}
      {step === 'help' && <Question text={translations.delete_account_message_1} />}
      {step === 'agreement' && <Agreement deactivation={deactivation} />}
    </Sheet>
  );
});

const Answers = observer(({ deactivation, onCancel, onHelp, onDeleted }: DeactivationSheetProps) => {
  const confirm = async () => {
    if (await deactivation.confirm()) onDeleted();
  };
  switch (deactivation.step) {
    case 'question':
      return (
        <>
          <Button text={translations.no} onPress={onCancel} />
          <Button kind="danger" text={translations.yes} onPress={() => deactivation.go('reason')} />
        </>
      );
    case 'reason':
      return <Button text={translations.continue} onPress={deactivation.leaveReason} />;
    case 'help':
      return (
        <>
          <Button text={translations.yes} onPress={onHelp} />
          <Button kind="quiet" text={translations.no} onPress={() => deactivation.go('agreement')} />
        </>
      );
    default:
      return (
        <>
          <Button
            kind="danger"
            text={translations.deactivateaccount}
            busy={deactivation.isBusy}
            onPress={() => void confirm()}
          />
          <Button kind="quiet" text={translations.cancel} disabled={deactivation.isBusy} onPress={onCancel} />
        </>
      );
  }
});

const Question = ({ text }: { text: string }) => (
  <AppText type="body" style={{ textAlign: 'center' }}>{`${text}?`}</AppText>
);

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

const Agreement = observer(({ deactivation }: { deactivation: Deactivation }) => (
  <Field
    label={fill(translations.delete_account_type, { text: agreement })}
    value={deactivation.agree}
    onChangeText={deactivation.setAgree}
    error={deactivation.problem ?? undefined}
    autoCapitalize="sentences"
    autoCorrect={false}
  />
));
