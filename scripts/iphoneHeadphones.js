// A step of the iPhone build. Patches a fault of expo-audio: with each track, it adds another handler for
// the buttons of headphones and lock screen, and removes none. From the second track on, one press would
// pause and resume.
const patchPackage = require('./lib/patchPackage');

const functionStart = 'private func enableRemoteCommands(options: LockScreenOptions?) {\n';
/** Removes all handlers before the function adds its own. */
const patchedStart = `${functionStart}    disableRemoteCommands()\n`;

/** Returns the patched source, or throws if expo-audio looks different now. */
function patchController(source) {
  if (source.includes(patchedStart)) return source;
  const patched = source
    .replace(functionStart, patchedStart)
    .replaceAll('.removeTarget(self)', '.removeTarget(nil)');
  if (!patched.includes(patchedStart) || !patched.includes('togglePlayPauseCommand.removeTarget(nil)'))
    throw new Error(
      'expo-audio looks different now: see whether scripts/iphoneHeadphones.js is still needed',
    );
  return patched;
}

module.exports = patchPackage('expo-audio', 'ios/MediaController.swift', patchController);
