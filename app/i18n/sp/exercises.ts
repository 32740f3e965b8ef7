import type { ExerciseTexts } from '../exercises';

export default {
  equipment: {
    mat: 'Esterilla',
    matOrBed: 'Esterilla o cama',
    chair: 'Silla',
    support: 'Algo firme para apoyarte',
    wall: 'Pared',
    step: 'Escalón',
    dumbbells: 'Mancuernas',
    band: 'Banda elástica',
  },
  stops: {
    back: 'Detente si te duele la espalda, o si el dolor o un hormigueo baja por un brazo o una pierna.',
    joint:
      'Detente si te duele una articulación. Un músculo puede sentirse cansado, pero nada debe dar punzadas.',
    balance: 'Detente si sientes mareo, si te tambaleas o si te duele una articulación.',
    dizzy: 'Detente si sientes mareo, si sientes latidos en la cabeza o si te duele la espalda.',
    neck: 'Detente si te duele, si sientes mareo o si te hormiguea un brazo.',
    calf: 'No empieces si tienes una pantorrilla hinchada, caliente o dolorida: haz que un médico la vea el mismo día.',
    effort:
      'Detente de inmediato si te duele o te oprime el pecho, si sientes mareo o si no puedes respirar bien. Si no se te pasa en unos minutos, pide ayuda de emergencia.',
  },
  muscles: {
    Abductors: 'Abductores',
    Abs: 'Abdomen',
    Biceps: 'Bíceps',
    Calves: 'Pantorrillas',
    Cardio: 'Resistencia',
    Chest: 'Pecho',
    Core: 'Centro del cuerpo',
    Forearms: 'Antebrazos',
    'Full Body': 'Todo el cuerpo',
    Glutes: 'Glúteos',
    Hamstrings: 'Parte trasera del muslo',
    Hips: 'Caderas',
    Knees: 'Rodillas',
    Lats: 'Dorsales',
    Legs: 'Piernas',
    'Lower Back': 'Espalda baja',
    Neck: 'Cuello',
    Obliques: 'Oblicuos',
    Quads: 'Cuádriceps',
    Rhomboids: 'Romboides',
    'Rotator Cuff': 'Manguito rotador',
    Shoulders: 'Hombros',
    Spine: 'Columna',
    Stretching: 'Estiramiento',
    Traps: 'Trapecios',
    Triceps: 'Tríceps',
    'Upper Back': 'Espalda alta',
    Waist: 'Cintura',
    Wrist: 'Muñeca',
    Yoga: 'Yoga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Mantén el cuerpo en una línea recta sobre los antebrazos.',
      steps: [
        'Ponte a cuatro patas y apoya los antebrazos, con los codos debajo de los hombros.',
        'Lleva los pies atrás y levanta las rodillas. Cabeza, glúteos y talones forman una línea.',
        'Sigue respirando de 10 a 30 segundos y luego baja las rodillas.',
      ],
      benefits:
        'Entrena los músculos que sostienen el centro del cuerpo, lo que te ayuda a estar de pie y a cargar cosas.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Pedalea en el aire sin apoyar los hombros en el suelo.',
      steps: [
        'Acuéstate boca arriba, con la punta de los dedos en las orejas, y levanta un poco los hombros.',
        'Acerca una rodilla y estira la otra pierna.',
        'Cambia de pierna despacio, como en una bicicleta. No tires del cuello.',
      ],
      benefits: 'Entrena el abdomen y los músculos que levantan las piernas.',
    },
    // Crunches
    103: {
      intro: 'Despega los hombros del suelo, y nada más.',
      steps: [
        'Acuéstate boca arriba con las rodillas dobladas y los pies en el suelo.',
        'Suelta el aire y levanta la cabeza y los hombros, con las manos hacia las rodillas.',
        'Baja despacio mientras tomas aire.',
      ],
      benefits: 'Entrena la parte delantera del abdomen.',
    },
    // Dead Bug
    104: {
      intro: 'Acuéstate como un escarabajo boca arriba y estira un brazo y la pierna contraria.',
      steps: [
        'Acuéstate boca arriba, con los brazos arriba y las rodillas sobre las caderas.',
        'Baja un brazo por detrás de la cabeza y estira la pierna contraria. La espalda se queda en el suelo.',
        'Vuelve y cambia de lado.',
      ],
      benefits: 'Enseña al abdomen a sostener la espalda mientras se mueven los brazos y las piernas.',
    },
    // Toe Taps
    105: {
      intro: 'Boca arriba, toca el suelo con un pie y después con el otro.',
      steps: [
        'Acuéstate boca arriba, con las rodillas sobre las caderas y las piernas paralelas al suelo.',
        'Baja un pie hasta que la punta toque el suelo. La rodilla sigue doblada.',
        'Levántalo y toca con el otro pie.',
      ],
      benefits: 'Un comienzo suave para un abdomen que lleva tiempo sin entrenar.',
    },
    // Heel Slides
    106: {
      intro: 'Desliza un talón hacia delante y hacia atrás. También funciona en la cama.',
      steps: [
        'Acuéstate boca arriba con las dos rodillas dobladas.',
        'Mete el abdomen y desliza un talón hasta estirar la pierna.',
        'Vuelve despacio y cambia de pierna.',
      ],
      benefits: 'Mantiene en movimiento las rodillas y las caderas y activa el abdomen en los días de cama.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Levanta una rodilla y luego la otra, sin dejar la silla.',
      steps: [
        'Siéntate con la espalda recta en el borde de una silla firme y agárrate a los lados.',
        'Levanta una rodilla hasta donde te sientas bien, sin inclinarte hacia atrás.',
        'Baja el pie con suavidad y levanta la otra rodilla.',
      ],
      benefits: 'Entrena el abdomen y las caderas para escalones y bordillos.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Inclínate hacia atrás sin tocar el respaldo y vuelve.',
      steps: [
        'Siéntate en el borde de una silla firme, con los pies apoyados y los brazos cruzados.',
        'Inclínate un poco hacia atrás con la espalda larga, hasta que el abdomen tenga que trabajar.',
        'Aguanta dos respiraciones y vuelve despacio.',
      ],
      benefits: 'Entrena el abdomen sin acostarte.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Dobla los codos con los pulgares arriba, como si sujetaras un martillo.',
      steps: [
        'Ponte de pie con una mancuerna en cada mano y las palmas una frente a otra.',
        'Dobla los codos y sube las pesas hasta los hombros. La parte alta de los brazos no se mueve.',
        'Bájalas despacio.',
      ],
      benefits: 'Fortalece brazos y antebrazos para cargar bolsas y abrir frascos.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Dobla los codos con el dorso de las manos hacia arriba.',
      steps: [
        'Ponte de pie con una mancuerna ligera en cada mano y las palmas hacia los muslos.',
        'Dobla los codos con el dorso de las manos hacia arriba y las muñecas rectas.',
        'Baja las pesas despacio.',
      ],
      benefits: 'Fortalece los antebrazos, lo que te da un agarre más firme.',
    },
    // Seated Biceps Curls
    203: {
      intro:
        'Dobla los codos con peso, sin levantarte de la silla. También sirven botellas pequeñas de agua.',
      steps: [
        'Siéntate con la espalda recta, una pesa en cada mano y los brazos a los lados.',
        'Dobla los codos y acerca las pesas a los hombros.',
        'Bájalas despacio y mantén la espalda larga.',
      ],
      benefits: 'Fortalece los brazos mientras la silla cuida de tu equilibrio.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Baja y sube el cuerpo con las manos en una silla.',
      steps: [
        'Pon una silla firme contra la pared. Agarra el borde delantero y desliza los glúteos fuera del asiento.',
        'Dobla los codos hacia atrás y baja un poco.',
        'Empuja hacia arriba. Con las rodillas dobladas es más fácil.',
      ],
      benefits: 'Fortalece la parte trasera de los brazos, que te ayuda a levantarte de una silla.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Inclínate hacia delante y estira los brazos hacia atrás.',
      steps: [
        'Inclínate con la espalda recta y los codos doblados a los lados.',
        'Estira los codos hasta que los brazos apunten hacia atrás.',
        'Dóblalos despacio. La parte alta de los brazos se queda donde está.',
      ],
      benefits: 'Fortalece la parte trasera de los brazos.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Baja una pesa por detrás de la cabeza y súbela otra vez.',
      steps: [
        'Ponte de pie con firmeza y sujeta una mancuerna ligera con las dos manos sobre la cabeza.',
        'Dobla los codos y deja que la pesa baje por detrás de la cabeza.',
        'Estira los brazos hacia arriba otra vez.',
      ],
      benefits: 'Fortalece los brazos para alcanzar un estante.',
    },
    // Wrist Curls
    207: {
      intro: 'Solo se mueve la mano, con el antebrazo apoyado en el muslo.',
      steps: [
        'Siéntate y apoya los antebrazos en los muslos, con las palmas arriba y las manos más allá de las rodillas.',
        'Deja bajar las pesas y luego dobla las manos hacia arriba.',
        'Baja despacio. Empieza con muy poco peso.',
      ],
      benefits: 'Fortalece las muñecas y el agarre.',
    },
    // Band Curls
    208: {
      intro: 'Pisa una banda y tira de sus extremos hacia arriba.',
      steps: [
        'Pisa el centro de la banda y toma un extremo con cada mano.',
        'Dobla los codos y lleva las manos hasta los hombros.',
        'Deja que la banda se acorte despacio. Revisa antes que no tenga roturas.',
      ],
      benefits: 'Fortalece los brazos con algo que cabe en cualquier bolso.',
    },
    // Renegade Rows
    301: {
      intro: 'Sube una pesa mientras mantienes una plancha alta.',
      steps: [
        'Haz una plancha alta con las manos en dos mancuernas que no puedan rodar y los pies separados.',
        'Sube un codo pegado a las costillas. Las caderas no giran.',
        'Baja la pesa sin ruido y cambia de lado.',
      ],
      benefits: 'Entrena a la vez la espalda y el abdomen. Es para personas con práctica.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Levanta pesas con la espalda recta, usando las caderas.',
      steps: [
        'Ponte de pie con una mancuerna en cada mano delante de los muslos.',
        'Lleva las caderas atrás y deja que las pesas bajen por las piernas. La espalda sigue recta.',
        'Presiona los pies contra el suelo y ponte de pie.',
      ],
      benefits: 'Practica la forma de levantar una caja sin dañarte la espalda.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Estira una banda delante de ti.',
      steps: [
        'Sujeta la banda delante de ti a la altura de los hombros, con los brazos casi rectos.',
        'Separa las manos hasta que la banda te toque.',
        'Vuelve despacio. Los hombros se quedan bajos.',
      ],
      benefits:
        'Viene bien después de un día largo ante la pantalla: entrena lo que te mantiene la espalda recta.',
    },
    // Bird Dog
    304: {
      intro: 'A cuatro patas, estira un brazo y la pierna contraria.',
      steps: [
        'Ponte a cuatro patas, con las manos debajo de los hombros y las rodillas debajo de las caderas.',
        'Estira un brazo hacia delante y la pierna contraria hacia atrás, a la altura de la espalda.',
        'Aguanta dos respiraciones y cambia de lado.',
      ],
      benefits: 'Entrena una espalda firme y el equilibrio.',
    },
    // Cat and Cow
    305: {
      intro: 'Redondea la espalda y luego déjala bajar, al ritmo de la respiración.',
      steps: [
        'Ponte a cuatro patas.',
        'Suelta el aire, redondea la espalda hacia arriba como un gato y deja colgar la cabeza.',
        'Toma aire, deja bajar el vientre y mira al frente.',
      ],
      benefits: 'Suelta una espalda rígida, por ejemplo por la mañana.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Inclínate hacia delante y sube las pesas hasta las costillas.',
      steps: [
        'Inclínate con la espalda recta y las rodillas sueltas, con los brazos colgando.',
        'Sube los codos hacia atrás hasta que las manos lleguen a las costillas.',
        'Baja las pesas despacio.',
      ],
      benefits: 'Fortalece la espalda para tirar, cargar y tener buena postura.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Acuéstate boca abajo y levanta el pecho un palmo.',
      steps: [
        'Acuéstate boca abajo, con los brazos a los lados y la frente en el suelo.',
        'Levanta un poco la cabeza y el pecho y mira al suelo.',
        'Aguanta una respiración y baja con suavidad.',
      ],
      benefits: 'Fortalece los músculos a lo largo de la columna.',
    },
    // Seated Band Rows
    308: {
      intro: 'En la silla, tira de una banda hacia ti, como si remaras.',
      steps: [
        'Siéntate con la espalda recta. Fija la banda a algo firme delante de ti, como la manija de una puerta cerrada.',
        'Lleva los codos hacia atrás, cerca del cuerpo.',
        'Estira los brazos despacio.',
      ],
      benefits: 'Fortalece la espalda y abre los hombros, también desde una silla de ruedas.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Redondea y estira la espalda sin dejar la silla.',
      steps: [
        'Siéntate con las manos en las rodillas.',
        'Suelta el aire y redondea la espalda, con el mentón hacia el pecho.',
        'Toma aire, levanta el pecho y mira un poco hacia arriba.',
      ],
      benefits: 'Suelta la espalda cuando pasas muchas horas en una silla.',
    },
    // Push Ups
    401: {
      intro: 'Baja todo el cuerpo hacia el suelo y empuja hacia arriba.',
      steps: [
        'Haz una plancha alta, con las manos un poco más separadas que los hombros.',
        'Dobla los codos y baja en una línea recta.',
        'Empuja el suelo hasta estirar los brazos.',
      ],
      benefits: 'Fortalece el pecho y los brazos para todo lo que empujas.',
    },
    // Wall Push Ups
    402: {
      intro: 'La flexión para cada día: contra la pared.',
      steps: [
        'Ponte de pie a un brazo de distancia de la pared y apoya las manos a la altura del pecho.',
        'Dobla los codos y acerca el pecho a la pared.',
        'Empuja hacia atrás. Cuanto más lejos estén los pies, más difícil será.',
      ],
      benefits: 'Fortalece el pecho y los brazos sin bajar al suelo.',
    },
    // Knee Push Ups
    403: {
      intro: 'Una flexión con menos peso en los brazos.',
      steps: [
        'Ponte de rodillas y camina con las manos hacia delante hasta que hombros, caderas y rodillas formen una línea.',
        'Dobla los codos y baja el pecho.',
        'Empuja hacia arriba sin doblar las caderas.',
      ],
      benefits: 'El camino entre la pared y la flexión completa.',
    },
    // Incline Push Ups
    404: {
      intro: 'Haz flexiones con las manos en el asiento de una silla.',
      steps: [
        'Pon una silla contra la pared y las manos en el borde delantero del asiento.',
        'Da pasos hacia atrás hasta que el cuerpo forme una línea y baja el pecho hacia el borde.',
        'Empuja hacia arriba.',
      ],
      benefits: 'Más difícil que en la pared, más fácil que en el suelo.',
    },
    // Lying Chest Press
    405: {
      intro: 'Acuéstate y empuja dos pesas hacia el techo.',
      steps: [
        'Acuéstate boca arriba con las rodillas dobladas, los codos en el suelo y las pesas encima.',
        'Empuja las pesas hasta estirar los brazos.',
        'Bájalas hasta que los codos toquen el suelo con suavidad.',
      ],
      benefits: 'Fortalece el pecho y los brazos. El suelo protege los hombros.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Boca arriba, baja una pesa por detrás de la cabeza y vuelve a traerla.',
      steps: [
        'Acuéstate boca arriba con las rodillas dobladas y sujeta una pesa ligera sobre el pecho.',
        'Bájala por detrás de la cabeza con los brazos casi rectos. La espalda se queda en el suelo.',
        'Vuelve a traerla sobre el pecho.',
      ],
      benefits: 'Fortalece y estira el pecho y los costados.',
    },
    // Seated Band Press
    407: {
      intro: 'En la silla, empuja una banda hacia delante.',
      steps: [
        'Pasa la banda por detrás del respaldo y toma un extremo con cada mano.',
        'Empuja las manos hacia delante hasta estirar los brazos.',
        'Vuelve despacio, con los codos a los lados.',
      ],
      benefits: 'Fortalece el pecho desde la silla, también en silla de ruedas.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Abre el pecho después de mucho tiempo con la espalda encorvada.',
      steps: [
        'Siéntate en el borde de la silla y lleva los brazos hacia atrás.',
        'Junta los omóplatos y levanta el pecho.',
        'Respira profundo tres veces y suelta.',
      ],
      benefits: 'Estira el pecho y da espacio a la respiración.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Da un paso largo y baja entre los dos pies.',
      steps: [
        'Ponte de pie junto a algo en lo que puedas apoyarte.',
        'Da un paso adelante y dobla las dos rodillas. La rodilla de delante queda sobre el pie.',
        'Empuja hacia atrás y cambia de pierna.',
      ],
      benefits: 'Fortalece las piernas para escaleras y suelos irregulares.',
    },
    // Air Squats
    502: {
      intro: 'Siéntate en una silla que no está ahí.',
      steps: [
        'Ponte de pie con los pies separados al ancho de los hombros.',
        'Lleva las caderas atrás como para sentarte. Los talones se quedan en el suelo.',
        'Baja hasta donde te sientas bien y empuja hacia arriba.',
      ],
      benefits: 'Fortalece los muslos y las caderas, y hace más fácil levantarse.',
    },
    // Calf Raises
    503: {
      intro: 'Ponte de puntillas y baja despacio.',
      steps: [
        'Ponte de pie con una mano en algo firme.',
        'Levanta los talones hasta quedar sobre la parte delantera de los pies.',
        'Baja los talones despacio.',
      ],
      benefits: 'Fortalece las pantorrillas, que te dan estabilidad y ayudan a que la sangre suba.',
    },
    // Calf Raises with Band
    504: {
      intro: 'Siéntate con las piernas estiradas y empuja una banda con los pies.',
      steps: [
        'Siéntate en el suelo, con las piernas estiradas y la banda alrededor de la parte delantera de los pies.',
        'Sujeta los extremos y estira las puntas de los pies hacia delante.',
        'Deja que vuelvan despacio.',
      ],
      benefits: 'Fortalece las pantorrillas sin estar de pie.',
    },
    // Glute Bridges
    505: {
      intro: 'Acuéstate y levanta las caderas.',
      steps: [
        'Acuéstate boca arriba, con las rodillas dobladas y los pies cerca de los glúteos.',
        'Presiona los pies y levanta las caderas hasta que los muslos y la espalda formen una línea.',
        'Aguanta dos respiraciones y baja despacio.',
      ],
      benefits: 'Fortalece los glúteos y la parte trasera de los muslos. También funciona en una cama firme.',
    },
    // Sit to Stand
    506: {
      intro: 'Levántate de una silla y vuelve a sentarte, despacio.',
      steps: [
        'Siéntate en el borde de una silla firme, con los pies debajo de las rodillas.',
        'Inclínate hacia delante y levántate. Usa las manos todo lo que necesites.',
        'Siéntate despacio, sin dejarte caer.',
      ],
      benefits: 'Entrena justo lo que necesitas para levantarte por tu cuenta.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Estira una pierna delante de ti, sin dejar la silla.',
      steps: [
        'Siéntate bien atrás en la silla, con los muslos apoyados.',
        'Estira una rodilla hasta que la pierna esté recta, con la punta del pie hacia ti.',
        'Aguanta dos respiraciones, baja el pie y cambia de pierna.',
      ],
      benefits: 'Fortalece los muslos, que guían las rodillas.',
    },
    // Ankle Pumps
    508: {
      intro: 'Mueve los pies arriba y abajo mientras descansas boca arriba.',
      steps: [
        'Acuéstate boca arriba con las piernas estiradas.',
        'Lleva las puntas de los pies hacia ti.',
        'Estíralas hacia delante. Sigue medio minuto.',
      ],
      benefits: 'Mantiene los tobillos en movimiento y la sangre en circulación en los días de cama.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Acuéstate de lado y levanta la pierna de arriba.',
      steps: [
        'Acuéstate de lado en una línea, con la cabeza sobre el brazo de abajo.',
        'Levanta un poco la pierna de arriba, con la punta del pie hacia delante.',
        'Bájala despacio. Date la vuelta después de diez veces.',
      ],
      benefits: 'Fortalece los lados de las caderas, que te dan estabilidad al caminar.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Ponte detrás de una silla y lleva un talón hacia los glúteos.',
      steps: [
        'Agarra el respaldo de una silla firme con las dos manos.',
        'Dobla una rodilla y levanta el talón por detrás. Los muslos siguen juntos.',
        'Baja el pie despacio y cambia de pierna.',
      ],
      benefits: 'Fortalece la parte trasera de los muslos y el equilibrio.',
    },
    // Military Press
    601: {
      intro: 'Empuja dos pesas desde los hombros hasta encima de la cabeza.',
      steps: [
        'Ponte de pie con firmeza, con una mancuerna junto a cada hombro.',
        'Empuja las dos hacia arriba hasta estirar los brazos. Mantén firme el abdomen.',
        'Bájalas despacio hasta los hombros.',
      ],
      benefits: 'Fortalece los hombros para poner cosas en un estante.',
    },
    // Lateral Raises
    602: {
      intro: 'Levanta los brazos hacia los lados, como alas.',
      steps: [
        'Ponte de pie con una mancuerna ligera en cada mano.',
        'Levanta los brazos hacia los lados, no más arriba de los hombros.',
        'Bájalos despacio.',
      ],
      benefits: 'Fortalece los lados de los hombros.',
    },
    // Front Raises
    603: {
      intro: 'Levanta los brazos rectos delante de ti.',
      steps: [
        'Ponte de pie con una mancuerna ligera en cada mano delante de los muslos.',
        'Levanta los brazos hacia delante hasta la altura de los hombros.',
        'Bájalos despacio, sin balancearlos.',
      ],
      benefits: 'Fortalece los hombros para alcanzar cosas delante de ti.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'En la silla, empuja pesas ligeras hacia arriba.',
      steps: [
        'Siéntate con la espalda recta contra el respaldo y las pesas junto a los hombros.',
        'Empújalas hacia arriba hasta que los brazos estén casi rectos.',
        'Bájalas despacio.',
      ],
      benefits: 'Fortalece los hombros con un asiento firme.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Sube los hombros hasta las orejas y déjalos caer.',
      steps: [
        'De pie o en una silla, deja colgar los brazos.',
        'Toma aire y sube los dos hombros.',
        'Suelta el aire y déjalos bajar, más que antes.',
      ],
      benefits: 'Suelta los hombros tensos en cualquier lugar.',
    },
    // Neck Tilts
    606: {
      intro: 'Deja caer la oreja hacia el hombro.',
      steps: [
        'Siéntate con la espalda recta y deja bajar los hombros.',
        'Inclina la cabeza hacia un lado hasta sentir un tirón suave.',
        'Respira tres veces, vuelve al centro y cambia de lado.',
      ],
      benefits: 'Estira un cuello rígido.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Deja que los dedos suban por la pared hasta donde el hombro lo permita.',
      steps: [
        'Ponte de pie frente a una pared con una mano en ella a la altura de la cadera.',
        'Camina con los dedos hacia arriba hasta sentir un tirón suave.',
        'Aguanta tres respiraciones y baja otra vez.',
      ],
      benefits: 'Ayuda a un hombro rígido a moverse con más libertad.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Acuéstate y lleva los brazos por encima de la cabeza.',
      steps: [
        'Acuéstate boca arriba con las rodillas dobladas y los brazos a los lados.',
        'Levanta los brazos y llévalos por encima de la cabeza hasta donde te sientas bien.',
        'Vuelve despacio.',
      ],
      benefits: 'Mantiene los hombros en movimiento, también en la cama.',
    },
    // Burpees
    701: {
      intro: 'De pie al suelo, y de vuelta con un salto.',
      steps: [
        'Ponte en cuclillas y apoya las manos en el suelo.',
        'Lleva los pies atrás, con pasos o de un salto, hasta una plancha alta.',
        'Lleva los pies hacia las manos, levántate y salta.',
      ],
      benefits: 'Activa el corazón en poco tiempo. Es para personas con práctica.',
    },
    // Squat Jumps
    702: {
      intro: 'Salta desde una sentadilla y cae con suavidad.',
      steps: [
        'Baja en una sentadilla, con los talones en el suelo.',
        'Salta y estira todo el cuerpo.',
        'Cae sobre la parte delantera de los pies, con las rodillas sueltas.',
      ],
      benefits: 'Entrena el corazón y el impulso de las piernas.',
    },
    // Jumping Jacks
    703: {
      intro: 'Abre los pies de un salto mientras suben los brazos.',
      steps: [
        'Ponte de pie con los pies juntos y los brazos a los lados.',
        'Abre los pies de un salto y sube los brazos.',
        'Vuelve de un salto. Dar un paso a un lado cada vez es más suave para las articulaciones.',
      ],
      benefits: 'Te calienta de la cabeza a los pies.',
    },
    // Marching on the Spot
    704: {
      intro: 'Camina sin ir a ninguna parte.',
      steps: [
        'Ponte de pie junto a algo en lo que puedas apoyarte.',
        'Levanta una rodilla y balancea el brazo contrario.',
        'Cambia de lado a un ritmo constante. La música ayuda.',
      ],
      benefits: 'Mueve el corazón y las piernas con cualquier clima.',
    },
    // Brisk Walking
    705: {
      intro: 'Camina tan rápido que puedas hablar, pero no cantar.',
      steps: [
        'Empieza despacio durante cinco minutos.',
        'Camina más rápido y deja que los brazos acompañen.',
        'Baja el ritmo en los últimos cinco minutos.',
      ],
      benefits: 'Una de las formas más sencillas de cuidar el corazón.',
    },
    // Step Ups
    706: {
      intro: 'Sube un escalón, una y otra vez.',
      steps: [
        'Ponte frente a un escalón bajo, cerca de un pasamanos. Apoya en él un pie entero.',
        'Empuja hacia arriba y sube el otro pie.',
        'Baja primero el mismo pie y cambia de lado después de diez veces.',
      ],
      benefits: 'Entrena el corazón y las piernas para escaleras de verdad.',
    },
    // Seated Marching
    707: {
      intro: 'Marcha en la silla, también con los brazos.',
      steps: [
        'Siéntate con la espalda recta en el borde de una silla firme.',
        'Levanta una rodilla y balancea el brazo contrario hacia delante.',
        'Cambia de lado rápido durante un minuto y luego descansa.',
      ],
      benefits: 'Activa el corazón sin ponerte de pie.',
    },
    // Seated Boxing
    708: {
      intro: 'Boxea en el aire delante de ti.',
      steps: [
        'Siéntate con la espalda recta y los puños delante del mentón.',
        'Estira un brazo hacia delante, sin bloquear el codo.',
        'Vuelve atrás y golpea con el otro, cada vez más rápido.',
      ],
      benefits: 'Entrena el corazón y los brazos, y desahoga.',
    },
    // Mountain Climbers
    709: {
      intro: 'Corre con las manos en el suelo.',
      steps: [
        'Haz una plancha alta.',
        'Lleva una rodilla hacia el pecho.',
        'Cambia de pierna, primero despacio y luego como si corrieras.',
      ],
      benefits: 'Entrena a la vez el corazón y el centro del cuerpo.',
    },
    // Tree Pose
    801: {
      intro: 'Ponte sobre una pierna, como un árbol.',
      steps: [
        'Ponte de pie cerca de una pared y mira un punto fijo.',
        'Apoya un pie en la cara interna de la otra pierna, nunca en la rodilla.',
        'Junta las palmas por encima de la cabeza. Respira cinco veces y cambia de pierna.',
      ],
      benefits: 'Entrena el equilibrio y la calma.',
    },
    // Warrior Pose
    802: {
      intro: 'Ponte de pie con firmeza, con los brazos estirados a los dos lados.',
      steps: [
        'Ponte de pie con los pies muy separados y gira un pie hacia fuera.',
        'Dobla esa rodilla hasta que quede sobre el tobillo. Estira los brazos a los lados.',
        'Mira por encima de la mano durante cinco respiraciones y cambia de lado.',
      ],
      benefits: 'Fortalece las piernas y abre las caderas.',
    },
    // Downward Dog
    803: {
      intro: 'Sube las caderas hasta parecer una tienda de campaña.',
      steps: [
        'Ponte a cuatro patas y apoya los dedos de los pies.',
        'Levanta las rodillas y empuja las caderas hacia arriba y hacia atrás.',
        'Deja las rodillas un poco dobladas y respira cinco veces.',
      ],
      benefits: 'Estira toda la parte trasera del cuerpo.',
    },
    // Child’s Pose
    804: {
      intro: 'Recógete y descansa.',
      steps: [
        'Ponte a cuatro patas.',
        'Siéntate sobre los talones y apoya la frente, sobre un cojín si quieres.',
        'Estira los brazos hacia delante y respira hacia la espalda.',
      ],
      benefits: 'Deja descansar la espalda y la mente.',
    },
    // Cobra
    805: {
      intro: 'Acuéstate boca abajo y levanta el pecho como una serpiente.',
      steps: [
        'Acuéstate boca abajo, con las manos debajo de los hombros.',
        'Levanta el pecho con la espalda y ayúdate un poco con las manos.',
        'Mantén bajos los hombros, respira tres veces y baja.',
      ],
      benefits: 'Estira la parte delantera del cuerpo y fortalece la espalda.',
    },
    // Seated Forward Bend
    806: {
      intro: 'Siéntate con las piernas largas e inclínate sobre ellas.',
      steps: [
        'Siéntate en el suelo con las piernas estiradas, con las rodillas un poco dobladas si quieres.',
        'Toma aire y crece hacia arriba.',
        'Suelta el aire e inclínate hacia delante desde las caderas. Quédate cinco respiraciones.',
      ],
      benefits: 'Estira la espalda y las piernas, y te calma por la noche.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Un saludo al sol en la silla.',
      steps: [
        'Siéntate con los pies apoyados y toma aire mientras levantas los brazos.',
        'Suelta el aire e inclínate sobre los muslos.',
        'Sube despacio, con la cabeza al final.',
      ],
      benefits: 'Estira la espalda allí donde te sientas.',
    },
    // Legs up the Wall
    808: {
      intro: 'Acuéstate y deja que una pared sostenga tus piernas.',
      steps: [
        'Siéntate de lado, cerca de una pared.',
        'Acuéstate mientras subes las piernas contra ella.',
        'Quédate unos minutos. Ponte de lado antes de levantarte.',
      ],
      benefits: 'Descansa las piernas cansadas.',
    },
    // Oblique Twists
    901: {
      intro: 'Siéntate en el suelo, inclínate hacia atrás y gira de un lado a otro.',
      steps: [
        'Siéntate con las rodillas dobladas y los talones abajo, e inclínate hacia atrás con la espalda larga.',
        'Gira el pecho hacia un lado y lleva las dos manos junto a la cadera.',
        'Gira hacia el otro lado, despacio.',
      ],
      benefits: 'Entrena los lados del abdomen.',
    },
    // Seated Side Bends
    902: {
      intro: 'Inclínate hacia un lado con un brazo por encima de la cabeza.',
      steps: [
        'Siéntate con los dos pies apoyados y agarra el asiento con una mano.',
        'Levanta el otro brazo e inclínate hacia la mano del asiento.',
        'Respira tres veces hacia el lado largo y cambia.',
      ],
      benefits: 'Da flexibilidad a los costados y las costillas.',
    },
    // Side Plank
    903: {
      intro: 'Sostente sobre un antebrazo.',
      steps: [
        'Acuéstate de lado, con el codo debajo del hombro.',
        'Levanta las caderas hasta que el cuerpo forme una línea. Con las rodillas dobladas es más fácil.',
        'Aguanta de 10 a 20 segundos y date la vuelta.',
      ],
      benefits: 'Entrena los costados, que sostienen la espalda.',
    },
    // Standing Side Bends
    904: {
      intro: 'Pasa un brazo por encima de la cabeza e inclínate hacia un lado.',
      steps: [
        'Ponte de pie con los pies separados al ancho de las caderas.',
        'Levanta un brazo e inclínate hacia el otro lado, sin irte hacia delante.',
        'Sube despacio y cambia.',
      ],
      benefits: 'Estira los costados después de mucho tiempo en una silla.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Estira la parte trasera de una pierna desde la silla.',
      steps: [
        'Siéntate en el borde de una silla firme y apoya un talón delante de ti.',
        'Inclínate hacia delante desde las caderas con la espalda larga.',
        'Quédate cinco respiraciones y cambia de pierna.',
      ],
      benefits: 'Hace más fácil agacharte hasta los zapatos.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Empuja la pared con una pierna muy atrás.',
      steps: [
        'Ponte de pie frente a una pared y apoya las manos.',
        'Da un paso largo hacia atrás con un pie y presiona el talón contra el suelo.',
        'Quédate cinco respiraciones y cambia de pierna.',
      ],
      benefits: 'Estira las pantorrillas tensas de tanto caminar.',
    },
    // Knee Hugs
    907: {
      intro: 'Acuéstate y abraza las rodillas contra el pecho.',
      steps: [
        'Acuéstate boca arriba con las rodillas dobladas.',
        'Agarra las rodillas, una después de la otra, y acércalas.',
        'Balancéate un poco de lado a lado y respira.',
      ],
      benefits: 'Alivia la parte baja de la espalda cuando está cansada, también en la cama.',
    },
    // Full Body Stretch
    908: {
      intro: 'Estírate todo lo que puedas antes de levantarte.',
      steps: [
        'Acuéstate boca arriba con las piernas estiradas.',
        'Lleva los brazos por encima de la cabeza y estira las puntas de los pies.',
        'Crece en las dos direcciones durante tres respiraciones y luego suelta.',
      ],
      benefits: 'Un buen primer movimiento del día.',
    },
  },
} satisfies ExerciseTexts;
