// A step of the iPhone's build. Health data must not go into iCloud's backups: the folder that holds the journal and the
// exports stays out of them, from before there is any of it.
const { CodeGenerator, withAppDelegate } = require('expo/config-plugins');

const exclusion = `
    var documents = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
    var stays = URLResourceValues()
    stays.isExcludedFromBackup = true
    try? documents.setResourceValues(stays)`.slice(1);

/** Expo marks the lines by their tag: the next prebuild replaces them, and adds nothing twice. */
const keepOut = (appDelegate) =>
  CodeGenerator.mergeContents({
    src: appDelegate,
    newSrc: exclusion,
    tag: 'backups',
    anchor: /^ *let delegate = ReactNativeDelegate\(\)$/,
    offset: 0,
    comment: '//',
  }).contents;

module.exports = (config) =>
  withAppDelegate(config, (build) => {
    build.modResults.contents = keepOut(build.modResults.contents);
    return build;
  });
