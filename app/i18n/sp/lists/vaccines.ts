/** In the order of the English list. */
export default `
Varicela
Chikunguña
Cólera
COVID-19
Dengue
Difteria
DTPa (infantil)
Haemophilus influenzae b (Hib)
Hepatitis A
Hepatitis A y B
Hepatitis B
Hexavalente (6 en 1)
Virus del papiloma humano (VPH)
Gripe (influenza)
Encefalitis japonesa
Malaria (paludismo)
Sarampión
Sarampión, rubéola y paperas (triple viral)
Meningococo ACWY
Meningococo B
Meningococo C
Triple viral y varicela
Viruela símica (mpox)
Paperas
Neumococo
Poliomielitis
Rabia
Virus respiratorio sincitial (VRS)
Rotavirus
Rubéola
Herpes zóster (culebrilla)
Viruela
Td (tétanos, difteria)
Tdpa (Td y tosferina)
Tétanos
Encefalitis por garrapatas
Tuberculosis (BCG)
Fiebre tifoidea
Tosferina
Fiebre amarilla
`;
