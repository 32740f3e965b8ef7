import translations from '@/i18n/translations';

/**
 * Returns the text with which the app asks to be unlocked. `kind` comes from `biometrics`; '' stands for
 * the phone's passcode.
 */
export function lockPrompt(kind: string): string {
  if (kind === 'FaceID') return translations.scan_your_face;
  return kind ? translations.scan_your_finger : translations.authentication_required;
}

/** Returns the label of the lock's switch, by the same `kind`. */
export function lockName(kind: string): string {
  if (kind === 'FaceID') return translations.faceidprotection;
  return kind ? translations.touchidprotection : translations.passwordprotection;
}
