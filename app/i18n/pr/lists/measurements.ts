export default `
Nível de ansiedade | /10
Temperatura basal | °C
Metabolismo basal | kcal
Glicose no sangue | mg/dL
Glicose no sangue (mmol/l) | mmol/l
Cetonas no sangue | mmol/l
Gordura corporal | %
Temperatura do corpo | °C
Temperatura do corpo (Fahrenheit) | °F
Densidade óssea | T-score
Pressão do olho | mmHg
Força da mão | kg
Frequência cardíaca | bpm
Altura | cm
Medida do quadril | cm
Dose de insulina | Unidade(s)
Amplitude da articulação | Amplitude
Massa muscular | kg
Teste de ovulação | Sim/Não
Fluxo de oxigênio | l/min
Saturação de oxigênio | %
Pico de fluxo expiratório (PFE) | l/min
Frequência respiratória | respirações/min
Frequência respiratória durante o sono | respirações/min
Frequência cardíaca em repouso | bpm
Distância em seis minutos de caminhada | m
Volume no espirômetro | ml
Nível de estresse | /10
Tornozelos inchados | Sim/Não
Cor da urina
Volume de urina | ml
Medida da cintura | cm
Bem-estar | /10
Albumina | g/dl
ALT ou TGP (fígado) | U/l
AST ou TGO (fígado) | U/l
Bilirrubina | µmol/l
BNP (insuficiência cardíaca) | ng/l
Cálcio | mmol/l
Contagem de CD4 | células/µl
Creatinina | µmol/l
TFG estimada (rins) | ml/min
Ferritina | µg/l
Folato | µg/l
HbA1c | %
HbA1c (mmol/mol) | mmol/mol
Colesterol HDL | mg/dl
Hematócrito | %
Hemoglobina | g/dl
INR (coagulação do sangue) | Valor de INR
Colesterol LDL | mg/dl
Potássio | mmol/l
PSA (próstata) | µg/l
Fator reumatoide | UI/ml
Sódio | mmol/l
Colesterol total | mg/dl
Triglicerídeos | mg/dl
TSH (tireoide) | µU/l
Ácido úrico | mg/dl
Cetonas na urina
Proteína na urina
Nível de valproato | µg/ml
Vitamina B12 | ng/l
Vitamina D | µg/l
Glóbulos brancos | células/µl
`;
