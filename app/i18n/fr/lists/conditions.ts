/** Every condition's name and description, with the same numbers and in the same groups as in English. */
export default `
Cœur et circulation
1 Hypertension artérielle | Le sang appuie trop fort sur les parois des artères. On le sent rarement, mais avec les années cela fatigue le cœur, le cerveau et les reins. | Tension_Tension élevée_Haute pression_Pression_HTA
2 Hypotension (tension basse) | La tension est plus basse que ce dont le corps a besoin. Cela peut donner des vertiges ou un malaise, souvent en se levant. | Basse pression_Chute de tension_Tension trop basse
3 Excès de cholestérol | Trop de cholestérol dans le sang. Il peut se déposer dans les artères et les rétrécir avec le temps. | Cholestérol élevé_Triglycérides
4 Maladie coronarienne | Les artères qui nourrissent le cœur sont rétrécies, et il manque d’oxygène à l’effort. Cela peut causer des douleurs dans la poitrine. | Problèmes de cœur_Artères bouchées_Stent_Pontage
5 Angine de poitrine | Douleur ou pression dans la poitrine quand le muscle du cœur reçoit trop peu de sang, souvent à l’effort ou en cas de stress. | Angor
6 Infarctus | Une artère bouchée prive de sang une partie du muscle du cœur. Médicaments, activité physique et soin des artères aident à se remettre. | Crise cardiaque_Attaque cardiaque_Infarctus du myocarde
7 Insuffisance cardiaque | Le cœur pompe moins fort que nécessaire. Cela peut causer fatigue, essoufflement et jambes gonflées. | Cœur fatigué_Cœur faible_Eau dans les poumons
8 Fibrillation auriculaire | Les oreillettes du cœur battent vite et de façon irrégulière, ce qui augmente le risque de caillot et d’AVC. | Fibrillation atriale
9 Trouble du rythme cardiaque (arythmie) | Le cœur bat trop vite, trop lentement ou irrégulièrement. Beaucoup de formes sont sans danger, d’autres se traitent. | Palpitations_Tachycardie_Cœur irrégulier
10 Maladie d’une valve du cœur | Une valve du cœur s’ouvre ou se ferme mal, et le cœur doit travailler davantage. | Souffle au cœur_Valve qui fuit
11 Cardiomyopathie | Le muscle du cœur est affaibli, distendu ou épaissi, et pompe moins bien. | Gros cœur
12 Malformation cardiaque de naissance | Une différence dans la structure du cœur, présente depuis la naissance.
13 Myocardite | Le muscle du cœur est enflammé, souvent après une infection virale. Le repos fait partie de la guérison.
14 Artérite des jambes | Des artères rétrécies apportent trop peu de sang aux jambes, ce qui peut faire mal en marchant. | Mauvaise circulation_AOMI
15 Phlébite (thrombose veineuse profonde) | Un caillot dans une veine profonde, le plus souvent de la jambe. Il cause gonflement et douleur et doit être traité rapidement. | Caillot dans la jambe_Caillot de sang
16 Embolie pulmonaire | Un caillot bouche une artère des poumons. Il faut un traitement urgent, souvent suivi d’anticoagulants. | Caillot dans le poumon_Caillot de sang
17 Varices | Des veines sous la peau, surtout aux jambes, sont élargies. Elles peuvent être lourdes ou douloureuses. | Varicosités
18 Insuffisance veineuse chronique | Les veines des jambes ramènent mal le sang vers le cœur. Les jambes gonflent et la peau change. | Jambes lourdes_Mauvaise circulation
19 Anévrisme de l’aorte | Une partie de la plus grande artère du corps s’est élargie. On la surveille ou on l’opère pour qu’elle ne se rompe pas.
20 Syndrome de Raynaud | Les doigts ou les orteils deviennent blancs, froids et engourdis au froid ou en cas de stress. | Doigts blancs_Engelures
21 Syndrome de tachycardie posturale (POTS) | Le cœur s’emballe en se levant, souvent avec des vertiges, de la fatigue et du mal à se concentrer.
22 Lymphœdème | Un liquide que les vaisseaux lymphatiques n’évacuent pas s’accumule et fait gonfler un bras ou une jambe.

Poumons et respiration
23 Asthme | Les bronches sont enflammées et se resserrent par moments. Cela provoque sifflements, toux et essoufflement. | Asthmatique
24 BPCO | Des lésions durables rétrécissent les bronches et rendent la respiration plus difficile. Arrêter de fumer, bouger et inhaler ses médicaments aide. | Poumon du fumeur_Bronchite du fumeur
25 Bronchite chronique | Les bronches restent enflammées et produisent beaucoup de glaires, avec une toux qui dure des mois.
26 Emphysème | Les minuscules alvéoles des poumons sont abîmées, et moins d’oxygène passe dans le sang.
27 Dilatation des bronches | Les bronches sont élargies et retiennent les glaires, ce qui entraîne des infections répétées.
28 Mucoviscidose | Une maladie héréditaire où un mucus épais touche les poumons et la digestion.
29 Fibrose pulmonaire | Des tissus cicatriciels raidissent les poumons et gênent la respiration, surtout à l’effort.
30 Hypertension pulmonaire | La pression dans les artères des poumons est trop élevée et fatigue le côté droit du cœur.
31 Sarcoïdose | De petits amas de cellules enflammées se forment dans le corps, le plus souvent dans les poumons et les ganglions.
32 Pneumonie | Une infection enflamme les alvéoles d’un poumon ou des deux, avec toux, fièvre et fatigue. | Infection des poumons_Infection pulmonaire
33 Bronchite aiguë | Les bronches sont enflammées pour peu de temps, le plus souvent à cause d’un virus. La toux peut durer des semaines. | Rhume sur les bronches

Digestion
34 Syndrome de l’intestin irritable | Mal au ventre, ballonnements et transit perturbé, sans lésion visible de l’intestin. L’alimentation et le stress jouent souvent un rôle. | Côlon irritable_Colopathie
35 Maladie de Crohn | Une inflammation durable qui peut toucher toutes les parties du tube digestif et évolue par poussées. | MICI
36 Rectocolite hémorragique | Une inflammation durable de la paroi du gros intestin, avec des poussées de diarrhée, souvent avec du sang. | MICI
37 Colite microscopique | Une inflammation du gros intestin, visible seulement au microscope, qui provoque une diarrhée liquide.
38 Maladie cœliaque | Le système immunitaire réagit au gluten et abîme l’intestin grêle. Sans gluten, il guérit. | Intolérance au gluten_Allergie au gluten
39 Reflux gastro-œsophagien (RGO) | L’acide de l’estomac remonte souvent dans l’œsophage et provoque des brûlures ou des remontées acides. | Remontées acides_Brûlures d’estomac
40 Gastrite | La paroi de l’estomac est enflammée. Cela peut causer douleurs, nausées et impression de trop-plein. | Helicobacter
41 Ulcère de l’estomac | Une plaie dans la paroi de l’estomac ou du début de l’intestin, souvent due à une bactérie ou à des antidouleurs. | Ulcère gastrique_Helicobacter
42 Dyspepsie fonctionnelle | Mal à l’estomac, impression de trop-plein ou nausées qui reviennent sans cause visible. | Digestion difficile_Indigestion
43 Gastroparésie | L’estomac se vide trop lentement, avec des nausées, des vomissements et une satiété rapide.
44 Intolérance au lactose | Le corps digère mal le sucre du lait. Les produits laitiers provoquent gaz, crampes ou diarrhée. | Intolérance au lait
45 Intolérance au fructose | L’intestin absorbe trop peu de sucre des fruits, ce qui provoque ballonnements et diarrhée.
46 Intolérance à l’histamine | Le corps élimine trop lentement l’histamine des aliments, avec des rougeurs, des maux de tête ou des troubles digestifs.
47 Sensibilité au gluten non cœliaque | Le gluten provoque des troubles du ventre ou de tout le corps, sans maladie cœliaque ni allergie au blé. | Intolérance au gluten
48 Prolifération bactérienne de l’intestin grêle (SIBO) | Trop de bactéries vivent dans l’intestin grêle et provoquent gaz, ballonnements et diarrhée.
49 Constipation chronique | Depuis des mois, les selles sont rares, dures ou difficiles. | Constipé
50 Diverticulose et diverticulite | De petites poches dans la paroi du gros intestin causent des troubles ou s’enflamment. | Diverticules
51 Hémorroïdes | Des vaisseaux gonflés autour de l’anus, qui peuvent démanger, faire mal ou saigner.
52 Fissure anale | Une petite déchirure de la peau de l’anus, douloureuse quand on va à la selle.
53 Calculs biliaires | De petits cailloux dans la vésicule biliaire. S’ils bloquent le passage, le haut du ventre peut faire très mal. | Vésicule biliaire_Pierres à la vésicule
54 Foie gras (stéatose hépatique) | Le foie stocke trop de graisse. Bouger plus, perdre du poids et boire moins d’alcool peuvent inverser les choses.
55 Hépatite B | Un virus enflamme le foie. Certaines personnes le portent toute leur vie et ont besoin de contrôles réguliers.
56 Hépatite C | Un virus enflamme le foie, souvent sans signe pendant des années. Aujourd’hui, on en guérit presque toujours.
57 Hépatite auto-immune | Le système immunitaire attaque le foie. Des médicaments qui le calment protègent le foie.
58 Cirrhose du foie | Des tissus cicatriciels ont remplacé une partie saine du foie, qui travaille moins bien. | Maladie du foie
59 Cholangite biliaire primitive | Les petits canaux biliaires du foie s’abîment lentement, souvent avec des démangeaisons et de la fatigue.
60 Pancréatite chronique | Le pancréas reste enflammé, ce qui cause des douleurs et une mauvaise digestion des graisses.
61 Hernie hiatale | Une partie de l’estomac remonte à travers le diaphragme, ce qui peut provoquer des brûlures d’estomac.
62 Hernie inguinale | Des tissus passent par un point faible de l’aine et forment une bosse souple. | Hernie à l’aine
63 Syndrome de l’intestin court | Une partie de l’intestin manque ou ne fonctionne pas, et le corps absorbe trop peu d’aliments et de liquide.
64 Vivre avec une stomie | L’intestin ou la vessie se vide dans une poche, par une ouverture dans le ventre. | Colostomie_Iléostomie_Poche

Diabète, hormones et métabolisme
65 Diabète de type 1 | Le corps ne produit presque plus d’insuline. Il faut en apporter chaque jour, selon les repas et l’activité. | Diabète insulinodépendant
66 Diabète de type 2 | Le corps réagit moins à l’insuline et la glycémie monte. Alimentation, activité et médicaments la font baisser. | Diabète_Diabétique_Sucre_Trop de sucre
67 Prédiabète | La glycémie est plus haute que la normale, mais ce n’est pas encore un diabète. De petits changements réguliers peuvent l’éviter. | Résistance à l’insuline_Sucre un peu haut
68 Diabète gestationnel | Une glycémie élevée qui apparaît pendant la grossesse et disparaît en général après la naissance. | Diabète de grossesse
69 Hypoglycémie | La glycémie descend trop bas, avec des tremblements, des sueurs et de la confusion. Du sucre rapide aide tout de suite. | Hypo_Manque de sucre
70 Hypothyroïdie | La thyroïde produit trop peu d’hormones et le corps tourne au ralenti : fatigue, prise de poids, sensation de froid. | Thyroïde_Thyroïde lente_Problème de thyroïde
71 Hyperthyroïdie | La thyroïde produit trop d’hormones et le corps s’accélère : cœur qui s’emballe, perte de poids, agitation. | Thyroïde trop active
72 Thyroïdite de Hashimoto | Le système immunitaire attaque la thyroïde, qui finit par produire trop peu d’hormones.
73 Maladie de Basedow | Le système immunitaire pousse la thyroïde à produire trop d’hormones. Les yeux peuvent aussi être touchés.
74 Nodules de la thyroïde | Des boules dans la thyroïde. La plupart sont sans danger et simplement contrôlées de temps en temps. | Goitre
75 Surpoids et obésité | Plus de graisse que ce qui est bon pour la santé. Beaucoup de choses jouent un rôle, et même de petits changements aident. | Perdre du poids_Maigrir_Obèse_Trop gros_Régime
76 Syndrome métabolique | Hypertension, glycémie élevée, mauvaises graisses dans le sang et graisse du ventre s’ajoutent et fatiguent le cœur.
77 Goutte | Des cristaux d’acide urique s’accumulent dans une articulation et causent des crises soudaines, très douloureuses. | Acide urique
78 Insuffisance surrénale (maladie d’Addison) | Les glandes surrénales produisent trop peu de cortisol. Il faut le remplacer chaque jour.
79 Syndrome de Cushing | Le corps a trop de cortisol depuis trop longtemps, ce qui change le poids, la peau, la tension et l’humeur.
80 Hyperparathyroïdie | Trop d’hormone parathyroïdienne fait monter le calcium dans le sang et affaiblit les os.
81 Maladie de l’hypophyse | La glande qui commande beaucoup d’hormones du corps en produit trop ou trop peu.
82 Manque de testostérone | Le corps produit trop peu de testostérone, ce qui peut toucher l’énergie, l’humeur, les muscles et le désir.
83 Carence en vitamine D | Trop peu de vitamine D, dont les os et les muscles ont besoin pour rester solides. | Manque de vitamine D
84 Carence en vitamine B12 | Trop peu de vitamine B12, ce qui peut causer fatigue, fourmillements et anémie. | Manque de vitamine B12
85 Phénylcétonurie (PCU) | Le corps ne peut pas éliminer un élément des protéines. Un régime spécial protège le cerveau.

Cerveau et nerfs
86 Migraine | Des crises de mal de tête intense, souvent battant, avec des nausées et une gêne à la lumière ou au bruit. | Mal de tête
87 Migraine avec aura | Une migraine qui s’annonce par des lumières vacillantes, des fourmillements ou du mal à parler. | Migraine ophtalmique
88 Céphalée de tension | Une douleur sourde qui serre les deux côtés de la tête, comme un bandeau trop étroit. | Mal de tête_Maux de tête
89 Algie vasculaire de la face | Une douleur très forte autour d’un œil, par séries de courtes crises pendant des semaines. | Céphalée en grappe
90 Maux de tête par abus d’antidouleurs | Des antidouleurs pris trop de jours par mois entretiennent le mal de tête.
91 Épilepsie | Le cerveau a tendance à faire des crises. Chez la plupart des gens, les médicaments les empêchent. | Épileptique
92 Sclérose en plaques (SEP) | Le système immunitaire abîme la gaine des nerfs dans le cerveau et la moelle épinière, souvent par poussées.
93 Maladie de Parkinson | Certaines cellules du cerveau disparaissent, ce qui cause lenteur, raideur et souvent des tremblements.
94 Tremblement essentiel | Les mains, la tête ou la voix tremblent, surtout quand on s’en sert ou qu’on tient une position.
95 AVC (accident vasculaire cérébral) | Une partie du cerveau a été privée de sang. L’entraînement et la rééducation l’aident à réapprendre. | Attaque cérébrale_ACV_Hémiplégie
96 Mini-AVC (AIT) | Des signes d’AVC qui passent en peu de temps. C’est un avertissement qui demande des soins rapides.
97 Maladie d’Alzheimer | Des cellules du cerveau disparaissent avec les années. Cela touche d’abord la mémoire, puis la vie quotidienne. | Perte de mémoire
98 Démence | La mémoire, la pensée et les gestes du quotidien déclinent avec le temps. Les causes sont nombreuses. | Perte de mémoire
99 Trouble cognitif léger | La mémoire ou la pensée est plus faible que d’habitude à votre âge, mais le quotidien reste possible. | Perte de mémoire
100 Neuropathie | Des nerfs abîmés provoquent engourdissement, fourmillements, brûlures ou faiblesse, souvent dans les pieds. | Nerfs abîmés_Pieds engourdis
101 Neuropathie diabétique | Une glycémie élevée a abîmé des nerfs, le plus souvent dans les pieds. Les soins des pieds comptent chaque jour.
102 Sciatique | Un nerf comprimé ou irrité envoie une douleur du bas du dos vers la jambe. | Nerf sciatique_Nerf coincé
103 Syndrome du canal carpien | Un nerf est comprimé au poignet. La main fourmille ou s’engourdit, souvent la nuit.
104 Névralgie du trijumeau | Une douleur soudaine, en coup de poignard, au visage, déclenchée par le toucher, la mastication ou l’air froid.
105 Paralysie faciale de Bell | Un côté du visage devient faible d’un coup. Chez la plupart des gens, cela s’améliore en quelques semaines ou mois. | Paralysie du visage
106 Syndrome des jambes sans repos | Un besoin de bouger les jambes, surtout le soir, qui gêne le repos et le sommeil. | Impatiences dans les jambes
107 Sclérose latérale amyotrophique (SLA) | Les cellules nerveuses qui commandent les muscles disparaissent avec le temps, et les muscles s’affaiblissent. | Maladie de Charcot_Maladie de Lou Gehrig
108 Myasthénie | Les signaux des nerfs vers les muscles sont bloqués. Les muscles se fatiguent vite, souvent ceux des yeux d’abord.
109 Syndrome de Guillain-Barré | Le système immunitaire attaque les nerfs, souvent après une infection. La faiblesse vient vite et recule lentement.
110 Paralysie cérébrale | Une lésion précoce du cerveau touche les gestes et la posture toute la vie. La rééducation s’appuie sur ce qui est possible. | Infirmité motrice cérébrale (IMC)
111 Lésion de la moelle épinière | Une lésion de la moelle touche les mouvements, les sensations ou la vessie en dessous de la blessure. | Paraplégique_Tétraplégique
112 Commotion cérébrale | Un coup à la tête perturbe le cerveau pour un temps. D’abord du repos, puis une reprise pas à pas. | Coup à la tête
113 Traumatisme crânien | Une blessure grave du cerveau peut toucher longtemps les mouvements, la pensée et les émotions. | Coup à la tête
114 Syndrome de Gilles de la Tourette | Des gestes et des sons, appelés tics, surviennent sans le vouloir, vont et viennent.
115 Trouble neurologique fonctionnel | Le cerveau a du mal à envoyer et à recevoir des signaux, sans lésion visible. Les symptômes sont réels et se soignent.
116 Maladie de Huntington | Une maladie héréditaire qui change lentement les mouvements, la pensée et l’humeur.

Santé mentale
117 Dépression | Un moral bas, peu d’intérêt ou d’énergie pendant des semaines. C’est une maladie, pas une faiblesse, et elle se soigne. | Déprime_Dépressif_Dépressive_Pensées de suicide
118 Dépression saisonnière | Un moral bas qui revient chaque année à la même saison, surtout pendant les mois sombres. | Déprime de l’hiver
119 Trouble bipolaire | Des périodes d’humeur très haute et de grande énergie alternent avec des périodes de dépression. | Maniaco-dépressif_Maniaco-dépressive_Bipolarité
120 Trouble anxieux généralisé | Des inquiétudes sur beaucoup de choses, difficiles à arrêter et qui durent des mois. | Anxiété_Angoisse_Anxieuse
121 Trouble panique | Des vagues soudaines de forte peur, avec le cœur qui s’emballe ou des vertiges, et la peur de la suivante. | Crise de panique_Crise d’angoisse_Spasmophilie
122 Phobie sociale | Une forte peur du jugement des autres, qui rend les rencontres difficiles. | Timidité_Anxiété sociale
123 Phobie | Une forte peur d’une chose ou d’une situation, comme le vide, les piqûres ou l’avion. | Claustrophobie_Agoraphobie
124 Trouble obsessionnel compulsif (TOC) | Des pensées qui reviennent sans cesse et le besoin de répéter des gestes pour les calmer.
125 Trouble de stress post-traumatique (TSPT) | Après un événement terrible, souvenirs, cauchemars et tension reviennent sans cesse. | Traumatisme_PTSD
126 Trouble de l’adaptation | Un grand changement ou une perte pèse plus que prévu et gêne le quotidien pour un temps. | Divorce_Séparation_Rupture
127 Deuil | La douleur qui suit une perte. Elle n’a pas de calendrier, et du soutien peut la rendre plus légère à porter. | Perte d’un proche_Décès d’un proche
128 Burn-out | Un épuisement profond après un long stress, souvent au travail, avec de la distance et l’impression de n’arriver à rien. | Épuisement professionnel_Burn-out au travail_Surmenage_Épuisé
129 Stress chronique | Le corps et l’esprit sont sous tension depuis longtemps, ce qui touche le sommeil, l’humeur et la santé. | Stressé
130 TDAH | Rester attentif, tenir en place ou freiner ses impulsions est plus difficile que pour d’autres, depuis l’enfance. | Hyperactif_Hyperactivité_Trouble de l’attention_TDA_Hyperactive_Du mal à me concentrer
131 Autisme | Une autre façon de percevoir le monde, de communiquer et d’être avec les autres, présente très tôt. | Autiste_Asperger_TSA_Spectre autistique
132 Anorexie mentale | Une forte peur de grossir conduit à manger trop peu. Une aide précoce facilite la guérison. | Trouble alimentaire_Anorexique
133 Boulimie | Des crises où l’on mange beaucoup, suivies de tentatives pour compenser, comme vomir ou jeûner. | Trouble alimentaire_Boulimique
134 Hyperphagie boulimique | Des crises régulières où l’on mange beaucoup en perdant le contrôle, souvent suivies de honte. | Trouble alimentaire_Trop manger_Manger trop
135 Trouble de la personnalité borderline | Les émotions sont très fortes et changent vite, ce qui rend instables les relations et l’image de soi.
136 Schizophrénie | Par moments, il est difficile de savoir ce qui est réel, par exemple en entendant des voix. Un traitement aide à retrouver pied.
137 Trouble schizo-affectif | Des signes de schizophrénie s’ajoutent à des périodes de dépression ou d’humeur très haute.
138 Dépression post-partum | Moral bas, épuisement et inquiétudes dans les mois qui suivent une naissance. C’est fréquent et cela se soigne. | Baby blues_Déprime après l’accouchement
139 Trouble dissociatif | Les émotions, les souvenirs ou la conscience de soi se séparent, souvent après un événement terrible.
140 Trouble à symptomatologie somatique | Des symptômes physiques inquiètent beaucoup et prennent une grande place dans le quotidien.

Habitudes et addictions
141 Dépendance à l’alcool | Il est devenu difficile de contrôler sa consommation. Arrêter est plus sûr avec une aide médicale. | Alcoolique_Alcoolisme_Arrêter de boire_Boire trop
142 Dépendance à la nicotine | Le corps s’est habitué à la nicotine. Arrêter est utile à tout âge, et la plupart des gens s’y reprennent à plusieurs fois. | Tabac_Fumer_Arrêter de fumer_Cigarette_Vapoter_Tabagisme
143 Dépendance à une drogue | Il est devenu difficile de contrôler sa consommation. Du soutien et un traitement permettent d’en sortir. | Toxicomanie_Cannabis_Cocaïne
144 Dépendance aux antidouleurs | Il est devenu difficile de se passer d’antidouleurs puissants. Les médecins aident à les réduire pas à pas. | Accro aux antidouleurs
145 Addiction aux jeux d’argent | L’envie de jouer est difficile à combattre, malgré les dégâts. | Accro aux jeux_Paris sportifs

Sommeil
146 Insomnie | Du mal à s’endormir ou à rester endormi au moins trois nuits par semaine, avec des journées fatiguées. | Du mal à dormir_J’arrive pas à dormir_Mal dormir_Troubles du sommeil
147 Apnée du sommeil | La respiration s’arrête encore et encore pendant le sommeil. Cela fatigue et use le cœur. | Ronfler_Ronflements_CPAP_Machine pour l’apnée
148 Narcolepsie | Une forte somnolence et des accès de sommeil soudains pendant la journée.
149 Retard de phase du sommeil | L’horloge interne est en retard. S’endormir et se lever aux heures habituelles est difficile.
150 Trouble du sommeil lié au travail posté | Des horaires changeants ou de nuit perturbent l’horloge interne, et avec elle le sommeil et l’attention. | Travail de nuit

Os, articulations et muscles
151 Arthrose | Le cartilage d’une articulation s’use, ce qui cause douleur et raideur. Le mouvement entretient l’articulation. | Articulations usées_Genou usé_Rhumatismes_Rhumatisme_Mal au genou_Mal à la hanche
152 Polyarthrite rhumatoïde | Une forme de rhumatisme : le système immunitaire enflamme les articulations, avec gonflement, douleur et raideur le matin. | Arthrite rhumatoïde_Rhumatismes_Arthrite
153 Rhumatisme psoriasique | Une inflammation des articulations et des tendons qui accompagne le psoriasis.
154 Spondylarthrite ankylosante | Une inflammation de la colonne vertébrale qui cause mal de dos et raideur, et que le mouvement soulage. | Spondylite
155 Arthrite juvénile | Une inflammation des articulations qui commence dans l’enfance.
156 Fibromyalgie | Des douleurs dans tout le corps, avec de la fatigue et un mauvais sommeil. Bouger doucement et régulièrement aide souvent.
157 Pseudopolyarthrite rhizomélique | Douleur et raideur des épaules et des hanches, surtout après 50 ans.
158 Ostéoporose | Les os ont perdu de leur solidité et cassent plus facilement. Exercice, calcium et médicaments les protègent. | Os fragiles_Ostéopénie
159 Mal de dos chronique | Un mal de dos qui dure depuis plus de trois mois. Rester actif aide en général plus que le repos. | Mal au dos_Lumbago_Lombalgie_Mal aux reins
160 Douleurs chroniques de la nuque | Un mal à la nuque qui dure depuis plus de trois mois, souvent avec des muscles tendus. | Mal au cou_Mal à la nuque_Torticolis_Cervicales
161 Hernie discale | Un disque de la colonne dépasse et peut appuyer sur un nerf. Le plus souvent, cela s’améliore sans opération. | Nerf coincé_Disque déplacé
162 Canal lombaire étroit | Le canal de la colonne est rétréci. Les jambes peuvent être lourdes ou faire mal en marchant.
163 Scoliose | La colonne est courbée sur le côté. Selon la courbure, des exercices, un corset ou une opération peuvent aider. | Dos tordu
164 Épaule gelée (capsulite) | L’épaule devient douloureuse et raide, puis se libère en général en quelques mois ou années. | Épaule bloquée_Périarthrite
165 Lésion de la coiffe des rotateurs | Un tendon de l’épaule est irrité ou déchiré, ce qui fait mal en levant le bras. | Mal à l’épaule
166 Tennis elbow (épicondylite) | Un tendon trop sollicité fait mal sur le côté extérieur du coude. | Mal au coude
167 Tendinite | Un tendon est irrité, le plus souvent par excès d’usage, et fait mal en bougeant. | Tendon d’Achille
168 Bursite | Un petit coussinet près d’une articulation est enflammé et douloureux.
169 Fasciite plantaire | La bande de tissu sous le pied est irritée, et les premiers pas du matin font mal. | Épine calcanéenne_Mal au talon
170 Hallux valgus (oignon) | Le gros orteil penche vers les autres et une bosse se forme à sa base.
171 Trouble de l’articulation de la mâchoire | L’articulation de la mâchoire ou ses muscles font mal, craquent ou sont tendus. | Mal à la mâchoire_Mâchoire qui craque
172 Syndrome douloureux régional complexe (SDRC) | Une douleur forte et durable dans un bras ou une jambe après une blessure, avec une peau changée et un gonflement.
173 Douleur chronique | Une douleur qui dure depuis plus de trois mois et qui est devenue une maladie en soi.
174 Dystrophie musculaire | Une maladie héréditaire où les muscles perdent lentement leur force.
175 Hypermobilité et syndrome d’Ehlers-Danlos | Les articulations plient plus que d’habitude. Elles peuvent être instables ou douloureuses, parfois avec une peau fragile. | Hyperlaxité_Hyperlaxe

Peau et cheveux
176 Eczéma atopique | Une peau sèche, enflammée, qui démange par poussées. Le soin quotidien de la peau est la base du traitement. | Dermatite atopique
177 Eczéma de contact | La peau réagit à ce qu’elle a touché, comme le nickel ou un parfum, par des plaques qui démangent. | Allergie au nickel_Allergie de la peau
178 Psoriasis | Les cellules de la peau poussent trop vite et forment des plaques rouges aux écailles argentées.
179 Acné | Des pores bouchés et enflammés donnent des boutons, surtout sur le visage, la poitrine et le dos. | Boutons
180 Rosacée | Des rougeurs durables, de petits vaisseaux visibles et parfois des boutons sur le visage. | Couperose_Visage rouge
181 Urticaire | Des plaques qui démangent, apparaissent et disparaissent en quelques heures. Souvent, on n’en trouve pas la cause.
182 Dermite séborrhéique | Une peau rouge, grasse, qui pèle sur le cuir chevelu et le visage. | Pellicules
183 Maladie de Verneuil | Des boules et des abcès douloureux sous la peau, surtout aux aisselles et à l’aine.
184 Vitiligo | Des zones de la peau perdent leur couleur. Ce n’est ni dangereux ni contagieux.
185 Pelade | Le système immunitaire attaque la racine des cheveux, qui tombent par plaques rondes. | Cheveux qui tombent par plaques_Plaques sans cheveux
186 Chute de cheveux héréditaire | Les cheveux s’éclaircissent avec les années selon un schéma typique, hérité. | Calvitie_Perte de cheveux_Chauve
187 Transpiration excessive | Le corps transpire plus que nécessaire pour se refroidir, souvent aux mains, aux pieds ou aux aisselles. | Transpirer trop
188 Mycose de la peau ou des ongles | Un champignon pousse sur la peau ou les ongles, par exemple entre les orteils. Le traitement demande de la patience. | Champignons_Pied d’athlète_Mycose des pieds
189 Plaie chronique | Une plaie qui n’est pas guérie après plusieurs semaines et demande des soins réguliers. | Ulcère à la jambe_Plaie qui ne guérit pas_Escarre
190 Lichen plan | De petits boutons violets qui démangent et peuvent aussi toucher la bouche.
191 Verrues | De petites excroissances rugueuses dues à un virus. Elles sont sans danger et partent souvent toutes seules.

Allergies et système immunitaire
192 Rhume des foins | Le pollen provoque éternuements, nez qui coule et yeux qui démangent. | Allergie au pollen_Allergie saisonnière_Fièvre des foins_Rhinite allergique
193 Allergie aux acariens | Les acariens de la poussière provoquent nez bouché, éternuements ou asthme, souvent la nuit et le matin. | Allergie à la poussière
194 Allergie aux animaux | Les poils, la peau ou la salive d’animaux provoquent éternuements, yeux qui démangent ou asthme. | Allergie aux chats_Allergie aux chiens_Allergie au chat
195 Allergie alimentaire | Le système immunitaire réagit à un aliment, de la bouche qui démange jusqu’à la réaction grave. | Allergie aux cacahuètes_Allergie aux arachides_Allergie aux noix_Allergie aux œufs_Allergie au lait
196 Allergie au venin d’insectes | Une piqûre d’abeille ou de guêpe peut provoquer une réaction grave. Gardez une trousse d’urgence dans votre sac. | Allergie aux guêpes_Allergie aux abeilles
197 Allergie à un médicament | Le système immunitaire réagit à un médicament, par exemple par une éruption. Dites-le à chaque médecin. | Allergie à la pénicilline
198 Lupus | Le système immunitaire attaque par poussées le corps lui-même, comme la peau, les articulations ou les reins.
199 Syndrome de Sjögren | Le système immunitaire attaque les glandes des larmes et de la salive. Les yeux et la bouche sont secs.
200 Sclérodermie | La peau, et parfois des organes internes, deviennent durs et tendus.
201 Vascularite | Des vaisseaux sanguins sont enflammés, ce qui peut toucher beaucoup de parties du corps.
202 Déficit immunitaire | Le système immunitaire est affaibli. Les infections sont plus fréquentes ou plus graves.
203 Syndrome d’activation des mastocytes (SAMA) | Certaines cellules immunitaires libèrent trop de substances et provoquent des symptômes proches d’une allergie.
204 Œsophagite à éosinophiles | Une inflammation allergique de l’œsophage, qui gêne pour avaler.
205 Syndrome de fatigue chronique (EM/SFC) | Un épuisement sévère qui s’aggrave après un effort et que le repos ne soulage pas. Bien doser son énergie est important.

Infections
206 Rhume | Un virus provoque nez qui coule, mal de gorge et toux. Cela passe tout seul, le plus souvent en dix jours. | Enrhumé
207 Grippe | Un virus provoque d’un coup fièvre, courbatures et toux. Se reposer et boire assez aident à se remettre.
208 COVID-19 | Une infection par le coronavirus, du simple rhume à la maladie grave. | Covid
209 COVID long | Des symptômes comme l’épuisement, l’essoufflement ou le brouillard mental, qui durent des mois après le COVID-19.
210 Gastro-entérite | Une courte infection de l’intestin avec vomissements et diarrhée. Le plus important est de boire assez. | Gastro_Intoxication alimentaire_Grippe intestinale_Tourista_Norovirus
211 Zona | Le virus de la varicelle se réveille et provoque une éruption douloureuse d’un côté du corps.
212 Douleurs après un zona | Des douleurs nerveuses qui restent après la guérison du zona.
213 Mononucléose | Un virus provoque mal de gorge, ganglions gonflés et fatigue, parfois pendant des semaines. | Maladie du baiser
214 Maladie de Lyme | Des bactéries transmises par les tiques provoquent une rougeur qui s’étend et, sans traitement, des troubles des articulations ou des nerfs. | Piqûre de tique_Morsure de tique
215 VIH | Un virus qui affaiblit le système immunitaire. Avec un traitement quotidien, on vit longtemps. Tant que le virus reste indétectable, on ne le transmet pas lors des rapports sexuels. | Sida_Séropositif_Séropositive
216 Tuberculose | Des bactéries touchent surtout les poumons. Plusieurs mois de médicaments la guérissent.
217 Herpès génital | Un virus provoque des cloques qui peuvent revenir de temps en temps. Des médicaments raccourcissent les poussées.
218 Herpès labial | Un virus provoque de petites cloques sur les lèvres, qui reviennent souvent avec le stress ou le soleil. | Bouton de fièvre_Feu sauvage
219 Infection urinaire | Des bactéries enflamment la vessie ou les voies urinaires : brûlures et envies fréquentes d’uriner. | Cystite_Infection d’urine_Infection de la vessie_Pyélonéphrite
220 Infection sexuellement transmissible | Une infection transmise pendant les rapports, comme la chlamydia. La plupart se soignent bien. | MST_IST_Chlamydia_Gonorrhée

Reins et vessie
221 Maladie rénale chronique | Les reins filtrent le sang moins bien qu’ils ne devraient. Une bonne tension les protège. | Problèmes de reins
222 Insuffisance rénale et dialyse | Les reins ne nettoient plus assez le sang. Une machine ou la membrane du ventre prend le relais.
223 Calculs rénaux | Des cristaux durs se forment dans le rein et font très mal en se déplaçant. Boire plus aide à les éviter. | Pierres aux reins_Colique néphrétique
224 Polykystose rénale | Une maladie héréditaire où des kystes poussent dans les reins.
225 Syndrome néphrotique | Les reins perdent trop de protéines, ce qui provoque des gonflements et des urines mousseuses.
226 Vessie hyperactive | Une envie d’uriner soudaine et forte, souvent de nombreuses fois le jour et la nuit. | Envie de pipi tout le temps
227 Incontinence urinaire | De l’urine s’échappe sans qu’on le veuille. La rééducation du périnée et un traitement aident souvent. | Fuites urinaires_Fuites de pipi_Vessie faible
228 Cystite interstitielle | Des douleurs durables de la vessie et des envies fréquentes d’uriner, sans infection.
229 Infections urinaires à répétition | Des infections de la vessie qui reviennent plusieurs fois par an.

Santé des femmes
230 Endométriose | Un tissu semblable à la paroi de l’utérus pousse en dehors et fait mal, souvent pendant les règles.
231 Adénomyose | La paroi intérieure de l’utérus pousse dans le muscle, avec des règles abondantes et douloureuses.
232 Syndrome des ovaires polykystiques (SOPK) | Les hormones sont déséquilibrées, avec des règles irrégulières, de l’acné ou plus de poils.
233 Fibromes de l’utérus | Des grosseurs bénignes dans l’utérus, qui peuvent causer des règles abondantes ou une pression.
234 Syndrome prémenstruel (SPM) | Des troubles du corps et de l’humeur dans les jours qui précèdent les règles. | Mal avant les règles
235 Trouble dysphorique prémenstruel (TDPM) | Moral très bas, colère ou angoisse dans les jours qui précèdent les règles, puis tout s’apaise.
236 Règles douloureuses | Des crampes pendant les règles, assez fortes pour gêner dans la journée. | Mal aux règles_Douleurs de règles_Menstruations douloureuses
237 Ménopause | Les règles s’arrêtent et les hormones changent, souvent avec des bouffées de chaleur, un mauvais sommeil ou des sautes d’humeur. | Bouffées de chaleur_Préménopause_Périménopause
238 Grossesse | Pendant que vous êtes enceinte, notez comment vous vous sentez, vos examens et vos questions. | Enceinte_J’attends un bébé
239 Prééclampsie | Hypertension et protéines dans les urines pendant la grossesse. Il faut une surveillance étroite.
240 Nausées sévères de grossesse (hyperémèse) | De fortes nausées et des vomissements qui rendent difficile de manger et de boire pendant la grossesse.
241 Infertilité | Après un an d’essais, il n’y a pas de grossesse. Les causes peuvent venir de l’un ou de l’autre. | Essai bébé_FIV_PMA
242 Kyste de l’ovaire | Une poche remplie de liquide sur un ovaire. La plupart sont sans danger et partent toutes seules.
243 Descente d’organes | L’utérus, la vessie ou l’intestin est descendu et appuie sur le vagin. La rééducation du périnée peut aider. | Prolapsus
244 Mycose vaginale | Un champignon provoque démangeaisons et pertes. C’est fréquent et facile à traiter. | Candidose_Infection à levures
245 Vulvodynie | Une douleur ou brûlure durable à l’entrée du vagin, sans cause visible.

Santé des hommes
246 Hypertrophie de la prostate | La prostate a grossi sans cancer. Uriner devient plus lent ou plus fréquent. | Prostate_Grosse prostate_Adénome de la prostate
247 Prostatite | La prostate est enflammée, avec des douleurs dans le bassin ou en urinant.
248 Dysfonction érectile | Obtenir ou garder une érection est difficile. C’est fréquent, cela se soigne, et en parler à un médecin vaut la peine. | Impuissance_Troubles de l’érection
249 Infertilité masculine | Les spermatozoïdes sont peu nombreux ou peu mobiles, ce qui rend plus difficile d’avoir un enfant.

Yeux
250 Glaucome | Le nerf optique est abîmé, souvent par une pression trop forte dans l’œil. Des gouttes chaque jour protègent la vue.
251 Cataracte | Le cristallin devient trouble et la vue floue. Une courte opération la rétablit.
252 Dégénérescence maculaire (DMLA) | Le centre de la rétine est abîmé. Lire et reconnaître les visages devient plus difficile.
253 Rétinopathie diabétique | Une glycémie élevée a abîmé les vaisseaux de la rétine. Des contrôles réguliers protègent la vue.
254 Sécheresse oculaire | Les yeux ont trop peu de larmes, ou elles sèchent trop vite. Ils brûlent ou piquent comme du sable. | Yeux secs
255 Myopie | On voit flou de loin et net de près. | Myope_Je vois mal de loin
256 Uvéite | La couche moyenne de l’œil est enflammée, avec douleur, rougeur et vue floue.
257 Blépharite | Le bord des paupières est enflammé, démange et forme des croûtes. Un soin quotidien des paupières aide.

Oreilles, nez et gorge
258 Acouphènes | Des sifflements ou bourdonnements dans les oreilles que personne d’autre n’entend. | Bourdonnements d’oreille_Oreilles qui sifflent
259 Perte d’audition | Les sons sont plus faibles ou moins nets. Des appareils auditifs redonnent accès aux conversations. | Sourd_Surdité_Malentendant_Sourde
260 Maladie de Menière | Des crises de vertige où tout tourne, avec des bourdonnements d’oreille et une baisse de l’audition.
261 Vertige positionnel (VPPB) | De courtes crises où tout tourne en bougeant la tête. Des manœuvres simples les arrêtent souvent. | Cristaux dans l’oreille_Vertiges
262 Sinusite chronique | Les sinus sont enflammés depuis plus de trois mois, avec un nez bouché et une pression. | Problèmes de sinus
263 Polypes du nez | Des grosseurs molles et bénignes dans le nez, qui le bouchent et affaiblissent l’odorat.
264 Otite moyenne | Des microbes enflamment l’espace derrière le tympan, avec mal d’oreille et fièvre, surtout chez les enfants. | Infection de l’oreille_Mal à l’oreille
265 Angine (amygdalite) | Les amygdales sont enflammées, avec mal de gorge, fièvre et douleur en avalant. | Angine_Amygdales_Mal de gorge_Streptocoque
266 Reflux silencieux | Le contenu de l’estomac remonte jusqu’à la gorge et provoque voix enrouée, toux ou raclements.

Bouche et dents
267 Parodontite | Les gencives et l’os autour des dents sont enflammés. Un nettoyage soigneux garde les dents solides. | Gencives qui saignent_Gingivite
268 Carie | L’acide produit par des bactéries a abîmé une dent. | Mal aux dents_Rage de dents_Dent cariée_Abcès dentaire_Trou dans une dent
269 Bruxisme | Les dents se serrent ou grincent, surtout la nuit, ce qui fatigue la mâchoire. | Grincer des dents_Serrer les dents
270 Syndrome de la bouche brûlante | La langue ou la bouche brûle sans cause visible.

Sang
271 Anémie par manque de fer | Le corps manque de fer pour fabriquer assez de globules rouges. Cela fatigue et rend pâle. | Carence en fer_Fer bas
272 Anémie | Le sang transporte trop peu d’oxygène, ce qui cause fatigue et essoufflement. | Anémique
273 Drépanocytose | Les globules rouges ont la forme d’une faucille et peuvent boucher de petits vaisseaux, ce qui fait mal.
274 Thalassémie | Une maladie héréditaire où le corps fabrique trop peu d’hémoglobine saine.
275 Hémophilie | Le sang coagule trop lentement, et les saignements durent plus longtemps.
276 Thrombophilie | Le sang coagule plus facilement qu’il ne devrait, ce qui augmente le risque de thrombose.
277 Manque de plaquettes (thrombopénie) | Le sang a trop peu de plaquettes. Les bleus et les saignements viennent plus facilement.
278 Excès de fer (hémochromatose) | Le corps stocke trop de fer, ce qui peut nuire au foie et à d’autres organes.

Cancer
279 Cancer du sein | Un cancer qui commence dans le sein. Découvert tôt, il se guérit très souvent.
280 Cancer de la prostate | Un cancer de la prostate. Beaucoup de formes grandissent lentement, et certaines sont seulement surveillées.
281 Cancer du poumon | Un cancer qui commence dans les poumons ou les bronches.
282 Cancer du côlon | Un cancer du gros intestin. Le dépistage le découvre tôt ou l’évite même. | Cancer de l’intestin_Cancer colorectal
283 Cancer de la peau | Un cancer de la peau autre que le mélanome. Il grandit lentement et peut presque toujours être retiré.
284 Mélanome | Un cancer des cellules pigmentaires de la peau. C’est pourquoi il faut faire examiner un grain de beauté qui change.
285 Cancer de la thyroïde | Un cancer de la thyroïde. La plupart des formes répondent très bien au traitement.
286 Cancer de la vessie | Un cancer de la paroi de la vessie, souvent remarqué d’abord par du sang dans les urines.
287 Cancer du rein | Un cancer qui commence dans un rein, souvent découvert par hasard.
288 Cancer du col de l’utérus | Un cancer du col de l’utérus. La vaccination et le dépistage en protègent.
289 Cancer de l’utérus | Un cancer de la paroi de l’utérus, souvent remarqué d’abord par un saignement inhabituel.
290 Cancer de l’ovaire | Un cancer qui commence dans les ovaires.
291 Cancer du testicule | Un cancer d’un testicule, le plus souvent chez des hommes jeunes. Il se guérit presque toujours.
292 Cancer du pancréas | Un cancer qui commence dans le pancréas.
293 Cancer de l’estomac | Un cancer qui commence dans la paroi de l’estomac.
294 Cancer du foie | Un cancer qui commence dans le foie.
295 Tumeur du cerveau | Une grosseur dans le cerveau, qui peut être bénigne ou maligne.
296 Cancer de la tête et du cou | Un cancer de la bouche, de la gorge ou du larynx.
297 Leucémie | Un cancer des cellules du sang, qui commence dans la moelle osseuse.
298 Lymphome | Un cancer qui commence dans le système lymphatique.
299 Myélome multiple | Un cancer de certains globules blancs dans la moelle osseuse.
300 La vie après un cancer | Le traitement est fini. Le suivi, le mouvement et le temps aident le corps et l’esprit à se remettre. | Rémission

Blessures et rétablissement
301 Rétablissement après une opération | Votre corps guérit après une opération. Surveillez la douleur, la plaie et vos médicaments. | Opération_Opéré_Césarienne_Dents de sagesse_Hystérectomie
302 Prothèse de hanche ou de genou | Une nouvelle articulation remplace celle qui est usée. Des exercices réguliers ramènent force et mobilité. | Opération du genou_Opération de la hanche
303 Greffe d’organe | Vous vivez avec un organe donné. Prendre vos médicaments à l’heure le protège.
304 Os cassé (fracture) | Un os est cassé. Pour guérir, il lui faut du temps, un maintien et, plus tard, du mouvement. | Bras cassé_Jambe cassée_Poignet cassé_Cheville cassée_Plâtre_Hanche cassée_Pied cassé_Côte cassée_Doigt cassé
305 Entorse ou élongation | Un ligament ou un muscle a été trop étiré ou s’est déchiré. | Foulure_Cheville foulée_Cheville tordue_Claquage_Muscle froissé
306 Coup du lapin | Le cou a subi une secousse, souvent dans un accident de voiture. Il fait mal ou reste raide.
307 Ligament déchiré | Un ligament, souvent du genou ou de la cheville, s’est déchiré. Il demande du repos, de la rééducation ou une opération. | Ligaments croisés
308 Brûlure | La chaleur, un produit chimique ou l’électricité ont blessé la peau.
309 Amputation | Une partie d’un bras ou d’une jambe manque. La rééducation, des aides et l’entraînement redonnent de l’autonomie.

Enfance et maladies génétiques
310 Trisomie 21 | Un chromosome en plus marque le développement et la santé dès la naissance. Des contrôles réguliers et du soutien aident. | Trisomique_Syndrome de Down
311 Déficience intellectuelle | Apprendre et faire les gestes du quotidien demande plus de temps et de soutien. | Handicap mental_Retard mental
312 Dyslexie | Lire et écrire sans fautes est difficile malgré une intelligence normale. | Dyslexique
313 Spina bifida | La colonne vertébrale ne s’est pas fermée entièrement avant la naissance. Cela peut toucher la marche et la vessie.
314 Syndrome de Marfan | Une maladie héréditaire du tissu conjonctif, qui peut toucher le cœur, les yeux et les articulations.
315 Syndrome de Turner | Chez une fille ou une femme, un chromosome X manque ou est modifié. Cela touche la croissance et les hormones.
316 Coliques du nourrisson | Un bébé en bonne santé pleure des heures, de nombreux jours. Cela passe tout seul en quelques mois.
`;
