import type english from '@/i18n/en/texts/measurements';

export default {
  // The built-in measurements
  currentweight: 'Peso',
  bloodpressure_1: 'Pressão arterial',
  caloriesconsumed: 'Calorias consumidas',
  caloriesburned: 'Calorias gastas',
  pain_1: 'Dor',
  energy_1: 'Energia',
  attention_2: 'Concentração',
  memory_1: 'Memória',
  measurement: 'Medida',
  vital_settings: 'Sinais vitais',
  enable_disable_1: 'Escolha o que você quer medir.',
  vital_on: '{name}: ativado',
  vital_off: '{name}: desativado',
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: 'Medir de novo',
  measured_auto: 'Buscar no meu app de saúde',
  measured_from: 'De {source}, {time}',
  measured_goal: 'Meta {value}',
  measured_half: 'Digite os dois valores, por exemplo 120 e 80.',
  measured_last: 'Último {value}',
  measured_none: 'O que você quer medir?',
  measured_none_hint: 'Adicione acima e, a partir daí, digite o valor aqui.',
  measured_notes: 'Como você mediu?',
  measured_nothing: 'Ainda não há valor desse dia.',
  measured_same: 'Igual à última vez: {value}',
  measured_settings: 'Meta e lembretes',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: 'Muito baixo',
  scale_highest: 'Muito alto',
  infopop_measurement_title: 'Seus números em um relance',
  infopop_measurement_subtitle: 'Peso, pressão arterial e tudo o que você mede.',
  infopop_measurement_heading1: 'Digite e salve',
  infopop_measurement_description1:
    'Cada medida tem seu campo. Deixe vazio o que você não mediu.',
  infopop_measurement_heading2: 'Fique de olho na sua meta',
  infopop_measurement_description2: 'O último valor e sua meta ficam ao lado.',
  infopop_measurement_heading3: 'Mostre na consulta',
  infopop_measurement_description3: 'Os relatórios transformam seus valores em gráficos.',
  // For the phone’s assistant
  openCheckInMeasurements: 'Registrar minhas medidas',
  TrackMeasurements: 'Registre peso, pressão arterial e mais',
  // Adding and editing
  add_measure: 'Adicionar medida',
  add_measurement_txt: 'Escolha uma medida. Unidade, meta e lembretes ficam a seu critério.',
  search_measurement: 'Buscar ou adicionar',
  vitals_notes: 'Notas, por exemplo quando medir',
  measurement_added: 'Medida adicionada',
  measurement_updated: 'Medida salva',
  measurement_deleted: 'Medida apagada.',
} satisfies Record<keyof typeof english, string>;
