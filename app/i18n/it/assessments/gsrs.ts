import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quanto ti ha dato fastidio nell’ultima settimana?',
  options: [
    'Non mi ha dato fastidio',
    'Mi ha dato appena fastidio',
    'Un po’',
    'In modo percettibile',
    'Chiaramente',
    'Molto',
    'In modo quasi insopportabile',
  ],
  questions: [
    'Mal di pancia',
    'Un bruciore dietro lo sterno',
    'Qualcosa di acido che risaliva',
    'Un vuoto che rode nello stomaco',
    'Nausea',
    'Brontolii nella pancia',
    'Una pancia come un pallone',
    'Rutti',
    'Aria che esce dall’intestino',
    'Giorni senza evacuare',
    'Troppe evacuazioni',
    'Feci liquide o che si disfano',
    'Feci come sassi',
    'Dover correre per arrivare in tempo al bagno',
    'La sensazione che non fosse uscito tutto',
  ],
} satisfies Questionnaire;
