import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Un jour ordinaire',
  questions: [
    {
      text: 'Comment mangez-vous ?',
      options: [
        'Quelqu’un doit me donner à manger',
        'Quelqu’un coupe mes aliments ou m’aide un peu',
        'Je mange sans aide',
      ],
    },
    {
      text: 'Comment prenez-vous un bain ou une douche ?',
      options: ['Avec l’aide de quelqu’un', 'Sans aide'],
    },
    {
      text: 'Comment vous coiffez-vous et vous brossez-vous les dents ?',
      options: ['Avec l’aide de quelqu’un', 'Sans aide'],
    },
    {
      text: 'Comment vous habillez-vous ?',
      options: [
        'Quelqu’un d’autre le fait',
        'J’en fais environ la moitié',
        'Sans aide, lacets et boutons compris',
      ],
    },
    {
      text: 'Contrôlez-vous vos selles ?',
      options: ['Non', 'Le plus souvent, avec un accident de temps en temps', 'Oui'],
    },
    {
      text: 'Contrôlez-vous votre vessie ?',
      options: ['Non, ou j’ai une sonde', 'Le plus souvent, avec un accident de temps en temps', 'Oui'],
    },
    {
      text: 'Comment cela se passe-t-il aux toilettes ?',
      options: ['Quelqu’un d’autre doit faire le plus gros', 'Avec un peu d’aide', 'Sans aide'],
    },
    {
      text: 'Comment passez-vous de votre lit à une chaise ?',
      options: [
        'Pas du tout',
        'Quelqu’un doit me soulever',
        'Avec un coup de main ou un conseil',
        'Sans aide',
      ],
    },
    {
      text: 'Comment allez-vous d’une pièce à l’autre ?',
      options: [
        'Pas du tout',
        'En fauteuil roulant, sans aide',
        'À pied, avec quelqu’un à mes côtés',
        'À pied, sans aide',
      ],
    },
    {
      text: 'Comment montez-vous un escalier ?',
      options: ['Pas du tout', 'Avec l’aide de quelqu’un', 'Sans aide'],
    },
  ],
} satisfies Questionnaire;
