export interface Biometrics {
  /** Whether the phone can tell its owner, be it by its code. */
  available(): Promise<boolean>;
  /** What to call it on a button: "FaceID", "TouchID" or "Fingerprint"; empty when there is but the phone's code. */
  kind(): Promise<string>;
  /** Asks the person to prove who they are. A cancelled question has failed. */
  authenticate(reason: string): Promise<'passed' | 'failed' | 'unavailable'>;
}
