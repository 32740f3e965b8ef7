import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const contentTypes: Record<string, string> = {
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
const compressible = [
  '.html',
  '.js',
  '.css',
  '.json',
  '.map',
  '.svg',
  '.ttf',
  '.wasm',
  '.txt',
  '.webmanifest',
];

/** The build puts a hash of the content into these file names, so browsers may cache the files forever. */
const hashInName = /[.-][0-9a-f]{20,}\./;

/**
 * Returns the origins outside of this service that the built app sends requests to. The app's build settings
 * name them, and the service is started with the same settings.
 */
const findExternalOrigins = (): string[] => {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const addresses = settings.flatMap(([, value]) =>
    /^https?:/.test(value ?? '') ? new URL(value!).origin : [],
  );
  if (process.env.EXPO_PUBLIC_FACEBOOK_APP_ID) addresses.push('https://graph.facebook.com');
  return [...new Set(addresses)];
};

/**
 * Returns the Content-Security-Policy of the app's page. It allows only the page's own scripts, so that text
 * from users can't run as code.
 */
function createSecurityPolicy(page: string): string {
  const scripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
  );
  return [
    "default-src 'self'",
    ["script-src 'self'", ...scripts].join(' '),
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob: https:",
    // Charts saved as pictures embed their fonts.
    "font-src 'self' data:",
    "media-src 'self' data: blob:",
    ["connect-src 'self'", ...findExternalOrigins()].join(' '),
    // Pages that the app shows in a frame link to phone numbers, such as that of the ambulance.
    "frame-src 'self' tel:",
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
 * Serves the files of the built app. The build has already compressed its code with Brotli, other files are
 * compressed here. Files that never change stay in memory, and the page itself is read each time.
 */
export class AppFiles {
  private readonly immutableFiles = new Map<string, AppFile>();

  constructor(private readonly folder: string) {}

  /**
   * Returns the file at a path, or undefined if it is missing. Paths of screens, which have no file
   * extension, get the app's page.
   */
  async find(urlPath: string, acceptedEncodings: string[] = []): Promise<AppFile | undefined> {
    const file = path.join(this.folder, path.normalize(`/${urlPath}`));
    const isFile = path.extname(file) !== '';
    return this.read(isFile ? file : path.join(this.folder, 'index.html'), acceptedEncodings);
  }

  /** Reads a file, and keeps it in memory if it never changes. Returns undefined if it is missing. */
  private async read(file: string, acceptedEncodings: string[]): Promise<AppFile | undefined> {
    const name = [file, ...['br', 'gzip'].filter((encoding) => acceptedEncodings.includes(encoding))].join(
      ' ',
    );
    const known = this.immutableFiles.get(name);
    if (known) return known;
    const found = await readCompressed(file, acceptedEncodings).catch(() => undefined);
    if (found && hashInName.test(path.basename(file))) this.immutableFiles.set(name, found);
    return found;
  }
}

/**
 * Reads a file and creates its headers. Uses Brotli if the build has made such a file, or else gzip, as
 * far as the client accepts them. Throws if the file is missing.
 */
async function readCompressed(file: string, acceptedEncodings: string[]): Promise<AppFile> {
  const extension = path.extname(file).toLowerCase();
  const headers: Record<string, string> = {
    'content-type': contentTypes[extension] ?? 'application/octet-stream',
    'cache-control': hashInName.test(path.basename(file))
      ? 'public, max-age=31536000, immutable'
      : 'no-cache',
    vary: 'accept-encoding',
  };
  const precompressed =
    acceptedEncodings.includes('br') && (await readFile(`${file}.br`).catch(() => undefined));
  if (precompressed) return { headers: { ...headers, 'content-encoding': 'br' }, body: precompressed };
  const body = await readFile(file);
  if (extension === '.html') headers['content-security-policy'] = createSecurityPolicy(body.toString());
  if (!acceptedEncodings.includes('gzip') || !compressible.includes(extension)) return { headers, body };
  return { headers: { ...headers, 'content-encoding': 'gzip' }, body: await promisify(gzip)(body) };
}
