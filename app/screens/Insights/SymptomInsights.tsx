/*
 * Shows when symptoms were felt and how strongly, how this changed against earlier days, a summary
 * of each symptom, and series of strong days. Entries become two lists of felt symptoms, one for
 * the range and one for the days before it, and the chosen chip narrows both. Only the comparison
 * uses the earlier list. The chosen symptom and grouping are stored as wishes: if the current
 * range can't serve them, a fallback is shown and the wish is kept.
 */
import { observer } from 'mobx-react';
import { useMemo, useState } from 'react';
import { ChipRow } from '@/components/buttons/Chip';
import { Tabs } from '@/components/buttons/Tabs';
import { ChartTable } from '@/components/charts/ChartTable';
import { LazyChart } from '@/components/charts/LazyChart';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { daysIn, rangeOf } from '@/domain/basics/dateRange';
import { addDays } from '@/domain/basics/dates';
import { daysText } from '@/domain/basics/durations';
import { average } from '@/domain/basics/statistics';
import { percentText, chartValueText } from '@/domain/charts/units';
import { partsOfDay, type Grouping } from '@/domain/insights/groups';
import {
  summarizeSymptoms,
  readFeltSymptoms,
  groupSymptoms,
  findFlares,
  strengthsOf,
  compareSymptoms,
  type ComparedDays,
  type FeltSymptom,
  type SymptomSummary,
} from '@/domain/insights/symptoms';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { rangeText, shortDateText } from '@/i18n/dates';
import { plural, timesCountText } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill, textsInFamily } from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { KeyFigure } from './KeyFigure';
import { ChangeRow } from './ChangeRow';
import { ExpandableCard } from './ExpandableCard';
import { createGroupChart, createGroupLabels } from './groupChart';
import { InsightFrame, useReport } from './InsightFrame';
import { LongerRangeHint } from './LongerRangeHint';
import { daysBefore, daysCompared, useCountedDays } from './useCountedDays';

/** The insight about symptoms: how often they were felt, how strong and when, for all of them or one. */
const SymptomInsights = observer(({ navigation, route }: ScreenProps<'SymptomInsights'>) => {
  const report = useReport(route.params, daysBefore);
  const [wanted, setWanted] = useState('all');
  const counted = useCountedDays(report);
  const { felt, earlier } = useFeltSymptoms(report);
  // Summarizes the unfiltered list, so the chips still offer the other symptoms while one is
  // chosen, and the share of a chosen symptom still refers to all of them.
  const symptoms = useMemo(() => summarizeSymptoms(felt), [felt]);
  // If the chosen symptom wasn't felt in the current range, all are shown. The choice is kept for other
  // ranges.
  const chosen = symptoms.some(({ key }) => key === wanted) ? wanted : 'all';
  // The memo keeps the filtered array identical between renders. The cards use `felt` as a
  // dependency of their own memos, which a new array would recompute each time.
  const chosenFelt = useMemo(() => filterBySymptom(felt, chosen), [felt, chosen]);
  const chosenEarlier = useMemo(() => filterBySymptom(earlier, chosen), [earlier, chosen]);
  const { units } = report;
  // If symptoms were logged but none counts as felt, the empty screen gets a text of its own. The
  // comparison ends yesterday at the latest, because today can still receive logs.
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.symptom_insights_title}
      tracker="symptom"
      newEntry={translations.symptom_insight_log}
      source="symptom_insight"
      isEmpty={felt.length === 0}
      emptyText={
        report.entries.some((log) => log.symptoms?.length > 0)
          ? translations.symptom_insight_none_felt
          : undefined
      }
    >
      {symptoms.length > 1 && (
        <ChipRow
          label={translations.symptoms}
          options={[{ key: 'all', name: translations.all }, ...symptoms].map(({ key, name }) => ({
            key,
            label: name,
          }))}
          value={chosen}
          onPress={setWanted}
        />
      )}
      <TimesCard felt={chosenFelt} days={counted.inRange} report={report} />
      <ChangesSection
        felt={[...chosenFelt, ...chosenEarlier]}
        to={earlierDay(report.range.to, addDays(counted.today, -1))}
        days={counted.all}
        begin={counted.begin}
        units={units}
      />
      <SymptomsSection symptoms={filterBySymptom(symptoms, chosen)} units={units} />
      <FlaresSection felt={chosenFelt} />
    </InsightFrame>
  );
});
export default withSharedReports(SymptomInsights);

/**
 * `all` is reserved for no filter, so no symptom may use it as its key. In that case the given
 * array itself is returned, not a copy.
 */
const filterBySymptom = <Item extends { key: string }>(
  items: readonly Item[],
  chosen: string,
): readonly Item[] => (chosen === 'all' ? items : items.filter(({ key }) => key === chosen));

/**
 * Days are written as year, month and day with fixed widths, so comparing the strings compares the
 * dates. For a range that ends today, on `2024-10-05`, the screen gets `2024-10-04`.
 */
const earlierDay = (day: string, otherDay: string): string => (day < otherDay ? day : otherDay);

/** Returns the felt symptoms of the range, and those of the days before it, to compare both. */
function useFeltSymptoms(report: ReportScope) {
  const { entries, range } = report;
  return useMemo(() => {
    // `entries` changes with every log, also with one of the days before.
    const before = daysIn(rangeOf(daysCompared, addDays(range.from, -1)));
    // The days before end one day ahead of the range, so the lists share no day. `ChangesSection`
    // receives both joined, and an overlap would count symptoms twice.
    return {
      felt: readFeltSymptoms(entries),
      earlier: readFeltSymptoms(before.flatMap((day) => report.entriesOn(day))),
    };
  }, [report, entries, range]);
}

interface TimesCardProps {
  felt: readonly FeltSymptom[];
  days: readonly string[];
  report: ReportScope;
}

/**
 * The tabs and `whenText` have no case for hours, so the type rules them out.
 */
type ShownGrouping = Exclude<Grouping, 'hour'>;

/** Returns the name of a group in a sentence: "on Fridays", "in December", "at night". */
function whenText(grouping: ShownGrouping, key: string): string {
  // The key is a number as text, and its place in `partsOfDay` selects the phrase. The translated
  // phrases must keep the same order.
  if (grouping === 'part')
    return textsInFamily('when_part_')[partsOfDay.indexOf(Number(key) as (typeof partsOfDay)[number])];
  // A month key such as `2024-12` gives 12 after the slice, and so the phrase at place 11. A
  // weekday key is already a place counted from 0.
  return grouping === 'month'
    ? textsInFamily('when_month_')[Number(key.slice(5)) - 1]
    : textsInFamily('when_day_')[Number(key)];
}

/** Shows the strength and frequency of symptoms by weekday, month or part of the day. */
function TimesCard({ felt, days, report }: TimesCardProps) {
  const { units } = report;
  const [chosenGrouping, setChosenGrouping] = useState<ShownGrouping>('weekday');
  // Compares only year and month of the first and last day: `2024-11-28` and `2024-12-03` differ,
  // so months can be offered. The days must be in order for this. An empty list stops at the first
  // test, before its ends are read.
  const hasMonths = days.length > 0 && days[0].slice(0, 7) !== days.at(-1)!.slice(0, 7);
  // Replaces the choice only for display. A chosen month grouping comes back when the range again
  // touches two months.
  const grouping = chosenGrouping === 'month' && !hasMonths ? 'weekday' : chosenGrouping;
  const when = useMemo(() => groupSymptoms(felt, grouping, days), [felt, grouping, days]);
  // `strengths` and `frequencies` run parallel to `groups`. `strongest` and `mostOften` are places
  // in them, or undefined if no group stands out, so they need a test against undefined: place 0
  // is valid.
  const { groups, strengths, frequencies, strongest, mostOften } = when;
  // Both charts get the same labels in the same order. This lets the table below combine their
  // series.
  const [strengthChart, frequencyChart] = useMemo(() => {
    const keys = groups.map(({ key }) => key);
    const shared = { tracker: 'symptom', labels: createGroupLabels(grouping, keys) } as const;
    const severity = { name: translations.symptom_insight_severity, color: '#e47600', values: strengths };
    const perDay = { name: translations.symptom_insight_a_day, color: '#1c69e3', values: frequencies };
    return [
      createGroupChart({
        ...shared,
        title: 'symptom_insight_severity',
        unit: 'rating',
        bars: [severity],
        highlighted: strongest,
      }),
      createGroupChart({
        ...shared,
        title: 'symptom_insight_a_day',
        unit: 'rate',
        bars: [perDay],
        highlighted: mostOften,
      }),
    ];
  }, [grouping, groups, strengths, frequencies, strongest, mostOften]);
  // Symptoms that were only ticked have no strength.
  const isRated = strengths.some((value) => value !== undefined);
  // The table takes its labels from the strength chart and gets the frequencies as further series,
  // marked with the kind of their own chart. It therefore shows both measures even when one of the
  // charts is hidden.
  const bothSeries = [
    ...strengthChart.data.series,
    ...frequencyChart.data.series.map((item) => ({ ...item, overlayStyle: frequencyChart.kind })),
  ];
  const whenAt = (place: number) => ({ when: whenText(grouping, groups[place].key) });
  // Averages the strengths of the felt symptoms directly, not the values of the groups, so a group
  // with many ratings weighs more. Undefined if nothing was rated.
  const strength = average(strengthsOf(felt));
  // At least one chart is drawn: without ratings the frequency chart appears even for a short
  // range, and with them the strength chart does.
  return (
    <Card padded>
      {strength === undefined ? (
        <KeyFigure figure={timesCountText(felt.length)} words={translations.symptom_insight_felt_only} />
      ) : (
        <KeyFigure
          figure={chartValueText('rating', strength, units)}
          words={plural('symptom_insight_felt', felt.length)}
        />
      )}
      <Tabs
        options={[
          { key: 'weekday' as const, label: translations.by_weekday },
          ...(hasMonths ? [{ key: 'month' as const, label: translations.by_month }] : []),
          { key: 'part' as const, label: translations.by_time_of_day },
        ]}
        value={grouping}
        onChange={setChosenGrouping}
      />
      {isRated && (
        <LazyChart
          key={`${grouping} strength`}
          {...strengthChart}
          units={units}
          height={120}
          summary={
            strongest === undefined
              ? undefined
              : {
                  figure: chartValueText('rating', strengths[strongest]!, units),
                  words: fill(translations.symptom_insight_strongest, whenAt(strongest)),
                }
          }
        />
      )}
      {/* In a few days, each weekday occurs once, and its frequency says little. */}
      {(!isRated || !when.isTooEarly) && (
        <LazyChart
          key={`${grouping} frequency`}
          {...frequencyChart}
          units={units}
          height={80}
          summary={
            mostOften === undefined
              ? undefined
              : {
                  figure: chartValueText('rate', frequencies[mostOften]!, units),
                  words: fill(translations.symptom_insight_most_often, whenAt(mostOften)),
                }
          }
        />
      )}
      <ChartTable {...strengthChart} data={{ ...strengthChart.data, series: bothSeries }} units={units} />
      {when.isTooEarly && grouping === 'weekday' && <LongerRangeHint report={report} />}
    </Card>
  );
}

interface ChangesSectionProps extends ComparedDays {
  felt: readonly FeltSymptom[];
  units: HistoryUnits;
}

/**
 * These lengths are also the keys of the tabs.
 */
const week = 7;
/**
 * A fixed number of days rather than a calendar month, so comparing two months takes 60 days.
 */
const month = 30;

/** Compares the last week or month with the one before. */
function ChangesSection({ felt, to, days, begin, units }: ChangesSectionProps) {
  // Undefined until the user picks a tab, which lets the length follow from the available days.
  const [chosenLength, setChosenLength] = useState<number>();
  const { length, found } = useMemo(() => {
    const compare = (length: number) => ({
      length,
      found: compareSymptoms(felt, length, { to, days, begin }),
    });
    // A picked length is kept even if it's too early for it, and the card then says how many days
    // are needed.
    if (chosenLength) return compare(chosenLength);
    // In the first two months, only weeks can be compared.
    const months = compare(month);
    // Only `too early` falls back to weeks; a paused month stays a month. The length is returned
    // with the result, so the selected tab matches what was compared.
    return months.found === 'too early' ? compare(week) : months;
  }, [felt, chosenLength, to, days, begin]);
  // `found` is text if no comparison was possible, and otherwise an object. An object without
  // changes also leads to the message card.
  return (
    <>
      <Section
        title={translations.symptom_insight_before}
        note={fill(translations.until_day, { day: shortDateText(to) })}
      />
      <Tabs
        label={translations.symptom_insight_before}
        options={[week, month].map((key) => ({ key, label: daysText(key) }))}
        value={length}
        onChange={setChosenLength}
      />
      {typeof found === 'object' && found.changes.length > 0 ? (
        <ExpandableCard items={found.changes}>
          {(change) => <ChangeRow key={change.key} change={change} days={found.days} units={units} />}
        </ExpandableCard>
      ) : (
        <Card padded>
          <KeyFigure words={noChangesText(found, length)} />
        </Card>
      )}
    </>
  );
}

/** Returns why there is no comparison with earlier days. */
function noChangesText(found: ReturnType<typeof compareSymptoms>, length: number): string {
  // Both periods must fit, so this names 14 days for weeks and 60 for months.
  if (found === 'too early') return fill(translations.symptom_insight_no_before, { days: 2 * length });
  // Apart from `paused`, only a comparison without changes is left here.
  return found === 'paused' ? translations.symptom_insight_paused : translations.symptom_insight_unchanged;
}

/** Lists the symptoms with their frequency, average strength and extremes. */
const SymptomsSection = ({
  symptoms,
  units,
}: {
  symptoms: readonly SymptomSummary[];
  units: HistoryUnits;
}) => (
  <>
    <Section title={translations.symptom_insight_each} />
    <ExpandableCard items={symptoms}>
      {(symptom) => (
        <Row
          key={symptom.key}
          name={symptom.name}
          state={frequencyText(symptom)}
          detail={extremesText(symptom, units)}
          whole
          value={
            symptom.strength === undefined ? undefined : chartValueText('rating', symptom.strength, units)
          }
          valueColor="strong"
        />
      )}
    </ExpandableCard>
  </>
);

/** Returns "24 times, 34% of all". Without the share if there is no other symptom. */
function frequencyText({ count, share }: SymptomSummary): string {
  const times = plural('counted_times', count);
  // At 100 the symptom is the only one, and the count stands alone.
  return share < 100 ? fill(translations.symptom_insight_share, { times, share: percentText(share) }) : times;
}

/** Returns the lowest and the highest strength with their days: "2/10 on 3 Dec, 8/10 on 12 Dec". */
function extremesText({ lowest, highest }: SymptomSummary, units: HistoryUnits): string | undefined {
  // A symptom that was never rated has no extremes, and its row then has no detail line.
  if (!lowest || !highest) return undefined;
  // If both strengths are equal, only the highest is listed, which avoids giving the same value
  // twice. Strengths of 2 and 8 list both, the lowest first.
  return joinWithCommas(
    (lowest.strength < highest.strength ? [lowest, highest] : [highest]).map(({ strength, day }) =>
      fill(translations.symptom_insight_on, {
        strength: chartValueText('rating', strength, units, '/10'),
        day: shortDateText(day),
      }),
    ),
  );
}

/** Lists the flares: series of days on which a symptom was strong. */
function FlaresSection({ felt }: { felt: readonly FeltSymptom[] }) {
  // Receives the filtered list, so choosing a symptom also limits the flares to it.
  const flares = useMemo(() => findFlares(felt), [felt]);
  if (flares.length === 0) return null;
  // One symptom can have several flares, so the row key joins the symptom with the first day.
  return (
    <>
      <Section title={translations.symptom_insight_flares} />
      <ExpandableCard items={flares}>
        {({ key, name, from, to, days }) => (
          <Row
            key={`${key} ${from}`}
            name={name}
            state={rangeText({ from, to })}
            value={daysText(days)}
            valueColor="strong"
          />
        )}
      </ExpandableCard>
      <AppText type="note">{translations.symptom_insight_flares_text}</AppText>
    </>
  );
}
