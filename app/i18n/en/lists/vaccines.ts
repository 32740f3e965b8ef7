export default `
Chickenpox (varicella)
Chikungunya
Cholera
COVID-19
Dengue
Diphtheria
DTaP (for children)
Haemophilus influenzae b (Hib)
Hepatitis A
Hepatitis A and B
Hepatitis B
Hexavalent (6-in-1)
Human papillomavirus (HPV)
Influenza (flu)
Japanese encephalitis
Malaria
Measles
Measles, mumps, rubella (MMR)
Meningococcal ACWY
Meningococcal B
Meningococcal C
MMRV (MMR and chickenpox)
Mpox
Mumps
Pneumococcal
Polio
Rabies
Respiratory syncytial virus (RSV)
Rotavirus
Rubella
Shingles (herpes zoster)
Smallpox
Td (tetanus, diphtheria)
Tdap (Td and whooping cough)
Tetanus
Tick-borne encephalitis (TBE)
Tuberculosis (BCG)
Typhoid
Whooping cough (pertussis)
Yellow fever
`;
