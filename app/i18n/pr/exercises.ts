import type { ExerciseTexts } from '../exercises';

const texts: ExerciseTexts = {
  /** What is needed for them. */
  equipment: {
    mat: 'Colchonete',
    matOrBed: 'Colchonete ou cama',
    chair: 'Cadeira',
    support: 'Algo firme para segurar',
    wall: 'Parede',
    step: 'Degrau',
    dumbbells: 'Halteres',
    band: 'Elástico de exercício',
  },
  /** When to stop. */
  stops: {
    back: 'Pare se as costas doerem, ou se dor ou formigamento for para um braço ou uma perna.',
    joint: 'Pare se uma articulação doer. Um músculo pode cansar, mas nada deve dar pontadas.',
    balance: 'Pare se sentir tontura ou falta de firmeza, ou se uma articulação doer.',
    dizzy: 'Pare se sentir tontura, se a cabeça latejar ou se as costas doerem.',
    neck: 'Pare se doer, se sentir tontura ou se um braço formigar.',
    calf: 'Não comece se uma panturrilha estiver inchada, quente ou dolorida: peça a um médico que a examine no mesmo dia.',
    effort:
      'Pare na hora se o peito doer ou apertar, se sentir tontura ou se faltar ar. Se não passar em poucos minutos, peça socorro.',
  },
  muscles: {
    Abductors: 'Abdutores',
    Abs: 'Abdômen',
    Biceps: 'Bíceps',
    Calves: 'Panturrilhas',
    Cardio: 'Cardio',
    Chest: 'Peito',
    Core: 'Centro do corpo',
    Forearms: 'Antebraços',
    'Full Body': 'Corpo todo',
    Glutes: 'Glúteos',
    Hamstrings: 'Parte de trás das coxas',
    Hips: 'Quadris',
    Knees: 'Joelhos',
    Lats: 'Grande dorsal',
    Legs: 'Pernas',
    'Lower Back': 'Lombar',
    Neck: 'Pescoço',
    Obliques: 'Lados da barriga',
    Quads: 'Frente das coxas',
    Rhomboids: 'Entre as omoplatas',
    'Rotator Cuff': 'Músculos profundos do ombro',
    Shoulders: 'Ombros',
    Spine: 'Coluna',
    Stretching: 'Alongamento',
    Traps: 'Trapézio',
    Triceps: 'Tríceps',
    'Upper Back': 'Parte de cima das costas',
    Waist: 'Cintura',
    Wrist: 'Punho',
    Yoga: 'Ioga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Mantenha o corpo em uma linha reta, apoiado nos antebraços.',
      steps: [
        'Fique de quatro e apoie os antebraços, com os cotovelos abaixo dos ombros.',
        'Leve os pés para trás e levante os joelhos. Cabeça, bumbum e calcanhares formam uma linha.',
        'Continue respirando por 10 a 30 segundos e depois apoie os joelhos.',
      ],
      benefits:
        'Treina os músculos que sustentam o centro do corpo, o que ajuda a ficar em pé e a carregar coisas.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Pedale no ar enquanto os ombros ficam fora do chão.',
      steps: [
        'Deite de costas, com as pontas dos dedos nas orelhas, e levante um pouco os ombros.',
        'Puxe um joelho para você e estique a outra perna.',
        'Troque de perna devagar, como se andasse de bicicleta. Não puxe o pescoço.',
      ],
      benefits: 'Treina a barriga e os músculos que levantam as pernas.',
    },
    // Crunches
    103: {
      intro: 'Enrole os ombros para cima, só até saírem do chão.',
      steps: [
        'Deite de costas, com os joelhos dobrados e os pés no chão.',
        'Solte o ar e levante a cabeça e os ombros, com as mãos indo na direção dos joelhos.',
        'Desça devagar enquanto puxa o ar.',
      ],
      benefits: 'Treina a parte da frente da barriga.',
    },
    // Dead Bug
    104: {
      intro: 'Deite como um besouro e estique um braço e a outra perna para longe.',
      steps: [
        'Deite de costas, com os braços para cima e os joelhos acima dos quadris.',
        'Desça um braço para trás da cabeça e estique a perna do lado oposto. As costas ficam no chão.',
        'Volte e troque de lado.',
      ],
      benefits: 'Ensina a barriga a manter as costas firmes enquanto braços e pernas se movem.',
    },
    // Toe Taps
    105: {
      intro: 'Com as costas no chão, toque o chão com um pé de cada vez.',
      steps: [
        'Deite de costas, com os joelhos acima dos quadris e as canelas na horizontal.',
        'Desça um pé até as pontas dos dedos tocarem o chão. O joelho continua dobrado.',
        'Levante de novo e toque com o outro pé.',
      ],
      benefits: 'Um começo suave para uma barriga que não treina há algum tempo.',
    },
    // Heel Slides
    106: {
      intro: 'Deslize um calcanhar para longe e de volta. Funciona na cama também.',
      steps: [
        'Deite de costas, com os dois joelhos dobrados.',
        'Encolha a barriga e deslize um calcanhar para longe até a perna ficar reta.',
        'Deslize de volta devagar e troque de perna.',
      ],
      benefits: 'Mantém joelhos e quadris em movimento e acorda a barriga nos dias de cama.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Levante um joelho de cada vez, na cadeira.',
      steps: [
        'Sente com as costas retas na parte da frente de uma cadeira firme e segure os lados dela.',
        'Levante um joelho até onde for confortável, sem se inclinar para trás.',
        'Apoie o pé com suavidade e levante o outro joelho.',
      ],
      benefits: 'Treina a barriga e os quadris para degraus e calçadas.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Incline-se para trás sem tocar no encosto e volte.',
      steps: [
        'Sente na parte da frente de uma cadeira firme, com os pés apoiados e os braços cruzados.',
        'Incline-se um pouco para trás, com as costas longas, até a barriga ter de trabalhar.',
        'Mantenha por duas respirações e volte devagar.',
      ],
      benefits: 'Treina a barriga sem precisar deitar.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Dobre os cotovelos com os polegares para cima, como se segurasse um martelo.',
      steps: [
        'Fique em pé com um halter em cada mão, com as palmas viradas uma para a outra.',
        'Dobre os cotovelos e leve os pesos até os ombros. A parte de cima dos braços fica parada.',
        'Desça devagar.',
      ],
      benefits: 'Fortalece os braços e antebraços para levantar sacolas e abrir potes.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Uma rosca com o dorso das mãos para cima.',
      steps: [
        'Fique em pé com um halter leve em cada mão, com as palmas viradas para as coxas.',
        'Dobre os cotovelos com o dorso das mãos para cima e os punhos retos.',
        'Desça os pesos devagar.',
      ],
      benefits: 'Fortalece os antebraços, o que deixa a mão mais firme para segurar.',
    },
    // Seated Biceps Curls
    203: {
      intro: 'A rosca para quem prefere ficar na cadeira. Pequenas garrafas de água também servem.',
      steps: [
        'Sente com as costas retas e um peso em cada mão, com os braços soltos ao lado do corpo.',
        'Dobre os cotovelos e leve os pesos na direção dos ombros.',
        'Desça devagar e mantenha as costas longas.',
      ],
      benefits: 'Fortalece os braços enquanto a cadeira cuida do equilíbrio.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Desça e suba o corpo com as mãos em uma cadeira.',
      steps: [
        'Encoste uma cadeira firme na parede. Segure a borda da frente e deslize o bumbum para fora dela.',
        'Dobre os cotovelos para trás e desça um pouco.',
        'Empurre para subir de novo. Com os joelhos dobrados, fica mais fácil.',
      ],
      benefits: 'Fortalece a parte de trás dos braços, que empurra você ao levantar de uma cadeira.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Incline-se para a frente e estique os braços para trás.',
      steps: [
        'Incline-se para a frente com as costas retas e os cotovelos dobrados ao lado do corpo.',
        'Estique os cotovelos até os braços apontarem para trás.',
        'Dobre devagar. A parte de cima dos braços fica onde está.',
      ],
      benefits: 'Fortalece a parte de trás dos braços.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Desça um peso por trás da cabeça e suba de novo.',
      steps: [
        'Fique em pé com firmeza e segure um halter leve com as duas mãos acima da cabeça.',
        'Dobre os cotovelos e deixe o peso descer por trás da cabeça.',
        'Estique os braços para cima de novo.',
      ],
      benefits: 'Fortalece os braços para alcançar uma prateleira.',
    },
    // Wrist Curls
    207: {
      intro: 'Só a mão se move, com o antebraço apoiado na coxa.',
      steps: [
        'Sente e apoie os antebraços nas coxas, com as palmas para cima e as mãos além dos joelhos.',
        'Deixe os pesos descerem e depois dobre os punhos para cima.',
        'Desça devagar. Comece com muito pouco peso.',
      ],
      benefits: 'Fortalece os punhos e a força da mão.',
    },
    // Band Curls
    208: {
      intro: 'Pise em um elástico e puxe as pontas para cima.',
      steps: [
        'Pise no meio do elástico e segure uma ponta em cada mão.',
        'Dobre os cotovelos e puxe as mãos até os ombros.',
        'Deixe o elástico encurtar devagar. Antes, veja se ele não tem rasgos.',
      ],
      benefits: 'Fortalece os braços com algo que cabe em qualquer bolsa.',
    },
    // Renegade Rows
    301: {
      intro: 'Puxe um peso para cima enquanto mantém a prancha alta.',
      steps: [
        'Fique em prancha alta, com as mãos em dois halteres que não rolem e os pés afastados.',
        'Puxe um cotovelo para cima, junto às costelas. Os quadris ficam nivelados.',
        'Apoie o peso sem barulho e troque de lado.',
      ],
      benefits: 'Treina as costas e a barriga juntas. Este é para quem tem prática.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Pegue pesos com as costas retas, usando os quadris.',
      steps: [
        'Fique em pé com um halter em cada mão na frente das coxas.',
        'Leve os quadris para trás e deixe os pesos deslizarem pelas pernas. As costas ficam retas.',
        'Empurre os pés contra o chão e levante até o corpo ficar reto.',
      ],
      benefits: 'Treina o jeito de levantar uma caixa sem machucar as costas.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Abra um elástico à sua frente.',
      steps: [
        'Segure o elástico à sua frente, na altura dos ombros, com os braços quase retos.',
        'Afaste as mãos até o elástico tocar em você.',
        'Volte devagar. Os ombros ficam baixos.',
      ],
      benefits: 'Bom depois de um longo dia diante da tela: treina o que sustenta a sua postura.',
    },
    // Bird Dog
    304: {
      intro: 'De quatro, estique um braço e a perna do lado oposto.',
      steps: [
        'Fique de quatro, com as mãos abaixo dos ombros e os joelhos abaixo dos quadris.',
        'Estique um braço para a frente e a perna do lado oposto para trás, na altura das costas.',
        'Mantenha por duas respirações e troque de lado.',
      ],
      benefits: 'Treina a firmeza das costas e o equilíbrio.',
    },
    // Cat and Cow
    305: {
      intro: 'Arredonde as costas e depois deixe-as descer, no ritmo da respiração.',
      steps: [
        'Fique de quatro.',
        'Solte o ar, arredonde as costas para cima como um gato e deixe a cabeça pender.',
        'Puxe o ar, deixe a barriga descer e olhe para a frente.',
      ],
      benefits: 'Solta as costas rígidas, por exemplo de manhã.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Incline-se para a frente e puxe os pesos até as costelas.',
      steps: [
        'Incline-se para a frente com as costas retas e os joelhos um pouco dobrados, com os braços soltos.',
        'Puxe os cotovelos para cima e para trás até as mãos chegarem às costelas.',
        'Desça os pesos devagar.',
      ],
      benefits: 'Fortalece as costas para puxar, carregar e ter uma boa postura.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Deite de bruços e levante o peito um palmo.',
      steps: [
        'Deite de bruços, com os braços ao lado do corpo e a testa no chão.',
        'Levante um pouco a cabeça e o peito e olhe para o chão.',
        'Mantenha por uma respiração e desça com suavidade.',
      ],
      benefits: 'Fortalece os músculos ao longo da coluna.',
    },
    // Seated Band Rows
    308: {
      intro: 'Na cadeira, puxe um elástico para você, como se remasse.',
      steps: [
        'Sente com as costas retas. Prenda o elástico em algo firme à sua frente, como a maçaneta de uma porta fechada.',
        'Puxe os cotovelos para trás, perto do corpo.',
        'Estique os braços devagar de novo.',
      ],
      benefits: 'Fortalece as costas e abre os ombros, também em cadeira de rodas.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Arredonde e estique as costas sem sair da cadeira.',
      steps: [
        'Sente com as mãos nos joelhos.',
        'Solte o ar e arredonde as costas, com o queixo na direção do peito.',
        'Puxe o ar, levante o peito e olhe um pouco para cima.',
      ],
      benefits: 'Solta as costas quando se passa muito tempo na cadeira.',
    },
    // Push Ups
    401: {
      intro: 'Desça o corpo todo na direção do chão e empurre para subir.',
      steps: [
        'Fique em prancha alta, com as mãos um pouco mais afastadas que os ombros.',
        'Dobre os cotovelos e desça em uma linha reta.',
        'Empurre o chão até os braços ficarem retos.',
      ],
      benefits: 'Fortalece o peito e os braços para tudo o que você empurra.',
    },
    // Wall Push Ups
    402: {
      intro: 'A flexão para todos os dias: na parede.',
      steps: [
        'Fique a um braço de distância da parede e apoie as mãos nela, na altura do peito.',
        'Dobre os cotovelos e leve o peito na direção da parede.',
        'Empurre para voltar. Quanto mais longe os pés, mais difícil fica.',
      ],
      benefits: 'Fortalece o peito e os braços sem ir até o chão.',
    },
    // Knee Push Ups
    403: {
      intro: 'Uma flexão com menos peso nos braços.',
      steps: [
        'Ajoelhe e leve as mãos para a frente até ombros, quadris e joelhos formarem uma linha.',
        'Dobre os cotovelos e desça o peito.',
        'Empurre para subir sem dobrar os quadris.',
      ],
      benefits: 'O caminho da parede até a flexão completa.',
    },
    // Incline Push Ups
    404: {
      intro: 'Faça a flexão apoiando as mãos no assento de uma cadeira.',
      steps: [
        'Encoste uma cadeira na parede e apoie as mãos na frente do assento.',
        'Dê passos para trás até o corpo formar uma linha e desça o peito na direção da borda.',
        'Empurre para voltar.',
      ],
      benefits: 'Mais difícil que na parede, mais fácil que no chão.',
    },
    // Lying Chest Press
    405: {
      intro: 'Deite e empurre dois pesos na direção do teto.',
      steps: [
        'Deite de costas com os joelhos dobrados, os cotovelos no chão e os pesos acima deles.',
        'Empurre os pesos para cima até os braços ficarem retos.',
        'Desça até os cotovelos tocarem o chão com suavidade.',
      ],
      benefits: 'Fortalece o peito e os braços. O chão protege os ombros.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Com as costas no chão, desça um peso por trás da cabeça e traga de volta.',
      steps: [
        'Deite de costas com os joelhos dobrados e segure um peso leve acima do peito.',
        'Desça-o por trás da cabeça com os braços quase retos. As costas ficam no chão.',
        'Traga-o de volta acima do peito.',
      ],
      benefits: 'Fortalece e alonga o peito e os lados do corpo.',
    },
    // Seated Band Press
    407: {
      intro: 'Na cadeira, empurre um elástico para longe.',
      steps: [
        'Passe o elástico por trás do encosto da cadeira e segure uma ponta em cada mão.',
        'Empurre as mãos para a frente até os braços ficarem retos.',
        'Volte devagar, com os cotovelos ao lado do corpo.',
      ],
      benefits: 'Fortalece o peito sem sair da cadeira, também em cadeira de rodas.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Abra o peito depois de muito tempo com as costas curvadas.',
      steps: [
        'Sente na parte da frente da cadeira e leve os braços para trás.',
        'Junte as omoplatas e levante o peito.',
        'Respire fundo três vezes e solte.',
      ],
      benefits: 'Alonga o peito e dá espaço para a respiração.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Dê um passo longo e desça entre os pés.',
      steps: [
        'Fique em pé com as costas retas, ao lado de algo em que possa se segurar.',
        'Dê um passo à frente e dobre os dois joelhos. O joelho da frente fica acima do pé.',
        'Empurre para voltar e troque de perna.',
      ],
      benefits: 'Fortalece as pernas para escadas e terreno irregular.',
    },
    // Air Squats
    502: {
      intro: 'Sente em uma cadeira que não existe.',
      steps: [
        'Fique em pé com os pés na largura dos ombros.',
        'Leve os quadris para trás como se fosse sentar. Os calcanhares ficam no chão.',
        'Desça até onde for confortável e empurre para subir.',
      ],
      benefits: 'Fortalece as coxas e os quadris e facilita levantar.',
    },
    // Calf Raises
    503: {
      intro: 'Suba nas pontas dos pés e desça devagar.',
      steps: [
        'Fique em pé com as costas retas e uma mão em algo firme.',
        'Levante os calcanhares até ficar na parte da frente dos pés.',
        'Desça os calcanhares devagar.',
      ],
      benefits: 'Fortalece as panturrilhas, que dão firmeza e ajudam o sangue a subir.',
    },
    // Calf Raises with Band
    504: {
      intro: 'No chão, com as pernas esticadas, empurre um elástico com os pés.',
      steps: [
        'Sente no chão com as pernas esticadas e o elástico em volta da parte da frente dos pés.',
        'Segure as pontas e aponte os dedos dos pés para longe de você.',
        'Deixe-os voltar devagar.',
      ],
      benefits: 'Fortalece as panturrilhas sem ficar em pé.',
    },
    // Glute Bridges
    505: {
      intro: 'Deite e levante os quadris.',
      steps: [
        'Deite de costas, com os joelhos dobrados e os pés perto do bumbum.',
        'Empurre os pés contra o chão e levante os quadris até coxas e costas formarem uma linha.',
        'Mantenha por duas respirações e desça devagar.',
      ],
      benefits: 'Fortalece o bumbum e a parte de trás das coxas. Funciona também em uma cama firme.',
    },
    // Sit to Stand
    506: {
      intro: 'Levante de uma cadeira e sente de novo, devagar.',
      steps: [
        'Sente na parte da frente de uma cadeira firme, com os pés abaixo dos joelhos.',
        'Incline-se para a frente e levante. Use as mãos o quanto precisar.',
        'Sente devagar, sem cair.',
      ],
      benefits: 'Treina exatamente o que você precisa para levantar sem ajuda.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Na cadeira, estique uma perna à sua frente.',
      steps: [
        'Sente bem no fundo da cadeira, com as coxas apoiadas nela.',
        'Estique um joelho até a perna ficar reta, com os dedos do pé virados para você.',
        'Mantenha por duas respirações, desça o pé e troque de perna.',
      ],
      benefits: 'Fortalece as coxas, que guiam os joelhos.',
    },
    // Ankle Pumps
    508: {
      intro: 'Deite e mova os pés para cima e para baixo.',
      steps: [
        'Deite de costas com as pernas esticadas.',
        'Puxe os dedos dos pés para você.',
        'Aponte-os para longe. Continue por meio minuto.',
      ],
      benefits: 'Mantém os tornozelos em movimento e o sangue circulando nos dias de cama.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Deite de lado e levante a perna de cima.',
      steps: [
        'Deite de lado em uma linha, com a cabeça no braço de baixo.',
        'Levante um pouco a perna de cima, com os dedos do pé apontando para a frente.',
        'Desça devagar. Vire de lado depois de dez vezes.',
      ],
      benefits: 'Fortalece os lados dos quadris, que dão firmeza ao andar.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Fique atrás de uma cadeira e leve um calcanhar na direção do bumbum.',
      steps: [
        'Segure o encosto de uma cadeira firme com as duas mãos.',
        'Dobre um joelho e levante o calcanhar para trás. As coxas ficam lado a lado.',
        'Desça o pé devagar e troque de perna.',
      ],
      benefits: 'Fortalece a parte de trás das coxas e o equilíbrio.',
    },
    // Military Press
    601: {
      intro: 'Empurre dois pesos dos ombros até acima da cabeça.',
      steps: [
        'Fique em pé com firmeza, com um halter ao lado de cada ombro.',
        'Empurre os dois para cima até os braços ficarem retos. Mantenha a barriga firme.',
        'Desça devagar até os ombros.',
      ],
      benefits: 'Fortalece os ombros para pôr coisas em uma prateleira.',
    },
    // Lateral Raises
    602: {
      intro: 'Levante os braços para os lados, como asas.',
      steps: [
        'Fique em pé com um halter leve em cada mão.',
        'Levante os braços para os lados, não mais alto que os ombros.',
        'Desça devagar.',
      ],
      benefits: 'Fortalece os lados dos ombros.',
    },
    // Front Raises
    603: {
      intro: 'Levante os braços retos à sua frente.',
      steps: [
        'Fique em pé com um halter leve em cada mão na frente das coxas.',
        'Levante os braços para a frente até a altura dos ombros.',
        'Desça devagar, sem balançar.',
      ],
      benefits: 'Fortalece os ombros para alcançar coisas à frente.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'Na cadeira, empurre pesos leves para cima.',
      steps: [
        'Sente com as costas retas contra o encosto e os pesos na altura dos ombros.',
        'Empurre para cima até os braços ficarem quase retos.',
        'Desça devagar.',
      ],
      benefits: 'Fortalece os ombros com um assento firme.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Puxe os ombros até as orelhas e deixe-os cair.',
      steps: [
        'Fique em pé ou na cadeira, com os braços soltos.',
        'Puxe o ar e levante os dois ombros.',
        'Solte o ar e deixe-os descer, mais baixo que antes.',
      ],
      benefits: 'Solta os ombros tensos em qualquer lugar.',
    },
    // Neck Tilts
    606: {
      intro: 'Deixe a orelha descer na direção do ombro.',
      steps: [
        'Sente com as costas retas e deixe os ombros descerem.',
        'Incline a cabeça para um lado até sentir um leve puxão.',
        'Respire três vezes, volte ao meio e troque de lado.',
      ],
      benefits: 'Alonga um pescoço rígido.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Deixe os dedos subirem uma parede até onde o ombro permitir.',
      steps: [
        'Fique de frente para uma parede, com uma mão nela na altura do quadril.',
        'Suba com os dedos até sentir um leve puxão.',
        'Mantenha por três respirações e desça com os dedos.',
      ],
      benefits: 'Ajuda um ombro rígido a se mover com mais liberdade.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Deite e leve os braços acima da cabeça.',
      steps: [
        'Deite de costas com os joelhos dobrados e os braços ao lado do corpo.',
        'Levante os braços e leve-os para trás da cabeça, até onde for confortável.',
        'Traga-os de volta devagar.',
      ],
      benefits: 'Mantém os ombros em movimento, também na cama.',
    },
    // Burpees
    701: {
      intro: 'Da posição em pé até o chão e de volta com um salto.',
      steps: [
        'Agache e apoie as mãos no chão.',
        'Leve os pés para trás, com passos ou um salto, até a prancha alta.',
        'Traga os pés de volta até as mãos, levante e salte.',
      ],
      benefits: 'Acelera o coração em pouco tempo. Este é para quem tem prática.',
    },
    // Squat Jumps
    702: {
      intro: 'Salte a partir de um agachamento e caia com suavidade.',
      steps: [
        'Desça até o agachamento, com os calcanhares no chão.',
        'Salte e estique o corpo todo.',
        'Caia na parte da frente dos pés, com os joelhos um pouco dobrados.',
      ],
      benefits: 'Treina o coração e o impulso das pernas.',
    },
    // Jumping Jacks
    703: {
      intro: 'Salte e afaste os pés enquanto os braços sobem.',
      steps: [
        'Fique em pé com os pés juntos e os braços ao lado do corpo.',
        'Salte, afaste os pés e leve os braços para cima.',
        'Salte de volta. Dar um passo para um lado de cada vez é mais leve para as articulações.',
      ],
      benefits: 'Aquece você da cabeça aos pés.',
    },
    // Marching on the Spot
    704: {
      intro: 'Ande sem sair do lugar.',
      steps: [
        'Fique em pé com as costas retas, ao lado de algo em que possa se segurar.',
        'Levante um joelho e balance o braço do lado oposto.',
        'Troque de lado em um ritmo constante. Música ajuda.',
      ],
      benefits: 'Move o coração e as pernas com qualquer tempo.',
    },
    // Brisk Walking
    705: {
      intro: 'Ande tão rápido que ainda consiga falar, mas não cantar.',
      steps: [
        'Comece devagar por cinco minutos.',
        'Ande mais rápido e deixe os braços balançarem junto.',
        'Diminua o ritmo nos últimos cinco minutos.',
      ],
      benefits: 'Uma das formas mais simples de cuidar do coração.',
    },
    // Step Ups
    706: {
      intro: 'Suba um degrau, muitas vezes.',
      steps: [
        'Fique diante de um degrau baixo, perto de um corrimão. Apoie um pé inteiro nele.',
        'Empurre para subir e traga o outro pé.',
        'Desça primeiro com o mesmo pé e troque de lado depois de dez vezes.',
      ],
      benefits: 'Treina o coração e as pernas para escadas de verdade.',
    },
    // Seated Marching
    707: {
      intro: 'Marche na cadeira, com os braços também.',
      steps: [
        'Sente com as costas retas na parte da frente de uma cadeira firme.',
        'Levante um joelho e leve o braço do lado oposto para a frente.',
        'Troque de lado rápido por um minuto e descanse.',
      ],
      benefits: 'Acelera o coração sem ficar em pé.',
    },
    // Seated Boxing
    708: {
      intro: 'Lute boxe com o ar à sua frente.',
      steps: [
        'Sente com as costas retas e os punhos fechados na frente do queixo.',
        'Estique um braço para a frente, sem travar o cotovelo.',
        'Puxe de volta e dê um soco com o outro, cada vez mais rápido.',
      ],
      benefits: 'Treina o coração e os braços e alivia a tensão.',
    },
    // Mountain Climbers
    709: {
      intro: 'Corra com as mãos no chão.',
      steps: [
        'Fique em prancha alta.',
        'Leve um joelho na direção do peito.',
        'Troque de perna, primeiro devagar, depois como se corresse.',
      ],
      benefits: 'Treina o coração e o centro do corpo juntos.',
    },
    // Tree Pose
    801: {
      intro: 'Fique em uma perna só, como uma árvore.',
      steps: [
        'Fique perto de uma parede e olhe para um ponto.',
        'Apoie um pé na parte de dentro da outra perna, nunca no joelho.',
        'Junte as palmas acima da cabeça. Respire cinco vezes e troque de perna.',
      ],
      benefits: 'Treina o equilíbrio e a calma.',
    },
    // Warrior Pose
    802: {
      intro: 'Fique em pé, com as pernas afastadas e firmes e os braços esticados para os lados.',
      steps: [
        'Fique em pé com os pés bem afastados e vire um deles para fora.',
        'Dobre esse joelho até ficar acima do tornozelo. Estique os braços para os lados.',
        'Olhe por cima da mão por cinco respirações e troque de lado.',
      ],
      benefits: 'Fortalece as pernas e abre os quadris.',
    },
    // Downward Dog
    803: {
      intro: 'Empurre os quadris para cima até parecer uma tenda.',
      steps: [
        'Fique de quatro e apoie as pontas dos pés.',
        'Levante os joelhos e empurre os quadris para cima e para trás.',
        'Mantenha os joelhos um pouco dobrados e respire cinco vezes.',
      ],
      benefits: 'Alonga toda a parte de trás do corpo.',
    },
    // Child’s Pose
    804: {
      intro: 'Dobre o corpo, fique pequeno e descanse.',
      steps: [
        'Fique de quatro.',
        'Desça para trás sobre os calcanhares e apoie a testa, em uma almofada se quiser.',
        'Estique os braços para a frente e leve a respiração até as costas.',
      ],
      benefits: 'Deixa as costas e a mente descansarem.',
    },
    // Cobra
    805: {
      intro: 'Deite de bruços e levante o peito como uma cobra.',
      steps: [
        'Deite de bruços, com as mãos abaixo dos ombros.',
        'Levante o peito com a força das costas e ajude um pouco com as mãos.',
        'Mantenha os ombros baixos, respire três vezes e deite.',
      ],
      benefits: 'Alonga a parte da frente do corpo e fortalece as costas.',
    },
    // Seated Forward Bend
    806: {
      intro: 'No chão, com as pernas esticadas, incline-se sobre elas.',
      steps: [
        'Sente no chão com as pernas esticadas, com os joelhos um pouco dobrados se quiser.',
        'Puxe o ar e cresça para cima.',
        'Solte o ar e incline-se para a frente a partir dos quadris. Fique por cinco respirações.',
      ],
      benefits: 'Alonga as costas e as pernas e acalma no fim do dia.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Uma saudação ao sol na cadeira.',
      steps: [
        'Sente com os pés apoiados e puxe o ar enquanto levanta os braços.',
        'Solte o ar e dobre-se para a frente sobre as coxas.',
        'Suba devagar, com a cabeça por último.',
      ],
      benefits: 'Alonga as costas sem sair da cadeira.',
    },
    // Legs up the Wall
    808: {
      intro: 'Deite e deixe uma parede segurar suas pernas.',
      steps: [
        'Sente de lado, bem perto de uma parede.',
        'Deite para trás enquanto leva as pernas para cima, contra a parede.',
        'Fique por alguns minutos. Vire de lado antes de levantar.',
      ],
      benefits: 'Descansa pernas cansadas.',
    },
    // Oblique Twists
    901: {
      intro: 'No chão, incline-se para trás e gire de um lado para o outro.',
      steps: [
        'Sente com os joelhos dobrados e os calcanhares no chão e incline-se para trás com as costas longas.',
        'Gire o peito para um lado e leve as duas mãos para o lado do quadril.',
        'Gire para o outro lado, devagar.',
      ],
      benefits: 'Treina os lados da barriga.',
    },
    // Seated Side Bends
    902: {
      intro: 'Incline-se para o lado com um braço acima da cabeça.',
      steps: [
        'Sente com os dois pés apoiados e segure o assento com uma mão.',
        'Levante o outro braço e incline-se para o lado da mão que segura o assento.',
        'Respire três vezes para o lado que está longo e troque.',
      ],
      benefits: 'Deixa os lados do corpo e as costelas mais flexíveis.',
    },
    // Side Plank
    903: {
      intro: 'Sustente o corpo em um antebraço.',
      steps: [
        'Deite de lado, com o cotovelo abaixo do ombro.',
        'Levante os quadris até o corpo formar uma linha. Com os joelhos dobrados, fica mais fácil.',
        'Mantenha por 10 a 20 segundos e vire de lado.',
      ],
      benefits: 'Treina os lados do corpo, que dão firmeza às costas.',
    },
    // Standing Side Bends
    904: {
      intro: 'Leve o braço acima da cabeça e incline-se para o lado.',
      steps: [
        'Fique em pé com os pés na largura dos quadris.',
        'Levante um braço e incline-se para o outro lado, sem ir para a frente.',
        'Suba devagar e troque.',
      ],
      benefits: 'Alonga os lados do corpo depois de muito tempo na cadeira.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Alongue a parte de trás de uma perna sem sair da cadeira.',
      steps: [
        'Sente na parte da frente de uma cadeira firme e apoie um calcanhar à sua frente.',
        'Incline-se para a frente a partir dos quadris, com as costas longas.',
        'Fique por cinco respirações e troque de perna.',
      ],
      benefits: 'Facilita alcançar os sapatos.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Empurre uma parede com uma perna bem atrás de você.',
      steps: [
        'Fique diante de uma parede e apoie as mãos nela.',
        'Leve um pé um passo longo para trás e pressione o calcanhar contra o chão.',
        'Fique por cinco respirações e troque de perna.',
      ],
      benefits: 'Alonga panturrilhas tensas de tanto andar.',
    },
    // Knee Hugs
    907: {
      intro: 'Deite e abrace os joelhos junto ao peito.',
      steps: [
        'Deite de costas com os joelhos dobrados.',
        'Segure os joelhos, um depois do outro, e traga-os para você.',
        'Balance um pouco de um lado para o outro e respire.',
      ],
      benefits: 'Alivia uma lombar cansada, também na cama.',
    },
    // Full Body Stretch
    908: {
      intro: 'Estique o corpo o máximo que puder antes de levantar.',
      steps: [
        'Deite de costas com as pernas esticadas.',
        'Leve os braços acima da cabeça e aponte os dedos dos pés.',
        'Cresça nas duas direções por três respirações e depois solte.',
      ],
      benefits: 'Um bom primeiro movimento do dia.',
    },
  },
};

export default texts;
