import { notifications } from '@/platform/notifications';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';

const maxPending = 3;

/**
 * Schedules notifications for users who open the login or the sign-up but don't sign in. Does nothing after
 * they have deleted their account, or if three notifications are pending already.
 */
export async function scheduleReturnNudges(opened: 'login' | 'signUp'): Promise<void> {
  if (await readStored<boolean>('accountDeleted')) return;
  const isFirst = (await readStored<boolean>('firstLogin')) ?? true;
  const first = opened === 'login' ? 'firstLogin' : 'firstSignUp';
  if ((await notifications.pending()).length < maxPending)
    await GlobalStore.scheduleNudges(isFirst ? first : opened);
}

/**
 * Schedules the notifications for new users: to finish their care plan, to add a caregiver, and right
 * after the sign-up also to share the app.
 */
export async function schedulePlanNudges({ hasJustSignedUp }: { hasJustSignedUp: boolean }): Promise<void> {
  await GlobalStore.scheduleNudges(hasJustSignedUp ? 'finishPlanAfterStart' : 'finishPlan');
  await GlobalStore.scheduleNudges(hasJustSignedUp ? 'caregiverAfterStart' : 'caregiver');
  if (hasJustSignedUp) await GlobalStore.scheduleShareApp();
}
