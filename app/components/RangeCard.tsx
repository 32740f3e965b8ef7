/*
 * Draws the days that a report covers, between two arrows. It holds no state: the arrows ask the
 * scope to move by -1 or 1, and the new range comes back through the scope, which `observer`
 * watches. A press on the dates is left to the owner. The button that leads back to today is there
 * only while the range isn't up to today.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { IconButton, TextButton } from './Button';
import { Card } from './Card';
import { Flanked } from './Flanked';
import { Icon } from './Icon';
import { Press } from './Press';
import { AppText } from './texts';
import { themedStyles } from './theme';

/** From when to when, with the way to the days before and after, and back to today. */
export const RangeCard = observer(({ scope, onPress }: { scope: ReportScope; onPress: () => void }) => {
  const styles = useStyles();
  // These are read while drawing, which is how `observer` learns to redraw the card when one of
  // them changes. A single `canMove` switches both arrows on or off.
  const { range, canMove, isUpToToday } = scope;
  const text = rangeText(range);
  return (
    <View>
      <Card>
        <View style={styles.card}>
          <Flanked
            left={
              <IconButton
                on="bare"
                icon="back"
                label={translations.earlier}
                disabled={!canMove}
                onPress={() => scope.move(-1)}
              />
            }
            right={
              <IconButton
                on="bare"
                icon="next"
                label={translations.later}
                disabled={!canMove}
                onPress={() => scope.move(1)}
              />
            }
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
          </Flanked>
        </View>
      </Card>
      {!isUpToToday && (
        <View style={styles.today}>
          <TextButton text={translations.show_up_today} onPress={scope.showUpToToday} />
        </View>
      )}
    </View>
  );
});

/**
 * `flexShrink` lets a long range wrap beside the calendar icon in place of pushing it aside. The
 * negative margin under the button takes `space.s` off the gap to whatever follows.
 */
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
