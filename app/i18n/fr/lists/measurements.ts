export default `
Niveau d’anxiété | /10
Température basale | °C
Métabolisme de base | kcal
Glycémie | mg/dL
Glycémie (mmol/l) | mmol/l
Cétones dans le sang | mmol/l
Masse grasse | %
Température corporelle | °C
Température corporelle (Fahrenheit) | °F
Densité osseuse | T-score
Pression de l’œil | mmHg
Force de préhension | kg
Fréquence cardiaque | bpm
Taille | cm
Tour de hanches | cm
Dose d’insuline | Unité(s)
Mobilité articulaire | Amplitude
Masse musculaire | kg
Test d’ovulation | Oui/Non
Débit d’oxygène | l/min
Saturation en oxygène | %
Débit expiratoire de pointe (DEP) | l/min
Fréquence respiratoire | respirations/min
Fréquence respiratoire pendant le sommeil | respirations/min
Fréquence cardiaque au repos | bpm
Distance de marche en six minutes | m
Volume au spiromètre | ml
Niveau de stress | /10
Chevilles gonflées | Oui/Non
Couleur des urines
Volume des urines | ml
Tour de taille | cm
Bien-être | /10
Albumine | g/dl
ALAT (enzyme du foie) | U/l
ASAT (enzyme du foie) | U/l
Bilirubine | µmol/l
BNP (marqueur d’insuffisance cardiaque) | ng/l
Calcium | mmol/l
Taux de CD4 | cellules/µl
Créatinine | µmol/l
DFG estimé (fonction des reins) | ml/min
Ferritine | µg/l
Folates | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
Cholestérol HDL | mg/dl
Hématocrite | %
Hémoglobine | g/dl
INR (coagulation) | valeur d’INR
Cholestérol LDL | mg/dl
Potassium | mmol/l
PSA (prostate) | µg/l
Facteur rhumatoïde | UI/ml
Sodium | mmol/l
Cholestérol total | mg/dl
Triglycérides | mg/dl
TSH (thyroïde) | µU/l
Acide urique | mg/dl
Cétones dans les urines
Protéines dans les urines
Taux de valproate | µg/ml
Vitamine B12 | ng/l
Vitamine D | µg/l
Globules blancs | cellules/µl
`;
