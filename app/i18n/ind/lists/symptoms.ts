export default `
1 Sakit kepala | Kepala sakit_Nyut-nyutan_Cenat-cenut_Pusing_Nyeri kepala
2 Kelelahan | Capek_Lelah_Letih_Loyo
3 Mual | Enek_Eneg_Mau muntah
4 Sakit perut | Perut sakit_Nyeri perut_Mules_Mulas_Perut mulas
5 Sakit punggung | Punggung pegal_Sakit belakang_Nyeri punggung
6 Nyeri sendi | Sakit sendi_Linu_Ngilu_Encok_Rematik_Asam urat
7 Nyeri otot | Sakit otot_Otot pegal
8 Pusing | Pening_Puyeng_Kliyengan_Mumet
9 Demam | Badan panas_Panas tinggi_Panas badan
10 Batuk
11 Sakit tenggorokan | Radang tenggorokan_Panas dalam_Nyeri tenggorokan_Tenggorokan perih
12 Hidung meler | Pilek_Ingusan_Ingus_Flu_Hidung berair
13 Hidung tersumbat | Hidung mampet_Mampet_Hidung buntu
14 Sesak napas | Susah napas_Sulit bernapas_Tidak bisa napas_Napas pendek_Napas berat_Engap
15 Nyeri dada | Sakit dada_Dada nyeri_Jantung sakit_Angin duduk_Dada panas
16 Diare | Mencret_BAB cair_Berak cair_Buang-buang air_Muntaber
17 Sembelit | Susah BAB_Tidak bisa BAB_Konstipasi_Susah buang air besar
18 Kembung | Perut kembung
19 Rasa terbakar di dada | Perih di ulu hati_Ulu hati panas
20 Muntah | Mutah_Keracunan makanan_Muntaber
21 Tidak nafsu makan | Malas makan_Susah makan
22 Susah terlelap | Susah tidur_Sulit tidur_Tidak bisa tidur_Insomnia
23 Kecemasan | Cemas_Was-was_Takut_Anxiety
24 Suasana hati murung | Galau_Depresi_Mood jelek_Lagi down
25 Stres | Tertekan_Banyak pikiran
26 Sulit berpikir jernih | Lemot_Susah mikir_Brain fog
27 Gatal | Gatel_Kulit gatal
28 Ruam | Bruntusan_Bintik merah_Merah-merah
57 Kelelahan berat setelah aktivitas | Drop setelah aktivitas
58 Lemas | Lemes_Lesu_Badan lemas_Tubuh lemas
59 Tidak enak badan | Masuk angin_Kurang enak badan_Kurang fit_Badan drop
60 Pegal-pegal | Badan pegal_Pegal linu
61 Nyeri di seluruh tubuh | Badan sakit semua_Sakit semua
62 Menggigil | Meriang_Panas dingin_Kedinginan_Greges
63 Rasa panas mendadak | Gerah mendadak
64 Berkeringat | Keringetan_Keringatan
65 Keringat malam | Keringetan malam
66 Keringat dingin
67 Berat badan turun | Kurusan_BB turun
68 Berat badan naik | Gemukan_Gendutan_BB naik
69 Pingsan | Semaput_Hilang kesadaran_Tidak sadarkan diri
70 Seperti mau pingsan | Kunang-kunang_Pandangan gelap_Hampir pingsan
71 Gemetar | Gemeteran
72 Sering haus | Haus terus
73 Dehidrasi
74 Gula darah rendah | Gula darah drop_Gula drop_Hipo
75 Bengkak
76 Kelenjar getah bening bengkak | Benjolan di leher
77 Peka terhadap panas | Tidak tahan panas_Kegerahan
78 Peka terhadap dingin | Tidak tahan dingin_Gampang kedinginan
79 Reaksi alergi | Alergi
80 Sering infeksi | Sering sakit_Gampang sakit
81 Luka lambat sembuh | Luka susah kering_Luka tidak sembuh-sembuh
82 Migrain | Sakit kepala sebelah
83 Aura sebelum migrain
84 Sakit kepala tegang
85 Sakit kepala klaster
86 Tekanan di kepala | Kepala berat
87 Kepala terasa ringan | Melayang_Kepala enteng
88 Pusing berputar (vertigo) | Kepala muter_Pusing tujuh keliling
89 Pusing saat berdiri
90 Hilang keseimbangan | Oleng
91 Jalan tidak stabil | Sempoyongan
92 Kikuk | Ceroboh
93 Jatuh | Kepeleset_Terpeleset
94 Mati rasa | Kebas_Baal
95 Kesemutan | Semutan
96 Nyeri saraf | Saraf kejepit_Nyeri menusuk
97 Rasa seperti tersetrum | Kesetrum
98 Tremor | Tangan gemetar_Tangan gemeteran
99 Tik
100 Kejang | Step_Kejang-kejang
101 Kelumpuhan
102 Lemah di satu sisi tubuh | Lumpuh sebelah_Lemas sebelah_Tangan lemah_Lengan lemah
103 Bicara pelo | Cadel_Gagap_Ngomong pelo
104 Sulit menemukan kata
105 Kebingungan | Linglung_Pikiran kacau
106 Pelupa | Pikun_Gampang lupa_Sering lupa_Daya ingat buruk
107 Ingatan terputus | Hilang ingatan_Amnesia
108 Sulit berkonsentrasi | Tidak fokus_Susah fokus_Sulit fokus
109 Lambat berpikir | Telmi
110 Peka terhadap cahaya | Silau_Tidak tahan cahaya
111 Peka terhadap suara | Berisik
112 Peka terhadap bau | Mual cium bau
113 Peka terhadap sentuhan
114 Nyeri wajah | Muka sakit
115 Wajah mati rasa | Muka kebas_Muka mati rasa
116 Wajah turun sebelah | Muka mencong_Mulut mencong_Muka perot_Muka miring
117 Wajah bengkak | Muka bengkak_Pipi bengkak_Muka sembap
118 Penglihatan kabur | Mata buram_Mata kabur_Pandangan kabur_Mata minus
119 Penglihatan ganda | Lihat dobel
120 Mata kering | Mata sepet
121 Mata berair
122 Mata gatal
123 Mata merah
124 Mata perih | Mata pedih_Mata pedas
125 Mata lengket | Belekan_Mata belekan
126 Sakit mata | Nyeri mata
127 Mata lelah | Mata capek
128 Kelopak mata sembap | Mata bengkak_Kantung mata
129 Lingkaran hitam di bawah mata | Mata panda
130 Kelopak mata berkedut | Mata kedutan
131 Kelopak mata turun
132 Bintitan | Timbilen
133 Bintik melayang di penglihatan | Bintik hitam di mata
134 Kilatan cahaya
135 Lingkaran cahaya di sekitar lampu
136 Sulit melihat di malam hari | Rabun senja_Rabun ayam_Buta ayam
137 Kehilangan penglihatan | Buta_Tidak bisa melihat
138 Sakit telinga | Sakit kuping_Kuping sakit_Nyeri telinga
139 Telinga berdenging (tinitus) | Kuping berdenging_Kuping bunyi
140 Pendengaran berkurang | Budek_Tuli_Kurang dengar
141 Telinga tersumbat | Kuping mampet_Kuping kemasukan air_Telinga buntu
142 Tekanan di telinga
143 Cairan dari telinga | Congek_Kuping berair_Telinga bernanah
144 Bersin
145 Hidung gatal
146 Mimisan | Hidung berdarah_Keluar darah dari hidung
147 Tekanan di sinus | Sinus sakit_Sinusitis
148 Lendir di tenggorokan | Riak_Tenggorokan berdahak
149 Hilang penciuman | Tidak bisa mencium bau_Anosmia
150 Hilang pengecapan | Makanan hambar_Lidah hambar
151 Rasa logam di mulut | Mulut pahit
152 Mulut kering
153 Air liur berlebihan | Ngiler_Ngeces
154 Mulut terasa terbakar
155 Sariawan | Seriawan
156 Herpes bibir
157 Bibir pecah-pecah | Bibir kering
158 Bibir bengkak
159 Lidah bengkak
160 Bau mulut
161 Sakit gigi | Gigi nyut-nyutan_Nyeri gigi
162 Gigi sensitif | Gigi ngilu
163 Menggertakkan gigi | Kertak gigi
164 Gusi berdarah
165 Gusi bengkak
166 Nyeri rahang | Sakit rahang
167 Tenggorokan gatal
168 Sulit menelan | Susah menelan_Sakit menelan_Susah nelan
169 Rasa mengganjal di tenggorokan | Tenggorokan ganjel_Kayak ada yang nyangkut
170 Sering berdeham
171 Suara serak | Serak_Parau
172 Suara hilang | Suara habis
173 Amandel bengkak | Radang amandel
174 Batuk kering
175 Batuk berdahak | Batuk berlendir
176 Batuk di malam hari
177 Batuk darah | Batuk berdarah_Ada darah di dahak
178 Mengi | Bengek_Napas berbunyi_Ngik-ngik_Grok-grok
179 Dada terasa sesak | Dada berat_Dada tertekan_Dada ampek_Dada nyesek
180 Sesak napas saat beraktivitas | Ngos-ngosan
181 Sesak napas saat berbaring
182 Napas cepat | Napas memburu
183 Nyeri saat bernapas | Sakit kalau napas
184 Nyeri tulang rusuk | Sakit rusuk
185 Cegukan
186 Jantung berdebar | Deg-degan_Dada berdebar
187 Detak jantung sangat cepat | Jantung cepat
188 Detak jantung melompat
189 Detak jantung tidak teratur
190 Detak jantung lambat
191 Tangan dingin
192 Kaki dingin
193 Jari memutih
194 Tangan bengkak | Jari bengkak
195 Tungkai bengkak | Kaki bengkak
196 Pergelangan kaki bengkak | Mata kaki bengkak
197 Telapak kaki bengkak | Kaki bengkak
198 Tungkai terasa berat | Kaki berat_Kaki pegal
199 Varises
200 Sakit lambung | Maag_Perut perih_Lambung perih_Nyeri lambung
201 Nyeri perut bagian atas | Sakit ulu hati_Nyeri ulu hati
202 Nyeri perut bagian bawah | Sakit perut bawah
203 Kram perut | Perut melilit_Melilit
204 Sering kentut | Kentut terus_Buang angin_Banyak gas
205 Sendawa | Glegekan_Serdawa
206 Asam lambung naik | GERD
207 Gangguan pencernaan | Salah makan
208 Perut begah | Kekenyangan_Begah_Sebah_Kebanyakan makan
209 Cepat kenyang
210 Muntah darah
211 Mabuk perjalanan | Mabuk darat_Mabuk laut_Mabuk kendaraan_Mabuk mobil
212 Mual saat hamil | Morning sickness
213 Nafsu makan bertambah | Lapar terus_Laper terus
214 Ngidam makanan | Pengen manis_Kepengen makan
215 Makan berlebihan tak terkendali | Kalap makan
216 BAB mendesak | Kebelet BAB_Kebelet berak
217 Nyeri saat BAB | Sakit saat BAB_Sakit kalau BAB
218 Mengejan saat BAB | Ngeden
219 BAB terasa tidak tuntas | BAB tidak tuntas
220 Tidak bisa menahan BAB | Cepirit
221 Tinja lembek | BAB lembek
222 Tinja keras | BAB keras
223 Tinja berminyak
224 Tinja pucat | BAB pucat
225 Tinja hitam | BAB hitam
226 Lendir di tinja | BAB berlendir
227 Darah di tinja | BAB berdarah_Berak darah_Boker berdarah_Diare berdarah_Mencret darah
228 Wasir | Ambeien_Ambeyen
229 Gatal di anus | Pantat gatal_Dubur gatal
230 Nyeri di anus | Pantat sakit_Dubur sakit_Dubur perih
231 Sering buang air kecil | Beser_Sering kencing_Sering pipis_Sering BAK
232 Buang air kecil di malam hari | Kencing malam_Pipis malam
233 Mendadak ingin buang air kecil | Kebelet pipis_Kebelet kencing
234 Perih saat buang air kecil | Anyang-anyangan_Kencing sakit_Kencing perih_Pipis perih_Kencing panas
235 Sulit buang air kecil | Susah kencing_Susah pipis
236 Urine merembes | Kencing bocor_Tidak bisa menahan kencing
237 Mengompol
238 Urine gelap | Kencing pekat_Pipis gelap
239 Urine keruh | Kencing keruh
240 Urine berbusa | Kencing berbusa
241 Darah di urine | Kencing darah_Kencing berdarah_Pipis darah
242 Nyeri kandung kemih
243 Nyeri pinggang samping | Sakit ginjal
244 Nyeri haid | Sakit haid_Sakit mens_Dismenore_Sakit datang bulan
245 Haid berlebihan | Haid banyak_Mens banyak
246 Haid tidak teratur | Mens tidak teratur_Menstruasi tidak teratur
247 Haid tidak datang | Telat haid_Telat mens_Telat datang bulan_Belum haid_Belum datang bulan
248 Bercak darah | Flek darah_Flek coklat_Pendarahan saat hamil_Keluar darah dari vagina
249 Nyeri saat ovulasi
250 Nyeri panggul | Sakit panggul
251 Payudara nyeri | Payudara sakit_Puting sakit
252 Benjolan di payudara
253 Vagina kering
254 Vagina gatal | Kemaluan gatal_Miss V gatal
255 Keputihan
256 Kontraksi | Mulas mau melahirkan_Perut kencang_Mulas saat hamil
257 Nyeri saat berhubungan intim | Sakit saat berhubungan
258 Gairah seks rendah | Tidak bergairah
259 Gangguan ereksi | Impotensi_Lemah syahwat
260 Nyeri testis | Buah zakar sakit_Biji sakit
261 Nyeri leher | Sakit leher_Leher pegal_Tengkuk berat
262 Leher kaku | Salah bantal_Salah tidur_Leher tegang_Kaku kuduk
263 Nyeri bahu | Sakit bahu_Pundak sakit_Pundak pegal
264 Nyeri lengan | Sakit lengan_Nyeri menjalar ke lengan
265 Nyeri siku | Sakit siku
266 Nyeri pergelangan tangan | Sakit pergelangan tangan
267 Nyeri tangan | Sakit tangan_Jari sakit
268 Nyeri punggung atas
269 Nyeri pinggang | Sakit pinggang_Pinggang pegal_Boyok
270 Nyeri tulang ekor | Sakit tulang ekor
271 Nyeri pinggul | Sakit pinggul
272 Nyeri selangkangan | Sakit selangkangan
273 Nyeri tungkai | Sakit kaki_Nyeri kaki
274 Nyeri menjalar ke tungkai | Nyeri menjalar ke kaki
275 Nyeri lutut | Sakit lutut_Dengkul sakit
276 Nyeri betis | Sakit betis
277 Nyeri pergelangan kaki | Sakit pergelangan kaki_Keseleo_Terkilir
278 Nyeri telapak kaki | Sakit telapak kaki
279 Nyeri tumit | Sakit tumit
280 Nyeri jari kaki | Sakit jari kaki_Cantengan
281 Kaki terasa terbakar
282 Sendi kaku | Jari kaku
283 Kaku di pagi hari
284 Sendi bengkak
285 Gerakan terbatas
286 Pincang
287 Nyeri tulang | Sakit tulang
288 Kram otot | Kram
289 Kram tungkai | Kram kaki_Kram betis
290 Otot tegang | Otot kaku
291 Otot berkedut | Kedutan
292 Otot lemah
293 Pegal setelah olahraga | Badan sakit habis olahraga
294 Nyeri fantom
295 Kulit kering
296 Kulit pecah-pecah | Tumit pecah-pecah
297 Kulit mengelupas | Kulit ngelupas
298 Kulit kemerahan | Kulit merah
299 Wajah memerah mendadak | Muka merah
300 Kulit pucat | Muka pucat_Pucat
301 Kulit atau mata kuning | Sakit kuning_Penyakit kuning
302 Bibir membiru
303 Jerawat | Jerawatan_Komedo_Kulit berminyak
304 Biduran | Kaligata_Bentol-bentol_Urtikaria
305 Lepuh | Melepuh_Lecet
306 Luka terbuka | Koreng_Borok
307 Benjolan di bawah kulit | Bisul
308 Tahi lalat berubah
309 Memar | Lebam
310 Gigitan serangga | Digigit nyamuk_Bentol nyamuk_Disengat
311 Kulit terbakar matahari | Sunburn
312 Rambut rontok | Botak
313 Kulit kepala gatal | Kepala gatal
314 Ketombe
315 Kuku rapuh | Kuku patah
316 Terbangun di malam hari | Kebangun malam_Sering kebangun
317 Bangun terlalu pagi | Bangun kepagian
318 Tidur gelisah | Tidur tidak nyenyak
319 Tidur tidak menyegarkan | Kurang tidur_Bangun masih capek
320 Kantuk di siang hari | Ngantuk_Mengantuk
321 Terlalu banyak tidur | Kebanyakan tidur
322 Mimpi buruk | Ketindihan
323 Mendengkur | Ngorok
324 Napas terhenti saat tidur
325 Kaki gelisah
326 Kesedihan | Sedih_Sakit hati
327 Sering menangis | Nangis terus_Pengen nangis
328 Putus asa | Hopeless
329 Merasa hampa
330 Kesepian | Sepi
331 Rasa bersalah
332 Merasa rendah diri | Minder_Tidak pede_Tidak percaya diri_Insecure
333 Kehilangan minat | Tidak minat apa-apa
334 Kurang motivasi | Malas_Males_Mager_Tidak semangat
335 Mudah kesal | Bete_Bad mood_Gampang marah_Sensi
336 Kemarahan | Marah_Emosi
337 Suasana hati berubah-ubah | Moody_Mood swing_Emosional
338 Kegelisahan | Gelisah_Tidak tenang
339 Gugup | Grogi_Nervous
340 Kewalahan | Keteteran
341 Terus-menerus khawatir | Overthinking_Kepikiran terus
342 Pikiran berpacu | Pikiran tidak berhenti
343 Pikiran yang mengganggu
344 Perilaku kompulsif
345 Serangan panik | Panik
346 Cemas di depan orang | Takut ketemu orang
347 Kilas balik trauma
348 Merasa terlepas dari diri
349 Impulsif
350 Hiperaktif
351 Semangat tinggi yang tidak biasa
352 Halusinasi | Dengar bisikan_Dengar suara-suara
353 Paranoia | Merasa diikuti
354 Pikiran menyakiti diri | Bunuh diri_Melukai diri_Nyakitin diri_Sayat tangan_Silet tangan_Self harm
355 Pikiran bunuh diri | Bunuh diri_Ingin mati_Pengen mati_Sudah capek hidup_Sudah lelah hidup_Tidak mau hidup
356 Keinginan merokok | Pengen ngerokok
357 Keinginan minum alkohol | Pengen minum alkohol
358 Gejala putus zat | Sakau
`;
