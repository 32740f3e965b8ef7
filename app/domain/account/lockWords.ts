import translations from '@/i18n/translations';

/** What the phone asks its owner by: `kind` is that of `biometrics`. */
export function lockQuestion(kind: string): string {
  if (kind === 'FaceID') return translations.scan_your_face;
  return kind ? translations.scan_your_finger : translations.authentication_required;
}

/** What the switch for the lock is called. */
export function lockName(kind: string): string {
  if (kind === 'FaceID') return translations.faceidprotection;
  return kind ? translations.touchidprotection : translations.passwordprotection;
}
