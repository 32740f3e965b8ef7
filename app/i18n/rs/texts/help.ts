import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Чем вам помочь?',
  help_questions: '{count} вопрос | {count} вопроса | {count} вопросов',
  help_stuck: 'Не нашли ответа?',
  help_stuck_note: 'Расскажите, что случилось',
  help_write: 'Написать нам',
  help_none_hint: 'Попробуйте одно слово, например «напоминание», или напишите нам.',
  partner_offer: 'Предложение партнёра',
  pathway_sound: 'Звуки',
  pathway_assessment: 'Опросник',
  pathway_prompt: 'Тема для дневника',
  pathway_exercise: 'Упражнение',
  pathway_library: 'Ваши лекарства',
  pathway_library_note: 'Как они действуют и что с ними сочетается',
} satisfies Partial<Record<keyof typeof english, string>>;
