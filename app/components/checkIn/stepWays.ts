import { CommonActions, StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { toTab, type StackNavigation } from '../pages/navigation';
import type { Mistakes } from '../fields/mistakes';
import { hasScreen } from '../pages/hasScreen';
import { showToast } from '../sheets/Toast';
import type { TabRoute } from '@/domain/catalogues/route';
import type { Clash } from '@/domain/checkIn/joined';
import { neighbour, stepRoute, type CheckInStep } from '@/domain/checkIn/steps';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import { switchOn } from '@/store/openTracker';
import { postCheckIn, wayOn } from './postCheckIn';
import type { TrackerStep } from './TrackerStep';

const clashOf = (step: TrackerStep<any>) => GlobalStore.checkIn.clashWith(step.checkIn.state);

/** By then the check-in is there, in milliseconds. */
const arrival = 300;

/** Where its button is, the person hears that what they entered still wants to be saved. */
const tellToSave = () => {
  if (GlobalStore.currentScreen !== 'Check-In') return;
  showToast(translations.post_checkin_save, { kind: 'info', staysOnScreen: true });
};

/** Made anew each time: the tabs take no notice of parameters that they had before. */
const toCheckIn = () => toTab({ screen: 'Check-In' });

const reminders = 'NotificationHandler';
const toReminders = StackActions.popTo(reminders);

export interface StepWays {
  leave(): void;
  move(direction: 1 | -1): void;
  neighbour(direction: 1 | -1): CheckInStep | undefined;
  post(): unknown;
  /** Why the person is asked what becomes of the entry, until they say so. */
  clash: Clash | null;
  stay(): void;
  /** Leaves without the entry. */
  discard(): void;
}

/** On the way out, with an entry that the open check-in can't take. */
interface Held {
  clash: Clash;
  goOn(): void;
}

/**
 * The ways out of a step. All of them lead to the check-in, the phone's own way back too, and none loses an entry. Only
 * from a step that was opened by itself, or with a saved log, and left as it was, the way back leads to where it was
 * opened.
 */
export function useStepWays(step: TrackerStep<any>, mistakes: Mistakes): StepWays {
  const navigation = useNavigation<StackNavigation>();
  const [held, setHeld] = useState<Held | null>(null);
  const isUntouched = () => step.isAlone && step.isUntouched && navigation.canGoBack();
  /** The step was opened from the list of a notification, which has rows left. */
  const hasMoreToAnswer = () =>
    GlobalStore.leftToAnswer.length > 0 &&
    navigation.getState().routes.some(({ name }) => name === reminders);
  const ways: StepWays = {
    leave: () =>
      navigation.dispatch(isUntouched() ? CommonActions.goBack() : toTab({ screen: step.wayBack })),
    neighbour: (direction) => neighbour(GlobalStore.stepsOfCheckIn(hasScreen), step.step.kind, direction),
    move(direction) {
      haptics.press();
      const next = ways.neighbour(direction);
      if (!next) return navigation.dispatch(toCheckIn());
      const { name, params } = stepRoute(next, 0, step.planId);
      // In the place of this one: the way back leads to the check-in from every step.
      navigation.replace(name, params);
    },
    post() {
      if (step.isAlone) switchOn(step.step.kind);
      const goTo = (tab: TabRoute) => void navigation.dispatch(toTab(tab));
      return postCheckIn(goTo, step.checkIn, (posted) =>
        hasMoreToAnswer() ? navigation.dispatch(toReminders) : goTo(wayOn(posted)),
      );
    },
    clash: held?.clash ?? null,
    stay: () => setHeld(null),
    discard() {
      step.checkIn.clear();
      held?.goOn();
    },
  };

  /** What was entered in a step opened by itself goes on in the check-in. */
  const handOver = () => {
    // After a sign-out the next check-in is another person's.
    if (GlobalStore.user_id === '') return;
    // Stored in the background with the check-in, its entries may be there still.
    if (!step.hasContent) return void GlobalStore.checkIn.keep();
    switchOn(step.step.kind);
    GlobalStore.checkIn.takeOver(step.checkIn);
    setTimeout(tellToSave, arrival);
  };
  usePreventRemove(step.isAlone, ({ data: { action } }) => {
    // What can't be taken yet would be lost.
    if (GlobalStore.user_id !== '' && mistakes.showFirstOnce()) return;
    if (step.isUntouched && step.hasContent) step.checkIn.clear();
    const clash = step.hasContent && GlobalStore.user_id !== '' && clashOf(step);
    if (clash && step.isByHand) return setHeld({ clash, goOn: () => navigation.dispatch(action) });
    if (clash) step.checkIn.clear();
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    const goesOn = isBack && !isUntouched();
    handOver();
    navigation.dispatch(goesOn ? toCheckIn() : action);
  });
  return ways;
}
