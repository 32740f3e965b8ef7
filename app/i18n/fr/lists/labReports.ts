/** In the order of the English list. */
export default `
Tension artérielle sur 24 heures
Urines de 24 heures
Échographie de l’abdomen
ACTH
Albumine
Aldostérone
Phosphatases alcalines (PAL)
Test sanguin d’allergie (IgE)
Tests cutanés d’allergie
Alpha-fœtoprotéine (AFP)
ALAT (enzyme du foie)
Ammoniac
Amniocentèse
Amylase
ANA (anticorps antinucléaires)
ANCA (anticorps des vascularites)
Angiographie
Anti-CCP (polyarthrite rhumatoïde)
Hormone antimüllérienne (AMH)
Gaz du sang artériel
ASAT (enzyme du foie)
Audiogramme (test d’audition)
Bilan métabolique de base
Bilirubine
Biopsie
Alcoolémie
Numération sanguine (NFS)
Hémoculture
Glycémie
Glycémie à jeun
Groupe sanguin et rhésus
BNP (marqueur d’insuffisance cardiaque)
Densitométrie osseuse (DXA)
Biopsie de la moelle osseuse
Scintigraphie osseuse
Test respiratoire (H. pylori)
Test respiratoire (lactose, fructose)
Peptide C
Protéine C réactive (CRP)
CA 125
CA 15-3
CA 19-9
Calcium
Calprotectine dans les selles
Cathétérisme cardiaque
ACE (marqueur tumoral)
Anticorps de la maladie cœliaque
Céruloplasmine
Radiographie du thorax
Test de chlamydia et gonorrhée
Cholestérol HDL
Cholestérol LDL
Cholestérol total
Coloscopie
Bilan métabolique complet
Cuivre
Cortisol
Test COVID-19
Créatine kinase (CK)
Créatinine
Scanner de l’abdomen
Scanner du thorax
Scanner de la tête
Cystoscopie
D-dimères
Radiographie dentaire
SDHEA
Dépistage de drogues
ECG (électrocardiogramme)
Échographie du cœur
EEG (ondes du cerveau)
Électrolytes
EMG (muscles)
Endoscopie de l’estomac
Estradiol
Épreuve d’effort
Examen des yeux
Pression de l’œil
Ferritine
Fibrinogène
Folates
FSH
Test génétique
DFG (fonction des reins)
GGT (enzyme du foie)
Test de tolérance au glucose
Hormone de croissance
HbA1c (glycémie sur trois mois)
Hémoglobine
Anticorps de l’hépatite A
Test de l’hépatite B
Test de l’hépatite C
Compte rendu d’histologie
Test VIH
Holter (ECG de 24 heures)
Homocystéine
Test HPV
Immunoglobulines
INR (contrôle des anticoagulants)
Insuline
Fer
Bilan rénal
Échographie des reins
Lactate
LDH
Plomb
LH
Lipase
Bilan lipidique
Lipoprotéine(a)
Élastographie du foie
Bilan hépatique
Ponction lombaire
Test du souffle (spirométrie)
Anticorps de la maladie de Lyme
Magnésium
Mammographie
IRM d’une articulation
IRM de l’abdomen
IRM du cerveau
IRM de la colonne vertébrale
Mesure de la conduction nerveuse
Dépistage du nouveau-né
Frottis du col de l’utérus
Parathormone (PTH)
Temps de céphaline activée (TCA)
TEP (PET scan)
Phosphate
Plaquettes
Potassium
Test de grossesse (hCG)
Échographie de grossesse
Progestérone
Prolactine
Antigène prostatique spécifique (PSA)
Électrophorèse des protéines
Protéines totales
Taux de prothrombine (TP)
Réticulocytes
Facteur rhumatoïde
Vitesse de sédimentation (VS)
Sélénium
Spermogramme
Examen du sommeil
Sodium
Coproculture
Recherche de sang caché dans les selles
Recherche de parasites dans les selles
Test du streptocoque
Test de la syphilis
T3 libre
T4 libre
Testostérone
Prélèvement de gorge
Anticorps antithyroïdiens
Bilan thyroïdien
Échographie de la thyroïde
Saturation de la transferrine
Triglycérides
Troponine
TSH
Test de la tuberculose
Échographie des artères du cou
Urée
Acide urique
Analyse d’urine
Albumine dans les urines
Culture d’urine (ECBU)
Vitamine A
Vitamine B1
Vitamine B12
Vitamine B6
Vitamine D
Vitamine E
Vitamine K
Globules blancs
Radiographie d’un os
Zinc
`;
