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
import { Skeleton, SkeletonShape } from '@/components/look/Skeleton';
import { AppTextInput } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { mentionsSelfHarm } from '@/domain/logKinds/diary';
import translations from '@/i18n/translations';
import type { PhotoOptions } from '@/platform/photos.types';
import { openAppSettings } from '@/platform/openAddress';
import { DiaryStep, diaryTags } from './DiaryStep';
import { choosePrompt } from './promptChoice';

const info: InfoOptions = { topic: 'diary', setting: 'info_pop_checkin_daily', isDelayed: true };

/** The day in the person's own words. Title, formats, photo, tags and time are there for who wants them. */
class JournalDaily extends Component<ScreenProps<'JournalDaily'>> {
  step = new DiaryStep(this.props.route.params);

  componentDidMount() {
    void this.step.open();
  }

  render() {
    const { step } = this;
    const { lastText } = step;
    const again = {
      icon: 'history' as const,
      text: translations.diary_last_text,
      onPress: () => step.addText(lastText),
    };
    return (
      <StepFrame swipesToNext step={step} info={info} menu={lastText ? [again] : undefined}>
        <Page step={step} />
        <Help step={step} />
        <Card padded>
          <EntryFactors step={step} groupId={diaryTags} title={translations.diary_tags} />
        </Card>
        <When step={step} />
      </StepFrame>
    );
  }
}
export default observer(JournalDaily);

type PhotoSource = PhotoOptions['source'];

interface PartProps {
  step: DiaryStep;
}

// Apart from the rest, which isn't drawn again with every letter.
const When = observer(({ step }: PartProps) => (
  <Card>
    <EntryTime
      start={step.page.diaryDate ?? step.now}
      onChange={(diaryDate) => step.change(0, { diaryDate })}
    />
  </Card>
));

const Page = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { diaryTitle } = step.page;
  return (
    <Card padded>
      <AppTextInput
        aria-label={translations.diary_title}
        placeholder={translations.diary_title}
        value={diaryTitle ?? ''}
        onChangeText={(title) => step.entitle(title)}
        style={styles.title}
      />
      <Words step={step} />
      <Photo step={step} />
      <Tools step={step} />
    </Card>
  );
});

/** Read again with each letter, and drawn only when it comes or goes. */
const Help = observer(({ step }: PartProps) => mentionsSelfHarm(step.page) && <SelfHarmHelp />);

const Words = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const words = { value: step.text, placeholder: translations.diary_text, label: translations.diary_text };
  if (step.isFormatted) return <RichText {...words} onChange={(html) => step.write(html)} />;
  return (
    <AppTextInput
      multiline
      // Two touches are enough: open the step, write, post.
      autoFocus={!step.hasContent}
      aria-label={words.label}
      placeholder={words.placeholder}
      value={words.value}
      onChangeText={(text) => step.write(text)}
      style={styles.text}
    />
  );
});

const Photo = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { page, photoProblem, isPreparing } = step;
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
      {!isPreparing && !!page.picture_url && (
        <View>
          <DiaryPhoto picture={page.picture_url} />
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
            value={page.picture_caption ?? ''}
            onChangeText={(picture_caption) => step.change(0, { picture_caption })}
            style={styles.caption}
          />
        </View>
      )}
    </>
  );
});

const Tools = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const { isFormatted } = step;
  /** Where another photo would come from, while one is there. */
  const [source, setSource] = useState<PhotoSource | null>(null);
  const pick = (from: PhotoSource) => (step.page.picture_url ? setSource(from) : void step.pick(from));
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
        onPress={() => pick('camera')}
      />
      <IconButton
        on="bare"
        icon="image"
        label={translations.diary_choose_photo}
        onPress={() => pick('library')}
      />
      <View style={styles.idea}>
        <TextButton
          text={translations.diary_prompt}
          onPress={() => choosePrompt(navigation, (prompt) => step.addPrompt(prompt))}
        />
      </View>
      <Question
        visible={source !== null}
        title={translations.diary_replace_photo}
        text={step.page.picture_caption ? translations.diary_replace_caption : undefined}
        yes={source === 'camera' ? translations.diary_take_photo : translations.diary_choose_photo}
        onYes={() => source && step.pick(source)}
        onClose={() => setSource(null)}
      />
    </View>
  );
});

// It grows with the words, as a phone's field does by itself.
const growing = Platform.OS === 'web' && ({ fieldSizing: 'content' } as unknown as TextStyle);

const useStyles = themedStyles(({ colors, size, space, type }) => ({
  title: { ...type.sheetTitle, lineHeight: undefined, minHeight: size.touch, marginVertical: -6, padding: 0 },
  text: {
    ...type.body,
    color: colors.strong,
    minHeight: 132,
    padding: 0,
    textAlignVertical: 'top',
    ...growing,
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
  idea: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end', paddingRight: space.s },
}));
