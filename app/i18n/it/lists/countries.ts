/**
 * Supplies the Italian country names as one block of text, a country to a line: a two-letter ISO
 * 3166 code, a space, then the name. Only the first space divides the two parts, since names hold
 * spaces themselves: "BA Bosnia ed Erzegovina" gives BA and "Bosnia ed Erzegovina". Lines run in
 * order of the Italian name, not the code, so SA (Arabia Saudita) stands between AG and AR; a new
 * or renamed country belongs where its name sorts, with accents ignored, as Isole Åland before
 * Isole Cayman shows. The text begins and ends with a line break, so a plain split on line breaks
 * yields an empty first and last item.
 */
export default `
AF Afghanistan
AL Albania
DZ Algeria
AD Andorra
AO Angola
AG Antigua e Barbuda
SA Arabia Saudita
AR Argentina
AM Armenia
AW Aruba
AU Australia
AT Austria
AZ Azerbaigian
BS Bahamas
BH Bahrein
BD Bangladesh
BB Barbados
BE Belgio
BZ Belize
BJ Benin
BM Bermuda
BT Bhutan
BY Bielorussia
BO Bolivia
BA Bosnia ed Erzegovina
BW Botswana
BR Brasile
BN Brunei
BG Bulgaria
BF Burkina Faso
BI Burundi
KH Cambogia
CM Camerun
CA Canada
CV Capo Verde
CZ Cechia
TD Ciad
CL Cile
CN Cina
CY Cipro
VA Città del Vaticano
CO Colombia
KM Comore
KP Corea del Nord
KR Corea del Sud
CI Costa d’Avorio
CR Costa Rica
HR Croazia
CU Cuba
CW Curaçao
DK Danimarca
DM Dominica
EC Ecuador
EG Egitto
SV El Salvador
AE Emirati Arabi Uniti
ER Eritrea
EE Estonia
SZ Eswatini
ET Etiopia
FJ Figi
PH Filippine
FI Finlandia
FR Francia
GA Gabon
GM Gambia
GE Georgia
DE Germania
GH Ghana
JM Giamaica
JP Giappone
GI Gibilterra
DJ Gibuti
JO Giordania
GR Grecia
GD Grenada
GL Groenlandia
GP Guadalupa
GU Guam
GT Guatemala
GG Guernsey
GN Guinea
GW Guinea-Bissau
GQ Guinea Equatoriale
GY Guyana
GF Guyana francese
HT Haiti
HN Honduras
HK Hong Kong
IN India
ID Indonesia
IR Iran
IQ Iraq
IE Irlanda
IS Islanda
IM Isola di Man
AX Isole Åland
KY Isole Cayman
FO Isole Fær Øer
SB Isole Salomone
IL Israele
IT Italia
JE Jersey
KZ Kazakistan
KE Kenya
KG Kirghizistan
KW Kuwait
LA Laos
LS Lesotho
LV Lettonia
LB Libano
LR Liberia
LY Libia
LI Liechtenstein
LT Lituania
LU Lussemburgo
MO Macao
MK Macedonia del Nord
MG Madagascar
MW Malawi
MY Malaysia
MV Maldive
ML Mali
MT Malta
MA Marocco
MQ Martinica
MR Mauritania
MU Mauritius
MX Messico
MD Moldavia
MC Monaco
MN Mongolia
ME Montenegro
MZ Mozambico
MM Myanmar (Birmania)
NA Namibia
NP Nepal
NI Nicaragua
NE Niger
NG Nigeria
NO Norvegia
NC Nuova Caledonia
NZ Nuova Zelanda
OM Oman
NL Paesi Bassi
PK Pakistan
PS Palestina
PA Panama
PG Papua Nuova Guinea
PY Paraguay
PE Perù
PF Polinesia francese
PL Polonia
PT Portogallo
PR Porto Rico
QA Qatar
GB Regno Unito
CF Repubblica Centrafricana
CG Repubblica del Congo
CD Repubblica Democratica del Congo
DO Repubblica Dominicana
RE Riunione
RO Romania
RW Ruanda
RU Russia
EH Sahara Occidentale
LC Saint Lucia
WS Samoa
SM San Marino
ST São Tomé e Príncipe
SN Senegal
RS Serbia
SC Seychelles
SL Sierra Leone
SG Singapore
SY Siria
SK Slovacchia
SI Slovenia
SO Somalia
ES Spagna
LK Sri Lanka
US Stati Uniti
SS Sud Sudan
ZA Sudafrica
SD Sudan
SR Suriname
SJ Svalbard e Jan Mayen
SE Svezia
CH Svizzera
TJ Tagikistan
TW Taiwan
TZ Tanzania
TH Thailandia
TL Timor Est
TG Togo
TO Tonga
TT Trinidad e Tobago
TN Tunisia
TR Turchia
TM Turkmenistan
UA Ucraina
UG Uganda
HU Ungheria
UY Uruguay
UZ Uzbekistan
VU Vanuatu
VE Venezuela
VN Vietnam
YE Yemen
ZM Zambia
ZW Zimbabwe
`;
