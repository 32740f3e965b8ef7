// A step of Android's build. What the app's activity does as it begins, before any code of the app runs.
const { withMainActivity } = require('expo/config-plugins');

const firstLine = /^( *)super\.onCreate\(/m;

const beginning = `
    // The task switcher would keep a picture of the journal, also while the lock is on.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)
    // Brought back from there after Android had ended it, the app gets the link again that opened it days ago.
    if (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.action = android.content.Intent.ACTION_MAIN
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
`.slice(1);

function begin(activity) {
  if (!firstLine.test(activity))
    throw new Error('MainActivity looks different now: scripts/androidStart.js has to follow');
  return activity.replace(firstLine, (line) => beginning + line);
}

module.exports = (config) =>
  withMainActivity(config, (build) => {
    build.modResults.contents = begin(build.modResults.contents);
    return build;
  });
