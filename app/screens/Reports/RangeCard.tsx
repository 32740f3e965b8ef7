/*
 * Shows the range of days in `history` between two arrows that move it, and a button below that
 * leads back to today. The card keeps no state of its own: the arrows call `history.move`, and the
 * observer draws the new range. Pressing the range itself is left to the caller's `onPress`.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { IconButton, TextButton } from '@/components/Button';
import { Card } from '@/components/Card';
import { Flanked } from '@/components/Flanked';
import { Icon } from '@/components/Icon';
import { Press } from '@/components/Press';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import translations from '@/i18n/translations';
import type { LogHistory } from './LogHistory';
import { rangeText } from './rangeText';

/** From when to when, with the way to the days before and after, and back to today. */
export const RangeCard = observer(({ history, onPress }: { history: LogHistory; onPress: () => void }) => {
  const styles = useStyles();
  // `canMove` disables both arrows together, and `isUpToToday` hides the button for today, as it
  // would change nothing then.
  const { range, canMove, isUpToToday } = history;
  // Used twice: as the visible text and at the start of the spoken label, so a screen reader names
  // the dates before the purpose of the button.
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
                onPress={() => history.move(-1)}
              />
            }
            right={
              <IconButton
                on="bare"
                icon="next"
                label={translations.later}
                disabled={!canMove}
                onPress={() => history.move(1)}
              />
            }
          >
            <Press
              aria-label={`${text}. ${translations.reports_duration}`}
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
          <TextButton text={translations.show_up_today} onPress={history.showUpToToday} />
        </View>
      )}
    </View>
  );
});

/**
 * `flexShrink` lets a long range wrap beside the icon instead of pushing past the arrows. The
 * negative margin below the button for today pulls the content that follows closer by `space.s`.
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
