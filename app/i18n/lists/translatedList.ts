import { listText, type ListTexts } from './listTexts';

type List<Row> = readonly Readonly<Row>[];

function freeze<Value extends object>(value: Value): Readonly<Value> {
  for (const part of Object.values(value)) if (typeof part === 'object') freeze(part);
  return Object.freeze(value);
}

/** A reference list, made when first asked for and then kept. Nobody can change it: who needs to, takes a copy. */
export function keptList<Row extends object>(make: () => Row[]): () => List<Row> {
  let list: List<Row> | undefined;
  return () => (list ??= freeze(make()));
}

interface Makers<Row> {
  english: () => Row[];
  /** Reads the list's text in another language. */
  translated: (text: string) => Row[];
}

/** One kind of reference list in every language. English stands in for a language whose lists are not there. */
export function translatedList<Row extends object>(
  kind: keyof ListTexts,
  { english, translated }: Makers<Row>,
): (code: string) => List<Row> {
  const inEnglish = keptList(english);
  const lists = new Map<string, () => List<Row>>();
  return (code) => {
    const text = listText(code, kind);
    if (text === undefined) return inEnglish();
    if (!lists.has(code))
      lists.set(
        code,
        keptList(() => translated(text)),
      );
    return lists.get(code)!();
  };
}
