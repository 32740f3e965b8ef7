/*
 * Lists the approved dependents from the global store as cards, under a heading that leads to the
 * care team. As an observer, it renders again when the store values it reads change.
 */
import { observer } from 'mobx-react';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import type { Navigate } from '@/domain/catalogues/route';
import { approvedMembers } from '@/domain/records/careTeam';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { DependentCard } from './DependentCard';

/** The people whom the user looks after, with their streaks. Shown below the user's own day. */
export const TodayDependents = observer(({ navigation }: { navigation: { navigate: Navigate } }) => {
  const dependents = approvedMembers(GlobalStore.dependents);
  // Either the `today_dependent` setting being off or an empty list hides the whole section, so
  // the heading never stands alone.
  if (!GlobalStore.today_dependent || dependents.length === 0) return null;
  return (
    <>
      <Section
        title={translations.dependents}
        action={{
          text: translations.careteam,
          onPress: () => void navigation.navigate('Caregivers', { showDependent: true }),
        }}
      />
      <Card>
        {dependents.map((dependent) => (
          <DependentCard key={dependent.id} dependent={dependent} navigation={navigation} />
        ))}
      </Card>
    </>
  );
});
