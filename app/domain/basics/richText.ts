import { decodeEntities } from './htmlEntities';

export type Mark = 'bold' | 'italic' | 'underline' | 'strike';

/** A part of a text that has one format. Its line breaks are newline characters. */
export interface Piece {
  text: string;
  marks: readonly Mark[];
  /** An https address. */
  link?: string;
}

/** A paragraph, heading or list item. A block without pieces is an empty line that the user typed. */
export interface Block {
  kind: 'paragraph' | 'heading' | 'bullet' | 'number';
  /** 1 to 3, for headings. */
  level?: number;
  /** The number of a list item, from 1. */
  place?: number;
  pieces: Piece[];
}

/** All HTML elements, with obsolete ones and those of Word. */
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
 * What may follow the name of a tag: nothing, "/" or an attribute with "=". "<video call>" and "<small dose>"
 * are text that a user typed. Only players have an attribute without "=".
 */
const attributes = `(?:\\s+controls)?\\s*/?|[\\s/](?=[^<>=]*[\\w-]\\s*=)(?:"[^"]*"|'[^']*'|[^'"<>])*`;

/** Matches only real tags and comments, not "I feel <3 today" or "<wait and see>". */
const tags = new RegExp(
  `<!--[\\s\\S]*?(?:-->|$)|<(?:!doctype|!\\[|\\?xml)[^>]*>|<(/?)(${elements.join('|')})(${attributes})>`,
  'gi',
);

/** Returns the text of HTML in one line. Plain text stays as it is. */
export const plainText = (html: string): string =>
  decodeEntities(html.replace(tags, ' ')).replace(/\s+/g, ' ').trim();

/** True if a text is HTML, and not plain text. */
export const containsHtml = (text: string): boolean => text.search(tags) !== -1;

const marksOfTags: Record<string, Mark> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underline',
  s: 'strike',
  strike: 'strike',
  del: 'strike',
};

/** Tags that begin a new block, both where they open and where they close. */
const blockTags = new Set(
  `address article aside blockquote body center dd details div dl dt fieldset figcaption figure footer form h1 h2 h3 h4
   h5 h6 header hr html li main nav ol p pre section summary table tbody td tfoot th thead tr ul`.split(
    /\s+/,
  ),
);

/** Elements whose content isn't text. */
const skippedTags = new Set(
  'audio canvas embed head iframe math noscript object script select style svg template textarea title video'.split(
    ' ',
  ),
);
const voidTags = new Set(['embed']);

/** Returns the https address in an attribute of a tag. */
function httpsAddress(attributes: string, name: string): string | undefined {
  const [, ...values] =
    new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(attributes) ?? [];
  const address = decodeEntities(values.find((value) => value !== undefined) ?? '').trim();
  return /^https:\/\/[^/\s]/i.test(address) ? address : undefined;
}

/**
 * Returns the https address of the first embedded player. The HTML itself is never shown, so none of its
 * scripts run.
 */
export function findPlayerAddress(html: string): string | undefined {
  for (const [, end, name, attributes] of html.matchAll(tags)) {
    const isPlayer = !end && /^(iframe|embed|video|source)$/i.test(name ?? '');
    // "//host/video" takes the protocol of its page.
    const address = isPlayer && httpsAddress(attributes.replace(/(["'=\s])\/\//, '$1https://'), 'src');
    if (address) return address;
  }
  return undefined;
}

class HtmlReader {
  readonly blocks: Block[] = [];
  /** The block to which text is added. */
  private openBlock: Block | null = null;
  private marks: Mark[] = [];
  private links: (string | undefined)[] = [];
  private lists: { isNumbered: boolean; count: number }[] = [];

  /** Adds text between two tags: decodes its entities, and joins white space as browsers do. */
  addText(words: string): void {
    const spaced = decodeEntities(words).replace(/[ \t\r\n\f]+/g, ' ');
    const pieces = this.openBlock?.pieces;
    const isAtStart = /(^|[ \n])$/.test(pieces?.at(-1)?.text ?? '');
    const text = isAtStart ? spaced.replace(/^ /, '') : spaced;
    if (text) this.append(text);
  }

  /** Handles an opening or closing tag: line breaks, links, marks and blocks. */
  handleTag(name: string, attributes: string, isEnd: boolean): void {
    if (name === 'br') return this.append('\n');
    if (name === 'a') {
      if (isEnd) this.links.pop();
      else this.links.push(httpsAddress(attributes, 'href'));
      return;
    }
    const mark = marksOfTags[name];
    if (mark && !isEnd) this.marks = [...this.marks, mark];
    else if (mark) this.marks = this.marks.filter((_, index) => index !== this.marks.lastIndexOf(mark));
    else if (blockTags.has(name)) this.handleBlockTag(name, isEnd);
  }

  /** Handles a tag that begins or ends a block. */
  private handleBlockTag(name: string, isEnd: boolean): void {
    // A paragraph at the beginning of a list item is the item itself.
    const isHead =
      name === 'p' && !isEnd && this.openBlock?.pieces.length === 0 && this.openBlock.place !== undefined;
    if (isHead) return;
    this.openBlock = null;
    if (name === 'ul' || name === 'ol') {
      if (isEnd) this.lists.pop();
      else this.lists.push({ isNumbered: name === 'ol', count: 0 });
    }
    if (isEnd) return;
    const level = /^h([1-6])$/.exec(name)?.[1];
    if (level) this.beginBlock({ kind: 'heading', level: Math.min(Number(level), 3), pieces: [] });
    else if (name === 'li') this.beginBlock(this.listEntry());
    else if (name === 'p') this.beginBlock({ kind: 'paragraph', pieces: [] });
  }

  /** Creates the next item of the innermost list. */
  private listEntry(): Block {
    const list = this.lists.at(-1) ?? { isNumbered: false, count: 0 };
    list.count++;
    return { kind: list.isNumbered ? 'number' : 'bullet', place: list.count, pieces: [] };
  }

  private beginBlock(block: Block): void {
    this.openBlock = block;
    this.blocks.push(block);
  }

  /**
   * Adds text to the open block, or to a new paragraph. Text with the same format joins the piece before it.
   */
  private append(text: string): void {
    if (!this.openBlock) this.beginBlock({ kind: 'paragraph', pieces: [] });
    const { pieces } = this.openBlock!;
    const last = pieces.at(-1);
    const link = this.links.at(-1);
    if (last && last.link === link && last.marks === this.marks) last.text += text;
    else pieces.push({ text, marks: this.marks, ...(link && { link }) });
  }
}

/** Removes the white space around a block, and repeated marks. */
function trimBlock(block: Block): Block {
  const pieces = block.pieces.map((piece) => ({ ...piece, marks: [...new Set(piece.marks)] }));
  while (pieces.length > 0 && !(pieces[0].text = pieces[0].text.replace(/^[ \n]+/, ''))) pieces.shift();
  while (pieces.length > 0 && !(pieces.at(-1)!.text = pieces.at(-1)!.text.replace(/[ \n]+$/, '')))
    pieces.pop();
  return { ...block, pieces };
}

/**
 * Parses HTML to headings, paragraphs, lists, marks and https links. Other elements become plain text.
 * Scripts and embedded pages are left out.
 */
export function parseHtml(html: string): Block[] {
  const reader = new HtmlReader();
  let position = 0;
  let skippedTag: string | null = null;
  for (const match of html.matchAll(tags)) {
    if (!skippedTag) reader.addText(html.slice(position, match.index));
    position = match.index + match[0].length;
    const name = match[2]?.toLowerCase();
    if (!name) continue;
    const isEnd = match[1] === '/';
    if (skippedTag) {
      if (isEnd && name === skippedTag) skippedTag = null;
    } else if (skippedTags.has(name)) {
      if (!isEnd && !voidTags.has(name) && !match[3].endsWith('/')) skippedTag = name;
    } else reader.handleTag(name, match[3], isEnd);
  }
  if (!skippedTag) reader.addText(html.slice(position));
  return reader.blocks.map(trimBlock);
}

// ---------------------------------------------------------------- writing

/** The outer tag comes first. */
const tagsOfMarks: [Mark, string][] = [
  ['bold', 'strong'],
  ['italic', 'em'],
  ['underline', 'u'],
  ['strike', 's'],
];

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\n': '<br>' };
const escapeHtml = (words: string): string => words.replace(/[&<>\n]/g, (sign) => escapes[sign]);

const inTag = (tag: string, content: string): string => `<${tag}>${content}</${tag}>`;

/** Writes a piece with the tags of its marks. Headings become bold. */
function pieceToHtml({ text, marks }: Piece, isHeading: boolean): string {
  const usedTags = tagsOfMarks.filter(([mark]) => marks.includes(mark) || (isHeading && mark === 'bold'));
  return usedTags.reduceRight((content, [, tag]) => inTag(tag, content), escapeHtml(text));
}

const listTags: Partial<Record<Block['kind'], string>> = { bullet: 'ul', number: 'ol' };

/** Writes blocks as HTML paragraphs and lists. Headings become bold paragraphs. */
function blocksToHtml(blocks: readonly Block[]): string {
  let html = '';
  let openList: string | undefined;
  for (const { kind, pieces } of blocks) {
    const list = listTags[kind];
    if (list !== openList) html += (openList ? `</${openList}>` : '') + (list ? `<${list}>` : '');
    openList = list;
    html += inTag(list ? 'li' : 'p', pieces.map((piece) => pieceToHtml(piece, kind === 'heading')).join(''));
  }
  return openList ? `${html}</${openList}>` : html;
}

/**
 * Reduces HTML to what the editor knows: paragraphs, two kinds of lists and four marks, without attributes.
 * Other elements become plain text.
 */
export const cleanHtml = (html: string): string => (plainText(html) ? blocksToHtml(parseHtml(html)) : '');

/** Keeps repeated spaces, which HTML would show as one. */
export const keepSpaces = (words: string): string => words.replace(/ (?= )/g, '\u00a0');

/** Converts HTML to plain text with line breaks, for fields without formats. */
export const htmlToLines = (html: string): string =>
  parseHtml(html)
    .map(({ kind, place, pieces }) => {
      const prefix = { bullet: '• ', number: `${place}. `, paragraph: '', heading: '' }[kind];
      return prefix + pieces.map(({ text }) => text.replace(/\u00a0/g, ' ')).join('');
    })
    .join('\n');

/** Converts plain text to HTML, with a paragraph for each line. */
export const linesToHtml = (lines: string): string =>
  lines
    .split('\n')
    .map((line) => inTag('p', escapeHtml(keepSpaces(line))))
    .join('');

/** Returns typed text as it is stored. Text that looks like HTML is escaped, so that it stays text. */
export const toStoredText = (lines: string): string => (containsHtml(lines) ? linesToHtml(lines) : lines);

/** Returns the typed text behind a stored one. Returns undefined if the stored text has formats. */
export function toTypedText(stored: string): string | undefined {
  if (!containsHtml(stored)) return stored;
  const lines = htmlToLines(stored);
  return toStoredText(lines) === stored ? lines : undefined;
}
