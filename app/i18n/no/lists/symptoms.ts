export default `
1 Hodepine | Vondt i hodet_Smerter i hodet
2 Trøtthet | Sliten_Utslitt_Ingen energi_Trøtt_Tretthet_Sløv_Uopplagt
3 Kvalme | Kvalm_Dårlig i magen
4 Magesmerter | Vondt i magen_Mageverk_Vond mage_Smerter i magen
5 Ryggsmerter | Vondt i ryggen_Vond rygg_Dårlig rygg_Smerter i ryggen
6 Leddsmerter | Vondt i leddene_Vonde ledd_Gikt
7 Muskelsmerter | Vondt i musklene_Vonde muskler_Strekk
8 Svimmelhet | Svimmel
9 Feber | Høy temperatur
10 Hoste
11 Vond hals | Vondt i halsen_Sår hals_Halssmerter_Halsbetennelse
12 Rennende nese | Snørr_Nesen renner_Forkjølelse_Forkjølet_Forkjøla_Snue
13 Tett nese | Nesetett_Tett i nesen_Får ikke puste gjennom nesen
14 Tung pust | Tungpustet_Får ikke puste_Får ikke luft_Andpusten_Pusteproblemer_Pustevansker
15 Brystsmerter | Vondt i brystet_Vondt i hjertet_Stikkende smerter i brystet_Stikker i brystet_Vondt i brystkassa
16 Diaré | Løs mage_Løs i magen_Magesjau_Omgangssyke
17 Forstoppelse | Treg mage_Hard mage_Hard i magen_Forstoppet_Får ikke gått på do
18 Oppblåst mage | Oppblåst_Oppblåsthet_Utspilt mage
19 Halsbrann | Magesyre
20 Oppkast | Kaste opp_Kaster opp_Spy_Spyr_Spydde_Omgangssyke
21 Manglende matlyst | Ikke sulten_Ingen matlyst_Ingen appetitt_Ikke lyst på mat
22 Vansker med å sovne | Får ikke sove_Søvnløshet_Søvnproblemer_Ligger våken
23 Angst | Redd_Engstelig
24 Nedstemthet | Depresjon_Deprimert_Deppa_Langt nede_Nedfor_Dårlig humør
25 Stress | Stresset
26 Hjernetåke | Tåkete i hodet_Grøt i hodet_Klarer ikke tenke klart
27 Kløe | Klør_Klør over alt
28 Utslett | Røde flekker_Eksem
57 Utmattelse etter aktivitet | Utslitt etter trening_PEM
58 Svakhet | Slapp_Ingen krefter
59 Uvelhet | Syk_Dårlig form_Føler meg dårlig_Bakfull_Fyllesyk
60 Verking i kroppen | Vondt i hele kroppen_Vondt i kroppen_Verker i kroppen
61 Smerter i hele kroppen | Vondt overalt_Vondt over alt
62 Frysninger | Fryser_Frostrier_Frysetokter_Skjelver av kulde
63 Hetetokter | Hetebølger_Varmetokter
64 Svetting | Svetter_Svetter mye_Svette hender
65 Nattesvette | Svetter om natten_Svetter om natta
66 Kaldsvette
67 Vekttap | Går ned i vekt_Gått ned i vekt
68 Vektøkning | Går opp i vekt_Lagt på meg_Legger på meg
69 Besvimelse | Besvimt_Besvimer_Svimte av
70 Nær ved å besvime | Holder på å besvime_Svartner for øynene
71 Skjelvenhet | Skjelver innvendig
72 Økt tørste
73 Væskemangel | Dehydrert_Dehydrering_Uttørket
74 Lavt blodsukker | Føling_Blodsukkerfall
75 Hevelse | Hoven_Hovent_Vann i kroppen
76 Hovne lymfeknuter | Hovne kjertler_Kuler på halsen
77 Følsom for varme | Tåler ikke varme
78 Følsom for kulde | Fryser hele tiden_Frossen
79 Allergisk reaksjon
80 Hyppige infeksjoner | Alltid syk_Ofte syk
81 Sår som gror sakte | Sår som ikke gror
82 Migrene | Migreneanfall
83 Aura før migrene | Flimmer for øynene
84 Spenningshodepine
85 Klasehodepine
86 Trykk i hodet | Press i hodet_Tung i hodet
87 Ør i hodet | Omtåket
88 Følelse av at alt snurrer (vertigo) | Alt går rundt_Krystallsyke
89 Svimmel når du reiser deg | Svimmel når jeg reiser meg_Svartner for øynene
90 Dårlig balanse | Mister balansen
91 Ustø gange | Sjangler_Ustø på beina
92 Klossethet | Klønete_Mister ting
93 Fall | Falt_Ramlet_Snubler
94 Nummenhet | Nummen_Dovne fingre_Doven arm_Følelsesløs_Fingrene sover
95 Prikking | Mauring_Kribling_Prikker i fingrene
96 Nervesmerter | Nerve i klem
97 Følelse av elektriske støt | Støt i kroppen
98 Skjelving (tremor) | Skjelver_Skjelver på hendene_Skjelvende hender
99 Tics
100 Krampeanfall | Epilepsi_Epileptisk anfall
101 Lammelse | Lammet
102 Svakhet på én side av kroppen | Lam på én side
103 Utydelig tale | Snøvler_Stammer
104 Vansker med å finne ord | Finner ikke ordene_Ordet ligger på tunga
105 Forvirring | Forvirret
106 Glemsomhet | Glemsk_Glemmer alt_Dårlig hukommelse_Husker dårlig
107 Hull i hukommelsen | Hukommelsestap_Husker ikke
108 Vansker med å konsentrere seg | Ukonsentrert_Konsentrasjonsvansker_Klarer ikke å konsentrere meg
109 Langsom tenkning | Tenker sakte_Treg i hodet
110 Følsom for lys | Tåler ikke lys_Lysømfintlig
111 Følsom for lyd | Tåler ikke bråk_Tåler ikke lyd
112 Følsom for lukt | Tåler ikke lukter
113 Følsom for berøring | Øm hud
114 Ansiktssmerter | Vondt i ansiktet
115 Nummenhet i ansiktet
116 Hengende munnvik | Skjev munn_Skjevt ansikt
117 Hovent ansikt | Hovent kinn_Hovne kinn
118 Uklart syn | Ser uklart_Ser dårlig_Tåkesyn
119 Dobbeltsyn | Ser dobbelt
120 Tørre øyne | Rusk i øyet_Sand i øynene
121 Rennende øyne | Øynene renner
122 Kløende øyne | Klør i øynene_Kløe i øynene_Øynene klør
123 Røde øyne | Blodskutte øyne
124 Sviende øyne | Svir i øynene
125 Klissete øyne | Øyebetennelse_Øyekatarr
126 Øyesmerter | Vondt i øyet_Vondt i øynene
127 Anstrengte øyne | Slitne øyne_Trøtte øyne
128 Hovne øyne | Hovent øye
129 Mørke ringer under øynene | Poser under øynene_Blå ringer
130 Rykninger i øyelokket | Leamus_Rykker i øyet
131 Hengende øyelokk
132 Sti på øyet
133 Flekker som flyter i synsfeltet | Fluer i synsfeltet_Prikker for øynene
134 Lysglimt | Ser lysglimt_Flimmer for øynene
135 Ringer rundt lys
136 Dårlig nattsyn | Nattblind_Ser dårlig i mørket
137 Synstap | Ser ikke_Blind
138 Øreverk | Vondt i øret_Vondt i ørene_Ørebetennelse_Øresmerter
139 Øresus (tinnitus) | Piping i ørene_Susing i ørene_Piper i øret
140 Hørselstap | Hører dårlig_Nedsatt hørsel_Døv_Tunghørt
141 Tett øre | Dott i øret_Dotter i ørene_Ørevoks_Vann i øret
142 Trykk i ørene
143 Væske fra øret | Renner fra øret
144 Nysing | Nyser
145 Kløende nese | Klør i nesen_Kløe i nesen
146 Neseblod | Blør neseblod_Blør fra nesen
147 Trykk i bihulene | Vondt i bihulene_Bihulebetennelse
148 Slim i halsen | Snørr i halsen
149 Tap av luktesans | Kan ikke lukte
150 Tap av smakssans | Kan ikke smake_Maten smaker ingenting
151 Metallsmak | Jernsmak_Rar smak i munnen
152 Tørr munn | Tørr i munnen_Munntørrhet
153 Mye spytt | Sikler
154 Brennende munn | Svir i munnen
155 Munnsår (after) | Sår i munnen_Sår på tunga
156 Forkjølelsessår | Herpes_Sår på leppen
157 Sprukne lepper | Tørre lepper
158 Hovne lepper | Hoven leppe
159 Hoven tunge
160 Dårlig ånde | Lukter av munnen
161 Tannpine | Tannverk_Vondt i tennene_Vondt i tannen_Hull i tanna
162 Ømfintlige tenner | Ising i tennene
163 Tanngnissing | Gnisser tenner_Skjærer tenner
164 Blødende tannkjøtt | Blør fra tannkjøttet
165 Hovent tannkjøtt | Betent tannkjøtt_Tannkjøttbetennelse
166 Kjevesmerter | Vondt i kjeven_Kjeven knepper
167 Kløende hals | Klør i halsen_Rusk i halsen_Tørr hals_Kribler i halsen
168 Vansker med å svelge | Får ikke svelget_Vondt å svelge
169 Klump i halsen | Noe sitter fast i halsen
170 Mye kremting | Kremter
171 Heshet | Rusten stemme
172 Tap av stemmen | Mistet stemmen_Ingen stemme
173 Hovne mandler | Vonde mandler
174 Tørrhoste
175 Hoste med slim | Slimhoste_Hoster opp slim
176 Hoste om natten | Hoster om natten
177 Blodig opphost | Hoster blod_Blod i spyttet
178 Pipende pust | Piper når jeg puster_Piping i brystet_Hveser
179 Trykk i brystet | Press i brystet_Strammer i brystet_Klemmer i brystet_Tung i brystet
180 Tung pust ved anstrengelse | Andpusten i trappa
181 Tung pust når du ligger
182 Rask pust | Hyperventilerer_Hyperventilering_Puster fort
183 Smerter når du puster | Vondt å puste
184 Ribbeinssmerter | Vondt i ribbeina_Vondt i ribbena
185 Hikke
186 Hjertebank | Hjertet banker_Hjertet hamrer
187 Rask puls | Høy puls_Hjertet slår fort_Hjertet raser
188 Hjertet hopper over slag | Ekstraslag
189 Uregelmessig hjerterytme | Ujevn puls_Hjerteflimmer
190 Langsom puls | Lav puls
191 Kalde hender | Kalde fingre
192 Kalde føtter | Kalde tær
193 Fingre som blir hvite | Hvite fingre_Likfingre
194 Hovne hender | Hovne fingre
195 Hovne bein | Hovne ben_Vann i beina
196 Hovne ankler | Vann i anklene_Hoven ankel
197 Hovne føtter | Vann i føttene_Hoven fot
198 Tunge bein | Slitne bein_Tunge ben
199 Åreknuter
200 Vondt i magesekken | Magekatarr_Magesår
201 Smerter øverst i magen | Vondt øverst i magen_Vondt i mellomgulvet
202 Smerter nederst i magen | Vondt nederst i magen
203 Magekramper | Mageknip_Kniper i magen
204 Luft i magen | Promper_Fiser_Rumling i magen
205 Raping | Raper_Rape
206 Sure oppstøt | Sur mage_Refluks_Reflux
207 Fordøyelsesplager | Mageproblemer_Magetrøbbel_Urolig mage_Dårlig mage
208 Overmetthet | Stappmett_Spist for mye
209 Fort mett
210 Blodig oppkast | Kaster opp blod
211 Reisesyke | Bilsyke_Sjøsyke
212 Svangerskapskvalme | Morgenkvalme_Kvalm om morgenen
213 Økt matlyst | Alltid sulten_Sulten hele tiden
214 Matsug | Søtsug_Lyst på godteri
215 Overspising | Spiser for mye_Trøstespiser
216 Plutselig avføringstrang | Må løpe på do
217 Smerter ved avføring | Vondt å gå på do
218 Må presse hardt på do
219 Følelse av ikke å bli tom
220 Avføringslekkasje | Bæsjet på meg_Klarer ikke holde på avføringen
221 Løs avføring | Løs bæsj
222 Hard avføring | Hard bæsj
223 Fettete avføring
224 Lys avføring | Hvit avføring
225 Svart avføring | Mørk avføring_Svart bæsj
226 Slim i avføringen
227 Blod i avføringen | Blod i bæsjen_Blod på dopapiret_Blør fra rumpa
228 Hemoroider
229 Kløe i endetarmsåpningen | Klør i rumpa_Kløe i rumpa
230 Smerter i endetarmsåpningen | Vondt i rumpa_Vondt i endetarmen
231 Hyppig vannlating | Tisser ofte_Tisser mye_Må tisse hele tiden
232 Vannlating om natten | Tisser om natten_Tisser om natta
233 Plutselig vannlatingstrang | Må tisse med en gang_Klarer ikke holde meg
234 Svie ved vannlating | Svir når jeg tisser_Vondt å tisse_Urinveisinfeksjon_Blærekatarr
235 Vansker med å late vannet | Får ikke tisset_Vanskelig å tisse
236 Urinlekkasje | Inkontinens_Tisser på meg_Lekker urin_Holder ikke på vannet
237 Sengevæting | Tisser i senga_Tisser på seg om natten
238 Mørk urin | Mørk tiss
239 Grumsete urin
240 Skummende urin | Skum i urinen
241 Blod i urinen | Blod i tisset_Blod når jeg tisser
242 Blæresmerter | Vondt i blæra_Vondt i blæren
243 Smerter i siden | Vondt i siden_Vondt i nyrene_Hold i siden
244 Mensensmerter | Mensvondt_Menssmerter_Menstruasjonssmerter
245 Kraftig mens | Blør mye_Kraftig menstruasjon
246 Uregelmessig mens | Uregelmessig menstruasjon
247 Uteblitt mens | Ingen mens_Ingen menstruasjon_Mensen er forsinket_Mangler mensen
248 Sporblødning | Småblødninger_Mellomblødning
249 Smerter ved eggløsning | Eggløsningssmerter
250 Bekkensmerter | Vondt i underlivet_Bekkenløsning_Vondt i bekkenet
251 Ømme bryster | Vondt i puppene_Vondt i brystene
252 Kul i brystet | Klump i brystet_Knute i brystet
253 Tørr skjede | Tørr i underlivet_Tørre slimhinner
254 Kløe i skjeden | Klør i underlivet_Kløe i underlivet_Klør i skjeden
255 Utflod fra skjeden
256 Rier | Kynnere_Sammentrekninger
257 Smerter ved sex | Vondt ved sex_Vondt å ha sex
258 Lite sexlyst | Ingen sexlyst_Ikke lyst på sex
259 Ereksjonsproblemer | Impotens_Får den ikke opp_Potensproblemer
260 Smerter i testiklene | Vondt i testiklene_Vondt i ballene
261 Nakkesmerter | Vondt i nakken_Vond nakke
262 Stiv nakke | Kink i nakken_Får ikke snudd på hodet
263 Skuldersmerter | Vondt i skulderen_Vondt i skuldra_Vondt i skuldrene
264 Armsmerter | Vondt i armen_Vondt i armene
265 Albuesmerter | Vondt i albuen_Tennisalbue
266 Håndleddssmerter | Vondt i håndleddet_Musearm
267 Smerter i hånden | Vondt i hånda_Vondt i hendene_Vondt i fingrene_Vondt i tommelen
268 Smerter øverst i ryggen | Vondt mellom skulderbladene
269 Korsryggsmerter | Vondt i korsryggen_Kink i ryggen_Hekseskudd
270 Smerter i halebeinet | Vondt i halebeinet
271 Hoftesmerter | Vondt i hofta_Vondt i hoften_Vondt i hoftene
272 Lyskesmerter | Vondt i lysken
273 Beinsmerter | Vondt i beina_Vondt i beinet_Vondt i bena_Smerter i beinet_Beinhinnebetennelse_Vondt i låret
274 Smerter som stråler ned i beinet | Isjias
275 Knesmerter | Vondt i kneet_Vondt i knærne_Vondt kne
276 Leggsmerter | Vondt i leggen_Vondt i leggene
277 Ankelsmerter | Vondt i ankelen_Overtråkk
278 Fotsmerter | Vondt i foten_Vondt i føttene_Såre føtter
279 Hælsmerter | Vondt i hælen_Hælspore
280 Tåsmerter | Vondt i tærne_Vondt i stortåa
281 Brennende føtter | Føttene brenner
282 Stive ledd | Stiv i kroppen_Stive fingre
283 Morgenstivhet | Stiv om morgenen
284 Hovne ledd | Vann i kneet_Hovent kne
285 Nedsatt bevegelighet
286 Halting | Halter
287 Skjelettsmerter | Vondt i skjelettet
288 Muskelkramper | Krampe_Kramper
289 Kramper i beina | Krampe i leggen_Leggkrampe_Krampe i beinet_Krampe i foten
290 Muskelspenninger | Anspent_Stram i nakken_Muskelknuter_Stive muskler
291 Muskelrykninger | Rykker i musklene
292 Muskelsvakhet
293 Støle muskler etter trening | Stølhet_Gangsperre
294 Fantomsmerter
295 Tørr hud
296 Sprukken hud | Sprekker i huden_Sprukne hæler
297 Flassende hud | Huden flasser
298 Rødhet i huden | Rød hud
299 Rødming i ansiktet | Rødmer_Rød i ansiktet
300 Blek hud
301 Gul hud eller gule øyne | Gulsott
302 Blå lepper
303 Akne | Kviser_Uren hud
304 Elveblest | Kløende vabler
305 Blemmer | Gnagsår_Vabler
306 Åpne sår | Sår
307 Kul under huden | Klump under huden_Byll
308 Føflekk som endrer seg
309 Blåmerker | Blått merke
310 Insektbitt | Myggstikk_Vepsestikk_Bistikk_Flåttbitt
311 Solbrenthet
312 Hårtap | Mister håret_Håret faller av_Tynt hår
313 Kløende hodebunn | Klør i hodebunnen_Lus
314 Flass
315 Skjøre negler | Neglene brekker
316 Oppvåkning om natten | Våkner om natten_Våkner om natta_Våkner hele tiden
317 For tidlig oppvåkning | Våkner for tidlig
318 Urolig søvn | Sover dårlig_Sover urolig_Dårlig søvn
319 Søvn som ikke gir hvile | Ikke uthvilt_Trøtt når jeg våkner_Sovet dårlig
320 Søvnighet om dagen | Døsig_Sovner om dagen
321 For mye søvn | Sover for mye
322 Mareritt | Vonde drømmer_Rare drømmer
323 Snorking | Snorker
324 Pustepauser under søvn | Søvnapné_Slutter å puste
325 Rastløse bein | Urolige bein_Kribler i beina
326 Tristhet | Trist_Lei meg_Lei seg_Ulykkelig
327 Gråteanfall | Gråter_Gråter mye_På gråten
328 Håpløshet | Alt er håpløst
329 Tomhetsfølelse | Føler meg tom_Tom innvendig
330 Ensomhet | Alene_Føler meg alene
331 Skyldfølelse | Dårlig samvittighet
332 Dårlig selvfølelse | Dårlig selvtillit_Føler meg verdiløs
333 Tap av interesse | Ikke lyst på noe_Likegyldig_Bryr meg ikke
334 Tiltaksløshet | Umotivert_Ingen motivasjon_Orker ikke_Orker ingenting_Gidder ikke
335 Irritabilitet | Irritert_Irritabel_Gretten_Sur_Hissig_Kort lunte
336 Sinne | Sint_Forbanna_Rasende
337 Humørsvingninger | Humøret svinger
338 Rastløshet | Urolig_Uro_Klarer ikke sitte stille
339 Nervøsitet | Sommerfugler i magen
340 Overveldelse | Overveldet_Alt blir for mye_Klarer ikke mer
341 Stadig bekymring | Bekymret_Bekymrer meg hele tiden_Grubler
342 Tankekjør | Tankene raser_Tankekvern
343 Påtrengende tanker | Tvangstanker
344 Tvangshandlinger | OCD
345 Panikkanfall | Panikkangst_Angstanfall
346 Sosial angst | Sjenert_Sosial fobi
347 Gjenopplevelser (flashbacks)
348 Uvirkelighetsfølelse | Føler meg uvirkelig
349 Impulsivitet
350 Hyperaktivitet
351 Uvanlig oppstemthet | Manisk
352 Hallusinasjoner | Hører stemmer_Ser ting
353 Forfølgelsestanker | Paranoid_Paranoia_Føler meg forfulgt
354 Tanker om selvskading | Selvmord_Skade meg selv_Kutte meg selv_Kutter meg selv_Skjære meg selv
355 Selvmordstanker | Selvmord_Lyst til å dø_Jeg vil bare dø_Ønsker å dø_Vil ikke leve lenger_Orker ikke leve mer_Gidder ikke leve_Ta livet av meg_Ende livet mitt
356 Nikotinsug | Røyksug_Snussug_Lyst på røyk
357 Alkoholsug | Lyst på alkohol_Lyst til å drikke
358 Abstinenssymptomer
`;
