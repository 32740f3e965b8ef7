export default `
Angst | Nervosität_Sorgen
Basaltemperatur | Aufwachtemperatur_Morgentemperatur
Grundumsatz | Stoffwechsel
Blutzucker | Glukose_Glucose
Blutzucker (mmol/l) | Glukose_Glucose
Ketone im Blut | Blutketone_Ketose
Körperfett | Fettanteil
Körpertemperatur | Fieber
Körpertemperatur (Fahrenheit) | Fieber
Knochendichte | Osteoporose_DXA
Augeninnendruck | Augendruck_Glaukom_Grüner Star
Griffkraft | Handkraft
Herzfrequenz | Puls_Herzschlag
Körpergröße
Hüftumfang | Hüfte
Insulindosis
Gelenkbeweglichkeit | Mobilität
Muskelmasse | Muskeln
Ovulationstest | Eisprung_LH-Test
Sauerstoffdurchfluss | Sauerstofffluss_O2-Fluss
Sauerstoffsättigung | SpO2_Sauerstoff im Blut_Pulsoximeter
Peak-Flow (PEF) | Peak Flow_Peakflow_Asthma
Atemfrequenz | Atemzüge_Atmung
Atemfrequenz im Schlaf | Atemzüge im Schlaf
Ruhepuls | Ruheherzfrequenz
Sechs-Minuten-Gehstrecke | 6-Minuten-Gehtest_Gehtest
Atemvolumen (Spirometer) | Lungenvolumen_Lungenfunktion
Stresslevel | Anspannung
Geschwollene Knöchel | Ödeme_Wasser in den Beinen_Geschwollene Füße_Dicke Füße
Urinfarbe | Farbe des Urins
Urinmenge | Wasserlassen
Taillenumfang | Bauchumfang
Wohlbefinden
Albumin
GPT/ALT (Leberwert) | ALAT_Leberwerte
GOT/AST (Leberwert) | ASAT_Leberwerte
Bilirubin | Gelbsucht
BNP (Herzinsuffizienz-Marker)
Kalzium | Calcium
CD4-Zellzahl | Helferzellen_HIV
Kreatinin | Nierenwert
eGFR (Nierenfunktion) | Nierenwert_Filtrationsrate
Ferritin | Eisenspeicher
Folsäure | Folat_Vitamin B9
HbA1c | Langzeitzucker_Langzeitblutzucker
HbA1c (mmol/mol) | Langzeitzucker_Langzeitblutzucker
HDL-Cholesterin | Gutes Cholesterin
Hämatokrit
Hämoglobin | Blutfarbstoff_Hb-Wert_Blutarmut
INR (Blutgerinnung) | Gerinnungswert_Blutverdünner
LDL-Cholesterin | Schlechtes Cholesterin
Kalium
PSA (Prostata)
Rheumafaktor | Rheumawert
Natrium
Gesamtcholesterin
Triglyzeride | Triglyceride_Blutfette
TSH (Schilddrüse) | Schilddrüsenwert
Harnsäure | Gicht
Ketone im Urin
Eiweiß im Urin | Protein im Urin
Valproat-Spiegel | Valproinsäure
Vitamin B12 | Cobalamin
Vitamin D
Leukozyten | Weiße Blutkörperchen
`;
