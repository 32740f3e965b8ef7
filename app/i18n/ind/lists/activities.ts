export default `
🚶 Jalan kaki
🏃 Lari
🚴 Bersepeda
🏊 Berenang
🧍 Lama berdiri
⏱️ Menit zona aktif
💪 Latihan roda perut
🤸 Akrobatik
🧗 Taman petualangan
🤸 Aerobik
🏊 Aerobik air
🏃 Joging di air
🏹 Panahan
💪 Putar lengan
🪑 Senam di kursi berlengan
🏋️ Arnold press (angkat beban)
🧘 Yoga ashtanga
🏃 Atletik
👶 Mengasuh anak orang lain
🏸 Bulu tangkis
🍞 Memanggang kue
🤸 Papan keseimbangan
🧍 Latihan keseimbangan
💃 Balet
💃 Dansa ballroom
🏋️ Angkat barbel untuk bisep
🏋️ Tarikan barbel
💃 Latihan barre
⚾ Bisbol
🏀 Bola basket
🪢 Latihan tali tempur
🏐 Voli pantai
💃 Tari perut
🪑 Dip di bangku
🏋️ Dorong beban berbaring
🏋️ Tarikan membungkuk
💪 Angkat beban untuk bisep
🎱 Biliar
🤸 Pose bird dog
🐦 Mengamati burung
🚴 Sepeda BMX
🎳 Bola bocce
🏄 Selancar papan pendek
💪 Latihan beban tubuh
🧗 Panjat batu tanpa tali
🎳 Boling
🤸 Lompat kotak
🥊 Tinju
🥋 Jiu-jitsu Brasil
💃 Tari kejang
🚶 Jalan cepat
🏋️ Squat split Bulgaria
🤸 Burpee
🏋️ Silang kabel
🏋️ Tarikan kabel
🦵 Angkat betis
🤸 Kalistenik
🏕️ Berkemah
🛶 Kano
🥋 Kapoeira
🚗 Mencuci mobil
🔨 Pertukangan kayu
📦 Mengangkat kotak
🛍️ Membawa belanjaan
🪑 Yoga kursi
📣 Pemandu sorak
🏋️ Rentang dada dengan beban
🏋️ Dorong dada di mesin
👶 Menjaga anak
💪 Tarik tubuh telapak ke dalam
🪵 Membelah kayu
🤸 Latihan sirkuit
🤸 Gerakan cangkang kerang
🧹 Bersih-bersih
🚿 Membersihkan kamar mandi
🪟 Membersihkan jendela
🧗 Panjat
🧘 Peregangan kobra
🍳 Memasak
🤸 Latihan otot inti
🏏 Kriket
🏋️ Latihan silang
🏃 Lari lintas alam
🎿 Ski lintas alam
🤸 Crunch
🥌 Curling (olahraga es)
🚴 Bersepeda ke tempat kerja
🚴 Sepeda cyclocross
💃 Menari
🎯 Lempar panah dart
🤸 Gerakan dead bug
🏋️ Angkat beban dari lantai
🪨 Menggali
💪 Dip
🥏 Golf cakram
🍽️ Mencuci piring
🐕 Melatih anjing
🐕 Jalan dengan anjing
⛷️ Ski menuruni bukit
🐉 Balap perahu naga
🥁 Bermain drum
🏋️ Dorong dumbel
🏋️ Tarikan dumbel
🧹 Mengelap debu
🚴 Naik sepeda listrik
🏃 Mesin eliptis
🏇 Akrobatik di atas kuda
🏐 Bola latihan
🎮 Gim gerak
🏋️ Tarikan ke wajah
💪 Jalan membawa beban
🤺 Anggar
🏑 Hoki lapangan
🎣 Memancing
💃 Tari flamenco
🤸 Latihan kelenturan
🧹 Menyapu lantai
🏑 Bola lantai
🦵 Tendangan kecil berbaring
💃 Tari rakyat
⚽ Sepak bola meja
🏈 Futbol Amerika
🤿 Selam bebas
🥏 Lempar frisbi
🏋️ Squat beban depan
⚽ Futsal
🌱 Berkebun
🥾 Berburu harta GPS
🤸 Angkat pinggul
🏋️ Squat goblet
🏌️ Golf
🛒 Belanja kebutuhan
🤸 Senam
🦵 Peregangan paha belakang
🤾 Bola tangan
🚴 Sepeda tangan
🤸 Berdiri dengan tangan
🪂 Gantole
🧘 Yoga hatha
🏋️ Mengangkat beban berat
🦵 Angkat tumit
🤸 Lari angkat lutut
🏃 Latihan interval intensitas tinggi (HIIT)
🥾 Mendaki
🦵 Buka pinggul ke samping
🧘 Peregangan pembuka pinggul
🏋️ Dorong pinggul dengan beban
💃 Tari hip-hop
🏒 Hoki es
🤸 Tahan tubuh cekung
🔨 Perbaikan rumah
🐎 Merawat kuda
🏇 Berkuda
🧺 Pekerjaan rumah
⭕ Hulahup
🏃 Lari gawang
🏊 Berendam air es
⛸️ Seluncur es
🚴 Sepeda dalam ruangan
🚣 Mesin dayung
⛸️ Sepatu roda sebaris
🏃 Lari interval
🧺 Menyetrika
🧘 Latihan isometrik
💃 Tari jaz
🏃 Joging
🥋 Yudo
🤹 Juggling bola
🪢 Lompat tali
🤸 Squat lompat
🤸 Lompat bintang
🥋 Karate
🏎️ Gokar
🛶 Kayak
🏋️ Ayunan kettlebell
🏋️ Latihan kettlebell
🛴 Skuter dorong
🥊 Kickboxing
🪁 Bermain layang-layang
🏄 Selancar layang
🦵 Luruskan lutut
🧘 Yoga kundalini
🥍 Lakros
🏋️ Tarik beban ke bawah
🏋️ Angkat beban ke samping
💃 Tari Latin
🧺 Mencuci baju
🌱 Memotong rumput
🍂 Menyapu daun
🦵 Tekuk kaki di mesin
🦵 Luruskan kaki di mesin
🦵 Dorong kaki di mesin
🦵 Angkat kaki
🦵 Ayun kaki
💃 Tari baris
🏃 Lompat jauh
🏃 Lari jarak jauh
🦵 Langkah menekuk lutut (lunge)
🛏️ Merapikan tempat tidur
🏃 Maraton
🥁 Marching band
🚶 Jalan di tempat
🥋 Bela diri
🏋️ Latihan bola medisin
⛳ Golf mini
🥊 Bela diri campuran
🤸 Latihan mobilitas
🧹 Mengepel
🏍️ Naik sepeda motor
🚵 Sepeda gunung
🤸 Gerakan pendaki gunung
🧗 Naik gunung
📦 Pindah rumah
🥊 Muay Thai
💪 Muscle-up
🙆 Peregangan leher
🏐 Bola jaring
🎳 Boling sembilan pin
🚶 Jalan Nordik
🏊 Renang perairan terbuka
🧭 Orientering
🚣 Kano cadik
🏋️ Dorong beban ke atas kepala
🎾 Padel
🎨 Melukis
🖌️ Mengecat dinding
🪂 Paralayang
🏃 Parkur
🏋️ Rapat dada di mesin
🚣 Perahu kayuh
🧘 Miringkan panggul
🎹 Bermain piano
🏓 Pickleball
🎣 Memancing di dermaga
🤸 Pilates
🚶 Jalan ziarah
🤸 Plank
🌳 Menanam pohon
🏊 Loncat indah
🧸 Bermain dengan anak
🐕 Bermain dengan hewan
🏃 Lari sambil memungut sampah
🤸 Pliometrik
💃 Tari tiang
🏇 Polo berkuda
🧘 Power yoga
🏋️ Angkat berat tiga angkatan
🏋️ Angkat bisep di bangku miring
🤰 Senam hamil
🧘 Yoga hamil
💪 Tarik tubuh (pull-up)
🥊 Samsak tinju
💪 Push-up
👶 Mendorong kereta bayi
🦽 Mendorong kursi roda
🦵 Peregangan paha depan
🎾 Raketbal
🚣 Arung jeram
👐 Latihan rentang gerak sendi
🛋️ Menata ulang perabot
🚲 Sepeda statis bersandar
🏋️ Latihan pita elastis
🤸 Senam ritmik
🚴 Sepeda balap
🧗 Panjat tebing
🛼 Sepatu roda
🛼 Ski roda
🏋️ Angkat beban Rumania
🪢 Panjat tali
🚣 Mendayung
🎒 Jalan dengan ransel berat
🏉 Rugbi
🤸 Putar badan duduk
⛵ Berlayar
💃 Tari salsa
🏃 Latihan karung pasir
🤿 Selam skuba
🦵 Angkat kaki bergantian sambil duduk
🏋️ Tarikan sambil duduk
💪 Tinju bayangan
🏋️ Dorong bahu
🙆 Putar bahu
🏋️ Angkat bahu
❄️ Menyekop salju
🤸 Plank samping
🎤 Bernyanyi
🧘 Latihan duduk-berdiri
🤸 Sit-up
🛹 Papan luncur
🎿 Lompat ski
🎿 Tur ski
⛷️ Ski
🪂 Terjun payung
🧍 Jalan di tali elastis
🛷 Naik kereta luncur
🤿 Snorkel
🏂 Papan salju
🥾 Jalan dengan sepatu salju
⚽ Sepak bola
🥎 Sofbol
🏃 Lari cepat jarak pendek
🎾 Skuas
🏋️ Squat
🪜 Naik tangga
🪜 Mesin naik tangga
🏄 Dayung berdiri
🚲 Sepeda statis
🤸 Aerobik step
🦵 Naik turun bangku
🏋️ Latihan kekuatan
🙆 Peregangan
🚶 Jalan-jalan santai
🧘 Salam matahari
🤸 Tahan pose Superman
🏄 Selancar
🏋️ Latihan tali gantung
💃 Tari swing
🏊 Renang indah
🏓 Tenis meja
🥋 Taekwondo
🧘 Tai chi
💃 Tari tango
💃 Tari tap
🎾 Tenis
🏋️ Membalik ban
🦶 Angkat jari kaki
🏃 Lari lintas jalur
🤸 Trampolin
🏊 Mengapung tegak di air
🏃 Lari di treadmill
🚶 Jalan di treadmill
🥾 Treking
🏅 Triatlon
💪 Dip untuk trisep
💪 Luruskan trisep dengan beban
🥏 Ultimate frisbi
🚴 Sepeda roda satu
🧹 Menyedot debu
🏋️ Pelat getar
🧘 Yoga vinyasa
🏐 Bola voli
🤝 Kerja sukarela
🏄 Papan seluncur air
🚶 Jalan dengan alat bantu jalan
🧱 Push-up di dinding
🧱 Duduk bersandar dinding
💃 Tari waltz
🤽 Polo air
🎿 Ski air
🌱 Menyiram tanaman
🌿 Mencabut gulma
🏋️ Angkat besi
🦽 Basket kursi roda
🦽 Latihan di kursi roda
🛍️ Cuci mata di pertokoan
🏄 Selancar angin
🪚 Kerajinan kayu
🤼 Gulat
🍂 Pekerjaan halaman
🧘 Yoga yin
🧘 Yoga
💃 Tari zouk
`;
