import { createHash, randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { eachDay } from './healthData';
import { formWith } from './fields';
import { escaped, hidden, page } from './htmlPages';

/*
 * Plays the service behind a band in development: a page to agree or refuse, tokens that run out, and the same unhurried
 * days and nights, one after the other. Tests say what they need instead.
 */

const root = '/stand-in/fitbit';
const person = 'BAND01';
/** More days are refused. */
const mostDays = 30;
const lifetime = 8 * 60 * 60;
/** What is asked for without a word of it needs none. */
const scopeOf: Record<string, string> = {
  sleep: 'sleep',
  weight: 'weight',
  fat: 'weight',
  tempCore: 'temperature',
  'activities-steps': 'activity',
  'activities-active-zone-minutes': 'activity',
  'activities-heart': 'heartrate',
  hrv: 'heartrate',
  br: 'respiratory_rate',
  spo2: 'oxygen_saturation',
  cardioScore: 'cardio_fitness',
  'foods-log-water': 'nutrition',
};

/** What stands in the address, where the answer's list is called otherwise. */
const listNames: Record<string, string> = { 'temp-core': 'tempCore', cardioscore: 'cardioScore' };

const dateOf = (day: dayjs.Dayjs): string => day.format('YYYY-MM-DD');
const timeOn = (day: dayjs.Dayjs, minutes: number): string =>
  day.startOf('day').add(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss.000');
const daily = (value: unknown) => (day: dayjs.Dayjs) => ({ dateTime: dateOf(day), value });

/** What a day brings, by its list. Weights, temperatures and drinks go by the language of whoever asks. */
const ofDay: Record<string, (day: dayjs.Dayjs, isAmerican: boolean) => object> = {
  sleep: (day) => ({
    dateOfSleep: dateOf(day),
    duration: 470 * 60_000,
    efficiency: 93,
    startTime: timeOn(day, -50),
    endTime: timeOn(day, 420),
    isMainSleep: true,
    logId: day.unix(),
    logType: 'auto_detected',
    minutesAsleep: 428,
    minutesAwake: 42,
    timeInBed: 470,
    type: 'stages',
  }),
  weight: (day, isAmerican) => ({
    bmi: 23.4,
    date: dateOf(day),
    fat: 21.3,
    logId: day.unix(),
    source: 'Aria',
    time: '07:00:00',
    weight: isAmerican ? 159.6 : 72.4,
  }),
  fat: (day) => ({ date: dateOf(day), fat: 21.3, logId: day.unix(), source: 'Aria', time: '07:00:00' }),
  tempCore: (day, isAmerican) => ({
    dateTime: timeOn(day, 425).slice(0, 19),
    value: isAmerican ? 97.9 : 36.6,
  }),
  'activities-steps': daily('6240'),
  'activities-active-zone-minutes': daily({
    fatBurnActiveZoneMinutes: 20,
    cardioActiveZoneMinutes: 12,
    activeZoneMinutes: 32,
  }),
  'activities-heart': daily({ customHeartRateZones: [], heartRateZones: [], restingHeartRate: 58 }),
  hrv: daily({ dailyRmssd: 43.1, deepRmssd: 39.8 }),
  br: daily({ breathingRate: 14.2 }),
  spo2: daily({ avg: 97.2, min: 94, max: 99.8 }),
  cardioScore: daily({ vo2Max: '42-46' }),
  'foods-log-water': (day, isAmerican) => ({ dateTime: dateOf(day), value: isAmerican ? '25.4' : '750.0' }),
};

type Refusal = [status: number, errorType: string];
const refusals = {
  expired: [401, 'expired_token'],
  scope: [403, 'insufficient_scope'],
  busy: [429, 'rate_limit'],
} satisfies Record<string, Refusal>;

interface Wish {
  /** The lists that a test has set. `{ weight: [] }` for a band without a scale. */
  lists?: Record<string, unknown[]>;
  /** What the next question for readings gets. */
  refuse?: keyof typeof refusals;
  /** Ends all tokens that are there, so that they have to be renewed; "all": so that the person has to sign in again. */
  end?: 'access' | 'all';
}

interface Token {
  scope: string;
  refresh_token: string;
}

type Question = Record<'client_id' | 'redirect_uri' | 'scope' | 'state' | 'code_challenge', string>;

const refuse = (reply: FastifyReply, [status, errorType]: Refusal) =>
  reply.code(status).send({ success: false, errors: [{ errorType, message: errorType }] });

interface Band {
  /** What people have agreed to, by the code that brings the tokens. */
  codes: Map<string, Question>;
  tokens: Map<string, Token>;
  wish: Wish;
}

export function addFitbit(server: FastifyInstance): void {
  const band: Band = { codes: new Map(), tokens: new Map(), wish: {} };
  server.post<{ Body: Wish | undefined }>(root, ({ body }) => {
    const { tokens } = band;
    band.wish = body ?? {};
    const ended = [...tokens.values()];
    if (band.wish.end) tokens.clear();
    // Under another name nobody can ask with them, but what renews them stays.
    if (band.wish.end === 'access') for (const token of ended) tokens.set(randomUUID(), token);
    return { data: 1 };
  });
  addAgreement(server, band);
  addTokens(server, band);
  addReadings(server, band);
}

/** The page on which people agree, or refuse. */
function addAgreement(server: FastifyInstance, { codes }: Band): void {
  server.get<{ Querystring: Question }>(`${root}/oauth2/authorize`, ({ query }, reply) => {
    const boxes = query.scope.split(' ').map(
      (scope) =>
        `<label style="display:flex;gap:.5rem"><input type="checkbox" name="allow ${escaped(scope)}" checked
           style="width:auto;margin:.4rem 0">${escaped(scope.replace(/_/g, ' '))}</label>`,
    );
    return reply.type('text/html').send(
      page(
        'Connect Fitbit',
        `<p>This page stands in for Fitbit in development. What may the app read?</p>
         <form method="post" action="${root}/oauth2/authorize">${hidden(query)}${boxes.join('')}
         <button style="margin-top:1rem" name="answer" value="yes">Allow</button>
         <button name="answer" value="no">Deny</button></form>`,
      ),
    );
  });
  const answered = formWith('redirect_uri', 'state', 'scope', 'answer');
  server.post<{ Body: Question & Record<string, string> }>(
    `${root}/oauth2/authorize`,
    answered,
    ({ body }, reply) => {
      const { redirect_uri, state, answer } = body;
      const scope = body.scope.split(' ').filter((one) => body[`allow ${one}`] !== undefined);
      const said = new URLSearchParams({ state });
      if (answer === 'yes') {
        const code = randomUUID();
        codes.set(code, { ...body, scope: scope.join(' ') });
        said.set('code', code);
      } else said.set('error', 'access_denied');
      // As the real one does.
      return reply.redirect(`${redirect_uri}?${said}#_=_`, 303);
    },
  );
}

function addTokens(server: FastifyInstance, { codes, tokens }: Band): void {
  function newToken(scope: string) {
    const [access_token, refresh_token] = [randomUUID(), randomUUID()];
    tokens.set(access_token, { scope, refresh_token });
    return {
      access_token,
      refresh_token,
      expires_in: lifetime,
      scope,
      token_type: 'Bearer',
      user_id: person,
    };
  }

  server.post<{ Body: Record<string, string> }>(
    `${root}/oauth2/token`,
    formWith('grant_type'),
    ({ body }, reply) => {
      if (body.grant_type === 'refresh_token') {
        const [key, token] = [...tokens].find(([, one]) => one.refresh_token === body.refresh_token) ?? [];
        if (!key || !token) return refuse(reply, [400, 'invalid_grant']);
        tokens.delete(key);
        return newToken(token.scope);
      }
      const question = codes.get(body.code);
      codes.delete(body.code);
      const challenge = createHash('sha256')
        .update(body.code_verifier ?? '')
        .digest('base64url');
      const isTheirs =
        question?.code_challenge === challenge &&
        question.redirect_uri === body.redirect_uri &&
        question.client_id === body.client_id;
      return question && isTheirs ? newToken(question.scope) : refuse(reply, [400, 'invalid_grant']);
    },
  );

  server.post<{ Body: { token: string } }>(
    `${root}/oauth2/revoke`,
    formWith('token'),
    ({ body: { token } }) => {
      for (const [key, { refresh_token }] of [...tokens])
        if (key === token || refresh_token === token) tokens.delete(key);
      return {};
    },
  );
}

function addReadings(server: FastifyInstance, band: Band): void {
  server.get<{ Params: { '*': string } }>(`${root}/*`, ({ params, headers }, reply) => {
    const [, path, from, to] =
      /^[\d.]+\/user\/[^/]+\/(.+)\/date\/([\d-]+)\/([\d-]+)\.json$/.exec(params['*']) ?? [];
    const plain = path?.replace(/^body\/log\//, '').replace(/\//g, '-');
    const list = listNames[plain] ?? plain;
    if (!ofDay[list]) return refuse(reply, [404, 'not_found']);
    const { tokens, wish } = band;
    const token = tokens.get(headers.authorization?.replace('Bearer ', '') ?? '');
    const { refuse: next } = wish;
    delete wish.refuse;
    if (!token) return refuse(reply, refusals.expired);
    if (next) return refuse(reply.header('retry-after', '60'), refusals[next]);
    if (!token.scope.split(' ').includes(scopeOf[list])) return refuse(reply, refusals.scope);
    const days = eachDay(dayjs(from), dayjs(to));
    if (days.length > mostDays) return refuse(reply, [400, 'validation']);
    const isAmerican = headers['accept-language'] === 'en_US';
    const entries = wish.lists?.[list] ?? days.map((day) => ofDay[list](day, isAmerican));
    return list === 'spo2' ? entries : { [list]: entries };
  });
}
