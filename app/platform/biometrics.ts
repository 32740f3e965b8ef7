import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { Biometrics } from './biometrics.types';

const { AuthenticationType, SecurityLevel } = LocalAuthentication;

/** These say that the phone cannot ask, not that the wrong person answered. */
const cannotAsk = ['not_enrolled', 'not_available', 'passcode_not_set', 'no_space'];

export const biometrics: Biometrics = {
  available: async () => (await LocalAuthentication.getEnrolledLevelAsync()) !== SecurityLevel.NONE,

  async kind() {
    const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
    if (kinds.includes(AuthenticationType.FACIAL_RECOGNITION) && Platform.OS === 'ios') return 'FaceID';
    if (!kinds.includes(AuthenticationType.FINGERPRINT)) return '';
    return Platform.OS === 'ios' ? 'TouchID' : 'Fingerprint';
  },

  async authenticate(reason) {
    if (!(await biometrics.available())) return 'unavailable';
    const answer = await LocalAuthentication.authenticateAsync({
      promptMessage: reason,
      cancelLabel: 'Cancel',
    });
    if (answer.success) return 'passed';
    return cannotAsk.includes(answer.error) ? 'unavailable' : 'failed';
  },
};
