/** In the order of the English list. */
export default `
Skoldkopper (varicella)
Chikungunya
Kolera
Covid-19
Denguefeber
Difteri
DTaP (til børn)
Haemophilus influenzae b (Hib)
Hepatitis A
Hepatitis A og B
Hepatitis B
Seks i én (hexavalent)
Human papillomavirus (HPV)
Influenza
Japansk hjernebetændelse
Malaria
Mæslinger
Mæslinger, fåresyge, røde hunde (MFR)
Meningokok ACWY
Meningokok B
Meningokok C
MFR og skoldkopper
Mpox
Fåresyge
Pneumokokker
Polio
Rabies
Respiratorisk syncytialvirus (RSV)
Rotavirus
Røde hunde
Helvedesild (herpes zoster)
Kopper
Td (stivkrampe, difteri)
Tdap (Td og kighoste)
Stivkrampe
Flåtbåren hjernebetændelse (TBE)
Tuberkulose (BCG)
Tyfus
Kighoste (pertussis)
Gul feber
`;
