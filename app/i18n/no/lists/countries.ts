export default `
AF Afghanistan
AL Albania
DZ Algerie
AD Andorra
AO Angola
AG Antigua og Barbuda
AR Argentina
AM Armenia
AW Aruba
AU Australia
AT Østerrike
AZ Aserbajdsjan
BS Bahamas
BH Bahrain
BD Bangladesh
BB Barbados
BY Belarus
BE Belgia
BZ Belize
BJ Benin
BM Bermuda
BT Bhutan
BO Bolivia
BA Bosnia-Hercegovina
BW Botswana
BR Brasil
BN Brunei
BG Bulgaria
BF Burkina Faso
BI Burundi
KH Kambodsja
CM Kamerun
CA Canada
CV Kapp Verde
KY Caymanøyene
CF Den sentralafrikanske republikk
TD Tsjad
CL Chile
CN Kina
CO Colombia
KM Komorene
CR Costa Rica
HR Kroatia
CU Cuba
CW Curaçao
CY Kypros
CZ Tsjekkia
CD Kongo-Kinshasa
DK Danmark
DJ Djibouti
DM Dominica
DO Den dominikanske republikk
TL Øst-Timor
EC Ecuador
EG Egypt
SV El Salvador
GQ Ekvatorial-Guinea
ER Eritrea
EE Estland
SZ Eswatini
ET Etiopia
FO Færøyene
FJ Fiji
FI Finland
FR Frankrike
GF Fransk Guyana
PF Fransk Polynesia
GA Gabon
GM Gambia
GE Georgia
DE Tyskland
GH Ghana
GI Gibraltar
GR Hellas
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
IN India
ID Indonesia
IR Iran
IQ Irak
IE Irland
IM Man
IL Israel
IT Italia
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
LV Latvia
LB Libanon
LS Lesotho
LR Liberia
LY Libya
LI Liechtenstein
LT Litauen
LU Luxemburg
MO Macao
MG Madagaskar
MW Malawi
MY Malaysia
MV Maldivene
ML Mali
MT Malta
MQ Martinique
MR Mauritania
MU Mauritius
MX Mexico
MD Moldova
MC Monaco
MN Mongolia
ME Montenegro
MA Marokko
MZ Mosambik
MM Myanmar (Burma)
NA Namibia
NP Nepal
NL Nederland
NC Ny-Caledonia
NZ New Zealand
NI Nicaragua
NE Niger
NG Nigeria
KP Nord-Korea
MK Nord-Makedonia
NO Norge
OM Oman
PK Pakistan
PS Palestina
PA Panama
PG Papua Ny-Guinea
PY Paraguay
PE Peru
PH Filippinene
PL Polen
PT Portugal
PR Puerto Rico
QA Qatar
CG Kongo-Brazzaville
RO Romania
RU Russland
RW Rwanda
RE Réunion
LC St. Lucia
WS Samoa
SM San Marino
SA Saudi-Arabia
SN Senegal
RS Serbia
SC Seychellene
SL Sierra Leone
SG Singapore
SK Slovakia
SI Slovenia
SB Salomonøyene
SO Somalia
ZA Sør-Afrika
KR Sør-Korea
SS Sør-Sudan
ES Spania
LK Sri Lanka
SD Sudan
SR Surinam
SJ Svalbard og Jan Mayen
SE Sverige
CH Sveits
SY Syria
ST São Tomé og Príncipe
TW Taiwan
TJ Tadsjikistan
TZ Tanzania
TH Thailand
TG Togo
TO Tonga
TT Trinidad og Tobago
TN Tunisia
TR Tyrkia
TM Turkmenistan
UG Uganda
UA Ukraina
AE De forente arabiske emirater
GB Storbritannia
US USA
UY Uruguay
UZ Usbekistan
VU Vanuatu
VA Vatikanstaten
VE Venezuela
VN Vietnam
EH Vest-Sahara
YE Jemen
ZM Zambia
ZW Zimbabwe
AX Åland
`;
