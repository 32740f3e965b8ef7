export default `
AF Afghanistan
AL Albanien
DZ Algerien
AD Andorra
AO Angola
AG Antigua und Barbuda
AR Argentinien
AM Armenien
AW Aruba
AU Australien
AT Österreich
AZ Aserbaidschan
BS Bahamas
BH Bahrain
BD Bangladesch
BB Barbados
BY Belarus
BE Belgien
BZ Belize
BJ Benin
BM Bermuda
BT Bhutan
BO Bolivien
BA Bosnien und Herzegowina
BW Botsuana
BR Brasilien
BN Brunei Darussalam
BG Bulgarien
BF Burkina Faso
BI Burundi
KH Kambodscha
CM Kamerun
CA Kanada
CV Cabo Verde
KY Kaimaninseln
CF Zentralafrikanische Republik
TD Tschad
CL Chile
CN China
CO Kolumbien
KM Komoren
CR Costa Rica
HR Kroatien
CU Kuba
CW Curaçao
CY Zypern
CZ Tschechien
CD Kongo-Kinshasa
DK Dänemark
DJ Dschibuti
DM Dominica
DO Dominikanische Republik
TL Timor-Leste
EC Ecuador
EG Ägypten
SV El Salvador
GQ Äquatorialguinea
ER Eritrea
EE Estland
SZ Eswatini
ET Äthiopien
FO Färöer
FJ Fidschi
FI Finnland
FR Frankreich
GF Französisch-Guayana
PF Französisch-Polynesien
GA Gabun
GM Gambia
GE Georgien
DE Deutschland
GH Ghana
GI Gibraltar
GR Griechenland
GL Grönland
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
HK Sonderverwaltungsregion Hongkong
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
CI Côte d’Ivoire
JM Jamaika
JP Japan
JE Jersey
JO Jordanien
KZ Kasachstan
KE Kenia
KW Kuwait
KG Kirgisistan
LA Laos
LV Lettland
LB Libanon
LS Lesotho
LR Liberia
LY Libyen
LI Liechtenstein
LT Litauen
LU Luxemburg
MO Sonderverwaltungsregion Macau
MG Madagaskar
MW Malawi
MY Malaysia
MV Malediven
ML Mali
MT Malta
MQ Martinique
MR Mauretanien
MU Mauritius
MX Mexiko
MD Republik Moldau
MC Monaco
MN Mongolei
ME Montenegro
MA Marokko
MZ Mosambik
MM Myanmar
NA Namibia
NP Nepal
NL Niederlande
NC Neukaledonien
NZ Neuseeland
NI Nicaragua
NE Niger
NG Nigeria
KP Nordkorea
MK Nordmazedonien
NO Norwegen
OM Oman
PK Pakistan
PS Palästinensische Autonomiegebiete
PA Panama
PG Papua-Neuguinea
PY Paraguay
PE Peru
PH Philippinen
PL Polen
PT Portugal
PR Puerto Rico
QA Katar
CG Kongo-Brazzaville
RO Rumänien
RU Russland
RW Ruanda
RE Réunion
LC St. Lucia
WS Samoa
SM San Marino
SA Saudi-Arabien
SN Senegal
RS Serbien
SC Seychellen
SL Sierra Leone
SG Singapur
SK Slowakei
SI Slowenien
SB Salomonen
SO Somalia
ZA Südafrika
KR Südkorea
SS Südsudan
ES Spanien
LK Sri Lanka
SD Sudan
SR Suriname
SJ Spitzbergen und Jan Mayen
SE Schweden
CH Schweiz
SY Syrien
ST São Tomé und Príncipe
TW Taiwan
TJ Tadschikistan
TZ Tansania
TH Thailand
TG Togo
TO Tonga
TT Trinidad und Tobago
TN Tunesien
TR Türkei
TM Turkmenistan
UG Uganda
UA Ukraine
AE Vereinigte Arabische Emirate
GB Vereinigtes Königreich
US Vereinigte Staaten
UY Uruguay
UZ Usbekistan
VU Vanuatu
VA Vatikanstadt
VE Venezuela
VN Vietnam
EH Westsahara
YE Jemen
ZM Sambia
ZW Simbabwe
AX Ålandinseln
`;
