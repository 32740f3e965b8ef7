/**
 * Holds the Spanish therapy names as one template string, one therapy per line: an emoji, a space,
 * then the name. Unlike the symptoms, a line has no number, so its place and its text are what
 * tell it apart; the emoji can't, since 🧘 stands before "Meditación", "Taichí" and others. The
 * first space is the border, because names have spaces of their own. A cut at a fixed index would
 * fail: 🧘 takes two UTF-16 units and ⚡ one, so the space is at index 2 in "🧘 Meditación" and at
 * index 1 in "⚡ Tracción". The line breaks at both ends give empty pieces when the string is
 * split.
 */
export default `
🧘 Meditación
🫁 Respiración profunda
💆 Masaje
🪡 Acupuntura
🛀 Baño caliente
🧊 Bolsa de hielo
🔥 Compresa de calor
🙆 Estiramientos
🦵 Fisioterapia
💬 Terapia hablada
📓 Escribir un diario
😌 Relajación muscular progresiva
🧠 Atención plena
💨 Respiración cuadrada
💨 Respiración 4-7-8
👃 Respiración nasal alterna
🎈 Respiración abdominal
😗 Respiración con labios fruncidos
🐝 Respiración con zumbido
🌊 Respiración coherente
👣 Escaneo corporal
🎧 Meditación guiada
💗 Meditación de bondad amorosa
📿 Meditación con mantra
🧘 Meditación trascendental
🚶 Meditación al caminar
🧘 Meditación zen
🌅 Imaginación guiada
🙏 Práctica de gratitud
🔔 Baño de sonido
💤 Yoga nidra
💭 Terapia de aceptación y compromiso (ACT)
👆 Digitopuntura
🧍 Técnica Alexander
💭 Manejo de la ira
🐕 Terapia con animales
🏊 Terapia acuática
🌸 Aromaterapia
🎨 Arteterapia
💤 Entrenamiento autógeno
🌿 Tratamiento ayurvédico
🤸 Entrenamiento del equilibrio
📈 Biorretroalimentación
📚 Biblioterapia
💨 Ejercicios de respiración
🦴 Tratamiento quiropráctico
💭 Terapia cognitivo-conductual (TCC)
🧩 Entrenamiento cognitivo
🥶 Inmersión en agua fría
🚿 Ducha fría
🌗 Baño de contraste
💑 Terapia de pareja
💆 Terapia craneosacral
🥶 Crioterapia
💆 Ventosas
💃 Danzaterapia
💭 Terapia dialéctica conductual (TDC)
📵 Desconexión digital
🎭 Dramaterapia
🪥 Cepillado en seco
🪡 Punción seca
👀 EMDR
🧂 Baño con sales de Epsom
💬 Terapia de exposición
👪 Terapia familiar
🤸 Método Feldenkrais
🙆 Rodillo de espuma
🦶 Masaje de pies
👣 Reflexología de los pies
🌲 Baño de bosque
🌱 Terapia de jardinería
👥 Terapia de grupo
🙌 Masaje de manos
💆 Masaje de cabeza
🐎 Hipoterapia
💆 Masaje con piedras calientes
💦 Hidroterapia
🌀 Hipnoterapia
🚨 Luz infrarroja
🤝 Terapia interpersonal
🦶 Baño de pies Kneipp
😂 Yoga de la risa
💡 Terapia de luz
💆 Drenaje linfático
💆 Terapia manual
🛀 Baño de barro
🎵 Musicoterapia
📈 Neurorretroalimentación
🧵 Terapia ocupacional
👐 Osteopatía
🎲 Terapia de juego
💬 Psicoanálisis
💬 Psicoterapia
🧘 Chi kung
🙌 Reiki
🧖 Sauna
🔔 Cuencos tibetanos
😴 Rutina para dormir bien
💆 Automasaje
🧖 Baño de vapor
🤝 Grupo de apoyo
🧘 Taichí
👆 Técnica de toques (EFT)
🙆 Masaje tailandés
🛀 Baño termal
🎯 Terapia de puntos gatillo
🎥 Terapia con realidad virtual
🧘 Yogaterapia
🤧 Vacunas para la alergia
🦵 Tobillera
🦴 Faja para la espalda
🤸 Ejercicios para la espalda
🛌 Reposo en cama
🩹 Cambio de vendaje
🚽 Entrenamiento de la vejiga
🫀 Rehabilitación cardíaca
🩹 Cuidado de la sonda
💉 Quimioterapia
🫁 Fisioterapia respiratoria
🧊 Compresa fría
🩹 Vendaje de compresión
🧦 Medias de compresión
🤧 Tos controlada
😴 Terapia con CPAP
🩸 Diálisis
👂 Lavado de oído
⚡ Estimulación muscular eléctrica
🦵 Elevar las piernas
👀 Ejercicios para los ojos
👀 Higiene de los párpados
👓 Parche para el ojo
🦶 Cuidado de los pies
🚶 Entrenamiento de la marcha
👄 Gárgaras con agua y sal
✋ Terapia de la mano
👂 Audífono
🔥 Almohadilla eléctrica
🔥 Bolsa de agua caliente
🤿 Oxígeno hiperbárico
💉 Inmunoterapia
🎈 Ejercicios con espirómetro
💉 Terapia por infusión
⏰ Ayuno intermitente
🦷 Ejercicios para la mandíbula
🩹 Vendaje neuromuscular
🦵 Rodillera
🦵 Bomba de compresión para las piernas
⚡ Terapia láser
🧲 Estimulación magnética (EMTr)
🪞 Terapia de espejo
🦷 Férula dental nocturna
👄 Enjuague bucal
👃 Lavado nasal
💨 Nebulizador
🧣 Collarín
🙆 Ejercicios para el cuello
🦶 Férula nocturna
🥗 Asesoría de nutrición
🩹 Cuidado de la ostomía
💨 Terapia con oxígeno
✋ Baño de parafina
🚺 Ejercicios del suelo pélvico
💡 Fototerapia (UV)
🫁 Drenaje postural
🪑 Corrección de la postura
🦵 Cuidado de la prótesis
🫁 Rehabilitación pulmonar
⚡ Radioterapia
🩹 Masaje de cicatrices
🔊 Ondas de choque
🪑 Baño de asiento
🧴 Hidratación de la piel
🚭 Dejar de fumar
👄 Terapia del habla
🍲 Inhalación de vapor
👄 Ejercicios para tragar
⚡ Terapia TENS
⚡ Tracción
🔊 Terapia con ultrasonido
⚡ Estimulación del nervio vago
👂 Rehabilitación vestibular
👓 Terapia visual
🔥 Compresa tibia
🛌 Manta con peso
🧴 Vendajes húmedos
🩹 Cuidado de heridas
✋ Muñequera
`;
