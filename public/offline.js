// Keeps the app's own files in the browser, so that it opens without a connection. What the person writes is none of
// its business: that lives in the app's database.
const store = 'app-files';
const listOfFiles = '/files.json';
/** The languages that the app speaks: first this file's address names them, and the app says when it speaks others. */
const listOfLanguages = '/languages.json';
const firstLanguages = (new URL(self.location).searchParams.get('languages') ?? 'en').split(',');

async function spokenLanguages(cache) {
  const said = await cache.match(listOfLanguages);
  return said ? said.json() : firstLanguages;
}

/** Pages of the service beside the app, such as the one that a letter about a new password leads to. */
const isOtherPage = (url) =>
  /^\/(api|guide|new-password|pages|signed-in|stand-in|users)(\/|$)/.test(url.pathname);

const isAppFile = (url) => /^\/(_expo|assets\/(?!img\/user)|favicon|files\.json)/.test(url.pathname);

let keeping = Promise.resolve();
/** One at a time: else one that began with other languages would take away what the next has fetched. */
const keepFiles = () => (keeping = keeping.catch(() => undefined).then(keepPresentFiles));

/** Fetches what a new version brought and forgets what it no longer has. */
async function keepPresentFiles() {
  const answer = await fetch(listOfFiles, { cache: 'no-store' });
  if (!answer.ok) return;
  const { forAll, languages: ofLanguages } = await answer.json();
  const cache = await caches.open(store);
  const languages = await spokenLanguages(cache);
  const files = [...forAll, ...languages.flatMap((language) => ofLanguages[language] ?? [])];
  const kept = (await cache.keys()).map((request) => new URL(request.url).pathname);
  await cache.addAll(files.filter((file) => !kept.includes(file)));
  await cache.add(new Request('/', { cache: 'no-store' }));
  const needed = ['/', listOfLanguages, ...files];
  await Promise.all(kept.filter((file) => !needed.includes(file)).map((file) => cache.delete(file)));
}

async function speak(languages) {
  const cache = await caches.open(store);
  if (String(await spokenLanguages(cache)) === String(languages)) return;
  await cache.put(listOfLanguages, new Response(JSON.stringify(languages)));
  await keepFiles();
}

// Another version of this waits until the app is closed: a page that the former one was just fetching would never come.
self.addEventListener('install', (event) => event.waitUntil(keepFiles()));
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));
self.addEventListener('message', (event) =>
  event.waitUntil(speak(event.data.languages).catch(() => undefined)),
);

/** A connection that is slower than this, in milliseconds, is as good as none: the app opens from what is kept. */
const patience = 2_000;
const tooSlow = () => new Promise((_, reject) => setTimeout(reject, patience));

async function findKept(request) {
  const kept = await caches.match(request);
  if (!kept) throw new Error('It is not kept');
  return kept;
}

/** The line may be away, and a browser's store once gave no answer at all: the app opens with whichever comes. */
const firstOf = (...answers) => Promise.any(answers).catch(() => Response.error());

async function fetchPage(request) {
  const page = await fetch(request);
  if (page.status >= 500) throw new Error('The service is away');
  return page;
}

async function openApp(event) {
  const fetched = fetchPage(event.request);
  try {
    const page = await Promise.race([fetched, tooSlow()]);
    event.waitUntil(keepFiles().catch(() => undefined));
    return page;
  } catch {
    return firstOf(findKept('/'), fetched);
  }
}

async function openFile(request) {
  const kept = findKept(request);
  return Promise.race([kept, tooSlow()]).catch(() => firstOf(kept, fetch(request)));
}

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const url = new URL(request.url);
  if (request.method !== 'GET' || url.origin !== self.location.origin || isOtherPage(url)) return;
  // A page that is shown inside the app must not become another app: that would take the journal over.
  const isWindow = request.mode === 'navigate' && request.destination === 'document';
  if (isWindow) event.respondWith(openApp(event));
  else if (isAppFile(url)) event.respondWith(openFile(request));
});
