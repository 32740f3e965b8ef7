import translations from '@/i18n/translations';

/**
 * Returns the text with which the app asks to be unlocked. `kind` comes from `biometrics`; '' stands for
 * the phone's passcode.
 */
export function lockPrompt(kind: string): string {
  if (kind === 'FaceID') return translations.scan_your_face;
  return kind ? translations.scan_your_finger : translations.authentication_required;
}

/**
 * Returns the label of the switch that locks the app: "Lock with Face ID". `kind` is the same as for
 * `lockPrompt`.
 */
export function lockSwitchLabel(kind: string): string {
  if (kind === 'FaceID') return translations.faceidprotection;
  return kind ? translations.touchidprotection : translations.passwordprotection;
}
