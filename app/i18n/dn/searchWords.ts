import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    af alle alt altid at bare da de den der det dig du efter eller en er et for fra gang ganske går gør ha haft har hele hen hos
    hver højre i igen ind jeg kan lidt lige man med medicin meget men mere mig min mine mit mod noget nogle nu når og om op over
    pille piller problem problemer på se sig sin skal som stadig stærk stærke så tablet tabletter tiden til ud under ved venstre
    vil virkelig vældig`,
  synonyms: `ondt ond smerte smerter = smert ondt`,
  doseUnits: {
    ml: 'milliliter',
    l: 'liter',
    kcal: 'kalorier',
    cups: 'glas',
    slices: 'skive skiver stykke stykker',
    g: 'gram',
    'pill(s)': 'tabl kaps stk brev breve',
    tbsp: 'spiseske spiseskeer spsk',
    tsp: 'teske teskeer tsk',
    inhalation: 'sug',
  },
  numberWords:
    '¼ kvart, ½ halv, 1½ halvanden, 1 en et én ét, 2 to, 3 tre, 4 fire, 5 fem, 6 seks, 7 syv, 8 otte, 9 ni, 10 ti',
  betweenNumbers: 'til',
  amountOf: 'a af',
} satisfies SearchWords;
