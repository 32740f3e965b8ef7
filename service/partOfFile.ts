interface Part {
  code: 200 | 206 | 416;
  headers: Record<string, string>;
  body?: Buffer;
}

/** What the header `range` asks of a file. An iPhone's player takes a sound in parts or not at all. */
export function partOfFile(file: Buffer, range = ''): Part {
  const headers = { 'accept-ranges': 'bytes' };
  const [asked, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (!asked || (!first && !last)) return { code: 200, headers, body: file };
  // Without a beginning, it asks for so many bytes from the end.
  const start = first ? Number(first) : Math.max(0, file.length - Number(last));
  const end = first && last ? Math.min(Number(last), file.length - 1) : file.length - 1;
  if (start > end) return { code: 416, headers: { ...headers, 'content-range': `bytes */${file.length}` } };
  return {
    code: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
    body: file.subarray(start, end + 1),
  };
}
