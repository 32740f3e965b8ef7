import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Hvor mye stemte dette de siste to ukene?',
  options: ['Ikke i det hele tatt', 'Litt', 'Tydelig', 'Svært mye'],
  questions: [
    'Tristhet tynget meg.',
    'Jeg så lite godt komme.',
    'Når jeg så tilbake, la jeg mest merke til det som hadde gått galt.',
    'Vakre ting rørte meg mindre enn før.',
    'Samvittigheten ga meg ikke fred.',
    'Jeg tenkte at det var til pass for meg når noe vondt skjedde.',
    'Jeg likte ikke meg selv.',
    'Jeg fant feil ved alt jeg gjorde.',
    { text: 'Jeg tenkte på å ta livet mitt.', options: ['Aldri', 'Én gang', 'Flere ganger', 'Ofte'] },
    'Tårene kom lett, eller de kom ikke lenger i det hele tatt.',
    'Jeg klarte ikke å være på ett sted lenge.',
    'Mennesker og ting rundt meg betydde lite for meg.',
    'Selv et lite valg var vanskelig.',
    'Jeg følte at jeg hadde lite å gi andre.',
    'Jeg hadde ikke tiltakslyst.',
    'Nettene mine var mye lengre eller mye kortere enn vanlig.',
    'En bagatell var nok til å irritere meg.',
    'Måltidene mine var mye større eller mye mindre enn vanlig.',
    'Jeg måtte lese ting to ganger fordi tankene var et annet sted.',
    'Jeg var utslitt før jeg hadde gjort særlig mye.',
    'Jeg hadde mindre lyst på sex og ømhet.',
  ],
} satisfies Questionnaire;
