export default `
Nivel de ansiedad | Nervios_Angustia
Temperatura basal | Temperatura al despertar
Metabolismo basal | Tasa metabólica
Glucosa en sangre | Azúcar en sangre_Glucemia
Glucosa en sangre (mmol/l) | Azúcar en sangre_Glucemia
Cetonas en sangre | Cuerpos cetónicos_Cetosis
Grasa corporal | Porcentaje de grasa
Temperatura corporal | Fiebre
Temperatura corporal (Fahrenheit) | Fiebre
Densidad ósea | Osteoporosis_Densitometría
Presión del ojo | Presión ocular_Presión intraocular_Glaucoma
Fuerza de agarre | Fuerza de la mano
Frecuencia cardíaca | Pulso_Pulsaciones_Ritmo cardíaco_Latidos
Estatura | Altura_Talla
Contorno de cadera
Dosis de insulina
Movilidad de la articulación | Flexibilidad_Movilidad articular
Masa muscular | Músculos
Prueba de ovulación | Test de ovulación_Prueba de LH
Flujo de oxígeno | Litros de oxígeno
Saturación de oxígeno | SpO2_Oxígeno en sangre_Oxímetro
Flujo espiratorio máximo (PEF) | Peak flow_Flujo máximo_Asma
Frecuencia respiratoria | Respiraciones por minuto
Frecuencia respiratoria al dormir | Respiraciones por la noche
Frecuencia cardíaca en reposo | Pulso en reposo
Distancia en seis minutos de marcha | Prueba de la marcha_Marcha de 6 minutos
Volumen del espirómetro | Capacidad pulmonar_Volumen pulmonar
Nivel de estrés
Tobillos hinchados | Edema_Pies hinchados_Hinchazón_Retención de líquidos
Color de la orina | Color del pis
Cantidad de orina | Volumen de orina_Diuresis
Contorno de cintura | Perímetro abdominal_Barriga
Bienestar
Albúmina
ALT (enzima del hígado) | GPT_TGP_Transaminasas
AST (enzima del hígado) | GOT_TGO_Transaminasas
Bilirrubina | Ictericia
BNP (insuficiencia cardíaca)
Calcio
Recuento de células CD4 | Linfocitos T_VIH
Creatinina | Función renal
Filtrado glomerular (función del riñón) | Función renal
Ferritina | Reservas de hierro
Folato | Ácido fólico_Vitamina B9
HbA1c | Hemoglobina glicosilada_Hemoglobina glucosilada
HbA1c (mmol/mol) | Hemoglobina glicosilada_Hemoglobina glucosilada
Colesterol HDL | Colesterol bueno
Hematocrito
Hemoglobina | Anemia
INR (coagulación) | Anticoagulante
Colesterol LDL | Colesterol malo
Potasio
PSA (próstata)
Factor reumatoide | Artritis
Sodio
Colesterol total
Triglicéridos | Grasas en sangre
TSH (tiroides)
Ácido úrico | Gota
Cetonas en la orina
Proteínas en la orina | Proteinuria
Nivel de valproato | Ácido valproico
Vitamina B12 | Cobalamina
Vitamina D
Glóbulos blancos | Leucocitos
`;
