import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Immer', 'Oft', 'Manchmal', 'Selten', 'Nie'],
  questions: [
    'Meidest du Aufgaben, bei denen du mit vielen Menschen zu tun hast?',
    'Bleibst du auf Abstand, bis du sicher bist, dass dich jemand mag?',
    'Verbirgst du etwas vor den Menschen, die dir am nächsten sind, damit sie dich nicht auslachen?',
    'Geht dir ein kleiner Vorwurf tagelang nach?',
    'Verstummst du unter Menschen, die du nicht kennst?',
    'Denkst du, dass andere liebenswerter sind als du?',
    'Lässt du eine Gelegenheit vorbeigehen, um dich nicht zu blamieren?',
  ],
} satisfies Questionnaire;
