/*
 * Turns two text tables into food records with an English and a German name, and answers requests
 * from them. The tables are parsed once, when the module is loaded, and the ids result from the
 * line numbers. One function returns the everyday list as a whole, the other filters both lists by
 * a text. Both choose the language from the account at each call, so the parsed lists serve all
 * users and have to stay unchanged.
 */
import { containsText } from '@/domain/basics/search';
import type { FoodRecord } from '@/domain/records/catalogueRecords';
import type { Account } from './account';
import { languageOf, type Language } from './languages';
import { maxInputLength } from './personNames';

/**
 * Everyday foods with the content of one serving: "name = German name; grams; kcal; protein; fat;
 * carbohydrate; sugars; picture". Most have no picture. Add new ones at the end: the line number is the
 * food's id.
 */
const everydayTable = `
Apple = Apfel; 180; 95; 0.5; 0.3; 25; 19; apple.svg
Apple pie = Apfelkuchen; 125; 296; 2.4; 14; 43; 20
Apricots = Aprikosen; 105; 50; 1.5; 0.4; 12; 10
Asparagus = Spargel; 150; 33; 3.6; 0.3; 6; 3
Avocado; 100; 160; 2; 15; 9; 1
Baked potato = Ofenkartoffel; 175; 163; 4; 0.2; 37; 2
Banana = Banane; 118; 105; 1.3; 0.4; 27; 14; banana.svg
Beef steak = Rindersteak; 150; 330; 39; 18; 0; 0
Blueberries = Heidelbeeren; 100; 57; 0.7; 0.3; 14; 10
Boiled egg = Gekochtes Ei; 50; 78; 6.3; 5.3; 0.6; 0.6; egg.svg
Boiled potatoes = Salzkartoffeln; 200; 174; 3.7; 0.2; 40; 2
Broccoli = Brokkoli; 150; 53; 3.6; 0.6; 11; 2
Butter; 10; 72; 0.1; 8.1; 0; 0
Carrots = Karotten; 100; 41; 0.9; 0.2; 10; 5; carrot.svg
Cheese = Käse; 30; 121; 7; 10; 0.4; 0.2; cheese.svg
Chicken breast = Hähnchenbrust; 150; 248; 47; 5.4; 0; 0
Chicken soup = Hühnersuppe; 250; 75; 4; 2.5; 9; 1; soup.svg
Chickpeas = Kichererbsen; 150; 246; 13; 4; 41; 7
Chocolate = Schokolade; 25; 134; 1.9; 7.5; 15; 13
Cottage cheese = Hüttenkäse; 100; 98; 11; 4.3; 3.4; 2.7
Croissant; 57; 231; 4.7; 12; 26; 6
Cucumber = Gurke; 100; 15; 0.7; 0.1; 3.6; 1.7
French fries = Pommes frites; 150; 468; 5.1; 22; 62; 0.5
Fried egg = Spiegelei; 46; 90; 6.3; 6.8; 0.4; 0.2; egg.svg
Grapes = Weintrauben; 150; 104; 1.1; 0.2; 27; 23
Green salad = Grüner Salat; 100; 15; 1.4; 0.2; 2.9; 0.8; salad.svg
Ham = Schinken; 30; 44; 6; 2; 0.5; 0
Honey = Honig; 20; 61; 0.1; 0; 16; 16
Ice cream = Eiscreme; 75; 155; 2.6; 8.3; 18; 16
Jam = Marmelade; 20; 56; 0.1; 0; 14; 10
Kiwi; 75; 46; 0.9; 0.4; 11; 7
Lentil soup = Linsensuppe; 250; 160; 9; 3; 24; 3; soup.svg
Lentils = Linsen; 150; 174; 14; 0.6; 30; 3
Mixed vegetables = Mischgemüse; 150; 98; 4.3; 0.2; 20; 5
Muesli = Müsli; 60; 220; 6; 4; 40; 10
Mushrooms = Pilze; 100; 22; 3.1; 0.3; 3.3; 2
Nuts = Nüsse; 30; 182; 6; 16; 6; 1
Oat porridge = Haferbrei; 250; 178; 6; 3.6; 30; 1
Olive oil = Olivenöl; 10; 88; 0; 10; 0; 0
Omelette = Omelett; 120; 185; 13; 14; 0.8; 0.4
Orange; 130; 62; 1.2; 0.2; 15; 12
Pancakes = Pfannkuchen; 110; 250; 7; 11; 31; 5
Pasta = Nudeln; 200; 316; 12; 1.9; 62; 1
Pasta with tomato sauce = Nudeln mit Tomatensoße; 300; 390; 13; 6; 71; 9
Peanut butter = Erdnussbutter; 16; 94; 4; 8; 3; 1
Pear = Birne; 178; 101; 0.6; 0.2; 27; 17
Peas = Erbsen; 100; 84; 5.4; 0.2; 16; 6
Pizza; 300; 798; 33; 30; 99; 11
Plain yogurt = Naturjoghurt; 150; 92; 5.2; 4.9; 7; 7
Pumpkin soup = Kürbissuppe; 250; 130; 2.5; 7; 15; 7; soup.svg
Quark; 150; 101; 18; 0.3; 6; 6
Raspberries = Himbeeren; 100; 52; 1.2; 0.7; 12; 4
Rice = Reis; 200; 260; 4.8; 0.5; 56; 0.1
Rye bread = Roggenbrot; 45; 97; 2.7; 0.5; 21; 1; bread.svg
Salmon = Lachs; 150; 312; 31; 20; 0; 0
Sandwich; 150; 370; 17; 15; 41; 5
Scrambled eggs = Rührei; 120; 179; 12; 13; 1.9; 1.7; egg.svg
Spinach = Spinat; 150; 35; 4.5; 0.4; 5.6; 0.6
Strawberries = Erdbeeren; 150; 48; 1; 0.5; 12; 7
Sweet potato = Süßkartoffel; 150; 135; 3; 0.2; 31; 10
Toast; 25; 67; 2.3; 0.8; 12; 1.4; bread.svg
Tofu; 100; 144; 17; 9; 2.8; 0.6
Tomato = Tomate; 120; 22; 1.1; 0.2; 4.7; 3.2; tomato.svg
Tomato soup = Tomatensuppe; 250; 90; 2; 3; 14; 9; soup.svg
Tuna = Thunfisch; 100; 116; 26; 0.8; 0; 0
Vegetable soup = Gemüsesuppe; 250; 80; 3; 2; 13; 4; soup.svg
White bread = Weißbrot; 30; 80; 2.7; 1; 15; 1.6; bread.svg
Whole-grain bread = Vollkornbrot; 45; 111; 5.6; 1.5; 19; 2; bread.svg
Oatmeal = Haferflocken; 40; 152; 5.3; 2.6; 27; 0.4
Hamburger; 100; 250; 12; 9; 31; 6
Cheeseburger; 115; 300; 15; 13; 32; 7
Hot dog = Hotdog; 98; 242; 10; 15; 18; 4
Bacon = Speck; 16; 87; 5.9; 6.7; 0.2; 0
Bagel; 105; 289; 11; 2; 56; 6
Cornflakes; 28; 100; 2; 0.1; 24; 3
Cookie = Keks; 16; 78; 0.9; 4.5; 9.3; 5
Potato chips = Kartoffelchips; 28; 152; 2; 10; 15; 0.1
Popcorn; 24; 93; 3; 1.1; 19; 0.2
Turkey breast = Putenbrust; 85; 125; 26; 1.8; 0; 0
Shrimp = Garnelen; 85; 84; 20; 0.2; 0.2; 0`;

/** Foods that only a search finds. */
const searchOnlyTable = `
Apple strudel = Apfelstrudel; 150; 411; 5; 17; 62; 38
Artichoke = Artischocke; 120; 64; 3.5; 0.4; 14; 1
Banana bread = Bananenbrot; 60; 196; 2.6; 6.3; 33; 18; banana.svg
Buckwheat = Buchweizen; 170; 155; 5.7; 1; 34; 1.5
Cabbage roulade = Kohlroulade; 250; 320; 18; 20; 16; 6
Dumplings = Knödel; 150; 215; 5; 2; 43; 1
Falafel; 85; 283; 11; 15; 27; 2
Goulash = Gulasch; 300; 345; 33; 17; 14; 5
Halva = Halwa; 40; 188; 5; 8.6; 24; 20
Hummus; 50; 83; 4; 5; 7; 0.2
Kimchi; 100; 15; 1.1; 0.5; 2.4; 1.1
Kohlrabi; 135; 36; 2.3; 0.1; 8.4; 3.5
Miso soup = Misosuppe; 240; 60; 4; 2; 6; 2; soup.svg
Papaya; 145; 62; 0.7; 0.4; 16; 11
Pretzel = Brezel; 85; 230; 7; 2.5; 45; 2
Quinoa; 185; 222; 8; 3.6; 39; 1.6
Ratatouille; 250; 140; 3; 9; 13; 9
Risotto; 300; 420; 10; 13; 64; 2
Sauerkraut; 140; 27; 1.3; 0.2; 6; 2.5
Sushi; 200; 290; 9; 4; 55; 8`;

/** Reads a table of foods. Returns each in both languages; their ids count up from `firstId`. */
function parseFoods(table: string, firstId: number): Record<Language, FoodRecord>[] {
  // The table text begins with a line break. Without trim, an empty first line would become a food
  // and move every id by one.
  const lines = table.trim().split('\n');
  return lines.map((line, index) => {
    // The separator includes the space, so a line written with a bare semicolon would be split
    // wrongly. A line without a picture has seven parts, and the picture becomes an empty text.
    // Some variables are capitalized because their names become the keys of the record.
    const [names, weight, calories, Protein, fat, Carbohydrate, Sugars, nutrition_pic = ''] =
      line.split('; ');
    // Foods with the same name in both languages, such as Avocado, have no equals sign, so the
    // English name is used for German as well.
    const [en, gr = en] = names.split(' = ');
    const values = { Protein, fat, Carbohydrate, Sugars, weight, calories };
    // A part that is not a number becomes NaN here and raises no error.
    const numbers = Object.fromEntries(Object.entries(values).map(([name, value]) => [name, Number(value)]));
    // Converts kilocalories to kilojoules: an apple with 95 kcal gets 95 * 4.184 = 397.48, rounded
    // to 397.
    const kilojoules = Math.round(Number(calories) * 4.184);
    const food = {
      id: firstId + index,
      ...numbers,
      quantity: 1,
      energy: kilojoules,
      foodMatch: 0,
      nutrition_pic,
    };
    // Both records have the same id, so a food keeps its identity when the user changes the
    // language.
    return { en: { ...food, recipe_name: en }, gr: { ...food, recipe_name: gr } };
  });
}

/**
 * Everyday foods count from 1 and the others from 1001. The ids stay distinct as long as the
 * everyday table has at most 1000 lines.
 */
const everydayList = parseFoods(everydayTable, 1);
const allFoods = [...everydayList, ...parseFoods(searchOnlyTable, 1001)];

/**
 * Returns the everyday foods, which phones store, named in the user's language. `findFoods` also finds
 * others.
 */
export function everydayFoods(account: Account): FoodRecord[] {
  const language = languageOf(account);
  // Returns the shared records, not copies. A caller that changed one would change it for every
  // later request.
  return everydayList.map((food) => food[language]);
}

/**
 * Finds foods by a part of their English or German name, and returns them named in the user's language.
 * Finds none for an empty text.
 */
export function findFoods(account: Account, text: unknown): FoodRecord[] {
  // The text may be of any type: null and undefined count as empty, other values are converted. It
  // is cut before it is trimmed, so a long input costs little, and leading spaces count towards
  // the limit.
  const wanted = String(text ?? '')
    .slice(0, maxInputLength)
    .trim();
  if (!wanted) return [];
  const language = languageOf(account);
  // One matching name is enough, in either language. Somebody who uses the app in English can thus
  // type "apfel" and gets "Apple".
  const matches = (food: Record<Language, FoodRecord>) =>
    Object.values(food).some(({ recipe_name }) => containsText(recipe_name, wanted));
  return allFoods.filter(matches).map((food) => food[language]);
}
