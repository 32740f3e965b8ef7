import { makeAutoObservable, runInAction } from 'mobx';
import { askedQuestions, type Answers, type Assessment } from '@/domain/catalogues/assessments';
import {
  findOpenQuestion,
  indicatesSelfHarm,
  computeScores,
  type Score,
} from '@/domain/catalogues/assessments/scores';
import {
  loadQuestionnaire,
  questionAt,
  type Question,
  type Questionnaire,
  type Slot,
} from '@/i18n/assessments';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { readStored, writeStored } from '@/store/stored';

/** How long the tick of an answer is visible before the next question, in milliseconds. */
const tickDurationMs = 180;

/** Stored answers expire after a day, as the questions are about the last days. */
const maxAgeMs = 24 * 60 * 60 * 1000;

/** The stored answers of an unfinished questionnaire. */
interface StoredAnswers {
  slot: Slot;
  form: number;
  given: (number | null)[][];
  /** The time of the last answer, in milliseconds. */
  at: number;
}

/**
 * A questionnaire being answered: its page, position and answers. Answers are stored, so that they
 * survive a restart of the app.
 */
export class AssessmentRun {
  page: 'start' | 'questions' | 'result' = 'start';
  texts: Questionnaire | null = null;
  hasFailed = false;
  /** The index of the chosen form. Some questionnaires have several, each with its own answers. */
  form = 0;
  private answersByForm: Answers[] = [[], []];
  /** The index of the shown question in `askedNumbers`. */
  private position = 0;
  private isGoingOn = false;

  constructor(readonly assessment: Assessment) {
    makeAutoObservable(this, { assessment: false }, { autoBind: true, deep: false });
  }

  /** Opens the start page, loads the questions, and restores stored answers. */
  open() {
    this.page = 'start';
    void this.load();
    this.restore().catch(reportError);
  }

  /** Restores the answers of an unfinished run from the last day, unless the user has already begun anew. */
  private async restore(): Promise<void> {
    const stored = await readStored<StoredAnswers>('begunAssessment');
    if (stored?.slot !== this.assessment.slot || Date.now() - stored.at > maxAgeMs) return;
    if (this.page !== 'start' || this.answersByForm.some(({ length }) => length > 0)) return;
    runInAction(() => {
      this.form = stored.form;
      this.answersByForm = stored.given.map((answers) => answers.map((answer) => answer ?? undefined));
    });
  }

  /** Loads the questions in the user's language. `hasFailed` is only set if there are none from before. */
  async load(): Promise<void> {
    this.hasFailed = false;
    try {
      const texts = await loadQuestionnaire(this.assessment.slot, translations.getLanguage());
      runInAction(() => (this.texts = texts));
    } catch (error) {
      reportError(error);
      runInAction(() => (this.hasFailed = !this.texts));
    }
  }

  /** Opens the first question of the form with this index. Answers that were given before stay. */
  startQuestions(form = 0) {
    this.form = form;
    this.position = 0;
    this.page = 'questions';
  }

  /** The position at which an unfinished questionnaire continues, or undefined if it has no answers. */
  get resumePosition(): number | undefined {
    const open = findOpenQuestion(this.assessment, this.answers);
    const place = open === undefined ? this.askedNumbers.length - 1 : this.askedNumbers.indexOf(open);
    return place > 0 ? place : undefined;
  }

  /** Opens the first unanswered question; the last one if all are answered. */
  resume() {
    this.position = this.resumePosition ?? 0;
    this.page = 'questions';
  }

  get answers(): Answers {
    return this.answersByForm[this.form];
  }

  private get askedNumbers(): readonly number[] {
    return askedQuestions(this.assessment, this.answers);
  }

  /** The number of the shown question, by which the scoring finds its answer. */
  get questionNumber(): number {
    return this.askedNumbers[this.position];
  }

  get question(): Question {
    return questionAt(this.texts!, this.form, this.questionNumber);
  }

  get answer(): number | undefined {
    return this.answers[this.questionNumber];
  }

  /** The position of the shown question, such as 3 of 9. */
  get progress(): { page: number; total: number } {
    return {
      page: this.position + 1,
      total: Math.max(this.askedNumbers.length, this.assessment.questionsFor ? 2 : 1),
    };
  }

  /** Stores an answer without going on, as for a scale that the user is still moving. */
  setAnswer(answer: number | undefined) {
    const answers = [...this.answers];
    answers[this.questionNumber] = answer;
    this.answersByForm = this.answersByForm.map((known, form) => (form === this.form ? answers : known));
    const { slot } = this.assessment;
    const stored = { slot, form: this.form, given: this.answersByForm, at: Date.now() };
    void writeStored('begunAssessment', stored);
  }

  /** Stores an answer and goes on after a moment. Ignores further taps until then. */
  answerAndGoOn(answer: number) {
    if (this.isGoingOn) return;
    this.setAnswer(answer);
    this.isGoingOn = true;
    setTimeout(this.goOn, tickDurationMs);
  }

  /** Opens the next question. After the last one, opens the first unanswered question or the result. */
  goOn() {
    this.isGoingOn = false;
    if (this.position < this.askedNumbers.length - 1) this.position += 1;
    else {
      const open = findOpenQuestion(this.assessment, this.answers);
      if (open === undefined) this.page = 'result';
      else this.position = this.askedNumbers.indexOf(open);
    }
  }

  /** Opens the previous page. Returns false on the first one. */
  goBack(): boolean {
    if (this.page === 'start') return false;
    if (this.page === 'result') this.page = 'questions';
    else if (this.position > 0) this.position -= 1;
    else this.page = 'start';
    return true;
  }

  get scores(): Score[] {
    return computeScores(this.assessment, this.answers);
  }

  get hasSelfHarmAnswer(): boolean {
    return indicatesSelfHarm(this.assessment, this.answers);
  }

  get suggestsDoctor(): boolean {
    return this.assessment.suggestsDoctor?.(this.answers) ?? false;
  }

  /**
   * Clears the answers after they were saved or discarded. If one was about self-harm, the app shows no
   * praise today.
   */
  finish() {
    if (this.hasSelfHarmAnswer) GlobalStore.noteHardDay().catch(reportError);
    this.answersByForm = this.answersByForm.map((known, form) => (form === this.form ? [] : known));
    this.page = 'start';
    void writeStored('begunAssessment', null);
  }
}
