export default `
1 Dor de cabeça | Cabeça doendo_Dói a cabeça
2 Cansaço | Cansado_Cansada_Exausto_Exausta_Sem energia_Fadiga_Acabado
3 Náusea | Enjoo_Enjoado_Enjoada_Vontade de vomitar_Ânsia de vômito_Estômago embrulhado_Gastura
4 Dor de barriga | Barriga_Dor na barriga_Dor abdominal_Barriga doendo_Dói a barriga
5 Dor nas costas | Costas doendo_Dor na coluna_Mau jeito nas costas_Doem as costas
6 Dor nas articulações | Dor nas juntas_Juntas doloridas_Juntas doendo
7 Dor muscular | Músculo dolorido_Distensão
8 Tontura | Tonto_Tonta_Zonzo
9 Febre | Febril_Corpo quente_Temperatura alta
10 Tosse | Tossindo_Tô com tosse
11 Dor de garganta | Garganta inflamada_Garganta doendo_Garganta irritada_Garganta arranhando
12 Nariz escorrendo | Coriza_Nariz pingando_Resfriado_Constipado_Gripado_Gripada
13 Nariz entupido | Congestionado_Nariz trancado_Congestão nasal_Nariz tampado
14 Falta de ar | Não consigo respirar_Sem ar_Sem fôlego_Sufocado_Dificuldade para respirar_Tô com falta de ar_Respirar
15 Dor no peito | Peito doendo_Dor no coração_Pontada no peito_Queimação no peito_Angina_Infarto_Dói o peito_Dor peito_Dor no peito e no braço esquerdo
16 Diarreia | Caganeira_Piriri_Intestino solto_Desarranjo
17 Prisão de ventre | Intestino preso_Constipação_Ressecado_Não consigo fazer cocô
18 Barriga inchada | Estufado_Barriga estufada
19 Azia | Queimação no estômago_Estômago queimando
20 Vômito | Vomitar_Vomitando_Vomitei_Botando pra fora_Tô com vômito
21 Falta de apetite | Sem fome_Não tenho fome_Sem apetite_Sem vontade de comer
22 Dificuldade para pegar no sono | Insônia_Não consigo dormir_Não durmo_Sem sono_Dormir
23 Ansiedade | Ansioso_Ansiosa_Angústia_Aflito_Medo_Angustiada
24 Desânimo | Deprimido_Deprimida_Depressão_Pra baixo_Sem ânimo_Desanimado
25 Estresse | Estressado_Estressada
26 Névoa mental | Cabeça confusa_Aéreo
27 Coceira | Coçando_Comichão
28 Manchas na pele | Manchas vermelhas_Bolinhas na pele_Alergia na pele_Brotoeja
57 Exaustão depois de esforço
58 Fraqueza | Fraco_Fraca_Corpo mole_Moleza_Sem força
59 Mal-estar | Passando mal_Me sentindo mal_Doente_Não estou bem
60 Dor no corpo | Dores no corpo_Corpo doendo_Corpo dolorido_Corpo moído
61 Dor no corpo todo | Tudo dói_Tudo doendo
62 Calafrios | Arrepios_Tremendo de frio
63 Ondas de calor | Calorão_Fogachos
64 Suor | Suando_Suar muito_Transpiração
65 Suor noturno | Suando à noite
66 Suor frio
67 Perda de peso | Emagrecendo_Emagreci
68 Ganho de peso | Engordando_Engordei
69 Desmaio | Desmaiei_Desmaiar_Apaguei
70 Sensação de desmaio | Quase desmaiei
71 Tremedeira | Tremendo_Trêmulo
72 Muita sede | Com sede
73 Desidratação | Desidratado
74 Açúcar baixo no sangue | Hipoglicemia_Queda de açúcar
75 Inchaço | Inchado_Inchada_Retenção de líquido
76 Ínguas inchadas | Gânglios inchados_Caroço no pescoço
77 Sensibilidade ao calor | Não aguento o calor
78 Sensibilidade ao frio | Com frio_Friorento
79 Reação alérgica | Alergia
80 Infecções frequentes | Sempre doente_Imunidade baixa
81 Feridas que demoram a cicatrizar | Ferida que não fecha
82 Enxaqueca
83 Aura antes da enxaqueca
84 Dor de cabeça tensional
85 Cefaleia em salvas
86 Pressão na cabeça | Cabeça pesada
87 Cabeça leve | Atordoado
88 Vertigem (tudo gira) | Tudo girando_Cabeça rodando_Labirintite
89 Tontura ao levantar | Tontura quando levanto
90 Perda de equilíbrio | Desequilíbrio
91 Andar inseguro | Cambaleando
92 Movimentos desajeitados | Desastrado_Derrubo tudo
93 Quedas | Levei um tombo_Caí
94 Dormência | Dormente_Mão dormente_Braço dormente
95 Formigamento | Formigando
96 Dor nos nervos | Fisgada_Pontadas
97 Sensação de choque elétrico
98 Tremor | Mãos tremendo
99 Tiques
100 Convulsão | Convulsões_Ataque epiléptico
101 Paralisia
102 Fraqueza de um lado do corpo | Metade do corpo dormente_Dormência de um lado_Derrame_AVC
103 Fala arrastada | Fala enrolada_Língua enrolada_Gagueira_Não consigo falar
104 Dificuldade para achar palavras | As palavras não saem
105 Confusão mental | Confuso_Confusa_Desorientado
106 Esquecimento | Esquecido_Esquecida_Esqueço tudo_Memória ruim
107 Lapsos de memória | Perda de memória_Branco na memória
108 Dificuldade de concentração | Não consigo me concentrar_Distraído_Sem foco
109 Pensamento lento
110 Sensibilidade à luz | Luz incomoda
111 Sensibilidade ao barulho | Barulho incomoda
112 Sensibilidade a cheiros | Cheiro incomoda
113 Sensibilidade ao toque
114 Dor no rosto | Dor na face_Rosto doendo
115 Dormência no rosto
116 Rosto caído de um lado | Boca torta
117 Rosto inchado | Cara inchada
118 Visão embaçada | Vista embaçada_Visão turva
119 Visão dupla | Vendo dobrado
120 Olhos secos | Areia nos olhos
121 Olhos lacrimejando
122 Coceira nos olhos | Olho coçando
123 Olhos vermelhos | Olho irritado_Conjuntivite_Derrame no olho
124 Ardência nos olhos | Olhos ardendo
125 Olhos grudados | Remela
126 Dor nos olhos | Olho doendo
127 Olhos cansados | Vista cansada
128 Olhos inchados | Pálpebra inchada
129 Olheiras | Bolsas nos olhos
130 Pálpebra tremendo | Olho tremendo
131 Pálpebra caída
132 Terçol | Bolinha no olho
133 Pontos flutuando na vista | Moscas volantes_Pontinhos na vista
134 Clarões na vista
135 Halos em volta das luzes
136 Visão ruim à noite | Enxergo mal à noite
137 Perda de visão | Não enxergo_Cegueira
138 Dor de ouvido | Ouvido doendo_Dor no ouvido_Otite
139 Zumbido no ouvido | Apito no ouvido_Chiado no ouvido
140 Perda de audição | Não escuto bem_Surdez_Surdo
141 Ouvido tampado | Ouvido entupido_Cera no ouvido_Água no ouvido
142 Pressão nos ouvidos
143 Secreção no ouvido | Pus no ouvido
144 Espirros | Espirrando
145 Coceira no nariz | Nariz coçando
146 Sangramento do nariz | Nariz sangrando
147 Pressão nos seios da face | Sinusite
148 Catarro na garganta
149 Perda de olfato | Não sinto cheiro
150 Perda de paladar | Não sinto gosto_Comida sem gosto
151 Gosto metálico | Boca amarga
152 Boca seca
153 Excesso de saliva | Babando
154 Ardência na boca | Língua ardendo
155 Aftas | Ferida na boca
156 Herpes labial | Ferida no lábio
157 Lábios rachados | Boca rachada_Boca ressecada
158 Lábios inchados | Boca inchada
159 Língua inchada
160 Mau hálito | Bafo
161 Dor de dente | Dente doendo
162 Dentes sensíveis
163 Ranger os dentes | Bruxismo_Apertar os dentes
164 Gengiva sangrando
165 Gengiva inchada | Gengiva inflamada
166 Dor na mandíbula | Dor no maxilar
167 Coceira na garganta | Garganta coçando
168 Dificuldade para engolir | Dói para engolir_Não consigo engolir
169 Bolo na garganta | Nó na garganta
170 Pigarro constante
171 Rouquidão | Rouco_Rouca
172 Perda da voz | Sem voz_Afônico
173 Amígdalas inchadas | Amígdalas inflamadas_Amigdalite
174 Tosse seca | Tosse de cachorro
175 Tosse com catarro | Tosse carregada_Tosse cheia
176 Tosse noturna | Tosse à noite
177 Tosse com sangue | Cuspindo sangue_Escarro com sangue
178 Chiado no peito
179 Aperto no peito | Peito apertado_Pressão no peito
180 Falta de ar com esforço | Sem fôlego na escada
181 Falta de ar ao deitar
182 Respiração rápida | Respirando rápido_Hiperventilação
183 Dor ao respirar | Dói para respirar
184 Dor nas costelas | Costela doendo
185 Soluços
186 Palpitações | Palpitação_Coração batendo forte
187 Coração acelerado | Taquicardia_Coração disparado_Coração batendo rápido_Batedeira
188 Falhas no batimento | Coração falhando
189 Batimento irregular | Arritmia
190 Batimento lento
191 Mãos frias | Mãos geladas
192 Pés frios | Pés gelados
193 Dedos ficando brancos
194 Mãos inchadas | Dedos inchados
195 Pernas inchadas
196 Tornozelos inchados
197 Pés inchados
198 Pernas pesadas | Pernas cansadas
199 Varizes | Vasinhos
200 Dor de estômago | Estômago doendo_Dor no estômago_Dói o estômago
201 Dor na parte de cima da barriga | Boca do estômago
202 Dor na parte de baixo da barriga | Pé da barriga
203 Cólicas na barriga | Barriga torcendo
204 Gases | Pum_Peido
205 Arrotos | Arrotando
206 Refluxo ácido
207 Má digestão | Indigestão_Empachado_A comida não caiu bem
208 Estômago cheio demais | Comi demais_Empanzinado
209 Saciedade rápida | Fico cheio rápido
210 Vômito com sangue | Vomitei sangue
211 Enjoo de viagem | Enjoo no carro_Enjoo no ônibus
212 Enjoo da gravidez | Enjoo matinal
213 Mais apetite | Fome_Com fome_Muita fome
214 Desejos por comida | Vontade de doce
215 Compulsão alimentar | Comendo demais_Comer sem parar
216 Urgência para evacuar | Correr para o banheiro
217 Dor ao evacuar | Dói para fazer cocô
218 Muita força para evacuar
219 Sensação de não esvaziar o intestino
220 Perda de controle do intestino | Fiz cocô na roupa
221 Fezes moles | Cocô mole
222 Fezes duras | Cocô duro
223 Fezes gordurosas | Cocô gorduroso
224 Fezes claras | Cocô branco
225 Fezes pretas | Cocô preto
226 Muco nas fezes | Cocô com muco
227 Sangue nas fezes | Sangue no cocô
228 Hemorroidas
229 Coceira no ânus | Coceira no bumbum
230 Dor no ânus | Bumbum doendo
231 Urinar muitas vezes | Xixi toda hora_Muito xixi
232 Urinar à noite | Xixi à noite_Levanto para fazer xixi
233 Vontade súbita de urinar | Não seguro o xixi
234 Ardência ao urinar | Xixi ardendo_Arde para fazer xixi_Dor ao urinar
235 Dificuldade para urinar | Não consigo fazer xixi
236 Perda de urina | Incontinência_Escape de xixi
237 Xixi na cama
238 Urina escura | Xixi escuro
239 Urina turva
240 Urina com espuma | Xixi com espuma
241 Sangue na urina | Sangue no xixi
242 Dor na bexiga | Bexiga doendo
243 Dor na lateral das costas | Dor nos rins_Dor no rim_Rim doendo_Dói o rim
244 Cólica menstrual | Menstruação_Menstruada
245 Menstruação intensa | Fluxo intenso_Muito sangue_Menstruação forte_Sangrando muito
246 Menstruação irregular | Menstruação desregulada_Ciclo desregulado
247 Menstruação atrasada | Atraso menstrual_Não desceu
248 Sangramento de escape | Borra_Sangramento fora da menstruação
249 Dor da ovulação
250 Dor pélvica | Dor na pelve
251 Seios sensíveis | Seios doloridos_Dor nos seios_Mama dolorida_Seios doendo
252 Nódulo no seio | Caroço no seio_Caroço na mama
253 Secura vaginal
254 Coceira vaginal | Coceira na vagina_Coceira íntima
255 Corrimento vaginal
256 Contrações | Contração_Dor de parto
257 Dor durante o sexo | Dor na relação
258 Pouco desejo sexual | Sem libido_Sem vontade de sexo
259 Problemas de ereção | Impotência_Brochar
260 Dor nos testículos | Dor no saco
261 Dor no pescoço | Pescoço doendo_Dor na nuca
262 Pescoço rígido | Torcicolo_Pescoço duro_Pescoço travado
263 Dor no ombro | Ombro doendo
264 Dor no braço | Braço doendo_Dói o braço_Dor no braço esquerdo
265 Dor no cotovelo
266 Dor no punho | Dor no pulso_Pulso doendo
267 Dor na mão | Mão doendo_Dedos doendo_Dor nos dedos_Dói a mão
268 Dor na parte de cima das costas
269 Dor lombar | Lombalgia_Coluna travada
270 Dor no cóccix
271 Dor no quadril | Dor na bacia
272 Dor na virilha
273 Dor na perna | Pernas doendo_Dor nas pernas_Doem as pernas
274 Dor que desce pela perna | Nervo ciático
275 Dor no joelho | Joelho doendo_Dor nos joelhos_Dói o joelho
276 Dor na panturrilha | Batata da perna
277 Dor no tornozelo
278 Dor no pé
279 Dor no calcanhar | Esporão_Calcanhar doendo
280 Dor nos dedos do pé | Dedão doendo
281 Ardência nos pés | Pés queimando
282 Articulações rígidas | Juntas duras_Joelho estalando
283 Rigidez pela manhã | Acordo travado
284 Articulações inchadas | Juntas inchadas_Joelho inchado
285 Movimento limitado
286 Mancar | Mancando
287 Dor nos ossos | Ossos doendo
288 Cãibras musculares | Câimbra_Espasmo
289 Cãibras nas pernas | Câimbra na perna
290 Tensão muscular | Músculo travado_Nó nas costas_Contratura
291 Músculos tremendo | Músculo pulando
292 Fraqueza muscular
293 Músculos doloridos depois do exercício | Dor da academia_Dor pós-treino
294 Dor fantasma
295 Pele seca | Pele ressecada
296 Pele rachada | Calcanhar rachado
297 Pele descamando | Pele descascando
298 Vermelhidão na pele | Pele vermelha
299 Vermelhidão súbita no rosto | Rosto vermelho
300 Pele pálida
301 Pele ou olhos amarelos | Icterícia
302 Lábios azulados | Boca roxa
303 Acne | Espinhas_Cravos
304 Urticária | Vergões
305 Bolhas na pele
306 Feridas abertas | Machucado
307 Caroço sob a pele | Bolinha debaixo da pele_Cisto
308 Pinta que muda | Sinal que muda
309 Manchas roxas | Hematomas
310 Picada de inseto | Picada de mosquito_Picada de pernilongo
311 Queimadura de sol | Queimado de sol
312 Queda de cabelo | Cabelo caindo_Calvície
313 Coceira no couro cabeludo | Cabeça coçando_Coceira na cabeça
314 Caspa
315 Unhas quebradiças | Unhas fracas_Unha quebrando
316 Acordar à noite | Acordando de madrugada_Acordo à noite
317 Acordar cedo demais | Acordo muito cedo
318 Sono agitado
319 Sono que não descansa | Dormi mal_Acordo cansado_Não durmo direito
320 Sonolência durante o dia | Sono_Com sono_Sonolento
321 Dormir demais | Durmo demais
322 Pesadelos | Sonho ruim
323 Ronco | Roncando
324 Pausas na respiração durante o sono | Paro de respirar dormindo
325 Pernas inquietas
326 Tristeza | Chateado_Chateada
327 Crises de choro | Chorando_Vontade de chorar
328 Falta de esperança | Sem esperança_Desesperado_Desesperada
329 Sensação de vazio
330 Solidão | Sozinho
331 Sentimento de culpa | Culpado
332 Baixa autoestima | Me sinto um lixo
333 Perda de interesse | Nada me interessa_Apatia
334 Falta de motivação | Sem vontade de nada_Desmotivado_Desmotivada_Preguiça
335 Irritabilidade | Irritado_Irritada_Mau humor_Sem paciência_Pavio curto
336 Raiva | Bravo_Furioso_Ódio_Com raiva
337 Mudanças de humor | Altos e baixos
338 Inquietação | Inquieto_Agitado
339 Nervosismo | Nervoso_Nervosa
340 Sensação de sobrecarga | Sobrecarregado_Sobrecarregada_Não dou conta_Não aguento mais
341 Preocupação constante | Preocupado_Preocupada
342 Pensamentos acelerados | Mente acelerada_Não paro de pensar
343 Pensamentos intrusivos
344 Compulsões | Manias_Compulsão
345 Ataque de pânico | Crise de ansiedade_Crise de pânico
346 Ansiedade social | Timidez_Fobia social
347 Flashbacks | Lembranças ruins
348 Sensação de irrealidade | Fora do corpo_Nada parece real
349 Impulsividade | Impulsivo
350 Hiperatividade | Hiperativo
351 Euforia fora do comum | Eufórico
352 Alucinações | Ouvindo vozes_Alucinação
353 Paranoia | Perseguido
354 Pensamentos de se machucar | Suicídio_Automutilação_Autolesão_Me machucar_Vontade de me cortar
355 Pensamentos suicidas | Suicídio_Vontade de morrer_Me matar_Quero morrer_Não quero viver_Tirar a própria vida_Sem vontade de viver_Vontade de sumir
356 Vontade de nicotina | Vontade de fumar
357 Vontade de álcool | Vontade de beber
358 Sintomas de abstinência
`;
