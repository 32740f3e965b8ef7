import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { Button } from '@/components/buttons/Button';
import { Answers } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { OwnSheetFlow, SheetFlow } from '@/components/sheets/SheetFlow';
import translations from '@/i18n/translations';
import type { QuestionTexts } from '@/services/data';

interface Question extends Partial<QuestionTexts> {
  text: string;
  /** A message is read; a question gets a yes or a no. */
  isMessage: boolean;
  /** In place of yes and no. */
  choices?: React.ReactNode;
  answer(isYes: boolean): void;
}

/** These stand above the sheets of all screens. */
const flow = new SheetFlow();

/** What lower floors ask and tell the person, one after the other. */
class Questions {
  /** Stays while its sheet goes down. */
  shown: Question | null = null;
  isOpen = false;
  private waiting: Question[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  ask(text: string, words: QuestionTexts): Promise<boolean> {
    return new Promise((answer) => this.put({ ...words, text, answer, isMessage: false }));
  }

  /** Asks for one of several: `draw` shows them, and a touch answers. Nothing when the person closes it. */
  choose<Choice>(
    title: string,
    text: string,
    draw: (onChoose: (choice: Choice) => void) => React.ReactNode,
  ): Promise<Choice | undefined> {
    return new Promise((answer) => {
      let chosen: Choice | undefined;
      const choices = draw((choice) => {
        chosen = choice;
        this.answer(true);
      });
      this.put({ title, text, choices, answer: () => answer(chosen), isMessage: false });
    });
  }

  tell(text: string, title?: string): Promise<void> {
    return new Promise((answer) => this.put({ title, text, answer: () => answer(), isMessage: true }));
  }

  answer(isYes: boolean) {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.shown?.answer(isYes);
    flow.afterwards(this.showNext);
  }

  /** Who was asked has signed out: nobody else is to answer. */
  withdraw() {
    const { waiting } = this;
    this.waiting = [];
    this.answer(false);
    for (const question of waiting) question.answer(false);
  }

  private put(question: Question) {
    this.waiting = [...this.waiting, question];
    if (!this.isOpen) flow.afterwards(this.showNext);
  }

  private showNext() {
    if (this.isOpen || this.waiting.length === 0) return;
    [this.shown, ...this.waiting] = this.waiting;
    this.isOpen = true;
  }
}

export const questions = new Questions();

export const QuestionSheet = observer(() => {
  const { shown, isOpen, answer } = questions;
  if (!shown) return null;
  const { text, yes, no, isDanger, isMessage, choices } = shown;
  // A question that says it all in one sentence is its own title.
  const title = shown.title ?? (isMessage ? undefined : text);
  return (
    <OwnSheetFlow flow={flow}>
      <Sheet
        isAbove
        visible={isOpen}
        closesBy={choices ? 'button' : 'nothing'}
        onClose={() => answer(false)}
        flush={choices !== undefined}
        title={title}
        text={title === text ? undefined : text}
        action={
          isMessage ? (
            <Button text={translations.ok} onPress={() => answer(true)} />
          ) : choices ? undefined : (
            <Answers {...{ yes: yes!, no, isDanger }} onYes={() => answer(true)} onNo={() => answer(false)} />
          )
        }
      >
        {choices}
      </Sheet>
    </OwnSheetFlow>
  );
});
