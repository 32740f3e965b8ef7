export default `
Nivel de ansiedad
Temperatura basal
Metabolismo basal
Glucosa en sangre
Glucosa en sangre (mmol/l)
Cetonas en sangre
Grasa corporal
Temperatura corporal
Temperatura corporal (Fahrenheit)
Densidad ósea
Presión del ojo
Fuerza de agarre
Frecuencia cardíaca
Estatura
Contorno de cadera
Dosis de insulina
Movilidad de la articulación
Masa muscular
Prueba de ovulación
Flujo de oxígeno
Saturación de oxígeno
Flujo espiratorio máximo (PEF)
Frecuencia respiratoria
Frecuencia respiratoria al dormir
Frecuencia cardíaca en reposo
Distancia en seis minutos de marcha
Volumen del espirómetro
Nivel de estrés
Tobillos hinchados
Color de la orina
Cantidad de orina
Contorno de cintura
Bienestar
Albúmina
ALT (enzima del hígado)
AST (enzima del hígado)
Bilirrubina
BNP (insuficiencia cardíaca)
Calcio
Recuento de células CD4
Creatinina
Filtrado glomerular (función del riñón)
Ferritina
Folato
HbA1c
HbA1c (mmol/mol)
Colesterol HDL
Hematocrito
Hemoglobina
INR (coagulación)
Colesterol LDL
Potasio
PSA (próstata)
Factor reumatoide
Sodio
Colesterol total
Triglicéridos
TSH (tiroides)
Ácido úrico
Cetonas en la orina
Proteínas en la orina
Nivel de valproato
Vitamina B12
Vitamina D
Glóbulos blancos
`;
