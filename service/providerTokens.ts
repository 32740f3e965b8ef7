import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/**
 * What a sign-in provider confirms: the user's id there (`sub`), and the app that the token is for (`aud`).
 * Some providers also say whether the email address is verified.
 */
type Claims = Record<string, string> & { aud: string; sub: string; email_verified?: boolean | string };

/** The stand-in provider runs in the same process, so both sides can use this key. */
const key = randomBytes(32);
/** In seconds. It has to outlast the questions of a sign-up. */
const lifetime = 60 * 60;

const encode = (content: object): string => Buffer.from(JSON.stringify(content)).toString('base64url');
const sign = (content: string): Buffer => createHmac('sha256', key).update(content).digest();
const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

/** Creates a signed token (JWT), as sign-in providers do. */
export function createToken(claims: object): string {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, exp: nowInSeconds() + lifetime })}`;
  return `${content}.${sign(content).toString('base64url')}`;
}

/** Returns the claims of a token. Undefined if its signature is wrong, or it has expired. */
export function verifyToken(token: string): Claims | undefined {
  const [head, claims, signature] = token.split('.');
  const sent = Buffer.from(signature ?? '', 'base64url');
  const expected = sign(`${head}.${claims}`);
  if (sent.length !== expected.length || !timingSafeEqual(sent, expected)) return undefined;
  const { exp, ...claimsOfToken } = JSON.parse(Buffer.from(claims, 'base64url').toString());
  return exp > nowInSeconds() ? claimsOfToken : undefined;
}

interface ProviderPerson {
  /** Empty if the user hides their address from the app. */
  email: string;
  isEmailProven: boolean;
}

/**
 * Returns the user's email address at the sign-in provider, and whether it is proven. Undefined if the
 * token isn't valid for this provider and user id. Without a token, anybody could send somebody else's
 * id.
 */
export function verifyProviderToken(provider: string, id: string, token: string): ProviderPerson | undefined {
  const claims = verifyToken(token);
  if (claims?.aud !== provider || claims.sub !== id) return undefined;
  const { email = '', email_verified } = claims;
  return { email, isEmailProven: email !== '' && String(email_verified) !== 'false' };
}
