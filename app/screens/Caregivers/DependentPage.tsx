/*
 * Shows one dependent to the user who looks after them: a header, rows that lead to the parts of
 * their journal, two requests, and the way to stop caring. The member comes in as a prop and is
 * handed down to each section. Navigation goes out through `navigation.navigate`, while ending the
 * role goes through `endAndClose`, which the caller supplies. Each request runs in `RequestRows`,
 * which keeps its own busy flag and nudge time, so the rest of the page holds no request state.
 */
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
  nudgeMember,
  stopCaring,
  type RequestOutcome,
} from '@/store/careTeam';
import { MemberHeader } from './MemberHeader';
import { openPublicPage } from './memberActions';

interface DependentPageProps {
  member: CaregiverRecord;
  navigation: Navigation;
  /** Runs `write`, which ends the user's role as a caregiver, and closes the page. */
  endAndClose: (write: () => Promise<void>) => Promise<void>;
}

/** The page of a dependent: what they share, and requests to them. */
export const DependentPage = observer(({ member, navigation, endAndClose }: DependentPageProps) => {
  // Pressing the withdraw button only opens the question. `stopCaring` is wrapped in a function,
  // so nothing is written until the user says yes and `endAndClose` runs it.
  const [asksToStop, setAsksToStop] = useState(false);
  const name = dependentName(member);
  // A dependent without streaks counts as 0. The header then gets an empty string, which
  // `MemberHeader` filters out, so no line appears. With a count of 5, the line is the flame
  // followed by the plural text for 5.
  const streak = Number(member.streaks?.curr_streak_count ?? 0);
  return (
    <Screen back title={translations.dependent_title}>
      <MemberHeader
        picture={<PersonPicture person={member} size={96} />}
        name={name}
        details={[streak > 0 ? `🔥 ${plural('day_streak', streak)}` : '']}
      />
      <SharedParts member={member} navigation={navigation} />
      <RequestRows member={member} />
      <TextButton color="danger" text={translations.profile_withdraw} onPress={() => setAsksToStop(true)} />
      <Question
        isDanger
        visible={asksToStop}
        title={fill(translations.delete_dependent, { name })}
        text={fill(translations.sure_delete_this_user, { name })}
        yes={translations.careteam_stop}
        onYes={() => endAndClose(() => stopCaring(member))}
        onClose={() => setAsksToStop(false)}
      />
    </Screen>
  );
});

/**
 * The parts of the dependent's journal. Parts that aren't shared are listed, too, because the
 * permissions may have changed: the service checks them when a row is opened.
 */
const SharedParts = observer(({ member, navigation }: Omit<DependentPageProps, 'endAndClose'>) => {
  // The target screens name this id differently: `MyReports` takes it as `user_id`, the others as
  // `dependent`. Keep the key that belongs to each screen when adding or changing a row.
  const { user_id } = member;
  const name = dependentName(member);
  /** Renders the row of a part. Parts that aren't shared have a lock, and can be pressed, too. */
  const renderPart = (part: SharedPart, icon: IconName, title: string, onPress: () => void) => {
    // Sharing decides only the icon and the state text. The press handler stays the same either
    // way.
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
  // The care plan, bookmarks, conditions and appointments rows all depend on the one part
  // `carePlans`, so they lock and unlock together. Rows wrapped in `hasScreen` are left out
  // entirely if the app lacks that screen. The public page row has no lock, as it doesn't look at
  // the sharing.
  return (
    <Card>
      {hasScreen('MyReports') &&
        renderPart('reports', 'chart', translations.profile_reports, () =>
          navigation.navigate('MyReports', { user_id }),
        )}
      {renderPart('carePlans', 'plan', translations.careplan, () =>
        navigation.navigate('CarePlans', { dependent: user_id }),
      )}
      {renderPart('carePlans', 'bookmark', translations.profile_bookmarks, () =>
        navigation.navigate('DrugSupplements', { dependent: user_id }),
      )}
      {hasScreen('ConditionsSettingsScreen') &&
        renderPart('carePlans', 'pulse', translations.myconditions, () =>
          navigation.navigate('ConditionsSettingsScreen', { dependent: user_id }),
        )}
      {hasScreen('Appointments') &&
        renderPart('carePlans', 'calendar', translations.myappointments, () =>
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

/**
 * Offers the nudge and the request for new data. Both rows share one busy flag, so while one
 * request is on its way the other row is disabled, too.
 */
const RequestRows = observer(({ member }: { member: CaregiverRecord }) => {
  // Undefined until `lastNudge` has delivered a time. Meanwhile the row shows the general nudge
  // text.
  const [lastNudgeTime, setLastNudgeTime] = useState<Date>();
  const [busy, setBusy] = useState(false);
  const readNudge = () => lastNudge(member).then(setLastNudgeTime);
  // Reads the nudge time on opening, and again whenever the page gets another member object.
  useEffect(() => {
    void lastNudge(member).then(setLastNudgeTime);
  }, [member]);
  /** Returns a handler that sends a request to the dependent, and shows its outcome in a toast. */
  const createRequestHandler =
    (sendRequest: (member: CaregiverRecord) => Promise<RequestOutcome>) => async () => {
      if (busy) return;
      setBusy(true);
      const { isSent, text } = await sendRequest(member);
      // The rows are released as soon as the request has an outcome, before the nudge time is read
      // again.
      setBusy(false);
      showToast(text, { kind: isSent ? 'done' : 'info' });
      // Without this, a nudge just sent would leave the old time in the row, because the effect
      // runs only for a changed member.
      await readNudge();
    };
  // If there is no time, the row gets no text about the last synchronization.
  const time = lastSentText(member);
  return (
    <>
      <Section title={translations.careteam_ask} />
      <Card>
        <Row
          icon="bell"
          name={translations.nudge}
          state={
            lastNudgeTime
              ? fill(translations.last_nudge, { time: relativeTimeText(lastNudgeTime) })
              : translations.nudge_text
          }
          disabled={busy}
          onPress={createRequestHandler(nudgeMember)}
        />
        <Row
          icon="refresh"
          name={translations.request_sync}
          state={time && fill(translations.LastSync, { time })}
          disabled={busy}
          onPress={createRequestHandler(askForNewData)}
        />
      </Card>
    </>
  );
});
