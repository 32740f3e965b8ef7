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
import { percentOf } from '@/domain/basics/statistics';
import { displayName } from '@/domain/catalogues/displayName';
import { percentText } from '@/domain/charts/units';
import type { DoseCounts, DosesOfMedication } from '@/domain/insights/doses';
import { monthText } from '@/i18n/dates';
import { numberText } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Answer } from './Answer';
import { DoseDay, doseStates, type DoseState } from './DoseDay';
import { InsightFrame, useReport } from './InsightFrame';
import { daysAround, MedicationMonth } from './MedicationMonth';
import { MonthCard } from './MonthCard';

/** How a month went: what was taken of all that was due, day by day and for each medication. */
const MedicationInsights = observer(
  ({ navigation, route: { params } }: ScreenProps<'MedicationInsights'>) => {
    const [first] = useState(() => firstOfMonth(params?.to ?? GlobalStore.today));
    const report = useReport({ ...daysAround(first), plan_id: params?.plan_id, user_id: params?.user_id });
    const [shown] = useState(() => new MedicationMonth(report, first));
    const { month, minimum, maximum, show, isEmpty, isEarly } = shown;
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
            : translations[isEarly ? 'medication_insight_early' : 'medication_insight_text2']
        }
        days={
          <>
            <MonthCard {...{ month, minimum, maximum, show }} />
            <Filter shown={shown} />
          </>
        }
      >
        <Days shown={shown} />
        <Medications shown={shown} />
      </InsightFrame>
    );
  },
);
export default withSharedReports(MedicationInsights);

type PartProps = { shown: MedicationMonth };

const Filter = observer(({ shown: { medications, only, choose } }: PartProps) => {
  if (medications.length < 2) return null;
  const all = { key: '', label: translations.all_medications };
  return (
    <ChipRow
      label={translations.select_medication}
      options={[all, ...medications.map(({ key, name }) => ({ key, label: displayName(name) }))]}
      value={only ?? ''}
      onPress={(key) => choose(key || null)}
    />
  );
});

const takenOf = ({ taken, due, takenOnce, isOpen }: DoseCounts) => {
  // “2 of 2” would say that these were all.
  if (due > 0 && !isOpen) return fill(translations.medication_insight_of, { count: taken, total: due });
  const withoutShare = taken + takenOnce;
  return withoutShare > 0 && titled(translations.adherence_taken, numberText(withoutShare));
};
/** Beside a share, what belongs to none. */
const moreOf = ({ due, takenOnce, isOpen }: DoseCounts) =>
  due > 0 && takenOnce > 0 && !isOpen && plural('medication_insight_more', takenOnce);
const onDemandOf = ({ onDemand }: DoseCounts) =>
  onDemand > 0 && plural('medication_insight_on_demand', onDemand);

const besides = (counts: DoseCounts): string =>
  [moreOf(counts), onDemandOf(counts)].filter(Boolean).join(' · ');

const said = (counts: DoseCounts): string => [takenOf(counts), besides(counts)].filter(Boolean).join(' · ');

/** One dose is no share, and neither are those that nobody has logged. */
const shareOf = ({ taken, due, isOpen }: DoseCounts): string | undefined =>
  taken > 0 && due > 1 && !isOpen ? percentText(percentOf(taken, due)!) : undefined;

/** None of a day without a dose, nor of one that still has an open one. */
const stateOf = ({ taken, due, takenOnce, isOpen }: DoseCounts): DoseState | undefined => {
  if (isOpen || due + takenOnce === 0) return undefined;
  return taken === due ? 'taken' : 'missed';
};

function Summary({ counts, hasLogged }: { counts: DoseCounts; hasLogged: boolean }) {
  const { due, taken } = counts;
  if (!hasLogged) return <Answer words={plural('medication_insight_unlogged', due)} />;
  const share = shareOf(counts);
  if (!share) return <Answer words={said(counts)} />;
  return (
    <Answer
      figure={share}
      words={fill(translations.medication_insight_taken, { count: taken, total: due })}
      more={besides(counts) || undefined}
    />
  );
}

const Days = observer(({ shown: { month, show, all, byDay, hasLogged } }: PartProps) => {
  const styles = useStyles();
  const markOf = (day: string): DayMark | undefined => {
    const counts = byDay.get(day);
    if (!counts) return undefined;
    const look = { day, isToday: day === dayText(), state: stateOf(counts), onDemand: counts.onDemand > 0 };
    return { label: said(counts), picture: <DoseDay {...look} /> };
  };
  return (
    <Card padded>
      <Summary counts={all} hasLogged={hasLogged} />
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
});

const Medications = observer(({ shown: { medications, only, choose } }: PartProps) => {
  const styles = useStyles();
  const shown = medications.filter(({ key }) => only === null || key === only);
  return (
    <>
      <Section title={translations.adherence_summary} />
      <Card>
        {shown.map((medication) => (
          <MedicationRow
            key={medication.key}
            medication={medication}
            onPress={only === null && medications.length > 1 ? () => choose(medication.key) : undefined}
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
  const { name, medication: item } = medication;
  return (
    <Row
      tile={<ItemTile kind="medication" item={item ?? {}} />}
      name={displayName(name)}
      state={said(medication)}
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
