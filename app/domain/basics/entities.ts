/**
 * Turns the HTML entities of a text into the signs they stand for. Two lists of names and a few
 * codes of spaces are joined once, on loading, into a map from name to sign. decodeEntities looks
 * up named entities in that map and passes numeric ones to numbered. In both lists the place of a
 * name decides its sign, so inserting or dropping one shifts those that follow.
 */
const split = (names: string): string[] => names.trim().split(/\s+/);

/** The signs from 160 on, in their order. */
const latin = split(`
nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute
micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring
AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml
times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil
egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash
ugrave uacute ucirc uuml yacute thorn yuml`);

const others = split(`
quot amp apos lt gt OElig oelig Scaron scaron Yuml fnof circ tilde Alpha Beta Gamma Delta Epsilon Zeta Eta
Theta Iota Kappa Lambda Mu Nu Xi Omicron Pi Rho Sigma Tau Upsilon Phi Chi Psi Omega alpha beta gamma delta
epsilon zeta eta theta iota kappa lambda mu nu xi omicron pi rho sigmaf sigma tau upsilon phi chi psi omega
thetasym upsih piv ndash mdash lsquo rsquo sbquo ldquo rdquo bdquo dagger Dagger bull hellip permil prime
Prime lsaquo rsaquo oline frasl euro image weierp real trade alefsym larr uarr rarr darr harr crarr lArr
uArr rArr dArr hArr forall part exist empty nabla isin notin ni prod sum minus lowast radic prop infin ang
and or cap cup int there4 sim cong asymp ne equiv le ge sub sup nsub sube supe oplus otimes perp sdot lceil
rceil lfloor rfloor lang rang loz spades clubs hearts diams`);
/**
 * The sign at each place belongs to the name at the same place in others: OElig at 5 is Œ.
 * Indexing counts UTF-16 units, so a sign above U+FFFF would take two places and shift the rest.
 */
const signs = `"&'<>ŒœŠšŸƒˆ˜ΑΒΓΔΕΖΗΘΙΚΛΜΝΞΟΠΡΣΤΥΦΧΨΩαβγδεζηθικλμνξοπρςστυφχψωϑϒϖ–—‘’‚“”„†‡•…‰′″‹›‾⁄€ℑ℘ℜ™ℵ←↑→↓↔↵⇐⇑⇒⇓⇔∀∂∃∅∇∈∉∋∏∑−∗√∝∞∠∧∨∩∪∫∴∼≅≈≠≡≤≥⊂⊃⊄⊆⊇⊕⊗⊥⋅⌈⌉⌊⌋〈〉◊♠♣♥♦`;

const spaces = {
  ensp: 0x2002,
  emsp: 0x2003,
  thinsp: 0x2009,
  zwnj: 0x200c,
  zwj: 0x200d,
  lrm: 0x200e,
  rlm: 0x200f,
};

const signOf = new Map<string, string>([
  ...latin.map((name, place) => [name, String.fromCharCode(160 + place)] as const),
  ...others.map((name, place) => [name, signs[place]] as const),
  ...Object.entries(spaces).map(([name, code]) => [name, String.fromCharCode(code)] as const),
]);

/** What old programs meant by the numbers from 128 on. */
const windows = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

function numbered(code: number): string {
  // 150 becomes the en dash, at 150 - 128 = 22. The control characters in the string fill their
  // places so that this subtraction works.
  if (code >= 128 && code < 160) return windows[code - 128];
  const isSign = code > 0 && code <= 0x10ffff && !(code >= 0xd800 && code < 0xe000);
  return isSign ? String.fromCodePoint(code) : '\ufffd';
}

/** HTML's names and numbers of signs as the signs themselves: "&amp;" is "&". Those of symbols that nobody writes stay. */
export const decodeEntities = (text: string): string =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|([a-z]\w*));/gi, (whole, hex, decimal, name) => {
    // The pattern ignores case, but the map doesn't: Eacute and eacute are different signs, and
    // &AMP; stays as typed.
    if (name) return signOf.get(name) ?? whole;
    return numbered(hex ? parseInt(hex, 16) : Number(decimal));
  });
