import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Wenn du im Sport antrittst',
  options: ['Fast nie', 'Manchmal', 'Fast immer'],
  questions: [
    'Freust du dich auf die anderen?',
    'Ist da vorher ein ungutes Gefühl?',
    'Zweifelst du, ob du gut genug sein wirst?',
    'Hältst du dich an die Regeln, wenn niemand hinsieht?',
    'Malst du dir vorher aus, was schiefgehen könnte?',
    'Ist es vorher still in dir?',
    'Weißt du, was du erreichen willst?',
    'Macht dir vorher der Magen zu schaffen?',
    'Klopft dir vor dem Start das Herz?',
    'Magst du es, wenn es anstrengend wird?',
    'Bist du vorher locker und gelöst?',
    'Zittern dir vorher die Hände?',
    'Trittst du lieber im Team an als allein?',
    'Zermürbt dich das Warten vor dem Start?',
    'Sind deine Muskeln hart, bevor du dich bewegt hast?',
  ],
} satisfies Questionnaire;
