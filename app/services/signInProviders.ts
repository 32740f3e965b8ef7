import { buildConstants } from '@/config/buildConstants';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { returnAddresses } from '@/config/returnSchemes';
import type { ProviderName, ProviderProfile } from '@/domain/records/providers';
import { appleSignIn } from '@/platform/appleSignIn';
import { deviceInfo } from '@/platform/deviceInfo';
import { signInWindow } from '@/platform/signInWindow';
import { thirdPartyClient } from './httpClient';
import {
  parseRedirect,
  codeChallengeOf,
  codeExchangeForm,
  createSignInRequest,
  type SignInRequest,
} from './signInRequest';

/** The user's profile at a provider, with the signed token that our service verifies. */
export interface ProviderIdentity {
  provider: ProviderName;
  profile: ProviderProfile;
  token: string;
}

/**
 * The OAuth 2 settings of a provider. `answer` is the response type: an identity token, a code to exchange
 * for one, or an access token.
 */
interface Provider {
  page: string;
  clientId: string;
  scope: string;
  answer: 'id_token' | 'code' | 'token';
  /** The redirect address that opens the app again. */
  returnAddress: string;
  /** The endpoint that exchanges a code for tokens. */
  tokens?: string;
  /** The endpoint that returns the profile for an access token. */
  me?: string;
}

const { signIn } = outsideServices;
const isBrowser = deviceInfo.platform === 'web';
const mockAddress = signIn.standIn && buildConstants.BASE_API_URL + signIn.standIn;

const googleClientIds = {
  web: signIn.googleWebClientId,
  ios: flavourConstants.GOOGLE_IOS_CLIENT_ID,
  android: flavourConstants.GOOGLE_ANDROID_CLIENT_ID,
};
const googleClientId = googleClientIds[deviceInfo.platform];

const providers: Record<ProviderName, Provider | null> = {
  Google: {
    page: 'https://accounts.google.com/o/oauth2/v2/auth',
    clientId: googleClientId,
    scope: 'openid email profile',
    answer: isBrowser ? 'id_token' : 'code',
    returnAddress: returnAddresses.google(googleClientId),
    tokens: 'https://oauth2.googleapis.com/token',
  },
  // Apple's sign-in is built into the phone.
  Apple: null,
  Facebook: {
    page: 'https://www.facebook.com/v23.0/dialog/oauth',
    clientId: signIn.facebookAppId,
    scope: 'public_profile,email',
    answer: 'token',
    returnAddress: returnAddresses.facebook,
    me: 'https://graph.facebook.com/me',
  },
};

/** Returns a mock provider for development, with the same protocol. */
const mockProvider = (name: ProviderName): Provider => ({
  page: `${mockAddress}/page`,
  clientId: name,
  scope: providers[name]?.scope ?? 'openid email name',
  answer: providers[name]?.answer ?? 'id_token',
  returnAddress: returnAddresses.standIn,
  tokens: `${mockAddress}/tokens`,
  me: `${mockAddress}/me`,
});

/** Returns the settings of a provider, or null for Apple, whose sign-in is built into the phone. */
const findOauthSettings = (name: ProviderName): Provider | null =>
  mockAddress ? mockProvider(name) : providers[name];

/** Returns the providers that this build and this phone support. */
export async function availableProviders(): Promise<ProviderName[]> {
  const names: ProviderName[] = ['Google', 'Apple', 'Facebook'];
  const hasApple = Boolean(mockAddress) || (await appleSignIn.isSupported());
  return names.filter((name) => (name === 'Apple' ? hasApple : Boolean(findOauthSettings(name)?.clientId)));
}

/** Lets the user sign in at a provider. Resolves to null if they cancel, and throws if the provider fails. */
export async function signInAtProvider(name: ProviderName): Promise<ProviderIdentity | null> {
  const provider = findOauthSettings(name);
  const answer = provider ? await askProvider(provider) : await askApple();
  return answer && { provider: name, ...answer };
}

type Answer = Omit<ProviderIdentity, 'provider'> | null;

/** Opens the phone's sign-in with Apple. Resolves to null if the user cancels. */
async function askApple(): Promise<Answer> {
  const account = await appleSignIn.signIn();
  if (!account) return null;
  const { givenName, familyName } = account.fullName ?? {};
  const profile = profileOf({ id: account.user, email: account.email, first: givenName, last: familyName });
  return { profile, token: account.identityToken ?? '' };
}

/** Opens the provider's sign-in page. Resolves to null if the user cancels. */
async function askProvider(provider: Provider): Promise<Answer> {
  const request = createSignInRequest(provider.returnAddress);
  const redirectAddress = await signInWindow(
    await createPageAddress(provider, request),
    request.returnAddress,
  );
  const redirect = redirectAddress && parseRedirect(redirectAddress, request);
  if (!redirect) return null;
  if (provider.answer === 'token') return fetchProfile(provider, redirect.get('access_token'));
  const token =
    provider.answer === 'code'
      ? await exchangeCodeForToken(provider, request, redirect.get('code'))
      : redirect.get('id_token');
  const claims = claimsOf(token);
  if (claims.nonce !== request.nonce) throw new Error('A token for another question');
  const { sub: id, email, given_name: first, family_name: last } = claims;
  return { profile: profileOf({ id, email, first, last }), token: token! };
}

/** Returns the address of the provider's sign-in page, with the parameters of this request. */
async function createPageAddress(provider: Provider, request: SignInRequest): Promise<string> {
  const { returnAddress, state, nonce } = request;
  const fields = new URLSearchParams({
    client_id: provider.clientId,
    redirect_uri: returnAddress,
    response_type: provider.answer,
    scope: provider.scope,
    state,
    nonce,
    // Otherwise, Google doesn't ask: on a shared phone, it could sign in another person.
    prompt: 'select_account',
    ...(provider.answer === 'code' && (await codeChallengeOf(request))),
  });
  return `${provider.page}?${fields}`;
}

/** Exchanges a code for an identity token. */
async function exchangeCodeForToken(
  provider: Provider,
  request: SignInRequest,
  code: string | null,
): Promise<string> {
  const form = new URLSearchParams(codeExchangeForm(request, provider.clientId, code));
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  return (await thirdPartyClient.post(provider.tokens!, form.toString(), { headers })).data.id_token;
}

/** Fetches the profile that belongs to an access token. Throws if the token is missing. */
async function fetchProfile(provider: Provider, token: string | null): Promise<Answer> {
  if (!token) throw new Error('No token');
  const params = { fields: 'email,name,first_name,middle_name,last_name', access_token: token };
  const { data } = await thirdPartyClient.get(provider.me!, { params });
  const { id, email, name, first_name: first, last_name: last } = data;
  return { profile: profileOf({ id, email, name, first, last }), token };
}

/**
 * Returns the claims of an identity token without verifying it: our service does that, and here they only
 * fill in a form.
 */
function claimsOf(token: string | null): Record<string, string> {
  const content = token?.split('.')[1];
  if (!content) throw new Error('No token');
  const bytes = atob(content.replace(/-/g, '+').replace(/_/g, '/'));
  const escaped = [...bytes].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}

interface RawProfile {
  id?: string;
  email?: string | null;
  name?: string;
  first?: string | null;
  last?: string | null;
}

/**
 * Returns the profile with empty texts for what is missing. Without a name, joins the first and the last one.
 */
const profileOf = ({ id = '', email, name, first, last }: RawProfile): ProviderProfile => ({
  id: String(id),
  email: email ?? '',
  name: name ?? [first, last].filter(Boolean).join(' '),
  first_name: first ?? '',
  last_name: last ?? '',
});
