export default `
Chickenpox (varicella)
Chikungunya
Cholera
COVID-19 | Covid booster_Corona
Dengue
Diphtheria
DTaP (for children)
Haemophilus influenzae b (Hib)
Hepatitis A | Hep A
Hepatitis A and B
Hepatitis B | Hep B
Hexavalent (6-in-1)
Human papillomavirus (HPV) | Cervical cancer jab
Influenza (flu) | Flu shot_Flu jab
Japanese encephalitis
Malaria
Measles
Measles, mumps, rubella (MMR) | German measles
Meningococcal ACWY
Meningococcal B
Meningococcal C
MMRV (MMR and chickenpox)
Mpox
Mumps
Pneumococcal | Pneumonia shot_Pneumonia jab
Polio
Rabies
Respiratory syncytial virus (RSV)
Rotavirus
Rubella
Shingles (herpes zoster)
Smallpox
Td (tetanus, diphtheria)
Tdap (Td and whooping cough) | Tetanus booster
Tetanus | Tetanus shot_Tetanus jab_Lockjaw
Tick-borne encephalitis (TBE)
Tuberculosis (BCG)
Typhoid
Whooping cough (pertussis)
Yellow fever
`;
