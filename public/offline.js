// Keeps the app's own files in the browser, so that it opens without a connection. What the person writes is none of
// its business: that lives in the app's database.
const store = 'app-files';
const listOfFiles = '/files.json';
/** The app names the languages that it speaks. With others it comes anew, as another version of this would. */
const languages = (new URL(self.location).searchParams.get('languages') ?? 'en').split(',');

const isAppFile = (url) => /^\/(_expo|assets\/(?!img\/user)|favicon|files\.json)/.test(url.pathname);

/** Fetches what a new version brought and forgets what it no longer has. */
async function keepFiles() {
  const answer = await fetch(listOfFiles, { cache: 'no-store' });
  if (!answer.ok) return;
  const { forAll, languages: ofLanguages } = await answer.json();
  const files = [...forAll, ...languages.flatMap((language) => ofLanguages[language] ?? [])];
  const cache = await caches.open(store);
  const kept = (await cache.keys()).map((request) => new URL(request.url).pathname);
  await cache.addAll(files.filter((file) => !kept.includes(file)));
  await cache.add(new Request('/', { cache: 'no-store' }));
  await Promise.all(
    kept.filter((file) => file !== '/' && !files.includes(file)).map((file) => cache.delete(file)),
  );
}

self.addEventListener('install', (event) => {
  self.skipWaiting();
  event.waitUntil(keepFiles());
});
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));

/** A connection that is slower than this, in milliseconds, is as good as none: the app opens from what is kept. */
const patience = 2_000;

async function fetchPage(request) {
  const page = await fetch(request);
  if (page.status >= 500) throw new Error('The service is away');
  return page;
}

async function openApp(event) {
  const fetched = fetchPage(event.request);
  const tooSlow = new Promise((_, reject) => setTimeout(reject, patience));
  try {
    const page = await Promise.race([fetched, tooSlow]);
    event.waitUntil(keepFiles().catch(() => undefined));
    return page;
  } catch {
    return (await caches.match('/')) ?? fetched.catch(() => Response.error());
  }
}

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const url = new URL(request.url);
  if (request.method !== 'GET' || url.origin !== self.location.origin) return;
  // A page that is shown inside the app must not become another app: that would take the journal over.
  const isWindow = request.mode === 'navigate' && request.destination === 'document';
  if (isWindow) event.respondWith(openApp(event));
  else if (isAppFile(url)) event.respondWith(caches.match(request).then((kept) => kept ?? fetch(request)));
});
