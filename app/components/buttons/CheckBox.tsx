/*
 * Draws a box with a check mark, and before it the label if asked for. Toggle takes the presses
 * and hands the next value to the box, which stores it only when no owner controls it. Either way
 * the owner's callback hears of the change.
 */
import { useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon } from '../look/Icon';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Toggle } from './Toggle';

interface CheckBoxProps {
  /** Controlled if set. Otherwise the box keeps its own state. */
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  /** The label. Only screen readers get it, unless `labelBefore` shows it before the box. */
  label: string;
  labelBefore?: boolean;
  /**
   * Has an effect only together with `labelBefore`, as does `labelStyle`.
   */
  labelLines?: number;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  testID?: string;
}

/** A square checkbox for consent and for picking several items. Doses and tasks of a day use `MarkCircle`. */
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
  const [ownValue, setOwnValue] = useState(false);
  // An explicit false counts as controlled: with `checked` false and an own value of true, the box
  // is off.
  const on = checked ?? ownValue;
  const change = (next: boolean) => {
    // A controlled box looks the same until its owner passes a new `checked`.
    if (checked === undefined) setOwnValue(next);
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

/**
 * The drawn box is 24 wide, but the whole is at least `size.touch` each way. The label's flex
 * takes the free width and pushes the box to the end.
 */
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
