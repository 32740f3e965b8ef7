export default `
1 Mal di testa | Dolore alla testa_Cefalea_Mi fa male la testa
2 Stanchezza | Stanco_Sfinito_Esausto_A pezzi_Senza energie_Spossatezza_Spossato_Svuotato_Distrutto
3 Nausea | Voglia di vomitare_Mi viene da vomitare_Stomaco sottosopra_Nauseato_Conati
4 Dolore addominale | Mal di pancia_Pancia_Dolore alla pancia
5 Mal di schiena | Dolore alla schiena_Schiena bloccata_Male alla schiena
6 Dolori articolari | Dolore alle articolazioni_Reumatismi
7 Dolori muscolari | Dolore ai muscoli_Strappo_Stiramento_Muscoli doloranti
8 Capogiri | Gira la testa_Giramenti di testa_Vertigini
9 Febbre | Temperatura_Febbricola
10 Tosse | Tossire
11 Mal di gola | Gola infiammata_Gola che brucia_Placche in gola_Male alla gola
12 Naso che cola | Raffreddore_Raffreddato_Moccio_Naso che gocciola
13 Naso chiuso | Naso tappato_Raffreddore
14 Fiato corto | Fiatone_Affanno_Manca il respiro_Non riesco a respirare_Attacco d’asma_Senza fiato
15 Dolore al petto | Male al petto_Dolore al cuore_Fitte al petto_Angina
16 Diarrea | Cacarella_Cagotto_Scariche_Dissenteria
17 Stitichezza | Stitico_Stipsi_Non riesco ad andare in bagno
18 Pancia gonfia | Gonfiore addominale_Pancia dura
19 Bruciore di stomaco | Acidità di stomaco_Stomaco che brucia
20 Vomito | Vomitare_Ho vomitato_Rimettere
21 Mancanza di appetito | Non ho fame_Inappetenza_Poca fame
22 Difficoltà ad addormentarsi | Non riesco a dormire_Insonnia_Non dormo
23 Ansia | Ansioso_Angoscia_Paura
24 Umore basso | Giù di morale_Depresso_Depressione_Mi sento giù
25 Stress | Stressato_Sotto pressione
26 Mente annebbiata | Non connetto_Testa ovattata_Testa annebbiata
27 Prurito | Mi prude_Mi gratto
28 Eruzione cutanea | Macchie rosse_Sfogo_Puntini rossi_Macchie sulla pelle_Dermatite
57 Sfinimento dopo uno sforzo | Distrutto dopo uno sforzo
58 Debolezza | Senza forze_Fiacco_Fiacca
59 Malessere generale | Sto male_Non mi sento bene_Influenzato_Malato_Non sono in forma
60 Corpo dolorante | Dolori dappertutto_Indolenzito_Ossa rotte
61 Dolore diffuso | Dolori dappertutto_Male ovunque
62 Brividi | Tremo dal freddo_Infreddolito
63 Vampate di calore | Caldane
64 Sudorazione | Sudare_Sudore_Mani sudate_Sudo molto
65 Sudorazione notturna | Sudare di notte
66 Sudori freddi
67 Perdita di peso | Dimagrire_Dimagrito_Perso peso
68 Aumento di peso | Ingrassare_Ingrassato_Messo su peso
69 Svenimento | Svenuto_Svenire_Perdita di coscienza_Perso i sensi
70 Sensazione di svenire | Mancamento_Calo di pressione
71 Sensazione di tremare | Tremarella
72 Molta sete | Ho sete_Sempre sete_Tanta sete
73 Disidratazione
74 Glicemia bassa | Calo di zuccheri_Ipoglicemia
75 Gonfiore | Gonfio_Ritenzione idrica_Edema
76 Linfonodi ingrossati | Ghiandole gonfie
77 Sensibilità al caldo | Non sopporto il caldo
78 Sensibilità al freddo | Freddoloso_Sempre freddo
79 Reazione allergica | Allergia
80 Infezioni frequenti | Sempre malato_Sempre raffreddato
81 Ferite che guariscono lentamente | Ferita che non guarisce
82 Emicrania
83 Aura prima dell’emicrania
84 Cefalea tensiva | Mal di testa da tensione_Cerchio alla testa
85 Cefalea a grappolo | Mal di testa a grappolo
86 Pressione alla testa | Testa pesante_Testa che scoppia
87 Testa leggera | Stordito_Testa vuota_Intontito
88 Sensazione che tutto giri (vertigini) | Mi gira tutto_Labirintite
89 Capogiri quando ci si alza | Gira la testa quando mi alzo_Calo di pressione
90 Perdita di equilibrio | Sbandamento_Instabile
91 Andatura incerta | Barcollare_Cammino male
92 Movimenti maldestri | Goffo_Mi cade tutto
93 Cadute | Caduto_Cadere_Caduta
94 Intorpidimento | Mano addormentata_Braccio addormentato_Non sento le dita_Dita intorpidite
95 Formicolio | Gamba addormentata_Mani che formicolano
96 Dolore ai nervi | Nevralgia_Fitte_Nervo infiammato_Dolore lancinante
97 Sensazione di scosse elettriche
98 Tremore | Mani che tremano_Tremare
99 Tic
100 Crisi convulsiva | Convulsioni_Attacco epilettico
101 Paralisi | Paralizzato_Non riesco a muovermi
102 Debolezza da un lato del corpo | Un lato paralizzato_Braccio che non si muove
103 Parola impastata | Faccio fatica a parlare_Balbettare_Biascicare
104 Difficoltà a trovare le parole | Non trovo le parole_Parola sulla punta della lingua
105 Confusione | Confuso_Disorientato
106 Dimenticanze | Smemorato_Dimentico tutto
107 Vuoti di memoria | Perdita di memoria_Non ricordo
108 Difficoltà di concentrazione | Non riesco a concentrarmi_Distratto
109 Pensiero rallentato | Lento a pensare
110 Sensibilità alla luce | Fastidio alla luce_Fotofobia
111 Sensibilità ai rumori | Fastidio ai rumori
112 Sensibilità agli odori | Fastidio agli odori
113 Sensibilità al tatto
114 Dolore al viso | Male alla faccia_Dolore alla faccia
115 Viso intorpidito | Faccia addormentata
116 Viso cadente da un lato | Bocca storta_Faccia storta
117 Viso gonfio | Faccia gonfia_Guancia gonfia
118 Vista offuscata | Vista annebbiata_Vedo sfocato_Vista appannata_Vedo male
119 Vista doppia | Vedo doppio
120 Occhi secchi | Sabbia negli occhi
121 Occhi che lacrimano | Occhi che piangono_Lacrimazione_Occhi che colano
122 Prurito agli occhi | Occhi che prudono
123 Occhi rossi | Occhio rosso_Congiuntivite
124 Bruciore agli occhi | Occhi che bruciano
125 Occhi appiccicosi | Occhi incollati_Cispa_Occhi cisposi
126 Dolore agli occhi | Male agli occhi_Mal d’occhi_Occhio che fa male
127 Occhi affaticati | Occhi stanchi
128 Occhi gonfi | Borse sotto gli occhi_Occhio gonfio
129 Occhiaie
130 Palpebra che trema | Occhio che trema_Occhio che balla
131 Palpebra cadente
132 Orzaiolo | Pallina sulla palpebra
133 Corpi mobili nella vista | Mosche volanti_Moscerini negli occhi_Puntini neri davanti agli occhi
134 Lampi di luce | Flash negli occhi
135 Aloni intorno alle luci
136 Vista scarsa di notte | Vedo male di notte
137 Perdita della vista | Non vedo più_Cieco
138 Mal d’orecchi | Mal d’orecchio_Male all’orecchio_Otite_Orecchio che fa male
139 Fischio nelle orecchie (acufene) | Ronzio_Orecchie che fischiano
140 Perdita dell’udito | Sento poco_Sordo_Non sento bene
141 Orecchio tappato | Orecchie tappate_Orecchio chiuso_Tappo di cerume
142 Pressione nelle orecchie
143 Secrezione dall’orecchio | Orecchio che cola
144 Starnuti | Starnutire
145 Prurito al naso | Naso che prude
146 Sangue dal naso | Naso che sanguina_Epistassi
147 Pressione ai seni nasali | Sinusite
148 Muco in gola | Catarro
149 Perdita dell’olfatto | Non sento gli odori_Ho perso l’olfatto
150 Perdita del gusto | Non sento i sapori_Ho perso il gusto
151 Sapore metallico | Bocca amara_Sapore di ferro
152 Bocca secca | Bocca asciutta_Bocca impastata
153 Troppa saliva
154 Bocca che brucia
155 Afte | Afta_Ulcera in bocca_Taglietti in bocca
156 Herpes labiale | Febbre sulle labbra_Febbre del labbro
157 Labbra screpolate | Labbra secche_Labbra spaccate
158 Labbra gonfie
159 Lingua gonfia
160 Alito cattivo | Alito pesante_Alitosi
161 Mal di denti | Dolore a un dente_Male ai denti_Dente che fa male
162 Denti sensibili
163 Digrignare i denti | Stringere i denti_Bruxismo
164 Gengive che sanguinano
165 Gengive gonfie
166 Dolore alla mandibola | Dolore alla mascella_Mandibola che scrocchia
167 Prurito in gola | Gola che pizzica
168 Difficoltà a deglutire | Non riesco a ingoiare_Male quando ingoio
169 Nodo in gola | Groppo in gola_Qualcosa in gola
170 Bisogno di schiarirsi la gola | Catarro in gola
171 Raucedine | Voce roca_Rauco
172 Perdita della voce | Senza voce_Non ho voce_Abbassamento di voce_Afono
173 Tonsille gonfie | Tonsillite_Tonsille infiammate
174 Tosse secca | Tosse stizzosa
175 Tosse con catarro | Tosse grassa_Catarro
176 Tosse notturna | Tosse di notte
177 Tosse con sangue | Sputare sangue
178 Respiro sibilante | Fischio quando respiro_Asma
179 Oppressione al petto | Peso sul petto_Stretta al petto_Costrizione al petto
180 Fiato corto sotto sforzo | Fiatone sulle scale
181 Fiato corto da sdraiati
182 Respiro veloce | Affanno_Iperventilazione
183 Dolore quando si respira | Male quando respiro
184 Dolore alle costole | Male alle costole_Dolore intercostale
185 Singhiozzo
186 Palpitazioni | Batticuore_Cuore in gola
187 Cuore che batte forte | Tachicardia_Cuore a mille_Batticuore_Battito accelerato
188 Battiti saltati | Extrasistole_Cuore che perde colpi
189 Battito irregolare | Aritmia
190 Battito lento | Cuore lento
191 Mani fredde | Mani gelate
192 Piedi freddi | Piedi gelati
193 Dita che diventano bianche | Dita bianche
194 Mani gonfie | Dita gonfie
195 Gambe gonfie
196 Caviglie gonfie
197 Piedi gonfi
198 Gambe pesanti | Gambe stanche
199 Vene varicose | Varici_Capillari
200 Mal di stomaco | Dolore allo stomaco_Crampi allo stomaco_Gastrite
201 Dolore nella parte alta della pancia
202 Dolore nella parte bassa della pancia | Dolore al basso ventre
203 Crampi addominali | Crampi alla pancia_Coliche_Colite
204 Gas intestinali | Scorregge_Aria nella pancia_Flatulenza_Pancia che brontola
205 Rutti | Ruttare
206 Reflusso acido | Acidità_Rigurgito_Acido in gola
207 Cattiva digestione | Indigestione_Non ho digerito
208 Senso di eccessiva pienezza | Mangiato troppo_Appesantito
209 Sazietà precoce | Sazio subito
210 Vomito con sangue | Vomitare sangue
211 Mal d’auto o di mare | Mal di macchina_Mal di mare
212 Nausee della gravidanza | Nausea mattutina
213 Più appetito | Sempre fame_Ho fame_Fame
214 Voglie di cibo | Fame nervosa_Voglia di dolci
215 Abbuffate | Mangiare troppo_Abbuffarsi
216 Urgenza di evacuare | Correre in bagno
217 Dolore nell’evacuare | Male quando vado in bagno
218 Sforzo nell’evacuare | Sforzarsi in bagno
219 Sensazione di non svuotarsi del tutto
220 Perdita di controllo dell’intestino | Cacca addosso_Incontinenza fecale
221 Feci molli | Cacca molle_Feci liquide
222 Feci dure | Cacca dura
223 Feci untuose
224 Feci chiare | Feci bianche
225 Feci nere | Cacca nera
226 Muco nelle feci
227 Sangue nelle feci | Sangue nella cacca_Sangue dal sedere_Sanguinamento anale
228 Emorroidi
229 Prurito anale | Prurito al sedere
230 Dolore anale | Male al sedere_Dolore al sedere
231 Urinare spesso | Pipì spesso_Pipì frequente
232 Urinare di notte | Pipì di notte_Mi alzo di notte per fare pipì
233 Bisogno improvviso di urinare | Mi scappa la pipì_Non trattengo la pipì
234 Bruciore quando si urina | Brucia quando faccio pipì_Bruciore a fare pipì_Cistite
235 Difficoltà a urinare | Non riesco a fare pipì
236 Perdite di urina | Perdite di pipì_Incontinenza_Pipì addosso
237 Bagnare il letto | Pipì a letto
238 Urina scura | Pipì scura
239 Urina torbida
240 Urina schiumosa
241 Sangue nelle urine | Sangue nella pipì_Pipì rossa
242 Dolore alla vescica | Male alla vescica_Cistite
243 Dolore al fianco | Dolore ai reni_Colica renale
244 Dolori mestruali | Mal di ciclo_Dolori del ciclo_Crampi mestruali
245 Mestruazioni abbondanti | Ciclo abbondante_Flusso abbondante
246 Mestruazioni irregolari | Ciclo irregolare
247 Mestruazioni saltate | Ritardo del ciclo_Ciclo in ritardo_Ciclo saltato
248 Perdite di sangue tra due cicli | Spotting_Perdite tra un ciclo e l’altro
249 Dolore da ovulazione | Male alle ovaie_Dolore alle ovaie
250 Dolore pelvico
251 Seno sensibile | Male al seno_Seno dolorante_Seno gonfio_Male ai capezzoli
252 Nodulo al seno | Pallina nel seno
253 Secchezza vaginale
254 Prurito vaginale | Prurito intimo_Bruciore intimo_Candida
255 Perdite vaginali | Perdite bianche_Perdite
256 Contrazioni
257 Dolore durante i rapporti | Male durante il sesso
258 Poco desiderio sessuale | Poca libido_Niente voglia di sesso
259 Problemi di erezione | Impotenza
260 Dolore ai testicoli | Male ai testicoli_Male alle palle
261 Dolore al collo | Cervicale_Male al collo
262 Collo rigido | Torcicollo_Collo bloccato_Colpo d’aria
263 Dolore alla spalla | Male alla spalla
264 Dolore al braccio | Male al braccio
265 Dolore al gomito | Male al gomito_Gomito del tennista
266 Dolore al polso | Male al polso
267 Dolore alla mano | Male alla mano_Dolore alle dita
268 Dolore alla parte alta della schiena | Dolore tra le scapole
269 Dolore alla parte bassa della schiena | Mal di reni_Colpo della strega_Lombalgia
270 Dolore al coccige | Male al coccige
271 Dolore all’anca | Male all’anca
272 Dolore all’inguine | Male all’inguine
273 Dolore alla gamba | Male alle gambe_Male alla gamba
274 Dolore che scende lungo la gamba | Sciatica_Nervo sciatico
275 Dolore al ginocchio | Male al ginocchio_Male alle ginocchia
276 Dolore al polpaccio | Male al polpaccio
277 Dolore alla caviglia | Male alla caviglia_Storta_Caviglia slogata
278 Dolore al piede | Male ai piedi_Male al piede_Mal di piedi_Pianta del piede_Piedi doloranti
279 Dolore al tallone | Male al tallone
280 Dolore alle dita dei piedi | Male all’alluce
281 Bruciore ai piedi
282 Articolazioni rigide | Rigidità_Articolazioni che scrocchiano_Ginocchia che scricchiolano
283 Rigidità al mattino
284 Articolazioni gonfie | Ginocchio gonfio
285 Movimento limitato
286 Zoppicare | Zoppico_Zoppo
287 Dolore alle ossa | Mal di ossa_Male alle ossa
288 Crampi muscolari | Spasmi
289 Crampi alle gambe | Crampo al polpaccio_Crampi notturni_Crampi ai piedi
290 Tensione muscolare | Contrattura_Muscoli tesi
291 Guizzi muscolari | Muscolo che salta
292 Debolezza muscolare
293 Muscoli indolenziti dopo l’esercizio | Acido lattico_Dolori dopo la palestra
294 Dolore fantasma
295 Pelle secca
296 Pelle screpolata | Ragadi_Mani screpolate
297 Pelle che si squama | Pelle che si spella
298 Pelle arrossata | Rossore
299 Rossore improvviso al viso | Arrossire_Faccia rossa
300 Pelle pallida | Pallido_Bianco in faccia
301 Pelle o occhi gialli | Ittero
302 Labbra blu
303 Acne | Brufoli_Foruncoli_Punti neri
304 Orticaria | Ponfi
305 Vesciche | Bolle_Bollicine_Vescica al piede
306 Piaghe aperte | Ferita_Taglio_Ferite
307 Nodulo sotto la pelle | Pallina sotto la pelle_Cisti_Bozzo
308 Neo che cambia
309 Lividi | Ematoma_Livido
310 Puntura di insetto | Puntura di zanzara_Puntura di vespa_Puntura d’ape
311 Scottatura solare | Scottato dal sole_Eritema solare
312 Caduta dei capelli | Perdo i capelli_Capelli che cadono
313 Prurito al cuoio capelluto | Testa che prude
314 Forfora
315 Unghie fragili | Unghie che si rompono
316 Risvegli notturni | Mi sveglio di notte_Svegliarsi di notte
317 Svegliarsi troppo presto | Mi sveglio troppo presto
318 Sonno agitato | Dormito male_Brutta notte_Dormo male
319 Sonno che non riposa | Mi sveglio stanco_Dormito male
320 Sonnolenza durante il giorno | Assonnato_Sonno di giorno_Abbiocco_Mi addormento di giorno
321 Dormire troppo
322 Incubi | Brutti sogni
323 Russare | Russo
324 Pause del respiro nel sonno | Apnee notturne
325 Gambe senza riposo | Gambe che si muovono da sole
326 Tristezza | Infelice
327 Crisi di pianto | Voglia di piangere_Piangere_Piango sempre
328 Disperazione | Disperato_Senza speranza
329 Senso di vuoto | Mi sento vuoto
330 Solitudine | Mi sento solo_Solo_Sola
331 Sensi di colpa | Mi sento in colpa
332 Bassa autostima | Insicuro_Non valgo niente
333 Perdita di interesse | Non mi interessa niente_Apatia
334 Mancanza di motivazione | Non ho voglia di fare niente_Svogliato
335 Irritabilità | Nervoso_Irritato_Scontroso_Nervosa_Malumore
336 Rabbia | Arrabbiato_Incazzato_Furioso_Aggressivo
337 Sbalzi d’umore | Lunatico
338 Irrequietezza | Irrequieto_Non riesco a stare fermo_Agitato
339 Nervosismo | Nervoso_Teso_Nervosa
340 Sentirsi sopraffatti | Non ce la faccio più_Esaurito_Burnout
341 Preoccupazione costante | Preoccupato_Preoccupazioni
342 Pensieri che corrono | Troppi pensieri_Rimuginare
343 Pensieri intrusivi | Pensieri fissi_Ossessioni
344 Compulsioni | Controllare tutto di continuo
345 Attacco di panico | Crisi di panico_Attacco d’ansia_Crisi d’ansia_Attacchi di panico
346 Ansia sociale | Timidezza_Paura della gente
347 Ricordi che irrompono | Flashback
348 Senso di distacco | Fuori dal corpo_Derealizzazione
349 Impulsività | Impulsivo
350 Iperattività | Iperattivo
351 Euforia insolita | Su di giri
352 Allucinazioni | Sentire le voci_Sento le voci
353 Paranoia | Paranoie_Ce l’hanno tutti con me
354 Pensieri di farsi del male | Suicidio_Autolesionismo_Farmi del male_Tagliarmi le vene_Voglia di ferirmi
355 Pensieri di suicidio | Suicidio_Voglia di morire_Voglio morire_Uccidermi_Ammazzarmi_Farla finita_Non voglio più vivere_Voglia di sparire_Pensieri di morte
356 Voglia di nicotina | Voglia di fumare_Voglia di sigarette
357 Voglia di alcol | Voglia di bere
358 Sintomi di astinenza | Crisi di astinenza
`;
