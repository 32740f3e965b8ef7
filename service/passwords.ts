import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const computeHash = (password: string, salt: string) =>
  promisify(scrypt)(password, salt, 32) as Promise<Buffer>;

/** Returns the salt and the hash of a password, for storing. */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${(await computeHash(password, salt)).toString('hex')}`;
}

/** True if the password is the one that `hashPassword` has made this text from. */
export async function checkPassword(password: string, saltAndHash: string): Promise<boolean> {
  const [salt, hash] = saltAndHash.split(':');
  return timingSafeEqual(await computeHash(password, salt), Buffer.from(hash, 'hex'));
}
