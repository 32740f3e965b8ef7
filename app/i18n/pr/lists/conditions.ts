/** Every condition's name and description, with the same numbers and in the same groups as in English. */
export default `
Coração e circulação
1 Pressão alta (hipertensão) | O sangue pressiona demais as paredes das artérias. Quase não se sente, mas com os anos isso sobrecarrega o coração, o cérebro e os rins. | Hipertenso_Hipertensa
2 Pressão baixa (hipotensão) | A pressão é mais baixa do que o corpo precisa, o que pode dar tontura ou desmaio, muitas vezes ao levantar.
3 Colesterol alto | Há colesterol demais no sangue. Ele pode se acumular nas artérias e estreitá-las com o tempo. | Triglicerídeos altos_Gordura no sangue
4 Doença arterial coronariana | As artérias que alimentam o coração estão estreitas, e ele pode receber pouco oxigênio durante um esforço. Isso pode causar dor no peito. | Problema no coração_Veia entupida_Stent_Ponte de safena
5 Angina | Dor ou pressão no peito quando o músculo do coração recebe pouco sangue, muitas vezes com esforço ou estresse.
6 Infarto | Uma artéria entupida corta o sangue de uma parte do músculo do coração. A recuperação junta medicamentos, movimento e cuidado com as artérias. | Ataque do coração_Ataque cardíaco_Enfarte
7 Insuficiência cardíaca | O coração bombeia com menos força do que o corpo precisa, o que pode causar cansaço, falta de ar e pernas inchadas. | Coração fraco_Água no pulmão
8 Fibrilação atrial | As câmaras de cima do coração batem rápido e fora do ritmo, o que aumenta o risco de coágulos e de AVC.
9 Distúrbio do ritmo cardíaco (arritmia) | O coração bate rápido demais, devagar demais ou de forma irregular. Muitas formas são inofensivas, outras precisam de tratamento. | Taquicardia_Palpitação
10 Doença das válvulas do coração | Uma válvula do coração não abre ou não fecha por completo, e ele trabalha mais para mover o sangue. | Sopro no coração
11 Cardiomiopatia | O músculo do coração está fraco, dilatado ou espesso e bombeia menos. | Coração grande
12 Cardiopatia congênita | Uma diferença na estrutura do coração que existe desde o nascimento.
13 Miocardite | O músculo do coração está inflamado, muitas vezes depois de uma infecção por vírus. O repouso é uma parte importante da cura.
14 Doença arterial periférica | Artérias estreitas levam pouco sangue às pernas, o que pode doer ao andar. | Má circulação
15 Trombose venosa profunda | Um coágulo em uma veia profunda, quase sempre na perna, causa inchaço e dor e precisa de tratamento rápido. | Coágulo na perna
16 Embolia pulmonar | Um coágulo entope uma artéria dos pulmões. Precisa de tratamento urgente, muitas vezes seguido de anticoagulantes. | Coágulo no pulmão
17 Varizes | Veias logo abaixo da pele, quase sempre nas pernas, estão dilatadas e podem pesar ou doer. | Vasinhos
18 Insuficiência venosa crônica | As veias das pernas não devolvem bem o sangue ao coração, o que causa inchaço e mudanças na pele.
19 Aneurisma da aorta | Uma parte da maior artéria do corpo está dilatada e é acompanhada ou reparada para que não se rompa.
20 Fenômeno de Raynaud | Os dedos das mãos ou dos pés ficam brancos, frios e dormentes com o frio ou o estresse. | Dedos brancos
21 Síndrome da taquicardia postural (POTS) | O coração dispara quando você se levanta, muitas vezes com tontura, cansaço e dificuldade de concentração.
22 Linfedema | O líquido que os vasos linfáticos não conseguem drenar se acumula e faz inchar um braço ou uma perna.

Pulmões e respiração
23 Asma | As vias respiratórias estão inflamadas e às vezes se apertam, com chiado, tosse e falta de ar. | Asmático_Bronquite asmática
24 DPOC | Um dano permanente estreita as vias respiratórias e dificulta a respiração. Parar de fumar, exercício e inaladores ajudam. | Pulmão de fumante
25 Bronquite crônica | As vias respiratórias ficam inflamadas e produzem muito catarro, com tosse que dura meses.
26 Enfisema | Os pequenos sacos de ar dos pulmões estão danificados, e menos oxigênio chega ao sangue.
27 Bronquiectasia | As vias respiratórias estão dilatadas e acumulam catarro, o que causa infecções repetidas.
28 Fibrose cística | Uma doença hereditária em que um muco espesso afeta os pulmões e a digestão.
29 Fibrose pulmonar | Um tecido de cicatriz deixa os pulmões rígidos e a respiração mais difícil, sobretudo com esforço.
30 Hipertensão pulmonar | A pressão nas artérias dos pulmões é alta demais e sobrecarrega o lado direito do coração.
31 Sarcoidose | Pequenos grupos de células inflamadas se formam no corpo, quase sempre nos pulmões e nos gânglios linfáticos.
32 Pneumonia | Uma infecção inflama os sacos de ar de um ou dos dois pulmões, com tosse, febre e cansaço. | Infecção no pulmão
33 Bronquite aguda | As vias respiratórias ficam inflamadas por pouco tempo, quase sempre por um vírus. A tosse pode durar semanas.

Digestão
34 Síndrome do intestino irritável (SII) | Dor de barriga, inchaço e mudanças no intestino sem dano visível. A comida e o estresse muitas vezes influenciam. | Intestino nervoso_Cólon irritável
35 Doença de Crohn | Uma inflamação duradoura que pode afetar qualquer parte do intestino e vem em crises. | Doença inflamatória intestinal
36 Retocolite ulcerativa | Uma inflamação duradoura do revestimento do intestino grosso, com crises de diarreia, muitas vezes com sangue. | Doença inflamatória intestinal
37 Colite microscópica | Uma inflamação do intestino grosso que só aparece no microscópio e causa diarreia líquida.
38 Doença celíaca | O sistema imunológico reage ao glúten e prejudica o intestino delgado. Uma dieta sem glúten permite que ele se recupere. | Intolerância ao glúten_Alergia ao glúten
39 Doença do refluxo (DRGE) | O ácido do estômago volta muitas vezes ao esôfago e causa azia ou arrotos ácidos. | Azia
40 Gastrite | O revestimento do estômago está inflamado, o que pode causar dor, náusea e sensação de estômago cheio. | H. pylori_Bactéria no estômago
41 Úlcera de estômago | Uma ferida aberta no revestimento do estômago ou do início do intestino, muitas vezes por bactérias ou analgésicos.
42 Dispepsia funcional | Dor, estômago cheio ou náusea que sempre voltam, sem causa visível. | Má digestão
43 Gastroparesia | O estômago se esvazia devagar demais, com náusea, vômito e saciedade rápida.
44 Intolerância à lactose | O corpo não digere por completo o açúcar do leite, o que causa gases, cólicas ou diarreia depois de leite e derivados. | Intolerância ao leite_Alergia ao leite
45 Intolerância à frutose | O intestino absorve pouco açúcar das frutas, o que causa inchaço e diarreia.
46 Intolerância à histamina | O corpo elimina devagar demais a histamina da comida, com sintomas como rosto vermelho, dor de cabeça ou estômago embrulhado.
47 Sensibilidade ao glúten não celíaca | O glúten causa sintomas na barriga ou no corpo todo, embora não haja doença celíaca nem alergia ao trigo. | Intolerância ao glúten
48 Supercrescimento bacteriano no intestino delgado (SIBO) | Bactérias demais vivem no intestino delgado e causam gases, inchaço e diarreia.
49 Prisão de ventre crônica | As evacuações são raras, duras ou difíceis há meses. | Intestino preso
50 Doença diverticular | Pequenas bolsas na parede do intestino grosso causam sintomas ou se inflamam. | Diverticulite_Divertículos
51 Hemorroidas | Vasos inchados em volta do ânus que podem coçar, doer ou sangrar.
52 Fissura anal | Um pequeno corte na pele do ânus que dói ao evacuar.
53 Pedras na vesícula | Pedras na vesícula que podem causar dor forte na parte de cima da barriga quando entopem o caminho. | Cálculo na vesícula
54 Gordura no fígado | Há gordura demais no fígado. Mover-se mais, perder peso e beber menos álcool podem reverter isso. | Esteatose_Fígado gorduroso
55 Hepatite B | Um vírus inflama o fígado. Algumas pessoas o carregam por toda a vida e precisam de exames regulares.
56 Hepatite C | Um vírus inflama o fígado, muitas vezes sem se notar por anos. Hoje quase sempre tem cura.
57 Hepatite autoimune | O sistema imunológico ataca o fígado. Medicamentos que o acalmam protegem o fígado.
58 Cirrose do fígado | Um tecido de cicatriz substituiu o tecido saudável, e o fígado funciona menos. | Problema no fígado
59 Colangite biliar primária | Os pequenos canais da bile no fígado são danificados aos poucos, muitas vezes com coceira e cansaço.
60 Pancreatite crônica | O pâncreas continua inflamado, o que causa dor e dificuldade para digerir gordura.
61 Hérnia de hiato | Uma parte do estômago sobe pelo diafragma, o que pode causar azia.
62 Hérnia inguinal | Um tecido passa por um ponto fraco da virilha e aparece como um caroço macio. | Hérnia na virilha
63 Síndrome do intestino curto | Uma parte do intestino falta ou não funciona, e o corpo absorve poucos alimentos e líquidos.
64 Viver com um estoma | O intestino ou a bexiga se esvazia por uma abertura na barriga para uma bolsa. | Colostomia_Ileostomia

Diabetes, hormônios e metabolismo
65 Diabetes tipo 1 | O corpo quase não produz insulina, por isso ela tem de ser aplicada todos os dias e ajustada à comida e à atividade. | Diabetes juvenil_Diabético tipo 1
66 Diabetes tipo 2 | O corpo responde menos à insulina, e o açúcar no sangue sobe. Alimentação, movimento e medicamentos o baixam. | Diabetes_Açúcar alto_Açúcar no sangue_Diabético_Diabética
67 Pré-diabetes | O açúcar no sangue está acima do normal, mas ainda não é diabetes. Mudanças pequenas e constantes podem reverter isso. | Resistência à insulina
68 Diabetes gestacional | Açúcar alto no sangue que aparece pela primeira vez na gravidez e quase sempre some depois do parto. | Diabetes na gravidez
69 Açúcar baixo no sangue (hipoglicemia) | O açúcar no sangue cai demais, com tremedeira, suor e confusão. Açúcar de ação rápida ajuda na hora.
70 Tireoide lenta (hipotireoidismo) | A tireoide produz pouco hormônio, e o corpo fica mais lento: cansaço, ganho de peso, frio. | Tireoide_Tiroide
71 Tireoide acelerada (hipertireoidismo) | A tireoide produz hormônio demais, e o corpo acelera: coração disparado, perda de peso, inquietação.
72 Doença de Hashimoto | O sistema imunológico ataca a tireoide, que com o tempo produz pouco hormônio.
73 Doença de Graves | O sistema imunológico leva a tireoide a produzir hormônio demais e pode afetar também os olhos.
74 Nódulos na tireoide | Caroços na tireoide. A maioria é inofensiva e só é examinada de vez em quando. | Bócio_Caroço na tireoide
75 Sobrepeso e obesidade | Mais gordura no corpo do que é bom para a saúde. Muitas coisas influenciam, e até pequenas mudanças ajudam. | Emagrecer_Perder peso_Acima do peso_Obeso
76 Síndrome metabólica | Pressão alta, açúcar alto, gorduras ruins no sangue e gordura na barriga aparecem juntos e sobrecarregam o coração.
77 Gota | Cristais de ácido úrico se juntam em uma articulação e causam crises súbitas e muito dolorosas. | Ácido úrico
78 Insuficiência adrenal (doença de Addison) | As glândulas suprarrenais produzem pouco cortisol, que tem de ser reposto todos os dias.
79 Síndrome de Cushing | O corpo tem cortisol demais por muito tempo, o que muda o peso, a pele, a pressão e o humor.
80 Paratireoides aceleradas (hiperparatireoidismo) | Hormônio demais das paratireoides aumenta o cálcio no sangue e enfraquece os ossos.
81 Distúrbio da hipófise | A glândula que comanda muitos dos hormônios do corpo os produz demais ou de menos.
82 Testosterona baixa | O corpo produz pouca testosterona, o que pode afetar a energia, o humor, os músculos e o desejo sexual.
83 Falta de vitamina D | Há pouca vitamina D, de que os ossos e os músculos precisam para continuar fortes. | Vitamina D baixa
84 Falta de vitamina B12 | Há pouca vitamina B12, o que pode causar cansaço, formigamento e anemia. | Vitamina B12 baixa
85 Fenilcetonúria (PKU) | O corpo não consegue quebrar uma parte das proteínas. Uma dieta especial protege o cérebro.

Cérebro e nervos
86 Enxaqueca | Crises de dor de cabeça forte, muitas vezes latejante, com náusea e sensibilidade à luz ou ao barulho.
87 Enxaqueca com aura | Uma enxaqueca que se anuncia com luzes piscando, formigamento ou dificuldade para falar.
88 Dor de cabeça tensional | Uma dor surda, em pressão, dos dois lados da cabeça, como uma faixa apertada. | Dor de cabeça
89 Cefaleia em salvas | Dor muito forte em volta de um olho, que vem em séries de crises curtas durante semanas.
90 Dor de cabeça por excesso de analgésicos | Analgésicos tomados em dias demais do mês mantêm a dor de cabeça.
91 Epilepsia | O cérebro tem tendência a convulsões. Os medicamentos as evitam na maioria das pessoas. | Convulsões_Ataque epiléptico
92 Esclerose múltipla (EM) | O sistema imunológico danifica a capa dos nervos no cérebro e na medula, muitas vezes em surtos.
93 Doença de Parkinson | Certas células do cérebro se perdem, o que causa lentidão, rigidez e muitas vezes tremor. | Mal de Parkinson
94 Tremor essencial | As mãos, a cabeça ou a voz tremem, quase sempre ao usá-las ou mantê-las em uma posição.
95 AVC | O sangue para uma parte do cérebro foi cortado. Prática e terapia ajudam o cérebro a reaprender. | Derrame_Isquemia
96 AVC passageiro (AIT) | Sintomas de AVC que passam em pouco tempo. São um sinal de alerta que precisa de cuidado rápido. | Princípio de AVC_Mini-AVC
97 Doença de Alzheimer | Células do cérebro se perdem com os anos, o que afeta primeiro a memória e depois o dia a dia. | Mal de Alzheimer
98 Demência | A memória, o pensamento e as capacidades do dia a dia diminuem com o tempo. As causas são muitas. | Perda de memória
99 Comprometimento cognitivo leve | A memória ou o pensamento está mais fraco que o normal para a idade, mas o dia a dia ainda funciona. | Perda de memória
100 Neuropatia | Nervos danificados causam dormência, formigamento, ardência ou fraqueza, muitas vezes nos pés. | Pés dormentes
101 Neuropatia diabética | O açúcar alto no sangue danificou nervos, quase sempre nos pés. Cuidar dos pés todos os dias é importante. | Pé diabético
102 Dor ciática | Um nervo apertado ou irritado leva a dor da lombar pela perna abaixo. | Nervo ciático
103 Síndrome do túnel do carpo | Um nervo é apertado no punho, e a mão formiga ou fica dormente, muitas vezes à noite. | Mão dormente à noite
104 Neuralgia do trigêmeo | Dor súbita e aguda no rosto, provocada por toque, mastigação ou ar frio.
105 Paralisia de Bell | Um lado do rosto fica fraco de repente. Na maioria das pessoas, melhora em semanas ou meses. | Paralisia facial
106 Síndrome das pernas inquietas | Uma vontade de mexer as pernas, quase sempre à noite, que dificulta descansar e dormir.
107 Esclerose lateral amiotrófica (ELA) | As células nervosas que comandam os músculos se perdem com o tempo, e os músculos ficam mais fracos.
108 Miastenia grave | Os sinais dos nervos para os músculos são bloqueados, e eles se cansam rápido, muitas vezes primeiro os dos olhos.
109 Síndrome de Guillain-Barré | O sistema imunológico ataca os nervos, muitas vezes depois de uma infecção. A fraqueza vem rápido e melhora devagar.
110 Paralisia cerebral | Um dano precoce no cérebro afeta o movimento e a postura por toda a vida. A terapia parte do que é possível.
111 Lesão da medula espinhal | Um dano na medula afeta o movimento, a sensibilidade ou o controle da bexiga abaixo da lesão.
112 Concussão | Uma pancada na cabeça perturba o cérebro por um tempo. Primeiro descanse, depois volte às atividades passo a passo. | Bati a cabeça
113 Traumatismo craniano | Uma lesão grave do cérebro pode afetar o movimento, o pensamento e os sentimentos por muito tempo.
114 Síndrome de Tourette | Movimentos e sons, chamados tiques, acontecem sem querer e vêm e vão.
115 Transtorno neurológico funcional | O cérebro tem dificuldade para enviar e receber sinais, sem dano visível. Os sintomas são reais e têm tratamento.
116 Doença de Huntington | Uma doença hereditária que muda aos poucos o movimento, o pensamento e o humor.

Saúde mental
117 Depressão | Desânimo e pouco interesse ou energia durante semanas. É uma doença, não uma fraqueza, e tem tratamento. | Deprimido_Deprimida_Tristeza
118 Transtorno afetivo sazonal | Desânimo que volta na mesma estação todos os anos, quase sempre nos meses escuros. | Depressão de inverno
119 Transtorno bipolar | Fases de euforia e muita energia se alternam com fases de depressão.
120 Transtorno de ansiedade generalizada | Preocupação com muitas coisas, difícil de parar e que dura meses. | Ansioso_Ansiosa_Nervosismo
121 Transtorno do pânico | Ondas súbitas de medo forte, com coração disparado ou tontura, e medo da próxima. | Síndrome do pânico_Crise de pânico_Crise de ansiedade
122 Transtorno de ansiedade social | Um medo forte do julgamento dos outros, que torna difícil encontrar pessoas. | Fobia social_Timidez
123 Fobia | Um medo forte de uma coisa ou situação, como altura, agulhas ou voar.
124 Transtorno obsessivo-compulsivo (TOC) | Pensamentos que sempre voltam e a necessidade de repetir ações para acalmá-los. | Manias
125 Transtorno de estresse pós-traumático (TEPT) | Depois de uma experiência terrível, lembranças, pesadelos e tensão continuam voltando. | Trauma
126 Transtorno de adaptação | Uma grande mudança ou perda pesa mais que o esperado e afeta o dia a dia por um tempo. | Divórcio_Separação
127 Luto | A dor que vem depois de uma perda. Ele não tem prazo, e o apoio pode torná-lo mais leve. | Morte na família_Perdi alguém
128 Esgotamento (burnout) | Exaustão profunda depois de muito estresse, quase sempre no trabalho, com distância interior e a sensação de não render.
129 Estresse crônico | O corpo e a mente estão sob tensão há muito tempo, o que afeta o sono, o humor e a saúde. | Estressado_Estressada
130 TDAH | Manter a atenção, ficar parado ou segurar impulsos é mais difícil que para os outros, desde a infância. | Déficit de atenção_Hiperativo
131 Autismo | Uma forma diferente de perceber o mundo, de se comunicar e de se relacionar, presente desde cedo. | Autista_Asperger_TEA
132 Anorexia nervosa | Um medo forte de ganhar peso leva a comer de menos. Ajuda cedo torna a recuperação mais fácil. | Distúrbio alimentar
133 Bulimia nervosa | Depois de crises de comer muito vêm tentativas de compensar, como vomitar ou jejuar. | Distúrbio alimentar_Vomitar depois de comer
134 Transtorno de compulsão alimentar | Crises frequentes de comer muito com a sensação de perder o controle, muitas vezes seguidas de vergonha. | Distúrbio alimentar_Comer demais
135 Transtorno de personalidade borderline | Os sentimentos são muito fortes e mudam rápido, o que deixa as relações e a imagem de si instáveis.
136 Esquizofrenia | Às vezes é difícil saber o que é real, por exemplo ao ouvir vozes. O tratamento ajuda a recuperar o chão.
137 Transtorno esquizoafetivo | Sinais de esquizofrenia vêm junto com fases de depressão ou de euforia.
138 Depressão pós-parto | Desânimo, exaustão e preocupação nos meses depois de um parto. É comum e tem tratamento.
139 Transtorno dissociativo | Os sentimentos, as lembranças ou a noção de si se desligam, muitas vezes depois de uma experiência terrível.
140 Transtorno de sintomas somáticos | Sintomas físicos causam muita preocupação e ocupam boa parte do dia a dia.

Hábitos e dependência
141 Dependência de álcool | Ficou difícil controlar a bebida. Parar com segurança funciona melhor com ajuda médica. | Alcoolismo_Alcoólatra_Parar de beber_Bebo demais
142 Dependência de nicotina | O corpo se acostumou à nicotina. Parar vale a pena em qualquer idade, e a maioria das pessoas precisa de várias tentativas. | Parar de fumar_Fumante_Cigarro_Vape
143 Dependência de drogas | Ficou difícil controlar o uso de uma droga. Apoio e tratamento tornam possível uma saída. | Vício em drogas_Viciado
144 Dependência de analgésicos | Ficou difícil passar sem analgésicos fortes. Os médicos podem ajudar a reduzi-los passo a passo. | Vício em remédio
145 Vício em jogo | É difícil resistir à vontade de jogar, apesar do mal que isso faz. | Vício em apostas

Sono
146 Insônia | Dificuldade para pegar no sono ou continuar dormindo pelo menos três noites por semana, com dias de cansaço. | Não consigo dormir_Durmo mal
147 Apneia do sono | A respiração para muitas vezes durante o sono, o que causa cansaço e sobrecarrega o coração. | Ronco_CPAP
148 Narcolepsia | Sonolência forte e ataques súbitos de sono durante o dia.
149 Atraso da fase do sono | O relógio interno está atrasado, e é difícil dormir e levantar nos horários habituais.
150 Transtorno do sono por trabalho em turnos | Turnos da noite ou que mudam perturbam o relógio interno e, com ele, o sono e a atenção. | Trabalho à noite

Ossos, articulações e músculos
151 Artrose | A cartilagem de uma articulação se desgasta, o que causa dor e rigidez. O movimento mantém a articulação ativa. | Bico de papagaio_Desgaste no joelho_Desgaste nos ossos
152 Artrite reumatoide | Uma forma de reumatismo: o sistema imunológico inflama as articulações, com inchaço, dor e rigidez de manhã. | Artrite_Reumatismo
153 Artrite psoriásica | Uma inflamação das articulações e dos tendões que aparece junto com a psoríase.
154 Espondilite anquilosante | Uma inflamação da coluna que causa dor nas costas e rigidez e alivia com o movimento.
155 Artrite juvenil | Uma inflamação das articulações que começa na infância.
156 Fibromialgia | Dor no corpo todo, com cansaço e sono ruim. Movimento suave e regular muitas vezes ajuda.
157 Polimialgia reumática | Dor e rigidez nos ombros e nos quadris, quase sempre depois dos 50 anos.
158 Osteoporose | Os ossos perderam força e quebram com mais facilidade. Exercício, cálcio e medicamentos os protegem. | Ossos fracos_Osteopenia
159 Dor crônica nas costas | Dor nas costas que dura mais de três meses. Continuar em movimento quase sempre ajuda mais que repouso. | Dor na coluna_Lombalgia
160 Dor crônica no pescoço | Dor no pescoço que dura mais de três meses, muitas vezes com músculos tensos. | Dor na cervical
161 Hérnia de disco | Um disco da coluna fica saliente e pode apertar um nervo. A maioria melhora sem cirurgia. | Hérnia na coluna
162 Estenose da coluna | O canal da coluna está estreito, o que pode deixar as pernas pesadas ou doloridas ao andar.
163 Escoliose | A coluna se curva para o lado. Exercícios, um colete ou cirurgia podem ajudar, conforme a curva. | Coluna torta
164 Ombro congelado | O ombro fica dolorido e rígido e quase sempre se solta de novo em meses ou anos.
165 Lesão do manguito rotador | Um tendão do ombro está irritado ou rompido e dói ao levantar o braço. | Lesão no ombro
166 Cotovelo de tenista | Um tendão usado demais causa dor no lado de fora do cotovelo. | Epicondilite
167 Tendinite | Um tendão está irritado, quase sempre por uso demais, e dói ao se mexer. | Tendão inflamado_LER
168 Bursite | Uma pequena almofada perto de uma articulação está inflamada e dolorida.
169 Fascite plantar | O tecido sob o pé está irritado, e os primeiros passos da manhã doem. | Esporão
170 Joanete | O dedão do pé se inclina para os outros dedos, e um caroço se forma na base dele.
171 Disfunção da mandíbula (DTM) | A articulação da mandíbula ou os músculos dela doem, estalam ou ficam tensos. | ATM_Dor na mandíbula
172 Síndrome da dor regional complexa (SDRC) | Dor forte e duradoura em um braço ou uma perna depois de uma lesão, com mudanças na pele e inchaço.
173 Dor crônica | Dor que dura mais de três meses e se tornou uma doença por si só.
174 Distrofia muscular | Uma doença hereditária em que os músculos perdem força aos poucos.
175 Hipermobilidade e síndrome de Ehlers-Danlos | As articulações dobram mais que o normal e podem ficar instáveis ou doer, às vezes com pele frágil.

Pele e cabelo
176 Eczema (dermatite atópica) | Pele seca, com coceira e inflamada, que vem em crises. O cuidado diário da pele é a base do tratamento. | Pele atópica
177 Dermatite de contato | A pele reage a algo que tocou, como níquel ou perfume, com manchas que coçam. | Alergia na pele_Alergia a níquel
178 Psoríase | As células da pele crescem rápido demais e formam placas vermelhas com escamas prateadas.
179 Acne | Poros entupidos e inflamados causam espinhas, quase sempre no rosto, no peito e nas costas. | Espinhas
180 Rosácea | Vermelhidão duradoura, pequenos vasos visíveis e às vezes bolinhas no rosto. | Rosto vermelho
181 Urticária | Manchas altas que coçam e vêm e vão em poucas horas. Muitas vezes não se acha a causa. | Vergões
182 Dermatite seborreica | Pele vermelha, oleosa e descamando no couro cabeludo e no rosto. | Caspa
183 Hidradenite supurativa | Caroços e furúnculos doloridos sob a pele, quase sempre nas axilas e na virilha.
184 Vitiligo | Partes da pele perdem a cor. Não faz mal nem é contagioso. | Manchas brancas
185 Alopecia areata | O sistema imunológico ataca a raiz do cabelo, que cai em áreas redondas. | Falha no cabelo
186 Queda de cabelo hereditária | O cabelo fica mais ralo com os anos, em um padrão típico e herdado. | Calvície_Careca_Cabelo caindo
187 Suor excessivo (hiperidrose) | Suar mais do que o corpo precisa para se refrescar, muitas vezes nas mãos, nos pés ou nas axilas. | Suor nas mãos_Suar demais
188 Micose da pele ou das unhas | Um fungo cresce na pele ou nas unhas, por exemplo entre os dedos dos pés. O tratamento pede paciência. | Frieira_Pé de atleta_Fungo na unha
189 Ferida crônica | Uma ferida que não cicatrizou depois de várias semanas e precisa de cuidado regular. | Ferida que não fecha_Úlcera na perna
190 Líquen plano | Pequenas elevações roxas que coçam e podem aparecer também na boca.
191 Verrugas | Pequenas saliências ásperas causadas por um vírus. São inofensivas e muitas vezes somem sozinhas.

Alergias e sistema imunológico
192 Rinite alérgica (febre do feno) | O pólen causa espirros, nariz escorrendo e coceira nos olhos. | Alergia_Alergia ao pólen
193 Alergia a ácaros | Os ácaros da poeira de casa causam nariz entupido, espirros ou asma, muitas vezes à noite e de manhã. | Alergia à poeira
194 Alergia a animais | Pelos, escamas da pele ou saliva de animais causam espirros, coceira nos olhos ou asma. | Alergia a gato_Alergia a cachorro
195 Alergia alimentar | O sistema imunológico reage a um alimento, de coceira na boca até uma reação grave. | Alergia a amendoim_Alergia a camarão_Alergia a ovo
196 Alergia a picadas de insetos | A picada de uma abelha ou vespa pode causar uma reação grave. Tenha sempre um kit de emergência com você. | Alergia a abelha
197 Alergia a medicamentos | O sistema imunológico reage a um medicamento, por exemplo com manchas na pele. Conte isso a todos os médicos. | Alergia a remédio_Alergia a penicilina
198 Lúpus | O sistema imunológico ataca o próprio corpo, como a pele, as articulações ou os rins, em crises.
199 Síndrome de Sjögren | O sistema imunológico ataca as glândulas das lágrimas e da saliva, e os olhos e a boca ficam secos.
200 Esclerodermia | A pele e às vezes os órgãos internos ficam duros e rígidos.
201 Vasculite | Os vasos sanguíneos estão inflamados, o que pode afetar muitas partes do corpo.
202 Imunodeficiência | O sistema imunológico está fraco, e as infecções são mais frequentes ou mais graves. | Imunidade baixa
203 Síndrome de ativação de mastócitos (SAM) | Certas células de defesa liberam substâncias demais e causam sintomas parecidos com alergia.
204 Esofagite eosinofílica | Uma inflamação alérgica do esôfago que dificulta engolir.
205 Síndrome da fadiga crônica (EM/SFC) | Exaustão forte que piora depois de um esforço e não passa com descanso. É importante poupar as energias.

Infecções
206 Resfriado comum | Um vírus causa nariz escorrendo, dor de garganta e tosse. Passa sozinho, quase sempre em até dez dias. | Constipado_Gripado
207 Gripe (influenza) | Um vírus causa febre súbita, dor no corpo e tosse. Descansar e beber o suficiente ajudam na recuperação.
208 COVID-19 | Uma infecção pelo coronavírus, de um resfriado leve até uma doença grave. | Coronavírus
209 Covid longa | Sintomas como exaustão, falta de ar ou névoa mental que ficam por meses depois da COVID-19.
210 Virose do estômago (gastroenterite) | Uma infecção curta do intestino com vômito e diarreia. O mais importante é beber o suficiente. | Intoxicação alimentar_Infecção intestinal_Diarreia
211 Herpes-zóster (cobreiro) | O vírus da catapora volta a ficar ativo e causa manchas doloridas em um lado do corpo. | Zona
212 Neuralgia pós-herpética | Dor nos nervos que continua depois que o herpes-zóster sarou.
213 Mononucleose | Um vírus causa dor de garganta, ínguas inchadas e cansaço que pode durar semanas. | Doença do beijo
214 Doença de Lyme | Bactérias passadas por carrapatos causam uma mancha que cresce e, sem tratamento, problemas nas articulações ou nos nervos.
215 HIV | Um vírus que enfraquece o sistema imunológico. Com medicamento todos os dias, as pessoas vivem muito. Quando o vírus fica indetectável, ele não passa pelo sexo. | Aids_Soropositivo
216 Tuberculose | Bactérias afetam quase sempre os pulmões. Vários meses de medicamento curam a doença.
217 Herpes genital | Um vírus causa bolhas que podem voltar de vez em quando. Medicamentos encurtam as crises.
218 Herpes labial | Um vírus causa pequenas bolhas nos lábios que voltam, muitas vezes com estresse ou sol.
219 Infecção urinária | Bactérias inflamam a bexiga ou as vias urinárias, com ardência e vontade frequente de urinar. | Cistite_Infecção de urina_Infecção na bexiga
220 Infecção sexualmente transmissível | Uma infecção passada durante o sexo, como a clamídia. A maioria tem bom tratamento. | DST_IST_Sífilis_Gonorreia_Clamídia

Rins e bexiga
221 Doença renal crônica | Os rins filtram o sangue menos do que deveriam. Uma pressão boa os protege. | Problema nos rins
222 Insuficiência renal e diálise | Os rins já não limpam o sangue o suficiente, por isso uma máquina ou o revestimento da barriga faz esse trabalho. | Hemodiálise
223 Pedras nos rins | Cristais duros se formam no rim e causam dor forte quando se movem. Beber mais ajuda a evitá-los. | Cálculo renal_Pedra no rim
224 Doença renal policística | Uma doença hereditária em que crescem cistos nos rins.
225 Síndrome nefrótica | Os rins perdem proteína demais, o que causa inchaço e urina com espuma.
226 Bexiga hiperativa | Uma vontade súbita e forte de urinar, muitas vezes ao dia e à noite. | Xixi toda hora
227 Incontinência urinária | A urina escapa sem você querer. Treino do assoalho pélvico e tratamento muitas vezes ajudam. | Perda de urina_Escape de xixi
228 Cistite intersticial | Dor duradoura na bexiga e vontade frequente de urinar, sem infecção.
229 Infecções urinárias de repetição | Infecções da bexiga que voltam várias vezes por ano. | Cistite de repetição

Saúde da mulher
230 Endometriose | Um tecido parecido com o revestimento do útero cresce fora dele e causa dor, muitas vezes na menstruação.
231 Adenomiose | O revestimento do útero cresce para dentro do músculo, com menstruações intensas e doloridas.
232 Síndrome dos ovários policísticos (SOP) | Os hormônios estão fora do equilíbrio, com menstruação irregular, acne ou mais pelos no corpo.
233 Miomas do útero | Crescimentos benignos no útero que podem causar menstruação intensa ou pressão.
234 Tensão pré-menstrual (TPM) | Sintomas do corpo e das emoções nos dias antes da menstruação.
235 Transtorno disfórico pré-menstrual (TDPM) | Desânimo, raiva ou ansiedade fortes nos dias antes da menstruação, que depois passam.
236 Menstruação dolorosa | Cólicas na menstruação fortes o bastante para atrapalhar o dia. | Cólica menstrual
237 Menopausa | A menstruação acaba e os hormônios mudam, muitas vezes com ondas de calor, sono ruim ou mudanças de humor. | Calorão_Fogachos_Climatério
238 Gravidez | Enquanto você está grávida, acompanhe como se sente, suas consultas e suas perguntas. | Grávida_Gestante_Esperando bebê
239 Pré-eclâmpsia | Pressão alta e proteína na urina durante a gravidez, o que precisa de acompanhamento de perto.
240 Enjoo forte da gravidez (hiperêmese) | Náusea e vômito fortes na gravidez que tornam difícil comer e beber.
241 Infertilidade | A gravidez não veio depois de um ano de tentativas. As causas podem estar em qualquer um dos dois. | Tentando engravidar_Não consigo engravidar
242 Cisto no ovário | Uma bolsa com líquido em um ovário. A maioria é inofensiva e some sozinha.
243 Prolapso dos órgãos pélvicos | O útero, a bexiga ou o intestino desceu e pressiona a vagina. Treino do assoalho pélvico pode ajudar. | Bexiga caída_Útero caído
244 Candidíase vaginal | Um fungo causa coceira e corrimento. É comum e fácil de tratar. | Corrimento_Infecção vaginal
245 Vulvodinia | Dor ou ardência duradoura em volta da entrada da vagina, sem causa visível.

Saúde do homem
246 Próstata aumentada | Um crescimento benigno da próstata que torna a urina mais lenta ou mais frequente.
247 Prostatite | A próstata está inflamada, com dor na pelve ou ao urinar.
248 Disfunção erétil | É difícil ter ou manter uma ereção. É comum, tem tratamento e vale uma conversa com um médico. | Impotência_Problema de ereção
249 Infertilidade masculina | Há poucos espermatozoides ou eles se movem pouco, o que torna mais difícil ter um filho.

Olhos
250 Glaucoma | Um dano no nervo do olho, muitas vezes por pressão alta no olho. Colírio todos os dias protege a visão. | Pressão no olho
251 Catarata | A lente do olho fica turva e a visão, embaçada. Uma cirurgia curta a recupera.
252 Degeneração macular | O centro da retina está danificado, o que torna mais difícil ler e reconhecer rostos.
253 Retinopatia diabética | O açúcar alto no sangue danificou os vasos da retina. Exames regulares dos olhos protegem a visão.
254 Olho seco | Os olhos têm poucas lágrimas, ou elas secam rápido demais, e ardem ou parecem ter areia.
255 Miopia | O que está longe parece embaçado, e o que está perto é nítido. | Míope_Não enxergo de longe
256 Uveíte | A camada do meio do olho está inflamada, com dor, vermelhidão e visão embaçada.
257 Blefarite | As bordas das pálpebras estão inflamadas, com coceira e crostas. O cuidado diário ajuda.

Ouvidos, nariz e garganta
258 Zumbido | Um apito, zunido ou chiado nos ouvidos que mais ninguém ouve.
259 Perda auditiva | Os sons são mais baixos ou menos claros. Aparelhos auditivos trazem as conversas de volta. | Surdez_Surdo
260 Doença de Ménière | Crises de tontura em que tudo gira, com zumbido no ouvido e perda de audição.
261 Vertigem posicional (VPPB) | Crises curtas em que tudo gira quando você mexe a cabeça. Manobras simples muitas vezes as fazem parar. | Labirintite_Tontura
262 Sinusite crônica | Os seios da face estão inflamados há mais de três meses, com nariz entupido e pressão.
263 Pólipos nasais | Crescimentos macios e benignos no nariz que o entopem e enfraquecem o olfato.
264 Infecção do ouvido médio | Germes inflamam o espaço atrás do tímpano, com dor de ouvido e febre, quase sempre em crianças. | Otite_Infecção no ouvido_Dor de ouvido
265 Amigdalite | As amígdalas estão inflamadas, com dor de garganta, febre e dor ao engolir. | Garganta inflamada_Infecção na garganta_Faringite
266 Refluxo laringofaríngeo | O conteúdo do estômago chega à garganta e causa rouquidão, tosse ou pigarro.

Boca e dentes
267 Doença da gengiva (periodontite) | A gengiva e o osso em volta dos dentes estão inflamados. Uma limpeza cuidadosa mantém os dentes firmes. | Gengivite_Gengiva sangrando
268 Cárie | O ácido produzido por bactérias danificou um dente. | Dente podre_Dente estragado_Dor de dente
269 Ranger de dentes (bruxismo) | Os dentes são apertados ou rangidos, quase sempre à noite, o que sobrecarrega a mandíbula.
270 Síndrome da ardência bucal | A língua ou a boca arde sem causa visível.

Sangue
271 Anemia por falta de ferro | Falta ferro ao corpo para produzir glóbulos vermelhos suficientes, o que causa cansaço e palidez. | Ferro baixo
272 Anemia | O sangue leva pouco oxigênio, o que causa cansaço e falta de ar.
273 Doença falciforme | Os glóbulos vermelhos têm forma de foice e podem entupir pequenos vasos, o que dói. | Anemia falciforme
274 Talassemia | Uma doença hereditária em que o corpo produz pouca hemoglobina saudável.
275 Hemofilia | O sangue coagula devagar demais, e os sangramentos duram mais.
276 Distúrbio da coagulação (trombofilia) | O sangue coagula com mais facilidade do que deveria, o que aumenta o risco de trombose.
277 Plaquetas baixas (trombocitopenia) | O sangue tem poucas plaquetas, e manchas roxas ou sangramentos aparecem com mais facilidade.
278 Excesso de ferro (hemocromatose) | O corpo guarda ferro demais, o que pode prejudicar o fígado e outros órgãos.

Câncer
279 Câncer de mama | Câncer que começa na mama. Descoberto cedo, tem grande chance de cura. | Cancro da mama_Câncer no seio
280 Câncer de próstata | Câncer da próstata. Muitas formas crescem devagar, e algumas são apenas acompanhadas. | Cancro da próstata
281 Câncer de pulmão | Câncer que começa nos pulmões ou nas vias respiratórias. | Cancro do pulmão
282 Câncer de intestino | Câncer do intestino grosso. Os exames de rotina o descobrem cedo ou até o evitam. | Câncer colorretal_Câncer de cólon_Cancro do intestino
283 Câncer de pele | Câncer da pele que não é melanoma. Cresce devagar e quase sempre pode ser retirado. | Cancro da pele
284 Melanoma | Câncer das células que dão cor à pele, por isso pintas que mudam devem ser examinadas.
285 Câncer de tireoide | Câncer da tireoide. A maioria das formas responde muito bem ao tratamento.
286 Câncer de bexiga | Câncer do revestimento da bexiga, muitas vezes notado primeiro como sangue na urina.
287 Câncer de rim | Câncer que começa em um rim, muitas vezes descoberto por acaso.
288 Câncer de colo do útero | Câncer do colo do útero. A vacina e os exames de rotina protegem contra ele.
289 Câncer de endométrio | Câncer do revestimento do útero, muitas vezes notado primeiro como um sangramento fora do comum. | Câncer de útero
290 Câncer de ovário | Câncer que começa nos ovários.
291 Câncer de testículo | Câncer de um testículo, quase sempre em homens mais jovens. Quase sempre tem cura.
292 Câncer de pâncreas | Câncer que começa no pâncreas.
293 Câncer de estômago | Câncer que começa no revestimento do estômago.
294 Câncer de fígado | Câncer que começa no fígado.
295 Tumor no cérebro | Um crescimento no cérebro, que pode ser benigno ou maligno.
296 Câncer de cabeça e pescoço | Câncer da boca, da garganta ou da laringe. | Câncer de garganta_Câncer de boca
297 Leucemia | Câncer das células do sangue que começa na medula óssea. | Câncer no sangue
298 Linfoma | Câncer que começa no sistema linfático.
299 Mieloma múltiplo | Câncer de certos glóbulos brancos na medula óssea.
300 Vida depois do câncer | O tratamento acabou. Consultas de acompanhamento, movimento e tempo ajudam o corpo e a mente a se recuperar.

Lesões e recuperação
301 Recuperação depois de uma cirurgia | O corpo se cura depois de uma operação. Fique de olho na dor, na ferida e nos medicamentos. | Operação_Operado_Operada_Cesárea_Dente do siso
302 Prótese de quadril ou joelho | Uma nova articulação substitui a que se desgastou. Exercícios regulares devolvem a força e o movimento. | Cirurgia no joelho_Cirurgia no quadril
303 Transplante de órgão | Você vive com um órgão doado. Tomar os medicamentos na hora certa o protege. | Transplante de rim
304 Osso quebrado (fratura) | Um osso está quebrado e precisa de tempo, apoio e depois movimento para sarar. | Braço quebrado_Perna quebrada_Pé quebrado_Dedo quebrado_Costela quebrada_Quebrei o braço
305 Entorse ou distensão | Um ligamento ou músculo foi esticado demais ou se rompeu. | Torci o pé_Torção_Tornozelo torcido
306 Lesão em chicote | O pescoço levou um tranco, muitas vezes em um acidente de carro, e dói ou fica rígido.
307 Ligamento rompido | Um ligamento, muitas vezes no joelho ou no tornozelo, se rompeu e precisa de repouso, treino ou cirurgia. | Ligamento cruzado
308 Queimadura | Calor, produtos químicos ou eletricidade feriram a pele. | Me queimei
309 Amputação | Falta uma parte de um braço ou de uma perna. Terapia, aparelhos e prática ajudam a recuperar a autonomia.

Crianças e condições genéticas
310 Síndrome de Down | Um cromossomo a mais marca o desenvolvimento e a saúde desde o nascimento. Exames regulares e apoio ajudam.
311 Deficiência intelectual | Aprender e fazer as tarefas do dia a dia pedem mais tempo e apoio.
312 Dislexia | Ler e escrever são difíceis, apesar de uma inteligência normal.
313 Espinha bífida | A coluna não se fechou por completo antes do nascimento, o que pode afetar o andar e a bexiga.
314 Síndrome de Marfan | Uma doença hereditária do tecido conjuntivo que pode afetar o coração, os olhos e as articulações.
315 Síndrome de Turner | Falta um cromossomo X, ou ele é diferente, em uma menina ou mulher, o que afeta o crescimento e os hormônios.
316 Cólicas do bebê | Um bebê saudável chora durante horas em muitos dias. Passa sozinho em alguns meses.
`;
