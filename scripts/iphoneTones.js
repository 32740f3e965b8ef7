// A step of the iPhone build. Adds the notification sounds as wav files. The mp3 files in app.json work only
// on Android.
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
