/** In the order of the English list. */
export default `
Presión arterial de 24 horas
Orina de 24 horas
Ecografía abdominal
ACTH
Albúmina
Aldosterona
Fosfatasa alcalina (FA)
Análisis de alergia en sangre (IgE)
Prueba de alergia en la piel
Alfafetoproteína (AFP)
ALT (enzima del hígado)
Amoníaco
Amniocentesis
Amilasa
ANA (anticuerpos antinucleares)
ANCA (anticuerpos de vasculitis)
Angiografía
Anti-CCP (artritis reumatoide)
Hormona antimülleriana (AMH)
Gasometría arterial
AST (enzima del hígado)
Audiometría (prueba de audición)
Panel metabólico básico
Bilirrubina
Biopsia
Alcohol en sangre
Hemograma (recuento de sangre)
Hemocultivo
Glucosa en sangre
Glucosa en sangre, en ayunas
Grupo sanguíneo y factor Rh
BNP (insuficiencia cardíaca)
Densitometría ósea (DXA)
Biopsia de médula ósea
Gammagrafía ósea
Prueba de aliento (H. pylori)
Prueba de aliento (lactosa, fructosa)
Péptido C
Proteína C reactiva (PCR)
CA 125
CA 15-3
CA 19-9
Calcio
Calprotectina en heces
Cateterismo cardíaco
CEA (marcador tumoral)
Anticuerpos de celiaquía
Ceruloplasmina
Radiografía de tórax
Prueba de clamidia y gonorrea
Colesterol HDL
Colesterol LDL
Colesterol total
Colonoscopia
Panel metabólico completo
Cobre
Cortisol
Prueba de COVID-19
Creatina quinasa (CK)
Creatinina
Tomografía del abdomen
Tomografía del tórax
Tomografía de la cabeza
Cistoscopia
Dímero D
Radiografía dental
DHEA-S
Detección de drogas
ECG (electrocardiograma)
Ecocardiograma
EEG (ondas del cerebro)
Electrolitos
EMG (músculos)
Endoscopia del estómago
Estradiol
Prueba de esfuerzo
Examen de la vista
Presión del ojo
Ferritina
Fibrinógeno
Folato
FSH
Prueba genética
Filtrado glomerular (función del riñón)
GGT (enzima del hígado)
Prueba de tolerancia a la glucosa
Hormona del crecimiento
HbA1c (azúcar a largo plazo)
Hemoglobina
Anticuerpos de hepatitis A
Prueba de hepatitis B
Prueba de hepatitis C
Informe histológico
Prueba de VIH
Holter (ECG de 24 horas)
Homocisteína
Prueba de VPH
Inmunoglobulinas
INR (control de anticoagulantes)
Insulina
Hierro
Perfil renal
Ecografía de los riñones
Lactato
LDH
Plomo
LH
Lipasa
Perfil de lípidos
Lipoproteína(a)
Elastografía del hígado
Perfil hepático
Punción lumbar
Prueba de función pulmonar (espirometría)
Anticuerpos de la enfermedad de Lyme
Magnesio
Mamografía
Resonancia de una articulación
Resonancia del abdomen
Resonancia del cerebro
Resonancia de la columna
Estudio de conducción nerviosa
Tamizaje del recién nacido
Citología cervical (Papanicolaou)
Hormona paratiroidea (PTH)
Tiempo de tromboplastina parcial (TTP)
Tomografía PET
Fosfato
Plaquetas
Potasio
Prueba de embarazo (hCG)
Ecografía del embarazo
Progesterona
Prolactina
Antígeno prostático específico (PSA)
Electroforesis de proteínas
Proteínas totales
Tiempo de protrombina (TP)
Reticulocitos
Factor reumatoide
Velocidad de sedimentación (VSG)
Selenio
Análisis de semen
Estudio del sueño
Sodio
Cultivo de heces
Sangre oculta en heces
Parásitos en heces
Prueba de estreptococo
Prueba de sífilis
T3 libre
T4 libre
Testosterona
Cultivo de garganta
Anticuerpos de la tiroides
Perfil de la tiroides
Ecografía de la tiroides
Saturación de transferrina
Triglicéridos
Troponina
TSH
Prueba de tuberculosis
Ecografía de las arterias del cuello
Urea (BUN)
Ácido úrico
Análisis de orina
Albúmina en orina
Urocultivo
Vitamina A
Vitamina B1
Vitamina B12
Vitamina B6
Vitamina D
Vitamina E
Vitamina K
Glóbulos blancos
Radiografía de un hueso
Zinc
`;
