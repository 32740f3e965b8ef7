/**
 * failed: the phone did not recognise the person. cancelled: they, or the phone, ended the question, and asking again at
 * once would be no use. unavailable: the phone has no way to ask.
 */
export type Answer = 'passed' | 'failed' | 'cancelled' | 'unavailable';

export interface Biometrics {
  /** Whether the phone can tell its owner, be it by its code. */
  available(): Promise<boolean>;
  /** What to call it on a button: "FaceID", "TouchID" or "Fingerprint"; empty when there is but the phone's code. */
  kind(): Promise<string>;
  /** Asks the person to prove who they are. `cancel` is the text of the button that ends the question. */
  authenticate(reason: string, cancel: string): Promise<Answer>;
}
