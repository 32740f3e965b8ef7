/*
 * Puts a card for each approved dependent in the global store below a heading with a link to the
 * `Caregivers` screen. The cards get `navigation` to open pages themselves.
 */
import { observer } from 'mobx-react';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import type { Navigate } from '@/domain/catalogues/route';
import { approvedMembers } from '@/domain/records/careTeam';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { DependentCard } from './DependentCard';

/** How those are whom the person looks after, below their own day. */
export const TodayPeople = observer(({ navigation }: { navigation: { navigate: Navigate } }) => {
  const people = approvedMembers(GlobalStore.dependents);
  // Both conditions must hold for anything to show: `today_dependent` is set, and at least one
  // person is left after filtering.
  if (!GlobalStore.today_dependent || people.length === 0) return null;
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
        {people.map((one) => (
          <DependentCard key={one.id} dependent={one} navigation={navigation} />
        ))}
      </Card>
    </>
  );
});
