import type { Questionnaire } from '@/i18n/assessments';

const text = 'Qu’est-ce qui vous ressemble le plus ?';

export default {
  questions: [
    { text, options: ['Je gagne facilement les gens à ma cause.', 'Je laisse aux autres leur opinion.'] },
    {
      text,
      options: ['Je ne vois pas pourquoi cacher ma valeur.', 'Je préfère en dire trop peu sur moi que trop.'],
    },
    { text, options: ['Si on me met au défi, je le fais.', 'Un défi me laisse de marbre.'] },
    { text, options: ['Les compliments me surprennent.', 'Les compliments ne m’apprennent rien.'] },
    {
      text,
      options: [
        'Tant mieux si tout ne dépend pas de moi.',
        'Laissez-moi faire, et tout ira comme sur des roulettes.',
      ],
    },
    {
      text,
      options: [
        'Avec un sourire et une histoire, je me tire de beaucoup de choses.',
        'Quand je fais des dégâts, je les répare.',
      ],
    },
    { text, options: ['Je préfère être dans le public.', 'La scène est ma place.'] },
    { text, options: ['Gagner, c’est dans ma nature.', 'Participer me suffit.'] },
    {
      text,
      options: [
        'Dans une file d’attente, personne ne me remarquerait.',
        'J’ai plus d’étoffe que la plupart des gens.',
      ],
    },
    { text, options: ['Je n’ai pas besoin qu’on me suive.', 'On me suit volontiers.'] },
    { text, options: ['Je dis ce que je veux, et je l’obtiens.', 'Je garde souvent mes envies pour moi.'] },
    {
      text,
      options: [
        'Je donne des consignes avec plaisir.',
        'Une tâche confiée par quelqu’un d’autre me va tout aussi bien.',
      ],
    },
    {
      text,
      options: [
        'Je sais quelles ficelles tirer avec les gens.',
        'Je demande franchement ce dont j’ai besoin.',
      ],
    },
    {
      text,
      options: [
        'Qui me manque de politesse en entendra parler.',
        'L’impolitesse en dit plus sur les autres que sur moi.',
      ],
    },
    {
      text,
      options: ['À la plage, je veux qu’on me laisse en paix.', 'À la plage, je veux qu’on me regarde.'],
    },
    {
      text,
      options: [
        'En deux minutes, je sais comment est quelqu’un.',
        'Au bout de deux ans, les gens me surprennent encore.',
      ],
    },
    { text, options: ['Je préfère partager une décision.', 'Je décide volontiers pour tout le monde.'] },
    { text, options: ['Une vie tranquille me suffit.', 'Le monde entendra parler de moi.'] },
    {
      text,
      options: [
        'Sur une photo, je cherche d’abord les autres.',
        'Sur une photo, je me cherche d’abord, et ce que je vois me plaît.',
      ],
    },
    { text, options: ['J’en parle si on me le demande.', 'J’aime mentionner ce que j’ai réussi.'] },
    { text, options: ['Le doute, c’est pour les autres.', 'Avant d’agir, je demande un deuxième avis.'] },
    {
      text,
      options: ['Je dois beaucoup à l’aide d’autres personnes.', 'Ce que j’ai, je ne le dois qu’à moi.'],
    },
    { text, options: ['À table, j’aime écouter.', 'Quand je prends la parole, la table se tait.'] },
    {
      text,
      options: [
        'Mes amis devraient tout lâcher quand j’appelle.',
        'Quand mes amis appellent, je lâche tout.',
      ],
    },
    { text, options: ['La plus grosse part du gâteau est pour moi.', 'Je prends la part qui reste.'] },
    {
      text,
      options: ['Si on me flatte, je change de sujet.', 'Si aucun mot gentil ne vient, je vais le chercher.'],
    },
    {
      text,
      options: [
        'Je prendrais une couronne si on me la proposait.',
        'Une couronne, je la donnerais à quelqu’un.',
      ],
    },
    {
      text,
      options: [
        'Je porte ce qu’il y a dans l’armoire.',
        'Ce que je porte aujourd’hui, les autres le porteront l’an prochain.',
      ],
    },
    {
      text,
      options: [
        'Chaque vitrine me dit que j’ai belle allure.',
        'Dans une vitrine, je regarde ce qui est à vendre.',
      ],
    },
    {
      text,
      options: [
        'Le lendemain de la fête, on devrait parler de moi.',
        'À une fête, j’aime les coins tranquilles.',
      ],
    },
    {
      text,
      options: [
        'Les règles sont pour ceux qui en ont besoin.',
        'J’accepte des règles qui ne me plaisent pas.',
      ],
    },
    {
      text,
      options: [
        'Quand j’entre, je cherche une chaise libre.',
        'Quand j’entre, les conversations s’arrêtent.',
      ],
    },
    { text, options: ['Dans un bateau, je prends la barre.', 'Dans un bateau, je rame avec les autres.'] },
    { text, options: ['Des rues porteront mon nom.', 'Il me suffit que mes amis se souviennent de moi.'] },
    {
      text,
      options: [
        'Je ne saurais même pas vendre de l’eau dans le désert.',
        'Je saurais vendre du sable dans le désert.',
      ],
    },
    {
      text,
      options: [
        'Déjà dans l’enfance, je décidais à quoi on jouait.',
        'Dans l’enfance, je suivais le plus souvent le jeu des autres.',
      ],
    },
    { text, options: ['Mon journal mériterait d’être publié.', 'Mon journal ennuierait tout le monde.'] },
    { text, options: ['Je m’habille pour que les têtes se tournent.', 'Je m’habille pour avoir chaud.'] },
    {
      text,
      options: [
        'La plupart des gens pourraient prendre des leçons chez moi.',
        'Je demande aux gens comment ils font.',
      ],
    },
    { text, options: ['Je me fonds dans le groupe.', 'Je sors du lot.'] },
  ],
} satisfies Questionnaire;
