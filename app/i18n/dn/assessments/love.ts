import type { Questionnaire } from '@/i18n/assessments';

const text = 'Hvad ville gøre dig gladest?';

export default {
  questions: [
    { text, options: ['Jeg får at vide, at jeg har gjort noget godt', 'Vi går en lang tur, kun os to'] },
    { text, options: ['Der ligger en lille pakke foran min dør', 'Opvasken er taget, når jeg kommer hjem'] },
    {
      text,
      options: ['En tager mig i hånden på gaden', 'På bordet ligger en seddel: ”Du er vidunderlig”'],
    },
    {
      text,
      options: ['En lægger telefonen væk for at lytte til mig', 'En har noget med til mig fra en rejse'],
    },
    { text, options: ['En reparerer det, der længe har været i stykker', 'Jeg får et langt kram ved døren'] },
    { text, options: ['En roser mig foran andre', 'Der er blomster uden grund'] },
    { text, options: ['En tager et ærinde fra mig', 'En aften er kun vores'] },
    { text, options: ['En stryger mig over håret', 'En husker, hvad jeg engang ønskede mig, og køber det'] },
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
      options: ['Jeg får noget, der er lavet til mig', 'En tager med, selv om det kun er et ærinde'],
    },
    { text, options: ['En masserer mine skuldre', 'En hjælper mig med at flytte'] },
    { text, options: ['Vi planlægger en rejse sammen', 'En siger ”tak” for noget småt'] },
    {
      text,
      options: ['Min yndlingschokolade venter i min taske', 'En arm ligger om mig, mens vi ser film'],
    },
    { text, options: ['Min cykel er blevet pumpet', 'Jeg får at vide, hvad der er særligt ved mig'] },
    { text, options: ['Jeg bliver vækket med et kys', 'En bliver oppe for at snakke med mig'] },
    { text, options: ['En giver mig en bog, som de selv holdt af', 'En står op i stedet for mig om natten'] },
    {
      text,
      options: ['En gave viser, at en kender mig godt', 'En giver mig mod før en svær dag'],
    },
    { text, options: ['Vi laver ingenting, men sammen', 'Maden er klar efter en lang dag'] },
    { text, options: ['Jeg hører ”Jeg er stolt af dig”', 'En læner sig op ad mig'] },
    {
      text,
      options: ['En udfylder de skemaer, jeg hader', 'En finder gode ord, når jeg tvivler på mig selv'],
    },
    { text, options: ['En tager en fridag for min skyld', 'Jeg pakker noget ud på en almindelig tirsdag'] },
    {
      text,
      options: ['En tager mig i sine arme et øjeblik', 'En samler en sten op til mig på stranden'],
    },
    { text, options: ['Min idé bliver kaldt god', 'Vi spiser morgenmad uden at have travlt'] },
    { text, options: ['En henter mig i regnvejr', 'En hånd hviler på min ryg i mængden'] },
    { text, options: ['En siger højt, hvor meget jeg betyder', 'Jeg får en billet til noget, jeg elsker'] },
    { text, options: ['En spørger, hvordan min dag var, og vil vide det', 'En varmer mine kolde fødder'] },
    { text, options: ['En rammer et billede ind til mig', 'Isen er skrabet af min bil'] },
    { text, options: ['Vi falder i søvn arm i arm', 'Et brev fortæller mig, hvad jeg betyder for en'] },
    { text, options: ['En sørger for det hele, så jeg kan sove', 'Vi lærer noget nyt sammen'] },
  ],
} satisfies Questionnaire;
