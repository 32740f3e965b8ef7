export default `
Mandelmælk
Aloe vera-juice
Æblejuice
Æblejuice med brus
Abrikosnektar
Ayran
Banansmoothie
Bygte
Rødbedejuice
Sort kaffe
Sort te
Blåbærsmoothie
Knoglebouillon
Bubble tea
Kærnemælk
Cappuccino
Gulerodsjuice
Chai latte
Kamillete
Kirsebærsaft
Hønsebouillon
Kakaomælk
Vand
Cola med appelsinsodavand
Kakao
Kokosmælk
Kokosvand
Kaffe med mælk
Koldbrygget kaffe
Cola
Tranebærjuice
Agurkevand
Koffeinfri kaffe
Cola uden sukker
Sodavand uden sukker
Drikkeyoghurt
Hyldeblomst med brus
Elektrolytdrik
Energidrik
Espresso
Fennikelte
Frugtjuice
Frugtpunch
Frugtte
Ginger ale
Ingefærshot
Ingefærte
Gedemælk
Gylden mælk
Druejuice
Grapefrugtjuice
Grøn smoothie
Grøn te
Guavajuice
Hibiscuste
Urtete
Varm chokolade
Varmt citronvand
Kornkaffe
Iskaffe
Iste
Pulverkaffe
Jasminte
Kefir
Kombucha
Ribssaft
Kvas
Laktosefri mælk
Lassi
Latte macchiato
Lavendelte
Citronmelissete
Citronvand
Limonade
Limejuice
Lindeblomstte
Letmælk
Maltdrik
Mangojuice
Mangosmoothie
Matcha latte
Mate-te
Mælk
Milkshake
Mineralvand
Mokka
Brændenældete
Havredrik
Oolongte
Appelsinjuice
Væske mod dehydrering (ORS)
Passionsfrugtjuice
Ferskennektar
Pærejuice
Pebermyntete
Ananasjuice
Granatæblejuice
Proteinshake
Sveskejuice
Rabarberdrik med brus
Risdrik
Hybente
Rooibos-te
Salviete
Vand med brus
Skummetmælk
Smoothie
Sodavand
Sojadrik
Danskvand
Sportsdrik
Jordbærsmoothie
Sødet iste
Tomatjuice
Tonicvand
Gurkemejete
Grøntsagsbouillon
Grøntsagsjuice
Vandmelonjuice
Valledrik
Hvid te
Sødmælk
Øl
Bloody Mary
Brandy
Champagne
Cocktail
Cognac
Specialøl
Æggelikør
Gin
Gin og tonic
Cider
Irish coffee
Likør
Let øl
Margarita
Martini
Mjød
Mojito
Gløgg
Piña colada
Alkoholfri øl
Portvin
Prosecco
Rødvin
Rosévin
Rom
Øl med limonade
Sake
Sangria
Sherry
Snaps
Mousserende vin
Tequila
Vodka
Hvedeøl
Whisky
Hvidvin
Hvidvin med danskvand
`;
