const shifts = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const sines = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** Pads the text to whole blocks of 16 words, with its length in bits at the end. */
function wordsOf(text: string): Uint32Array {
  const bytes = [...encodeURIComponent(text).matchAll(/%(..)|./g)].map(([sign, hex]) =>
    hex ? parseInt(hex, 16) : sign.charCodeAt(0),
  );
  const words = new Uint32Array(16 * (Math.floor((bytes.length + 8) / 64) + 1));
  [...bytes, 0x80].forEach((byte, place) => (words[place >> 2] |= byte << (8 * (place % 4))));
  words[words.length - 2] = bytes.length * 8;
  return words;
}

/** Returns the mixed value of one step, and the index of the word that the step uses. */
function mix(step: number, b: number, c: number, d: number): [mixed: number, word: number] {
  if (step < 16) return [(b & c) | (~b & d), step];
  if (step < 32) return [(d & b) | (~d & c), (5 * step + 1) % 16];
  if (step < 48) return [b ^ c ^ d, (3 * step + 5) % 16];
  return [c ^ (b | ~d), (7 * step) % 16];
}

/** Returns the MD5 digest in hex. It is used for file names, not for security. */
export function md5(text: string): string {
  const words = wordsOf(text);
  const digest = new Uint32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
  for (let block = 0; block < words.length; block += 16) {
    let [a, b, c, d] = digest;
    for (let step = 0; step < 64; step++) {
      const [mixed, word] = mix(step, b, c, d);
      const sum = (a + mixed + sines[step] + words[block + word]) | 0;
      const shift = shifts[4 * (step >> 4) + (step % 4)];
      [a, d, c, b] = [d, c, b, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0];
    }
    [a, b, c, d].forEach((part, place) => (digest[place] += part));
  }
  return [...new Uint8Array(digest.buffer)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}
