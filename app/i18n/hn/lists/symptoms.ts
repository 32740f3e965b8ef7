export default `
1 सिरदर्द | सिर में दर्द_Sir dard_Sar dard_Headache
2 थकान | थका हुआ_सुस्ती_Thakan_Thakawat_Tiredness
3 जी मिचलाना | मतली_जी घबराना_उबकाई_Ji machalna_Ulti jaisa_Nausea
4 पेट में दर्द | पेट दर्द_पेट दुखना_Pet dard_Pet me dard_Pait dard
5 पीठ दर्द | Peeth dard_Pith dard_Back pain
6 जोड़ों में दर्द | गठिया का दर्द_Jodo me dard_Joint pain
7 मांसपेशियों में दर्द | नस खिंचना_मसल पेन_Muscle pain
8 चक्कर आना | सिर घूमना_Chakkar aana_Sir ghumna_Dizziness
9 बुखार | ताप_हरारत_Bukhar_Fever
10 खाँसी | खांसी_Khansi_Khasi_Cough
11 गले में दर्द | गला खराब_गला दुखना_Gala kharab_Gale me dard_Throat pain
12 नाक बहना | जुकाम_सर्दी_नजला_Naak behna_Jukam_Sardi_Cold
13 बंद नाक | नाक बंद_Naak band_Nak band
14 साँस फूलना | सांस फूलना_दम फूलना_सांस लेने में दिक्कत_Saans phulna_Sans lene me dikkat_सांस नहीं आ रही_Saans nahi aa rahi_Breathing problem
15 सीने में दर्द | छाती में दर्द_दिल में दर्द_Seene me dard_Chhati me dard_Dil me dard_Chest pain_सीना दर्द_Seena dard_Heart pain
16 दस्त | लूज मोशन_पेट खराब_पेट चलना_Loose motion_Dast_Pet kharab_Diarrhea
17 कब्ज़ | पेट साफ न होना_Kabj_Kabz_Pet saaf nahi hota_Constipation
18 पेट फूलना | अफारा_पेट में भारीपन_Pet phulna_Pet fulna_Bloating
19 सीने में जलन | एसिडिटी_छाती में जलन_Acidity_Seene me jalan_पेट में जलन_Pet me jalan
20 उल्टी | उलटी_Ulti_Vomit
21 भूख न लगना | भूख नहीं लगती_Bhookh na lagna_Bhukh nahi lagti
22 नींद आने में दिक्कत | नींद_नींद नहीं आती_नींद न आना_Neend nahi aati_Neend na aana_Insomnia_Neend_Nind
23 एंग्ज़ायटी | चिंता_घबराहट_Anxiety_Chinta
24 मन उदास रहना | डिप्रेशन_मन नहीं लगता_Depression_Man udas
25 तनाव | टेंशन_स्ट्रेस_Tension_Stress_Tanav
26 दिमाग में धुंधलापन | दिमाग काम नहीं करता_Dimag kaam nahi karta_Brain fog
27 खुजली | खारिश_Khujli_Itching
28 त्वचा पर चकत्ते | लाल दाने_Daane_Laal dane_Rash
57 मेहनत के बाद बहुत थकान | जरा से काम में थक जाना
58 कमज़ोरी | कमजोरी_शरीर में जान नहीं_Kamjori_Kamzori_Weakness
59 तबीयत ठीक न लगना | तबीयत खराब_बीमार_Tabiyat kharab_Bimar
60 बदन दर्द | शरीर में दर्द_बदन टूटना_हाथ पैर दर्द_Badan dard_Body pain
61 पूरे शरीर में दर्द | Pure sharir me dard
62 कँपकँपी के साथ ठंड | कंपकंपी_ठंड लगना_Thand lagna_Kapkapi
63 अचानक गर्मी लगना (हॉट फ़्लैश) | Hot flashes_Garmi lagna
64 पसीना आना | Paseena_Pasina aana_Sweating
65 रात में पसीना | Raat me pasina
66 ठंडा पसीना | Thanda pasina
67 वज़न घटना | वजन कम होना_दुबला होना_Vajan kam hona_Weight loss
68 वज़न बढ़ना | वजन बढ़ना_मोटा होना_Vajan badhna_Weight gain
69 बेहोशी | बेहोश होना_गश खाना_Behoshi
70 बेहोशी जैसा लगना | आंखों के आगे अंधेरा_Aankho ke aage andhera
71 शरीर काँपना | कंपन_Kaanpna_Kapkapi
72 ज़्यादा प्यास लगना | बार-बार प्यास_Pyaas_Pyas lagna
73 शरीर में पानी की कमी | डिहाइड्रेशन_Pani ki kami_Dehydration
74 लो ब्लड शुगर | शुगर कम होना_शुगर लो_Sugar low_Low sugar
75 सूजन | Sujan_Soojan_Swelling
76 सूजी हुई लिम्फ़ ग्रंथियाँ | गिल्टी_गले की गांठ_Gilti
77 गर्मी बर्दाश्त न होना | Garmi bardasht nahi
78 ठंड बर्दाश्त न होना | ठंड ज्यादा लगना_Thand bardasht nahi
79 एलर्जी की प्रतिक्रिया | Allergy
80 बार-बार इन्फ़ेक्शन | बार-बार बीमार पड़ना_Baar baar bimar
81 घाव देर से भरना | घाव नहीं भरता_Ghav nahi bharta
82 माइग्रेन | आधासीसी_आधे सिर में दर्द_Migraine_Aadhe sir me dard
83 माइग्रेन से पहले ऑरा
84 तनाव वाला सिरदर्द | टेंशन से सिरदर्द
85 क्लस्टर सिरदर्द
86 सिर में दबाव | सिर भारी होना_Sir bhari
87 सिर हल्का लगना | Sir halka lagna
88 सब घूमता लगना (वर्टिगो) | सिर घूमना_Vertigo_Sir ghumna
89 खड़े होने पर चक्कर | उठने पर चक्कर_Uthne par chakkar
90 संतुलन बिगड़ना | Santulan bigadna
91 चाल लड़खड़ाना | Ladkhadana
92 हाथ से चीज़ें छूटना
93 गिर जाना | गिरना_Girna
94 सुन्नपन | हाथ-पैर सुन्न होना_Sunn hona_Haath pair sunn_Numbness
95 झनझनाहट | झुनझुनी_सुई चुभना_Jhunjhuni_Jhanjhanahat_Tingling
96 नसों का दर्द | नस में दर्द_नस दबना_Nas dabna_Naso me dard_Nerve pain
97 बिजली के झटके जैसा लगना
98 हाथ-पैर काँपना (ट्रेमर) | हाथ कांपना_Haath kaanpna_Tremor
99 टिक्स
100 दौरा पड़ना | मिर्गी_फिट आना_Daura padna_Mirgi_Fits
101 लकवा | फालिज_पैरालिसिस_Lakwa_Paralysis
102 शरीर के एक तरफ़ कमज़ोरी | आधे शरीर में कमजोरी_एक हाथ-पैर में कमजोरी
103 ज़बान लड़खड़ाना | बोलने में दिक्कत_हकलाना_Bolne me dikkat
104 सही शब्द न सूझना | शब्द भूल जाना
105 उलझन, सुध न रहना | कन्फ्यूजन_Confusion_Uljhan
106 भूलने की आदत | भूलना_याददाश्त कमजोर_Bhulne ki aadat_Yaddasht kamjor_Bhool jana
107 याद में खाली जगहें | याद न रहना_Yaad nahi rehta
108 ध्यान लगाने में दिक्कत | ध्यान नहीं लगता_फोकस नहीं होता_Dhyan nahi lagta_Focus
109 सोच धीमी पड़ना
110 रोशनी चुभना | रोशनी से दिक्कत_तेज रोशनी
111 शोर चुभना | आवाज से दिक्कत_तेज आवाज
112 गंध चुभना | बदबू से दिक्कत
113 छूने से तकलीफ़
114 चेहरे में दर्द
115 चेहरा सुन्न होना
116 चेहरा एक तरफ़ लटकना | मुंह टेढ़ा होना_Muh tedha hona
117 चेहरे पर सूजन | मुंह सूजना_Chehre par sujan
118 धुंधला दिखना | धुंधला दिखाई देना_नजर कमजोर_Dhundhla dikhna_Nazar kamjor
119 एक की दो चीज़ें दिखना | दो-दो दिखना_Double dikhna
120 आँखों में सूखापन | सूखी आंखें_Dry eyes_Aankh sukhna
121 आँखों से पानी आना | आंख से पानी_Aankh se pani
122 आँखों में खुजली | Aankh me khujli
123 लाल आँखें | आंख आना_आंख लाल होना_Aankh aana_Aankh lal
124 आँखों में जलन | Aankh me jalan
125 चिपचिपी आँखें | आंख में कीचड़_Aankh me kichad
126 आँख में दर्द | आंख दुखना_Aankh me dard_Eye pain
127 आँखों में थकान | आंखें थकना
128 आँखों के आसपास सूजन | आंख सूजना_Aankh sujna
129 आँखों के नीचे काले घेरे | डार्क सर्कल_Dark circles_Kale ghere
130 पलक फड़कना | आंख फड़कना_Aankh fadakna
131 पलक झुकना
132 गुहेरी | आंख में फुंसी_बिलनी_Aankh me funsi_Stye
133 आँखों के आगे तैरते धब्बे
134 रोशनी की चमक दिखना
135 रोशनी के चारों ओर घेरे
136 रात में कम दिखना | रतौंधी_Ratondhi
137 दिखाई न देना | अंधापन_Dikhai nahi deta
138 कान में दर्द | कान दुखना_Kaan dard_Kan me dard_Ear pain
139 कान बजना (टिनिटस) | कान में आवाज_कान में सीटी_Kaan bajna_Kaan me awaz_Tinnitus
140 कम सुनाई देना | बहरापन_ऊंचा सुनना_Kam sunai dena_Behrapan
141 बंद कान | कान बंद होना_कान में मैल_Kaan band
142 कानों में दबाव
143 कान बहना | कान से पानी_कान से मवाद_Kaan behna
144 छींकें | छींक आना_Chheenk_Chhink
145 नाक में खुजली | Naak me khujli
146 नाक से खून आना | नकसीर_Naksir_Naak se khoon
147 साइनस में दबाव | Sinus
148 गले में बलगम | कफ_बलगम_Balgam_Kaf
149 गंध न आना | सूंघ न पाना_Khushbu nahi aati
150 स्वाद न आना | मुंह का स्वाद जाना_Swad nahi aata
151 मुँह में धातु जैसा स्वाद
152 मुँह सूखना | मुंह सूखना_Muh sukhna_Dry mouth
153 मुँह में ज़्यादा लार | लार टपकना_Laar
154 मुँह में जलन | मुंह में जलन_Muh me jalan
155 मुँह के छाले | मुंह में छाले_मुंह के छाले_Muh me chhale_Mouth ulcer
156 होंठ पर छाला | होंठ पर फुंसी_Hoth par chhala
157 फटे होंठ | होंठ फटना_Hoth fatna
158 सूजे हुए होंठ
159 सूजी हुई जीभ
160 मुँह से बदबू | मुंह से बदबू_Muh se badbu_Bad breath
161 दाँत दर्द | दांत में दर्द_दाढ़ में दर्द_Dant dard_Daant dard_Daad me dard_Tooth pain
162 दाँतों में झनझनाहट | दांतों में ठंडा गरम लगना_Thanda garam lagna_Sensitivity
163 दाँत पीसना | दांत पीसना_Dant pisna
164 मसूड़ों से खून | मसूड़ों से खून आना_Masudo se khoon
165 सूजे हुए मसूड़े | मसूड़े सूजना_Masude sujna
166 जबड़े में दर्द | Jabde me dard
167 गले में खराश | गले में खुजली_Gale me kharash
168 निगलने में दिक्कत | निगलने में दर्द_Nigalne me dikkat
169 गले में कुछ अटका लगना | गले में गांठ लगना_Gale me kuch atka
170 बार-बार गला साफ़ करना
171 आवाज़ बैठना | गला बैठना_Gala baithna_Awaz baithna
172 आवाज़ चली जाना | आवाज नहीं निकलती_Awaz band
173 सूजे हुए टॉन्सिल | Tonsil
174 सूखी खाँसी | Sukhi khansi_Dry cough
175 बलगम वाली खाँसी | कफ वाली खांसी_गीली खांसी_Balgam wali khansi_Kaf
176 रात में खाँसी | Raat me khansi
177 खाँसी में खून | खांसी में खून आना_बलगम में खून_Khansi me khoon
178 साँस में सीटी जैसी आवाज़ | घरघराहट_सीटी बजना_Gharghrahat_Wheezing
179 छाती में जकड़न | सीने में जकड़न_सीने में भारीपन_सीने में दबाव_Seene me bharipan_Chhati me jakdan_छाती भारी होना_Chhati bhari
180 मेहनत पर साँस फूलना | सीढ़ी चढ़ने पर सांस फूलना_चलने पर सांस फूलना
181 लेटने पर साँस फूलना | लेटने पर सांस फूलना
182 तेज़ साँस चलना | सांस तेज चलना_Saans tez
183 साँस लेने पर दर्द | सांस लेने में दर्द_Saans lene me dard
184 पसलियों में दर्द | पसली में दर्द_Pasli me dard
185 हिचकी | हिचकियां_Hichki
186 धड़कन महसूस होना | दिल घबराना_दिल धड़कना_Dil ghabrana_Dhadkan_Palpitation
187 दिल तेज़ धड़कना | धड़कन तेज होना_धड़कन बढ़ना_Dil ki dhadkan tez
188 धड़कन का बीच में छूटना
189 अनियमित धड़कन | Irregular heartbeat
190 धीमी धड़कन
191 ठंडे हाथ | हाथ ठंडे रहना_Haath thande
192 ठंडे पैर | पैर ठंडे रहना_Pair thande
193 उँगलियाँ सफ़ेद पड़ना
194 हाथों में सूजन | हाथ सूजना_Haath me sujan
195 टाँगों में सूजन | टांगों में सूजन_Tango me sujan
196 टखनों में सूजन | Takhne me sujan
197 पैरों में सूजन | पैर सूजना_Pair me sujan_Pairo me sujan
198 पैरों में भारीपन | पैर भारी लगना
199 नसें फूलना (वैरिकोज़) | नीली नसें_Varicose veins
200 आमाशय में दर्द | पेट के अंदर दर्द_Stomach pain
201 ऊपरी पेट में दर्द | Pet ke upar dard
202 निचले पेट में दर्द | पेट के नीचे दर्द_Pet ke niche dard
203 पेट में मरोड़ | पेट में ऐंठन_Pet me marod_Cramps
204 गैस | पेट में गैस_पाद_गैस बनना_Gas
205 डकार | डकार आना_Dakar
206 खट्टी डकार | मुंह में खट्टा पानी_Khatti dakar
207 बदहज़मी | अपच_हाजमा खराब_खाना नहीं पचता_Badhajmi_Apach_Hazma kharab_Indigestion
208 पेट बहुत भरा लगना | पेट भारी लगना_Pet bhari
209 जल्दी पेट भर जाना
210 खून की उल्टी | उल्टी में खून_Khoon ki ulti_Ulti me khoon
211 सफ़र में जी मिचलाना | बस में उल्टी_Safar me ulti_Travel sickness_सफर में उल्टी
212 गर्भावस्था में जी मिचलाना | प्रेगनेंसी में उल्टी_Pregnancy me ulti_Morning sickness
213 ज़्यादा भूख लगना | बहुत भूख लगना_Bahut bhookh
214 कुछ खास खाने की तलब | मीठा खाने का मन_Meetha khane ka man
215 बेकाबू होकर खाना | ज्यादा खाना_Zyada khana
216 तुरंत शौच जाने की ज़रूरत | बार-बार लैट्रिन_Baar baar latrine
217 शौच में दर्द | पॉटी में दर्द_Potty me dard
218 शौच में ज़ोर लगाना
219 पेट पूरा साफ़ न होना | पेट साफ नहीं होता
220 मल न रोक पाना | पॉटी निकल जाना
221 पतला मल | पतली पॉटी_पतली लैट्रिन_Patli potty_Patla latrine
222 सख्त मल | सख्त पॉटी_कड़ा मल
223 चिकनाई वाला मल
224 हल्के रंग का मल
225 काला मल | काली पॉटी_Kali potty
226 मल में आँव (म्यूकस) | पेचिश_आंव आना_Aanv_Pechish
227 मल में खून | लैट्रिन में खून_पॉटी में खून_Latrine me khoon_Potty me khoon
228 बवासीर | पाइल्स_मस्से वाली बवासीर_Piles_Bawasir
229 गुदा में खुजली | पॉटी की जगह खुजली
230 गुदा में दर्द
231 बार-बार पेशाब | बार-बार पेशाब आना_बार-बार टॉयलेट_Baar baar peshab_Bar bar susu_Frequent urination
232 रात में पेशाब | रात में बार-बार पेशाब_Raat ko peshab
233 अचानक तेज़ पेशाब लगना | पेशाब नहीं रुकता_Peshab nahi rukta
234 पेशाब में जलन | पेशाब में दर्द_Peshab me jalan_Urine me jalan_Burning urine
235 पेशाब करने में दिक्कत | पेशाब रुकना_पेशाब नहीं आता_Peshab rukna
236 पेशाब निकल जाना | पेशाब टपकना_Peshab nikal jana
237 बिस्तर गीला होना | बिस्तर पर पेशाब_Bistar gila karna
238 गहरे रंग का पेशाब | पीला पेशाब
239 धुंधला पेशाब
240 झागदार पेशाब | पेशाब में झाग_Peshab me jhag
241 पेशाब में खून | Peshab me khoon
242 मूत्राशय में दर्द
243 कमर के बगल में दर्द | किडनी में दर्द_गुर्दे में दर्द_Kidney me dard_Gurde ka dard
244 पीरियड में दर्द | माहवारी का दर्द_मासिक में दर्द_Period pain_Period me dard_Mahwari
245 पीरियड में ज़्यादा ब्लीडिंग | ज्यादा माहवारी_ज्यादा खून जाना_Heavy period_Bleeding
246 अनियमित पीरियड | पीरियड समय पर न आना_अनियमित माहवारी_Irregular periods
247 पीरियड न आना | पीरियड मिस होना_माहवारी न आना_पीरियड नहीं आया_Period nahi aaya_Period late
248 स्पॉटिंग | बीच में खून आना_Spotting_Bleeding_प्रेगनेंसी में खून_Pregnancy me khoon
249 ओव्यूलेशन का दर्द
250 पेड़ू में दर्द | पेडू में दर्द
251 स्तनों में दर्द | ब्रेस्ट में दर्द_Breast pain
252 स्तन में गाँठ | ब्रेस्ट में गांठ_छाती में गांठ_Breast me ganth
253 योनि में सूखापन
254 योनि में खुजली | नीचे खुजली_प्राइवेट पार्ट में खुजली_Private part me khujli
255 योनि से स्राव | सफेद पानी_ल्यूकोरिया_Safed pani_White discharge
256 प्रसव का दर्द | लेबर पेन_प्रसव पीड़ा_Labour pain
257 सेक्स में दर्द | संबंध बनाते समय दर्द
258 सेक्स की कम इच्छा | सेक्स का मन नहीं_Sex ka man nahi
259 इरेक्शन की समस्या | नपुंसकता_नामर्दी_खड़ा नहीं होता_Namardi
260 अंडकोष में दर्द | Andkosh me dard
261 गर्दन दर्द | Gardan dard_Gardan me dard_Neck pain
262 गर्दन में अकड़न | गर्दन अकड़ना_Gardan akadna
263 कंधे में दर्द | कंधा दर्द_Kandhe me dard_Shoulder pain
264 बाँह में दर्द | बांह में दर्द_बाजू में दर्द_Baju me dard
265 कोहनी में दर्द | Kohni me dard
266 कलाई में दर्द | Kalai me dard
267 हाथ में दर्द | Haath me dard
268 पीठ के ऊपरी हिस्से में दर्द
269 कमर दर्द | कमर में दर्द_कमर दुखना_Kamar dard_Kamar me dard
270 टेलबोन (पूँछ की हड्डी) में दर्द
271 कूल्हे में दर्द | Kulhe me dard
272 जाँघ के जोड़ में दर्द | जांघ में दर्द
273 टाँग में दर्द | टांग में दर्द_पैर दर्द_Tang me dard_Leg pain
274 टाँग में उतरता दर्द | साइटिका_Sciatica
275 घुटने में दर्द | घुटना दर्द_घुटनों में दर्द_Ghutne me dard_Ghutno me dard_Knee pain
276 पिंडली में दर्द | Pindli me dard
277 टखने में दर्द | Takhne me dard
278 पैर में दर्द | पैर दुखना_पांव में दर्द_तलवे में दर्द_Pair dard_Pair me dard_Foot pain
279 एड़ी में दर्द | Edi me dard_Heel pain
280 पैर की उँगली में दर्द
281 पैरों में जलन | तलवों में जलन_Pairo me jalan_Talwo me jalan
282 जोड़ों में अकड़न | जोड़ अकड़ना_Jodo me akdan_Stiffness
283 सुबह की अकड़न
284 सूजे हुए जोड़ | जोड़ों में सूजन_Jodo me sujan
285 हिलने-डुलने में रुकावट
286 लँगड़ाना | लंगड़ाना_Langdana
287 हड्डियों में दर्द | हड्डी में दर्द_Haddi me dard
288 मांसपेशियों में ऐंठन | नस चढ़ना_ऐंठन_Nas chadhna_Cramps
289 टाँग में ऐंठन | टांग में ऐंठन_पैर की नस चढ़ना_पिंडली में ऐंठन_Pair me nas chadhna
290 मांसपेशियों में जकड़न
291 मांसपेशी फड़कना
292 मांसपेशियों में कमज़ोरी
293 कसरत के बाद बदन दुखना | जिम के बाद दर्द_Gym ke baad dard
294 कटे अंग में दर्द (फ़ैंटम)
295 रूखी त्वचा | त्वचा सूखना_रूखी चमड़ी_Dry skin_Rukhi twacha
296 फटी त्वचा | फटी एड़ियां_एड़ी फटना_Fati ediyan_Cracked heels
297 त्वचा से पपड़ी उतरना
298 त्वचा पर लाली | त्वचा लाल होना_Skin red
299 चेहरा लाल होना
300 त्वचा का रंग फीका पड़ना | पीला पड़ना_चेहरा पीला_Chehra peela
301 पीलिया (त्वचा या आँखें पीली) | Piliya_Jaundice
302 नीले होंठ
303 मुहाँसे | पिंपल_कील-मुंहासे_फुंसी_Pimple_Muhase
304 पित्ती | शीतपित्त_छपाकी_Pitti_Urticaria
305 त्वचा पर छाले | छाला_फफोले_Chhale_Blister
306 खुले घाव | घाव_Ghav
307 त्वचा के नीचे गाँठ | गांठ_Ganth_Gaanth
308 तिल में बदलाव
309 नील पड़ना | नीला निशान_चोट का निशान_Neel_Chot lagna
310 कीड़े का काटना | मच्छर काटना_Machhar_Keede ne kata
311 धूप से जली त्वचा | सनबर्न_टैनिंग_Sunburn
312 बाल झड़ना | बाल गिरना_गंजापन_Baal jhadna_Baal girna_Hair fall
313 सिर में खुजली | Sir me khujli
314 रूसी | डैंड्रफ_Dandruff_Rusi
315 टूटते नाखून | नाखून टूटना
316 रात में नींद टूटना | बार-बार नींद खुलना_Neend tutna
317 बहुत जल्दी नींद खुलना | जल्दी नींद खुल जाना
318 बेचैन नींद | नींद पूरी नहीं होती_Neend puri nahi hoti
319 सोकर भी थकान
320 दिन में नींद आना | ऊंघना_Neend aana_Sleepy
321 बहुत ज़्यादा सोना | Zyada neend
322 बुरे सपने | डरावने सपने_Bure sapne
323 खर्राटे | Kharrate_Snoring
324 नींद में साँस रुकना | नींद में सांस रुकना
325 पैरों में बेचैनी
326 उदासी | दुखी_Udas_Sad_Dukhi
327 बार-बार रोना आना | Rona aana
328 मायूसी | निराशा_उम्मीद नहीं_Nirasha
329 अंदर से खाली लगना
330 अकेलापन | Akelapan
331 अपराधबोध
332 खुद को कम समझना | आत्मविश्वास की कमी
333 किसी चीज़ में मन न लगना | मन नहीं लगता_Man nahi lagta
334 कुछ करने का मन न होना | आलस_कुछ करने का मन नहीं_Aalas_Man nahi karta
335 चिड़चिड़ापन | चिढ़_Chidchidapan_Irritation
336 गुस्सा | क्रोध_Gussa_Krodh
337 मूड बदलते रहना | मूड स्विंग_Mood swings
338 बेचैनी | Bechaini
339 घबराहट | नर्वस_डर लगना_Ghabrahat_Dar lagna_Nervous
340 सब कुछ भारी लगना
341 लगातार चिंता | फिक्र_Chinta
342 विचारों का तेज़ भागना | ज्यादा सोचना_Overthinking_Zyada sochna
343 मन में ज़बरदस्ती आते विचार
344 बार-बार वही करने की मजबूरी
345 पैनिक अटैक | Panic attack
346 लोगों के बीच घबराहट | लोगों से डर
347 बुरी यादों का लौटना (फ़्लैशबैक)
348 सब से कटा हुआ लगना
349 बिना सोचे कर बैठना
350 बहुत ज़्यादा चंचलता | हाइपरएक्टिव
351 असामान्य रूप से ज़्यादा जोश
352 जो नहीं है, वह दिखना या सुनाई देना | आवाजें सुनाई देना_Awaze sunai dena
353 दूसरों पर बेवजह शक | शक करना_वहम_Shak
354 खुद को चोट पहुँचाने के ख्याल | आत्महत्या_खुदकुशी_Khud ko chot_Khudkushi_Suicide_खुद को काटना_हाथ काटना_Haath kaatna_Khud ko maarna_Self harm
355 आत्महत्या के ख्याल | खुदकुशी_आत्महत्या_मरने का मन_मरना चाहता हूं_जीने का मन नहीं_Marne ka man_Marna chahta hu_Khudkushi_Aatmahatya_Suicide_Jeene ka man nahi karta_सुसाइड_मर जाना चाहता हूं_Mar jana chahta hu_जान देना_जहर खाना_Zeher khana
356 निकोटीन की तलब | सिगरेट की तलब_बीड़ी_तंबाकू_Cigarette_Tambaku
357 शराब की तलब | दारू की तलब_Sharab_Daru
358 लत छूटने की तकलीफ़ें | नशा छोड़ने की तकलीफ
`;
