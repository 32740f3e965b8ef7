export default `
1 Mal di testa
2 Stanchezza
3 Nausea
4 Dolore addominale
5 Mal di schiena
6 Dolori articolari
7 Dolori muscolari
8 Capogiri
9 Febbre
10 Tosse
11 Mal di gola
12 Naso che cola
13 Naso chiuso
14 Fiato corto
15 Dolore al petto
16 Diarrea
17 Stitichezza
18 Pancia gonfia
19 Bruciore di stomaco
20 Vomito
21 Mancanza di appetito
22 Difficoltà ad addormentarsi
23 Ansia
24 Umore basso
25 Stress
26 Mente annebbiata
27 Prurito
28 Eruzione cutanea
57 Sfinimento dopo uno sforzo
58 Debolezza
59 Malessere generale
60 Corpo dolorante
61 Dolore diffuso
62 Brividi
63 Vampate di calore
64 Sudorazione
65 Sudorazione notturna
66 Sudori freddi
67 Perdita di peso
68 Aumento di peso
69 Svenimento
70 Sensazione di svenire
71 Sensazione di tremare
72 Molta sete
73 Disidratazione
74 Glicemia bassa
75 Gonfiore
76 Linfonodi ingrossati
77 Sensibilità al caldo
78 Sensibilità al freddo
79 Reazione allergica
80 Infezioni frequenti
81 Ferite che guariscono lentamente
82 Emicrania
83 Aura prima dell’emicrania
84 Cefalea tensiva
85 Cefalea a grappolo
86 Pressione alla testa
87 Testa leggera
88 Sensazione che tutto giri (vertigini)
89 Capogiri quando ci si alza
90 Perdita di equilibrio
91 Andatura incerta
92 Movimenti maldestri
93 Cadute
94 Intorpidimento
95 Formicolio
96 Dolore ai nervi
97 Sensazione di scosse elettriche
98 Tremore
99 Tic
100 Crisi convulsiva
101 Paralisi
102 Debolezza da un lato del corpo
103 Parola impastata
104 Difficoltà a trovare le parole
105 Confusione
106 Dimenticanze
107 Vuoti di memoria
108 Difficoltà di concentrazione
109 Pensiero rallentato
110 Sensibilità alla luce
111 Sensibilità ai rumori
112 Sensibilità agli odori
113 Sensibilità al tatto
114 Dolore al viso
115 Viso intorpidito
116 Viso cadente da un lato
117 Viso gonfio
118 Vista offuscata
119 Vista doppia
120 Occhi secchi
121 Occhi che lacrimano
122 Prurito agli occhi
123 Occhi rossi
124 Bruciore agli occhi
125 Occhi appiccicosi
126 Dolore agli occhi
127 Occhi affaticati
128 Occhi gonfi
129 Occhiaie
130 Palpebra che trema
131 Palpebra cadente
132 Orzaiolo
133 Corpi mobili nella vista
134 Lampi di luce
135 Aloni intorno alle luci
136 Vista scarsa di notte
137 Perdita della vista
138 Mal d’orecchi
139 Fischio nelle orecchie (acufene)
140 Perdita dell’udito
141 Orecchio tappato
142 Pressione nelle orecchie
143 Secrezione dall’orecchio
144 Starnuti
145 Prurito al naso
146 Sangue dal naso
147 Pressione ai seni nasali
148 Muco in gola
149 Perdita dell’olfatto
150 Perdita del gusto
151 Sapore metallico
152 Bocca secca
153 Troppa saliva
154 Bocca che brucia
155 Afte
156 Herpes labiale
157 Labbra screpolate
158 Labbra gonfie
159 Lingua gonfia
160 Alito cattivo
161 Mal di denti
162 Denti sensibili
163 Digrignare i denti
164 Gengive che sanguinano
165 Gengive gonfie
166 Dolore alla mandibola
167 Prurito in gola
168 Difficoltà a deglutire
169 Nodo in gola
170 Bisogno di schiarirsi la gola
171 Raucedine
172 Perdita della voce
173 Tonsille gonfie
174 Tosse secca
175 Tosse con catarro
176 Tosse notturna
177 Tosse con sangue
178 Respiro sibilante
179 Oppressione al petto
180 Fiato corto sotto sforzo
181 Fiato corto da sdraiati
182 Respiro veloce
183 Dolore quando si respira
184 Dolore alle costole
185 Singhiozzo
186 Palpitazioni
187 Cuore che batte forte
188 Battiti saltati
189 Battito irregolare
190 Battito lento
191 Mani fredde
192 Piedi freddi
193 Dita che diventano bianche
194 Mani gonfie
195 Gambe gonfie
196 Caviglie gonfie
197 Piedi gonfi
198 Gambe pesanti
199 Vene varicose
200 Mal di stomaco
201 Dolore nella parte alta della pancia
202 Dolore nella parte bassa della pancia
203 Crampi addominali
204 Gas intestinali
205 Rutti
206 Reflusso acido
207 Cattiva digestione
208 Senso di eccessiva pienezza
209 Sazietà precoce
210 Vomito con sangue
211 Mal d’auto o di mare
212 Nausee della gravidanza
213 Più appetito
214 Voglie di cibo
215 Abbuffate
216 Urgenza di evacuare
217 Dolore nell’evacuare
218 Sforzo nell’evacuare
219 Sensazione di non svuotarsi del tutto
220 Perdita di controllo dell’intestino
221 Feci molli
222 Feci dure
223 Feci untuose
224 Feci chiare
225 Feci nere
226 Muco nelle feci
227 Sangue nelle feci
228 Emorroidi
229 Prurito anale
230 Dolore anale
231 Urinare spesso
232 Urinare di notte
233 Bisogno improvviso di urinare
234 Bruciore quando si urina
235 Difficoltà a urinare
236 Perdite di urina
237 Bagnare il letto
238 Urina scura
239 Urina torbida
240 Urina schiumosa
241 Sangue nelle urine
242 Dolore alla vescica
243 Dolore al fianco
244 Dolori mestruali
245 Mestruazioni abbondanti
246 Mestruazioni irregolari
247 Mestruazioni saltate
248 Perdite di sangue tra due cicli
249 Dolore da ovulazione
250 Dolore pelvico
251 Seno sensibile
252 Nodulo al seno
253 Secchezza vaginale
254 Prurito vaginale
255 Perdite vaginali
256 Contrazioni
257 Dolore durante i rapporti
258 Poco desiderio sessuale
259 Problemi di erezione
260 Dolore ai testicoli
261 Dolore al collo
262 Collo rigido
263 Dolore alla spalla
264 Dolore al braccio
265 Dolore al gomito
266 Dolore al polso
267 Dolore alla mano
268 Dolore alla parte alta della schiena
269 Dolore alla parte bassa della schiena
270 Dolore al coccige
271 Dolore all’anca
272 Dolore all’inguine
273 Dolore alla gamba
274 Dolore che scende lungo la gamba
275 Dolore al ginocchio
276 Dolore al polpaccio
277 Dolore alla caviglia
278 Dolore al piede
279 Dolore al tallone
280 Dolore alle dita dei piedi
281 Bruciore ai piedi
282 Articolazioni rigide
283 Rigidità al mattino
284 Articolazioni gonfie
285 Movimento limitato
286 Zoppicare
287 Dolore alle ossa
288 Crampi muscolari
289 Crampi alle gambe
290 Tensione muscolare
291 Guizzi muscolari
292 Debolezza muscolare
293 Muscoli indolenziti dopo l’esercizio
294 Dolore fantasma
295 Pelle secca
296 Pelle screpolata
297 Pelle che si squama
298 Pelle arrossata
299 Rossore improvviso al viso
300 Pelle pallida
301 Pelle o occhi gialli
302 Labbra blu
303 Acne
304 Orticaria
305 Vesciche
306 Piaghe aperte
307 Nodulo sotto la pelle
308 Neo che cambia
309 Lividi
310 Puntura di insetto
311 Scottatura solare
312 Caduta dei capelli
313 Prurito al cuoio capelluto
314 Forfora
315 Unghie fragili
316 Risvegli notturni
317 Svegliarsi troppo presto
318 Sonno agitato
319 Sonno che non riposa
320 Sonnolenza durante il giorno
321 Dormire troppo
322 Incubi
323 Russare
324 Pause del respiro nel sonno
325 Gambe senza riposo
326 Tristezza
327 Crisi di pianto
328 Disperazione
329 Senso di vuoto
330 Solitudine
331 Sensi di colpa
332 Bassa autostima
333 Perdita di interesse
334 Mancanza di motivazione
335 Irritabilità
336 Rabbia
337 Sbalzi d’umore
338 Irrequietezza
339 Nervosismo
340 Sentirsi sopraffatti
341 Preoccupazione costante
342 Pensieri che corrono
343 Pensieri intrusivi
344 Compulsioni
345 Attacco di panico
346 Ansia sociale
347 Ricordi che irrompono
348 Senso di distacco
349 Impulsività
350 Iperattività
351 Euforia insolita
352 Allucinazioni
353 Paranoia
354 Pensieri di farsi del male | Suicidio_Autolesionismo_Farmi del male
355 Pensieri di suicidio | Suicidio_Voglia di morire_Uccidermi
356 Voglia di nicotina
357 Voglia di alcol
358 Sintomi di astinenza
`;
