/*
 * Shows the medication doses of one month: a month card and a filter on top, then a calendar under
 * a summary, then a row for each shown medication. A single `MedicationMonth`, built on the
 * report, holds the month, the chosen medication and the counts, and all parts read from it. The
 * filter and a tap on a row both change the choice through `choose`. The same small functions turn
 * counts into text and shares for the month and for a medication, and into the text and mark of a
 * day.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { ChipRow } from '@/components/buttons/Chip';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { ItemTile } from '@/components/pictures/ItemTile';
import { MonthDays, type DayMark } from '@/components/times/Calendar';
import { dayText, firstOfMonth } from '@/domain/basics/dates';
import { percentage } from '@/domain/basics/statistics';
import { displayName } from '@/domain/catalogues/displayName';
import { percentText } from '@/domain/charts/units';
import type { DoseCounts, DosesOfMedication } from '@/domain/insights/doses';
import { monthText } from '@/i18n/dates';
import { numberText } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { KeyFigure } from './KeyFigure';
import { DoseDay, doseStates, type DoseState } from './DoseDay';
import { InsightFrame, useReport } from './InsightFrame';
import { rangeAround, MedicationMonth } from './MedicationMonth';
import { MonthCard } from './MonthCard';

/**
 * The insight about medications: how many of the due doses were taken in a month, by day and by medication.
 */
const MedicationInsights = observer(
  ({ navigation, route: { params } }: ScreenProps<'MedicationInsights'>) => {
    // Set once, when the screen opens: the month in which the given range ends, or the current
    // one. Later changes of the params or of the day don't move it.
    const [first] = useState(() => firstOfMonth(params?.to ?? GlobalStore.today));
    // The params are built anew in each render, but `useReport` creates its report from the first
    // ones only. The plan and user are passed on, so that the report stays with the journal from
    // which the screen was opened.
    const report = useReport({ ...rangeAround(first), plan_id: params?.plan_id, user_id: params?.user_id });
    // Kept in state so that the chosen month and medication survive a render. It gets the same
    // `first` as the range of the report, and the two must agree.
    const [doseMonth] = useState(() => new MedicationMonth(report, first));
    // `show` is taken off its object here, as `choose` is in the parts below, so both must work
    // without a receiver.
    const { month, minimum, maximum, show, isEmpty, isBeforeFirstDose } = doseMonth;
    // The frame draws the two parts inside it only once loading is done and there is something to
    // show. The month card and the filter are passed as `days`, so they stay visible in an empty
    // month and are not in the shared picture. While logs are missing, an undefined `emptyText`
    // makes the frame use its general text.
    return (
      <InsightFrame
        {...{ report, navigation, isEmpty }}
        title={translations.medication_insight}
        tracker="medication"
        newEntry={translations.medication_insight_log}
        source="medication_insight"
        daysShown={monthText(month)}
        emptyText={
          report.missing
            ? undefined
            : translations[isBeforeFirstDose ? 'medication_insight_early' : 'medication_insight_text2']
        }
        days={
          <>
            <MonthCard {...{ month, minimum, maximum, show }} />
            <MedicationFilter doseMonth={doseMonth} />
          </>
        }
      >
        <DaysCard doseMonth={doseMonth} />
        <MedicationsSection doseMonth={doseMonth} />
      </InsightFrame>
    );
  },
);
export default withSharedReports(MedicationInsights);

type PartProps = { doseMonth: MedicationMonth };

const MedicationFilter = observer(({ doseMonth: { medications, chosenKey, choose } }: PartProps) => {
  // With a single medication there is nothing to choose between.
  if (medications.length < 2) return null;
  const all = { key: '', label: translations.all_medications };
  return (
    <ChipRow
      label={translations.select_medication}
      options={[all, ...medications.map(({ key, name }) => ({ key, label: displayName(name) }))]}
      value={chosenKey ?? ''}
      onPress={(key) => choose(key || null)}
    />
  );
});

/** Returns how many doses were taken: "12 of 14", or only the number while doses are open. */
const takenText = ({ taken, due, takenDeleted, isOpen }: DoseCounts) => {
  // "2 of 2" would suggest that no dose is still open.
  if (due > 0 && !isOpen) return fill(translations.medication_insight_of, { count: taken, total: due });
  // Reached if nothing was due or a dose is still open. With 1 of 2 taken and the other open, the
  // number is 1; with nothing due and 3 taken doses of deleted reminders, it is 3.
  // `extraTakenText` is silent in just these cases, so no dose is told twice. A sum of 0 gives
  // false, which the callers filter out.
  const withoutShare = taken + takenDeleted;
  return withoutShare > 0 && titleAndText(translations.adherence_taken, numberText(withoutShare));
};
/** Returns the taken doses that don't count for the share, as their reminder was deleted. */
const extraTakenText = ({ due, takenDeleted, isOpen }: DoseCounts) =>
  due > 0 && takenDeleted > 0 && !isOpen && plural('medication_insight_more', takenDeleted);
/**
 * Doses on demand are told apart from the others, as neither `shareOf` nor `stateOf` takes them
 * into account.
 */
const onDemandText = ({ onDemand }: DoseCounts) =>
  onDemand > 0 && plural('medication_insight_on_demand', onDemand);

/** Returns the doses besides the share: of deleted reminders, and on demand. */
const otherDosesText = (counts: DoseCounts): string =>
  [extraTakenText(counts), onDemandText(counts)].filter(Boolean).join(' · ');

/** Returns all counts of a day or a medication in one line. */
const countsText = (counts: DoseCounts): string =>
  [takenText(counts), otherDosesText(counts)].filter(Boolean).join(' · ');

/**
 * Returns the share of taken doses. Returns undefined for a single dose, if none was taken, or while a
 * dose is still open.
 */
const shareOf = ({ taken, due, isOpen }: DoseCounts): string | undefined =>
  taken > 0 && due > 1 && !isOpen ? percentText(percentage(taken, due)!) : undefined;

/** Returns the mark of a day; undefined if it had no dose, or still has an open one. */
const stateOf = ({ taken, due, takenDeleted, isOpen }: DoseCounts): DoseState | undefined => {
  // Without a state, a day is neither filled nor outlined, but can still get the dot for doses on
  // demand.
  if (isOpen || due + takenDeleted === 0) return undefined;
  // One missing dose is enough: 2 of 3 is 'missed'. If nothing was due and only doses of deleted
  // reminders were taken, 0 equals 0 and the day is 'taken'.
  return taken === due ? 'taken' : 'missed';
};

/** The heading of the month: the share of taken doses, or the counts if there is no share. */
function SummaryHeading({ counts, hasLogged }: { counts: DoseCounts; hasLogged: boolean }) {
  const { due, taken } = counts;
  // Checked before the share, so that a month without logs tells how many doses were due and
  // doesn't read like "0 of 14".
  if (!hasLogged) return <KeyFigure words={plural('medication_insight_unlogged', due)} />;
  const share = shareOf(counts);
  // For example, 0 of 5 has no share, so the counts themselves become the heading.
  if (!share) return <KeyFigure words={countsText(counts)} />;
  // Here at least two doses were due, one or more were taken and none is open. 12 of 14 gives
  // about 86%, and the second line adds the doses that this share leaves out.
  return (
    <KeyFigure
      figure={share}
      words={fill(translations.medication_insight_taken, { count: taken, total: due })}
      more={otherDosesText(counts) || undefined}
    />
  );
}

const DaysCard = observer(
  ({ doseMonth: { month, show, totalCounts, countsByDay, hasLogged } }: PartProps) => {
    const styles = useStyles();
    const markOf = (day: string): DayMark | undefined => {
      // The map is looked up by the text of the day. `DoseDay` reads the number from its ninth
      // character on, so "2024-03-07" shows 7.
      const counts = countsByDay.get(day);
      if (!counts) return undefined;
      // The label carries the exact counts, as the picture only tells whether all due doses were
      // taken and whether there were any on demand.
      const look = { day, isToday: day === dayText(), state: stateOf(counts), onDemand: counts.onDemand > 0 };
      return { label: countsText(counts), picture: <DoseDay {...look} /> };
    };
    return (
      <Card padded>
        <SummaryHeading counts={totalCounts} hasLogged={hasLogged} />
        <MonthDays month={month} show={show} markOf={markOf} />
        <View style={styles.legend}>
          {doseStates.map(({ name, ...look }) => (
            <View key={name} style={styles.state}>
              <DoseDay {...look} />
              <AppText type="caption">{translations[name]}</AppText>
            </View>
          ))}
        </View>
      </Card>
    );
  },
);

const MedicationsSection = observer(({ doseMonth: { medications, chosenKey, choose } }: PartProps) => {
  const styles = useStyles();
  // Null stands for all medications. Rows can be tapped only in that case, and only if there are
  // several; a tap narrows the calendar's filter and this list to one, and the chips above lead
  // back.
  const shown = medications.filter(({ key }) => chosenKey === null || key === chosenKey);
  return (
    <>
      <Section title={translations.adherence_summary} />
      <Card>
        {shown.map((medication) => (
          <MedicationRow
            key={medication.key}
            medication={medication}
            onPress={chosenKey === null && medications.length > 1 ? () => choose(medication.key) : undefined}
          />
        ))}
      </Card>
      {shown.some(({ isShared }) => isShared) && (
        <AppText type="note" style={styles.note}>
          {translations.medication_insight_text}
        </AppText>
      )}
      <AppText type="note" style={styles.note}>
        {translations.medication_insight_text1}
      </AppText>
    </>
  );
});

function MedicationRow({ medication, onPress }: { medication: DosesOfMedication; onPress?: () => void }) {
  // The inner `medication` is the item behind the counts and may be missing. The tile then gets an
  // empty object, while the name still comes from the counts.
  const { name, medication: item } = medication;
  return (
    <Row
      tile={<ItemTile kind="medication" item={item ?? {}} />}
      name={displayName(name)}
      state={countsText(medication)}
      value={shareOf(medication)}
      valueColor="strong"
      onPress={onPress}
    />
  );
}

const useStyles = themedStyles(({ space }) => ({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: space.xs },
  state: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  note: { paddingHorizontal: space.s },
}));
