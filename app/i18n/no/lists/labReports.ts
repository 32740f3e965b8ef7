/** In the order of the English list. */
export default `
Blodtrykk over 24 timer
Døgnurin
Ultralyd av magen
ACTH
Albumin
Aldosteron
Alkalisk fosfatase (ALP)
Allergitest i blod (IgE)
Allergitest på huden (prikktest)
Alfaføtoprotein (AFP)
ALAT (leverenzym)
Ammoniakk
Fostervannsprøve
Amylase
ANA (antinukleære antistoffer)
ANCA (antistoffer ved vaskulitt)
Angiografi
Anti-CCP (revmatoid artritt)
Anti-Müller-hormon (AMH)
Arteriell blodgass
ASAT (leverenzym)
Audiogram (hørselstest)
Vanlige blodprøver (salter, nyrer, blodsukker)
Bilirubin
Biopsi
Alkohol i blodet
Blodceller (blodstatus)
Blodkultur
Blodsukker
Fastende blodsukker
Blodtype og Rh-faktor
BNP (markør for hjertesvikt)
Måling av beintetthet (DXA)
Beinmargsprøve
Skjelettscintigrafi
Pusteprøve (H. pylori)
Pusteprøve (laktose, fruktose)
C-peptid
C-reaktivt protein (CRP)
CA 125
CA 15-3
CA 19-9
Kalsium
Kalprotektin i avføring
Hjertekateterisering
CEA (tumormarkør)
Antistoffer ved cøliaki
Ceruloplasmin
Røntgen av brystet
Test for klamydia og gonoré
HDL-kolesterol
LDL-kolesterol
Totalkolesterol
Koloskopi
Utvidede blodprøver (også lever og protein)
Kobber
Kortisol
Covid-19-test
Kreatinkinase (CK)
Kreatinin
CT av magen
CT av brystet
CT av hodet
Cystoskopi
D-dimer
Røntgen av tennene
DHEA-S
Rusmiddeltest
EKG (elektrokardiogram)
Ultralyd av hjertet
EEG (hjernebølger)
Elektrolytter
EMG (muskler)
Gastroskopi
Østradiol
Arbeids-EKG
Øyeundersøkelse
Øyetrykk
Ferritin
Fibrinogen
Folat
FSH
Gentest
GFR (nyrefunksjon)
GGT (leverenzym)
Glukosebelastning
Veksthormon
HbA1c (langtidsblodsukker)
Hemoglobin
Antistoffer mot hepatitt A
Hepatitt B-test
Hepatitt C-test
Vevsprøvesvar (histologi)
Hivtest
Langtids-EKG (24 timer)
Homocystein
HPV-test
Immunglobuliner
INR (kontroll ved blodfortynnende)
Insulin
Jern
Nyreprøver
Ultralyd av nyrene
Laktat
LD
Bly
LH
Lipase
Fettstoffer i blodet
Lipoprotein(a)
Leverelastografi
Leverprøver
Spinalpunksjon
Lungefunksjonstest (spirometri)
Antistoffer mot borreliose
Magnesium
Mammografi
MR av et ledd
MR av magen
MR av hjernen
MR av ryggraden
Måling av nerveledning
Nyfødtscreening
Celleprøve fra livmorhalsen
Parathyreoideahormon (PTH)
Partiell tromboplastintid (PTT)
PET
Fosfat
Blodplater
Kalium
Graviditetstest (hCG)
Ultralyd i svangerskapet
Progesteron
Prolaktin
Prostataspesifikt antigen (PSA)
Proteinelektroforese
Totalprotein
Protrombintid (PT)
Retikulocytter
Revmatoid faktor
Senkning (SR)
Selen
Sædprøve
Søvnundersøkelse
Natrium
Dyrkning av avføring
Test for skjult blod i avføring
Test for parasitter i avføring
Streptokokktest
Syfilistest
Fritt T3
Fritt T4
Testosteron
Halsprøve
Antistoffer mot skjoldbruskkjertelen
Stoffskifteprøver (skjoldbruskkjertel)
Ultralyd av skjoldbruskkjertelen
Transferrinmetning
Triglyserider
Troponin
TSH
Tuberkulosetest
Ultralyd av halspulsårene
Urea (karbamid)
Urinsyre
Urinprøve
Albumin i urin
Urindyrkning
Vitamin A
Vitamin B1
Vitamin B12
Vitamin B6
Vitamin D
Vitamin E
Vitamin K
Hvite blodceller
Røntgen av et bein i kroppen
Sink
`;
