export default `
Livello di ansia
Temperatura basale
Metabolismo basale
Glicemia
Glicemia (mmol/l)
Chetoni nel sangue
Grasso corporeo
Temperatura corporea
Temperatura corporea (Fahrenheit)
Densità ossea
Pressione dell’occhio
Forza della presa
Frequenza cardiaca
Altezza
Circonferenza dei fianchi
Dose di insulina
Mobilità dell’articolazione
Massa muscolare
Test di ovulazione
Flusso di ossigeno
Saturazione di ossigeno
Picco di flusso espiratorio (PEF)
Frequenza respiratoria
Frequenza respiratoria nel sonno
Frequenza cardiaca a riposo
Distanza nel cammino di sei minuti
Volume allo spirometro
Livello di stress
Caviglie gonfie
Colore dell’urina
Quantità di urina
Circonferenza della vita
Benessere
Albumina
ALT (enzima del fegato)
AST (enzima del fegato)
Bilirubina
BNP (scompenso cardiaco)
Calcio
Conta delle cellule CD4
Creatinina
Filtrato glomerulare (funzione dei reni)
Ferritina
Folati
HbA1c
HbA1c (mmol/mol)
Colesterolo HDL
Ematocrito
Emoglobina
INR (coagulazione)
Colesterolo LDL
Potassio
PSA (prostata)
Fattore reumatoide
Sodio
Colesterolo totale
Trigliceridi
TSH (tiroide)
Acido urico
Chetoni nelle urine
Proteine nelle urine
Livello di valproato
Vitamina B12
Vitamina D
Globuli bianchi
`;
