// A step of the Android build. Patches a fault of expo-audio: a sound goes on from the phone's speaker when headphones
// are unplugged or switched off. `autolinking` in package.json lets the build compile the patched source.
const patchPackage = require('./lib/patchPackage');

const builderStart = 'player = ExoPlayer.Builder(context)\n';
const patchedStart = `${builderStart}    .setHandleAudioBecomingNoisy(true)\n`;

/** Returns the patched source, or throws if expo-audio looks different now. */
function patchPlayer(source) {
  if (source.includes('.setHandleAudioBecomingNoisy(true)')) return source;
  const patched = source.replace(builderStart, patchedStart);
  if (patched === source)
    throw new Error(
      'expo-audio looks different now: see whether scripts/androidHeadphones.js is still needed',
    );
  return patched;
}

module.exports = patchPackage(
  'expo-audio',
  'android/src/main/java/expo/modules/audio/AudioPlayer.kt',
  patchPlayer,
);
