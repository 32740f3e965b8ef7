import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import translations, { fill } from '@/i18n/translations';

interface Access {
  allow_view: boolean;
  allow_adherence: boolean;
}

interface AccessRowsProps extends Access {
  /** Who gets to see it. */
  name: string;
  /** They see something else than the switches say: the service doesn't know of a change yet, or another way is open. */
  isUnsure?: boolean;
  onChange: (access: Partial<Access>) => void;
}

/** What somebody may see of the person. Beside each switch stands what that comes to, on or off. */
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
