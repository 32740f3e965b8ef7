import { CommonActions, StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { toTab, type StackNavigation } from '../pages/navigation';
import type { Mistakes } from '../fields/mistakes';
import { hasScreen } from '../pages/hasScreen';
import { showToast } from '../sheets/Toast';
import type { TabRoute } from '@/domain/catalogues/route';
import type { Clash } from '@/domain/checkIn/mergeCheckIns';
import { findAdjacentStep, stepRoute, type CheckInStep } from '@/domain/checkIn/steps';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import { switchTrackerOn } from '@/store/openTracker';
import { postCheckIn, tabAfterSaving } from './postCheckIn';
import type { TrackerStep } from './TrackerStep';

const clashOf = (step: TrackerStep<any>) => GlobalStore.checkIn.clashWith(step.checkIn.state);

/** How long the check-in takes to open, in milliseconds. */
const checkInOpeningTime = 300;

/** Reminds the user to save, on the screen with the save button. */
const remindToSave = () => {
  if (GlobalStore.currentScreen !== 'Check-In') return;
  showToast(translations.post_checkin_save, { kind: 'info', staysOnScreen: true });
};

/** A new object each time: React Navigation ignores parameters that it has already seen. */
const toCheckIn = () => toTab({ screen: 'Check-In' });

const remindersScreen = 'NotificationHandler';
const backToReminders = StackActions.popTo(remindersScreen);

export interface StepActions {
  /** Leaves the step as the back button does. */
  leave(): void;
  /** Goes to the previous (-1) or next step (1), or to the check-in if there is none. */
  goToNeighbour(direction: 1 | -1): void;
  findNeighbour(direction: 1 | -1): CheckInStep | undefined;
  /** Saves the check-in and goes on. */
  post(): unknown;
  /**
   * Why the entry can't join the open check-in: see `ClashQuestion`. Set while the app asks what to do
   * with the entry, otherwise null.
   */
  clash: Clash | null;
  /** Closes the question about the clash and stays in the step. */
  stay(): void;
  /** Discards the entries of this step, but not the open check-in, and leaves. */
  discardAndLeave(): void;
}

/** A navigation that waits until the user has answered what to do with the entry. */
interface PendingNavigation {
  clash: Clash;
  resume(): void;
}

/**
 * Returns how the user can leave a step. All ways lead to the check-in and keep the entries, including the
 * phone's back button. Only if a step was opened on its own, or with a saved log, and nothing was changed, it
 * returns to where it was opened.
 */
export function useStepNavigation(
  step: TrackerStep<any>,
  losses: Pick<Mistakes, 'isEmpty' | 'showFirstOnce'>,
): StepActions {
  const navigation = useNavigation<StackNavigation>();
  const [pending, setPending] = useState<PendingNavigation | null>(null);
  // True if the step was opened on its own and is untouched: leaving it leads back to where it was opened.
  const returnsToOrigin = () => step.isStandalone && step.isUntouched && navigation.canGoBack();
  /** True if the step was opened from a notification with several reminders, and some are still open. */
  const hasOpenReminders = () =>
    GlobalStore.leftToAnswer.length > 0 &&
    navigation.getState().routes.some(({ name }) => name === remindersScreen);
  const actions: StepActions = {
    leave: () =>
      navigation.dispatch(returnsToOrigin() ? CommonActions.goBack() : toTab({ screen: step.backTab })),
    findNeighbour: (direction) =>
      findAdjacentStep(GlobalStore.stepsOfCheckIn(hasScreen), step.step.kind, direction),
    /** Opens the next (1) or previous step (-1), or the check-in if there is none. */
    goToNeighbour(direction) {
      haptics.press();
      const next = actions.findNeighbour(direction);
      if (!next) return navigation.dispatch(toCheckIn());
      const { name, params } = stepRoute(next, 0, step.planId);
      // Replaces the screen, so that "back" leads to the check-in from every step.
      navigation.replace(name, params);
    },
    /**
     * Saves the check-in. Then returns to the reminders that are still open, or opens the tab after saving.
     */
    post() {
      if (step.isStandalone) switchTrackerOn(step.step.kind);
      const goTo = (tab: TabRoute) => void navigation.dispatch(toTab(tab));
      return postCheckIn(goTo, step.checkIn, (posted) =>
        hasOpenReminders() ? navigation.dispatch(backToReminders) : goTo(tabAfterSaving(posted)),
      );
    },
    clash: pending?.clash ?? null,
    stay: () => setPending(null),
    /** Discards the entries of this step, and continues the navigation that was interrupted to ask. */
    discardAndLeave() {
      step.checkIn.discard();
      pending?.resume();
    },
  };

  /**
   * Moves the entries of a separately opened step into the open check-in, and reminds the user to save
   * that.
   */
  const moveToOpenCheckIn = () => {
    // After signing out, the next check-in belongs to another user.
    if (GlobalStore.user_id === '') return;
    // The open check-in may still contain entries that were stored in the background.
    if (!step.hasContent) return void GlobalStore.checkIn.persist();
    switchTrackerOn(step.step.kind);
    GlobalStore.checkIn.takeEntriesFrom(step.checkIn);
    setTimeout(remindToSave, checkInOpeningTime);
  };
  usePreventRemove(step.isStandalone || !losses.isEmpty, ({ data: { action } }) => {
    // Below another screen, the user can't see the loss. Saving there would seem to fail.
    const canShowLosses = GlobalStore.user_id !== '' && navigation.isFocused();
    if (canShowLosses && losses.showFirstOnce()) return;
    if (!step.isStandalone) return navigation.dispatch(action);
    if (step.isUntouched && step.hasContent) step.checkIn.discard();
    const clash = step.hasContent && GlobalStore.user_id !== '' && clashOf(step);
    if (clash && step.hasManualEntry) return setPending({ clash, resume: () => navigation.dispatch(action) });
    if (clash) step.checkIn.discard();
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    const leadsToCheckIn = isBack && !returnsToOrigin();
    moveToOpenCheckIn();
    navigation.dispatch(leadsToCheckIn ? toCheckIn() : action);
  });
  return actions;
}
