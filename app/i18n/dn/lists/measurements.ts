export default `
Angstniveau | Bekymring_Nervøsitet
Basaltemperatur | Morgentemperatur
Hvilestofskifte
Blodsukker | Glukose
Blodsukker (mmol/l) | Glukose
Ketoner i blodet | Ketose
Kropsfedt | Fedtprocent
Kropstemperatur | Feber
Kropstemperatur (Fahrenheit) | Feber
Knogletæthed | Knogleskørhed
Øjentryk | Tryk i øjet_Grøn stær_Glaukom
Grebsstyrke | Håndkraft
Puls | Hjertefrekvens_Hjerteslag_Hjerterytme
Højde
Hofteomfang | Hoftemål
Insulindosis
Leddets bevægelighed | Smidighed
Muskelmasse | Muskler
Ægløsningstest | Ovulationstest_LH-test
Iltflow | Ilttilførsel_Liter ilt
Iltmætning | SpO2_Ilt i blodet_Saturation
Peak flow (PEF) | Astma
Vejrtrækninger | Åndedræt_Respirationsfrekvens
Vejrtrækninger under søvn | Åndedræt om natten
Hvilepuls | Puls i hvile
Seks minutters gangtest | 6-minutters gangtest
Spirometer-volumen | Lungekapacitet_Lungevolumen
Stressniveau
Hævede ankler | Ødem_Hævede fødder_Væske i benene
Urinens farve | Urinfarve
Urinmængde | Vandladning
Taljemål | Taljeomfang_Maveomfang_Livvidde
Velvære | Velbefindende
Albumin
ALAT (leverenzym) | ALT_Levertal
ASAT (leverenzym) | AST_Levertal
Bilirubin | Gulsot
BNP (markør for hjertesvigt)
Calcium | Kalcium
CD4-celletal | HIV
Kreatinin | Nyretal
eGFR (nyrefunktion) | Nyretal
Ferritin | Jerndepoter
Folat | Folinsyre_Folsyre_B9-vitamin
HbA1c | Langtidsblodsukker
HbA1c (mmol/mol) | Langtidsblodsukker
HDL-kolesterol | Det gode kolesterol
Hæmatokrit
Hæmoglobin | Blodprocent_Blodmangel
INR (blodets størkning) | Blodfortyndende
LDL-kolesterol | Det dårlige kolesterol
Kalium
PSA (prostata)
Reumafaktor | Leddegigt
Natrium
Totalkolesterol
Triglycerider | Fedt i blodet
TSH (skjoldbruskkirtel) | Stofskifte
Urinsyre | Urinsyregigt_Podagra
Ketoner i urinen
Protein i urinen | Æggehvide i urinen
Valproat i blodet | Valproinsyre
B12-vitamin | Vitamin B12
D-vitamin | Vitamin D
Hvide blodlegemer | Leukocytter
`;
