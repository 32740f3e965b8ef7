// A step of the iPhone build. Patches a fault of expo-audio: with each track, it adds another handler for
// the buttons of headphones and lock screen, and removes none. From the second track on, one press would
// pause and resume.
const { withDangerousMod } = require('expo/config-plugins');
const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');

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

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (build) => {
      const packageFolder = path.dirname(
        require.resolve('expo-audio/package.json', { paths: [build.modRequest.projectRoot] }),
      );
      const file = path.join(packageFolder, 'ios', 'MediaController.swift');
      const source = readFileSync(file, 'utf8');
      const patched = patchController(source);
      // Replace the file instead of writing into it: other folders may have hard links to it.
      if (patched !== source) {
        writeFileSync(`${file}.new`, patched);
        renameSync(`${file}.new`, file);
      }
      return build;
    },
  ]);
