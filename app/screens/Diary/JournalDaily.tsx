/*
 * Lays out the diary page of the check-in around one DiaryStep, which holds all its data. The page
 * creates the step and hands it to small observer components, each of which reads what it shows
 * and calls the step's methods on input. Typing therefore renders only the parts that read the
 * changed values. State that matters to the screen alone, such as a photo source waiting for
 * confirmation, stays in the component that needs it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { Platform, View, type TextStyle } from 'react-native';
import { IconButton, TextButton } from '@/components/buttons/Button';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Card } from '@/components/look/Card';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { StepFrame } from '@/components/checkIn/StepFrame';
import { DiaryPhoto } from '@/components/pictures/DiaryPhoto';
import { Hint } from '@/components/lists/Hint';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import { RichText } from '@/components/fields/RichText';
import { Question } from '@/components/sheets/Question';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { Skeleton, SkeletonShape } from '@/components/look/Skeleton';
import { AppTextInput } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { mentionsSelfHarm } from '@/domain/logKinds/diary';
import translations from '@/i18n/translations';
import type { PhotoOptions } from '@/platform/photos.types';
import { openAppSettings } from '@/platform/openAddress';
import { DiaryStep, diaryTagGroup } from './DiaryStep';
import { openPromptChoice } from './promptChoice';

const info: InfoOptions = { topic: 'diary', setting: 'info_pop_checkin_daily', isDelayed: true };

/** The diary step of the check-in: title, text, photo, tags and time. */
class JournalDaily extends Component<ScreenProps<'JournalDaily'>> {
  /**
   * Created once for each mounted page, from the params it was opened with. Params that change
   * later don't reach the step.
   */
  step = new DiaryStep(this.props.route.params);

  componentDidMount() {
    // Not awaited: the page is usable while the search runs, and the menu item appears once a text
    // was found.
    void this.step.loadLastText();
  }

  /**
   * Reads only lastText from the step, not the entry, so that typing doesn't render the whole page
   * again.
   */
  render() {
    const { step } = this;
    const { lastText } = step;
    const insertLastText = {
      icon: 'history' as const,
      text: translations.diary_last_text,
      // Passes no title, so the entry keeps the one it has. The text is appended, and nothing that
      // was written gets lost.
      onPress: () => step.addText(lastText),
    };
    return (
      <StepFrame swipesToNext step={step} info={info} menu={lastText ? [insertLastText] : undefined}>
        <EntryCard step={step} />
        <SelfHarmHint step={step} />
        <Card padded>
          <EntryFactors step={step} groupId={diaryTagGroup} title={translations.diary_tags} />
        </Card>
        <TimeCard step={step} />
      </StepFrame>
    );
  }
}
/**
 * The observer makes the class's render method track what it reads, so the menu is updated when
 * lastText arrives.
 */
export default observer(JournalDaily);

type PhotoSource = PhotoOptions['source'];

interface PartProps {
  step: DiaryStep;
}

// A component of its own, so that typing doesn't render it again.
const TimeCard = observer(({ step }: PartProps) => (
  <Card>
    <EntryTime
      start={step.entry.diaryDate ?? step.now}
      onChange={(diaryDate) => step.change(0, { diaryDate })}
    />
  </Card>
));

/**
 * The title goes through setTitle, which turns white space alone into an empty title. The value
 * falls back to an empty string, so the field stays controlled while the entry has no title.
 */
const EntryCard = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { diaryTitle } = step.entry;
  return (
    <Card padded>
      <AppTextInput
        aria-label={translations.diary_title}
        placeholder={translations.diary_title}
        value={diaryTitle ?? ''}
        onChangeText={(title) => step.setTitle(title)}
        style={styles.title}
      />
      <TextInput step={step} />
      <PhotoSection step={step} />
      <Toolbar step={step} />
    </Card>
  );
});

/** Shows where to get help if the entry mentions self-harm. */
const SelfHarmHint = observer(({ step }: PartProps) => mentionsSelfHarm(step.entry) && <SelfHarmHelp />);

/**
 * Chooses the editor by the step's mode. step.text already has the matching format, HTML for the
 * rich editor and typed text for the plain field, and setText expects that same format back.
 * Switching the mode converts the text in the step and exchanges the field here.
 */
const TextInput = observer(({ step }: PartProps) => {
  const styles = useStyles();
  // Shared by both fields. They aren't spread into the plain one, because it takes its label as
  // aria-label.
  const inputProps = {
    value: step.text,
    placeholder: translations.diary_text,
    label: translations.diary_text,
  };
  if (step.isFormatted) return <RichText {...inputProps} onChange={(html) => step.setText(html)} />;
  return (
    <AppTextInput
      multiline
      // The user can write at once, without a tap on the field.
      autoFocus={!step.hasContent}
      aria-label={inputProps.label}
      placeholder={inputProps.placeholder}
      value={inputProps.value}
      onChangeText={(text) => step.setText(text)}
      style={styles.text}
    />
  );
});

/**
 * Shows a problem, a placeholder or the photo with its caption. While a photo is being chosen and
 * stored, the placeholder takes the place of the present photo. If that fails or is cancelled, the
 * old photo returns, since the step only changes the entry for a picked one. A problem can thus
 * stand above a photo that is still there.
 */
const PhotoSection = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { entry, photoProblem, isPreparing } = step;
  // Offered only if the permission is missing, as the app settings can't help with other problems.
  const settings = { text: translations.enable, onPress: () => void openAppSettings() };
  return (
    <>
      {photoProblem && (
        <Hint
          tone="attention"
          text={`${photoProblem.title}. ${photoProblem.text}`}
          action={photoProblem.isForbidden ? settings : undefined}
        />
      )}
      {isPreparing && (
        <Skeleton>
          <SkeletonShape height={180} />
        </Skeleton>
      )}
      {!isPreparing && !!entry.picture_url && (
        <View>
          <DiaryPhoto picture={entry.picture_url} />
          <View style={styles.remove}>
            <IconButton
              icon="close"
              label={translations.diary_remove_photo}
              onPress={() => step.removePhoto()}
            />
          </View>
          <AppTextInput
            aria-label={translations.diary_caption}
            placeholder={translations.diary_caption}
            value={entry.picture_caption ?? ''}
            onChangeText={(picture_caption) => step.change(0, { picture_caption })}
            style={styles.caption}
          />
        </View>
      )}
    </>
  );
});

/**
 * Switches formatting, adds a photo or a prompt. Without a photo in the entry, a tap on camera or
 * library opens the picker directly. With one, the tap only remembers the source, which makes the
 * question visible and names its confirm button: "camera" gives the text for taking a photo. Only
 * the answer yes starts the picker.
 */
const Toolbar = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const { isFormatted } = step;
  /** The source of a new photo, while the app asks whether to replace the present one. */
  const [sourceToConfirm, setSourceToConfirm] = useState<PhotoSource | null>(null);
  // Asks first if the new photo would replace one.
  const choosePhoto = (newSource: PhotoSource) =>
    step.entry.picture_url ? setSourceToConfirm(newSource) : void step.pickPhoto(newSource);
  // The question's answer goes through sheetFlow, not straight to pickPhoto. On iOS, the picker
  // has to wait until the question has gone, while browsers open a file chooser only during the
  // user's tap. The caption is mentioned only if there is one to lose.
  return (
    <View style={styles.tools}>
      <IconButton
        on="bare"
        icon="letters"
        label={translations.diary_rich_text}
        checked={isFormatted}
        onPress={() => step.setFormatted(!isFormatted)}
      />
      <IconButton
        on="bare"
        icon="camera"
        label={translations.diary_take_photo}
        onPress={() => choosePhoto('camera')}
      />
      <IconButton
        on="bare"
        icon="image"
        label={translations.diary_choose_photo}
        onPress={() => choosePhoto('library')}
      />
      <View style={styles.promptButton}>
        <TextButton
          text={translations.diary_prompt}
          onPress={() => openPromptChoice(navigation, (prompt) => step.addPrompt(prompt))}
        />
      </View>
      <Question
        visible={sourceToConfirm !== null}
        title={translations.diary_replace_photo}
        text={step.entry.picture_caption ? translations.diary_replace_caption : undefined}
        yes={sourceToConfirm === 'camera' ? translations.diary_take_photo : translations.diary_choose_photo}
        onYes={() => sourceToConfirm && sheetFlow.openSystemWindow(() => step.pickPhoto(sourceToConfirm))}
        onClose={() => setSourceToConfirm(null)}
      />
    </View>
  );
});

// Lets the field grow with its text in browsers. On phones, it does so anyway.
const growsWithText = Platform.OS === 'web' && ({ fieldSizing: 'content' } as unknown as TextStyle);

/**
 * The order within a style matters: lineHeight and color come after the spread type so that they
 * override it. The title keeps the full touch height, but its negative margins make it take up 12
 * less in the layout. The tools' negative margins let the bare buttons reach into the card's
 * padding. growsWithText is false outside browsers, and spreading false adds nothing.
 */
const useStyles = themedStyles(({ colors, size, space, type }) => ({
  title: { ...type.sheetTitle, lineHeight: undefined, minHeight: size.touch, marginVertical: -6, padding: 0 },
  text: {
    ...type.body,
    color: colors.strong,
    minHeight: 132,
    padding: 0,
    textAlignVertical: 'top',
    ...growsWithText,
  },
  remove: { position: 'absolute', top: space.s, right: space.s },
  caption: { ...type.note, lineHeight: undefined, color: colors.text, minHeight: size.touch, padding: 0 },
  tools: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginHorizontal: -space.s,
    marginBottom: -space.s,
  },
  promptButton: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end', paddingRight: space.s },
}));
