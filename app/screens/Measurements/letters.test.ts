import { nameKey } from '@/domain/catalogues/displayName';
import { limitsOf, unitText } from '@/domain/catalogues/measurementValues';
import { findMatches, createSearchIndex, mergeFoundItems } from '@/domain/catalogues/typeahead';
import { languages } from '@/i18n/languages';
import { measurementList } from '@/i18n/lists/measurements';
import { parseNumber } from '@/i18n/numbers';
import translations, { loadLanguage } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { measurementCatalogue } from './measurementCatalogue';

/** Laboratory reports. Each line has "name: value unit". */
const labReports = {
  British: `
Haemoglobin: 142 g/L
WBC: 6.8 ×10⁹/L
Platelets: 250 ×10⁹/L
RBC: 4.7 ×10¹²/L
HCT: 0.42 L/L
MCV: 89 fL
MCH: 30 pg
Neutrophils: 3.9 ×10⁹/L
Sodium: 139 mmol/L
Potassium: 4.2 mmol/L
Urea: 5.2 mmol/L
Creatinine: 75 µmol/L
eGFR: 88 mL/min
Bilirubin: 9 µmol/L
ALT: 23 U/L
ALP: 71 U/L
Albumin: 42 g/L
CRP: 3 mg/L
Cholesterol: 5.2 mmol/L
HDL: 1.4 mmol/L
Triglycerides: 1.2 mmol/L
HbA1c: 41 mmol/mol
Glucose: 5.1 mmol/L
TSH: 2.1 mU/L
Free T4: 15.2 pmol/L
Ferritin: 38 µg/L
Serum iron: 14 µmol/L
B12: 310 ng/L
Folate: 7.1 µg/L
25-OH vitamin D: 38 nmol/L
PSA: 0.9 µg/L
INR: 2.4 INR value
D-dimer: 220 ng/mL
Troponin: 4 ng/L`,
  American: `
WBC: 6.8 ×10³/µL
Hemoglobin: 14.2 g/dL
Hematocrit: 42 %
Platelets: 250 ×10³/µL
RBC: 4.7 ×10⁶/µL
MCHC: 33.5 g/dL
Glucose: 92 mg/dL
BUN: 14 mg/dL
Creatinine: 0.92 mg/dL
eGFR: 88 mL/min
Potassium: 4.2 mmol/L
Carbon Dioxide, Total: 24 mmol/L
Calcium: 9.6 mg/dL
Protein, Total: 7.1 g/dL
Albumin: 4.4 g/dL
Bilirubin, Total: 0.6 mg/dL
Alkaline Phosphatase: 71 U/L
AST (SGOT): 22 U/L
ALT (SGPT): 19 U/L
Cholesterol, Total: 192 mg/dL
Triglycerides: 101 mg/dL
HDL Cholesterol: 54 mg/dL
LDL Cholesterol: 118 mg/dL
Hemoglobin A1c: 5.6 %
TSH: 2.1 µIU/mL
T4, Free: 1.2 ng/dL
Vitamin D, 25-Hydroxy: 32 ng/mL
Vitamin B12: 420 pg/mL
Ferritin: 60 ng/mL
Iron: 88 µg/dL
Magnesium: 2.1 mg/dL
Phosphorus: 3.4 mg/dL
Uric Acid: 5.4 mg/dL
C-Reactive Protein: 3 mg/L
Prostate-Specific Antigen: 0.9 ng/mL
Sed Rate: 12 mm/h
Troponin: 4 ng/L`,
  German: `
Leukozyten: 6,8 Tsd./µL
Erythrozyten: 4,7 Mio./µL
Hb: 14,2 g/dL
Hkt: 42 %
Thrombozyten: 250 Tsd./µL
MCV: 89 fL
MCH: 30 pg
MCHC: 33,5 g/dL
Blutzucker: 92 mg/dL
HbA1c: 5,6 %
Kreatinin: 0,92 mg/dL
GFR: 88 mL/min
Harnstoff: 31 mg/dL
Harnsäure: 5,4 mg/dL
Natrium: 139 mmol/L
Kalium: 4,2 mmol/L
Calcium: 2,4 mmol/L
GOT: 22 U/L
GPT: 19 U/L
Gamma-GT: 24 U/L
AP: 71 U/L
Bilirubin gesamt: 0,6 mg/dL
Cholesterin: 192 mg/dL
HDL: 54 mg/dL
LDL: 118 mg/dL
Triglyceride: 101 mg/dL
CRP: 3,1 mg/L
TSH basal: 2,1 mU/L
fT4: 1,2 ng/dL
Ferritin: 60 µg/L
25-OH-Vitamin D: 32 µg/L
Vitamin B12: 420 ng/L
PSA: 0,9 ng/mL
Quick: 98 %
INR: 1,1 INR-Wert
D-Dimere: 0,3 mg/L
Troponin: 4 ng/L`,
  Swiss: `
Hämoglobin: 142 g/L
Leukozyten: 6,8 ×10⁹/L
Thrombozyten: 250 ×10⁹/L
Kreatinin: 75 µmol/L
Glucose: 5,1 mmol/L
HbA1c: 5,6 %
Cholesterin: 5,2 mmol/L
ALAT: 23 U/L
Kalium: 4,2 mmol/L
Ferritin: 38 µg/L
Vitamin D: 62 nmol/L
Vitamin B12: 310 pmol/L
Quick: 98 %`,
  French: `
Hématies: 4,7 ×10¹²/L
Hémoglobine: 14,2 g/dL
Hématocrite: 42 %
VGM: 89 fL
Leucocytes: 6,8 ×10⁹/L
Plaquettes: 250 ×10⁹/L
Glycémie: 0,92 g/L
Créatinine: 75 µmol/L
Urée: 5,2 mmol/L
Cholestérol total: 1,92 g/L
LDL: 1,18 g/L
Triglycérides: 1,01 g/L
Gamma GT: 24 U/L
TGP: 19 U/L
CRP: 3 mg/L
VS: 12 mm/h
TSH: 2,1 mU/L
T4 libre: 15,2 pmol/L
Ferritine: 38 µg/L
Vitamine D: 62 nmol/L
TP: 98 %`,
  Canadian: `
Globules blancs: 6,8 ×10⁹/L
Hémoglobine: 142 g/L
TGMH: 30 pg
Neutrophiles: 3,9 ×10⁹/L
Chlorures: 102 mmol/L
Créatinine: 75 µmol/L
Phosphatase alcaline: 71 U/L
HbA1c: 5,6 %
Ferritine: 38 µg/L
RNI: 2,4 valeur d’INR`,
  Danish: `
Hæmoglobin: 8,7 mmol/L
Leukocytter: 6,8 ×10⁹/L
Trombocytter: 250 ×10⁹/L
CRP: 3 mg/L
Kreatinin: 75 µmol/L
Karbamid: 5,2 mmol/L
Kalium: 4,2 mmol/L
ALAT: 23 U/L
HbA1c: 41 mmol/mol
Kolesterol: 5,2 mmol/L
D-vitamin: 62 nmol/L
Vitamin B12: 310 pmol/L`,
  Norwegian: `
Hemoglobin: 14,2 g/dL
Leukocytter: 6,8 ×10⁹/L
Kreatinin: 75 µmol/L
Ferritin: 38 µg/L
Fritt T4: 15,2 pmol/L
Kolesterol: 5,2 mmol/L
HbA1c: 41 mmol/mol
Vitamin D: 62 nmol/L`,
  Swedish: `
Hemoglobin: 142 g/L
ALAT: 0.38 µkat/L
Glucose: 5.1 mmol/L
HbA1c: 41 mmol/mol`,
  Italian: `
Leucociti: 6,8 ×10³/µL
Eritrociti: 4,7 ×10⁶/µL
Emoglobina: 14,2 g/dL
Piastrine: 250 ×10³/µL
Glicemia: 92 mg/dL
Azotemia: 31 mg/dL
Colesterolo totale: 192 mg/dL
PCR: 3 mg/L
VES: 12 mm/h
Calcio: 9,6 mg/dL
Fosforo: 3,4 mg/dL
Ferritina: 60 ng/mL
Vitamina D: 32 ng/mL`,
  Spanish: `
Leucocitos: 6,8 ×10³/µL
Hematíes: 4,7 ×10⁶/µL
VCM: 89 fL
Glucosa: 92 mg/dL
Creatinina: 0,92 mg/dL
GPT: 19 U/L
VSG: 12 mm/h
Calcio: 9,6 mg/dL
Fósforo: 3,4 mg/dL
Hierro: 88 µg/dL
Vitamina B12: 420 pg/mL`,
  Brazilian: `
Hemácias: 4,7 ×10⁶/µL
Leucócitos: 6,8 ×10³/µL
Plaquetas: 250 ×10³/µL
Glicose: 92 mg/dL
Ureia: 31 mg/dL
TGP: 19 U/L
Potássio: 4,2 mmol/L
TSH: 2,1 µIU/mL
T4 livre: 1,2 ng/dL
Ferritina: 60 ng/mL`,
  Russian: `
Гемоглобин: 142 г/л
Эритроциты: 4,7 ×10¹²/л
Лейкоциты: 6,8 ×10⁹/л
Тромбоциты: 250 ×10⁹/л
Нейтрофилы: 58 %
Гематокрит: 42 %
СОЭ: 12 мм/ч
Глюкоза: 5,1 ммоль/л
Креатинин: 75 мкмоль/л
Мочевина: 5,2 ммоль/л
Билирубин: 9 мкмоль/л
Общий белок: 71 г/л
Холестерин: 5,2 ммоль/л
Гликированный гемоглобин: 5,6 %
ТТГ: 2,1 мЕД/л
Т4 свободный: 15,2 пмоль/л
С-реактивный белок: 3 мг/л
Витамин D: 32 нг/мл`,
  Chinese: `
白细胞: 6.8 ×10⁹/L
血红蛋白: 142 g/L
血小板: 250 ×10⁹/L
中性粒细胞: 58 %
葡萄糖: 5.1 mmol/L
糖化血红蛋白: 5.6 %
肌酐: 75 µmol/L
尿酸: 320 µmol/L
总胆固醇: 5.2 mmol/L
游离 T4: 15.2 pmol/L
血清铁: 14 µmol/L`,
  Japanese: `
白血球数: 6.8 ×10³/µL
赤血球数: 470 ×10⁴/µL
血小板: 25 ×10⁴/µL
ヘモグロビン: 14.2 g/dL
血糖: 92 mg/dL
HbA1c: 5.6 %
尿素窒素: 14 mg/dL
クレアチニン: 0.92 mg/dL
γ-GTP: 24 U/L
LD: 180 U/L
中性脂肪: 101 mg/dL
CRP: 0.3 mg/dL
無機リン: 3.4 mg/dL
血清鉄: 88 µg/dL`,
  Korean: `
백혈구: 6.8 ×10³/µL
혈색소: 14.2 g/dL
혈소판: 250 ×10³/µL
혈당: 92 mg/dL
당화혈색소: 5.6 %
크레아티닌: 0.92 mg/dL
중성지방: 101 mg/dL
CRP: 0.3 mg/dL
칼슘: 9.6 mg/dL`,
  Indian: `
Haemoglobin: 14.2 g/dL
TLC: 6.8 ×10³/µL
Fasting glucose: 92 mg/dL
Creatinine: 0.92 mg/dL
SGPT: 19 U/L
Serum calcium: 9.6 mg/dL
Vitamin D: 32 ng/mL
TSH: 2.1 µIU/mL`,
  Indonesian: `
Leukosit: 6,8 ×10³/µL
Trombosit: 250 ×10³/µL
LED: 12 mm/h
Glukosa: 92 mg/dL
Ureum: 31 mg/dL
SGPT: 19 U/L
Asam urat: 5,4 mg/dL
Kalium: 4,2 mmol/L`,
};
const countries = {
  British: ['en', 'GB'],
  American: ['en', 'US'],
  German: ['gr', 'DE'],
  Swiss: ['gr', 'CH'],
  French: ['fr', 'FR'],
  Canadian: ['fr_ca', 'CA'],
  Danish: ['dn', 'DK'],
  Norwegian: ['no', 'NO'],
  Swedish: ['en', 'SE'],
  Italian: ['it', 'IT'],
  Spanish: ['sp', 'ES'],
  Brazilian: ['pr', 'BR'],
  Russian: ['rs', 'RU'],
  Chinese: ['ch', 'CN'],
  Japanese: ['jp', 'JP'],
  Korean: ['kr', 'KR'],
  Indian: ['hn', 'IN'],
  Indonesian: ['ind', 'ID'],
} as const;

/** Returns the first suggestion for a search. */
function findFirstMatch(typed: string) {
  const index = createSearchIndex(measurementCatalogue(1), 'Measurement');
  return mergeFoundItems(findMatches(index, typed), [], typed, 'Measurement')[0];
}

afterEach(() => {
  translations.setLanguage('en');
  Object.assign(GlobalStore, { mesurementUnit: 'kg', country: null });
});

test.each(Object.keys(labReports) as (keyof typeof labReports)[])(
  'finds each value of a %s report by its name, and offers the printed unit',
  async (which) => {
    const [code, country] = countries[which];
    await loadLanguage(code);
    translations.setLanguage(code);
    Object.assign(GlobalStore, { mesurementUnit: country === 'US' ? 'lbs' : 'kg', country: { country } });
    const lines = labReports[which].trim().split('\n');
    const found = lines.map((line) => {
      const [name, value] = line.split(': ');
      const [number] = value.split(' ');
      const first = findFirstMatch(name);
      const isAccepted = first && parseNumber(number, limitsOf(first)).value !== '';
      return `${name}: ${isAccepted ? number : `${first?.name} refuses ${number}`} ${unitText(first?.unit)}`;
    });
    expect(found).toEqual(lines);
  },
);

test.each([
  ['en', 'total cholesterol', 'Cholesterol', 'Cholesterol, Total', 'Serum cholesterol level'],
  [
    'en',
    'hdl cholesterol',
    'HDL',
    'Serum HDL cholesterol level',
    'Serum high density lipoprotein cholesterol',
  ],
  ['en', 'red blood cells', 'Red cell count', 'Red blood cell count'],
  ['en', 'hba1c', 'Hemoglobin A1c', 'Haemoglobin A1c', 'HbA1c level - IFCC standardised'],
  ['en', 'alt (liver enzyme)', 'ALT', 'ALT (SGPT)'],
  ['en', 'creatinine', 'Serum creatinine level', 'Creatinine, Serum'],
  ['en', 'white blood cells', 'Total white cell count', 'White cells', 'WCC'],
  ['en', 'c-reactive protein (crp)', 'Serum C reactive protein level', 'CRP'],
  ['en', 'alt (liver enzyme)', 'Serum alanine aminotransferase level', 'ALT'],
  ['en', 'vitamin d', 'Serum 25-Hydroxy vitamin D3 level', 'Vit D'],
  ['en', 'blood glucose', 'Plasma fasting glucose level', 'Glucose'],
  ['gr', 'total cholesterol', 'Cholesterin', 'Gesamtcholesterin'],
  ['gr', 'hemoglobin', 'Hb', 'Hämoglobin'],
  ['gr', 'urea', 'Harnstoff', 'Urea'],
  ['en', '', 'Vitamin C', 'Cholesterol/HDL ratio'],
  ['gr', 'creatinine', 'Kreatinin i.S.', 'Creatinin'],
  ['gr', 'alkaline phosphatase (alp)', 'Alk. Phosphatase', 'AP'],
  ['gr', 'platelets', 'Thrombos', 'Thrombozyten'],
  ['fr', 'total cholesterol', 'Cholestérol', 'Cholestérol total'],
  ['dn', 'total cholesterol', 'Kolesterol', 'Totalkolesterol'],
])('in %s, finds %s by its names in reports: %s, %s', async (code, expectedName, ...typed) => {
  await loadLanguage(code);
  translations.setLanguage(code);
  expect(typed.map((text) => nameKey(findFirstMatch(text)?.name))).toEqual(typed.map(() => expectedName));
});

test('has no foreign measurement names with another meaning, such as "Calcio" for football', async () => {
  for (const { code } of languages) {
    await loadLanguage(code);
    translations.setLanguage(code);
    const english = new Set(measurementList('en').map(({ name }) => nameKey(name)));
    const others = measurementList(code).filter(({ name }) => !english.has(nameKey(name)));
    expect([code, others.map(({ name }) => name)]).toEqual([code, []]);
  }
});
