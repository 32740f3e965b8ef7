export default `
🧘 Meditazione
🫁 Respirazione profonda
💆 Massaggio
🪡 Agopuntura
🛀 Bagno caldo
🧊 Impacco di ghiaccio
🔥 Impacco caldo
🙆 Stretching
🦵 Fisioterapia
💬 Terapia con colloqui
📓 Scrivere un diario
😌 Rilassamento muscolare progressivo
🧠 Consapevolezza
💨 Respirazione quadrata
💨 Respirazione 4-7-8
👃 Respirazione a narici alternate
🎈 Respirazione addominale
😗 Respirazione a labbra socchiuse
🐝 Respirazione con ronzio
🌊 Respirazione coerente
👣 Scansione del corpo
🎧 Meditazione guidata
💗 Meditazione della gentilezza amorevole
📿 Meditazione con mantra
🧘 Meditazione trascendentale
🚶 Meditazione camminata
🧘 Meditazione zen
🌅 Visualizzazione guidata
🙏 Pratica della gratitudine
🔔 Bagno sonoro
💤 Yoga nidra
💭 Terapia di accettazione e impegno (ACT)
👆 Digitopressione
🧍 Tecnica Alexander
💭 Gestione della rabbia
🐕 Terapia con gli animali
🏊 Terapia in acqua
🌸 Aromaterapia
🎨 Arteterapia
💤 Training autogeno
🌿 Trattamento ayurvedico
🤸 Allenamento dell’equilibrio
📈 Biofeedback
📚 Biblioterapia
💨 Esercizi di respirazione
🦴 Trattamento chiropratico
💭 Terapia cognitivo-comportamentale (TCC)
🧩 Allenamento cognitivo
🥶 Immersione in acqua fredda
🚿 Doccia fredda
🌗 Bagno alternato caldo e freddo
💑 Terapia di coppia
💆 Terapia craniosacrale
🥶 Crioterapia
💆 Coppettazione
💃 Danzaterapia
💭 Terapia dialettico-comportamentale (DBT)
📵 Pausa dagli schermi
🎭 Drammaterapia
🪥 Spazzolatura a secco
🪡 Dry needling
👀 EMDR
🧂 Bagno con sali di Epsom
💬 Terapia di esposizione
👪 Terapia familiare
🤸 Metodo Feldenkrais
🙆 Rullo di gommapiuma
🦶 Massaggio ai piedi
👣 Riflessologia plantare
🌲 Bagno nel bosco
🌱 Terapia con il giardinaggio
👥 Terapia di gruppo
🙌 Massaggio alle mani
💆 Massaggio alla testa
🐎 Ippoterapia
💆 Massaggio con pietre calde
💦 Idroterapia
🌀 Ipnoterapia
🚨 Luce infrarossa
🤝 Terapia interpersonale
🦶 Pediluvio Kneipp
😂 Yoga della risata
💡 Terapia della luce
💆 Linfodrenaggio
💆 Terapia manuale
🛀 Bagno di fango
🎵 Musicoterapia
📈 Neurofeedback
🧵 Terapia occupazionale
👐 Osteopatia
🎲 Terapia del gioco
💬 Psicoanalisi
💬 Psicoterapia
🧘 Qi gong
🙌 Reiki
🧖 Sauna
🔔 Campane tibetane
😴 Buone abitudini per il sonno
💆 Automassaggio
🧖 Bagno turco
🤝 Gruppo di sostegno
🧘 Tai chi
👆 Tecnica del picchiettamento (EFT)
🙆 Massaggio thailandese
🛀 Bagno termale
🎯 Trattamento dei punti trigger
🎥 Terapia con realtà virtuale
🧘 Yogaterapia
🤧 Vaccino per l’allergia
🦵 Cavigliera
🦴 Busto per la schiena
🤸 Esercizi per la schiena
🛌 Riposo a letto
🩹 Cambio della medicazione
🚽 Allenamento della vescica
🫀 Riabilitazione cardiaca
🩹 Cura del catetere
💉 Chemioterapia
🫁 Fisioterapia respiratoria
🧊 Impacco freddo
🩹 Bendaggio compressivo
🧦 Calze a compressione
🤧 Tosse controllata
😴 Terapia con CPAP
🩸 Dialisi
👂 Lavaggio dell’orecchio
⚡ Stimolazione muscolare elettrica
🦵 Gambe sollevate
👀 Esercizi per gli occhi
👀 Igiene delle palpebre
👓 Benda per l’occhio
🦶 Cura dei piedi
🚶 Allenamento del passo
👄 Gargarismi con acqua e sale
✋ Terapia della mano
👂 Apparecchio acustico
🔥 Termoforo
🔥 Borsa dell’acqua calda
🤿 Ossigeno iperbarico
💉 Immunoterapia
🎈 Esercizi con lo spirometro
💉 Terapia per infusione
⏰ Digiuno intermittente
🦷 Esercizi per la mandibola
🩹 Taping neuromuscolare
🦵 Ginocchiera
🦵 Pressoterapia alle gambe
⚡ Laserterapia
🧲 Stimolazione magnetica (rTMS)
🪞 Terapia dello specchio
🦷 Bite notturno
👄 Collutorio
👃 Lavaggio nasale
💨 Aerosol
🧣 Collare cervicale
🙆 Esercizi per il collo
🦶 Tutore notturno
🥗 Consulenza alimentare
🩹 Cura dello stoma
💨 Ossigenoterapia
✋ Bagno di paraffina
🚺 Esercizi per il pavimento pelvico
💡 Fototerapia (UV)
🫁 Drenaggio posturale
🪑 Correzione della postura
🦵 Cura della protesi
🫁 Riabilitazione polmonare
⚡ Radioterapia
🩹 Massaggio della cicatrice
🔊 Onde d’urto
🪑 Semicupio
🧴 Idratazione della pelle
🚭 Smettere di fumare
👄 Logopedia
🍲 Suffumigi
👄 Esercizi di deglutizione
⚡ Terapia TENS
⚡ Trazione
🔊 Terapia a ultrasuoni
⚡ Stimolazione del nervo vago
👂 Riabilitazione vestibolare
👓 Terapia visiva
🔥 Impacco tiepido
🛌 Coperta ponderata
🧴 Bendaggi umidi
🩹 Cura delle ferite
✋ Polsiera
`;
