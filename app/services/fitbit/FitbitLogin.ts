import { outsideServices } from '@/config/outsideServices';
import { failureOf, isRefusal, outsideClient } from '../httpClient';
import { secrets } from '../secrets';

/** What the person's sign-in at Fitbit has given this phone. After some hours it is changed for a new one. */
export interface FitbitToken {
  access_token: string;
  /** Works once. */
  refresh_token: string;
  user_id: string;
  /** What it allows, in capitals. */
  scope: string;
}

interface DataRequest {
  path: string;
  /** Says in which units the answer is. */
  language: string;
  scope: string;
}

const tokenSecret = 'fitbit_token';
/** Waits for Fitbit's answer, see `signIn`. */
export const questionSecret = 'fitbit_question';
/** How long Fitbit is left alone when it doesn't say, in seconds. */
const anHour = 60 * 60;

const withoutSlash = (address: string): string => address.replace(/\/+$/, '');

export async function readSecret<Value>(key: string): Promise<Value | null> {
  try {
    return JSON.parse((await secrets.get(key)) ?? 'null') as Value | null;
  } catch {
    return null;
  }
}

async function post(path: string, fields: Record<string, string>): Promise<any> {
  const form = new URLSearchParams({ client_id: outsideServices.fitbit.clientId, ...fields });
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const address = `${withoutSlash(outsideServices.fitbit.address)}/oauth2/${path}`;
  return (await outsideClient.post(address, form.toString(), { headers })).data;
}

async function tokenFor(fields: Record<string, string>): Promise<FitbitToken> {
  const { access_token, refresh_token, user_id, scope } = await post('token', fields);
  if (!access_token) throw new Error('No token');
  return { access_token, refresh_token, user_id, scope: String(scope).toUpperCase() };
}

/** Another window that renews the same token may still be storing the new one, in milliseconds. */
const patience = 1000;

/** What another window of the browser has got for the same token, which can be renewed once. */
async function renewedElsewhere({ access_token }: FitbitToken): Promise<FitbitToken | null> {
  const stored = await readSecret<FitbitToken>(tokenSecret);
  return stored && stored.access_token !== access_token ? stored : null;
}

/** Fitbit has answered, and would say the same again. */
function isNo(error: unknown): boolean {
  const failure = failureOf(error);
  return failure === 'expired' || isRefusal(failure);
}

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** The person's sign-in at Fitbit on this phone. */
class FitbitLogin {
  token: FitbitToken | null = null;
  /** Told whenever there is another token, or none any more. */
  onChange: (token: FitbitToken | null) => void = () => undefined;
  /** Told when Fitbit has ended the sign-in: only the person can begin a new one. */
  onRefused: () => void = () => undefined;
  private loading: Promise<void> | null = null;
  private renewing: Promise<FitbitToken> | null = null;
  /** Grows with each end: what began before it keeps no token any more. */
  private ends = 0;
  /** The last token that was ended. */
  private over: string | undefined;
  private quietUntil = 0;
  /** Ended without a connection. They are stored nowhere any more. */
  private unheard: FitbitToken[] = [];

  /** Brings back what an earlier run has kept. */
  load(): Promise<void> {
    const { ends } = this;
    this.loading ??= readSecret<FitbitToken>(tokenSecret).then((stored) => {
      if (stored && !this.token && ends === this.ends) this.set(stored);
    });
    return this.loading;
  }

  /** One from elsewhere, unless this phone has its own. It is told again and again, also once it is over. */
  async takeEarly(token: FitbitToken): Promise<void> {
    await this.load();
    if (!this.token && token.access_token !== this.over) await this.keep(token);
  }

  /** The person has agreed: this changes their code for the first token. */
  async begin(form: Record<string, string>): Promise<void> {
    const { ends } = this;
    await this.keep(await tokenFor(form), ends);
    this.quietUntil = 0;
    if (await readSecret(tokenSecret)) return;
    // The next start would find none, and the person had connected Fitbit for nothing.
    await this.end();
    throw new Error('The phone has not kept the token');
  }

  /** Forgets the token on this phone, and lets Fitbit know that nobody uses it any more. */
  async end(): Promise<void> {
    this.ends++;
    const { token } = this;
    this.set(null);
    const stored = await readSecret<FitbitToken>(tokenSecret);
    this.over = (token ?? stored)?.access_token;
    if (token) this.revoke(token);
    // Another window may have renewed it.
    if (stored && stored.access_token !== token?.access_token) this.revoke(stored);
    await Promise.all([tokenSecret, questionSecret].map((key) => secrets.remove(key)));
  }

  /** Nobody waits for it: on this phone the token is gone already. */
  private revoke(token: FitbitToken): void {
    post('revoke', { token: token.refresh_token || token.access_token }).catch((error) => {
      if (!isNo(error)) this.unheard.push(token);
    });
  }

  /** The connection is back: Fitbit hears of what was ended without it. */
  finishEnds(): void {
    for (const token of this.unheard.splice(0)) this.revoke(token);
  }

  private set(token: FitbitToken | null): void {
    this.token = token;
    this.onChange(token);
  }

  /** Stored first: the one before it works no more. */
  async keep(token: FitbitToken, ends = this.ends): Promise<FitbitToken> {
    if (ends === this.ends) await secrets.set(tokenSecret, JSON.stringify(token)).catch(() => undefined);
    if (ends === this.ends) {
      this.set(token);
      return token;
    }
    await secrets.remove(tokenSecret);
    this.revoke(token);
    throw new Error('Signed out meanwhile');
  }

  // ---------------------------------------------------------------- asking

  /** What Fitbit knows. Fails when it refuses; what is to be done about that has been done then. */
  async get({ path, language, scope }: DataRequest): Promise<any> {
    const { token } = this;
    if (!token) throw new Error('Not signed in at Fitbit');
    if (Date.now() < this.quietUntil) throw new Error('Fitbit wants to be left alone for a while');
    const ask = ({ access_token }: FitbitToken) =>
      outsideClient.get(`${withoutSlash(outsideServices.fitbit.address)}/${path}`, {
        headers: { Authorization: `Bearer ${access_token}`, 'Accept-Language': language },
        validateStatus: () => true,
      });
    const first = await ask(token);
    const { status, data, headers } = first.status === 401 ? await ask(await this.renew(token)) : first;
    if (status === 429) this.quietUntil = Date.now() + (Number(headers?.['retry-after']) || anHour) * 1000;
    if (status === 403 && isAboutScope(data)) await this.loseScope(scope);
    if (status !== 200 || typeof data !== 'object')
      throw new Error(`Request failed with status code ${status}`);
    return data;
  }

  /** One at a time: whoever comes meanwhile gets the same new token. */
  private renew(used: FitbitToken): Promise<FitbitToken> {
    if (this.token && this.token.access_token !== used.access_token) return Promise.resolve(this.token);
    this.renewing ??= this.renewNow(used).finally(() => (this.renewing = null));
    return this.renewing;
  }

  private async renewNow(used: FitbitToken): Promise<FitbitToken> {
    const { ends } = this;
    const renewed = await renewedElsewhere(used);
    if (renewed) return this.keep(renewed, ends);
    try {
      const { refresh_token } = used;
      return await this.keep(await tokenFor({ grant_type: 'refresh_token', refresh_token }), ends);
    } catch (error) {
      if (!isNo(error)) throw error;
      const other = (await renewedElsewhere(used)) ?? (await pause(patience), await renewedElsewhere(used));
      if (other) return this.keep(other, ends);
      if (ends === this.ends) {
        await this.end();
        this.onRefused();
      }
      throw error;
    }
  }

  private async loseScope(scope: string): Promise<void> {
    const { token } = this;
    if (token) await this.keep({ ...token, scope: token.scope.replace(scope, '').trim() });
  }
}

const isAboutScope = (data: any): boolean =>
  Array.isArray(data?.errors) &&
  data.errors.some(({ errorType }: { errorType?: string }) => errorType === 'insufficient_scope');

export const fitbitLogin = new FitbitLogin();
