import { useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon } from '../look/Icon';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Toggle } from './Toggle';

interface CheckBoxProps {
  /** Given, the owner holds the state; without it the box keeps its own. */
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  /** The box's name. It is shown before the box with `labelBefore`, else only said by a screen reader. */
  label: string;
  labelBefore?: boolean;
  labelLines?: number;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
}

/** A square tick, for lists where several things are picked and for consent. A day's tick is a `MarkCircle`. */
export function CheckBox(props: CheckBoxProps) {
  const {
    checked,
    onChange,
    label,
    labelBefore,
    labelLines = 1,
    labelStyle,
    containerStyle,
    disabled,
    testID,
  } = props;
  const styles = useStyles();
  const [own, setOwn] = useState(false);
  const on = checked ?? own;
  const change = (next: boolean) => {
    if (checked === undefined) setOwn(next);
    onChange?.(next);
  };
  return (
    <Toggle
      role="checkbox"
      on={on}
      onChange={change}
      label={label}
      disabled={disabled}
      style={[styles.whole, disabled && styles.disabled, containerStyle]}
      testID={testID}
    >
      {labelBefore && (
        <AppText type="body" numberOfLines={labelLines} style={[styles.label, labelStyle]}>
          {label}
        </AppText>
      )}
      <View style={[styles.box, on && styles.on]}>
        {on && <Icon name="check" size={16} weight={3} color="white" />}
      </View>
    </Toggle>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  whole: {
    minWidth: size.touch,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: 8,
  },
  disabled: { opacity: 0.45 },
  label: { flex: 1 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.placeholder,
  },
  on: { backgroundColor: colors.accent, borderColor: colors.accent },
}));
