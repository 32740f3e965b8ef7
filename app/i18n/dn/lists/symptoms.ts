export default `
1 Hovedpine
2 Træthed
3 Kvalme
4 Mavesmerter
5 Rygsmerter
6 Ledsmerter
7 Muskelsmerter
8 Svimmelhed
9 Feber
10 Hoste
11 Ondt i halsen
12 Løbende næse
13 Stoppet næse
14 Åndenød
15 Brystsmerter
16 Diarré
17 Forstoppelse
18 Oppustet mave
19 Halsbrand
20 Opkastning
21 Manglende appetit
22 Svært ved at falde i søvn
23 Angst
24 Nedtrykthed
25 Stress
26 Hjernetåge
27 Kløe
28 Udslæt
57 Udmattelse efter aktivitet
58 Svaghed
59 Utilpashed
60 Ondt i kroppen
61 Smerter i hele kroppen
62 Kulderystelser
63 Hedeture
64 Svedeture
65 Nattesved
66 Koldsved
67 Vægttab
68 Vægtøgning
69 Besvimelse
70 Følelse af at skulle besvime
71 Rystende fornemmelse
72 Øget tørst
73 Dehydrering
74 Lavt blodsukker
75 Hævelse
76 Hævede lymfeknuder
77 Følsomhed over for varme
78 Følsomhed over for kulde
79 Allergisk reaktion
80 Hyppige infektioner
81 Sår, der heler langsomt
82 Migræne
83 Aura før migræne
84 Spændingshovedpine
85 Klyngehovedpine (Hortons)
86 Trykken i hovedet
87 Ørhed
88 Svimmelhed, hvor alt drejer rundt (vertigo)
89 Svimmelhed, når man rejser sig
90 Balanceproblemer
91 Usikker gang
92 Klodsethed
93 Fald
94 Følelsesløshed
95 Prikken
96 Nervesmerter
97 Følelse af elektriske stød
98 Rysten
99 Tics
100 Krampeanfald
101 Lammelse
102 Svaghed i den ene side
103 Sløret tale
104 Svært ved at finde ord
105 Forvirring
106 Glemsomhed
107 Huller i hukommelsen
108 Svært ved at koncentrere sig
109 Langsom tænkning
110 Følsomhed over for lys
111 Følsomhed over for lyd
112 Følsomhed over for lugte
113 Følsomhed over for berøring
114 Smerter i ansigtet
115 Følelsesløshed i ansigtet
116 Hængende ansigt
117 Hævet ansigt
118 Sløret syn
119 Dobbeltsyn
120 Tørre øjne
121 Øjne, der løber i vand
122 Kløende øjne
123 Røde øjne
124 Brændende øjne
125 Klistrede øjne
126 Øjensmerter
127 Trætte øjne
128 Hævede øjne
129 Mørke rande under øjnene
130 Trækninger i øjenlåget
131 Hængende øjenlåg
132 Bygkorn
133 Pletter for øjnene
134 Lysglimt for øjnene
135 Ringe om lys
136 Dårligt nattesyn
137 Synstab
138 Ørepine
139 Ringen for ørerne (tinnitus)
140 Høretab
141 Propper i ørerne
142 Tryk i ørerne
143 Flåd fra øret
144 Nysen
145 Kløende næse
146 Næseblod
147 Tryk i bihulerne
148 Slim i halsen
149 Tab af lugtesans
150 Tab af smagssans
151 Metalsmag i munden
152 Tør mund
153 For meget spyt
154 Brændende mund
155 Mundsår (after)
156 Forkølelsessår
157 Sprukne læber
158 Hævede læber
159 Hævet tunge
160 Dårlig ånde
161 Tandpine
162 Følsomme tænder
163 Tænderskæren
164 Blødende tandkød
165 Hævet tandkød
166 Kæbesmerter
167 Kradsen i halsen
168 Svært ved at synke
169 Klump i halsen
170 Hyppig rømmen
171 Hæshed
172 Tab af stemmen
173 Hævede mandler
174 Tør hoste
175 Hoste med slim
176 Hoste om natten
177 Hoste med blod
178 Pibende vejrtrækning
179 Trykken for brystet
180 Åndenød ved anstrengelse
181 Åndenød, når man ligger ned
182 Hurtig vejrtrækning
183 Smerter, når man trækker vejret
184 Smerter i ribbenene
185 Hikke
186 Hjertebanken
187 Meget hurtig puls
188 Oversprungne hjerteslag
189 Uregelmæssig hjerterytme
190 Langsom puls
191 Kolde hænder
192 Kolde fødder
193 Hvide fingre
194 Hævede hænder
195 Hævede ben
196 Hævede ankler
197 Hævede fødder
198 Tunge ben
199 Åreknuder
200 Ondt i mavesækken
201 Smerter øverst i maven
202 Smerter nederst i maven
203 Mavekramper
204 Luft i maven
205 Bøvser
206 Sure opstød
207 Fordøjelsesbesvær
208 Overmæthed
209 Hurtig mæthed
210 Opkastning af blod
211 Køresyge
212 Graviditetskvalme
213 Øget appetit
214 Madtrang
215 Overspisning
216 Pludselig afføringstrang
217 Smerter ved afføring
218 Svært ved at komme af med afføring
219 Følelse af ikke at være tømt
220 Ufrivillig afføring
221 Løs afføring
222 Hård afføring
223 Fedtet afføring
224 Lys afføring
225 Sort afføring
226 Slim i afføringen
227 Blod i afføringen
228 Hæmorider
229 Kløe ved endetarmen
230 Smerter ved endetarmen
231 Hyppig vandladning
232 Vandladning om natten
233 Pludselig vandladningstrang
234 Svie ved vandladning
235 Svært ved at lade vandet
236 Ufrivillig vandladning
237 Sengevædning
238 Mørk urin
239 Uklar urin
240 Skummende urin
241 Blod i urinen
242 Blæresmerter
243 Smerter i siden
244 Menstruationssmerter
245 Kraftig menstruation
246 Uregelmæssig menstruation
247 Udebleven menstruation
248 Pletblødning
249 Smerter ved ægløsning
250 Smerter i underlivet
251 Brystspænding
252 Knude i brystet
253 Tørhed i skeden
254 Kløe i skeden
255 Udflåd fra skeden
256 Veer
257 Smerter ved sex
258 Nedsat sexlyst
259 Problemer med rejsning
260 Smerter i testiklerne
261 Nakkesmerter
262 Stiv nakke
263 Skuldersmerter
264 Armsmerter
265 Albuesmerter
266 Håndledssmerter
267 Håndsmerter
268 Smerter øverst i ryggen
269 Lændesmerter
270 Smerter i halebenet
271 Hoftesmerter
272 Lyskesmerter
273 Bensmerter
274 Smerter, der stråler ned i benet
275 Knæsmerter
276 Smerter i læggen
277 Ankelsmerter
278 Fodsmerter
279 Hælsmerter
280 Smerter i tæerne
281 Brændende fødder
282 Stive led
283 Morgenstivhed
284 Hævede led
285 Nedsat bevægelighed
286 Halten
287 Knoglesmerter
288 Muskelkramper
289 Kramper i benene
290 Muskelspændinger
291 Muskeltrækninger
292 Muskelsvaghed
293 Ømme muskler efter træning
294 Fantomsmerter
295 Tør hud
296 Sprukken hud
297 Skællende hud
298 Rødme i huden
299 Rødmen i ansigtet
300 Bleg hud
301 Gul hud eller gule øjne
302 Blå læber
303 Akne
304 Nældefeber
305 Vabler og blærer
306 Åbne sår
307 Knude under huden
308 Modermærke, der ændrer sig
309 Blå mærker
310 Insektbid
311 Solskoldning
312 Hårtab
313 Kløende hovedbund
314 Skæl i håret
315 Skøre negle
316 Opvågninger om natten
317 For tidlig opvågning
318 Urolig søvn
319 Søvn uden hvile
320 Søvnighed om dagen
321 For meget søvn
322 Mareridt
323 Snorken
324 Pauser i vejrtrækningen under søvn
325 Urolige ben
326 Tristhed
327 Gråd
328 Håbløshed
329 Tomhedsfølelse
330 Ensomhed
331 Skyldfølelse
332 Lavt selvværd
333 Tab af interesse
334 Manglende motivation
335 Irritabilitet
336 Vrede
337 Humørsvingninger
338 Rastløshed
339 Nervøsitet
340 Følelse af at være overvældet
341 Konstante bekymringer
342 Tankemylder
343 Påtrængende tanker
344 Tvangshandlinger
345 Panikanfald
346 Social angst
347 Flashbacks
348 Uvirkelighedsfølelse
349 Impulsivitet
350 Hyperaktivitet
351 Usædvanlig opstemthed
352 Hallucinationer
353 Paranoia
354 Tanker om selvskade | Selvmord_Skade mig selv
355 Selvmordstanker | Selvmord_Lyst til at dø
356 Trang til nikotin
357 Trang til alkohol
358 Abstinenser
`;
