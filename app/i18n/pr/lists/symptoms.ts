export default `
1 Dor de cabeça
2 Cansaço
3 Náusea
4 Dor de barriga
5 Dor nas costas
6 Dor nas articulações
7 Dor muscular
8 Tontura
9 Febre
10 Tosse
11 Dor de garganta
12 Nariz escorrendo
13 Nariz entupido
14 Falta de ar
15 Dor no peito
16 Diarreia
17 Prisão de ventre
18 Barriga inchada
19 Azia
20 Vômito
21 Falta de apetite
22 Dificuldade para pegar no sono
23 Ansiedade
24 Desânimo
25 Estresse
26 Névoa mental
27 Coceira
28 Manchas na pele
57 Exaustão depois de esforço
58 Fraqueza
59 Mal-estar
60 Dor no corpo
61 Dor no corpo todo
62 Calafrios
63 Ondas de calor
64 Suor
65 Suor noturno
66 Suor frio
67 Perda de peso
68 Ganho de peso
69 Desmaio
70 Sensação de desmaio
71 Tremedeira
72 Muita sede
73 Desidratação
74 Açúcar baixo no sangue
75 Inchaço
76 Ínguas inchadas
77 Sensibilidade ao calor
78 Sensibilidade ao frio
79 Reação alérgica
80 Infecções frequentes
81 Feridas que demoram a cicatrizar
82 Enxaqueca
83 Aura antes da enxaqueca
84 Dor de cabeça tensional
85 Cefaleia em salvas
86 Pressão na cabeça
87 Cabeça leve
88 Vertigem (tudo gira)
89 Tontura ao levantar
90 Perda de equilíbrio
91 Andar inseguro
92 Movimentos desajeitados
93 Quedas
94 Dormência
95 Formigamento
96 Dor nos nervos
97 Sensação de choque elétrico
98 Tremor
99 Tiques
100 Convulsão
101 Paralisia
102 Fraqueza de um lado do corpo
103 Fala arrastada
104 Dificuldade para achar palavras
105 Confusão mental
106 Esquecimento
107 Lapsos de memória
108 Dificuldade de concentração
109 Pensamento lento
110 Sensibilidade à luz
111 Sensibilidade ao barulho
112 Sensibilidade a cheiros
113 Sensibilidade ao toque
114 Dor no rosto
115 Dormência no rosto
116 Rosto caído de um lado
117 Rosto inchado
118 Visão embaçada
119 Visão dupla
120 Olhos secos
121 Olhos lacrimejando
122 Coceira nos olhos
123 Olhos vermelhos
124 Ardência nos olhos
125 Olhos grudados
126 Dor nos olhos
127 Olhos cansados
128 Olhos inchados
129 Olheiras
130 Pálpebra tremendo
131 Pálpebra caída
132 Terçol
133 Pontos flutuando na vista
134 Clarões na vista
135 Halos em volta das luzes
136 Visão ruim à noite
137 Perda de visão
138 Dor de ouvido
139 Zumbido no ouvido
140 Perda de audição
141 Ouvido tampado
142 Pressão nos ouvidos
143 Secreção no ouvido
144 Espirros
145 Coceira no nariz
146 Sangramento do nariz
147 Pressão nos seios da face
148 Catarro na garganta
149 Perda de olfato
150 Perda de paladar
151 Gosto metálico
152 Boca seca
153 Excesso de saliva
154 Ardência na boca
155 Aftas
156 Herpes labial
157 Lábios rachados
158 Lábios inchados
159 Língua inchada
160 Mau hálito
161 Dor de dente
162 Dentes sensíveis
163 Ranger os dentes
164 Gengiva sangrando
165 Gengiva inchada
166 Dor na mandíbula
167 Coceira na garganta
168 Dificuldade para engolir
169 Bolo na garganta
170 Pigarro constante
171 Rouquidão
172 Perda da voz
173 Amígdalas inchadas
174 Tosse seca
175 Tosse com catarro
176 Tosse noturna
177 Tosse com sangue
178 Chiado no peito
179 Aperto no peito
180 Falta de ar com esforço
181 Falta de ar ao deitar
182 Respiração rápida
183 Dor ao respirar
184 Dor nas costelas
185 Soluços
186 Palpitações
187 Coração acelerado
188 Falhas no batimento
189 Batimento irregular
190 Batimento lento
191 Mãos frias
192 Pés frios
193 Dedos ficando brancos
194 Mãos inchadas
195 Pernas inchadas
196 Tornozelos inchados
197 Pés inchados
198 Pernas pesadas
199 Varizes
200 Dor de estômago
201 Dor na parte de cima da barriga
202 Dor na parte de baixo da barriga
203 Cólicas na barriga
204 Gases
205 Arrotos
206 Refluxo ácido
207 Má digestão
208 Estômago cheio demais
209 Saciedade rápida
210 Vômito com sangue
211 Enjoo de viagem
212 Enjoo da gravidez
213 Mais apetite
214 Desejos por comida
215 Compulsão alimentar
216 Urgência para evacuar
217 Dor ao evacuar
218 Muita força para evacuar
219 Sensação de não esvaziar o intestino
220 Perda de controle do intestino
221 Fezes moles
222 Fezes duras
223 Fezes gordurosas
224 Fezes claras
225 Fezes pretas
226 Muco nas fezes
227 Sangue nas fezes
228 Hemorroidas
229 Coceira no ânus
230 Dor no ânus
231 Urinar muitas vezes
232 Urinar à noite
233 Vontade súbita de urinar
234 Ardência ao urinar
235 Dificuldade para urinar
236 Perda de urina
237 Xixi na cama
238 Urina escura
239 Urina turva
240 Urina com espuma
241 Sangue na urina
242 Dor na bexiga
243 Dor na lateral das costas
244 Cólica menstrual
245 Menstruação intensa
246 Menstruação irregular
247 Menstruação atrasada
248 Sangramento de escape
249 Dor da ovulação
250 Dor pélvica
251 Seios sensíveis
252 Nódulo no seio
253 Secura vaginal
254 Coceira vaginal
255 Corrimento vaginal
256 Contrações
257 Dor durante o sexo
258 Pouco desejo sexual
259 Problemas de ereção
260 Dor nos testículos
261 Dor no pescoço
262 Pescoço rígido
263 Dor no ombro
264 Dor no braço
265 Dor no cotovelo
266 Dor no punho
267 Dor na mão
268 Dor na parte de cima das costas
269 Dor lombar
270 Dor no cóccix
271 Dor no quadril
272 Dor na virilha
273 Dor na perna
274 Dor que desce pela perna
275 Dor no joelho
276 Dor na panturrilha
277 Dor no tornozelo
278 Dor no pé
279 Dor no calcanhar
280 Dor nos dedos do pé
281 Ardência nos pés
282 Articulações rígidas
283 Rigidez pela manhã
284 Articulações inchadas
285 Movimento limitado
286 Mancar
287 Dor nos ossos
288 Cãibras musculares
289 Cãibras nas pernas
290 Tensão muscular
291 Músculos tremendo
292 Fraqueza muscular
293 Músculos doloridos depois do exercício
294 Dor fantasma
295 Pele seca
296 Pele rachada
297 Pele descamando
298 Vermelhidão na pele
299 Vermelhidão súbita no rosto
300 Pele pálida
301 Pele ou olhos amarelos
302 Lábios azulados
303 Acne
304 Urticária
305 Bolhas na pele
306 Feridas abertas
307 Caroço sob a pele
308 Pinta que muda
309 Manchas roxas
310 Picada de inseto
311 Queimadura de sol
312 Queda de cabelo
313 Coceira no couro cabeludo
314 Caspa
315 Unhas quebradiças
316 Acordar à noite
317 Acordar cedo demais
318 Sono agitado
319 Sono que não descansa
320 Sonolência durante o dia
321 Dormir demais
322 Pesadelos
323 Ronco
324 Pausas na respiração durante o sono
325 Pernas inquietas
326 Tristeza
327 Crises de choro
328 Falta de esperança
329 Sensação de vazio
330 Solidão
331 Sentimento de culpa
332 Baixa autoestima
333 Perda de interesse
334 Falta de motivação
335 Irritabilidade
336 Raiva
337 Mudanças de humor
338 Inquietação
339 Nervosismo
340 Sensação de sobrecarga
341 Preocupação constante
342 Pensamentos acelerados
343 Pensamentos intrusivos
344 Compulsões
345 Ataque de pânico
346 Ansiedade social
347 Flashbacks
348 Sensação de irrealidade
349 Impulsividade
350 Hiperatividade
351 Euforia fora do comum
352 Alucinações
353 Paranoia
354 Pensamentos de se machucar | Suicídio_Automutilação_Autolesão_Me machucar
355 Pensamentos suicidas | Suicídio_Vontade de morrer_Me matar
356 Vontade de nicotina
357 Vontade de álcool
358 Sintomas de abstinência
`;
