import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/**
 * What a provider says of somebody: who they are there (`sub`), and for whom it is meant (`aud`). Some say of the
 * address that nobody has verified it.
 */
type Claims = Record<string, string> & { aud: string; sub: string; email_verified?: boolean | string };

/** The stand-in runs in this very process, so both sides know the key. */
const key = randomBytes(32);
/** Long enough for the questions of a sign-up, in seconds. */
const lifetime = 60 * 60;

const packed = (content: object): string => Buffer.from(JSON.stringify(content)).toString('base64url');
const signatureOf = (content: string): Buffer => createHmac('sha256', key).update(content).digest();
const now = (): number => Math.floor(Date.now() / 1000);

/** A token as providers make them. */
export function signed(claims: object): string {
  const content = `${packed({ alg: 'HS256', typ: 'JWT' })}.${packed({ ...claims, exp: now() + lifetime })}`;
  return `${content}.${signatureOf(content).toString('base64url')}`;
}

/** Nothing when the provider did not sign it, or too long ago. */
export function claimsIn(token: string): Claims | undefined {
  const [head, claims, signature] = token.split('.');
  const sent = Buffer.from(signature ?? '', 'base64url');
  const expected = signatureOf(`${head}.${claims}`);
  if (sent.length !== expected.length || !timingSafeEqual(sent, expected)) return undefined;
  const { exp, ...said } = JSON.parse(Buffer.from(claims, 'base64url').toString());
  return exp > now() ? said : undefined;
}

interface ProvenPerson {
  /** Empty where the provider keeps it private. */
  email: string;
  isEmailProven: boolean;
}

/** Who this is in the provider's own words. An id alone can be known to anybody, and an address typed by anybody. */
export function wordOfProvider(provider: string, id: string, token: string): ProvenPerson | undefined {
  const claims = claimsIn(token);
  if (claims?.aud !== provider || claims.sub !== id) return undefined;
  const { email = '', email_verified } = claims;
  return { email, isEmailProven: email !== '' && String(email_verified) !== 'false' };
}
