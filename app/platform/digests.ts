import * as Crypto from 'expo-crypto';

/** Returns 128 random bits as 32 hex digits. */
export const randomHex = (): string =>
  [...Crypto.getRandomValues(new Uint8Array(16))].map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** Returns the hash in base64url, without padding. */
export async function sha256(text: string): Promise<string> {
  const { BASE64 } = Crypto.CryptoEncoding;
  const digest = await Crypto.digestStringAsync(Crypto.CryptoDigestAlgorithm.SHA256, text, {
    encoding: BASE64,
  });
  return digest.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}
