import { AppText } from '../look/texts';
import { useTheme } from '../look/theme';
import translations from '@/i18n/translations';

/** The advice to ask a doctor before changing a medication. Stands below all information about medications. */
export function MedicationWarning() {
  const { space } = useTheme();
  return (
    <AppText type="note" style={{ textAlign: 'center', paddingHorizontal: space.m, paddingTop: space.s }}>
      {translations.DrugInfoWarnignText}
    </AppText>
  );
}
