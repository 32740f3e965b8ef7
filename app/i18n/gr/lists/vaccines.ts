/** In the order of the English list. */
export default `
Windpocken (Varizellen)
Chikungunya
Cholera
COVID-19
Dengue
Diphtherie
DTaP (für Kinder)
Haemophilus influenzae b (Hib)
Hepatitis A
Hepatitis A und B
Hepatitis B
Sechsfachimpfung
Humane Papillomviren (HPV)
Influenza (Grippe)
Japanische Enzephalitis
Malaria
Masern
Masern, Mumps, Röteln (MMR)
Meningokokken ACWY
Meningokokken B
Meningokokken C
MMRV (MMR und Windpocken)
Mpox
Mumps
Pneumokokken
Polio (Kinderlähmung)
Tollwut
Respiratorisches Synzytial-Virus (RSV)
Rotaviren
Röteln
Gürtelrose (Herpes zoster)
Pocken
Td (Tetanus, Diphtherie)
Tdap (Td und Keuchhusten)
Tetanus
FSME (durch Zecken)
Tuberkulose (BCG)
Typhus
Keuchhusten (Pertussis)
Gelbfieber
`;
