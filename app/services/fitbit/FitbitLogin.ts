import { outsideServices } from '@/config/outsideServices';
import { failureOf, isRefusal, thirdPartyClient } from '../httpClient';
import { secrets } from '../secrets';

/** The tokens of the user's sign-in at Fitbit. They expire after some hours, and are renewed. */
export interface FitbitToken {
  access_token: string;
  /** Can be used once. */
  refresh_token: string;
  user_id: string;
  /** The allowed scopes, in capitals. */
  scope: string;
}

interface DataRequest {
  path: string;
  /** Determines the units of the answer. */
  language: string;
  scope: string;
}

const tokenSecret = 'fitbit_token';
/** The key of a sign-in request that waits for Fitbit's answer, see `signIn`. */
export const signInRequestSecret = 'fitbit_question';
/** The default pause after Fitbit's rate limit was reached, in seconds. */
const defaultPause = 60 * 60;

const withoutSlash = (address: string): string => address.replace(/\/+$/, '');

/** Reads a JSON value from secure storage. Returns null if it is missing or damaged. */
export async function readSecret<Value>(key: string): Promise<Value | null> {
  try {
    return JSON.parse((await secrets.get(key)) ?? 'null') as Value | null;
  } catch {
    return null;
  }
}

/** Posts a form to Fitbit's sign-in service, and returns the answer. */
async function postForm(path: string, fields: Record<string, string>): Promise<any> {
  const form = new URLSearchParams({ client_id: outsideServices.fitbit.clientId, ...fields });
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const address = `${withoutSlash(outsideServices.fitbit.address)}/oauth2/${path}`;
  return (await thirdPartyClient.post(address, form.toString(), { headers })).data;
}

/** Requests a token, in exchange for a code or a refresh token. */
async function requestToken(fields: Record<string, string>): Promise<FitbitToken> {
  const { access_token, refresh_token, user_id, scope } = await postForm('token', fields);
  if (!access_token) throw new Error('No token');
  return { access_token, refresh_token, user_id, scope: String(scope).toUpperCase() };
}

/** How long to wait for another browser window that may be storing a renewed token, in milliseconds. */
const otherWindowDelay = 1000;

/** Returns the token that another browser window has renewed, or null. A token can be renewed only once. */
async function renewedElsewhere({ access_token }: FitbitToken): Promise<FitbitToken | null> {
  const stored = await readSecret<FitbitToken>(tokenSecret);
  return stored && stored.access_token !== access_token ? stored : null;
}

/** True if Fitbit refused the request itself, so that a retry would fail, too. */
function isRefused(error: unknown): boolean {
  const failure = failureOf(error);
  return failure === 'expired' || isRefusal(failure);
}

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** The user's sign-in at Fitbit on this phone. */
class FitbitLogin {
  token: FitbitToken | null = null;
  /** Called when the token changes or is removed. */
  onChange: (token: FitbitToken | null) => void = () => undefined;
  /** Called when Fitbit has ended the sign-in, so that the user has to sign in again. */
  onRefused: () => void = () => undefined;
  private loading: Promise<void> | null = null;
  private renewing: Promise<FitbitToken> | null = null;
  /** Counts sign-outs. A request that began before the last one must not store its token. */
  private signOuts = 0;
  /** The access token of the last sign-out. */
  private endedToken: string | undefined;
  private rateLimitedUntil = 0;
  /** Tokens that couldn't be revoked offline. They are only in memory. */
  private unrevokedTokens: FitbitToken[] = [];

  /** Loads the stored token, but only once. Ignores it if the user has signed in or out meanwhile. */
  load(): Promise<void> {
    const { signOuts } = this;
    this.loading ??= readSecret<FitbitToken>(tokenSecret).then((stored) => {
      if (stored && !this.token && signOuts === this.signOuts) this.setToken(stored);
    });
    return this.loading;
  }

  /**
   * Takes over a token from the settings, where early versions stored it. Ignores it if there is another one,
   * or after a sign-out.
   */
  async adoptLegacyToken(token: FitbitToken): Promise<void> {
    await this.load();
    if (!this.token && token.access_token !== this.endedToken) await this.storeToken(token);
  }

  /** Completes a sign-in by exchanging the code for a token. Throws if the phone can't store the token. */
  async signIn(form: Record<string, string>): Promise<void> {
    const { signOuts } = this;
    await this.storeToken(await requestToken(form), signOuts);
    this.rateLimitedUntil = 0;
    if (await readSecret(tokenSecret)) return;
    // Secure storage has failed: the next start would have no token, so tell the user now.
    await this.signOut();
    throw new Error('The phone has not kept the token');
  }

  /** Signs out: deletes the token and a sign-in that has begun, and revokes the token at Fitbit. */
  async signOut(): Promise<void> {
    this.signOuts++;
    const { token } = this;
    this.setToken(null);
    const stored = await readSecret<FitbitToken>(tokenSecret);
    this.endedToken = (token ?? stored)?.access_token;
    if (token) this.revoke(token);
    // Another window may have renewed the token.
    if (stored && stored.access_token !== token?.access_token) this.revoke(stored);
    await Promise.all([tokenSecret, signInRequestSecret].map((key) => secrets.remove(key)));
  }

  /**
   * Revokes a token at Fitbit in the background. If that fails offline, `retryRevocations` tries it
   * again.
   */
  private revoke(token: FitbitToken): void {
    postForm('revoke', { token: token.refresh_token || token.access_token }).catch((error) => {
      if (!isRefused(error)) this.unrevokedTokens.push(token);
    });
  }

  /** Revokes the tokens of offline sign-outs. Call it when the connection is back. */
  retryRevocations(): void {
    for (const token of this.unrevokedTokens.splice(0)) this.revoke(token);
  }

  private setToken(token: FitbitToken | null): void {
    this.token = token;
    this.onChange(token);
  }

  /**
   * Stores a new token before using it, as the former one is no longer valid. `signOutsBefore` is the
   * value of `signOuts` when the token was requested: if the user has signed out since, revokes the
   * token and throws.
   */
  async storeToken(token: FitbitToken, signOutsBefore = this.signOuts): Promise<FitbitToken> {
    if (signOutsBefore === this.signOuts)
      await secrets.set(tokenSecret, JSON.stringify(token)).catch(() => undefined);
    if (signOutsBefore === this.signOuts) {
      this.setToken(token);
      return token;
    }
    await secrets.remove(tokenSecret);
    this.revoke(token);
    throw new Error('Signed out meanwhile');
  }

  // ---------------------------------------------------------------- requests

  /**
   * Reads data from Fitbit, with a renewed token if the old one has expired. Throws if that fails. After
   * a rate limit, throws without asking until it is over. If the user doesn't allow the scope, removes
   * it from the token.
   */
  async get({ path, language, scope }: DataRequest): Promise<any> {
    const { token } = this;
    if (!token) throw new Error('Not signed in at Fitbit');
    if (Date.now() < this.rateLimitedUntil) throw new Error('Fitbit wants to be left alone for a while');
    const requestData = ({ access_token }: FitbitToken) =>
      thirdPartyClient.get(`${withoutSlash(outsideServices.fitbit.address)}/${path}`, {
        headers: { Authorization: `Bearer ${access_token}`, 'Accept-Language': language },
        validateStatus: () => true,
      });
    const first = await requestData(token);
    const { status, data, headers } =
      first.status === 401 ? await requestData(await this.renew(token)) : first;
    if (status === 429)
      this.rateLimitedUntil = Date.now() + (Number(headers?.['retry-after']) || defaultPause) * 1000;
    if (status === 403 && isAboutScope(data)) await this.removeScope(scope);
    if (status !== 200 || typeof data !== 'object')
      throw new Error(`Request failed with status code ${status}`);
    return data;
  }

  /** Returns a token to use instead of `used`, which has expired. Simultaneous calls share one renewal. */
  private renew(used: FitbitToken): Promise<FitbitToken> {
    if (this.token && this.token.access_token !== used.access_token) return Promise.resolve(this.token);
    this.renewing ??= this.renewNow(used).finally(() => (this.renewing = null));
    return this.renewing;
  }

  /**
   * Renews the token, unless another browser window has. Throws if that fails. If Fitbit refuses, also
   * ends the sign-in and calls `onRefused`.
   */
  private async renewNow(used: FitbitToken): Promise<FitbitToken> {
    const { signOuts } = this;
    const renewed = await renewedElsewhere(used);
    if (renewed) return this.storeToken(renewed, signOuts);
    try {
      const { refresh_token } = used;
      return await this.storeToken(
        await requestToken({ grant_type: 'refresh_token', refresh_token }),
        signOuts,
      );
    } catch (error) {
      if (!isRefused(error)) throw error;
      const other =
        (await renewedElsewhere(used)) ?? (await pause(otherWindowDelay), await renewedElsewhere(used));
      if (other) return this.storeToken(other, signOuts);
      if (signOuts === this.signOuts) {
        await this.signOut();
        this.onRefused();
      }
      throw error;
    }
  }

  /** Removes a scope that the user doesn't allow from the token, so that it isn't requested again. */
  private async removeScope(scope: string): Promise<void> {
    const { token } = this;
    if (token) await this.storeToken({ ...token, scope: token.scope.replace(scope, '').trim() });
  }
}

/** True if the answer says that the user's sign-in doesn't include the scope. */
const isAboutScope = (data: any): boolean =>
  Array.isArray(data?.errors) &&
  data.errors.some(({ errorType }: { errorType?: string }) => errorType === 'insufficient_scope');

export const fitbitLogin = new FitbitLogin();
