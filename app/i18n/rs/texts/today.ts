import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/today';

const { APP_NAME } = flavourConstants;

export default {
  Mark_as_Taken: 'Отметить как сделанное',
  mark_taken_message_1:
    'Время ещё не пришло. Записать сейчас? Тогда это будет считаться сделанным на то время.',
  uncheck_message: 'Точно снять отметку?',
  log_early: 'Записать сейчас',
  log_dose_before: 'Записать предыдущую дозу: {time}',
  uncheck: 'Снять отметку',
  taken_at: 'Принято в {time}',
  taken_days_late:
    'Принято на {count} день позже | Принято на {count} дня позже | Принято на {count} дней позже',
  taken_days_early:
    'Принято на {count} день раньше | Принято на {count} дня раньше | Принято на {count} дней раньше',
  Snooze: 'Напомнить позже',
  // How to take a medication
  without_instructions: 'Без указаний',
  before_food: 'До еды',
  with_food: 'Во время еды',
  after_food: 'После еды',
  before_bedtime: 'Перед сном',
  // Rating and sharing
  rate_me_title: `Вам нравится ${APP_NAME}?`,
  rate_me_message: 'Короткая оценка поможет другим найти нас.',
  rate_me_btn_2: 'Оценить приложение',
  quick_survey: 'Короткий опрос',
  share_quote_source: `Из приложения о здоровье ${APP_NAME}, бесплатно здесь: {link}`,
  speackwithadoctor: 'Поговорить с врачом',
  // The Today tab
  today_progress: 'Готово {done} из {all}',
  today_choose_day: 'Выбрать другой день',
  today_ask_symptom: 'Насколько сильно сейчас?',
  today_ask_measurement: 'Какое значение сейчас?',
  today_ask_yes_no: 'Да или нет?',
  today_ask_state: 'Как сейчас?',
  today_asked_symptom: 'Насколько сильно было?',
  today_asked_measurement: 'Какое было значение?',
  today_asked_state: 'Как было?',
  today_whole_plan: 'Всё, что намечено на это время',
  today_done_at: 'Сделано в {time}',
  done_days_early:
    'Сделано на {count} день раньше | Сделано на {count} дня раньше | Сделано на {count} дней раньше',
  today_undo: 'Вернуть',
  today_mark_all: 'Отметить всё',
  today_last_value: 'В прошлый раз: {value}, {date}',
  today_empty_title: 'На сегодня ничего нет',
  today_empty_title_other: 'На этот день ничего нет',
  today_empty_title_past: 'В этот день ничего не было намечено',
  today_empty_message: 'Добавьте лекарство или симптом и выберите, когда напомнить.',
  today_no_plan_title: 'День начинается с плана',
  today_no_plan_message: 'Составьте план, и здесь появится всё, о чём вы хотите помнить.',
  today_add_reminder: 'Добавить напоминание',
  today_first_visit: 'Здесь всё, что вы наметили на день. Когда сделаете, нажмите на кружок.',
  today_filter: 'Показывать только',
  today_log_now: 'Записать сейчас',
  today_add_to_plan: 'Добавить в план',
  today_yesterday: 'Вчера',
  today_all_taken_day: 'всё сделано',
  today_add_title: 'Что вы хотите добавить?',
  today_first_steps: 'Первые шаги',
  today_why_checkin: 'Запишите, как вы сегодня.',
  today_why_careteam: 'Пусть близкий человек будет в курсе.',
  today_why_goals: 'Выберите, чего хотите достичь.',
  today_not_a_number: 'Введите число, например 70,5.',
  number_limits: 'Введите число от {from}, но меньше {below}.',
  number_from: 'Введите {from} или больше.',
  number_whole: 'Введите целое число, например 120.',
  number_which: 'Это {whole} или {parts}? Напишите именно так.',
  today_all_logged: 'Записано: {count}.',
} satisfies Record<keyof typeof english, string>;
