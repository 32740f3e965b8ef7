import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { AuthenticationResult, Biometrics } from './biometrics.types';

const { AuthenticationType, SecurityLevel } = LocalAuthentication;

/** Errors that mean that the phone can't authenticate, not that the wrong person tried. */
const unavailableErrors = ['not_enrolled', 'not_available', 'passcode_not_set', 'no_space'];
/** The user or the system ended the prompt, or it is locked after too many failed attempts. */
const cancelErrors = ['user_cancel', 'system_cancel', 'app_cancel', 'lockout'];

export const biometrics: Biometrics = {
  available: async () => (await LocalAuthentication.getEnrolledLevelAsync()) !== SecurityLevel.NONE,

  /** Returns "FaceID", "TouchID" or "Fingerprint". Empty if the phone has only a passcode. */
  async kind() {
    const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
    if (kinds.includes(AuthenticationType.FACIAL_RECOGNITION) && Platform.OS === 'ios') return 'FaceID';
    if (!kinds.includes(AuthenticationType.FINGERPRINT)) return '';
    return Platform.OS === 'ios' ? 'TouchID' : 'Fingerprint';
  },

  async authenticate(reason, cancelLabel): Promise<AuthenticationResult> {
    if (!(await biometrics.available())) return 'unavailable';
    const answer = await LocalAuthentication.authenticateAsync({
      promptMessage: reason,
      cancelLabel,
    });
    if (answer.success) return 'passed';
    if (unavailableErrors.includes(answer.error)) return 'unavailable';
    return cancelErrors.includes(answer.error) ? 'cancelled' : 'failed';
  },
};
