/*
 * Renders the sheet for logging and adding from an `AddMenu`, which decides what is offered and
 * carries out each press. The components here hold no state of their own. Without a plan
 * `loggableTrackers` is empty, so just the row for creating a plan is left. Methods such as
 * `addMenu.close` are passed on without a wrapper, which works because `AddMenu` binds them with
 * `autoBind`.
 */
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
import type { AddMenu } from './AddMenu';

/** The sheet behind the plus button: log something now, add an item to the plan, or manage reminders and goals. */
export const AddSheet = observer(({ addMenu }: { addMenu: AddMenu }) => (
  <Sheet visible={addMenu.isOpen} onClose={addMenu.close} title={translations.today_add_title}>
    {addMenu.loggableTrackers.length > 0 && <LoggableTrackers addMenu={addMenu} />}
    {addMenu.plan ? (
      <CardWithTitle title={translations.today_add_to_plan}>
        {addMenu.addableTrackers.map((tracker) => (
          <Row
            key={tracker.id}
            name={translations[tracker.title]}
            emoji={tracker.icon}
            tracker={tracker.color}
            onPress={() => addMenu.openNewItem(tracker)}
          />
        ))}
        <Row icon="more" name={translations.more} onPress={addMenu.openMoreItems} />
        <Row icon="clock" name={translations.Manage_Reminders} onPress={addMenu.openReminderManager} />
        <Row icon="target" name={translations.mygoals} onPress={addMenu.openGoals} />
      </CardWithTitle>
    ) : (
      <CardWithTitle>
        <Row icon="plan" name={translations.create_care_plan} onPress={addMenu.openNewPlan} />
      </CardWithTitle>
    )}
  </Sheet>
));

/** Trackers to log now. Each opens its own screen, but for stool, whose forms can be pressed right here. */
const LoggableTrackers = observer(({ addMenu }: { addMenu: AddMenu }) => {
  const styles = useStyles();
  const { loggableTrackers } = addMenu;
  // Taking out stool also tells whether it is there: if it is one of five trackers, `others` has
  // four, and 4 < 5 shows the forms below. Without stool both lengths are equal.
  const others = loggableTrackers.filter(({ kind }) => kind !== 'stool');
  return (
    <CardWithTitle title={translations.today_log_now}>
      {others.length > 0 && (
        <View style={styles.trackers}>
          {others.map((tracker) => (
            <TrackerTile
              key={tracker.id}
              tracker={tracker}
              onPress={() => addMenu.openTrackerScreen(tracker)}
            />
          ))}
        </View>
      )}
      {others.length < loggableTrackers.length && (
        <View style={styles.stool}>
          <FormChoice
            title={translations.stool}
            value={0}
            color={stoolColors[0].colorcode}
            onPress={addMenu.openStoolScreen}
          />
        </View>
      )}
    </CardWithTitle>
  );
});

/**
 * The title is optional, as the card for creating a plan has none. The heading is then left out
 * entirely.
 */
function CardWithTitle({ title, children }: { title?: string; children: React.ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.part}>
      {title && <HeaderText>{title}</HeaderText>}
      <Card style={styles.card}>{children}</Card>
    </View>
  );
}

/** On narrower phones, "Measurements" needs smaller letters to fit in a row of four. */
const minWidthForLongNames = 376;

/**
 * Fits a tile to the width of the screen. In the style array later entries win, so `half`
 * overrides `third`, which overrides the 25% of `tracker`.
 */
function TrackerTile({ tracker, onPress }: { tracker: Tracker; onPress: () => void }) {
  const styles = useStyles();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const isNarrow = useIsNarrow();
  const name = translations[tracker.title];
  // The hook has to stay on the left of `&&`. On the right it would be skipped on small screens,
  // and React needs the same hooks in each render. The result is true only where four tiles still
  // share a row but have little room.
  const isTight = useIsNarrow(minWidthForLongNames) && !isSmall;
  const maxLetters = isTight ? 11 : 14;
  // Splits at spaces and hyphens, where a line can break, so only the longest unbroken part
  // matters. "Measurements" has 12 letters: too long for the limit of 11, but not for 14. Tiles of
  // half the width have room enough and keep the normal size.
  const hasLongWord = !isNarrow && name.split(/[\s-]/).some((word) => word.length > maxLetters);
  return (
    <Press
      aria-label={name}
      onPress={onPress}
      style={[styles.tracker, isSmall && styles.third, isNarrow && styles.half]}
    >
      <Tile emoji={tracker.icon} tracker={tracker.color} />
      <AppText
        type="caption"
        color="text"
        numberOfLines={2}
        style={[styles.name, hasLongWord && styles.long]}
      >
        {name}
      </AppText>
    </Press>
  );
}

/**
 * The widths in percent rely on `flexWrap`: 25% puts four tiles in a row. `minWidth` keeps a tile
 * wider than its icon, so tiles wrap earlier if the row is too narrow for four.
 */
const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  part: { gap: space.s, paddingBottom: space.m },
  // The sheet has the card's color, so the card needs a border.
  card: { boxShadow: 'none', borderWidth: 1, borderColor: colors.line },
  trackers: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m, paddingVertical: space.m },
  tracker: {
    width: '25%',
    minWidth: size.tile + space.xl,
    alignItems: 'center',
    gap: space.xs,
    borderRadius: radius.tile,
  },
  // Three in a row instead of four, so that their names aren't broken.
  third: { width: '33%' },
  half: { width: '50%' },
  name: { textAlign: 'center' },
  // Fits "Autoevaluaciones".
  long: { fontSize: 10, letterSpacing: -0.3 },
  stool: { borderTopWidth: 1, borderTopColor: colors.line, paddingBottom: space.s },
}));
