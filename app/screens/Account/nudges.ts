import { notifications } from '@/platform/notifications';
import { accountDeletedKey } from '@/store/account';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';

const enough = 3;

/** Calls back who opens the login or the sign-up and leaves it at that, unless they have deleted their account. */
export async function nudgeToComeBack(opened: 'login' | 'signUp'): Promise<void> {
  if (await readStored<boolean>(accountDeletedKey)) return;
  const isFirst = (await readStored<boolean>('firstLogin')) ?? true;
  const first = opened === 'login' ? 'firstLogin' : 'firstSignUp';
  if ((await notifications.pending()).length < enough)
    await GlobalStore.scheduleNudges(isFirst ? first : opened);
}

/** Calls back a new person who leaves before they have a care plan. */
export async function nudgeToGoOn({ hasJustSignedUp }: { hasJustSignedUp: boolean }): Promise<void> {
  await GlobalStore.scheduleNudges(hasJustSignedUp ? 'finishPlanAfterStart' : 'finishPlan');
  await GlobalStore.scheduleNudges(hasJustSignedUp ? 'caregiverAfterStart' : 'caregiver');
  if (hasJustSignedUp) await GlobalStore.scheduleShareApp();
}
