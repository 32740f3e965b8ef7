/** In the order of the English list. */
export default `
Tekanan darah 24 jam
Urine 24 jam
USG perut
ACTH
Albumin
Aldosteron
Fosfatase alkali (ALP)
Tes darah alergi (IgE)
Tes kulit alergi
Alfa-fetoprotein (AFP)
ALT (SGPT, enzim hati)
Amonia
Pemeriksaan air ketuban
Amilase
ANA (antibodi antinuklear)
ANCA (antibodi vaskulitis)
Angiografi
Anti-CCP (artritis reumatoid)
Hormon anti-Müllerian (AMH)
Analisis gas darah
AST (SGOT, enzim hati)
Audiogram (tes pendengaran)
Panel metabolik dasar
Bilirubin
Biopsi
Kadar alkohol darah
Hitung darah lengkap
Kultur darah
Gula darah
Gula darah puasa
Golongan darah dan faktor Rh
BNP (penanda gagal jantung)
Tes kepadatan tulang (DXA)
Biopsi sumsum tulang
Pemindaian tulang
Tes napas (H. pylori)
Tes napas (laktosa, fruktosa)
C-peptida
Protein C-reaktif (CRP)
CA 125
CA 15-3
CA 19-9
Kalsium
Kalprotektin dalam tinja
Kateterisasi jantung
CEA (penanda tumor)
Antibodi penyakit seliak
Seruloplasmin
Rontgen dada
Tes klamidia dan gonore
Kolesterol HDL
Kolesterol LDL
Kolesterol total
Kolonoskopi
Panel metabolik lengkap
Tembaga
Kortisol
Tes COVID-19
Kreatin kinase (CK)
Kreatinin
CT scan perut
CT scan dada
CT scan kepala
Sistoskopi
D-dimer
Rontgen gigi
DHEA-S
Tes narkoba
EKG (elektrokardiogram)
Ekokardiogram
EEG (gelombang otak)
Elektrolit
EMG (otot)
Endoskopi lambung
Estradiol
Tes treadmill jantung
Pemeriksaan mata
Tekanan bola mata
Feritin
Fibrinogen
Folat
FSH
Tes genetik
GFR (fungsi ginjal)
GGT (enzim hati)
Tes toleransi glukosa
Hormon pertumbuhan
HbA1c (gula darah jangka panjang)
Hemoglobin
Antibodi hepatitis A
Tes hepatitis B
Tes hepatitis C
Laporan histologi
Tes HIV
Monitor Holter (EKG 24 jam)
Homosistein
Tes HPV
Imunoglobulin
INR (kontrol pengencer darah)
Insulin
Zat besi
Panel fungsi ginjal
USG ginjal
Laktat
LDH
Timbal
LH
Lipase
Panel lemak darah
Lipoprotein(a)
Elastografi hati
Panel fungsi hati
Pungsi lumbal
Tes fungsi paru (spirometri)
Antibodi penyakit Lyme
Magnesium
Mamografi
MRI sendi
MRI perut
MRI otak
MRI tulang belakang
Tes hantaran saraf
Skrining bayi baru lahir
Pap smear
Hormon paratiroid (PTH)
Waktu tromboplastin parsial (PTT)
PET scan
Fosfat
Trombosit
Kalium
Tes kehamilan (hCG)
USG kehamilan
Progesteron
Prolaktin
Antigen spesifik prostat (PSA)
Elektroforesis protein
Protein total
Waktu protrombin (PT)
Retikulosit
Faktor reumatoid
Laju endap darah (LED)
Selenium
Analisis sperma
Pemeriksaan tidur
Natrium
Kultur tinja
Tes darah samar tinja
Tes parasit tinja
Tes streptokokus
Tes sifilis
T3 bebas
T4 bebas
Testosteron
Usap tenggorokan
Antibodi tiroid
Panel tiroid
USG tiroid
Saturasi transferin
Trigliserida
Troponin
TSH
Tes tuberkulosis
USG pembuluh leher
Urea (BUN)
Asam urat
Urinalisis
Albumin urine
Kultur urine
Vitamin A
Vitamin B1
Vitamin B12
Vitamin B6
Vitamin D
Vitamin E
Vitamin K
Sel darah putih
Rontgen tulang
Seng
`;
