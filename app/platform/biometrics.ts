import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { Biometrics } from './biometrics.types';

const { AuthenticationType, SecurityLevel } = LocalAuthentication;

/** These say that the phone cannot ask, not that the wrong person answered. */
const cannotAsk = ['not_enrolled', 'not_available', 'passcode_not_set', 'no_space'];
/** Somebody ended the question, or the phone asks nobody for a while after too many wrong answers. */
const isOver = ['user_cancel', 'system_cancel', 'app_cancel', 'lockout'];

export const biometrics: Biometrics = {
  available: async () => (await LocalAuthentication.getEnrolledLevelAsync()) !== SecurityLevel.NONE,

  async kind() {
    const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
    if (kinds.includes(AuthenticationType.FACIAL_RECOGNITION) && Platform.OS === 'ios') return 'FaceID';
    if (!kinds.includes(AuthenticationType.FINGERPRINT)) return '';
    return Platform.OS === 'ios' ? 'TouchID' : 'Fingerprint';
  },

  async authenticate(reason, cancel) {
    if (!(await biometrics.available())) return 'unavailable';
    const answer = await LocalAuthentication.authenticateAsync({
      promptMessage: reason,
      cancelLabel: cancel,
    });
    if (answer.success) return 'passed';
    if (cannotAsk.includes(answer.error)) return 'unavailable';
    return isOver.includes(answer.error) ? 'cancelled' : 'failed';
  },
};
