import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Sempre', 'Spesso', 'A volte', 'Di rado', 'Mai'],
  questions: [
    'Eviti i compiti in cui hai a che fare con molte persone?',
    'Mantieni le distanze finché non hai la certezza di piacere a qualcuno?',
    'Nascondi delle cose a chi ti è più vicino, perché non rida di te?',
    'Un piccolo rimprovero ti resta addosso per giorni?',
    'Tra persone che non conosci, smetti di parlare?',
    'Pensi che gli altri siano più simpatici di te?',
    'Lasci passare un’occasione per non fare brutta figura?',
  ],
} satisfies Questionnaire;
