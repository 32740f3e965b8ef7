import * as BackgroundTask from 'expo-background-task';
import * as TaskManager from 'expo-task-manager';

const taskName = 'wake-up';
/** In minutes. The system chooses the actual time, and may skip a day. */
const interval = 12 * 60;

/**
 * Runs `work` in the background from time to time, even if the app is closed. Call it in the entry module:
 * the system may load the app without a screen.
 */
export function onWakeUp(work: () => Promise<void>): void {
  TaskManager.defineTask(taskName, async () => {
    try {
      await work();
      return BackgroundTask.BackgroundTaskResult.Success;
    } catch {
      return BackgroundTask.BackgroundTaskResult.Failed;
    }
  });
  // Fails if the user has switched off background activity.
  BackgroundTask.registerTaskAsync(taskName, { minimumInterval: interval }).catch(() => undefined);
}
