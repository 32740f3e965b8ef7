import * as BackgroundTask from 'expo-background-task';
import * as TaskManager from 'expo-task-manager';

const taskName = 'wake-up';
/** Minutes. The system decides the moment, and may let a day pass. */
const every = 12 * 60;

/**
 * Lets the system wake the app now and then though nobody opens it. To be called while the entry module loads: a
 * woken app may never have a screen.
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
  // Refused where the person has switched off work in the background.
  BackgroundTask.registerTaskAsync(taskName, { minimumInterval: every }).catch(() => undefined);
}
