import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import type { IconName } from '@/components/look/Icon';
import { useScrollIntoView } from '@/components/look/useScrollIntoView';
import { Answers } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { reminderTones, type ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import type { ToneChoice } from './ToneChoice';
import { toneInUse } from './toneInUse';

/** Returns the icon of a tone. Those that can be played have a play button. */
function iconOf({ sound }: ReminderTone, isPlaying: boolean): IconName {
  if (sound === 'mute') return 'bellOff';
  if (sound === 'default') return 'bell';
  return isPlaying ? 'sound' : 'play';
}

/** The sheet to choose the notification tone. A tap plays a tone, and "Apply" saves it. */
export const ToneSheet = observer(function ToneSheet({ choice }: { choice: ToneChoice }) {
  return (
    <Sheet
      flush
      visible={choice.isOpen}
      onClose={choice.close}
      title={translations.additionalalerttones}
      action={<Answers yes={translations.apply} onYes={choice.apply} onNo={choice.close} />}
    >
      {choice.isMuted && (
        <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
          <Hint tone="attention" icon="bellOff" text={translations.sound_label} />
        </View>
      )}
      <View role="radiogroup" aria-label={translations.additionalalerttones}>
        {reminderTones.map((tone) => (
          <ToneRow key={tone.title} tone={tone} choice={choice} />
        ))}
      </View>
    </Sheet>
  );
});

/** How long the sheet takes to open, in milliseconds. */
const openingTime = 300;

const ToneRow = observer(function ToneRow({ tone, choice }: { tone: ReminderTone; choice: ToneChoice }) {
  const row = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  useEffect(() => {
    if (tone !== toneInUse()) return;
    // Don't scroll away if the user has selected another tone meanwhile.
    const timer = setTimeout(() => choice.chosen === tone && scrollIntoView(row.current), openingTime);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the sheet opens
  }, []);
  return (
    <View ref={row} collapsable={false}>
      <Row
        icon={iconOf(tone, choice.playing === tone)}
        name={translations[tone.text]}
        state={choice.describe(tone)}
        choice={choice.chosen === tone}
        onPress={() => choice.choose(tone)}
      />
    </View>
  );
});
