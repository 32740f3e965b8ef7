import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    a ad ai al all alla alle allo anche c che ci come compressa compresse con così d da dal dall dalla dei del dell della delle
    destra destro di dopo e ed era fa farmaci farmaco forte forti gli ha ho i ieri il in io l la le lo ma medicina medicinale mi
    mia mie mio molta molto nei nel nell nella nelle o oggi ogni pastiglia pastiglie per perché pillola più po poco problema
    problemi quando sempre sento si sinistra sinistro sono spesso su sul sull sulla tanta tanto troppo tutta tutte tutti tutto un
    una uno`,
  synonyms: `dolente dolore dolori male = dolor male`,
  doseUnits: {
    ml: 'millilitro millilitri',
    l: 'litro litri',
    kcal: 'calorie',
    cups: 'bicchiere bicchieri',
    slices: 'fetta fette pezzo pezzi',
    g: 'grammo grammi',
    'pill(s)': 'cpr cp cps bustina bustine',
    inhalation: 'erogazione erogazioni',
  },
  numberWords:
    '¼ quarto quarti, ½ mezza mezzo metà, 1 una un uno, 2 due, 3 tre, 4 quattro, 5 cinque, 6 sei, 7 sette, 8 otto, 9 nove, 10 dieci, 11 undici, 12 dodici, 13 tredici, 14 quattordici, 15 quindici, 20 venti, 30 trenta, 40 quaranta, 50 cinquanta, 100 cento, 0 virgola',
  betweenNumbers: 'a',
  amountOf: 'da di',
} satisfies SearchWords;
