import type { Navigation } from '@/components/pages/navigation';
import type { Prompt } from '@/domain/catalogues/prompts';

type Take = (prompt: Pick<Prompt, 'label' | 'desc'>) => void;

/** The diary entry that waits for a prompt. After a reload nobody does. */
let waiting: Take | null = null;

/** Opens the library. The prompt that is chosen there goes to `take`, and the person comes back. */
export function choosePrompt(navigation: Pick<Navigation, 'navigate'>, take: Take) {
  waiting = take;
  navigation.navigate('Prompts', { fromDiary: true });
}

export const waitingDiary = (): Take | null => waiting;
