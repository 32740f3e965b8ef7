export default `
Tingkat kecemasan | /10
Suhu basal tubuh | °C
Laju metabolisme basal | kcal
Gula darah | mg/dL
Gula darah (mmol/L) | mmol/L
Keton darah | mmol/L
Lemak tubuh | %
Suhu tubuh | °C
Suhu tubuh (Fahrenheit) | °F
Kepadatan tulang | Skor-T
Tekanan bola mata | mmHg
Kekuatan genggaman | kg
Detak jantung | bpm
Tinggi badan | cm
Lingkar pinggul | cm
Dosis insulin | Unit
Rentang gerak sendi | Rentang
Massa otot | kg
Tes ovulasi | Ya/Tidak
Laju aliran oksigen | L/mnt
Saturasi oksigen | %
Arus puncak ekspirasi (APE) | L/mnt
Laju napas | napas/mnt
Laju napas saat tidur | napas/mnt
Detak jantung istirahat | bpm
Jarak jalan enam menit | m
Volume spirometer | ml
Tingkat stres | /10
Pergelangan kaki bengkak | Ya/Tidak
Warna urine
Jumlah urine | ml
Lingkar pinggang | cm
Keadaan umum | /10
Albumin | g/dL
SGPT/ALT (enzim hati) | U/L
SGOT/AST (enzim hati) | U/L
Bilirubin | µmol/L
BNP (penanda gagal jantung) | ng/L
Kalsium | mmol/L
Jumlah sel CD4 | sel/µL
Kreatinin | µmol/L
eGFR (fungsi ginjal) | mL/mnt
Feritin | µg/L
Folat | µg/L
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
Kolesterol HDL | mg/dL
Hematokrit | %
Hemoglobin | g/dL
INR (pembekuan darah) | Nilai INR
Kolesterol LDL | mg/dL
Kalium | mmol/L
PSA (prostat) | µg/L
Faktor reumatoid | IU/mL
Natrium | mmol/L
Kolesterol total | mg/dL
Trigliserida | mg/dL
TSH (tiroid) | µU/L
Asam urat | mg/dL
Keton urine
Protein urine
Kadar valproat | µg/mL
Vitamin B12 | ng/L
Vitamin D | µg/L
Sel darah putih | sel/µL
`;
