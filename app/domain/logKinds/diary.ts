import type { LogEntry } from '../records/records';
import { plainText } from '../basics/richText';
import { speaksOfSelfHarm } from '../catalogues/selfHarm';
import { ownScreen } from './answering';
import { once } from './holding';
import type { LogKind } from './types';
import { firstTime, namesOf, notesOf } from './wording';

type DiaryEntry = Pick<LogEntry, 'msg' | 'diaryTitle' | 'diaryDate' | 'picture_url' | 'picture_caption'>;

const diaryFields = ({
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
const noDiary: DiaryEntry = {
  msg: '',
  diaryTitle: '',
  diaryDate: null,
  picture_url: '',
  picture_caption: '',
};

/** Somebody writes that they feel like hurting themselves. */
export const tellsOfSelfHarm = ({ diaryTitle, msg }: Pick<DiaryEntry, 'diaryTitle' | 'msg'>): boolean =>
  speaksOfSelfHarm(`${diaryTitle ?? ''}\n${plainText(msg)}`);

export const diary: LogKind<DiaryEntry> = {
  ...once<DiaryEntry>(
    (log) => Boolean(log.msg || log.diaryTitle || log.picture_url) && diaryFields(log),
    (page) => (page ? diaryFields(page) : noDiary),
  ),
  name: ({ diaryTitle }) => diaryTitle ?? '',
  value: ({ msg }) => msg,
  time: ({ diaryDate }) => diaryDate ?? '',
  wholeLog: { time: ({ diaryDate }) => diaryDate, takesFactors: true },
  together: [['picture_url', 'picture_caption']],
  isCorrected: true,

  empty: (time) => ({ ...noDiary, diaryDate: time }),
  travels: {
    none: () => ({ picture_url: '', picture_caption: '', desc: '' }),
    kept: (request) => ({
      picture_url: request.picture_url ?? '',
      picture_caption: request.picture_caption,
      msg: request.desc,
      diaryTitle: request.diaryTitle ?? '',
      diaryDate: request.diaryDate ?? null,
    }),
    sent: (log) => ({
      picture_url: log.picture_url,
      picture_caption: log.picture_caption ?? '',
      desc: log.msg,
      diaryTitle: log.diaryTitle ?? '',
      diaryDate: log.diaryDate ?? null,
    }),
  },
  ...ownScreen,

  step: {
    event: 's_diary',
    shortcut: 'JournalDaily',
    question: 'checkin_ask_diary',
    factors: [99],
    takesFactorsAlone: true,
    ticks: true,
    hasContent: ({ msg, diaryTitle, picture_url, factors = [] }) =>
      Boolean(msg || diaryTitle || picture_url) || factors.length > 0,
    holdsOne: true,
    isOfCheckInDay: 'at first',
    line: ([page]) => page.diaryTitle || plainText(page.msg) || namesOf(page.factors),
  },
  words: ({ diaryTitle, msg, diaryDate, picture_url, picture_caption }, log) => ({
    name: diaryTitle ?? '',
    time: firstTime(diaryDate, log.date_time),
    ...notesOf(plainText(msg)),
    ...(msg && { writtenNotes: msg }),
    ...(picture_url && { picture: picture_url }),
    ...(picture_url && picture_caption && { caption: picture_caption }),
  }),
  history: { title: 'diary', label: 'fdiary' },
};
