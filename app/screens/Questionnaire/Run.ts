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

/** So long an answer shows its tick before the next question comes, in milliseconds. */
const tickTime = 180;

const storedKey = 'begunAssessment';
/** After a day the questions are about other days. */
const longest = 24 * 60 * 60 * 1000;

/** The answers that were given last. */
interface Begun {
  slot: Slot;
  form: number;
  given: (number | null)[][];
  /** In milliseconds. */
  at: number;
}

/** One way through a questionnaire. What was answered stays, also when the phone closes the app in the middle. */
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
    this.restore().catch(reportError);
  }

  private async restore(): Promise<void> {
    const begun = await readStored<Begun>(storedKey);
    if (begun?.slot !== this.assessment.slot || Date.now() - begun.at > longest) return;
    if (this.page !== 'start' || this.given.some(({ length }) => length > 0)) return;
    runInAction(() => {
      this.form = begun.form;
      this.given = begun.given.map((answers) => answers.map((answer) => answer ?? undefined));
    });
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

  /** The first page to answer for who has left it in the middle; nothing for who begins. */
  get leftAt(): number | undefined {
    const open = findOpenQuestion(this.assessment, this.answers);
    const place = open === undefined ? this.asked.length - 1 : this.asked.indexOf(open);
    return place > 0 ? place : undefined;
  }

  goOnWhereLeft() {
    this.place = this.leftAt ?? 0;
    this.page = 'questions';
  }

  get answers(): Answers {
    return this.given[this.form];
  }

  private get asked(): readonly number[] {
    return askedQuestions(this.assessment, this.answers);
  }

  /** The question in sight, as the scoring counts it. */
  get number(): number {
    return this.asked[this.place];
  }

  get question(): Question {
    return questionAt(this.texts!, this.form, this.number);
  }

  get answer(): number | undefined {
    return this.answers[this.number];
  }

  /** "3 of 9" */
  get progress(): { page: number; total: number } {
    return { page: this.place + 1, total: Math.max(this.asked.length, this.assessment.questionsFor ? 2 : 1) };
  }

  /** On a scale an answer is moved about until it fits. */
  set(answer: number | undefined) {
    const answers = [...this.answers];
    answers[this.number] = answer;
    this.given = this.given.map((known, form) => (form === this.form ? answers : known));
    const { slot } = this.assessment;
    const begun = { slot, form: this.form, given: this.given, at: Date.now() };
    writeStored(storedKey, begun).catch(reportError);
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
      const open = findOpenQuestion(this.assessment, this.answers);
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
    return computeScores(this.assessment, this.answers);
  }

  get saysSelfHarm(): boolean {
    return indicatesSelfHarm(this.assessment, this.answers);
  }

  get isForDoctor(): boolean {
    return this.assessment.suggestsDoctor?.(this.answers) ?? false;
  }

  /** The next time begins with nothing chosen. */
  end() {
    if (this.saysSelfHarm) GlobalStore.noteHardDay().catch(reportError);
    this.given = this.given.map((known, form) => (form === this.form ? [] : known));
    this.page = 'start';
    writeStored(storedKey, null).catch(reportError);
  }
}
