/*
 * Turns recorded cycles into a marked calendar with a legend. For a day that the calendar asks
 * about, `createDayMark` gets the phase from the cycle logic and turns it into a fill, a text
 * colour and a label. The legend takes its texts from the same table as the labels, so both use
 * the same words. It appears only if there is at least one cycle.
 */
import { View } from 'react-native';
import { Calendar, type DayMark } from '@/components/times/Calendar';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles, useTheme, type ColorName } from '@/components/look/theme';
import { getCalendarMark, type CycleDayMark, type RecordedCycle } from '@/domain/logs/cycles';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { type TextKey } from '@/i18n/translations';

/** The colours of each phase in the legend. The day of ovulation is a fertile day, too. */
const legendColors: Record<CycleDayMark['phase'], ColorName[]> = {
  period: ['period'],
  fertile: ['fertile', 'ovulation'],
  ovulation: ['ovulation'],
};

/**
 * The order of these keys is also the order of the legend, which goes through them with
 * `Object.keys`.
 */
const phaseNames: Record<CycleDayMark['phase'], TextKey> = {
  period: 'cycle_reminder_period',
  fertile: 'cycle_fertile',
  ovulation: 'cycle_reminder_ovulation',
};

interface ShownCycles {
  cycles: readonly RecordedCycle[];
  /** The first day of a pregnancy. From then on, no phases are expected. */
  pregnancy?: string;
}

/**
 * Returns undefined for a day without a phase, so the calendar gets no mark for it.
 */
function createDayMark(day: string, { cycles, pregnancy }: ShownCycles): DayMark | undefined {
  const mark = getCalendarMark(day, cycles, pregnancy);
  if (!mark) return undefined;
  const { phase, isExpected } = mark;
  // A day of ovulation is named as both phases, ovulation first, which matches its two dots in the
  // legend.
  const phases = phase === 'ovulation' ? ([phase, 'fertile'] as const) : [phase];
  const name = joinWithCommas(phases.map((shownPhase) => translations[phaseNames[shownPhase]]));
  // The fill of an expected day is built from the phase, so 'period' becomes 'periodExpected'. A
  // new phase needs such a colour, too. The label adds the word for expected days, so the
  // difference doesn't depend on colour alone.
  return isExpected
    ? { fill: `${phase}Expected`, color: 'onExpected', label: `${name}, ${translations.cycle_expected}` }
    : { fill: phase, color: 'onPhase', label: name };
}

/**
 * `markOf` is left out because the component sets it itself; other props, such as `month`, pass
 * through to the calendar.
 */
type CycleCalendarProps = ShownCycles & Omit<React.ComponentProps<typeof Calendar>, 'markOf'>;

/** A calendar with the periods, fertile days and ovulations of these cycles, and the expected ones. */
export function CycleCalendar({ cycles, pregnancy, ...calendar }: CycleCalendarProps) {
  const styles = useStyles();
  return (
    <>
      <Calendar {...calendar} markOf={(day) => createDayMark(day, { cycles, pregnancy })} />
      {cycles.length > 0 && (
        <View style={styles.legend}>
          {(Object.keys(phaseNames) as CycleDayMark['phase'][]).map((phase) => (
            <LegendEntry key={phase} colors={legendColors[phase]} text={translations[phaseNames[phase]]} />
          ))}
          <LegendEntry colors={['periodExpected', 'fertileExpected']} text={translations.cycle_expected} />
        </View>
      )}
    </>
  );
}

/**
 * Each colour is the key of its dot, so a colour may appear only once in an entry.
 */
function LegendEntry({ colors, text }: { colors: ColorName[]; text: string }) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <View style={styles.entry}>
      {colors.map((color) => (
        <View
          key={color}
          style={[styles.dot, { backgroundColor: theme.colors[color] }, keepsColorsInHighContrast]}
        />
      ))}
      <AppText type="note">{text}</AppText>
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: space.xs },
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.xs + 2 },
  dot: { width: 12, height: 12, borderRadius: 6 },
}));
