import { showToast } from '@/components/sheets/Toast';
import type { Intent } from '@/domain/waysIn/intentTargets';
import { appState } from '@/platform/appState';
import { links } from '@/platform/links';
import { notifications } from '@/platform/notifications';
import type { NotificationPress } from '@/platform/notifications.types';
import { pushMessages } from '@/platform/pushMessages';
import type { PushMessage } from '@/platform/pushMessages.types';
import { quickActions } from '@/platform/quickActions';
import { systemSearch } from '@/platform/systemSearch';
import { voiceShortcuts, type VoiceShortcut } from '@/platform/voiceShortcuts';
import { reportError } from '@/services/analytics';
import { sendDueNow } from '@/services/sendSoon';
import GlobalStore from '@/store/GlobalStore';
import { findScreenAt } from './addresses';
import { sendForCareTeam, refreshCareTeam } from './careTeam';
import { openTarget, handleIntent } from './intents';

/** Opens the target of a link. In a browser, does nothing if its address has already opened a screen. */
const handleLink = (link: string): void => {
  if (!findScreenAt(links.address() ?? '-')) handleIntent({ source: 'link', key: link });
};

/** Returns a handler for sources that only send a key. */
const handleKeyFrom = (source: Intent['source']) => (key: string) => handleIntent({ source, key });

/** Opens the target of a Siri shortcut. */
function handleShortcut({ userInfo }: VoiceShortcut): void {
  handleIntent({ source: 'shortcut', key: userInfo.navigate, planId: parsePlanId(userInfo.siriData) });
}

/** Returns the plan's id from the data of a Siri shortcut. */
function parsePlanId(text: string | undefined): number | undefined {
  try {
    return JSON.parse(text ?? '')?.id;
  } catch {
    return undefined;
  }
}

/**
 * Called when the user presses a notification or one of its buttons. Saves the answer to the reminder,
 * and opens what the notification is about. In the background, also sends the answer at once.
 */
async function handleNotificationPress(press: NotificationPress): Promise<void> {
  openTarget(await GlobalStore.answerPress(press, showToast));
  if (appState.current() === 'background') await sendDueNow();
}

const handlePushPress = async (message: PushMessage): Promise<void> =>
  openTarget(await GlobalStore.openNotification(message));

/**
 * Handles a push message that arrives while the app is open. Fetches or sends in the background. Only
 * pressing the notification opens a screen.
 */
function handlePush({ data }: PushMessage): void {
  if (data.subtype === 'caregiver') void refreshCareTeam().catch(reportError);
  if (data.subtype === 'caregiver/force_sync')
    void sendForCareTeam({ showSpinner: false }).catch(reportError);
}

/**
 * Listens to everything that can start the app or reach the running one: links, shortcuts, search results,
 * notifications and push messages. Call it once, after the journal is loaded.
 */
export async function listenToStartSources(): Promise<void> {
  const listeners = [
    listenToSource(links.takeLaunchLink, links.onOpened, handleLink),
    listenToSource(quickActions.takeLaunchAction, quickActions.onPress, handleKeyFrom('quickAction')),
    listenToSource(systemSearch.launchedBy, systemSearch.onOpened, handleKeyFrom('search')),
    listenToSource(voiceShortcuts.launchedBy, voiceShortcuts.onInvoked, handleShortcut),
    listenToSource(notifications.takeLaunchPress, notifications.onPress, handleNotificationPress),
    listenToSource(pushMessages.takeLaunchPress, pushMessages.onOpened, handlePushPress),
  ];
  pushMessages.onMessage(handlePush);
  await Promise.all(listeners);
}

/** Handles the item that has started the app, and all later ones. */
async function listenToSource<Item>(
  takeLaunchItem: () => Promise<Item | null>,
  listen: (listener: (item: Item) => void | Promise<void>) => () => void,
  handleItem: (item: Item) => void | Promise<void>,
): Promise<void> {
  const handleSafely = async (item: Item) => {
    try {
      await handleItem(item);
    } catch (error) {
      reportError(error);
    }
  };
  listen(handleSafely);
  const first = await takeLaunchItem().catch(() => null);
  if (first) await handleSafely(first);
}
