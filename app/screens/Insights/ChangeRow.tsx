import { View } from 'react-native';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { AppText } from '@/components/look/texts';
import { themedStyles, type ColorName } from '@/components/look/theme';
import { daysText } from '@/domain/basics/durations';
import { valueText } from '@/domain/charts/units';
import { changeOf, type SymptomChange, type SymptomChanges } from '@/domain/insights/symptoms';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { inPercent } from '@/i18n/numbers';
import translations, { fill } from '@/i18n/translations';

/** Beyond a doubling, figures say less than words. */
const most = 100;

interface Change {
  /** "+43%", "−40%", ">100%" */
  text: string;
  color: ColorName;
}

/** Who has less of a symptom, or a weaker one, is better off. */
const more = { sign: '+', color: 'attention' } as const;
const less = { sign: '−', color: 'doneText' } as const;
const same = { sign: '', color: 'label' } as const;

/** Nothing where something came from nothing. */
function changeFrom(before?: number, now?: number): Change | undefined {
  const change = changeOf(before, now);
  if (change === undefined) return undefined;
  const rounded = Math.round(change);
  const { sign, color } = rounded > 0 ? more : rounded < 0 ? less : same;
  const figure = rounded > most ? `>${most}` : `${sign}${Math.abs(rounded)}`;
  return { text: inPercent(figure), color };
}

/** Twice in 30 days is no fall from twice in 28: nobody feels a symptom 2.14 times. */
function changeInCount(before: number, now: number, days: SymptomChanges['days']): Change | undefined {
  const inAsManyDays = (before * days.now) / days.before;
  return changeFrom(Math.round(inAsManyDays) === now ? now : inAsManyDays, now);
}

const ChangeText = ({ text, color }: Change) => (
  <AppText type="note" color={color}>
    {text}
  </AppText>
);

interface ChangeRowProps {
  change: SymptomChange;
  /** How many days tell of it. */
  days: SymptomChanges['days'];
  units: HistoryUnits;
}

/** A symptom as it is now beside how it was: how often, and how strong. */
export function ChangeRow({ change: { name, now, before }, days, units }: ChangeRowProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow(minWidthForWeekdays);
  const often =
    days.now === days.before
      ? fill(translations.symptom_insight_was, { now: now.count, before: before.count })
      : fill(translations.symptom_insight_was_in, {
          now: now.count,
          now_days: daysText(days.now),
          before: before.count,
          before_days: daysText(days.before),
        });
  const oftenChange = changeInCount(before.count, now.count, days);
  const strength = now.strength === undefined ? '–' : valueText('rating', now.strength, units);
  const strengthChange = changeFrom(before.strength, now.strength);
  const was = before.strength && valueText('rating', before.strength, units);
  return (
    <View
      accessible
      role="group"
      aria-label={[
        name,
        often,
        oftenChange?.text,
        `${translations.symptom_insight_severity}: ${was ? `${was} → ` : ''}${strength}`,
        strengthChange?.text,
      ]
        .filter(Boolean)
        .join(', ')}
      style={[styles.row, isNarrow && styles.wrapped]}
    >
      <View style={[styles.words, isNarrow && styles.below]}>
        <AppText type="row">{name}</AppText>
        <AppText type="note">{often}</AppText>
        {oftenChange && <ChangeText {...oftenChange} />}
      </View>
      <Track now={now.strength} before={before.strength} />
      <View style={styles.value}>
        <AppText type="row" color="strong">
          {strength}
        </AppText>
        {strengthChange && <ChangeText {...strengthChange} />}
      </View>
    </View>
  );
}

const highest = 10;

/** From 0 to 10: a hollow ring is before, a filled one now. */
function Track({ now, before }: { now?: number; before?: number }) {
  const styles = useStyles();
  const left = (value: number) => `${(100 * value) / highest}%` as const;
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
const orange = '#e07818';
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
