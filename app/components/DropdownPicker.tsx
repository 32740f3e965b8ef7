import { useState } from 'react';
import { View } from 'react-native';
import { Icon } from './Icon';
import { Press } from './Press';
import { Row } from './Row';
import { Sheet } from './Sheet';
import { AppText } from './texts';
import { themedStyles } from './theme';

interface DropdownPickerProps {
  data: readonly string[];
  /** Called with the place of the chosen text in `data`. */
  onValueChange: (index: number) => void;
  /** The place of the chosen text. Without it the field starts on the first and remembers the choice. */
  value?: number;
  label?: string;
  disabled?: boolean;
}

/** A field that offers a list of texts, in a sheet within the thumb's reach. */
export function DropdownPicker({ data, onValueChange, value, label, disabled }: DropdownPickerProps) {
  const styles = useStyles();
  const [own, setOwn] = useState(0);
  const [open, setOpen] = useState(false);
  const chosen = value ?? own;
  const choose = (index: number) => {
    setOwn(index);
    setOpen(false);
    onValueChange(index);
  };
  return (
    <View style={styles.whole}>
      {label && (
        <AppText type="strongNote" color="text" aria-hidden>
          {label}
        </AppText>
      )}
      <Press
        aria-label={[label, data[chosen]].filter(Boolean).join(', ')}
        aria-expanded={open}
        disabled={disabled || data.length === 0}
        onPress={() => setOpen(true)}
        style={[styles.field, disabled && styles.disabled]}
      >
        <AppText type="body" color="strong" numberOfLines={1} style={styles.text}>
          {data[chosen] ?? ''}
        </AppText>
        <Icon name="down" size={16} color="label" />
      </Press>
      <Sheet visible={open} onClose={() => setOpen(false)} title={label} label={data[chosen]} flush>
        <View role="radiogroup">
          {data.map((text, index) => (
            <Row key={text} name={text} onPress={() => choose(index)} choice={index === chosen} />
          ))}
        </View>
      </Sheet>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  whole: { gap: 6 },
  field: {
    minHeight: size.field,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m + 1,
    borderRadius: radius.field,
    backgroundColor: colors.tint,
  },
  disabled: { opacity: 0.45 },
  text: { flex: 1 },
}));
