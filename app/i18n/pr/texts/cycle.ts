import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Menstruação',
  cycle_phase_follicular: 'Fase folicular',
  cycle_phase_fertile: 'Fase fértil',
  cycle_phase_ovulation: 'Dia da ovulação',
  cycle_phase_luteal: 'Fase lútea',
  // "14th day of your cycle"
  cycle_day: '{day} dia do seu ciclo',
  cycle_days_left: '{count} dia até a próxima menstruação | {count} dias até a próxima menstruação',
  cycle_in_days: 'amanhã | em {count} dias',
  cycle_until: 'Até {day}',
  cycle_notes: 'Algo que queira lembrar?',
  cycle_tracker_4: 'Hoje é o dia estimado da sua ovulação',
  cycle_tracker_5: '{count} dia até a ovulação: {day} | {count} dias até a ovulação: {day}',
  cycle_tracker_6: '{count} dia até a próxima ovulação: {day} | {count} dias até a próxima ovulação: {day}',
  day_modal: 'Dia {day}',
  // Cycle settings
  cycle_setting: 'Configurar ciclo',
  cycle_last_period: 'Primeiro dia da última menstruação',
  cycle_length: 'Duração do ciclo',
  cycle_period_length: 'Duração da menstruação',
  cycle_luteal_length: 'Fase lútea',
  cycle_length_info:
    'Conte do primeiro dia de uma menstruação até o dia antes da próxima. A maioria dos ciclos dura de 21 a 35 dias.',
  cycle_period_length_info: 'Quantos dias você costuma sangrar? De três a sete é comum.',
  cycle_luteal_length_info:
    'O tempo da ovulação até a próxima menstruação. Se você não sabe, deixe em 14 dias.',
  cycle_track: 'O que você quer acompanhar?',
  cycle_reminders: 'Lembretes do ciclo',
  cycle_reminders_info: 'Avisamos no dia anterior, no horário que você escolher.',
  cycle_estimate_note: 'Estes dias são estimativas. Por favor, não conte com eles para evitar uma gravidez.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'Sua fase lútea deve ser menor que {count} dias para um ciclo de {cycle} dias',
  cycle_tracker_alert_3: 'Seu ciclo atual começou em {day}, duração em dias: {count}.',
  cycle_tracker_alert_5: 'Um novo ciclo começou no dia que você escolheu?',
  cycle_moved_back: 'Sua última menstruação começou em {day}, e não em {former}?',
  // Earlier periods
  past_periods: 'Menstruações anteriores',
  cycle_tracker_alert_7: 'Menstruação salva',
  cycle_tracker_alert_8: 'Quer adicionar mais uma?',
  cycle_exists: 'Você já tem um ciclo aqui',
  cycle_tracker_alert_9: 'Este dia faz parte de um ciclo que você já salvou. Salvar mesmo assim?',
  cycle_tracker_alert_10: 'Escolha o primeiro dia dessa menstruação.',
  cycle_too_near: 'Outra menstruação começou a menos de {days} dias deste dia. Escolha outro, por favor.',
  // The calendar
  cycle_insights: 'Análise do ciclo',
  cycle_preview: 'Calendário do ciclo',
  cycle_fertile: 'Fértil',
  cycle_expected: 'Previsto',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Primeiro dia da menstruação',
  cycle_first_day_expected: 'Primeiro dia previsto da menstruação',
  // The information sheet
  infopop_cycle_title: 'Seu ciclo',
  infopop_cycle_subtitle: 'Saiba onde você está e o que vem a seguir.',
  infopop_cycle_heading1: 'Comece com um dia',
  infopop_cycle_description1: 'Digite o primeiro dia da última menstruação. Nós estimamos o resto.',
  infopop_cycle_heading2: 'Registre o que você nota',
  infopop_cycle_description2: 'Cólicas, desejos ou um dia bom: tudo completa a imagem.',
  infopop_cycle_heading3: 'Prepare-se',
  infopop_cycle_description3: 'Ative lembretes para a menstruação, a ovulação ou a TPM.',
} satisfies Partial<Record<keyof typeof english, string>>;
