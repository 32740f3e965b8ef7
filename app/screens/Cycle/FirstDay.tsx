import { observer } from 'mobx-react';
import { Calendar } from '@/components/times/Calendar';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { AppText, HeaderText } from '@/components/look/texts';
import { dateText } from '@/i18n/dates';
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

/** The day as it is known, and the way to another one. */
export const FirstDayRow = ({ day, onPress }: { day: string; onPress: () => void }) => (
  <Row
    whole
    icon="drop"
    tracker="cycle"
    name={translations.cycle_last_period}
    state={dateText(day)}
    onPress={onPress}
  />
);
