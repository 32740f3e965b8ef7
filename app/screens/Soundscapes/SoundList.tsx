/*
 * Lists soundscapes by name, with chips that filter them by kind, and lets each row start or stop
 * its sound. The filter is local state, while the sound and its progress live in GlobalStore. All
 * rows read that shared state, so starting one sound also updates the row of the previous one.
 */
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { ChipRow } from '@/components/buttons/Chip';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { SoundPicture } from '@/components/pictures/SoundPicture';
import {
  soundKinds,
  findSoundscapes,
  type SoundKind,
  type Soundscape,
} from '@/domain/catalogues/soundscapes';
import { compareTexts } from '@/i18n/compareTexts';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';

/** Returns the kind of a route's param, or 0 for all kinds. */
const parseKind = (index: unknown): SoundKind | 0 =>
  Number(index) >= 1 && Number(index) <= soundKinds.length ? (Math.trunc(Number(index)) as SoundKind) : 0;

/**
 * Compares the translated names, so the order depends on the language. The list is copied before
 * it is sorted, since sort() changes an array in place.
 */
const compareNames = (a: Soundscape, b: Soundscape): number =>
  compareTexts(translations[a.name], translations[b.name]);

/** The list of soundscapes with a filter by kind. `index` is the initial kind. */
export const SoundList = observer(({ index }: { index?: unknown }) => {
  const [kind, setKind] = useState(() => parseKind(index));
  // The initial state is only used on mounting, so a later index has to be applied here. It then
  // replaces the kind chosen with the chips.
  useEffect(() => setKind(parseKind(index)), [index]);
  // "All" comes first so that a chip's place equals its kind: place 2 is soundKinds[1], and 0
  // means no filter.
  const options = [translations.all, ...soundKinds.map((name) => translations[name])];
  return (
    <>
      <ChipRow
        label={translations.categories}
        options={options.map((label, key) => ({ key, label }))}
        value={kind}
        onPress={(chosen) => {
          haptics.press();
          setKind(parseKind(chosen));
        }}
      />
      {!GlobalStore.isConnected && <Hint icon="offline" text={translations.sound_needs_connection} />}
      <Card>
        {[...findSoundscapes(kind)].sort(compareNames).map((sound) => (
          <SoundRow key={sound.id} sound={sound} showsKind={kind === 0} />
        ))}
      </Card>
    </>
  );
});

const SoundRow = observer(({ sound, showsKind }: { sound: Soundscape; showsKind: boolean }) => {
  const { soundObject, soundScapeSpinner, soundPlaying, failedSound } = GlobalStore;
  const isChosen = soundObject?.id === sound.id;
  const isLoading = isChosen && soundScapeSpinner;
  const isPlaying = isChosen && soundPlaying;
  // Categories count from 1, so category 3 is soundKinds[2].
  const kind = translations[soundKinds[sound.category_id - 1]];
  return (
    <Row
      tile={<SoundPicture sound={sound} />}
      name={translations[sound.name]}
      state={isLoading ? translations.sound_loading : showsKind ? kind : undefined}
      problem={failedSound?.id === sound.id ? translations.sound_failed : undefined}
      actionIcon={isPlaying ? 'pause' : 'play'}
      label={`${isPlaying ? translations.pause : translations.play}: ${translations[sound.name]}`}
      onPress={() => {
        // The order of the checks matters: a chosen sound that is playing or loading is closed,
        // and only one that is neither gets toggled. Any other sound is started from its row.
        if (isPlaying || isLoading) GlobalStore.closeSound();
        else if (isChosen) GlobalStore.toggleSound();
        else void GlobalStore.playSound(sound);
      }}
    />
  );
});
