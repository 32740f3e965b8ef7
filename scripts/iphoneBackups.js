// A step of the iPhone's build. Health data must not go into iCloud's backups: the folder that holds the journal and the
// exports stays out of them, from before there is any of it.
const { withAppDelegate } = require('expo/config-plugins');

const firstLine = /^( *)let delegate = ReactNativeDelegate\(\)\n/m;

const exclusion = `
    var documents = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
    var stays = URLResourceValues()
    stays.isExcludedFromBackup = true
    try? documents.setResourceValues(stays)

`.slice(1);

function keepOut(appDelegate) {
  if (!firstLine.test(appDelegate))
    throw new Error('AppDelegate looks different now: scripts/iphoneBackups.js has to follow');
  return appDelegate.replace(firstLine, (line) => exclusion + line);
}

module.exports = (config) =>
  withAppDelegate(config, (build) => {
    build.modResults.contents = keepOut(build.modResults.contents);
    return build;
  });
