/** In the order of the English list. */
export default `
Vannkopper (varicella)
Chikungunya
Kolera
Covid-19
Denguefeber
Difteri
DTaP (for barn)
Haemophilus influenzae b (Hib)
Hepatitt A
Hepatitt A og B
Hepatitt B
Kombinasjonsvaksine (6 i 1)
Humant papillomavirus (HPV)
Influensa
Japansk encefalitt
Malaria
Meslinger
Meslinger, kusma, røde hunder (MMR)
Meningokokk ACWY
Meningokokk B
Meningokokk C
MMRV (MMR og vannkopper)
Mpox
Kusma
Pneumokokk
Polio
Rabies
Respiratorisk syncytialvirus (RSV)
Rotavirus
Røde hunder
Helvetesild (herpes zoster)
Kopper
Td (stivkrampe, difteri)
Tdap (Td og kikhoste)
Stivkrampe
Flåttvaksine (TBE)
Tuberkulose (BCG)
Tyfoidfeber
Kikhoste (pertussis)
Gulfeber
`;
