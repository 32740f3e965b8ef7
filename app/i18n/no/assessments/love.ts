import type { Questionnaire } from '@/i18n/assessments';

const text = 'Hva ville gjort deg gladest?';

export default {
  questions: [
    { text, options: ['Jeg får høre at jeg gjorde noe bra', 'Vi går en lang tur, bare vi to'] },
    { text, options: ['En liten pakke ligger foran døren min', 'Oppvasken er tatt når jeg kommer hjem'] },
    { text, options: ['Noen holder meg i hånden på gaten', 'En lapp på bordet sier «Du er fantastisk»'] },
    {
      text,
      options: ['Noen legger bort telefonen for å høre på meg', 'Noen tar med noe til meg fra en reise'],
    },
    { text, options: ['Noen reparerer det som lenge har vært ødelagt', 'Jeg får en lang klem i døren'] },
    { text, options: ['Noen roser meg foran andre', 'Det er blomster uten grunn'] },
    { text, options: ['Noen tar et ærend for meg', 'En kveld er bare vår'] },
    {
      text,
      options: ['Noen stryker meg over håret', 'Noen husker hva jeg en gang ønsket meg, og kjøper det'],
    },
    {
      text,
      options: ['Jeg får en melding med et godt ord midt på dagen', 'Det står te ved sengen når jeg er syk'],
    },
    { text, options: ['Vi lager mat sammen og prater', 'Vi sitter tett sammen på sofaen'] },
    { text, options: ['Jeg får noe som er laget til meg', 'Noen blir med, selv om det bare er et ærend'] },
    { text, options: ['Noen masserer skuldrene mine', 'Noen hjelper meg å flytte'] },
    { text, options: ['Vi planlegger en tur sammen', 'Noen sier «takk» for noe lite'] },
    {
      text,
      options: ['Favorittsjokoladen min venter i vesken', 'Det ligger en arm rundt meg mens vi ser film'],
    },
    { text, options: ['Sykkelen min er pumpet opp', 'Jeg får høre hva som er spesielt ved meg'] },
    { text, options: ['Jeg blir vekket med et kyss', 'Noen blir oppe for å snakke med meg'] },
    { text, options: ['Noen gir meg en bok de likte', 'Noen står opp om natten i stedet for meg'] },
    { text, options: ['En gave viser at noen kjenner meg godt', 'Noen oppmuntrer meg før en tung dag'] },
    { text, options: ['Vi gjør ingenting, men sammen', 'Middagen er klar etter en lang dag'] },
    { text, options: ['Jeg får høre «Jeg er stolt av deg»', 'Noen lener seg mot meg'] },
    {
      text,
      options: ['Noen fyller ut skjemaene jeg hater', 'Noen finner gode ord når jeg tviler på meg selv'],
    },
    { text, options: ['Noen tar en fridag for min skyld', 'Jeg pakker opp noe på en helt vanlig tirsdag'] },
    { text, options: ['Noen tar meg i armene et øyeblikk', 'Noen plukker opp en stein til meg på stranden'] },
    { text, options: ['Ideen min blir kalt god', 'Vi spiser frokost uten hastverk'] },
    { text, options: ['Noen henter meg i regnet', 'En hånd hviler på ryggen min i en folkemengde'] },
    { text, options: ['Noen sier høyt hvor mye jeg betyr', 'Jeg får en billett til noe jeg elsker'] },
    {
      text,
      options: ['Noen spør hvordan dagen min var, og vil vite det', 'Noen varmer de kalde føttene mine'],
    },
    { text, options: ['Noen rammer inn et bilde til meg', 'Isen er skrapt av bilen min'] },
    { text, options: ['Vi sovner arm i arm', 'Et brev forteller meg hva jeg betyr for noen'] },
    { text, options: ['Noen ordner alt så jeg kan sove', 'Vi lærer noe nytt sammen'] },
  ],
} satisfies Questionnaire;
