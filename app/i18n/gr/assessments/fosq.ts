import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Wenn dir Schlaf fehlt: Wie schwer fällt dir das?',
  options: ['Sehr schwer', 'Schwer', 'Etwas schwer', 'Nicht schwer'],
  questions: [
    'Bei einer Sache bleiben',
    'Wissen, was du gerade tun wolltest',
    'Ein paar Straßen weit Auto fahren',
    'Stundenlang Auto fahren',
    'Gäste haben oder Gast sein',
    'Geduld mit den Menschen haben, die dir am nächsten sind',
    'Bis zum Ende eines Films wach bleiben',
    'Am Abend etwas unternehmen',
    'Am Vormittag etwas schaffen',
    'Lust auf Zärtlichkeit und Sex haben',
  ],
} satisfies Questionnaire;
