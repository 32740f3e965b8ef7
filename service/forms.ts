/** The fields of an HTML form, as text. A field that comes several times is a list. */
function collect(fields: Iterable<[string, string]>): Record<string, string | string[]> {
  const form = new Map<string, string | string[]>();
  for (const [name, value] of fields) {
    const known = form.get(name);
    // It grows in place: whoever isn't signed in may send a field thousands of times.
    if (Array.isArray(known)) known.push(value);
    else form.set(name, known === undefined ? value : [known, value]);
  }
  return Object.fromEntries(form);
}

export const urlencodedForm = (body: string) => collect(new URLSearchParams(body));

/** The fields of a multipart body. Files come as their text. */
export function multipartForm(body: Buffer, contentType: string) {
  const boundary = /boundary=(?:"([^"]+)"|([^;\s]+))/i.exec(contentType);
  if (!boundary) throw new Error('The form has no boundary');
  // Read byte for byte, so that a boundary is found whatever stands around it.
  const text = `\r\n${body.toString('latin1')}`;
  const parts = text.split(`\r\n--${boundary[1] ?? boundary[2]}`).slice(1, -1);
  return collect(
    parts.flatMap((part): [string, string][] => {
      const end = part.indexOf('\r\n\r\n');
      const name = /;\s*name="([^"]*)"/i.exec(part.slice(0, end))?.[1];
      if (end < 0 || name === undefined) return [];
      const utf8 = (bytes: string) => Buffer.from(bytes, 'latin1').toString('utf8');
      return [[utf8(name), utf8(part.slice(end + 4))]];
    }),
  );
}
