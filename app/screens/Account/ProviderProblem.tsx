/*
 * Turns `signIn.problem` into a closable hint, and renders nothing without a problem.
 */
import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import type { ProviderName } from '@/domain/records/providers';
import translations from '@/i18n/translations';
import type { ProviderSignIn } from './ProviderSignIn';

interface ProviderProblemProps {
  signIn: ProviderSignIn;
  onRetry: (provider: ProviderName) => void;
}

/** Shows why the last sign-in with a provider failed. */
export const ProviderProblem = observer(({ signIn, onRetry }: ProviderProblemProps) => {
  if (!signIn.problem) return null;
  const { text, provider } = signIn.problem;
  // Only a problem that names its provider can be retried. After a refusal, for example,
  // `provider` is undefined, and so the hint has no button.
  const retry = provider && { text: translations.retry, onPress: () => onRetry(provider) };
  return <Hint isAlert tone="attention" text={text} action={retry} onClose={signIn.clear} />;
});
