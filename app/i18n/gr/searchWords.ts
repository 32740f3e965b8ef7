import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    aber alle als am an auch auf bei beim beschwerden bin bisschen das dauernd dem den der die ein eine einen einer es etwas für
    ganz gar gestern hab habe hat heute ich im immer in ins ist kann linke linken linkes links mal medikament medikamente mein
    meine meinem meinen meiner mich mir mit nach noch nur oft pille pillen probleme rechte rechten rechtes rechts schon sehr seit
    sich sind so stark starke starker starkes ständig tablette tabletten total tut um und viel vom von wenn wie wird zu zum zur`,
  synonyms: `weh schmerz schmerzen schmerzt schmerzhaft = schmerz weh`,
  // "Groesse", "Koerpertemperatur", but not "Bauer" or "Steuer"
  spellings: [[/(?<![aeq])([aou])e/g, '$1']],
  doseUnits: {
    ml: 'milliliter',
    l: 'liter',
    kcal: 'kalorien',
    cups: 'glas gläser',
    slices: 'scheibe scheiben',
    g: 'gramm',
    mg: 'milligramm',
    mcg: 'mikrogramm',
    'pill(s)':
      'tbl tabl kps kaps drg dragee dragees filmtablette filmtabletten retardtablette retardtabletten brausetablette brausetabletten kautablette kautabletten weichkapsel weichkapseln hartkapsel hartkapseln beutel stk',
    'drop(s)': 'trpf tr',
    inhalation: 'hub hübe',
    'Unit(s)': 'e',
    tbsp: 'esslöffel',
    tsp: 'teelöffel',
  },
  numberWords:
    '¼ viertel, ½ halbe halben halbes halber, 1½ anderthalb eineinhalb, 1 eine ein einen, 2 zwei, 3 drei, 4 vier, 5 fünf, 6 sechs, 7 sieben, 8 acht, 9 neun, 10 zehn, 0 komma',
  betweenNumbers: 'bis',
  numberedWords: 'prozent korn',
  amountOf: 'a von',
} satisfies SearchWords;
