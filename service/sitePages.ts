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
  const lessons = service.allAccounts().flatMap((account) => account.rows('lessons'));
  const lesson = lessons.filter(({ stack_id }) => sameId(stack_id, plan))[Number(day) - 1];
  if (!lesson) return undefined;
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
  const account = service.findSignedIn(readSession(request));
  if (account) return languageOf(account);
  return accountTextsFor(request).language === 'de' ? 'gr' : 'en';
}

/**
 * Returns the public page of a user: name, avatar and public care plans. Uploaded photos are only for
 * the care team. Returns undefined if nobody has this name, or several people do.
 */
export function personPage(service: JournalService, name: string): string | undefined {
  const named = service.allAccounts().filter(({ data }) => looksSame(data.person.name, name));
  if (named.length !== 1) return undefined;
  const { person } = named[0].data;
  const emoji = profileImageData.find(({ path: code }) => sameId(code, person.img))?.image ?? '';
  const plans = named[0]
    .rows('plans')
    .filter(({ is_public }) => is_public)
    .map((plan) => `<h2>${escapeHtml(plan.name)}</h2><p>${escapeHtml(plan.desc)}</p>`);
  return htmlPage(
    person.name,
    `<p style="font-size: 4rem; line-height: 1; margin: 1rem 0">${emoji}</p>${plans.join('') || '<p>No public care plans.</p>'}
     <p>Nobody sees here what ${escapeHtml(person.name)} logs.</p>`,
  );
}

const doctorTexts: Record<Language, Record<'title' | 'emergency' | 'noDoctor' | 'preparation', string>> = {
  en: {
    title: 'Speak with a doctor',
    emergency: 'In an emergency, call your local emergency number.',
    noDoctor: 'Add your doctor to your care team, with a phone number, to call from here.',
    preparation:
      'Have ready what bothers you, since when, and which medications you take: your reports show all of it.',
  },
  gr: {
    title: 'Mit einem Arzt sprechen',
    emergency: 'Ruf im Notfall die örtliche Notrufnummer an.',
    noDoctor:
      'Nimm deine Ärztin oder deinen Arzt mit Telefonnummer ins Betreuungsteam auf, um von hier aus anzurufen.',
    preparation:
      'Halt bereit, was dich plagt, seit wann, und welche Medikamente du nimmst: Das alles steht in deinen Berichten.',
  },
};

/** Returns the page with links that call the doctors in the user's care team, or a note on how to add one. */
export function doctorPage(account: Account | undefined, language: Language): string {
  const { title, emergency, noDoctor, preparation } = doctorTexts[language];
  const links = (account?.rows<CaregiverRecord>('caregivers') ?? []).flatMap((caregiver) => {
    const phone = caregiver.ophone || caregiver.mphone;
    if (caregiver.type !== 'doctor' || !phone) return [];
    return `<a class="button" href="${phoneAddress(String(phone))}">📞 ${escapeHtml(caregiverName(caregiver))}</a>`;
  });
  const paragraphs = [emergency, ...(links.length > 0 ? links : [noDoctor]), preparation];
  const text = paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('');
  return pageInApp(title, text, htmlLanguageOf(language));
}

const pharmacyPage = pageInApp(
  'Order at your pharmacy',
  `<p>Call your pharmacy, or send it your prescription. Have ready which medication runs out and how much of it is
   left: your care plan shows both.</p>`,
);

const partnerPage = htmlPage(
  'For pharmacies',
  `<p>People who keep their journal here like to order refills where they already see what runs out. Write to us, and
   your pharmacy appears in their list.</p>`,
);

/** A placeholder for pages of other companies. A release has their addresses in its settings. */
const placeholderPage = htmlPage(
  'Another company’s page',
  '<p>The published app opens it here. While you try the app out, there is nothing to see.</p>',
);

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
  const { title, question, send, sent } = messageTexts[language];
  const form = `<form method="post"><label>${question}<textarea name="message" rows="6" required></textarea></label>
    <button>${send}</button></form>`;
  return pageInApp(title, isSent ? `<p role="status">${sent}</p>` : form, htmlLanguageOf(language));
}

/** Adds the website's pages, pictures and sounds that the app shows or links to. */
export function addSitePages(server: FastifyInstance, service: JournalService): void {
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
  server.get<{ Params: { name: string } }>('/users/:name', ({ params }, reply) => {
    const person = personPage(service, params.name);
    return reply
      .code(person ? 200 : 404)
      .type('text/html')
      .send(person ?? htmlPage('There is nobody of this name', ''));
  });
  server.get<{ Params: { file: string } }>(
    '/assets/media/soundscapes/:file',
    async ({ params, headers }, reply) => {
      const file = path.extname(params.file) === '.mp3' && (await sounds.find(params.file));
      if (!file) return reply.code(404).send({ error: 'No such sound' });
      const part = readByteRange(file.body, headers.range);
      const cacheHeaders = { 'cache-control': 'public, max-age=31536000' };
      return reply
        .code(part.code)
        .headers({ ...file.headers, ...cacheHeaders, ...part.headers })
        .send(part.body);
    },
  );
  server.get('/pages/visit-doc', (request, reply) => {
    const account = service.findSignedIn(readSession(request));
    return reply.type('text/html').send(doctorPage(account, findReaderLanguage(service, request)));
  });
  server.get('/pages/pharmacy', (_, reply) => reply.type('text/html').send(pharmacyPage));
  server.get('/pages/pharmacy-partners', (_, reply) => reply.type('text/html').send(partnerPage));
  server.get('/pages/form/problem', (request, reply) =>
    reply.type('text/html').send(messagePage(findReaderLanguage(service, request), false)),
  );
  server.post<{ Body: { message: string } }>(
    '/pages/form/problem',
    requireFormFields('message'),
    (request, reply) => {
      console.log('A message from the app:', JSON.stringify(request.body.message));
      return reply.type('text/html').send(messagePage(findReaderLanguage(service, request), true));
    },
  );
  for (const others of ['partner', 'follow']) {
    server.get(`/pages/${others}/:name`, (_, reply) => reply.type('text/html').send(placeholderPage));
  }
  const addFolder = (address: string, files: AppFiles) =>
    server.get<{ Params: { file: string } }>(`${address}/:file`, async ({ params }, reply) => {
      const file = await files.find(params.file);
      return file
        ? reply.headers(file.headers).send(file.body)
        : reply.code(404).send({ error: 'No such file' });
    });
  for (const kind of ['careplans', 'nutrition', 'supplement']) addFolder(`/assets/img/${kind}`, pictures);
  addFolder('/assets/fonts', fonts);
}
