import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import translations, { fill } from '@/i18n/translations';

interface Access {
  allow_view: boolean;
  allow_adherence: boolean;
}

interface AccessRowsProps extends Access {
  /** The caregiver's name. */
  name: string;
  /**
   * True if the caregiver may see something else than the switches show: a change isn't sent yet, or
   * they also have access as the user's provider. Hides the explanations.
   */
  isUnsure?: boolean;
  onChange: (access: Partial<Access>) => void;
}

/** The switches for what a caregiver may see. The text below each switch explains its effect. */
export const AccessRows = ({ name, isUnsure, allow_view, allow_adherence, onChange }: AccessRowsProps) => (
  <Card>
    <Row
      icon="plan"
      name={translations.share_care_plans}
      state={
        isUnsure
          ? undefined
          : fill(allow_view ? translations.shares_care_plans : translations.shares_no_care_plans, { name })
      }
      on={allow_view}
      onPress={() => onChange({ allow_view: !allow_view })}
    />
    <Row
      icon="chart"
      name={translations.share_reports_notifications}
      state={
        isUnsure
          ? undefined
          : fill(allow_adherence ? translations.shares_reports : translations.shares_no_reports, { name })
      }
      on={allow_adherence}
      onPress={() => onChange({ allow_adherence: !allow_adherence })}
    />
  </Card>
);
