import type english from '@/i18n/en/texts/help';

export default {
  help_search: 'Apa yang bisa kami bantu?',
  help_questions: '{count} pertanyaan',
  help_stuck: 'Masih bingung?',
  help_stuck_note: 'Ceritakan apa yang terjadi',
  help_write: 'Tulis kepada kami',
  help_none_hint: 'Coba satu kata saja, misalnya “pengingat”, atau tulis kepada kami.',
  partner_offer: 'Penawaran mitra',
  pathway_sound: 'Suara latar',
  pathway_assessment: 'Tes mandiri',
  pathway_prompt: 'Ide tulisan',
  pathway_exercise: 'Latihan',
  pathway_library: 'Obatmu',
  pathway_library_note: 'Khasiatnya, dan apa yang cocok dengannya',
} satisfies Partial<Record<keyof typeof english, string>>;
