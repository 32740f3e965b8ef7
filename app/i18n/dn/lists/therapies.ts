export default `
🧘 Meditation
🫁 Dyb vejrtrækning
💆 Massage
🪡 Akupunktur
🛀 Varmt bad
🧊 Ispose
🔥 Varmepakning
🙆 Udstrækning
🦵 Fysioterapi
💬 Samtaleterapi
📓 Dagbogsskrivning
😌 Progressiv muskelafspænding
🧠 Mindfulness
💨 Boksåndedræt
💨 4-7-8-åndedræt
👃 Skiftende næseåndedræt
🎈 Maveåndedræt
😗 Åndedræt med spidsede læber
🐝 Summende åndedræt
🌊 Kohærent åndedræt
👣 Kropsskanning
🎧 Guidet meditation
💗 Kærlig venlighed-meditation
📿 Mantrameditation
🧘 Transcendental meditation
🚶 Gående meditation
🧘 Zenmeditation
🌅 Guidet fantasirejse
🙏 Taknemmelighedsøvelse
🔔 Lydbad
💤 Yoga nidra
💭 Acceptance and commitment-terapi (ACT)
👆 Akupressur
🧍 Alexanderteknik
💭 Vredeshåndtering
🐕 Terapi med dyr
🏊 Træning i varmtvandsbassin
🌸 Aromaterapi
🎨 Kunstterapi
💤 Autogen træning
🌿 Ayurvedisk behandling
🤸 Balancetræning
📈 Biofeedback
📚 Biblioterapi
💨 Åndedrætsøvelser
🦴 Kiropraktik
💭 Kognitiv adfærdsterapi (KAT)
🧩 Hukommelsestræning
🥶 Isbad
🚿 Koldt brusebad
🌗 Vekselbad
💑 Parterapi
💆 Kraniosakralterapi
🥶 Kuldeterapi
💆 Kopsætning
💃 Danseterapi
💭 Dialektisk adfærdsterapi (DAT)
📵 Digital pause
🎭 Dramaterapi
🪥 Tørbørstning
🪡 Dry needling
👀 EMDR
🧂 Bad med epsomsalt
💬 Eksponeringsterapi
👪 Familieterapi
🤸 Feldenkrais-metoden
🙆 Foamroller
🦶 Fodmassage
👣 Zoneterapi
🌲 Skovbadning
🌱 Haveterapi
👥 Gruppeterapi
🙌 Håndmassage
💆 Hovedmassage
🐎 Rideterapi
💆 Massage med varme sten
💦 Vandterapi
🌀 Hypnoterapi
🚨 Infrarødt lys
🤝 Interpersonel terapi
🦶 Kneipp-fodbad
😂 Latteryoga
💡 Lysterapi
💆 Lymfedrænage
💆 Manuel terapi
🛀 Mudderbad
🎵 Musikterapi
📈 Neurofeedback
🧵 Ergoterapi
👐 Osteopati
🎲 Legeterapi
💬 Psykoanalyse
💬 Psykoterapi
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Syngeskåle
😴 Gode søvnvaner
💆 Selvmassage
🧖 Dampbad
🤝 Støttegruppe
🧘 Tai chi
👆 Bankemetoden (EFT)
🙆 Thaimassage
🛀 Termisk bad
🎯 Triggerpunktbehandling
🎥 Virtual reality-terapi
🧘 Yogaterapi
🤧 Allergivaccination
🦵 Ankelbandage
🦴 Rygbandage
🤸 Rygøvelser
🛌 Sengeleje
🩹 Skift af forbinding
🚽 Blæretræning
🫀 Hjerterehabilitering
🩹 Kateterpleje
💉 Kemoterapi
🫁 Lungefysioterapi
🧊 Koldt omslag
🩹 Kompressionsbandage
🧦 Støttestrømper
🤧 Kontrolleret hoste
😴 CPAP-behandling
🩸 Dialyse
👂 Øreskylning
⚡ Elektrisk muskelstimulation
🦵 Benene højt på en pude
👀 Øjenøvelser
👀 Pleje af øjenlåg
👓 Øjenklap
🦶 Fodpleje
🚶 Gangtræning
👄 Gurgling med saltvand
✋ Håndterapi
👂 Høreapparat
🔥 Varmepude
🔥 Varmedunk
🤿 Trykkammerbehandling
💉 Immunterapi
🎈 Åndedrætstræning med spirometer
💉 Infusionsbehandling
⏰ Periodisk faste
🦷 Kæbeøvelser
🩹 Kinesiotape
🦵 Knæbandage
🦵 Kompressionspumpe til benene
⚡ Laserbehandling
🧲 Magnetstimulation (rTMS)
🪞 Spejlterapi
🦷 Bideskinne om natten
👄 Mundskyl
👃 Næseskylning
💨 Forstøver
🧣 Halskrave
🙆 Nakkeøvelser
🦶 Fodskinne om natten
🥗 Kostvejledning
🩹 Stomipleje
💨 Iltbehandling
✋ Paraffinbad
🚺 Bækkenbundstræning
💡 Lysbehandling (UV)
🫁 Drænagestilling
🪑 Holdningstræning
🦵 Protesepleje
🫁 Lungerehabilitering
⚡ Strålebehandling
🩹 Arvævsmassage
🔊 Trykbølgebehandling
🪑 Siddebad
🧴 Fugtighedscreme til huden
🚭 Rygestop
👄 Taletræning
🍲 Dampinhalation
👄 Synkeøvelser
⚡ TENS-behandling
⚡ Trækbehandling
🔊 Ultralydsbehandling
⚡ Vagusnervestimulation
👂 Svimmelhedstræning
👓 Synstræning
🔥 Varmt omslag
🛌 Tyngdedyne
🧴 Våde omslag til huden
🩹 Sårpleje
✋ Håndledsskinne
`;
