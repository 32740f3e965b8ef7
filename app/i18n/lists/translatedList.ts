import type { LanguageCode } from '../languages';

type List<Row> = readonly Readonly<Row>[];
type Rows<Row> = Partial<Record<LanguageCode, () => Row[]>> & { en: () => Row[] };

function freeze<Value extends object>(value: Value): Readonly<Value> {
  for (const part of Object.values(value)) if (typeof part === 'object') freeze(part);
  return Object.freeze(value);
}

/** A reference list, made when first asked for and then kept. Nobody can change it: who needs to, takes a copy. */
export function keptList<Row extends object>(make: () => Row[]): () => List<Row> {
  let list: List<Row> | undefined;
  return () => (list ??= freeze(make()));
}

/** One kind of reference list in every language. English stands in for a language without rows of its own. */
export function translatedList<Row extends object>(rows: Rows<Row>): (code: string) => List<Row> {
  const lists = new Map(Object.entries(rows).map(([code, make]) => [code, keptList(make)]));
  return (code) => (lists.get(code) ?? lists.get('en')!)();
}
