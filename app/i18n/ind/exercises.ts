import type { ExerciseTexts } from '../exercises';

const texts: ExerciseTexts = {
  /** What is needed for them. */
  equipment: {
    mat: 'Matras',
    matOrBed: 'Matras atau tempat tidur',
    chair: 'Kursi',
    support: 'Pegangan yang kokoh',
    wall: 'Dinding',
    step: 'Anak tangga',
    dumbbells: 'Dumbel',
    band: 'Pita elastis',
  },
  /** When to stop. */
  stops: {
    back: 'Berhentilah kalau punggungmu sakit, atau kalau nyeri atau kesemutan menjalar ke lengan atau kaki.',
    joint:
      'Berhentilah kalau sendi terasa sakit. Otot boleh terasa lelah, tetapi tidak boleh ada rasa menusuk.',
    balance: 'Berhentilah kalau kamu pusing atau goyah, atau kalau sendi terasa sakit.',
    dizzy: 'Berhentilah kalau kamu pusing, kepalamu berdenyut, atau punggungmu sakit.',
    neck: 'Berhentilah kalau terasa sakit, kalau kamu pusing, atau kalau lenganmu kesemutan.',
    calf: 'Jangan mulai kalau satu betis bengkak, hangat, atau nyeri: periksakan ke dokter hari itu juga.',
    effort:
      'Segera berhenti kalau dadamu sakit atau terasa sesak, kamu pusing, atau sulit bernapas. Kalau tidak hilang dalam beberapa menit, minta pertolongan medis darurat.',
  },
  muscles: {
    Abductors: 'Otot luar pinggul',
    Abs: 'Perut',
    Biceps: 'Bisep',
    Calves: 'Betis',
    Cardio: 'Kardio',
    Chest: 'Dada',
    Core: 'Otot inti',
    Forearms: 'Lengan bawah',
    'Full Body': 'Seluruh tubuh',
    Glutes: 'Bokong',
    Hamstrings: 'Paha belakang',
    Hips: 'Pinggul',
    Knees: 'Lutut',
    Lats: 'Punggung samping',
    Legs: 'Kaki',
    'Lower Back': 'Punggung bawah',
    Neck: 'Leher',
    Obliques: 'Perut samping',
    Quads: 'Paha depan',
    Rhomboids: 'Otot antarbelikat',
    'Rotator Cuff': 'Otot rotator bahu',
    Shoulders: 'Bahu',
    Spine: 'Tulang belakang',
    Stretching: 'Peregangan',
    Traps: 'Otot trapezius',
    Triceps: 'Trisep',
    'Upper Back': 'Punggung atas',
    Waist: 'Pinggang',
    Wrist: 'Pergelangan tangan',
    Yoga: 'Yoga',
  },
  exercises: {
    // Planks
    101: {
      intro: 'Tahan tubuh dalam satu garis lurus di atas lengan bawah.',
      steps: [
        'Merangkaklah, lalu letakkan lengan bawah di lantai, siku di bawah bahu.',
        'Mundurkan kaki dan angkat lutut. Kepala, bokong, dan tumit membentuk satu garis.',
        'Terus bernapas selama 10 sampai 30 detik, lalu turunkan lutut.',
      ],
      benefits: 'Melatih otot yang menopang bagian tengah tubuh, yang membantumu berdiri dan membawa barang.',
    },
    // Bicycle Crunches
    102: {
      intro: 'Kayuh di udara sementara bahu tetap terangkat dari lantai.',
      steps: [
        'Berbaring telentang, ujung jari di telinga, dan angkat bahu sedikit.',
        'Tarik satu lutut ke arahmu dan luruskan kaki yang lain.',
        'Ganti kaki perlahan, seperti mengayuh sepeda. Jangan menarik leher.',
      ],
      benefits: 'Melatih perut dan otot yang mengangkat kaki.',
    },
    // Crunches
    103: {
      intro: 'Angkat bahu dari lantai, tidak lebih dari itu.',
      steps: [
        'Berbaring telentang dengan lutut ditekuk dan telapak kaki di lantai.',
        'Embuskan napas, angkat kepala dan bahu, tangan meraih ke arah lutut.',
        'Turunkan perlahan sambil menarik napas.',
      ],
      benefits: 'Melatih bagian depan perut.',
    },
    // Dead Bug
    104: {
      intro: 'Berbaring seperti kumbang dan luruskan satu lengan dan kaki di sisi lain.',
      steps: [
        'Berbaring telentang, lengan ke atas, lutut di atas pinggul.',
        'Turunkan satu lengan ke belakang kepala dan luruskan kaki di sisi berlawanan. Punggung tetap di lantai.',
        'Kembali dan ganti sisi.',
      ],
      benefits: 'Melatih perut menjaga punggung tetap stabil saat lengan dan kaki bergerak.',
    },
    // Toe Taps
    105: {
      intro: 'Sambil berbaring, sentuhkan kaki ke lantai bergantian.',
      steps: [
        'Berbaring telentang, lutut di atas pinggul, tulang kering sejajar lantai.',
        'Turunkan satu kaki sampai jarinya menyentuh lantai. Lutut tetap ditekuk.',
        'Angkat lagi, lalu sentuhkan kaki yang lain.',
      ],
      benefits: 'Awal yang ringan untuk perut yang sudah lama tidak dilatih.',
    },
    // Heel Slides
    106: {
      intro: 'Geser satu tumit menjauh lalu kembali. Bisa juga di tempat tidur.',
      steps: [
        'Berbaring telentang dengan kedua lutut ditekuk.',
        'Tarik perut ke dalam dan geser satu tumit menjauh sampai kaki lurus.',
        'Geser kembali perlahan dan ganti kaki.',
      ],
      benefits: 'Menjaga lutut dan pinggul tetap bergerak dan mengaktifkan perut di hari-hari berbaring.',
    },
    // Seated Knee Lifts
    107: {
      intro: 'Angkat lutut bergantian sambil duduk.',
      steps: [
        'Duduk tegak di bagian depan kursi yang kokoh dan pegang sisinya.',
        'Angkat satu lutut setinggi yang nyaman, tanpa condong ke belakang.',
        'Turunkan kaki dengan lembut dan angkat lutut yang lain.',
      ],
      benefits: 'Melatih perut dan pinggul untuk tangga dan trotoar.',
    },
    // Seated Lean Backs
    108: {
      intro: 'Condong ke belakang tanpa menyentuh sandaran, lalu tegak lagi.',
      steps: [
        'Duduk di bagian depan kursi yang kokoh, telapak kaki rata, lengan bersilang.',
        'Condong sedikit ke belakang dengan punggung lurus sampai perut harus bekerja.',
        'Tahan selama dua napas dan tegak perlahan.',
      ],
      benefits: 'Melatih perut tanpa berbaring.',
    },
    // Biceps Hammer curl with dumbbell
    201: {
      intro: 'Tekuk siku dengan ibu jari di atas, seperti memegang palu.',
      steps: [
        'Berdiri dengan dumbel di setiap tangan, telapak tangan berhadapan.',
        'Tekuk siku dan angkat beban ke bahu. Lengan atas tetap diam.',
        'Turunkan perlahan.',
      ],
      benefits: 'Menguatkan lengan atas dan bawah untuk mengangkat tas dan membuka stoples.',
    },
    // Biceps Curl Reverse with Dumbbells
    202: {
      intro: 'Angkat beban dengan punggung tangan di atas.',
      steps: [
        'Berdiri dengan dumbel ringan di setiap tangan, telapak menghadap paha.',
        'Tekuk siku dengan punggung tangan menghadap ke atas dan pergelangan lurus.',
        'Turunkan beban perlahan.',
      ],
      benefits: 'Menguatkan lengan bawah, sehingga genggaman lebih kokoh.',
    },
    // Seated Biceps Curls
    203: {
      intro: 'Angkat beban bagi yang lebih suka duduk. Botol air kecil juga bisa.',
      steps: [
        'Duduk tegak dengan beban di setiap tangan, lengan menggantung di samping tubuh.',
        'Tekuk siku dan bawa beban ke arah bahu.',
        'Turunkan perlahan dan jaga punggung tetap lurus.',
      ],
      benefits: 'Menguatkan lengan sementara kursi menjaga keseimbanganmu.',
    },
    // Tricep Dips using Body Weight
    204: {
      intro: 'Turunkan dan angkat tubuh dengan tangan di kursi.',
      steps: [
        'Rapatkan kursi yang kokoh ke dinding. Pegang tepi depannya dan geser bokong ke luar kursi.',
        'Tekuk siku lurus ke belakang dan turun sedikit.',
        'Dorong tubuh ke atas lagi. Dengan lutut ditekuk lebih mudah.',
      ],
      benefits: 'Menguatkan bagian belakang lengan, yang mendorongmu bangun dari kursi.',
    },
    // Triceps Kickbacks
    205: {
      intro: 'Condong ke depan dan luruskan lengan ke belakang.',
      steps: [
        'Condong ke depan dengan punggung rata, siku ditekuk di samping tubuh.',
        'Luruskan siku sampai lengan mengarah ke belakang.',
        'Tekuk perlahan. Lengan atas tetap di tempatnya.',
      ],
      benefits: 'Menguatkan bagian belakang lengan atas.',
    },
    // Overhead Triceps Extensions
    206: {
      intro: 'Turunkan beban ke belakang kepala dan angkat lagi.',
      steps: [
        'Berdiri kokoh dan pegang satu dumbel ringan dengan kedua tangan di atas kepala.',
        'Tekuk siku dan biarkan beban turun ke belakang kepala.',
        'Luruskan lengan ke atas lagi.',
      ],
      benefits: 'Menguatkan lengan untuk meraih rak.',
    },
    // Wrist Curls
    207: {
      intro: 'Hanya tangan yang bergerak, sementara lengan bawah bertumpu di paha.',
      steps: [
        'Duduk dan letakkan lengan bawah di paha, telapak ke atas, tangan melewati lutut.',
        'Biarkan beban turun, lalu tekuk tangan ke atas.',
        'Turunkan perlahan. Mulai dengan beban yang sangat ringan.',
      ],
      benefits: 'Menguatkan pergelangan tangan dan genggaman.',
    },
    // Band Curls
    208: {
      intro: 'Injak pita dan tarik ujungnya ke atas.',
      steps: [
        'Berdiri di bagian tengah pita dan pegang satu ujung di setiap tangan.',
        'Tekuk siku dan tarik tangan ke bahu.',
        'Biarkan pita memendek perlahan. Periksa dulu apakah ada robekan.',
      ],
      benefits: 'Menguatkan lengan dengan alat yang muat di tas apa pun.',
    },
    // Renegade Rows
    301: {
      intro: 'Tarik satu beban ke atas sambil menahan posisi plank tinggi.',
      steps: [
        'Tahan plank tinggi dengan tangan di atas dua dumbel yang tidak bisa menggelinding, kaki terbuka lebar.',
        'Tarik satu siku ke atas di sepanjang rusuk. Pinggul tetap rata.',
        'Letakkan beban pelan-pelan dan ganti sisi.',
      ],
      benefits: 'Melatih punggung dan perut bersamaan. Ini untuk yang sudah terlatih.',
    },
    // Dumbbell dead lifts
    302: {
      intro: 'Angkat beban dengan punggung lurus, memakai pinggul.',
      steps: [
        'Berdiri dengan dumbel di setiap tangan di depan paha.',
        'Dorong pinggul ke belakang dan biarkan beban meluncur di sepanjang kaki. Punggung tetap rata.',
        'Tekan kaki ke lantai dan berdiri tegak.',
      ],
      benefits: 'Melatih cara mengangkat kotak tanpa menyakiti punggung.',
    },
    // Band Pull-Aparts
    303: {
      intro: 'Rentangkan pita di depan tubuh.',
      steps: [
        'Pegang pita di depan tubuh setinggi bahu, lengan hampir lurus.',
        'Jauhkan kedua tangan sampai pita menyentuh tubuh.',
        'Kembali perlahan. Bahu tetap rendah.',
      ],
      benefits: 'Baik setelah seharian di depan layar: melatih otot yang menegakkan tubuh.',
    },
    // Bird Dog
    304: {
      intro: 'Sambil merangkak, luruskan satu lengan dan kaki di sisi berlawanan.',
      steps: [
        'Merangkaklah, tangan di bawah bahu, lutut di bawah pinggul.',
        'Luruskan satu lengan ke depan dan kaki di sisi berlawanan ke belakang, setinggi punggung.',
        'Tahan selama dua napas dan ganti sisi.',
      ],
      benefits: 'Melatih punggung yang stabil dan keseimbangan.',
    },
    // Cat and Cow
    305: {
      intro: 'Lengkungkan punggung ke atas, lalu turunkan, mengikuti napas.',
      steps: [
        'Merangkaklah.',
        'Embuskan napas, lengkungkan punggung ke atas seperti kucing, dan biarkan kepala menggantung.',
        'Tarik napas, turunkan perut, dan lihat ke depan.',
      ],
      benefits: 'Melemaskan punggung yang kaku, misalnya di pagi hari.',
    },
    // Bent-Over Rows
    306: {
      intro: 'Condong ke depan dan tarik beban ke rusuk.',
      steps: [
        'Condong ke depan dengan punggung rata dan lutut lentur, lengan menggantung.',
        'Tarik siku ke atas dan ke belakang sampai tangan mencapai rusuk.',
        'Turunkan beban perlahan.',
      ],
      benefits: 'Menguatkan punggung untuk menarik, membawa barang, dan postur yang baik.',
    },
    // Back Raises Lying Down
    307: {
      intro: 'Berbaring telungkup dan angkat dada selebar telapak tangan.',
      steps: [
        'Berbaring telungkup, lengan di samping tubuh, dahi di lantai.',
        'Angkat kepala dan dada sedikit, dan lihat ke lantai.',
        'Tahan selama satu napas dan turunkan dengan lembut.',
      ],
      benefits: 'Menguatkan otot di sepanjang tulang belakang.',
    },
    // Seated Band Rows
    308: {
      intro: 'Duduk dan tarik pita ke arahmu, seperti mendayung.',
      steps: [
        'Duduk tegak. Ikat pita pada sesuatu yang kokoh di depanmu, misalnya gagang pintu yang tertutup.',
        'Tarik siku ke belakang dekat tubuh.',
        'Luruskan lengan lagi perlahan.',
      ],
      benefits: 'Menguatkan punggung dan membuka bahu, juga dari kursi roda.',
    },
    // Seated Cat and Cow
    309: {
      intro: 'Lengkungkan dan regangkan punggung tanpa meninggalkan kursi.',
      steps: [
        'Duduk dengan tangan di lutut.',
        'Embuskan napas dan lengkungkan punggung, dagu ke arah dada.',
        'Tarik napas, angkat dada, dan lihat sedikit ke atas.',
      ],
      benefits: 'Melemaskan punggung saat duduk berjam-jam.',
    },
    // Push Ups
    401: {
      intro: 'Turunkan seluruh tubuh ke arah lantai dan dorong ke atas lagi.',
      steps: [
        'Tahan plank tinggi, tangan sedikit lebih lebar dari bahu.',
        'Tekuk siku dan turunkan tubuh dalam satu garis lurus.',
        'Dorong lantai sampai lengan lurus.',
      ],
      benefits: 'Menguatkan dada dan lengan untuk semua yang kamu dorong.',
    },
    // Wall Push Ups
    402: {
      intro: 'Push-up untuk setiap hari: di dinding.',
      steps: [
        'Berdiri sejauh lengan dari dinding dan letakkan tangan di dinding setinggi dada.',
        'Tekuk siku dan dekatkan dada ke dinding.',
        'Dorong tubuh kembali. Makin jauh kakimu, makin berat.',
      ],
      benefits: 'Menguatkan dada dan lengan tanpa turun ke lantai.',
    },
    // Knee Push Ups
    403: {
      intro: 'Push-up dengan beban lebih ringan pada lengan.',
      steps: [
        'Berlutut dan majukan tangan sampai bahu, pinggul, dan lutut membentuk satu garis.',
        'Tekuk siku dan turunkan dada.',
        'Dorong tubuh ke atas tanpa menekuk pinggul.',
      ],
      benefits: 'Jalan dari push-up di dinding ke push-up penuh.',
    },
    // Incline Push Ups
    404: {
      intro: 'Push-up dari dudukan kursi.',
      steps: [
        'Rapatkan kursi ke dinding dan letakkan tanganmu di bagian depan dudukannya.',
        'Mundur sampai tubuh membentuk satu garis, lalu turunkan dada ke arah tepi kursi.',
        'Dorong tubuh kembali ke atas.',
      ],
      benefits: 'Lebih berat dari dinding, lebih ringan dari lantai.',
    },
    // Lying Chest Press
    405: {
      intro: 'Berbaring dan dorong dua beban ke arah langit-langit.',
      steps: [
        'Berbaring telentang dengan lutut ditekuk, siku di lantai, beban di atasnya.',
        'Dorong beban ke atas sampai lengan lurus.',
        'Turunkan sampai siku menyentuh lantai dengan lembut.',
      ],
      benefits: 'Menguatkan dada dan lengan. Lantai menjaga bahumu tetap aman.',
    },
    // Dumbbell Pullovers
    406: {
      intro: 'Sambil berbaring, turunkan beban ke belakang kepala dan bawa kembali.',
      steps: [
        'Berbaring telentang dengan lutut ditekuk dan pegang satu beban ringan di atas dada.',
        'Turunkan ke belakang kepala dengan lengan hampir lurus. Punggung tetap di lantai.',
        'Bawa kembali ke atas dada.',
      ],
      benefits: 'Menguatkan dan meregangkan dada dan sisi tubuh.',
    },
    // Seated Band Press
    407: {
      intro: 'Duduk dan dorong pita menjauh.',
      steps: [
        'Lingkarkan pita di belakang sandaran kursi dan pegang satu ujung di setiap tangan.',
        'Dorong tangan ke depan sampai lengan lurus.',
        'Kembali perlahan, siku di samping tubuh.',
      ],
      benefits: 'Menguatkan dada sambil duduk, juga di kursi roda.',
    },
    // Seated Chest Opener
    408: {
      intro: 'Buka dada setelah lama duduk membungkuk.',
      steps: [
        'Duduk di bagian depan kursi dan bawa lengan ke belakang tubuh.',
        'Rapatkan tulang belikat dan angkat dada.',
        'Tarik napas dalam tiga kali, lalu lepaskan.',
      ],
      benefits: 'Meregangkan dada dan memberi ruang untuk napas.',
    },
    // Bodyweight Lunges
    501: {
      intro: 'Melangkah panjang dan turun di antara kedua kaki.',
      steps: [
        'Berdiri tegak, di dekat sesuatu yang bisa dipegang.',
        'Melangkah ke depan dan tekuk kedua lutut. Lutut depan tetap di atas telapak kaki.',
        'Dorong tubuh kembali dan ganti kaki.',
      ],
      benefits: 'Menguatkan kaki untuk tangga dan jalan tidak rata.',
    },
    // Air Squats
    502: {
      intro: 'Duduklah di kursi yang tidak ada.',
      steps: [
        'Berdiri dengan kaki selebar bahu.',
        'Dorong pinggul ke belakang seperti mau duduk. Tumit tetap di lantai.',
        'Turun serendah yang nyaman, lalu dorong tubuh ke atas.',
      ],
      benefits: 'Menguatkan paha dan pinggul, dan memudahkan bangun.',
    },
    // Calf Raises
    503: {
      intro: 'Berjinjit dan turun perlahan.',
      steps: [
        'Berdiri tegak dengan satu tangan pada sesuatu yang kokoh.',
        'Angkat tumit sampai berdiri di bantalan depan telapak kaki.',
        'Turunkan tumit perlahan.',
      ],
      benefits: 'Menguatkan betis, yang menstabilkan tubuh dan membantu darah naik kembali.',
    },
    // Calf Raises with Band
    504: {
      intro: 'Duduk dengan kaki lurus dan dorong pita dengan telapak kaki.',
      steps: [
        'Duduk di lantai, kaki lurus, pita melingkari bantalan depan telapak kaki.',
        'Pegang ujungnya dan arahkan jari kaki menjauh darimu.',
        'Biarkan kembali perlahan.',
      ],
      benefits: 'Menguatkan betis tanpa berdiri.',
    },
    // Glute Bridges
    505: {
      intro: 'Berbaring dan angkat pinggul.',
      steps: [
        'Berbaring telentang, lutut ditekuk, telapak kaki dekat bokong.',
        'Tekan kaki ke bawah dan angkat pinggul sampai paha dan punggung membentuk satu garis.',
        'Tahan selama dua napas dan turunkan perlahan.',
      ],
      benefits: 'Menguatkan bokong dan paha belakang. Bisa juga di tempat tidur yang keras.',
    },
    // Sit to Stand
    506: {
      intro: 'Bangun dari kursi dan duduk lagi, perlahan.',
      steps: [
        'Duduk di bagian depan kursi yang kokoh, telapak kaki di bawah lutut.',
        'Condong ke depan dan berdiri. Pakai tangan sebanyak yang perlu.',
        'Duduk perlahan, tanpa menjatuhkan diri.',
      ],
      benefits: 'Melatih persis yang kamu perlukan untuk bangun sendiri.',
    },
    // Seated Leg Extensions
    507: {
      intro: 'Luruskan satu kaki di depan tubuh sambil duduk.',
      steps: [
        'Duduk mundur sampai ke sandaran kursi, paha bertumpu di dudukannya.',
        'Luruskan satu lutut sampai kaki lurus, jari kaki ke arahmu.',
        'Tahan selama dua napas, turunkan kaki, dan ganti kaki.',
      ],
      benefits: 'Menguatkan paha, yang mengarahkan lutut.',
    },
    // Ankle Pumps
    508: {
      intro: 'Gerakkan telapak kaki naik turun sambil berbaring.',
      steps: [
        'Berbaring telentang dengan kaki lurus.',
        'Tarik jari kaki ke arahmu.',
        'Arahkan menjauh darimu. Lanjutkan selama setengah menit.',
      ],
      benefits: 'Menjaga pergelangan kaki tetap bergerak dan darah mengalir di hari-hari berbaring.',
    },
    // Side-Lying Leg Lifts
    509: {
      intro: 'Berbaring miring dan angkat kaki atas.',
      steps: [
        'Berbaring miring dalam satu garis, kepala di atas lengan yang di bawah.',
        'Angkat kaki atas sedikit, jari kaki mengarah ke depan.',
        'Turunkan perlahan. Balik badan setelah sepuluh kali.',
      ],
      benefits: 'Menguatkan sisi pinggul, yang menstabilkanmu saat berjalan.',
    },
    // Standing Heel Lifts
    510: {
      intro: 'Berdiri di belakang kursi dan bawa satu tumit ke arah bokong.',
      steps: [
        'Pegang sandaran kursi yang kokoh dengan kedua tangan.',
        'Tekuk satu lutut dan angkat tumit ke belakang. Kedua paha tetap berdampingan.',
        'Turunkan kaki perlahan dan ganti kaki.',
      ],
      benefits: 'Menguatkan paha belakang dan melatih keseimbangan.',
    },
    // Military Press
    601: {
      intro: 'Dorong dua beban dari bahu ke atas kepala.',
      steps: [
        'Berdiri kokoh, satu dumbel di samping setiap bahu.',
        'Dorong keduanya ke atas sampai lengan lurus. Jaga perut tetap kencang.',
        'Turunkan perlahan ke bahu.',
      ],
      benefits: 'Menguatkan bahu untuk mengangkat barang ke rak.',
    },
    // Lateral Raises
    602: {
      intro: 'Angkat lengan ke samping, seperti sayap.',
      steps: [
        'Berdiri dengan dumbel ringan di setiap tangan.',
        'Angkat lengan ke samping, tidak lebih tinggi dari bahu.',
        'Turunkan perlahan.',
      ],
      benefits: 'Menguatkan sisi bahu.',
    },
    // Front Raises
    603: {
      intro: 'Angkat lengan lurus ke depan.',
      steps: [
        'Berdiri dengan dumbel ringan di setiap tangan di depan paha.',
        'Angkat lengan ke depan setinggi bahu.',
        'Turunkan perlahan, tanpa mengayun.',
      ],
      benefits: 'Menguatkan bahu untuk meraih ke depan.',
    },
    // Seated Shoulder Press
    604: {
      intro: 'Dorong beban ringan ke atas sambil duduk.',
      steps: [
        'Duduk tegak, punggung di sandaran, beban di dekat bahu.',
        'Dorong ke atas sampai lengan hampir lurus.',
        'Turunkan perlahan.',
      ],
      benefits: 'Menguatkan bahu dengan duduk yang kokoh.',
    },
    // Shoulder Shrugs
    605: {
      intro: 'Tarik bahu ke telinga dan biarkan jatuh.',
      steps: [
        'Berdiri atau duduk, lengan menggantung lemas.',
        'Tarik napas dan angkat kedua bahu.',
        'Embuskan napas dan turunkan bahu, lebih rendah dari sebelumnya.',
      ],
      benefits: 'Melemaskan bahu yang tegang di mana saja.',
    },
    // Neck Tilts
    606: {
      intro: 'Turunkan telinga ke arah bahu.',
      steps: [
        'Duduk tegak dan turunkan bahu.',
        'Miringkan kepala ke satu sisi sampai terasa tarikan lembut.',
        'Bernapas tiga kali, kembali ke tengah, dan ganti sisi.',
      ],
      benefits: 'Meregangkan leher yang kaku.',
    },
    // Finger Walk up the Wall
    607: {
      intro: 'Biarkan jarimu memanjat dinding setinggi yang diizinkan bahu.',
      steps: [
        'Berdiri menghadap dinding dengan satu tangan di dinding setinggi pinggul.',
        'Rambatkan jari ke atas sampai terasa tarikan lembut.',
        'Tahan selama tiga napas dan rambatkan turun lagi.',
      ],
      benefits: 'Membantu bahu yang kaku bergerak lebih bebas.',
    },
    // Lying Arm Raises
    608: {
      intro: 'Berbaring dan bawa lengan ke atas kepala.',
      steps: [
        'Berbaring telentang dengan lutut ditekuk, lengan di samping tubuh.',
        'Angkat lengan dan bawa ke belakang melewati kepala, sejauh yang nyaman.',
        'Bawa kembali perlahan.',
      ],
      benefits: 'Menjaga bahu tetap bergerak, juga di tempat tidur.',
    },
    // Burpees
    701: {
      intro: 'Dari berdiri ke lantai, lalu melompat.',
      steps: [
        'Jongkok dan letakkan tangan di lantai.',
        'Langkahkan atau lompatkan kaki ke belakang ke posisi plank tinggi.',
        'Bawa kaki kembali ke dekat tangan, berdiri, dan lompat.',
      ],
      benefits: 'Memacu jantung dalam waktu singkat. Ini untuk yang sudah terlatih.',
    },
    // Squat Jumps
    702: {
      intro: 'Lompat dari posisi squat dan mendarat dengan lembut.',
      steps: [
        'Turun ke posisi squat, tumit di lantai.',
        'Lompat dan luruskan seluruh tubuh.',
        'Mendarat di bantalan depan telapak kaki dengan lutut lentur.',
      ],
      benefits: 'Melatih jantung dan daya pegas kaki.',
    },
    // Jumping Jacks
    703: {
      intro: 'Lompat membuka kaki sambil lengan terangkat.',
      steps: [
        'Berdiri dengan kaki rapat, lengan di samping tubuh.',
        'Lompat membuka kaki dan ayunkan lengan ke atas.',
        'Lompat kembali. Melangkah ke satu sisi bergantian lebih ringan untuk sendi.',
      ],
      benefits: 'Menghangatkan tubuh dari kepala sampai kaki.',
    },
    // Marching on the Spot
    704: {
      intro: 'Berjalan tanpa pergi ke mana-mana.',
      steps: [
        'Berdiri tegak, di dekat sesuatu yang bisa dipegang.',
        'Angkat satu lutut dan ayunkan lengan di sisi berlawanan.',
        'Ganti sisi dengan irama yang tetap. Musik membantu.',
      ],
      benefits: 'Menggerakkan jantung dan kaki dalam cuaca apa pun.',
    },
    // Brisk Walking
    705: {
      intro: 'Berjalan secepat kamu masih bisa bicara, tetapi tidak bisa bernyanyi.',
      steps: [
        'Mulai perlahan selama lima menit.',
        'Berjalan lebih cepat dan biarkan lengan ikut berayun.',
        'Pelankan langkah di lima menit terakhir.',
      ],
      benefits: 'Salah satu cara paling sederhana untuk menjaga jantung.',
    },
    // Step Ups
    706: {
      intro: 'Naiki satu anak tangga, berulang kali.',
      steps: [
        'Berdiri di depan anak tangga rendah, dekat pegangan. Letakkan satu telapak kaki penuh di atasnya.',
        'Dorong tubuh ke atas dan bawa kaki yang lain.',
        'Turun dengan kaki yang sama dulu dan ganti sisi setelah sepuluh kali.',
      ],
      benefits: 'Melatih jantung dan kaki untuk tangga sungguhan.',
    },
    // Seated Marching
    707: {
      intro: 'Berbaris sambil duduk, lengan ikut bergerak.',
      steps: [
        'Duduk tegak di bagian depan kursi yang kokoh.',
        'Angkat satu lutut dan ayunkan lengan di sisi berlawanan ke depan.',
        'Ganti sisi dengan cepat selama satu menit, lalu istirahat.',
      ],
      benefits: 'Memacu jantung tanpa berdiri.',
    },
    // Seated Boxing
    708: {
      intro: 'Tinju udara di depanmu.',
      steps: [
        'Duduk tegak, kepalan di depan dagu.',
        'Luruskan satu lengan ke depan, tanpa mengunci siku.',
        'Tarik kembali dan tinju dengan tangan yang lain, makin cepat.',
      ],
      benefits: 'Melatih jantung dan lengan, dan melepas rasa kesal.',
    },
    // Mountain Climbers
    709: {
      intro: 'Berlari dengan tangan di lantai.',
      steps: [
        'Tahan plank tinggi.',
        'Bawa satu lutut ke arah dada.',
        'Ganti kaki, mula-mula perlahan, lalu seperti berlari.',
      ],
      benefits: 'Melatih jantung dan bagian tengah tubuh bersamaan.',
    },
    // Tree Pose
    801: {
      intro: 'Berdiri dengan satu kaki seperti pohon.',
      steps: [
        'Berdiri di dekat dinding dan lihat ke satu titik.',
        'Letakkan satu telapak kaki di sisi dalam kaki yang lain, jangan pernah di lutut.',
        'Satukan telapak tangan di atas kepala. Bernapas lima kali dan ganti kaki.',
      ],
      benefits: 'Melatih keseimbangan dan ketenangan.',
    },
    // Warrior Pose
    802: {
      intro: 'Berdiri lebar dan kokoh, lengan terentang ke kedua sisi.',
      steps: [
        'Berdiri dengan kaki terbuka lebar dan putar satu kaki ke luar.',
        'Tekuk lutut itu sampai berada di atas pergelangan kaki. Rentangkan lengan ke samping.',
        'Pandang melewati tanganmu selama lima napas dan ganti sisi.',
      ],
      benefits: 'Menguatkan kaki dan membuka pinggul.',
    },
    // Downward Dog
    803: {
      intro: 'Dorong pinggul ke atas sampai tubuhmu seperti tenda.',
      steps: [
        'Merangkaklah dan tekuk jari kaki ke lantai.',
        'Angkat lutut dan dorong pinggul ke atas dan ke belakang.',
        'Biarkan lutut sedikit ditekuk dan bernapas lima kali.',
      ],
      benefits: 'Meregangkan seluruh bagian belakang tubuh.',
    },
    // Child’s Pose
    804: {
      intro: 'Lipat tubuhmu kecil dan beristirahat.',
      steps: [
        'Merangkaklah.',
        'Duduk ke belakang di atas tumit dan letakkan dahi di bawah, di atas bantal kalau mau.',
        'Luruskan lengan ke depan dan bernapas ke arah punggung.',
      ],
      benefits: 'Mengistirahatkan punggung dan pikiran.',
    },
    // Cobra
    805: {
      intro: 'Berbaring telungkup dan angkat dada seperti ular.',
      steps: [
        'Berbaring telungkup, tangan di bawah bahu.',
        'Angkat dada dengan punggung, dan bantu sedikit dengan tangan.',
        'Jaga bahu tetap rendah, bernapas tiga kali, dan berbaring.',
      ],
      benefits: 'Meregangkan bagian depan tubuh dan menguatkan punggung.',
    },
    // Seated Forward Bend
    806: {
      intro: 'Duduk dengan kaki lurus dan membungkuk di atasnya.',
      steps: [
        'Duduk di lantai dengan kaki lurus, lutut sedikit ditekuk kalau mau.',
        'Tarik napas dan tegakkan tubuh.',
        'Embuskan napas dan membungkuk ke depan dari pinggul. Tahan selama lima napas.',
      ],
      benefits: 'Meregangkan punggung dan kaki, dan menenangkanmu di malam hari.',
    },
    // Chair Forward Bend
    807: {
      intro: 'Salam matahari di atas kursi.',
      steps: [
        'Duduk dengan telapak kaki rata dan tarik napas sambil mengangkat lengan.',
        'Embuskan napas dan membungkuk ke depan di atas paha.',
        'Tegak perlahan, kepala paling akhir.',
      ],
      benefits: 'Meregangkan punggung di tempatmu duduk.',
    },
    // Legs up the Wall
    808: {
      intro: 'Berbaring dan biarkan dinding menahan kakimu.',
      steps: [
        'Duduk menyamping dekat dinding.',
        'Berbaring sambil mengayunkan kaki ke atas bersandar di dinding.',
        'Tahan beberapa menit. Miringkan badan sebelum bangun.',
      ],
      benefits: 'Mengistirahatkan kaki yang lelah.',
    },
    // Oblique Twists
    901: {
      intro: 'Duduk di lantai, condong ke belakang, dan putar badan ke kiri dan kanan.',
      steps: [
        'Duduk dengan lutut ditekuk, tumit di lantai, dan condong ke belakang dengan punggung lurus.',
        'Putar dada ke satu sisi dan bawa kedua tangan ke samping pinggul.',
        'Putar ke sisi lain, perlahan.',
      ],
      benefits: 'Melatih sisi perut.',
    },
    // Seated Side Bends
    902: {
      intro: 'Miringkan badan ke samping dengan satu lengan di atas kepala.',
      steps: [
        'Duduk dengan kedua telapak kaki rata dan pegang dudukan kursi dengan satu tangan.',
        'Angkat lengan yang lain dan miring ke arah tangan yang memegang dudukan.',
        'Bernapas ke sisi yang teregang tiga kali dan ganti sisi.',
      ],
      benefits: 'Membuat sisi tubuh dan rusuk lebih lentur.',
    },
    // Side Plank
    903: {
      intro: 'Tahan tubuh di atas satu lengan bawah.',
      steps: [
        'Berbaring miring, siku di bawah bahu.',
        'Angkat pinggul sampai tubuh membentuk satu garis. Dengan lutut ditekuk lebih mudah.',
        'Tahan selama 10 sampai 20 detik dan balik badan.',
      ],
      benefits: 'Melatih sisi tubuh, yang menstabilkan punggung.',
    },
    // Standing Side Bends
    904: {
      intro: 'Raih ke atas kepala dan miring ke samping.',
      steps: [
        'Berdiri dengan kaki selebar pinggul.',
        'Angkat satu lengan dan miring ke sisi lain, tanpa condong ke depan.',
        'Tegak perlahan dan ganti sisi.',
      ],
      benefits: 'Meregangkan sisi tubuh setelah duduk.',
    },
    // Seated Hamstring Stretch
    905: {
      intro: 'Regangkan bagian belakang satu kaki dari kursimu.',
      steps: [
        'Duduk di bagian depan kursi yang kokoh dan letakkan satu tumit di depanmu.',
        'Condong ke depan dari pinggul dengan punggung lurus.',
        'Tahan selama lima napas dan ganti kaki.',
      ],
      benefits: 'Memudahkan membungkuk ke sepatu.',
    },
    // Calf Stretch at the Wall
    906: {
      intro: 'Dorong dinding dengan satu kaki jauh di belakang.',
      steps: [
        'Berdiri di depan dinding dan letakkan tangan di dinding.',
        'Mundurkan satu kaki selangkah panjang dan tekan tumitnya ke bawah.',
        'Tahan selama lima napas dan ganti kaki.',
      ],
      benefits: 'Meregangkan betis yang tegang karena berjalan.',
    },
    // Knee Hugs
    907: {
      intro: 'Berbaring dan peluk lutut ke dada.',
      steps: [
        'Berbaring telentang dengan lutut ditekuk.',
        'Pegang lututmu, satu per satu, dan tarik ke arahmu.',
        'Goyangkan sedikit ke kiri dan kanan, dan bernapas.',
      ],
      benefits: 'Meringankan punggung bawah yang lelah, juga di tempat tidur.',
    },
    // Full Body Stretch
    908: {
      intro: 'Regangkan tubuhmu sepanjang mungkin sebelum bangun.',
      steps: [
        'Berbaring telentang dengan kaki lurus.',
        'Bawa lengan ke atas kepala dan luruskan jari kaki.',
        'Regangkan ke kedua arah selama tiga napas, lalu lepaskan.',
      ],
      benefits: 'Gerakan pertama yang baik untuk harimu.',
    },
  },
};

export default texts;
