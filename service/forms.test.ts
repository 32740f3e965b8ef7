/** @jest-environment node */
import { parseMultipartForm, parseUrlencodedForm } from './forms';

test('reads form fields with any content', () => {
  // Builds one part with its delimiter. The caller adds the closing delimiter after the last part.
  const field = (name: string, value: string) =>
    `--x-1\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n`;
  // The note contains a line break and the boundary in mid-line, which must not end the part. The
  // umlaut needs correct decoding.
  const body =
    field('note', 'zwei\r\nZeilen für --x-1') +
    field('id', '7') +
    field('id', '8') +
    field('empty', '') +
    '--x-1--\r\n';
  const fields = { note: 'zwei\r\nZeilen für --x-1', id: ['7', '8'], empty: '' };
  expect(parseMultipartForm(Buffer.from(body), 'multipart/form-data; boundary=x-1')).toEqual(fields);
  expect(parseUrlencodedForm('note=a+b%26c&id=7&id=8')).toEqual({ note: 'a b&c', id: ['7', '8'] });
});

test('reads a field that is repeated thousands of times quickly', () => {
  // Copying the growing list at each repetition would move about 200 million entries in total.
  const began = performance.now();
  expect(parseUrlencodedForm('a&'.repeat(20_000)).a).toHaveLength(20_000);
  expect(performance.now() - began).toBeLessThan(1_000);
});
