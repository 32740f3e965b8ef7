export default `
1 Dolor de cabeza | Duele cabeza_Cefalea
2 Cansancio | Cansado_Cansada_Agotado_Agotada_Sin energía_Fatiga_Hecho polvo
3 Náuseas | Ganas de vomitar_Arcadas_Asco_Estómago revuelto
4 Dolor abdominal | Dolor de barriga_Barriga_Panza_Tripa_Guata_Vientre_Duele barriga
5 Dolor de espalda | Duele espalda_Dolor en la espalda
6 Dolor en las articulaciones | Dolor de coyunturas
7 Dolor muscular | Tirón muscular_Duelen músculos
8 Mareo | Mareado_Mareada_Tengo mareo
9 Fiebre | Calentura_Temperatura alta
10 Tos | Toser_Tosiendo_Tengo tos
11 Dolor de garganta | Duele garganta_Garganta irritada_Garganta inflamada_Arde la garganta
12 Goteo nasal | Moco_Mocos_Mucosidad_Nariz que gotea_Resfriado_Resfriada_Catarro_Gripa_Constipado
13 Nariz tapada | Congestión nasal_Congestionado_Nariz taponada
14 Falta de aire | No puedo respirar_Ahogo_Me falta el aire_Cuesta respirar_Respirar
15 Dolor en el pecho | Duele pecho_Dolor de pecho_Duele corazón_Punzada en el pecho_Ardor en el pecho_Angina_Infarto_Dolor de pecho y brazo izquierdo
16 Diarrea | Cagalera_Chorrillo_Estómago suelto_Descompuesto_Caca líquida
17 Estreñimiento | Estreñido_Estreñida_Constipado_No puedo ir al baño_No puedo hacer caca
18 Hinchazón del vientre | Hinchado_Hinchada_Barriga hinchada_Se hincha la barriga_Panza inflamada
19 Acidez | Agruras_Ardor de estómago_Arde el estómago
20 Vómitos | Vomitar_Vomité_Vomitando_Devolver
21 Falta de apetito | Sin hambre_No tengo hambre_Sin apetito_Sin ganas de comer_No me da hambre_No puedo comer
22 Dificultad para dormirse | Insomnio_No puedo dormir_Me cuesta dormir
23 Ansiedad | Ansioso_Ansiosa_Angustia_Miedo_Angustiada
24 Ánimo bajo | Deprimido_Deprimida_Depresión_Desanimado_Bajoneado
25 Estrés | Estresado_Estresada
26 Niebla mental | No pienso con claridad_Cabeza embotada_Mente en blanco_Atontado
27 Picazón | Comezón_Picor_Pica la piel_Rasquiña
28 Sarpullido | Manchas rojas_Erupción_Granitos_Alergia en la piel_Rash_Brote
57 Agotamiento tras un esfuerzo
58 Debilidad | Sin fuerzas_Flojo_Me siento débil
59 Malestar general | Me siento mal_Me encuentro mal_Enfermo_Enferma_Mal cuerpo
60 Dolor de cuerpo | Duele todo_Duele cuerpo_Cuerpo cortado_Dolor en el cuerpo
61 Dolor en todo el cuerpo
62 Escalofríos | Tiritona_Temblando de frío_Destemplado
63 Sofocos (bochornos) | Calores_Oleadas de calor
64 Sudoración | Sudar_Sudo mucho_Transpiración_Manos sudadas
65 Sudores nocturnos | Sudo de noche
66 Sudor frío
67 Pérdida de peso | Adelgazar_Bajar de peso_Estoy bajando de peso
68 Aumento de peso | Engordar_Subir de peso
69 Desmayo | Perdí el conocimiento_Desvanecimiento
70 Sensación de desmayo | Casi me desmayo
71 Sensación de temblor | Tembloroso_Temblando
72 Mucha sed | Tengo sed_Sediento
73 Deshidratación | Deshidratado
74 Azúcar bajo en la sangre | Hipoglucemia_Azúcar baja_Baja de azúcar_Bajón de azúcar
75 Hinchazón | Inflamación_Retención de líquidos_Edema
76 Ganglios inflamados | Ganglios hinchados_Bultos en el cuello
77 Sensibilidad al calor | No aguanto el calor
78 Sensibilidad al frío | Tengo frío_Friolento_Friolero
79 Reacción alérgica | Alergia
80 Infecciones frecuentes | Siempre enfermo_Defensas bajas
81 Heridas que tardan en sanar | Heridas que no cierran
82 Migraña | Jaqueca
83 Aura antes de la migraña
84 Dolor de cabeza por tensión
85 Cefalea en racimos
86 Presión en la cabeza | Cabeza pesada_Cabeza cargada
87 Aturdimiento | Aturdido_Cabeza ligera
88 Sensación de que todo gira (vértigo) | Todo da vueltas_La cabeza me da vueltas
89 Mareo al ponerse de pie | Mareo al levantarme_Mareo al pararme
90 Pérdida del equilibrio | Pierdo el equilibrio
91 Andar inseguro | Me tambaleo
92 Torpeza | Se me caen las cosas
93 Caídas | Me caí_Me caigo
94 Entumecimiento | Adormecimiento_Entumido_Mano dormida_Se me duermen las manos
95 Hormigueo | Cosquilleo
96 Dolor de los nervios | Punzadas_Neuralgia
97 Sensación de descargas eléctricas | Calambrazos_Corrientazos
98 Temblor | Tiemblan las manos_Temblor de manos
99 Tics
100 Convulsión | Ataque epiléptico
101 Parálisis
102 Debilidad en un lado del cuerpo | Medio cuerpo dormido_Derrame cerebral_Ictus
103 Habla arrastrada | Se me traba la lengua_No puedo hablar bien_Tartamudeo
104 Dificultad para encontrar palabras | No me salen las palabras
105 Confusión | Confundido_Desorientado
106 Olvidos | Se me olvidan las cosas_Me olvido de todo_Mala memoria_Despistado
107 Lagunas de memoria | Pérdida de memoria
108 Dificultad para concentrarse | No me concentro_No puedo concentrarme_Distraído
109 Pensamiento lento
110 Sensibilidad a la luz | Molesta la luz
111 Sensibilidad al ruido | Molesta el ruido
112 Sensibilidad a los olores | Molestan los olores
113 Sensibilidad al tacto
114 Dolor en la cara | Duele cara
115 Cara entumecida
116 Cara caída de un lado | Boca torcida
117 Cara hinchada | Cara inflamada_Cachetes hinchados_Se hincha la cara
118 Visión borrosa | Veo borroso_Vista borrosa_Vista nublada
119 Visión doble | Veo doble
120 Ojos secos | Arenilla en los ojos
121 Ojos llorosos | Lagrimeo_Lloran los ojos
122 Picazón en los ojos | Pican los ojos_Picor de ojos_Comezón en los ojos
123 Ojos rojos | Ojos irritados_Conjuntivitis
124 Ardor en los ojos | Arden los ojos_Escozor de ojos
125 Ojos pegajosos | Legañas_Lagañas_Ojos pegados
126 Dolor de ojos | Duele ojo_Dolor en el ojo
127 Ojos cansados | Vista cansada
128 Ojos hinchados | Párpados hinchados_Se hinchan los ojos
129 Ojeras | Bolsas en los ojos
130 Temblor del párpado | Tiembla el ojo_Tic en el ojo
131 Párpado caído
132 Orzuelo | Perrilla_Grano en el ojo
133 Manchas que flotan en la vista | Moscas volantes_Veo puntitos
134 Destellos de luz | Veo lucecitas
135 Halos alrededor de las luces
136 Mala visión nocturna | Veo mal de noche
137 Pérdida de la vista | No veo_Ceguera
138 Dolor de oído | Duele oído_Dolor de oreja_Otitis_Dolor en el oído
139 Zumbido en los oídos (tinnitus) | Pitido en el oído_Acúfenos_Zumban los oídos
140 Pérdida de audición | No oigo bien_Sordera_Sordo
141 Oído tapado | Oído taponado_Tapón de cera_Agua en el oído
142 Presión en los oídos
143 Secreción del oído | Supura el oído
144 Estornudos | Estornudar
145 Picazón en la nariz
146 Sangrado de nariz | Sangra la nariz_Sangre por la nariz
147 Presión en los senos nasales | Sinusitis_Duele la nariz
148 Moco en la garganta | Flemas_Gargajo
149 Pérdida del olfato | No huelo nada
150 Pérdida del gusto | No siento el sabor_La comida no sabe a nada
151 Sabor metálico | Boca amarga
152 Boca seca
153 Exceso de saliva | Babeo
154 Ardor en la boca | Arde la lengua_Duele la lengua
155 Aftas | Llagas_Llagas en la boca_Úlceras en la boca
156 Herpes labial | Fuegos_Pupa en el labio_Calentura en el labio
157 Labios agrietados | Labios secos_Labios partidos
158 Labios hinchados
159 Lengua hinchada
160 Mal aliento | Halitosis_Huele la boca
161 Dolor de dientes | Dolor de muelas_Duele muela_Duelen dientes
162 Dientes sensibles
163 Rechinar de dientes | Bruxismo_Aprieto los dientes
164 Sangrado de encías | Sangran las encías
165 Encías inflamadas | Encías hinchadas_Dolor de encías_Duelen encías
166 Dolor de mandíbula | Duele mandíbula_Dolor de quijada
167 Picazón en la garganta | Carraspera
168 Dificultad para tragar | Duele al tragar_No puedo tragar_Me cuesta tragar
169 Nudo en la garganta | Algo atorado en la garganta
170 Carraspeo frecuente
171 Ronquera | Ronco_Voz ronca
172 Pérdida de la voz | Afónico_Sin voz
173 Amígdalas inflamadas | Anginas
174 Tos seca | Tos de perro
175 Tos con flema | Tos con mocos
176 Tos por la noche | Tos nocturna
177 Tos con sangre | Escupo sangre_Flema con sangre
178 Silbidos al respirar | Pitos en el pecho_Silba el pecho
179 Opresión en el pecho | Pecho apretado_Aprieta el pecho_Pecho cerrado_Presión en el pecho
180 Falta de aire con el esfuerzo | Me ahogo al subir escaleras
181 Falta de aire al acostarse
182 Respiración rápida | Hiperventilación
183 Dolor al respirar | Duele al respirar_Duelen los pulmones
184 Dolor en las costillas | Duele costilla
185 Hipo
186 Palpitaciones | El corazón late fuerte
187 Corazón acelerado | Taquicardia_Pulso rápido_El corazón late rápido
188 Latidos que se saltan | Vuelcos en el corazón
189 Latido irregular | Arritmia
190 Latido lento | Pulso bajo
191 Manos frías | Manos heladas
192 Pies fríos | Pies helados
193 Dedos que se ponen blancos
194 Manos hinchadas | Dedos hinchados_Se hinchan las manos
195 Piernas hinchadas | Se hinchan las piernas
196 Tobillos hinchados | Se hinchan los tobillos
197 Pies hinchados | Se hinchan los pies
198 Piernas pesadas | Piernas cansadas
199 Várices | Arañas vasculares
200 Dolor de estómago | Duele estómago_Mal de estómago_Dolor en el estómago
201 Dolor en la parte alta del vientre | Boca del estómago
202 Dolor en la parte baja del vientre | Bajo vientre
203 Cólicos abdominales | Retortijones_Retorcijones_Torzón
204 Gases | Pedos_Flatulencias
205 Eructos | Eructar
206 Reflujo ácido | Ácido en la garganta
207 Indigestión | Empacho_Mala digestión_Me cayó mal la comida
208 Sensación de llenura | Empachado_Comí demasiado_Pesadez de estómago
209 Llenarse muy pronto | Me lleno rápido
210 Vómito con sangre | Vomité sangre
211 Mareo al viajar | Mareo en el coche_Mareo en barco
212 Náuseas del embarazo | Náuseas matutinas_Vómitos del embarazo
213 Más apetito | Hambre_Tengo hambre_Mucha hambre
214 Antojos | Ganas de dulce
215 Atracones | Comer de más_Como sin parar
216 Ganas urgentes de evacuar | Corro al baño
217 Dolor al evacuar | Duele al hacer caca
218 Esfuerzo al evacuar | Pujar
219 Sensación de no vaciar del todo
220 Pérdida del control del intestino | Se me escapa la caca
221 Heces blandas | Caca blanda_Popó aguado
222 Heces duras | Caca dura
223 Heces con grasa | Caca con grasa
224 Heces pálidas | Caca blanca
225 Heces negras | Caca negra
226 Moco en las heces | Caca con moco
227 Sangre en las heces | Sangre en la caca_Sangre en el popó_Sangro por el ano
228 Hemorroides | Almorranas
229 Picazón en el ano | Pica el culo_Picor anal_Comezón anal
230 Dolor en el ano | Duele culo_Dolor de culo
231 Orinar con frecuencia | Orino mucho_Voy mucho al baño_Hago mucho pis_Pipí a cada rato
232 Orinar de noche | Me levanto a orinar_Me levanto a hacer pis
233 Ganas repentinas de orinar | No aguanto el pis
234 Ardor al orinar | Arde al orinar_Escozor al orinar_Duele al orinar_Quema al hacer pis
235 Dificultad para orinar | No puedo orinar_No puedo hacer pis_Me cuesta orinar
236 Escapes de orina | Incontinencia_Pérdidas de orina_Se me escapa el pis
237 Mojar la cama | Pis en la cama
238 Orina oscura | Pis oscuro
239 Orina turbia
240 Orina con espuma | Pis con espuma
241 Sangre en la orina | Sangre en el pis
242 Dolor de vejiga | Duele vejiga
243 Dolor en el costado | Dolor de riñones_Duele riñón
244 Dolor con la regla | Dolor de regla_Cólicos menstruales_Dolor menstrual_Regla_Menstruación_Duelen ovarios
245 Reglas abundantes | Menstruación abundante_Sangro mucho
246 Reglas irregulares | Menstruación irregular
247 Falta de la regla | Retraso de la regla_No me baja_No me viene la regla_Menstruación atrasada
248 Manchado | Sangrado entre reglas
249 Dolor con la ovulación | Dolor al ovular
250 Dolor en la pelvis | Dolor pélvico
251 Senos sensibles | Dolor de senos_Duelen tetas_Duelen los pezones_Duelen los pechos
252 Bulto en el seno | Bulto en el pecho_Bolita en el seno_Bulto en la mama
253 Sequedad vaginal
254 Picazón vaginal | Picor vaginal_Comezón vaginal
255 Flujo vaginal
256 Contracciones | Dolor de parto
257 Dolor en las relaciones sexuales | Duele al tener relaciones
258 Poco deseo sexual | Sin ganas de sexo_Libido baja
259 Problemas de erección | Impotencia_No se me para_No se me levanta
260 Dolor en los testículos | Dolor de huevos_Huevos
261 Dolor de cuello | Duele cuello_Dolor de nuca_Cervicales
262 Cuello rígido | Tortícolis
263 Dolor de hombro | Duele hombro
264 Dolor de brazo | Duele el brazo_Dolor en el brazo_Duele el brazo izquierdo
265 Dolor de codo | Duele codo_Dolor en el codo
266 Dolor de muñeca | Duele muñeca
267 Dolor de mano | Duele mano_Dolor en los dedos_Dolor de dedos_Duelen los dedos_Duele el dedo
268 Dolor en la parte alta de la espalda
269 Dolor en la parte baja de la espalda | Lumbago_Dolor lumbar_Dolor de cintura
270 Dolor en el cóccix | Coxis_Rabadilla
271 Dolor de cadera | Duele cadera
272 Dolor en la ingle | Duele ingle
273 Dolor de pierna | Dolor en la pierna
274 Dolor que baja por la pierna | Ciática
275 Dolor de rodilla | Duele rodilla
276 Dolor de pantorrilla | Gemelos_Duele pantorrilla
277 Dolor de tobillo | Duele tobillo
278 Dolor de pie | Duele el pie_Duelen los pies_Dolor en el pie_Dolor en los pies
279 Dolor de talón | Espolón_Duele talón
280 Dolor en los dedos del pie | Duele el dedo gordo
281 Ardor en los pies | Arden los pies
282 Articulaciones rígidas | Agarrotado_Crujen las rodillas
283 Rigidez por la mañana | Me levanto agarrotado
284 Articulaciones hinchadas | Rodilla hinchada_Rodilla inflamada
285 Movimiento limitado
286 Cojera | Renguear
287 Dolor de huesos | Dolor en los huesos_Duelen huesos
288 Calambres musculares | Espasmos
289 Calambres en las piernas
290 Tensión muscular | Contractura_Nudos en la espalda
291 Espasmos musculares leves | Me salta un músculo
292 Debilidad muscular
293 Dolor muscular tras el ejercicio | Agujetas_Músculos adoloridos
294 Dolor fantasma
295 Piel seca | Piel reseca_Resequedad
296 Piel agrietada | Grietas_Talones agrietados
297 Piel que se descama | Se me pela la piel
298 Piel enrojecida | Piel roja_Rojeces
299 Rubor repentino en la cara | Cara roja_Me pongo rojo
300 Piel pálida | Palidez
301 Piel u ojos amarillos | Ictericia_Piel amarilla
302 Labios azules | Labios morados
303 Acné | Granos_Espinillas_Barros
304 Ronchas | Urticaria
305 Ampollas
306 Llagas abiertas | Herida_Heridas abiertas_Úlceras
307 Bulto bajo la piel | Bolita_Quiste_Bulto en la piel
308 Lunar que cambia
309 Moretones | Cardenales_Morados_Hematomas
310 Picadura de insecto | Picadura de mosquito_Picadura de zancudo_Me picó un bicho
311 Quemadura de sol | Quemado por el sol
312 Caída del cabello | Se me cae el pelo_Caída del pelo_Calvicie
313 Picazón en el cuero cabelludo | Pica la cabeza_Comezón en la cabeza
314 Caspa
315 Uñas quebradizas | Uñas débiles_Uñas rotas
316 Despertarse por la noche | Me despierto por la noche_Desvelo
317 Despertarse demasiado temprano | Me despierto muy temprano
318 Sueño inquieto | Doy vueltas en la cama
319 Sueño que no descansa | Dormí mal_Duermo mal_Me levanto cansado_No duermo bien
320 Sueño durante el día | Sueño_Tengo sueño_Somnolencia_Adormilado
321 Dormir demasiado | Duermo demasiado
322 Pesadillas | Malos sueños
323 Ronquidos | Roncar_Ronco mucho
324 Pausas al respirar durante el sueño | Dejo de respirar dormido
325 Piernas inquietas
326 Tristeza
327 Ataques de llanto | Llorar_Ganas de llorar_Lloro mucho
328 Desesperanza | Desesperado_Desesperada
329 Sensación de vacío | Me siento vacío
330 Soledad | Me siento solo_Me siento sola
331 Sentimientos de culpa | Me siento culpable
332 Baja autoestima | No valgo nada
333 Pérdida de interés | No me importa nada_Apatía
334 Falta de motivación | Sin ganas de nada_Desmotivado_Desmotivada_Flojera_Pereza
335 Irritabilidad | Mal humor_Irritado_Irritada_De malas_Irritable
336 Ira | Enojo_Enfado_Rabia_Enojado_Enojada_Enfadado
337 Cambios de humor | Altibajos
338 Inquietud | Inquieto_Inquieta_No puedo estar quieto
339 Nerviosismo | Nervios_Nervioso_Nerviosa_Alterado
340 Agobio | Agobiado_Agobiada_Abrumado_No puedo con todo
341 Preocupación constante | Preocupado_Preocupada
342 Pensamientos acelerados | No paro de pensar_Mente acelerada
343 Pensamientos intrusivos
344 Compulsiones | Manías
345 Ataque de pánico | Crisis de ansiedad_Ataque de ansiedad_Ataque de nervios
346 Ansiedad social | Timidez_Fobia social
347 Recuerdos que invaden | Flashbacks
348 Sensación de irrealidad | Nada parece real_Desconectado
349 Impulsividad | Impulsivo
350 Hiperactividad | Hiperactivo
351 Euforia fuera de lo normal | Eufórico
352 Alucinaciones | Oigo voces_Veo cosas
353 Paranoia | Me persiguen
354 Pensamientos de hacerse daño | Suicidio_Autolesión_Hacerme daño_Quiero lastimarme_Cortarme las venas
355 Pensamientos suicidas | Suicidio_Ganas de morir_Matarme_Quiero morir_No quiero vivir_Quitarme la vida_Suicidarme_Sin ganas de vivir_No tengo ganas de vivir
356 Ansias de nicotina | Ganas de fumar
357 Ansias de alcohol | Ganas de beber_Ganas de tomar
358 Síntomas de abstinencia | Mono
`;
