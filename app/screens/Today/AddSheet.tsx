import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Press } from '@/components/Press';
import { Row } from '@/components/Row';
import { Section } from '@/components/Section';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { Tile } from '@/components/Tile';
import { stoolColors } from '@/domain/sharedConstants';
import type { Tracker } from '@/domain/trackers';
import translations from '@/i18n/translations';
import { FormChoice } from '@/screens/Stool/FormChoice';
import type { Adding } from './Adding';

/** What the plus offers: an entry for now, a new item of the plan, and the reminders as they are set up. */
export const AddSheet = observer(({ adding }: { adding: Adding }) => {
  const styles = useStyles();
  const { loggable, addable } = adding;
  return (
    <Sheet visible={adding.isOpen} onClose={adding.close} title={translations.today_add_title} flush>
      {loggable.length > 0 && (
        <View style={styles.part}>
          <Section title={translations.today_log_now} />
          <View style={styles.trackers}>
            {loggable.map((tracker) => (
              <TrackerTile key={tracker.id} tracker={tracker} onPress={() => adding.log(tracker)} />
            ))}
          </View>
        </View>
      )}
      {loggable.some(({ kind }) => kind === 'stool') && (
        <FormChoice
          title={translations.stool}
          value={0}
          color={stoolColors[0].colorcode}
          onPress={adding.logStool}
        />
      )}
      {addable.length > 0 && (
        <View>
          <View style={styles.part}>
            <Section title={translations.today_add_to_plan} />
          </View>
          {addable.map((tracker) => (
            <Row
              key={tracker.id}
              name={translations[tracker.title]}
              emoji={tracker.icon}
              tracker={tracker.color}
              onPress={() => adding.add(tracker)}
            />
          ))}
          <Row icon="more" name={translations.more} onPress={adding.addMore} />
        </View>
      )}
      {addable.length > 0 ? (
        <Row icon="clock" name={translations.Manage_Reminders} onPress={adding.manage} />
      ) : (
        <Row icon="plan" name={translations.create_care_plan} onPress={adding.makePlan} />
      )}
    </Sheet>
  );
});

function TrackerTile({ tracker, onPress }: { tracker: Tracker; onPress: () => void }) {
  const styles = useStyles();
  const name = translations[tracker.title];
  return (
    <Press aria-label={name} onPress={onPress} style={styles.tracker}>
      <Tile emoji={tracker.icon} tracker={tracker.color} />
      <AppText type="caption" color="text" numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
    </Press>
  );
}

const useStyles = themedStyles(({ radius, space }) => ({
  part: { paddingHorizontal: space.m, paddingBottom: space.s, gap: space.s },
  trackers: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m },
  tracker: { width: '25%', alignItems: 'center', gap: space.xs, borderRadius: radius.tile },
  name: { textAlign: 'center' },
}));
