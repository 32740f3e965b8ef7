export default `
🚶 Gehen
🏃 Laufen
🚴 Radfahren
🏊 Schwimmen
🧍 Stehzeit
⏱️ Aktivzonenminuten
💪 Ab-Roller
🤸 Akrobatik
🧗 Kletterpark
🤸 Aerobic
🏊 Aquafitness
🏃 Aquajogging
🏹 Bogenschießen
💪 Armkreisen
🪑 Sitzgymnastik
🏋️ Arnold-Drücken
🧘 Ashtanga-Yoga
🏃 Leichtathletik
👶 Babysitten
🏸 Badminton
🍞 Backen
🤸 Balanceboard
🧍 Gleichgewichtsübungen
💃 Ballett
💃 Standardtanz
🏋️ Langhantel-Curls
🏋️ Langhantelrudern
💃 Barre-Workout
⚾ Baseball
🏀 Basketball
🪢 Battle Ropes
🏐 Beachvolleyball
💃 Bauchtanz
🪑 Bank-Dips
🏋️ Bankdrücken
🏋️ Vorgebeugtes Rudern
💪 Bizeps-Curls
🎱 Billard
🤸 Bird Dog
🐦 Vogelbeobachtung
🚴 BMX
🎳 Boccia
🏄 Bodyboarden
💪 Training mit eigenem Körpergewicht
🧗 Bouldern
🎳 Bowling
🤸 Kastensprünge
🥊 Boxen
🥋 Brasilianisches Jiu-Jitsu
💃 Breakdance
🚶 Zügiges Gehen
🏋️ Bulgarische Split-Kniebeugen
🤸 Burpees
🏋️ Cable Crossovers
🏋️ Rudern am Kabelzug
🦵 Wadenheben
🤸 Calisthenics
🏕️ Camping
🛶 Kanufahren
🥋 Capoeira
🚗 Auto waschen
🔨 Tischlern
📦 Kisten tragen
🛍️ Einkäufe tragen
🪑 Stuhlyoga
📣 Cheerleading
🏋️ Fliegende
🏋️ Brustpresse
👶 Kinderbetreuung
💪 Klimmzüge im Untergriff
🪵 Holz hacken
🤸 Zirkeltraining
🤸 Muschelübung
🧹 Putzen
🚿 Bad putzen
🪟 Fenster putzen
🧗 Klettern
🧘 Kobra
🍳 Kochen
🤸 Rumpftraining
🏏 Cricket
🏋️ Crosstraining
🏃 Crosslauf
🎿 Skilanglauf
🤸 Crunches
🥌 Curling
🚴 Mit dem Rad zur Arbeit
🚴 Cyclocross
💃 Tanzen
🎯 Darts
🤸 Dead Bug
🏋️ Kreuzheben
🪨 Umgraben
💪 Dips
🥏 Discgolf
🍽️ Geschirr spülen
🐕 Hundetraining
🐕 Mit dem Hund spazieren
⛷️ Abfahrtsski
🐉 Drachenbootfahren
🥁 Schlagzeug spielen
🏋️ Kurzhanteldrücken
🏋️ Kurzhantelrudern
🧹 Staubwischen
🚴 E-Bike fahren
🏃 Crosstrainer
🏇 Voltigieren
🏐 Gymnastikball
🎮 Bewegungsspiele an der Konsole
🏋️ Face Pulls
💪 Farmer's Walk
🤺 Fechten
🏑 Feldhockey
🎣 Angeln
💃 Flamenco
🤸 Beweglichkeitstraining
🧹 Boden fegen
🏑 Floorball
🦵 Flutter Kicks
💃 Volkstanz
⚽ Tischkicker
🏈 American Football
🤿 Apnoetauchen
🥏 Frisbee
🏋️ Frontkniebeugen
⚽ Futsal
🌱 Gartenarbeit
🥾 Geocaching
🤸 Beckenheben
🏋️ Goblet-Kniebeugen
🏌️ Golf
🛒 Einkaufen
🤸 Turnen
🦵 Dehnung der Oberschenkelrückseite
🤾 Handball
🚴 Handbiken
🤸 Handstand
🪂 Drachenfliegen
🧘 Hatha-Yoga
🏋️ Schweres Heben
🦵 Zehenstand
🤸 Kniehebelauf
🏃 Hochintensives Intervalltraining (HIIT)
🥾 Wandern
🦵 Beinabspreizen
🧘 Hüftöffner
🏋️ Hip Thrusts
💃 Hip-Hop
🏒 Eishockey
🤸 Hollow Hold
🔨 Reparaturen im Haus
🐎 Pferdepflege
🏇 Reiten
🧺 Hausarbeit
⭕ Hula-Hoop
🏃 Hürdenlauf
🏊 Eisbaden
⛸️ Schlittschuhlaufen
🚴 Indoor-Cycling
🚣 Rudergerät
⛸️ Inlineskaten
🏃 Intervalllauf
🧺 Bügeln
🧘 Isometrische Übungen
💃 Jazztanz
🏃 Joggen
🥋 Judo
🤹 Jonglieren
🪢 Seilspringen
🤸 Sprungkniebeugen
🤸 Hampelmann
🥋 Karate
🏎️ Kartfahren
🛶 Kajakfahren
🏋️ Kettlebell-Schwünge
🏋️ Kettlebell-Training
🛴 Roller fahren
🥊 Kickboxen
🪁 Drachen steigen lassen
🏄 Kitesurfen
🦵 Kniestrecken
🧘 Kundalini-Yoga
🥍 Lacrosse
🏋️ Latziehen
🏋️ Seitheben
💃 Lateinamerikanischer Tanz
🧺 Wäsche waschen
🌱 Rasen mähen
🍂 Laub harken
🦵 Beinbeuger
🦵 Beinstrecker
🦵 Beinpresse
🦵 Beinheben
🦵 Beinpendeln
💃 Line Dance
🏃 Weitsprung
🏃 Langstreckenlauf
🦵 Ausfallschritte
🛏️ Bett machen
🏃 Marathon
🥁 Spielmannszug
🚶 Auf der Stelle gehen
🥋 Kampfsport
🏋️ Medizinballübungen
⛳ Minigolf
🥊 Mixed Martial Arts
🤸 Mobilitätstraining
🧹 Boden wischen
🏍️ Motorradfahren
🚵 Mountainbiken
🤸 Mountain Climbers
🧗 Bergsteigen
📦 Umziehen
🥊 Muay Thai
💪 Muscle-ups
🙆 Nackendehnung
🏐 Netball
🎳 Kegeln
🚶 Nordic Walking
🏊 Freiwasserschwimmen
🧭 Orientierungslauf
🚣 Auslegerkanu
🏋️ Überkopfdrücken
🎾 Padel
🎨 Malen
🖌️ Wände streichen
🪂 Gleitschirmfliegen
🏃 Parkour
🏋️ Butterfly
🚣 Tretboot fahren
🧘 Beckenkippen
🎹 Klavier spielen
🏓 Pickleball
🎣 Angeln vom Steg
🤸 Pilates
🚶 Pilgern
🤸 Unterarmstütz
🌳 Bäume pflanzen
🏊 Turmspringen
🧸 Mit Kindern spielen
🐕 Mit Haustieren spielen
🏃 Plogging
🤸 Plyometrisches Training
💃 Pole Dance
🏇 Polo
🧘 Power-Yoga
🏋️ Kraftdreikampf
🏋️ Scott-Curls
🤰 Schwangerschaftsgymnastik
🧘 Schwangerschaftsyoga
💪 Klimmzüge
🥊 Boxsack
💪 Liegestütze
👶 Kinderwagen schieben
🦽 Rollstuhl schieben
🦵 Dehnung der Oberschenkelvorderseite
🎾 Racquetball
🚣 Rafting
👐 Bewegungsübungen für die Gelenke
🛋️ Möbel rücken
🚲 Liegeergometer
🏋️ Training mit Widerstandsband
🤸 Rhythmische Sportgymnastik
🚴 Rennradfahren
🧗 Felsklettern
🛼 Rollschuhlaufen
🛼 Skirollern
🏋️ Rumänisches Kreuzheben
🪢 Seilklettern
🚣 Rudern
🎒 Marschieren mit Gepäck
🏉 Rugby
🤸 Russian Twists
⛵ Segeln
💃 Salsa
🏃 Training mit Sandsack
🤿 Tauchen
🦵 Marschieren im Sitzen
🏋️ Rudern im Sitzen
💪 Schattenboxen
🏋️ Schulterdrücken
🙆 Schulterkreisen
🏋️ Schulterheben
❄️ Schnee schippen
🤸 Seitstütz
🎤 Singen
🧘 Aufstehen aus dem Sitzen
🤸 Sit-ups
🛹 Skateboardfahren
🎿 Skispringen
🎿 Skitouren
⛷️ Skifahren
🪂 Fallschirmspringen
🧍 Slacklinen
🛷 Schlittenfahren
🤿 Schnorcheln
🏂 Snowboarden
🥾 Schneeschuhwandern
⚽ Fußball
🥎 Softball
🏃 Sprinten
🎾 Squash
🏋️ Kniebeugen
🪜 Treppensteigen
🪜 Stepper
🏄 Stand-up-Paddling
🚲 Heimtrainer
🤸 Step-Aerobic
🦵 Step-ups
🏋️ Krafttraining
🙆 Dehnen
🚶 Spazierengehen
🧘 Sonnengruß
🤸 Superman (Rückenübung)
🏄 Surfen
🏋️ Schlingentraining
💃 Swingtanz
🏊 Synchronschwimmen
🏓 Tischtennis
🥋 Taekwondo
🧘 Tai-Chi
💃 Tango
💃 Stepptanz
🎾 Tennis
🏋️ Reifen-Flips
🦶 Fußspitzenheben
🏃 Traillauf
🤸 Trampolinspringen
🏊 Wassertreten
🏃 Laufband (Laufen)
🚶 Laufband (Gehen)
🥾 Trekking
🏅 Triathlon
💪 Trizeps-Dips
💪 Trizepsstrecken
🥏 Ultimate Frisbee
🚴 Einradfahren
🧹 Staubsaugen
🏋️ Vibrationsplatte
🧘 Vinyasa-Yoga
🏐 Volleyball
🤝 Ehrenamtliche Arbeit
🏄 Wakeboarden
🚶 Gehen mit Rollator
🧱 Wandliegestütze
🧱 Wandsitzen
💃 Walzer
🤽 Wasserball
🎿 Wasserski
🌱 Pflanzen gießen
🌿 Unkraut jäten
🏋️ Gewichtheben
🦽 Rollstuhlbasketball
🦽 Training im Rollstuhl
🛍️ Schaufensterbummel
🏄 Windsurfen
🪚 Holzarbeiten
🤼 Ringen
🍂 Hof- und Gartenarbeit
🧘 Yin-Yoga
🧘 Yoga
💃 Zouk
`;
