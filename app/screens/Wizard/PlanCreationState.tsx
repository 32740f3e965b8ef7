import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import type { Navigation } from '@/components/pages/navigation';
import { SpinnerOverlay } from '@/components/sheets/overlays';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { PlanCreator } from './PlanCreator';

/** The spinner while a plan is created, or the error. */
export const PlanCreationState = observer(
  ({ creator, navigation }: { creator: PlanCreator; navigation: Navigation }) => {
    const { problem, isBusy } = creator;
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
  },
);
