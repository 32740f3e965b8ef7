/** In the order of the English list. */
export default `
24-Stunden-Blutdruck
24-Stunden-Urin
Ultraschall des Bauchs
ACTH
Albumin
Aldosteron
Alkalische Phosphatase (AP)
Allergietest im Blut (IgE)
Allergietest auf der Haut
Alpha-Fetoprotein (AFP)
ALT (GPT, Leberenzym)
Ammoniak
Fruchtwasseruntersuchung
Amylase
ANA (antinukleäre Antikörper)
ANCA (Vaskulitis-Antikörper)
Angiografie
Anti-CCP (rheumatoide Arthritis)
Anti-Müller-Hormon (AMH)
Blutgasanalyse
AST (GOT, Leberenzym)
Audiogramm (Hörtest)
Kleines Stoffwechselprofil
Bilirubin
Biopsie
Blutalkohol
Blutbild
Blutkultur
Blutzucker
Blutzucker, nüchtern
Blutgruppe und Rhesusfaktor
BNP (Herzschwäche-Marker)
Knochendichtemessung (DXA)
Knochenmarkbiopsie
Knochenszintigrafie
Atemtest (H. pylori)
Atemtest (Laktose, Fruktose)
C-Peptid
C-reaktives Protein (CRP)
CA 125
CA 15-3
CA 19-9
Kalzium
Calprotectin im Stuhl
Herzkatheter
CEA (Tumormarker)
Zöliakie-Antikörper
Coeruloplasmin
Röntgen des Brustkorbs
Test auf Chlamydien und Gonorrhö
HDL-Cholesterin
LDL-Cholesterin
Gesamtcholesterin
Darmspiegelung
Großes Stoffwechselprofil
Kupfer
Kortisol
COVID-19-Test
Kreatinkinase (CK)
Kreatinin
CT des Bauchs
CT des Brustkorbs
CT des Kopfs
Blasenspiegelung
D-Dimere
Röntgen der Zähne
DHEA-S
Drogentest
EKG (Elektrokardiogramm)
Herzultraschall
EEG (Hirnströme)
Elektrolyte
EMG (Muskeln)
Magenspiegelung
Östradiol
Belastungs-EKG
Augenuntersuchung
Augeninnendruck
Ferritin
Fibrinogen
Folsäure
FSH
Gentest
GFR (Nierenfunktion)
GGT (Leberenzym)
Zuckerbelastungstest
Wachstumshormon
HbA1c (Langzeitblutzucker)
Hämoglobin
Hepatitis-A-Antikörper
Hepatitis-B-Test
Hepatitis-C-Test
Histologischer Befund
HIV-Test
Langzeit-EKG (24 Stunden)
Homocystein
HPV-Test
Immunglobuline
INR (Kontrolle der Blutverdünnung)
Insulin
Eisen
Nierenwerte
Ultraschall der Nieren
Laktat
LDH
Blei
LH
Lipase
Blutfette
Lipoprotein(a)
Leberelastografie
Leberwerte
Lumbalpunktion
Lungenfunktion (Spirometrie)
Borreliose-Antikörper
Magnesium
Mammografie
MRT eines Gelenks
MRT des Bauchs
MRT des Gehirns
MRT der Wirbelsäule
Messung der Nervenleitung
Neugeborenen-Screening
Pap-Abstrich
Parathormon (PTH)
Partielle Thromboplastinzeit (PTT)
PET
Phosphat
Thrombozyten
Kalium
Schwangerschaftstest (hCG)
Ultraschall in der Schwangerschaft
Progesteron
Prolaktin
Prostataspezifisches Antigen (PSA)
Eiweißelektrophorese
Gesamteiweiß
Prothrombinzeit (Quick)
Retikulozyten
Rheumafaktor
Blutsenkung (BSG)
Selen
Spermiogramm
Schlafuntersuchung
Natrium
Stuhlkultur
Test auf verborgenes Blut im Stuhl
Test auf Parasiten im Stuhl
Streptokokken-Test
Syphilis-Test
T3, frei
T4, frei
Testosteron
Rachenabstrich
Schilddrüsen-Antikörper
Schilddrüsenwerte
Ultraschall der Schilddrüse
Transferrinsättigung
Triglyzeride
Troponin
TSH
Tuberkulose-Test
Ultraschall der Halsgefäße
Harnstoff
Harnsäure
Urinuntersuchung
Albumin im Urin
Urinkultur
Vitamin A
Vitamin B1
Vitamin B12
Vitamin B6
Vitamin D
Vitamin E
Vitamin K
Leukozyten
Röntgen eines Knochens
Zink
`;
