import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '../buttons/Button';
import { Press } from '../buttons/Press';
import { Field } from '../fields/Field';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { hasScreen } from '../pages/hasScreen';
import type { Navigation } from '../pages/navigation';
import { PersonIcon } from '../pictures/PersonIcon';
import { HelperPicture, PatientPicture } from './pictures';
import {
  helperOptions,
  patientOptions,
  type Helper,
  type Patient,
  type PersonOption,
} from '@/domain/records/recordPeople';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';

interface ChoiceProps<Fields> {
  record: Fields;
  /** Called with the changed fields. Pass `draft.change`. */
  onChange: (fields: Fields) => void;
}

/** Asks for whom a record is: the user or a person they care for. Hidden if there is only the user. */
export const PatientChoice = observer(({ record, onChange }: ChoiceProps<Patient>) => {
  const options = patientOptions(record, GlobalStore.user_id as Id, GlobalStore);
  const chosen = options.find(({ isChosen }) => isChosen)!;
  if (options.length === 1) return null;
  return (
    <Question title={translations.selectdependent}>
      <PersonOptions
        label={translations.selectdependent}
        options={options}
        onChoose={onChange}
        picture={PatientPicture}
      />
      {chosen !== options[0] && (
        <AppText type="note">{fill(translations.record_only_yours, { name: chosen.name })}</AppText>
      )}
    </Question>
  );
});

interface HelperChoiceProps extends ChoiceProps<Helper> {
  /** Such as "Who goes with you?" or "Given by". */
  label: string;
  /** The label of the option without a person. Defaults to "Nobody". */
  none?: string;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Asks who accompanies the user or gave the dose: a member of the care team, or another person by name. */
export const HelperChoice = observer(({ record, onChange, label, none, navigation }: HelperChoiceProps) => {
  const [isTyping, setTyping] = useState(false);
  const known = helperOptions(isTyping ? {} : record, GlobalStore, none);
  const options = isTyping ? known.map((option) => ({ ...option, isChosen: false })) : known;
  const choose = (fields: Helper) => {
    setTyping(false);
    onChange(fields);
  };
  const type = () => {
    setTyping(true);
    if (record.caregiver_id) onChange({ caregiver_id: '', caregiver_name: '' });
  };
  return (
    <Question title={label}>
      <PersonOptions
        label={label}
        options={options}
        onChoose={choose}
        picture={HelperPicture}
        other={{ isChosen: isTyping, onPress: type }}
      />
      {isTyping && (
        <Field
          autoFocus
          hidesLabel
          label={translations.FULL_NAME}
          placeholder={translations.FULL_NAME}
          value={record.caregiver_name ?? ''}
          onChangeText={(caregiver_name) => onChange({ caregiver_id: '', caregiver_name })}
          autoCorrect={false}
          returnKeyType="done"
        />
      )}
      {isTyping && hasScreen('AddCaregiver') && (
        <TextButton text={translations.addnewcaregiver} onPress={() => navigation.navigate('AddCaregiver')} />
      )}
    </Question>
  );
});

const Question = ({ title, children }: { title: string; children: React.ReactNode }) => {
  const styles = useStyles();
  return (
    <View style={styles.question}>
      <HeaderText type="strongNote">{title}</HeaderText>
      {children}
    </View>
  );
};

interface PeopleProps<Fields> {
  label: string;
  options: readonly PersonOption<Fields>[];
  onChoose: (fields: Fields) => void;
  picture: React.ComponentType<{ record: Fields }>;
  other?: { isChosen: boolean; onPress: () => void };
}

function PersonOptions<Fields>({ label, options, onChoose, picture: Picture, other }: PeopleProps<Fields>) {
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={label} style={styles.people}>
      {options.map(({ name, fields, isChosen }, place) => (
        <PersonButton key={place} name={name} isChosen={isChosen} onPress={() => onChoose(fields)}>
          <Picture record={fields} />
        </PersonButton>
      ))}
      {other && (
        <PersonButton name={translations.person_other} {...other}>
          <PersonIcon icon="plus" />
        </PersonButton>
      )}
    </View>
  );
}

interface PersonProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
  children: React.ReactNode;
}

function PersonButton({ name, isChosen, onPress, children }: PersonProps) {
  const styles = useStyles();
  const choose = () => {
    haptics.tap();
    onPress();
  };
  return (
    <Press role="radio" aria-label={name} aria-checked={isChosen} onPress={choose} style={styles.person}>
      <View style={[styles.ring, isChosen && styles.chosen]}>{children}</View>
      <AppText
        type={isChosen ? 'strongNote' : 'note'}
        color={isChosen ? 'text' : 'label'}
        style={styles.name}
      >
        {name}
      </AppText>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  question: { gap: space.s },
  people: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginHorizontal: -space.xs },
  // Four per row.
  person: { width: 74, alignItems: 'center', gap: space.xs, borderRadius: radius.field },
  ring: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: radius.round },
  chosen: { borderColor: colors.accent },
  name: { textAlign: 'center' },
}));
