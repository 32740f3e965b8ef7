/** Collects the fields of an HTML form. A field that occurs several times becomes a list. */
function collectFields(fields: Iterable<[string, string]>): Record<string, string | string[]> {
  const form = new Map<string, string | string[]>();
  for (const [name, value] of fields) {
    const known = form.get(name);
    // Append in place: copying the list each time would be slow if somebody sends a field thousands of times.
    if (Array.isArray(known)) known.push(value);
    else form.set(name, known === undefined ? value : [known, value]);
  }
  return Object.fromEntries(form);
}

export const parseUrlencodedForm = (body: string) => collectFields(new URLSearchParams(body));

/** Reads the fields of a multipart body. Files become text. */
export function parseMultipartForm(body: Buffer, contentType: string) {
  const boundary = /boundary=(?:"([^"]+)"|([^;\s]+))/i.exec(contentType);
  if (!boundary) throw new Error('The form has no boundary');
  // latin1 keeps each byte as one character, so the boundary is found in binary content, too.
  const text = `\r\n${body.toString('latin1')}`;
  const parts = text.split(`\r\n--${boundary[1] ?? boundary[2]}`).slice(1, -1);
  return collectFields(
    parts.flatMap((part): [string, string][] => {
      const end = part.indexOf('\r\n\r\n');
      const name = /;\s*name="([^"]*)"/i.exec(part.slice(0, end))?.[1];
      if (end < 0 || name === undefined) return [];
      const utf8 = (bytes: string) => Buffer.from(bytes, 'latin1').toString('utf8');
      return [[utf8(name), utf8(part.slice(end + 4))]];
    }),
  );
}
