import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import { thirdPartyClient } from './httpClient';

/** Returns the latest version of the app in the phone's store, or undefined if it isn't known. */
export async function storeVersion(): Promise<string | undefined> {
  const { storeVersions: address } = outsideServices;
  const { platform } = deviceInfo;
  if (!address || platform === 'web') return undefined;
  const id = platform === 'ios' ? flavourConstants.APP_STORE_ID : flavourConstants.BUNDLE_ID;
  try {
    const { data } = await thirdPartyClient.get(address, { params: { platform, id } });
    return /^\d+(\.\d+)*$/.exec(String(data?.version ?? ''))?.[0];
  } catch {
    return undefined;
  }
}
