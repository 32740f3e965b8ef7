import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { useTheme } from '@/components/look/theme';
import { Progress } from '@/components/pages/WizardPage';
import { itemRoute } from '@/components/planItem/itemScreens';
import type { Route } from '@/domain/catalogues/route';
import { isScheduleKnown } from '@/domain/checkIn/newUsualDose';
import { isOver } from '@/domain/planItems/itemFacts';
import { itemName } from '@/domain/planItems/itemWords';
import { listedItems } from '@/domain/planItems/listedItems';
import { hasAnyGoal } from '@/domain/plans/goals';
import { planName } from '@/domain/plans/planList';
import { hasAccount } from '@/domain/records/careTeam';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { useDismissed } from './useDismissed';
import type { AvailableScreens } from './AvailableScreens';

interface Step {
  route: 'Check-In' | 'AddCaregiver' | 'MyGoals';
  emoji: string;
  name: TextKey;
  reason: TextKey;
  isDone: () => boolean;
}

/** What a new user should try after creating a plan. */
const firstSteps: readonly Step[] = [
  {
    route: 'Check-In',
    emoji: '📝',
    name: 'checkin',
    reason: 'today_why_checkin',
    isDone: () => GlobalStore.logDates.length > 0,
  },
  {
    route: 'AddCaregiver',
    emoji: '🤝',
    name: 'careteam',
    reason: 'today_why_careteam',
    // Contacts without an account can't follow the journal.
    isDone: () => GlobalStore.caregivers.some(hasAccount),
  },
  {
    route: 'MyGoals',
    emoji: '🎯',
    name: 'mygoals',
    reason: 'today_why_goals',
    isDone: () => hasAnyGoal(records),
  },
];

/**
 * Returns a medication without a reminder, such as one that was typed in the check-in, and the page to add one. Returns
 * undefined as soon as any medication has a reminder or is taken as needed: the user then knows the way.
 */
function findMedicationStep(): { name: string; route: Route } | undefined {
  const medications = GlobalStore.responses.planlist.flatMap((plan) =>
    listedItems(records, 'medication', plan.key).map((item) => ({ plan, item })),
  );
  const current = medications.find(({ item }) => !isOver(item));
  if (!current || medications.some(({ item }) => isScheduleKnown(item))) return undefined;
  const { plan, item } = current;
  const route = itemRoute('medication', plan.key, item, planName(plan), { forReminder: true });
  return { name: itemName(item), route };
}

/** The list "First steps" below the day's reminders, until all steps are done or the user closes it. */
export const FirstSteps = observer(({ screens }: { screens: AvailableScreens }) => {
  const { space } = useTheme();
  const [isDismissed, dismiss] = useDismissed('firstStepsClosed');
  const availableSteps = firstSteps.filter(({ route }) => screens.has(route));
  const openSteps = availableSteps.filter(({ isDone }) => !isDone());
  const medicationStep = findMedicationStep();
  if (isDismissed || (openSteps.length === 0 && !medicationStep)) return null;
  // Creating the plan was the first step, unless its medication still needs a reminder.
  const doneCount = (medicationStep ? 0 : 1) + availableSteps.length - openSteps.length;
  return (
    <>
      <Section
        title={translations.today_first_steps}
        action={{
          text: translations.close,
          label: `${translations.today_first_steps}: ${translations.close}`,
          onPress: dismiss,
        }}
      />
      <Card>
        <View style={{ padding: space.l }}>
          <Progress page={Math.max(1, doneCount)} total={1 + availableSteps.length} />
        </View>
        {medicationStep && (
          <Row
            emoji="💊"
            name={medicationStep.name}
            state={translations.noti_txt}
            onPress={() => {
              const { name, params } = medicationStep.route;
              screens.navigation.navigate(name, params);
            }}
          />
        )}
        {openSteps.map(({ route, emoji, name, reason }) => (
          <Row
            key={route}
            emoji={emoji}
            name={translations[name]}
            state={translations[reason]}
            onPress={() => {
              // A contact who can't follow along yet is invited from the care team, and not added twice.
              const hasContacts = route === 'AddCaregiver' && GlobalStore.caregivers.length > 0;
              screens.navigation.navigate(hasContacts ? 'Caregivers' : route);
            }}
          />
        ))}
      </Card>
    </>
  );
});
