export default `
Livello di ansia | /10
Temperatura basale | °C
Metabolismo basale | kcal
Glicemia | mg/dL
Glicemia (mmol/l) | mmol/l
Chetoni nel sangue | mmol/l
Grasso corporeo | %
Temperatura corporea | °C
Temperatura corporea (Fahrenheit) | °F
Densità ossea | T-score
Pressione dell’occhio | mmHg
Forza della presa | kg
Frequenza cardiaca | bpm
Altezza | cm
Circonferenza dei fianchi | cm
Dose di insulina | Unità
Mobilità dell’articolazione | Ampiezza
Massa muscolare | kg
Test di ovulazione | Sì/No
Flusso di ossigeno | l/min
Saturazione di ossigeno | %
Picco di flusso espiratorio (PEF) | l/min
Frequenza respiratoria | respiri/min
Frequenza respiratoria nel sonno | respiri/min
Frequenza cardiaca a riposo | bpm
Distanza nel cammino di sei minuti | m
Volume allo spirometro | ml
Livello di stress | /10
Caviglie gonfie | Sì/No
Colore dell’urina
Quantità di urina | ml
Circonferenza della vita | cm
Benessere | /10
Albumina | g/dl
ALT (enzima del fegato) | U/l
AST (enzima del fegato) | U/l
Bilirubina | µmol/l
BNP (scompenso cardiaco) | ng/l
Calcio | mmol/l
Conta delle cellule CD4 | cellule/µl
Creatinina | µmol/l
Filtrato glomerulare (funzione dei reni) | ml/min
Ferritina | µg/l
Folati | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
Colesterolo HDL | mg/dl
Ematocrito | %
Emoglobina | g/dl
INR (coagulazione) | valore INR
Colesterolo LDL | mg/dl
Potassio | mmol/l
PSA (prostata) | µg/l
Fattore reumatoide | UI/ml
Sodio | mmol/l
Colesterolo totale | mg/dl
Trigliceridi | mg/dl
TSH (tiroide) | µU/l
Acido urico | mg/dl
Chetoni nelle urine
Proteine nelle urine
Livello di valproato | µg/ml
Vitamina B12 | ng/l
Vitamina D | µg/l
Globuli bianchi | cellule/µl
`;
