/*
 * Supplies the French vocabulary for search: filler words, synonyms, words for dose units and for
 * numbers, and the small words that stand between or after amounts. It is data only, and
 * `SearchWords` fixes its shape.
 */
import type { SearchWords } from '../searchWords';

/**
 * Each field has its own notation. Blanks part the words, so an underscore holds a phrase
 * together, as in "cuillère_à_soupe" or "la_moitié". In `numberWords` commas part the groups, and
 * each starts with its figure: "2 deux", "½ demi demie la_moitié". Lone letters such as "l" and
 * "d" are among the fillers because French shortens words before a vowel, as in "l’eau".
 */
export default {
  fillers: `
    a ai ais as au aux avec beaucoup c cachet cachets ce ces cette chez comprimé comprimés d dans de depuis des droit droite du
    elle en encore est et fait fois fort forte gauche hier il j je jour jours l la le les leur m ma me mes moi mon médicament
    médicaments n on ou par peu plus pour problème problèmes qu quand que qui s sa se sens ses si son souvent suis sur t te temps
    toujours tous tout toute toutes trop très un une y ça être`,
  synonyms: `mal douleur douleurs douloureuse douloureux = douleur doulour mal`,
  doseUnits: {
    ml: 'millilitre millilitres',
    l: 'litre litres',
    kcal: 'calories',
    cups: 'verre verres',
    slices: 'tranche tranches morceau morceaux',
    g: 'gramme grammes',
    'pill(s)': 'cp cpr co comp gél',
    'drop(s)': 'gtte gttes',
    tbsp: 'cuillère_à_soupe cuillères_à_soupe',
    tsp: 'cuillère_à_café cuillères_à_café',
  },
  numberWords:
    '¼ quart quarts, ½ demi demie la_moitié, 1 un une, 2 deux, 3 trois, 4 quatre, 5 cinq, 6 six, 7 sept, 8 huit, 9 neuf, 10 dix, 11 onze, 12 douze, 13 treize, 14 quatorze, 15 quinze, 16 seize, 20 vingt, 30 trente, 40 quarante, 50 cinquante, 60 soixante, 100 cent, 0 virgule',
  betweenNumbers: 'à',
  amountOf: "de d'",
} satisfies SearchWords;
