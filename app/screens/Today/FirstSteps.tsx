import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { useTheme } from '@/components/look/theme';
import { Progress } from '@/components/pages/WizardPage';
import { hasAnyGoal } from '@/domain/plans/goals';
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

/** The list "First steps" below the day's reminders, until all steps are done or the user closes it. */
export const FirstSteps = observer(({ screens }: { screens: AvailableScreens }) => {
  const { space } = useTheme();
  const [isDismissed, dismiss] = useDismissed('firstStepsClosed');
  const availableSteps = firstSteps.filter(({ route }) => screens.has(route));
  const openSteps = availableSteps.filter(({ isDone }) => !isDone());
  if (isDismissed || openSteps.length === 0) return null;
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
          {/* Creating the plan was the first step. */}
          <Progress page={1 + availableSteps.length - openSteps.length} total={1 + availableSteps.length} />
        </View>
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
