import type { ExerciseTexts } from '../exercises';

const texts: ExerciseTexts = {
  /** What is needed for them. */
  equipment: {
    mat: 'Matte',
    matOrBed: 'Matte oder Bett',
    chair: 'Stuhl',
    support: 'Etwas Festes zum Halten',
    wall: 'Wand',
    step: 'Stufe',
    dumbbells: 'Kurzhanteln',
    band: 'Übungsband',
  },
  /** When to stop. */
  stops: {
    back: 'Hör auf, wenn dein Rücken wehtut oder Schmerz oder Kribbeln in einen Arm oder ein Bein zieht.',
    joint: 'Hör auf, wenn ein Gelenk wehtut. Ein Muskel darf müde werden, aber nichts soll stechen.',
    balance: 'Hör auf, wenn dir schwindlig wird, du unsicher stehst oder ein Gelenk wehtut.',
    dizzy: 'Hör auf, wenn dir schwindlig wird, der Kopf pocht oder der Rücken wehtut.',
    neck: 'Hör auf, wenn es wehtut, dir schwindlig wird oder ein Arm kribbelt.',
    calf: 'Fang nicht an, wenn eine Wade geschwollen, warm oder schmerzhaft ist: Lass sie am selben Tag ärztlich ansehen.',
    effort:
      'Hör sofort auf, wenn deine Brust schmerzt oder eng wird, dir schwindlig ist oder du keine Luft bekommst. Ruf Hilfe, wenn es nicht in wenigen Minuten vergeht.',
  },
  muscles: {
    Abductors: 'Abduktoren',
    Abs: 'Bauch',
    Biceps: 'Bizeps',
    Calves: 'Waden',
    Cardio: 'Ausdauer',
    Chest: 'Brust',
    Core: 'Körpermitte',
    Forearms: 'Unterarme',
    'Full Body': 'Ganzer Körper',
    Glutes: 'Po',
    Hamstrings: 'Beinrückseite',
    Hips: 'Hüften',
    Knees: 'Knie',
    Lats: 'Breiter Rückenmuskel',
    Legs: 'Beine',
    'Lower Back': 'Unterer Rücken',
    Neck: 'Nacken',
    Obliques: 'Seitlicher Bauch',
    Quads: 'Vordere Oberschenkel',
    Rhomboids: 'Zwischen den Schulterblättern',
    'Rotator Cuff': 'Tiefe Schultermuskeln',
    Shoulders: 'Schultern',
    Spine: 'Wirbelsäule',
    Stretching: 'Dehnung',
    Traps: 'Kapuzenmuskel',
    Triceps: 'Trizeps',
    'Upper Back': 'Oberer Rücken',
    Waist: 'Taille',
    Wrist: 'Handgelenke',
    Yoga: 'Yoga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Halte deinen Körper auf den Unterarmen in einer geraden Linie.',
      steps: [
        'Geh auf alle viere und leg die Unterarme ab, die Ellbogen unter den Schultern.',
        'Stell die Füße nach hinten und heb die Knie. Kopf, Po und Fersen bilden eine Linie.',
        'Atme 10 bis 30 Sekunden ruhig weiter und setz dann die Knie ab.',
      ],
      benefits: 'Trainiert die Muskeln, die deine Mitte halten. Das hilft beim Stehen und Tragen.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Fahr in der Luft Rad, während die Schultern vom Boden gelöst bleiben.',
      steps: [
        'Leg dich auf den Rücken, die Fingerspitzen an den Ohren, und heb die Schultern leicht an.',
        'Zieh ein Knie zu dir heran und streck das andere Bein aus.',
        'Wechsle langsam die Beine, wie beim Radfahren. Zieh nicht am Nacken.',
      ],
      benefits: 'Trainiert den Bauch und die Muskeln, die deine Beine heben.',
    },
    // Crunches
    103: {
      intro: 'Roll die Schultern vom Boden hoch, mehr nicht.',
      steps: [
        'Leg dich auf den Rücken, die Knie gebeugt, die Füße am Boden.',
        'Atme aus und heb Kopf und Schultern, die Hände wandern zu den Knien.',
        'Leg dich beim Einatmen langsam wieder ab.',
      ],
      benefits: 'Trainiert die vorderen Bauchmuskeln.',
    },
    // Dead Bug
    104: {
      intro: 'Lieg wie ein Käfer und streck einen Arm und das andere Bein von dir weg.',
      steps: [
        'Leg dich auf den Rücken, die Arme nach oben, die Knie über den Hüften.',
        'Senk einen Arm hinter den Kopf und streck das andere Bein. Der Rücken bleibt am Boden.',
        'Komm zurück und wechsle die Seite.',
      ],
      benefits: 'Dein Bauch lernt, den Rücken ruhig zu halten, während Arme und Beine sich bewegen.',
    },
    // Toe Taps
    105: {
      intro: 'Im Liegen berührt ein Fuß nach dem anderen den Boden.',
      steps: [
        'Leg dich auf den Rücken, die Knie über den Hüften, die Unterschenkel waagerecht.',
        'Senk einen Fuß, bis die Zehen den Boden antippen. Das Knie bleibt gebeugt.',
        'Heb ihn wieder und tipp mit dem anderen Fuß.',
      ],
      benefits: 'Ein sanfter Anfang für einen Bauch, der lange nichts zu tun hatte.',
    },
    // Heel Slides
    106: {
      intro: 'Schieb eine Ferse weg und wieder heran. Das geht auch im Bett.',
      steps: [
        'Leg dich auf den Rücken, beide Knie gebeugt.',
        'Zieh den Bauch ein und schieb eine Ferse weg, bis das Bein gestreckt ist.',
        'Zieh sie langsam zurück und wechsle das Bein.',
      ],
      benefits: 'Hält Knie und Hüften beweglich und weckt den Bauch an Tagen im Bett.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Heb im Sitzen ein Knie nach dem anderen.',
      steps: [
        'Setz dich aufrecht vorn auf einen festen Stuhl und halt dich seitlich fest.',
        'Heb ein Knie so hoch, wie es guttut, ohne dich zurückzulehnen.',
        'Setz den Fuß sanft ab und heb das andere Knie.',
      ],
      benefits: 'Trainiert Bauch und Hüften für Stufen und Bordsteine.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Lehn dich zurück, ohne die Lehne zu berühren, und komm wieder hoch.',
      steps: [
        'Setz dich vorn auf einen festen Stuhl, die Füße flach, die Arme gekreuzt.',
        'Lehn dich mit langem Rücken etwas zurück, bis dein Bauch arbeiten muss.',
        'Halte zwei Atemzüge und komm langsam hoch.',
      ],
      benefits: 'Trainiert den Bauch, ohne dass du dich hinlegen musst.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Beug die Ellbogen mit dem Daumen nach oben, als hieltest du einen Hammer.',
      steps: [
        'Steh mit einer Hantel in jeder Hand, die Handflächen zueinander.',
        'Beug die Ellbogen und heb die Gewichte zu den Schultern. Die Oberarme bleiben ruhig.',
        'Senk sie langsam ab.',
      ],
      benefits: 'Kräftigt Ober- und Unterarme, um Taschen zu heben und Gläser zu öffnen.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Ein Curl, bei dem die Handrücken nach oben zeigen.',
      steps: [
        'Steh mit einer leichten Hantel in jeder Hand, die Handflächen an den Oberschenkeln.',
        'Beug die Ellbogen, die Handrücken oben, die Handgelenke gerade.',
        'Senk die Gewichte langsam ab.',
      ],
      benefits: 'Kräftigt die Unterarme und damit deinen Griff.',
    },
    // Seated Biceps Curls
    203: {
      intro: 'Der Curl für alle, die lieber sitzen. Kleine Wasserflaschen tun es auch.',
      steps: [
        'Sitz aufrecht, in jeder Hand ein Gewicht, die Arme hängen neben dir.',
        'Beug die Ellbogen und bring die Gewichte zu den Schultern.',
        'Senk sie langsam und halt den Rücken lang.',
      ],
      benefits: 'Kräftigt die Arme, während der Stuhl für dein Gleichgewicht sorgt.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Senk und heb dich mit den Händen auf einem Stuhl.',
      steps: [
        'Stell einen festen Stuhl an die Wand. Fass die Vorderkante und rutsch mit dem Po davor.',
        'Beug die Ellbogen gerade nach hinten und sink ein Stück tiefer.',
        'Drück dich wieder hoch. Mit gebeugten Knien ist es leichter.',
      ],
      benefits: 'Kräftigt die Rückseite der Arme, die dich vom Stuhl hochdrückt.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Beug dich vor und streck die Arme nach hinten.',
      steps: [
        'Beug dich mit flachem Rücken vor, die gebeugten Ellbogen am Körper.',
        'Streck die Ellbogen, bis die Arme nach hinten zeigen.',
        'Beug sie langsam. Die Oberarme bleiben, wo sie sind.',
      ],
      benefits: 'Kräftigt die Rückseite der Oberarme.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Senk ein Gewicht hinter den Kopf und heb es wieder.',
      steps: [
        'Steh fest und halt eine leichte Hantel mit beiden Händen über dem Kopf.',
        'Beug die Ellbogen und lass das Gewicht hinter den Kopf sinken.',
        'Streck die Arme wieder nach oben.',
      ],
      benefits: 'Kräftigt die Arme, um ins obere Regal zu greifen.',
    },
    // Wrist Curls
    207: {
      intro: 'Nur die Hand bewegt sich, der Unterarm ruht auf dem Oberschenkel.',
      steps: [
        'Setz dich und leg die Unterarme auf die Oberschenkel, Handflächen oben, die Hände vor den Knien.',
        'Lass die Gewichte sinken und roll dann die Hände hoch.',
        'Senk sie langsam. Fang mit sehr wenig Gewicht an.',
      ],
      benefits: 'Kräftigt Handgelenke und Griff.',
    },
    // Band Curls
    208: {
      intro: 'Stell dich auf ein Band und zieh die Enden hoch.',
      steps: [
        'Stell dich auf die Mitte des Bandes und nimm in jede Hand ein Ende.',
        'Beug die Ellbogen und zieh die Hände zu den Schultern.',
        'Lass das Band langsam nach. Prüf es vorher auf Risse.',
      ],
      benefits: 'Kräftigt die Arme mit etwas, das in jede Tasche passt.',
    },
    // Renegade Rows
    301: {
      intro: 'Zieh ein Gewicht hoch, während du den hohen Stütz hältst.',
      steps: [
        'Halt den hohen Stütz auf zwei Hanteln, die nicht wegrollen, die Füße weit auseinander.',
        'Zieh einen Ellbogen an den Rippen entlang hoch. Die Hüften bleiben waagerecht.',
        'Setz das Gewicht leise ab und wechsle die Seite.',
      ],
      benefits: 'Trainiert Rücken und Bauch zusammen. Das ist etwas für Geübte.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Heb Gewichte mit geradem Rücken, aus der Hüfte heraus.',
      steps: [
        'Steh mit einer Hantel in jeder Hand vor den Oberschenkeln.',
        'Schieb die Hüften zurück und lass die Gewichte an den Beinen hinabgleiten. Der Rücken bleibt flach.',
        'Drück die Füße in den Boden und richte dich ganz auf.',
      ],
      benefits: 'Übt, wie du eine Kiste hebst, ohne dem Rücken zu schaden.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Zieh ein Band vor dir auseinander.',
      steps: [
        'Halt das Band in Schulterhöhe vor dir, die Arme fast gestreckt.',
        'Führ die Hände auseinander, bis das Band dich berührt.',
        'Komm langsam zurück. Die Schultern bleiben tief.',
      ],
      benefits: 'Gut nach einem langen Tag am Bildschirm: Es trainiert, was dich aufrecht hält.',
    },
    // Bird Dog
    304: {
      intro: 'Streck auf allen vieren einen Arm und das Bein der anderen Seite.',
      steps: [
        'Geh auf alle viere, die Hände unter den Schultern, die Knie unter den Hüften.',
        'Streck einen Arm nach vorn und das andere Bein nach hinten, so hoch wie dein Rücken.',
        'Halte zwei Atemzüge und wechsle die Seite.',
      ],
      benefits: 'Trainiert einen ruhigen Rücken und dein Gleichgewicht.',
    },
    // Cat and Cow
    305: {
      intro: 'Mach den Rücken rund und lass ihn sinken, im Takt deines Atems.',
      steps: [
        'Geh auf alle viere.',
        'Atme aus, mach einen Katzenbuckel und lass den Kopf hängen.',
        'Atme ein, lass den Bauch sinken und schau nach vorn.',
      ],
      benefits: 'Lockert einen steifen Rücken, zum Beispiel am Morgen.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Beug dich vor und zieh die Gewichte zu den Rippen.',
      steps: [
        'Beug dich mit flachem Rücken und lockeren Knien vor, die Arme hängen.',
        'Zieh die Ellbogen nach hinten hoch, bis die Hände an den Rippen sind.',
        'Senk die Gewichte langsam ab.',
      ],
      benefits: 'Kräftigt den Rücken zum Ziehen, Tragen und für eine gute Haltung.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Lieg auf dem Bauch und heb die Brust eine Handbreit.',
      steps: [
        'Leg dich auf den Bauch, die Arme neben dir, die Stirn am Boden.',
        'Heb Kopf und Brust ein wenig und schau zum Boden.',
        'Halte einen Atemzug und leg dich sanft ab.',
      ],
      benefits: 'Kräftigt die Muskeln entlang der Wirbelsäule.',
    },
    // Seated Band Rows
    308: {
      intro: 'Zieh im Sitzen ein Band zu dir heran, als würdest du rudern.',
      steps: [
        'Sitz aufrecht. Befestige das Band vor dir an etwas Festem, etwa am Griff einer geschlossenen Tür.',
        'Zieh die Ellbogen eng am Körper nach hinten.',
        'Streck die Arme langsam wieder aus.',
      ],
      benefits: 'Kräftigt den Rücken und öffnet die Schultern, auch im Rollstuhl.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Runde und streck den Rücken, ohne aufzustehen.',
      steps: [
        'Sitz mit den Händen auf den Knien.',
        'Atme aus und mach den Rücken rund, das Kinn zur Brust.',
        'Atme ein, heb die Brust und schau ein wenig nach oben.',
      ],
      benefits: 'Lockert den Rücken, wenn du lange sitzt.',
    },
    // Push Ups
    401: {
      intro: 'Senk den ganzen Körper zum Boden und drück ihn wieder hoch.',
      steps: [
        'Halt den hohen Stütz, die Hände etwas weiter als die Schultern.',
        'Beug die Ellbogen und senk dich in einer geraden Linie.',
        'Drück den Boden weg, bis die Arme gestreckt sind.',
      ],
      benefits: 'Kräftigt Brust und Arme für alles, was du schiebst.',
    },
    // Wall Push Ups
    402: {
      intro: 'Der Liegestütz für jeden Tag: gegen eine Wand.',
      steps: [
        'Steh eine Armlänge vor einer Wand, die Hände in Brusthöhe daran.',
        'Beug die Ellbogen und bring die Brust zur Wand.',
        'Drück dich zurück. Je weiter weg die Füße, desto schwerer wird es.',
      ],
      benefits: 'Kräftigt Brust und Arme, ohne dass du auf den Boden musst.',
    },
    // Knee Push Ups
    403: {
      intro: 'Ein Liegestütz mit weniger Gewicht auf den Armen.',
      steps: [
        'Knie dich hin und wandere mit den Händen vor, bis Schultern, Hüften und Knie eine Linie bilden.',
        'Beug die Ellbogen und senk die Brust.',
        'Drück dich hoch, ohne in der Hüfte einzuknicken.',
      ],
      benefits: 'Der Weg von der Wand zum ganzen Liegestütz.',
    },
    // Incline Push Ups
    404: {
      intro: 'Drück dich von der Sitzfläche eines Stuhls hoch.',
      steps: [
        'Stell einen Stuhl an die Wand und leg die Hände vorn auf die Sitzfläche.',
        'Geh zurück, bis dein Körper eine Linie bildet, und senk die Brust zur Kante.',
        'Drück dich wieder hoch.',
      ],
      benefits: 'Schwerer als an der Wand, leichter als am Boden.',
    },
    // Lying Chest Press
    405: {
      intro: 'Leg dich hin und drück zwei Gewichte zur Decke.',
      steps: [
        'Leg dich mit gebeugten Knien auf den Rücken, die Ellbogen am Boden, die Gewichte darüber.',
        'Drück die Gewichte hoch, bis die Arme gestreckt sind.',
        'Senk sie, bis die Ellbogen sanft den Boden berühren.',
      ],
      benefits: 'Kräftigt Brust und Arme. Der Boden schont die Schultern.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Senk im Liegen ein Gewicht hinter den Kopf und hol es zurück.',
      steps: [
        'Leg dich mit gebeugten Knien auf den Rücken und halt ein leichtes Gewicht über der Brust.',
        'Senk es mit fast gestreckten Armen hinter den Kopf. Der Rücken bleibt unten.',
        'Bring es wieder über die Brust.',
      ],
      benefits: 'Kräftigt und dehnt Brust und Flanken.',
    },
    // Seated Band Press
    407: {
      intro: 'Drück im Sitzen ein Band von dir weg.',
      steps: [
        'Leg das Band um die Stuhllehne und nimm in jede Hand ein Ende.',
        'Schieb die Hände nach vorn, bis die Arme gestreckt sind.',
        'Komm langsam zurück, die Ellbogen am Körper.',
      ],
      benefits: 'Kräftigt die Brust im Sitzen, auch im Rollstuhl.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Öffne die Brust, wenn du lange gebeugt gesessen hast.',
      steps: [
        'Setz dich vorn auf den Stuhl und nimm die Arme hinter dich.',
        'Zieh die Schulterblätter zusammen und heb die Brust.',
        'Atme dreimal tief und lass los.',
      ],
      benefits: 'Dehnt die Brust und schafft Platz zum Atmen.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Mach einen langen Schritt und sink zwischen den Füßen ab.',
      steps: [
        'Steh aufrecht neben etwas, woran du dich halten kannst.',
        'Mach einen Schritt nach vorn und beug beide Knie. Das vordere Knie bleibt über dem Fuß.',
        'Drück dich zurück und wechsle das Bein.',
      ],
      benefits: 'Kräftigt die Beine für Treppen und unebene Wege.',
    },
    // Air Squats
    502: {
      intro: 'Setz dich auf einen Stuhl, der nicht da ist.',
      steps: [
        'Steh mit den Füßen so weit wie deine Schultern.',
        'Schieb die Hüften zurück, als wolltest du dich setzen. Die Fersen bleiben am Boden.',
        'Geh so tief, wie es guttut, und drück dich wieder hoch.',
      ],
      benefits: 'Kräftigt Oberschenkel und Hüften und macht das Aufstehen leichter.',
    },
    // Calf Raises
    503: {
      intro: 'Geh auf die Zehenspitzen und komm langsam herunter.',
      steps: [
        'Steh aufrecht, eine Hand an etwas Festem.',
        'Heb die Fersen, bis du auf den Fußballen stehst.',
        'Senk die Fersen langsam.',
      ],
      benefits: 'Kräftigt die Waden. Sie halten dich sicher und helfen dem Blut nach oben.',
    },
    // Calf Raises with Band
    504: {
      intro: 'Sitz mit gestreckten Beinen und drück mit den Füßen ein Band weg.',
      steps: [
        'Setz dich auf den Boden, die Beine gestreckt, das Band um die Fußballen.',
        'Halt die Enden fest und streck die Zehen von dir weg.',
        'Lass sie langsam zurückkommen.',
      ],
      benefits: 'Kräftigt die Waden, ohne dass du stehen musst.',
    },
    // Glute Bridges
    505: {
      intro: 'Leg dich hin und heb die Hüften.',
      steps: [
        'Leg dich auf den Rücken, die Knie gebeugt, die Füße nah am Po.',
        'Drück die Füße in den Boden und heb die Hüften, bis Oberschenkel und Rücken eine Linie bilden.',
        'Halte zwei Atemzüge und senk dich langsam.',
      ],
      benefits: 'Kräftigt Po und Rückseite der Oberschenkel. Geht auch auf einem festen Bett.',
    },
    // Sit to Stand
    506: {
      intro: 'Steh von einem Stuhl auf und setz dich wieder, ganz langsam.',
      steps: [
        'Setz dich vorn auf einen festen Stuhl, die Füße unter den Knien.',
        'Beug dich vor und steh auf. Nimm die Hände zu Hilfe, so viel du brauchst.',
        'Setz dich langsam, ohne dich fallen zu lassen.',
      ],
      benefits: 'Trainiert genau das, was du brauchst, um allein aufzustehen.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Streck im Sitzen ein Bein nach vorn.',
      steps: [
        'Setz dich weit hinten auf den Stuhl, die Oberschenkel liegen auf.',
        'Streck ein Knie, bis das Bein gerade ist, die Zehen zu dir.',
        'Halte zwei Atemzüge, senk den Fuß und wechsle das Bein.',
      ],
      benefits: 'Kräftigt die Oberschenkel, die deine Knie führen.',
    },
    // Ankle Pumps
    508: {
      intro: 'Beweg im Liegen die Füße auf und ab.',
      steps: [
        'Leg dich mit gestreckten Beinen auf den Rücken.',
        'Zieh die Zehen zu dir heran.',
        'Streck sie von dir weg. Mach eine halbe Minute weiter.',
      ],
      benefits: 'Hält die Gelenke beweglich und das Blut im Fluss, wenn du viel liegst.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Leg dich auf die Seite und heb das obere Bein.',
      steps: [
        'Leg dich in einer Linie auf die Seite, den Kopf auf dem unteren Arm.',
        'Heb das obere Bein ein Stück, die Zehen zeigen nach vorn.',
        'Senk es langsam. Dreh dich nach zehn Mal um.',
      ],
      benefits: 'Kräftigt die Hüften seitlich. Sie halten dich beim Gehen sicher.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Steh hinter einem Stuhl und bring eine Ferse zum Po.',
      steps: [
        'Halt dich mit beiden Händen an der Lehne eines festen Stuhls.',
        'Beug ein Knie und heb die Ferse nach hinten. Die Oberschenkel bleiben nebeneinander.',
        'Senk den Fuß langsam und wechsle das Bein.',
      ],
      benefits: 'Kräftigt die Rückseite der Oberschenkel und dein Gleichgewicht.',
    },
    // Military Press
    601: {
      intro: 'Drück zwei Gewichte von den Schultern über den Kopf.',
      steps: [
        'Steh fest, neben jeder Schulter eine Hantel.',
        'Drück beide hoch, bis die Arme gestreckt sind. Der Bauch bleibt fest.',
        'Senk sie langsam auf Schulterhöhe.',
      ],
      benefits: 'Kräftigt die Schultern, um Dinge ins Regal zu heben.',
    },
    // Lateral Raises
    602: {
      intro: 'Heb die Arme zur Seite, wie Flügel.',
      steps: [
        'Steh mit einer leichten Hantel in jeder Hand.',
        'Heb die Arme zur Seite, höchstens bis auf Schulterhöhe.',
        'Senk sie langsam.',
      ],
      benefits: 'Kräftigt die Schultern seitlich.',
    },
    // Front Raises
    603: {
      intro: 'Heb die Arme gestreckt nach vorn.',
      steps: [
        'Steh mit einer leichten Hantel in jeder Hand vor den Oberschenkeln.',
        'Heb die Arme nach vorn bis auf Schulterhöhe.',
        'Senk sie langsam, ohne Schwung.',
      ],
      benefits: 'Kräftigt die Schultern zum Greifen nach vorn.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'Drück im Sitzen leichte Gewichte nach oben.',
      steps: [
        'Sitz aufrecht, den Rücken an der Lehne, die Gewichte an den Schultern.',
        'Drück sie hoch, bis die Arme fast gestreckt sind.',
        'Senk sie langsam.',
      ],
      benefits: 'Kräftigt die Schultern auf sicherem Platz.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Zieh die Schultern zu den Ohren und lass sie fallen.',
      steps: [
        'Steh oder sitz, die Arme hängen locker.',
        'Atme ein und zieh beide Schultern hoch.',
        'Atme aus und lass sie sinken, tiefer als zuvor.',
      ],
      benefits: 'Lockert feste Schultern, überall.',
    },
    // Neck Tilts
    606: {
      intro: 'Lass das Ohr zur Schulter sinken.',
      steps: [
        'Sitz aufrecht und lass die Schultern sinken.',
        'Neig den Kopf zur Seite, bis du einen leichten Zug spürst.',
        'Atme dreimal, komm zur Mitte zurück und wechsle die Seite.',
      ],
      benefits: 'Dehnt einen steifen Nacken.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Lass die Finger die Wand hochklettern, so weit die Schulter es zulässt.',
      steps: [
        'Steh vor einer Wand, eine Hand in Hüfthöhe daran.',
        'Lauf mit den Fingern hoch, bis es leicht zieht.',
        'Halte drei Atemzüge und lauf wieder hinunter.',
      ],
      benefits: 'Hilft einer steifen Schulter, sich freier zu bewegen.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Leg dich hin und führ die Arme über den Kopf.',
      steps: [
        'Leg dich mit gebeugten Knien auf den Rücken, die Arme neben dir.',
        'Heb die Arme und führ sie über den Kopf nach hinten, so weit es guttut.',
        'Bring sie langsam zurück.',
      ],
      benefits: 'Hält die Schultern beweglich, auch im Bett.',
    },
    // Burpees
    701: {
      intro: 'Aus dem Stand auf den Boden und hoch in den Sprung.',
      steps: [
        'Geh in die Hocke und setz die Hände auf den Boden.',
        'Steig oder spring mit den Füßen zurück in den hohen Stütz.',
        'Hol die Füße wieder zu den Händen, steh auf und spring.',
      ],
      benefits: 'Bringt dein Herz in kurzer Zeit in Schwung. Das ist etwas für Geübte.',
    },
    // Squat Jumps
    702: {
      intro: 'Spring aus der Kniebeuge hoch und lande weich.',
      steps: [
        'Sink in die Kniebeuge, die Fersen am Boden.',
        'Spring hoch und streck den ganzen Körper.',
        'Lande mit weichen Knien auf den Fußballen.',
      ],
      benefits: 'Trainiert dein Herz und die Sprungkraft der Beine.',
    },
    // Jumping Jacks
    703: {
      intro: 'Spring mit den Füßen auseinander, während die Arme nach oben gehen.',
      steps: [
        'Steh mit geschlossenen Füßen, die Arme neben dir.',
        'Spring mit den Füßen auseinander und schwing die Arme hoch.',
        'Spring zurück. Schritte zur Seite schonen die Gelenke.',
      ],
      benefits: 'Wärmt dich von Kopf bis Fuß auf.',
    },
    // Marching on the Spot
    704: {
      intro: 'Geh, ohne irgendwo hinzugehen.',
      steps: [
        'Steh aufrecht neben etwas, woran du dich halten kannst.',
        'Heb ein Knie und schwing den anderen Arm mit.',
        'Wechsle gleichmäßig die Seiten. Musik hilft.',
      ],
      benefits: 'Bringt Herz und Beine bei jedem Wetter in Bewegung.',
    },
    // Brisk Walking
    705: {
      intro: 'Geh so schnell, dass du reden, aber nicht singen kannst.',
      steps: [
        'Fang fünf Minuten lang langsam an.',
        'Geh schneller und lass die Arme mitschwingen.',
        'Werde in den letzten fünf Minuten langsamer.',
      ],
      benefits: 'Eine der einfachsten Arten, etwas für dein Herz zu tun.',
    },
    // Step Ups
    706: {
      intro: 'Steig eine Stufe hoch, immer wieder.',
      steps: [
        'Steh vor einer niedrigen Stufe, nah am Geländer. Stell einen ganzen Fuß darauf.',
        'Drück dich hoch und hol den anderen Fuß nach.',
        'Steig wieder hinunter und wechsle nach zehn Mal die Seite.',
      ],
      benefits: 'Trainiert Herz und Beine für echte Treppen.',
    },
    // Seated Marching
    707: {
      intro: 'Marschier im Sitzen, mit Armen und allem.',
      steps: [
        'Setz dich aufrecht vorn auf einen festen Stuhl.',
        'Heb ein Knie und schwing den anderen Arm nach vorn.',
        'Wechsle eine Minute lang zügig die Seiten und ruh dich dann aus.',
      ],
      benefits: 'Bringt dein Herz in Schwung, ohne dass du stehen musst.',
    },
    // Seated Boxing
    708: {
      intro: 'Box vor dir in die Luft.',
      steps: [
        'Sitz aufrecht, die Fäuste vor dem Kinn.',
        'Streck einen Arm nach vorn, ohne den Ellbogen durchzudrücken.',
        'Zieh ihn zurück und box mit dem anderen, immer schneller.',
      ],
      benefits: 'Trainiert Herz und Arme und lässt Dampf ab.',
    },
    // Mountain Climbers
    709: {
      intro: 'Lauf mit den Händen am Boden.',
      steps: [
        'Halt den hohen Stütz.',
        'Bring ein Knie zur Brust.',
        'Wechsle die Beine, erst langsam, dann wie im Lauf.',
      ],
      benefits: 'Trainiert dein Herz und deine Mitte zusammen.',
    },
    // Tree Pose
    801: {
      intro: 'Steh auf einem Bein wie ein Baum.',
      steps: [
        'Steh nah an einer Wand und schau auf einen Punkt.',
        'Stell einen Fuß innen ans andere Bein, nie ans Knie.',
        'Leg über dir die Handflächen zusammen. Atme fünfmal und wechsle das Bein.',
      ],
      benefits: 'Übt Gleichgewicht und Ruhe.',
    },
    // Warrior Pose
    802: {
      intro: 'Steh breit und stark, die Arme nach beiden Seiten gestreckt.',
      steps: [
        'Steh mit weit geöffneten Füßen und dreh einen Fuß nach außen.',
        'Beug dieses Knie, bis es über dem Knöchel steht. Streck die Arme zur Seite.',
        'Schau fünf Atemzüge lang über die Hand und wechsle die Seite.',
      ],
      benefits: 'Kräftigt die Beine und öffnet die Hüften.',
    },
    // Downward Dog
    803: {
      intro: 'Schieb die Hüften hoch, bis du aussiehst wie ein Zelt.',
      steps: [
        'Geh auf alle viere und stell die Zehen auf.',
        'Heb die Knie und schieb die Hüften nach hinten oben.',
        'Lass die Knie leicht gebeugt und atme fünfmal.',
      ],
      benefits: 'Dehnt die ganze Rückseite deines Körpers.',
    },
    // Child’s Pose
    804: {
      intro: 'Mach dich klein und ruh dich aus.',
      steps: [
        'Geh auf alle viere.',
        'Sink zurück auf die Fersen und leg die Stirn ab, gern auf ein Kissen.',
        'Streck die Arme nach vorn und atme in den Rücken.',
      ],
      benefits: 'Lässt Rücken und Kopf ausruhen.',
    },
    // Cobra
    805: {
      intro: 'Lieg auf dem Bauch und heb die Brust wie eine Schlange.',
      steps: [
        'Leg dich auf den Bauch, die Hände unter den Schultern.',
        'Heb die Brust aus dem Rücken und hilf mit den Händen ein wenig nach.',
        'Halt die Schultern tief, atme dreimal und leg dich ab.',
      ],
      benefits: 'Dehnt die Vorderseite und kräftigt den Rücken.',
    },
    // Seated Forward Bend
    806: {
      intro: 'Sitz mit langen Beinen und beug dich darüber.',
      steps: [
        'Setz dich mit gestreckten Beinen auf den Boden, die Knie gern leicht gebeugt.',
        'Atme ein und werde lang.',
        'Atme aus und beug dich aus der Hüfte vor. Bleib fünf Atemzüge.',
      ],
      benefits: 'Dehnt Rücken und Beine und beruhigt dich am Abend.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Ein Sonnengruß auf dem Stuhl.',
      steps: [
        'Sitz mit flachen Füßen und heb beim Einatmen die Arme.',
        'Beug dich beim Ausatmen über die Oberschenkel.',
        'Komm langsam hoch, der Kopf zuletzt.',
      ],
      benefits: 'Dehnt den Rücken dort, wo du gerade sitzt.',
    },
    // Legs up the Wall
    808: {
      intro: 'Leg dich hin und lass eine Wand deine Beine halten.',
      steps: [
        'Setz dich seitlich dicht an eine Wand.',
        'Leg dich zurück und schwing dabei die Beine an der Wand hoch.',
        'Bleib ein paar Minuten. Dreh dich auf die Seite, bevor du aufstehst.',
      ],
      benefits: 'Lässt müde Beine ausruhen.',
    },
    // Oblique Twists
    901: {
      intro: 'Sitz auf dem Boden, lehn dich zurück und dreh dich von Seite zu Seite.',
      steps: [
        'Setz dich mit gebeugten Knien hin, die Fersen am Boden, und lehn dich mit langem Rücken zurück.',
        'Dreh die Brust zur Seite und bring beide Hände neben die Hüfte.',
        'Dreh dich langsam zur anderen Seite.',
      ],
      benefits: 'Trainiert die seitlichen Bauchmuskeln.',
    },
    // Seated Side Bends
    902: {
      intro: 'Beug dich mit einem Arm über dem Kopf zur Seite.',
      steps: [
        'Sitz mit beiden Füßen flach und halt dich mit einer Hand am Sitz.',
        'Heb den anderen Arm und beug dich zur Hand am Sitz.',
        'Atme dreimal in die lange Seite und wechsle.',
      ],
      benefits: 'Macht Flanken und Rippen beweglicher.',
    },
    // Side Plank
    903: {
      intro: 'Halt dich auf einem Unterarm.',
      steps: [
        'Leg dich auf die Seite, den Ellbogen unter der Schulter.',
        'Heb die Hüfte, bis dein Körper eine Linie bildet. Mit gebeugten Knien ist es leichter.',
        'Halte 10 bis 20 Sekunden und dreh dich um.',
      ],
      benefits: 'Trainiert die Flanken, die deinen Rücken stützen.',
    },
    // Standing Side Bends
    904: {
      intro: 'Greif über den Kopf und beug dich zur Seite.',
      steps: [
        'Steh mit den Füßen so weit wie deine Hüften.',
        'Heb einen Arm und beug dich zur anderen Seite, ohne dich vorzulehnen.',
        'Komm langsam hoch und wechsle.',
      ],
      benefits: 'Dehnt die Flanken, wenn du lange gesessen hast.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Dehn vom Stuhl aus die Rückseite eines Beins.',
      steps: [
        'Setz dich vorn auf einen festen Stuhl und stell eine Ferse nach vorn.',
        'Beug dich mit langem Rücken aus der Hüfte vor.',
        'Bleib fünf Atemzüge und wechsle das Bein.',
      ],
      benefits: 'Macht es leichter, an die Schuhe zu kommen.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Drück gegen eine Wand, ein Bein weit hinter dir.',
      steps: [
        'Steh vor einer Wand und leg die Hände daran.',
        'Stell einen Fuß einen langen Schritt zurück und drück die Ferse in den Boden.',
        'Bleib fünf Atemzüge und wechsle das Bein.',
      ],
      benefits: 'Dehnt Waden, die vom Gehen fest sind.',
    },
    // Knee Hugs
    907: {
      intro: 'Leg dich hin und zieh die Knie zur Brust.',
      steps: [
        'Leg dich mit gebeugten Knien auf den Rücken.',
        'Fass die Knie nacheinander und zieh sie zu dir heran.',
        'Schaukle ein wenig hin und her und atme.',
      ],
      benefits: 'Entspannt einen müden unteren Rücken, auch im Bett.',
    },
    // Full Body Stretch
    908: {
      intro: 'Mach dich so lang, wie du kannst, bevor du aufstehst.',
      steps: [
        'Leg dich mit gestreckten Beinen auf den Rücken.',
        'Nimm die Arme über den Kopf und streck die Zehen.',
        'Werde drei Atemzüge lang in beide Richtungen länger und lass dann los.',
      ],
      benefits: 'Eine gute erste Bewegung am Tag.',
    },
  },
};

export default texts;
