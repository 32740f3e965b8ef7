import { observer } from 'mobx-react';
import { displayName } from '@/domain/catalogues/displayName';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Question } from '../sheets/Question';
import type { StepActions } from './stepNavigation';
import type { TrackerStep } from './TrackerStep';

const planNameOfCheckIn = (checkIn: Parameters<typeof GlobalStore.planOfCheckIn>[0]): string =>
  displayName(GlobalStore.planOfCheckIn(checkIn)?.name) || translations.default_plan_name;

/**
 * Returns why the entry can't join the open check-in: it is for another plan, or the check-in already has an
 * entry of its kind.
 */
function explainClash({ clash }: StepActions, step: TrackerStep<any>): string {
  if (clash && clash !== 'plan') {
    const name = translations[trackerOfKind(clash).title];
    return fill(translations.checkin_has_one, { name });
  }
  const { checkIn } = GlobalStore;
  const open = checkIn.state.opened ? checkIn.state.waiting : checkIn;
  return fill(translations.checkin_other_plan, {
    open: planNameOfCheckIn(open ?? checkIn),
    added: planNameOfCheckIn(step.checkIn),
  });
}

/**
 * Asks whether to save separately. Shown when a step outside the check-in is left, and its entry would go to
 * the wrong plan or replace another entry.
 */
export const ClashQuestion = observer(function ClashQuestion(props: {
  step: TrackerStep<any>;
  actions: StepActions;
}) {
  const { step, actions } = props;
  return (
    <Question
      visible={actions.clash !== null}
      title={translations.checkin_save_alone}
      text={explainClash(actions, step)}
      yes={translations.save}
      no={translations.discard_title}
      onYes={actions.post}
      onNo={actions.discardAndLeave}
      onClose={actions.stay}
    />
  );
});
