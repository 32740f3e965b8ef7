import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { amountText, parseAmount } from '../basics/doses';
import { stoolColors } from '../basics/sharedConstants';
import { countByStoolType } from './summaries';
import type { StoolItem } from '../records/records';
import type { Tone } from '../basics/severity';
import { answeredOnOwnScreen } from './answerValues';
import { createListAccess } from './entryAccess';
import { createListMapping, entryIdOf, serviceIdOf, trimNotes } from './requestMapping';
import type { LogKind } from './types';
import { firstValidTime, describeNotes, describeSpan } from './descriptionParts';

/** The categories of findings about a movement and about urine. */
export const stoolFactorCategory = 24;
export const urineFactorCategory = 104;

/**
 * The `s_type` of a day without a movement. 2 to 8 are the seven stool types, 0 means that none is chosen
 * yet.
 */
export const noMovement = 1;

const stoolSizes = ['stool_size_1', 'stool_size_2', 'stool_size_3'] as const;

/** "Small" for 1. */
export const stoolSizeName = (quant: number): string => translations[stoolSizes[quant - 1] ?? 'stool_size_3'];

/** "Type 3", counted from 1 to 7, or "No movement". */
export const stoolTypeName = (s_type: number): string =>
  s_type === noMovement
    ? translations.stool_type_label_8
    : fill(translations.stool_type_1, { number: s_type - 1 });

export const hasUrine = ({ urine_quant }: StoolItem): boolean => parseAmount(urine_quant) > 0;
/** True for a movement, and for "No movement". False if the entry is only about urine. */
export const isAboutStool = (entry: StoolItem): boolean =>
  entry.s_type > noMovement || (entry.s_type === noMovement && !hasUrine(entry));

/** "Type 3", "No movement", or "Urine 250 ml" if there is only urine. */
export const stoolEntryName = (entry: StoolItem): string =>
  hasUrine(entry) && !isAboutStool(entry)
    ? `${translations.factor_urine} ${amountText(entry.urine_quant, 'ml')}`
    : stoolTypeName(entry.s_type);

const describeColor = ({ color }: StoolItem) => {
  const chosen = stoolColors[Number(color) - 1];
  return chosen ? [{ text: chosen.name }] : [];
};

const movementNames = ['stool_movement_1', 'stool_movement_2', 'stool_movement_3'] as const;

/** For the seven types from hard to liquid. Those in the middle are best. */
const formTones: Tone[] = ['danger', 'attention', 'done', 'done', 'attention', 'attention', 'danger'];

export const stool: LogKind<StoolItem> = {
  ...createListAccess<StoolItem>('stool_data'),
  name: () => '',
  value: ({ s_type }) => String(s_type),
  time: ({ start_time }) => start_time,
  wholeLog: { time: ({ stool_data }) => stool_data?.[0].start_time, usesLogDay: true },
  linkedFields: [
    ['s_type', 'quant'],
    ['start_time', 'end_time'],
  ],

  empty: (time) => ({
    // No type is chosen yet.
    s_type: 0,
    quant: 1,
    color: 1,
    urine_quant: '',
    notes: '',
    start_time: time,
    end_time: time,
  }),
  mapping: createListMapping<Partial<StoolItem>, StoolItem>('stool_data', 'stool', {
    toLog: (stool, ids, place) =>
      ({ ...stool, ...ids, id: entryIdOf(stool, place), date_time: null }) as StoolItem,
    toRequest: (stool) => ({
      id: serviceIdOf(stool),
      s_type: stool.s_type,
      // Without a movement there is no size.
      quant: stool.s_type === noMovement ? 0 : stool.quant,
      color: stool.color,
      urine_quant: String(stool.urine_quant ?? '').trim(),
      start_time: stool.start_time,
      end_time: stool.end_time,
      notes: trimNotes(stool.notes),
    }),
  }),
  ...answeredOnOwnScreen,

  step: {
    event: 's_stool',
    shortcut: 'Stool',
    question: 'checkin_ask_stool',
    factorCategories: [stoolFactorCategory, urineFactorCategory],
    hasContent: ({ s_type }) => s_type > 0,
    rowText: (stools, { clock }) =>
      joinWithCommas(
        stools.map((entry) => {
          const type = stoolEntryName(entry);
          const size = stoolSizeName(entry.quant);
          const what = entry.s_type === noMovement ? type : fill(translations.stool_sized, { size, type });
          return fill(translations.stool_line, { what, time: clock(entry.start_time) });
        }),
      ),
  },
  /** Describes the movement. Returns undefined if the entry is only about urine. */
  describe(stool, log) {
    if (!isAboutStool(stool)) return undefined;
    const type = stoolTypeName(stool.s_type);
    const movement = {
      name: translations[movementNames[stool.quant - 1] ?? 'stool_movement_3'],
      value: type,
      tone: formTones[stool.s_type - noMovement - 1],
    };
    return {
      ...(stool.s_type === noMovement ? { name: type } : { ...movement, details: describeColor(stool) }),
      valueNumber: stool.s_type - noMovement,
      ...describeSpan(firstValidTime(stool.start_time, log.date_time), stool.end_time),
      ...describeNotes(stool.notes),
    };
  },
  numbers: (stool) => ({
    ...(isAboutStool(stool) && stool.s_type > 0 && { form: stool.s_type }),
    ...(hasUrine(stool) && { urine: parseAmount(stool.urine_quant) }),
  }),
  history: { title: 'stool', label: 'stool', summary: countByStoolType },
};
