export default `
1 Hodepine
2 Trøtthet
3 Kvalme
4 Magesmerter
5 Ryggsmerter
6 Leddsmerter
7 Muskelsmerter
8 Svimmelhet
9 Feber
10 Hoste
11 Vond hals
12 Rennende nese
13 Tett nese
14 Tung pust
15 Brystsmerter
16 Diaré
17 Forstoppelse
18 Oppblåst mage
19 Halsbrann
20 Oppkast
21 Manglende matlyst
22 Vansker med å sovne
23 Angst
24 Nedstemthet
25 Stress
26 Hjernetåke
27 Kløe
28 Utslett
57 Utmattelse etter aktivitet
58 Svakhet
59 Uvelhet
60 Verking i kroppen
61 Smerter i hele kroppen
62 Frysninger
63 Hetetokter
64 Svetting
65 Nattesvette
66 Kaldsvette
67 Vekttap
68 Vektøkning
69 Besvimelse
70 Nær ved å besvime
71 Skjelvenhet
72 Økt tørste
73 Væskemangel
74 Lavt blodsukker
75 Hevelse
76 Hovne lymfeknuter
77 Følsom for varme
78 Følsom for kulde
79 Allergisk reaksjon
80 Hyppige infeksjoner
81 Sår som gror sakte
82 Migrene
83 Aura før migrene
84 Spenningshodepine
85 Klasehodepine
86 Trykk i hodet
87 Ør i hodet
88 Følelse av at alt snurrer (vertigo)
89 Svimmel når du reiser deg
90 Dårlig balanse
91 Ustø gange
92 Klossethet
93 Fall
94 Nummenhet
95 Prikking
96 Nervesmerter
97 Følelse av elektriske støt
98 Skjelving (tremor)
99 Tics
100 Krampeanfall
101 Lammelse
102 Svakhet på én side av kroppen
103 Utydelig tale
104 Vansker med å finne ord
105 Forvirring
106 Glemsomhet
107 Hull i hukommelsen
108 Vansker med å konsentrere seg
109 Langsom tenkning
110 Følsom for lys
111 Følsom for lyd
112 Følsom for lukt
113 Følsom for berøring
114 Ansiktssmerter
115 Nummenhet i ansiktet
116 Hengende munnvik
117 Hovent ansikt
118 Uklart syn
119 Dobbeltsyn
120 Tørre øyne
121 Rennende øyne
122 Kløende øyne
123 Røde øyne
124 Sviende øyne
125 Klissete øyne
126 Øyesmerter
127 Anstrengte øyne
128 Hovne øyne
129 Mørke ringer under øynene
130 Rykninger i øyelokket
131 Hengende øyelokk
132 Sti på øyet
133 Flekker som flyter i synsfeltet
134 Lysglimt
135 Ringer rundt lys
136 Dårlig nattsyn
137 Synstap
138 Øreverk
139 Øresus (tinnitus)
140 Hørselstap
141 Tett øre
142 Trykk i ørene
143 Væske fra øret
144 Nysing
145 Kløende nese
146 Neseblod
147 Trykk i bihulene
148 Slim i halsen
149 Tap av luktesans
150 Tap av smakssans
151 Metallsmak
152 Tørr munn
153 Mye spytt
154 Brennende munn
155 Munnsår (after)
156 Forkjølelsessår
157 Sprukne lepper
158 Hovne lepper
159 Hoven tunge
160 Dårlig ånde
161 Tannpine
162 Ømfintlige tenner
163 Tanngnissing
164 Blødende tannkjøtt
165 Hovent tannkjøtt
166 Kjevesmerter
167 Kløende hals
168 Vansker med å svelge
169 Klump i halsen
170 Mye kremting
171 Heshet
172 Tap av stemmen
173 Hovne mandler
174 Tørrhoste
175 Hoste med slim
176 Hoste om natten
177 Blodig opphost
178 Pipende pust
179 Trykk i brystet
180 Tung pust ved anstrengelse
181 Tung pust når du ligger
182 Rask pust
183 Smerter når du puster
184 Ribbeinssmerter
185 Hikke
186 Hjertebank
187 Rask puls
188 Hjertet hopper over slag
189 Uregelmessig hjerterytme
190 Langsom puls
191 Kalde hender
192 Kalde føtter
193 Fingre som blir hvite
194 Hovne hender
195 Hovne bein
196 Hovne ankler
197 Hovne føtter
198 Tunge bein
199 Åreknuter
200 Vondt i magesekken
201 Smerter øverst i magen
202 Smerter nederst i magen
203 Magekramper
204 Luft i magen
205 Raping
206 Sure oppstøt
207 Fordøyelsesplager
208 Overmetthet
209 Fort mett
210 Blodig oppkast
211 Reisesyke
212 Svangerskapskvalme
213 Økt matlyst
214 Matsug
215 Overspising
216 Plutselig avføringstrang
217 Smerter ved avføring
218 Må presse hardt på do
219 Følelse av ikke å bli tom
220 Avføringslekkasje
221 Løs avføring
222 Hard avføring
223 Fettete avføring
224 Lys avføring
225 Svart avføring
226 Slim i avføringen
227 Blod i avføringen
228 Hemoroider
229 Kløe i endetarmsåpningen
230 Smerter i endetarmsåpningen
231 Hyppig vannlating
232 Vannlating om natten
233 Plutselig vannlatingstrang
234 Svie ved vannlating
235 Vansker med å late vannet
236 Urinlekkasje
237 Sengevæting
238 Mørk urin
239 Grumsete urin
240 Skummende urin
241 Blod i urinen
242 Blæresmerter
243 Smerter i siden
244 Mensensmerter
245 Kraftig mens
246 Uregelmessig mens
247 Uteblitt mens
248 Sporblødning
249 Smerter ved eggløsning
250 Bekkensmerter
251 Ømme bryster
252 Kul i brystet
253 Tørr skjede
254 Kløe i skjeden
255 Utflod fra skjeden
256 Rier
257 Smerter ved sex
258 Lite sexlyst
259 Ereksjonsproblemer
260 Smerter i testiklene
261 Nakkesmerter
262 Stiv nakke
263 Skuldersmerter
264 Armsmerter
265 Albuesmerter
266 Håndleddssmerter
267 Smerter i hånden
268 Smerter øverst i ryggen
269 Korsryggsmerter
270 Smerter i halebeinet
271 Hoftesmerter
272 Lyskesmerter
273 Beinsmerter
274 Smerter som stråler ned i beinet
275 Knesmerter
276 Leggsmerter
277 Ankelsmerter
278 Fotsmerter
279 Hælsmerter
280 Tåsmerter
281 Brennende føtter
282 Stive ledd
283 Morgenstivhet
284 Hovne ledd
285 Nedsatt bevegelighet
286 Halting
287 Skjelettsmerter
288 Muskelkramper
289 Kramper i beina
290 Muskelspenninger
291 Muskelrykninger
292 Muskelsvakhet
293 Støle muskler etter trening
294 Fantomsmerter
295 Tørr hud
296 Sprukken hud
297 Flassende hud
298 Rødhet i huden
299 Rødming i ansiktet
300 Blek hud
301 Gul hud eller gule øyne
302 Blå lepper
303 Akne
304 Elveblest
305 Blemmer
306 Åpne sår
307 Kul under huden
308 Føflekk som endrer seg
309 Blåmerker
310 Insektbitt
311 Solbrenthet
312 Hårtap
313 Kløende hodebunn
314 Flass
315 Skjøre negler
316 Oppvåkning om natten
317 For tidlig oppvåkning
318 Urolig søvn
319 Søvn som ikke gir hvile
320 Søvnighet om dagen
321 For mye søvn
322 Mareritt
323 Snorking
324 Pustepauser under søvn
325 Rastløse bein
326 Tristhet
327 Gråteanfall
328 Håpløshet
329 Tomhetsfølelse
330 Ensomhet
331 Skyldfølelse
332 Dårlig selvfølelse
333 Tap av interesse
334 Tiltaksløshet
335 Irritabilitet
336 Sinne
337 Humørsvingninger
338 Rastløshet
339 Nervøsitet
340 Overveldelse
341 Stadig bekymring
342 Tankekjør
343 Påtrengende tanker
344 Tvangshandlinger
345 Panikkanfall
346 Sosial angst
347 Gjenopplevelser (flashbacks)
348 Uvirkelighetsfølelse
349 Impulsivitet
350 Hyperaktivitet
351 Uvanlig oppstemthet
352 Hallusinasjoner
353 Forfølgelsestanker
354 Tanker om selvskading | Selvmord_Skade meg selv
355 Selvmordstanker | Selvmord_Lyst til å dø
356 Nikotinsug
357 Alkoholsug
358 Abstinenssymptomer
`;
