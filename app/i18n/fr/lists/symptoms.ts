export default `
1 Mal de tête
2 Fatigue
3 Nausées
4 Mal au ventre
5 Mal de dos
6 Douleurs articulaires
7 Douleurs musculaires
8 Vertiges
9 Fièvre
10 Toux
11 Mal de gorge
12 Nez qui coule
13 Nez bouché
14 Essoufflement
15 Douleur dans la poitrine
16 Diarrhée
17 Constipation
18 Ballonnement
19 Brûlures d’estomac
20 Vomissements
21 Perte d’appétit
22 Difficultés à s’endormir
23 Anxiété
24 Moral bas
25 Stress
26 Brouillard mental
27 Démangeaisons
28 Éruption cutanée
57 Épuisement après un effort
58 Faiblesse
59 Malaise général
60 Courbatures
61 Douleurs dans tout le corps
62 Frissons
63 Bouffées de chaleur
64 Transpiration
65 Sueurs nocturnes
66 Sueurs froides
67 Perte de poids
68 Prise de poids
69 Évanouissement
70 Impression de s’évanouir
71 Sensation de tremblements
72 Soif intense
73 Déshydratation
74 Hypoglycémie
75 Gonflement
76 Ganglions gonflés
77 Sensibilité à la chaleur
78 Sensibilité au froid
79 Réaction allergique
80 Infections fréquentes
81 Plaies qui cicatrisent mal
82 Migraine
83 Aura avant une migraine
84 Céphalée de tension
85 Algie vasculaire de la face
86 Pression dans la tête
87 Tête qui flotte
88 Impression que tout tourne (vertige)
89 Vertiges en se levant
90 Perte d’équilibre
91 Démarche instable
92 Maladresse
93 Chutes
94 Engourdissement
95 Fourmillements
96 Douleurs nerveuses
97 Sensations de décharge électrique
98 Tremblements
99 Tics
100 Crise d’épilepsie ou convulsions
101 Paralysie
102 Faiblesse d’un côté du corps
103 Difficultés à articuler
104 Difficultés à trouver ses mots
105 Confusion
106 Oublis
107 Trous de mémoire
108 Difficultés de concentration
109 Pensée ralentie
110 Sensibilité à la lumière
111 Sensibilité au bruit
112 Sensibilité aux odeurs
113 Sensibilité au toucher
114 Douleurs au visage
115 Engourdissement du visage
116 Visage qui tombe d’un côté
117 Visage gonflé
118 Vision floue
119 Vision double
120 Yeux secs
121 Yeux qui pleurent
122 Yeux qui démangent
123 Yeux rouges
124 Yeux qui brûlent
125 Yeux collés
126 Douleurs aux yeux
127 Fatigue visuelle
128 Yeux gonflés
129 Cernes
130 Paupière qui saute
131 Paupière tombante
132 Orgelet
133 Points flottants dans l’œil
134 Éclairs lumineux
135 Halos autour des lumières
136 Mauvaise vision la nuit
137 Perte de la vue
138 Mal d’oreille
139 Bourdonnements d’oreille (acouphènes)
140 Perte d’audition
141 Oreille bouchée
142 Pression dans les oreilles
143 Écoulement de l’oreille
144 Éternuements
145 Nez qui démange
146 Saignement de nez
147 Pression dans les sinus
148 Glaires dans la gorge
149 Perte de l’odorat
150 Perte du goût
151 Goût métallique
152 Bouche sèche
153 Excès de salive
154 Bouche qui brûle
155 Aphtes
156 Bouton de fièvre
157 Lèvres gercées
158 Lèvres gonflées
159 Langue gonflée
160 Mauvaise haleine
161 Mal de dents
162 Dents sensibles
163 Grincement des dents
164 Gencives qui saignent
165 Gencives gonflées
166 Douleurs à la mâchoire
167 Gorge qui gratte
168 Difficultés à avaler
169 Boule dans la gorge
170 Besoin fréquent de se racler la gorge
171 Voix enrouée
172 Perte de la voix
173 Amygdales gonflées
174 Toux sèche
175 Toux grasse
176 Toux la nuit
177 Crachats de sang
178 Respiration sifflante
179 Poitrine serrée
180 Essoufflement à l’effort
181 Essoufflement en position couchée
182 Respiration rapide
183 Douleur en respirant
184 Douleurs aux côtes
185 Hoquet
186 Palpitations
187 Cœur qui s’emballe
188 Cœur qui saute des battements
189 Battements irréguliers
190 Battements lents
191 Mains froides
192 Pieds froids
193 Doigts qui deviennent blancs
194 Mains gonflées
195 Jambes gonflées
196 Chevilles gonflées
197 Pieds gonflés
198 Jambes lourdes
199 Varices
200 Mal à l’estomac
201 Douleur en haut du ventre
202 Douleur dans le bas-ventre
203 Crampes au ventre
204 Gaz
205 Rots
206 Remontées acides
207 Digestion difficile
208 Ventre trop plein
209 Satiété rapide
210 Vomissements de sang
211 Mal des transports
212 Nausées de grossesse
213 Appétit augmenté
214 Fringales
215 Crises de boulimie
216 Besoin urgent d’aller à la selle
217 Douleur en allant à la selle
218 Efforts pour aller à la selle
219 Impression d’évacuation incomplète
220 Fuites de selles
221 Selles molles
222 Selles dures
223 Selles grasses
224 Selles pâles
225 Selles noires
226 Glaires dans les selles
227 Sang dans les selles
228 Hémorroïdes
229 Démangeaisons de l’anus
230 Douleur à l’anus
231 Besoin fréquent d’uriner
232 Besoin d’uriner la nuit
233 Envie soudaine d’uriner
234 Brûlure en urinant
235 Difficultés à uriner
236 Fuites urinaires
237 Pipi au lit
238 Urines foncées
239 Urines troubles
240 Urines mousseuses
241 Sang dans les urines
242 Douleur à la vessie
243 Douleur au flanc
244 Règles douloureuses
245 Règles abondantes
246 Règles irrégulières
247 Absence de règles
248 Pertes de sang entre les règles
249 Douleur d’ovulation
250 Douleurs au bassin
251 Seins sensibles
252 Boule dans le sein
253 Sécheresse vaginale
254 Démangeaisons vaginales
255 Pertes vaginales
256 Contractions
257 Douleur pendant les rapports
258 Peu de désir sexuel
259 Troubles de l’érection
260 Douleur aux testicules
261 Douleur à la nuque
262 Nuque raide
263 Douleur à l’épaule
264 Douleur au bras
265 Douleur au coude
266 Douleur au poignet
267 Douleur à la main
268 Douleur en haut du dos
269 Douleur en bas du dos
270 Douleur au coccyx
271 Douleur à la hanche
272 Douleur à l’aine
273 Douleur à la jambe
274 Douleur qui descend dans la jambe
275 Douleur au genou
276 Douleur au mollet
277 Douleur à la cheville
278 Douleur au pied
279 Douleur au talon
280 Douleur aux orteils
281 Pieds qui brûlent
282 Articulations raides
283 Raideur le matin
284 Articulations gonflées
285 Mouvements limités
286 Boiterie
287 Douleurs aux os
288 Crampes musculaires
289 Crampes aux jambes
290 Tensions musculaires
291 Muscles qui tressautent
292 Faiblesse musculaire
293 Courbatures après l’effort
294 Douleur fantôme
295 Peau sèche
296 Peau crevassée
297 Peau qui pèle
298 Rougeurs de la peau
299 Visage qui rougit soudain
300 Peau pâle
301 Peau ou yeux jaunes
302 Lèvres bleues
303 Acné
304 Urticaire
305 Cloques
306 Plaies ouvertes
307 Boule sous la peau
308 Grain de beauté qui change
309 Bleus
310 Piqûre d’insecte
311 Coup de soleil
312 Perte de cheveux
313 Cuir chevelu qui démange
314 Pellicules
315 Ongles cassants
316 Réveils la nuit
317 Réveil trop tôt
318 Sommeil agité
319 Sommeil non réparateur
320 Somnolence dans la journée
321 Excès de sommeil
322 Cauchemars
323 Ronflements
324 Pauses respiratoires pendant le sommeil
325 Jambes sans repos
326 Tristesse
327 Crises de larmes
328 Désespoir
329 Sentiment de vide
330 Solitude
331 Sentiments de culpabilité
332 Faible estime de soi
333 Perte d’intérêt
334 Manque de motivation
335 Irritabilité
336 Colère
337 Sautes d’humeur
338 Agitation
339 Nervosité
340 Sentiment d’être à bout
341 Inquiétude constante
342 Pensées qui défilent
343 Pensées envahissantes
344 Gestes compulsifs
345 Crise de panique
346 Anxiété sociale
347 Flash-back
348 Sentiment d’irréalité
349 Impulsivité
350 Hyperactivité
351 Euphorie inhabituelle
352 Hallucinations
353 Sentiment de persécution
354 Pensées d’automutilation | Suicide_Scarification_Me faire du mal
355 Pensées suicidaires | Suicide_Envie de mourir_Me tuer
356 Envie de nicotine
357 Envie d’alcool
358 Symptômes de sevrage
`;
