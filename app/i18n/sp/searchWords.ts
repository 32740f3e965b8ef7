/*
 * Supplies the Spanish vocabulary for understanding typed searches and doses: filler words, words
 * that count as the same, names of dose units and number words. Each field packs its words into
 * strings with a small format of its own, so the separators matter as much as the words. The
 * object must satisfy `SearchWords` in full, without the `Partial` that the text files use, so a
 * required field that is left out stops the build.
 */
import type { SearchWords } from '../searchWords';

/**
 * "no" and "sin" are kept out of `fillers` because they turn the meaning around: without the
 * fillers, "No tengo hambre" still leaves "No hambre", while "Tengo hambre" leaves "hambre".
 * Several fillers also have a role in doses, such as "un" for 1, "sobre" for a pill unit, "a"
 * between numbers and "de" after a unit, so a dose has to be read from text that still has them.
 * In `synonyms`, "dol" and "duel" are beginnings of words such as "dolor" and "duele", and
 * "tensión" is repeated on the right so that it stays beside "presión". In `numberWords` a comma
 * ends an entry and spaces part its words, hence the underscore in "la_mitad".
 */
export default {
  fillers: `
    a ahora al algo ayer con cuando de del demasiado derecha derecho desde donde día días e el ella en es este estoy está están
    fuerte fuertes hace hay he hoy izquierda izquierdo la las le lo los me medicamento medicamentos medicina medicinas mi mis
    mucha muchas mucho muchos muy o para pastilla pastillas pero poco por problema problemas puedo que se siempre siento sobre soy
    su sí tan tanto tener tengo tiene toda todas todo todos tomar tomo un una unas unos y ya yo`,
  synonyms: `
adolorida adolorido doler dolor dolores duele duelen = dol duel
tensión = presión tensión`,
  doseUnits: {
    ml: 'mililitro mililitros',
    l: 'litro litros',
    kcal: 'calorías',
    cups: 'vaso vasos',
    slices: 'rebanada rebanadas loncha lonchas trozo trozos',
    g: 'gramo gramos',
    'pill(s)': 'comp tableta tabletas cáps sobre sobres',
    'drop(s)': 'gts',
    inhalation: 'disparo disparos',
    tbsp: 'cucharada cucharadas',
  },
  numberWords:
    '¼ cuarto cuartos, ½ media medio la_mitad, 1 un una uno, 2 dos, 3 tres, 4 cuatro, 5 cinco, 6 seis, 7 siete, 8 ocho, 9 nueve, 10 diez, 11 once, 12 doce, 13 trece, 14 catorce, 15 quince, 20 veinte, 30 treinta, 40 cuarenta, 50 cincuenta, 100 cien ciento, 0 coma',
  betweenNumbers: 'a',
  amountOf: 'de',
} satisfies SearchWords;
