import { observer } from 'mobx-react';
import { useMemo, useState } from 'react';
import { ChipRow } from '@/components/buttons/Chip';
import { Tabs } from '@/components/buttons/Tabs';
import { LazyChart } from '@/components/charts/LazyChart';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { useTheme } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { daysIn, rangeOf } from '@/domain/basics/dateRange';
import { addDays } from '@/domain/basics/dates';
import { daysText } from '@/domain/basics/durations';
import { average } from '@/domain/basics/statistics';
import { percentText, valueText } from '@/domain/charts/units';
import { partsOfDay, type Grouping } from '@/domain/insights/groups';
import {
  eachSymptom,
  feltIn,
  feltWhen,
  flaresIn,
  strengthsOf,
  symptomChanges,
  type ComparedDays,
  type Felt,
  type SymptomSummary,
} from '@/domain/insights/symptoms';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { rangeText, shortDateText } from '@/i18n/dates';
import { plural, timesText } from '@/i18n/plural';
import { commaText } from '@/i18n/punctuation';
import translations, { fill, textsOf } from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { Answer } from './Answer';
import { ChangeRow } from './ChangeRow';
import { FirstRows } from './FirstRows';
import { groupChart, groupWords } from './groupChart';
import { InsightFrame, useReport } from './InsightFrame';
import { MoreWeeks } from './MoreWeeks';
import { daysBefore, daysCompared, useCountedDays } from './useCountedDays';

/** How often symptoms were felt, how strong and when: all together, or one of them. */
const SymptomInsights = observer(({ navigation, route }: ScreenProps<'SymptomInsights'>) => {
  const report = useReport(route.params, daysBefore);
  const [wanted, setWanted] = useState('all');
  const counted = useCountedDays(report);
  const { felt, earlier } = useFelt(report);
  const symptoms = useMemo(() => eachSymptom(felt), [felt]);
  // On other days it may not have been felt: then all are shown, until somebody comes back.
  const chosen = symptoms.some(({ key }) => key === wanted) ? wanted : 'all';
  const own = useMemo(() => onlyOf(felt, chosen), [felt, chosen]);
  const ownEarlier = useMemo(() => onlyOf(earlier, chosen), [earlier, chosen]);
  const { units } = report;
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
      <When felt={own} days={counted.inSight} report={report} />
      <Changes
        felt={[...own, ...ownEarlier]}
        to={earlierOf(report.range.to, addDays(counted.today, -1))}
        days={counted.all}
        begin={counted.begin}
        units={units}
      />
      <Each symptoms={onlyOf(symptoms, chosen)} units={units} />
      <Flares felt={own} />
    </InsightFrame>
  );
});
export default withSharedReports(SymptomInsights);

const onlyOf = <Item extends { key: string }>(items: readonly Item[], chosen: string): readonly Item[] =>
  chosen === 'all' ? items : items.filter(({ key }) => key === chosen);

const earlierOf = (one: string, other: string): string => (one < other ? one : other);

/** What was felt on the days in sight, and on those before them. */
function useFelt(report: ReportScope) {
  const { entries, range } = report;
  return useMemo(() => {
    // The entries in sight change with every log, also with one of the days before.
    const before = daysIn(rangeOf(daysCompared, addDays(range.from, -1)));
    return { felt: feltIn(entries), earlier: feltIn(before.flatMap((day) => report.entriesOn(day))) };
  }, [report, entries, range]);
}

interface WhenProps {
  felt: readonly Felt[];
  days: readonly string[];
  report: ReportScope;
}

type Shown = Exclude<Grouping, 'hour'>;

/** "on Fridays", "in December", "at night" */
function whenText(grouping: Shown, key: string): string {
  if (grouping === 'part')
    return textsOf('when_part_')[partsOfDay.indexOf(Number(key) as (typeof partsOfDay)[number])];
  return grouping === 'month'
    ? textsOf('when_month_')[Number(key.slice(5)) - 1]
    : textsOf('when_day_')[Number(key)];
}

/** How strong it was, and when most. */
function When({ felt, days, report }: WhenProps) {
  const { units } = report;
  const { colors } = useTheme();
  const [wanted, setWanted] = useState<Shown>('weekday');
  const hasMonths = days.length > 0 && days[0].slice(0, 7) !== days.at(-1)!.slice(0, 7);
  const grouping = wanted === 'month' && !hasMonths ? 'weekday' : wanted;
  const when = useMemo(() => feltWhen(felt, grouping, days), [felt, grouping, days]);
  const { groups, strengths, often, strongest, mostOften } = when;
  const { kind, data } = useMemo(() => {
    const aDay = { name: translations.symptom_insight_a_day, color: colors.link, values: often };
    const strong = { name: translations.symptom_insight_severity, color: '#e07818', values: strengths };
    // Of symptoms that were only ticked, nobody knows how strong they were.
    const isRated = strengths.some((one) => one !== undefined);
    return groupChart({
      title: isRated ? 'symptom_insight_severity' : 'symptom_insight_a_day',
      tracker: 'symptom',
      words: groupWords(
        grouping,
        groups.map(({ key }) => key),
      ),
      ...(isRated
        ? { unit: 'rating', bars: [strong], over: { ...aDay, unit: 'rate' }, named: strongest }
        : { unit: 'rate', bars: [aDay], named: mostOften }),
    });
  }, [grouping, groups, strengths, often, strongest, mostOften, colors]);
  const whenAt = (place: number) => ({ when: whenText(grouping, groups[place].key) });
  const strength = average(strengthsOf(felt));
  return (
    <Card padded>
      {strength === undefined ? (
        <Answer figure={timesText(felt.length)} words={translations.symptom_insight_felt_only} />
      ) : (
        <Answer
          figure={valueText('rating', strength, units)}
          words={plural('symptom_insight_felt', felt.length)}
          more={
            mostOften === undefined
              ? undefined
              : fill(translations.symptom_insight_most_often, whenAt(mostOften))
          }
        />
      )}
      <Tabs
        options={[
          { key: 'weekday' as const, label: translations.by_weekday },
          ...(hasMonths ? [{ key: 'month' as const, label: translations.by_month }] : []),
          { key: 'part' as const, label: translations.by_time_of_day },
        ]}
        value={grouping}
        onChange={setWanted}
      />
      <LazyChart
        key={grouping}
        {...{ kind, data, units }}
        height={140}
        summary={
          strongest === undefined
            ? undefined
            : {
                figure: valueText('rating', strengths[strongest]!, units),
                words: fill(translations.symptom_insight_strongest, whenAt(strongest)),
              }
        }
        hasTable
      />
      {when.isTooEarly && grouping === 'weekday' && <MoreWeeks report={report} />}
    </Card>
  );
}

interface ChangesProps extends ComparedDays {
  felt: readonly Felt[];
  units: HistoryUnits;
}

const week = 7;
const month = 30;

/** The last week and the last month against the ones before. */
function Changes({ felt, to, days, begin, units }: ChangesProps) {
  const [length, setLength] = useState(month);
  const found = useMemo(
    () => symptomChanges(felt, length, { to, days, begin }),
    [felt, length, to, days, begin],
  );
  return (
    <>
      <Section title={translations.symptom_insight_before} />
      <Tabs
        label={translations.symptom_insight_before}
        options={[week, month].map((key) => ({ key, label: daysText(key) }))}
        value={length}
        onChange={setLength}
      />
      {typeof found === 'object' && found.changes.length > 0 ? (
        <FirstRows items={found.changes}>
          {(change) => <ChangeRow key={change.key} change={change} days={found.days} units={units} />}
        </FirstRows>
      ) : (
        <Card padded>
          <Answer words={whyNone(found, length)} />
        </Card>
      )}
    </>
  );
}

function whyNone(found: ReturnType<typeof symptomChanges>, length: number): string {
  if (found === 'too early') return fill(translations.symptom_insight_no_before, { days: 2 * length });
  return found === 'paused' ? translations.symptom_insight_paused : translations.symptom_insight_unchanged;
}

const Each = ({ symptoms, units }: { symptoms: readonly SymptomSummary[]; units: HistoryUnits }) => (
  <>
    <Section title={translations.symptom_insight_each} />
    <FirstRows items={symptoms}>
      {(symptom) => (
        <Row
          key={symptom.key}
          name={symptom.name}
          state={howOften(symptom)}
          detail={fromTo(symptom, units)}
          whole
          value={symptom.strength === undefined ? undefined : valueText('rating', symptom.strength, units)}
          valueColor="strong"
        />
      )}
    </FirstRows>
  </>
);

/** "24 times, 34 % of all" */
function howOften({ count, share }: SymptomSummary): string {
  const times = plural('counted_times', count);
  return share < 100 ? fill(translations.symptom_insight_share, { times, share: percentText(share) }) : times;
}

/** "2 on 3 Dec, 8 on 12 Dec" */
function fromTo({ lowest, highest }: SymptomSummary, units: HistoryUnits): string | undefined {
  if (!lowest || !highest) return undefined;
  return commaText(
    (lowest.strength < highest.strength ? [lowest, highest] : [highest]).map(({ strength, day }) =>
      fill(translations.symptom_insight_on, {
        strength: valueText('rating', strength, units),
        day: shortDateText(day),
      }),
    ),
  );
}

function Flares({ felt }: { felt: readonly Felt[] }) {
  const flares = useMemo(() => flaresIn(felt), [felt]);
  if (flares.length === 0) return null;
  return (
    <>
      <Section title={translations.symptom_insight_flares} />
      <FirstRows items={flares}>
        {({ key, name, from, to, days }) => (
          <Row
            key={`${key} ${from}`}
            name={name}
            state={rangeText({ from, to })}
            value={daysText(days)}
            valueColor="strong"
          />
        )}
      </FirstRows>
      <AppText type="note">{translations.symptom_insight_flares_text}</AppText>
    </>
  );
}
