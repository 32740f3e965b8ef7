export default `
1 Mal de tête | Mal à la tête_Mal au crâne_Maux de tête
2 Fatigue | Fatiguée_Crevé_Épuisé_Claqué_Vanné_Naze_À plat_Pas d’énergie_Brûlé de fatigue_Je suis crevée_Vidé_Lessivé
3 Nausées | Envie de vomir_Mal au cœur_Écœuré_Barbouillé_Haut-le-cœur
4 Mal au ventre | Mal de ventre_Mal au bide_Maux de ventre
5 Mal de dos | Mal au dos_Dos bloqué_Maux de dos_Mal dans le dos
6 Douleurs articulaires | Mal aux articulations_Mal aux jointures_Rhumatismes_Articulations douloureuses_Articulations
7 Douleurs musculaires | Mal aux muscles_Claquage_Muscle froissé_Muscle qui fait mal
8 Vertiges | Tête qui tourne_Étourdi_Étourdissements
9 Fièvre | Température_Fiévreux_Fiévreuse_Corps chaud
10 Toux | Tousser
11 Mal de gorge | Mal à la gorge_Gorge irritée_Angine_Gorge en feu_Maux de gorge
12 Nez qui coule | Enrhumé_Morve_Goutte au nez
13 Nez bouché | Nez pris_Enrhumé_Congestion nasale
14 Essoufflement | Souffle court_Du mal à respirer_Je ne peux pas respirer_Manque d’air_J’étouffe_Crise d’asthme_Hors d’haleine_Respirer
15 Douleur dans la poitrine | Mal à la poitrine_Mal au cœur_Douleur au cœur_Douleur au thorax_Angine de poitrine
16 Diarrhée | Courante_Chiasse_Gastro_Selles liquides_Va-vite
17 Constipation | Constipé_Du mal à faire caca_Pas de selles
18 Ballonnement | Ballonné_Ventre gonflé_Ventre dur
19 Brûlures d’estomac | Brûlements d’estomac_Aigreurs d’estomac_Estomac qui brûle
20 Vomissements | Vomir_Gerber_Dégueuler_Gastro
21 Perte d’appétit | Pas faim_Pas d’appétit_Plus faim
22 Difficultés à s’endormir | Du mal à dormir_J’arrive pas à dormir_Insomnie_Du mal à m’endormir
23 Anxiété | Angoisse_Anxieux_Anxieuse_Peur_Boule au ventre
24 Moral bas | Déprimé_Dépression_Cafard_Pas le moral_Moral à zéro
25 Stress | Stressé_Sous pression
26 Brouillard mental | Tête dans le coton_Du mal à réfléchir_Tête embrumée
27 Démangeaisons | Ça gratte_Ça me gratte_Ça pique_Ça démange
28 Éruption cutanée | Boutons_Plaques rouges_Plaques sur la peau_Eczéma
57 Épuisement après un effort | Vidé après un effort
58 Faiblesse | Sans force_Plus de force_Raplapla
59 Malaise général | Patraque_Mal fichu_Pas bien_Malade_Grippé_Pas dans mon assiette
60 Courbatures | Mal partout_Courbaturé_Corps endolori
61 Douleurs dans tout le corps | Mal partout_Tout me fait mal
62 Frissons | Je grelotte_Tremble de froid_Chaud et froid
63 Bouffées de chaleur | Chaleurs_Vapeurs_J’ai chaud
64 Transpiration | Transpirer_Je transpire beaucoup_Sueur_Mains moites
65 Sueurs nocturnes | Transpirer la nuit_Sueurs la nuit
66 Sueurs froides
67 Perte de poids | Maigrir_Perdu du poids_Amaigrissement
68 Prise de poids | Grossir_Pris du poids_Pris des kilos
69 Évanouissement | Tomber dans les pommes_Perte de connaissance_Perdre connaissance_Syncope
70 Impression de s’évanouir | Malaise_Malaise vagal_Chute de tension
71 Sensation de tremblements | Tremblote_Je tremble
72 Soif intense | J’ai soif_Toujours soif_Soif tout le temps
73 Déshydratation
74 Hypoglycémie | Hypo_Manque de sucre_Sucre bas
75 Gonflement | Enflé_Œdème_Rétention d’eau
76 Ganglions gonflés | Glandes enflées_Ganglion au cou
77 Sensibilité à la chaleur | Ne supporte pas la chaleur
78 Sensibilité au froid | Frileux_Frileuse_Toujours froid
79 Réaction allergique | Allergie
80 Infections fréquentes | Toujours malade_Tout le temps enrhumé
81 Plaies qui cicatrisent mal | Plaie qui ne guérit pas
82 Migraine
83 Aura avant une migraine | Migraine ophtalmique
84 Céphalée de tension | Mal de tête de tension_Tête serrée
85 Algie vasculaire de la face | Céphalée en grappe
86 Pression dans la tête | Tête lourde_Tête dans un étau
87 Tête qui flotte | Tête légère_Tête vide_Étourdi
88 Impression que tout tourne (vertige) | Tout tourne
89 Vertiges en se levant | Tête qui tourne en me levant_Chute de tension
90 Perte d’équilibre | Déséquilibre_Je perds l’équilibre
91 Démarche instable | Tituber_Du mal à marcher
92 Maladresse | Maladroit_Je fais tout tomber
93 Chutes | Tomber_Je tombe souvent
94 Engourdissement | Main endormie_Bras endormi_Je ne sens plus mes doigts_Pied engourdi_Jambe engourdie
95 Fourmillements | Fourmis_Fourmis dans les mains_Fourmis dans les jambes_Picotements
96 Douleurs nerveuses | Nerf coincé_Élancements_Névralgie_Douleur qui lance
97 Sensations de décharge électrique | Coups de jus
98 Tremblements | Mains qui tremblent_Trembler
99 Tics | Tics nerveux
100 Crise d’épilepsie ou convulsions | Épileptique_Crise convulsive
101 Paralysie | Paralysé_Je ne peux plus bouger
102 Faiblesse d’un côté du corps | Un côté paralysé_Bras qui ne répond plus
103 Difficultés à articuler | Du mal à parler_Bégayer
104 Difficultés à trouver ses mots | Je cherche mes mots_Mot sur le bout de la langue
105 Confusion | Désorienté
106 Oublis | J’oublie tout_Mauvaise mémoire
107 Trous de mémoire | Perte de mémoire_Trou noir
108 Difficultés de concentration | Du mal à me concentrer_Distrait_Pas concentré
109 Pensée ralentie | Cerveau au ralenti
110 Sensibilité à la lumière | La lumière me fait mal_Photophobie
111 Sensibilité au bruit | Ne supporte pas le bruit
112 Sensibilité aux odeurs | Ne supporte pas les odeurs
113 Sensibilité au toucher
114 Douleurs au visage | Mal au visage
115 Engourdissement du visage
116 Visage qui tombe d’un côté | Bouche de travers_Visage paralysé
117 Visage gonflé | Joue gonflée_Visage enflé_Visage bouffi
118 Vision floue | Vue floue_Voir flou_Je vois flou_Vue trouble_Vue qui baisse
119 Vision double | Voir double_Je vois double
120 Yeux secs | Œil sec_Sable dans les yeux
121 Yeux qui pleurent | Yeux qui coulent_Œil qui coule_Larmoiement_Yeux larmoyants
122 Yeux qui démangent | Yeux qui grattent_Yeux qui piquent
123 Yeux rouges | Œil rouge_Conjonctivite
124 Yeux qui brûlent | Yeux qui piquent
125 Yeux collés | Œil collé_Yeux collants_Croûtes aux yeux
126 Douleurs aux yeux | Mal aux yeux_Mal à l’œil
127 Fatigue visuelle | Yeux fatigués
128 Yeux gonflés | Poches sous les yeux_Yeux bouffis_Œil gonflé
129 Cernes
130 Paupière qui saute | Œil qui saute
131 Paupière tombante
132 Orgelet | Compère-loriot_Bouton à l’œil_Bouton sur la paupière
133 Points flottants dans l’œil | Mouches volantes_Taches devant les yeux_Points noirs devant les yeux
134 Éclairs lumineux | Flashs dans les yeux
135 Halos autour des lumières
136 Mauvaise vision la nuit | Je vois mal la nuit
137 Perte de la vue | Je ne vois plus_Aveugle
138 Mal d’oreille | Mal à l’oreille_Mal aux oreilles_Otite
139 Bourdonnements d’oreille (acouphènes) | Oreilles qui sifflent_Oreilles qui bourdonnent_Sifflements
140 Perte d’audition | J’entends mal_Sourd_Du mal à entendre_Dur d’oreille
141 Oreille bouchée | Eau dans l’oreille_Bouchon dans l’oreille
142 Pression dans les oreilles
143 Écoulement de l’oreille | Oreille qui coule
144 Éternuements | Éternuer
145 Nez qui démange | Nez qui gratte_Nez qui pique
146 Saignement de nez | Saigner du nez_Nez qui saigne_Sang du nez
147 Pression dans les sinus | Mal aux sinus_Sinus bouchés_Sinusite
148 Glaires dans la gorge | Gorge encombrée_Mucosités
149 Perte de l’odorat | Plus d’odorat_Je ne sens plus rien_Je ne sens plus les odeurs_Perdu l’odorat
150 Perte du goût | Plus de goût_Perdu le goût
151 Goût métallique | Goût de fer_Mauvais goût dans la bouche
152 Bouche sèche | Bouche pâteuse
153 Excès de salive | Trop de salive_Baver
154 Bouche qui brûle | Langue qui brûle
155 Aphtes | Ulcère dans la bouche_Plaie dans la bouche
156 Bouton de fièvre | Feu sauvage_Bouton de fièvre_Herpès labial_Bouton sur la lèvre
157 Lèvres gercées | Lèvres sèches
158 Lèvres gonflées | Lèvre enflée
159 Langue gonflée | Langue enflée
160 Mauvaise haleine | Puer de la bouche
161 Mal de dents | Mal aux dents_Rage de dents_Mal à une dent_Maux de dents_Douleur dentaire_Dent qui fait mal
162 Dents sensibles
163 Grincement des dents | Grincer des dents_Serrer les dents
164 Gencives qui saignent | Saignement des gencives
165 Gencives gonflées
166 Douleurs à la mâchoire | Mal à la mâchoire_Mâchoire qui craque
167 Gorge qui gratte | Gorge qui pique
168 Difficultés à avaler | Du mal à avaler_Mal quand j’avale
169 Boule dans la gorge | Nœud dans la gorge_Gorge serrée_Quelque chose de coincé dans la gorge
170 Besoin fréquent de se racler la gorge | Chat dans la gorge
171 Voix enrouée | Voix cassée_Enroué_Chat dans la gorge
172 Perte de la voix | Plus de voix_Aphone_Extinction de voix
173 Amygdales gonflées | Amygdales enflées_Angine
174 Toux sèche | Toux qui gratte
175 Toux grasse | Toux avec glaires_Crachats
176 Toux la nuit
177 Crachats de sang | Cracher du sang_Tousser du sang
178 Respiration sifflante | Je siffle en respirant_Sifflements_Asthme
179 Poitrine serrée | Poids sur la poitrine_Pression dans la poitrine_Oppression_Oppressé
180 Essoufflement à l’effort | Essoufflé dans les escaliers
181 Essoufflement en position couchée | J’étouffe couché
182 Respiration rapide | Respirer vite_Hyperventilation
183 Douleur en respirant | Mal en respirant_Mal quand je respire
184 Douleurs aux côtes | Mal aux côtes_Point de côté
185 Hoquet
186 Palpitations | Cœur qui bat fort_Cœur qui palpite
187 Cœur qui s’emballe | Cœur qui bat vite_Tachycardie_Cœur rapide
188 Cœur qui saute des battements | Cœur qui a des ratés_Extrasystoles
189 Battements irréguliers | Cœur irrégulier_Arythmie
190 Battements lents | Pouls lent_Cœur lent
191 Mains froides | Mains gelées_Mains glacées
192 Pieds froids | Pieds gelés_Pieds glacés
193 Doigts qui deviennent blancs | Doigts blancs
194 Mains gonflées | Mains enflées_Doigts gonflés
195 Jambes gonflées | Jambes enflées_Rétention d’eau
196 Chevilles gonflées | Chevilles enflées
197 Pieds gonflés | Pieds enflés
198 Jambes lourdes | Jambes fatiguées
199 Varices | Veines gonflées
200 Mal à l’estomac | Mal d’estomac_Crampes d’estomac_Maux d’estomac_Gastrite
201 Douleur en haut du ventre | Mal en haut du ventre
202 Douleur dans le bas-ventre | Mal au bas-ventre_Mal en bas du ventre
203 Crampes au ventre | Coliques_Spasmes au ventre_Crampes d’estomac
204 Gaz | Pets_Péter_Flatulences_Ventre qui gargouille
205 Rots | Roter_Renvois
206 Remontées acides | Reflux_Acidité_Acide dans la gorge
207 Digestion difficile | Indigestion_Du mal à digérer_Crise de foie
208 Ventre trop plein | Trop mangé_Estomac lourd
209 Satiété rapide | Vite rassasié
210 Vomissements de sang | Vomir du sang
211 Mal des transports | Mal de mer_Mal en voiture_Malade en voiture
212 Nausées de grossesse | Nausées du matin
213 Appétit augmenté | Toujours faim_Faim tout le temps_J’ai faim
214 Fringales | Envie de sucré_Grignoter_Grignotage
215 Crises de boulimie | Trop manger_Se goinfrer
216 Besoin urgent d’aller à la selle | Courir aux toilettes_Caca pressant
217 Douleur en allant à la selle | Mal en faisant caca_Mal en allant aux toilettes
218 Efforts pour aller à la selle | Forcer aux toilettes
219 Impression d’évacuation incomplète
220 Fuites de selles | Caca dans la culotte_Incontinence fécale
221 Selles molles | Caca mou
222 Selles dures | Caca dur
223 Selles grasses
224 Selles pâles | Selles blanches_Caca blanc
225 Selles noires | Caca noir
226 Glaires dans les selles
227 Sang dans les selles | Sang dans le caca_Sang en m’essuyant_Saignement anal
228 Hémorroïdes
229 Démangeaisons de l’anus | Anus qui gratte_Fesses qui grattent
230 Douleur à l’anus | Mal à l’anus_Mal aux fesses
231 Besoin fréquent d’uriner | Pipi souvent_Toujours envie de faire pipi_Envie de pipi tout le temps
232 Besoin d’uriner la nuit | Pipi la nuit_Je me lève la nuit pour faire pipi
233 Envie soudaine d’uriner | Pipi pressant_Du mal à me retenir
234 Brûlure en urinant | Ça brûle quand je fais pipi_Mal en faisant pipi_Cystite_Infection urinaire_Brûlures urinaires
235 Difficultés à uriner | Du mal à faire pipi_J’arrive pas à faire pipi
236 Fuites urinaires | Fuites de pipi_Incontinence_Pipi dans la culotte
237 Pipi au lit | Mouiller le lit
238 Urines foncées | Pipi foncé_Pipi orange
239 Urines troubles | Pipi trouble
240 Urines mousseuses | Pipi qui mousse
241 Sang dans les urines | Sang dans le pipi_Pipi rouge_Pisser du sang
242 Douleur à la vessie | Mal à la vessie_Cystite
243 Douleur au flanc | Mal sur le côté_Douleur aux reins_Colique néphrétique
244 Règles douloureuses | Mal aux règles_Douleurs de règles_Crampes menstruelles_Menstruations douloureuses
245 Règles abondantes | Grosses règles_Menstruations abondantes
246 Règles irrégulières | Cycle irrégulier_Menstruations irrégulières
247 Absence de règles | Retard de règles_Pas de règles_Règles en retard_Menstruations en retard
248 Pertes de sang entre les règles | Spotting_Saignements entre les règles
249 Douleur d’ovulation | Mal aux ovaires
250 Douleurs au bassin | Mal au bassin
251 Seins sensibles | Mal aux seins_Seins douloureux_Seins gonflés_Mal aux tétons
252 Boule dans le sein | Bosse dans le sein_Grosseur au sein
253 Sécheresse vaginale | Vagin sec
254 Démangeaisons vaginales | Vagin qui gratte_Démangeaisons intimes_Mycose
255 Pertes vaginales | Pertes blanches_Pertes
256 Contractions
257 Douleur pendant les rapports | Mal pendant l’amour_Mal pendant le sexe
258 Peu de désir sexuel | Pas de libido_Plus envie de faire l’amour
259 Troubles de l’érection | Impuissance_Panne sexuelle
260 Douleur aux testicules | Mal aux testicules_Mal aux couilles
261 Douleur à la nuque | Mal au cou_Mal à la nuque_Cervicales_Cou
262 Nuque raide | Torticolis_Cou bloqué_Cou raide
263 Douleur à l’épaule | Mal à l’épaule_Mal aux épaules
264 Douleur au bras | Mal au bras
265 Douleur au coude | Mal au coude_Tennis elbow
266 Douleur au poignet | Mal au poignet
267 Douleur à la main | Mal à la main_Mal aux mains_Mal aux doigts
268 Douleur en haut du dos | Mal en haut du dos_Mal entre les omoplates
269 Douleur en bas du dos | Mal aux reins_Lumbago_Tour de reins_Mal en bas du dos
270 Douleur au coccyx | Mal au coccyx
271 Douleur à la hanche | Mal à la hanche
272 Douleur à l’aine | Mal à l’aine
273 Douleur à la jambe | Mal aux jambes_Mal à la jambe
274 Douleur qui descend dans la jambe | Sciatique_Nerf sciatique
275 Douleur au genou | Mal au genou_Mal aux genoux
276 Douleur au mollet | Mal au mollet
277 Douleur à la cheville | Mal à la cheville_Entorse_Cheville foulée
278 Douleur au pied | Mal aux pieds_Mal au pied_Plante des pieds_Pieds douloureux
279 Douleur au talon | Mal au talon_Épine calcanéenne
280 Douleur aux orteils | Mal aux orteils_Mal au gros orteil
281 Pieds qui brûlent
282 Articulations raides | Raideur_Articulations qui craquent_Rouillé_Genoux qui craquent
283 Raideur le matin | Rouillé le matin_Raide au réveil
284 Articulations gonflées | Genou gonflé_Genou enflé
285 Mouvements limités | Du mal à bouger
286 Boiterie | Boiter
287 Douleurs aux os | Mal aux os
288 Crampes musculaires | Spasmes
289 Crampes aux jambes | Crampe au mollet_Crampe au pied_Crampes la nuit
290 Tensions musculaires | Muscles tendus_Contracture_Nœuds dans le dos
291 Muscles qui tressautent | Muscle qui saute
292 Faiblesse musculaire
293 Courbatures après l’effort | Courbatures après le sport
294 Douleur fantôme
295 Peau sèche
296 Peau crevassée | Crevasses_Gerçures
297 Peau qui pèle | Peau qui se détache
298 Rougeurs de la peau
299 Visage qui rougit soudain | Rougir_Joues rouges
300 Peau pâle | Teint pâle_Blême
301 Peau ou yeux jaunes | Jaunisse
302 Lèvres bleues
303 Acné | Boutons_Boutons sur le visage_Points noirs
304 Urticaire | Plaques qui grattent
305 Cloques | Ampoules_Ampoule au pied
306 Plaies ouvertes | Blessure_Bobo_Coupure
307 Boule sous la peau | Bosse_Grosseur_Kyste
308 Grain de beauté qui change
309 Bleus | Hématome
310 Piqûre d’insecte | Piqûre de moustique_Piqûre de guêpe_Piqûre d’abeille_Piqûre de bestiole
311 Coup de soleil | Brûlé par le soleil
312 Perte de cheveux | Cheveux qui tombent_Chute de cheveux
313 Cuir chevelu qui démange | Tête qui gratte
314 Pellicules
315 Ongles cassants | Ongles qui cassent
316 Réveils la nuit | Je me réveille la nuit_Sommeil coupé_Réveils nocturnes_Me réveiller la nuit
317 Réveil trop tôt | Je me réveille trop tôt
318 Sommeil agité | Mal dormi_Mauvaise nuit
319 Sommeil non réparateur | Fatigué au réveil_Mal dormi
320 Somnolence dans la journée | Coup de barre_Envie de dormir_Somnolent_Je m’endors dans la journée
321 Excès de sommeil | Trop dormir
322 Cauchemars | Mauvais rêves
323 Ronflements | Ronfler
324 Pauses respiratoires pendant le sommeil | Apnée
325 Jambes sans repos | Impatiences dans les jambes
326 Tristesse | Malheureux_Malheureuse_Chagrin_Pas heureux
327 Crises de larmes | Envie de pleurer_Pleurer_Je pleure tout le temps
328 Désespoir | Désespéré_Plus d’espoir
329 Sentiment de vide | Vide à l’intérieur
330 Solitude | Seul_Je me sens seul_Isolé
331 Sentiments de culpabilité | Coupable_Culpabiliser
332 Faible estime de soi | Pas confiance en moi_Je suis nul
333 Perte d’intérêt | Plus envie de rien_Plus goût à rien
334 Manque de motivation | Pas envie_Flemme_Pas motivé_Démotivé
335 Irritabilité | Énervé_À cran_Mauvaise humeur_Tanné_Irritable
336 Colère | Fâché_Furieux_Furieuse_Agressif_Agressive
337 Sautes d’humeur | Humeur changeante_Lunatique
338 Agitation | Bougeotte_Je ne tiens pas en place_Agité
339 Nervosité | Nerveux_Nerveuse_Trac
340 Sentiment d’être à bout | J’en peux plus_Débordé_Craquer_Burn-out
341 Inquiétude constante | Soucis_Je m’inquiète tout le temps_Ruminer
342 Pensées qui défilent | Cerveau qui ne s’arrête pas_Gamberger
343 Pensées envahissantes | Obsessions_Idées fixes
344 Gestes compulsifs | TOC_Tout vérifier
345 Crise de panique | Crise d’angoisse_Attaque de panique_Paniquer_Crise de tétanie
346 Anxiété sociale | Timidité_Peur des gens
347 Flash-back
348 Sentiment d’irréalité | Déconnecté_À côté de moi-même
349 Impulsivité | Impulsif_Impulsive
350 Hyperactivité | Hyperactif_Hyperactive
351 Euphorie inhabituelle | Surexcité_Phase maniaque
352 Hallucinations | Entendre des voix_J’entends des voix
353 Sentiment de persécution | Parano_Paranoïa
354 Pensées d’automutilation | Suicide_Scarification_Me faire du mal_Me couper les veines_Me taillader_Envie de me blesser
355 Pensées suicidaires | Suicide_Envie de mourir_Je veux mourir_Me tuer_Idées noires_Envie d’en finir_Envie de crever_Plus envie de vivre_Envie de disparaître_Idées de mort
356 Envie de nicotine | Envie de fumer_Envie de cigarette
357 Envie d’alcool | Envie de boire
358 Symptômes de sevrage | En manque
`;
