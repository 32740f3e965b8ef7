import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Altid', 'Ofte', 'Nogle gange', 'Sjældent', 'Aldrig'],
  questions: [
    'Undgår du opgaver, hvor du skal have med mange mennesker at gøre?',
    'Holder du afstand, til du er sikker på, at andre kan lide dig?',
    'Skjuler du ting for dem, der står dig nærmest, så de ikke griner ad dig?',
    'Sidder en lille bebrejdelse i dig i dagevis?',
    'Bliver du tavs blandt folk, du ikke kender?',
    'Tror du, at andre er lettere at holde af end dig?',
    'Lader du en chance gå forbi for ikke at blive til grin?',
  ],
} satisfies Questionnaire;
