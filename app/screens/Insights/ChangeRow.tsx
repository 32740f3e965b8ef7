import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { themedStyles, type ColorName } from '@/components/look/theme';
import { daysText } from '@/domain/basics/durations';
import { chartValueText } from '@/domain/charts/units';
import { percentChange, type SymptomChange, type SymptomChanges } from '@/domain/insights/symptoms';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { appendPercent } from '@/i18n/numbers';
import translations, { fill } from '@/i18n/translations';

/** Larger changes are shown as ">100%". */
const maxPercent = 100;

interface Change {
  /** "+43%", "−40%", ">100%" */
  text: string;
  color: ColorName;
}

/** A rise is bad, and a fall is good, as all values are about symptoms. */
const more = { sign: '+', color: 'attention' } as const;
const less = { sign: '−', color: 'doneText' } as const;
const same = { sign: '', color: 'label' } as const;

/** Returns the change in percent; undefined if there was nothing before. */
function formatChange(before?: number, now?: number): Change | undefined {
  const change = percentChange(before, now);
  if (change === undefined) return undefined;
  const rounded = Math.round(change);
  const { sign, color } = rounded > 0 ? more : rounded < 0 ? less : same;
  const figure = rounded > maxPercent ? `>${maxPercent}` : `${sign}${Math.abs(rounded)}`;
  return { text: appendPercent(figure), color };
}

/**
 * Compares counts over periods of different lengths. Twice in 30 days doesn't count as less than twice in 28:
 * the expected 2.14 times are rounded. Returns undefined for 4 times in 7 days after 3 times in 6: that is as
 * often, but "0%" would contradict the counts.
 */
function formatCountChange(before: number, now: number, days: SymptomChanges['days']): Change | undefined {
  const inAsManyDays = (before * days.now) / days.before;
  if (Math.round(inAsManyDays) !== now) return formatChange(inAsManyDays, now);
  return before === now ? formatChange(now, now) : undefined;
}

const ChangeText = ({ text, color }: Change) => (
  <AppText type="note" color={color}>
    {text}
  </AppText>
);

interface ChangeRowProps {
  change: SymptomChange;
  /** The number of days that count in each period. */
  days: SymptomChanges['days'];
  units: HistoryUnits;
}

/** The row of a symptom, with its frequency and strength now and before. */
export function ChangeRow({ change: { name, now, before }, days, units }: ChangeRowProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow(minWidthForWeekdays);
  const frequency =
    days.now === days.before
      ? fill(translations.symptom_insight_was, { now: now.count, before: before.count })
      : fill(translations.symptom_insight_was_in, {
          now: now.count,
          now_days: daysText(days.now),
          before: before.count,
          before_days: daysText(days.before),
        });
  const frequencyChange = formatCountChange(before.count, now.count, days);
  const strength = now.strength === undefined ? '–' : chartValueText('rating', now.strength, units);
  const strengthChange = formatChange(before.strength, now.strength);
  const formerStrength = before.strength && chartValueText('rating', before.strength, units);
  return (
    <View
      accessible
      role="group"
      aria-label={[
        name,
        frequency,
        frequencyChange?.text,
        `${translations.symptom_insight_severity}: ${formerStrength ? `${formerStrength} → ` : ''}${strength}`,
        strengthChange?.text,
      ]
        .filter(Boolean)
        .join(', ')}
      style={[styles.row, isNarrow && styles.wrapped]}
    >
      <View style={[styles.words, isNarrow && styles.below]}>
        <AppText type="row">{name}</AppText>
        <AppText type="note">{frequency}</AppText>
        {frequencyChange && <ChangeText {...frequencyChange} />}
      </View>
      <StrengthTrack now={now.strength} before={before.strength} />
      <View style={styles.value}>
        <AppText type="row" color="strong">
          {strength}
        </AppText>
        {strengthChange && <ChangeText {...strengthChange} />}
      </View>
    </View>
  );
}

const maxStrength = 10;

/** Shows the strength on a scale from 0 to 10: a ring for before, a dot for now. */
function StrengthTrack({ now, before }: { now?: number; before?: number }) {
  const styles = useStyles();
  const left = (value: number) => `${(100 * value) / maxStrength}%` as const;
  const isMoved = now !== undefined && before !== undefined;
  return (
    <View style={styles.track}>
      <View style={styles.line} />
      {isMoved && (
        <View
          style={[styles.way, { left: left(Math.min(now, before)), width: left(Math.abs(now - before)) }]}
        />
      )}
      {before !== undefined && <View style={[styles.dot, styles.hollow, { left: left(before) }]} />}
      {now !== undefined && <View style={[styles.dot, { left: left(now) }]} />}
    </View>
  );
}

const dot = 12;
const orange = '#e47600';
const useStyles = themedStyles(({ colors, chartColor, size, space }) => ({
  row: {
    minHeight: size.row,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  wrapped: { flexWrap: 'wrap' },
  words: { flex: 7, gap: 1 },
  below: { flexGrow: 1, flexBasis: '100%' },
  track: { flex: 3, height: dot, marginHorizontal: dot / 2 },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: dot / 2 - 1,
    height: 2,
    backgroundColor: colors.line,
  },
  way: { position: 'absolute', top: dot / 2 - 1.5, height: 3, backgroundColor: chartColor(orange) },
  dot: {
    position: 'absolute',
    width: dot,
    height: dot,
    marginLeft: -dot / 2,
    borderRadius: dot / 2,
    borderWidth: 2,
    borderColor: chartColor(orange),
    backgroundColor: chartColor(orange),
  },
  hollow: { backgroundColor: colors.card },
  value: { minWidth: 48, alignItems: 'flex-end' },
}));
