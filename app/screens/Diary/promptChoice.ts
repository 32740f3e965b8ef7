import type { Navigation } from '@/components/pages/navigation';
import type { Prompt } from '@/domain/catalogues/prompts';

type PromptCallback = (prompt: Pick<Prompt, 'label' | 'desc'>) => void;

/** Inserts a prompt into the open diary entry. Null after a reload, when no entry is waiting. */
let waitingCallback: PromptCallback | null = null;

/** Opens the list of prompts. Calls `onChoose` with the chosen prompt, and returns to the diary entry. */
export function openPromptChoice(navigation: Pick<Navigation, 'navigate'>, onChoose: PromptCallback) {
  waitingCallback = onChoose;
  navigation.navigate('Prompts', { fromDiary: true });
}

export const getPromptCallback = (): PromptCallback | null => waitingCallback;
