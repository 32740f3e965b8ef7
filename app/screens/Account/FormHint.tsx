import { observer } from 'mobx-react';
import { View } from 'react-native';
import { useVisibleProblem } from '@/components/fields/mistakes';
import { Hint } from '@/components/lists/Hint';
import type { CredentialForm } from './CredentialForm';

/** Shows a problem of the whole form, such as a missing connection, and scrolls to it. */
export const FormHint = observer(({ form }: { form: CredentialForm }) => {
  const problem = form.findProblemAt('form');
  const view = useVisibleProblem(problem);
  if (!problem) return null;
  return (
    <View ref={view}>
      <Hint isAlert tone="attention" icon="offline" text={problem} />
    </View>
  );
});
