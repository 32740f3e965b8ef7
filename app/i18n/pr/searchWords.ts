import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    a agora ao aos as até com como comprimido comprimidos da das de demais desde dia dias direita direito do dos e ela ele em
    esquerda esquerdo estou está estão eu faz fazer foi forte fortes hoje há isso já la mais me medicamento medicamentos meu meus
    minha minhas muita muitas muito muitos na nas no nos o ontem os ou para pelo por posso pouco pra problema problemas quando que
    remédio remédios se sempre sentindo sinto sou sua ta tanto tem tenho ter to toda todas todo todos tomar tomo tou um uma umas
    uns`,
  synonyms: `doendo dói doi doem dolorida dolorido dor dores = dor doi`,
  doseUnits: {
    ml: 'mililitro mililitros',
    l: 'litro litros',
    kcal: 'calorias',
    cups: 'copo copos',
    slices: 'fatia fatias pedaço pedaços',
    g: 'grama gramas',
    'pill(s)': 'comp cp cps cáps sachê sachês envelope envelopes',
    'drop(s)': 'gts',
    tbsp: 'colher_de_sopa colheres_de_sopa',
    tsp: 'colher_de_chá colheres_de_chá',
  },
  numberWords:
    '¼ quarto quartos, ½ meio meia metade, 1 um uma, 2 dois duas, 3 três, 4 quatro, 5 cinco, 6 seis, 7 sete, 8 oito, 9 nove, 10 dez, 11 onze, 12 doze, 13 treze, 14 quatorze catorze, 15 quinze, 20 vinte, 30 trinta, 40 quarenta, 50 cinquenta, 100 cem cento, 0 vírgula',
  betweenNumbers: 'a',
  amountOf: 'de',
} satisfies SearchWords;
