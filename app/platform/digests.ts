import * as Crypto from 'expo-crypto';

/** 32 letters that nobody can guess. */
export const randomText = (): string =>
  [...Crypto.getRandomValues(new Uint8Array(16))].map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** As addresses carry it: base64 with "-" and "_", without its end. */
export async function sha256(text: string): Promise<string> {
  const { BASE64 } = Crypto.CryptoEncoding;
  const digest = await Crypto.digestStringAsync(Crypto.CryptoDigestAlgorithm.SHA256, text, {
    encoding: BASE64,
  });
  return digest.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
}
