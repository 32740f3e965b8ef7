export default `
🚶 Marche
🏃 Course à pied
🚴 Vélo
🏊 Natation
🧍 Temps debout
⏱️ Minutes en zone active
💪 Roulette abdominale
🤸 Acrobatie
🧗 Accrobranche
🤸 Aérobic
🏊 Aquagym
🏃 Aquajogging
🏹 Tir à l’arc
💪 Cercles avec les bras
🪑 Gym dans le fauteuil
🏋️ Développé Arnold
🧘 Ashtanga yoga
🏃 Athlétisme
👶 Baby-sitting
🏸 Badminton
🍞 Pâtisserie et pain
🤸 Planche d’équilibre
🧍 Exercices d’équilibre
💃 Danse classique
💃 Danse de salon
🏋️ Curl à la barre
🏋️ Rowing à la barre
💃 Exercices à la barre de danse
⚾ Baseball
🏀 Basket-ball
🪢 Corde ondulatoire
🏐 Beach-volley
💃 Danse orientale
🪑 Dips sur banc
🏋️ Développé couché
🏋️ Rowing buste penché
💪 Curl biceps
🎱 Billard
🤸 Bras et jambe opposés à quatre pattes
🐦 Observation des oiseaux
🚴 BMX
🎳 Pétanque
🏄 Bodyboard
💪 Musculation au poids du corps
🧗 Escalade de bloc
🎳 Bowling
🤸 Sauts sur caisson
🥊 Boxe
🥋 Jiu-jitsu brésilien
💃 Breakdance
🚶 Marche rapide
🏋️ Squats bulgares
🤸 Burpees
🏋️ Écartés à la poulie
🏋️ Rowing à la poulie
🦵 Extensions des mollets
🤸 Callisthénie
🏕️ Camping
🛶 Canoë
🥋 Capoeira
🚗 Lavage de la voiture
🔨 Menuiserie
📦 Port de cartons
🛍️ Port des courses
🪑 Yoga sur chaise
📣 Cheerleading
🏋️ Écartés couchés
🏋️ Presse pectorale
👶 Garde d’enfants
💪 Tractions en supination
🪵 Coupe du bois
🤸 Circuit training
🤸 Ouverture des genoux sur le côté
🧹 Ménage
🚿 Nettoyage de la salle de bains
🪟 Nettoyage des vitres
🧗 Escalade
🧘 Étirement du cobra
🍳 Cuisine
🤸 Gainage
🏏 Cricket
🏋️ Cross-training
🏃 Cross-country
🎿 Ski de fond
🤸 Crunchs
🥌 Curling
🚴 Vélo pour aller au travail
🚴 Cyclo-cross
💃 Danse
🎯 Fléchettes
🤸 Bras et jambe opposés sur le dos
🏋️ Soulevé de terre
🪨 Bêchage
💪 Dips
🥏 Disc-golf
🍽️ Vaisselle
🐕 Dressage du chien
🐕 Promenade du chien
⛷️ Ski de descente
🐉 Bateau-dragon
🥁 Batterie
🏋️ Développé aux haltères
🏋️ Rowing aux haltères
🧹 Dépoussiérage
🚴 Vélo électrique
🏃 Vélo elliptique
🏇 Voltige équestre
🏐 Ballon de gym
🎮 Jeux vidéo actifs
🏋️ Tirage vers le visage
💪 Marche du fermier
🤺 Escrime
🏑 Hockey sur gazon
🎣 Pêche
💃 Flamenco
🤸 Exercices de souplesse
🧹 Balayage
🏑 Floorball
🦵 Battements de jambes
💃 Danse folklorique
⚽ Baby-foot
🏈 Football américain
🤿 Apnée
🥏 Frisbee
🏋️ Squats avant
⚽ Futsal
🌱 Jardinage
🥾 Géocaching
🤸 Pont fessier
🏋️ Squats goblet
🏌️ Golf
🛒 Courses
🤸 Gymnastique
🦵 Étirement de l’arrière des cuisses
🤾 Handball
🚴 Handbike
🤸 Équilibre sur les mains
🪂 Deltaplane
🧘 Hatha yoga
🏋️ Port de charges lourdes
🦵 Montées sur la pointe des pieds
🤸 Montées de genoux
🏃 Entraînement fractionné de haute intensité (HIIT)
🥾 Randonnée
🦵 Écartement de la jambe
🧘 Ouverture des hanches
🏋️ Extension des hanches sur banc
💃 Hip-hop
🏒 Hockey sur glace
🤸 Gainage en banane
🔨 Bricolage
🐎 Soins aux chevaux
🏇 Équitation
🧺 Tâches ménagères
⭕ Hula hoop
🏃 Course de haies
🏊 Bain glacé en plein air
⛸️ Patin à glace
🚴 Vélo en salle
🚣 Rameur
⛸️ Roller en ligne
🏃 Course fractionnée
🧺 Repassage
🧘 Exercices isométriques
💃 Danse jazz
🏃 Jogging
🥋 Judo
🤹 Jonglage
🪢 Corde à sauter
🤸 Squats sautés
🤸 Jumping jacks
🥋 Karaté
🏎️ Karting
🛶 Kayak
🏋️ Balancers de kettlebell
🏋️ Kettlebell
🛴 Trottinette
🥊 Kickboxing
🪁 Cerf-volant
🏄 Kitesurf
🦵 Extensions du genou
🧘 Kundalini yoga
🥍 Lacrosse
🏋️ Tirage à la poulie haute
🏋️ Élévations latérales
💃 Danses latines
🧺 Lessive
🌱 Tonte de la pelouse
🍂 Ramassage des feuilles
🦵 Leg curl
🦵 Leg extension
🦵 Presse à jambes
🦵 Levées de jambes
🦵 Balancements de jambe
💃 Danse en ligne
🏃 Saut en longueur
🏃 Course de fond
🦵 Fentes
🛏️ Faire le lit
🏃 Marathon
🥁 Fanfare
🚶 Marche sur place
🥋 Arts martiaux
🏋️ Exercices au médecine-ball
⛳ Minigolf
🥊 Arts martiaux mixtes
🤸 Exercices de mobilité
🧹 Lavage du sol
🏍️ Moto
🚵 VTT
🤸 Mountain climbers
🧗 Alpinisme
📦 Déménagement
🥊 Muay-thaï
💪 Muscle-ups
🙆 Étirements de la nuque
🏐 Netball
🎳 Quilles
🚶 Marche nordique
🏊 Nage en eau libre
🧭 Course d’orientation
🚣 Pirogue
🏋️ Développé au-dessus de la tête
🎾 Padel
🎨 Peinture
🖌️ Peinture des murs
🪂 Parapente
🏃 Parkour
🏋️ Écartés à la machine
🚣 Pédalo
🧘 Bascules du bassin
🎹 Piano
🏓 Pickleball
🎣 Pêche depuis un ponton
🤸 Pilates
🚶 Pèlerinage à pied
🤸 Planche
🌳 Plantation d’arbres
🏊 Plongeon
🧸 Jeux avec les enfants
🐕 Jeux avec les animaux
🏃 Plogging
🤸 Pliométrie
💃 Pole dance
🏇 Polo
🧘 Power yoga
🏋️ Force athlétique
🏋️ Curl au pupitre
🤰 Gym prénatale
🧘 Yoga prénatal
💪 Tractions
🥊 Sac de frappe
💪 Pompes
👶 Promenade avec la poussette
🦽 Pousser un fauteuil roulant
🦵 Étirement de l’avant des cuisses
🎾 Racquetball
🚣 Rafting
👐 Exercices d’amplitude des articulations
🛋️ Déplacement de meubles
🚲 Vélo semi-allongé
🏋️ Exercices avec élastique
🤸 Gymnastique rythmique
🚴 Vélo de route
🧗 Escalade en falaise
🛼 Patin à roulettes
🛼 Ski à roulettes
🏋️ Soulevé de terre roumain
🪢 Montée à la corde
🚣 Aviron
🎒 Marche avec sac lesté
🏉 Rugby
🤸 Rotations russes
⛵ Voile
💃 Salsa
🏃 Exercices avec sac de sable
🤿 Plongée sous-marine
🦵 Marche assise
🏋️ Rowing assis
💪 Boxe dans le vide
🏋️ Développé épaules
🙆 Roulements d’épaules
🏋️ Haussements d’épaules
❄️ Déneigement à la pelle
🤸 Planche latérale
🎤 Chant
🧘 Se lever d’une chaise et se rasseoir
🤸 Relevés de buste
🛹 Skateboard
🎿 Saut à ski
🎿 Ski de randonnée
⛷️ Ski
🪂 Parachutisme
🧍 Slackline
🛷 Luge
🤿 Plongée avec tuba
🏂 Snowboard
🥾 Raquettes à neige
⚽ Foot
🥎 Softball
🏃 Sprint
🎾 Squash
🏋️ Squats
🪜 Montée d’escaliers
🪜 Stepper
🏄 Stand-up paddle
🚲 Vélo d’appartement
🤸 Step
🦵 Montées sur une marche
🏋️ Musculation
🙆 Étirements
🚶 Promenade
🧘 Salutations au soleil
🤸 Superman (exercice du dos)
🏄 Surf
🏋️ Entraînement en suspension
💃 Danse swing
🏊 Natation synchronisée
🏓 Tennis de table
🥋 Taekwondo
🧘 Tai-chi
💃 Tango
💃 Claquettes
🎾 Tennis
🏋️ Retournements de pneu
🦶 Relevés de la pointe des pieds
🏃 Trail
🤸 Trampoline
🏊 Nage sur place
🏃 Course sur tapis
🚶 Marche sur tapis
🥾 Trek
🏅 Triathlon
💪 Dips triceps
💪 Extensions des triceps
🥏 Ultimate
🚴 Monocycle
🧹 Aspirateur
🏋️ Plateforme vibrante
🧘 Vinyasa yoga
🏐 Volley-ball
🤝 Bénévolat
🏄 Wakeboard
🚶 Marche avec un déambulateur
🧱 Pompes contre un mur
🧱 Chaise contre un mur
💃 Valse
🤽 Water-polo
🎿 Ski nautique
🌱 Arrosage des plantes
🌿 Désherbage
🏋️ Haltérophilie
🦽 Basket en fauteuil
🦽 Exercices en fauteuil roulant
🛍️ Lèche-vitrines
🏄 Planche à voile
🪚 Travail du bois
🤼 Lutte
🍂 Travaux au jardin
🧘 Yin yoga
🧘 Yoga
💃 Zouk
`;
