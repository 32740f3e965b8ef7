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
  /** One line that says how things stand, in words: "2 of 8 glasses", "taken 8:04". */
  state?: string;
  /** What is wrong here, in words: it stands in the place of the state. */
  problem?: string;
  /** A further line, below it: "9 questions · 2 minutes". */
  detail?: string;
  /** Shows name and state whole, however many lines they take. */
  whole?: boolean;
  /** The state stands whole, as it may end with what matters most: the last dose. */
  wholeState?: boolean;
  /** Somebody has chosen the name for themselves, maybe a long one: no more lines of it, whatever else stands whole. */
  nameLines?: number;

  /** The tile: an emoji or an icon on the tracker's tint, or a `Tile` of your own. */
  emoji?: string;
  icon?: IconName;
  tracker?: TrackerColor;
  tile?: React.ReactNode;

  /** At most one of these stands at the right. Without any, a row that opens something shows an arrow. */
  value?: string;
  badge?: string | number;
  badgeTone?: Tone;
  /** The whole row is a tick: `onPress` flips it. */
  mark?: boolean;
  /** Done, in green, without it; 'accent' says chosen. */
  markColor?: AnyColor;
  /** The whole row is a switch: `onPress` flips it. */
  on?: boolean;
  /** The whole row is one answer of several: `onPress` chooses it. Put the rows in a `role="radiogroup"`. */
  choice?: boolean;
  /** A control that answers apart from the row, such as `<MarkCircle onPress>` or `<IconButton>`. */
  control?: React.ReactNode;
  /** The state has to be read beside the control: on a small phone that goes below, before the words get too narrow. */
  needsWords?: boolean;

  /** More of it stands below, or could. Unfolded, the name is there whole. */
  expanded?: boolean;

  /** What a press does, in place of the arrow: 'play'. */
  sign?: IconName;

  onPress?: () => void;
  onLongPress?: () => void;
  /** For a screen reader, where the name alone doesn't say whose it is: "Paracetamol (Mia)". */
  spokenName?: string;
  /** For a screen reader, when name, state and value don't say it all. */
  label?: string;
  /** The name's colour, 'danger' for "Delete account". */
  color?: AnyColor;
  /** The name of the value's colour, where it means something. */
  valueColor?: AnyColor;
  /** Done for today: the name steps back. */
  done?: boolean;
  disabled?: boolean;
  testID?: string;
}

/** The app's list row, for a `Card`. At least 64 high, and all of it answers. */
export function Row(props: RowProps) {
  const { name, problem, detail, whole, control, onPress, onLongPress, disabled } = props;
  const state = problem ?? props.state;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const isSmall = useIsNarrow(minWidthForWeekdays) && !isNarrow;
  const isBelowSwitch = isSmall && !!control && props.on !== undefined;
  const badge = props.badge !== undefined && <Badge tone={props.badgeTone}>{props.badge}</Badge>;
  // Words take more room than a number or a tick.
  const isBadgeBelow = isSmall && String(props.badge ?? '').length > 4;
  const { role, checked } = answerOf(props);
  const lines = isSmall ? 2 * most : most;
  // An answer has to be read whole before it is chosen, and a switch before it is flipped.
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
          {state}
        </AppText>
      )}
      {!!detail && (
        <AppText type="note" numberOfLines={isWhole || isNarrow ? undefined : most}>
          {detail}
        </AppText>
      )}
      {isBadgeBelow && <View style={styles.badge}>{badge}</View>}
    </View>
  );
  const content = (
    <>
      {props.tile ?? ((props.emoji || props.icon) && <Tile {...pick(props)} />)}
      {!isNarrow && words}
      {badge ? !isBadgeBelow && badge : <RowEnd {...props} isHigh={isBelowSwitch} />}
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
            isSmall && styles.close,
            !!control && (isBelowSwitch ? styles.aboveControl : styles.besideControl),
            props.needsWords && styles.roomy,
            isNarrow && styles.wrapped,
          ]}
        >
          {content}
        </Press>
      ) : (
        <View style={[styles.content, isSmall && styles.close, isNarrow && styles.wrapped]}>{content}</View>
      )}
      {control && <View style={[styles.control, isBelowSwitch && styles.belowSwitch]}>{control}</View>}
    </View>
  );
}

function answerOf({ mark, on, choice }: RowProps) {
  if (mark !== undefined) return { role: 'checkbox', checked: mark } as const;
  if (on !== undefined) return { role: 'switch', checked: on } as const;
  if (choice !== undefined) return { role: 'radio', checked: choice } as const;
  return { role: 'button', checked: undefined } as const;
}

/** Lines of each text: enough for all that the app says, and for the beginning of what somebody wrote. */
const most = 4;

const pick = ({ emoji, icon, tracker }: RowProps) => ({ emoji, icon, tracker });

function RowEnd(props: RowProps & { isHigh: boolean }) {
  const { value, valueColor, mark, markColor, on, choice, control, onPress } = props;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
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
      <AppText
        type={valueColor ? 'row' : 'note'}
        color={valueColor}
        numberOfLines={2}
        style={[styles.value, isNarrow && styles.wideValue]}
      >
        {value}
      </AppText>
    );
  }
  if (!onPress || control) return null;
  if (props.sign) return <Icon name={props.sign} color="accent" />;
  const arrow = props.expanded === undefined ? 'next' : props.expanded ? 'up' : 'down';
  return <Icon name={arrow} size={18} color="placeholder" />;
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: 1, borderTopColor: colors.line },
  disabled: { opacity: 0.45 },
  content: {
    flexGrow: 1,
    flexShrink: 1,
    // On a page that is enlarged twofold the control goes below the words, or nothing would be left of them.
    flexBasis: 140,
    minHeight: size.row + space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m - 1,
  },
  close: { gap: space.s, paddingRight: space.m },
  // The control brings room of its own.
  besideControl: { paddingRight: space.s },
  // On a small phone, the words need the room of both.
  aboveControl: { minHeight: 2 * size.touch },
  high: { marginBottom: 28 },
  belowSwitch: { position: 'absolute', right: space.l + 3, bottom: 0, paddingRight: 0 },
  roomy: { flexBasis: 200 },
  words: { flex: 1, gap: 1 },
  badge: { flexDirection: 'row', paddingTop: 3 },
  // There the name has the whole width, below what stands around it.
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.s },
  below: { flexBasis: '100%' },
  value: { maxWidth: '45%', textAlign: 'right' },
  // Beside the tile, or below it: "0.5 tablets" isn't parted.
  wideValue: { maxWidth: '100%', textAlign: 'left' },
  // Its circle stands in line with that of a row that is a tick as a whole.
  control: { justifyContent: 'center', marginLeft: 'auto', paddingRight: space.l - (size.touch - 32) / 2 },
}));
