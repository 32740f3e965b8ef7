export interface Soundscape {
  name: string;
  /** 1 to 7 */
  category_id: number;
  play?: boolean;
  [field: string]: unknown;
}

/** The audio player under all screens. */
export class Audio {
  showAudioBar = false;
  soundPlaying = false;
  soundScapeSpinner = false;
  /** The screen that the audio bar lies over. */
  screen_name = '';
  soundObject: Soundscape | null = null;
  isRepeat = true;
  soundsData: Soundscape[] = [];

  updateShowAudioBar(isShown: boolean) {
    this.showAudioBar = isShown;
  }

  updateSoundPlaying(isPlaying: boolean) {
    this.soundPlaying = isPlaying;
  }

  updateSoundObject(sound: Soundscape | null) {
    this.soundObject = sound;
  }

  updateSoundData(sounds: Soundscape[]) {
    this.soundsData = sounds;
  }

  updateSoundkeys(position: number, key: string, value: unknown) {
    this.soundsData = this.soundsData.map((sound, index) =>
      index === position ? { ...sound, [key]: value } : sound,
    );
  }

  updateSoundScapeSpinner(isShown: boolean) {
    this.soundScapeSpinner = isShown;
  }

  updateIsRepeat(isRepeat: boolean) {
    this.isRepeat = isRepeat;
  }

  updateScreenName(route: string) {
    this.screen_name = route;
  }

  /** No sound is marked as playing any more. */
  resetSoundData() {
    this.soundsData = this.soundsData.map((sound) => ({ ...sound, play: false }));
  }
}
