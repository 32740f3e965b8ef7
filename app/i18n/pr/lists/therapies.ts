export default `
🧘 Meditação
🫁 Respiração profunda
💆 Massagem
🪡 Acupuntura
🛀 Banho morno
🧊 Bolsa de gelo
🔥 Compressa de calor
🙆 Alongamento
🦵 Fisioterapia
💬 Terapia de conversa
📓 Escrever no diário
😌 Relaxamento muscular progressivo
🧠 Atenção plena
💨 Respiração quadrada
💨 Respiração 4-7-8
👃 Respiração por narinas alternadas
🎈 Respiração pela barriga
😗 Respiração com lábios semicerrados
🐝 Respiração da abelha
🌊 Respiração coerente
👣 Escaneamento corporal
🎧 Meditação guiada
💗 Meditação da bondade amorosa
📿 Meditação com mantra
🧘 Meditação transcendental
🚶 Meditação caminhando
🧘 Meditação zen
🌅 Visualização guiada
🙏 Prática de gratidão
🔔 Banho de sons
💤 Ioga nidra
💭 Terapia de aceitação e compromisso (ACT)
👆 Acupressão
🧍 Técnica de Alexander
💭 Controle da raiva
🐕 Terapia com animais
🏊 Terapia na água
🌸 Aromaterapia
🎨 Arteterapia
💤 Treinamento autógeno
🌿 Tratamento ayurvédico
🤸 Treino de equilíbrio
📈 Biorretroalimentação (biofeedback)
📚 Biblioterapia
💨 Exercícios de respiração
🦴 Quiropraxia
💭 Terapia cognitivo-comportamental (TCC)
🧩 Treino cognitivo
🥶 Banho de gelo
🚿 Banho frio
🌗 Banho de contraste
💑 Terapia de casal
💆 Terapia craniossacral
🥶 Crioterapia
💆 Ventosaterapia
💃 Dançaterapia
💭 Terapia comportamental dialética (DBT)
📵 Pausa digital
🎭 Dramaterapia
🪥 Escovação a seco
🪡 Agulhamento a seco
👀 EMDR
🧂 Banho com sal de Epsom
💬 Terapia de exposição
👪 Terapia familiar
🤸 Método Feldenkrais
🙆 Rolo de liberação miofascial
🦶 Massagem nos pés
👣 Reflexologia dos pés
🌲 Banho de floresta
🌱 Hortoterapia
👥 Terapia em grupo
🙌 Massagem nas mãos
💆 Massagem na cabeça
🐎 Equoterapia
💆 Massagem com pedras quentes
💦 Hidroterapia
🌀 Hipnoterapia
🚨 Luz infravermelha
🤝 Terapia interpessoal
🦶 Banho de Kneipp nos pés
😂 Ioga do riso
💡 Terapia de luz
💆 Drenagem linfática
💆 Terapia manual
🛀 Banho de lama
🎵 Musicoterapia
📈 Neurofeedback
🧵 Terapia ocupacional
👐 Osteopatia
🎲 Terapia lúdica
💬 Psicanálise
💬 Psicoterapia
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Taças tibetanas
😴 Higiene do sono
💆 Automassagem
🧖 Banho de vapor
🤝 Grupo de apoio
🧘 Tai chi
👆 Toques nos pontos de energia (EFT)
🙆 Massagem tailandesa
🛀 Banho termal
🎯 Terapia de pontos-gatilho
🎥 Terapia com realidade virtual
🧘 Ioga terapêutica
🤧 Vacinas para alergia
🦵 Tornozeleira ortopédica
🦴 Colete para as costas
🤸 Exercícios para as costas
🛌 Repouso na cama
🩹 Troca de curativo
🚽 Treino da bexiga
🫀 Reabilitação cardíaca
🩹 Cuidado com o cateter
💉 Quimioterapia
🫁 Fisioterapia respiratória
🧊 Compressa fria
🩹 Faixa de compressão
🧦 Meias de compressão
🤧 Tosse controlada
😴 Terapia com CPAP
🩸 Diálise
👂 Lavagem do ouvido
⚡ Estimulação elétrica muscular
🦵 Elevar as pernas
👀 Exercícios para os olhos
👀 Higiene das pálpebras
👓 Tampão no olho
🦶 Cuidado com os pés
🚶 Treino da marcha
👄 Gargarejo com água e sal
✋ Terapia da mão
👂 Aparelho auditivo
🔥 Almofada térmica
🔥 Bolsa de água quente
🤿 Oxigenoterapia hiperbárica
💉 Imunoterapia
🎈 Espirometria de incentivo
💉 Terapia por infusão
⏰ Jejum intermitente
🦷 Exercícios para a mandíbula
🩹 Fita cinesiológica
🦵 Joelheira ortopédica
🦵 Bomba de compressão nas pernas
⚡ Terapia a laser
🧲 Estimulação magnética (EMTr)
🪞 Terapia do espelho
🦷 Placa de mordida à noite
👄 Bochecho
👃 Lavagem nasal
💨 Nebulização
🧣 Colar cervical
🙆 Exercícios para o pescoço
🦶 Tala noturna
🥗 Orientação nutricional
🩹 Cuidado com o estoma
💨 Oxigenoterapia
✋ Banho de parafina
🚺 Exercícios do assoalho pélvico
💡 Fototerapia (UV)
🫁 Drenagem postural
🪑 Correção da postura
🦵 Cuidado com a prótese
🫁 Reabilitação pulmonar
⚡ Radioterapia
🩹 Massagem na cicatriz
🔊 Terapia por ondas de choque
🪑 Banho de assento
🧴 Hidratação da pele
🚭 Parar de fumar
👄 Fonoaudiologia
🍲 Inalação de vapor
👄 Exercícios para engolir
⚡ Terapia com TENS
⚡ Terapia de tração
🔊 Terapia por ultrassom
⚡ Estimulação do nervo vago
👂 Reabilitação vestibular
👓 Terapia visual
🔥 Compressa morna
🛌 Cobertor pesado
🧴 Curativos úmidos
🩹 Cuidado com feridas
✋ Tala de punho
`;
