/** In the order of the English list. */
export default `
Cacar air (varisela)
Chikungunya
Kolera
COVID-19
Dengue (demam berdarah)
Difteri
DTaP (untuk anak)
Haemophilus influenzae b (Hib)
Hepatitis A
Hepatitis A dan B
Hepatitis B
Heksavalen (6 dalam 1)
Human papillomavirus (HPV)
Influenza (flu)
Ensefalitis Jepang
Malaria
Campak
Campak, gondongan, rubela (MMR)
Meningokokus ACWY
Meningokokus B
Meningokokus C
MMRV (MMR dan cacar air)
Cacar monyet (mpox)
Gondongan
Pneumokokus
Polio
Rabies
Virus sinsitial pernapasan (RSV)
Rotavirus
Rubela
Herpes zoster (cacar ular)
Cacar (variola)
Td (tetanus, difteri)
Tdap (Td dan batuk rejan)
Tetanus
Ensefalitis tular kutu (TBE)
Tuberkulosis (BCG)
Tifoid
Batuk rejan (pertusis)
Demam kuning
`;
