import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { Button } from '@/components/Button';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import translations from '@/i18n/translations';

interface Question {
  text: string;
  /** A message is read; a question gets a yes or a no. */
  isMessage: boolean;
  answer(isYes: boolean): void;
}

/** What lower floors ask and tell the person, one after the other. */
class Questions {
  private open: Question[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get current(): Question | undefined {
    return this.open[0];
  }

  ask(text: string): Promise<boolean> {
    return this.put(text, false);
  }

  async tell(text: string): Promise<void> {
    await this.put(text, true);
  }

  answer(isYes: boolean) {
    const [first, ...others] = this.open;
    this.open = others;
    first?.answer(isYes);
  }

  /** Who was asked has signed out: nobody else is to answer. */
  withdraw() {
    const { open } = this;
    this.open = [];
    for (const question of open) question.answer(false);
  }

  private put(text: string, isMessage: boolean): Promise<boolean> {
    return new Promise((answer) => this.add({ text, isMessage, answer }));
  }

  private add(question: Question) {
    this.open = [...this.open, question];
  }
}

export const questions = new Questions();

export const QuestionSheet = observer(() => {
  const { current, answer } = questions;
  if (!current) return null;
  const buttons = current.isMessage ? (
    <Button text={translations.ok} onPress={() => answer(true)} />
  ) : (
    <>
      <Button text={translations.yes} onPress={() => answer(true)} />
      <Button kind="quiet" text={translations.no} onPress={() => answer(false)} />
    </>
  );
  return (
    <Sheet visible closesBy="nothing" label={current.text} onClose={() => undefined} action={buttons}>
      <AppText type="body">{current.text}</AppText>
    </Sheet>
  );
});
