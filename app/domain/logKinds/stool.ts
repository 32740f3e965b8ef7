import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { amountText, doseAmount } from '../basics/doses';
import { stoolColors } from '../basics/sharedConstants';
import { byType } from './summaries';
import type { StoolItem } from '../records/records';
import type { Tone } from '../basics/severity';
import { ownScreen } from './answering';
import { inList } from './holding';
import { asList, keptId, sentId, trimmed } from './travelling';
import type { LogKind } from './types';
import { firstTime, notesOf, span } from './wording';

/** The categories of what is noticed with a movement, and about the urine. */
export const stoolFactors = 24;
export const urineFactors = 104;

/** The `s_type` of a day without a movement. 2 to 8 are the seven forms, and 0 is none yet. */
export const noMovement = 1;

const stoolSizes = ['stool_size_1', 'stool_size_2', 'stool_size_3'] as const;

/** "Small" for 1. */
export const stoolSize = (quant: number): string => translations[stoolSizes[quant - 1] ?? 'stool_size_3'];

/** "Type 3", as people count the seven forms, or "No movement". */
export const stoolType = (s_type: number): string =>
  s_type === noMovement
    ? translations.stool_type_label_8
    : fill(translations.stool_type_1, { number: s_type - 1 });

// Urine is worth an entry of its own: one without a movement.
export const hasUrine = ({ urine_quant }: StoolItem): boolean => doseAmount(urine_quant) > 0;
export const hasStool = (entry: StoolItem): boolean =>
  entry.s_type > noMovement || (entry.s_type === noMovement && !hasUrine(entry));

/** What an entry tells of: "Type 3", "No movement", or "Urine 250 ml" where that is all there is. */
export const stoolName = (entry: StoolItem): string =>
  hasUrine(entry) && !hasStool(entry)
    ? `${translations.factor_urine} ${amountText(entry.urine_quant, 'ml')}`
    : stoolType(entry.s_type);

const colorOf = ({ color }: StoolItem) => {
  const chosen = stoolColors[Number(color) - 1];
  return chosen ? [{ text: chosen.name }] : [];
};

const movements = ['stool_movement_1', 'stool_movement_2', 'stool_movement_3'] as const;

/** The seven forms, from hard to liquid: those in the middle are just right. */
const formTones: Tone[] = ['danger', 'attention', 'done', 'done', 'attention', 'attention', 'danger'];

export const stool: LogKind<StoolItem> = {
  ...inList<StoolItem>('stool_data'),
  name: () => '',
  value: ({ s_type }) => String(s_type),
  time: ({ start_time }) => start_time,
  wholeLog: { time: ({ stool_data }) => stool_data?.[0].start_time, isOfLogDay: true },
  together: [
    ['s_type', 'quant'],
    ['start_time', 'end_time'],
  ],

  empty: (time) => ({
    // No form chosen yet.
    s_type: 0,
    quant: 1,
    color: 1,
    urine_quant: '',
    notes: '',
    start_time: time,
    end_time: time,
  }),
  travels: asList<Partial<StoolItem>, StoolItem>('stool_data', 'stool', {
    kept: (stool, holder, place) =>
      ({ ...stool, ...holder, id: keptId(stool, place), date_time: null }) as StoolItem,
    sent: (stool) => ({
      id: sentId(stool),
      s_type: stool.s_type,
      // Without a movement there is no size.
      quant: stool.s_type === noMovement ? 0 : stool.quant,
      color: stool.color,
      urine_quant: String(stool.urine_quant ?? '').trim(),
      start_time: stool.start_time,
      end_time: stool.end_time,
      notes: trimmed(stool.notes),
    }),
  }),
  ...ownScreen,

  step: {
    event: 's_stool',
    shortcut: 'Stool',
    question: 'checkin_ask_stool',
    factors: [stoolFactors, urineFactors],
    hasContent: ({ s_type }) => s_type > 0,
    line: (stools, { clock }) =>
      commaText(
        stools.map((entry) => {
          const type = stoolName(entry);
          const size = stoolSize(entry.quant);
          const what = entry.s_type === noMovement ? type : fill(translations.stool_sized, { size, type });
          return fill(translations.stool_line, { what, time: clock(entry.start_time) });
        }),
      ),
  },
  words(stool, log) {
    if (!hasStool(stool)) return undefined;
    const type = stoolType(stool.s_type);
    const movement = {
      name: translations[movements[stool.quant - 1] ?? 'stool_movement_3'],
      value: type,
      tone: formTones[stool.s_type - noMovement - 1],
    };
    return {
      ...(stool.s_type === noMovement ? { name: type } : { ...movement, details: colorOf(stool) }),
      count: stool.s_type - noMovement,
      ...span(firstTime(stool.start_time, log.date_time), stool.end_time),
      ...notesOf(stool.notes),
    };
  },
  numbers: (stool) => ({
    ...(hasStool(stool) && stool.s_type > 0 && { form: stool.s_type }),
    ...(hasUrine(stool) && { urine: doseAmount(stool.urine_quant) }),
  }),
  history: { title: 'stool', label: 'stool', summary: byType },
};
