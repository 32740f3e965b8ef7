/** A value of a lab report. */
type LabValue = [name: string, value: string, unit: string, range: string];

/**
 * Draws the two pages of a blood count as SVG images and returns them as data URLs, so that no
 * image files are needed. Each table goes through drawReport, which has drawRow place the values
 * line by line; the day changes nothing but the subtitle. The calculated values fit the measured
 * ones, as in MCV = 40 / 4.5 × 10 ≈ 89, so they have to change together.
 */
const bloodCount: LabValue[] = [
  ['Haemoglobin', '13.4', 'g/dl', '12.0 – 15.5'],
  ['Haematocrit', '40', '%', '36 – 46'],
  ['Red blood cells', '4.5', '/pl', '3.9 – 5.2'],
  ['White blood cells', '6.1', '/nl', '4.0 – 10.0'],
  ['Platelets', '245', '/nl', '150 – 400'],
  ['MCV', '89', 'fl', '80 – 96'],
  ['MCH', '29.8', 'pg', '27 – 33'],
  ['MCHC', '33.5', 'g/dl', '32 – 36'],
];
/**
 * The shares add up to 100: 58 + 31 + 7 + 3 + 1.
 */
const whiteCells: LabValue[] = [
  ['Neutrophils', '58', '%', '40 – 75'],
  ['Lymphocytes', '31', '%', '20 – 45'],
  ['Monocytes', '7', '%', '2 – 10'],
  ['Eosinophils', '3', '%', '0 – 6'],
  ['Basophils', '1', '%', '0 – 2'],
];

/** Returns the SVG of a value's line. */
const drawRow = (measured: LabValue, place: number): string => {
  const texts = measured.map((text, column) => `<text x="${[80, 340, 420, 540][column]}">${text}</text>`);
  // `place` is the index from map, so the eighth row sits at 300 + 7 × 48 = 636, well above the
  // footnote at 1060.
  return `<g transform="translate(0 ${300 + place * 48})">${texts.join('')}<path d="M80 16h640" stroke="#ddd"/></g>`;
};

/** Draws a page of a lab report, as a data URL. */
function drawReport(title: string, values: LabValue[], day: string): string {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="1130" viewBox="0 0 800 1130" font-family="sans-serif" font-size="20" fill="#222">
<path fill="#fff" d="M0 0h800v1130H0z"/><text x="80" y="120" font-size="34" font-weight="bold">${title}</text>
<text x="80" y="160" fill="#666">Laboratory report, ${day}</text><text x="80" y="240" fill="#666">Value</text><text x="540" y="240" fill="#666">Range</text>
${values.map(drawRow).join('\n')}
<text x="80" y="1060" font-size="12" fill="#666">Measured in whole blood. Values outside the range are marked with an asterisk.</text></svg>`;
  // Base64 covers the UTF-8 bytes, so the dashes in the ranges and the # of the colours need no
  // escaping in the URL.
  return `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`;
}

/** Draws the pages of a blood count, with the same values for each day. */
export const createBloodCountPages = (day: string): string[] => [
  drawReport('Complete blood count', bloodCount, day),
  drawReport('White blood cells', whiteCells, day),
];
