export default `
🚶 Gang
🏃 Løb
🚴 Cykling
🏊 Svømning
🧍 Tid på benene
⏱️ Aktive zoneminutter
💪 Mavehjul
🤸 Akrobatik
🧗 Klatrepark
🤸 Aerobic
🏊 Vandaerobic
🏃 Løb i vand
🏹 Bueskydning
💪 Armcirkler
🪑 Stolegymnastik
🏋️ Arnold-pres
🧘 Ashtanga-yoga
🏃 Atletik
👶 Babysitning
🏸 Badminton
🍞 Bagning
🤸 Balancebræt
🧍 Balanceøvelser
💃 Ballet
💃 Standarddans
🏋️ Curls med vægtstang
🏋️ Roning med vægtstang
💃 Barretræning
⚾ Baseball
🏀 Basketball
🪢 Kamptove
🏐 Beachvolley
💃 Mavedans
🪑 Dips på bænk
🏋️ Bænkpres
🏋️ Foroverbøjet roning
💪 Biceps-curls
🎱 Billard
🤸 Diagonalløft
🐦 Fuglekiggeri
🚴 BMX
🎳 Petanque
🏄 Bodyboarding
💪 Træning med egen kropsvægt
🧗 Bouldering
🎳 Bowling
🤸 Hop op på kasse
🥊 Boksning
🥋 Brasiliansk jiu-jitsu
💃 Breakdance
🚶 Rask gang
🏋️ Bulgarske splitsquats
🤸 Burpees
🏋️ Kabelkryds
🏋️ Roning i kabelmaskine
🦵 Tåhævninger
🤸 Calisthenics
🏕️ Camping
🛶 Kanosejlads
🥋 Capoeira
🚗 Bilvask
🔨 Tømrerarbejde
📦 Bære kasser
🛍️ Bære indkøb
🪑 Stoleyoga
📣 Cheerleading
🏋️ Flyes til brystet
🏋️ Brystpres
👶 Børnepasning
💪 Chin-ups
🪵 Brændehugning
🤸 Cirkeltræning
🤸 Muslingen
🧹 Rengøring
🚿 Rengøring af badeværelse
🪟 Vinduespudsning
🧗 Klatring
🧘 Kobrastræk
🍳 Madlavning
🤸 Træning af kropsstammen
🏏 Cricket
🏋️ Crosstræning
🏃 Terrænløb
🎿 Langrend
🤸 Mavebøjninger
🥌 Curling
🚴 Cykling til arbejde
🚴 Cykelcross
💃 Dans
🎯 Dart
🤸 Billen
🏋️ Dødløft
🪨 Gravearbejde
💪 Dips
🥏 Discgolf
🍽️ Opvask
🐕 Hundetræning
🐕 Gåtur med hund
⛷️ Alpint skiløb
🐉 Dragebådsroning
🥁 Trommespil
🏋️ Pres med håndvægte
🏋️ Roning med håndvægte
🧹 Støvtørring
🚴 Elcykling
🏃 Crosstrainer
🏇 Voltigering
🏐 Træningsbold
🎮 Bevægelsesspil på konsol
🏋️ Face pulls
💪 Bondemandsgang
🤺 Fægtning
🏑 Hockey på græs
🎣 Fiskeri
💃 Flamenco
🤸 Smidighedstræning
🧹 Gulvfejning
🏑 Floorball
🦵 Flagrespark
💃 Folkedans
⚽ Bordfodbold
🏈 Amerikansk fodbold
🤿 Fridykning
🥏 Frisbee
🏋️ Frontsquats
⚽ Futsal
🌱 Havearbejde
🥾 Geocaching
🤸 Bækkenløft
🏋️ Goblet-squats
🏌️ Golf
🛒 Indkøb af dagligvarer
🤸 Gymnastik
🦵 Stræk af baglår
🤾 Håndbold
🚴 Håndcykling
🤸 Håndstand
🪂 Drageflyvning
🧘 Hatha-yoga
🏋️ Tunge løft
🦵 Hælløft
🤸 Høje knæløft
🏃 Intervaltræning med høj intensitet (HIIT)
🥾 Vandring
🦵 Benløft til siden
🧘 Hofteåbner
🏋️ Hip thrusts
💃 Hiphop-dans
🏒 Ishockey
🤸 Skålen
🔨 Reparationer i hjemmet
🐎 Pasning af heste
🏇 Ridning
🧺 Husarbejde
⭕ Hulahopring
🏃 Hækkeløb
🏊 Vinterbadning
⛸️ Skøjteløb
🚴 Spinning
🚣 Romaskine
⛸️ Inlineskating
🏃 Intervalløb
🧺 Strygning
🧘 Isometriske øvelser
💃 Jazzdans
🏃 Jogging
🥋 Judo
🤹 Jonglering
🪢 Sjipning
🤸 Hop-squats
🤸 Sprællemænd
🥋 Karate
🏎️ Gokart
🛶 Kajakroning
🏋️ Kettlebell-sving
🏋️ Kettlebell-træning
🛴 Løbehjul
🥊 Kickboksning
🪁 Drageopsætning
🏄 Kitesurfing
🦵 Knæstræk
🧘 Kundalini-yoga
🥍 Lacrosse
🏋️ Lat pulldown
🏋️ Sideløft med håndvægte
💃 Latinamerikansk dans
🧺 Tøjvask
🌱 Græsslåning
🍂 Løvrivning
🦵 Lårcurl
🦵 Benstræk i maskine
🦵 Benpres
🦵 Benløft
🦵 Bensving
💃 Linedance
🏃 Længdespring
🏃 Langdistanceløb
🦵 Udfald
🛏️ Redning af seng
🏃 Maraton
🥁 Marchorkester
🚶 Gang på stedet
🥋 Kampsport
🏋️ Øvelser med medicinbold
⛳ Minigolf
🥊 Mixed martial arts
🤸 Bevægelighedstræning
🧹 Gulvvask
🏍️ Motorcykelkørsel
🚵 Mountainbike
🤸 Bjergbestiger
🧗 Bjergbestigning
📦 Flytning
🥊 Thaiboksning
💪 Muscle-ups
🙆 Nakkestræk
🏐 Netball
🎳 Keglespil
🚶 Stavgang
🏊 Svømning i åbent vand
🧭 Orienteringsløb
🚣 Outriggerkano
🏋️ Skulderpres over hovedet
🎾 Padel
🎨 Billedmaling
🖌️ Maling af vægge
🪂 Paragliding
🏃 Parkour
🏋️ Butterfly-maskine
🚣 Vandcykel
🧘 Bækkenvip
🎹 Klaverspil
🏓 Pickleball
🎣 Fiskeri fra mole
🤸 Pilates
🚶 Pilgrimsvandring
🤸 Planke
🌳 Træplantning
🏊 Udspring
🧸 Leg med børn
🐕 Leg med kæledyr
🏃 Plogging
🤸 Plyometrisk træning
💃 Poledance
🏇 Polo
🧘 Power-yoga
🏋️ Styrkeløft
🏋️ Biceps-curls på bænk
🤰 Graviditetstræning
🧘 Graviditetsyoga
💪 Pull-ups
🥊 Boksesæk
💪 Armbøjninger
👶 Gåtur med barnevogn
🦽 Skubbe kørestol
🦵 Stræk af forlår
🎾 Racquetball
🚣 Rafting
👐 Bevægeøvelser for leddene
🛋️ Flytte rundt på møbler
🚲 Liggende motionscykel
🏋️ Træning med elastik
🤸 Rytmisk gymnastik
🚴 Landevejscykling
🧗 Klippeklatring
🛼 Rulleskøjter
🛼 Rulleski
🏋️ Rumænsk dødløft
🪢 Tovklatring
🚣 Roning
🎒 Gang med tung rygsæk
🏉 Rugby
🤸 Russiske vrid
⛵ Sejlsport
💃 Salsa
🏃 Træning med sandsæk
🤿 Dykning
🦵 Siddende march
🏋️ Siddende roning
💪 Skyggeboksning
🏋️ Skulderpres
🙆 Skulderrulninger
🏋️ Skulderløft
❄️ Snerydning
🤸 Sideplanke
🎤 Sang
🧘 Rejse-sætte-sig-øvelse
🤸 Sit-ups
🛹 Skateboard
🎿 Skihop
🎿 Skitur med stigning
⛷️ Skiløb
🪂 Faldskærmsudspring
🧍 Slackline
🛷 Kælketur
🤿 Snorkling
🏂 Snowboard
🥾 Gang med snesko
⚽ Fodbold
🥎 Softball
🏃 Sprint
🎾 Squash
🏋️ Squats
🪜 Trappegang
🪜 Trappemaskine
🏄 Stand up paddle (SUP)
🚲 Motionscykel
🤸 Stepaerobic
🦵 Trin op på bænk
🏋️ Styrketræning
🙆 Udstrækning
🚶 Spadseretur
🧘 Solhilsner
🤸 Supermand (rygøvelse)
🏄 Surfing
🏋️ Slyngetræning
💃 Swingdans
🏊 Synkronsvømning
🏓 Bordtennis
🥋 Taekwondo
🧘 Tai chi
💃 Tango
💃 Stepdans
🎾 Tennis
🏋️ Vende dæk
🦶 Løft af forfoden
🏃 Trailløb
🤸 Trampolin
🏊 Vandtrædning
🏃 Løb på løbebånd
🚶 Gang på løbebånd
🥾 Trekking
🏅 Triatlon
💪 Triceps-dips
💪 Triceps-stræk
🥏 Ultimate frisbee
🚴 Ethjulet cykel
🧹 Støvsugning
🏋️ Vibrationsplade
🧘 Vinyasa-yoga
🏐 Volleyball
🤝 Frivilligt arbejde
🏄 Wakeboard
🚶 Gang med rollator
🧱 Armbøjninger mod væg
🧱 Siddende mod væg
💃 Vals
🤽 Vandpolo
🎿 Vandski
🌱 Vanding af planter
🌿 Lugning
🏋️ Vægtløftning
🦽 Kørestolsbasketball
🦽 Træning i kørestol
🛍️ Vinduesshopping
🏄 Windsurfing
🪚 Træarbejde
🤼 Brydning
🍂 Arbejde på grunden
🧘 Yin-yoga
🧘 Yoga
💃 Zouk
`;
