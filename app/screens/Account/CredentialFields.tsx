import { observer } from 'mobx-react';
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { Card } from '@/components/look/Card';
import { Field, type FieldProps } from '@/components/fields/Field';
import translations from '@/i18n/translations';
import type { CredentialForm } from './CredentialForm';

/** Field properties for e-mail addresses: no corrections by the keyboard. */
export const emailInput: Partial<FieldProps> = {
  keyboardType: 'email-address',
  inputMode: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
};

interface CredentialFieldsProps {
  form: CredentialForm;
  /** True for a new password, so that the phone suggests one instead of a stored one. */
  isNew?: boolean;
  onSubmit: () => void;
  onLeaveEmail?: () => void;
  onLeavePassword?: () => void;
  /** Shown between the fields. */
  children?: React.ReactNode;
}

/** The fields for e-mail address and password, with their error messages. */
export const CredentialFields = observer((props: CredentialFieldsProps) => {
  const { form, isNew, onSubmit, onLeaveEmail, onLeavePassword, children } = props;
  const password = useRef<TextInput>(null);
  return (
    // Without a form, browsers fill a stored address into the page below: the sign-up stays there.
    <Card padded role="form">
      <Field
        {...emailInput}
        label={translations.your_email}
        value={form.email}
        onChangeText={form.setEmail}
        error={form.findProblemAt('email')}
        autoComplete="username"
        selectTextOnFocus={!form.emailDraft.isTyped}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        onBlur={onLeaveEmail}
      />
      {children}
      <Field
        label={translations.your_password}
        value={form.password}
        onChangeText={form.setPassword}
        error={form.findProblemAt('password')}
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={isNew ? 'new-password' : 'current-password'}
        returnKeyType={isNew ? 'done' : 'go'}
        inputRef={password}
        onSubmitEditing={onSubmit}
        onBlur={onLeavePassword}
      />
    </Card>
  );
});
