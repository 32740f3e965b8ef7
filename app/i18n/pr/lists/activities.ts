export default `
🚶 Caminhada
🏃 Corrida
🚴 Ciclismo
🏊 Natação
🧍 Tempo em pé
⏱️ Minutos em zona ativa
💪 Roda abdominal
🤸 Acrobacia
🧗 Parque de aventura
🤸 Aeróbica
🏊 Hidroginástica
🏃 Corrida na água
🏹 Tiro com arco
💪 Círculos com os braços
🪑 Exercícios na poltrona
🏋️ Desenvolvimento Arnold
🧘 Ioga ashtanga
🏃 Atletismo
👶 Cuidar de crianças dos outros
🏸 Badminton
🍞 Assar pães e bolos
🤸 Prancha de equilíbrio
🧍 Exercícios de equilíbrio
💃 Balé
💃 Dança de salão
🏋️ Rosca com barra
🏋️ Remada com barra
💃 Treino na barra de balé
⚾ Beisebol
🏀 Basquete
🪢 Cordas navais
🏐 Vôlei de praia
💃 Dança do ventre
🪑 Mergulho no banco
🏋️ Supino
🏋️ Remada curvada
💪 Rosca de bíceps
🎱 Bilhar
🤸 Perdigueiro
🐦 Observação de aves
🚴 BMX
🎳 Bocha
🏄 Bodyboard
💪 Treino com o peso do corpo
🧗 Escalada em bloco
🎳 Boliche
🤸 Saltos na caixa
🥊 Boxe
🥋 Jiu-jitsu brasileiro
💃 Breakdance
🚶 Caminhada rápida
🏋️ Agachamento búlgaro
🤸 Burpees
🏋️ Crucifixo no cabo
🏋️ Remada no cabo
🦵 Elevação de panturrilhas
🤸 Calistenia
🏕️ Acampamento
🛶 Canoagem
🥋 Capoeira
🚗 Lavar o carro
🔨 Carpintaria
📦 Carregar caixas
🛍️ Carregar compras
🪑 Ioga na cadeira
📣 Animação de torcida
🏋️ Crucifixo
🏋️ Supino na máquina
👶 Cuidar dos filhos
💪 Barra fixa com pegada invertida
🪵 Cortar lenha
🤸 Treino em circuito
🤸 Concha
🧹 Limpeza
🚿 Limpar o banheiro
🪟 Limpar janelas
🧗 Escalada
🧘 Postura da cobra
🍳 Cozinhar
🤸 Treino do tronco
🏏 Críquete
🏋️ Treino cruzado
🏃 Corrida cross-country
🎿 Esqui de fundo
🤸 Abdominais curtos
🥌 Curling
🚴 Ir de bicicleta ao trabalho
🚴 Ciclocross
💃 Dança
🎯 Dardos
🤸 Inseto morto
🏋️ Levantamento terra
🪨 Cavar
💪 Mergulho nas paralelas
🥏 Disc golf
🍽️ Lavar a louça
🐕 Adestramento de cães
🐕 Passear com o cachorro
⛷️ Esqui alpino
🐉 Barco-dragão
🥁 Tocar bateria
🏋️ Supino com halteres
🏋️ Remada com halteres
🧹 Tirar o pó
🚴 Bicicleta elétrica
🏃 Elíptico
🏇 Volteio a cavalo
🏐 Bola de ginástica
🎮 Jogos de movimento
🏋️ Puxada para o rosto
💪 Caminhada do fazendeiro
🤺 Esgrima
🏑 Hóquei na grama
🎣 Pesca
💃 Flamenco
🤸 Treino de flexibilidade
🧹 Varrer o chão
🏑 Floorball
🦵 Batida de pernas
💃 Dança folclórica
⚽ Pebolim
🏈 Futebol americano
🤿 Mergulho livre
🥏 Frisbee
🏋️ Agachamento frontal
⚽ Futsal
🌱 Jardinagem
🥾 Geocaching
🤸 Ponte de glúteos
🏋️ Agachamento goblet
🏌️ Golfe
🛒 Compras no mercado
🤸 Ginástica artística
🦵 Alongamento posterior da coxa
🤾 Handebol
🚴 Ciclismo com as mãos
🤸 Parada de mão
🪂 Asa-delta
🧘 Ioga hatha
🏋️ Levantar coisas pesadas
🦵 Elevação dos calcanhares
🤸 Joelhos altos
🏃 Treino intervalado de alta intensidade (HIIT)
🥾 Trilha
🦵 Abdução do quadril
🧘 Alongamento do quadril
🏋️ Elevação de quadril
💃 Dança hip-hop
🏒 Hóquei no gelo
🤸 Canoa abdominal
🔨 Consertos em casa
🐎 Cuidar de cavalos
🏇 Andar a cavalo
🧺 Tarefas de casa
⭕ Bambolê
🏃 Corrida com barreiras
🏊 Banho de gelo ao ar livre
⛸️ Patinação no gelo
🚴 Bicicleta em aula
🚣 Remo na máquina
⛸️ Patinação em linha
🏃 Corrida intervalada
🧺 Passar roupa
🧘 Exercícios isométricos
💃 Dança jazz
🏃 Corrida leve
🥋 Judô
🤹 Malabarismo
🪢 Pular corda
🤸 Agachamento com salto
🤸 Polichinelos
🥋 Caratê
🏎️ Kart
🛶 Caiaque
🏋️ Balanço com kettlebell
🏋️ Treino com kettlebell
🛴 Patinete
🥊 Kickboxing
🪁 Empinar pipa
🏄 Kitesurf
🦵 Extensão de joelhos
🧘 Ioga kundalini
🥍 Lacrosse
🏋️ Puxada alta
🏋️ Elevação lateral
💃 Dança latina
🧺 Lavar roupa
🌱 Cortar a grama
🍂 Varrer folhas
🦵 Flexão de pernas
🦵 Cadeira extensora
🦵 Pressão de pernas
🦵 Elevação de pernas
🦵 Balanço de pernas
💃 Dança em linha
🏃 Salto em distância
🏃 Corrida de longa distância
🦵 Avanços
🛏️ Arrumar a cama
🏃 Maratona
🥁 Banda marcial
🚶 Marcha no lugar
🥋 Artes marciais
🏋️ Exercícios com bola medicinal
⛳ Minigolfe
🥊 Artes marciais mistas
🤸 Treino de mobilidade
🧹 Passar pano no chão
🏍️ Motociclismo
🚵 Mountain bike
🤸 Escalador
🧗 Montanhismo
📦 Mudança de casa
🥊 Muay thai
💪 Barra com subida
🙆 Alongamento do pescoço
🏐 Netball
🎳 Boliche de nove pinos
🚶 Caminhada nórdica
🏊 Natação em águas abertas
🧭 Orientação
🚣 Canoa havaiana
🏋️ Desenvolvimento acima da cabeça
🎾 Padel
🎨 Pintura
🖌️ Pintar paredes
🪂 Parapente
🏃 Parkour
🏋️ Voador na máquina
🚣 Pedalinho
🧘 Inclinação da pelve
🎹 Tocar piano
🏓 Pickleball
🎣 Pesca no píer
🤸 Pilates
🚶 Peregrinação
🤸 Prancha
🌳 Plantar árvores
🏊 Saltos ornamentais
🧸 Brincar com crianças
🐕 Brincar com animais
🏃 Plogging
🤸 Pliometria
💃 Pole dance
🏇 Polo
🧘 Power ioga
🏋️ Levantamento básico
🏋️ Rosca Scott
🤰 Exercício na gravidez
🧘 Ioga na gravidez
💪 Barra fixa
🥊 Saco de pancada
💪 Flexões de braço
👶 Empurrar o carrinho de bebê
🦽 Empurrar a cadeira de rodas
🦵 Alongamento da frente da coxa
🎾 Raquetebol
🚣 Rafting
👐 Exercícios de amplitude
🛋️ Mudar os móveis de lugar
🚲 Bicicleta reclinada
🏋️ Treino com elástico
🤸 Ginástica rítmica
🚴 Ciclismo de estrada
🧗 Escalada em rocha
🛼 Patinação sobre rodas
🛼 Esqui sobre rodas
🏋️ Levantamento terra romeno
🪢 Subir na corda
🚣 Remo
🎒 Marcha com mochila
🏉 Rúgbi
🤸 Rotação russa
⛵ Vela
💃 Salsa
🏃 Treino com saco de areia
🤿 Mergulho com cilindro
🦵 Marcha na cadeira
🏋️ Remada na máquina
💪 Boxe com a sombra
🏋️ Desenvolvimento de ombros
🙆 Rotação dos ombros
🏋️ Encolhimento de ombros
❄️ Tirar neve com a pá
🤸 Prancha lateral
🎤 Cantar
🧘 Sentar e levantar
🤸 Abdominais
🛹 Skate
🎿 Salto de esqui
🎿 Esqui de travessia
⛷️ Esqui
🪂 Paraquedismo
🧍 Slackline
🛷 Trenó
🤿 Mergulho com snorkel
🏂 Snowboard
🥾 Caminhada com raquetes de neve
⚽ Futebol
🥎 Softbol
🏃 Corrida de velocidade
🎾 Squash
🏋️ Agachamentos
🪜 Subir escadas
🪜 Máquina de escada
🏄 Stand up paddle
🚲 Bicicleta ergométrica
🤸 Step
🦵 Subida no degrau
🏋️ Musculação
🙆 Alongamento
🚶 Passeio a pé
🧘 Saudação ao sol
🤸 Super-homem (exercício)
🏄 Surfe
🏋️ Treino em suspensão
💃 Dança swing
🏊 Nado sincronizado
🏓 Tênis de mesa
🥋 Taekwondo
🧘 Tai chi
💃 Tango
💃 Sapateado
🎾 Tênis
🏋️ Virar pneu
🦶 Elevação das pontas dos pés
🏃 Corrida em trilha
🤸 Cama elástica
🏊 Boiar batendo as pernas
🏃 Esteira (corrida)
🚶 Esteira (caminhada)
🥾 Travessia a pé
🏅 Triatlo
💪 Mergulho para tríceps
💪 Extensão de tríceps
🥏 Ultimate frisbee
🚴 Monociclo
🧹 Passar o aspirador
🏋️ Plataforma vibratória
🧘 Ioga vinyasa
🏐 Vôlei
🤝 Trabalho voluntário
🏄 Wakeboard
🚶 Caminhada com andador
🧱 Flexões na parede
🧱 Cadeirinha na parede
💃 Valsa
🤽 Polo aquático
🎿 Esqui aquático
🌱 Regar plantas
🌿 Tirar ervas daninhas
🏋️ Levantamento de peso
🦽 Basquete em cadeira de rodas
🦽 Exercício em cadeira de rodas
🛍️ Olhar vitrines
🏄 Windsurfe
🪚 Marcenaria
🤼 Luta livre
🍂 Trabalho no quintal
🧘 Ioga yin
🧘 Ioga
💃 Zouk
`;
