/** The conditions' names, with the same numbers and in the same groups as in English. */
export default `
Herz und Kreislauf
1 Bluthochdruck (Hypertonie)
2 Niedriger Blutdruck (Hypotonie)
3 Hohes Cholesterin
4 Koronare Herzkrankheit
5 Angina Pectoris
6 Herzinfarkt
7 Herzschwäche
8 Vorhofflimmern
9 Herzrhythmusstörung
10 Herzklappenfehler
11 Herzmuskelerkrankung (Kardiomyopathie)
12 Angeborener Herzfehler
13 Herzmuskelentzündung
14 Periphere arterielle Verschlusskrankheit
15 Tiefe Beinvenenthrombose
16 Lungenembolie
17 Krampfadern
18 Chronische Venenschwäche
19 Aortenaneurysma
20 Raynaud-Syndrom
21 Posturales Tachykardiesyndrom (POTS)
22 Lymphödem

Lunge und Atmung
23 Asthma
24 COPD
25 Chronische Bronchitis
26 Lungenemphysem
27 Bronchiektasen
28 Mukoviszidose
29 Lungenfibrose
30 Lungenhochdruck
31 Sarkoidose
32 Lungenentzündung
33 Akute Bronchitis

Verdauung
34 Reizdarmsyndrom
35 Morbus Crohn
36 Colitis ulcerosa
37 Mikroskopische Kolitis
38 Zöliakie
39 Refluxkrankheit
40 Magenschleimhautentzündung (Gastritis)
41 Magengeschwür
42 Reizmagen
43 Magenlähmung (Gastroparese)
44 Laktoseintoleranz
45 Fruktoseintoleranz
46 Histaminintoleranz
47 Glutensensitivität ohne Zöliakie
48 Fehlbesiedlung des Dünndarms (SIBO)
49 Chronische Verstopfung
50 Divertikelkrankheit
51 Hämorrhoiden
52 Analfissur
53 Gallensteine
54 Fettleber
55 Hepatitis B
56 Hepatitis C
57 Autoimmunhepatitis
58 Leberzirrhose
59 Primär biliäre Cholangitis
60 Chronische Bauchspeicheldrüsenentzündung
61 Zwerchfellbruch
62 Leistenbruch
63 Kurzdarmsyndrom
64 Leben mit einem Stoma

Diabetes, Hormone und Stoffwechsel
65 Typ-1-Diabetes
66 Typ-2-Diabetes
67 Prädiabetes
68 Schwangerschaftsdiabetes
69 Unterzuckerung (Hypoglykämie)
70 Schilddrüsenunterfunktion
71 Schilddrüsenüberfunktion
72 Hashimoto-Thyreoiditis
73 Morbus Basedow
74 Schilddrüsenknoten
75 Übergewicht und Adipositas
76 Metabolisches Syndrom
77 Gicht
78 Nebennierenschwäche (Morbus Addison)
79 Cushing-Syndrom
80 Nebenschilddrüsenüberfunktion
81 Störung der Hirnanhangdrüse
82 Testosteronmangel
83 Vitamin-D-Mangel
84 Vitamin-B12-Mangel
85 Phenylketonurie (PKU)

Gehirn und Nerven
86 Migräne
87 Migräne mit Aura
88 Spannungskopfschmerz
89 Clusterkopfschmerz
90 Kopfschmerz durch zu viele Schmerzmittel
91 Epilepsie
92 Multiple Sklerose (MS)
93 Parkinson-Krankheit
94 Essenzieller Tremor
95 Schlaganfall
96 Kleiner Schlaganfall (TIA)
97 Alzheimer-Krankheit
98 Demenz
99 Leichte kognitive Störung
100 Neuropathie
101 Diabetische Neuropathie
102 Ischias
103 Karpaltunnelsyndrom
104 Trigeminusneuralgie
105 Gesichtslähmung
106 Restless-Legs-Syndrom
107 Amyotrophe Lateralsklerose (ALS)
108 Myasthenia gravis
109 Guillain-Barré-Syndrom
110 Zerebralparese
111 Rückenmarksverletzung
112 Gehirnerschütterung
113 Schädel-Hirn-Trauma
114 Tourette-Syndrom
115 Funktionelle neurologische Störung
116 Huntington-Krankheit

Psyche
117 Depression
118 Winterdepression
119 Bipolare Störung
120 Generalisierte Angststörung
121 Panikstörung
122 Soziale Angststörung
123 Phobie
124 Zwangsstörung
125 Posttraumatische Belastungsstörung (PTBS)
126 Anpassungsstörung
127 Trauer
128 Burnout
129 Dauerstress
130 ADHS
131 Autismus
132 Magersucht
133 Bulimie
134 Binge-Eating-Störung
135 Borderline-Störung
136 Schizophrenie
137 Schizoaffektive Störung
138 Wochenbettdepression
139 Dissoziative Störung
140 Somatische Belastungsstörung

Gewohnheiten und Sucht
141 Alkoholabhängigkeit
142 Nikotinabhängigkeit
143 Drogenabhängigkeit
144 Schmerzmittelabhängigkeit
145 Spielsucht

Schlaf
146 Schlafstörung (Insomnie)
147 Schlafapnoe
148 Narkolepsie
149 Verzögerte Schlafphase
150 Schlafstörung durch Schichtarbeit

Knochen, Gelenke und Muskeln
151 Arthrose
152 Rheumatoide Arthritis
153 Psoriasis-Arthritis
154 Morbus Bechterew
155 Rheuma bei Kindern
156 Fibromyalgie
157 Polymyalgia rheumatica
158 Osteoporose
159 Chronische Rückenschmerzen
160 Chronische Nackenschmerzen
161 Bandscheibenvorfall
162 Spinalkanalstenose
163 Skoliose
164 Schultersteife (Frozen Shoulder)
165 Verletzung der Rotatorenmanschette
166 Tennisarm
167 Sehnenentzündung
168 Schleimbeutelentzündung
169 Fersenschmerz (Plantarfasziitis)
170 Ballenzeh (Hallux valgus)
171 Kiefergelenkstörung (CMD)
172 Komplexes regionales Schmerzsyndrom (CRPS)
173 Chronische Schmerzen
174 Muskeldystrophie
175 Hypermobilität und Ehlers-Danlos-Syndrom

Haut und Haare
176 Neurodermitis
177 Kontaktekzem
178 Schuppenflechte
179 Akne
180 Rosazea
181 Nesselsucht
182 Seborrhoisches Ekzem
183 Akne inversa
184 Weißfleckenkrankheit (Vitiligo)
185 Kreisrunder Haarausfall
186 Erblicher Haarausfall
187 Übermäßiges Schwitzen
188 Haut- oder Nagelpilz
189 Chronische Wunde
190 Knötchenflechte (Lichen ruber)
191 Warzen

Allergien und Immunsystem
192 Heuschnupfen
193 Hausstaubmilbenallergie
194 Tierhaarallergie
195 Lebensmittelallergie
196 Insektengiftallergie
197 Medikamentenallergie
198 Lupus
199 Sjögren-Syndrom
200 Sklerodermie
201 Gefäßentzündung (Vaskulitis)
202 Immunschwäche
203 Mastzellaktivierungssyndrom (MCAS)
204 Eosinophile Speiseröhrenentzündung
205 Chronisches Erschöpfungssyndrom (ME/CFS)

Infektionen
206 Erkältung
207 Grippe (Influenza)
208 COVID-19
209 Long COVID
210 Magen-Darm-Grippe
211 Gürtelrose
212 Nervenschmerzen nach Gürtelrose
213 Pfeiffersches Drüsenfieber
214 Borreliose
215 HIV
216 Tuberkulose
217 Genitalherpes
218 Lippenherpes
219 Harnwegsinfekt
220 Sexuell übertragbare Infektion

Nieren und Blase
221 Chronische Nierenkrankheit
222 Nierenversagen und Dialyse
223 Nierensteine
224 Zystennieren
225 Nephrotisches Syndrom
226 Reizblase
227 Harninkontinenz
228 Interstitielle Zystitis
229 Wiederkehrende Harnwegsinfekte

Frauengesundheit
230 Endometriose
231 Adenomyose
232 Polyzystisches Ovarsyndrom (PCOS)
233 Myome der Gebärmutter
234 Prämenstruelles Syndrom (PMS)
235 Prämenstruelle dysphorische Störung (PMDS)
236 Regelschmerzen
237 Wechseljahre
238 Schwangerschaft
239 Präeklampsie
240 Starke Schwangerschaftsübelkeit (Hyperemesis)
241 Unerfüllter Kinderwunsch
242 Eierstockzyste
243 Beckenbodensenkung
244 Scheidenpilz
245 Vulvodynie

Männergesundheit
246 Vergrößerte Prostata
247 Prostataentzündung
248 Erektionsstörung
249 Unfruchtbarkeit beim Mann

Augen
250 Grüner Star (Glaukom)
251 Grauer Star (Katarakt)
252 Makuladegeneration
253 Diabetische Netzhauterkrankung
254 Trockene Augen
255 Kurzsichtigkeit
256 Uveitis
257 Lidrandentzündung

Ohren, Nase und Hals
258 Tinnitus
259 Hörverlust
260 Morbus Menière
261 Lagerungsschwindel
262 Chronische Nebenhöhlenentzündung
263 Nasenpolypen
264 Mittelohrentzündung
265 Mandelentzündung
266 Stiller Reflux

Mund und Zähne
267 Zahnbettentzündung (Parodontitis)
268 Karies
269 Zähneknirschen
270 Zungenbrennen

Blut
271 Eisenmangelanämie
272 Blutarmut (Anämie)
273 Sichelzellkrankheit
274 Thalassämie
275 Bluterkrankheit (Hämophilie)
276 Gerinnungsstörung (Thrombophilie)
277 Zu wenige Blutplättchen (Thrombozytopenie)
278 Eisenspeicherkrankheit

Krebs
279 Brustkrebs
280 Prostatakrebs
281 Lungenkrebs
282 Darmkrebs
283 Weißer Hautkrebs
284 Schwarzer Hautkrebs (Melanom)
285 Schilddrüsenkrebs
286 Blasenkrebs
287 Nierenkrebs
288 Gebärmutterhalskrebs
289 Gebärmutterkrebs
290 Eierstockkrebs
291 Hodenkrebs
292 Bauchspeicheldrüsenkrebs
293 Magenkrebs
294 Leberkrebs
295 Hirntumor
296 Krebs im Kopf-Hals-Bereich
297 Leukämie
298 Lymphom
299 Multiples Myelom
300 Leben nach dem Krebs

Verletzung und Erholung
301 Erholung nach einer Operation
302 Hüft- oder Kniegelenkersatz
303 Organtransplantation
304 Knochenbruch
305 Verstauchung oder Zerrung
306 Schleudertrauma
307 Bänderriss
308 Verbrennung
309 Amputation

Kindheit und Erbkrankheiten
310 Down-Syndrom
311 Lernbehinderung
312 Lese-Rechtschreib-Schwäche
313 Offener Rücken (Spina bifida)
314 Marfan-Syndrom
315 Turner-Syndrom
316 Dreimonatskoliken
`;
