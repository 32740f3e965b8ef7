import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Planes hechos por personas que saben: con recordatorios, y algunos con una lección al día. Empieza uno y hazlo tuyo.',
  store_search: 'Buscar planes',
  store_none_found: 'Ningún plan con este nombre',
  store_empty: 'Pronto estarán aquí los primeros planes',
  store_from_before: 'No tienes conexión. Estos son los planes de tu última visita.',
  store_start: 'Empezar este plan',
  store_start_failed: 'No pudimos empezar el plan. Revisa tu conexión e inténtalo de nuevo.',
  store_copy: 'Hacer una copia',
  store_share: 'Compartir este plan',
  store_lessons: 'Una lección al día',
  store_similar: 'Planes parecidos',
  store_started_title: 'Tu plan está listo',
  store_started_message: '“{name}” es tu plan actual desde ahora.',
  store_started_beside: 'Encontrarás “{name}” entre tus planes. Tu propio plan sigue siendo el actual.',
  former_plan: 'Todo lo que tenías antes sigue en “{name}”.',
  former_plans: 'Tus otros planes siguen ahí.',
  former_plan_back: 'Volver a {name}',
  store_to_lessons: 'A la primera lección',
  store_to_plan: 'Abrir mi plan',
  // Lessons
  lesson_of_today: 'Tu lección de hoy',
  lesson_day_of: 'Día {day} de {all}',
  lesson_next: 'Próxima lección',
  lesson_mark_done: 'Marcar como hecha',
  lesson_open_again: 'Aún no está hecha',
  lessons_need_connection: 'Las lecciones necesitan conexión',
  lessons_from_before: 'Las lecciones necesitan conexión. Así las dejaste.',
  lessons_none_found: 'Ninguna lección con este nombre',
  lessons_not_here: 'Este plan no tiene lecciones',
} satisfies Partial<Record<keyof typeof english, string>>;
