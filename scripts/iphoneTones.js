// A step of the iPhone's build. The tones that `expo-notifications` is given in app.json are mp3, which Android plays
// and an iPhone's notifications don't: there, the same tones come along as wav.
const { withXcodeProject } = require('expo/config-plugins');
const { setNotificationSounds } = require('expo-notifications/plugin/build/withNotificationsIOS');
const { readdirSync } = require('node:fs');
const path = require('node:path');

const folder = 'assets/sounds';

module.exports = (config) =>
  withXcodeProject(config, (build) => {
    const { projectRoot, projectName } = build.modRequest;
    const sounds = readdirSync(path.join(projectRoot, folder))
      .filter((name) => name.endsWith('.wav'))
      .map((name) => `${folder}/${name}`);
    setNotificationSounds(projectRoot, { sounds, project: build.modResults, projectName });
    return build;
  });
