import { notifications } from '@/platform/notifications';
import { pushMessages } from '@/platform/pushMessages';
import GlobalStore from '@/store/GlobalStore';
import { forceSync } from './careTeam';
import { loadJournal, startStore } from './startApp';

/**
 * What the phone wakes the app for without showing it: the care team wants the latest, or a reminder was answered on
 * its notification. To be called while the entry module loads, since no screen may ever come.
 */
export function workInBackground(): void {
  pushMessages.handleInBackground(async ({ data }) => {
    if (data.subtype !== 'caregiver/force_sync') return;
    await loadJournal();
    await forceSync({ showSpinner: false });
  });
  notifications.handleInBackground(async (press) => {
    // Answering changes what is announced next, which rests on the person's choices.
    await startStore();
    await GlobalStore.answerPress(press);
  });
}
