import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I de seneste tre måneder, på grund af hovedpine',
  options: ['Ingen', '1 dag', '2 dage', '3 dage', 'Flere'],
  questions: [
    'Hvor mange dage holdt hovedpine dig væk fra arbejde eller skole?',
    'Hvor mange andre dage gik du på arbejde eller i skole, men fik kun lidt gjort?',
    'Hvor mange dage måtte vask, madlavning og rengøring vente?',
    'Hvor mange andre dage fik du kun lidt gjort derhjemme?',
    'Hvor mange dage aflyste du noget, du havde glædet dig til?',
  ],
} satisfies Questionnaire;
