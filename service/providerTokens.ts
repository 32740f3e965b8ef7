import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** What a provider says of somebody: who they are there (`sub`), and for whom it is meant (`aud`). */
type Claims = Record<string, string> & { aud: string; sub: string };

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
export function claimsIn(token: unknown): Claims | undefined {
  const [head, claims, signature] = String(token).split('.');
  const sent = Buffer.from(signature ?? '', 'base64url');
  const expected = signatureOf(`${head}.${claims}`);
  if (sent.length !== expected.length || !timingSafeEqual(sent, expected)) return undefined;
  const { exp, ...said } = JSON.parse(Buffer.from(claims, 'base64url').toString());
  return exp > now() ? said : undefined;
}

/** Whether the provider itself says who this is: an id alone can be known to anybody. */
export function isWordOfProvider(login: Record<string, unknown>): boolean {
  const { provider_name, provider_id, provider_token } = login;
  const claims = claimsIn(provider_token);
  return claims !== undefined && claims.aud === provider_name && claims.sub === String(provider_id);
}
