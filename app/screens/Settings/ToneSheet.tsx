import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import type { IconName } from '@/components/look/Icon';
import { Answers } from '@/components/sheets/Question';
import { Sheet } from '@/components/sheets/Sheet';
import { reminderTones, type ReminderTone } from '@/domain/catalogues/reminderTones';
import translations from '@/i18n/translations';
import type { ToneChoice } from './ToneChoice';

function iconOf({ sound }: ReminderTone, isPlaying: boolean): IconName {
  if (sound === 'mute') return 'bellOff';
  if (sound === 'default') return 'bell';
  return isPlaying ? 'sound' : 'play';
}

/** The app's tones: a touch plays one, and only "Apply" takes it. */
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
          <Row
            key={tone.title}
            icon={iconOf(tone, choice.playing === tone)}
            name={translations[tone.text]}
            state={choice.stateOf(tone)}
            choice={choice.chosen === tone}
            onPress={() => choice.choose(tone)}
          />
        ))}
      </View>
    </Sheet>
  );
});
