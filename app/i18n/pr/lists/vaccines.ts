/** In the order of the English list. */
export default `
Catapora (varicela)
Chikungunya
Cólera
COVID-19
Dengue
Difteria
DTPa (para crianças)
Haemophilus influenzae b (Hib)
Hepatite A
Hepatite A e B
Hepatite B
Hexavalente (6 em 1)
Papilomavírus humano (HPV)
Influenza (gripe)
Encefalite japonesa
Malária
Sarampo
Sarampo, caxumba e rubéola (tríplice viral)
Meningocócica ACWY
Meningocócica B
Meningocócica C
Tetraviral (tríplice viral e catapora)
Mpox
Caxumba
Pneumocócica
Poliomielite
Raiva
Vírus sincicial respiratório (VSR)
Rotavírus
Rubéola
Herpes-zóster (cobreiro)
Varíola
dT (tétano e difteria)
dTpa (dT e coqueluche)
Tétano
Encefalite transmitida por carrapatos
Tuberculose (BCG)
Febre tifoide
Coqueluche (pertussis)
Febre amarela
`;
