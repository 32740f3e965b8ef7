/*
 * Checks the way from HTML to blocks, plain text and the reduced HTML of the editor, and the way
 * back from typed lines. Much of the input is text that merely resembles HTML, such as "<3" or
 * "<video call>", and must survive as text. Other cases hold scripts, event handlers and addresses
 * that must not come through. Several tests run a result through a second function, or through the
 * same one again, to show that nothing is lost or escaped twice.
 */
import {
  cleanHtml,
  containsHtml,
  linesToHtml,
  htmlToLines,
  plainText,
  findPlayerAddress,
  parseHtml,
  toStoredText,
  toTypedText,
  type Block,
} from './richText';

/** Formats a block in one line: "h2 Title", "- entry", "1. entry", with its marks and links in brackets. */
function shown({ kind, level, place, pieces }: Block): string {
  // All four beginnings are built before `kind` picks one, so those not picked may contain
  // "undefined" without effect.
  const head = { heading: `h${level} `, bullet: '- ', number: `${place}. `, paragraph: '' }[kind];
  const words = pieces.map(({ text, marks, link }) => {
    // Drops a missing link, so that a piece without marks and link gets no brackets.
    const look = [...marks, link].filter(Boolean).join(' ');
    return look ? `[${look}: ${text}]` : text;
  });
  return head + words.join('');
}

// The expected list has one text per block: a line break within a block shows as "\n", and an
// empty block as ''. Numbers count within their list, also where an entry has no closing tag.
// Unknown entities such as "&nosuch;" stay as written.
test.each<[string, string, string[]]>([
  ['nothing', '', []],
  [
    'plain text',
    'I feel <3 today, 5 < 6 & <anna@example.com>',
    ['I feel <3 today, 5 < 6 & <anna@example.com>'],
  ],
  [
    'text in angle brackets',
    'a < b > c, <wait and see>, <!> or <?>, <https://a.example/>, a &amp; b <Anna>',
    ['a < b > c, <wait and see>, <!> or <?>, <https://a.example/>, a & b <Anna>'],
  ],
  [
    'words that are also names of elements',
    'By <video call>. Now <small dose>, <a or b>, <b = 2>, <i "think">. <p hidden class="x">New:</p> <audio controls>x</audio>20 mg',
    ['By <video call>. Now <small dose>, <a or b>, <b = 2>, <i "think">.', 'New:', '20 mg'],
  ],
  [
    'a page',
    `<header><h3>What is it?</h3>\n <p><p>A  <b>mineral</b>.</p></p></header>
     <ul><li>one</li><li><p>two</p></li></ul><ol><li>first<li>second</ol>`,
    ['h3 What is it?', '', 'A [bold: mineral].', '- one', '- two', '1. first', '2. second'],
  ],
  [
    'marks inside each other',
    '<p><strong>a <em>b</em></strong><u>c</u> <s>d</s> e</p>',
    ['[bold: a ][bold italic: b][underline: c] [strike: d] e'],
  ],
  ['lines, also empty ones', '<p>one<br/>two<BR></p><p></p><p>three</p>', ['one\ntwo', '', 'three']],
  [
    'only https links',
    `<a href="https://a.example/?b=1&amp;c=2">a</a> <a href='javascript:alert(1)'>b</a> <a href=http://c.example>c</a>`,
    ['[https://a.example/?b=1&c=2: a] b c'],
  ],
  [
    'no scripts, styles or embedded pages',
    `<style>p { }</style><script>if (a < b) alert('<p>x</p>')</script><!-- <p>y</p> --><img src=x onerror="alert('>')">ok
     <iframe src="https://a.example">z</iframe><svg/onload=alert(1)>`,
    ['ok'],
  ],
  [
    'entities by name and number',
    'AT&T &uuml; &hellip; &euro; &diams; &#146; &#x1F600; &nosuch;',
    ['AT&T ü … € ♦ ’ 😀 &nosuch;'],
  ],
  ['escaped entities only once', '&lt;b&gt;&amp;amp;&nbsp;&#8364;', ['<b>&amp;\u00a0€']],
])('parses %s', (_, html, lines) => {
  expect(parseHtml(html).map(shown)).toEqual(lines);
});

test('keeps text that only looks like a tag', () => {
  // The two paragraphs must not run together: a blank stands between "today" and "x".
  expect(plainText('<p>I feel <3 today</p><p>x&nbsp;&amp; y</p>')).toBe('I feel <3 today x & y');
});

// An address that begins with "//" gets "https:", and "&amp;" in it becomes "&". Other schemes are
// passed over, and the address of a link is not taken for a player.
test.each([
  [
    '<div><iframe width="1" src="https://player.example/1?a=1&amp;b=2" onload="x()"></iframe></div>',
    'https://player.example/1?a=1&b=2',
  ],
  ["<iframe src='//player.example/2'></iframe>", 'https://player.example/2'],
  ['<iframe src="javascript:alert(1)"></iframe><iframe src="http://player.example/3"></iframe>', undefined],
  ['<a href="https://other.example">x</a>', undefined],
])('finds the player in %s', (html, address) => {
  expect(findPlayerAddress(html)).toBe(address);
});

// An editor that holds nothing but blanks gives '', so it equals an empty entry. Of a pasted page
// the words remain: the heading becomes a bold paragraph, each table cell a paragraph of its own,
// and the link loses its address.
test.each<[string, string, string]>([
  ['nothing', '', ''],
  ['an emptied editor', '<p></p><ul><li>&nbsp;</li></ul>', ''],
  ['plain text', 'I feel <3 today', '<p>I feel &lt;3 today</p>'],
  [
    'HTML of the editor itself',
    '<p>a <strong><em>b</em></strong><br>c</p><p></p><ul><li>d</li></ul><ol><li>e</li><li><s>f</s></li></ol><p>g</p>',
    '<p>a <strong><em>b</em></strong><br>c</p><p></p><ul><li>d</li></ul><ol><li>e</li><li><s>f</s></li></ol><p>g</p>',
  ],
  [
    'a pasted web page',
    `<style>p{}</style><h1 class="x" onclick="run()">News</h1><div style="color:red">a <a href="javascript:run()">b</a></div>
     <table><tr><td>1</td><td>2</td></tr></table><img src="x" onerror="run()"><script>run()</script>`,
    '<p><strong>News</strong></p><p>a b</p><p>1</p><p>2</p>',
  ],
])('reduces to what the editor knows: %s', (_, html, clean) => {
  expect(cleanHtml(html)).toBe(clean);
  // Cleaning a second time must change nothing. Otherwise the "&lt;" made from "<3" would be
  // escaped again each time a text is cleaned.
  expect(cleanHtml(clean)).toBe(clean);
});

test('keeps the text when formats are removed and added again', () => {
  // Holds what a round trip could lose: a typed "&amp;", an empty line, two blanks in a row, and
  // tags meant as text.
  const lines = 'I feel <3 today &amp; "so"\n\nTwo  blanks\n<b>not bold</b>';
  expect(htmlToLines(linesToHtml(lines))).toBe(lines);
  // Formats turn into signs that can be typed. A break within an entry starts a new line without a
  // second bullet.
  expect(
    htmlToLines('<p>To <b>do</b>:</p><ul><li>rest<br>well</li></ul><ol><li>eat</li><li>walk</li></ol>'),
  ).toBe('To do:\n• rest\nwell\n1. eat\n2. walk');
  // Plain text is stored as it was typed. Text that looks like HTML is escaped.
  expect([lines, 'A <video call>', '<!-- one'].map(toStoredText)).toEqual([
    linesToHtml(lines),
    'A <video call>',
    '<p>&lt;!-- one</p>',
  ]);
  // Both ways of storing lead back to the typed text, whether it was escaped or left as it was,
  // blanks at the ends included.
  expect([lines, ' A  day '].map(toStoredText).map(toTypedText)).toEqual([lines, ' A  day ']);
  // HTML without any escaped text yields undefined here, not "A day".
  expect(toTypedText('<p>A day</p>')).toBeUndefined();
  // A "<" before a blank, a digit or a mail address does not make a text HTML, but a single
  // "<br/>" does.
  expect(['a < b <3 <c@d.ef>', '<p>a</p>', 'a<br/>b'].map(containsHtml)).toEqual([false, true, true]);
});
