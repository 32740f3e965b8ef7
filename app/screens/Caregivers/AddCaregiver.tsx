/*
 * Shows the page on which the user adds or edits a caregiver, or a notice if the caregiver to edit
 * is gone. One `CaregiverForm`, made when the page opens, holds the fields and errors; the
 * sections observe it and write to it through `change`. The button calls `form.save()`, whose
 * result decides whether the page closes or a field with an error gets the focus. In the tutorial,
 * a successful save can first lead to a question about goals, and leaving then opens Today.
 */
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import { Button, TextButton } from '@/components/buttons/Button';
import { ChipRow } from '@/components/buttons/Chip';
import { Press } from '@/components/buttons/Press';
import { Field } from '@/components/fields/Field';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { FadeInView } from '@/components/look/FadeInView';
import { Icon } from '@/components/look/Icon';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { DeletedPage } from '@/components/pages/DeletedPage';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { CaregiverAvatar } from '@/components/pictures/CaregiverAvatar';
import { RoundPictureChoice } from '@/components/pictures/RoundPictureChoice';
import { Question } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { caregiverImages } from '@/domain/account/avatars';
import { sameId } from '@/domain/basics/same';
import { tabsRoute } from '@/domain/catalogues/route';
import { hasAnyGoal } from '@/domain/plans/goals';
import { caregiverTypes, type CaregiverType } from '@/domain/records/careTeam';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { AccessRows } from './AccessRows';
import { CaregiverForm } from './CaregiverForm';
import { inviteCaregiver } from './memberActions';

/** True if the user has a plan but no goals yet. */
const canSetFirstGoal = (): boolean => Boolean(GlobalStore.user_default_plan) && !hasAnyGoal(records);

/** The page to add or edit a caregiver. Without a username, the caregiver is only a contact. */
function AddCaregiver({ navigation, route }: ScreenProps<'AddCaregiver'>) {
  const { id, selectedContact, selectedPhone } = route.params ?? {};
  // Made once, so new renders keep what the user has typed, even if the list of caregivers changes
  // meanwhile. An id that matches no caregiver gives null, for which the page shows the notice
  // below. Without an id, the form starts with the picked contact and phone number, if there are
  // any.
  const [form] = useState(() => {
    const known = GlobalStore.caregivers.find((caregiver) => sameId(caregiver.id, id));
    return id !== undefined && !known ? null : new CaregiverForm(known, selectedContact, selectedPhone);
  });
  const [asksForGoal, setAsksForGoal] = useState(false);
  // The keys match `form.fieldError.field`, so `save` can look up the input to focus directly.
  const inputs = { fullname: useRef<TextInput>(null), username: useRef<TextInput>(null) };
  const { isConnected } = GlobalStore;
  // A problem shown earlier may have come from the missing connection, so it is cleared when the
  // connection returns. The effect also runs when the page opens.
  useEffect(() => {
    if (isConnected) form?.clearProblem();
  }, [form, isConnected]);
  // Has to stay below the hooks, as React needs the same hooks in the same order on each render.
  if (!form) {
    return (
      <DeletedPage title={translations.caregiver_title} icon="user" text={translations.caregiver_gone} />
    );
  }

  /** Closes the page. In the tutorial after a sign-up, ends it and opens Today instead. */
  const leave = () => {
    // Has to read `isTutorial` before the last line ends the tutorial. The other way round, the
    // page would go back instead of opening Today.
    if (GlobalStore.isTutorial) resetTo(navigation, tabsRoute('Reminders'));
    else navigation.goBack();
    GlobalStore.updateTutorial(false);
  };
  /**
   * Saves the form and closes the page, or shows the field with the error. In the tutorial, offers first to
   * set a goal.
   */
  const save = async () => {
    // A save can also fail without a field error. Then nothing gets the focus, and the page stays
    // open with the user's input.
    if (!(await form.save())) {
      // Focusing the field also scrolls to it.
      if (form.fieldError) inputs[form.fieldError.field].current?.focus();
      return;
    }
    if (GlobalStore.isTutorial) GlobalStore.updateLastWizard('14-caregiver-add');
    // The caregiver is already saved when the question appears, so both answers only choose where
    // to go next: "no" calls `leave`, and "yes" calls `openGoals`.
    if (GlobalStore.isTutorial && canSetFirstGoal()) setAsksForGoal(true);
    else leave();
  };
  /** Ends the tutorial, and opens the user's goals. */
  const openGoals = () => {
    // Doesn't use `leave`, which would reset the navigation to Today.
    GlobalStore.updateLastWizard('15-goals-view');
    GlobalStore.updateTutorial(false);
    navigation.navigate('MyGoals', { fromAddCaregiver: true });
  };

  const { fields, canSetPermissions, member } = form;
  // A name of spaces alone counts as empty, so the username takes its place, and after that the
  // user name of the known caregiver.
  const name = fields.fullname.trim() || fields.username.trim() || member?.user || '';
  const { isInvitation } = form;
  // Offline, a new caregiver or an invitation brings up the hint, while changes to a known
  // caregiver without an invitation don't. This affects only the hint: whether the button can be
  // pressed depends on `form.canSave`.
  const needsConnection = !isConnected && (!member || isInvitation);
  // A problem of the form itself goes before the general hint about the connection.
  const problem = form.problem ?? (needsConnection ? translations.invite_offline : undefined);
  // A problem takes the place of the note about what an invited person sees, so the two never show
  // together. The button names what saving will do. The invitation is checked first, so a known
  // caregiver who is being invited gets "send" rather than "save".
  return (
    <Screen
      back
      title={member ? translations.caregiver_edit : translations.addcaregiver}
      action={
        <>
          {problem ? (
            <Hint tone="attention" icon={isConnected ? undefined : 'offline'} text={problem} />
          ) : (
            isInvitation && (
              <AppText type="note" style={{ textAlign: 'center' }}>
                {fill(translations.invite_sees_nothing_yet, { name })}
              </AppText>
            )
          )}
          <Button
            text={
              isInvitation
                ? translations.invite_send
                : member
                  ? translations.save
                  : translations.caregiver_save_contact
            }
            busy={form.isSaving}
            disabled={!form.canSave}
            onPress={save}
          />
        </>
      }
    >
      <PersonFields form={form} inputs={inputs} />
      {canSetPermissions && (
        <FadeInView style={{ gap: 10 }}>
          <Section title={translations.caregiver_access} />
          <AccessRows name={name} {...fields} onChange={form.change} />
        </FadeInView>
      )}
      {(form.hasName || member) && <ContactFields form={form} />}
      <UnsavedChanges of={form} />
      <Question
        mustAnswer
        visible={asksForGoal}
        title={translations.goals_add}
        text={translations.goals_add_message}
        no={translations.not_now}
        yes={translations.goals_set}
        onNo={leave}
        onYes={openGoals}
        onClose={() => setAsksForGoal(false)}
      />
    </Screen>
  );
}
/**
 * Observed, so that changes in the form, such as `isSaving` or `canSave`, reach the button.
 */
export default observer(AddCaregiver);

interface PersonFieldsProps {
  form: CaregiverForm;
  /**
   * Created by the page, as its `save` moves the focus.
   */
  inputs: Record<'fullname' | 'username', React.RefObject<TextInput | null>>;
}

/** Name and picture. Username and relationship appear once there is a name. */
const PersonFields = observer(({ form, inputs }: PersonFieldsProps) => {
  const styles = useStyles();
  // `change` is called here without its form, so `CaregiverForm` has to keep it bound.
  const { fields, change } = form;
  // Shown only while the username is blank: it explains what happens without one.
  const noAccountNote = fill(translations.invite_without_account, { more: translations.more });
  // The keyboard opens by itself only for a new caregiver without a name, not if a picked contact
  // has already filled it in. For a known caregiver, the fields below stay visible even while the
  // name is being cleared and retyped.
  return (
    <Card padded>
      <View style={styles.head}>
        <PictureField form={form} />
        <View style={styles.name}>
          <Field
            label={translations.FULL_NAME}
            value={fields.fullname}
            error={form.errorOf('fullname')}
            inputRef={inputs.fullname}
            onChangeText={(fullname) => change({ fullname })}
            autoFocus={!form.member && !form.hasName}
            autoCapitalize="words"
            autoCorrect={false}
          />
        </View>
      </View>
      {(form.hasName || form.member) && (
        <FadeInView style={styles.more}>
          {form.canInvite && (
            <Field
              label={translations.email_placeholder}
              value={fields.username}
              onChangeText={(username) => change({ username })}
              onBlur={form.validateEmail}
              error={form.errorOf('username')}
              inputRef={inputs.username}
              note={fields.username.trim() ? undefined : noAccountNote}
              keyboardType="email-address"
              autoCapitalize="none"
              autoCorrect={false}
            />
          )}
          {form.canShareInvitation && (
            <TextButton
              text={translations.careteam_share_invitation}
              onPress={() => void inviteCaregiver()}
            />
          )}
          <View>
            <AppText type="strongNote" color="text" aria-hidden>
              {translations.Relationship}
            </AppText>
            <ChipRow<CaregiverType>
              wrap
              label={translations.Relationship}
              options={caregiverTypes.map((key) => ({ key, label: translations[key] }))}
              value={fields.caregiver_type as CaregiverType}
              onPress={(caregiver_type) => change({ caregiver_type })}
            />
          </View>
        </FadeInView>
      )}
    </Card>
  );
});

const PictureField = observer(({ form }: { form: CaregiverForm }) => {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  // Choosing a picture closes the sheet at once. The choice is still only an edit in the form
  // until the user saves.
  const choose = (avatar: number) => {
    form.change({ avatar });
    setOpen(false);
  };
  // The number of a picture is its place in `caregiverImages`, and the form keeps this number.
  // Putting the images in another order would therefore give caregivers with a stored number a
  // different picture.
  return (
    <>
      <Press aria-label={translations.caregiver_picture} onPress={() => setOpen(true)} style={styles.picture}>
        <CaregiverAvatar id={form.fields.avatar} size={64} />
        <View style={styles.pencil}>
          <Icon name="edit" size={14} color="onAccent" />
        </View>
      </Press>
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.caregiver_picture} flush>
        <RoundPictureChoice
          label={translations.caregiver_picture}
          options={caregiverImages.map((image, key) => ({
            key,
            label: image,
            picture: <CaregiverAvatar id={key} size={52} />,
          }))}
          chosen={form.fields.avatar}
          onChoose={choose}
        />
      </Sheet>
    </>
  );
});

/**
 * Pairs of a form field and the translation key of its label, in the order shown. `as const` keeps
 * the exact names, so that both can be used as keys of `fields` and `translations`.
 */
const phones = [
  ['mphone', 'mobile_space'],
  ['ophone', 'office_space'],
  ['ephone', 'emergency'],
] as const;

/** Contact details and notes, which only the user sees. */
const ContactFields = observer(({ form }: { form: CaregiverForm }) => {
  const styles = useStyles();
  const { fields, change } = form;
  const isFilled = [...phones.map(([field]) => fields[field]), fields.address, fields.specialty].some(
    Boolean,
  );
  // `isFilled` counts only on the first render: the section starts open if there is something to
  // see. Later, only a press opens or closes it, so clearing the last field doesn't hide the
  // inputs while the user types.
  const [isOpen, setOpen] = useState(isFilled);
  return (
    <Card>
      <Row
        icon="phone"
        name={translations.caregiver_contact}
        state={translations.caregiver_contact_own}
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <FadeInView style={styles.contact}>
          <Field
            label={translations.NOTES}
            placeholder={translations.specialty_notes}
            value={fields.specialty}
            onChangeText={(specialty) => change({ specialty })}
            multiline
          />
          {phones.map(([field, name]) => (
            <Field
              key={field}
              label={translations[name]}
              value={fields[field]}
              onChangeText={(number) => change({ [field]: number })}
              keyboardType="phone-pad"
            />
          ))}
          <Field
            label={translations.Address}
            placeholder={`${translations.s_address_1}\n${translations.s_address_2}`}
            value={fields.address}
            onChangeText={(address) => change({ address })}
            multiline
          />
        </FadeInView>
      )}
    </Card>
  );
});

/**
 * The radii are half the sizes, which makes circles: 32 for the picture of 64, and 13 for the
 * pencil of 26. The pencil's border has the card's colour, so it looks cut out of the picture. The
 * name field wraps below the picture if less than 180 is left beside it.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  more: { gap: space.m },
  contact: { gap: space.m, padding: space.l, paddingTop: space.s },
  picture: { borderRadius: 32 },
  pencil: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    borderWidth: 2,
    borderColor: colors.card,
    backgroundColor: colors.accent,
  },
}));
