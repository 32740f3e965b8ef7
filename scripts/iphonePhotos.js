// A step of the iPhone build. Patches a fault of expo-image-picker: iOS 27.1 ends the app when the user has chosen a
// photo, as the picker asks each photo whether it can load a Live Photo. The app wants none.
const patchPackage = require('./lib/patchPackage');

const canLoad = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const isWanted = 'options.mediaTypes.contains(.livePhotos)';
const patchedCondition = `if ${isWanted} && ${canLoad} {`;

/** Returns the patched source, or throws if expo-image-picker looks different now. */
function patchPicker(source) {
  const patched = source.replace(`if ${canLoad} && ${isWanted} {`, patchedCondition);
  if (!patched.includes(patchedCondition))
    throw new Error(
      'expo-image-picker looks different now: see whether scripts/iphonePhotos.js is still needed',
    );
  return patched;
}

module.exports = patchPackage('expo-image-picker', 'ios/MediaHandler.swift', patchPicker);
