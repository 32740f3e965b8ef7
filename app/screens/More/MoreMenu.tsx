import { observer } from 'mobx-react';
import { Component } from 'react';
import { Avatar } from '@/components/pictures/Avatar';
import { Card } from '@/components/look/Card';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { recordPages } from '@/components/records/recordPages';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { countPending } from '@/domain/records/careTeam';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** The menu of everything that is not needed every day. An entry appears when its screen exists. */
class MoreMenu extends Component<{ navigation: Navigation }> {
  render() {
    const { navigation } = this.props;
    return (
      <Screen tab title={translations.more}>
        <Card>
          <Row
            tile={
              <Avatar
                picture={GlobalStore.userAvatar}
                userId={GlobalStore.user_id}
                userName={GlobalStore.user_name}
              />
            }
            name={GlobalStore.user_name || translations.account}
            state={GlobalStore.user_email}
            onPress={() => navigation.navigate('accountSetting')}
          />
        </Card>
        {hasScreen('ManageReminder') && (
          <Card>
            <Row
              emoji="⏰"
              name={translations.myreminder}
              onPress={() => navigation.navigate('ManageReminder')}
            />
          </Card>
        )}
        <CareTeam navigation={navigation} />
        <HealthRecords navigation={navigation} />
        {hasScreen('Questionnaire') && !hasScreen('PathwaysHub') && (
          <Card>
            <Row
              emoji="📋"
              name={translations.assesment}
              onPress={() => navigation.navigate('Questionnaire', { isNormal: true })}
            />
          </Card>
        )}
        {GlobalStore.showExerciseLibrary && hasScreen('ExerciseLibrary') && (
          <Card>
            <Row
              emoji="🏋️"
              name={translations.exerciselibrary}
              onPress={() => navigation.navigate('ExerciseLibrary')}
            />
          </Card>
        )}
        <Card>
          <Row
            emoji="📚"
            name={translations.medical_library}
            onPress={() => navigation.navigate('DrugSupplements')}
          />
          <Row emoji="⚕️" name={translations.mypharmacy} onPress={() => navigation.navigate('Pharmacy')} />
        </Card>
        <Card>
          <Row emoji="⚙️" name={translations.settings} onPress={() => navigation.navigate('userSettings')} />
        </Card>
      </Screen>
    );
  }
}

/** What the person keeps apart from plans and logs. */
const HealthRecords = observer(({ navigation }: { navigation: Navigation }) => {
  const pages = Object.values(recordPages).filter(({ route }) => hasScreen(route));
  if (pages.length === 0) return null;
  return (
    <Card>
      {pages.map(({ route, title, emoji }) => (
        <Row
          key={route}
          emoji={emoji}
          name={translations[title]}
          onPress={() => navigation.navigate(route)}
        />
      ))}
    </Card>
  );
});

/** With the number of those who wait for an answer, be it the person's or somebody else's. */
const CareTeam = observer(({ navigation }: { navigation: Navigation }) => {
  const count = countPending([...GlobalStore.caregivers, ...GlobalStore.dependents]);
  return (
    <Card>
      <Row
        emoji="👪"
        name={translations.careteam}
        state={count > 0 ? plural('careteam_waiting', count) : undefined}
        badge={count || undefined}
        badgeTone="danger"
        onPress={() => navigation.navigate('Caregivers')}
      />
    </Card>
  );
});

export default observer(MoreMenu);
