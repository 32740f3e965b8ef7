import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import { SpinnerOverlay } from '@/components/sheets/overlays';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { PlanMaker } from './PlanMaker';

/** What the person sees of a plan in the making: that it takes a moment, or why it did not work. */
export const PlanProblem = observer(({ maker, navigation }: { maker: PlanMaker; navigation: Navigation }) => {
  const { problem, isBusy } = maker;
  const signIn = {
    text: translations.signin,
    onPress: () => void GlobalStore.performLogout({ navigation }),
  };
  return (
    <>
      {problem && (
        <Hint tone="attention" text={problem.text} action={problem.mustSignIn ? signIn : undefined} />
      )}
      <SpinnerOverlay visible={isBusy} />
    </>
  );
});
