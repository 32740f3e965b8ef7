import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText, HeaderText } from '@/components/look/texts';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { stoolColors } from '@/domain/basics/sharedConstants';
import type { Tracker } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { FormChoice } from '@/screens/Stool/FormChoice';
import type { Adding } from './Adding';

/** What the plus offers: an entry for now, a new item of the plan, and the reminders as they are set up. */
export const AddSheet = observer(({ adding }: { adding: Adding }) => (
  <Sheet visible={adding.isOpen} onClose={adding.close} title={translations.today_add_title}>
    {adding.loggable.length > 0 && <LogNow adding={adding} />}
    {adding.plan ? (
      <Part title={translations.today_add_to_plan}>
        {adding.addable.map((tracker) => (
          <Row
            key={tracker.id}
            name={translations[tracker.title]}
            emoji={tracker.icon}
            tracker={tracker.color}
            onPress={() => adding.add(tracker)}
          />
        ))}
        <Row icon="more" name={translations.more} onPress={adding.addMore} />
        <Row icon="clock" name={translations.Manage_Reminders} onPress={adding.manage} />
        <Row icon="target" name={translations.mygoals} onPress={adding.setGoals} />
      </Part>
    ) : (
      <Part>
        <Row icon="plan" name={translations.create_care_plan} onPress={adding.makePlan} />
      </Part>
    )}
  </Sheet>
));

/** Stool is logged with one tap on its form, all else on a page of its own. */
const LogNow = observer(({ adding }: { adding: Adding }) => {
  const styles = useStyles();
  const { loggable } = adding;
  const others = loggable.filter(({ kind }) => kind !== 'stool');
  return (
    <Part title={translations.today_log_now}>
      {others.length > 0 && (
        <View style={styles.trackers}>
          {others.map((tracker) => (
            <TrackerTile key={tracker.id} tracker={tracker} onPress={() => adding.log(tracker)} />
          ))}
        </View>
      )}
      {others.length < loggable.length && (
        <View style={styles.stool}>
          <FormChoice
            title={translations.stool}
            value={0}
            color={stoolColors[0].colorcode}
            onPress={adding.logStool}
          />
        </View>
      )}
    </Part>
  );
});

function Part({ title, children }: { title?: string; children: React.ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.part}>
      {title && <HeaderText>{title}</HeaderText>}
      <Card style={styles.card}>{children}</Card>
    </View>
  );
}

function TrackerTile({ tracker, onPress }: { tracker: Tracker; onPress: () => void }) {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  const name = translations[tracker.title];
  const isLong = isSmall && !isNarrow && name.length > 14;
  return (
    <Press
      aria-label={name}
      onPress={onPress}
      style={[styles.tracker, isSmall && styles.third, isNarrow && styles.half]}
    >
      <Tile emoji={tracker.icon} tracker={tracker.color} />
      <AppText type="caption" color="text" numberOfLines={2} style={[styles.name, isLong && styles.long]}>
        {name}
      </AppText>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  part: { gap: space.s, paddingBottom: space.m },
  // On the sheet, which is a card itself, only its edge tells it apart.
  card: { boxShadow: 'none', borderWidth: 1, borderColor: colors.line },
  trackers: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m, paddingVertical: space.m },
  tracker: {
    width: '25%',
    minWidth: size.tile + space.xl,
    alignItems: 'center',
    gap: space.xs,
    borderRadius: radius.tile,
  },
  // Where four would break their names.
  third: { width: '33%' },
  half: { width: '50%' },
  name: { textAlign: 'center' },
  // "Autoevaluaciones" stands whole on a small phone.
  long: { fontSize: 10, letterSpacing: 0 },
  stool: { borderTopWidth: 1, borderTopColor: colors.line, paddingBottom: space.s },
}));
