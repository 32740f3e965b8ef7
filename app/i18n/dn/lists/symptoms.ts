export default `
1 Hovedpine | Ondt i hovedet_Smerter i hovedet_Dunker i hovedet
2 Træthed | Træt_Træt hele tiden_Udmattet_Ingen energi_Udkørt_Smadret_Sløv_Uoplagt
3 Kvalme | Kvalm_Skal kaste op
4 Mavesmerter | Ondt i maven_Mavepine_Smerter i maven
5 Rygsmerter | Ondt i ryggen_Dårlig ryg_Smerter i ryggen
6 Ledsmerter | Ondt i leddene_Ømme led_Gigt
7 Muskelsmerter | Ondt i musklerne_Ømme muskler_Fibersprængning
8 Svimmelhed | Svimmel_Rundtosset
9 Feber | Temperatur_Forhøjet temperatur
10 Hoste
11 Ondt i halsen | Øm hals_Halssmerter_Halsbetændelse
12 Løbende næse | Snot_Snotnæse_Løbenæse_Forkølelse_Forkølet_Snue
13 Stoppet næse | Tilstoppet næse_Tæt næse_Kan ikke få luft gennem næsen
14 Åndenød | Forpustet_Kan ikke få luft_Svært ved at trække vejret_Vejrtrækningsproblemer_Åndedrætsbesvær_Stakåndet
15 Brystsmerter | Ondt i brystet_Ondt i hjertet_Stikkende smerter i brystet_Stikker i brystet_Ondt i brystkassen
16 Diarré | Tynd mave_Løs mave_Dårlig mave_Maveonde_Tyndskid
17 Forstoppelse | Hård mave_Træg mave_Forstoppet_Kan ikke komme på toilettet_Kan ikke skide
18 Oppustet mave | Oppustet_Oppustethed_Udspilet mave
19 Halsbrand | Mavesyre
20 Opkastning | Kaste op_Kaster op_Brækker mig_Brække sig_Kastet op_Maveonde
21 Manglende appetit | Ikke sulten_Ingen appetit_Ikke lyst til mad_Madlede
22 Svært ved at falde i søvn | Kan ikke sove_Søvnløshed_Søvnbesvær_Ligger vågen
23 Angst | Bange_Angstfuld
24 Nedtrykthed | Depression_Deprimeret_Nede_Dårligt humør
25 Stress | Stresset_Presset
26 Hjernetåge | Tåget i hovedet_Kan ikke tænke klart
27 Kløe | Klør_Klør over det hele
28 Udslæt | Røde pletter_Røde knopper_Eksem
57 Udmattelse efter aktivitet | Smadret efter træning_PEM
58 Svaghed | Ingen kræfter_Slap
59 Utilpashed | Syg_Sløj_Har det dårligt_Har det skidt_Tømmermænd
60 Ondt i kroppen | Ondt i hele kroppen_Ondt overalt_Øm i kroppen
61 Smerter i hele kroppen | Ondt over det hele_Ondt alle steder
62 Kulderystelser | Fryser_Ryster af kulde_Kuldegysninger
63 Hedeture | Hedestigninger
64 Svedeture | Sveder_Svedige hænder
65 Nattesved | Sveder om natten
66 Koldsved
67 Vægttab | Taber mig_Har tabt mig
68 Vægtøgning | Tager på_Har taget på_Vægtstigning
69 Besvimelse | Besvimet_Besvimer_Falder om
70 Følelse af at skulle besvime | Ved at besvime_Sortner for øjnene
71 Rystende fornemmelse | Ryster indeni_Sitrer
72 Øget tørst | Tørstig
73 Dehydrering | Dehydreret_Væskemangel
74 Lavt blodsukker | Føling_Blodsukkerfald
75 Hævelse | Hævet_Vand i kroppen_Hævet knæ
76 Hævede lymfeknuder | Hævede kirtler_Knuder på halsen
77 Følsomhed over for varme | Tåler ikke varme
78 Følsomhed over for kulde | Fryser hele tiden_Kuldskær
79 Allergisk reaktion
80 Hyppige infektioner | Altid syg_Tit syg
81 Sår, der heler langsomt | Sår, der ikke vil hele
82 Migræne | Migræneanfald
83 Aura før migræne | Flimren for øjnene
84 Spændingshovedpine
85 Klyngehovedpine (Hortons)
86 Trykken i hovedet | Tungt hoved
87 Ørhed | Ør i hovedet_Omtåget
88 Svimmelhed, hvor alt drejer rundt (vertigo) | Alt snurrer_Drejesvimmelhed
89 Svimmelhed, når man rejser sig | Svimmel når jeg rejser mig_Sortner for øjnene
90 Balanceproblemer | Dårlig balance_Mister balancen
91 Usikker gang | Vakler_Slingrer
92 Klodsethed | Taber ting_Fumler
93 Fald | Faldet_Snubler
94 Følelsesløshed | Fingrene sover_Sovende fingre_Sovende hænder_Ingen følelse i fingrene
95 Prikken | Snurren_Prikker i fingrene_Myrekryb
96 Nervesmerter | Nerve i klemme
97 Følelse af elektriske stød | Stød i kroppen
98 Rysten | Ryster_Ryster på hænderne_Rystende hænder
99 Tics
100 Krampeanfald | Epilepsi_Epileptisk anfald_Feberkramper
101 Lammelse | Lammet
102 Svaghed i den ene side | Lam i den ene side
103 Sløret tale | Taler utydeligt_Snøvler_Stammer
104 Svært ved at finde ord | Kan ikke finde ordene_Ordet ligger på tungen
105 Forvirring | Forvirret
106 Glemsomhed | Glemmer alt_Dårlig hukommelse_Husker dårligt
107 Huller i hukommelsen | Hukommelsestab_Kan ikke huske noget
108 Svært ved at koncentrere sig | Kan ikke koncentrere mig_Ukoncentreret_Koncentrationsbesvær
109 Langsom tænkning | Tænker langsomt
110 Følsomhed over for lys | Lysfølsomhed_Tåler ikke lys
111 Følsomhed over for lyd | Lydfølsomhed_Tåler ikke larm
112 Følsomhed over for lugte | Tåler ikke lugte
113 Følsomhed over for berøring | Øm hud
114 Smerter i ansigtet | Ondt i ansigtet
115 Følelsesløshed i ansigtet
116 Hængende ansigt | Hængende mundvig_Skæv mund
117 Hævet ansigt | Hævet kind_Tyk kind
118 Sløret syn | Ser sløret_Ser uklart_Ser dårligt
119 Dobbeltsyn | Ser dobbelt
120 Tørre øjne | Grus i øjnene
121 Øjne, der løber i vand | Øjnene løber i vand_Løbende øjne
122 Kløende øjne | Klør i øjnene_Øjnene klør_Kløe i øjnene
123 Røde øjne | Blodskudte øjne
124 Brændende øjne | Svier i øjnene_Sviende øjne
125 Klistrede øjne | Øjenbetændelse_Klatter i øjnene
126 Øjensmerter | Ondt i øjet_Ondt i øjnene
127 Trætte øjne | Anstrengte øjne
128 Hævede øjne | Hævet øje
129 Mørke rande under øjnene | Poser under øjnene_Sorte rande
130 Trækninger i øjenlåget | Øjet sitrer_Sitren i øjet
131 Hængende øjenlåg
132 Bygkorn | Bums på øjenlåget
133 Pletter for øjnene | Prikker for øjnene_Sorte prikker
134 Lysglimt for øjnene | Ser lysglimt_Flimren for øjnene
135 Ringe om lys
136 Dårligt nattesyn | Natteblind_Ser dårligt i mørke
137 Synstab | Kan ikke se_Blind
138 Ørepine | Ondt i øret_Ondt i ørerne_Øresmerter
139 Ringen for ørerne (tinnitus) | Øresusen_Susen for ørerne_Hyletone
140 Høretab | Hører dårligt_Nedsat hørelse_Døv_Tunghør
141 Propper i ørerne | Lukket øre_Vand i øret_Ørevoks
142 Tryk i ørerne | Trykken for ørerne
143 Flåd fra øret | Øret løber_Væske fra øret
144 Nysen
145 Kløende næse | Næsen klør_Kløe i næsen
146 Næseblod | Bløder fra næsen_Blod fra næsen
147 Tryk i bihulerne | Ondt i bihulerne_Bihulebetændelse
148 Slim i halsen | Snot i halsen
149 Tab af lugtesans | Kan ikke lugte
150 Tab af smagssans | Kan ikke smage_Maden smager af ingenting
151 Metalsmag i munden | Jernsmag_Dårlig smag i munden
152 Tør mund | Mundtørhed_Tør i munden
153 For meget spyt | Savler
154 Brændende mund | Brænder i munden
155 Mundsår (after) | Sår i munden_Blist på tungen
156 Forkølelsessår | Herpes_Sår på læben
157 Sprukne læber | Tørre læber
158 Hævede læber | Hævet læbe_Tyk læbe
159 Hævet tunge
160 Dårlig ånde | Lugter ud af munden
161 Tandpine | Ondt i tænderne_Ondt i tanden
162 Følsomme tænder | Isninger i tænderne
163 Tænderskæren | Skærer tænder_Gnider tænder
164 Blødende tandkød | Tandkødet bløder_Bløder fra tandkødet
165 Hævet tandkød | Ømt tandkød_Tandkødsbetændelse
166 Kæbesmerter | Ondt i kæben_Kæben klikker
167 Kradsen i halsen | Klør i halsen_Irriteret hals_Tør hals
168 Svært ved at synke | Kan ikke synke_Ondt når jeg synker_Synkebesvær
169 Klump i halsen | Noget sidder fast i halsen
170 Hyppig rømmen | Rømmer mig
171 Hæshed | Rusten stemme
172 Tab af stemmen | Mistet stemmen_Ingen stemme
173 Hævede mandler | Ømme mandler
174 Tør hoste
175 Hoste med slim | Hoster slim op_Slimhoste
176 Hoste om natten | Hoster om natten
177 Hoste med blod | Hoster blod_Blod i spyttet
178 Pibende vejrtrækning | Piber når jeg trækker vejret_Hvæsende vejrtrækning
179 Trykken for brystet | Tryk i brystet_Trykken i brystet_Strammer i brystet_Klemmer i brystet
180 Åndenød ved anstrengelse | Forpustet på trappen
181 Åndenød, når man ligger ned
182 Hurtig vejrtrækning | Hyperventilerer_Hyperventilation
183 Smerter, når man trækker vejret | Gør ondt at trække vejret_Ondt når jeg trækker vejret
184 Smerter i ribbenene | Ondt i ribbenene
185 Hikke
186 Hjertebanken | Hjertet banker_Hjertet hamrer
187 Meget hurtig puls | Høj puls_Hjertet slår hurtigt_Hjertet galoperer
188 Oversprungne hjerteslag | Ekstraslag_Hjertet hopper
189 Uregelmæssig hjerterytme | Uregelmæssig puls_Hjerteflimmer
190 Langsom puls | Lav puls
191 Kolde hænder | Kolde fingre
192 Kolde fødder | Kolde tæer
193 Hvide fingre | Døde fingre
194 Hævede hænder | Hævede fingre_Hævet hånd
195 Hævede ben | Vand i benene_Tykke ben
196 Hævede ankler | Vand i anklerne_Tykke ankler_Hævet ankel
197 Hævede fødder | Vand i fødderne_Hævet fod
198 Tunge ben | Trætte ben
199 Åreknuder
200 Ondt i mavesækken | Mavekatar_Mavesår
201 Smerter øverst i maven | Ondt øverst i maven_Ondt i mellemgulvet
202 Smerter nederst i maven | Ondt nederst i maven
203 Mavekramper | Mavekneb_Kramper i maven
204 Luft i maven | Prutter_Fiser_Maven rumler
205 Bøvser | Ræber
206 Sure opstød | Syre i halsen_Sur mave_Refluks_Reflux
207 Fordøjelsesbesvær | Maveproblemer_Maven driller_Urolig mave_Dårlig fordøjelse
208 Overmæthed | For mæt_Spist for meget
209 Hurtig mæthed
210 Opkastning af blod | Kaster blod op
211 Køresyge | Søsyge_Bilsyge_Transportsyge
212 Graviditetskvalme | Morgenkvalme_Kvalme om morgenen
213 Øget appetit | Altid sulten_Sulten hele tiden
214 Madtrang | Lækkersulten_Sukkertrang_Lyst til slik
215 Overspisning | Spiser for meget_Trøstespiser
216 Pludselig afføringstrang | Skal skynde mig på toilettet
217 Smerter ved afføring | Gør ondt at gå på toilettet
218 Svært ved at komme af med afføring | Må presse på toilettet
219 Følelse af ikke at være tømt
220 Ufrivillig afføring | Kan ikke holde på afføringen_Lavet i bukserne
221 Løs afføring | Tynd afføring
222 Hård afføring
223 Fedtet afføring
224 Lys afføring | Hvid afføring
225 Sort afføring | Mørk afføring
226 Slim i afføringen
227 Blod i afføringen | Blod på toiletpapiret_Bløder fra endetarmen
228 Hæmorider | Hæmorroider
229 Kløe ved endetarmen | Klør i numsen_Kløe i numsen
230 Smerter ved endetarmen | Ondt i numsen_Ondt i endetarmen
231 Hyppig vandladning | Tisser tit_Tisser meget_Skal tisse hele tiden
232 Vandladning om natten | Tisser om natten
233 Pludselig vandladningstrang | Kan ikke holde mig_Skal tisse nu
234 Svie ved vandladning | Svier når jeg tisser_Gør ondt at tisse_Blærebetændelse_Urinvejsinfektion
235 Svært ved at lade vandet | Kan ikke tisse_Svært ved at tisse
236 Ufrivillig vandladning | Inkontinens_Tisser i bukserne_Utæt blære_Kan ikke holde på vandet
237 Sengevædning | Tisser i sengen
238 Mørk urin | Mørkt tis
239 Uklar urin | Grumset urin
240 Skummende urin | Skum i urinen
241 Blod i urinen | Blod i tisset_Blod når jeg tisser
242 Blæresmerter | Ondt i blæren
243 Smerter i siden | Ondt i siden_Ondt i nyrerne
244 Menstruationssmerter | Menssmerter_Mensen gør ondt
245 Kraftig menstruation | Kraftig blødning_Bløder meget
246 Uregelmæssig menstruation
247 Udebleven menstruation | Ingen menstruation_Mensen er forsinket_Mangler min mens
248 Pletblødning | Mellemblødning_Bløder mellem menstruationer
249 Smerter ved ægløsning | Ægløsningssmerter
250 Smerter i underlivet | Ondt i underlivet_Bækkenløsning_Ondt i bækkenet
251 Brystspænding | Ømme bryster_Ondt i brysterne
252 Knude i brystet | Bule i brystet_Klump i brystet
253 Tørhed i skeden | Tør i skeden_Tørre slimhinder
254 Kløe i skeden | Klør i skeden_Klør forneden_Kløe i underlivet
255 Udflåd fra skeden
256 Veer | Plukveer_Sammentrækninger
257 Smerter ved sex | Ondt ved sex_Gør ondt at have sex
258 Nedsat sexlyst | Ingen sexlyst_Ikke lyst til sex
259 Problemer med rejsning | Impotens_Kan ikke få den op_Rejsningsproblemer
260 Smerter i testiklerne | Ondt i testiklerne_Ondt i kuglerne
261 Nakkesmerter | Ondt i nakken_Øm nakke
262 Stiv nakke | Hold i nakken_Kan ikke dreje hovedet
263 Skuldersmerter | Ondt i skulderen_Ondt i skuldrene
264 Armsmerter | Ondt i armen_Ondt i armene
265 Albuesmerter | Ondt i albuen_Tennisalbue
266 Håndledssmerter | Ondt i håndleddet_Musearm
267 Håndsmerter | Ondt i hånden_Ondt i hænderne_Ondt i fingrene_Ondt i tommelfingeren
268 Smerter øverst i ryggen | Ondt mellem skulderbladene
269 Lændesmerter | Ondt i lænden_Hekseskud_Hold i ryggen
270 Smerter i halebenet | Ondt i halebenet
271 Hoftesmerter | Ondt i hoften_Ondt i hofterne
272 Lyskesmerter | Ondt i lysken
273 Bensmerter | Ondt i benet_Ondt i benene_Smerter i benet_Ondt i låret_Skinnebensbetændelse
274 Smerter, der stråler ned i benet | Iskias
275 Knæsmerter | Ondt i knæet_Ondt i knæene_Dårligt knæ
276 Smerter i læggen | Ondt i læggen_Ondt i læggene
277 Ankelsmerter | Ondt i anklen_Forstuvet fod
278 Fodsmerter | Ondt i foden_Ondt i fødderne_Ømme fødder
279 Hælsmerter | Ondt i hælen_Hælspore
280 Smerter i tæerne | Ondt i tæerne_Ondt i storetåen
281 Brændende fødder | Fødderne brænder
282 Stive led | Stiv i kroppen_Stive fingre
283 Morgenstivhed | Stiv om morgenen
284 Hævede led | Vand i knæet
285 Nedsat bevægelighed
286 Halten | Humper
287 Knoglesmerter | Ondt i knoglerne
288 Muskelkramper | Krampe_Kramper
289 Kramper i benene | Krampe i læggen_Lægkrampe_Krampe i benet_Krampe i foden
290 Muskelspændinger | Anspændt_Spændt i nakken_Myoser
291 Muskeltrækninger | Musklerne sitrer_Sitren i musklerne
292 Muskelsvaghed
293 Ømme muskler efter træning | Øm efter træning_Muskelømhed
294 Fantomsmerter
295 Tør hud
296 Sprukken hud | Revner i huden_Sprukne hæle
297 Skællende hud | Huden skaller
298 Rødme i huden | Rød hud
299 Rødmen i ansigtet | Rød i hovedet_Rødmer_Rødt ansigt
300 Bleg hud
301 Gul hud eller gule øjne | Gulsot
302 Blå læber
303 Akne | Bumser_Filipenser_Uren hud
304 Nældefeber | Nældeudslæt
305 Vabler og blærer | Vabel_Gnavesår
306 Åbne sår | Sår
307 Knude under huden | Bule_Bylder
308 Modermærke, der ændrer sig
309 Blå mærker | Blåt mærke
310 Insektbid | Myggestik_Bistik_Hvepsestik_Flåtbid_Skovflåt
311 Solskoldning | Solskoldet_Solforbrændt
312 Hårtab | Taber hår_Håret falder af_Tyndt hår
313 Kløende hovedbund | Klør i hovedbunden_Lus
314 Skæl i håret
315 Skøre negle | Neglene knækker
316 Opvågninger om natten | Vågner om natten_Vågner hele tiden
317 For tidlig opvågning | Vågner for tidligt
318 Urolig søvn | Sover dårligt_Sover uroligt_Dårlig søvn
319 Søvn uden hvile | Ikke udhvilet_Træt når jeg vågner_Sovet dårligt_Dårlig nattesøvn
320 Søvnighed om dagen | Døsig_Falder i søvn om dagen
321 For meget søvn | Sover for meget
322 Mareridt | Onde drømme_Mærkelige drømme
323 Snorken
324 Pauser i vejrtrækningen under søvn | Søvnapnø_Holder op med at trække vejret
325 Urolige ben | Rastløse ben_Uro i benene
326 Tristhed | Trist_Ked af det_Ulykkelig
327 Gråd | Græder_Græder hele tiden_Tuder_Grædefærdig_Grådlabil
328 Håbløshed | Opgivende
329 Tomhedsfølelse | Føler mig tom_Tom indeni
330 Ensomhed | Alene_Føler mig alene
331 Skyldfølelse | Dårlig samvittighed
332 Lavt selvværd | Dårligt selvværd_Dårlig selvtillid_Føler mig værdiløs
333 Tab af interesse | Ligeglad_Har ikke lyst til noget
334 Manglende motivation | Umotiveret_Gider ikke_Orker ikke_Doven
335 Irritabilitet | Irriteret_Irritabel_Sur_Hidsig_Kort lunte
336 Vrede | Rasende_Aggressiv
337 Humørsvingninger | Humøret svinger_Svingende humør
338 Rastløshed | Uro_Urolig_Kan ikke sidde stille
339 Nervøsitet | Sommerfugle i maven
340 Følelse af at være overvældet | Kan ikke overskue noget_Alt er for meget_Intet overskud
341 Konstante bekymringer | Bekymret_Bekymrer mig hele tiden
342 Tankemylder | Tankerne kører rundt_Kan ikke slå hjernen fra
343 Påtrængende tanker | Tvangstanker
344 Tvangshandlinger | OCD
345 Panikanfald | Panikangst_Angstanfald
346 Social angst | Genert_Socialfobi
347 Flashbacks
348 Uvirkelighedsfølelse | Ved siden af mig selv_Føler mig uvirkelig
349 Impulsivitet
350 Hyperaktivitet
351 Usædvanlig opstemthed | Manisk_Oppe at køre
352 Hallucinationer | Hører stemmer_Ser ting
353 Paranoia | Føler mig forfulgt_Paranoid
354 Tanker om selvskade | Selvmord_Skade mig selv_Skære i mig selv_Skærer i mig selv_Cutter mig selv
355 Selvmordstanker | Selvmord_Lyst til at dø_Jeg vil gerne dø_Ønsker at dø_Vil ikke leve mere_Gider ikke leve_Orker ikke at leve_Tage livet af mig_Slå mig selv ihjel_Ende mit liv
356 Trang til nikotin | Trang til cigaretter_Rygetrang_Lyst til en smøg
357 Trang til alkohol | Lyst til alkohol_Trang til at drikke
358 Abstinenser
`;
