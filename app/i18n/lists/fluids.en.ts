export default `
🥛 Almond Milk
🌵 Aloe Vera Juice
🍎 Apple Juice
🍏 Apple Spritzer
🍑 Apricot Nectar
🐑 Ayran
🍌 Banana Smoothie
🌾 Barley Tea
🍠 Beet Juice
☕ Black Coffee
🫖 Black Tea
🫐 Blueberry Smoothie
🍲 Bone Broth
🧋 Bubble Tea
🧈 Buttermilk
☕ Cappuccino
🥕 Carrot Juice
🐅 Chai Latte
🌼 Chamomile Tea
🍒 Cherry Juice
🍗 Chicken Broth
🍫 Chocolate Milk
☕ Cocoa
🥥 Coconut Milk
🌴 Coconut Water
☕ Coffee with Milk
🧊 Cold Brew Coffee
🥤 Cola
🔴 Cranberry Juice
🥒 Cucumber Water
☕ Decaf Coffee
🥤 Diet Cola
🥤 Diet Soda
🍶 Drinking Yogurt
🧃 Elderflower Spritzer
💧 Electrolyte Drink
⚡ Energy Drink
☕ Espresso
🌿 Fennel Tea
🧃 Fruit Juice
🍹 Fruit Punch
🍓 Fruit Tea
🥤 Ginger Ale
⚡ Ginger Shot
🫖 Ginger Tea
🐐 Goat Milk
🟡 Golden Milk
🍇 Grape Juice
🍊 Grapefruit Juice
🥬 Green Smoothie
🍵 Green Tea
🍈 Guava Juice
🌺 Hibiscus Tea
🌿 Herbal Tea
🍫 Hot Chocolate
🍋 Hot Lemon
🧊 Iced Coffee
🧊 Iced Tea
☕ Instant Coffee
🌸 Jasmine Tea
🥛 Kefir
🫖 Kombucha
🌱 Kvass
🥛 Lactose-Free Milk
🥭 Lassi
☕ Latte Macchiato
💜 Lavender Tea
🌿 Lemon Balm Tea
🍋 Lemon Water
🍋 Lemonade
🟢 Lime Juice
🌳 Linden Blossom Tea
🥛 Low-Fat Milk
🥤 Malt Drink
🥭 Mango Juice
🥭 Mango Smoothie
🍵 Matcha Latte
🧉 Mate Tea
🥛 Milk
🍨 Milkshake
⛲ Mineral Water
☕ Mocha
🌱 Nettle Tea
🥣 Oat Milk
🍵 Oolong Tea
🍊 Orange Juice
💊 Oral Rehydration Solution
💛 Passion Fruit Juice
🍑 Peach Nectar
🍐 Pear Juice
🍃 Peppermint Tea
🍍 Pineapple Juice
💎 Pomegranate Juice
💪 Protein Shake
🟣 Prune Juice
🍚 Rice Milk
🌹 Rosehip Tea
🍂 Rooibos Tea
🌿 Sage Tea
🥤 Seltzer
🥛 Skim Milk
🥤 Smoothie
🥤 Soda
🌰 Soy Milk
⛲ Sparkling Water
🏃 Sports Drink
🍓 Strawberry Smoothie
🧊 Sweet Tea
🍅 Tomato Juice
🥤 Tonic Water
🟠 Turmeric Tea
🥦 Vegetable Broth
🥗 Vegetable Juice
🍉 Watermelon Juice
🧀 Whey Drink
⚪ White Tea
🐄 Whole Milk
🍺 Beer
🍅 Bloody Mary
🥃 Brandy
🍾 Champagne
🍹 Cocktail
🥃 Cognac
🍻 Craft Beer
🥚 Eggnog
🍸 Gin
🍸 Gin and Tonic
🍏 Hard Cider
🍀 Irish Coffee
🍒 Liqueur
🍺 Light Beer
🍹 Margarita
🍸 Martini
🍯 Mead
🍹 Mojito
🎄 Mulled Wine
🍹 Piña Colada
🍺 Non-Alcoholic Beer
🍷 Port Wine
🍾 Prosecco
🍷 Red Wine
🌷 Rosé Wine
🍹 Rum
🍶 Sake
🍊 Sangria
🍷 Sherry
🥃 Schnapps
🥂 Sparkling Wine
🌵 Tequila
🍸 Vodka
🌾 Wheat Beer
🥃 Whiskey
🥂 White Wine
🥂 Wine Spritzer
`;
