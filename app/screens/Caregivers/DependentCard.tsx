import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button, ButtonRow } from '@/components/buttons/Button';
import { SmallButton } from '@/components/buttons/SmallButton';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { hasScreen } from '@/components/pages/hasScreen';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { showToast } from '@/components/sheets/Toast';
import type { Navigate } from '@/domain/catalogues/route';
import {
  dependentLabel,
  dependentName,
  inviteState,
  canSeePart,
  describeSharing,
} from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import {
  acceptInvitation,
  askForNewData,
  declineInvitation,
  isAcceptanceWaiting,
  lastSentText,
} from '@/store/careTeam';
import GlobalStore from '@/store/GlobalStore';
import { RowFooter } from './RowFooter';

interface DependentCardProps {
  dependent: CaregiverRecord;
  navigation: { navigate: Navigate };
  /** Called when the user presses a dependent whom they have declined. */
  onDeclined?: () => void;
}

/** The card of a dependent: with answers to a pending request, or with shortcuts to their reports. */
export const DependentCard = observer((props: DependentCardProps) => {
  const { dependent, onDeclined } = props;
  const state = inviteState(dependent);
  if (state === 'pending') return <PendingDependent dependent={dependent} />;
  if (state === 'approved') return <ApprovedDependent {...props} />;
  return (
    <Row
      tile={<PersonPicture person={dependent} />}
      name={dependentName(dependent)}
      nameLines={2}
      state={translations.you_declined}
      onPress={onDeclined}
    />
  );
});

/** Accepts the dependent's invitation and shows that it worked. */
export async function acceptWithToast(dependent: CaregiverRecord): Promise<void> {
  const { invite_accepted, Request_accepted } = translations;
  const isOnline = GlobalStore.isConnected;
  if (!(await storeOrRestore(acceptInvitation(dependent)))) return;
  const text = isOnline ? fill(invite_accepted, { name: dependentName(dependent) }) : Request_accepted;
  showToast(text, { staysOnScreen: true });
}

/** Declines the dependent's invitation and shows that it worked. */
async function declineWithToast(dependent: CaregiverRecord): Promise<void> {
  if (await storeOrRestore(declineInvitation(dependent))) showToast(translations.Request_rejected);
}

/** A dependent whose request the user hasn't answered yet, with buttons to accept and to decline. */
const PendingDependent = ({ dependent }: { dependent: CaregiverRecord }) => {
  const styles = useStyles();
  const name = dependentName(dependent);
  return (
    <View>
      <Row
        tile={<PersonPicture person={dependent} />}
        name={name}
        nameLines={2}
        state={dependentLabel(dependent)}
        detail={fill(translations.request_about, { what: describeSharing(dependent) })}
        whole
      />
      <View style={styles.answers}>
        <ButtonRow>
          <Button
            kind="quiet"
            text={translations.careteam_decline}
            label={`${translations.careteam_decline}: ${name}`}
            onPress={() => declineWithToast(dependent)}
            style={styles.answer}
          />
          <Button
            text={translations.careteam_accept}
            label={`${translations.careteam_accept}: ${name}`}
            onPress={() => acceptWithToast(dependent)}
            style={styles.answer}
          />
        </ButtonRow>
      </View>
    </View>
  );
};

const ApprovedDependent = observer(({ dependent, navigation }: DependentCardProps) => {
  const days = dependent.streaks?.curr_streak_count ?? 0;
  const isWaiting = isAcceptanceWaiting(dependent);
  // With a connection, the acceptance is sent within a moment.
  const waitingText = GlobalStore.isConnected ? undefined : translations.acceptance_waits;
  const shortcut = isWaiting ? undefined : findShortcut(dependent, navigation.navigate);
  return (
    <View>
      <Row
        tile={<PersonPicture person={dependent} />}
        name={dependentName(dependent)}
        nameLines={2}
        state={isWaiting ? waitingText : days > 0 ? `${plural('day_streak', days)} 🔥` : undefined}
        control={
          shortcut && <SmallButton {...shortcut} label={`${shortcut.text}: ${dependentName(dependent)}`} />
        }
        onPress={() => navigation.navigate('ViewCaregiver', { id: dependent.id, isDependent: true })}
      />
      {!isWaiting && canSeePart(dependent, 'reports') && <LastSync dependent={dependent} />}
    </View>
  );
});

/**
 * Returns the button that opens the dependent's reports, or their care plans if only these are shared.
 * Undefined if neither is.
 */
function findShortcut(dependent: CaregiverRecord, navigate: Navigate) {
  const { user_id } = dependent;
  if (canSeePart(dependent, 'reports') && hasScreen('MyReports')) {
    return { text: translations.profile_reports, onPress: () => void navigate('MyReports', { user_id }) };
  }
  if (!canSeePart(dependent, 'carePlans')) return undefined;
  return { text: translations.careplan, onPress: () => void navigate('CarePlans', { dependent: user_id }) };
}

/** When the dependent's phone was last synchronized, with a button to ask for new data. */
const LastSync = observer(({ dependent }: { dependent: CaregiverRecord }) => {
  const styles = useStyles();
  const [isAsking, setAsking] = useState(false);
  const time = lastSentText(dependent);
  /** Asks the dependent's phone for new data, and shows in a toast whether the request was sent. */
  const askDependentToSync = async () => {
    setAsking(true);
    const { isSent, text } = await askForNewData(dependent);
    setAsking(false);
    showToast(text, { kind: isSent ? 'done' : 'info' });
  };
  return (
    <RowFooter>
      <AppText type="note" style={styles.synced}>
        {time ? fill(translations.LastSync, { time }) : translations.never_synced}
      </AppText>
      <SmallButton
        icon="refresh"
        text={translations.careteam_sync}
        label={`${translations.careteam_sync}: ${dependentName(dependent)}`}
        busy={isAsking}
        onPress={() => void askDependentToSync()}
      />
    </RowFooter>
  );
});

const useStyles = themedStyles(({ space }) => ({
  answers: { paddingHorizontal: space.l, paddingBottom: space.l },
  answer: { flex: 1 },
  synced: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
}));
