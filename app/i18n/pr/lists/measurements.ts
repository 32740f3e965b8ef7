export default `
Nível de ansiedade
Temperatura basal
Metabolismo basal
Glicemia (glicose)
Glicemia (glicose, mmol/l)
Cetonas no sangue
Gordura corporal
Temperatura do corpo
Temperatura do corpo (Fahrenheit)
Densidade óssea
Pressão do olho
Força da mão
Frequência cardíaca
Altura
Medida do quadril
Dose de insulina
Amplitude da articulação
Massa muscular
Teste de ovulação
Fluxo de oxigênio
Saturação de oxigênio
Pico de fluxo expiratório (PFE)
Frequência respiratória
Frequência respiratória durante o sono
Frequência cardíaca em repouso
Distância em seis minutos de caminhada
Volume no espirômetro
Nível de estresse
Tornozelos inchados
Cor da urina
Volume de urina
Medida da cintura
Bem-estar
Albumina
ALT ou TGP (fígado)
AST ou TGO (fígado)
Bilirrubina
BNP (insuficiência cardíaca)
Cálcio
Contagem de CD4
Creatinina
TFG estimada (rins)
Ferritina
Folato
HbA1c
HbA1c (mmol/mol)
Colesterol HDL
Hematócrito
Hemoglobina
INR (coagulação do sangue)
Colesterol LDL
Potássio
PSA (próstata)
Fator reumatoide
Sódio
Colesterol total
Triglicerídeos
TSH (tireoide)
Ácido úrico
Cetonas na urina
Proteína na urina
Nível de valproato
Vitamina B12
Vitamina D
Glóbulos brancos
`;
