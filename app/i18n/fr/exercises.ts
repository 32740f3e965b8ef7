import type { ExerciseTexts } from '../exercises';

const texts: ExerciseTexts = {
  /** What is needed for them. */
  equipment: {
    mat: 'Tapis',
    matOrBed: 'Tapis ou lit',
    chair: 'Chaise',
    support: 'Un appui solide',
    wall: 'Mur',
    step: 'Marche',
    dumbbells: 'Haltères',
    band: 'Bande élastique',
  },
  /** When to stop. */
  stops: {
    back: 'Arrêtez si votre dos fait mal, ou si une douleur ou des fourmillements descendent dans un bras ou une jambe.',
    joint: 'Arrêtez si une articulation fait mal. Un muscle peut fatiguer, mais rien ne doit piquer.',
    balance:
      'Arrêtez si la tête vous tourne, si vous ne tenez pas bien debout ou si une articulation fait mal.',
    dizzy: 'Arrêtez si la tête vous tourne, si elle bat ou si votre dos fait mal.',
    neck: 'Arrêtez si cela fait mal, si la tête vous tourne ou si un bras fourmille.',
    calf: 'Ne commencez pas si un mollet est gonflé, chaud ou douloureux : faites-le examiner par un médecin le jour même.',
    effort:
      'Arrêtez tout de suite si votre poitrine fait mal ou se serre, si la tête vous tourne ou si vous manquez d’air. Si cela ne passe pas en quelques minutes, appelez les secours.',
  },
  muscles: {
    Abductors: 'Abducteurs',
    Abs: 'Abdominaux',
    Biceps: 'Biceps',
    Calves: 'Mollets',
    Cardio: 'Cardio',
    Chest: 'Poitrine',
    Core: 'Sangle abdominale',
    Forearms: 'Avant-bras',
    'Full Body': 'Tout le corps',
    Glutes: 'Fessiers',
    Hamstrings: 'Arrière des cuisses',
    Hips: 'Hanches',
    Knees: 'Genoux',
    Lats: 'Grand dorsal',
    Legs: 'Jambes',
    'Lower Back': 'Bas du dos',
    Neck: 'Nuque',
    Obliques: 'Obliques',
    Quads: 'Avant des cuisses',
    Rhomboids: 'Entre les omoplates',
    'Rotator Cuff': 'Muscles profonds de l’épaule',
    Shoulders: 'Épaules',
    Spine: 'Colonne vertébrale',
    Stretching: 'Étirements',
    Traps: 'Trapèzes',
    Triceps: 'Triceps',
    'Upper Back': 'Haut du dos',
    Waist: 'Taille',
    Wrist: 'Poignets',
    Yoga: 'Yoga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Tenez votre corps en ligne droite, en appui sur les avant-bras.',
      steps: [
        'Mettez-vous à quatre pattes et posez les avant-bras, les coudes sous les épaules.',
        'Reculez les pieds et levez les genoux. La tête, les fesses et les talons forment une ligne.',
        'Continuez à respirer pendant 10 à 30 secondes, puis posez les genoux.',
      ],
      benefits: 'Travaille les muscles qui tiennent votre taille, ce qui aide à rester debout et à porter.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Pédalez dans le vide, les épaules décollées du sol.',
      steps: [
        'Allongez-vous sur le dos, le bout des doigts aux oreilles, et levez un peu les épaules.',
        'Amenez un genou vers vous et tendez l’autre jambe.',
        'Changez de jambe lentement, comme à vélo. Ne tirez pas sur la nuque.',
      ],
      benefits: 'Travaille le ventre et les muscles qui lèvent vos jambes.',
    },
    // Crunches
    103: {
      intro: 'Enroulez les épaules vers le haut, pas plus.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés et les pieds au sol.',
        'Soufflez et levez la tête et les épaules, les mains vers les genoux.',
        'Redescendez lentement en inspirant.',
      ],
      benefits: 'Travaille l’avant du ventre.',
    },
    // Dead Bug
    104: {
      intro: 'Sur le dos comme un scarabée, éloignez un bras et la jambe opposée.',
      steps: [
        'Allongez-vous sur le dos, les bras vers le haut, les genoux au-dessus des hanches.',
        'Descendez un bras derrière la tête et tendez la jambe opposée. Le dos reste au sol.',
        'Revenez et changez de côté.',
      ],
      benefits: 'Apprend au ventre à garder le dos stable pendant que bras et jambes bougent.',
    },
    // Toe Taps
    105: {
      intro: 'Sur le dos, touchez le sol d’un pied après l’autre.',
      steps: [
        'Allongez-vous sur le dos, les genoux au-dessus des hanches, les tibias à l’horizontale.',
        'Descendez un pied jusqu’à ce que les orteils touchent le sol. Le genou reste plié.',
        'Remontez-le et touchez le sol avec l’autre pied.',
      ],
      benefits: 'Un début en douceur pour un ventre qui n’a pas travaillé depuis un moment.',
    },
    // Heel Slides
    106: {
      intro: 'Faites glisser un talon loin de vous, puis ramenez-le. Cela marche aussi au lit.',
      steps: [
        'Allongez-vous sur le dos, les deux genoux pliés.',
        'Rentrez le ventre et faites glisser un talon jusqu’à ce que la jambe soit tendue.',
        'Ramenez-le lentement et changez de jambe.',
      ],
      benefits: 'Garde genoux et hanches mobiles et réveille le ventre les jours passés au lit.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Sur une chaise, levez un genou après l’autre.',
      steps: [
        'Asseyez-vous bien droit à l’avant d’une chaise stable et tenez ses côtés.',
        'Levez un genou aussi haut que c’est agréable, sans vous pencher en arrière.',
        'Posez le pied doucement et levez l’autre genou.',
      ],
      benefits: 'Travaille le ventre et les hanches, pour les marches et les trottoirs.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Penchez-vous en arrière sans toucher le dossier, puis remontez.',
      steps: [
        'Asseyez-vous à l’avant d’une chaise stable, les pieds à plat, les bras croisés.',
        'Penchez-vous un peu en arrière, le dos long, jusqu’à ce que votre ventre travaille.',
        'Tenez pendant deux respirations et remontez lentement.',
      ],
      benefits: 'Travaille le ventre sans s’allonger.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Pliez les coudes, les pouces vers le haut, comme si vous teniez un marteau.',
      steps: [
        'Debout, tenez un haltère dans chaque main, les paumes face à face.',
        'Pliez les coudes et montez les poids vers les épaules. Le haut des bras ne bouge pas.',
        'Redescendez lentement.',
      ],
      benefits: 'Renforce les bras et les avant-bras, pour soulever des sacs et ouvrir des bocaux.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Une flexion avec le dos des mains vers le haut.',
      steps: [
        'Debout, tenez un haltère léger dans chaque main, les paumes contre les cuisses.',
        'Pliez les coudes, le dos des mains vers le haut et les poignets droits.',
        'Redescendez les poids lentement.',
      ],
      benefits: 'Renforce les avant-bras, ce qui donne une prise plus ferme.',
    },
    // Seated Biceps Curls
    203: {
      intro:
        'La flexion pour celles et ceux qui préfèrent une chaise. De petites bouteilles d’eau conviennent aussi.',
      steps: [
        'Asseyez-vous bien droit avec un poids dans chaque main, les bras le long du corps.',
        'Pliez les coudes et amenez les poids vers les épaules.',
        'Redescendez lentement en gardant le dos long.',
      ],
      benefits: 'Renforce les bras pendant que la chaise s’occupe de l’équilibre.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Descendez et remontez votre corps, les mains sur une chaise.',
      steps: [
        'Mettez une chaise stable contre un mur. Tenez son bord avant et faites glisser vos fesses devant.',
        'Pliez les coudes droit vers l’arrière et descendez un peu.',
        'Poussez pour remonter. C’est plus facile avec les genoux pliés.',
      ],
      benefits: 'Renforce l’arrière des bras, qui vous pousse hors d’une chaise.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Penchez-vous en avant et tendez les bras derrière vous.',
      steps: [
        'Penchez-vous en avant, le dos plat, les coudes pliés le long du corps.',
        'Tendez les coudes jusqu’à ce que les bras pointent vers l’arrière.',
        'Pliez-les lentement. Le haut des bras reste en place.',
      ],
      benefits: 'Renforce l’arrière des bras.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Descendez un poids derrière la tête et remontez-le.',
      steps: [
        'Debout, bien stable, tenez un haltère léger à deux mains au-dessus de la tête.',
        'Pliez les coudes et laissez le poids descendre derrière la tête.',
        'Tendez de nouveau les bras vers le haut.',
      ],
      benefits: 'Renforce les bras, pour atteindre une étagère haute.',
    },
    // Wrist Curls
    207: {
      intro: 'Seule la main bouge, l’avant-bras repose sur la cuisse.',
      steps: [
        'Sur une chaise, posez les avant-bras sur les cuisses, les paumes vers le haut, les mains au-delà des genoux.',
        'Laissez descendre les poids, puis enroulez les mains vers le haut.',
        'Redescendez lentement. Commencez avec très peu de poids.',
      ],
      benefits: 'Renforce les poignets et la prise.',
    },
    // Band Curls
    208: {
      intro: 'Debout sur un élastique, tirez ses bouts vers le haut.',
      steps: [
        'Placez les pieds sur le milieu de l’élastique et prenez un bout dans chaque main.',
        'Pliez les coudes et montez les mains vers les épaules.',
        'Laissez l’élastique revenir lentement. Vérifiez avant qu’il n’est pas déchiré.',
      ],
      benefits: 'Renforce les bras avec un objet qui tient dans tous les sacs.',
    },
    // Renegade Rows
    301: {
      intro: 'En planche haute, tirez un poids vers vous.',
      steps: [
        'Tenez une planche haute, les mains sur deux haltères qui ne peuvent pas rouler, les pieds écartés.',
        'Tirez un coude vers le haut le long des côtes. Les hanches restent à l’horizontale.',
        'Reposez le poids sans bruit et changez de côté.',
      ],
      benefits: 'Travaille ensemble le dos et le ventre. Pour les personnes entraînées.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Soulevez des poids avec le dos droit, grâce aux hanches.',
      steps: [
        'Debout, tenez un haltère dans chaque main devant les cuisses.',
        'Poussez les hanches en arrière et laissez les poids glisser le long des jambes. Le dos reste plat.',
        'Poussez les pieds dans le sol et redressez-vous entièrement.',
      ],
      benefits: 'Entraîne à soulever un carton sans se faire mal au dos.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Écartez un élastique devant vous.',
      steps: [
        'Tenez l’élastique devant vous à hauteur d’épaules, les bras presque tendus.',
        'Écartez les mains jusqu’à ce que l’élastique vous touche.',
        'Revenez lentement. Les épaules restent basses.',
      ],
      benefits: 'Fait du bien après une longue journée d’écran : travaille ce qui vous tient droit.',
    },
    // Bird Dog
    304: {
      intro: 'À quatre pattes, tendez un bras et la jambe opposée.',
      steps: [
        'Mettez-vous à quatre pattes, les mains sous les épaules, les genoux sous les hanches.',
        'Tendez un bras devant et la jambe opposée derrière, à hauteur du dos.',
        'Tenez pendant deux respirations et changez de côté.',
      ],
      benefits: 'Travaille la stabilité du dos et l’équilibre.',
    },
    // Cat and Cow
    305: {
      intro: 'Arrondissez le dos, puis laissez-le descendre, au rythme de votre respiration.',
      steps: [
        'Mettez-vous à quatre pattes.',
        'Soufflez, arrondissez le dos vers le haut comme un chat et laissez pendre la tête.',
        'Inspirez, laissez descendre le ventre et regardez devant vous.',
      ],
      benefits: 'Assouplit un dos raide, par exemple le matin.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Penchez-vous en avant et tirez les poids vers les côtes.',
      steps: [
        'Penchez-vous en avant, le dos plat et les genoux souples, les bras pendants.',
        'Tirez les coudes vers le haut et l’arrière jusqu’à ce que les mains arrivent aux côtes.',
        'Redescendez les poids lentement.',
      ],
      benefits: 'Renforce le dos pour tirer, porter et bien se tenir.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Sur le ventre, levez la poitrine d’une largeur de main.',
      steps: [
        'Allongez-vous sur le ventre, les bras le long du corps, le front au sol.',
        'Levez un peu la tête et la poitrine, en regardant le sol.',
        'Tenez pendant une respiration et redescendez doucement.',
      ],
      benefits: 'Renforce les muscles le long de la colonne.',
    },
    // Seated Band Rows
    308: {
      intro: 'Sur une chaise, tirez un élastique vers vous, comme pour ramer.',
      steps: [
        'Asseyez-vous bien droit. Fixez l’élastique devant vous à quelque chose de solide, comme la poignée d’une porte fermée.',
        'Tirez les coudes vers l’arrière, près du corps.',
        'Tendez de nouveau les bras, lentement.',
      ],
      benefits: 'Renforce le dos et ouvre les épaules, aussi en fauteuil roulant.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Arrondissez et étirez le dos sans quitter la chaise.',
      steps: [
        'Asseyez-vous, les mains sur les genoux.',
        'Soufflez et arrondissez le dos, le menton vers la poitrine.',
        'Inspirez, levez la poitrine et regardez un peu vers le haut.',
      ],
      benefits: 'Assouplit le dos pendant les longues heures sur une chaise.',
    },
    // Push Ups
    401: {
      intro: 'Descendez tout le corps vers le sol et remontez-le.',
      steps: [
        'Tenez une planche haute, les mains un peu plus écartées que les épaules.',
        'Pliez les coudes et descendez en une seule ligne droite.',
        'Repoussez le sol jusqu’à ce que les bras soient tendus.',
      ],
      benefits: 'Renforce la poitrine et les bras pour tout ce que vous poussez.',
    },
    // Wall Push Ups
    402: {
      intro: 'La pompe de tous les jours : contre un mur.',
      steps: [
        'Debout à une longueur de bras d’un mur, posez-y les mains à hauteur de poitrine.',
        'Pliez les coudes et amenez la poitrine vers le mur.',
        'Repoussez-vous. Plus vos pieds sont loin, plus c’est difficile.',
      ],
      benefits: 'Renforce la poitrine et les bras sans descendre au sol.',
    },
    // Knee Push Ups
    403: {
      intro: 'Une pompe avec moins de poids sur les bras.',
      steps: [
        'À genoux, avancez les mains jusqu’à ce que les épaules, les hanches et les genoux forment une ligne.',
        'Pliez les coudes et descendez la poitrine.',
        'Remontez sans plier les hanches.',
      ],
      benefits: 'L’étape entre le mur et la pompe complète.',
    },
    // Incline Push Ups
    404: {
      intro: 'Faites des pompes en appui sur le siège d’une chaise.',
      steps: [
        'Mettez une chaise contre un mur et les mains à l’avant du siège.',
        'Reculez jusqu’à ce que votre corps forme une ligne, puis descendez la poitrine vers le bord.',
        'Poussez pour remonter.',
      ],
      benefits: 'Plus dur que le mur, plus facile que le sol.',
    },
    // Lying Chest Press
    405: {
      intro: 'Sur le dos, poussez deux poids vers le plafond.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés, les coudes au sol, les poids au-dessus.',
        'Poussez les poids vers le haut jusqu’à ce que les bras soient tendus.',
        'Redescendez jusqu’à ce que les coudes touchent le sol en douceur.',
      ],
      benefits: 'Renforce la poitrine et les bras. Le sol protège les épaules.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Sur le dos, descendez un poids derrière la tête et ramenez-le.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés, et tenez un poids léger au-dessus de la poitrine.',
        'Descendez-le derrière la tête, les bras presque tendus. Le dos reste au sol.',
        'Ramenez-le au-dessus de la poitrine.',
      ],
      benefits: 'Renforce et étire la poitrine et les flancs.',
    },
    // Seated Band Press
    407: {
      intro: 'Sur une chaise, poussez un élastique loin de vous.',
      steps: [
        'Passez l’élastique autour du dossier et prenez un bout dans chaque main.',
        'Poussez les mains vers l’avant jusqu’à ce que les bras soient tendus.',
        'Revenez lentement, les coudes le long du corps.',
      ],
      benefits: 'Renforce la poitrine sur une chaise, aussi en fauteuil roulant.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Ouvrez la poitrine après de longues heures sur une chaise.',
      steps: [
        'Asseyez-vous à l’avant de la chaise et passez les bras derrière vous.',
        'Rapprochez les omoplates et levez la poitrine.',
        'Respirez profondément trois fois et relâchez.',
      ],
      benefits: 'Étire la poitrine et fait de la place à la respiration.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Faites un grand pas et descendez entre vos pieds.',
      steps: [
        'Tenez-vous bien droit, à portée de main d’un appui solide.',
        'Avancez d’un pas et pliez les deux genoux. Le genou avant reste au-dessus du pied.',
        'Repoussez-vous en arrière et changez de jambe.',
      ],
      benefits: 'Renforce les jambes pour les escaliers et les sols inégaux.',
    },
    // Air Squats
    502: {
      intro: 'Asseyez-vous sur une chaise qui n’est pas là.',
      steps: [
        'Debout, écartez les pieds de la largeur des épaules.',
        'Poussez les hanches en arrière comme pour vous asseoir. Les talons restent au sol.',
        'Descendez autant que c’est agréable, puis poussez pour remonter.',
      ],
      benefits: 'Renforce les cuisses et les hanches, et aide à se lever.',
    },
    // Calf Raises
    503: {
      intro: 'Montez sur la pointe des pieds et redescendez lentement.',
      steps: [
        'Tenez-vous bien droit, une main sur un appui solide.',
        'Levez les talons jusqu’à être sur l’avant des pieds.',
        'Redescendez les talons lentement.',
      ],
      benefits: 'Renforce les mollets, qui vous stabilisent et aident le sang à remonter.',
    },
    // Calf Raises with Band
    504: {
      intro: 'Jambes tendues au sol, repoussez un élastique avec les pieds.',
      steps: [
        'Asseyez-vous au sol, les jambes tendues, l’élastique autour de l’avant des pieds.',
        'Tenez les bouts et pointez les orteils loin de vous.',
        'Laissez-les revenir lentement.',
      ],
      benefits: 'Renforce les mollets sans se tenir debout.',
    },
    // Glute Bridges
    505: {
      intro: 'Sur le dos, levez les hanches.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés, les pieds près des fesses.',
        'Appuyez sur les pieds et levez les hanches jusqu’à ce que les cuisses et le dos forment une ligne.',
        'Tenez pendant deux respirations et redescendez lentement.',
      ],
      benefits: 'Renforce les fesses et l’arrière des cuisses. Cela marche aussi sur un lit ferme.',
    },
    // Sit to Stand
    506: {
      intro: 'Levez-vous d’une chaise et rasseyez-vous, lentement.',
      steps: [
        'Asseyez-vous à l’avant d’une chaise stable, les pieds sous les genoux.',
        'Penchez-vous en avant et levez-vous. Aidez-vous des mains autant que nécessaire.',
        'Rasseyez-vous lentement, sans vous laisser tomber.',
      ],
      benefits: 'Travaille exactement ce qu’il faut pour se lever sans aide.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Sur une chaise, tendez une jambe devant vous.',
      steps: [
        'Asseyez-vous au fond de la chaise, les cuisses posées dessus.',
        'Dépliez un genou jusqu’à ce que la jambe soit tendue, les orteils vers vous.',
        'Tenez pendant deux respirations, posez le pied et changez de jambe.',
      ],
      benefits: 'Renforce les cuisses, qui guident les genoux.',
    },
    // Ankle Pumps
    508: {
      intro: 'En position couchée, bougez les pieds de haut en bas.',
      steps: [
        'Allongez-vous sur le dos, les jambes tendues.',
        'Tirez les orteils vers vous.',
        'Pointez-les loin de vous. Continuez pendant une demi-minute.',
      ],
      benefits: 'Garde les chevilles mobiles et fait circuler le sang les jours passés au lit.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Sur le côté, levez la jambe du dessus.',
      steps: [
        'Allongez-vous sur le côté en une seule ligne, la tête sur le bras du dessous.',
        'Levez un peu la jambe du dessus, les orteils vers l’avant.',
        'Redescendez-la lentement. Après dix fois, changez de côté.',
      ],
      benefits: 'Renforce les côtés des hanches, qui vous stabilisent en marchant.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Debout derrière une chaise, amenez un talon vers les fesses.',
      steps: [
        'Tenez à deux mains le dossier d’une chaise stable.',
        'Pliez un genou et levez le talon derrière vous. Les cuisses restent côte à côte.',
        'Posez le pied lentement et changez de jambe.',
      ],
      benefits: 'Renforce l’arrière des cuisses et l’équilibre.',
    },
    // Military Press
    601: {
      intro: 'Poussez deux poids des épaules jusqu’au-dessus de la tête.',
      steps: [
        'Debout, bien stable, tenez un haltère à côté de chaque épaule.',
        'Poussez les deux vers le haut jusqu’à ce que les bras soient tendus. Gardez le ventre ferme.',
        'Redescendez lentement vers les épaules.',
      ],
      benefits: 'Renforce les épaules, pour poser des choses sur une étagère.',
    },
    // Lateral Raises
    602: {
      intro: 'Levez les bras sur les côtés, comme des ailes.',
      steps: [
        'Debout, tenez un haltère léger dans chaque main.',
        'Levez les bras sur les côtés, pas plus haut que les épaules.',
        'Redescendez lentement.',
      ],
      benefits: 'Renforce les côtés des épaules.',
    },
    // Front Raises
    603: {
      intro: 'Levez les bras tendus devant vous.',
      steps: [
        'Debout, tenez un haltère léger dans chaque main devant les cuisses.',
        'Levez les bras devant vous à hauteur d’épaules.',
        'Redescendez lentement, sans élan.',
      ],
      benefits: 'Renforce les épaules, pour attraper ce qui est devant vous.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'Sur une chaise, poussez des poids légers vers le haut.',
      steps: [
        'Asseyez-vous bien droit, le dos contre la chaise, les poids aux épaules.',
        'Poussez-les vers le haut jusqu’à ce que les bras soient presque tendus.',
        'Redescendez lentement.',
      ],
      benefits: 'Renforce les épaules, avec la chaise pour appui.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Montez les épaules vers les oreilles et laissez-les tomber.',
      steps: [
        'Debout ou sur une chaise, laissez pendre les bras.',
        'Inspirez et montez les deux épaules.',
        'Soufflez et laissez-les descendre, plus bas qu’avant.',
      ],
      benefits: 'Détend des épaules tendues, où que vous soyez.',
    },
    // Neck Tilts
    606: {
      intro: 'Laissez descendre l’oreille vers l’épaule.',
      steps: [
        'Asseyez-vous bien droit et laissez descendre les épaules.',
        'Inclinez la tête d’un côté jusqu’à sentir un léger étirement.',
        'Respirez trois fois, revenez au milieu et changez de côté.',
      ],
      benefits: 'Étire une nuque raide.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Laissez vos doigts grimper au mur aussi haut que l’épaule le permet.',
      steps: [
        'Debout face à un mur, posez-y une main à hauteur de hanche.',
        'Faites monter les doigts jusqu’à ce que cela tire doucement.',
        'Tenez pendant trois respirations et redescendez.',
      ],
      benefits: 'Aide une épaule raide à bouger plus librement.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Sur le dos, passez les bras au-dessus de la tête.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés, les bras le long du corps.',
        'Levez les bras et passez-les derrière la tête, aussi loin que c’est agréable.',
        'Ramenez-les lentement.',
      ],
      benefits: 'Garde les épaules mobiles, aussi au lit.',
    },
    // Burpees
    701: {
      intro: 'De la position debout au sol, puis un saut.',
      steps: [
        'Accroupissez-vous et posez les mains au sol.',
        'Reculez les pieds d’un pas ou d’un saut, jusqu’à la planche haute.',
        'Ramenez les pieds vers les mains, relevez-vous et sautez.',
      ],
      benefits: 'Fait vite monter le rythme du cœur. Pour les personnes entraînées.',
    },
    // Squat Jumps
    702: {
      intro: 'Sautez depuis un squat et atterrissez en douceur.',
      steps: [
        'Descendez en squat, les talons au sol.',
        'Sautez et étirez tout le corps.',
        'Atterrissez sur l’avant des pieds, les genoux souples.',
      ],
      benefits: 'Travaille le cœur et le ressort des jambes.',
    },
    // Jumping Jacks
    703: {
      intro: 'Sautez en écartant les pieds pendant que les bras montent.',
      steps: [
        'Debout, les pieds joints, les bras le long du corps.',
        'Sautez en écartant les pieds et montez les bras.',
        'Revenez d’un saut. Faire un pas d’un côté, puis de l’autre, est plus doux pour les articulations.',
      ],
      benefits: 'Vous réchauffe de la tête aux pieds.',
    },
    // Marching on the Spot
    704: {
      intro: 'Marchez sans aller nulle part.',
      steps: [
        'Tenez-vous bien droit, à portée de main d’un appui solide.',
        'Levez un genou et balancez le bras opposé.',
        'Changez de côté à un rythme régulier. La musique aide.',
      ],
      benefits: 'Fait travailler le cœur et les jambes par tous les temps.',
    },
    // Brisk Walking
    705: {
      intro: 'Marchez assez vite pour pouvoir parler, mais pas chanter.',
      steps: [
        'Commencez lentement pendant cinq minutes.',
        'Marchez plus vite et laissez les bras se balancer.',
        'Ralentissez pendant les cinq dernières minutes.',
      ],
      benefits: 'L’une des façons les plus simples de prendre soin de votre cœur.',
    },
    // Step Ups
    706: {
      intro: 'Montez une marche, encore et encore.',
      steps: [
        'Placez-vous devant une marche basse, près d’une rampe. Posez-y un pied entier.',
        'Poussez pour monter et amenez l’autre pied.',
        'Redescendez avec le même pied d’abord et changez de côté après dix fois.',
      ],
      benefits: 'Travaille le cœur et les jambes pour les vrais escaliers.',
    },
    // Seated Marching
    707: {
      intro: 'Marchez sur votre chaise, avec les bras.',
      steps: [
        'Asseyez-vous bien droit à l’avant d’une chaise stable.',
        'Levez un genou et balancez le bras opposé vers l’avant.',
        'Changez de côté rapidement pendant une minute, puis reposez-vous.',
      ],
      benefits: 'Fait travailler le cœur sans se tenir debout.',
    },
    // Seated Boxing
    708: {
      intro: 'Boxez dans le vide devant vous.',
      steps: [
        'Asseyez-vous bien droit, les poings devant le menton.',
        'Tendez un bras vers l’avant, sans bloquer le coude.',
        'Ramenez-le et frappez avec l’autre, de plus en plus vite.',
      ],
      benefits: 'Travaille le cœur et les bras, et défoule.',
    },
    // Mountain Climbers
    709: {
      intro: 'Courez avec les mains au sol.',
      steps: [
        'Tenez une planche haute.',
        'Amenez un genou vers la poitrine.',
        'Changez de jambe, d’abord lentement, puis comme en courant.',
      ],
      benefits: 'Travaille ensemble le cœur et le ventre.',
    },
    // Tree Pose
    801: {
      intro: 'Tenez-vous sur une jambe, comme un arbre.',
      steps: [
        'Placez-vous près d’un mur et fixez un point.',
        'Posez un pied contre l’intérieur de l’autre jambe, jamais contre le genou.',
        'Joignez les paumes au-dessus de vous. Respirez cinq fois et changez de jambe.',
      ],
      benefits: 'Travaille l’équilibre et le calme.',
    },
    // Warrior Pose
    802: {
      intro: 'Tenez-vous solidement, les jambes écartées et les bras tendus de chaque côté.',
      steps: [
        'Debout, écartez largement les pieds et tournez-en un vers l’extérieur.',
        'Pliez ce genou jusqu’à ce qu’il soit au-dessus de la cheville. Tendez les bras sur les côtés.',
        'Regardez au-delà de votre main pendant cinq respirations et changez de côté.',
      ],
      benefits: 'Renforce les jambes et ouvre les hanches.',
    },
    // Downward Dog
    803: {
      intro: 'Poussez les hanches vers le haut jusqu’à ressembler à une tente.',
      steps: [
        'Mettez-vous à quatre pattes et retournez les orteils.',
        'Levez les genoux et poussez les hanches vers le haut et l’arrière.',
        'Gardez les genoux un peu pliés et respirez cinq fois.',
      ],
      benefits: 'Étire tout l’arrière du corps.',
    },
    // Child’s Pose
    804: {
      intro: 'Repliez-vous et reposez-vous.',
      steps: [
        'Mettez-vous à quatre pattes.',
        'Reculez sur les talons et posez le front au sol, ou sur un coussin.',
        'Tendez les bras vers l’avant et respirez dans le dos.',
      ],
      benefits: 'Repose le dos et l’esprit.',
    },
    // Cobra
    805: {
      intro: 'Sur le ventre, levez la poitrine comme un serpent.',
      steps: [
        'Allongez-vous sur le ventre, les mains sous les épaules.',
        'Levez la poitrine avec le dos, en aidant un peu avec les mains.',
        'Gardez les épaules basses, respirez trois fois et redescendez.',
      ],
      benefits: 'Étire l’avant du corps et renforce le dos.',
    },
    // Seated Forward Bend
    806: {
      intro: 'Au sol, les jambes longues, penchez-vous par-dessus.',
      steps: [
        'Asseyez-vous au sol, les jambes tendues, les genoux un peu pliés si vous préférez.',
        'Inspirez et grandissez-vous.',
        'Soufflez et penchez-vous en avant à partir des hanches. Restez pendant cinq respirations.',
      ],
      benefits: 'Étire le dos et les jambes, et apaise le soir.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Une salutation au soleil sur une chaise.',
      steps: [
        'Asseyez-vous, les pieds à plat, et inspirez en levant les bras.',
        'Soufflez et penchez-vous en avant sur les cuisses.',
        'Remontez lentement, la tête en dernier.',
      ],
      benefits: 'Étire le dos sans quitter la chaise.',
    },
    // Legs up the Wall
    808: {
      intro: 'Sur le dos, laissez un mur porter vos jambes.',
      steps: [
        'Asseyez-vous de côté, tout près d’un mur.',
        'Allongez-vous en faisant pivoter les jambes contre le mur.',
        'Restez quelques minutes. Tournez-vous sur le côté avant de vous lever.',
      ],
      benefits: 'Repose des jambes fatiguées.',
    },
    // Oblique Twists
    901: {
      intro: 'Au sol, penchez-vous en arrière et tournez d’un côté à l’autre.',
      steps: [
        'Asseyez-vous, les genoux pliés, les talons au sol, et penchez-vous en arrière avec le dos long.',
        'Tournez la poitrine d’un côté et amenez les deux mains près de la hanche.',
        'Tournez de l’autre côté, lentement.',
      ],
      benefits: 'Travaille les côtés du ventre.',
    },
    // Seated Side Bends
    902: {
      intro: 'Penchez-vous sur le côté, un bras au-dessus de la tête.',
      steps: [
        'Asseyez-vous, les deux pieds à plat, et tenez le siège d’une main.',
        'Levez l’autre bras et penchez-vous vers la main posée sur le siège.',
        'Respirez trois fois dans le côté étiré et changez.',
      ],
      benefits: 'Assouplit les flancs et les côtes.',
    },
    // Side Plank
    903: {
      intro: 'Tenez-vous en appui sur un avant-bras.',
      steps: [
        'Allongez-vous sur le côté, le coude sous l’épaule.',
        'Levez les hanches jusqu’à ce que votre corps forme une ligne. C’est plus facile avec les genoux pliés.',
        'Tenez pendant 10 à 20 secondes et changez de côté.',
      ],
      benefits: 'Travaille les flancs, qui stabilisent le dos.',
    },
    // Standing Side Bends
    904: {
      intro: 'Passez un bras au-dessus de la tête et penchez-vous sur le côté.',
      steps: [
        'Debout, écartez les pieds de la largeur des hanches.',
        'Levez un bras et penchez-vous de l’autre côté, sans aller vers l’avant.',
        'Remontez lentement et changez.',
      ],
      benefits: 'Étire les flancs après un long moment sur une chaise.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Étirez l’arrière d’une jambe depuis votre chaise.',
      steps: [
        'Asseyez-vous à l’avant d’une chaise stable et posez un talon loin devant vous.',
        'Penchez-vous en avant à partir des hanches, le dos long.',
        'Restez pendant cinq respirations et changez de jambe.',
      ],
      benefits: 'Aide à se pencher vers ses chaussures.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Poussez contre un mur, une jambe loin derrière vous.',
      steps: [
        'Placez-vous devant un mur et posez-y les mains.',
        'Reculez un pied d’un grand pas et appuyez son talon au sol.',
        'Restez pendant cinq respirations et changez de jambe.',
      ],
      benefits: 'Étire des mollets raidis par la marche.',
    },
    // Knee Hugs
    907: {
      intro: 'Sur le dos, tenez les genoux contre la poitrine.',
      steps: [
        'Allongez-vous sur le dos, les genoux pliés.',
        'Prenez les genoux, l’un après l’autre, et amenez-les vers vous.',
        'Balancez-vous un peu d’un côté à l’autre et respirez.',
      ],
      benefits: 'Soulage un bas du dos fatigué, aussi au lit.',
    },
    // Full Body Stretch
    908: {
      intro: 'Grandissez-vous autant que possible, avant de vous lever.',
      steps: [
        'Allongez-vous sur le dos, les jambes tendues.',
        'Passez les bras au-dessus de la tête et pointez les orteils.',
        'Étirez-vous dans les deux sens pendant trois respirations, puis relâchez.',
      ],
      benefits: 'Un bon premier mouvement de la journée.',
    },
  },
};

export default texts;
