// A step of the iPhone build. Excludes the folders with the journal, the exports and the login cookies from
// backups, as Apple requires for health data. The cookies alone would open the journal for a year.
const { CodeGenerator, withAppDelegate } = require('expo/config-plugins');

const exclusionCode = `
    for directory in [FileManager.SearchPathDirectory.documentDirectory, .libraryDirectory] {
      var folder = FileManager.default.urls(for: directory, in: .userDomainMask)[0]
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try? folder.setResourceValues(values)
    }`.slice(1);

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
