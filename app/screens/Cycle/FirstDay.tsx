import { observer } from 'mobx-react';
import { Calendar } from '@/components/times/Calendar';
import { Card } from '@/components/look/Card';
import { AppText, HeaderText } from '@/components/look/texts';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface FirstDayProps {
  value: string | undefined;
  onChange: (day: string) => void;
}

/** The one thing that has to be known of a cycle. */
export const FirstDay = observer(({ value, onChange }: FirstDayProps) => (
  <Card padded>
    <HeaderText type="sheetTitle">{translations.cycle_last_period}</HeaderText>
    <AppText type="text">{translations.infopop_cycle_description1}</AppText>
    <Calendar value={value} onChange={onChange} maximum={GlobalStore.today} />
  </Card>
));
