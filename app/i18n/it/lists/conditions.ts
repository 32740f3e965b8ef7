export default `
Cuore e circolazione
1 Pressione alta (ipertensione) | Il sangue preme troppo forte sulle pareti delle arterie. Si sente di rado, ma negli anni affatica cuore, cervello e reni. | Pressione_Iperteso
2 Pressione bassa (ipotensione) | La pressione è più bassa di quanto serve al corpo, e può dare capogiri o svenimenti, spesso quando ci si alza. | Calo di pressione
3 Colesterolo alto | Troppo colesterolo nel sangue, che può depositarsi nelle arterie e restringerle con il tempo. | Trigliceridi alti_Grassi nel sangue
4 Malattia coronarica | Le arterie che nutrono il cuore sono ristrette, e sotto sforzo può arrivargli troppo poco ossigeno. Può causare dolore al petto. | Problemi di cuore_Arterie otturate_Stent_Bypass_Cardiopatico
5 Angina pectoris | Dolore o pressione al petto quando il muscolo del cuore riceve troppo poco sangue, spesso con sforzo o stress. | Angina
6 Infarto | Un’arteria chiusa toglie il sangue a una parte del muscolo del cuore. La ripresa unisce farmaci, movimento e cura delle arterie. | Attacco di cuore_Attacco cardiaco
7 Scompenso cardiaco | Il cuore pompa con meno forza di quanto serve al corpo. Può dare stanchezza, fiato corto e gambe gonfie. | Insufficienza cardiaca_Cuore debole_Acqua nei polmoni
8 Fibrillazione atriale | Gli atri del cuore battono veloci e fuori ritmo, e questo aumenta il rischio di coaguli e ictus.
9 Disturbo del ritmo cardiaco (aritmia) | Il cuore batte troppo veloce, troppo lento o in modo irregolare. Molte forme sono innocue, altre vanno curate. | Extrasistole_Tachicardia_Palpitazioni_Battito irregolare
10 Malattia delle valvole cardiache | Una valvola del cuore non si apre o non si chiude del tutto, e il cuore fa più fatica a muovere il sangue. | Soffio al cuore_Valvola che perde
11 Cardiomiopatia | Il muscolo del cuore è indebolito, dilatato o ispessito e pompa meno bene. | Cuore ingrossato
12 Cardiopatia congenita | Una differenza nella struttura del cuore presente dalla nascita.
13 Miocardite | Il muscolo del cuore è infiammato, spesso dopo un’infezione virale. Il riposo è una parte importante della guarigione.
14 Arteriopatia periferica | Arterie ristrette portano troppo poco sangue alle gambe, e camminare può far male. | Cattiva circolazione
15 Trombosi venosa profonda | Un coagulo in una vena profonda, di solito della gamba, che dà gonfiore e dolore e va curato in fretta. | Trombo_Flebite_Coagulo di sangue
16 Embolia polmonare | Un coagulo chiude un’arteria dei polmoni. Va curata con urgenza, spesso seguono farmaci anticoagulanti. | Trombo nel polmone
17 Vene varicose | Vene sotto la pelle, quasi sempre delle gambe, sono dilatate e possono dare pesantezza o dolore. | Varici_Capillari
18 Insufficienza venosa cronica | Le vene delle gambe non riportano bene il sangue al cuore, e ne vengono gonfiore e cambiamenti della pelle. | Cattiva circolazione_Gambe gonfie
19 Aneurisma dell’aorta | Un tratto dell’arteria principale del corpo si è dilatato, e viene controllato o riparato perché non si rompa.
20 Fenomeno di Raynaud | Le dita diventano bianche, fredde e insensibili con il freddo o lo stress. | Dita bianche_Geloni
21 Sindrome da tachicardia posturale (POTS) | Quando ci si alza il cuore corre, spesso con capogiri, stanchezza e difficoltà di concentrazione.
22 Linfedema | Il liquido che i vasi linfatici non riescono a drenare si raccoglie nei tessuti e gonfia un braccio o una gamba.

Polmoni e respiro
23 Asma | Le vie respiratorie sono infiammate e a volte si stringono, con respiro sibilante, tosse e fiato corto. | Asmatico
24 BPCO | Un danno duraturo restringe le vie respiratorie e rende più difficile respirare. Smettere di fumare, movimento e inalatori aiutano. | Polmone del fumatore
25 Bronchite cronica | Le vie respiratorie restano infiammate e producono molto muco, con una tosse che dura mesi.
26 Enfisema | I piccoli alveoli dei polmoni sono danneggiati, e meno ossigeno arriva al sangue.
27 Bronchiectasie | Le vie respiratorie sono dilatate e raccolgono muco, e ne vengono infezioni ripetute.
28 Fibrosi cistica | Una malattia ereditaria in cui un muco denso colpisce polmoni e digestione.
29 Fibrosi polmonare | Tessuto cicatriziale rende i polmoni rigidi e il respiro più difficile, soprattutto sotto sforzo.
30 Ipertensione polmonare | La pressione nelle arterie dei polmoni è troppo alta e affatica la parte destra del cuore.
31 Sarcoidosi | Piccoli gruppi di cellule infiammate si formano nel corpo, più spesso nei polmoni e nei linfonodi.
32 Polmonite | Un’infezione infiamma gli alveoli di uno o di entrambi i polmoni, con tosse, febbre e stanchezza. | Infezione ai polmoni_Infezione polmonare
33 Bronchite acuta | Le vie respiratorie sono infiammate per poco tempo, quasi sempre per un virus. La tosse può durare settimane. | Raffreddore di petto

Digestione
34 Sindrome dell’intestino irritabile (IBS) | Dolore alla pancia, gonfiore e cambiamenti dell’intestino senza danni visibili. Cibo e stress spesso influiscono. | Colon irritabile_Colite
35 Malattia di Crohn | Un’infiammazione duratura che può colpire ogni parte dell’intestino e va a fasi.
36 Colite ulcerosa | Un’infiammazione duratura della mucosa del colon, con fasi di diarrea, spesso con sangue.
37 Colite microscopica | Un’infiammazione del colon visibile solo al microscopio, che causa diarrea acquosa.
38 Celiachia | Il sistema immunitario reagisce al glutine e danneggia l’intestino tenue. Una dieta senza glutine lo fa guarire. | Celiaco_Intolleranza al glutine_Allergia al glutine_Celiaca
39 Malattia da reflusso (MRGE) | L’acido dello stomaco risale spesso nell’esofago e causa bruciore o rigurgiti acidi. | Reflusso_Reflusso gastroesofageo_Bruciore di stomaco
40 Gastrite | La mucosa dello stomaco è infiammata, e può dare dolore, nausea e senso di pienezza. | Helicobacter
41 Ulcera gastrica | Una ferita aperta nella mucosa dello stomaco o del duodeno, spesso causata da batteri o antidolorifici. | Ulcera allo stomaco_Helicobacter
42 Dispepsia funzionale | Dolore allo stomaco, pienezza o nausea che tornano senza una causa visibile. | Cattiva digestione
43 Gastroparesi | Lo stomaco si svuota troppo lentamente, con nausea, vomito e sazietà precoce.
44 Intolleranza al lattosio | Il corpo non digerisce del tutto lo zucchero del latte, e i latticini danno gas, crampi o diarrea. | Intolleranza al latte
45 Intolleranza al fruttosio | L’intestino assorbe troppo poco zucchero della frutta, e ne vengono gonfiore e diarrea.
46 Intolleranza all’istamina | Il corpo smaltisce troppo lentamente l’istamina del cibo, con disturbi come rossore, mal di testa o pancia in disordine.
47 Sensibilità al glutine non celiaca | Il glutine causa disturbi alla pancia o generali, anche se non ci sono né celiachia né allergia al grano. | Intolleranza al glutine
48 Sovracrescita batterica intestinale (SIBO) | Troppi batteri vivono nell’intestino tenue e causano gas, gonfiore e diarrea.
49 Stitichezza cronica | Da mesi le evacuazioni sono rare, dure o difficili. | Stitico_Stipsi
50 Malattia diverticolare | Piccole sacche nella parete del colon danno disturbi o si infiammano. | Diverticoli_Diverticolite
51 Emorroidi | Vasi gonfi intorno all’ano che possono prudere, far male o sanguinare.
52 Ragade anale | Un piccolo taglio nella pelle dell’ano che fa male quando si evacua.
53 Calcoli biliari | Grumi duri nella cistifellea che, se chiudono il passaggio, possono dare forti dolori nella parte alta della pancia. | Calcoli alla cistifellea_Cistifellea_Colecisti
54 Fegato grasso | Troppo grasso si accumula nel fegato. Più movimento, meno peso e meno alcol possono farlo regredire. | Steatosi
55 Epatite B | Un virus infiamma il fegato. Alcune persone lo portano per tutta la vita e hanno bisogno di controlli regolari.
56 Epatite C | Un virus infiamma il fegato, spesso per anni senza segni. Oggi si può quasi sempre guarire.
57 Epatite autoimmune | Il sistema immunitario attacca il fegato. I farmaci che lo calmano proteggono il fegato.
58 Cirrosi epatica | Tessuto cicatriziale ha preso il posto di quello sano, e il fegato lavora meno bene.
59 Colangite biliare primitiva | I piccoli dotti biliari del fegato si danneggiano lentamente, spesso con prurito e stanchezza.
60 Pancreatite cronica | Il pancreas resta infiammato, con dolore e difficoltà a digerire i grassi.
61 Ernia iatale | Una parte dello stomaco sale attraverso il diaframma, e può dare bruciore.
62 Ernia inguinale | Del tessuto spinge attraverso un punto debole dell’inguine e appare come un rigonfiamento morbido.
63 Sindrome dell’intestino corto | Una parte dell’intestino manca o non lavora, e il corpo assorbe troppo poco cibo e liquido.
64 Vivere con uno stoma | L’intestino o la vescica si svuota in una sacca attraverso un’apertura nella pancia. | Stomia_Sacchetto_Colostomia

Diabete, ormoni e metabolismo
65 Diabete di tipo 1 | Il corpo non produce quasi insulina: va data ogni giorno e adattata a cibo e attività.
66 Diabete di tipo 2 | Il corpo risponde meno all’insulina e la glicemia sale. Cibo, movimento e farmaci la abbassano. | Diabete_Diabetico_Zuccheri alti_Glicemia alta_Diabetica
67 Prediabete | La glicemia è più alta del normale, ma non è ancora diabete. Piccoli cambiamenti costanti possono invertire la rotta. | Insulino-resistenza_Glicemia un po’ alta
68 Diabete gestazionale | Glicemia alta che compare in gravidanza e di solito passa dopo il parto. | Diabete in gravidanza
69 Glicemia bassa (ipoglicemia) | Lo zucchero nel sangue scende troppo, con tremore, sudore e confusione. Lo zucchero a rapido assorbimento aiuta subito. | Calo di zuccheri_Cali di zucchero
70 Tiroide lenta (ipotiroidismo) | La tiroide produce troppo poco ormone e il corpo rallenta: stanchezza, aumento di peso, freddo. | Tiroide
71 Tiroide iperattiva (ipertiroidismo) | La tiroide produce troppo ormone e il corpo accelera: cuore che corre, perdita di peso, irrequietezza. | Tiroide veloce
72 Malattia di Hashimoto | Il sistema immunitario attacca la tiroide, che con il tempo produce troppo poco ormone.
73 Malattia di Basedow | Il sistema immunitario spinge la tiroide a produrre troppo ormone e può colpire anche gli occhi.
74 Noduli della tiroide | Noduli nella tiroide. Quasi tutti sono innocui e si controllano solo ogni tanto. | Gozzo
75 Sovrappeso e obesità | Più grasso corporeo di quanto faccia bene alla salute. Molte cose influiscono, e aiutano anche piccoli cambiamenti. | Dimagrire_Perdere peso_Obeso_Dieta
76 Sindrome metabolica | Pressione alta, glicemia alta, grassi del sangue fuori norma e grasso sulla pancia si presentano insieme e affaticano il cuore.
77 Gotta | Cristalli di acido urico si raccolgono in un’articolazione e causano attacchi improvvisi e molto dolorosi. | Acido urico alto
78 Insufficienza surrenalica (malattia di Addison) | Le ghiandole surrenali producono troppo poco cortisolo, che va sostituito ogni giorno.
79 Sindrome di Cushing | Il corpo ha troppo cortisolo per troppo tempo, e cambiano peso, pelle, pressione e umore.
80 Paratiroidi iperattive (iperparatiroidismo) | Troppo ormone paratiroideo alza il calcio nel sangue e indebolisce le ossa.
81 Disturbo dell’ipofisi | La ghiandola che guida molti ormoni del corpo ne produce troppo o troppo poco.
82 Testosterone basso | Il corpo produce troppo poco testosterone, e possono risentirne energia, umore, muscoli e desiderio.
83 Carenza di vitamina D | Troppo poca vitamina D, che serve a ossa e muscoli per restare forti. | Vitamina D bassa
84 Carenza di vitamina B12 | Troppo poca vitamina B12, che può dare stanchezza, formicolio e anemia. | Vitamina B12 bassa
85 Fenilchetonuria (PKU) | Il corpo non riesce a scomporre un elemento delle proteine. Una dieta speciale protegge il cervello.

Cervello e nervi
86 Emicrania | Attacchi di mal di testa forte, spesso pulsante, con nausea e sensibilità a luce o rumori. | Mal di testa
87 Emicrania con aura | Un’emicrania che si annuncia con luci tremolanti, formicolio o difficoltà a parlare. | Emicrania oftalmica
88 Cefalea tensiva | Un dolore sordo che preme su entrambi i lati della testa, come una fascia stretta. | Mal di testa
89 Cefalea a grappolo | Un dolore molto forte intorno a un occhio, che arriva in serie di brevi attacchi per settimane.
90 Cefalea da uso eccessivo di farmaci | Antidolorifici presi in troppi giorni del mese mantengono il mal di testa.
91 Epilessia | Il cervello tende ad avere crisi. In quasi tutte le persone i farmaci le prevengono. | Epilettico_Crisi epilettiche
92 Sclerosi multipla (SM) | Il sistema immunitario danneggia le guaine dei nervi nel cervello e nel midollo spinale, spesso a ricadute. | Sclerosi
93 Malattia di Parkinson | Si perdono certe cellule del cervello, con lentezza, rigidità e spesso tremore.
94 Tremore essenziale | Mani, testa o voce tremano, soprattutto quando si usano o si tengono in una posizione.
95 Ictus | Una parte del cervello è rimasta senza sangue. Esercizio e terapia aiutano il cervello a imparare di nuovo. | Ischemia cerebrale_Emorragia cerebrale_Emiplegia
96 Attacco ischemico transitorio (TIA) | Sintomi di ictus che passano in poco tempo. Sono un segnale d’allarme e richiedono cure rapide. | Mini ictus
97 Malattia di Alzheimer | Negli anni si perdono cellule del cervello, e ne risentono prima la memoria e poi la vita quotidiana.
98 Demenza | Memoria, pensiero e capacità quotidiane diminuiscono con il tempo. Le cause sono molte. | Perdita di memoria
99 Lieve deterioramento cognitivo | Memoria o pensiero sono più deboli del solito per l’età, ma la vita quotidiana funziona ancora. | Perdita di memoria
100 Neuropatia | Nervi danneggiati causano intorpidimento, formicolio, bruciore o debolezza, spesso ai piedi. | Piedi intorpiditi
101 Neuropatia diabetica | La glicemia alta ha danneggiato i nervi, più spesso dei piedi. Conta curare i piedi ogni giorno.
102 Sciatica | Un nervo schiacciato o irritato manda dolore dalla parte bassa della schiena lungo la gamba. | Nervo sciatico_Nervo infiammato
103 Sindrome del tunnel carpale | Un nervo è schiacciato al polso, e la mano formicola o si addormenta, spesso di notte.
104 Nevralgia del trigemino | Fitte improvvise al viso, scatenate dal tocco, dal masticare o dall’aria fredda.
105 Paralisi di Bell | Un lato del viso diventa debole all’improvviso. In quasi tutte le persone migliora in settimane o mesi. | Paralisi facciale
106 Sindrome delle gambe senza riposo | Un bisogno di muovere le gambe, soprattutto la sera, che rende difficile riposare e dormire.
107 Sclerosi laterale amiotrofica (SLA) | Le cellule nervose che guidano i muscoli si perdono con il tempo, e i muscoli si indeboliscono.
108 Miastenia grave | I segnali dai nervi ai muscoli sono bloccati, e i muscoli si stancano presto, spesso prima quelli degli occhi.
109 Sindrome di Guillain-Barré | Il sistema immunitario attacca i nervi, spesso dopo un’infezione. La debolezza arriva in fretta e migliora lentamente.
110 Paralisi cerebrale | Un danno precoce al cervello influisce per tutta la vita su movimento e postura. La terapia parte da ciò che è possibile.
111 Lesione del midollo spinale | Un danno al midollo spinale tocca movimento, sensibilità o controllo della vescica sotto la lesione. | Paraplegico
112 Commozione cerebrale | Un colpo alla testa disturba il cervello per un po’. Prima riposo, poi un ritorno graduale alle attività. | Botta in testa
113 Trauma cranico | Una lesione grave del cervello può toccare a lungo movimento, pensiero ed emozioni. | Botta in testa
114 Sindrome di Tourette | Movimenti e suoni, detti tic, avvengono senza volerlo, vanno e vengono.
115 Disturbo neurologico funzionale | Il cervello fa fatica a mandare e ricevere segnali, senza danni visibili. I sintomi sono reali e curabili.
116 Malattia di Huntington | Una malattia ereditaria che cambia lentamente movimento, pensiero e umore.

Salute mentale
117 Depressione | Per settimane umore basso e poco interesse o energia. È una malattia, non una debolezza, e si può curare. | Depresso_Giù di morale_Pensieri di suicidio
118 Disturbo affettivo stagionale | Umore basso che torna ogni anno nella stessa stagione, quasi sempre nei mesi bui. | Depressione invernale
119 Disturbo bipolare | Fasi di umore ed energia molto alti si alternano a fasi di depressione. | Maniaco-depressivo_Bipolarismo
120 Disturbo d’ansia generalizzata | Preoccupazione per molte cose, difficile da fermare, che dura mesi. | Ansia_Ansioso
121 Disturbo di panico | Ondate improvvise di forte paura, con cuore che corre o capogiri, e paura della prossima. | Attacchi di panico_Attacco di panico
122 Disturbo d’ansia sociale | Una forte paura del giudizio degli altri, che rende difficile incontrare persone. | Timidezza_Fobia sociale
123 Fobia | Una forte paura di una cosa o di una situazione, come l’altezza, gli aghi o il volo.
124 Disturbo ossessivo-compulsivo (DOC) | Pensieri che tornano di continuo e il bisogno di ripetere azioni per calmarli. | Ossessioni
125 Disturbo da stress post-traumatico (DPTS) | Dopo un’esperienza terribile tornano di continuo ricordi, incubi e tensione. | Trauma_PTSD
126 Disturbo dell’adattamento | Un grande cambiamento o una perdita pesa più del previsto e per un po’ tocca la vita quotidiana. | Divorzio_Separazione
127 Lutto | Il dolore che segue una perdita. Non ha un calendario, e un sostegno può renderlo più facile da portare. | Morte di una persona cara
128 Burnout | Profondo sfinimento dopo un lungo stress, spesso al lavoro, con distacco interiore e la sensazione di non concludere nulla. | Esaurimento_Esaurimento nervoso_Esaurito
129 Stress cronico | Corpo e mente sono sotto tensione da molto tempo, e ne risentono sonno, umore e salute. | Stressato
130 ADHD | Restare attenti, stare fermi o frenare gli impulsi è più difficile che per gli altri, fin dall’infanzia. | Iperattivo_Iperattività_Deficit di attenzione_Iperattiva_Non riesco a concentrarmi
131 Autismo | Un modo diverso di percepire, comunicare e stare in relazione con il mondo, presente fin da piccoli. | Autistico_Asperger_Spettro autistico
132 Anoressia nervosa | Una forte paura di aumentare di peso porta a mangiare troppo poco. Un aiuto precoce rende più facile guarire. | Disturbo alimentare_Anoressica
133 Bulimia nervosa | Alle abbuffate seguono tentativi di compensarle, come il vomito o il digiuno. | Disturbo alimentare_Bulimica
134 Disturbo da alimentazione incontrollata | Attacchi regolari in cui si mangia molto, con la sensazione di perdere il controllo, spesso seguiti da vergogna. | Disturbo alimentare_Abbuffate_Mangiare troppo
135 Disturbo borderline di personalità | Le emozioni sono molto forti e cambiano in fretta, e rendono instabili le relazioni e l’immagine di sé.
136 Schizofrenia | A volte è difficile distinguere che cosa è reale, per esempio quando si sentono voci. La cura aiuta a ritrovare terreno sotto i piedi.
137 Disturbo schizoaffettivo | Segni di schizofrenia si uniscono a fasi di depressione o di umore molto alto.
138 Depressione dopo il parto | Umore basso, sfinimento e preoccupazione nei mesi dopo un parto. È frequente e si può curare. | Baby blues_Depressione post parto
139 Disturbo dissociativo | Emozioni, ricordi o il senso di sé si scollegano, spesso dopo un’esperienza terribile.
140 Disturbo da sintomi somatici | Sintomi del corpo causano grande preoccupazione e occupano gran parte della vita quotidiana.

Abitudini e dipendenze
141 Dipendenza da alcol | Bere è diventato difficile da controllare. Smettere in sicurezza riesce meglio con l’aiuto di un medico. | Alcolista_Alcolismo_Smettere di bere_Bere troppo
142 Dipendenza da nicotina | Il corpo si è abituato alla nicotina. Smettere conviene a ogni età, e quasi tutti hanno bisogno di più tentativi. | Fumo_Sigarette_Smettere di fumare_Fumatore_Svapare
143 Dipendenza da droghe | L’uso di una droga è diventato difficile da controllare. Sostegno e cure rendono possibile uscirne. | Tossicodipendenza_Cocaina
144 Dipendenza da antidolorifici | È diventato difficile fare a meno di forti antidolorifici. I medici possono aiutare a ridurli passo dopo passo.
145 Dipendenza dal gioco | Il bisogno di giocare d’azzardo è difficile da frenare, nonostante il danno che fa. | Ludopatia_Gioco d’azzardo

Sonno
146 Insonnia | Difficoltà ad addormentarsi o a restare addormentati almeno tre notti a settimana, con giornate stanche. | Non riesco a dormire_Dormire male_Disturbi del sonno
147 Apnea del sonno | Nel sonno il respiro si ferma più volte, e ne vengono stanchezza e fatica per il cuore. | Apnee notturne_Russare_CPAP
148 Narcolessia | Forte sonnolenza e attacchi improvvisi di sonno durante il giorno.
149 Fase di sonno ritardata | L’orologio interno va in ritardo, ed è difficile addormentarsi e alzarsi alle ore abituali.
150 Disturbo del sonno da lavoro a turni | Turni che cambiano o di notte disturbano l’orologio interno, e con esso il sonno e l’attenzione. | Turni di notte

Ossa, articolazioni e muscoli
151 Artrosi | La cartilagine di un’articolazione si consuma, con dolore e rigidità. Il movimento la mantiene in funzione. | Ginocchio consumato_Cartilagine consumata_Male al ginocchio_Anca consumata
152 Artrite reumatoide | Una forma di reumatismo: il sistema immunitario infiamma le articolazioni, con gonfiore, dolore e rigidità al mattino. | Artrite_Reumatismi
153 Artrite psoriasica | Un’infiammazione di articolazioni e tendini che si presenta insieme alla psoriasi.
154 Spondilite anchilosante | Un’infiammazione della colonna che dà mal di schiena e rigidità e si allevia con il movimento.
155 Artrite giovanile | Un’infiammazione delle articolazioni che comincia nell’infanzia.
156 Fibromialgia | Dolore in tutto il corpo, con stanchezza e sonno scarso. Un movimento dolce e regolare spesso aiuta.
157 Polimialgia reumatica | Dolore e rigidità a spalle e anche, quasi sempre dopo i 50 anni.
158 Osteoporosi | Le ossa hanno perso forza e si rompono più facilmente. Movimento, calcio e farmaci le proteggono. | Ossa fragili_Osteopenia_Ossa deboli
159 Mal di schiena cronico | Mal di schiena che dura da più di tre mesi. Di solito muoversi aiuta più del riposo. | Lombalgia_Mal di reni_Colpo della strega
160 Dolore cronico al collo | Dolore al collo che dura da più di tre mesi, spesso con muscoli tesi. | Cervicale_Torcicollo_Male al collo
161 Ernia del disco | Un disco della colonna sporge e può premere su un nervo. Quasi sempre migliora senza operazione. | Ernia al disco_Nervo schiacciato_Protrusione_Discopatia
162 Stenosi spinale | Il canale della colonna è ristretto, e quando si cammina le gambe possono farsi pesanti o far male.
163 Scoliosi | La colonna curva di lato. Secondo la curva possono aiutare esercizi, un busto o un’operazione. | Schiena storta
164 Spalla congelata | La spalla diventa dolorosa e rigida e di solito si scioglie di nuovo in mesi o anni. | Spalla bloccata_Capsulite_Periartrite
165 Lesione della cuffia dei rotatori | Un tendine della spalla è irritato o rotto, e fa male alzare il braccio. | Male alla spalla
166 Gomito del tennista | Un tendine troppo sollecitato causa dolore all’esterno del gomito. | Male al gomito
167 Tendinite | Un tendine è irritato, quasi sempre per troppo uso, e fa male quando lo si muove. | Tendine infiammato_Tendine d’Achille
168 Borsite | Un piccolo cuscinetto vicino a un’articolazione è infiammato e dolente.
169 Fascite plantare | La fascia di tessuto sotto il piede è irritata, e i primi passi del mattino fanno male. | Spina calcaneare_Male al tallone
170 Alluce valgo | L’alluce piega verso le altre dita e alla sua base si forma una sporgenza. | Cipolla al piede
171 Disturbo temporo-mandibolare (DTM) | L’articolazione della mandibola o i suoi muscoli fanno male, scattano o sono tesi. | Mandibola che scrocchia
172 Sindrome dolorosa regionale complessa (CRPS) | Dolore forte e duraturo a un braccio o a una gamba dopo una lesione, con cambiamenti della pelle e gonfiore.
173 Dolore cronico | Un dolore che dura da più di tre mesi ed è diventato una malattia a sé.
174 Distrofia muscolare | Una malattia ereditaria in cui i muscoli perdono lentamente forza.
175 Ipermobilità e sindrome di Ehlers-Danlos | Le articolazioni si piegano più del solito e possono essere instabili o dolorose, a volte con pelle fragile. | Iperlassità

Pelle e capelli
176 Eczema (dermatite atopica) | Pelle secca, pruriginosa e infiammata, a fasi. La cura quotidiana della pelle è la base del trattamento. | Dermatite_Pelle che prude
177 Dermatite da contatto | La pelle reagisce a qualcosa che ha toccato, come nichel o profumo, con un’eruzione che prude. | Allergia al nichel
178 Psoriasi | Le cellule della pelle crescono troppo in fretta e formano chiazze rosse con squame argentee.
179 Acne | Pori chiusi e infiammati causano brufoli, quasi sempre su viso, petto e schiena. | Brufoli
180 Rosacea | Rossore duraturo, piccoli vasi visibili e a volte bollicine sul viso. | Couperose_Viso rosso
181 Orticaria | Pomfi che prudono e vanno e vengono in poche ore. Spesso non si trova una causa.
182 Dermatite seborroica | Pelle rossa, grassa e squamosa su cuoio capelluto e viso. | Forfora
183 Idrosadenite suppurativa | Noduli e ascessi dolorosi sotto la pelle, quasi sempre ad ascelle e inguine.
184 Vitiligine | Chiazze di pelle perdono il colore. Non è né pericolosa né contagiosa.
185 Alopecia areata | Il sistema immunitario attacca le radici dei capelli, che cadono a chiazze rotonde. | Chiazze senza capelli
186 Calvizie ereditaria | Negli anni i capelli si diradano secondo uno schema tipico ed ereditario. | Perdita di capelli_Pelato_Calvo
187 Sudorazione eccessiva (iperidrosi) | Si suda più di quanto serva al corpo per raffreddarsi, spesso su mani, piedi o ascelle. | Sudare troppo
188 Micosi della pelle o delle unghie | Un fungo cresce su pelle o unghie, per esempio tra le dita dei piedi. La cura richiede pazienza. | Fungo alle unghie_Funghi_Piede d’atleta
189 Ferita cronica | Una ferita che dopo varie settimane non è guarita e ha bisogno di cure regolari. | Piaga da decubito_Ulcera alla gamba
190 Lichen planus | Un’eruzione pruriginosa di piccole papule violacee, che può colpire anche la bocca.
191 Verruche | Piccole escrescenze ruvide causate da un virus. Sono innocue e spesso spariscono da sole. | Porri

Allergie e sistema immunitario
192 Raffreddore da fieno (rinite allergica) | Il polline causa starnuti, naso che cola e prurito agli occhi. | Allergia al polline_Allergia ai pollini_Allergia alle graminacee_Allergia stagionale
193 Allergia agli acari della polvere | Gli acari causano naso chiuso, starnuti o asma, spesso di notte e al mattino.
194 Allergia agli animali domestici | Pelo, scaglie di pelle o saliva degli animali causano starnuti, prurito agli occhi o asma. | Allergia al gatto_Allergia al cane_Allergia ai gatti
195 Allergia alimentare | Il sistema immunitario reagisce a un alimento, dal prurito in bocca fino a una reazione grave. | Allergia alle noci_Allergia alle arachidi_Allergia all’uovo_Allergia al latte
196 Allergia al veleno di insetti | Una puntura di ape o vespa può causare una reazione grave. Tieni in borsa il kit di emergenza. | Allergia alle vespe_Allergia alle api
197 Allergia ai farmaci | Il sistema immunitario reagisce a un farmaco, per esempio con un’eruzione. Dillo a ogni medico. | Allergia alla penicillina_Allergia agli antibiotici
198 Lupus | Il sistema immunitario attacca a fasi i tessuti del corpo, come pelle, articolazioni o reni.
199 Sindrome di Sjögren | Il sistema immunitario attacca le ghiandole di lacrime e saliva, e occhi e bocca sono secchi.
200 Sclerodermia | La pelle e a volte gli organi interni diventano duri e tesi.
201 Vasculite | I vasi sanguigni sono infiammati, e può riguardare molte parti del corpo.
202 Immunodeficienza | Il sistema immunitario è indebolito, e le infezioni sono più frequenti o più gravi.
203 Sindrome da attivazione mastocitaria (MCAS) | Certe cellule immunitarie liberano troppe sostanze e causano sintomi simili a un’allergia.
204 Esofagite eosinofila | Un’infiammazione allergica dell’esofago che rende difficile deglutire.
205 Sindrome da fatica cronica (ME/CFS) | Grave sfinimento che peggiora dopo uno sforzo e non passa con il riposo. È importante dosare le energie. | Stanchezza cronica

Infezioni
206 Raffreddore comune | Un virus causa naso che cola, mal di gola e tosse. Passa da solo, quasi sempre entro dieci giorni. | Raffreddato
207 Influenza | Un virus causa febbre improvvisa, dolori e tosse. Riposo e bere abbastanza aiutano a riprendersi.
208 COVID-19 | Un’infezione con il coronavirus, da un lieve raffreddore a una malattia grave. | Covid
209 Long COVID | Sintomi come sfinimento, fiato corto o mente annebbiata che restano per mesi dopo la COVID-19.
210 Influenza intestinale (gastroenterite) | Una breve infezione dell’intestino con vomito e diarrea. La cosa più importante è bere abbastanza. | Virus intestinale_Intossicazione alimentare_Norovirus
211 Fuoco di Sant’Antonio | Il virus della varicella si riattiva e causa un’eruzione dolorosa su un lato del corpo. | Herpes zoster
212 Nevralgia posterpetica | Dolore ai nervi che resta dopo che il fuoco di Sant’Antonio è guarito.
213 Mononucleosi | Un virus causa mal di gola, linfonodi gonfi e una stanchezza che può durare settimane. | Malattia del bacio
214 Malattia di Lyme | Batteri trasmessi dalle zecche causano un’eruzione che si allarga e, senza cure, problemi ad articolazioni o nervi. | Morso di zecca_Zecca
215 HIV | Un virus che indebolisce il sistema immunitario. Con farmaci ogni giorno si vive a lungo. Finché il virus non è rilevabile, non lo si trasmette con il sesso. | AIDS_Sieropositivo
216 Tubercolosi | Batteri che colpiscono quasi sempre i polmoni. Con vari mesi di farmaci si guarisce.
217 Herpes genitale | Un virus causa vescicole che possono tornare ogni tanto. I farmaci accorciano gli episodi.
218 Herpes labiale | Un virus causa piccole vescicole sulle labbra che tornano, spesso con stress o sole. | Febbre sulle labbra_Febbre del labbro
219 Infezione delle vie urinarie | Batteri infiammano la vescica o le vie urinarie, con bruciore e bisogno frequente di urinare. | Cistite_Infezione urinaria_Pielonefrite
220 Infezione sessualmente trasmessa | Un’infezione trasmessa con i rapporti sessuali, come la clamidia. Quasi tutte si curano bene. | Malattia venerea_Clamidia_Gonorrea

Reni e vescica
221 Malattia renale cronica | I reni filtrano il sangue meno bene del dovuto. Una buona pressione li protegge. | Insufficienza renale_Reni malati
222 Insufficienza renale e dialisi | I reni non puliscono più abbastanza il sangue, e lo fa una macchina o la membrana interna della pancia.
223 Calcoli renali | Cristalli duri si formano nel rene e causano forti dolori quando si muovono. Bere di più aiuta a prevenirli. | Calcoli ai reni_Colica renale
224 Rene policistico | Una malattia ereditaria in cui crescono cisti nei reni.
225 Sindrome nefrosica | I reni perdono troppe proteine, con gonfiore e urina schiumosa.
226 Vescica iperattiva | Un bisogno improvviso e forte di urinare, spesso molte volte al giorno e di notte.
227 Incontinenza urinaria | L’urina esce quando non vuoi. Esercizi per il pavimento pelvico e cure spesso aiutano. | Perdite di pipì_Vescica debole
228 Cistite interstiziale | Dolore duraturo alla vescica e bisogno frequente di urinare, senza infezione.
229 Cistiti ricorrenti | Infezioni della vescica che tornano più volte all’anno.

Salute delle donne
230 Endometriosi | Tessuto simile al rivestimento dell’utero cresce fuori e causa dolore, spesso durante le mestruazioni.
231 Adenomiosi | Il rivestimento dell’utero cresce nel suo muscolo, con mestruazioni abbondanti e dolorose.
232 Sindrome dell’ovaio policistico (PCOS) | Gli ormoni non sono in equilibrio, con mestruazioni irregolari, acne o più peli.
233 Fibromi uterini | Crescite benigne dell’utero che possono dare mestruazioni abbondanti o senso di pressione. | Fibroma_Mioma
234 Sindrome premestruale (SPM) | Sintomi del corpo e dell’umore nei giorni prima delle mestruazioni.
235 Disturbo disforico premestruale (PMDD) | Forte umore basso, rabbia o ansia nei giorni prima delle mestruazioni, che poi passano.
236 Mestruazioni dolorose | Crampi durante le mestruazioni, così forti da pesare sulla giornata. | Dolori mestruali_Mal di ciclo_Ciclo doloroso
237 Menopausa | Le mestruazioni finiscono e gli ormoni cambiano, spesso con vampate, sonno scarso o sbalzi d’umore. | Vampate_Premenopausa_Perimenopausa
238 Gravidanza | Mentre sei incinta, tieni traccia di come ti senti, dei controlli e delle tue domande. | Incinta_Aspetto un bambino
239 Preeclampsia | Pressione alta e proteine nelle urine in gravidanza: servono controlli stretti.
240 Forti nausee in gravidanza (iperemesi) | Forte nausea e vomito in gravidanza che rendono difficile mangiare e bere.
241 Infertilità | Dopo un anno di tentativi non è arrivata una gravidanza. Le cause possono essere di entrambi i partner. | Cercare un figlio_Fecondazione assistita
242 Cisti ovarica | Una sacca piena di liquido su un ovaio. Quasi sempre è innocua e sparisce da sola.
243 Prolasso degli organi pelvici | Utero, vescica o intestino sono scesi e premono sulla vagina. Esercizi per il pavimento pelvico possono aiutare. | Utero abbassato
244 Candida vaginale | Un fungo causa prurito e perdite. È frequente e facile da curare.
245 Vulvodinia | Dolore o bruciore duraturo intorno all’ingresso della vagina senza una causa visibile.

Salute degli uomini
246 Prostata ingrossata | Una crescita benigna della prostata che rende l’urinare più lento o più frequente. | Ipertrofia prostatica
247 Prostatite | La prostata è infiammata, con dolore al bacino o quando si urina.
248 Disfunzione erettile | È difficile avere o mantenere un’erezione. È frequente, curabile e vale la pena parlarne con un medico. | Impotenza_Problemi di erezione
249 Infertilità maschile | Gli spermatozoi sono pochi o si muovono poco, ed è più difficile avere un figlio.

Occhi
250 Glaucoma | Un danno al nervo ottico, spesso per la pressione alta nell’occhio. Gocce ogni giorno proteggono la vista.
251 Cataratta | Il cristallino dell’occhio si fa opaco e la vista si offusca. Una breve operazione la restituisce.
252 Degenerazione maculare | Il centro della retina è danneggiato, ed è più difficile leggere e riconoscere i volti. | Maculopatia
253 Retinopatia diabetica | La glicemia alta ha danneggiato i vasi della retina. Controlli regolari degli occhi proteggono la vista.
254 Sindrome dell’occhio secco | Gli occhi hanno poche lacrime o lacrime che si asciugano troppo in fretta, e bruciano o sembrano pieni di sabbia. | Occhi secchi
255 Miopia | Le cose lontane sono sfocate, quelle vicine nitide. | Miope
256 Uveite | Lo strato medio dell’occhio è infiammato, con dolore, rossore e vista offuscata.
257 Blefarite | I bordi delle palpebre sono infiammati, prudono e hanno croste. Aiuta curare le palpebre ogni giorno.

Orecchie, naso e gola
258 Acufene | Fischi, ronzii o sibili nelle orecchie che nessun altro sente. | Fischio nelle orecchie_Ronzio
259 Perdita dell’udito | I suoni sono più deboli o meno chiari. Gli apparecchi acustici riportano le conversazioni. | Sordo_Sordità
260 Malattia di Ménière | Attacchi di vertigini con fischio nell’orecchio e perdita dell’udito.
261 Vertigine posizionale (VPPB) | Brevi attacchi di vertigine quando muovi la testa. Semplici manovre spesso li fermano. | Cristalli nell’orecchio_Labirintite_Vertigini
262 Sinusite cronica | I seni nasali sono infiammati da più di tre mesi, con naso chiuso e pressione.
263 Polipi nasali | Crescite morbide e benigne nel naso, che lo chiudono e indeboliscono l’olfatto.
264 Otite media | Germi infiammano lo spazio dietro il timpano, con mal d’orecchi e febbre, quasi sempre nei bambini. | Mal d’orecchio
265 Tonsillite | Le tonsille sono infiammate, con mal di gola, febbre e dolore quando si deglutisce. | Placche in gola_Mal di gola_Tonsille_Angina tonsillare
266 Reflusso laringofaringeo | Il contenuto dello stomaco arriva in gola e causa raucedine, tosse o bisogno di schiarirsi la voce.

Bocca e denti
267 Malattia delle gengive (parodontite) | Le gengive e l’osso intorno ai denti sono infiammati. Una pulizia accurata tiene i denti saldi. | Gengivite_Piorrea_Gengive che sanguinano
268 Carie | L’acido prodotto dai batteri ha danneggiato un dente. | Mal di denti_Dente cariato_Ascesso dentale_Buco nel dente
269 Bruxismo | Si stringono o si digrignano i denti, quasi sempre di notte, e la mandibola si affatica. | Digrignare i denti
270 Sindrome della bocca urente | La lingua o la bocca brucia senza una causa visibile.

Sangue
271 Anemia da carenza di ferro | Al corpo manca il ferro per produrre abbastanza globuli rossi, con stanchezza e pallore. | Ferro basso_Carenza di ferro
272 Anemia | Il sangue porta troppo poco ossigeno, con stanchezza e fiato corto. | Anemico
273 Anemia falciforme | I globuli rossi hanno forma di falce e possono chiudere piccoli vasi, e questo fa male.
274 Talassemia | Una malattia ereditaria in cui il corpo produce troppo poca emoglobina sana. | Anemia mediterranea
275 Emofilia | Il sangue coagula troppo lentamente, e le perdite durano di più.
276 Disturbo della coagulazione (trombofilia) | Il sangue coagula più facilmente del dovuto, e aumenta il rischio di trombosi.
277 Piastrine basse (trombocitopenia) | Il sangue ha troppo poche piastrine, e vengono più facilmente lividi o sanguinamenti.
278 Eccesso di ferro (emocromatosi) | Il corpo accumula troppo ferro, che può danneggiare il fegato e altri organi.

Tumori
279 Tumore al seno | Un tumore maligno che comincia nel seno. Trovato presto, molto spesso si guarisce. | Cancro al seno
280 Tumore della prostata | Un tumore maligno della prostata. Molte forme crescono lentamente, e alcune si controllano soltanto. | Cancro alla prostata
281 Tumore del polmone | Un tumore maligno che comincia nei polmoni o nelle vie respiratorie. | Cancro ai polmoni
282 Tumore del colon | Un tumore maligno dell’intestino crasso. Lo screening lo trova presto o persino lo previene. | Cancro al colon_Tumore all’intestino
283 Tumore della pelle | Un tumore maligno della pelle diverso dal melanoma. Cresce lentamente e si può quasi sempre togliere. | Cancro alla pelle
284 Melanoma | Un tumore maligno delle cellule del pigmento della pelle: per questo i nei che cambiano vanno controllati.
285 Tumore della tiroide | Un tumore maligno della tiroide. Quasi tutte le forme rispondono molto bene alla cura. | Cancro alla tiroide
286 Tumore della vescica | Un tumore maligno del rivestimento della vescica, che spesso si nota per il sangue nelle urine. | Cancro alla vescica
287 Tumore del rene | Un tumore maligno che comincia in un rene, spesso trovato per caso. | Cancro al rene
288 Tumore del collo dell’utero | Un tumore maligno della parte bassa dell’utero. Vaccino e screening proteggono. | Cancro alla cervice
289 Tumore dell’utero | Un tumore maligno del rivestimento dell’utero, che spesso si nota per un sanguinamento insolito. | Cancro all’utero
290 Tumore dell’ovaio | Un tumore maligno che comincia nelle ovaie. | Cancro alle ovaie
291 Tumore del testicolo | Un tumore maligno di un testicolo, quasi sempre in uomini giovani. Si può quasi sempre guarire. | Cancro ai testicoli
292 Tumore del pancreas | Un tumore maligno che comincia nel pancreas. | Cancro al pancreas
293 Tumore dello stomaco | Un tumore maligno che comincia nella mucosa dello stomaco. | Cancro allo stomaco
294 Tumore del fegato | Un tumore maligno che comincia nel fegato. | Cancro al fegato
295 Tumore del cervello | Una crescita nel cervello, che può essere benigna o maligna. | Tumore al cervello
296 Tumore della testa e del collo | Un tumore maligno di bocca, gola o laringe.
297 Leucemia | Un tumore delle cellule del sangue che comincia nel midollo osseo.
298 Linfoma | Un tumore che comincia nel sistema linfatico.
299 Mieloma multiplo | Un tumore di certi globuli bianchi nel midollo osseo.
300 Vita dopo un tumore | La cura è finita. Controlli, movimento e tempo aiutano corpo e mente a riprendersi. | Guarito da un tumore

Lesioni e recupero
301 Recupero dopo un’operazione | Il tuo corpo guarisce dopo un’operazione. Tieni d’occhio il dolore, la ferita e i farmaci. | Operazione_Intervento_Cesareo_Denti del giudizio_Isterectomia
302 Protesi d’anca o di ginocchio | Una nuova articolazione sostituisce quella consumata. Esercizi regolari riportano forza e movimento. | Operazione al ginocchio
303 Trapianto di organo | Vivi con un organo donato. Prendere i farmaci all’ora giusta lo protegge.
304 Osso rotto (frattura) | Un osso è rotto e per guarire ha bisogno di tempo, sostegno e più tardi di movimento. | Gamba rotta_Braccio rotto_Polso rotto_Gesso_Anca rotta_Piede rotto_Costola rotta_Dito rotto
305 Distorsione o strappo | Un legamento o un muscolo è stato teso troppo o si è strappato. | Storta_Caviglia slogata_Slogatura_Stiramento_Polso slogato
306 Colpo di frusta | Il collo ha avuto uno scossone, spesso in un incidente d’auto, e fa male o è rigido.
307 Rottura di un legamento | Un legamento, spesso del ginocchio o della caviglia, si è rotto: servono riposo, allenamento o un’operazione. | Crociato rotto_Legamento strappato
308 Ustione | Calore, sostanze chimiche o elettricità hanno ferito la pelle. | Scottatura
309 Amputazione | Manca una parte di un braccio o di una gamba. Terapia, ausili ed esercizio aiutano a ritrovare autonomia.

Bambini e malattie genetiche
310 Sindrome di Down | Un cromosoma in più segna sviluppo e salute dalla nascita. Controlli regolari e sostegno aiutano. | Trisomia 21
311 Disabilità intellettiva | Imparare e svolgere i compiti quotidiani richiede più tempo e sostegno. | Ritardo mentale
312 Dislessia | Leggere e scrivere è difficile nonostante un’intelligenza normale. | Dislessico
313 Spina bifida | La colonna non si è chiusa del tutto prima della nascita, e possono risentirne il cammino e la vescica.
314 Sindrome di Marfan | Una malattia ereditaria del tessuto connettivo che può toccare cuore, occhi e articolazioni.
315 Sindrome di Turner | A una bambina o a una donna manca un cromosoma X, o è cambiato, e ne risentono crescita e ormoni.
316 Coliche del neonato | Un neonato sano piange per ore in molti giorni. Passa da sé in pochi mesi.
`;
