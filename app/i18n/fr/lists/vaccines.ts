/** In the order of the English list. */
export default `
Varicelle
Chikungunya
Choléra
COVID-19
Dengue
Diphtérie
DTCa (pour enfants)
Haemophilus influenzae b (Hib)
Hépatite A
Hépatites A et B
Hépatite B
Hexavalent (6 en 1)
Papillomavirus humains (HPV)
Grippe
Encéphalite japonaise
Paludisme
Rougeole
Rougeole, oreillons, rubéole (ROR)
Méningocoques ACWY
Méningocoque B
Méningocoque C
RORV (ROR et varicelle)
Mpox
Oreillons
Pneumocoque
Poliomyélite
Rage
Virus respiratoire syncytial (VRS)
Rotavirus
Rubéole
Zona
Variole
dT (tétanos, diphtérie)
dTca (dT et coqueluche)
Tétanos
Encéphalite à tiques
Tuberculose (BCG)
Typhoïde
Coqueluche
Fièvre jaune
`;
