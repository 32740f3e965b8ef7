// A step of the iPhone's build. expo-audio answers the buttons of headphones and lock screen anew with each track, and
// never takes an answer back: on the second round of a sound, one press would pause and resume it. This mends its source.
const { withDangerousMod } = require('expo/config-plugins');
const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const begins = 'private func enableRemoteCommands(options: LockScreenOptions?) {\n';
/** Also turns all of them off; what follows turns them on. */
const afresh = `${begins}    disableRemoteCommands()\n`;

function answerOnce(controller) {
  if (controller.includes(afresh)) return controller;
  const mended = controller.replace(begins, afresh).replaceAll('.removeTarget(self)', '.removeTarget(nil)');
  if (!mended.includes(afresh) || !mended.includes('togglePlayPauseCommand.removeTarget(nil)'))
    throw new Error(
      'expo-audio looks different now: see whether scripts/iphoneHeadphones.js is still needed',
    );
  return mended;
}

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (build) => {
      const audio = path.dirname(
        require.resolve('expo-audio/package.json', { paths: [build.modRequest.projectRoot] }),
      );
      const file = path.join(audio, 'ios', 'MediaController.swift');
      const source = readFileSync(file, 'utf8');
      const mended = answerOnce(source);
      // In place of the old file: other folders may share that one.
      if (mended !== source) {
        writeFileSync(`${file}.new`, mended);
        renameSync(`${file}.new`, file);
      }
      return build;
    },
  ]);
