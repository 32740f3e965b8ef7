// A step of Android's build. Whoever asks Health Connect why the app wants to read their data gets to our privacy policy:
// the question opens the app like a link to it.
const { withMainActivity } = require('expo/config-plugins');

const reason = `
  override fun onNewIntent(intent: android.content.Intent) = super.onNewIntent(answering(intent))

  /** Health Connect asks in two ways, by the version of Android. */
  private fun answering(intent: android.content.Intent) = intent.apply {
    if (action == "androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE" || action == "android.intent.action.VIEW_PERMISSION_USAGE") {
      action = android.content.Intent.ACTION_VIEW
      data = android.net.Uri.parse("tovalune://privacy")
    }
  }
`;
const firstLine = /^( *)super\.onCreate\(/m;
const classBegins = /^class MainActivity .*\{\n/m;

/** The page behind the question, written into the activity that Expo makes. */
function answerQuestion(activity) {
  if (!firstLine.test(activity) || !classBegins.test(activity))
    throw new Error('MainActivity looks different now: scripts/healthReason.js has to follow');
  return activity
    .replace(firstLine, '$1answering(intent)\n$&')
    .replace(classBegins, (line) => line + reason.slice(1) + '\n');
}

module.exports = (config) =>
  withMainActivity(config, (build) => {
    build.modResults.contents = answerQuestion(build.modResults.contents);
    return build;
  });
