export default `
1 Sakit kepala
2 Kelelahan
3 Mual
4 Sakit perut
5 Sakit punggung
6 Nyeri sendi
7 Nyeri otot
8 Pusing
9 Demam
10 Batuk
11 Sakit tenggorokan
12 Hidung meler
13 Hidung tersumbat
14 Sesak napas
15 Nyeri dada
16 Diare
17 Sembelit
18 Kembung
19 Rasa terbakar di dada
20 Muntah
21 Tidak nafsu makan
22 Susah terlelap
23 Kecemasan
24 Suasana hati murung
25 Stres
26 Sulit berpikir jernih
27 Gatal
28 Ruam
57 Kelelahan berat setelah aktivitas
58 Lemas
59 Tidak enak badan
60 Pegal-pegal
61 Nyeri di seluruh tubuh
62 Menggigil
63 Rasa panas mendadak
64 Berkeringat
65 Keringat malam
66 Keringat dingin
67 Berat badan turun
68 Berat badan naik
69 Pingsan
70 Seperti mau pingsan
71 Gemetar
72 Sering haus
73 Dehidrasi
74 Gula darah rendah
75 Bengkak
76 Kelenjar getah bening bengkak
77 Peka terhadap panas
78 Peka terhadap dingin
79 Reaksi alergi
80 Sering infeksi
81 Luka lambat sembuh
82 Migrain
83 Aura sebelum migrain
84 Sakit kepala tegang
85 Sakit kepala klaster
86 Tekanan di kepala
87 Kepala terasa ringan
88 Pusing berputar (vertigo)
89 Pusing saat berdiri
90 Hilang keseimbangan
91 Jalan tidak stabil
92 Kikuk
93 Jatuh
94 Mati rasa
95 Kesemutan
96 Nyeri saraf
97 Rasa seperti tersetrum
98 Tremor
99 Tik
100 Kejang
101 Kelumpuhan
102 Lemah di satu sisi tubuh
103 Bicara pelo
104 Sulit menemukan kata
105 Kebingungan
106 Pelupa
107 Ingatan terputus
108 Sulit berkonsentrasi
109 Lambat berpikir
110 Peka terhadap cahaya
111 Peka terhadap suara
112 Peka terhadap bau
113 Peka terhadap sentuhan
114 Nyeri wajah
115 Wajah mati rasa
116 Wajah turun sebelah
117 Wajah bengkak
118 Penglihatan kabur
119 Penglihatan ganda
120 Mata kering
121 Mata berair
122 Mata gatal
123 Mata merah
124 Mata perih
125 Mata lengket
126 Sakit mata
127 Mata lelah
128 Kelopak mata sembap
129 Lingkaran hitam di bawah mata
130 Kelopak mata berkedut
131 Kelopak mata turun
132 Bintitan
133 Bintik melayang di penglihatan
134 Kilatan cahaya
135 Lingkaran cahaya di sekitar lampu
136 Sulit melihat di malam hari
137 Kehilangan penglihatan
138 Sakit telinga
139 Telinga berdenging (tinitus)
140 Pendengaran berkurang
141 Telinga tersumbat
142 Tekanan di telinga
143 Cairan dari telinga
144 Bersin
145 Hidung gatal
146 Mimisan
147 Tekanan di sinus
148 Lendir di tenggorokan
149 Hilang penciuman
150 Hilang pengecapan
151 Rasa logam di mulut
152 Mulut kering
153 Air liur berlebihan
154 Mulut terasa terbakar
155 Sariawan
156 Herpes bibir
157 Bibir pecah-pecah
158 Bibir bengkak
159 Lidah bengkak
160 Bau mulut
161 Sakit gigi
162 Gigi sensitif
163 Menggertakkan gigi
164 Gusi berdarah
165 Gusi bengkak
166 Nyeri rahang
167 Tenggorokan gatal
168 Sulit menelan
169 Rasa mengganjal di tenggorokan
170 Sering berdeham
171 Suara serak
172 Suara hilang
173 Amandel bengkak
174 Batuk kering
175 Batuk berdahak
176 Batuk di malam hari
177 Batuk darah
178 Mengi
179 Dada terasa sesak
180 Sesak napas saat beraktivitas
181 Sesak napas saat berbaring
182 Napas cepat
183 Nyeri saat bernapas
184 Nyeri tulang rusuk
185 Cegukan
186 Jantung berdebar
187 Detak jantung sangat cepat
188 Detak jantung melompat
189 Detak jantung tidak teratur
190 Detak jantung lambat
191 Tangan dingin
192 Kaki dingin
193 Jari memutih
194 Tangan bengkak
195 Tungkai bengkak
196 Pergelangan kaki bengkak
197 Telapak kaki bengkak
198 Tungkai terasa berat
199 Varises
200 Sakit lambung
201 Nyeri perut bagian atas
202 Nyeri perut bagian bawah
203 Kram perut
204 Sering kentut
205 Sendawa
206 Asam lambung naik
207 Gangguan pencernaan
208 Perut begah
209 Cepat kenyang
210 Muntah darah
211 Mabuk perjalanan
212 Mual saat hamil
213 Nafsu makan bertambah
214 Ngidam makanan
215 Makan berlebihan tak terkendali
216 BAB mendesak
217 Nyeri saat BAB
218 Mengejan saat BAB
219 BAB terasa tidak tuntas
220 Tidak bisa menahan BAB
221 Tinja lembek
222 Tinja keras
223 Tinja berminyak
224 Tinja pucat
225 Tinja hitam
226 Lendir di tinja
227 Darah di tinja
228 Wasir
229 Gatal di anus
230 Nyeri di anus
231 Sering buang air kecil
232 Buang air kecil di malam hari
233 Mendadak ingin buang air kecil
234 Perih saat buang air kecil
235 Sulit buang air kecil
236 Urine merembes
237 Mengompol
238 Urine gelap
239 Urine keruh
240 Urine berbusa
241 Darah di urine
242 Nyeri kandung kemih
243 Nyeri pinggang samping
244 Nyeri haid
245 Haid berlebihan
246 Haid tidak teratur
247 Haid tidak datang
248 Bercak darah
249 Nyeri saat ovulasi
250 Nyeri panggul
251 Payudara nyeri
252 Benjolan di payudara
253 Vagina kering
254 Vagina gatal
255 Keputihan
256 Kontraksi
257 Nyeri saat berhubungan intim
258 Gairah seks rendah
259 Gangguan ereksi
260 Nyeri testis
261 Nyeri leher
262 Leher kaku
263 Nyeri bahu
264 Nyeri lengan
265 Nyeri siku
266 Nyeri pergelangan tangan
267 Nyeri tangan
268 Nyeri punggung atas
269 Nyeri pinggang
270 Nyeri tulang ekor
271 Nyeri pinggul
272 Nyeri selangkangan
273 Nyeri tungkai
274 Nyeri menjalar ke tungkai
275 Nyeri lutut
276 Nyeri betis
277 Nyeri pergelangan kaki
278 Nyeri telapak kaki
279 Nyeri tumit
280 Nyeri jari kaki
281 Kaki terasa terbakar
282 Sendi kaku
283 Kaku di pagi hari
284 Sendi bengkak
285 Gerakan terbatas
286 Pincang
287 Nyeri tulang
288 Kram otot
289 Kram tungkai
290 Otot tegang
291 Otot berkedut
292 Otot lemah
293 Pegal setelah olahraga
294 Nyeri fantom
295 Kulit kering
296 Kulit pecah-pecah
297 Kulit mengelupas
298 Kulit kemerahan
299 Wajah memerah mendadak
300 Kulit pucat
301 Kulit atau mata kuning
302 Bibir membiru
303 Jerawat
304 Biduran
305 Lepuh
306 Luka terbuka
307 Benjolan di bawah kulit
308 Tahi lalat berubah
309 Memar
310 Gigitan serangga
311 Kulit terbakar matahari
312 Rambut rontok
313 Kulit kepala gatal
314 Ketombe
315 Kuku rapuh
316 Terbangun di malam hari
317 Bangun terlalu pagi
318 Tidur gelisah
319 Tidur tidak menyegarkan
320 Kantuk di siang hari
321 Terlalu banyak tidur
322 Mimpi buruk
323 Mendengkur
324 Napas terhenti saat tidur
325 Kaki gelisah
326 Kesedihan
327 Sering menangis
328 Putus asa
329 Merasa hampa
330 Kesepian
331 Rasa bersalah
332 Merasa rendah diri
333 Kehilangan minat
334 Kurang motivasi
335 Mudah kesal
336 Kemarahan
337 Suasana hati berubah-ubah
338 Kegelisahan
339 Gugup
340 Kewalahan
341 Terus-menerus khawatir
342 Pikiran berpacu
343 Pikiran yang mengganggu
344 Perilaku kompulsif
345 Serangan panik
346 Cemas di depan orang
347 Kilas balik trauma
348 Merasa terlepas dari diri
349 Impulsif
350 Hiperaktif
351 Semangat tinggi yang tidak biasa
352 Halusinasi
353 Paranoia
354 Pikiran menyakiti diri | Bunuh diri_Melukai diri
355 Pikiran bunuh diri | Bunuh diri_Ingin mati
356 Keinginan merokok
357 Keinginan minum alkohol
358 Gejala putus zat
`;
