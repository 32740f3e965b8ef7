export default `
1 Dolor de cabeza
2 Cansancio
3 Náuseas
4 Dolor abdominal
5 Dolor de espalda
6 Dolor en las articulaciones
7 Dolor muscular
8 Mareo
9 Fiebre
10 Tos
11 Dolor de garganta
12 Goteo nasal
13 Nariz tapada
14 Falta de aire
15 Dolor en el pecho
16 Diarrea
17 Estreñimiento
18 Hinchazón del vientre
19 Acidez
20 Vómitos
21 Falta de apetito
22 Dificultad para dormirse
23 Ansiedad
24 Ánimo bajo
25 Estrés
26 Niebla mental
27 Picazón
28 Sarpullido
57 Agotamiento tras un esfuerzo
58 Debilidad
59 Malestar general
60 Dolor de cuerpo
61 Dolor en todo el cuerpo
62 Escalofríos
63 Sofocos (bochornos)
64 Sudoración
65 Sudores nocturnos
66 Sudor frío
67 Pérdida de peso
68 Aumento de peso
69 Desmayo
70 Sensación de desmayo
71 Sensación de temblor
72 Mucha sed
73 Deshidratación
74 Azúcar bajo en la sangre
75 Hinchazón
76 Ganglios inflamados
77 Sensibilidad al calor
78 Sensibilidad al frío
79 Reacción alérgica
80 Infecciones frecuentes
81 Heridas que tardan en sanar
82 Migraña
83 Aura antes de la migraña
84 Dolor de cabeza por tensión
85 Cefalea en racimos
86 Presión en la cabeza
87 Aturdimiento
88 Sensación de que todo gira (vértigo)
89 Mareo al ponerse de pie
90 Pérdida del equilibrio
91 Andar inseguro
92 Torpeza
93 Caídas
94 Entumecimiento
95 Hormigueo
96 Dolor de los nervios
97 Sensación de descargas eléctricas
98 Temblor
99 Tics
100 Convulsión
101 Parálisis
102 Debilidad en un lado del cuerpo
103 Habla arrastrada
104 Dificultad para encontrar palabras
105 Confusión
106 Olvidos
107 Lagunas de memoria
108 Dificultad para concentrarse
109 Pensamiento lento
110 Sensibilidad a la luz
111 Sensibilidad al ruido
112 Sensibilidad a los olores
113 Sensibilidad al tacto
114 Dolor en la cara
115 Cara entumecida
116 Cara caída de un lado
117 Cara hinchada
118 Visión borrosa
119 Visión doble
120 Ojos secos
121 Ojos llorosos
122 Picazón en los ojos
123 Ojos rojos
124 Ardor en los ojos
125 Ojos pegajosos
126 Dolor de ojos
127 Ojos cansados
128 Ojos hinchados
129 Ojeras
130 Temblor del párpado
131 Párpado caído
132 Orzuelo
133 Manchas que flotan en la vista
134 Destellos de luz
135 Halos alrededor de las luces
136 Mala visión nocturna
137 Pérdida de la vista
138 Dolor de oído
139 Zumbido en los oídos (tinnitus)
140 Pérdida de audición
141 Oído tapado
142 Presión en los oídos
143 Secreción del oído
144 Estornudos
145 Picazón en la nariz
146 Sangrado de nariz
147 Presión en los senos nasales
148 Moco en la garganta
149 Pérdida del olfato
150 Pérdida del gusto
151 Sabor metálico
152 Boca seca
153 Exceso de saliva
154 Ardor en la boca
155 Aftas
156 Herpes labial
157 Labios agrietados
158 Labios hinchados
159 Lengua hinchada
160 Mal aliento
161 Dolor de dientes
162 Dientes sensibles
163 Rechinar de dientes
164 Sangrado de encías
165 Encías inflamadas
166 Dolor de mandíbula
167 Picazón en la garganta
168 Dificultad para tragar
169 Nudo en la garganta
170 Carraspeo frecuente
171 Ronquera
172 Pérdida de la voz
173 Amígdalas inflamadas
174 Tos seca
175 Tos con flema
176 Tos por la noche
177 Tos con sangre
178 Silbidos al respirar
179 Opresión en el pecho
180 Falta de aire con el esfuerzo
181 Falta de aire al acostarse
182 Respiración rápida
183 Dolor al respirar
184 Dolor en las costillas
185 Hipo
186 Palpitaciones
187 Corazón acelerado
188 Latidos que se saltan
189 Latido irregular
190 Latido lento
191 Manos frías
192 Pies fríos
193 Dedos que se ponen blancos
194 Manos hinchadas
195 Piernas hinchadas
196 Tobillos hinchados
197 Pies hinchados
198 Piernas pesadas
199 Várices
200 Dolor de estómago
201 Dolor en la parte alta del vientre
202 Dolor en la parte baja del vientre
203 Cólicos abdominales
204 Gases
205 Eructos
206 Reflujo ácido
207 Indigestión
208 Sensación de llenura
209 Llenarse muy pronto
210 Vómito con sangre
211 Mareo al viajar
212 Náuseas del embarazo
213 Más apetito
214 Antojos
215 Atracones
216 Ganas urgentes de evacuar
217 Dolor al evacuar
218 Esfuerzo al evacuar
219 Sensación de no vaciar del todo
220 Pérdida del control del intestino
221 Heces blandas
222 Heces duras
223 Heces con grasa
224 Heces pálidas
225 Heces negras
226 Moco en las heces
227 Sangre en las heces
228 Hemorroides
229 Picazón en el ano
230 Dolor en el ano
231 Orinar con frecuencia
232 Orinar de noche
233 Ganas repentinas de orinar
234 Ardor al orinar
235 Dificultad para orinar
236 Escapes de orina
237 Mojar la cama
238 Orina oscura
239 Orina turbia
240 Orina con espuma
241 Sangre en la orina
242 Dolor de vejiga
243 Dolor en el costado
244 Dolor con la regla
245 Reglas abundantes
246 Reglas irregulares
247 Falta de la regla
248 Manchado
249 Dolor con la ovulación
250 Dolor en la pelvis
251 Senos sensibles
252 Bulto en el seno
253 Sequedad vaginal
254 Picazón vaginal
255 Flujo vaginal
256 Contracciones
257 Dolor en las relaciones sexuales
258 Poco deseo sexual
259 Problemas de erección
260 Dolor en los testículos
261 Dolor de cuello
262 Cuello rígido
263 Dolor de hombro
264 Dolor de brazo
265 Dolor de codo
266 Dolor de muñeca
267 Dolor de mano
268 Dolor en la parte alta de la espalda
269 Dolor en la parte baja de la espalda
270 Dolor en el cóccix
271 Dolor de cadera
272 Dolor en la ingle
273 Dolor de pierna
274 Dolor que baja por la pierna
275 Dolor de rodilla
276 Dolor de pantorrilla
277 Dolor de tobillo
278 Dolor de pie
279 Dolor de talón
280 Dolor en los dedos del pie
281 Ardor en los pies
282 Articulaciones rígidas
283 Rigidez por la mañana
284 Articulaciones hinchadas
285 Movimiento limitado
286 Cojera
287 Dolor de huesos
288 Calambres musculares
289 Calambres en las piernas
290 Tensión muscular
291 Espasmos musculares leves
292 Debilidad muscular
293 Dolor muscular tras el ejercicio
294 Dolor fantasma
295 Piel seca
296 Piel agrietada
297 Piel que se descama
298 Piel enrojecida
299 Rubor repentino en la cara
300 Piel pálida
301 Piel u ojos amarillos
302 Labios azules
303 Acné
304 Ronchas
305 Ampollas
306 Llagas abiertas
307 Bulto bajo la piel
308 Lunar que cambia
309 Moretones
310 Picadura de insecto
311 Quemadura de sol
312 Caída del cabello
313 Picazón en el cuero cabelludo
314 Caspa
315 Uñas quebradizas
316 Despertarse por la noche
317 Despertarse demasiado temprano
318 Sueño inquieto
319 Sueño que no descansa
320 Sueño durante el día
321 Dormir demasiado
322 Pesadillas
323 Ronquidos
324 Pausas al respirar durante el sueño
325 Piernas inquietas
326 Tristeza
327 Ataques de llanto
328 Desesperanza
329 Sensación de vacío
330 Soledad
331 Sentimientos de culpa
332 Baja autoestima
333 Pérdida de interés
334 Falta de motivación
335 Irritabilidad
336 Ira
337 Cambios de humor
338 Inquietud
339 Nerviosismo
340 Agobio
341 Preocupación constante
342 Pensamientos acelerados
343 Pensamientos intrusivos
344 Compulsiones
345 Ataque de pánico
346 Ansiedad social
347 Recuerdos que invaden
348 Sensación de irrealidad
349 Impulsividad
350 Hiperactividad
351 Euforia fuera de lo normal
352 Alucinaciones
353 Paranoia
354 Pensamientos de hacerse daño | Suicidio_Autolesión_Hacerme daño
355 Pensamientos suicidas | Suicidio_Ganas de morir_Matarme
356 Ansias de nicotina
357 Ansias de alcohol
358 Síntomas de abstinencia
`;
