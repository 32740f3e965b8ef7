// A step of the iPhone build. Excludes the folder with the journal and the exports from iCloud backups, as
// Apple requires for health data.
const { CodeGenerator, withAppDelegate } = require('expo/config-plugins');

const exclusionCode = `
    var documents = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
    var values = URLResourceValues()
    values.isExcludedFromBackup = true
    try? documents.setResourceValues(values)`.slice(1);

/** Expo marks the insertion by its tag, so that the next prebuild replaces it. */
const addExclusion = (appDelegate) =>
  CodeGenerator.mergeContents({
    src: appDelegate,
    newSrc: exclusionCode,
    tag: 'backups',
    anchor: /^ *let delegate = ReactNativeDelegate\(\)$/,
    offset: 0,
    comment: '//',
  }).contents;

module.exports = (config) =>
  withAppDelegate(config, (build) => {
    build.modResults.contents = addExclusion(build.modResults.contents);
    return build;
  });
