import type { Questionnaire } from '@/i18n/assessments';

const text = 'Hvad ville gøre dig gladest?';

export default {
  questions: [
    { text, options: ['Jeg får at vide, at jeg har gjort noget godt', 'Vi går en lang tur, kun os to'] },
    { text, options: ['Der ligger en lille pakke foran min dør', 'Opvasken er taget, når jeg kommer hjem'] },
    {
      text,
      options: ['Nogen tager mig i hånden på gaden', 'På bordet ligger en seddel: ”Du er vidunderlig”'],
    },
    {
      text,
      options: [
        'Nogen lægger telefonen væk for at lytte til mig',
        'Nogen har noget med til mig fra en rejse',
      ],
    },
    {
      text,
      options: ['Nogen reparerer det, der længe har været i stykker', 'Jeg får et langt kram ved døren'],
    },
    { text, options: ['Nogen roser mig foran andre', 'Der er blomster uden grund'] },
    { text, options: ['Nogen tager et ærinde fra mig', 'En aften er kun vores'] },
    {
      text,
      options: ['Nogen stryger mig over håret', 'Nogen husker, hvad jeg engang ønskede mig, og køber det'],
    },
    {
      text,
      options: [
        'Jeg får en besked med et venligt ord ved middagstid',
        'Der står te ved min seng, når jeg er syg',
      ],
    },
    { text, options: ['Vi laver mad sammen og snakker', 'Vi sidder tæt sammen på sofaen'] },
    {
      text,
      options: ['Jeg får noget, der er lavet til mig', 'Nogen tager med, selv om det kun er et ærinde'],
    },
    { text, options: ['Nogen masserer mine skuldre', 'Nogen hjælper mig med at flytte'] },
    { text, options: ['Vi planlægger en rejse sammen', 'Nogen siger ”tak” for noget småt'] },
    {
      text,
      options: ['Min yndlingschokolade venter i min taske', 'Nogen har armen om mig, mens vi ser film'],
    },
    { text, options: ['Min cykel er blevet pumpet', 'Jeg får at vide, hvad der er særligt ved mig'] },
    { text, options: ['Jeg bliver vækket med et kys', 'Nogen bliver oppe for at snakke med mig'] },
    {
      text,
      options: ['Nogen giver mig en bog, som de selv holdt af', 'Nogen står op i stedet for mig om natten'],
    },
    {
      text,
      options: ['En gave viser, at nogen kender mig godt', 'Nogen giver mig mod før en svær dag'],
    },
    { text, options: ['Vi laver ingenting, men sammen', 'Maden er klar efter en lang dag'] },
    { text, options: ['Jeg hører ”Jeg er stolt af dig”', 'Nogen læner sig op ad mig'] },
    {
      text,
      options: ['Nogen udfylder de skemaer, jeg hader', 'Nogen finder gode ord, når jeg tvivler på mig selv'],
    },
    {
      text,
      options: ['Nogen tager en fridag for min skyld', 'Jeg pakker noget ud på en almindelig tirsdag'],
    },
    {
      text,
      options: ['Nogen holder om mig et øjeblik', 'Nogen samler en sten op til mig på stranden'],
    },
    { text, options: ['Min idé bliver kaldt god', 'Vi spiser morgenmad uden at have travlt'] },
    { text, options: ['Nogen henter mig i regnvejr', 'En hånd hviler på min ryg i mængden'] },
    {
      text,
      options: ['Nogen siger højt, hvor meget jeg betyder', 'Jeg får en billet til noget, jeg elsker'],
    },
    {
      text,
      options: ['Nogen spørger, hvordan min dag var, og vil vide det', 'Nogen varmer mine kolde fødder'],
    },
    { text, options: ['Nogen rammer et billede ind til mig', 'Isen er skrabet af min bil'] },
    { text, options: ['Vi falder i søvn arm i arm', 'Et brev fortæller mig, hvad jeg betyder for nogen'] },
    { text, options: ['Nogen sørger for det hele, så jeg kan sove', 'Vi lærer noget nyt sammen'] },
  ],
} satisfies Questionnaire;
