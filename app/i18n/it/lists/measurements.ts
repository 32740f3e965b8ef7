/**
 * Gives the Italian names of body measurements and lab values, a line for each, with other words
 * for the same thing where there are some. A bar with a space on both sides ends the name, and
 * underscores part the other words, which may hold spaces: "Glicemia | Zucchero nel
 * sangue_Glucosio" is the name "Glicemia" with "Zucchero nel sangue" and "Glucosio". Lines such as
 * "Circonferenza dei fianchi" have no bar, so the second part can be absent. The other words
 * aren't unique: "Febbre" stands under both body temperature lines and "Transaminasi" under both
 * ALT and AST, so one word can lead to several names. A unit in parentheses, as in "Glicemia
 * (mmol/l)", sets apart lines that otherwise share a name.
 */
export default `
Livello di ansia | Agitazione_Preoccupazione
Temperatura basale | Temperatura al risveglio
Metabolismo basale | Metabolismo a riposo
Glicemia | Zucchero nel sangue_Glucosio
Glicemia (mmol/l) | Zucchero nel sangue_Glucosio
Chetoni nel sangue | Corpi chetonici_Chetosi
Grasso corporeo | Massa grassa
Temperatura corporea | Febbre
Temperatura corporea (Fahrenheit) | Febbre
Densità ossea | Osteoporosi_MOC_Densitometria
Pressione dell’occhio | Pressione oculare_Pressione intraoculare_Glaucoma
Forza della presa | Forza della mano
Frequenza cardiaca | Battito_Polso_Pulsazioni
Altezza | Statura
Circonferenza dei fianchi
Dose di insulina
Mobilità dell’articolazione | Flessibilità_Mobilità articolare
Massa muscolare | Muscoli
Test di ovulazione | Test LH
Flusso di ossigeno | Litri di ossigeno
Saturazione di ossigeno | SpO2_Saturimetro_Ossigeno nel sangue
Picco di flusso espiratorio (PEF) | Peak flow_Asma
Frequenza respiratoria | Respiri al minuto_Atti respiratori
Frequenza respiratoria nel sonno | Respiri di notte
Frequenza cardiaca a riposo | Battito a riposo_Polso a riposo
Distanza nel cammino di sei minuti | Test del cammino_Cammino di 6 minuti
Volume allo spirometro | Capacità polmonare_Volume polmonare
Livello di stress
Caviglie gonfie | Edema_Piedi gonfi_Gonfiore_Ritenzione idrica
Colore dell’urina | Colore della pipì
Quantità di urina | Volume di urina_Diuresi
Circonferenza della vita | Girovita_Pancia
Benessere
Albumina
ALT (enzima del fegato) | GPT_ALAT_Transaminasi
AST (enzima del fegato) | GOT_ASAT_Transaminasi
Bilirubina | Ittero
BNP (scompenso cardiaco)
Calcio
Conta delle cellule CD4 | Linfociti T_HIV
Creatinina | Funzionalità renale
Filtrato glomerulare (funzione dei reni) | eGFR_Funzionalità renale
Ferritina | Riserve di ferro
Folati | Acido folico_Vitamina B9
HbA1c | Emoglobina glicata
HbA1c (mmol/mol) | Emoglobina glicata
Colesterolo HDL | Colesterolo buono
Ematocrito
Emoglobina | Anemia
INR (coagulazione) | Anticoagulante
Colesterolo LDL | Colesterolo cattivo
Potassio
PSA (prostata)
Fattore reumatoide | Artrite
Sodio
Colesterolo totale
Trigliceridi | Grassi nel sangue
TSH (tiroide)
Acido urico | Gotta
Chetoni nelle urine
Proteine nelle urine | Proteinuria
Livello di valproato | Acido valproico
Vitamina B12 | Cobalamina
Vitamina D
Globuli bianchi | Leucociti
`;
