import { createHash, randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { listDays } from './healthData';
import { requireFormFields } from './fields';
import { escapeHtml, hiddenFields, htmlPage } from './htmlPages';

/*
 * Stands in for the web service of a fitness band: a consent page, tokens that expire, and the same readings
 * every day. Tests set other readings.
 */

const root = '/stand-in/fitbit';
const userId = 'BAND01';
/** The real service refuses requests for more days. */
const maxDays = 30;
const tokenLifetime = 8 * 60 * 60;
/** The permission that each list of readings needs. */
const requiredScopes: Record<string, string> = {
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

/** List names that are spelled differently in the path. */
const listNamesByPath: Record<string, string> = { 'temp-core': 'tempCore', cardioscore: 'cardioScore' };

const dateOf = (day: dayjs.Dayjs): string => day.format('YYYY-MM-DD');
/** Returns the time so many minutes after the day's midnight, or before it if negative. */
const timeAtMinute = (day: dayjs.Dayjs, minutes: number): string =>
  day.startOf('day').add(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss.000');
/** Returns a function that creates a day's entry, with the same value on each day. */
const createDailyEntry = (value: unknown) => (day: dayjs.Dayjs) => ({ dateTime: dateOf(day), value });

/** The default readings of one day, by list. Units depend on the request's language. */
const sampleEntries: Record<string, (day: dayjs.Dayjs, isAmerican: boolean) => object> = {
  sleep: (day) => ({
    dateOfSleep: dateOf(day),
    duration: 470 * 60_000,
    efficiency: 93,
    startTime: timeAtMinute(day, -50),
    endTime: timeAtMinute(day, 420),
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
    dateTime: `${dateOf(day)}T07:05:00`,
    value: isAmerican ? 97.9 : 36.6,
  }),
  'activities-steps': createDailyEntry('6240'),
  'activities-active-zone-minutes': createDailyEntry({
    fatBurnActiveZoneMinutes: 20,
    cardioActiveZoneMinutes: 12,
    activeZoneMinutes: 32,
  }),
  'activities-heart': createDailyEntry({
    customHeartRateZones: [],
    heartRateZones: [],
    restingHeartRate: 58,
  }),
  hrv: createDailyEntry({ dailyRmssd: 43.1, deepRmssd: 39.8 }),
  br: createDailyEntry({ breathingRate: 14.2 }),
  spo2: createDailyEntry({ avg: 97.2, min: 94, max: 99.8 }),
  cardioScore: createDailyEntry({ vo2Max: '42-46' }),
  'foods-log-water': (day, isAmerican) => ({ dateTime: dateOf(day), value: isAmerican ? '25.4' : '750.0' }),
};

type ErrorAnswer = [status: number, errorType: string];
const errors = {
  expired: [401, 'expired_token'],
  scope: [403, 'insufficient_scope'],
  busy: [429, 'rate_limit'],
} satisfies Record<string, ErrorAnswer>;

interface TestSetup {
  /** Readings set by a test, by list. `{ weight: [] }` for a user without scales. */
  lists?: Record<string, unknown[]>;
  /** The error that the next request for readings gets. */
  refuse?: keyof typeof errors;
  /**
   * Expires the current tokens. With "access", the app can refresh them; with "all", the user has to sign in
   * again.
   */
  end?: 'access' | 'all';
}

interface StoredToken {
  scope: string;
  refresh_token: string;
}

type AuthorizationRequest = Record<
  'client_id' | 'redirect_uri' | 'scope' | 'state' | 'code_challenge',
  string
>;

const sendError = (reply: FastifyReply, [status, errorType]: ErrorAnswer) =>
  reply.code(status).send({ success: false, errors: [{ errorType, message: errorType }] });

interface StandInState {
  /** Authorizations by the code that the app exchanges for tokens. */
  codes: Map<string, AuthorizationRequest>;
  tokens: Map<string, StoredToken>;
  testSetup: TestSetup;
}

/** Adds the stand-in service, and the address at which tests set what it does next. */
export function addStandInFitbit(server: FastifyInstance): void {
  const state: StandInState = { codes: new Map(), tokens: new Map(), testSetup: {} };
  server.post<{ Body: TestSetup | undefined }>(root, ({ body }) => {
    const { tokens } = state;
    state.testSetup = body ?? {};
    const endedTokens = [...tokens.values()];
    if (state.testSetup.end) tokens.clear();
    // The access tokens stop working, but their refresh tokens stay.
    if (state.testSetup.end === 'access') for (const token of endedTokens) tokens.set(randomUUID(), token);
    return { data: 1 };
  });
  addConsentPage(server, state);
  addTokenRoutes(server, state);
  addReadingRoutes(server, state);
}

/** Adds the page on which the user allows or denies access. */
function addConsentPage(server: FastifyInstance, { codes }: StandInState): void {
  server.get<{ Querystring: AuthorizationRequest }>(`${root}/oauth2/authorize`, ({ query }, reply) => {
    const boxes = query.scope.split(' ').map(
      (scope) =>
        `<label style="display:flex;gap:.5rem"><input type="checkbox" name="allow ${escapeHtml(scope)}" checked
           style="width:auto;margin:.4rem 0">${escapeHtml(scope.replace(/_/g, ' '))}</label>`,
    );
    return reply.type('text/html').send(
      htmlPage(
        'Connect Fitbit',
        `<p>This page stands in for Fitbit in development. What may the app read?</p>
         <form method="post" action="${root}/oauth2/authorize">${hiddenFields(query)}${boxes.join('')}
         <button style="margin-top:1rem" name="answer" value="yes">Allow</button>
         <button name="answer" value="no">Deny</button></form>`,
      ),
    );
  });
  const routeOptions = requireFormFields('redirect_uri', 'state', 'scope', 'answer');
  server.post<{ Body: AuthorizationRequest & Record<string, string> }>(
    `${root}/oauth2/authorize`,
    routeOptions,
    ({ body }, reply) => {
      const { redirect_uri, state, answer } = body;
      const scope = body.scope.split(' ').filter((scope) => body[`allow ${scope}`] !== undefined);
      const params = new URLSearchParams({ state });
      if (answer === 'yes') {
        const code = randomUUID();
        codes.set(code, { ...body, scope: scope.join(' ') });
        params.set('code', code);
      } else params.set('error', 'access_denied');
      // The real service appends this fragment, too.
      return reply.redirect(`${redirect_uri}?${params}#_=_`, 303);
    },
  );
}

/** Adds the requests that get, refresh and revoke access tokens. */
function addTokenRoutes(server: FastifyInstance, { codes, tokens }: StandInState): void {
  /** Stores a new access token for these permissions, and returns the answer with it. */
  function issueToken(scope: string) {
    const [access_token, refresh_token] = [randomUUID(), randomUUID()];
    tokens.set(access_token, { scope, refresh_token });
    return {
      access_token,
      refresh_token,
      expires_in: tokenLifetime,
      scope,
      token_type: 'Bearer',
      user_id: userId,
    };
  }

  server.post<{ Body: Record<string, string> }>(
    `${root}/oauth2/token`,
    requireFormFields('grant_type'),
    ({ body }, reply) => {
      if (body.grant_type === 'refresh_token') {
        const [key, token] =
          [...tokens].find(([, stored]) => stored.refresh_token === body.refresh_token) ?? [];
        if (!key || !token) return sendError(reply, [400, 'invalid_grant']);
        tokens.delete(key);
        return issueToken(token.scope);
      }
      const request = codes.get(body.code);
      codes.delete(body.code);
      const challenge = createHash('sha256')
        .update(body.code_verifier ?? '')
        .digest('base64url');
      const isValid =
        request?.code_challenge === challenge &&
        request.redirect_uri === body.redirect_uri &&
        request.client_id === body.client_id;
      return request && isValid ? issueToken(request.scope) : sendError(reply, [400, 'invalid_grant']);
    },
  );

  server.post<{ Body: { token: string } }>(
    `${root}/oauth2/revoke`,
    requireFormFields('token'),
    ({ body: { token } }) => {
      for (const [key, { refresh_token }] of [...tokens])
        if (key === token || refresh_token === token) tokens.delete(key);
      return {};
    },
  );
}

/**
 * Adds the requests for readings. Like the real service, it refuses expired tokens, missing permissions,
 * and more than 30 days. Tests can add an error.
 */
function addReadingRoutes(server: FastifyInstance, state: StandInState): void {
  server.get<{ Params: { '*': string } }>(`${root}/*`, ({ params, headers }, reply) => {
    const [, path, from, to] =
      /^[\d.]+\/user\/[^/]+\/(.+)\/date\/([\d-]+)\/([\d-]+)\.json$/.exec(params['*']) ?? [];
    const listPath = path?.replace(/^body\/log\//, '').replace(/\//g, '-');
    const list = listNamesByPath[listPath] ?? listPath;
    if (!sampleEntries[list]) return sendError(reply, [404, 'not_found']);
    const { tokens, testSetup } = state;
    const token = tokens.get(headers.authorization?.replace('Bearer ', '') ?? '');
    const { refuse: error } = testSetup;
    delete testSetup.refuse;
    if (!token) return sendError(reply, errors.expired);
    if (error) return sendError(reply.header('retry-after', '60'), errors[error]);
    if (!token.scope.split(' ').includes(requiredScopes[list])) return sendError(reply, errors.scope);
    const days = listDays(dayjs(from), dayjs(to));
    if (days.length > maxDays) return sendError(reply, [400, 'validation']);
    const isAmerican = headers['accept-language'] === 'en_US';
    const entries = testSetup.lists?.[list] ?? days.map((day) => sampleEntries[list](day, isAmerican));
    return list === 'spo2' ? entries : { [list]: entries };
  });
}
