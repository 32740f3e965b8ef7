export default `
AF Afganistan
ZA Afrika Selatan
AL Albania
DZ Aljazair
US Amerika Serikat
AD Andorra
AO Angola
AG Antigua dan Barbuda
SA Arab Saudi
AR Argentina
AM Armenia
AW Aruba
AU Australia
AT Austria
AZ Azerbaijan
BS Bahama
BH Bahrain
BD Bangladesh
BB Barbados
NL Belanda
BY Belarus
BE Belgia
BZ Belize
BJ Benin
BM Bermuda
BT Bhutan
BO Bolivia
BA Bosnia dan Herzegovina
BW Botswana
BR Brasil
GB Britania Raya
BN Brunei
BG Bulgaria
BF Burkina Faso
BI Burundi
CZ Ceko
TD Chad
CL Chili
CW Curaçao
DK Denmark
DM Dominika
EC Ekuador
SV El Salvador
ER Eritrea
EE Estonia
SZ Eswatini
ET Etiopia
FJ Fiji
PH Filipina
FI Finlandia
GA Gabon
GM Gambia
GE Georgia
GH Ghana
GI Gibraltar
GL Greenland
GD Grenada
GP Guadeloupe
GU Guam
GT Guatemala
GG Guernsey
GN Guinea
GQ Guinea Khatulistiwa
GW Guinea-Bissau
GY Guyana
GF Guyana Prancis
HT Haiti
HN Honduras
HK Hong Kong
HU Hungaria
IN India
ID Indonesia
IQ Irak
IR Iran
IE Irlandia
IS Islandia
IL Israel
IT Italia
JM Jamaika
JP Jepang
DE Jerman
JE Jersey
DJ Jibuti
NC Kaledonia Baru
KH Kamboja
CM Kamerun
CA Kanada
KZ Kazakhstan
KE Kenya
KY Kepulauan Cayman
FO Kepulauan Faroe
SB Kepulauan Solomon
AX Kepulauan Åland
KG Kirgizstan
CO Kolombia
KM Komoro
CG Kongo
KR Korea Selatan
KP Korea Utara
CR Kosta Rika
HR Kroasia
CU Kuba
KW Kuwait
LA Laos
LV Latvia
LB Lebanon
LS Lesotho
LR Liberia
LY Libya
LI Liechtenstein
LT Lituania
LU Luksemburg
MG Madagaskar
MO Makau
MK Makedonia Utara
MV Maladewa
MW Malawi
MY Malaysia
ML Mali
MT Malta
MA Maroko
MQ Martinik
MR Mauritania
MU Mauritius
MX Meksiko
EG Mesir
MD Moldova
MC Monako
MN Mongolia
ME Montenegro
MZ Mozambik
MM Myanmar
NA Namibia
NP Nepal
NE Niger
NG Nigeria
NI Nikaragua
NO Norwegia
OM Oman
PK Pakistan
PS Palestina
PA Panama
CI Pantai Gading
PG Papua Nugini
PY Paraguay
PE Peru
PL Polandia
PF Polinesia Prancis
PT Portugal
FR Prancis
PR Puerto Riko
IM Pulau Man
QA Qatar
CF Republik Afrika Tengah
CD Republik Demokratik Kongo
DO Republik Dominika
RO Rumania
RU Rusia
RW Rwanda
RE Réunion
EH Sahara Barat
LC Saint Lucia
WS Samoa
SM San Marino
ST Sao Tome dan Principe
NZ Selandia Baru
SN Senegal
RS Serbia
SC Seychelles
SL Sierra Leone
SG Singapura
CY Siprus
SI Slovenia
SK Slowakia
SO Somalia
ES Spanyol
LK Sri Lanka
SD Sudan
SS Sudan Selatan
SY Suriah
SR Suriname
SJ Svalbard dan Jan Mayen
SE Swedia
CH Swiss
TW Taiwan
TJ Tajikistan
CV Tanjung Verde
TZ Tanzania
TH Thailand
TL Timor Leste
CN Tiongkok
TG Togo
TO Tonga
TT Trinidad dan Tobago
TN Tunisia
TR Turki
TM Turkmenistan
UG Uganda
UA Ukraina
AE Uni Emirat Arab
UY Uruguay
UZ Uzbekistan
VU Vanuatu
VA Vatikan
VE Venezuela
VN Vietnam
YE Yaman
JO Yordania
GR Yunani
ZM Zambia
ZW Zimbabwe
`;
