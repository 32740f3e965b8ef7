// How a person would check a chart: with a list of what was entered, and a spreadsheet. It uses nothing of the app.

/** What somebody has entered: one line for each entry. */
export interface Line {
  day: string;
  /** "08:30" */
  time: string;
  /** Lines of one day with the same number were saved together. */
  save: number;
  plan: number;
  kind: string;
  name: string;
  amount?: number;
  unit?: string;
}

/** What each name comes to, by the day: { Headache: { '2024-05-22': [3.5] } } */
export type Counted = Record<string, Record<string, number[]>>;

type Ask = (lines: Line[]) => number[];

const hours = ({ time }: Line): number => Number(time.split(':')[0]) + Number(time.split(':')[1]) / 60;
const add = (lines: Line[]): number => lines.reduce((total, { amount }) => total + amount!, 0);
const average: Ask = (lines) => [add(lines) / lines.length];
const howOften: Ask = (lines) => [lines.length];
const when: Ask = (lines) => lines.map(hours);

/** For each chart the lines that it is about, and what those of a name and a day come to. */
const charts: Record<number, { isIn: (line: Line) => boolean; come: Ask; isDaily?: true }> = {
  4: { isIn: isFelt, come: average },
  5: { isIn: isFelt, come: howOften },
  6: { isIn: isFelt, come: when, isDaily: true },
};

/** -1 says that it was not there. */
function isFelt({ kind, amount }: Line): boolean {
  return kind === 'symptom' && amount !== -1;
}

export const countedCharts = Object.keys(charts).map(Number);

export function plainCount(lines: readonly Line[], chart: number, from: string, to: string): Counted {
  const { isIn, come, isDaily } = charts[chart];
  const groups: Record<string, Record<string, Line[]>> = {};
  for (const line of lines) {
    if (line.day < from || line.day > to || !isIn(line)) continue;
    const day = from === to && !isDaily ? `${line.day} ${line.time.slice(0, 2)}` : line.day;
    ((groups[line.name] ??= {})[day] ??= []).push(line);
  }
  const counted: Counted = {};
  for (const [name, days] of Object.entries(groups)) {
    counted[name] = {};
    for (const [day, found] of Object.entries(days)) counted[name][day] = come(found).sort((a, b) => a - b);
  }
  return counted;
}
