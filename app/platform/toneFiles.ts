/** The app's sounds by name. */
export const toneFiles: Record<string, number> = {
  bell: require('../../assets/sounds/bell.mp3'),
  birds: require('../../assets/sounds/birds.mp3'),
  chime: require('../../assets/sounds/chime.mp3'),
  chord: require('../../assets/sounds/chord.mp3'),
  dog: require('../../assets/sounds/dog.mp3'),
  drums: require('../../assets/sounds/drums.mp3'),
  mute: require('../../assets/sounds/mute.mp3'),
  piano: require('../../assets/sounds/piano.mp3'),
  pill_box: require('../../assets/sounds/pill_box.mp3'),
  rap: require('../../assets/sounds/rap.mp3'),
  reminder_one: require('../../assets/sounds/reminder_one.mp3'),
  reminder_sound: require('../../assets/sounds/reminder_sound.mp3'),
  reminder_two: require('../../assets/sounds/reminder_two.mp3'),
  telephone: require('../../assets/sounds/telephone.mp3'),
  time_to_take_meds: require('../../assets/sounds/time_to_take_meds.mp3'),
  vitamin_reminder: require('../../assets/sounds/vitamin_reminder.mp3'),
};
