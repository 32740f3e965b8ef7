/*
 * Turns a compact text table into a list of cities with coordinates and names in the current
 * language. The table is parsed once, when the module is loaded, into English entries that also
 * carry a country code. Each call of `cityList` then combines these entries with the country names
 * of the language set at that moment and with the result of `cityName`. The language's texts
 * should therefore be loaded and the language set before the call; a list fetched earlier keeps
 * its old names.
 */
import { findListText } from '@/i18n/lists/listTexts';
import { splitRows } from '@/i18n/lists/parseRows';
import translations from '@/i18n/translations';
import type { TypeaheadItem } from './typeahead';
import { cityName } from './weatherReadings';

/** A city whose weather can be looked up. */
export interface City extends TypeaheadItem {
  /** The country in the user’s language. */
  country?: string;
  /** The English names, which logs and settings have. */
  englishName?: string;
  /**
   * Comes straight from the table, so it stays the same in all languages and is what `country`
   * falls back to without a translation. English city names alone don't identify a city: Hamilton
   * is in Bermuda and in Canada, and Birmingham is in the United Kingdom and in the United States.
   * Together with this field they are told apart.
   */
  englishCountry?: string;
  /** Degrees. If missing, the city is looked up by its name. */
  lat?: number;
  /**
   * Degrees, negative west of Greenwich, as `lat` is negative south of the equator: Buenos Aires
   * has -34.6 and -58.5. Zero is a real coordinate, since Pontianak has latitude 0, so test for
   * undefined and not for a falsy value. Cities from the table have both numbers, with at most one
   * decimal place. A tenth of a degree of latitude is about 11 km, which is enough to tell cities
   * apart but not places within one.
   */
  lng?: number;
}

/** The cities of each country, with latitude and longitude. */
const rows = `
AF Afghanistan: Kabul 34.5 69.2
AL Albania: Tirane 41.3 19.8
DZ Algeria: Algiers 36.8 3
AD Andorra: Andorra 42.5 1.5
AO Angola: Luanda -8.8 13.2
AG Antigua and Barbuda: St. John's 17.1 -61.8
AR Argentina: Buenos Aires -34.6 -58.5, Catamarca -28.5 -65.8, Córdoba -31.4 -64.2, Jujuy -24.2 -65.3, La Rioja -29.4 -66.8, Mendoza -32.9 -68.8, Rio Gallegos -51.6 -69.2, Rosario -32.9 -60.7, Salta -24.8 -65.4, San Juan -31.5 -68.5, San Luis -33.3 -66.3, Tucuman -26.8 -65.2, Ushuaia -54.8 -68.3
AM Armenia: Yerevan 40.2 44.5
AW Aruba: Oranjestad 12.5 -70
AU Australia: Adelaide -34.9 138.6, Brisbane -27.5 153, Cairns -16.9 145.8, Canberra -35.3 149.1, Darwin -12.5 130.8, Gold Coast -28 153.4, Hobart -42.9 147.3, Melbourne -37.8 145, Newcastle -32.9 151.8, Perth -31.9 115.8, Sydney -33.9 151.2
AT Austria: Graz 47.1 15.4, Innsbruck 47.3 11.4, Klagenfurt 46.6 14.3, Linz 48.3 14.3, Salzburg 47.8 13, Vienna 48.2 16.3
AZ Azerbaijan: Baku 40.4 49.9
BS Bahamas: Nassau 25.1 -77.3
BH Bahrain: Bahrain 26.4 50.6
BD Bangladesh: Dhaka 23.7 90.4
BB Barbados: Bridgetown 13.1 -59.6
BY Belarus: Minsk 53.9 27.6
BE Belgium: Antwerp 51.2 4.4, Brussels 50.8 4.3, Ghent 51.1 3.7, Liège 50.6 5.6
BZ Belize: Belize 17.5 -88.2
BJ Benin: Porto-Novo 6.5 2.6
BM Bermuda: Hamilton 32.3 -64.8
BT Bhutan: Thimphu 27.5 89.7
BO Bolivia: La Paz -16.5 -68.2
BA Bosnia and Herzegovina: Sarajevo 43.9 18.4
BW Botswana: Gaborone -24.6 25.9
BR Brazil: Araguaina -7.2 -48.2, Belem -1.4 -48.5, Belo Horizonte -19.9 -43.9, Boa Vista 2.8 -60.7, Brasília -15.8 -47.9, Campo Grande -20.4 -54.6, Cuiaba -15.6 -56.1, Curitiba -25.4 -49.3, Eirunepe -6.7 -69.9, Florianópolis -27.6 -48.5, Fortaleza -3.7 -38.5, Maceio -9.7 -35.7, Manaus -3.1 -60, Porto Alegre -30 -51.2, Porto Velho -8.8 -63.9, Recife -8.1 -34.9, Rio Branco -10 -67.8, Rio de Janeiro -22.9 -43.2, Salvador -13 -38.5, Santarem -2.4 -54.9, São Paulo -23.5 -46.6
BN Brunei: Brunei 4.9 114.9
BG Bulgaria: Sofia 42.7 23.3
BF Burkina Faso: Ouagadougou 12.4 -1.5
BI Burundi: Bujumbura -3.4 29.4
KH Cambodia: Phnom Penh 11.6 104.9
CM Cameroon: Douala 4 9.7
CA Canada: Calgary 51 -114.1, Edmonton 53.5 -113.5, Halifax 44.6 -63.6, Hamilton 43.3 -79.9, Iqaluit 63.7 -68.5, Moncton 46.1 -64.8, Montreal 45.5 -73.6, Ottawa 45.4 -75.7, Quebec City 46.8 -71.2, Regina 50.4 -104.7, Saskatoon 52.1 -106.7, St. John's 47.6 -52.7, Toronto 43.6 -79.4, Vancouver 49.3 -123.1, Victoria 48.4 -123.4, Whitehorse 60.7 -135.1, Winnipeg 49.9 -97.2
CV Cape Verde: Praia 14.9 -23.5
KY Cayman Islands: George Town 19.3 -81.4
CF Central African Republic: Bangui 4.4 18.6
TD Chad: Ndjamena 12.1 15.1
CL Chile: Punta Arenas -53.1 -70.9, Santiago -33.5 -70.7, Valparaíso -33 -71.6
CN China: Beijing 39.9 116.4, Chengdu 30.7 104.1, Chongqing 29.6 106.5, Guangzhou 23.1 113.3, Hangzhou 30.3 120.2, Harbin 45.8 126.5, Nanjing 32.1 118.8, Shanghai 31.2 121.5, Shenzhen 22.5 114.1, Tianjin 39.1 117.2, Urumqi 43.8 87.6, Wuhan 30.6 114.3, Xi'an 34.3 108.9
CO Colombia: Bogotá 4.6 -74.1, Cali 3.4 -76.5, Cartagena 10.4 -75.5, Medellín 6.2 -75.6
KM Comoros: Moroni -11.7 43.3
CR Costa Rica: San José 9.9 -84.1
HR Croatia: Zagreb 45.8 16
CU Cuba: Havana 23.1 -82.4
CW Curaçao: Willemstad 12.2 -69
CY Cyprus: Famagusta 35.1 34, Nicosia 35.2 33.4
CZ Czech Republic: Brno 49.2 16.6, Ostrava 49.8 18.3, Prague 50.1 14.4
CD DR Congo: Kinshasa -4.3 15.3, Lubumbashi -11.7 27.5
DK Denmark: Aarhus 56.2 10.2, Copenhagen 55.7 12.6, Odense 55.4 10.4
DJ Djibouti: Djibouti 11.6 43.1
DM Dominica: Roseau 15.3 -61.4
DO Dominican Republic: Santo Domingo 18.5 -69.9
TL East Timor: Dili -8.6 125.6
EC Ecuador: Guayaquil -2.2 -79.8, Quito -0.2 -78.5
EG Egypt: Alexandria 31.2 29.9, Cairo 30.1 31.2
SV El Salvador: San Salvador 13.7 -89.2
GQ Equatorial Guinea: Malabo 3.8 8.8
ER Eritrea: Asmara 15.3 38.9
EE Estonia: Tallinn 59.4 24.8
SZ Eswatini: Mbabane -26.3 31.1
ET Ethiopia: Addis Ababa 9 38.7
FO Faroe Islands: Tórshavn 62 -6.8
FJ Fiji: Suva -18.1 178.4
FI Finland: Helsinki 60.2 25, Oulu 65 25.5, Tampere 61.5 23.8, Turku 60.5 22.3
FR France: Bordeaux 44.8 -0.6, Grenoble 45.2 5.7, Lille 50.6 3.1, Lyon 45.8 4.8, Marseille 43.3 5.4, Montpellier 43.6 3.9, Nantes 47.2 -1.6, Nice 43.7 7.3, Paris 48.9 2.3, Rennes 48.1 -1.7, Strasbourg 48.6 7.8, Toulouse 43.6 1.4
GF French Guiana: Cayenne 4.9 -52.3
PF French Polynesia: Papeete -17.5 -149.6
GA Gabon: Libreville 0.4 9.4
GM Gambia: Banjul 13.5 -16.6
GE Georgia: Tbilisi 41.7 44.8
DE Germany: Augsburg 48.4 10.9, Berlin 52.5 13.4, Bielefeld 52 8.5, Bonn 50.7 7.1, Bremen 53.1 8.8, Cologne 50.9 7, Dortmund 51.5 7.5, Dresden 51.1 13.7, Düsseldorf 51.2 6.8, Erfurt 51 11, Essen 51.5 7, Frankfurt 50.1 8.7, Freiburg 48 7.8, Hamburg 53.6 10, Hanover 52.4 9.7, Karlsruhe 49 8.4, Kassel 51.3 9.5, Kiel 54.3 10.1, Leipzig 51.3 12.4, Mainz 50 8.3, Mannheim 49.5 8.5, Munich 48.1 11.6, Münster 52 7.6, Nuremberg 49.5 11.1, Rostock 54.1 12.1, Saarbrücken 49.2 7, Stuttgart 48.8 9.2, Ulm 48.4 10
GH Ghana: Accra 5.5 -0.2
GI Gibraltar: Gibraltar 36.1 -5.3
GR Greece: Athens 38 23.7, Thessaloniki 40.6 22.9
GL Greenland: Nuuk 64.2 -51.7
GD Grenada: St. George's 12.1 -61.8
GP Guadeloupe: Basse-Terre 16.2 -61.5
GU Guam: Hagåtña 13.5 144.8
GT Guatemala: Guatemala 14.6 -90.5
GG Guernsey: St. Peter Port 49.5 -2.5
GN Guinea: Conakry 9.5 -13.7
GW Guinea-Bissau: Bissau 11.8 -15.6
GY Guyana: Georgetown 6.8 -58.2
HT Haiti: Port-au-Prince 18.5 -72.3
HN Honduras: Tegucigalpa 14.1 -87.2
HK Hong Kong: Hong Kong 22.3 114.2
HU Hungary: Budapest 47.5 19.1
IS Iceland: Reykjavík 64.2 -21.9
IN India: Ahmedabad 23 72.6, Bengaluru 13 77.6, Chennai 13.1 80.3, Delhi 28.7 77.1, Hyderabad 17.4 78.5, Jaipur 26.9 75.8, Kochi 10 76.3, Kolkata 22.5 88.4, Lucknow 26.8 80.9, Mumbai 19.1 72.9, Nagpur 21.1 79.1, Pune 18.5 73.9, Surat 21.2 72.8
ID Indonesia: Bandung -6.9 107.6, Denpasar -8.7 115.2, Jakarta -6.2 106.8, Jayapura -2.5 140.7, Makassar -5.1 119.4, Medan 3.6 98.7, Pontianak 0 109.3, Surabaya -7.3 112.8
IR Iran: Tehran 35.7 51.4
IQ Iraq: Baghdad 33.4 44.4
IE Ireland: Cork 51.9 -8.5, Dublin 53.3 -6.2, Galway 53.3 -9.1, Limerick 52.7 -8.6
IM Isle of Man: Douglas 54.1 -4.5
IL Israel: Haifa 32.8 35, Jerusalem 31.8 35.2, Tel Aviv 32.1 34.8
IT Italy: Bari 41.1 16.9, Bologna 44.5 11.3, Florence 43.8 11.3, Genoa 44.4 8.9, Milan 45.5 9.2, Naples 40.9 14.3, Palermo 38.1 13.4, Rome 41.9 12.5, Turin 45.1 7.7, Venice 45.4 12.3, Verona 45.4 11
CI Ivory Coast: Abidjan 5.3 -4
JM Jamaica: Kingston 18 -76.8
JP Japan: Fukuoka 33.6 130.4, Hiroshima 34.4 132.5, Kobe 34.7 135.2, Kyoto 35 135.8, Nagoya 35.2 136.9, Osaka 34.7 135.5, Sapporo 43.1 141.4, Sendai 38.3 140.9, Tokyo 35.7 139.7, Yokohama 35.4 139.6
JE Jersey: Saint Helier 49.2 -2.1
JO Jordan: Amman 31.9 35.9
KZ Kazakhstan: Almaty 43.2 77, Aqtau 44.5 50.3, Aqtobe 50.3 57.2, Atyrau 47.1 51.9, Oral 51.2 51.4, Qostanay 53.2 63.6, Qyzylorda 44.8 65.5
KE Kenya: Nairobi -1.3 36.8
KW Kuwait: Kuwait 29.3 48
KG Kyrgyzstan: Bishkek 42.9 74.6
LA Laos: Vientiane 18 102.6
LV Latvia: Riga 57 24.1
LB Lebanon: Beirut 33.9 35.5
LS Lesotho: Maseru -29.5 27.5
LR Liberia: Monrovia 6.3 -10.8
LY Libya: Tripoli 32.9 13.2
LI Liechtenstein: Vaduz 47.1 9.5
LT Lithuania: Vilnius 54.7 25.3
LU Luxembourg: Luxembourg 49.6 6.2
MO Macau: Macao 22.2 113.5
MG Madagascar: Antananarivo -18.9 47.5
MW Malawi: Blantyre -15.8 35
MY Malaysia: George Town 5.4 100.3, Johor Bahru 1.5 103.7, Kuala Lumpur 3.2 101.7, Kuching 1.6 110.3
MV Maldives: Malé 4.2 73.5
ML Mali: Bamako 12.7 -8
MT Malta: Malta 35.9 14.5
MQ Martinique: Fort-de-France 14.6 -61.1
MR Mauritania: Nouakchott 18.1 -15.9
MU Mauritius: Port Louis -20.2 57.5
MX Mexico: Bahia Banderas 20.8 -105.2, Cancún 21.1 -86.8, Chihuahua 28.6 -106.1, Ciudad Juarez 31.7 -106.5, Guadalajara 20.7 -103.3, Hermosillo 29.1 -111, León 21.1 -101.7, Matamoros 25.8 -97.5, Mazatlan 23.2 -106.4, Mexico City 19.4 -99.2, Monterrey 25.7 -100.3, Mérida 21 -89.6, Ojinaga 29.6 -104.4, Puebla 19 -98.2, Querétaro 20.6 -100.4, Tijuana 32.5 -117
MD Moldova: Chisinau 47 28.8
MC Monaco: Monaco 43.7 7.4
MN Mongolia: Hovd 48 91.7, Ulaanbaatar 47.9 106.9
ME Montenegro: Podgorica 42.4 19.3
MA Morocco: Casablanca 33.6 -7.6, Marrakesh 31.6 -8, Rabat 34 -6.8
MZ Mozambique: Maputo -26 32.6
MM Myanmar: Yangon 16.8 96.2
NA Namibia: Windhoek -22.6 17.1
NP Nepal: Kathmandu 27.7 85.3
NL Netherlands: Amsterdam 52.4 4.9, Eindhoven 51.4 5.5, Groningen 53.2 6.6, Rotterdam 51.9 4.5, The Hague 52.1 4.3, Utrecht 52.1 5.1
NC New Caledonia: Nouméa -22.3 166.4
NZ New Zealand: Auckland -36.9 174.8, Christchurch -43.5 172.6, Wellington -41.3 174.8
NI Nicaragua: Managua 12.2 -86.3
NE Niger: Niamey 13.5 2.1
NG Nigeria: Abuja 9.1 7.4, Ibadan 7.4 3.9, Kano 12 8.5, Lagos 6.5 3.4
KP North Korea: Pyongyang 39 125.8
MK North Macedonia: Skopje 42 21.4
NO Norway: Bergen 60.4 5.3, Oslo 59.9 10.8, Stavanger 59 5.7, Trondheim 63.4 10.4
OM Oman: Muscat 23.6 58.6
PK Pakistan: Faisalabad 31.4 73.1, Islamabad 33.7 73.1, Karachi 24.9 67, Lahore 31.5 74.3
PS Palestine: Gaza 31.5 34.5, Hebron 31.5 35.1
PA Panama: Panama 9 -79.5
PG Papua New Guinea: Port Moresby -9.5 147.2
PY Paraguay: Asunción -25.3 -57.7
PE Peru: Arequipa -16.4 -71.5, Cusco -13.5 -72, Lima -12.1 -77
PH Philippines: Cebu 10.3 123.9, Davao 7.2 125.5, Manila 14.6 121
PL Poland: Gdańsk 54.4 18.6, Krakow 50.1 19.9, Poznań 52.4 16.9, Warsaw 52.2 21, Wrocław 51.1 17, Łódź 51.8 19.5
PT Portugal: Braga 41.5 -8.4, Faro 37 -7.9, Lisbon 38.7 -9.1, Madeira 32.6 -16.9, Ponta Delgada 37.7 -25.7, Porto 41.1 -8.6
PR Puerto Rico: San Juan 18.5 -66.1
QA Qatar: Qatar 25.3 51.5
CG Republic of the Congo: Brazzaville -4.3 15.3
RO Romania: Bucharest 44.4 26.1, Cluj-Napoca 46.8 23.6, Timișoara 45.8 21.2
RU Russia: Anadyr 64.8 177.5, Astrakhan 46.4 48, Barnaul 53.4 83.8, Chita 52 113.5, Irkutsk 52.3 104.3, Kaliningrad 54.7 20.5, Kamchatka 53 158.7, Kazan 55.8 49.1, Kirov 58.6 49.6, Krasnoyarsk 56 92.8, Magadan 59.6 150.8, Moscow 55.8 37.6, Nizhny Novgorod 56.3 44, Novokuznetsk 53.8 87.1, Novosibirsk 55 82.9, Omsk 55 73.4, Saint Petersburg 59.9 30.3, Sakhalin 47 142.7, Samara 53.2 50.1, Saratov 51.6 46, Srednekolymsk 67.5 153.7, Tomsk 56.5 85, Ulyanovsk 54.3 48.4, Vladivostok 43.2 131.9, Volgograd 48.7 44.4, Yakutsk 62 129.7, Yekaterinburg 56.9 60.6
RW Rwanda: Kigali -1.9 30.1
RE Réunion: Saint-Denis -20.9 55.5
LC Saint Lucia: Castries 14 -61
WS Samoa: Apia -13.8 -171.7
SM San Marino: San Marino 43.9 12.5
SA Saudi Arabia: Jeddah 21.5 39.2, Mecca 21.4 39.8, Riyadh 24.6 46.7
SN Senegal: Dakar 14.7 -17.4
RS Serbia: Belgrade 44.8 20.5
SC Seychelles: Victoria -4.7 55.5
SL Sierra Leone: Freetown 8.5 -13.2
SG Singapore: Singapore 1.3 103.8
SK Slovakia: Bratislava 48.1 17.1
SI Slovenia: Ljubljana 46 14.5
SB Solomon Islands: Honiara -9.5 160.2
SO Somalia: Mogadishu 2.1 45.4
ZA South Africa: Cape Town -33.9 18.4, Durban -29.9 31, Johannesburg -26.2 28, Pretoria -25.7 28.2
KR South Korea: Busan 35.2 129.1, Daegu 35.9 128.6, Daejeon 36.4 127.4, Incheon 37.5 126.7, Seoul 37.5 127
SS South Sudan: Juba 4.8 31.6
ES Spain: Barcelona 41.4 2.2, Bilbao 43.3 -2.9, Ceuta 35.9 -5.3, Granada 37.2 -3.6, Las Palmas 28.1 -15.4, Madrid 40.4 -3.7, Málaga 36.7 -4.4, Palma 39.6 2.7, Seville 37.4 -6, Valencia 39.5 -0.4, Zaragoza 41.7 -0.9
LK Sri Lanka: Colombo 6.9 79.8
SD Sudan: Khartoum 15.6 32.5
SR Suriname: Paramaribo 5.8 -55.2
SJ Svalbard & Jan Mayen: Longyearbyen 78 16
SE Sweden: Gothenburg 57.7 12, Malmö 55.6 13, Stockholm 59.3 18.1, Uppsala 59.9 17.6
CH Switzerland: Basel 47.6 7.6, Bern 46.9 7.4, Geneva 46.2 6.1, Lausanne 46.5 6.6, Lucerne 47.1 8.3, Zurich 47.4 8.5
SY Syria: Damascus 33.5 36.3
ST São Tomé and Príncipe: Sao Tome 0.3 6.7
TW Taiwan: Taipei 25.1 121.5
TJ Tajikistan: Dushanbe 38.6 68.8
TZ Tanzania: Dar es Salaam -6.8 39.3
TH Thailand: Bangkok 13.8 100.5, Chiang Mai 18.8 99, Phuket 7.9 98.4
TG Togo: Lome 6.1 1.2
TO Tonga: Nukuʻalofa -21.1 -175.2
TT Trinidad and Tobago: Port of Spain 10.7 -61.5
TN Tunisia: Tunis 36.8 10.2
TR Turkey: Ankara 39.9 32.9, Antalya 36.9 30.7, Bursa 40.2 29.1, Istanbul 41 29, Izmir 38.4 27.1
TM Turkmenistan: Ashgabat 38 58.4
UG Uganda: Kampala 0.3 32.4
UA Ukraine: Dnipro 48.5 35, Kharkiv 50 36.2, Kyiv 50.4 30.5, Lviv 49.8 24, Odesa 46.5 30.7
AE United Arab Emirates: Abu Dhabi 24.5 54.4, Dubai 25.3 55.3
GB United Kingdom: Aberdeen 57.1 -2.1, Belfast 54.6 -5.9, Birmingham 52.5 -1.9, Brighton 50.8 -0.1, Bristol 51.5 -2.6, Cambridge 52.2 0.1, Cardiff 51.5 -3.2, Edinburgh 55.9 -3.2, Glasgow 55.9 -4.3, Leeds 53.8 -1.5, Leicester 52.6 -1.1, Liverpool 53.4 -3, London 51.5 -0.1, Manchester 53.5 -2.2, Newcastle 55 -1.6, Nottingham 53 -1.2, Oxford 51.8 -1.3, Sheffield 53.4 -1.5, Southampton 50.9 -1.4
US United States: Albuquerque 35.1 -106.7, Anchorage 61.2 -149.9, Atlanta 33.7 -84.4, Austin 30.3 -97.7, Baltimore 39.3 -76.6, Birmingham 33.5 -86.8, Boise 43.6 -116.2, Boston 42.4 -71.1, Buffalo 42.9 -78.9, Charlotte 35.2 -80.8, Chicago 41.9 -87.7, Cincinnati 39.1 -84.5, Cleveland 41.5 -81.7, Columbus 40 -83, Dallas 32.8 -96.8, Denver 39.7 -105, Detroit 42.3 -83, El Paso 31.8 -106.5, Fort Worth 32.8 -97.3, Fresno 36.7 -119.8, Honolulu 21.3 -157.9, Houston 29.8 -95.4, Indianapolis 39.8 -86.2, Jacksonville 30.3 -81.7, Juneau 58.3 -134.4, Kansas City 39.1 -94.6, Las Vegas 36.2 -115.1, Los Angeles 34.1 -118.2, Louisville 38.3 -85.8, Memphis 35.1 -90, Miami 25.8 -80.2, Milwaukee 43 -87.9, Minneapolis 45 -93.3, Nashville 36.2 -86.8, New Orleans 30 -90.1, New York 40.7 -74, Oklahoma City 35.5 -97.5, Omaha 41.3 -96, Orlando 28.5 -81.4, Philadelphia 40 -75.2, Phoenix 33.4 -112.1, Pittsburgh 40.4 -80, Portland 45.5 -122.7, Raleigh 35.8 -78.6, Richmond 37.5 -77.4, Sacramento 38.6 -121.5, Salt Lake City 40.8 -111.9, San Antonio 29.4 -98.5, San Diego 32.7 -117.2, San Francisco 37.8 -122.4, San Jose 37.3 -121.9, Seattle 47.6 -122.3, St. Louis 38.6 -90.2, Tampa 27.9 -82.5, Tucson 32.2 -110.9, Washington 38.9 -77
UY Uruguay: Montevideo -34.9 -56.2
UZ Uzbekistan: Samarkand 39.7 66.8, Tashkent 41.3 69.3
VU Vanuatu: Port Vila -17.7 168.4
VA Vatican City: Vatican 41.9 12.5
VE Venezuela: Caracas 10.5 -66.9
VN Vietnam: Da Nang 16.1 108.2, Hanoi 21 105.8, Ho Chi Minh City 10.8 106.7
EH Western Sahara: El Aaiun 27.1 -13.2
YE Yemen: Aden 12.8 45.2
ZM Zambia: Lusaka -15.4 28.3
ZW Zimbabwe: Harare -17.8 31.1
AX Åland Islands: Mariehamn 60.1 19.9
`;

/**
 * Parsing happens while the module is loaded, so a malformed row throws on import and not at the
 * first use of the list. The text starts and ends with a line break; without `trim` the first row
 * would be empty, match nothing and throw. `flatMap` joins the cities of all countries into one
 * list in table order. Only after that are the ids given, so they run on across countries: Kabul
 * is 1, Tirane 2 and Algiers 3. Inserting, removing or moving a city changes the ids of those
 * behind it.
 */
const englishCities: readonly (City & { code: string })[] = rows
  .trim()
  .split('\n')
  .flatMap((row) => {
    // Splits "AT Austria: Graz 47.1 15.4, Innsbruck 47.3 11.4" into "AT", "Austria" and the rest.
    // The code must be exactly two characters followed by a space, because `cityList` uses it as
    // the key for translated country names. The country ends at the first colon followed by a
    // space and may itself contain spaces, as in "Antigua and Barbuda". The exclamation mark only
    // quiets the type checker: if a row doesn't match, destructuring null throws.
    const [, code, country, cities] = /^(\w\w) (.+?): (.+)$/.exec(row)!;
    // The separator is a comma with a space, so a city name must not contain that pair. If the
    // space is left out, nothing fails: "Graz 47.1 15.4,Innsbruck 47.3 11.4" stays one text and
    // becomes a single city named "Graz 47.1 15.4,Innsbruck" with the coordinates of Innsbruck.
    return cities.split(', ').map((text) => {
      // The last two words are the coordinates, and everything before them is the name. The first
      // group is greedy, so names may have several words: "Rio de Janeiro -22.9 -43.2" gives "Rio
      // de Janeiro", "-22.9" and "-43.2". Periods, apostrophes and hyphens need no escaping, as in
      // "St. John's" or "Port-au-Prince". A space at the end of a row would prevent the match and
      // throw.
      const [, name, lat, lng] = /^(.+) (\S+) (\S+)$/.exec(text)!;
      // `Number` doesn't throw on text that isn't a number. If a longitude were forgotten, "Rio de
      // Janeiro -22.9" would still match, as the name "Rio de" with NaN as latitude and -22.9 as
      // longitude. Swapped coordinates also go unnoticed, so keep latitude first when adding
      // cities. The code is carried along only for the lookup in `cityList`.
      return { name, lat: Number(lat), lng: Number(lng), code, englishCountry: country };
    });
  })
  .map((city, index) => ({ ...city, id: index + 1 }));

/**
 * Returns all cities, with their names and countries in the user's language. Translations of country names
 * are in the app because phones can't give them.
 */
export function cityList(): readonly City[] {
  // Maps country codes to translated names. Each row is read by position: two characters of code,
  // one separator, then the name, so "AT Österreich" gives "AT" and "Österreich". If the language
  // has no such list, the empty text yields no entry for any code, and all countries keep their
  // English names. If a code occurs twice, the later row wins. The map is built anew on each call,
  // so it follows a change of language, but callers that need the list often pay for that each
  // time.
  const countryNames = new Map(
    splitRows(findListText(translations.getLanguage(), 'countries') ?? '').map((row) => [
      row.slice(0, 2),
      row.slice(3),
    ]),
  );
  // Taking `code` out of the entry keeps it out of the result. The spread must come first, because
  // the translated `name` has to replace the English one, which is kept as `englishName`. In
  // German, Vienna becomes "Wien" with the English name "Vienna", the country "Österreich" and
  // unchanged id and coordinates. `??` falls back only if the code has no row; a row without a
  // name would give an empty country. The order stays that of the English table, so it isn't
  // alphabetical in other languages. Each call creates new objects, so compare cities by id and
  // not by identity.
  return englishCities.map(({ code, ...city }) => ({
    ...city,
    name: cityName(city.name),
    englishName: city.name,
    country: countryNames.get(code) ?? city.englishCountry,
  }));
}
