export default `
🧘 Meditation
🫁 Tiefes Atmen
💆 Massage
🪡 Akupunktur
🛀 Warmes Bad
🧊 Kühlpack
🔥 Wärmepackung
🙆 Dehnen
🦵 Physiotherapie
💬 Gesprächstherapie
📓 Tagebuch schreiben
😌 Progressive Muskelentspannung
🧠 Achtsamkeit
💨 Box-Atmung
💨 4-7-8-Atmung
👃 Wechselatmung
🎈 Bauchatmung
😗 Lippenbremse
🐝 Bienenatmung
🌊 Kohärentes Atmen
👣 Bodyscan
🎧 Geführte Meditation
💗 Metta-Meditation
📿 Mantra-Meditation
🧘 Transzendentale Meditation
🚶 Gehmeditation
🧘 Zen-Meditation
🌅 Fantasiereise
🙏 Dankbarkeitsübung
🔔 Klangbad
💤 Yoga Nidra
💭 Akzeptanz- und Commitment-Therapie (ACT)
👆 Akupressur
🧍 Alexander-Technik
💭 Aggressionsbewältigung
🐕 Tiergestützte Therapie
🏊 Bewegungsbad
🌸 Aromatherapie
🎨 Kunsttherapie
💤 Autogenes Training
🌿 Ayurveda-Behandlung
🤸 Gleichgewichtstraining
📈 Biofeedback
📚 Bibliotherapie
💨 Atemübungen
🦴 Chiropraktik
💭 Kognitive Verhaltenstherapie (KVT)
🧩 Gedächtnistraining
🥶 Eisbad
🚿 Kalte Dusche
🌗 Wechselbad
💑 Paartherapie
💆 Craniosacral-Therapie
🥶 Kältetherapie
💆 Schröpfen
💃 Tanztherapie
💭 Dialektisch-Behaviorale Therapie (DBT)
📵 Digitale Auszeit
🎭 Dramatherapie
🪥 Trockenbürsten
🪡 Dry Needling
👀 EMDR
🧂 Bittersalzbad
💬 Expositionstherapie
👪 Familientherapie
🤸 Feldenkrais-Methode
🙆 Faszienrolle
🦶 Fußmassage
👣 Fußreflexzonenmassage
🌲 Waldbaden
🌱 Gartentherapie
👥 Gruppentherapie
🙌 Handmassage
💆 Kopfmassage
🐎 Hippotherapie
💆 Hot-Stone-Massage
💦 Hydrotherapie
🌀 Hypnotherapie
🚨 Rotlicht
🤝 Interpersonelle Therapie
🦶 Kneipp-Fußbad
😂 Lachyoga
💡 Lichttherapie
💆 Lymphdrainage
💆 Manuelle Therapie
🛀 Moorbad
🎵 Musiktherapie
📈 Neurofeedback
🧵 Ergotherapie
👐 Osteopathie
🎲 Spieltherapie
💬 Psychoanalyse
💬 Psychotherapie
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Klangschalen
😴 Schlafhygiene
💆 Selbstmassage
🧖 Dampfbad
🤝 Selbsthilfegruppe
🧘 Tai-Chi
👆 Klopftechnik (EFT)
🙆 Thaimassage
🛀 Thermalbad
🎯 Triggerpunkt-Therapie
🎥 Virtual-Reality-Therapie
🧘 Yogatherapie
🤧 Hyposensibilisierung
🦵 Sprunggelenkorthese
🦴 Rückenorthese
🤸 Rückengymnastik
🛌 Bettruhe
🩹 Verbandswechsel
🚽 Blasentraining
🫀 Herzreha
🩹 Katheterpflege
💉 Chemotherapie
🫁 Atemphysiotherapie
🧊 Kalter Umschlag
🩹 Kompressionsverband
🧦 Kompressionsstrümpfe
🤧 Kontrolliertes Husten
😴 CPAP-Therapie
🩸 Dialyse
👂 Ohrspülung
⚡ Elektrische Muskelstimulation
🦵 Beine hochlagern
👀 Augenübungen
👀 Lidrandpflege
👓 Augenpflaster
🦶 Fußpflege
🚶 Gangtraining
👄 Gurgeln mit Salzwasser
✋ Handtherapie
👂 Hörgerät
🔥 Heizkissen
🔥 Wärmflasche
🤿 Hyperbare Sauerstofftherapie
💉 Immuntherapie
🎈 Atemtraining mit Spirometer
💉 Infusionstherapie
⏰ Intervallfasten
🦷 Kieferübungen
🩹 Kinesiologisches Tape
🦵 Knieorthese
🦵 Beinkompressionspumpe
⚡ Lasertherapie
🧲 Magnetstimulation (rTMS)
🪞 Spiegeltherapie
🦷 Aufbissschiene
👄 Mundspülung
👃 Nasenspülung
💨 Inhalation mit Vernebler
🧣 Halskrause
🙆 Nackenübungen
🦶 Nachtschiene
🥗 Ernährungsberatung
🩹 Stomapflege
💨 Sauerstofftherapie
✋ Paraffinbad
🚺 Beckenbodentraining
💡 UV-Phototherapie
🫁 Drainagelagerung
🪑 Haltungskorrektur
🦵 Prothesenpflege
🫁 Lungenreha
⚡ Strahlentherapie
🩹 Narbenmassage
🔊 Stoßwellentherapie
🪑 Sitzbad
🧴 Hautpflege
🚭 Rauchentwöhnung
👄 Logopädie
🍲 Dampfinhalation
👄 Schluckübungen
⚡ TENS-Therapie
⚡ Traktionsbehandlung
🔊 Ultraschalltherapie
⚡ Vagusnervstimulation
👂 Gleichgewichtstherapie
👓 Sehtraining
🔥 Warmer Umschlag
🛌 Gewichtsdecke
🧴 Feuchte Verbände
🩹 Wundversorgung
✋ Handgelenkschiene
`;
