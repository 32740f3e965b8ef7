import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Har der nogensinde været flere dage i træk, hvor det var sådan?',
  options: ['Nej', 'Ja'],
  questions: [
    'Du var i så højt humør, at andre blev bekymrede.',
    'Du begyndte skænderier om ingenting.',
    'Du troede, at intet var for stort for dig.',
    'Nogle få timer i sengen var nok, og du var frisk.',
    'Ordene væltede ud af dig, og ingen andre kom til.',
    'Dine idéer kom hurtigere, end du kunne følge med.',
    'Hver lille ting trak dig væk fra det, du var begyndt på.',
    'Du havde kræfter for to.',
    'Ved middagstid havde du gjort det, der normalt tager en uge.',
    'Du talte med alle fremmede og fyldte hver aften.',
    'Din lyst til sex var svær at tilfredsstille.',
    'Du gjorde ting, som du senere fandt dumdristige.',
    'Du købte ting, du ikke havde råd til.',
    { text: 'Skete alt det, du har svaret ja til, i én og samme periode?', lead: '' },
    {
      text: 'Hvor mange problemer gav den periode dig?',
      lead: '',
      options: ['Ingen', 'Få', 'En del', 'Rigtig mange'],
    },
  ],
} satisfies Questionnaire;
