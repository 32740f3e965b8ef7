export default `
Angst | /10
Basaltemperatur | °C
Grundumsatz | kcal
Blutzucker | mg/dL
Blutzucker (mmol/l) | mmol/l
Ketone im Blut | mmol/l
Körperfett | %
Körpertemperatur | °C
Körpertemperatur (Fahrenheit) | °F
Knochendichte | T-Score
Augeninnendruck | mmHg
Griffkraft | kg
Herzfrequenz | bpm
Körpergröße | cm
Hüftumfang | cm
Insulindosis | Einheit(en)
Gelenkbeweglichkeit | Bereich
Muskelmasse | kg
Ovulationstest | Ja/Nein
Sauerstoffdurchfluss | l/min
Sauerstoffsättigung | %
Peak-Flow (PEF) | l/min
Atemfrequenz | Atemzüge/min
Atemfrequenz im Schlaf | Atemzüge/min
Ruhepuls | bpm
Sechs-Minuten-Gehstrecke | m
Atemvolumen (Spirometer) | ml
Stresslevel | /10
Geschwollene Knöchel | Ja/Nein
Urinfarbe
Urinmenge | ml
Taillenumfang | cm
Wohlbefinden | /10
Albumin | g/dl
GPT/ALT (Leberwert) | U/l
GOT/AST (Leberwert) | U/l
Bilirubin | µmol/l
BNP (Herzinsuffizienz-Marker) | ng/l
Kalzium | mmol/l
CD4-Zellzahl | Zellen/µl
Kreatinin | µmol/l
eGFR (Nierenfunktion) | ml/min
Ferritin | µg/l
Folsäure | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
HDL-Cholesterin | mg/dl
Hämatokrit | %
Hämoglobin | g/dl
INR (Blutgerinnung) | INR-Wert
LDL-Cholesterin | mg/dl
Kalium | mmol/l
PSA (Prostata) | µg/l
Rheumafaktor | IE/ml
Natrium | mmol/l
Gesamtcholesterin | mg/dl
Triglyzeride | mg/dl
TSH (Schilddrüse) | µU/l
Harnsäure | mg/dl
Ketone im Urin
Eiweiß im Urin
Valproat-Spiegel | µg/ml
Vitamin B12 | ng/l
Vitamin D | µg/l
Leukozyten | Zellen/µl
`;
