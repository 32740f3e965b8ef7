import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Slik det pleier å være',
  options: ['Aldri', 'Sjelden', 'Av og til', 'Ofte', 'Alltid'],
  questions: [
    'Kommer trøttheten i veien for deg?',
    'Tar kreftene slutt tidligere enn de burde?',
    'Går det hele dager der du får gjort svært lite?',
    'Krever hverdagen mer energi enn du har?',
    'Kjennes kroppen oppbrukt?',
    'Er det vanskelig for deg å komme i gang?',
    'Er tankene dine som i en tåke?',
    'Har du mest lyst til å la alt ligge?',
    'Er hodet trøtt før kroppen er det?',
    'Mister du tråden midt i noe?',
  ],
} satisfies Questionnaire;
