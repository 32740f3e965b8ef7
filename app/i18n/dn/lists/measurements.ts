export default `
Angstniveau | /10
Basaltemperatur | °C
Hvilestofskifte | kcal
Blodsukker | mg/dL
Blodsukker (mmol/l) | mmol/l
Ketoner i blodet | mmol/l
Kropsfedt | %
Kropstemperatur | °C
Kropstemperatur (Fahrenheit) | °F
Knogletæthed | T-score
Øjentryk | mmHg
Grebsstyrke | kg
Puls | bpm
Højde | cm
Hofteomfang | cm
Insulindosis | Enhed(er)
Leddets bevægelighed | Område
Muskelmasse | kg
Ægløsningstest | Ja/Nej
Iltflow | l/min
Iltmætning | %
Peak flow (PEF) | l/min
Vejrtrækninger | vejrtrækninger/min
Vejrtrækninger under søvn | vejrtrækninger/min
Hvilepuls | bpm
Seks minutters gangtest | m
Spirometer-volumen | ml
Stressniveau | /10
Hævede ankler | Ja/Nej
Urinens farve
Urinmængde | ml
Taljemål | cm
Velvære | /10
Albumin | g/dl
ALAT (leverenzym) | U/l
ASAT (leverenzym) | U/l
Bilirubin | µmol/l
BNP (markør for hjertesvigt) | ng/l
Calcium | mmol/l
CD4-celletal | celler/µl
Kreatinin | µmol/l
eGFR (nyrefunktion) | ml/min
Ferritin | µg/l
Folat | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
HDL-kolesterol | mg/dl
Hæmatokrit | %
Hæmoglobin | g/dl
INR (blodets størkning) | INR-værdi
LDL-kolesterol | mg/dl
Kalium | mmol/l
PSA (prostata) | µg/l
Reumafaktor | IE/ml
Natrium | mmol/l
Totalkolesterol | mg/dl
Triglycerider | mg/dl
TSH (skjoldbruskkirtel) | µU/l
Urinsyre | mg/dl
Ketoner i urinen
Protein i urinen
Valproat i blodet | µg/ml
B12-vitamin | ng/l
D-vitamin | µg/l
Hvide blodlegemer | celler/µl
`;
