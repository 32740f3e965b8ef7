export default `
Mandelmilch
Aloe-vera-Saft
Apfelsaft
Apfelschorle
Aprikosennektar
Ayran
Bananen-Smoothie
Gerstentee
Rote-Bete-Saft
Schwarzer Kaffee
Schwarzer Tee
Heidelbeer-Smoothie
Knochenbrühe
Bubble Tea
Buttermilch
Cappuccino
Karottensaft
Chai Latte
Kamillentee
Kirschsaft
Hühnerbrühe
Schokomilch
Wasser
Cola-Mix
Kakao
Kokosmilch
Kokoswasser
Milchkaffee
Cold Brew
Cola
Cranberrysaft
Gurkenwasser
Entkoffeinierter Kaffee
Cola light
Zuckerfreie Limonade
Trinkjoghurt
Holunderblütenschorle
Elektrolytgetränk
Energydrink
Espresso
Fencheltee
Fruchtsaft
Früchtepunsch
Früchtetee
Ginger Ale
Ingwer-Shot
Ingwertee
Ziegenmilch
Goldene Milch
Traubensaft
Grapefruitsaft
Grüner Smoothie
Grüner Tee
Guavensaft
Hibiskustee
Kräutertee
Heiße Schokolade
Heiße Zitrone
Getreidekaffee
Eiskaffee
Eistee
Löslicher Kaffee
Jasmintee
Kefir
Kombucha
Johannisbeersaft
Kwass
Laktosefreie Milch
Lassi
Latte Macchiato
Lavendeltee
Melissentee
Zitronenwasser
Limonade
Limettensaft
Lindenblütentee
Fettarme Milch
Malzbier
Mangosaft
Mango-Smoothie
Matcha Latte
Matetee
Milch
Milchshake
Mineralwasser
Mokka
Brennnesseltee
Hafermilch
Oolong-Tee
Orangensaft
Orale Rehydrationslösung
Maracujasaft
Pfirsichnektar
Birnensaft
Pfefferminztee
Ananassaft
Granatapfelsaft
Proteinshake
Pflaumensaft
Rhabarberschorle
Reismilch
Hagebuttentee
Rooibostee
Salbeitee
Sodawasser
Magermilch
Smoothie
Softdrink
Sojamilch
Sprudel
Sportgetränk
Erdbeer-Smoothie
Gesüßter Eistee
Tomatensaft
Tonic Water
Kurkumatee
Gemüsebrühe
Gemüsesaft
Wassermelonensaft
Molkegetränk
Weißer Tee
Vollmilch
Bier
Bloody Mary
Weinbrand
Champagner
Cocktail
Cognac
Craft-Bier
Eierlikör
Gin
Gin Tonic
Cidre
Irish Coffee
Likör
Leichtbier
Margarita
Martini
Met
Mojito
Glühwein
Piña Colada
Alkoholfreies Bier
Portwein
Prosecco
Rotwein
Roséwein
Rum
Radler
Sake
Sangria
Sherry
Schnaps
Sekt
Tequila
Wodka
Weizenbier
Whisky
Weißwein
Weinschorle
`;
