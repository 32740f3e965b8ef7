interface RangeAnswer {
  code: 200 | 206 | 416;
  headers: Record<string, string>;
  body?: Buffer;
}

/**
 * Returns the answer with the part of a file that a `Range` header asks for, or all of it without a
 * valid one. A range beyond the file's end gets the status 416. The iPhone's audio player only accepts
 * sounds that are served in parts.
 */
export function readByteRange(file: Buffer, range = ''): RangeAnswer {
  const headers = { 'accept-ranges': 'bytes' };
  const [isRange, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (!isRange || (!first && !last)) return { code: 200, headers, body: file };
  // "bytes=-500" asks for the last 500 bytes.
  const start = first ? Number(first) : Math.max(0, file.length - Number(last));
  const end = first && last ? Math.min(Number(last), file.length - 1) : file.length - 1;
  if (start > end) return { code: 416, headers: { ...headers, 'content-range': `bytes */${file.length}` } };
  return {
    code: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
    body: file.subarray(start, end + 1),
  };
}
