/** Every condition's name and description, with the same numbers and in the same groups as in English. */
export default `
Hjerte og blodomløp
1 Høyt blodtrykk (hypertensjon) | Blodet presser for hardt mot åreveggene. Du merker det sjelden, men over årene belaster det hjertet, hjernen og nyrene.
2 Lavt blodtrykk (hypotensjon) | Blodtrykket er lavere enn kroppen trenger. Du kan bli svimmel eller besvime, ofte når du reiser deg.
3 Høyt kolesterol | For mye kolesterol i blodet. Det kan legge seg i pulsårene og gjøre dem trangere med tiden. | Høye kolesterolverdier
4 Koronarsykdom | Pulsårene til hjertet er trange, så det kan få for lite oksygen ved anstrengelse. Det kan gi brystsmerter. | Hjertesykdom_Hjerteproblemer_Åreforkalkning_Tette årer_Stent_Bypass
5 Angina | Smerter eller trykk i brystet når hjertemuskelen får for lite blod, ofte ved anstrengelse eller stress. | Hjertekrampe
6 Hjerteinfarkt | En tett pulsåre stenger blodet ute fra en del av hjertemuskelen. Medisiner, bevegelse og omsorg for årene hjelper deg å komme deg. | Hjerteattakk_Hjerteanfall
7 Hjertesvikt | Hjertet pumper svakere enn kroppen trenger. Det kan gi trøtthet, tung pust og hovne bein. | Dårlig hjerte_Svakt hjerte_Vann i lungene
8 Atrieflimmer | Forkamrene i hjertet slår fort og ute av takt. Det øker risikoen for blodpropp og hjerneslag. | Hjerteflimmer_Forkammerflimmer
9 Hjerterytmeforstyrrelse (arytmi) | Hjertet slår for fort, for langsomt eller ujevnt. Mange former er ufarlige, andre må behandles. | Ujevn puls_Ekstraslag_Hjertebank_Pacemaker
10 Hjerteklaffsykdom | En hjerteklaff åpner eller lukker seg ikke helt, så hjertet må jobbe hardere for å flytte blodet. | Bilyd på hjertet_Lekk hjerteklaff
11 Hjertemuskelsykdom (kardiomyopati) | Hjertemuskelen er svekket, utvidet eller fortykket og pumper dårligere. | Forstørret hjerte
12 Medfødt hjertefeil | En forskjell i hjertets oppbygning som har vært der siden fødselen. | Hull i hjertet
13 Betennelse i hjertemuskelen (myokarditt) | Hjertemuskelen er betent, ofte etter en virusinfeksjon. Hvile er en viktig del av det å bli frisk.
14 Perifer arteriesykdom | Trange pulsårer gir beina for lite blod. Det kan gjøre vondt når du går. | Dårlig blodsirkulasjon_Røykebein_Åreforkalkning i beina
15 Dyp venetrombose | En blodpropp i en dyp vene, som regel i beinet. Den gir hevelse og smerter og må behandles raskt. | Blodpropp i beinet_Blodpropp i leggen
16 Lungeemboli | En blodpropp tetter en pulsåre i lungene. Den må behandles straks, ofte med blodfortynnende medisiner etterpå. | Blodpropp i lungen_Blodpropp i lungene
17 Åreknuter | Vener under huden, mest i beina, er utvidet og kan kjennes tunge eller verke.
18 Kronisk venesvikt | Venene i beina fører blodet dårlig tilbake til hjertet. Det gir hevelse og forandringer i huden. | Vann i beina
19 Aortaaneurisme | En del av hovedpulsåren er utvidet. Den følges med på eller opereres, så den ikke revner. | Utposing på hovedpulsåren
20 Raynauds fenomen | Fingre eller tær blir hvite, kalde og numne når det er kaldt eller du er stresset. | Likfingre_Hvite fingre
21 Posturalt takykardisyndrom (POTS) | Hjertet slår veldig fort når du reiser deg, ofte med svimmelhet, trøtthet og vansker med å konsentrere seg.
22 Lymfødem | Væske som lymfeårene ikke klarer å frakte bort, samler seg og får en arm eller et bein til å hovne opp.

Lunger og pust
23 Astma | Luftveiene er betente og trekker seg sammen til tider. Det gir piping, hoste og tung pust. | Obstruktiv bronkitt
24 Kols | Varig skade gjør luftveiene trange og pusten tyngre. Å slutte å røyke, bevegelse og inhalatorer hjelper. | Røykelunger_Lungesykdom
25 Kronisk bronkitt | Luftveiene er betente over tid og lager mye slim, med hoste som varer i måneder.
26 Emfysem | De små luftblærene i lungene er skadet, så mindre oksygen når blodet.
27 Bronkiektasi | Luftveiene er utvidet og samler slim, som fører til gjentatte infeksjoner i lungene.
28 Cystisk fibrose | En arvelig sykdom der seigt slim rammer lungene og fordøyelsen.
29 Lungefibrose | Arrvev gjør lungene stive og pusten tyngre, særlig ved anstrengelse.
30 Pulmonal hypertensjon | Trykket i pulsårene i lungene er for høyt. Det belaster høyre side av hjertet. | Høyt blodtrykk i lungene
31 Sarkoidose | Små klynger av betente celler dannes i kroppen, oftest i lungene og lymfeknutene.
32 Lungebetennelse | En infeksjon gjør luftblærene i én eller begge lungene betente, med hoste, feber og trøtthet.
33 Akutt bronkitt | Luftveiene er betente en kort tid, oftest på grunn av et virus. Hosten kan vare i uker.

Fordøyelse
34 Irritabel tarm (IBS) | Magesmerter, oppblåsthet og endret avføring uten synlig skade på tarmen. Mat og stress spiller ofte inn. | Nervøs mage_Irritabel tykktarm
35 Crohns sykdom | En varig betennelse som kan ramme alle deler av fordøyelseskanalen, og som kommer i perioder. | Kronisk tarmbetennelse_IBD
36 Ulcerøs kolitt | En varig betennelse i slimhinnen i tykktarmen, med perioder med diaré, ofte med blod. | Kronisk tarmbetennelse_IBD
37 Mikroskopisk kolitt | En betennelse i tykktarmen som bare synes i mikroskop, og som gir vandig diaré.
38 Cøliaki | Immunforsvaret reagerer på gluten og skader tynntarmen. Mat uten gluten lar den leges. | Glutenallergi_Glutenintoleranse_Tåler ikke gluten
39 Reflukssykdom (GERD) | Magesyre renner ofte tilbake i spiserøret og gir halsbrann eller sure oppstøt. | Halsbrann_Sure oppstøt_Magesyre_Reflux
40 Magekatarr (gastritt) | Slimhinnen i magesekken er betent. Det kan gi smerter, kvalme og metthetsfølelse. | Helicobacter
41 Magesår | Et åpent sår i slimhinnen i magesekken eller øvre del av tarmen, ofte på grunn av bakterier eller smertestillende. | Helicobacter
42 Funksjonell dyspepsi | Magesmerter, metthetsfølelse eller kvalme som stadig kommer tilbake uten synlig årsak.
43 Gastroparese | Magesekken tømmer seg for langsomt. Det gir kvalme, oppkast og rask metthet.
44 Laktoseintoleranse | Kroppen klarer ikke å fordøye melkesukker helt. Melkeprodukter gir luft i magen, kramper eller diaré. | Melkeallergi_Melkeintoleranse_Tåler ikke melk
45 Fruktoseintoleranse | Tarmen tar opp for lite fruktsukker. Det gir oppblåsthet og diaré. | Tåler ikke frukt
46 Histaminintoleranse | Kroppen bryter ned histamin fra mat for langsomt, med plager som rødming, hodepine eller urolig mage.
47 Glutensensitivitet uten cøliaki | Gluten gir plager i magen eller kroppen ellers, uten at det er cøliaki eller hveteallergi. | Glutenintoleranse_Tåler ikke gluten
48 Bakteriell overvekst i tynntarmen (SIBO) | For mange bakterier lever i tynntarmen og gir luft, oppblåsthet og diaré.
49 Kronisk forstoppelse | Avføringen har vært sjelden, hard eller vanskelig i flere måneder. | Treg mage_Hard mage
50 Divertikkelsykdom | Små utposninger i veggen på tykktarmen gir plager eller blir betente. | Divertikulitt_Utposninger på tarmen
51 Hemoroider | Hovne blodårer rundt endetarmsåpningen som kan klø, gjøre vondt eller blø.
52 Analfissur | En liten rift i huden ved endetarmsåpningen som gjør vondt når du har avføring. | Rift i endetarmen
53 Gallestein | Harde steiner i galleblæren. De kan gi sterke smerter øverst i magen når de tetter veien. | Galleblærebetennelse_Gallesteinsanfall
54 Fettlever | For mye fett er lagret i leveren. Mer bevegelse, lavere vekt og mindre alkohol kan snu det.
55 Hepatitt B | Et virus gir betennelse i leveren. Noen bærer det hele livet og trenger jevnlige kontroller.
56 Hepatitt C | Et virus gir betennelse i leveren, ofte uten at det merkes på mange år. I dag kan det nesten alltid kureres.
57 Autoimmun hepatitt | Immunforsvaret angriper leveren. Medisiner som demper det, beskytter leveren.
58 Skrumplever (cirrhose) | Arrvev har tatt plassen til friskt levervev, så leveren virker dårligere. | Leversykdom_Dårlig lever
59 Primær biliær kolangitt | De små gallegangene i leveren skades langsomt, ofte med kløe og trøtthet.
60 Kronisk bukspyttkjertelbetennelse | Bukspyttkjertelen er betent over tid. Det gir smerter og gjør det vanskelig å fordøye fett. | Pankreatitt
61 Mellomgulvsbrokk | En del av magesekken skyves opp gjennom mellomgulvet. Det kan gi halsbrann. | Hiatushernie_Spiserørsbrokk
62 Lyskebrokk | Vev presses gjennom et svakt punkt i lysken og viser seg som en myk kul.
63 Korttarmsyndrom | En del av tarmen mangler eller virker ikke, så kroppen tar opp for lite næring og væske.
64 Leve med stomi | Tarmen eller blæren tømmes gjennom en åpning i magen og ned i en pose. | Stomipose_Utlagt tarm

Diabetes, hormoner og stoffskifte
65 Diabetes type 1 | Kroppen lager nesten ikke insulin. Det må tilføres hver dag og tilpasses mat og aktivitet. | Barnediabetes
66 Diabetes type 2 | Kroppen reagerer dårligere på insulin, og blodsukkeret stiger. Mat, bevegelse og medisiner får det ned. | Sukkersyke_Diabetes_Diabetiker
67 Prediabetes | Blodsukkeret er høyere enn normalt, men det er ikke diabetes ennå. Små, jevne endringer kan snu det. | Forhøyet blodsukker_Høyt blodsukker_Insulinresistens
68 Svangerskapsdiabetes | Høyt blodsukker som først viser seg i svangerskapet og som regel går over etter fødselen.
69 Lavt blodsukker (hypoglykemi) | Blodsukkeret faller for lavt. Det gir skjelving, svetting og forvirring. Sukker som virker raskt, hjelper med en gang. | Føling
70 Lavt stoffskifte (hypotyreose) | Skjoldbruskkjertelen lager for lite hormon, og kroppen går saktere: trøtthet, vektøkning, frossenhet. | Stoffskifte_Stoffskiftesykdom_Stoffskifteproblemer
71 Høyt stoffskifte (hypertyreose) | Skjoldbruskkjertelen lager for mye hormon, og kroppen går fortere: rask puls, vekttap, rastløshet. | Stoffskiftesykdom
72 Hashimotos sykdom | Immunforsvaret angriper skjoldbruskkjertelen, som med tiden lager for lite hormon.
73 Graves’ sykdom | Immunforsvaret får skjoldbruskkjertelen til å lage for mye hormon, og kan også ramme øynene. | Basedows sykdom
74 Knuter i skjoldbruskkjertelen | Knuter i skjoldbruskkjertelen. De fleste er ufarlige og kontrolleres bare av og til. | Struma
75 Overvekt og fedme | Mer kroppsfett enn det som er bra for helsen. Mye spiller inn, og selv små endringer hjelper. | Gå ned i vekt_Slanke meg_Slanking_Vekttap
76 Metabolsk syndrom | Høyt blodtrykk, høyt blodsukker, ugunstige fettstoffer i blodet og magefett opptrer sammen og belaster hjertet.
77 Urinsyregikt | Krystaller av urinsyre samler seg i et ledd og gir plutselige, svært smertefulle anfall. | Podagra
78 Binyrebarksvikt (Addisons sykdom) | Binyrene lager for lite kortisol. Det må erstattes hver dag.
79 Cushings syndrom | Kroppen har for mye kortisol for lenge. Det endrer vekt, hud, blodtrykk og humør.
80 Overaktive biskjoldbruskkjertler (hyperparatyreoidisme) | For mye parathyreoideahormon øker kalsium i blodet og svekker skjelettet.
81 Sykdom i hypofysen | Kjertelen som styrer mange av kroppens hormoner, lager for mye eller for lite av dem.
82 Lavt testosteron | Kroppen lager for lite testosteron. Det kan påvirke energi, humør, muskler og sexlyst. | Testosteronmangel
83 Vitamin D-mangel | For lite vitamin D, som skjelett og muskler trenger for å holde seg sterke. | D-vitaminmangel
84 Vitamin B12-mangel | For lite vitamin B12. Det kan gi trøtthet, prikking og blodmangel. | B12-mangel
85 Fenylketonuri (PKU) | Kroppen kan ikke bryte ned en byggestein i protein. Spesiell mat beskytter hjernen.

Hjerne og nerver
86 Migrene | Anfall av sterk, ofte bankende hodepine, med kvalme og følsomhet for lys eller lyd. | Migreneanfall
87 Migrene med aura | En migrene som varsler med flimrende lys, prikking eller vansker med å snakke.
88 Spenningshodepine | En dump, trykkende smerte på begge sider av hodet, som et stramt bånd. | Hodepine_Vondt i hodet
89 Klasehodepine (Hortons hodepine) | Svært sterke smerter rundt det ene øyet, som kommer i serier av korte anfall over flere uker.
90 Medikamentoverforbrukshodepine | Smertestillende på for mange dager i måneden holder hodepinen i gang. | Medisinhodepine_Pillehodepine
91 Epilepsi | Hjernen har lett for å få anfall. Medisiner forebygger dem hos de fleste. | Epileptiker_Krampeanfall
92 Multippel sklerose (MS) | Immunforsvaret skader hylsene rundt nervene i hjerne og ryggmarg, ofte i attakker.
93 Parkinsons sykdom | Visse hjerneceller går tapt. Det gir langsomme bevegelser, stivhet og ofte skjelving.
94 Essensiell tremor | Hendene, hodet eller stemmen skjelver, mest når du bruker dem eller holder dem i en stilling. | Skjelver på hendene_Skjelvende hender
95 Hjerneslag | Blodet til en del av hjernen ble stengt. Øving og trening hjelper hjernen å lære på nytt. | Slag_Blodpropp i hjernen_Hjerneblødning
96 Drypp (TIA) | Tegn på hjerneslag som går over i løpet av kort tid. De er et varsel og må undersøkes straks. | Lite slag
97 Alzheimers sykdom | Hjerneceller går tapt over årene. Det rammer først hukommelsen og senere hverdagen.
98 Demens | Hukommelse, tenkning og hverdagsferdigheter svekkes over tid. Det finnes mange årsaker. | Senil_Glemsk_Hukommelsestap
99 Mild kognitiv svikt | Hukommelsen eller tenkningen er svakere enn vanlig for alderen din, men hverdagen fungerer fortsatt. | Dårlig hukommelse_Glemsk
100 Nevropati | Skadde nerver gir nummenhet, prikking, svie eller svakhet, ofte i føttene. | Nerveskade_Nervebetennelse
101 Diabetisk nevropati | Høyt blodsukker har skadet nerver, oftest i føttene. Daglig stell av føttene er viktig.
102 Isjias | En nerve som er i klem eller irritert, sender smerte fra korsryggen og ned i beinet. | Nerve i klem
103 Karpaltunnelsyndrom | En nerve er i klem ved håndleddet. Hånden prikker eller blir nummen, ofte om natten. | Dovne fingre_Dovne hender
104 Trigeminusnevralgi | Plutselige, stikkende smerter i ansiktet, utløst av berøring, tygging eller kald luft.
105 Ansiktslammelse (Bells parese) | Den ene siden av ansiktet blir plutselig svak. Hos de fleste blir det bedre i løpet av uker til måneder.
106 Rastløse bein-syndrom | En trang til å bevege beina, mest om kvelden, som gjør det vanskelig å hvile og sove. | Urolige bein
107 Amyotrofisk lateral sklerose (ALS) | Nervecellene som styrer musklene, går tapt med tiden, og musklene blir svakere.
108 Myasthenia gravis | Signaler fra nerver til muskler blir stoppet. Musklene blir fort trøtte, ofte de rundt øynene først.
109 Guillain-Barrés syndrom | Immunforsvaret angriper nervene, ofte etter en infeksjon. Svakheten kommer fort og blir langsomt bedre.
110 Cerebral parese | En tidlig skade i hjernen påvirker bevegelse og holdning hele livet. Behandlingen bygger på det som er mulig. | CP_Spastisk lammelse
111 Ryggmargsskade | En skade på ryggmargen påvirker bevegelse, følelse eller blærekontroll nedenfor skaden.
112 Hjernerystelse | Et slag mot hodet forstyrrer hjernen en stund. Hvil først, og gå så steg for steg tilbake til aktivitet. | Slått hodet_Slag i hodet
113 Traumatisk hjerneskade | En alvorlig skade i hjernen kan påvirke bevegelse, tenkning og følelser i lang tid.
114 Tourettes syndrom | Bevegelser og lyder, kalt tics, skjer uten at man vil det, og kommer og går.
115 Funksjonell nevrologisk lidelse | Hjernen har vansker med å sende og motta signaler, uten synlig skade. Plagene er ekte og kan behandles.
116 Huntingtons sykdom | En arvelig sykdom som langsomt endrer bevegelse, tenkning og humør.

Psykisk helse
117 Depresjon | Nedstemthet og lite interesse eller energi i flere uker. Det er en sykdom, ikke en svakhet, og den kan behandles. | Deprimert_Deppa_Nedstemt_Langt nede
118 Sesongdepresjon | Nedstemthet som kommer tilbake til samme tid hvert år, mest i den mørke årstiden. | Vinterdepresjon_Mørketid
119 Bipolar lidelse | Perioder med svært høyt stemningsleie og mye energi veksler med perioder med depresjon. | Manisk depressiv
120 Generalisert angstlidelse | Bekymring for mange ting, som er vanskelig å stoppe og varer i måneder. | Angst_Nervøs_Bekymret
121 Panikklidelse | Plutselige bølger av sterk frykt, med rask puls eller svimmelhet, og frykt for den neste. | Panikkangst_Panikkanfall_Angstanfall
122 Sosial angstlidelse | En sterk frykt for å bli dømt av andre. Det gjør det vanskelig å møte mennesker. | Sosial angst_Sosial fobi_Sjenert
123 Fobi | En sterk frykt for én ting eller situasjon, for eksempel høyder, sprøyter eller flyreiser. | Flyskrekk_Høydeskrekk_Tannlegeskrekk
124 Tvangslidelse (OCD) | Tanker som stadig kommer tilbake, og en trang til å gjenta handlinger for å dempe dem. | Tvangstanker_Tvangshandlinger
125 Posttraumatisk stresslidelse (PTSD) | Etter en forferdelig opplevelse kommer minner, mareritt og spenning stadig tilbake. | Traumer
126 Tilpasningsforstyrrelse | En stor endring eller et tap veier tyngre enn ventet og påvirker hverdagen en stund. | Livskrise_Skilsmisse_Samlivsbrudd
127 Sorg | Smerten som følger et tap. Den har ingen timeplan, og støtte kan gjøre den lettere å bære. | Dødsfall_Mistet noen
128 Utbrenthet | Dyp utmattelse etter langvarig stress, ofte på jobb, med indre avstand og en følelse av ikke å få gjort noe. | Møtt veggen
129 Kronisk stress | Kropp og sinn har vært under spenning i lang tid. Det påvirker søvn, humør og helse. | Stresset_Sykmeldt for stress
130 ADHD | Å holde på oppmerksomheten, sitte stille eller holde igjen innfall er vanskeligere enn for andre, helt siden barndommen. | ADD_Konsentrasjonsvansker
131 Autisme | En annen måte å sanse, kommunisere og forholde seg til verden på, som er der fra tidlig av. | Aspergers syndrom_Autist
132 Anoreksi | En sterk frykt for å gå opp i vekt fører til at man spiser for lite. Tidlig hjelp gjør det lettere å bli frisk. | Spiseforstyrrelse_Anorexia
133 Bulimi | Anfall med overspising følges av forsøk på å gjøre det godt igjen, for eksempel med oppkast eller faste. | Spiseforstyrrelse
134 Overspisingslidelse | Jevnlige anfall der man spiser mye og føler at man mister kontrollen, ofte fulgt av skam. | Spiseforstyrrelse_Overspising
135 Borderline personlighetsforstyrrelse | Følelsene er svært sterke og skifter fort. Det gjør forhold til andre og selvbildet ustabilt.
136 Schizofreni | Til tider er det vanskelig å vite hva som er virkelig, for eksempel når man hører stemmer. Behandling hjelper en å finne fotfeste. | Psykose_Hører stemmer
137 Schizoaffektiv lidelse | Tegn på schizofreni kommer sammen med perioder med depresjon eller svært høyt stemningsleie.
138 Fødselsdepresjon | Nedstemthet, utmattelse og bekymring i månedene etter en fødsel. Det er vanlig og kan behandles. | Barseldepresjon_Barseltårer
139 Dissosiativ lidelse | Følelser, minner eller opplevelsen av seg selv kobles fra hverandre, ofte etter en forferdelig opplevelse.
140 Somatisk symptomlidelse | Kroppslige symptomer gir stor bekymring og tar mye plass i hverdagen.

Vaner og avhengighet
141 Alkoholavhengighet | Drikkingen er blitt vanskelig å styre. Det er tryggest å slutte med hjelp fra helsepersonell. | Alkoholiker_Alkoholisme_Drikker for mye_Slutte å drikke_Alkoholmisbruk_Alkoholproblemer
142 Nikotinavhengighet | Kroppen har vent seg til nikotin. Det lønner seg å slutte i alle aldre, og de fleste trenger flere forsøk. | Slutte å røyke_Røykeslutt_Røyke_Slutte å snuse_Snus
143 Avhengighet av rusmidler | Bruken av et rusmiddel er blitt vanskelig å styre. Støtte og behandling gjør en vei ut mulig. | Narkoman_Rusmisbruk_Hasj
144 Avhengighet av smertestillende | Sterke smertestillende er blitt vanskelige å klare seg uten. Leger kan hjelpe med å trappe ned steg for steg. | Pillemisbruk
145 Spilleavhengighet | Trangen til å spille om penger er vanskelig å stå imot, til tross for skaden den gjør. | Spillegal_Gambling

Søvn
146 Søvnløshet (insomni) | Vansker med å sovne eller sove gjennom minst tre netter i uken, med trøtte dager. | Får ikke sove_Søvnproblemer_Sover dårlig
147 Søvnapné | Pusten stopper igjen og igjen under søvnen. Det gjør deg trøtt og belaster hjertet. | Snorking_Snorker_CPAP
148 Narkolepsi | Sterk søvnighet og plutselige søvnanfall om dagen.
149 Forsinket søvnfase | Den indre klokken går for sent, så det er vanskelig å sovne og stå opp til vanlige tider. | Natteravn
150 Søvnlidelse ved skiftarbeid | Skift som veksler, eller nattarbeid, forstyrrer den indre klokken, og dermed søvn og våkenhet. | Nattarbeid_Nattevakter_Turnus

Skjelett, ledd og muskler
151 Artrose | Brusken i et ledd slites ned. Det gir smerter og stivhet. Bevegelse holder leddet i gang. | Gikt_Slitasjegikt_Slitasje_Dårlig kne_Vondt i kneet_Dårlig hofte
152 Revmatoid artritt (leddgikt) | En form for revmatisme: Immunforsvaret gjør leddene betente, med hevelse, smerter og stivhet om morgenen. | Revmatisme
153 Psoriasisartritt | En betennelse i ledd og sener som opptrer sammen med psoriasis. | Psoriasisgikt
154 Ankyloserende spondylitt (Bekhterevs sykdom) | En betennelse i ryggraden som gir ryggsmerter og stivhet, og som blir bedre av bevegelse.
155 Barneleddgikt | En betennelse i leddene som begynner i barndommen.
156 Fibromyalgi | Smerter i hele kroppen, med trøtthet og dårlig søvn. Rolig, jevnlig bevegelse hjelper ofte.
157 Polymyalgia revmatika | Smerter og stivhet i skuldre og hofter, mest etter fylte 50 år. | Muskelrevmatisme
158 Beinskjørhet (osteoporose) | Skjelettet har mistet styrke og brekker lettere. Trening, kalsium og medisiner beskytter det. | Skjøre bein_Osteopeni
159 Kroniske ryggsmerter | Ryggsmerter som har vart i mer enn tre måneder. Å holde seg aktiv hjelper som regel mer enn hvile. | Vondt i ryggen_Vond rygg_Dårlig rygg_Ryggproblemer_Slitt rygg
160 Kroniske nakkesmerter | Nakkesmerter som har vart i mer enn tre måneder, ofte med stramme muskler. | Vondt i nakken_Dårlig nakke
161 Skiveprolaps | En skive i ryggraden buler ut og kan presse på en nerve. De fleste blir bedre uten operasjon. | Prolaps_Nerve i klem
162 Spinal stenose | Kanalen i ryggraden er trang. Beina kan bli tunge eller gjøre vondt når du går. | Trang ryggmargskanal
163 Skoliose | Ryggraden krummer seg til siden. Øvelser, korsett eller operasjon kan hjelpe, avhengig av krumningen. | Skjev rygg
164 Frossen skulder | Skulderen blir vond og stiv og løsner som regel igjen i løpet av måneder til år. | Frozen shoulder
165 Skade i rotatormansjetten | En sene i skulderen er irritert eller revet. Det gjør vondt når du løfter armen. | Dårlig skulder_Vondt i skulderen_Vondt i skuldra
166 Tennisalbue | En overbelastet sene gir smerter på utsiden av albuen.
167 Senebetennelse | En sene er irritert, mest av overbelastning, og gjør vondt når du beveger den. | Musearm_Seneskjedebetennelse_Akillessenen_Hopperkne_Seneskade
168 Slimposebetennelse (bursitt) | En liten pute ved et ledd er betent og øm.
169 Plantar fasciitt | Vevet under foten er irritert, og de første skrittene om morgenen gjør vondt. | Hælspore_Vondt i hælen
170 Skjev stortå (hallux valgus) | Stortåen heller mot de andre tærne, og det dannes en kul ved roten av den.
171 Kjeveleddsplager (TMD) | Kjeveleddet eller musklene rundt gjør vondt, klikker eller kjennes stramme. | Gnisser tenner_Vondt i kjeven
172 Komplekst regionalt smertesyndrom (CRPS) | Sterke, varige smerter i en arm eller et bein etter en skade, med endret hud og hevelse.
173 Kroniske smerter | Smerter som har vart i mer enn tre måneder og er blitt en egen sykdom.
174 Muskeldystrofi | En arvelig sykdom der musklene langsomt mister kraft. | Muskelsvinn
175 Hypermobilitet og Ehlers-Danlos’ syndrom | Leddene bøyer seg lenger enn vanlig og kan være ustabile eller vonde, noen ganger med skjør hud. | Overbevegelige ledd

Hud og hår
176 Atopisk eksem | Tørr, kløende, betent hud som kommer i perioder. Daglig hudpleie er grunnlaget i behandlingen. | Barneeksem_Tørr hud_Kløende hud
177 Kontakteksem | Huden reagerer med kløende utslett på noe den har vært borti, for eksempel nikkel eller parfyme. | Nikkelallergi_Håndeksem
178 Psoriasis | Hudceller vokser for fort og danner røde flekker med sølvhvite skjell.
179 Kviser (akne) | Tette og betente porer gir kviser, mest i ansiktet og på bryst og rygg. | Uren hud
180 Rosacea | Varig rødhet, synlige små blodårer og noen ganger kviselignende knuter i ansiktet. | Rødt ansikt
181 Elveblest (urtikaria) | Kløende vabler som kommer og går i løpet av timer. Ofte finner man ingen årsak.
182 Seboreisk eksem | Rød, fet, flassende hud i hodebunnen og ansiktet. | Flass_Flasseksem
183 Hidradenitis suppurativa | Smertefulle kuler og byller under huden, mest i armhulene og lysken. | Byller_Svettekjertelbetennelse
184 Vitiligo | Flekker på huden mister fargen. Det er verken skadelig eller smittsomt. | Hvite flekker på huden
185 Flekkvis hårtap (alopecia areata) | Immunforsvaret angriper hårrøttene, og håret faller av i runde flekker.
186 Arvelig hårtap | Håret blir tynnere med årene i et typisk, arvelig mønster. | Skallet_Tynt hår
187 Overdreven svetting (hyperhidrose) | Mer svette enn kroppen trenger for å kjøle seg ned, ofte på hender, føtter eller i armhulene. | Svetter for mye_Svette hender
188 Sopp på hud eller negler | En sopp vokser på hud eller negler, for eksempel mellom tærne. Behandlingen krever tålmodighet. | Fotsopp_Neglesopp_Ringorm
189 Kronisk sår | Et sår som ikke har grodd etter flere uker, og som trenger jevnlig stell. | Leggsår_Sår som ikke gror
190 Lichen planus | Et kløende utslett av små fiolette knuter, som også kan ramme munnen.
191 Vorter | Små, ru utvekster på grunn av et virus. De er ufarlige og går ofte bort av seg selv. | Fotvorter

Allergi og immunforsvar
192 Pollenallergi (høysnue) | Pollen gir nysing, rennende nese og kløende øyne. | Bjørkeallergi_Gressallergi
193 Husstøvmiddallergi | Husstøvmidd gir tett nese, nysing eller astma, ofte om natten og om morgenen. | Støvallergi
194 Dyreallergi | Hår, hudflak eller spytt fra dyr gir nysing, kløende øyne eller astma. | Katteallergi_Hundeallergi
195 Matallergi | Immunforsvaret reagerer på en matvare, fra kløe i munnen til en alvorlig reaksjon. | Nøtteallergi_Peanøttallergi_Eggallergi_Skalldyrallergi
196 Allergi mot insektgift | Et bie- eller vepsestikk kan gi en alvorlig reaksjon. Ha alltid nødmedisinen i vesken. | Vepseallergi_Bieallergi
197 Legemiddelallergi | Immunforsvaret reagerer på en medisin, for eksempel med utslett. Si det til hver lege du går til. | Penicillinallergi_Medisinallergi
198 Lupus | Immunforsvaret angriper kroppens eget vev, for eksempel hud, ledd eller nyrer, i perioder.
199 Sjögrens syndrom | Immunforsvaret angriper kjertlene for tårer og spytt, så øyne og munn blir tørre.
200 Sklerodermi | Huden og noen ganger indre organer blir harde og stramme.
201 Vaskulitt | Blodårer er betente. Det kan ramme mange deler av kroppen.
202 Immunsvikt | Immunforsvaret er svekket, så infeksjoner er hyppigere eller mer alvorlige. | Dårlig immunforsvar
203 Mastcelleaktiveringssyndrom (MCAS) | Visse immunceller slipper ut for mye av signalstoffene sine og gir plager som ligner allergi.
204 Eosinofil øsofagitt | En allergisk betennelse i spiserøret som gjør det vanskelig å svelge.
205 Kronisk utmattelsessyndrom (ME/CFS) | Alvorlig utmattelse som blir verre etter anstrengelse, og som ikke går over av hvile. Det er viktig å porsjonere kreftene. | ME

Infeksjoner
206 Vanlig forkjølelse | Et virus gir rennende nese, vond hals og hoste. Det går over av seg selv, som regel innen ti dager. | Forkjølelse_Forkjølet
207 Influensa | Et virus gir plutselig feber, verk i kroppen og hoste. Hvile og nok drikke hjelper deg å bli frisk.
208 Covid-19 | En infeksjon med koronaviruset, fra mild forkjølelse til alvorlig sykdom. | Korona
209 Senfølger etter covid-19 | Plager som utmattelse, tung pust eller hjernetåke som varer i måneder etter covid-19. | Long covid_Senfølger etter korona
210 Omgangssyke (gastroenteritt) | En kort infeksjon i tarmen med oppkast og diaré. Det viktigste er å drikke nok. | Magesjau_Matforgiftning_Norovirus_Løs mage
211 Helvetesild | Vannkoppviruset blir aktivt igjen og gir et smertefullt utslett på den ene siden av kroppen.
212 Nervesmerter etter helvetesild | Nervesmerter som blir værende etter at helvetesilden er leget.
213 Kyssesyke (mononukleose) | Et virus gir vond hals, hovne lymfeknuter og trøtthet som kan vare i uker.
214 Borreliose | Bakterier fra flått gir et utslett som brer seg, og uten behandling problemer med ledd eller nerver. | Borrelia_Flåttbitt
215 Hiv | Et virus som svekker immunforsvaret. Med daglige medisiner lever folk lenge. Så lenge viruset ikke kan måles, smitter de ikke andre ved sex. | Aids
216 Tuberkulose | Bakterier rammer mest lungene. Flere måneder med medisiner kurerer sykdommen.
217 Genital herpes | Et virus gir blemmer som kan komme tilbake fra tid til annen. Medisiner gjør utbruddene kortere. | Kjønnsherpes
218 Forkjølelsessår (herpes) | Et virus gir små blemmer på leppene som kommer tilbake, ofte ved stress eller sol.
219 Urinveisinfeksjon | Bakterier gir betennelse i blæren eller urinveiene, med svie og hyppig vannlatingstrang. | Blærekatarr_UVI_Blærebetennelse_Nyrebekkenbetennelse
220 Seksuelt overførbar infeksjon | En infeksjon som overføres ved sex, for eksempel klamydia. De fleste kan behandles godt. | Kjønnssykdom_Klamydia_Gonoré_Kjønnsvorter

Nyrer og blære
221 Kronisk nyresykdom | Nyrene renser blodet dårligere enn de skal. Et godt blodtrykk beskytter dem. | Dårlige nyrer_Nedsatt nyrefunksjon
222 Nyresvikt og dialyse | Nyrene renser ikke lenger blodet nok, så en maskin eller bukhinnen tar over.
223 Nyrestein | Harde krystaller dannes i nyren og gir sterke smerter når de beveger seg. Å drikke mer hjelper med å forebygge dem.
224 Polycystisk nyresykdom | En arvelig sykdom der det vokser cyster i nyrene.
225 Nefrotisk syndrom | Nyrene mister for mye protein. Det gir hevelse og skummende urin.
226 Overaktiv blære | En plutselig, sterk trang til å late vannet, ofte mange ganger om dagen og om natten. | Tisser hele tiden
227 Urininkontinens | Urin lekker når du ikke vil det. Bekkenbunnstrening og behandling hjelper ofte. | Urinlekkasje_Tisser på meg
228 Interstitiell cystitt | Varige blæresmerter og hyppig vannlatingstrang uten infeksjon.
229 Gjentatte urinveisinfeksjoner | Blærebetennelser som kommer tilbake flere ganger i året. | Stadig blærekatarr

Kvinnehelse
230 Endometriose | Vev som ligner livmorslimhinnen, vokser utenfor livmoren og gir smerter, ofte under mensen.
231 Adenomyose | Livmorslimhinnen vokser inn i muskelen, med kraftig og smertefull mens.
232 Polycystisk ovariesyndrom (PCOS) | Hormonene er ute av balanse, med uregelmessig mens, akne eller mer kroppshår.
233 Muskelknuter i livmoren | Godartede knuter i livmoren som kan gi kraftig mens eller trykk. | Myomer_Fibromer
234 Premenstruelt syndrom (PMS) | Kroppslige og følelsesmessige plager i dagene før mensen.
235 Premenstruell dysforisk lidelse (PMDD) | Sterk nedstemthet, sinne eller angst i dagene før mensen, som så letter.
236 Smertefull mens | Kramper under mensen som er så sterke at de påvirker dagen. | Mensensmerter_Menssmerter_Menstruasjonssmerter
237 Overgangsalder | Mensen tar slutt og hormonene endrer seg, ofte med hetetokter, dårlig søvn eller humørsvingninger. | Klimakteriet_Menopause_Hetetokter
238 Graviditet | Mens du er gravid, kan du holde oversikt over hvordan du har det, kontrollene og spørsmålene dine. | Gravid_Venter barn
239 Svangerskapsforgiftning (preeklampsi) | Høyt blodtrykk og protein i urinen under svangerskapet. Det må følges tett opp.
240 Alvorlig svangerskapskvalme (hyperemesis) | Sterk kvalme og oppkast i svangerskapet som gjør det vanskelig å spise og drikke. | Kvalm som gravid
241 Ufrivillig barnløshet | Det er ikke blitt noe svangerskap etter et år med forsøk. Årsaken kan ligge hos begge parter. | Prøver å bli gravid_Blir ikke gravid_Prøverør_IVF
242 Cyste på eggstokken | En væskefylt blære på en eggstokk. De fleste er ufarlige og går bort av seg selv.
243 Underlivsprolaps (fremfall) | Livmoren, blæren eller tarmen har sunket ned og presser på skjeden. Bekkenbunnstrening kan hjelpe. | Livmorfremfall
244 Sopp i skjeden | En sopp gir kløe og utflod. Det er vanlig og lett å behandle. | Sopp i underlivet_Underlivssopp
245 Vulvodyni | Varige smerter eller svie rundt skjedeåpningen uten synlig årsak.

Mannehelse
246 Forstørret prostata | En godartet vekst av prostata som gjør vannlatingen langsommere eller hyppigere. | Prostata_Stor prostata
247 Prostatitt | Prostata er betent, med smerter i bekkenet eller ved vannlating.
248 Erektil dysfunksjon | Det er vanskelig å få eller beholde ereksjon. Det er vanlig, kan behandles og er verdt en prat med legen. | Impotens_Ereksjonsproblemer_Får den ikke opp
249 Nedsatt fruktbarhet hos menn | Det er få sædceller, eller de beveger seg lite. Det gjør det vanskeligere å bli far. | Dårlig sædkvalitet

Øyne
250 Grønn stær (glaukom) | Skade på synsnerven, ofte på grunn av høyt øyetrykk. Daglige dråper beskytter synet ditt.
251 Grå stær (katarakt) | Linsen i øyet blir uklar og synet tåkete. En kort operasjon gir synet tilbake.
252 Makuladegenerasjon | Midten av netthinnen er skadet. Det blir vanskeligere å lese og kjenne igjen ansikter. | AMD_Forkalkning på øyet
253 Diabetisk retinopati | Høyt blodsukker har skadet blodårene i netthinnen. Jevnlige øyekontroller beskytter synet ditt.
254 Tørre øyne | Øynene har for lite tårer, eller tårene tørker for fort. De svir eller kjennes som om det er sand i dem.
255 Nærsynthet (myopi) | Det som er langt borte, er uklart, mens det som er nær, er skarpt.
256 Uveitt | Det midterste laget i øyet er betent, med smerter, rødhet og uklart syn.
257 Blefaritt | Kantene på øyelokkene er betente, klør og får skorper. Daglig stell av øyelokkene hjelper. | Øyebetennelse_Øyelokkbetennelse

Ører, nese og hals
258 Tinnitus | Ringing, summing eller sus i ørene som ingen andre hører. | Øresus_Piping i ørene
259 Nedsatt hørsel | Lyder er lavere eller mindre tydelige. Høreapparater gir samtalene tilbake. | Hørselstap_Hører dårlig_Døv_Tunghørt
260 Ménières sykdom | Anfall der alt snurrer, med øresus og nedsatt hørsel.
261 Krystallsyke (BPPV) | Korte anfall der alt snurrer når du beveger hodet. Enkle manøvrer stopper dem ofte. | Ørestein
262 Kronisk bihulebetennelse | Bihulene har vært betente i mer enn tre måneder, med tett nese og trykk.
263 Nesepolypper | Myke, godartede utvekster i nesen som tetter den og svekker luktesansen.
264 Mellomørebetennelse | Bakterier eller virus gir betennelse bak trommehinnen, med øreverk og feber, mest hos barn. | Vondt i øret_Øreverk
265 Betente mandler (tonsillitt) | Mandlene er betente, med vond hals, feber og smerter når du svelger. | Halsbetennelse_Vondt i halsen_Streptokokker
266 Laryngofaryngeal refluks | Mageinnhold når opp i halsen og gir heshet, hoste eller kremting. | Stille refluks

Munn og tenner
267 Tannkjøttsykdom (periodontitt) | Tannkjøttet og beinet rundt tennene er betent. Grundig tannpuss holder tennene faste. | Tannkjøttbetennelse_Blødende tannkjøtt
268 Hull i tennene (karies) | Syre fra bakterier har skadet en tann. | Hull i tanna_Tannpine
269 Tanngnissing (bruksisme) | Tennene presses eller gnis mot hverandre, mest om natten. Det belaster kjeven. | Gnisser tenner_Skjærer tenner
270 Brennende munn-syndrom | Tungen eller munnen svir uten synlig årsak.

Blod
271 Jernmangelanemi | Kroppen mangler jern til å lage nok røde blodceller. Det gjør deg trøtt og blek. | Lavt jernlager_Lav blodprosent
272 Blodmangel (anemi) | Blodet frakter for lite oksygen. Det gir trøtthet og tung pust. | Lav blodprosent
273 Sigdcellesykdom | Røde blodceller har form som en sigd og kan tette små blodårer. Det gjør vondt.
274 Talassemi | En arvelig sykdom der kroppen lager for lite friskt hemoglobin.
275 Blødersykdom (hemofili) | Blodet levrer seg for langsomt, så blødninger varer lenger.
276 Økt tendens til blodpropp (trombofili) | Blodet levrer seg lettere enn det skal. Det øker risikoen for blodpropp. | Faktor V Leiden
277 Få blodplater (trombocytopeni) | Blodet har for få blodplater, så du får lettere blåmerker eller blødninger.
278 Jernoverskudd (hemokromatose) | Kroppen lagrer for mye jern. Det kan skade leveren og andre organer.

Kreft
279 Brystkreft | Kreft som begynner i brystet. Oppdages den tidlig, kan den svært ofte kureres.
280 Prostatakreft | Kreft i prostata. Mange former vokser langsomt, og noen følges bare med på.
281 Lungekreft | Kreft som begynner i lungene eller luftveiene.
282 Tykktarmskreft | Kreft i tykktarmen. Screening finner den tidlig eller forebygger den til og med. | Tarmkreft
283 Hudkreft | Kreft i huden som ikke er føflekkreft. Den vokser langsomt og kan nesten alltid fjernes.
284 Føflekkreft (melanom) | Kreft i hudens pigmentceller. Derfor bør føflekker som endrer seg, undersøkes.
285 Kreft i skjoldbruskkjertelen | Kreft i skjoldbruskkjertelen. De fleste former svarer svært godt på behandling. | Skjoldbruskkjertelkreft
286 Blærekreft | Kreft i slimhinnen i blæren, ofte først oppdaget som blod i urinen.
287 Nyrekreft | Kreft som begynner i en nyre, ofte funnet ved en tilfeldighet.
288 Livmorhalskreft | Kreft i livmorhalsen. Vaksine og screening beskytter mot den.
289 Livmorkreft | Kreft i livmorslimhinnen, ofte først oppdaget som uvanlig blødning.
290 Eggstokkreft | Kreft som begynner i eggstokkene.
291 Testikkelkreft | Kreft i en testikkel, mest hos yngre menn. Den kan nesten alltid kureres.
292 Bukspyttkjertelkreft | Kreft som begynner i bukspyttkjertelen.
293 Magekreft | Kreft som begynner i slimhinnen i magesekken.
294 Leverkreft | Kreft som begynner i leveren.
295 Hjernesvulst | En svulst i hjernen, som kan være godartet eller ondartet. | Hjernetumor_Svulst i hjernen
296 Kreft i hode og hals | Kreft i munnen, svelget eller strupehodet.
297 Leukemi | Kreft i blodcellene som begynner i beinmargen. | Blodkreft
298 Lymfekreft (lymfom) | Kreft som begynner i lymfesystemet.
299 Beinmargskreft (myelomatose) | Kreft i visse hvite blodceller i beinmargen.
300 Livet etter kreft | Behandlingen er over. Kontroller, bevegelse og tid hjelper kropp og sinn å komme seg. | Kreftfri_Har hatt kreft

Skade og opptrening
301 Tiden etter en operasjon | Kroppen leges etter en operasjon. Hold øye med smerter, såret og medisinene dine. | Operert_Keisersnitt_Visdomstenner
302 Hofte- eller kneprotese | Et nytt ledd erstatter et slitt. Jevnlige øvelser gir styrke og bevegelighet tilbake. | Ny hofte_Nytt kne_Kneprotese
303 Organtransplantasjon | Du lever med et donert organ. Å ta medisinene til rett tid beskytter det.
304 Knokkelbrudd | En knokkel i kroppen er brukket og trenger tid, støtte og senere bevegelse for å gro. | Brukket arm_Brukket bein_Brukket håndledd_Beinbrudd
305 Forstuing eller strekk | Et leddbånd eller en muskel er strukket for langt eller revet. | Overtråkk_Forstuet ankel_Vrikket foten
306 Nakkesleng | Nakken ble rykket til, ofte i en bilulykke, og gjør vondt eller er stiv. | Whiplash
307 Avrevet leddbånd | Et leddbånd, ofte i kneet eller ankelen, er røket og trenger hvile, trening eller operasjon. | Korsbånd_Meniskskade
308 Brannskade | Varme, kjemikalier eller strøm har skadet huden. | Brent meg_Brannsår_Forbrenning
309 Amputasjon | En del av en arm eller et bein mangler. Behandling, hjelpemidler og øving hjelper deg å bli selvstendig igjen.

Barn og arvelige tilstander
310 Downs syndrom | Et ekstra kromosom preger utvikling og helse fra fødselen. Jevnlige kontroller og støtte hjelper.
311 Utviklingshemning | Læring og hverdagslige gjøremål tar mer tid og krever mer støtte. | Utviklingshemmet_Lærevansker
312 Dysleksi | Lesing og staving er vanskelig til tross for vanlig intelligens. | Lese- og skrivevansker_Ordblind
313 Ryggmargsbrokk (spina bifida) | Ryggraden lukket seg ikke helt før fødselen. Det kan påvirke gange og blære.
314 Marfans syndrom | En arvelig sykdom i bindevevet som kan ramme hjerte, øyne og ledd.
315 Turners syndrom | Et X-kromosom mangler eller er endret hos en jente eller kvinne. Det påvirker vekst og hormoner.
316 Kolikk hos babyer | En frisk baby gråter i timevis mange dager. Det går over av seg selv i løpet av noen måneder.
`;
