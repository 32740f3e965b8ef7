export default `
AF Afghanistan
AL Albanie
DZ Algérie
AD Andorre
AO Angola
AG Antigua-et-Barbuda
AR Argentine
AM Arménie
AW Aruba
AU Australie
AT Autriche
AZ Azerbaïdjan
BS Bahamas
BH Bahreïn
BD Bangladesh
BB Barbade
BY Biélorussie
BE Belgique
BZ Belize
BJ Bénin
BM Bermudes
BT Bhoutan
BO Bolivie
BA Bosnie-Herzégovine
BW Botswana
BR Brésil
BN Brunei
BG Bulgarie
BF Burkina Faso
BI Burundi
KH Cambodge
CM Cameroun
CA Canada
CV Cap-Vert
KY Îles Caïmans
CF République centrafricaine
TD Tchad
CL Chili
CN Chine
CO Colombie
KM Comores
CR Costa Rica
HR Croatie
CU Cuba
CW Curaçao
CY Chypre
CZ Tchéquie
CD Congo-Kinshasa
DK Danemark
DJ Djibouti
DM Dominique
DO République dominicaine
TL Timor oriental
EC Équateur
EG Égypte
SV Salvador
GQ Guinée équatoriale
ER Érythrée
EE Estonie
SZ Eswatini
ET Éthiopie
FO Îles Féroé
FJ Fidji
FI Finlande
FR France
GF Guyane française
PF Polynésie française
GA Gabon
GM Gambie
GE Géorgie
DE Allemagne
GH Ghana
GI Gibraltar
GR Grèce
GL Groenland
GD Grenade
GP Guadeloupe
GU Guam
GT Guatemala
GG Guernesey
GN Guinée
GW Guinée-Bissau
GY Guyana
HT Haïti
HN Honduras
HK Hong Kong
HU Hongrie
IS Islande
IN Inde
ID Indonésie
IR Iran
IQ Irak
IE Irlande
IM Île de Man
IL Israël
IT Italie
CI Côte d’Ivoire
JM Jamaïque
JP Japon
JE Jersey
JO Jordanie
KZ Kazakhstan
KE Kenya
KW Koweït
KG Kirghizstan
LA Laos
LV Lettonie
LB Liban
LS Lesotho
LR Liberia
LY Libye
LI Liechtenstein
LT Lituanie
LU Luxembourg
MO Macao
MG Madagascar
MW Malawi
MY Malaisie
MV Maldives
ML Mali
MT Malte
MQ Martinique
MR Mauritanie
MU Maurice
MX Mexique
MD Moldavie
MC Monaco
MN Mongolie
ME Monténégro
MA Maroc
MZ Mozambique
MM Myanmar
NA Namibie
NP Népal
NL Pays-Bas
NC Nouvelle-Calédonie
NZ Nouvelle-Zélande
NI Nicaragua
NE Niger
NG Nigeria
KP Corée du Nord
MK Macédoine du Nord
NO Norvège
OM Oman
PK Pakistan
PS Territoires palestiniens
PA Panama
PG Papouasie-Nouvelle-Guinée
PY Paraguay
PE Pérou
PH Philippines
PL Pologne
PT Portugal
PR Porto Rico
QA Qatar
CG Congo-Brazzaville
RO Roumanie
RU Russie
RW Rwanda
RE La Réunion
LC Sainte-Lucie
WS Samoa
SM Saint-Marin
SA Arabie saoudite
SN Sénégal
RS Serbie
SC Seychelles
SL Sierra Leone
SG Singapour
SK Slovaquie
SI Slovénie
SB Îles Salomon
SO Somalie
ZA Afrique du Sud
KR Corée du Sud
SS Soudan du Sud
ES Espagne
LK Sri Lanka
SD Soudan
SR Suriname
SJ Svalbard et Jan Mayen
SE Suède
CH Suisse
SY Syrie
ST Sao Tomé-et-Principe
TW Taïwan
TJ Tadjikistan
TZ Tanzanie
TH Thaïlande
TG Togo
TO Tonga
TT Trinité-et-Tobago
TN Tunisie
TR Turquie
TM Turkménistan
UG Ouganda
UA Ukraine
AE Émirats arabes unis
GB Royaume-Uni
US États-Unis
UY Uruguay
UZ Ouzbékistan
VU Vanuatu
VA Vatican
VE Venezuela
VN Vietnam
EH Sahara occidental
YE Yémen
ZM Zambie
ZW Zimbabwe
AX Îles Åland
`;
