/**
 * Holds the French therapy names as one block of text, one entry per line: an emoji, a space, then
 * the name. Names contain spaces, digits, hyphens and brackets, so only the first space parts
 * emoji from name. Cutting at a fixed length would fail: the emoji of "🧘 Méditation" takes two
 * UTF-16 units, that of "⚡ TENS" one. Many entries share an emoji, as the several with 💆 do, so it
 * can't tell them apart. Lines carry no key and aren't in French alphabetical order. The text
 * begins and ends with a line break, so splitting it at line breaks gives an empty first and last
 * piece.
 */
export default `
🧘 Méditation
🫁 Respiration profonde
💆 Massage
🪡 Acupuncture
🛀 Bain chaud
🧊 Poche de glace
🔥 Compresse chauffante
🙆 Étirements
🦵 Kinésithérapie
💬 Thérapie par la parole
📓 Écriture d’un journal
😌 Relaxation musculaire progressive
🧠 Pleine conscience
💨 Respiration carrée
💨 Respiration 4-7-8
👃 Respiration alternée
🎈 Respiration par le ventre
😗 Respiration lèvres pincées
🐝 Respiration de l’abeille
🌊 Cohérence cardiaque
👣 Scan corporel
🎧 Méditation guidée
💗 Méditation de bienveillance
📿 Méditation avec mantra
🧘 Méditation transcendantale
🚶 Méditation en marchant
🧘 Méditation zen
🌅 Visualisation guidée
🙏 Exercice de gratitude
🔔 Bain sonore
💤 Yoga nidra
💭 Thérapie d’acceptation et d’engagement (ACT)
👆 Acupression
🧍 Technique Alexander
💭 Gestion de la colère
🐕 Médiation animale
🏊 Kinésithérapie en piscine
🌸 Aromathérapie
🎨 Art-thérapie
💤 Training autogène
🌿 Soin ayurvédique
🤸 Travail de l’équilibre
📈 Biofeedback
📚 Bibliothérapie
💨 Exercices de respiration
🦴 Chiropraxie
💭 Thérapie cognitivo-comportementale (TCC)
🧩 Entraînement de la mémoire
🥶 Bain froid
🚿 Douche froide
🌗 Bains chaud et froid alternés
💑 Thérapie de couple
💆 Thérapie craniosacrale
🥶 Cryothérapie
💆 Ventouses
💃 Danse-thérapie
💭 Thérapie comportementale dialectique (TCD)
📵 Pause sans écran
🎭 Dramathérapie
🪥 Brossage à sec
🪡 Aiguilles sèches
👀 EMDR
🧂 Bain au sel d’Epsom
💬 Thérapie d’exposition
👪 Thérapie familiale
🤸 Méthode Feldenkrais
🙆 Rouleau de massage
🦶 Massage des pieds
👣 Réflexologie plantaire
🌲 Bain de forêt
🌱 Jardin thérapeutique
👥 Thérapie de groupe
🙌 Massage des mains
💆 Massage de la tête
🐎 Hippothérapie
💆 Massage aux pierres chaudes
💦 Hydrothérapie
🌀 Hypnothérapie
🚨 Lumière infrarouge
🤝 Thérapie interpersonnelle
🦶 Bain de pieds Kneipp
😂 Yoga du rire
💡 Luminothérapie
💆 Drainage lymphatique
💆 Thérapie manuelle
🛀 Bain de boue
🎵 Musicothérapie
📈 Neurofeedback
🧵 Ergothérapie
👐 Ostéopathie
🎲 Thérapie par le jeu
💬 Psychanalyse
💬 Psychothérapie
🧘 Qi gong
🙌 Reiki
🧖 Sauna
🔔 Bols chantants
😴 Hygiène du sommeil
💆 Automassage
🧖 Bain de vapeur
🤝 Groupe de soutien
🧘 Tai-chi
👆 Tapotements (EFT)
🙆 Massage thaï
🛀 Bain thermal
🎯 Traitement des points gâchettes
🎥 Thérapie par réalité virtuelle
🧘 Yoga thérapeutique
🤧 Désensibilisation aux allergies
🦵 Chevillère
🦴 Ceinture lombaire
🤸 Exercices pour le dos
🛌 Repos au lit
🩹 Changement de pansement
🚽 Rééducation de la vessie
🫀 Réadaptation cardiaque
🩹 Soin de la sonde
💉 Chimiothérapie
🫁 Kinésithérapie respiratoire
🧊 Compresse froide
🩹 Bande de compression
🧦 Bas de contention
🤧 Toux contrôlée
😴 Traitement par PPC (apnée du sommeil)
🩸 Dialyse
👂 Lavage d’oreille
⚡ Électrostimulation musculaire
🦵 Jambes surélevées
👀 Exercices pour les yeux
👀 Soin des paupières
👓 Cache-œil
🦶 Soin des pieds
🚶 Rééducation de la marche
👄 Gargarisme à l’eau salée
✋ Rééducation de la main
👂 Appareil auditif
🔥 Coussin chauffant
🔥 Bouillotte
🤿 Oxygénothérapie hyperbare
💉 Immunothérapie
🎈 Spirométrie incitative
💉 Perfusion
⏰ Jeûne intermittent
🦷 Exercices de la mâchoire
🩹 Bande de kinésiologie
🦵 Genouillère
🦵 Pressothérapie des jambes
⚡ Traitement au laser
🧲 Stimulation magnétique (rTMS)
🪞 Thérapie par le miroir
🦷 Gouttière dentaire la nuit
👄 Bain de bouche
👃 Lavage de nez
💨 Nébuliseur
🧣 Minerve
🙆 Exercices pour la nuque
🦶 Attelle de nuit
🥗 Conseil en nutrition
🩹 Soin de stomie
💨 Oxygénothérapie
✋ Bain de paraffine
🚺 Exercices du périnée
💡 Photothérapie (UV)
🫁 Drainage postural
🪑 Correction de la posture
🦵 Entretien de la prothèse
🫁 Réadaptation respiratoire
⚡ Radiothérapie
🩹 Massage de cicatrice
🔊 Ondes de choc
🪑 Bain de siège
🧴 Hydratation de la peau
🚭 Arrêt du tabac
👄 Orthophonie
🍲 Inhalation de vapeur
👄 Exercices de déglutition
⚡ TENS
⚡ Tractions vertébrales
🔊 Traitement par ultrasons
⚡ Stimulation du nerf vague
👂 Rééducation vestibulaire
👓 Rééducation visuelle
🔥 Compresse chaude
🛌 Couverture lestée
🧴 Enveloppements humides
🩹 Soin de plaie
✋ Attelle de poignet
`;
