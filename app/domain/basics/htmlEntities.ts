/**
 * Replaces named and numeric HTML entities by plain characters. The lookup map is built once when
 * the module loads, from name lists whose order carries the codes or characters, and is only read
 * afterwards. One regular expression finds an entity and tells which of three forms it has:
 * hexadecimal, decimal or named. Named ones go to the map, the others through characterOfCode. The
 * text is passed over once, so &amp;lt; becomes &lt; and isn't decoded further.
 */
const splitNames = (names: string): string[] => names.trim().split(/\s+/);

/** The names of the characters from code 160 on, in order. */
const latinNames = splitNames(`
nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute
micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring
AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml
times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil
egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash
ugrave uacute ucirc uuml yacute thorn yuml`);

/**
 * These are paired by index with otherCharacters, so a name added here needs its character at the
 * same index there.
 */
const otherNames = splitNames(`
quot amp apos lt gt OElig oelig Scaron scaron Yuml fnof circ tilde Alpha Beta Gamma Delta Epsilon Zeta Eta
Theta Iota Kappa Lambda Mu Nu Xi Omicron Pi Rho Sigma Tau Upsilon Phi Chi Psi Omega alpha beta gamma delta
epsilon zeta eta theta iota kappa lambda mu nu xi omicron pi rho sigmaf sigma tau upsilon phi chi psi omega
thetasym upsih piv ndash mdash lsquo rsquo sbquo ldquo rdquo bdquo dagger Dagger bull hellip permil prime
Prime lsaquo rsaquo oline frasl euro image weierp real trade alefsym larr uarr rarr darr harr crarr lArr
uArr rArr dArr hArr forall part exist empty nabla isin notin ni prod sum minus lowast radic prop infin ang
and or cap cup int there4 sim cong asymp ne equiv le ge sub sup nsub sube supe oplus otimes perp sdot lceil
rceil lfloor rfloor lang rang loz spades clubs hearts diams`);
const otherCharacters = `"&'<>ŒœŠšŸƒˆ˜ΑΒΓΔΕΖΗΘΙΚΛΜΝΞΟΠΡΣΤΥΦΧΨΩαβγδεζηθικλμνξοπρςστυφχψωϑϒϖ–—‘’‚“”„†‡•…‰′″‹›‾⁄€ℑ℘ℜ™ℵ←↑→↓↔↵⇐⇑⇒⇓⇔∀∂∃∅∇∈∉∋∏∑−∗√∝∞∠∧∨∩∪∫∴∼≅≈≠≡≤≥⊂⊃⊄⊆⊇⊕⊗⊥⋅⌈⌉⌊⌋〈〉◊♠♣♥♦`;

/**
 * Given as codes, because these characters are invisible or look like a plain space in source
 * text.
 */
const spaceCodes = {
  ensp: 0x2002,
  emsp: 0x2003,
  thinsp: 0x2009,
  zwnj: 0x200c,
  zwj: 0x200d,
  lrm: 0x200e,
  rlm: 0x200f,
};

const characters = new Map<string, string>([
  ...latinNames.map((name, index) => [name, String.fromCharCode(160 + index)] as const),
  ...otherNames.map((name, index) => [name, otherCharacters[index]] as const),
  ...Object.entries(spaceCodes).map(([name, code]) => [name, String.fromCharCode(code)] as const),
]);

/** The characters that Windows-1252 has at the codes 128 to 159. Old programs write them as HTML numbers. */
const windows1252 = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** Returns the character of an HTML number, or "\ufffd" if there is none. */
function characterOfCode(code: number): string {
  if (code >= 128 && code < 160) return windows1252[code - 128];
  // Zero, halves of surrogate pairs and codes above 0x10ffff give the replacement character. The
  // upper limit also keeps String.fromCodePoint from throwing a RangeError on a number such as
  // 1114112.
  const isCharacter = code > 0 && code <= 0x10ffff && !(code >= 0xd800 && code < 0xe000);
  return isCharacter ? String.fromCodePoint(code) : '\ufffd';
}

/** Replaces HTML entities by their characters: "&amp;" becomes "&". Unknown names stay as they are. */
export const decodeEntities = (text: string): string =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|([a-z]\w*));/gi, (entity, hex, decimal, name) => {
    if (name) return characters.get(name) ?? entity;
    // For &#x41; hex is "41", which gives 65; for &#65; hex is undefined, so decimal is read
    // instead.
    return characterOfCode(hex ? parseInt(hex, 16) : Number(decimal));
  });
