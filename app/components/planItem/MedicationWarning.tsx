import { AppText } from '../look/texts';
import { useTheme } from '../look/theme';
import translations from '@/i18n/translations';

/** Below what the app tells of medications: whom to ask before changing anything. */
export function MedicationWarning() {
  const { space } = useTheme();
  return (
    <AppText type="note" style={{ textAlign: 'center', paddingHorizontal: space.m, paddingTop: space.s }}>
      {translations.DrugInfoWarnignText}
    </AppText>
  );
}
