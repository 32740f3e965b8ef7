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
  /** The same in the list, where that has to say more than the field. */
  listed?: readonly string[];
  /** Called with the place of the chosen text in `data`. */
  onValueChange: (index: number) => void;
  /** The place of the chosen text. Without it the field starts on the first and remembers the choice. */
  value?: number;
  label: string;
  /** The label stands above the list and is said, but not shown beside the field: its place tells enough. */
  quietLabel?: boolean;
  disabled?: boolean;
  /** Stands in the field while there is nothing to choose from, and says where that comes from. */
  empty?: string;
  /** Stands in the field, and above the list, while something must be chosen: nothing is saved before. */
  missing?: string;
  /** Its list is open from the start: the page asks this next, after another answer. */
  asksAtOnce?: boolean;
  /** Of what it is, where several such lists may come one after the other. */
  about?: string;
}

/** A field that offers a list of texts, in a sheet within the thumb's reach. */
export function DropdownPicker({
  data,
  listed = data,
  onValueChange,
  value,
  label,
  quietLabel,
  disabled,
  empty = '',
  missing,
  asksAtOnce = false,
  about,
}: DropdownPickerProps) {
  const styles = useStyles();
  const [own, setOwn] = useState(0);
  const [open, setOpen] = useState(asksAtOnce);
  const chosen = value ?? own;
  const places = useMemo(() => data.map((_, place) => place), [data]);
  const isEmpty = data.length === 0;
  const text = missing ?? (isEmpty ? empty : (data[chosen] ?? ''));
  /** What the person was about to do when they were asked. Closed without an answer, the list forgets it. */
  const goOn = useRef<(() => unknown) | undefined>(undefined);
  // Whoever saves all the same is asked.
  useMistake(missing !== undefined, (next) => {
    goOn.current = next;
    setOpen(true);
  });
  const close = () => {
    goOn.current = undefined;
    setOpen(false);
  };
  const choose = (index: number) => {
    const next = goOn.current;
    setOwn(index);
    close();
    onValueChange(index);
    // By then, the form knows the answer. This field may have gone with its question.
    if (next) setTimeout(next);
  };
  return (
    <>
      <Press
        // What is seen comes first, for those who speak to the phone.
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
            // A question is read whole, also on an enlarged page.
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
        text={about}
        items={places}
        keyOf={String}
        rowOf={(place) => ({ name: listed[place] })}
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
