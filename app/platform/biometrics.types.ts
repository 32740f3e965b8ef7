/**
 * - failed: the wrong face, finger or code.
 * - cancelled: the user or the phone ended the prompt. Don't ask again right away.
 * - unavailable: the phone can't authenticate, for example without a screen lock.
 */
export type AuthenticationResult = 'passed' | 'failed' | 'cancelled' | 'unavailable';

export interface Biometrics {
  /** True if the phone has a screen lock, be it only a passcode. */
  available(): Promise<boolean>;
  /**
   * Returns the name for buttons: "FaceID", "TouchID" or "Fingerprint". Empty if the phone has only a
   * passcode.
   */
  kind(): Promise<string>;
  /** Asks the user to authenticate. */
  authenticate(reason: string, cancelLabel: string): Promise<AuthenticationResult>;
}
