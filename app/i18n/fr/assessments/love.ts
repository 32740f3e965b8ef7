import type { Questionnaire } from '@/i18n/assessments';

const text = 'Qu’est-ce qui vous ferait le plus plaisir ?';

export default {
  questions: [
    {
      text,
      options: [
        'On me dit que j’ai bien fait quelque chose',
        'Nous faisons une longue promenade, rien que nous deux',
      ],
    },
    { text, options: ['Un petit paquet m’attend devant ma porte', 'La vaisselle est faite quand je rentre'] },
    { text, options: ['On me tient la main dans la rue', 'Un mot sur la table dit « Tu es formidable »'] },
    { text, options: ['On pose son téléphone pour m’écouter', 'On me rapporte quelque chose d’un voyage'] },
    {
      text,
      options: [
        'On répare ce qui était cassé depuis longtemps',
        'On me serre longuement dans les bras à la porte',
      ],
    },
    { text, options: ['On dit du bien de moi devant les autres', 'Il y a des fleurs sans raison'] },
    { text, options: ['On me décharge d’une course', 'Une soirée est à nous seuls'] },
    {
      text,
      options: ['On me caresse les cheveux', 'On se souvient d’une envie que j’avais, et on me l’achète'],
    },
    {
      text,
      options: [
        'À midi, je reçois un message avec un mot gentil',
        'Il y a un thé près de mon lit quand je suis malade',
      ],
    },
    {
      text,
      options: ['Nous cuisinons ensemble en parlant', 'Nous sommes serrés l’un contre l’autre sur le canapé'],
    },
    {
      text,
      options: ['Je reçois quelque chose fait pour moi', 'On m’accompagne, même si ce n’est qu’une course'],
    },
    { text, options: ['On me masse les épaules', 'On m’aide à déménager'] },
    { text, options: ['Nous préparons une sortie ensemble', 'On me dit « merci » pour une petite chose'] },
    {
      text,
      options: [
        'Mon chocolat préféré m’attend dans mon sac',
        'Un bras m’entoure pendant que nous regardons un film',
      ],
    },
    { text, options: ['Les pneus de mon vélo ont été regonflés', 'On me dit ce que j’ai de particulier'] },
    { text, options: ['On me réveille avec un baiser', 'On veille tard pour parler avec moi'] },
    { text, options: ['On m’offre un livre qu’on a aimé', 'On se lève la nuit à ma place'] },
    {
      text,
      options: ['Un cadeau montre qu’on me connaît bien', 'On m’encourage avant une journée difficile'],
    },
    {
      text,
      options: ['Nous ne faisons rien, mais ensemble', 'Le repas du soir est prêt après une longue journée'],
    },
    { text, options: ['J’entends « Je suis fier de toi »', 'On s’appuie contre moi'] },
    {
      text,
      options: ['On remplit les formulaires que je déteste', 'On trouve les bons mots quand je doute de moi'],
    },
    { text, options: ['On prend un jour de congé pour moi', 'Je déballe quelque chose un mardi ordinaire'] },
    { text, options: ['On me prend un instant dans les bras', 'On ramasse un galet pour moi à la plage'] },
    { text, options: ['On dit que mon idée est bonne', 'Le matin, nous mangeons sans nous presser'] },
    { text, options: ['On vient me chercher sous la pluie', 'Une main se pose sur mon dos dans la foule'] },
    {
      text,
      options: ['On dit tout haut combien je compte', 'Je reçois un billet pour quelque chose que j’adore'],
    },
    {
      text,
      options: [
        'On me demande comment était ma journée, en voulant le savoir',
        'On réchauffe mes pieds froids',
      ],
    },
    { text, options: ['On encadre une image pour moi', 'On a gratté le givre de ma voiture'] },
    {
      text,
      options: ['Nous nous endormons enlacés', 'Une lettre me dit ce que je représente pour quelqu’un'],
    },
    {
      text,
      options: [
        'On s’occupe de tout pour que je puisse dormir',
        'Nous apprenons ensemble quelque chose de nouveau',
      ],
    },
  ],
} satisfies Questionnaire;
