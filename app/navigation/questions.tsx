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
  /** True for a message, which only has an "OK" button. */
  isMessage: boolean;
  /** Replaces the buttons for yes and no. */
  choices?: React.ReactNode;
  answer(isYes: boolean): void;
}

/** The queue of these questions. They open above the sheets of all screens. */
const flow = new SheetFlow();

/**
 * Questions and messages that don't belong to a screen, such as those of `services`. Shows one after the
 * other.
 */
class GlobalQuestions {
  /** Stays set while its sheet closes. */
  current: Question | null = null;
  isOpen = false;
  private waiting: Question[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Asks a question with yes and no. */
  ask(text: string, words: QuestionTexts): Promise<boolean> {
    return new Promise((answer) => this.enqueue({ ...words, text, answer, isMessage: false }));
  }

  /**
   * Lets the user choose. `renderChoices` renders the choices and calls its argument with the chosen one.
   * Resolves to undefined if the user closes the sheet.
   */
  choose<Choice>(
    title: string,
    text: string,
    renderChoices: (onChoose: (choice: Choice) => void) => React.ReactNode,
  ): Promise<Choice | undefined> {
    return new Promise((answer) => {
      let chosen: Choice | undefined;
      const choices = renderChoices((choice) => {
        chosen = choice;
        this.answer(true);
      });
      this.enqueue({ title, text, choices, answer: () => answer(chosen), isMessage: false });
    });
  }

  /** Shows a message. Resolves when the user has closed it. */
  tell(text: string, title?: string): Promise<void> {
    return new Promise((answer) => this.enqueue({ title, text, answer: () => answer(), isMessage: true }));
  }

  /** Called with the user's answer. Closes the question, and then shows the next one. */
  answer(isYes: boolean) {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.current?.answer(isYes);
    flow.afterwards(this.showNext);
  }

  /** Closes all questions, because the user has signed out. They count as answered with no. */
  closeAll() {
    const { waiting } = this;
    this.waiting = [];
    this.answer(false);
    for (const question of waiting) question.answer(false);
  }

  private enqueue(question: Question) {
    this.waiting = [...this.waiting, question];
    if (!this.isOpen) flow.afterwards(this.showNext);
  }

  private showNext() {
    if (this.isOpen || this.waiting.length === 0) return;
    [this.current, ...this.waiting] = this.waiting;
    this.isOpen = true;
  }
}

export const questions = new GlobalQuestions();

/** Renders the current question or message. */
export const QuestionSheet = observer(() => {
  const { current, isOpen, answer } = questions;
  if (!current) return null;
  const { text, yes, no, isDanger, isMessage, choices } = current;
  // A question without a title uses its text as title.
  const title = current.title ?? (isMessage ? undefined : text);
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
