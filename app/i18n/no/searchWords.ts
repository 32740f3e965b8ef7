import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    alle alltid alt at av bare da de den der det du eller en er et etter for fra gang går ha har hatt hele hos hver høyre i igjen
    inn jeg kan kjenner klarer litt man med medisin medisiner meg meget men mer min mine mitt mot mye noe noen nå når og om opp
    over pille piller problem problemer på seg sin skal som stadig sterk sterke så tablett tabletter tiden til under ut ved veldig
    venstre vil virkelig vært å`,
  synonyms: `ond smerte smerter vond vondt = smert vond`,
  doseUnits: {
    ml: 'milliliter',
    l: 'liter',
    kcal: 'kalorier',
    cups: 'glass',
    slices: 'skive skiver stykke stykker',
    g: 'gram',
    'pill(s)': 'tabl kaps stk',
    tbsp: 'spiseskje spiseskjeer ss',
    tsp: 'teskje teskjeer ts',
    inhalation: 'sug',
  },
  numberWords:
    '¼ kvart, ½ halv, 1½ halvannen, 1 en et én ett, 2 to, 3 tre, 4 fire, 5 fem, 6 seks, 7 sju, 8 åtte, 9 ni, 10 ti',
  betweenNumbers: 'til',
  amountOf: 'a av',
} satisfies SearchWords;
