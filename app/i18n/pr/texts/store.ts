import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Planos feitos por quem entende: com lembretes, e alguns com uma lição por dia. Comece um e adapte a você.',
  store_search: 'Buscar planos',
  store_none_found: 'Nenhum plano com este nome',
  store_empty: 'Os primeiros planos chegam em breve',
  store_from_before: 'Você está sem internet. Estes são os planos da sua última visita.',
  store_start: 'Começar este plano',
  store_start_failed: 'Não conseguimos começar o plano. Confira sua conexão e tente de novo.',
  store_copy: 'Fazer uma cópia',
  store_share: 'Compartilhar este plano',
  store_lessons: 'Uma lição por dia',
  store_similar: 'Parecidos com este',
  store_started_title: 'Seu plano está pronto',
  store_started_message: '“{name}” é o seu plano atual a partir de agora.',
  store_started_beside: '“{name}” está entre os seus planos. O seu próprio plano continua sendo o atual.',
  former_plan: 'Tudo o que você tinha antes continua lá, em “{name}”.',
  former_plans: 'Os seus outros planos continuam lá.',
  former_plan_back: 'Voltar para {name}',
  store_to_lessons: 'Ir para a primeira lição',
  store_to_plan: 'Abrir meu plano',
  // Lessons
  lesson_of_today: 'Sua lição de hoje',
  lesson_day_of: 'Dia {day} de {all}',
  lesson_next: 'Próxima lição',
  lesson_mark_done: 'Marcar como feita',
  lesson_open_again: 'Ainda não fiz',
  lessons_need_connection: 'As lições precisam de conexão',
  lessons_from_before: 'As lições precisam de conexão. Elas estão como você as deixou.',
  lessons_none_found: 'Nenhuma lição com este nome',
  lessons_not_here: 'Este plano não tem lições',
} satisfies Partial<Record<keyof typeof english, string>>;
