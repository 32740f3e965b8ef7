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
import { cyclesOf } from './CycleEditor';
import { CycleRing, phaseLooks } from './CycleRing';
import { CycleStep } from './CycleStep';
import { FirstDay, FirstDayRow } from './FirstDay';
import { FirstDayOffer } from './FirstDayOffer';
import { ToConditions } from './ToConditions';
import { comingText, standingText } from './words';

const info: InfoOptions = { topic: 'cycle', setting: 'info_pop_cycle', isDelayed: true };

interface Props extends TrackerStepProps {
  navigation: Navigation;
}

/** Where the cycle stands, what comes when, and how it feels. Until it is known, the first day is asked for. */
class CycleTracker extends Component<Props, { firstDay: string | undefined }> {
  state = { firstDay: undefined };
  step = new CycleStep(this.props.route.params);

  componentDidMount() {
    this.step.open();
  }

  save = async () => {
    const { planId: stack_id } = this.step;
    if (stack_id === undefined) return;
    await cycles.save({ stack_id, ...getCycleLengths(), track: 0, start_date: this.state.firstDay });
    this.step.open();
  };

  to = (screen: 'CycleSettings' | 'CycleInsights') => () =>
    this.props.navigation.navigate(screen, { plan_id: this.step.planId! });

  get menu() {
    const bugs = bugForm();
    const report = () => openPage(this.props.navigation, translations.report_bug, bugs);
    return [
      { icon: 'settings' as const, text: translations.cycle_setting, onPress: this.to('CycleSettings') },
      ...(bugs ? [{ icon: 'flag' as const, text: translations.report_bug, onPress: report }] : []),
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
          <FirstDay value={firstDay} onChange={(day) => this.setState({ firstDay: day })} />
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
            onPress={this.to('CycleInsights')}
          />
        }
        menu={this.menu}
      >
        <Standing settings={settings} day={step.day} toSettings={this.to('CycleSettings')} />
        <Noticed step={step} />
      </StepFrame>
    );
  }
}
export default observer(CycleTracker);

interface StandingProps {
  settings: CycleSettingsRecord;
  day: string;
  toSettings: () => void;
}

/** What comes next is said of today alone. There, a new period is entered, too, whether it was expected or not. */
const Standing = observer(({ settings, day, toSettings }: StandingProps) => {
  const { today } = GlobalStore;
  const lastPeriod = (
    <Card>
      <FirstDayRow day={dayIn(settings.start_date)!} onPress={toSettings} />
    </Card>
  );
  const known = cyclesOf(settings);
  if (isPregnantOn(day, records, settings, known)) return day === today ? lastPeriod : null;
  const cycle = findCycleAt(day, settings, known)!;
  const isExpected = !known.some(({ start_date }) => start_date === cycle.cycle_start_date);
  if (day !== today) {
    return (
      <Card padded>
        <CycleRing cycle={cycle} day={day} isExpected={isExpected} />
        <Estimate />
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
          note={standingText(today, settings, isExpected)}
        />
        <Estimate />
      </Card>
      <Card>
        {findUpcomingPhases(today, settings).map((coming) => (
          <Row
            key={coming.phase}
            icon={phaseLooks[coming.phase].icon}
            tracker="cycle"
            {...comingText(coming, daysBetween(today, coming.day))}
          />
        ))}
      </Card>
    </>
  );
});

/** Whoever reads of fertile days here may go by them. */
const Estimate = () => (
  <AppText type="note" style={{ textAlign: 'center' }}>
    {translations.cycle_estimate_note}
  </AppText>
);

/** What may go with a cycle besides the period. */
const pregnancy = 103;
const groups = [
  [8, 'factor_sex'],
  [15, 'factor_birth'],
  [pregnancy, 'factor_pregnancy'],
] as const;

interface GroupProps {
  step: CycleStep;
  id: Id;
  title: string;
}

/** One that few people need opens at a touch, and stands open where something of it was chosen. */
const Group = observer(({ step, id, title }: GroupProps) => {
  const factors = step.entries[0].factors ?? [];
  const [isOpen, setOpen] = useState(() => factors.some(({ category_id }) => category_id === id));
  return (
    <Card padded={isOpen}>
      {isOpen ? (
        <>
          <EntryFactors step={step} groupId={id} title={title} />
          {id === pregnancy && <ToConditions planId={step.planId} />}
        </>
      ) : (
        <Row name={title} expanded={false} onPress={() => setOpen(true)} />
      )}
    </Card>
  );
});

const Noticed = observer(({ step }: { step: CycleStep }) => (
  <>
    <Card padded>
      <EntryFactors step={step} groupId={4} title={translations.factor_period} />
      <FirstDayOffer planId={step.planId} day={step.day} factors={step.entries[0].factors} />
    </Card>
    <Card padded>
      <EntryNotes
        value={step.entries[0].notes}
        placeholder={translations.cycle_notes}
        onChange={(notes) => step.change(0, { notes })}
      />
    </Card>
    {groups.map(([id, title]) => (
      <Group key={id} step={step} id={id} title={translations[title]} />
    ))}
  </>
));
