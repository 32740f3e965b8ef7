/** In the order of the English list. */
export default `
Døgnblodtryk
Døgnurin
Ultralyd af maven
ACTH
Albumin
Aldosteron
Basisk fosfatase
Allergitest i blodet (IgE)
Allergitest på huden (priktest)
Alfaføtoprotein (AFP)
ALAT (leverenzym)
Ammoniak
Fostervandsprøve
Amylase
ANA (antinukleære antistoffer)
ANCA (antistoffer ved vaskulitis)
Angiografi
Anti-CCP (leddegigt)
Anti-Müllersk hormon (AMH)
Arteriel blodgas
ASAT (leverenzym)
Audiogram (høretest)
Almindelige blodprøver (salte, nyrer, blodsukker)
Bilirubin
Biopsi
Alkohol i blodet
Blodtælling
Bloddyrkning
Blodsukker
Blodsukker, fastende
Blodtype og rhesusfaktor
BNP (markør for hjertesvigt)
Knogletæthedsmåling (DXA)
Knoglemarvsbiopsi
Knogleskanning
Pusteprøve (H. pylori)
Pusteprøve (laktose, fruktose)
C-peptid
C-reaktivt protein (CRP)
CA 125
CA 15-3
CA 19-9
Calcium
Calprotectin i afføringen
Hjertekateterisation
CEA (tumormarkør)
Antistoffer ved cøliaki
Ceruloplasmin
Røntgen af brystkassen
Test for klamydia og gonorré
HDL-kolesterol
LDL-kolesterol
Totalkolesterol
Kikkertundersøgelse af tyktarmen
Udvidede blodprøver (salte, nyrer, lever, blodsukker)
Kobber
Kortisol
Covid-19-test
Kreatinkinase (CK)
Kreatinin
CT-skanning af maven
CT-skanning af brystkassen
CT-skanning af hovedet
Kikkertundersøgelse af blæren
D-dimer
Røntgen af tænderne
DHEA-S
Narkotikatest
EKG (elektrokardiogram)
Ultralyd af hjertet
EEG (hjernebølger)
Elektrolytter
EMG (muskler)
Kikkertundersøgelse af mavesækken
Østradiol
Arbejdstest af hjertet
Øjenundersøgelse
Øjentryk
Ferritin
Fibrinogen
Folat
FSH
Gentest
GFR (nyrefunktion)
GGT (leverenzym)
Sukkerbelastningstest
Væksthormon
HbA1c (langtidsblodsukker)
Hæmoglobin
Antistoffer mod hepatitis A
Test for hepatitis B
Test for hepatitis C
Vævssvar (histologi)
Hiv-test
Langtids-EKG (24 timer)
Homocystein
HPV-test
Immunglobuliner
INR (kontrol af blodfortyndende medicin)
Insulin
Jern
Nyretal
Ultralyd af nyrerne
Laktat
LDH
Bly
LH
Lipase
Fedtstoffer i blodet
Lipoprotein(a)
Elasticitetsmåling af leveren
Levertal
Rygmarvsprøve
Lungefunktionsundersøgelse (spirometri)
Antistoffer mod borrelia
Magnesium
Mammografi
MR-skanning af et led
MR-skanning af maven
MR-skanning af hjernen
MR-skanning af rygsøjlen
Måling af nervernes ledningsevne
Screening af nyfødte
Celleprøve fra livmoderhalsen
Parathyroideahormon (PTH)
Partiel tromboplastintid (APTT)
PET-skanning
Fosfat
Blodplader
Kalium
Graviditetstest (hCG)
Ultralyd i graviditeten
Progesteron
Prolaktin
Prostataspecifikt antigen (PSA)
Proteinelektroforese
Protein i alt
Protrombintid (PT)
Retikulocytter
Reumafaktor
Sænkningsreaktion (SR)
Selen
Sædprøve
Søvnundersøgelse
Natrium
Dyrkning af afføring
Afføringsprøve for skjult blod
Afføringsprøve for parasitter
Streptokoktest
Test for syfilis
T3, frit
T4, frit
Testosteron
Podning fra halsen
Antistoffer mod skjoldbruskkirtlen
Stofskiftetal
Ultralyd af skjoldbruskkirtlen
Transferrinmætning
Triglycerider
Troponin
TSH
Test for tuberkulose
Ultralyd af halspulsårerne
Karbamid
Urinsyre
Urinundersøgelse
Albumin i urinen
Urindyrkning
A-vitamin
B1-vitamin
B12-vitamin
B6-vitamin
D-vitamin
E-vitamin
K-vitamin
Hvide blodlegemer
Røntgen af en knogle
Zink
`;
