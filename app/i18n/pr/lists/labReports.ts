/** In the order of the English list. */
export default `
Pressão arterial de 24 horas
Urina de 24 horas
Ultrassom do abdômen
ACTH
Albumina
Aldosterona
Fosfatase alcalina (FA)
Exame de sangue para alergia (IgE)
Teste de alergia na pele
Alfafetoproteína (AFP)
ALT (TGP, enzima do fígado)
Amônia
Amniocentese
Amilase
FAN (anticorpos antinucleares)
ANCA (anticorpos de vasculite)
Angiografia
Anti-CCP (artrite reumatoide)
Hormônio antimülleriano (HAM)
Gasometria arterial
AST (TGO, enzima do fígado)
Audiometria (exame de audição)
Painel metabólico básico
Bilirrubina
Biópsia
Álcool no sangue
Hemograma
Hemocultura
Glicose no sangue
Glicose no sangue, em jejum
Grupo sanguíneo e fator Rh
BNP (insuficiência cardíaca)
Densitometria óssea (DXA)
Biópsia da medula óssea
Cintilografia óssea
Teste respiratório (H. pylori)
Teste respiratório (lactose, frutose)
Peptídeo C
Proteína C-reativa (PCR)
CA 125
CA 15-3
CA 19-9
Cálcio
Calprotectina nas fezes
Cateterismo cardíaco
CEA (marcador tumoral)
Anticorpos da doença celíaca
Ceruloplasmina
Raio X do tórax
Teste de clamídia e gonorreia
Colesterol HDL
Colesterol LDL
Colesterol total
Colonoscopia
Painel metabólico completo
Cobre
Cortisol
Teste de COVID-19
Creatinoquinase (CK)
Creatinina
Tomografia do abdômen
Tomografia do tórax
Tomografia da cabeça
Cistoscopia
Dímero D
Raio X dos dentes
DHEA-S
Exame toxicológico
ECG (eletrocardiograma)
Ecocardiograma
EEG (ondas do cérebro)
Eletrólitos
EMG (músculos)
Endoscopia do estômago
Estradiol
Teste de esforço
Exame dos olhos
Pressão do olho
Ferritina
Fibrinogênio
Folato
FSH
Teste genético
TFG (função dos rins)
GGT (enzima do fígado)
Teste de tolerância à glicose
Hormônio do crescimento
HbA1c (glicose média)
Hemoglobina
Anticorpos da hepatite A
Teste de hepatite B
Teste de hepatite C
Laudo histológico
Teste de HIV
Holter (ECG de 24 horas)
Homocisteína
Teste de HPV
Imunoglobulinas
INR (controle do anticoagulante)
Insulina
Ferro
Exames da função dos rins
Ultrassom dos rins
Lactato
LDH
Chumbo
LH
Lipase
Perfil lipídico
Lipoproteína(a)
Elastografia do fígado
Exames da função do fígado
Punção lombar
Prova de função pulmonar (espirometria)
Anticorpos da doença de Lyme
Magnésio
Mamografia
Ressonância de uma articulação
Ressonância do abdômen
Ressonância do cérebro
Ressonância da coluna
Estudo da condução nervosa
Triagem neonatal
Exame de Papanicolau
Paratormônio (PTH)
Tempo de tromboplastina parcial (TTP)
PET
Fosfato
Plaquetas
Potássio
Teste de gravidez (hCG)
Ultrassom da gravidez
Progesterona
Prolactina
Antígeno prostático específico (PSA)
Eletroforese de proteínas
Proteínas totais
Tempo de protrombina (TP)
Reticulócitos
Fator reumatoide
Velocidade de hemossedimentação (VHS)
Selênio
Espermograma
Exame do sono
Sódio
Cultura de fezes
Exame de sangue oculto nas fezes
Exame de parasitas nas fezes
Teste de estreptococo
Teste de sífilis
T3 livre
T4 livre
Testosterona
Coleta da garganta (swab)
Anticorpos da tireoide
Exames da tireoide
Ultrassom da tireoide
Saturação de transferrina
Triglicerídeos
Troponina
TSH
Teste de tuberculose
Ultrassom das artérias do pescoço
Ureia
Ácido úrico
Exame de urina
Albumina na urina
Cultura de urina
Vitamina A
Vitamina B1
Vitamina B12
Vitamina B6
Vitamina D
Vitamina E
Vitamina K
Glóbulos brancos
Raio X de um osso
Zinco
`;
