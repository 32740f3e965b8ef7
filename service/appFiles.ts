import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.wasm': 'application/wasm',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
};
const packed = ['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf', '.wasm', '.txt', '.webmanifest'];

/** The build writes a hash of the content into these names, so what they hold never changes. */
const hasHash = /[.-][0-9a-f]{20,}\./;

/** Other places that this build of the app asks: its settings name them, and the service starts with the same ones. */
const outsideAddresses = (): string[] => {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const addresses = settings.flatMap(([, value]) =>
    /^https?:/.test(value ?? '') ? new URL(value!).origin : [],
  );
  if (process.env.EXPO_PUBLIC_FACEBOOK_APP_ID) addresses.push('https://graph.facebook.com');
  return [...new Set(addresses)];
};

/** What the app's page may load and run: nothing but its own, whatever text got into it. */
function policyOf(page: string): string {
  const scripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
  );
  return [
    "default-src 'self'",
    ["script-src 'self'", ...scripts].join(' '),
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob: https:",
    // Pictures of charts carry their fonts along.
    "font-src 'self' data:",
    "media-src 'self' data: blob:",
    ["connect-src 'self'", ...outsideAddresses()].join(' '),
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'self'",
    "frame-ancestors 'self'",
  ].join('; ');
}

interface AppFile {
  headers: Record<string, string>;
  body: Buffer;
}

/**
 * The built app. The build has packed its code as small as can be; other files are packed here. What never changes is
 * read once and kept in memory, the page itself is read again each time.
 */
export class AppFiles {
  private readonly lasting = new Map<string, AppFile>();

  constructor(private readonly folder: string) {}

  /** The file at an address, or the app's page for the address of a screen. */
  async find(address: string, packings: string[] = []): Promise<AppFile | undefined> {
    const file = path.join(this.folder, path.normalize(`/${address}`));
    const isFile = path.extname(file) !== '';
    return this.read(isFile ? file : path.join(this.folder, 'index.html'), packings);
  }

  private async read(file: string, packings: string[]): Promise<AppFile | undefined> {
    const name = [file, ...['br', 'gzip'].filter((packing) => packings.includes(packing))].join(' ');
    const known = this.lasting.get(name);
    if (known) return known;
    const found = await readPacked(file, packings).catch(() => undefined);
    if (found && hasHash.test(path.basename(file))) this.lasting.set(name, found);
    return found;
  }
}

async function readPacked(file: string, packings: string[]): Promise<AppFile> {
  const ending = path.extname(file).toLowerCase();
  const headers: Record<string, string> = {
    'content-type': types[ending] ?? 'application/octet-stream',
    'cache-control': hasHash.test(path.basename(file)) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  };
  const smallest = packings.includes('br') && (await readFile(`${file}.br`).catch(() => undefined));
  if (smallest) return { headers: { ...headers, 'content-encoding': 'br' }, body: smallest };
  const body = await readFile(file);
  if (ending === '.html') headers['content-security-policy'] = policyOf(body.toString());
  if (!packings.includes('gzip') || !packed.includes(ending)) return { headers, body };
  return { headers: { ...headers, 'content-encoding': 'gzip' }, body: await promisify(gzip)(body) };
}
