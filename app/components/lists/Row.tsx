import { View } from 'react-native';
import { haptics } from '@/platform/haptics';
import type { TrackerColor } from '@/config/palette';
import type { Tone } from '@/domain/basics/severity';
import { Badge } from '../look/Badge';
import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { MarkCircle } from '../buttons/MarkCircle';
import { Press } from '../buttons/Press';
import { Switch } from '../buttons/Switch';
import { AppText } from '../look/texts';
import { themedStyles, type AnyColor } from '../look/theme';
import { Tile } from '../look/Tile';

export interface RowProps {
  name: string;
  /** The current state in one line, such as "2 of 8 glasses" or "taken 8:04". */
  state?: string;
  /** The state with some words in bold. */
  shownState?: React.ReactNode;
  /** An error message. Replaces the state. */
  problem?: string;
  /** A third line, such as "9 questions · 2 minutes". */
  detail?: string;
  /** Small pictures below the text. Screen readers skip them, so `label` must name them. */
  pictures?: React.ReactNode;
  /** Shows name and state in full, on any number of lines. */
  whole?: boolean;
  /** Shows the state in full, because its end may be important, such as the last dose. */
  wholeState?: boolean;
  /** Limits the lines of a name that the user has entered. */
  nameLines?: number;

  /** The picture at the start: an emoji, an icon or a `Tile`, tinted in the tracker's colour. */
  emoji?: string;
  icon?: IconName;
  tracker?: TrackerColor;
  tile?: React.ReactNode;

  /**
   * At most one of these elements at the end; only a checkbox can have a badge, too. Without any, a row that opens
   * something shows an arrow.
   */
  value?: string;
  /** Also shows the arrow behind the value, because other rows of the list have no value. */
  keepsArrow?: boolean;
  badge?: string | number;
  badgeTone?: Tone;
  /** Makes the row a checkbox. `onPress` toggles it. */
  mark?: boolean;
  /** Defaults to green for "done". Use 'accent' for "chosen". */
  markColor?: AnyColor;
  /** Makes the row a switch. `onPress` toggles it. */
  on?: boolean;
  /** Makes the row a radio button. Put the rows in a `role="radiogroup"`. */
  choice?: boolean;
  /** A separate control inside the row, such as `<MarkCircle onPress>` or `<IconButton>`. */
  control?: React.ReactNode;
  /** Moves the control below the text on small phones, so that the state stays readable. */
  keepsTextWide?: boolean;

  /** Whether the row is expanded. Set it only for rows that can expand. */
  expanded?: boolean;

  /** Replaces the arrow, for example by 'play'. */
  actionIcon?: IconName;

  onPress?: () => void;
  onLongPress?: () => void;
  /** The name for screen readers, if the visible one is ambiguous: "Paracetamol (Mia)". */
  spokenName?: string;
  /** The complete label for screen readers. Defaults to name, state, detail, value and badge. */
  label?: string;
  /** The colour of the name, such as 'danger' for "Delete account". */
  color?: AnyColor;
  /** The colour of the value. */
  valueColor?: AnyColor;
  /** Shows the name in regular weight, because the item is done for today. */
  done?: boolean;
  disabled?: boolean;
  testID?: string;
  /** The part that can be pressed. */
  ref?: React.Ref<View>;
}

/** The standard row of lists, for use in a `Card`. The whole row is a touch target of at least 64 points. */
export function Row({ ref, ...props }: RowProps) {
  const { name, problem, detail, whole, control, onPress, onLongPress, disabled } = props;
  const state = problem ?? props.state;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const isSmallPhone = useIsNarrow(minWidthForWeekdays) && !isNarrow;
  const isBelowSwitch = isSmallPhone && !!control && props.on !== undefined;
  const badge = props.badge !== undefined && <Badge tone={props.badgeTone}>{props.badge}</Badge>;
  // Text badges need more room than numbers. Between a picture and a badge, too, a long name would break within a word.
  const isBadgeBelow = (isSmallPhone || props.tile !== undefined) && String(props.badge ?? '').length > 4;
  const { role, checked } = roleOf(props);
  const lines = isSmallPhone ? 2 * maxLines : maxLines;
  // Options and settings must be readable in full before the user chooses.
  const isWhole = whole || props.choice !== undefined || props.on !== undefined;
  const words = (
    <View style={[styles.words, isNarrow && styles.below]}>
      <AppText
        type={props.done ? 'rowDone' : 'row'}
        color={props.color}
        numberOfLines={props.nameLines ?? (isWhole || props.expanded ? undefined : lines)}
      >
        {name}
      </AppText>
      {!!state && (
        <AppText
          type="note"
          numberOfLines={isWhole || props.wholeState || isNarrow || problem ? undefined : lines}
          color={problem ? 'danger' : undefined}
          role={problem ? 'alert' : undefined}
        >
          {problem ?? (props.shownState || state)}
        </AppText>
      )}
      {!!detail && (
        <AppText type="note" numberOfLines={isWhole || isNarrow ? undefined : maxLines}>
          {detail}
        </AppText>
      )}
      {props.pictures}
      {isBadgeBelow && <View style={styles.badge}>{badge}</View>}
    </View>
  );
  const content = (
    <>
      {props.tile ?? ((props.emoji || props.icon) && <Tile {...tileProps(props)} />)}
      {!isNarrow && words}
      {!isBadgeBelow && badge}
      {(!badge || isBadgeBelow || props.mark !== undefined) && <RowEnd {...props} isHigh={isBelowSwitch} />}
      {isNarrow && words}
    </>
  );
  const press = () => {
    if (checked !== undefined) haptics.tap();
    onPress?.();
  };
  return (
    <View style={[styles.row, disabled && styles.disabled]} testID={props.testID}>
      {onPress || onLongPress ? (
        <Press
          ref={ref}
          shade
          role={role}
          aria-checked={checked}
          aria-expanded={props.expanded}
          aria-label={
            props.label ??
            [props.spokenName ?? name, state, detail, props.value, props.badge].filter(Boolean).join(', ')
          }
          disabled={disabled}
          onPress={press}
          onLongPress={onLongPress}
          style={[
            styles.content,
            isSmallPhone && styles.close,
            !!control && (isBelowSwitch ? styles.aboveControl : styles.besideControl),
            props.keepsTextWide && styles.roomy,
            isNarrow && styles.wrapped,
          ]}
        >
          {content}
        </Press>
      ) : (
        <View style={[styles.content, isSmallPhone && styles.close, isNarrow && styles.wrapped]}>
          {content}
        </View>
      )}
      {control && <View style={[styles.control, isBelowSwitch && styles.belowSwitch]}>{control}</View>}
    </View>
  );
}

/** Returns the row's role and state for screen readers. */
function roleOf({ mark, on, choice }: RowProps) {
  if (mark !== undefined) return { role: 'checkbox', checked: mark } as const;
  if (on !== undefined) return { role: 'switch', checked: on } as const;
  if (choice !== undefined) return { role: 'radio', checked: choice } as const;
  return { role: 'button', checked: undefined } as const;
}

/**
 * The maximum number of lines per text. Enough for the app's own texts; longer ones of the user are cut off.
 */
const maxLines = 4;

const tileProps = ({ emoji, icon, tracker }: RowProps) => ({ emoji, icon, tracker });

/** The right side of a row: a tick, a switch, a value or an arrow. */
function RowEnd(props: RowProps & { isHigh: boolean }) {
  const { value, valueColor, mark, markColor, on, choice, control, onPress } = props;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const arrow = props.expanded === undefined ? 'next' : props.expanded ? 'up' : 'down';
  const arrowIcon = <Icon name={arrow} size={18} color="placeholder" />;
  if (mark !== undefined) return <MarkCircle on={mark} color={markColor} />;
  if (on !== undefined)
    return (
      <View style={props.isHigh && styles.high}>
        <Switch on={on} />
      </View>
    );
  if (choice !== undefined) return <MarkCircle on={choice} color="accent" />;
  if (value) {
    return (
      <>
        <AppText
          type={valueColor ? 'row' : 'note'}
          color={valueColor}
          numberOfLines={2}
          style={[styles.value, isNarrow && styles.wideValue]}
        >
          {value}
        </AppText>
        {props.keepsArrow && arrowIcon}
      </>
    );
  }
  if (!onPress || control) return null;
  if (props.actionIcon) return <Icon name={props.actionIcon} color="accent" />;
  return arrowIcon;
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: 1, borderTopColor: colors.line },
  disabled: { opacity: 0.45 },
  content: {
    flexGrow: 1,
    flexShrink: 1,
    // On an enlarged page, the control moves below the text.
    flexBasis: 140,
    minHeight: size.row + space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m - 1,
  },
  close: { gap: space.s, paddingRight: space.m },
  // The control has padding of its own.
  besideControl: { paddingRight: space.s },
  // On small phones, the switch stands below, so that the text gets the full width.
  aboveControl: { minHeight: 2 * size.touch },
  high: { marginBottom: 28 },
  belowSwitch: { position: 'absolute', right: space.l + 3, bottom: 0, paddingRight: 0 },
  roomy: { flexBasis: 200 },
  words: { flex: 1, gap: 1 },
  badge: { flexDirection: 'row', paddingTop: 3 },
  // On enlarged pages, the name stands below the other elements and has the full width.
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.s },
  below: { flexBasis: '100%' },
  value: { maxWidth: '45%', textAlign: 'right' },
  // Wide enough for "0.5 tablets" on one line.
  wideValue: { maxWidth: '100%', textAlign: 'left' },
  // Aligns the control's circle with those of rows that are checkboxes themselves.
  control: { justifyContent: 'center', marginLeft: 'auto', paddingRight: space.l - (size.touch - 32) / 2 },
}));
