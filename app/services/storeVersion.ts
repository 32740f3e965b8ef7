import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import { outsideClient } from './httpClient';

/** The version that the phone's store offers now; nothing when nobody can tell. */
export async function storeVersion(): Promise<string | undefined> {
  const { storeVersions: address } = outsideServices;
  const { platform } = deviceInfo;
  if (!address || platform === 'web') return undefined;
  const id = platform === 'ios' ? flavourConstants.APP_STORE_ID : flavourConstants.BUNDLE_ID;
  try {
    const { data } = await outsideClient.get(address, { params: { platform, id } });
    return /^\d+(\.\d+)*$/.exec(String(data?.version ?? ''))?.[0];
  } catch {
    return undefined;
  }
}
