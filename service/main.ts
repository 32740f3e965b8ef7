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
import { addStandInFitbit } from './fitbit';
import { addStandInHealthData } from './healthData';
import { addFoodLabelControl } from './foodLabels';
import { addProfilePictures } from './profilePictures';
import { addStandInPhotoReader } from './photoTexts';
import { parseMultipartForm, parseUrlencodedForm } from './forms';
import { JournalService } from './journalService';
import { checkPassword, hashPassword } from './passwords';
import { readSession, setSession } from './sessionCookies';
import { addSitePages } from './sitePages';
import { addStandInProvider } from './standInProvider';
import { addStandInWeather } from './weather';

const port = Number(process.env.PORT || 8080);
/** Phones reach the service only with `0.0.0.0`. So does everybody else in the same network. */
const host = process.env.SERVICE_HOST || '127.0.0.1';
const dataFolder = process.env.DATA_DIR || '.data';
const appFolder = process.env.STATIC_DIR || 'dist';
/** The app's address while it is developed with live reload, which uses another port. */
const appOrigin = process.env.APP_ORIGIN;
const allowsFaults = process.env.SERVICE_FAULTS === '1';
/** How many days of logs the demo account gets. */
const demoDays = Number(process.env.DEMO_DAYS || 365);
const bodyLimit = 32 * 1024 * 1024;
/**
 * Maximum nesting of lists and records. The app needs six. JSON that is nested much deeper can't be written
 * again.
 */
const maxBodyDepth = 30;

// ---------------------------------------------------------------- what comes in

/** True if lists and records are nested deeper than this many levels. */
const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((item) => isDeeperThan(levels - 1, item)));

/**
 * Parses both kinds of forms, and everything else as JSON. Refuses invalid bodies, and those that are
 * nested too deep.
 */
function addBodyParsers(server: FastifyInstance): void {
  type Done = (error: Error | null, body?: unknown) => void;
  /** Passes the parsed body on, or else an error with the status 400. */
  const parseOrFail = (parse: () => unknown, done: Done) => {
    try {
      const body = parse();
      if (isDeeperThan(maxBodyDepth, body)) throw new Error('The body is nested too deep');
      done(null, body);
    } catch (error) {
      done(Object.assign(error as Error, { statusCode: 400 }));
    }
  };
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
    parseOrFail(() => parseUrlencodedForm(String(body)), done),
  );
  server.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, ({ headers }, body, done) =>
    parseOrFail(() => parseMultipartForm(body as Buffer, headers['content-type'] ?? ''), done),
  );
  server.addContentTypeParser('*', { parseAs: 'string' }, (_, body, done) =>
    parseOrFail(() => (body ? JSON.parse(String(body)) : undefined), done),
  );
}

/** Logs internal errors, and answers with a general message instead of their details. */
function hideErrorDetails(server: FastifyInstance): void {
  server.setErrorHandler((error: FastifyError, _, reply) => {
    const { statusCode = 500, message } = error;
    // These headers belong to the answer that failed.
    reply.removeHeader('content-encoding').removeHeader('set-cookie');
    if (statusCode < 500) return reply.code(statusCode).send({ error: message });
    console.error(error);
    return reply.code(statusCode).send({ error: 'Something went wrong here. Please try again.' });
  });
}

/**
 * Adds security headers. Refuses POST requests from other sites, links that sign out, and repeated query
 * parameters. During development, the app on another port is allowed.
 */
function addRequestGuards(server: FastifyInstance): void {
  // The app shows this service's pages in frames. Other sites must not, as they could trick users into
  // pressing buttons (clickjacking).
  const framePolicy = ["frame-ancestors 'self'", appOrigin].filter(Boolean).join(' ');
  server.addHook('onRequest', async (_, reply) => {
    reply.headers({ 'x-content-type-options': 'nosniff', 'content-security-policy': framePolicy });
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
  // A repeated query parameter would arrive as a list, which no code expects.
  server.addHook('preValidation', async ({ query }, reply) => {
    const isRepeated = Object.values(query as object).some((value) => typeof value !== 'string');
    if (isRepeated) return reply.code(400).send({ error: 'Say each thing once' });
  });
  // A form on another site could sign the user in to an attacker's account, which would get all that their
  // phone sends.
  server.addHook('onRequest', async ({ method, headers }, reply) => {
    const isFromElsewhere = headers['sec-fetch-site'] === 'cross-site';
    if (method === 'POST' && isFromElsewhere) return reply.code(403).send({ error: 'Not from another site' });
  });
  // The sign-out is a GET request, so a link in an email could end the session. The app never navigates to it.
  server.addHook('onRequest', async ({ url, headers }, reply) => {
    if (headers['sec-fetch-mode'] === 'navigate' && /auth\/+logout/i.test(url))
      return reply.code(403).send({ error: 'Not by a link' });
  });
}

const readHeader = ({ headers }: FastifyRequest, name: string): string | undefined =>
  headers[name] === undefined ? undefined : String(headers[name]);

/** Answers below this size, in bytes, fit into one network packet. Compressing them saves nothing. */
const minCompressedSize = 1_400;

/** Returns the compressions that the client supports. */
const acceptedEncodings = ({ headers }: FastifyRequest): string[] =>
  String(headers['accept-encoding']).split(/[\s,;]+/);

/** Sends JSON, compressed if that is worth it. A journal of several years shrinks to a fifteenth. */
async function sendCompressed(
  request: FastifyRequest,
  reply: FastifyReply,
  body: unknown,
): Promise<FastifyReply> {
  const text = Buffer.from(JSON.stringify(body) ?? '');
  reply.type('application/json; charset=utf-8').header('vary', 'accept-encoding');
  if (text.length < minCompressedSize || !acceptedEncodings(request).includes('gzip'))
    return reply.send(text);
  return reply.header('content-encoding', 'gzip').send(await promisify(gzip)(text));
}

/**
 * Delays each answer until the changed accounts are on the disk, so that a crash can't undo what a phone
 * was told. If they can't be written, the request fails.
 */
function delayAnswersUntilStored(
  server: FastifyInstance,
  files: AccountFiles,
  requestAccounts: RequestAccounts,
): void {
  server.addHook('preHandler', (_request, _reply, done) => requestAccounts.run(new Set(), done));
  server.addHook('onSend', async (_, { statusCode }) => {
    if (statusCode < 500) await files.flush(requestAccounts.getStore() ?? []);
  });
}

/** Adds the routes of the app's requests. Other GET requests get the app's files, or its page. */
function addServiceRoutes(server: FastifyInstance, service: JournalService): void {
  const app = new AppFiles(appFolder);

  async function sendFile(request: FastifyRequest, reply: FastifyReply, urlPath: string) {
    const file = await app.find(decodeURIComponent(urlPath), acceptedEncodings(request));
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
      session: readSession(request),
      sender: request.ip,
      key: readHeader(request, 'idempotency-key'),
      changedFields: readHeader(request, 'changed-fields')?.split(','),
    });
    if (answer.newSession !== undefined) setSession(reply, answer.newSession);
    reply.code(answer.status).header('cache-control', 'no-store');
    return sendCompressed(request, reply, answer.body);
  });
}

/** The accounts that the current request has changed, and that of its sender. */
type RequestAccounts = AsyncLocalStorage<Set<AccountData>>;

/**
 * Creates the server with all pages, the service, and the stand-ins for other companies' services. If it
 * runs with `SERVICE_FAULTS=1`, tests can make requests fail.
 */
function createServer(
  service: JournalService,
  files: AccountFiles,
  requestAccounts: RequestAccounts,
): FastifyInstance {
  const server = fastify({ bodyLimit, forceCloseConnections: true });
  addBodyParsers(server);
  hideErrorDetails(server);
  addRequestGuards(server);
  delayAnswersUntilStored(server, files, requestAccounts);
  addAccountPages(server, service);
  addStandInProvider(server);
  addSitePages(server, service);
  addStandInWeather(server);
  addStandInPhotoReader(server);
  addFoodLabelControl(server);
  addStandInHealthData(server);
  addStandInFitbit(server);
  addProfilePictures(server, service);
  server.get('/health', () => ({ ok: true }));
  if (allowsFaults) {
    // Browser tests start with a new browser each time, so compiling the app's code for later visits would
    // only slow them down (`e2e/phone`).
    server.addHook('onRequest', async (_, reply) => void reply.header('x-cachestoragecodecachehint', 'none'));
    server.post('/dev/faults', ({ body }) => {
      service.injectFault(body ?? {});
      return { data: 1 };
    });
  }
  addServiceRoutes(server, service);
  return server;
}

/** Reads the stored accounts, adds the demo accounts that are missing, and starts the server. */
async function start(): Promise<void> {
  const files = new AccountFiles(dataFolder);
  const requestAccounts: RequestAccounts = new AsyncLocalStorage();
  const service = new JournalService({
    now: () => new Date(),
    hashPassword,
    checkPassword,
    accounts: files.readAll(),
    takenUserIds: files.userIds(),
    onChange(data) {
      files.queueWrite(data);
      requestAccounts.getStore()?.add(data);
    },
    onRequest: (data) => requestAccounts.getStore()?.add(data),
    // Emails aren't sent. Their links are printed to the console.
    sendPasswordLink(email, token) {
      const address = `http://localhost:${port}/new-password?token=${token}`;
      console.log(`To ${email}: choose a new password at ${address}`);
    },
  });
  await addDemoAccounts(service, new Date(), demoDays);
  await files.flush();

  const server = createServer(service, files, requestAccounts);
  const stop = async () => {
    await server.close();
    await files.flush();
    process.exit(0);
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void stop());
  await server.listen({ host, port });
  const others = host === '127.0.0.1' ? '' : ', and to others in this network';
  console.log(`The service answers at http://localhost:${port}${others}`);
}

start().catch((error) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is in use. Choose another one with PORT.` : error);
  process.exit(1);
});
