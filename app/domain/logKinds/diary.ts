/*
 * Reads, stores, sends and describes the diary page of a log. The page is no list item: its five
 * fields lie directly on the log, so a log has at most one. Reading picks them out of the log,
 * adding merges them back over it, and removal writes the empty page in their place. The mapping
 * carries the same fields to and from requests, where the text is called `desc`.
 */
import type { LogEntry } from '../records/records';
import { plainText } from '../basics/richText';
import { isAboutSelfHarm } from '../catalogues/selfHarm';
import { answeredOnOwnScreen } from './answerValues';
import { createSingleEntryAccess } from './entryAccess';
import type { LogKind } from './types';
import { firstValidTime, joinFactorNames, describeNotes } from './descriptionParts';

type DiaryEntry = Pick<LogEntry, 'msg' | 'diaryTitle' | 'diaryDate' | 'picture_url' | 'picture_caption'>;

const pickDiaryFields = ({
  msg,
  diaryTitle,
  diaryDate,
  picture_url,
  picture_caption,
}: DiaryEntry): DiaryEntry => ({
  msg,
  diaryTitle,
  diaryDate,
  picture_url,
  picture_caption,
});
/**
 * Removal merges these values over the log, so every picked field must be listed: one left out
 * would keep its old value.
 */
const emptyDiary: DiaryEntry = {
  msg: '',
  diaryTitle: '',
  diaryDate: null,
  picture_url: '',
  picture_caption: '',
};

/** True if the diary mentions self-harm. */
export const mentionsSelfHarm = ({ diaryTitle, msg }: Pick<DiaryEntry, 'diaryTitle' | 'msg'>): boolean =>
  isAboutSelfHarm(`${diaryTitle ?? ''}\n${plainText(msg)}`);

/**
 * A page counts as present only with text, a title or a picture. One with just a date or a caption
 * reads as no entry.
 */
export const diary: LogKind<DiaryEntry> = {
  ...createSingleEntryAccess<DiaryEntry>(
    (log) => Boolean(log.msg || log.diaryTitle || log.picture_url) && pickDiaryFields(log),
    (page) => (page ? pickDiaryFields(page) : emptyDiary),
  ),
  name: ({ diaryTitle }) => diaryTitle ?? '',
  value: ({ msg }) => msg,
  time: ({ diaryDate }) => diaryDate ?? '',
  wholeLog: { time: ({ diaryDate }) => diaryDate, acceptsFactors: true },
  linkedFields: [['picture_url', 'picture_caption']],
  editsAnswer: true,

  empty: (time) => ({ ...emptyDiary, diaryDate: time }),
  mapping: {
    empty: () => ({ picture_url: '', picture_caption: '', desc: '' }),
    toLog: (request) => ({
      picture_url: request.picture_url ?? '',
      picture_caption: request.picture_caption,
      msg: request.desc,
      diaryTitle: request.diaryTitle ?? '',
      diaryDate: request.diaryDate ?? null,
    }),
    toRequest: (log) => ({
      picture_url: log.picture_url,
      picture_caption: log.picture_caption ?? '',
      desc: log.msg,
      diaryTitle: log.diaryTitle ?? '',
      diaryDate: log.diaryDate ?? null,
    }),
  },
  ...answeredOnOwnScreen,

  step: {
    event: 's_diary',
    shortcut: 'JournalDaily',
    question: 'checkin_ask_diary',
    factorCategories: [99],
    allowsOnlyFactors: true,
    showsTick: true,
    // Factors alone count as content here, although `entriesIn` finds no page for them.
    hasContent: ({ msg, diaryTitle, picture_url, factors = [] }) =>
      Boolean(msg || diaryTitle || picture_url) || factors.length > 0,
    hasOneEntry: true,
    followsCheckInDay: 'at first',
    rowText: ([page]) => page.diaryTitle || plainText(page.msg) || joinFactorNames(page.factors),
  },
  // The text goes out twice: as plain `notes`, and unchanged as `richNotes`. A caption is shown
  // only together with its picture.
  describe: ({ diaryTitle, msg, diaryDate, picture_url, picture_caption }, log) => ({
    name: diaryTitle ?? '',
    time: firstValidTime(diaryDate, log.date_time),
    ...describeNotes(plainText(msg)),
    ...(msg && { richNotes: msg }),
    ...(picture_url && { picture: picture_url }),
    ...(picture_url && picture_caption && { caption: picture_caption }),
  }),
  history: { title: 'diary', label: 'fdiary' },
};
