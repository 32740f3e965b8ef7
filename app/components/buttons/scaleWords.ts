import { vitalOf } from '@/domain/catalogues/vitals';
import translations from '@/i18n/translations';
import type { ScaleWord } from './RatingScale';

/** How strong a symptom or pain is. */
export const severityWords = (): ScaleWord[] => [
  { text: translations.none, value: 0 },
  { text: translations.poms_options_3, value: 5 },
  { text: translations.worst, value: 10 },
];

/** What the ends of a measurement's scale mean. Of most, the app doesn't know whether much of it is good. */
export const wordsOfScale = (name: string): ScaleWord[] =>
  name === vitalOf('pain').name
    ? severityWords()
    : [
        { text: translations.scale_lowest, value: 0 },
        { text: translations.scale_highest, value: 10 },
      ];
