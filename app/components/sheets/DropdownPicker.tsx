import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { ChoiceSheet } from './ChoiceSheet';
import { Icon } from '../look/Icon';
import { Press } from '../buttons/Press';
import { useMistake } from '../fields/mistakes';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface DropdownPickerProps {
  data: readonly string[];
  /** Longer texts for the list, in the same order as `data`. */
  listTexts?: readonly string[];
  /** Called with the index of the chosen text. */
  onValueChange: (index: number) => void;
  /**
   * The index of the chosen text. Without it, the field keeps its own state and starts with the first text.
   */
  value?: number;
  label: string;
  /** Hides the label beside the field. The list and screen readers still have it. */
  quietLabel?: boolean;
  disabled?: boolean;
  /** Shown in the field if `data` is empty. */
  empty?: string;
  /**
   * Set while a choice is required but missing. Replaces the field's text and the list's title, and blocks
   * saving.
   */
  missing?: string;
  /** Opens the list when the field mounts. */
  opensOnMount?: boolean;
  /** The subject of the choice, such as the medication's name. */
  subject?: string;
}

/** A field that opens a list of texts in a sheet. */
export function DropdownPicker({
  data,
  listTexts = data,
  onValueChange,
  value,
  label,
  quietLabel,
  disabled,
  empty = '',
  missing,
  opensOnMount = false,
  subject,
}: DropdownPickerProps) {
  const styles = useStyles();
  const [ownValue, setOwnValue] = useState(0);
  const [open, setOpen] = useState(opensOnMount);
  const chosen = value ?? ownValue;
  const indexes = useMemo(() => data.map((_, place) => place), [data]);
  const isEmpty = data.length === 0;
  const text = missing ?? (isEmpty ? empty : (data[chosen] ?? ''));
  /**
   * What the user was doing when the missing choice stopped them, such as saving. Continues after the choice.
   */
  const continueAfterChoice = useRef<(() => unknown) | undefined>(undefined);
  // Opens the list if the user tries to save without a choice.
  useMistake(missing !== undefined, (next) => {
    continueAfterChoice.current = next;
    setOpen(true);
  });
  const close = () => {
    continueAfterChoice.current = undefined;
    setOpen(false);
  };
  const choose = (index: number) => {
    const next = continueAfterChoice.current;
    setOwnValue(index);
    close();
    onValueChange(index);
    // Wait until the form has rendered with the new value. This field may be unmounted by then.
    if (next) setTimeout(next);
  };
  return (
    <>
      <Press
        // Start with the visible text, so that voice control finds the button by it.
        aria-label={(quietLabel ? [text, label] : [label, text]).filter(Boolean).join(', ')}
        aria-expanded={open}
        disabled={disabled || isEmpty}
        onPress={() => setOpen(true)}
        style={styles.whole}
      >
        {!quietLabel && (
          <AppText type="strongNote" color="text" aria-hidden>
            {label}
          </AppText>
        )}
        <View style={[styles.field, disabled && styles.disabled]}>
          <AppText
            type="body"
            color={missing ? 'danger' : isEmpty ? 'placeholder' : 'strong'}
            // A missing choice is a question, which must not be cut off.
            numberOfLines={missing ? undefined : isEmpty ? 2 : 1}
            style={styles.text}
          >
            {text}
          </AppText>
          <Icon name="down" size={16} color="label" />
        </View>
      </Press>
      <ChoiceSheet
        visible={open}
        close={close}
        title={missing ?? label}
        text={subject}
        items={indexes}
        keyOf={String}
        rowPropsOf={(place) => ({ name: listTexts[place] })}
        chosen={missing ? undefined : String(chosen)}
        onChoose={choose}
      />
    </>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  whole: { gap: 6 },
  field: {
    minHeight: size.field,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    paddingHorizontal: space.m + 1,
    borderRadius: radius.field,
    backgroundColor: colors.tint,
  },
  disabled: { opacity: 0.45 },
  text: { flex: 1 },
}));
