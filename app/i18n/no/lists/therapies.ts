export default `
🧘 Meditasjon
🫁 Dyp pusting
💆 Massasje
🪡 Akupunktur
🛀 Varmt bad
🧊 Ispose
🔥 Varmepakning
🙆 Tøying
🦵 Fysioterapi
💬 Samtaleterapi
📓 Skrive dagbok
😌 Progressiv muskelavspenning
🧠 Oppmerksomt nærvær
💨 Boksepusting
💨 4-7-8-pusting
👃 Vekselpusting gjennom nesen
🎈 Magepusting
😗 Leppepusting
🐝 Summende pust
🌊 Rolig, jevn pust
👣 Kroppsskanning
🎧 Ledet meditasjon
💗 Kjærlig vennlighet-meditasjon
📿 Mantrameditasjon
🧘 Transcendental meditasjon
🚶 Gåmeditasjon
🧘 Zenmeditasjon
🌅 Ledet fantasireise
🙏 Takknemlighetsøvelse
🔔 Lydbad
💤 Yoga nidra
💭 Aksept- og forpliktelsesterapi (ACT)
👆 Akupressur
🧍 Alexanderteknikk
💭 Sinnemestring
🐕 Dyreassistert terapi
🏊 Trening i basseng
🌸 Aromaterapi
🎨 Kunstterapi
💤 Autogen trening
🌿 Ayurvedisk behandling
🤸 Balansetrening
📈 Biofeedback
📚 Biblioterapi
💨 Pusteøvelser
🦴 Kiropraktikk
💭 Kognitiv atferdsterapi (KAT)
🧩 Kognitiv trening
🥶 Isbad
🚿 Kald dusj
🌗 Vekselbad
💑 Parterapi
💆 Kraniosakralterapi
🥶 Kuldebehandling
💆 Koppebehandling
💃 Danseterapi
💭 Dialektisk atferdsterapi (DBT)
📵 Digital pause
🎭 Dramaterapi
🪥 Tørrbørsting
🪡 Dry needling
👀 EMDR
🧂 Bad med epsomsalt
💬 Eksponeringsterapi
👪 Familieterapi
🤸 Feldenkraismetoden
🙆 Massasje med skumrulle
🦶 Fotmassasje
👣 Fotsoneterapi
🌲 Skogsbad
🌱 Hageterapi
👥 Gruppeterapi
🙌 Håndmassasje
💆 Hodemassasje
🐎 Rideterapi
💆 Massasje med varme steiner
💦 Vannbehandling
🌀 Hypnoterapi
🚨 Infrarødt lys
🤝 Interpersonlig terapi
🦶 Fotbad etter Kneipp
😂 Latteryoga
💡 Lysbehandling
💆 Lymfedrenasje
💆 Manuellterapi
🛀 Gjørmebad
🎵 Musikkterapi
📈 Nevrofeedback
🧵 Ergoterapi
👐 Osteopati
🎲 Leketerapi
💬 Psykoanalyse
💬 Psykoterapi
🧘 Qigong
🙌 Reiki
🧖 Badstue
🔔 Syngeboller
😴 Gode søvnvaner
💆 Selvmassasje
🧖 Dampbad
🤝 Støttegruppe
🧘 Tai chi
👆 Tapping (EFT)
🙆 Thaimassasje
🛀 Termalbad
🎯 Triggerpunktbehandling
🎥 Terapi med virtuell virkelighet
🧘 Yogaterapi
🤧 Allergivaksinasjon
🦵 Ankelstøtte
🦴 Ryggstøtte
🤸 Ryggøvelser
🛌 Sengeleie
🩹 Skifte av bandasje
🚽 Blæretrening
🫀 Hjerterehabilitering
🩹 Kateterstell
💉 Cellegift
🫁 Lungefysioterapi
🧊 Kaldt omslag
🩹 Kompresjonsbandasje
🧦 Kompresjonsstrømper
🤧 Kontrollert hosting
😴 CPAP-behandling
🩸 Dialyse
👂 Øreskylling
⚡ Elektrisk muskelstimulering
🦵 Bein høyt
👀 Øyeøvelser
👀 Stell av øyelokkene
👓 Øyelapp
🦶 Fotpleie
🚶 Gangtrening
👄 Gurgling med saltvann
✋ Håndterapi
👂 Høreapparat
🔥 Varmepute
🔥 Varmeflaske
🤿 Trykkammerbehandling
💉 Immunterapi
🎈 Pustetrening med spirometer
💉 Infusjonsbehandling
⏰ Periodisk faste
🦷 Kjeveøvelser
🩹 Kinesiotape
🦵 Knestøtte
🦵 Kompresjonspumpe for beina
⚡ Laserbehandling
🧲 Magnetstimulering (rTMS)
🪞 Speilterapi
🦷 Bittskinne om natten
👄 Munnskylling
👃 Neseskylling
💨 Forstøverapparat
🧣 Nakkekrage
🙆 Nakkeøvelser
🦶 Nattskinne
🥗 Kostholdsveiledning
🩹 Stomistell
💨 Oksygenbehandling
✋ Parafinbad
🚺 Bekkenbunnstrening
💡 Lysbehandling med UV
🫁 Drenasjeleie
🪑 Holdningskorrigering
🦵 Protesestell
🫁 Lungerehabilitering
⚡ Strålebehandling
🩹 Arrmassasje
🔊 Trykkbølgebehandling
🪑 Sittebad
🧴 Fuktighetspleie av huden
🚭 Røykeslutt
👄 Logopedi
🍲 Dampinhalasjon
👄 Svelgeøvelser
⚡ TENS-behandling
⚡ Strekkbehandling
🔊 Ultralydbehandling
⚡ Vagusnervestimulering
👂 Trening av balanseorganet
👓 Synstrening
🔥 Varmt omslag
🛌 Vektdyne
🧴 Våte bandasjer
🩹 Sårstell
✋ Håndleddsskinne
`;
