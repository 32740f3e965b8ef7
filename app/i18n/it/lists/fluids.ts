/**
 * Holds Italian names of drinks as one multi-line string, one name to a line with no code or key
 * beside it. A name is thus known just by its wording and its place, and rewording or moving a
 * line changes one of these. The order isn't alphabetical in Italian: "Latte di mandorla" comes
 * before "Succo di aloe vera" and "Succo di mela". A second run starts at "Birra" with beers,
 * wines and spirits, though "Birra analcolica" stands there too. Glosses in parentheses, as in
 * "Ayran (yogurt salato)", are part of the line. Apostrophes are the curved ’, so a search for "Tè
 * d'orzo" with a straight one finds nothing.
 */
export default `
Latte di mandorla
Succo di aloe vera
Succo di mela
Succo di mela con acqua frizzante
Nettare di albicocca
Ayran (yogurt salato)
Frullato di banana
Tè d’orzo
Succo di barbabietola
Caffè nero
Tè nero
Frullato di mirtilli
Brodo di ossa
Tè con perle di tapioca
Latticello
Cappuccino
Succo di carota
Tè chai con latte
Camomilla
Succo di ciliegia
Brodo di pollo
Latte al cioccolato
Acqua
Cola con aranciata
Cacao
Latte di cocco
Acqua di cocco
Caffellatte
Caffè estratto a freddo
Bibita alla cola
Succo di mirtillo rosso
Acqua al cetriolo
Caffè decaffeinato
Cola senza zucchero
Bibita senza zucchero
Yogurt da bere
Bibita ai fiori di sambuco
Bevanda con elettroliti
Bevanda energetica
Caffè espresso
Tisana al finocchio
Succo di frutta
Punch alla frutta
Tisana alla frutta
Bibita allo zenzero
Shot di zenzero
Tisana allo zenzero
Latte di capra
Latte d’oro
Succo d’uva
Succo di pompelmo
Frullato verde
Tè verde
Succo di guava
Tisana di ibisco
Tisana alle erbe
Cioccolata calda
Limone caldo
Caffè d’orzo
Caffè freddo
Tè freddo
Caffè solubile
Tè al gelsomino
Kefir
Kombucha
Succo di ribes
Kvas
Latte senza lattosio
Lassi (yogurt indiano)
Latte macchiato
Tisana alla lavanda
Tisana alla melissa
Acqua e limone
Limonata
Succo di lime
Tisana al tiglio
Latte parzialmente scremato
Bevanda al malto
Succo di mango
Frullato di mango
Tè matcha con latte
Mate
Latte
Frappè
Acqua minerale
Caffè mocaccino
Tisana all’ortica
Latte d’avena
Tè oolong
Succo d’arancia
Soluzione reidratante
Succo di frutto della passione
Nettare di pesca
Succo di pera
Tisana alla menta
Succo d’ananas
Succo di melagrana
Frullato proteico
Succo di prugna
Bibita al rabarbaro
Latte di riso
Tisana alla rosa canina
Tè rooibos
Tisana alla salvia
Acqua gassata
Latte scremato
Frullato di frutta
Bibita gassata
Latte di soia
Acqua frizzante
Bevanda per sportivi
Frullato di fragole
Tè zuccherato
Succo di pomodoro
Acqua tonica
Tisana alla curcuma
Brodo vegetale
Succo di verdura
Succo d’anguria
Bevanda al siero di latte
Tè bianco
Latte intero
Birra
Bloody Mary
Brandy
Champagne
Cocktail
Cognac
Birra artigianale
Zabaione da bere
Gin
Gin tonic
Sidro
Irish coffee
Liquore
Birra leggera
Margarita
Martini
Idromele
Mojito
Vin brulé
Piña colada
Birra analcolica
Vino di Porto
Prosecco
Vino rosso
Vino rosato
Rum
Birra e limonata
Sake
Sangria
Sherry
Acquavite
Spumante
Tequila
Vodka
Birra di frumento
Whisky
Vino bianco
Vino con acqua frizzante
`;
