import { observer } from 'mobx-react';
import { View } from 'react-native';
import { useVisibleProblem } from '@/components/fields/mistakes';
import { Hint } from '@/components/lists/Hint';
import type { CredentialForm } from './CredentialForm';

/** What keeps the whole form from going on, such as a missing connection. It comes in sight when it is said. */
export const FormHint = observer(({ form }: { form: CredentialForm }) => {
  const problem = form.problemAt('form');
  const view = useVisibleProblem(problem);
  if (!problem) return null;
  return (
    <View ref={view}>
      <Hint tone="attention" icon="offline" text={problem} />
    </View>
  );
});
