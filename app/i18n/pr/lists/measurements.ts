export default `
Nível de ansiedade | Nervosismo_Angústia
Temperatura basal | Temperatura ao acordar
Metabolismo basal | Taxa metabólica
Glicemia (glicose) | Açúcar no sangue
Glicemia (glicose, mmol/l) | Açúcar no sangue
Cetonas no sangue | Corpos cetônicos_Cetose
Gordura corporal | Percentual de gordura
Temperatura do corpo | Febre_Temperatura corporal
Temperatura do corpo (Fahrenheit) | Febre_Temperatura corporal
Densidade óssea | Osteoporose_Densitometria
Pressão do olho | Pressão ocular_Pressão intraocular_Glaucoma
Força da mão | Força de preensão
Frequência cardíaca | Pulso_Batimentos_Pulsação
Altura | Estatura
Medida do quadril
Dose de insulina
Amplitude da articulação | Flexibilidade_Mobilidade
Massa muscular | Músculos
Teste de ovulação | Teste de LH
Fluxo de oxigênio | Litros de oxigênio
Saturação de oxigênio | SpO2_Oxímetro_Oxigênio no sangue
Pico de fluxo expiratório (PFE) | Peak flow_Asma
Frequência respiratória | Respirações por minuto
Frequência respiratória durante o sono | Respirações à noite
Frequência cardíaca em repouso | Pulso em repouso
Distância em seis minutos de caminhada | Teste de caminhada_Caminhada de 6 minutos
Volume no espirômetro | Capacidade pulmonar_Volume pulmonar
Nível de estresse
Tornozelos inchados | Edema_Pés inchados_Inchaço_Retenção de líquido
Cor da urina | Cor do xixi
Volume de urina | Quantidade de urina_Diurese_Xixi
Medida da cintura | Circunferência abdominal_Barriga
Bem-estar
Albumina
ALT ou TGP (fígado) | Transaminases
AST ou TGO (fígado) | Transaminases
Bilirrubina | Icterícia
BNP (insuficiência cardíaca)
Cálcio
Contagem de CD4 | Linfócitos T_HIV
Creatinina | Função dos rins
TFG estimada (rins) | Filtração glomerular_Função dos rins
Ferritina | Reservas de ferro
Folato | Ácido fólico_Vitamina B9
HbA1c | Hemoglobina glicada
HbA1c (mmol/mol) | Hemoglobina glicada
Colesterol HDL | Colesterol bom
Hematócrito
Hemoglobina | Anemia
INR (coagulação do sangue) | RNI_Anticoagulante
Colesterol LDL | Colesterol ruim
Potássio
PSA (próstata)
Fator reumatoide | Artrite
Sódio
Colesterol total
Triglicerídeos | Triglicérides_Gordura no sangue
TSH (tireoide)
Ácido úrico | Gota
Cetonas na urina
Proteína na urina | Proteinúria
Nível de valproato | Ácido valproico
Vitamina B12 | Cobalamina
Vitamina D
Glóbulos brancos | Leucócitos
`;
