import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { useTheme } from '@/components/look/theme';
import { Progress } from '@/components/pages/WizardPage';
import { hasGoals } from '@/domain/plans/goals';
import { hasAccount } from '@/domain/records/careTeam';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { usePutAway } from './usePutAway';
import type { Ways } from './ways';

interface Step {
  route: 'Check-In' | 'AddCaregiver' | 'MyGoals';
  emoji: string;
  name: TextKey;
  why: TextKey;
  isDone: () => boolean;
}

/** What is still to discover for somebody who has a plan. */
const steps: readonly Step[] = [
  {
    route: 'Check-In',
    emoji: '📝',
    name: 'checkin',
    why: 'today_why_checkin',
    isDone: () => GlobalStore.logDates.length > 0,
  },
  {
    route: 'AddCaregiver',
    emoji: '🤝',
    name: 'careteam',
    why: 'today_why_careteam',
    // A contact whose name was only typed follows nothing.
    isDone: () => GlobalStore.caregivers.some(hasAccount),
  },
  {
    route: 'MyGoals',
    emoji: '🎯',
    name: 'mygoals',
    why: 'today_why_goals',
    isDone: () => hasGoals(records),
  },
];

/** The first steps of a new person, below their day. It goes when nothing is left, or when they put it away. */
export const FirstSteps = observer(({ ways }: { ways: Ways }) => {
  const { space } = useTheme();
  const [isPutAway, putAway] = usePutAway('firstStepsClosed');
  const offered = steps.filter(({ route }) => ways.has(route));
  const open = offered.filter(({ isDone }) => !isDone());
  if (isPutAway || open.length === 0) return null;
  return (
    <>
      <Section
        title={translations.today_first_steps}
        action={{
          text: translations.close,
          label: `${translations.today_first_steps}: ${translations.close}`,
          onPress: putAway,
        }}
      />
      <Card>
        <View style={{ padding: space.l }}>
          {/* The plan was the first. */}
          <Progress page={1 + offered.length - open.length} total={1 + offered.length} />
        </View>
        {open.map(({ route, emoji, name, why }) => (
          <Row
            key={route}
            emoji={emoji}
            name={translations[name]}
            state={translations[why]}
            onPress={() => ways.navigation.navigate(route)}
          />
        ))}
      </Card>
    </>
  );
});
