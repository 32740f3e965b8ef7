import { outsideServices } from '@/config/outsideServices';
import { thirdPartyClient } from './httpClient';

const createFeature = (type: string) => ({ type, maxResults: 15, model: 'builtin/stable' });

/** False if no text detection is configured. Hide the buttons that need it then. */
export const canDetectText = (): boolean => outsideServices.textDetection.address !== '';

/**
 * Returns the texts on a photo, a data URL: first the whole text, then each word. Throws if the request
 * fails.
 */
export async function detectText(photo: string): Promise<string[]> {
  const { address, key } = outsideServices.textDetection;
  const request = {
    image: { content: photo.slice(photo.indexOf(',') + 1), source: { gcsImageUri: '', imageUri: '' } },
    features: [createFeature('LABEL_DETECTION'), createFeature('DOCUMENT_TEXT_DETECTION')],
  };
  const path = `${address.replace(/\/+$/, '')}/v1/images:annotate`;
  const { data } = await thirdPartyClient.post(path, { requests: [request] }, { params: { key } });
  const texts: { description?: unknown }[] = data?.responses?.[0]?.textAnnotations ?? [];
  return texts.flatMap(({ description }) => (typeof description === 'string' ? [description] : []));
}
