export default `
AF Afghanistan
AL Albanien
DZ Algeriet
AD Andorra
AO Angola
AG Antigua og Barbuda
AR Argentina
AM Armenien
AW Aruba
AU Australien
AT Østrig
AZ Aserbajdsjan
BS Bahamas
BH Bahrain
BD Bangladesh
BB Barbados
BY Belarus
BE Belgien
BZ Belize
BJ Benin
BM Bermuda
BT Bhutan
BO Bolivia
BA Bosnien-Hercegovina
BW Botswana
BR Brasilien
BN Brunei
BG Bulgarien
BF Burkina Faso
BI Burundi
KH Cambodja
CM Cameroun
CA Canada
CV Kap Verde
KY Caymanøerne
CF Den Centralafrikanske Republik
TD Tchad
CL Chile
CN Kina
CO Colombia
KM Comorerne
CR Costa Rica
HR Kroatien
CU Cuba
CW Curaçao
CY Cypern
CZ Tjekkiet
CD Congo-Kinshasa
DK Danmark
DJ Djibouti
DM Dominica
DO Den Dominikanske Republik
TL Timor-Leste
EC Ecuador
EG Egypten
SV El Salvador
GQ Ækvatorialguinea
ER Eritrea
EE Estland
SZ Eswatini
ET Etiopien
FO Færøerne
FJ Fiji
FI Finland
FR Frankrig
GF Fransk Guyana
PF Fransk Polynesien
GA Gabon
GM Gambia
GE Georgien
DE Tyskland
GH Ghana
GI Gibraltar
GR Grækenland
GL Grønland
GD Grenada
GP Guadeloupe
GU Guam
GT Guatemala
GG Guernsey
GN Guinea
GW Guinea-Bissau
GY Guyana
HT Haiti
HN Honduras
HK Hongkong
HU Ungarn
IS Island
IN Indien
ID Indonesien
IR Iran
IQ Irak
IE Irland
IM Isle of Man
IL Israel
IT Italien
CI Elfenbenskysten
JM Jamaica
JP Japan
JE Jersey
JO Jordan
KZ Kasakhstan
KE Kenya
KW Kuwait
KG Kirgisistan
LA Laos
LV Letland
LB Libanon
LS Lesotho
LR Liberia
LY Libyen
LI Liechtenstein
LT Litauen
LU Luxembourg
MO Macao
MG Madagaskar
MW Malawi
MY Malaysia
MV Maldiverne
ML Mali
MT Malta
MQ Martinique
MR Mauretanien
MU Mauritius
MX Mexico
MD Moldova
MC Monaco
MN Mongoliet
ME Montenegro
MA Marokko
MZ Mozambique
MM Myanmar
NA Namibia
NP Nepal
NL Nederlandene
NC Ny Kaledonien
NZ New Zealand
NI Nicaragua
NE Niger
NG Nigeria
KP Nordkorea
MK Nordmakedonien
NO Norge
OM Oman
PK Pakistan
PS Palæstina
PA Panama
PG Papua Ny Guinea
PY Paraguay
PE Peru
PH Filippinerne
PL Polen
PT Portugal
PR Puerto Rico
QA Qatar
CG Congo-Brazzaville
RO Rumænien
RU Rusland
RW Rwanda
RE Réunion
LC Saint Lucia
WS Samoa
SM San Marino
SA Saudi-Arabien
SN Senegal
RS Serbien
SC Seychellerne
SL Sierra Leone
SG Singapore
SK Slovakiet
SI Slovenien
SB Salomonøerne
SO Somalia
ZA Sydafrika
KR Sydkorea
SS Sydsudan
ES Spanien
LK Sri Lanka
SD Sudan
SR Surinam
SJ Svalbard og Jan Mayen
SE Sverige
CH Schweiz
SY Syrien
ST São Tomé og Príncipe
TW Taiwan
TJ Tadsjikistan
TZ Tanzania
TH Thailand
TG Togo
TO Tonga
TT Trinidad og Tobago
TN Tunesien
TR Tyrkiet
TM Turkmenistan
UG Uganda
UA Ukraine
AE De Forenede Arabiske Emirater
GB Storbritannien
US USA
UY Uruguay
UZ Usbekistan
VU Vanuatu
VA Vatikanstaten
VE Venezuela
VN Vietnam
EH Vestsahara
YE Yemen
ZM Zambia
ZW Zimbabwe
AX Åland
`;
