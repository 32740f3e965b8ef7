export default `
🧘 Meditasi
🫁 Napas dalam
💆 Pijat
🪡 Akupunktur
🛀 Mandi air hangat
🧊 Kompres es
🔥 Kompres panas
🙆 Peregangan
🦵 Fisioterapi
💬 Terapi bicara
📓 Menulis jurnal
😌 Relaksasi otot progresif
🧠 Kesadaran penuh
💨 Napas kotak
💨 Napas 4-7-8
👃 Napas lubang hidung bergantian
🎈 Napas perut
😗 Napas bibir mengerucut
🐝 Napas dengung
🌊 Napas koheren
👣 Pindai tubuh
🎧 Meditasi terpandu
💗 Meditasi cinta kasih
📿 Meditasi mantra
🧘 Meditasi transendental
🚶 Meditasi berjalan
🧘 Meditasi zen
🌅 Perjalanan imajinasi
🙏 Latihan bersyukur
🔔 Mandi suara
💤 Yoga nidra
💭 Terapi penerimaan dan komitmen (ACT)
👆 Akupresur
🧍 Teknik Alexander
💭 Mengelola amarah
🐕 Terapi dengan hewan
🏊 Terapi air di kolam
🌸 Aromaterapi
🎨 Terapi seni
💤 Latihan autogenik
🌿 Pengobatan ayurveda
🤸 Latihan keseimbangan
📈 Umpan balik biologis
📚 Biblioterapi
💨 Latihan pernapasan
🦴 Kiropraktik
💭 Terapi perilaku kognitif (CBT)
🧩 Latihan kognitif
🥶 Berendam air es
🚿 Mandi air dingin
🌗 Rendam panas-dingin bergantian
💑 Terapi pasangan
💆 Terapi kraniosakral
🥶 Krioterapi
💆 Bekam
💃 Terapi tari
💭 Terapi perilaku dialektis (DBT)
📵 Puasa gawai
🎭 Terapi drama
🪥 Sikat kulit kering
🪡 Jarum kering
👀 EMDR
🧂 Mandi garam Epsom
💬 Terapi paparan
👪 Terapi keluarga
🤸 Metode Feldenkrais
🙆 Pijat dengan rol busa
🦶 Pijat kaki
👣 Refleksologi kaki
🌲 Mandi hutan
🌱 Terapi berkebun
👥 Terapi kelompok
🙌 Pijat tangan
💆 Pijat kepala
🐎 Terapi berkuda
💆 Pijat batu panas
💦 Hidroterapi
🌀 Hipnoterapi
🚨 Sinar inframerah
🤝 Terapi interpersonal
🦶 Rendam kaki Kneipp
😂 Yoga tawa
💡 Terapi cahaya
💆 Pijat drainase limfe
💆 Terapi manual
🛀 Mandi lumpur
🎵 Terapi musik
📈 Neurofeedback
🧵 Terapi okupasi
👐 Osteopati
🎲 Terapi bermain
💬 Psikoanalisis
💬 Psikoterapi
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Mangkuk Tibet
😴 Kebiasaan tidur sehat
💆 Pijat sendiri
🧖 Mandi uap
🤝 Kelompok dukungan
🧘 Tai chi
👆 Ketukan titik tubuh (EFT)
🙆 Pijat Thailand
🛀 Pemandian air panas alami
🎯 Terapi titik picu
🎥 Terapi realitas virtual
🧘 Terapi yoga
🤧 Suntik alergi
🦵 Penyangga pergelangan kaki
🦴 Penyangga punggung
🤸 Latihan punggung
🛌 Istirahat di tempat tidur
🩹 Ganti perban
🚽 Latihan kandung kemih
🫀 Rehabilitasi jantung
🩹 Perawatan kateter
💉 Kemoterapi
🫁 Fisioterapi dada
🧊 Kompres dingin
🩹 Perban kompresi
🧦 Stoking kompresi
🤧 Batuk terkendali
😴 Terapi CPAP
🩸 Cuci darah
👂 Bilas telinga
⚡ Stimulasi listrik otot
🦵 Meninggikan kaki
👀 Latihan mata
👀 Membersihkan kelopak mata
👓 Penutup mata
🦶 Perawatan kaki
🚶 Latihan berjalan
👄 Kumur air garam
✋ Terapi tangan
👂 Alat bantu dengar
🔥 Bantal pemanas
🔥 Botol air panas
🤿 Terapi oksigen hiperbarik
💉 Imunoterapi
🎈 Latihan napas dengan spirometer
💉 Terapi infus
⏰ Puasa berselang
🦷 Latihan rahang
🩹 Plester kinesio
🦵 Penyangga lutut
🦵 Pompa kompresi kaki
⚡ Terapi laser
🧲 Stimulasi magnetik (rTMS)
🪞 Terapi cermin
🦷 Pelindung gigi malam
👄 Obat kumur
👃 Cuci hidung
💨 Nebulizer
🧣 Penyangga leher
🙆 Latihan leher
🦶 Bidai malam
🥗 Konseling gizi
🩹 Perawatan stoma
💨 Terapi oksigen
✋ Rendam parafin
🚺 Latihan dasar panggul
💡 Fototerapi (UV)
🫁 Posisi drainase paru
🪑 Perbaikan postur
🦵 Perawatan prostesis
🫁 Rehabilitasi paru
⚡ Radioterapi
🩹 Pijat bekas luka
🔊 Terapi gelombang kejut
🪑 Rendam duduk
🧴 Pelembap kulit
🚭 Berhenti merokok
👄 Terapi wicara
🍲 Hirup uap
👄 Latihan menelan
⚡ Terapi TENS
⚡ Terapi traksi
🔊 Terapi ultrasonik
⚡ Stimulasi saraf vagus
👂 Rehabilitasi keseimbangan
👓 Terapi penglihatan
🔥 Kompres hangat
🛌 Selimut berbobot
🧴 Balut basah
🩹 Perawatan luka
✋ Bidai pergelangan tangan
`;
