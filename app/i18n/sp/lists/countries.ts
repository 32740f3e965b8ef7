export default `
AF Afganistán
AL Albania
DE Alemania
AD Andorra
AO Angola
AG Antigua y Barbuda
SA Arabia Saudí
DZ Argelia
AR Argentina
AM Armenia
AW Aruba
AU Australia
AT Austria
AZ Azerbaiyán
BS Bahamas
BD Bangladés
BB Barbados
BH Baréin
BE Bélgica
BZ Belice
BJ Benín
BM Bermudas
BY Bielorrusia
BO Bolivia
BA Bosnia y Herzegovina
BW Botsuana
BR Brasil
BN Brunéi
BG Bulgaria
BF Burkina Faso
BI Burundi
BT Bután
CV Cabo Verde
KH Camboya
CM Camerún
CA Canadá
QA Catar
TD Chad
CZ Chequia
CL Chile
CN China
CY Chipre
VA Ciudad del Vaticano
CO Colombia
KM Comoras
KP Corea del Norte
KR Corea del Sur
CR Costa Rica
CI Côte d’Ivoire
HR Croacia
CU Cuba
CW Curazao
DK Dinamarca
DM Dominica
EC Ecuador
EG Egipto
SV El Salvador
AE Emiratos Árabes Unidos
ER Eritrea
SK Eslovaquia
SI Eslovenia
ES España
US Estados Unidos
EE Estonia
SZ Esuatini
ET Etiopía
PH Filipinas
FI Finlandia
FJ Fiyi
FR Francia
GA Gabón
GM Gambia
GE Georgia
GH Ghana
GI Gibraltar
GD Granada
GR Grecia
GL Groenlandia
GP Guadalupe
GU Guam
GT Guatemala
GF Guayana Francesa
GG Guernesey
GN Guinea
GQ Guinea Ecuatorial
GW Guinea-Bisáu
GY Guyana
HT Haití
HN Honduras
HK Hong Kong
HU Hungría
IN India
ID Indonesia
IQ Irak
IR Irán
IE Irlanda
IM Isla de Man
IS Islandia
AX Islas Aland
KY Islas Caimán
FO Islas Feroe
SB Islas Salomón
IL Israel
IT Italia
JM Jamaica
JP Japón
JE Jersey
JO Jordania
KZ Kazajistán
KE Kenia
KG Kirguistán
KW Kuwait
LA Laos
LS Lesoto
LV Letonia
LB Líbano
LR Liberia
LY Libia
LI Liechtenstein
LT Lituania
LU Luxemburgo
MO Macao
MK Macedonia del Norte
MG Madagascar
MY Malasia
MW Malaui
MV Maldivas
ML Mali
MT Malta
MA Marruecos
MQ Martinica
MU Mauricio
MR Mauritania
MX México
MD Moldavia
MC Mónaco
MN Mongolia
ME Montenegro
MZ Mozambique
MM Myanmar (Birmania)
NA Namibia
NP Nepal
NI Nicaragua
NE Níger
NG Nigeria
NO Noruega
NC Nueva Caledonia
NZ Nueva Zelanda
OM Omán
NL Países Bajos
PK Pakistán
PS Palestina
PA Panamá
PG Papúa Nueva Guinea
PY Paraguay
PE Perú
PF Polinesia Francesa
PL Polonia
PT Portugal
PR Puerto Rico
GB Reino Unido
CF República Centroafricana
CG República del Congo
CD República Democrática del Congo
DO República Dominicana
RE Reunión
RW Ruanda
RO Rumanía
RU Rusia
EH Sáhara Occidental
WS Samoa
SM San Marino
LC Santa Lucía
ST Santo Tomé y Príncipe
SN Senegal
RS Serbia
SC Seychelles
SL Sierra Leona
SG Singapur
SY Siria
SO Somalia
LK Sri Lanka
ZA Sudáfrica
SD Sudán
SS Sudán del Sur
SE Suecia
CH Suiza
SR Surinam
SJ Svalbard y Jan Mayen
TH Tailandia
TW Taiwán
TZ Tanzania
TJ Tayikistán
TL Timor-Leste
TG Togo
TO Tonga
TT Trinidad y Tobago
TN Túnez
TM Turkmenistán
TR Turquía
UA Ucrania
UG Uganda
UY Uruguay
UZ Uzbekistán
VU Vanuatu
VE Venezuela
VN Vietnam
YE Yemen
DJ Yibuti
ZM Zambia
ZW Zimbabue
`;
