// A step of Android's build. What the app's activity does as it begins, before any code of the app runs.
const { withMainActivity } = require('expo/config-plugins');

const classLine = /^class MainActivity .*\{\n/m;
const firstLine = /^( *)super\.onCreate\(/m;

const newLink = `
  // The app asks for the link that has opened it when its code is there: by then there may be a newer one.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`.slice(1);

const beginning = `
    // The task switcher would keep a picture of the journal, also while the lock is on.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)
    // Brought back after Android had ended it, the activity gets the link again that opened it days ago.
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) {
      intent.action = android.content.Intent.ACTION_MAIN
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
`.slice(1);

function begin(activity) {
  if (!classLine.test(activity) || !firstLine.test(activity))
    throw new Error('MainActivity looks different now: scripts/androidStart.js has to follow');
  return activity.replace(firstLine, (line) => beginning + line).replace(classLine, (line) => line + newLink);
}

module.exports = (config) =>
  withMainActivity(config, (build) => {
    build.modResults.contents = begin(build.modResults.contents);
    return build;
  });
