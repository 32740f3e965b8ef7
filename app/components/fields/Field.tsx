import { use, useId, useRef, useState } from 'react';
import { Platform, View, type TextInput } from 'react-native';
import translations from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import { keyboardOpeningTime, useScrollIntoView } from '../look/useScrollIntoView';
import { MistakesContext, useMistake } from './mistakes';
import { AppText, AppTextInput, type AppTextInputProps } from '../look/texts';
import { themedStyles } from '../look/theme';

export interface FieldProps extends Omit<AppTextInputProps, 'style' | 'value' | 'onChangeText'> {
  label: string;
  /** Controlled: the owner keeps the text, also if saving fails or the app is closed. */
  value: string;
  onChangeText: (text: string) => void;
  /** Tells the user what to correct. Shown below the field. */
  error?: string;
  /** A hint below the field. `error` replaces it. */
  note?: string;
  /** A unit such as "kg", shown at the end of the field. */
  unit?: string;
  /** The background behind the field. */
  on?: 'card' | 'ground';
  /** Hides the label. Screen readers still read it. */
  hidesLabel?: boolean;
  /** Renders what stands beside the input, such as plus and minus. The error has the whole width below. */
  renderBeside?: (input: React.ReactNode) => React.ReactNode;
}

/**
 * A text field with a label, a hint and an error message. Passwords can be shown. Passes other props on to
 * the text input.
 */
export function Field(props: FieldProps) {
  const {
    label,
    value,
    onChangeText,
    error,
    note,
    unit,
    on = 'card',
    hidesLabel,
    renderBeside,
    secureTextEntry,
    multiline,
    ...input
  } = props;
  const styles = useStyles();
  const field = useRef<TextInput | null>(null);
  const whole = useRef<View>(null);
  const box = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  const [focused, setFocused] = useState(false);
  const [secret, setSecret] = useState(true);
  const help = error || note;
  const form = use(MistakesContext);
  useMistake(!!error, () => {
    field.current?.focus();
    scrollIntoView(whole.current);
  });
  const helpId = useId();
  const inputBox = (
    <View
      ref={box}
      style={[
        styles.box,
        on === 'ground' && styles.onGround,
        focused && styles.focused,
        !!error && styles.wrong,
      ]}
    >
      <AppTextInput
        {...input}
        {...accessibilityProps({ label, help, helpId, isWrong: !!error })}
        value={value}
        onChangeText={(text) => {
          form?.noteTyping();
          onChangeText(text);
        }}
        onSubmitEditing={(event) => {
          const sent: unknown = input.onSubmitEditing?.(event);
          // "Next" moves to the next field and doesn't submit the form.
          if (input.returnKeyType !== 'next') void form?.showAfter(sent);
        }}
        multiline={multiline}
        // The field grows with its text, and the page scrolls instead.
        scrollEnabled={!multiline}
        secureTextEntry={secureTextEntry && secret}
        inputRef={(element) => {
          field.current = element;
          setRef(input.inputRef, element);
        }}
        onFocus={(event) => {
          setFocused(true);
          if (mustScrollToField && multiline)
            setTimeout(() => scrollIntoView(box.current), keyboardOpeningTime);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={[styles.input, multiline && styles.tall]}
      />
      {Boolean(unit) && (
        <AppText type="note" style={styles.unit}>
          {unit}
        </AppText>
      )}
      {secureTextEntry && (
        <IconButton
          on="bare"
          color="label"
          icon={secret ? 'eye' : 'eyeOff'}
          label={secret ? translations.show_password : translations.hide_password}
          onPress={() => setSecret(!secret)}
        />
      )}
    </View>
  );
  return (
    <View ref={whole} style={styles.whole}>
      {!hidesLabel && (
        <AppText type="strongNote" color="text" aria-hidden onPress={() => field.current?.focus()}>
          {label}
        </AppText>
      )}
      {renderBeside ? renderBeside(inputBox) : inputBox}
      {!!help && (
        <AppText
          id={helpId}
          type="note"
          color={error ? 'danger' : 'label'}
          role={error ? 'alert' : undefined}
        >
          {help}
        </AppText>
      )}
    </View>
  );
}

/** iOS scrolls single-line fields above the keyboard, but not multi-line ones. */
const mustScrollToField = Platform.OS === 'ios';

function setRef<Element>(ref: React.Ref<Element> | undefined, element: Element) {
  if (typeof ref === 'function') ref(element);
  else if (ref) ref.current = element;
}

interface AccessibilityInput {
  label: string;
  help?: string;
  helpId: string;
  isWrong: boolean;
}

/** Links the hint to the field, so that screen readers read both. */
const accessibilityProps = ({ label, help, helpId, isWrong }: AccessibilityInput) =>
  Platform.OS === 'web'
    ? { 'aria-label': label, 'aria-invalid': isWrong, 'aria-describedby': help ? helpId : undefined }
    : { 'aria-label': label, accessibilityHint: help };

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  whole: { gap: 6 },
  box: {
    minHeight: size.field,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.field,
    borderWidth: 1.5,
    borderColor: colors.tint,
    backgroundColor: colors.tint,
  },
  onGround: { backgroundColor: colors.card, borderColor: colors.line },
  focused: { borderColor: colors.accent },
  wrong: { borderColor: colors.danger },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: size.field - 3,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  tall: { minHeight: 96, paddingTop: space.m, textAlignVertical: 'top' },
  unit: { paddingRight: space.m },
}));
