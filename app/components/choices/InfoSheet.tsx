import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { SettingKey } from '@/domain/records/settings';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Button, TextButton } from '../buttons/Button';
import { Sheet } from '../sheets/Sheet';
import { sheetFlow } from '../sheets/SheetFlow';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Tile } from '../look/Tile';

/** The emoji of each topic: one for the title and one for each of the three points. */
const pictures = {
  activity: ['🚶', '👆', '🏋️', '📈'],
  appointment: ['📅', '🔔', '👨‍👩‍👧', '❓'],
  assessment: ['📋', '👆', '📈', '🩺'],
  careteam: ['🤝', '🧑‍⚕️', '👵', '🔐'],
  checkin: ['✅', '🗂️', '👆', '⏰'],
  condition: ['🩺', '📌', '😖', '💡'],
  cycle: ['🌸', '📅', '✍️', '🔔'],
  diary: ['📔', '✍️', '📷', '💡'],
  download: ['📤', '📄', '📨', '📱'],
  factor: ['🧩', '👆', '🎨', '🔎'],
  fluid: ['💧', '🥛', '☕️', '📈'],
  goal: ['🎯', '🚩', '✍️', '📈'],
  immunization: ['💉', '📋', '👨‍👩‍👧', '🔔'],
  integrations: ['⌚️', '👆', '🔀', '📅'],
  lab: ['🧪', '📷', '🏷️', '🩺'],
  measurement: ['🩺', '⌨️', '🎯', '📈'],
  medication: ['💊', '👆', '🧴', '🔔'],
  mood: ['🙂', '👆', '💭', '📈'],
  nutrition: ['🥗', '👆', '🔢', '📈'],
  planlist: ['🗂️', '🎯', '🔄', '✨'],
  reminder: ['⏰', '🕗', '🔕', '🔔'],
  reports: ['📊', '📅', '📈', '🩺'],
  sleep: ['🌙', '👆', '⌚️', '📈'],
  stool: ['💩', '👀', '⏱️', '📈'],
  symptom: ['😖', '👆', '🌤️', '🔁'],
  therapy: ['🧘', '👆', '⏱️', '📈'],
  weather: ['🌤️', '🌡️', '📈', '📍'],
} as const;
export type InfoTopic = keyof typeof pictures;

type FirstVisit = Extract<SettingKey, `info_pop_${string}`>;

interface InfoSheetProps {
  topic: InfoTopic;
  /**
   * The setting that is true until the user has seen the sheet. Without it, the sheet opens only by the info
   * button.
   */
  setting?: FirstVisit;
  /** Delays the first visit's sheet while the screen shows something else. */
  isDelayed?: boolean;
  /** Set when the user presses the info button. */
  visible?: boolean;
  onClose?: () => void;
  /** A link below the points. */
  more?: { text: string; onPress: () => void };
}

/** What a screen says about its own info sheet. */
export type InfoOptions = Omit<InfoSheetProps, 'visible' | 'onClose'>;

const textOf = (topic: InfoTopic, part: string) => translations[`infopop_${topic}_${part}` as TextKey];

/** Explains a screen in three points when it is opened for the first time. */
export const InfoSheet = observer(function InfoSheet(props: InfoSheetProps) {
  const { topic, setting, isDelayed = false, visible = false, onClose, more } = props;
  const styles = useStyles();
  const [isSeen, setSeen] = useState(false);
  // Tabs stay mounted below other screens and must not open the sheet there.
  const isInFront = useIsFocused();
  const isFirstVisit = !!setting && !!GlobalStore[setting] && !isSeen && !isDelayed && isInFront;
  const close = () => {
    setSeen(true);
    if (setting && GlobalStore[setting]) void GlobalStore.updateEnableModule(setting, false);
    onClose?.();
  };
  const [picture, ...points] = pictures[topic];
  return (
    <Sheet
      visible={visible || isFirstVisit}
      onClose={close}
      label={textOf(topic, 'title')}
      action={<Button text={translations.done} onPress={close} />}
    >
      <View style={styles.head}>
        <Text aria-hidden allowFontScaling={false} style={styles.picture}>
          {picture}
        </Text>
        <HeaderText type="screenTitle" style={styles.centred}>
          {textOf(topic, 'title')}
        </HeaderText>
        <AppText type="body" color="label" style={styles.centred}>
          {textOf(topic, 'subtitle')}
        </AppText>
      </View>
      {points.map((point, index) => (
        <View key={point} style={styles.point}>
          <Tile emoji={point} />
          <View style={styles.words}>
            <AppText type="row">{textOf(topic, `heading${index + 1}`)}</AppText>
            <AppText color="label">{textOf(topic, `description${index + 1}`)}</AppText>
          </View>
        </View>
      ))}
      {more && (
        <TextButton
          text={more.text}
          onPress={() => {
            close();
            sheetFlow.afterwards(more.onPress);
          }}
        />
      )}
    </Sheet>
  );
});

const useStyles = themedStyles(({ space }) => ({
  head: { alignItems: 'center', gap: space.s, paddingBottom: space.m },
  picture: { fontSize: 56, lineHeight: 72 },
  centred: { textAlign: 'center' },
  point: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.xs },
  words: { flex: 1, gap: 2 },
}));
