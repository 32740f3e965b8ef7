const { withDangerousMod } = require('expo/config-plugins');
const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const path = require('node:path');

/**
 * Returns a step of the build that patches a file of a package, in its folder `ios` or `android`. `patch` gets the
 * file's source and returns the patched one, also if it was patched before. It throws if the package looks different
 * now.
 */
module.exports = (packageName, fileName, patch) => (config) =>
  withDangerousMod(config, [
    fileName.split('/')[0],
    (build) => {
      const packageFolder = path.dirname(
        require.resolve(`${packageName}/package.json`, { paths: [build.modRequest.projectRoot] }),
      );
      const file = path.join(packageFolder, fileName);
      const source = readFileSync(file, 'utf8');
      const patched = patch(source);
      // Replace the file instead of writing into it: other folders may have hard links to it.
      if (patched !== source) {
        writeFileSync(`${file}.new`, patched);
        renameSync(`${file}.new`, file);
      }
      return build;
    },
  ]);
