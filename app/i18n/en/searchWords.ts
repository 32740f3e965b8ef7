import type { SearchWords } from '../searchWords';

export default {
  // "Cant" and "dont" are typed without their apostrophes.
  fillers: `
    a about after all always am an and any are at bad because been being bit can cannot cant constant constantly day did do does doing
    doesnt dont done feel feeling feels for from get gets getting go goes going gone got had has have having i im ive in is it its keep
    keeps kind lot lots me much my no not of off on or out play played playing problem problems really reason so some something
    still stop such take taking the thing things time to too took trouble up very went when while with without wont your`,
  // "Ache" may stand inside a word, as in "headache".
  synonyms: `
ache aches achey achy aching hurt hurting hurts sore tender = ache pain sore tender
backside bottom bum butt = anal anus
belly stomach tummy = abdom belly stomach
bleed bleeding bleeds = bleed blood
boob boobs = breast
bug bugs infected infection = bug infect virus
drained knackered shattered sleepy tired weary = exhaust fatigue sleepi tired
drank drunk = alcohol drank drink
flew = flight fly
forget forgetting memory remember = forget memor
giddy lightheaded woozy = dizz light-head
jittery quivering shakes shaking shaky trembling = shak tremor
killing = ache pain sore
pee peeing wee weeing = urinat urine pee
poo pooing poop pooping = bowel poop stool
puffy swelling swollen = puffy swell swoll
ran = run
rode = bik cycl riding
sick = nausea sick vomit
slept = sleep slept
swam = swim
one = 1 one
two = 2 two`,
  // "Sprained", "anxious", "strawberries"
  endings: /(i?es|i?ed|e|ing|i?ty|y|i?ness|ous|able|ant|t?i[ac]|ish|ism|itis|s)$/,
  // The lists are American: "coeliac", "tumour", "sulphate", "mould", "yoghurt", "counselling", "moisturising" are British.
  spellings: [
    [/[ao]e/g, 'e'],
    [/our/g, 'or'],
    [/sulph/g, 'sulf'],
    [/mould/g, 'mold'],
    [/ghurt/g, 'gurt'],
    [/ll(?=ing|ed)/g, 'l'],
    [/is(?=ing|ation|ed)/g, 'iz'],
  ],
  // "Headake" and "headache" are "hdk", "nausious" and "nauseous" "ns".
  sounds: [
    [/ck|ch|c(?![eiy])|q/g, 'k'],
    [/c|z/g, 's'],
    [/(?!^)[aeiouhwy]/g, ''],
    [/(.)\1+/g, '$1'],
  ],
  doseUnits: {
    ml: 'milliliter milliliters millilitre millilitres',
    l: 'liter liters litre litres',
    cups: 'glass glasses',
    pt: 'pt pint pints',
    g: 'gram grams',
    mg: 'milligram milligrams',
    mcg: 'microgram micrograms',
    kcal: 'cal calories',
    serving: 'portion portions',
    slices: 'slice slices strip strips piece pieces',
    'pill(s)':
      'tab tabs cap caps caplet caplets gelcap gelcaps softgel softgels gummy gummies chewable_tablet chewable_tablets sachet sachets packet packets',
    'drop(s)': 'gtt',
    inhalation: 'puff puffs',
    IU: 'ie i.e',
    'Unit(s)': 'u',
    tsp: 'teaspoon teaspoons',
    tbsp: 'tablespoon tablespoons',
    'fl oz': 'oz',
  },
  numberWords:
    '¼ quarter a_quarter quarter_of_a a_quarter_of_a quarters_of_a, ½ half a_half half_a half_an, 1 one, 2 two, 3 three, 4 four, 5 five, 6 six, 7 seven, 8 eight, 9 nine, 10 ten, 11 eleven, 12 twelve, 13 thirteen, 14 fourteen, 15 fifteen, 16 sixteen, 17 seventeen, 18 eighteen, 19 nineteen, 20 twenty, 30 thirty, 40 forty, 50 fifty, 60 sixty, 70 seventy, 80 eighty, 90 ninety, 100 hundred, 0 point',
  betweenNumbers: 'to',
  numberedWords: 'percent grain hour layer spice',
  amountOf: 'of',
  timesSign: 'x×',
} satisfies SearchWords;
