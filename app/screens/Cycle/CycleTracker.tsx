import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Card } from '@/components/look/Card';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import type { Navigation } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import type { CycleSettingsRecord, Id } from '@/domain/records/records';
import { findUpcomingPhases, findCycleAt, isPregnantOn, getCycleLengths } from '@/domain/logs/cycles';
import { dayIn, daysBetween } from '@/domain/basics/dates';
import translations from '@/i18n/translations';
import { bugForm } from '@/screens/Account/webPages';
import { cycles } from '@/services/cycle';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { recordedCyclesOf } from './CycleEditor';
import { CycleRing, phaseLooks } from './CycleRing';
import { CycleStep } from './CycleStep';
import { FirstDayCard, FirstDayRow } from './FirstDayCard';
import { FirstDayButton } from './FirstDayButton';
import { ConditionsButton } from './ConditionsButton';
import { describeUpcomingPhase, cycleStatusText } from './cycleTexts';

const info: InfoOptions = { topic: 'cycle', setting: 'info_pop_cycle', isDelayed: true };

interface Props extends TrackerStepProps {
  navigation: Navigation;
}

/** The check-in screen of the cycle. Asks for the first day of the last period if that isn't known. */
class CycleTracker extends Component<Props, { firstDay: string | undefined }> {
  state = { firstDay: undefined };
  step = new CycleStep(this.props.route.params);

  componentDidMount() {
    this.step.logExpectedStart();
  }

  save = async () => {
    const { planId: stack_id } = this.step;
    if (stack_id === undefined) return;
    await cycles.save({ stack_id, ...getCycleLengths(), track: 0, start_date: this.state.firstDay });
    this.step.logExpectedStart();
  };

  openScreen = (screen: 'CycleSettings' | 'CycleInsights') => () =>
    this.props.navigation.navigate(screen, { plan_id: this.step.planId! });

  get menu() {
    const formUrl = bugForm();
    const reportBug = () => openPage(this.props.navigation, translations.report_bug, formUrl);
    return [
      {
        icon: 'settings' as const,
        text: translations.cycle_setting,
        onPress: this.openScreen('CycleSettings'),
      },
      ...(formUrl ? [{ icon: 'flag' as const, text: translations.report_bug, onPress: reportBug }] : []),
    ];
  }

  render() {
    const { step } = this;
    const { settings } = step;
    const { firstDay } = this.state;
    if (!settings) {
      return (
        <StepFrame
          step={step}
          info={info}
          action={firstDay ? <Button text={translations.save} onPress={this.save} /> : undefined}
        >
          <FirstDayCard value={firstDay} onChange={(day) => this.setState({ firstDay: day })} />
          <UnsavedChanges of={{ canSave: firstDay !== undefined, save: this.save }} />
        </StepFrame>
      );
    }
    return (
      <StepFrame
        step={step}
        info={info}
        button={
          <IconButton
            icon="calendar"
            label={translations.cycle_insights}
            onPress={this.openScreen('CycleInsights')}
          />
        }
        menu={this.menu}
      >
        <CycleStatus settings={settings} day={step.day} onOpenSettings={this.openScreen('CycleSettings')} />
        <EntryCards step={step} />
      </StepFrame>
    );
  }
}
export default observer(CycleTracker);

interface CycleStatusProps {
  settings: CycleSettingsRecord;
  day: string;
  onOpenSettings: () => void;
}

/**
 * Shows the phase of the cycle on this day. For today, it also shows the upcoming phases, and the last
 * period, which can be changed.
 */
const CycleStatus = observer(({ settings, day, onOpenSettings }: CycleStatusProps) => {
  const { today } = GlobalStore;
  const lastPeriod = (
    <Card>
      <FirstDayRow day={dayIn(settings.start_date)!} onPress={onOpenSettings} />
    </Card>
  );
  const recordedCycles = recordedCyclesOf(settings);
  if (isPregnantOn(day, records, settings, recordedCycles)) return day === today ? lastPeriod : null;
  const cycle = findCycleAt(day, settings, recordedCycles)!;
  const isExpected = !recordedCycles.some(({ start_date }) => start_date === cycle.cycle_start_date);
  if (day !== today) {
    return (
      <Card padded>
        <CycleRing cycle={cycle} day={day} isExpected={isExpected} />
        <EstimateNote />
      </Card>
    );
  }
  return (
    <>
      {lastPeriod}
      <Card padded>
        <CycleRing
          cycle={cycle}
          day={today}
          isExpected={isExpected}
          note={cycleStatusText(today, settings, isExpected)}
        />
        <EstimateNote />
      </Card>
      <Card>
        {findUpcomingPhases(today, settings).map((upcoming) => (
          <Row
            key={upcoming.phase}
            icon={phaseLooks[upcoming.phase].icon}
            tracker="cycle"
            {...describeUpcomingPhase(upcoming, daysBetween(today, upcoming.day))}
          />
        ))}
      </Card>
    </>
  );
});

/**
 * Reminds users that the fertile days are only estimates, so that they don't rely on them for
 * contraception.
 */
const EstimateNote = () => (
  <AppText type="note" style={{ textAlign: 'center' }}>
    {translations.cycle_estimate_note}
  </AppText>
);

/** The categories of factors that the step offers besides the period. */
const pregnancyGroupId = 103;
const optionalGroups = [
  [8, 'factor_sex'],
  [15, 'factor_birth'],
  [pregnancyGroupId, 'factor_pregnancy'],
] as const;

interface FactorGroupProps {
  step: CycleStep;
  id: Id;
  title: string;
}

/** A category that few users need. It is closed at first, unless one of its factors was chosen. */
const FactorGroupCard = observer(({ step, id, title }: FactorGroupProps) => {
  const factors = step.entries[0].factors ?? [];
  const [isOpen, setOpen] = useState(() => factors.some(({ category_id }) => category_id === id));
  return (
    <Card padded={isOpen}>
      {isOpen ? (
        <>
          <EntryFactors step={step} groupId={id} title={title} />
          {id === pregnancyGroupId && <ConditionsButton planId={step.planId} />}
        </>
      ) : (
        <Row name={title} expanded={false} onPress={() => setOpen(true)} />
      )}
    </Card>
  );
});

const EntryCards = observer(({ step }: { step: CycleStep }) => (
  <>
    <Card padded>
      <EntryFactors step={step} groupId={4} title={translations.factor_period} />
      <FirstDayButton planId={step.planId} day={step.day} factors={step.entries[0].factors} />
    </Card>
    <Card padded>
      <EntryNotes
        value={step.entries[0].notes}
        placeholder={translations.cycle_notes}
        onChange={(notes) => step.change(0, { notes })}
      />
    </Card>
    {optionalGroups.map(([id, title]) => (
      <FactorGroupCard key={id} step={step} id={id} title={translations[title]} />
    ))}
  </>
));
