import { observer } from 'mobx-react';
import { View } from 'react-native';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { TextButton } from '../buttons/Button';
import { Card } from '../look/Card';
import { PreviousNext } from '../buttons/PreviousNext';
import { Icon } from '../look/Icon';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

/** The period of a report, with arrows to move it and a button that returns to today. */
export const RangeCard = observer(({ scope, onPress }: { scope: ReportScope; onPress: () => void }) => {
  const styles = useStyles();
  const { range, canMove, isUpToToday } = scope;
  const text = rangeText(range);
  return (
    <View>
      <Card>
        <View style={styles.card}>
          <PreviousNext
            previousLabel={translations.earlier}
            nextLabel={translations.later}
            period={text}
            hasPrevious={canMove}
            hasNext={canMove}
            onMove={scope.moveRange}
          >
            <Press
              aria-label={`${text}, ${translations.reports_duration}`}
              onPress={onPress}
              style={styles.range}
            >
              <Icon name="calendar" size={18} color="link" />
              <AppText type="row" style={styles.text}>
                {text}
              </AppText>
            </Press>
          </PreviousNext>
        </View>
      </Card>
      {!isUpToToday && (
        <View style={styles.today}>
          <TextButton text={translations.show_up_today} onPress={scope.extendToToday} />
        </View>
      )}
    </View>
  );
});

const useStyles = themedStyles(({ radius, size, space }) => ({
  card: { padding: space.xs },
  range: {
    flex: 1,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.field,
  },
  text: { flexShrink: 1, textAlign: 'center' },
  today: { alignItems: 'center', marginBottom: -space.s },
}));
