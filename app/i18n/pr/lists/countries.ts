export default `
AF Afeganistão
AL Albânia
DZ Argélia
AD Andorra
AO Angola
AG Antígua e Barbuda
AR Argentina
AM Armênia
AW Aruba
AU Austrália
AT Áustria
AZ Azerbaijão
BS Bahamas
BH Barein
BD Bangladesh
BB Barbados
BY Belarus
BE Bélgica
BZ Belize
BJ Benin
BM Bermudas
BT Butão
BO Bolívia
BA Bósnia e Herzegovina
BW Botsuana
BR Brasil
BN Brunei
BG Bulgária
BF Burquina Faso
BI Burundi
KH Camboja
CM Camarões
CA Canadá
CV Cabo Verde
KY Ilhas Cayman
CF República Centro-Africana
TD Chade
CL Chile
CN China
CO Colômbia
KM Comores
CR Costa Rica
HR Croácia
CU Cuba
CW Curaçao
CY Chipre
CZ Tchéquia
CD República Democrática do Congo
DK Dinamarca
DJ Djibuti
DM Dominica
DO República Dominicana
TL Timor-Leste
EC Equador
EG Egito
SV El Salvador
GQ Guiné Equatorial
ER Eritreia
EE Estônia
SZ Essuatíni
ET Etiópia
FO Ilhas Faroé
FJ Fiji
FI Finlândia
FR França
GF Guiana Francesa
PF Polinésia Francesa
GA Gabão
GM Gâmbia
GE Geórgia
DE Alemanha
GH Gana
GI Gibraltar
GR Grécia
GL Groenlândia
GD Granada
GP Guadalupe
GU Guam
GT Guatemala
GG Guernsey
GN Guiné
GW Guiné-Bissau
GY Guiana
HT Haiti
HN Honduras
HK Hong Kong
HU Hungria
IS Islândia
IN Índia
ID Indonésia
IR Irã
IQ Iraque
IE Irlanda
IM Ilha de Man
IL Israel
IT Itália
CI Costa do Marfim
JM Jamaica
JP Japão
JE Jersey
JO Jordânia
KZ Cazaquistão
KE Quênia
KW Kuwait
KG Quirguistão
LA Laos
LV Letônia
LB Líbano
LS Lesoto
LR Libéria
LY Líbia
LI Liechtenstein
LT Lituânia
LU Luxemburgo
MO Macau
MG Madagascar
MW Malaui
MY Malásia
MV Maldivas
ML Mali
MT Malta
MQ Martinica
MR Mauritânia
MU Maurício
MX México
MD Moldávia
MC Mônaco
MN Mongólia
ME Montenegro
MA Marrocos
MZ Moçambique
MM Mianmar
NA Namíbia
NP Nepal
NL Países Baixos
NC Nova Caledônia
NZ Nova Zelândia
NI Nicarágua
NE Níger
NG Nigéria
KP Coreia do Norte
MK Macedônia do Norte
NO Noruega
OM Omã
PK Paquistão
PS Palestina
PA Panamá
PG Papua-Nova Guiné
PY Paraguai
PE Peru
PH Filipinas
PL Polônia
PT Portugal
PR Porto Rico
QA Catar
CG República do Congo
RO Romênia
RU Rússia
RW Ruanda
RE Reunião
LC Santa Lúcia
WS Samoa
SM San Marino
SA Arábia Saudita
SN Senegal
RS Sérvia
SC Seicheles
SL Serra Leoa
SG Singapura
SK Eslováquia
SI Eslovênia
SB Ilhas Salomão
SO Somália
ZA África do Sul
KR Coreia do Sul
SS Sudão do Sul
ES Espanha
LK Sri Lanka
SD Sudão
SR Suriname
SJ Svalbard e Jan Mayen
SE Suécia
CH Suíça
SY Síria
ST São Tomé e Príncipe
TW Taiwan
TJ Tajiquistão
TZ Tanzânia
TH Tailândia
TG Togo
TO Tonga
TT Trinidad e Tobago
TN Tunísia
TR Turquia
TM Turcomenistão
UG Uganda
UA Ucrânia
AE Emirados Árabes Unidos
GB Reino Unido
US Estados Unidos
UY Uruguai
UZ Uzbequistão
VU Vanuatu
VA Cidade do Vaticano
VE Venezuela
VN Vietnã
EH Saara Ocidental
YE Iêmen
ZM Zâmbia
ZW Zimbábue
AX Ilhas Åland
`;
