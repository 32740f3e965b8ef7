import { observer } from 'mobx-react';
import { Calendar } from '@/components/times/Calendar';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { AppText, HeaderText } from '@/components/look/texts';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface FirstDayCardProps {
  value: string | undefined;
  onChange: (day: string) => void;
}

/** Asks for the first day of the last period, without which nothing can be predicted. */
export const FirstDayCard = observer(({ value, onChange }: FirstDayCardProps) => (
  <Card padded>
    <HeaderText type="sheetTitle">{translations.cycle_last_period}</HeaderText>
    <AppText type="text">{translations.infopop_cycle_description1}</AppText>
    <Calendar value={value} onChange={onChange} maximum={GlobalStore.today} />
  </Card>
));

/** Shows the first day of the last period. Tapping it leads to where it can be changed. */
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
