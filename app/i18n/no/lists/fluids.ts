export default `
Mandelmelk
Aloe vera-juice
Eplejuice
Eplejuice med kullsyre
Aprikosnektar
Ayran
Banansmoothie
Byggte
Rødbetjuice
Svart kaffe
Svart te
Blåbærsmoothie
Beinkraft
Boblete
Kjernemelk
Cappuccino
Gulrotjuice
Chai latte
Kamillete
Kirsebærjuice
Kyllingbuljong
Sjokolademelk
Vann
Cola med appelsinbrus
Kakao
Kokosmelk
Kokosvann
Kaffe med melk
Kaldbrygget kaffe
Cola
Tranebærjuice
Agurkvann
Koffeinfri kaffe
Cola uten sukker
Brus uten sukker
Drikkeyoghurt
Hylleblomstdrikk med kullsyre
Elektrolyttdrikk
Energidrikk
Espresso
Fennikelte
Fruktjuice
Fruktpunsj uten alkohol
Fruktte
Ingefærøl
Ingefærshot
Ingefærte
Geitemelk
Gyllen melk
Druejuice
Grapefruktjuice
Grønn smoothie
Grønn te
Guavajuice
Hibiskuste
Urtete
Varm sjokolade
Varmt sitronvann
Kornkaffe
Iskaffe
Iste
Pulverkaffe
Sjasminte
Kefir
Kombucha
Solbærsaft
Kvass
Laktosefri melk
Lassi
Latte macchiato
Lavendelte
Sitronmelissete
Sitronvann
Limonade
Limejuice
Lindeblomstte
Lettmelk
Vørterøl
Mangojuice
Mangosmoothie
Matcha latte
Matete
Melk
Milkshake
Mineralvann
Mokka
Neslete
Havremelk
Oolongte
Appelsinjuice
Væske mot uttørring (ORS)
Pasjonsfruktjuice
Ferskennektar
Pærejuice
Peppermyntete
Ananasjuice
Granateplejuice
Proteindrikk
Sviskejuice
Rabarbradrikk med kullsyre
Rismelk
Nypete
Rooiboste
Salviete
Sodavann
Skummet melk
Smoothie
Brus
Soyamelk
Vann med kullsyre
Sportsdrikk
Jordbærsmoothie
Søt iste
Tomatjuice
Tonic
Gurkemeiete
Grønnsaksbuljong
Grønnsaksjuice
Vannmelonjuice
Mysedrikk
Hvit te
Helmelk
Øl
Bloody Mary
Brandy
Champagne
Cocktail
Konjakk
Håndverksøl
Eggelikør
Gin
Gin og tonic
Sider med alkohol
Irish coffee
Likør
Lettøl
Margarita
Martini
Mjød
Mojito
Gløgg med vin
Piña colada
Alkoholfritt øl
Portvin
Prosecco
Rødvin
Rosévin
Rom
Øl med brus
Sake
Sangria
Sherry
Snaps
Musserende vin
Tequila
Vodka
Hveteøl
Whisky
Hvitvin
Hvitvin med kullsyrevann
`;
