export default `
Lait d’amande
Jus d’aloe vera
Jus de pomme
Jus de pomme pétillant
Nectar d’abricot
Ayran
Smoothie à la banane
Thé d’orge
Jus de betterave
Café noir
Thé noir
Smoothie aux myrtilles
Bouillon d’os
Bubble tea
Babeurre
Cappuccino
Jus de carotte
Chai latte
Camomille
Jus de cerise
Bouillon de poulet
Lait au chocolat
Eau
Cola à l’orange
Cacao
Lait de coco
Eau de coco
Café au lait
Café infusé à froid
Cola
Jus de canneberge
Eau au concombre
Café décaféiné
Cola light
Soda sans sucre
Yaourt à boire
Boisson pétillante au sureau
Boisson aux électrolytes
Boisson énergisante
Expresso
Tisane de fenouil
Jus de fruits
Punch aux fruits sans alcool
Infusion de fruits
Ginger ale
Shot de gingembre
Infusion de gingembre
Lait de chèvre
Lait d’or
Jus de raisin
Jus de pamplemousse
Smoothie vert
Thé vert
Jus de goyave
Infusion d’hibiscus
Tisane
Chocolat chaud
Citron chaud
Café de céréales
Café glacé
Thé glacé
Café soluble
Thé au jasmin
Kéfir
Kombucha
Jus de cassis
Kvas
Lait sans lactose
Lassi
Latte macchiato
Tisane de lavande
Tisane de mélisse
Eau citronnée
Citronnade
Jus de citron vert
Tilleul
Lait demi-écrémé
Boisson au malt
Jus de mangue
Smoothie à la mangue
Matcha latte
Maté
Lait
Milk-shake
Eau minérale
Moka
Tisane d’ortie
Lait d’avoine
Thé oolong
Jus d’orange
Solution de réhydratation orale
Jus de fruit de la passion
Nectar de pêche
Jus de poire
Infusion de menthe
Jus d’ananas
Jus de grenade
Boisson protéinée
Jus de pruneau
Boisson pétillante à la rhubarbe
Lait de riz
Tisane d’églantier
Rooibos
Tisane de sauge
Eau de Seltz
Lait écrémé
Smoothie
Soda
Lait de soja
Eau gazeuse
Boisson pour sportifs
Smoothie aux fraises
Thé glacé sucré
Jus de tomate
Tonic
Infusion de curcuma
Bouillon de légumes
Jus de légumes
Jus de pastèque
Boisson au petit-lait
Thé blanc
Lait entier
Bière
Bloody Mary
Brandy
Champagne
Cocktail
Cognac
Bière artisanale
Lait de poule
Gin
Gin tonic
Cidre
Irish coffee
Liqueur
Bière légère
Margarita
Martini
Hydromel
Mojito
Vin chaud
Piña colada
Bière sans alcool
Porto
Prosecco
Vin rouge
Vin rosé
Rhum
Panaché
Saké
Sangria
Xérès
Schnaps
Vin pétillant
Tequila
Vodka
Bière de blé
Whisky
Vin blanc
Spritz au vin blanc
`;
