import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Месячные',
  cycle_phase_follicular: 'Фолликулярная фаза',
  cycle_phase_fertile: 'Фертильные дни',
  cycle_phase_ovulation: 'День овуляции',
  cycle_phase_luteal: 'Лютеиновая фаза',
  // "14th day of your cycle"
  cycle_day: '{day}-й день цикла',
  cycle_days_left:
    '{count} день до следующих месячных | {count} дня до следующих месячных | {count} дней до следующих месячных',
  cycle_in_days: 'через {count} дн. | через {count} дн. | через {count} дн.',
  cycle_until: 'До: {day}',
  cycle_notes: 'О чём вы хотите помнить?',
  cycle_tracker_4: 'Сегодня ожидается овуляция',
  cycle_tracker_5:
    '{count} день до овуляции: {day} | {count} дня до овуляции: {day} | {count} дней до овуляции: {day}',
  cycle_tracker_6:
    '{count} день до следующей овуляции: {day} | {count} дня до следующей овуляции: {day} | {count} дней до следующей овуляции: {day}',
  day_modal: 'День {day}',
  // Cycle settings
  cycle_setting: 'Настройки цикла',
  cycle_last_period: 'Первый день последних месячных',
  cycle_length: 'Длина цикла',
  cycle_period_length: 'Сколько длятся месячные',
  cycle_luteal_length: 'Лютеиновая фаза',
  cycle_length_info:
    'Считайте от первого дня месячных до дня перед следующими. Чаще всего цикл длится от 21 до 35 дней.',
  cycle_period_length_info: 'Сколько дней обычно идёт кровь? Обычно от трёх до семи.',
  cycle_luteal_length_info: 'Время от овуляции до следующих месячных. Если не знаете, оставьте 14 дней.',
  cycle_track: 'За чем вы хотите следить?',
  cycle_reminders: 'Напоминания о цикле',
  cycle_reminders_info: 'Мы сообщим накануне, в выбранное вами время.',
  cycle_estimate_note: 'Это примерные дни. Не полагайтесь на них для контрацепции.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'При длине цикла {cycle} лютеиновая фаза должна быть короче {count} дн.',
  cycle_tracker_alert_3: 'Начало текущего цикла: {day}, длина в днях: {count}.',
  cycle_tracker_alert_5: 'Начался ли в выбранный день новый цикл?',
  cycle_moved_back: 'Последние месячные начались {day}, а не {former}?',
  // Earlier periods
  past_periods: 'Прошлые месячные',
  cycle_tracker_alert_7: 'Месячные сохранены',
  cycle_tracker_alert_8: 'Добавить ещё одни?',
  cycle_exists: 'Здесь уже есть цикл',
  cycle_tracker_alert_9: 'Этот день входит в цикл, который вы сохранили раньше. Всё равно сохранить?',
  cycle_tracker_alert_10: 'Выберите первый день тех месячных.',
  cycle_too_near: 'Меньше чем в {days} дн. от этого дня начались другие месячные. Выберите другой день.',
  // The calendar
  cycle_insights: 'Обзор цикла',
  cycle_preview: 'Календарь цикла',
  cycle_fertile: 'Фертильные дни',
  cycle_expected: 'Ожидается',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Первый день месячных',
  cycle_first_day_expected: 'Ожидаемый первый день месячных',
  // The information sheet
  infopop_cycle_title: 'Ваш цикл',
  infopop_cycle_subtitle: 'Знайте, где вы сейчас и что будет дальше.',
  infopop_cycle_heading1: 'Начните с одного дня',
  infopop_cycle_description1: 'Введите первый день последних месячных. Остальное мы рассчитаем.',
  infopop_cycle_heading2: 'Записывайте, что замечаете',
  infopop_cycle_description2: 'Спазмы, тяга к сладкому или хороший день: из всего складывается картина.',
  infopop_cycle_heading3: 'Будьте наготове',
  infopop_cycle_description3: 'Включите напоминания о месячных, овуляции или ПМС.',
} satisfies Partial<Record<keyof typeof english, string>>;
