export default `
Angst | /10
Basal kroppstemperatur | °C
Hvileforbrenning | kcal
Blodsukker | mg/dL
Blodsukker (mmol/l) | mmol/l
Ketoner i blodet | mmol/l
Kroppsfett | %
Kroppstemperatur | °C
Kroppstemperatur (Fahrenheit) | °F
Beintetthet | T-score
Øyetrykk | mmHg
Gripestyrke | kg
Puls | bpm
Høyde | cm
Hofteomkrets | cm
Insulindose | Enhet(er)
Bevegelighet i ledd | Område
Muskelmasse | kg
Eggløsningstest | Ja/Nei
Oksygentilførsel | l/min
Oksygenmetning | %
Peak flow (PEF) | l/min
Pustefrekvens | pust/min
Pustefrekvens under søvn | pust/min
Hvilepuls | bpm
Seks minutters gangtest | m
Pustevolum (spirometer) | ml
Stressnivå | /10
Hovne ankler | Ja/Nei
Urinfarge
Urinmengde | ml
Livvidde | cm
Velvære | /10
Albumin | g/dl
ALAT (leverenzym) | U/l
ASAT (leverenzym) | U/l
Bilirubin | µmol/l
BNP (markør for hjertesvikt) | ng/l
Kalsium | mmol/l
CD4-celletall | celler/µl
Kreatinin | µmol/l
eGFR (nyrefunksjon) | ml/min
Ferritin | µg/l
Folat | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
HDL-kolesterol | mg/dl
Hematokrit | %
Hemoglobin | g/dl
INR (blodlevring) | INR-verdi
LDL-kolesterol | mg/dl
Kalium | mmol/l
PSA (prostata) | µg/l
Revmatoid faktor | IE/ml
Natrium | mmol/l
Totalkolesterol | mg/dl
Triglyserider | mg/dl
TSH (skjoldbruskkjertel) | µU/l
Urinsyre | mg/dl
Ketoner i urinen
Protein i urinen
Valproatnivå | µg/ml
Vitamin B12 | ng/l
Vitamin D | µg/l
Hvite blodceller | celler/µl
`;
