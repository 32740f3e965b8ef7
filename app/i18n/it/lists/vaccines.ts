export default `
Varicella
Chikungunya
Colera
COVID-19
Dengue
Difterite
DTaP (per bambini)
Haemophilus influenzae b (Hib)
Epatite A
Epatite A e B
Epatite B
Esavalente (6 in 1)
Papillomavirus umano (HPV)
Influenza stagionale
Encefalite giapponese
Malaria
Morbillo
Morbillo, parotite, rosolia (MPR)
Meningococco ACWY
Meningococco B
Meningococco C
MPRV (MPR e varicella)
Vaiolo delle scimmie (mpox)
Parotite
Pneumococco
Poliomielite
Rabbia
Virus respiratorio sinciziale (RSV)
Rotavirus
Rosolia
Fuoco di Sant’Antonio (herpes zoster)
Vaiolo
Td (tetano, difterite)
Tdap (Td e pertosse)
Tetano
Encefalite da zecche (TBE)
Tubercolosi (BCG)
Febbre tifoide
Pertosse
Febbre gialla
`;
