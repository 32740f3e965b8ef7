import { makeAutoObservable, runInAction } from 'mobx';
import { askedIn, type Answers, type Assessment } from '@/domain/assessments';
import { openQuestion, saysSelfHarm, scoresOf, type Score } from '@/domain/assessments/scores';
import { loadQuestionnaire, questionIn, type Question, type Questionnaire } from '@/i18n/assessments';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';

/** So long an answer shows its tick before the next question comes, in milliseconds. */
const tickTime = 180;

/** One way through a questionnaire. What was answered stays, also when somebody leaves it in the middle. */
export class Run {
  page: 'start' | 'questions' | 'result' = 'start';
  texts: Questionnaire | null = null;
  hasFailed = false;
  /** Which of its forms is answered, and what was said in each. */
  form = 0;
  private given: Answers[] = [[], []];
  /** The question in sight, among those that are asked. */
  private place = 0;
  private isMovingOn = false;

  constructor(readonly assessment: Assessment) {
    makeAutoObservable(this, { assessment: false }, { autoBind: true, deep: false });
  }

  /** From the list or a link, it begins at its first page. */
  open() {
    this.page = 'start';
    void this.load();
  }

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

  start(form = 0) {
    this.form = form;
    this.place = 0;
    this.page = 'questions';
  }

  get answers(): Answers {
    return this.given[this.form];
  }

  private get asked(): readonly number[] {
    return askedIn(this.assessment, this.answers);
  }

  /** The question in sight, as the scoring counts it. */
  get number(): number {
    return this.asked[this.place];
  }

  get question(): Question {
    return questionIn(this.texts!, this.form, this.number);
  }

  get answer(): number | undefined {
    return this.answers[this.number];
  }

  /** "3 of 9" */
  get progress(): { page: number; total: number } {
    return { page: this.place + 1, total: Math.max(this.asked.length, this.assessment.asks ? 2 : 1) };
  }

  /** On a scale an answer is moved about until it fits. */
  set(answer: number | undefined) {
    const answers = [...this.answers];
    answers[this.number] = answer;
    this.given = this.given.map((known, form) => (form === this.form ? answers : known));
  }

  /** One touch answers and goes on. A second one meant the same question. */
  choose(answer: number) {
    if (this.isMovingOn) return;
    this.set(answer);
    this.isMovingOn = true;
    setTimeout(this.goOn, tickTime);
  }

  goOn() {
    this.isMovingOn = false;
    if (this.place < this.asked.length - 1) this.place += 1;
    else {
      const open = openQuestion(this.assessment, this.answers);
      if (open === undefined) this.page = 'result';
      else this.place = this.asked.indexOf(open);
    }
  }

  /** To the page before. False on the first one. */
  goBack(): boolean {
    if (this.page === 'start') return false;
    if (this.page === 'result') this.page = 'questions';
    else if (this.place > 0) this.place -= 1;
    else this.page = 'start';
    return true;
  }

  get scores(): Score[] {
    return scoresOf(this.assessment, this.answers);
  }

  get saysSelfHarm(): boolean {
    return saysSelfHarm(this.assessment, this.answers);
  }

  get isForDoctor(): boolean {
    return this.assessment.flags?.(this.answers) ?? false;
  }

  /** The next time begins with nothing chosen. */
  end() {
    this.given = this.given.map((known, form) => (form === this.form ? [] : known));
    this.page = 'start';
  }
}
