import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Планы от знающих людей: с напоминаниями, а некоторые — с уроком на каждый день. Начните один и настройте под себя.',
  store_search: 'Найти план',
  store_none_found: 'Нет плана с таким названием',
  store_empty: 'Первые планы скоро появятся',
  store_from_before: 'Нет связи. Здесь планы с вашего прошлого посещения.',
  store_start: 'Начать этот план',
  store_start_failed: 'Не удалось начать план. Проверьте связь и попробуйте ещё раз.',
  store_copy: 'Сделать копию',
  store_share: 'Поделиться планом',
  store_lessons: 'Урок каждый день',
  store_similar: 'Похожие планы',
  store_started_title: 'Ваш план готов',
  store_started_message: '«{name}» — теперь ваш текущий план.',
  store_started_beside: '«{name}» — среди ваших планов. Текущим остаётся ваш собственный план.',
  former_plan: 'Всё, что было раньше, по-прежнему на месте, в плане «{name}».',
  former_plans: 'Остальные ваши планы по-прежнему на месте.',
  former_plan_back: 'Вернуться: {name}',
  store_to_lessons: 'К первому уроку',
  store_to_plan: 'Открыть мой план',
  // Lessons
  lesson_of_today: 'Ваш урок на сегодня',
  lesson_day_of: 'День {day} из {all}',
  lesson_next: 'Следующий урок',
  lesson_mark_done: 'Отметить как пройденный',
  lesson_open_again: 'Ещё не пройден',
  lessons_need_connection: 'Для уроков нужна связь',
  lessons_from_before: 'Для уроков нужна связь. Здесь всё так, как вы оставили.',
  lessons_none_found: 'Нет урока с таким названием',
  lessons_not_here: 'В этом плане нет уроков',
} satisfies Partial<Record<keyof typeof english, string>>;
