import { AsyncLocalStorage } from 'node:async_hooks';
import fastify, {
  type FastifyError,
  type FastifyInstance,
  type FastifyReply,
  type FastifyRequest,
} from 'fastify';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { AccountData } from './account';
import { AccountFiles } from './accountFiles';
import { addAccountPages } from './accountPages';
import { AppFiles } from './appFiles';
import { addDemoAccounts } from './demo';
import { addFitbit } from './fitbit';
import { addHealthData } from './healthData';
import { addFoodLabels } from './foodLabels';
import { addPeoplePictures } from './peoplePictures';
import { addPhotoTexts } from './photoTexts';
import { multipartForm, urlencodedForm } from './forms';
import { JournalService } from './journalService';
import { checkPassword, hashPassword } from './passwords';
import { sessionIn, setSession } from './sessionCookies';
import { addSitePages } from './sitePages';
import { addStandInProvider } from './standInProvider';
import { addWeather } from './weather';

const port = Number(process.env.PORT || 8080);
const dataFolder = process.env.DATA_DIR || '.data';
const appFolder = process.env.STATIC_DIR || 'dist';
/** Where the app comes from while it is developed with live reload: another port than this one. */
const appOrigin = process.env.APP_ORIGIN;
const mayMisbehave = process.env.SERVICE_FAULTS === '1';
/** For how long the demo account has kept its journal. */
const demoDays = Number(process.env.DEMO_DAYS || 365);
const bodyLimit = 32 * 1024 * 1024;
/** In lists and records inside each other: the app sends six. What is nested deeper can't be written down again. */
const deepestBody = 30;

// ---------------------------------------------------------------- what comes in

const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((one) => isDeeperThan(levels - 1, one)));

/** Reads forms of both kinds, and everything else as JSON. */
function readBodies(server: FastifyInstance): void {
  type Done = (error: Error | null, body?: unknown) => void;
  const read = (parse: () => unknown, done: Done) => {
    try {
      const body = parse();
      if (isDeeperThan(deepestBody, body)) throw new Error('The body is nested too deep');
      done(null, body);
    } catch (error) {
      done(Object.assign(error as Error, { statusCode: 400 }));
    }
  };
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
    read(() => urlencodedForm(String(body)), done),
  );
  server.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, ({ headers }, body, done) =>
    read(() => multipartForm(body as Buffer, headers['content-type'] ?? ''), done),
  );
  server.addContentTypeParser('*', { parseAs: 'string' }, (_, body, done) =>
    read(() => (body ? JSON.parse(String(body)) : undefined), done),
  );
}

/** What went wrong inside is for us to read, not for whoever has asked. */
function hideFaults(server: FastifyInstance): void {
  server.setErrorHandler((error: FastifyError, _, reply) => {
    const { statusCode = 500, message } = error;
    // They were meant for another answer.
    reply.removeHeader('content-encoding').removeHeader('set-cookie');
    if (statusCode < 500) return reply.code(statusCode).send({ error: message });
    console.error(error);
    return reply.code(statusCode).send({ error: 'Something went wrong here. Please try again.' });
  });
}

/** Lets the app in while it comes from another port, and no other site. */
function guardRequests(server: FastifyInstance): void {
  // The app shows pages of ours inside itself. On another site, they would take touches that were meant for it.
  const framedBy = ["frame-ancestors 'self'", appOrigin].filter(Boolean).join(' ');
  server.addHook('onRequest', async (_, reply) => {
    reply.headers({ 'x-content-type-options': 'nosniff', 'content-security-policy': framedBy });
  });
  if (appOrigin) {
    server.addHook('onRequest', async ({ method }, reply) => {
      reply.headers({
        'access-control-allow-origin': appOrigin,
        'access-control-allow-credentials': 'true',
        'access-control-allow-headers': 'content-type, idempotency-key, changed-fields',
      });
      if (method === 'OPTIONS') return reply.code(204).send();
    });
  }
  // An address says each thing once: nobody expects a list.
  server.addHook('preValidation', async ({ query }, reply) => {
    const isTwice = Object.values(query as object).some((value) => typeof value !== 'string');
    if (isTwice) return reply.code(400).send({ error: 'Say each thing once' });
  });
  // Another site's form could sign the person in as somebody else, who would get all that their phone sends.
  server.addHook('onRequest', async ({ method, headers }, reply) => {
    const isFromElsewhere = headers['sec-fetch-site'] === 'cross-site';
    if (method === 'POST' && isFromElsewhere) return reply.code(403).send({ error: 'Not from another site' });
  });
}

const headerOf = ({ headers }: FastifyRequest, name: string): string | undefined =>
  headers[name] === undefined ? undefined : String(headers[name]);

/** A smaller answer than this comes in one piece anyway, in bytes. */
const worthPacking = 1_400;

/** How the other side can unpack an answer. */
const packingsOf = ({ headers }: FastifyRequest): string[] =>
  String(headers['accept-encoding']).split(/[\s,;]+/);

/** A journal of years shrinks to a fifteenth. */
async function sendSmall(request: FastifyRequest, reply: FastifyReply, body: unknown): Promise<FastifyReply> {
  const text = Buffer.from(JSON.stringify(body) ?? '');
  reply.type('application/json; charset=utf-8').header('vary', 'accept-encoding');
  if (text.length < worthPacking || !packingsOf(request).includes('gzip')) return reply.send(text);
  return reply.header('content-encoding', 'gzip').send(await promisify(gzip)(text));
}

/** Nobody hears of anything that a crash could still take back. `concerned`: whom the request in hand is about. */
function answerWhenWritten(server: FastifyInstance, files: AccountFiles, concerned: Concerned): void {
  server.addHook('preHandler', (_request, _reply, done) => concerned.run(new Set(), done));
  server.addHook('onSend', async (_, { statusCode }) => {
    if (statusCode < 500) await files.written(concerned.getStore() ?? []);
  });
}

/** The service's own requests. Every other address is one of the app's files or screens. */
function addRequests(server: FastifyInstance, service: JournalService): void {
  const app = new AppFiles(appFolder);

  async function sendFile(request: FastifyRequest, reply: FastifyReply, address: string) {
    const file = await app.find(decodeURIComponent(address), packingsOf(request));
    return file
      ? reply.headers(file.headers).send(file.body)
      : reply.code(404).send({ error: 'No such file' });
  }

  server.all('/*', async (request, reply) => {
    const { pathname } = new URL(request.url.replace(/^\/+/, '/'), 'http://localhost');
    const isForService = /^\/(api|api_v2|supplements|csearch)\//i.test(pathname);
    if (!isForService && ['GET', 'HEAD'].includes(request.method)) return sendFile(request, reply, pathname);

    const answer = await service.handle({
      method: request.method,
      path: pathname,
      query: request.query as Record<string, string>,
      body: request.body,
      session: sessionIn(request),
      sender: request.ip,
      key: headerOf(request, 'idempotency-key'),
      changedFields: headerOf(request, 'changed-fields')?.split(','),
    });
    if (answer.newSession !== undefined) setSession(reply, answer.newSession);
    reply.code(answer.status).header('cache-control', 'no-store');
    return sendSmall(request, reply, answer.body);
  });
}

/** The accounts that a request has changed, and that of whoever asks. */
type Concerned = AsyncLocalStorage<Set<AccountData>>;

function newServer(service: JournalService, files: AccountFiles, concerned: Concerned): FastifyInstance {
  const server = fastify({ bodyLimit, forceCloseConnections: true });
  readBodies(server);
  hideFaults(server);
  guardRequests(server);
  answerWhenWritten(server, files, concerned);
  addAccountPages(server, service);
  addStandInProvider(server);
  addSitePages(server, service);
  addWeather(server);
  addPhotoTexts(server);
  addFoodLabels(server);
  addHealthData(server);
  addFitbit(server);
  addPeoplePictures(server, service);
  server.get('/health', () => ({ ok: true }));
  if (mayMisbehave) {
    // Every phone of a journey is new: its browser needn't translate the app's whole code ahead (`e2e/phone`).
    server.addHook('onRequest', async (_, reply) => void reply.header('x-cachestoragecodecachehint', 'none'));
    server.post('/dev/faults', ({ body }) => {
      service.misbehave(body ?? {});
      return { data: 1 };
    });
  }
  addRequests(server, service);
  return server;
}

async function start(): Promise<void> {
  const files = new AccountFiles(dataFolder);
  const concerned: Concerned = new AsyncLocalStorage();
  const service = new JournalService({
    now: () => new Date(),
    hashPassword,
    checkPassword,
    accounts: files.read(),
    takenNumbers: files.numbers(),
    onChange(data) {
      files.keep(data);
      concerned.getStore()?.add(data);
    },
    onAsk: (data) => concerned.getStore()?.add(data),
    // There is no mail here: the letter is shown where the service runs.
    sendPasswordLink(email, token) {
      const address = `http://localhost:${port}/new-password?token=${token}`;
      console.log(`To ${email}: choose a new password at ${address}`);
    },
  });
  await addDemoAccounts(service, new Date(), demoDays);
  await files.written();

  const server = newServer(service, files, concerned);
  const stop = async () => {
    await server.close();
    await files.written();
    process.exit(0);
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void stop());
  await server.listen({ host: '127.0.0.1', port });
  console.log(`The service answers at http://localhost:${port}`);
}

start().catch((error) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is in use. Choose another one with PORT.` : error);
  process.exit(1);
});
