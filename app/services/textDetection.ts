import { outsideServices } from '@/config/outsideServices';
import { outsideClient } from './httpClient';

const wanted = (type: string) => ({ type, maxResults: 15, model: 'builtin/stable' });

/** Without an address there is nobody to ask, and no button that offers it. */
export const canDetectText = (): boolean => outsideServices.textDetection.address !== '';

/**
 * The texts on a photo, given as a data address: all of it first, then each word. An empty list when there are none;
 * a failure is raised.
 */
export async function detectText(photo: string): Promise<string[]> {
  const { address, key } = outsideServices.textDetection;
  const request = {
    image: { content: photo.slice(photo.indexOf(',') + 1), source: { gcsImageUri: '', imageUri: '' } },
    features: [wanted('LABEL_DETECTION'), wanted('DOCUMENT_TEXT_DETECTION')],
  };
  const path = `${address.replace(/\/+$/, '')}/v1/images:annotate`;
  const { data } = await outsideClient.post(path, { requests: [request] }, { params: { key } });
  const texts: { description?: unknown }[] = data?.responses?.[0]?.textAnnotations ?? [];
  return texts.flatMap(({ description }) => (typeof description === 'string' ? [description] : []));
}
