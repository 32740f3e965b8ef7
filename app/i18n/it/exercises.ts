import type { ExerciseTexts } from '@/i18n/exercises';

export default {
  equipment: {
    mat: 'Tappetino',
    matOrBed: 'Tappetino o letto',
    chair: 'Sedia',
    support: 'Qualcosa di saldo a cui tenersi',
    wall: 'Muro',
    step: 'Gradino',
    dumbbells: 'Manubri',
    band: 'Banda elastica',
  },
  stops: {
    back: 'Fermati se la schiena ti fa male, o se dolore o formicolio scendono in un braccio o in una gamba.',
    joint:
      'Fermati se un’articolazione fa male. Un muscolo può sentirsi stanco, ma niente dovrebbe dare fitte.',
    balance: 'Fermati se hai capogiri o poco equilibrio, o se un’articolazione fa male.',
    dizzy: 'Fermati se hai capogiri, se la testa pulsa o la schiena ti fa male.',
    neck: 'Fermati se fa male, se hai capogiri o se un braccio formicola.',
    calf: 'Non iniziare se un polpaccio è gonfio, caldo o dolente: fallo vedere a un medico il giorno stesso.',
    effort:
      'Fermati subito se senti dolore o oppressione al petto, se hai capogiri o se ti manca il respiro. Se non passa in pochi minuti, chiama i soccorsi.',
  },
  muscles: {
    Abductors: 'Abduttori',
    Abs: 'Addominali',
    Biceps: 'Bicipiti',
    Calves: 'Polpacci',
    Cardio: 'Cuore e resistenza',
    Chest: 'Petto',
    Core: 'Tronco',
    Forearms: 'Avambracci',
    'Full Body': 'Tutto il corpo',
    Glutes: 'Glutei',
    Hamstrings: 'Cosce (dietro)',
    Hips: 'Anche',
    Knees: 'Ginocchia',
    Lats: 'Gran dorsali',
    Legs: 'Gambe',
    'Lower Back': 'Parte bassa della schiena',
    Neck: 'Collo',
    Obliques: 'Obliqui',
    Quads: 'Cosce (davanti)',
    Rhomboids: 'Romboidi',
    'Rotator Cuff': 'Cuffia dei rotatori',
    Shoulders: 'Spalle',
    Spine: 'Colonna',
    Stretching: 'Allungamento',
    Traps: 'Trapezi',
    Triceps: 'Tricipiti',
    'Upper Back': 'Parte alta della schiena',
    Waist: 'Vita',
    Wrist: 'Polso',
    Yoga: 'Yoga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Tieni il corpo in una linea dritta sugli avambracci.',
      steps: [
        'Mettiti a quattro zampe e appoggia gli avambracci, i gomiti sotto le spalle.',
        'Porta indietro i piedi e solleva le ginocchia. Testa, sedere e talloni fanno una linea.',
        'Continua a respirare per 10-30 secondi, poi appoggia le ginocchia.',
      ],
      benefits: 'Allena i muscoli che reggono il tronco, e ti aiuta a stare in piedi e a portare pesi.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Pedala in aria mentre le spalle restano sollevate da terra.',
      steps: [
        'Sdraiati sulla schiena, la punta delle dita alle orecchie, e solleva un po’ le spalle.',
        'Porta un ginocchio verso di te e distendi l’altra gamba.',
        'Cambia gamba lentamente, come se andassi in bicicletta. Non tirare il collo.',
      ],
      benefits: 'Allena la pancia e i muscoli che sollevano le gambe.',
    },
    // Crunches
    103: {
      intro: 'Solleva le spalle da terra arrotondandoti, e non oltre.',
      steps: [
        'Sdraiati sulla schiena con le ginocchia piegate e i piedi a terra.',
        'Espira e solleva testa e spalle, con le mani verso le ginocchia.',
        'Scendi lentamente mentre inspiri.',
      ],
      benefits: 'Allena la parte davanti della pancia.',
    },
    // Dead Bug
    104: {
      intro: 'Sdraiati come uno scarabeo e distendi un braccio e la gamba opposta.',
      steps: [
        'Sdraiati sulla schiena, braccia in alto, ginocchia sopra le anche.',
        'Porta un braccio dietro la testa e distendi la gamba opposta. La schiena resta a terra.',
        'Torna indietro e cambia lato.',
      ],
      benefits: 'Insegna alla pancia a tenere ferma la schiena mentre braccia e gambe si muovono.',
    },
    // Toe Taps
    105: {
      intro: 'Da sdraiati, fai toccare terra a un piede dopo l’altro.',
      steps: [
        'Sdraiati sulla schiena, ginocchia sopra le anche, stinchi orizzontali.',
        'Abbassa un piede finché le dita toccano terra. Il ginocchio resta piegato.',
        'Sollevalo di nuovo e tocca con l’altro piede.',
      ],
      benefits: 'Un inizio dolce per una pancia che non si allena da un po’.',
    },
    // Heel Slides
    106: {
      intro: 'Fai scivolare un tallone lontano e di nuovo indietro. Va bene anche a letto.',
      steps: [
        'Sdraiati sulla schiena con entrambe le ginocchia piegate.',
        'Tira in dentro la pancia e fai scivolare un tallone finché la gamba è dritta.',
        'Riportalo lentamente e cambia gamba.',
      ],
      benefits: 'Mantiene in movimento ginocchia e anche e risveglia la pancia nei giorni a letto.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Solleva un ginocchio alla volta stando a sedere.',
      steps: [
        'Siediti con la schiena dritta sul bordo di una sedia stabile e tieniti ai lati.',
        'Solleva un ginocchio fin dove non dà fastidio, senza inclinarti indietro.',
        'Appoggia piano il piede e solleva l’altro ginocchio.',
      ],
      benefits: 'Allena pancia e anche per gradini e marciapiedi.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Inclinati indietro senza toccare lo schienale, poi torna su.',
      steps: [
        'Siediti sul bordo di una sedia stabile, piedi piatti, braccia incrociate.',
        'Inclinati un po’ indietro con la schiena lunga finché la pancia deve lavorare.',
        'Resta per due respiri e torna su lentamente.',
      ],
      benefits: 'Allena la pancia senza sdraiarsi.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Piega i gomiti con i pollici in alto, come se tenessi un martello.',
      steps: [
        'Stai in piedi con un manubrio per mano, i palmi uno di fronte all’altro.',
        'Piega i gomiti e porta i pesi alle spalle. La parte alta delle braccia resta ferma.',
        'Abbassali lentamente.',
      ],
      benefits: 'Rinforza braccia e avambracci per sollevare borse e aprire barattoli.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Un curl con il dorso delle mani in alto.',
      steps: [
        'Stai in piedi con un manubrio leggero per mano, i palmi verso le cosce.',
        'Piega i gomiti con il dorso delle mani in alto e i polsi dritti.',
        'Abbassa i pesi lentamente.',
      ],
      benefits: 'Rinforza gli avambracci, e la presa diventa più salda.',
    },
    // Seated Biceps Curls
    203: {
      intro: 'Il curl per chi preferisce stare a sedere. Vanno bene anche bottigliette d’acqua.',
      steps: [
        'Siediti con la schiena dritta e un peso per mano, le braccia lungo i fianchi.',
        'Piega i gomiti e porta i pesi verso le spalle.',
        'Abbassali lentamente e tieni lunga la schiena.',
      ],
      benefits: 'Rinforza le braccia mentre la sedia pensa all’equilibrio.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Scendi e sali con le mani su una sedia.',
      steps: [
        'Metti una sedia stabile contro un muro. Tieni il bordo davanti e scivola con il sedere fuori dalla sedia.',
        'Piega i gomiti dritti all’indietro e scendi un poco.',
        'Spingiti di nuovo su. Con le ginocchia piegate è più facile.',
      ],
      benefits: 'Rinforza la parte posteriore delle braccia, che ti spinge su da una sedia.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Inclinati in avanti e distendi le braccia dietro di te.',
      steps: [
        'Inclinati in avanti con la schiena piatta, i gomiti piegati ai fianchi.',
        'Distendi i gomiti finché le braccia puntano indietro.',
        'Piegali lentamente. La parte alta delle braccia resta dov’è.',
      ],
      benefits: 'Rinforza la parte posteriore delle braccia.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Abbassa un peso dietro la testa e sollevalo di nuovo.',
      steps: [
        'Appoggia bene i piedi e tieni un manubrio leggero con entrambe le mani sopra la testa.',
        'Piega i gomiti e lascia scendere il peso dietro la testa.',
        'Distendi di nuovo le braccia verso l’alto.',
      ],
      benefits: 'Rinforza le braccia per arrivare a uno scaffale.',
    },
    // Wrist Curls
    207: {
      intro: 'Si muove solo la mano, mentre l’avambraccio riposa sulla coscia.',
      steps: [
        'Siediti e appoggia gli avambracci sulle cosce, palmi in alto, mani oltre le ginocchia.',
        'Lascia scendere i pesi, poi piega le mani verso l’alto.',
        'Abbassali lentamente. Comincia con pochissimo peso.',
      ],
      benefits: 'Rinforza polsi e presa.',
    },
    // Band Curls
    208: {
      intro: 'Stai in piedi su una banda elastica e tira su le estremità.',
      steps: [
        'Metti i piedi al centro della banda e prendi un’estremità per mano.',
        'Piega i gomiti e tira le mani alle spalle.',
        'Lascia accorciare la banda lentamente. Prima controlla che non sia strappata.',
      ],
      benefits: 'Rinforza le braccia con qualcosa che sta in ogni borsa.',
    },
    // Renegade Rows
    301: {
      intro: 'Tira su un peso mentre tieni il plank a braccia tese.',
      steps: [
        'Tieni il plank a braccia tese con le mani su due manubri che non possono rotolare, i piedi larghi.',
        'Tira su un gomito lungo le costole. Le anche restano alla stessa altezza.',
        'Appoggia il peso piano e cambia lato.',
      ],
      benefits: 'Allena insieme schiena e pancia. Questo è per chi ha già pratica.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Solleva pesi con la schiena dritta, usando le anche.',
      steps: [
        'Stai in piedi con un manubrio per mano davanti alle cosce.',
        'Spingi indietro le anche e fai scivolare i pesi lungo le gambe. La schiena resta piatta.',
        'Premi i piedi a terra e torna in piedi.',
      ],
      benefits: 'Fa esercitare il modo di sollevare uno scatolone senza farsi male alla schiena.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Allarga una banda elastica davanti a te.',
      steps: [
        'Tieni la banda davanti a te all’altezza delle spalle, le braccia quasi tese.',
        'Allontana le mani finché la banda ti tocca.',
        'Torna lentamente. Le spalle restano basse.',
      ],
      benefits:
        'Fa bene dopo una lunga giornata davanti a uno schermo: allena ciò che ti tiene dritta la schiena.',
    },
    // Bird Dog
    304: {
      intro: 'A quattro zampe, distendi un braccio e la gamba opposta.',
      steps: [
        'Mettiti a quattro zampe, mani sotto le spalle, ginocchia sotto le anche.',
        'Distendi un braccio in avanti e la gamba opposta indietro, all’altezza della schiena.',
        'Resta per due respiri e cambia lato.',
      ],
      benefits: 'Allena una schiena stabile e l’equilibrio.',
    },
    // Cat and Cow
    305: {
      intro: 'Arrotonda la schiena, poi lasciala scendere, al ritmo del respiro.',
      steps: [
        'Mettiti a quattro zampe.',
        'Espira, arrotonda la schiena come un gatto e lascia pendere la testa.',
        'Inspira, lascia scendere la pancia e guarda avanti.',
      ],
      benefits: 'Scioglie una schiena rigida, per esempio al mattino.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Inclinati in avanti e tira i pesi alle costole.',
      steps: [
        'Inclinati in avanti con la schiena piatta e le ginocchia morbide, le braccia pendenti.',
        'Tira i gomiti in alto e indietro finché le mani arrivano alle costole.',
        'Abbassa i pesi lentamente.',
      ],
      benefits: 'Rinforza la schiena per tirare, portare e avere una buona postura.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Sdraiati a pancia in giù e solleva il petto di un palmo.',
      steps: [
        'Sdraiati a pancia in giù, braccia ai lati, fronte a terra.',
        'Solleva un po’ testa e petto e guarda il pavimento.',
        'Resta per un respiro e scendi piano.',
      ],
      benefits: 'Rinforza i muscoli lungo la colonna.',
    },
    // Seated Band Rows
    308: {
      intro: 'Siediti e tira una banda verso di te, come se remassi.',
      steps: [
        'Siediti con la schiena dritta. Fissa la banda a qualcosa di saldo davanti a te, come la maniglia di una porta chiusa.',
        'Tira indietro i gomiti vicino al corpo.',
        'Distendi di nuovo le braccia lentamente.',
      ],
      benefits: 'Rinforza la schiena e apre le spalle, anche da una sedia a rotelle.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Arrotonda e allunga la schiena senza lasciare la sedia.',
      steps: [
        'Siediti con le mani sulle ginocchia.',
        'Espira e arrotonda la schiena, il mento verso il petto.',
        'Inspira, solleva il petto e guarda un po’ in alto.',
      ],
      benefits: 'Scioglie la schiena nelle lunghe ore a sedere.',
    },
    // Push Ups
    401: {
      intro: 'Abbassa tutto il corpo verso terra e spingilo di nuovo su.',
      steps: [
        'Tieni il plank a braccia tese, le mani un po’ più larghe delle spalle.',
        'Piega i gomiti e scendi in una linea dritta.',
        'Spingi via il pavimento finché le braccia sono tese.',
      ],
      benefits: 'Rinforza petto e braccia per tutto ciò che spingi.',
    },
    // Wall Push Ups
    402: {
      intro: 'Il piegamento di ogni giorno: contro un muro.',
      steps: [
        'Mettiti a un braccio di distanza da un muro e appoggia le mani all’altezza del petto.',
        'Piega i gomiti e porta il petto verso il muro.',
        'Spingiti indietro. Più lontani sono i piedi, più diventa difficile.',
      ],
      benefits: 'Rinforza petto e braccia senza scendere a terra.',
    },
    // Knee Push Ups
    403: {
      intro: 'Un piegamento con meno peso sulle braccia.',
      steps: [
        'Mettiti in ginocchio e cammina con le mani in avanti finché spalle, anche e ginocchia fanno una linea.',
        'Piega i gomiti e abbassa il petto.',
        'Spingiti su senza piegare le anche.',
      ],
      benefits: 'La via dal muro al piegamento completo.',
    },
    // Incline Push Ups
    404: {
      intro: 'Fai i piegamenti sul sedile di una sedia.',
      steps: [
        'Metti una sedia contro un muro e le mani sul bordo davanti del sedile.',
        'Fai dei passi indietro finché il corpo è in linea, poi abbassa il petto verso il bordo.',
        'Spingiti di nuovo su.',
      ],
      benefits: 'Più difficile del muro, più facile del pavimento.',
    },
    // Lying Chest Press
    405: {
      intro: 'Sdraiati e spingi due pesi verso il soffitto.',
      steps: [
        'Sdraiati sulla schiena con le ginocchia piegate, i gomiti a terra, i pesi sopra di loro.',
        'Spingi su i pesi finché le braccia sono tese.',
        'Abbassali finché i gomiti toccano piano il pavimento.',
      ],
      benefits: 'Rinforza petto e braccia. Il pavimento protegge le spalle.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Da sdraiati, abbassa un peso dietro la testa e riportalo su.',
      steps: [
        'Sdraiati sulla schiena con le ginocchia piegate e tieni un peso leggero sopra il petto.',
        'Abbassalo dietro la testa con le braccia quasi tese. La schiena resta a terra.',
        'Riportalo sopra il petto.',
      ],
      benefits: 'Rinforza e allunga petto e fianchi.',
    },
    // Seated Band Press
    407: {
      intro: 'Siediti e spingi una banda lontano da te.',
      steps: [
        'Passa la banda dietro lo schienale della sedia e prendi un’estremità per mano.',
        'Spingi le mani in avanti finché le braccia sono tese.',
        'Torna lentamente, con i gomiti ai fianchi.',
      ],
      benefits: 'Rinforza il petto stando a sedere, anche in sedia a rotelle.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Apri il petto dopo molto tempo a sedere con la schiena curva.',
      steps: [
        'Siediti sul bordo della sedia e porta le braccia dietro di te.',
        'Avvicina le scapole e solleva il petto.',
        'Fai tre respiri profondi e lascia andare.',
      ],
      benefits: 'Allunga il petto e fa spazio al respiro.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Fai un passo lungo e scendi tra i piedi.',
      steps: [
        'Stai in piedi, accanto a qualcosa a cui puoi tenerti.',
        'Fai un passo avanti e piega entrambe le ginocchia. Quello davanti resta sopra il piede.',
        'Spingiti indietro e cambia gamba.',
      ],
      benefits: 'Rinforza le gambe per scale e terreni irregolari.',
    },
    // Air Squats
    502: {
      intro: 'Siediti su una sedia che non c’è.',
      steps: [
        'Stai in piedi con i piedi larghi come le spalle.',
        'Spingi indietro le anche come per sederti. I talloni restano a terra.',
        'Scendi fin dove non dà fastidio, poi spingiti su.',
      ],
      benefits: 'Rinforza cosce e anche, e rende più facile alzarsi.',
    },
    // Calf Raises
    503: {
      intro: 'Sali sulle punte e scendi lentamente.',
      steps: [
        'Stai in piedi con una mano su qualcosa di saldo.',
        'Solleva i talloni finché sei sugli avampiedi.',
        'Abbassa lentamente i talloni.',
      ],
      benefits: 'Rinforza i polpacci, che ti danno stabilità e aiutano il sangue a risalire.',
    },
    // Calf Raises with Band
    504: {
      intro: 'Siediti con le gambe distese e spingi via una banda con i piedi.',
      steps: [
        'Siediti a terra, gambe distese, la banda intorno agli avampiedi.',
        'Tieni le estremità e allontana da te le punte dei piedi.',
        'Lasciale tornare lentamente.',
      ],
      benefits: 'Rinforza i polpacci senza stare in piedi.',
    },
    // Glute Bridges
    505: {
      intro: 'Sdraiati e solleva le anche.',
      steps: [
        'Sdraiati sulla schiena, ginocchia piegate, piedi vicino al sedere.',
        'Premi i piedi a terra e solleva le anche finché cosce e schiena fanno una linea.',
        'Resta per due respiri e scendi lentamente.',
      ],
      benefits: 'Rinforza il sedere e la parte posteriore delle cosce. Va bene anche su un letto rigido.',
    },
    // Sit to Stand
    506: {
      intro: 'Alzati da una sedia e siediti di nuovo, lentamente.',
      steps: [
        'Siediti sul bordo di una sedia stabile, i piedi sotto le ginocchia.',
        'Inclinati in avanti e alzati. Usa le mani quanto ti serve.',
        'Siediti lentamente, senza lasciarti cadere.',
      ],
      benefits: 'Allena proprio ciò che serve per alzarti senza aiuto.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Distendi una gamba davanti a te stando a sedere.',
      steps: [
        'Siediti bene indietro sulla sedia, con le cosce appoggiate.',
        'Distendi un ginocchio finché la gamba è dritta, le dita verso di te.',
        'Resta per due respiri, abbassa il piede e cambia gamba.',
      ],
      benefits: 'Rinforza le cosce, che guidano le ginocchia.',
    },
    // Ankle Pumps
    508: {
      intro: 'Muovi i piedi su e giù da sdraiati.',
      steps: [
        'Sdraiati sulla schiena con le gambe distese.',
        'Tira le punte dei piedi verso di te.',
        'Allontanale da te. Continua per mezzo minuto.',
      ],
      benefits: 'Mantiene in movimento le caviglie e il sangue nei giorni a letto.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Sdraiati sul fianco e solleva la gamba di sopra.',
      steps: [
        'Sdraiati sul fianco in una linea, la testa sul braccio di sotto.',
        'Solleva un po’ la gamba di sopra, con le dita in avanti.',
        'Abbassala lentamente. Dopo dieci volte girati.',
      ],
      benefits: 'Rinforza i lati delle anche, che ti danno stabilità quando cammini.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Mettiti dietro una sedia e porta un tallone verso il sedere.',
      steps: [
        'Tieni con entrambe le mani lo schienale di una sedia stabile.',
        'Piega un ginocchio e solleva il tallone dietro di te. Le cosce restano affiancate.',
        'Abbassa il piede lentamente e cambia gamba.',
      ],
      benefits: 'Rinforza la parte posteriore delle cosce e l’equilibrio.',
    },
    // Military Press
    601: {
      intro: 'Spingi due pesi dalle spalle a sopra la testa.',
      steps: [
        'Appoggia bene i piedi, un manubrio accanto a ogni spalla.',
        'Spingili su entrambi finché le braccia sono tese. Tieni tesa la pancia.',
        'Abbassali lentamente alle spalle.',
      ],
      benefits: 'Rinforza le spalle per mettere cose su uno scaffale.',
    },
    // Lateral Raises
    602: {
      intro: 'Solleva le braccia di lato, come ali.',
      steps: [
        'Stai in piedi con un manubrio leggero per mano.',
        'Solleva le braccia di lato, non più in alto delle spalle.',
        'Abbassale lentamente.',
      ],
      benefits: 'Rinforza i lati delle spalle.',
    },
    // Front Raises
    603: {
      intro: 'Solleva le braccia tese davanti a te.',
      steps: [
        'Stai in piedi con un manubrio leggero per mano davanti alle cosce.',
        'Solleva le braccia in avanti fino all’altezza delle spalle.',
        'Abbassale lentamente, senza slancio.',
      ],
      benefits: 'Rinforza le spalle per allungarti in avanti.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'Spingi su pesi leggeri stando a sedere.',
      steps: [
        'Siediti con la schiena dritta contro lo schienale, i pesi alle spalle.',
        'Spingili su finché le braccia sono quasi tese.',
        'Abbassali lentamente.',
      ],
      benefits: 'Rinforza le spalle con una seduta stabile.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Tira le spalle verso le orecchie e lasciale cadere.',
      steps: [
        'Stai in piedi o a sedere, con le braccia sciolte.',
        'Inspira e tira su entrambe le spalle.',
        'Espira e lasciale scendere, più in basso di prima.',
      ],
      benefits: 'Scioglie ovunque le spalle tese.',
    },
    // Neck Tilts
    606: {
      intro: 'Lascia scendere l’orecchio verso la spalla.',
      steps: [
        'Siediti con la schiena dritta e lascia scendere le spalle.',
        'Inclina la testa da un lato finché senti una lieve tensione.',
        'Fai tre respiri, torna al centro e cambia lato.',
      ],
      benefits: 'Allunga un collo rigido.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Fai salire le dita su un muro fin dove la spalla permette.',
      steps: [
        'Mettiti di fronte a un muro con una mano appoggiata all’altezza dell’anca.',
        'Fai camminare le dita verso l’alto finché tira un po’.',
        'Resta per tre respiri e scendi di nuovo.',
      ],
      benefits: 'Aiuta una spalla rigida a muoversi più liberamente.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Sdraiati e porta le braccia sopra la testa.',
      steps: [
        'Sdraiati sulla schiena con le ginocchia piegate, le braccia ai lati.',
        'Solleva le braccia e portale indietro sopra la testa, fin dove non dà fastidio.',
        'Riportale lentamente.',
      ],
      benefits: 'Mantiene in movimento le spalle, anche a letto.',
    },
    // Burpees
    701: {
      intro: 'Da in piedi a terra, e su con un salto.',
      steps: [
        'Accovacciati e metti le mani a terra.',
        'Porta indietro i piedi con un passo o un salto, nel plank a braccia tese.',
        'Riporta i piedi alle mani, alzati e salta.',
      ],
      benefits: 'Mette in moto il cuore in poco tempo. Questo è per chi ha già pratica.',
    },
    // Squat Jumps
    702: {
      intro: 'Salta da uno squat e atterra piano.',
      steps: [
        'Scendi in uno squat, con i talloni a terra.',
        'Salta e distendi tutto il corpo.',
        'Atterra sugli avampiedi con le ginocchia morbide.',
      ],
      benefits: 'Allena il cuore e la spinta delle gambe.',
    },
    // Jumping Jacks
    703: {
      intro: 'Allarga i piedi con un salto mentre le braccia salgono.',
      steps: [
        'Stai in piedi con i piedi uniti, le braccia lungo i fianchi.',
        'Salta allargando i piedi e slancia le braccia in alto.',
        'Salta indietro. Un passo di lato alla volta è più leggero per le articolazioni.',
      ],
      benefits: 'Ti scalda dalla testa ai piedi.',
    },
    // Marching on the Spot
    704: {
      intro: 'Cammina senza andare da nessuna parte.',
      steps: [
        'Stai in piedi, accanto a qualcosa a cui puoi tenerti.',
        'Solleva un ginocchio e slancia il braccio opposto.',
        'Cambia lato a ritmo regolare. La musica aiuta.',
      ],
      benefits: 'Muove cuore e gambe con ogni tempo.',
    },
    // Brisk Walking
    705: {
      intro: 'Cammina così veloce che puoi parlare, ma non cantare.',
      steps: [
        'Comincia piano per cinque minuti.',
        'Cammina più veloce e lascia oscillare le braccia.',
        'Rallenta negli ultimi cinque minuti.',
      ],
      benefits: 'Uno dei modi più semplici per prendersi cura del cuore.',
    },
    // Step Ups
    706: {
      intro: 'Sali un gradino, ancora e ancora.',
      steps: [
        'Mettiti davanti a un gradino basso, vicino a un corrimano. Appoggia tutto un piede.',
        'Spingiti su e porta anche l’altro piede.',
        'Scendi prima con lo stesso piede e cambia lato dopo dieci volte.',
      ],
      benefits: 'Allena cuore e gambe per le scale vere.',
    },
    // Seated Marching
    707: {
      intro: 'Marcia stando a sedere, anche con le braccia.',
      steps: [
        'Siediti con la schiena dritta sul bordo di una sedia stabile.',
        'Solleva un ginocchio e slancia in avanti il braccio opposto.',
        'Cambia lato velocemente per un minuto, poi riposa.',
      ],
      benefits: 'Mette in moto il cuore senza stare in piedi.',
    },
    // Seated Boxing
    708: {
      intro: 'Tira pugni nell’aria davanti a te.',
      steps: [
        'Siediti con la schiena dritta, i pugni davanti al mento.',
        'Distendi un braccio in avanti, senza bloccare il gomito.',
        'Tiralo indietro e colpisci con l’altro, sempre più veloce.',
      ],
      benefits: 'Allena cuore e braccia, e fa sfogare.',
    },
    // Mountain Climbers
    709: {
      intro: 'Corri con le mani a terra.',
      steps: [
        'Tieni il plank a braccia tese.',
        'Porta un ginocchio verso il petto.',
        'Cambia gamba, prima piano, poi come se corressi.',
      ],
      benefits: 'Allena insieme il cuore e il tronco.',
    },
    // Tree Pose
    801: {
      intro: 'Stai su una gamba come un albero.',
      steps: [
        'Mettiti vicino a un muro e guarda un punto.',
        'Appoggia un piede all’interno dell’altra gamba, mai contro il ginocchio.',
        'Unisci i palmi sopra di te. Fai cinque respiri e cambia gamba.',
      ],
      benefits: 'Allena equilibrio e calma.',
    },
    // Warrior Pose
    802: {
      intro: 'Stai in piedi con forza, a gambe larghe e braccia aperte.',
      steps: [
        'Stai in piedi con i piedi molto distanti e gira un piede in fuori.',
        'Piega quel ginocchio finché sta sopra la caviglia. Distendi le braccia di lato.',
        'Guarda oltre la mano per cinque respiri e cambia lato.',
      ],
      benefits: 'Rinforza le gambe e apre le anche.',
    },
    // Downward Dog
    803: {
      intro: 'Spingi su le anche finché sembri una tenda.',
      steps: [
        'Mettiti a quattro zampe e punta le dita dei piedi a terra.',
        'Solleva le ginocchia e spingi le anche in alto e indietro.',
        'Tieni le ginocchia un po’ piegate e fai cinque respiri.',
      ],
      benefits: 'Allunga tutta la parte posteriore del corpo.',
    },
    // Child’s Pose
    804: {
      intro: 'Raccogliti in poco spazio e riposa.',
      steps: [
        'Mettiti a quattro zampe.',
        'Scendi sui talloni e appoggia la fronte, se vuoi su un cuscino.',
        'Distendi le braccia in avanti e respira nella schiena.',
      ],
      benefits: 'Fa riposare schiena e mente.',
    },
    // Cobra
    805: {
      intro: 'Sdraiati a pancia in giù e solleva il petto come un serpente.',
      steps: [
        'Sdraiati a pancia in giù, le mani sotto le spalle.',
        'Solleva il petto con la schiena, e aiutati un po’ con le mani.',
        'Tieni basse le spalle, fai tre respiri e sdraiati.',
      ],
      benefits: 'Allunga la parte davanti e rinforza la schiena.',
    },
    // Seated Forward Bend
    806: {
      intro: 'Siediti con le gambe lunghe e piegati sopra di loro.',
      steps: [
        'Siediti a terra con le gambe distese, se vuoi con le ginocchia un po’ piegate.',
        'Inspira e allungati verso l’alto.',
        'Espira e piegati in avanti dalle anche. Resta per cinque respiri.',
      ],
      benefits: 'Allunga schiena e gambe, e la sera dà calma.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Un saluto al sole sulla sedia.',
      steps: [
        'Siediti con i piedi piatti e inspira mentre sollevi le braccia.',
        'Espira e piegati in avanti sulle cosce.',
        'Torna su lentamente, la testa per ultima.',
      ],
      benefits: 'Allunga la schiena lì dove siedi.',
    },
    // Legs up the Wall
    808: {
      intro: 'Sdraiati e lascia che un muro regga le gambe.',
      steps: [
        'Siediti di lato vicino a un muro.',
        'Sdraiati mentre porti su le gambe contro il muro.',
        'Resta per qualche minuto. Girati sul fianco prima di alzarti.',
      ],
      benefits: 'Fa riposare le gambe stanche.',
    },
    // Oblique Twists
    901: {
      intro: 'Siediti a terra, inclinati indietro e gira da un lato all’altro.',
      steps: [
        'Siediti con le ginocchia piegate, i talloni a terra, e inclinati indietro con la schiena lunga.',
        'Gira il petto da un lato e porta entrambe le mani accanto all’anca.',
        'Gira dall’altro lato, lentamente.',
      ],
      benefits: 'Allena i lati della pancia.',
    },
    // Seated Side Bends
    902: {
      intro: 'Piegati di lato con un braccio sopra la testa.',
      steps: [
        'Siediti con i piedi piatti e tieni il sedile con una mano.',
        'Solleva l’altro braccio e piegati verso la mano sul sedile.',
        'Respira tre volte nel lato lungo e cambia.',
      ],
      benefits: 'Rende più elastici fianchi e costole.',
    },
    // Side Plank
    903: {
      intro: 'Reggiti su un avambraccio.',
      steps: [
        'Sdraiati sul fianco, il gomito sotto la spalla.',
        'Solleva le anche finché il corpo fa una linea. Con le ginocchia piegate è più facile.',
        'Resta per 10-20 secondi e girati.',
      ],
      benefits: 'Allena i fianchi, che danno stabilità alla schiena.',
    },
    // Standing Side Bends
    904: {
      intro: 'Allunga un braccio sopra la testa e piegati di lato.',
      steps: [
        'Stai in piedi con i piedi larghi come le anche.',
        'Solleva un braccio e piegati dall’altro lato, senza inclinarti in avanti.',
        'Torna su lentamente e cambia.',
      ],
      benefits: 'Allunga i fianchi dopo molto tempo a sedere.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Allunga la parte posteriore di una gamba dalla sedia.',
      steps: [
        'Siediti sul bordo di una sedia stabile e appoggia un tallone davanti a te.',
        'Inclinati in avanti dalle anche con la schiena lunga.',
        'Resta per cinque respiri e cambia gamba.',
      ],
      benefits: 'Rende più facile chinarsi verso le scarpe.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Spingi contro un muro con una gamba molto indietro.',
      steps: [
        'Mettiti davanti a un muro e appoggia le mani.',
        'Porta un piede un passo lungo indietro e premi il tallone a terra.',
        'Resta per cinque respiri e cambia gamba.',
      ],
      benefits: 'Allunga i polpacci tesi dal camminare.',
    },
    // Knee Hugs
    907: {
      intro: 'Sdraiati e tieni le ginocchia al petto.',
      steps: [
        'Sdraiati sulla schiena con le ginocchia piegate.',
        'Prendi le ginocchia, una dopo l’altra, e tirale a te.',
        'Dondola un po’ da un lato all’altro e respira.',
      ],
      benefits: 'Dà sollievo alla parte bassa della schiena, anche a letto.',
    },
    // Full Body Stretch
    908: {
      intro: 'Allungati più che puoi, prima di alzarti.',
      steps: [
        'Sdraiati sulla schiena con le gambe distese.',
        'Porta le braccia sopra la testa e allunga le punte dei piedi.',
        'Allungati nelle due direzioni per tre respiri, poi lascia andare.',
      ],
      benefits: 'Un buon primo movimento della giornata.',
    },
  },
} satisfies ExerciseTexts;
