export default `
🚶 Gange
🏃 Løping
🚴 Sykling
🏊 Svømming
🧍 Tid stående
⏱️ Aktive minutter i pulssone
💪 Magehjul
🤸 Akrobatikk
🧗 Klatrepark
🤸 Aerobic
🏊 Vannaerobic
🏃 Løping i vann
🏹 Bueskyting
💪 Armsirkler
🪑 Øvelser på stol
🏋️ Arnold-press
🧘 Ashtangayoga
🏃 Friidrett
👶 Barnevakt
🏸 Badminton
🍞 Baking
🤸 Balansebrett
🧍 Balanseøvelser
💃 Ballett
💃 Selskapsdans
🏋️ Bicepscurl med stang
🏋️ Roing med stang
💃 Barre-trening
⚾ Baseball
🏀 Basketball
🪢 Trening med tau
🏐 Sandvolleyball
💃 Magedans
🪑 Dips på benk
🏋️ Benkpress
🏋️ Foroverbøyd roing
💪 Bicepscurl
🎱 Biljard
🤸 Fuglehunden
🐦 Fuglekikking
🚴 BMX
🎳 Boccia
🏄 Bodyboard
💪 Trening med egen kroppsvekt
🧗 Buldring
🎳 Bowling
🤸 Hopp opp på kasse
🥊 Boksing
🥋 Brasiliansk jiu-jitsu
💃 Breakdance
🚶 Rask gange
🏋️ Bulgarske utfall
🤸 Burpees
🏋️ Kabelkryss
🏋️ Roing i kabel
🦵 Tåhev
🤸 Calisthenics
🏕️ Camping
🛶 Kanopadling
🥋 Capoeira
🚗 Bilvask
🔨 Snekring
📦 Bære esker
🛍️ Bære dagligvarer
🪑 Stolyoga
📣 Cheerleading
🏋️ Flyes for brystet
🏋️ Brystpress
👶 Barnepass
💪 Kroppsheving med underhåndsgrep
🪵 Vedhogst
🤸 Sirkeltrening
🤸 Muslingen
🧹 Rengjøring
🚿 Vaske badet
🪟 Vaske vinduer
🧗 Klatring
🧘 Kobraen
🍳 Matlaging
🤸 Kjernetrening
🏏 Cricket
🏋️ Crosstrening
🏃 Terrengløp
🎿 Langrenn
🤸 Crunches
🥌 Curling
🚴 Sykle til jobben
🚴 Sykkelkross
💃 Dans
🎯 Dart
🤸 Dead bug
🏋️ Markløft
🪨 Grave
💪 Dips
🥏 Frisbeegolf
🍽️ Oppvask
🐕 Hundetrening
🐕 Gå tur med hunden
⛷️ Alpint
🐉 Dragebåt
🥁 Spille trommer
🏋️ Press med manualer
🏋️ Roing med manualer
🧹 Tørke støv
🚴 Elsykkel
🏃 Ellipsemaskin
🏇 Voltige
🏐 Treningsball
🎮 Dataspill med bevegelse
🏋️ Face pulls
💪 Bondegang med vekter
🤺 Fekting
🏑 Landhockey
🎣 Fisking
💃 Flamenco
🤸 Bevegelighetstrening
🧹 Feie gulvet
🏑 Innebandy
🦵 Beinspark på rygg
💃 Folkedans
⚽ Fotballspill på bord
🏈 Amerikansk fotball
🤿 Fridykking
🥏 Frisbee
🏋️ Frontbøy
⚽ Futsal
🌱 Hagearbeid
🥾 Geocaching
🤸 Seteløft
🏋️ Knebøy med manual foran
🏌️ Golf
🛒 Handle mat
🤸 Turn
🦵 Tøying av baksiden av lårene
🤾 Håndball
🚴 Håndsykkel
🤸 Håndstående
🪂 Hanggliding
🧘 Hathayoga
🏋️ Tunge løft
🦵 Hælhev
🤸 Høye kneløft
🏃 Høyintensiv intervalltrening (HIIT)
🥾 Fottur
🦵 Beinløft til siden
🧘 Hofteåpner
🏋️ Hofteløft med vekt
💃 Hiphop
🏒 Ishockey
🤸 Hul kropp
🔨 Reparasjoner hjemme
🐎 Hestestell
🏇 Ridning
🧺 Husarbeid
⭕ Rockering
🏃 Hekkeløp
🏊 Isbading
⛸️ Skøyter
🚴 Spinning
🚣 Romaskin
⛸️ Rulleskøyter på rekke
🏃 Intervalløping
🧺 Stryking
🧘 Isometriske øvelser
💃 Jazzdans
🏃 Jogging
🥋 Judo
🤹 Sjonglering
🪢 Hoppetau
🤸 Hoppende knebøy
🤸 Sprellemann
🥋 Karate
🏎️ Gokart
🛶 Kajakkpadling
🏋️ Sving med kettlebell
🏋️ Trening med kettlebell
🛴 Sparkesykkel
🥊 Kickboksing
🪁 Flyge drage
🏄 Kiting
🦵 Knestrekk
🧘 Kundaliniyoga
🥍 Lacrosse
🏋️ Nedtrekk
🏋️ Sidehev
💃 Latinamerikansk dans
🧺 Klesvask
🌱 Klippe plenen
🍂 Rake løv
🦵 Beincurl
🦵 Beinstrekk
🦵 Beinpress
🦵 Beinhev
🦵 Beinpendling
💃 Linedance
🏃 Lengdehopp
🏃 Langdistanseløp
🦵 Utfall
🛏️ Re opp sengen
🏃 Maraton
🥁 Marsjkorps
🚶 Marsjere på stedet
🥋 Kampsport
🏋️ Øvelser med medisinball
⛳ Minigolf
🥊 Mixed martial arts
🤸 Mobilitetstrening
🧹 Vaske gulvet
🏍️ Motorsykkel
🚵 Terrengsykling
🤸 Fjellklatreren
🧗 Tindebestigning
📦 Flytting
🥊 Thaiboksing
💪 Muscle-ups
🙆 Tøying av nakken
🏐 Nettball
🎳 Kjeglespill
🚶 Stavgang
🏊 Svømming i åpent vann
🧭 Orientering
🚣 Utriggerkano
🏋️ Press over hodet
🎾 Padel
🎨 Maling av bilder
🖌️ Male vegger
🪂 Paragliding
🏃 Parkour
🏋️ Brystmaskin
🚣 Pedalbåt
🧘 Bekkenvipp
🎹 Spille piano
🏓 Pickleball
🎣 Fiske fra brygge
🤸 Pilates
🚶 Pilegrimsvandring
🤸 Planken
🌳 Plante trær
🏊 Stuping
🧸 Leke med barn
🐕 Leke med kjæledyr
🏃 Plogging
🤸 Spensttrening
💃 Poledance
🏇 Polo
🧘 Poweryoga
🏋️ Styrkeløft
🏋️ Bicepscurl over benk
🤰 Trening for gravide
🧘 Yoga for gravide
💪 Kroppsheving
🥊 Boksesekk
💪 Armhevinger
👶 Trille barnevogn
🦽 Skyve rullestol
🦵 Tøying av forsiden av lårene
🎾 Racketball
🚣 Rafting
👐 Bevegelsesøvelser for leddene
🛋️ Flytte møbler
🚲 Liggesykkel
🏋️ Trening med strikk
🤸 Rytmisk gymnastikk
🚴 Landeveissykling
🧗 Fjellklatring
🛼 Rulleskøyter
🛼 Rulleski
🏋️ Rumensk markløft
🪢 Tauklatring
🚣 Roing
🎒 Marsj med ryggsekk
🏉 Rugby
🤸 Sittende vridninger
⛵ Seiling
💃 Salsa
🏃 Trening med sandsekk
🤿 Dykking
🦵 Sittende marsj
🏋️ Sittende roing
💪 Skyggeboksing
🏋️ Skulderpress
🙆 Skulderrulling
🏋️ Skulderhev
❄️ Snømåking
🤸 Sideplanken
🎤 Synging
🧘 Reise og sette seg
🤸 Sit-ups
🛹 Skateboard
🎿 Skihopp
🎿 Topptur på ski
⛷️ Stå på ski
🪂 Fallskjermhopp
🧍 Slakkline
🛷 Aking
🤿 Snorkling
🏂 Snowboard
🥾 Trugetur
⚽ Fotball
🥎 Softball
🏃 Sprint
🎾 Squash
🏋️ Knebøy
🪜 Trappegåing
🪜 Trappemaskin
🏄 Padling på stående brett
🚲 Ergometersykkel
🤸 Step
🦵 Opp på steg
🏋️ Styrketrening
🙆 Tøying
🚶 Rusletur
🧘 Solhilsen
🤸 Supermann (ryggøvelse)
🏄 Surfing
🏋️ Trening i slynge
💃 Swingdans
🏊 Synkronsvømming
🏓 Bordtennis
🥋 Taekwondo
🧘 Tai chi
💃 Tango
💃 Stepping
🎾 Tennis
🏋️ Dekkvelting
🦶 Løfte forfoten
🏃 Terrengløping på sti
🤸 Trampoline
🏊 Tråkke vann
🏃 Løping på tredemølle
🚶 Gange på tredemølle
🥾 Trekking
🏅 Triatlon
💪 Dips for triceps
💪 Tricepsstrekk
🥏 Ultimate frisbee
🚴 Enhjulssykkel
🧹 Støvsuging
🏋️ Vibrasjonsplate
🧘 Vinyasayoga
🏐 Volleyball
🤝 Frivillig arbeid
🏄 Wakeboard
🚶 Gå med rullator
🧱 Armhevinger mot vegg
🧱 Veggsitt
💃 Vals
🤽 Vannpolo
🎿 Vannski
🌱 Vanne planter
🌿 Luke ugress
🏋️ Vektløfting
🦽 Rullestolbasketball
🦽 Trening i rullestol
🛍️ Vindusshopping
🏄 Vindsurfing
🪚 Trearbeid
🤼 Bryting
🍂 Arbeid ute på tomten
🧘 Yinyoga
🧘 Yoga
💃 Zouk
`;
