import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { TextButton } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import type { IconName } from '@/components/look/Icon';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { Question } from '@/components/sheets/Question';
import { showToast } from '@/components/sheets/Toast';
import { dependentName, canSeePart, type SharedPart } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { relativeTimeText } from '@/i18n/relativeTimes';
import {
  askForNewData,
  lastNudge,
  lastSentText,
  nudge,
  stopCaring,
  type RequestOutcome,
} from '@/store/careTeam';
import { MemberHead } from './MemberHead';
import { openPublicPage } from './ways';

interface DependentPageProps {
  member: CaregiverRecord;
  navigation: Navigation;
  /** Stores that the person looks after them no more, and closes the page. */
  partWith: (write: () => Promise<void>) => Promise<void>;
}

/** Somebody whom the person looks after: how they are doing, and what can be done for them. */
export const DependentPage = observer(({ member, navigation, partWith }: DependentPageProps) => {
  const [isAsking, setAsking] = useState(false);
  const name = dependentName(member);
  const streak = Number(member.streaks?.curr_streak_count ?? 0);
  return (
    <Screen back title={translations.dependent_title}>
      <MemberHead
        picture={<PersonPicture person={member} size={96} />}
        name={name}
        about={[streak > 0 ? `🔥 ${plural('day_streak', streak)}` : '']}
      />
      <Shared member={member} navigation={navigation} />
      <Wishes member={member} />
      <TextButton color="danger" text={translations.profile_withdraw} onPress={() => setAsking(true)} />
      <Question
        isDanger
        visible={isAsking}
        title={fill(translations.delete_dependent, { name })}
        text={fill(translations.sure_delete_this_user, { name })}
        yes={translations.careteam_stop}
        onYes={() => partWith(() => stopCaring(member))}
        onClose={() => setAsking(false)}
      />
    </Screen>
  );
});

/** What they have, whether they share it or not. The service has the last word: it is asked when a row is opened. */
const Shared = observer(({ member, navigation }: Omit<DependentPageProps, 'partWith'>) => {
  const { user_id } = member;
  const name = dependentName(member);
  const row = (part: SharedPart, icon: IconName, title: string, onPress: () => void) => {
    const isShared = canSeePart(member, part);
    return (
      <Row
        icon={isShared ? icon : 'lock'}
        name={title}
        state={isShared ? undefined : fill(translations.not_shared_with_you, { name })}
        onPress={onPress}
      />
    );
  };
  return (
    <Card>
      {hasScreen('MyReports') &&
        row('reports', 'chart', translations.profile_reports, () =>
          navigation.navigate('MyReports', { user_id }),
        )}
      {row('carePlans', 'plan', translations.careplan, () =>
        navigation.navigate('CarePlans', { dependent: user_id }),
      )}
      {row('carePlans', 'bookmark', translations.profile_bookmarks, () =>
        navigation.navigate('DrugSupplements', { dependent: user_id }),
      )}
      {hasScreen('ConditionsSettingsScreen') &&
        row('carePlans', 'pulse', translations.myconditions, () =>
          navigation.navigate('ConditionsSettingsScreen', { dependent: user_id }),
        )}
      {hasScreen('Appointments') &&
        row('carePlans', 'calendar', translations.myappointments, () =>
          navigation.navigate('Appointments', { dependent: user_id }),
        )}
      <Row
        icon="globe"
        name={translations.profile_public_page}
        state={translations.public_page_text}
        onPress={() => void openPublicPage(member)}
      />
    </Card>
  );
});

const Wishes = observer(({ member }: { member: CaregiverRecord }) => {
  const [nudged, setNudged] = useState<Date>();
  const [busy, setBusy] = useState(false);
  const readNudge = () => lastNudge(member).then(setNudged);
  useEffect(() => {
    void lastNudge(member).then(setNudged);
  }, [member]);
  const wish = (ask: (member: CaregiverRecord) => Promise<RequestOutcome>) => async () => {
    if (busy) return;
    setBusy(true);
    const { isSent, text } = await ask(member);
    setBusy(false);
    showToast(text, { kind: isSent ? 'done' : 'info' });
    await readNudge();
  };
  const time = lastSentText(member);
  return (
    <>
      <Section title={translations.careteam_ask} />
      <Card>
        <Row
          icon="bell"
          name={translations.nudge}
          state={
            nudged
              ? fill(translations.last_nudge, { time: relativeTimeText(nudged) })
              : translations.nudge_text
          }
          disabled={busy}
          onPress={wish(nudge)}
        />
        <Row
          icon="refresh"
          name={translations.request_sync}
          state={time && fill(translations.LastSync, { time })}
          disabled={busy}
          onPress={wish(askForNewData)}
        />
      </Card>
    </>
  );
});
