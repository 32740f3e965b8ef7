export default `
Niveau d’anxiété
Température basale
Métabolisme de base
Glycémie
Glycémie (mmol/l)
Cétones dans le sang
Masse grasse
Température corporelle
Température corporelle (Fahrenheit)
Densité osseuse
Pression de l’œil
Force de préhension
Fréquence cardiaque
Taille
Tour de hanches
Dose d’insuline
Mobilité articulaire
Masse musculaire
Test d’ovulation
Débit d’oxygène
Saturation en oxygène
Débit expiratoire de pointe (DEP)
Fréquence respiratoire
Fréquence respiratoire pendant le sommeil
Fréquence cardiaque au repos
Distance de marche en six minutes
Volume au spiromètre
Niveau de stress
Chevilles gonflées
Couleur des urines
Volume des urines
Tour de taille
Bien-être
Albumine
ALAT (enzyme du foie)
ASAT (enzyme du foie)
Bilirubine
BNP (marqueur d’insuffisance cardiaque)
Calcium
Taux de CD4
Créatinine
DFG estimé (fonction des reins)
Ferritine
Folates
HbA1c
HbA1c (mmol/mol)
Cholestérol HDL
Hématocrite
Hémoglobine
INR (coagulation)
Cholestérol LDL
Potassium
PSA (prostate)
Facteur rhumatoïde
Sodium
Cholestérol total
Triglycérides
TSH (thyroïde)
Acide urique
Cétones dans les urines
Protéines dans les urines
Taux de valproate
Vitamine B12
Vitamine D
Globules blancs
`;
