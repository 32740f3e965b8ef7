import { View, useWindowDimensions } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { Press } from '@/components/buttons/Press';
import { SmallButton } from '@/components/buttons/SmallButton';
import { Icon } from '@/components/look/Icon';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayText, parseTime } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import type { Dose } from '@/domain/records/healthRecords/dose';
import { helperName } from '@/domain/records/recordPeople';
import type { Vaccine } from '@/domain/records/vaccines';
import { clockText } from '@/i18n/clock';
import { dateText, fullDateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface VaccineCardProps {
  vaccine: Vaccine;
  onOpen: (dose: Dose) => void;
  onAdd: () => void;
  /** Called to set or change the reminder of the next dose. */
  onRemind: () => void;
  onRemove: () => void;
}

/** The width of the longest date, and of the margins of the screen and the card together. */
const [dateWidth, horizontalMargins] = [85, 48];

/** Returns how many doses fit side by side, at most four. */
function useDosesPerLine(): number {
  const { width } = useWindowDimensions();
  return Math.min(4, Math.max(1, Math.floor((width - horizontalMargins) / dateWidth)));
}

/** A vaccine with its doses in a row. The next dose stands at the end. */
export function VaccineCard({ vaccine, onOpen, onAdd, onRemind, onRemove }: VaccineCardProps) {
  const styles = useStyles();
  const dosesPerLine = useDosesPerLine();
  const { first, doses, brand, lastWithReminder } = vaccine;
  const name = displayName(first.immun_name);
  const addLabel = lastWithReminder ? translations.dose_given : translations.new_record;
  const nextTime = lastWithReminder && parseTime(lastWithReminder.date_time!);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.name}>
          <AppText type="row">{name}</AppText>
          <AppText type="note">
            {[plural('dose_count', doses.length), brand].filter(Boolean).join(' · ')}
          </AppText>
        </View>
        <View style={styles.buttons}>
          <SmallButton text={addLabel} label={`${addLabel}: ${name}`} onPress={onAdd} />
          <IconButton
            on="bare"
            icon="trash"
            color="label"
            label={fill(translations.delete_named, { name })}
            onPress={onRemove}
          />
        </View>
      </View>
      <View style={styles.doses}>
        {doses.map((dose, place) => (
          <DosePoint
            key={dose.id}
            state="given"
            width={`${100 / dosesPerLine}%`}
            isFirst={place % dosesPerLine === 0}
            title={dateText(dose.date_admin!)}
            text={helperName(dose, GlobalStore)}
            label={[name, fullDateText(dose.date_admin!), helperName(dose, GlobalStore)]
              .filter(Boolean)
              .join(', ')}
            onPress={() => onOpen(dose)}
          />
        ))}
        <DosePoint
          state={!nextTime ? 'open' : dayText(nextTime) <= dayText() ? 'due' : 'next'}
          width={`${100 / dosesPerLine}%`}
          isFirst={doses.length % dosesPerLine === 0}
          title={nextTime ? dateText(nextTime) : translations.immunity_next_dose}
          text={nextTime && translations.immunity_next_dose}
          label={
            nextTime
              ? `${name}, ${translations.immunity_next_dose}, ${fullDateText(nextTime)}, ${clockText(nextTime)}`
              : `${translations.immunity_reminder}: ${name}`
          }
          onPress={onRemind}
        />
      </View>
    </View>
  );
}

interface DosePointProps {
  /** 'open' means that the next dose has no time yet. */
  state: 'given' | 'next' | 'due' | 'open';
  width: `${number}%`;
  /** True for the first dose of a row, which has no line on its left. */
  isFirst: boolean;
  title: string;
  text?: string;
  label: string;
  onPress: () => void;
}

/** A point in the row of doses: one that was given, or the next one with its reminder. */
function DosePoint({ state, width, isFirst, title, text, label, onPress }: DosePointProps) {
  const styles = useStyles();
  const isGiven = state === 'given';
  const color = state === 'due' ? 'attention' : state === 'open' ? 'link' : 'text';
  return (
    <Press aria-label={label} onPress={onPress} style={[styles.point, { width }]}>
      {!isFirst && <View style={[styles.line, isGiven ? styles.wasGiven : styles.isToCome]} />}
      <View style={[styles.mark, isGiven ? styles.given : styles[state === 'due' ? 'due' : 'toCome']]}>
        <Icon
          name={isGiven ? 'check' : 'bell'}
          size={16}
          color={isGiven ? 'onAccent' : state === 'due' ? 'attention' : 'label'}
        />
      </View>
      <AppText type="caption" color={color} style={styles.word}>
        {title}
      </AppText>
      {!!text && (
        <AppText type="caption" style={styles.word}>
          {text}
        </AppText>
      )}
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  card: { borderTopWidth: 1, borderTopColor: colors.line, paddingVertical: space.s },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingLeft: space.l,
    paddingRight: space.xs,
  },
  // On a narrow screen, the buttons wrap below the name.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 130, gap: 1, paddingRight: space.s },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  doses: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.s, rowGap: space.s },
  point: {
    alignItems: 'center',
    gap: 1,
    paddingVertical: space.xs,
    paddingHorizontal: 2,
    borderRadius: radius.tile,
  },
  mark: {
    width: 30,
    height: 30,
    marginBottom: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: 2,
  },
  given: { backgroundColor: colors.done, borderColor: colors.done },
  toCome: { borderColor: colors.placeholder },
  due: { borderColor: colors.attention },
  line: {
    position: 'absolute',
    top: space.xs + 14,
    right: '50%',
    width: '100%',
    marginRight: 19,
    maxWidth: 40,
  },
  wasGiven: { borderTopWidth: 2, borderColor: colors.done, opacity: 0.45 },
  isToCome: { borderTopWidth: 2, borderStyle: 'dashed', borderColor: colors.placeholder },
  word: { textAlign: 'center' },
}));
