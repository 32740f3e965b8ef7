export default `
Leite de amêndoas
Suco de aloe vera
Suco de maçã
Suco de maçã com gás
Néctar de damasco
Ayran
Vitamina de banana
Chá de cevada
Suco de beterraba
Café preto
Chá preto
Vitamina de mirtilo
Caldo de ossos
Bubble tea
Leitelho
Cappuccino
Suco de cenoura
Chai latte
Chá de camomila
Suco de cereja
Caldo de galinha
Leite com chocolate
Água
Mistura de cola
Cacau
Leite de coco
Água de coco
Café com leite
Café extraído a frio
Cola
Suco de cranberry
Água com pepino
Café descafeinado
Cola diet
Refrigerante diet
Iogurte para beber
Flor de sabugueiro com gás
Bebida com eletrólitos
Bebida energética
Café expresso
Chá de erva-doce
Suco de frutas
Ponche de frutas
Chá de frutas
Ginger ale
Shot de gengibre
Chá de gengibre
Leite de cabra
Leite dourado
Suco de uva
Suco de toranja
Suco verde
Chá verde
Suco de goiaba
Chá de hibisco
Chá de ervas
Chocolate quente
Limão quente
Café de cereais
Café gelado
Chá gelado
Café solúvel
Chá de jasmim
Kefir
Kombucha
Suco de groselha
Kvass
Leite sem lactose
Lassi
Latte macchiato
Chá de lavanda
Chá de erva-cidreira
Água com limão
Limonada
Suco de limão
Chá de tília
Leite semidesnatado
Bebida de malte
Suco de manga
Vitamina de manga
Matcha latte
Chá-mate
Leite
Milk-shake
Água mineral
Mocha
Chá de urtiga
Leite de aveia
Chá oolong
Suco de laranja
Soro de reidratação oral
Suco de maracujá
Néctar de pêssego
Suco de pera
Chá de hortelã
Suco de abacaxi
Suco de romã
Shake de proteína
Suco de ameixa
Ruibarbo com gás
Leite de arroz
Chá de rosa-mosqueta
Chá rooibos
Chá de sálvia
Água gaseificada
Leite desnatado
Vitamina de frutas
Refrigerante
Leite de soja
Água com gás
Bebida esportiva
Vitamina de morango
Chá doce
Suco de tomate
Água tônica
Chá de cúrcuma
Caldo de legumes
Suco de legumes
Suco de melancia
Bebida de soro de leite
Chá branco
Leite integral
Cerveja
Bloody Mary
Brandy
Champanhe
Coquetel
Conhaque
Cerveja artesanal
Gemada com álcool
Gim
Gim-tônica
Sidra
Café irlandês
Licor
Cerveja leve
Margarita
Martíni
Hidromel
Mojito
Vinho quente
Piña colada
Cerveja sem álcool
Vinho do Porto
Prosecco
Vinho tinto
Vinho rosé
Rum
Cerveja com limonada
Saquê
Sangria
Xerez
Aguardente
Espumante
Tequila
Vodca
Cerveja de trigo
Uísque
Vinho branco
Vinho com água com gás
`;
