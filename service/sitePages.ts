import type { FastifyInstance, FastifyRequest } from 'fastify';
import path from 'node:path';
import { profileImageData } from '@/domain/account/avatars';
import { sameId } from '@/domain/basics/same';
import { accountTexts } from './accountTexts';
import { AppFiles } from './appFiles';
import { escaped, page } from './htmlPages';
import type { JournalService } from './journalService';
import { languageOf, type Language } from './languages';
import { partOfFile } from './partOfFile';
import { looksLike } from './personNames';
import { sessionIn } from './sessionCookies';
import { storeText } from './storeTexts';

/** A lesson by its plan and its day, counted from 1. */
function lessonPage(
  service: JournalService,
  { plan, day }: Record<'plan' | 'day', string>,
  language: Language,
): string | undefined {
  const lessons = service.accounts().flatMap((account) => account.rows('lessons'));
  const lesson = lessons.filter(({ stack_id }) => sameId(stack_id, plan))[Number(day) - 1];
  if (!lesson) return undefined;
  const say = (words: string) => escaped(storeText(words, language));
  const text = (lesson.text as string[]).map((paragraph) => `<p>${say(paragraph)}</p>`).join('');
  // The app opens the tracker that the link names.
  return page(
    storeText(lesson.lesson_name, language),
    `${text}<a class="button" href="/${lesson.link}">${say(lesson.linkText)}</a>`,
    language === 'gr' ? 'de' : 'en',
  );
}

/** That of the account; of the browser while nobody is signed in. */
function readerLanguage(service: JournalService, request: FastifyRequest): Language {
  const account = service.accountIn(sessionIn(request));
  if (account) return languageOf(account);
  return accountTexts(request).language === 'de' ? 'gr' : 'en';
}

/**
 * What anybody may know of a person: their name, the picture of ours that they have chosen, and the care plans that they
 * have made public. A photo is for their care team.
 */
export function personPage(service: JournalService, name: string): string | undefined {
  const named = service.accounts().filter(({ data }) => looksLike(data.person.name, name));
  // Earlier, several could get the same name: it says nothing about any of them.
  if (named.length !== 1) return undefined;
  const { person } = named[0].data;
  const emoji = profileImageData.find(({ path: code }) => sameId(code, person.img))?.image ?? '';
  const plans = named[0]
    .rows('plans')
    .filter(({ is_public }) => is_public)
    .map((plan) => `<h2>${escaped(plan.name)}</h2><p>${escaped(plan.desc)}</p>`);
  return page(person.name, `<p style="font-size: 4rem">${emoji}</p>${plans.join('')}`);
}

const doctorPage = page(
  'Speak with a doctor',
  `<p>In an emergency call 112, or your local emergency number.</p>
   <p>For everything else, call your doctor's office. Have ready what bothers you, since when, and which
   medications you take: your reports show all of it.</p>`,
);

const pharmacyPage = page(
  'Order at your pharmacy',
  `<p>Call your pharmacy, or send it your prescription. Have ready which medication runs out and how much of it is
   left: your care plan shows both.</p>`,
);

const partnerPage = page(
  'For pharmacies',
  `<p>People who keep their journal here like to order refills where they already see what runs out. Write to us, and
   your pharmacy appears in their list.</p>`,
);

/** They stand in for pages of others, whose addresses a release has among its settings. */
const otherPage = page(
  'A page of somebody else',
  '<p>In a release, the app leads to their own page from here.</p>',
);

/** The pages and pictures of the site that the app shows or links to. */
export function addSitePages(server: FastifyInstance, service: JournalService): void {
  const pictures = new AppFiles(path.join(__dirname, 'pictures'));
  const sounds = new AppFiles(path.join(__dirname, 'sounds'));

  server.get<{ Params: { plan: string; day: string } }>('/guide/lesson/:plan/:day', (request, reply) => {
    const lesson = lessonPage(service, request.params, readerLanguage(service, request));
    return reply
      .code(lesson ? 200 : 404)
      .type('text/html')
      .send(lesson ?? page('There is no such lesson', ''));
  });
  server.get<{ Params: { name: string } }>('/users/:name', ({ params }, reply) => {
    const person = personPage(service, params.name);
    return reply
      .code(person ? 200 : 404)
      .type('text/html')
      .send(person ?? page('There is nobody of this name', ''));
  });
  server.get<{ Params: { file: string } }>(
    '/assets/media/soundscapes/:file',
    async ({ params, headers }, reply) => {
      const file = path.extname(params.file) === '.mp3' && (await sounds.find(params.file));
      if (!file) return reply.code(404).send({ error: 'No such sound' });
      const part = partOfFile(file.body, headers.range);
      const lasting = { 'cache-control': 'public, max-age=31536000' };
      return reply
        .code(part.code)
        .headers({ ...file.headers, ...lasting, ...part.headers })
        .send(part.body);
    },
  );
  server.get('/pages/visit-doc', (_, reply) => reply.type('text/html').send(doctorPage));
  server.get('/pages/pharmacy', (_, reply) => reply.type('text/html').send(pharmacyPage));
  server.get('/pages/pharmacy-partners', (_, reply) => reply.type('text/html').send(partnerPage));
  for (const others of ['partner', 'follow', 'form']) {
    server.get(`/pages/${others}/:name`, (_, reply) => reply.type('text/html').send(otherPage));
  }
  for (const kind of ['careplans', 'nutrition', 'supplement']) {
    server.get<{ Params: { file: string } }>(`/assets/img/${kind}/:file`, async ({ params }, reply) => {
      const file = await pictures.find(params.file);
      return file
        ? reply.headers(file.headers).send(file.body)
        : reply.code(404).send({ error: 'No such picture' });
    });
  }
}
