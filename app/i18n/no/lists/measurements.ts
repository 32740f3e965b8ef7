export default `
Angst | Uro_Bekymring
Basal kroppstemperatur | Morgentemperatur
Hvileforbrenning | Stoffskifte
Blodsukker | Glukose
Blodsukker (mmol/l) | Glukose
Ketoner i blodet | Ketose
Kroppsfett | Fettprosent
Kroppstemperatur | Feber
Kroppstemperatur (Fahrenheit) | Feber
Beintetthet | Beinskjørhet
Øyetrykk | Trykk i øyet_Grønn stær_Glaukom
Gripestyrke | Håndkraft
Puls | Hjertefrekvens_Hjerteslag_Hjerterytme
Høyde
Hofteomkrets | Hoftemål
Insulindose
Bevegelighet i ledd | Smidighet
Muskelmasse | Muskler
Eggløsningstest | LH-test
Oksygentilførsel | Liter oksygen_Surstoff
Oksygenmetning | SpO2_Oksygen i blodet_Saturasjon
Peak flow (PEF) | Astma
Pustefrekvens | Åndedrag_Respirasjonsfrekvens
Pustefrekvens under søvn | Åndedrag om natten
Hvilepuls | Puls i hvile
Seks minutters gangtest | 6-minutters gangtest
Pustevolum (spirometer) | Lungekapasitet_Lungevolum
Stressnivå
Hovne ankler | Ødem_Hovne føtter_Vann i beina
Urinfarge
Urinmengde | Vannlating
Livvidde | Midjemål_Mageomfang
Velvære | Velbefinnende
Albumin
ALAT (leverenzym) | ALT_Leververdier
ASAT (leverenzym) | AST_Leververdier
Bilirubin | Gulsott
BNP (markør for hjertesvikt)
Kalsium
CD4-celletall | HIV
Kreatinin | Nyreverdier
eGFR (nyrefunksjon) | Nyreverdier
Ferritin | Jernlager
Folat | Folsyre_Vitamin B9
HbA1c | Langtidsblodsukker
HbA1c (mmol/mol) | Langtidsblodsukker
HDL-kolesterol | Det gode kolesterolet
Hematokrit
Hemoglobin | Blodprosent_Blodmangel
INR (blodlevring) | Blodfortynnende
LDL-kolesterol | Det dårlige kolesterolet
Kalium
PSA (prostata)
Revmatoid faktor | Leddgikt
Natrium
Totalkolesterol
Triglyserider | Fett i blodet
TSH (skjoldbruskkjertel) | Stoffskifte
Urinsyre | Urinsyregikt_Podagra
Ketoner i urinen
Protein i urinen | Eggehvite i urinen
Valproatnivå | Valproinsyre
Vitamin B12
Vitamin D
Hvite blodceller | Leukocytter
`;
