import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Har du noen gang hatt en periode på flere dager der det var slik?',
  options: ['Nei', 'Ja'],
  questions: [
    'Du var så oppstemt at andre ble bekymret.',
    'Du startet krangler om småting.',
    'Du trodde at du kunne klare alt.',
    'Noen timer i sengen var nok, og du var uthvilt.',
    'Ordene rant ut av deg, og ingen andre slapp til.',
    'Ideene kom fortere enn du klarte å følge dem.',
    'Hver minste ting dro deg bort fra det du hadde begynt på.',
    'Du hadde krefter for to.',
    'Før klokken tolv hadde du gjort det som vanligvis tar en uke.',
    'Du snakket med alle fremmede og fylte hver kveld.',
    'Lysten på sex var vanskelig å stille.',
    'Du gjorde ting som du senere syntes var uforsvarlige.',
    'Du kjøpte ting du ikke hadde råd til.',
    { text: 'Hørte tingene du svarte ja på, til samme periode?', lead: '' },
    {
      text: 'Hvor mye trøbbel ga den perioden deg?',
      lead: '',
      options: ['Ikke noe', 'Litt', 'Ganske mye', 'Svært mye'],
    },
  ],
} satisfies Questionnaire;
