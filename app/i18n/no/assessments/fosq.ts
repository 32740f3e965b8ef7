import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når du har sovet for lite: Hvor vanskelig er dette for deg?',
  options: ['Svært vanskelig', 'Vanskelig', 'Litt vanskelig', 'Ikke vanskelig'],
  questions: [
    'Å holde tankene på én ting',
    'Å vite hva du nettopp skulle gjøre',
    'Å kjøre bil noen kvartaler',
    'Å kjøre bil i timevis',
    'Å ha gjester, eller være gjest',
    'Å være tålmodig med dem som står deg nærmest',
    'Å holde deg våken til filmen er slutt',
    'Å finne på noe om kvelden',
    'Å få gjort ting før klokken tolv',
    'Å ha lyst på ømhet og sex',
  ],
} satisfies Questionnaire;
