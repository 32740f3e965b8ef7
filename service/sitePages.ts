/*
 * Builds the HTML pages that the app links to and registers the routes that serve them, along with
 * pictures, fonts and sounds. Page functions return strings and know nothing of replies; the
 * handlers in `addSitePages` choose the language, call them and turn undefined into a 404. The
 * language comes from the signed-in account, else from the request, and picks an entry in the text
 * tables. Stored words are escaped where they are put into paragraphs or headings, while the
 * tables' own words go in as they are. `pageInApp` and `htmlPage` differ in the last argument,
 * which marks pages shown inside the app.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import path from 'node:path';
import { profileImageData } from '@/domain/account/avatars';
import { phoneAddress } from '@/domain/basics/phoneAddress';
import { sameId } from '@/domain/basics/same';
import { caregiverName } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import type { Account } from './account';
import { accountTextsFor } from './accountTexts';
import { AppFiles } from './appFiles';
import { requireFormFields } from './fields';
import { escapeHtml, htmlPage } from './htmlPages';
import type { JournalService } from './journalService';
import { languageOf, type Language } from './languages';
import { readByteRange } from './byteRange';
import { looksSame } from './personNames';
import { readSession } from './sessionCookies';
import { translateStoreText } from './storeTexts';

/** Returns a page that the app shows below the same title. */
const pageInApp = (title: string, content: string, language?: string): string =>
  htmlPage(title, content, language, true);

/** Returns the page of a lesson, or undefined if there is none. `day` counts from 1. */
function lessonPage(
  service: JournalService,
  { plan, day }: Record<'plan' | 'day', string>,
  language: Language,
): string | undefined {
  // Lessons are gathered from the accounts of all users, so the link also works for a reader who
  // isn't signed in.
  const lessons = service.allAccounts().flatMap((account) => account.rows('lessons'));
  // The index applies to the plan's own lessons, after the filter: day "1" reads index 0. Day "0"
  // gives -1 and "abc" gives NaN, and both find undefined, which the route answers with 404.
  const lesson = lessons.filter(({ stack_id }) => sameId(stack_id, plan))[Number(day) - 1];
  if (!lesson) return undefined;
  // Translation comes first, since it needs the stored words as they are; escaping first would
  // change words that contain "&" or quotes.
  const translate = (words: string) => escapeHtml(translateStoreText(words, language));
  const text = (lesson.text as string[]).map((paragraph) => `<p>${translate(paragraph)}</p>`).join('');
  // The app opens the tracker that this link names.
  return pageInApp(
    translateStoreText(lesson.lesson_name, language),
    `${text}<a class="button" href="/${lesson.link}">${translate(lesson.linkText)}</a>`,
    htmlLanguageOf(language),
  );
}

/** Returns the language's code in HTML. */
const htmlLanguageOf = (language: Language): string => (language === 'gr' ? 'de' : 'en');

/** Returns the language of the signed-in user, or of the browser. */
function findReaderLanguage(service: JournalService, request: FastifyRequest): Language {
  // The account's setting wins over the browser's, so a signed-in reader gets the same language on
  // any device.
  const account = service.findSignedIn(readSession(request));
  if (account) return languageOf(account);
  // German is "gr" in `Language` but "de" in the request's texts, so it is mapped here and mapped
  // back by `htmlLanguageOf`. Any other browser language ends in English.
  return accountTextsFor(request).language === 'de' ? 'gr' : 'en';
}

/**
 * Both `privacy` texts must keep the placeholder {name}, which `personPage` fills in. `nobody`
 * serves as the title of the 404 page.
 */
const personTexts: Record<Language, Record<'noPlans' | 'privacy' | 'nobody', string>> = {
  en: {
    noPlans: 'No public care plans.',
    privacy: 'Nobody sees here what {name} logs.',
    nobody: 'There is nobody of this name',
  },
  gr: {
    noPlans: 'Keine öffentlichen Pläne.',
    privacy: 'Niemand sieht hier, was {name} einträgt.',
    nobody: 'Unter diesem Namen gibt es niemanden',
  },
};

/**
 * Returns the public page of a user: name, avatar and public care plans. Uploaded photos are only for
 * the care team. Returns undefined if nobody has this name, or several people do.
 */
export function personPage(
  service: JournalService,
  name: string,
  language: Language = 'en',
): string | undefined {
  // The comparison is `looksSame`, not equality, so two accounts can match one address. With two
  // matches the page is withheld, because it could show the wrong person.
  const named = service.allAccounts().filter(({ data }) => looksSame(data.person.name, name));
  if (named.length !== 1) return undefined;
  const { person } = named[0].data;
  const { noPlans, privacy } = personTexts[language];
  // Only a picture code listed in `profileImageData` gives an emoji. For anything else, such as an
  // uploaded photo, the place stays empty. Renaming `path` to `code` keeps it apart from the
  // imported module `path`.
  const emoji = profileImageData.find(({ path: code }) => sameId(code, person.img))?.image ?? '';
  // A plan without `is_public` counts as private. Only the name and description of a public plan
  // reach the page, so further fields must be added here on purpose.
  const plans = named[0]
    .rows('plans')
    .filter(({ is_public }) => is_public)
    .map((plan) => `<h2>${escapeHtml(plan.name)}</h2><p>${escapeHtml(plan.desc)}</p>`);
  // With no public plan the joined string is empty, and `||` puts the `noPlans` note there
  // instead. The name is inserted by a function because `replace` gives "$" a meaning in plain
  // strings: a person called "$&" would otherwise appear as "{name}".
  return htmlPage(
    person.name,
    `<p style="font-size: 4rem; line-height: 1; margin: 1rem 0">${emoji}</p>${plans.join('') || `<p>${noPlans}</p>`}
     <p>${privacy.replace('{name}', () => escapeHtml(person.name))}</p>`,
    htmlLanguageOf(language),
  );
}

/**
 * Apart from the title, these texts enter the HTML unescaped, so a "&" or "<" has to be written as
 * an entity. In `emergency`, any three digits in a row become a phone link.
 */
const doctorTexts: Record<Language, Record<'title' | 'emergency' | 'noDoctor' | 'preparation', string>> = {
  en: {
    title: 'Speak with a doctor',
    emergency:
      'In an emergency, call 112 in the EU, 999 in the UK, 911 in the US and Canada, or the local emergency number elsewhere.',
    noDoctor: 'Add your doctor to your care team, with a phone number, to call from here.',
    preparation:
      'Have ready what bothers you, since when, and which medications you take: your reports show all of it.',
  },
  gr: {
    title: 'Mit einem Arzt sprechen',
    emergency:
      'Ruf im Notfall in der EU 112 an, in Großbritannien 999, in den USA und Kanada 911, anderswo die örtliche Notrufnummer.',
    noDoctor:
      'Nimm deine Ärztin oder deinen Arzt mit Telefonnummer ins Betreuungsteam auf, um von hier aus anzurufen.',
    preparation:
      'Halt bereit, was dich plagt, seit wann, und welche Medikamente du nimmst: Das alles steht in deinen Berichten.',
  },
};

/**
 * Returns the page with links that call emergency numbers and the doctors in the user's care team, or a note
 * on how to add one.
 */
export function doctorPage(account: Account | undefined, language: Language): string {
  // The replacement below turns "999 in the UK" into a link to tel:999 followed by " in the UK".
  // Numbers therefore live only in the texts, and a translation can order them freely.
  const { title, emergency, noDoctor, preparation } = doctorTexts[language];
  // 112 isn't the ambulance in all of Europe: Belarus has 103, Serbia 194.
  const emergencyCalls = emergency.replace(/\d{3}/g, (number) => `<a href="tel:${number}">${number}</a>`);
  // Without an account the list is empty, which leads to the `noDoctor` note below. `flatMap`
  // drops a caregiver for whom the callback returns an empty array and keeps a returned string as
  // one link.
  const links = (account?.rows<CaregiverRecord>('caregivers') ?? []).flatMap((caregiver) => {
    // `||` rather than `??` lets an empty `ophone` fall back to `mphone` too.
    const phone = caregiver.ophone || caregiver.mphone;
    if (caregiver.type !== 'doctor' || !phone) return [];
    return `<a class="button" href="${phoneAddress(String(phone))}">📞 ${escapeHtml(caregiverName(caregiver))}</a>`;
  });
  // The emergency numbers stay first, whatever the care team holds. The note appears only if no
  // doctor has a number: two doctors of whom one has a number give one link and no note.
  const paragraphs = [emergencyCalls, ...(links.length > 0 ? links : [noDoctor]), preparation];
  const text = paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('');
  return pageInApp(title, text, htmlLanguageOf(language));
}

/**
 * `pageTexts` is a Record over these names, so a new one compiles only once it has a title and
 * text in both languages.
 */
type Page = 'pharmacy' | 'partners' | 'placeholder';

/** Pages that only have a title and a text. */
const pageTexts: Record<Language, Record<Page, readonly [title: string, text: string]>> = {
  en: {
    pharmacy: [
      'Order at your pharmacy',
      'Call your pharmacy, or send it your prescription. Have ready which medication runs out and how much of it is left: your care plan shows both.',
    ],
    partners: [
      'For pharmacies',
      'People who keep their journal here like to order refills where they already see what runs out. Write to us, and your pharmacy appears in their list.',
    ],
    placeholder: [
      'Another company’s page',
      'The published app opens it here. While you try the app out, there is nothing to see.',
    ],
  },
  gr: {
    pharmacy: [
      'Bei deiner Apotheke bestellen',
      'Ruf deine Apotheke an oder schick ihr dein Rezept. Halt bereit, welches Medikament ausgeht und wie viel du noch hast: Beides steht in deinem Plan.',
    ],
    partners: [
      'Für Apotheken',
      'Wer hier Tagebuch führt, bestellt Nachschub gern dort, wo zu sehen ist, was ausgeht. Schreiben Sie uns, dann steht Ihre Apotheke in der Liste.',
    ],
    placeholder: [
      'Seite eines anderen Unternehmens',
      'Die veröffentlichte App öffnet sie hier. Solange du die App ausprobierst, gibt es nichts zu sehen.',
    ],
  },
};

/**
 * `sent` tells users where their message went, so it has to change together with the `console.log`
 * in the POST route.
 */
const messageTexts: Record<Language, Record<'title' | 'question' | 'send' | 'sent', string>> = {
  en: {
    title: 'Write to us',
    question: 'What went wrong, or what could be better?',
    send: 'Send',
    sent: 'Thank you. Your message now stands in the terminal window in which this app runs.',
  },
  gr: {
    title: 'Schreib uns',
    question: 'Was ging schief, oder was könnte besser sein?',
    send: 'Senden',
    sent: 'Danke. Deine Nachricht steht jetzt im Terminalfenster, in dem diese App läuft.',
  },
};

/** Returns the page on which users write to the app's makers, or the one that thanks them. */
function messagePage(language: Language, isSent: boolean): string {
  // The form has no `action`, so the browser posts it to the address it was loaded from. That is
  // why the GET and POST routes share one address. The textarea's name must stay the field that
  // the POST route requires and reads.
  const { title, question, send, sent } = messageTexts[language];
  const form = `<form method="post"><label>${question}<textarea name="message" rows="6" required></textarea></label>
    <button>${send}</button></form>`;
  return pageInApp(title, isSent ? `<p role="status">${sent}</p>` : form, htmlLanguageOf(language));
}

/** Adds the website's pages, pictures and sounds that the app shows or links to. */
export function addSitePages(server: FastifyInstance, service: JournalService): void {
  // The folders are found relative to this module, not to the directory in which the process was
  // started.
  const pictures = new AppFiles(path.join(__dirname, 'pictures'));
  const sounds = new AppFiles(path.join(__dirname, 'sounds'));
  const fonts = new AppFiles(path.join(__dirname, '..', 'assets', 'fonts'));

  server.get<{ Params: { plan: string; day: string } }>('/guide/lesson/:plan/:day', (request, reply) => {
    const lesson = lessonPage(service, request.params, findReaderLanguage(service, request));
    return reply
      .code(lesson ? 200 : 404)
      .type('text/html')
      .send(lesson ?? htmlPage('There is no such lesson', ''));
  });
  server.get<{ Params: { name: string } }>('/users/:name', (request, reply) => {
    // The language is kept in a variable because the 404 page needs it as well.
    const language = findReaderLanguage(service, request);
    const person = personPage(service, request.params.name, language);
    return reply
      .code(person ? 200 : 404)
      .type('text/html')
      .send(person ?? htmlPage(personTexts[language].nobody, '', htmlLanguageOf(language)));
  });
  server.get<{ Params: { file: string } }>(
    '/assets/media/soundscapes/:file',
    async ({ params, headers }, reply) => {
      // For any extension but ".mp3", `&&` stops before the lookup and leaves false, which ends in
      // the same 404 as a missing sound. The comparison is case-sensitive, so ".MP3" is turned
      // down.
      const file = path.extname(params.file) === '.mp3' && (await sounds.find(params.file));
      if (!file) return reply.code(404).send({ error: 'No such sound' });
      // Players ask for parts of a sound when they seek. The result supplies the status, headers
      // and body together, so the three always describe the same bytes.
      const part = readByteRange(file.body, headers.range);
      // That is 365 days in seconds. Caches may keep a sound this long without asking again, so a
      // changed recording needs a new file name to reach everyone.
      const cacheHeaders = { 'cache-control': 'public, max-age=31536000' };
      // Later spreads win: where the part and the file name the same header, the part's value is
      // sent.
      return reply
        .code(part.code)
        .headers({ ...file.headers, ...cacheHeaders, ...part.headers })
        .send(part.body);
    },
  );
  // A reader who isn't signed in gets this page too, with the emergency numbers and the note
  // instead of doctors.
  server.get('/pages/visit-doc', (request, reply) => {
    const account = service.findSignedIn(readSession(request));
    return reply.type('text/html').send(doctorPage(account, findReaderLanguage(service, request)));
  });
  // The text is picked per request, not at registration, since the language depends on the reader.
  // `createPage` can be `htmlPage` or `pageInApp` because both take title, content and language in
  // this order.
  const addTextPage = (address: string, page: Page, createPage = htmlPage) =>
    server.get(address, (request, reply) => {
      const language = findReaderLanguage(service, request);
      const [title, text] = pageTexts[language][page];
      return reply.type('text/html').send(createPage(title, `<p>${text}</p>`, htmlLanguageOf(language)));
    });
  addTextPage('/pages/pharmacy', 'pharmacy', pageInApp);
  addTextPage('/pages/pharmacy-partners', 'partners');
  // Pages of other companies. A release has their addresses in its settings.
  for (const others of ['partner', 'follow']) addTextPage(`/pages/${others}/:name`, 'placeholder');
  // Passing false shows the empty form; the POST route below passes true and shows the thanks in
  // its place.
  server.get('/pages/form/problem', (request, reply) =>
    reply.type('text/html').send(messagePage(findReaderLanguage(service, request), false)),
  );
  server.post<{ Body: { message: string } }>(
    '/pages/form/problem',
    requireFormFields('message'),
    (request, reply) => {
      // `JSON.stringify` keeps a message on one line: a line break is printed as \n, so it can't
      // be mistaken for further log output.
      console.log('A message from the app:', JSON.stringify(request.body.message));
      return reply.type('text/html').send(messagePage(findReaderLanguage(service, request), true));
    },
  );
  // A name that `find` doesn't know gets a JSON error rather than a page, since these addresses
  // are loaded as files, not read by people.
  const addFolder = (address: string, files: AppFiles) =>
    server.get<{ Params: { file: string } }>(`${address}/:file`, async ({ params }, reply) => {
      const file = await files.find(params.file);
      return file
        ? reply.headers(file.headers).send(file.body)
        : reply.code(404).send({ error: 'No such file' });
    });
  // The three addresses read from one folder, so a file name gives the same picture under each of
  // them, and pictures of different kinds need different names.
  for (const kind of ['careplans', 'nutrition', 'supplement']) addFolder(`/assets/img/${kind}`, pictures);
  addFolder('/assets/fonts', fonts);
}
