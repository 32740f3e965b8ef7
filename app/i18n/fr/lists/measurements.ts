export default `
Niveau d’anxiété | Angoisse_Inquiétude
Température basale | Température au réveil
Métabolisme de base | Métabolisme basal
Glycémie | Sucre dans le sang_Taux de sucre_Glucose
Glycémie (mmol/l) | Sucre dans le sang_Taux de sucre_Glucose
Cétones dans le sang | Corps cétoniques_Cétose
Masse grasse | Graisse corporelle
Température corporelle | Fièvre
Température corporelle (Fahrenheit) | Fièvre
Densité osseuse | Ostéoporose_Densitométrie
Pression de l’œil | Tension oculaire_Pression oculaire_Pression intraoculaire_Glaucome
Force de préhension | Force de la main
Fréquence cardiaque | Pouls_Rythme cardiaque_Battements du cœur
Taille | Stature
Tour de hanches
Dose d’insuline
Mobilité articulaire | Souplesse_Amplitude articulaire
Masse musculaire | Muscles
Test d’ovulation | Test LH
Débit d’oxygène | Litres d’oxygène
Saturation en oxygène | SpO2_Oxymètre_Oxygène dans le sang
Débit expiratoire de pointe (DEP) | Peak flow_Débit de pointe_Asthme
Fréquence respiratoire | Rythme respiratoire_Respirations par minute
Fréquence respiratoire pendant le sommeil | Rythme respiratoire la nuit
Fréquence cardiaque au repos | Pouls au repos
Distance de marche en six minutes | Test de marche_Marche de 6 minutes
Volume au spiromètre | Capacité pulmonaire_Volume pulmonaire
Niveau de stress
Chevilles gonflées | Œdème_Pieds gonflés_Rétention d’eau
Couleur des urines | Couleur de l’urine_Pipi
Volume des urines | Quantité d’urine_Diurèse_Pipi
Tour de taille | Tour de ventre
Bien-être
Albumine
ALAT (enzyme du foie) | ALT_TGP_SGPT_Transaminases
ASAT (enzyme du foie) | AST_TGO_SGOT_Transaminases
Bilirubine | Jaunisse
BNP (marqueur d’insuffisance cardiaque)
Calcium | Calcémie
Taux de CD4 | Lymphocytes T_VIH
Créatinine | Fonction rénale
DFG estimé (fonction des reins) | Débit de filtration glomérulaire_Fonction rénale
Ferritine | Réserves en fer
Folates | Acide folique_Vitamine B9
HbA1c | Hémoglobine glyquée
HbA1c (mmol/mol) | Hémoglobine glyquée
Cholestérol HDL | Bon cholestérol
Hématocrite
Hémoglobine | Anémie
INR (coagulation) | Anticoagulant
Cholestérol LDL | Mauvais cholestérol
Potassium | Kaliémie
PSA (prostate)
Facteur rhumatoïde | Polyarthrite
Sodium | Natrémie
Cholestérol total
Triglycérides | Graisses dans le sang
TSH (thyroïde)
Acide urique | Goutte
Cétones dans les urines
Protéines dans les urines | Protéinurie
Taux de valproate | Acide valproïque
Vitamine B12 | Cobalamine
Vitamine D
Globules blancs | Leucocytes
`;
