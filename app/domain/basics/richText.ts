import { decodeEntities } from './entities';

export type Mark = 'bold' | 'italic' | 'underline' | 'strike';

/** Words of one look. Line breaks are "\n". */
export interface Piece {
  text: string;
  marks: readonly Mark[];
  /** An https address. */
  link?: string;
}

/** A paragraph, heading or list entry. One without pieces is an empty line that somebody wrote. */
export interface Block {
  kind: 'paragraph' | 'heading' | 'bullet' | 'number';
  /** Of a heading, 1 to 3. */
  level?: number;
  /** Of an entry in a numbered list, from 1. */
  place?: number;
  pieces: Piece[];
}

/** All that HTML has, also what it had once, and what Word puts into it. */
const elements =
  `a abbr acronym address applet area article aside audio b base bdi bdo big blink blockquote body br button canvas caption
   center cite code col colgroup data datalist dd del details dfn dialog dir div dl dt em embed fieldset figcaption figure
   font footer form frame frameset h1 h2 h3 h4 h5 h6 head header hgroup hr html i iframe img input ins kbd label legend li
   link main map mark marquee math menu meta meter nav nobr noframes noscript object ol optgroup option output p param
   picture pre progress q rp rt ruby s samp script search section select slot small source span strike strong style sub
   summary sup svg table tbody td template textarea tfoot th thead time title tr track tt u ul var video wbr o:p`.split(
    /\s+/,
  );

/**
 * Behind its name, a tag has nothing, "/" or something with "=". Many names are words, too: in "<video call>" and
 * "<small dose>" a person speaks. Only players have a word alone.
 */
const attributes = `(?:\\s+controls)?\\s*/?|[\\s/](?=[^<>=]*[\\w-]\\s*=)(?:"[^"]*"|'[^']*'|[^'"<>])*`;

/** Real tags and comments only: "I feel <3 today" has none, nor has "<wait and see>". */
const tags = new RegExp(
  `<!--[\\s\\S]*?(?:-->|$)|<(?:!doctype|!\\[|\\?xml)[^>]*>|<(/?)(${elements.join('|')})(${attributes})>`,
  'gi',
);

/** The words of a text that may be HTML, in one line. */
export const plainText = (html: string): string =>
  decodeEntities(html.replace(tags, ' ')).replace(/\s+/g, ' ').trim();

/** The text is HTML, not words as they were typed. */
export const hasFormats = (text: string): boolean => text.search(tags) !== -1;

const marksOf: Record<string, Mark> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underline',
  s: 'strike',
  strike: 'strike',
  del: 'strike',
};

/** What ends a paragraph, at its beginning and at its end. */
const blockTags = new Set(
  `address article aside blockquote body center dd details div dl dt fieldset figcaption figure footer form h1 h2 h3 h4
   h5 h6 header hr html li main nav ol p pre section summary table tbody td tfoot th thead tr ul`.split(
    /\s+/,
  ),
);

/** What they hold is no text. */
const unread = new Set(
  'audio canvas embed head iframe math noscript object script select style svg template textarea title video'.split(
    ' ',
  ),
);
const hasNoEnd = new Set(['embed']);

/** The https address that a tag's attribute holds. */
function secureAddress(attributes: string, name: string): string | undefined {
  const [, ...values] =
    new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(attributes) ?? [];
  const address = decodeEntities(values.find((value) => value !== undefined) ?? '').trim();
  return /^https:\/\/[^/\s]/i.test(address) ? address : undefined;
}

/** The https address of the first player that is embedded in a page. Its HTML is never shown, so nothing of it runs. */
export function playerAddress(html: string): string | undefined {
  for (const [, end, name, attributes] of html.matchAll(tags)) {
    const isPlayer = !end && /^(iframe|embed|video|source)$/i.test(name ?? '');
    // A player may leave it to the page around it how it is fetched.
    const address = isPlayer && secureAddress(attributes.replace(/(["'=\s])\/\//, '$1https://'), 'src');
    if (address) return address;
  }
  return undefined;
}

class Reader {
  readonly blocks: Block[] = [];
  /** The block that further words go to. */
  private open: Block | null = null;
  private marks: Mark[] = [];
  private links: (string | undefined)[] = [];
  private lists: { isNumbered: boolean; count: number }[] = [];

  text(words: string): void {
    const spaced = decodeEntities(words).replace(/[ \t\r\n\f]+/g, ' ');
    const pieces = this.open?.pieces;
    const isAtStart = /(^|[ \n])$/.test(pieces?.at(-1)?.text ?? '');
    const text = isAtStart ? spaced.replace(/^ /, '') : spaced;
    if (text) this.add(text);
  }

  tag(name: string, attributes: string, isEnd: boolean): void {
    if (name === 'br') return this.add('\n');
    if (name === 'a') {
      if (isEnd) this.links.pop();
      else this.links.push(secureAddress(attributes, 'href'));
      return;
    }
    const mark = marksOf[name];
    if (mark && !isEnd) this.marks = [...this.marks, mark];
    else if (mark) this.marks = this.marks.filter((_, place) => place !== this.marks.lastIndexOf(mark));
    else if (blockTags.has(name)) this.edge(name, isEnd);
  }

  /** A block begins or ends here. */
  private edge(name: string, isEnd: boolean): void {
    // A paragraph at the head of a list's entry is that entry.
    const isHead = name === 'p' && !isEnd && this.open?.pieces.length === 0 && this.open.place !== undefined;
    if (isHead) return;
    this.open = null;
    if (name === 'ul' || name === 'ol') {
      if (isEnd) this.lists.pop();
      else this.lists.push({ isNumbered: name === 'ol', count: 0 });
    }
    if (isEnd) return;
    const level = /^h([1-6])$/.exec(name)?.[1];
    if (level) this.begin({ kind: 'heading', level: Math.min(Number(level), 3), pieces: [] });
    else if (name === 'li') this.begin(this.listEntry());
    else if (name === 'p') this.begin({ kind: 'paragraph', pieces: [] });
  }

  private listEntry(): Block {
    const list = this.lists.at(-1) ?? { isNumbered: false, count: 0 };
    list.count++;
    return { kind: list.isNumbered ? 'number' : 'bullet', place: list.count, pieces: [] };
  }

  private begin(block: Block): void {
    this.open = block;
    this.blocks.push(block);
  }

  private add(text: string): void {
    if (!this.open) this.begin({ kind: 'paragraph', pieces: [] });
    const { pieces } = this.open!;
    const last = pieces.at(-1);
    const link = this.links.at(-1);
    if (last && last.link === link && last.marks === this.marks) last.text += text;
    else pieces.push({ text, marks: this.marks, ...(link && { link }) });
  }
}

/** Without the room around the words, which only HTML's writer sees. */
function trimmed(block: Block): Block {
  const pieces = block.pieces.map((piece) => ({ ...piece, marks: [...new Set(piece.marks)] }));
  while (pieces.length > 0 && !(pieces[0].text = pieces[0].text.replace(/^[ \n]+/, ''))) pieces.shift();
  while (pieces.length > 0 && !(pieces.at(-1)!.text = pieces.at(-1)!.text.replace(/[ \n]+$/, '')))
    pieces.pop();
  return { ...block, pieces };
}

/**
 * Reads HTML: headings, paragraphs, lists, the marks above and https links. Of all else the words stay, and of scripts
 * and embedded pages nothing.
 */
export function readHtml(html: string): Block[] {
  const reader = new Reader();
  let place = 0;
  let inside: string | null = null;
  for (const match of html.matchAll(tags)) {
    if (!inside) reader.text(html.slice(place, match.index));
    place = match.index + match[0].length;
    const name = match[2]?.toLowerCase();
    if (!name) continue;
    const isEnd = match[1] === '/';
    if (inside) {
      if (isEnd && name === inside) inside = null;
    } else if (unread.has(name)) {
      if (!isEnd && !hasNoEnd.has(name) && !match[3].endsWith('/')) inside = name;
    } else reader.tag(name, match[3], isEnd);
  }
  if (!inside) reader.text(html.slice(place));
  return reader.blocks.map(trimmed);
}

// ---------------------------------------------------------------- writing

/** From the outside in. */
const tagOf: [Mark, string][] = [
  ['bold', 'strong'],
  ['italic', 'em'],
  ['underline', 'u'],
  ['strike', 's'],
];

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\n': '<br>' };
const written = (words: string): string => words.replace(/[&<>\n]/g, (sign) => signs[sign]);

const inTag = (tag: string, content: string): string => `<${tag}>${content}</${tag}>`;

function writtenPiece({ text, marks }: Piece, isHeading: boolean): string {
  const used = tagOf.filter(([mark]) => marks.includes(mark) || (isHeading && mark === 'bold'));
  return used.reduceRight((content, [, tag]) => inTag(tag, content), written(text));
}

const listTags: Partial<Record<Block['kind'], string>> = { bullet: 'ul', number: 'ol' };

function writeHtml(blocks: readonly Block[]): string {
  let html = '';
  let open: string | undefined;
  for (const { kind, pieces } of blocks) {
    const list = listTags[kind];
    if (list !== open) html += (open ? `</${open}>` : '') + (list ? `<${list}>` : '');
    open = list;
    html += inTag(list ? 'li' : 'p', pieces.map((piece) => writtenPiece(piece, kind === 'heading')).join(''));
  }
  return open ? `${html}</${open}>` : html;
}

/** A text as the editor has it: paragraphs, two kinds of lists and four marks, without attributes. Of all else the words. */
export const cleanHtml = (html: string): string => (plainText(html) ? writeHtml(readHtml(html)) : '');

/** Blanks that were typed one after the other are meant: HTML would show one. */
export const keepBlanks = (words: string): string => words.replace(/ (?= )/g, '\u00a0');

/** The words of HTML in their lines, as a field without formats shows them. */
export const linesOf = (html: string): string =>
  readHtml(html)
    .map(({ kind, place, pieces }) => {
      const sign = { bullet: '• ', number: `${place}. `, paragraph: '', heading: '' }[kind];
      return sign + pieces.map(({ text }) => text.replace(/\u00a0/g, ' ')).join('');
    })
    .join('\n');

/** Lines of words as HTML. */
export const htmlOf = (lines: string): string =>
  lines
    .split('\n')
    .map((line) => inTag('p', written(keepBlanks(line))))
    .join('');

/** Typed words as they are stored: those that would read as HTML in its own signs, so that they stay words. */
export const storedWords = (lines: string): string => (hasFormats(lines) ? htmlOf(lines) : lines);

/** What was typed without formats, of a text that was stored so; nothing for one that has formats. */
export function typedWords(stored: string): string | undefined {
  if (!hasFormats(stored)) return stored;
  const lines = linesOf(stored);
  return storedWords(lines) === stored ? lines : undefined;
}
