import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { showToast } from '@/components/Toast';
import { neighbour, stepRoute, type CheckInStep } from '@/domain/checkIn/steps';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';
import type { TrackerStep } from './TrackerStep';

const toCheckIn = StackActions.popTo('TabNavigator', { screen: 'Check-In' });

export interface StepWays {
  leave(): void;
  move(direction: 1 | -1): void;
  neighbour(direction: 1 | -1): CheckInStep | undefined;
  post(): void;
}

/** The ways out of a step. All of them lead to the check-in, the phone's own way back too, and none loses an entry. */
export function useStepWays(step: TrackerStep<any>): StepWays {
  const navigation = useNavigation<any>();
  const hasScreen = (route: string): boolean => navigation.getState().routeNames.includes(route);
  const ways: StepWays = {
    leave: () => navigation.dispatch(toCheckIn),
    neighbour: (direction) => neighbour(GlobalStore.stepsOfCheckIn(hasScreen), step.step.kind, direction),
    move(direction) {
      haptics.press();
      const next = ways.neighbour(direction);
      if (!next) return ways.leave();
      const { name, params } = stepRoute(next);
      // In the place of this one: the way back leads to the check-in from every step.
      navigation.replace(name, params);
    },
    async post() {
      if (await GlobalStore.postCheckIn(step.checkIn)) ways.leave();
      else showToast(translations.checkin_not_saved, { kind: 'error' });
    },
  };

  /** What was entered in a step opened by itself goes on in the check-in. */
  const handOver = () => {
    if (!step.hasContent) return;
    GlobalStore.checkIn.join(step.checkIn.state);
    step.checkIn.clear();
    showToast(translations.post_checkin_save, { kind: 'info', aboveAction: true });
  };
  usePreventRemove(step.isAlone, ({ data: { action } }) => {
    handOver();
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    navigation.dispatch(isBack ? toCheckIn : action);
  });

  useEffect(() => {
    if (!step.isAlone) return;
    GlobalStore.setStepAlone(step.checkIn);
    return () => GlobalStore.setStepAlone(null);
  }, [step]);
  return ways;
}
