/**
 * Lists Italian names of medical tests and examinations, from blood values to scans and biopsies,
 * as one string with a whole line for each name. The line break is the only safe divider: "Test
 * del respiro (lattosio, fruttosio)" has a comma inside, and splitting there would make two broken
 * names. Parentheses mostly add an abbreviation or a plain explanation, but in "Lipoproteina(a)"
 * they belong to the name, so cutting them off would leave "Lipoproteina". They also keep near
 * twins apart, such as the two lines that start with "Test del respiro". The order doesn't follow
 * the Italian alphabet, as "Pressione nelle 24 ore" comes first and "Albumina" later.
 */
export default `
Pressione nelle 24 ore
Urine delle 24 ore
Ecografia dell’addome
ACTH
Albumina
Aldosterone
Fosfatasi alcalina (ALP)
Esame del sangue per le allergie (IgE)
Test cutaneo per le allergie
Alfa-fetoproteina (AFP)
ALT (enzima del fegato)
Ammoniaca
Amniocentesi
Amilasi
ANA (anticorpi antinucleo)
ANCA (anticorpi della vasculite)
Angiografia
Anti-CCP (artrite reumatoide)
Ormone antimülleriano (AMH)
Emogasanalisi arteriosa
AST (enzima del fegato)
Audiogramma (esame dell’udito)
Profilo metabolico di base
Bilirubina
Biopsia
Alcol nel sangue
Emocromo
Emocoltura
Glicemia
Glicemia a digiuno
Gruppo sanguigno e fattore Rh
BNP (scompenso cardiaco)
Densitometria ossea (DXA)
Biopsia del midollo osseo
Scintigrafia ossea
Test del respiro (H. pylori)
Test del respiro (lattosio, fruttosio)
Peptide C
Proteina C reattiva (PCR)
CA 125
CA 15-3
CA 19-9
Calcio
Calprotectina fecale
Cateterismo cardiaco
CEA (marcatore tumorale)
Anticorpi della celiachia
Ceruloplasmina
Radiografia del torace
Test per clamidia e gonorrea
Colesterolo HDL
Colesterolo LDL
Colesterolo totale
Colonscopia
Profilo metabolico completo
Rame
Cortisolo
Test COVID-19
Creatinchinasi (CK)
Creatinina
TAC dell’addome
TAC del torace
TAC della testa
Cistoscopia
D-dimero
Radiografia dei denti
DHEA-S
Test delle droghe
ECG (elettrocardiogramma)
Ecocardiogramma
EEG (onde cerebrali)
Elettroliti
EMG (muscoli)
Gastroscopia
Estradiolo
ECG sotto sforzo
Visita oculistica
Pressione dell’occhio
Ferritina
Fibrinogeno
Folati
FSH
Test genetico
Filtrato glomerulare (funzione dei reni)
Gamma-GT (enzima del fegato)
Curva da carico di glucosio
Ormone della crescita
HbA1c (emoglobina glicata)
Emoglobina
Anticorpi dell’epatite A
Test dell’epatite B
Test dell’epatite C
Esame istologico
Test HIV
Holter (ECG di 24 ore)
Omocisteina
Test HPV
Immunoglobuline
INR (controllo degli anticoagulanti)
Insulina
Ferro
Esami della funzione renale
Ecografia dei reni
Lattato
LDH
Piombo
LH
Lipasi
Profilo lipidico
Lipoproteina(a)
Elastografia del fegato
Esami della funzione epatica
Puntura lombare
Test della funzione polmonare (spirometria)
Anticorpi della malattia di Lyme
Magnesio
Mammografia
Risonanza magnetica di un’articolazione
Risonanza magnetica dell’addome
Risonanza magnetica del cervello
Risonanza magnetica della colonna
Studio della conduzione nervosa
Screening neonatale
Pap test
Paratormone (PTH)
Tempo di tromboplastina parziale (PTT)
PET
Fosfato
Piastrine
Potassio
Test di gravidanza (hCG)
Ecografia in gravidanza
Progesterone
Prolattina
Antigene prostatico specifico (PSA)
Elettroforesi delle proteine
Proteine totali
Tempo di protrombina (PT)
Reticolociti
Fattore reumatoide
Velocità di eritrosedimentazione (VES)
Selenio
Spermiogramma
Studio del sonno
Sodio
Coprocoltura
Sangue occulto nelle feci
Ricerca di parassiti nelle feci
Test per lo streptococco
Test della sifilide
T3 libero
T4 libero
Testosterone
Tampone faringeo
Anticorpi anti-tiroide
Esami della tiroide
Ecografia della tiroide
Saturazione della transferrina
Trigliceridi
Troponina
TSH
Test della tubercolosi
Ecografia delle arterie del collo
Azotemia (urea)
Acido urico
Esame delle urine
Albumina nelle urine
Urinocoltura
Vitamina A
Vitamina B1
Vitamina B12
Vitamina B6
Vitamina D
Vitamina E
Vitamina K
Globuli bianchi
Radiografia di un osso
Zinco
`;
