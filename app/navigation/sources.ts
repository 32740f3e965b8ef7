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
import { sendNow } from '@/services/sendSoon';
import GlobalStore from '@/store/GlobalStore';
import { placeAt } from './addresses';
import { forceSync, refreshForCareTeam } from './careTeam';
import { openTarget, routeIntent } from './intents';

/** A browser has opened the app's own addresses already. */
const followLink = (link: string): void => {
  if (!placeAt(links.address() ?? '-')) routeIntent({ source: 'link', key: link });
};

const bySource = (source: Intent['source']) => (key: string) => routeIntent({ source, key });

function followShortcut({ userInfo }: VoiceShortcut): void {
  routeIntent({ source: 'shortcut', key: userInfo.navigate, planId: planIn(userInfo.siriData) });
}

function planIn(text: string | undefined): number | undefined {
  try {
    return JSON.parse(text ?? '')?.id;
  } catch {
    return undefined;
  }
}

async function followPress(press: NotificationPress): Promise<void> {
  openTarget(await GlobalStore.answerPress(press));
  if (appState.current() === 'background') await sendNow();
}

const followPush = async (message: PushMessage): Promise<void> =>
  openTarget(await GlobalStore.openNotification(message));

/** What the care team sends while somebody uses the app is done beside what they do: only their press leads anywhere. */
function takePush({ data }: PushMessage): void {
  if (data.subtype === 'caregiver') void refreshForCareTeam().catch(reportError);
  if (data.subtype === 'caregiver/force_sync') void forceSync({ showSpinner: false }).catch(reportError);
}

/** One road for all that can start the app, or call it while it runs. To be built once, when the journal is here. */
export async function listenToSources(): Promise<void> {
  const roads = [
    road(links.launchedBy, links.onOpened, followLink),
    road(quickActions.launchedBy, quickActions.onPress, bySource('quickAction')),
    road(systemSearch.launchedBy, systemSearch.onOpened, bySource('search')),
    road(voiceShortcuts.launchedBy, voiceShortcuts.onInvoked, followShortcut),
    road(notifications.launchedBy, notifications.onPress, followPress),
    road(pushMessages.launchedBy, pushMessages.onOpened, followPush),
  ];
  pushMessages.onMessage(takePush);
  await Promise.all(roads);
}

async function road<Item>(
  launchedBy: () => Promise<Item | null>,
  listen: (listener: (item: Item) => void | Promise<void>) => () => void,
  follow: (item: Item) => void | Promise<void>,
): Promise<void> {
  const goOn = async (item: Item) => {
    try {
      await follow(item);
    } catch (error) {
      reportError(error);
    }
  };
  listen(goOn);
  const first = await launchedBy().catch(() => null);
  if (first) await goOn(first);
}
