export default `
Tingkat kecemasan | Gelisah_Khawatir
Suhu basal tubuh | Suhu saat bangun
Laju metabolisme basal
Gula darah | Glukosa
Gula darah (mmol/L) | Glukosa
Keton darah | Ketosis
Lemak tubuh | Persentase lemak
Suhu tubuh | Demam
Suhu tubuh (Fahrenheit) | Demam
Kepadatan tulang | Osteoporosis
Tekanan bola mata | Tekanan mata_Glaukoma
Kekuatan genggaman | Kekuatan tangan
Detak jantung | Denyut nadi_Denyut jantung
Tinggi badan
Lingkar pinggul
Dosis insulin
Rentang gerak sendi | Kelenturan
Massa otot
Tes ovulasi | Masa subur_Tes LH
Laju aliran oksigen | Liter oksigen
Saturasi oksigen | SpO2_Kadar oksigen_Oksimeter
Arus puncak ekspirasi (APE) | Peak flow_Asma
Laju napas | Frekuensi napas
Laju napas saat tidur | Frekuensi napas saat tidur
Detak jantung istirahat | Denyut nadi istirahat
Jarak jalan enam menit | Tes jalan 6 menit
Volume spirometer | Kapasitas paru-paru
Tingkat stres
Pergelangan kaki bengkak | Edema
Warna urine | Warna kencing_Warna air seni
Jumlah urine | Jumlah kencing_Jumlah air seni
Lingkar pinggang | Lingkar perut
Keadaan umum | Kondisi tubuh
Albumin
SGPT/ALT (enzim hati) | Fungsi hati
SGOT/AST (enzim hati) | Fungsi hati
Bilirubin | Penyakit kuning
BNP (penanda gagal jantung)
Kalsium
Jumlah sel CD4 | HIV
Kreatinin | Fungsi ginjal
eGFR (fungsi ginjal)
Feritin | Cadangan zat besi
Folat | Asam folat_Vitamin B9
HbA1c | Gula darah tiga bulan
HbA1c (mmol/mol) | Gula darah tiga bulan
Kolesterol HDL | Kolesterol baik
Hematokrit
Hemoglobin | Anemia
INR (pembekuan darah) | Pengencer darah
Kolesterol LDL | Kolesterol jahat
Kalium | Potasium
PSA (prostat)
Faktor reumatoid | Rematik
Natrium | Sodium
Kolesterol total
Trigliserida | Lemak darah
TSH (tiroid)
Asam urat
Keton urine
Protein urine
Kadar valproat | Asam valproat
Vitamin B12
Vitamin D
Sel darah putih | Leukosit
`;
