export default `
Nivel de ansiedad | /10
Temperatura basal | °C
Metabolismo basal | kcal
Glucosa en sangre | mg/dL
Glucosa en sangre (mmol/l) | mmol/l
Cetonas en sangre | mmol/l
Grasa corporal | %
Temperatura corporal | °C
Temperatura corporal (Fahrenheit) | °F
Densidad ósea | Puntuación T
Presión del ojo | mmHg
Fuerza de agarre | kg
Frecuencia cardíaca | lpm
Estatura | cm
Contorno de cadera | cm
Dosis de insulina | Unidad(es)
Movilidad de la articulación | Rango
Masa muscular | kg
Prueba de ovulación | Sí/No
Flujo de oxígeno | l/min
Saturación de oxígeno | %
Flujo espiratorio máximo (PEF) | l/min
Frecuencia respiratoria | resp./min
Frecuencia respiratoria al dormir | resp./min
Frecuencia cardíaca en reposo | lpm
Distancia en seis minutos de marcha | m
Volumen del espirómetro | ml
Nivel de estrés | /10
Tobillos hinchados | Sí/No
Color de la orina
Cantidad de orina | ml
Contorno de cintura | cm
Bienestar | /10
Albúmina | g/dl
ALT (enzima del hígado) | U/l
AST (enzima del hígado) | U/l
Bilirrubina | µmol/l
BNP (insuficiencia cardíaca) | ng/l
Calcio | mmol/l
Recuento de células CD4 | células/µl
Creatinina | µmol/l
Filtrado glomerular (función del riñón) | ml/min
Ferritina | µg/l
Folato | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
Colesterol HDL | mg/dl
Hematocrito | %
Hemoglobina | g/dl
INR (coagulación) | valor INR
Colesterol LDL | mg/dl
Potasio | mmol/l
PSA (próstata) | µg/l
Factor reumatoide | UI/ml
Sodio | mmol/l
Colesterol total | mg/dl
Triglicéridos | mg/dl
TSH (tiroides) | µU/l
Ácido úrico | mg/dl
Cetonas en la orina
Proteínas en la orina
Nivel de valproato | µg/ml
Vitamina B12 | ng/l
Vitamina D | µg/l
Glóbulos blancos | células/µl
`;
