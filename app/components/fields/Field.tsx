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
  /** The text belongs to the owner, who keeps it when saving fails or the app is left. */
  value: string;
  onChangeText: (text: string) => void;
  /** What is wrong and how to mend it. It stands below the field, and the text stays. */
  error?: string;
  /** A word of help below the field; an error takes its place. */
  note?: string;
  /** Stands in the field after the text: "kg". */
  unit?: string;
  /** 'ground' for a field that lies on the screen itself, 'card' for one inside a card or sheet. */
  on?: 'card' | 'ground';
  /** The label is said, not shown: where the place explains the field. */
  quietLabel?: boolean;
}

/** A text field with its name above and its mistakes beside it. Passwords can be looked at. Also takes all of a text input. */
export function Field(props: FieldProps) {
  const {
    label,
    value,
    onChangeText,
    error,
    note,
    unit,
    on = 'card',
    quietLabel,
    secureTextEntry,
    multiline,
    ...input
  } = props;
  const styles = useStyles();
  const field = useRef<TextInput | null>(null);
  const whole = useRef<View>(null);
  const box = useRef<View>(null);
  const bringInSight = useScrollIntoView();
  const [focused, setFocused] = useState(false);
  const [secret, setSecret] = useState(true);
  const help = error || note;
  const form = use(MistakesContext);
  useMistake(!!error, () => {
    field.current?.focus();
    bringInSight(whole.current);
  });
  const helpId = useId();
  return (
    <View ref={whole} style={styles.whole}>
      {!quietLabel && (
        <AppText type="strongNote" color="text" aria-hidden onPress={() => field.current?.focus()}>
          {label}
        </AppText>
      )}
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
          {...spoken({ label, help, helpId, isWrong: !!error })}
          value={value}
          onChangeText={(text) => {
            form?.type();
            onChangeText(text);
          }}
          onSubmitEditing={(event) => {
            const sent: unknown = input.onSubmitEditing?.(event);
            // The next field is no answer to the form.
            if (input.returnKeyType !== 'next') void form?.showAfter(sent);
          }}
          multiline={multiline}
          // With nothing to scroll inside, the page follows what is typed.
          scrollEnabled={!multiline}
          secureTextEntry={secureTextEntry && secret}
          inputRef={(element) => {
            field.current = element;
            give(input.inputRef, element);
          }}
          onFocus={(event) => {
            setFocused(true);
            if (isLeftBehind && multiline) setTimeout(() => bringInSight(box.current), keyboardOpeningTime);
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

/** An iPhone brings a field of one line in sight by itself, and leaves one of several behind the keyboard. */
const isLeftBehind = Platform.OS === 'ios';

function give<Element>(ref: React.Ref<Element> | undefined, element: Element) {
  if (typeof ref === 'function') ref(element);
  else if (ref) ref.current = element;
}

interface Spoken {
  label: string;
  help?: string;
  helpId: string;
  isWrong: boolean;
}

/** The words below the field are read with it: by phones as its hint, by browsers from their place. */
const spoken = ({ label, help, helpId, isWrong }: Spoken) =>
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
