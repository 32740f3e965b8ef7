// A step of Android's build. What the app's activity does with what opens it, before any code of the app runs. Expo marks
// each part in the activity by its tag: the next prebuild replaces it, and adds nothing twice.
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const opened = `
  // The app asks for the link that has opened it when its code is there: by then there may be a newer one.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(answering(intent))
    super.onNewIntent(intent)
  }

  /**
   * Whoever asks Health Connect why the app wants to read their data gets to our privacy policy: the question opens the
   * app like a link to it. Health Connect asks in two ways, by the version of Android.
   */
  private fun answering(intent: android.content.Intent) = intent.apply {
    if (action == "androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE" || action == "android.intent.action.VIEW_PERMISSION_USAGE") {
      action = android.content.Intent.ACTION_VIEW
      data = android.net.Uri.parse("tovalune://privacy")
    }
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
    answering(intent)`.slice(1);

const parts = [
  { tag: 'opened', newSrc: opened, anchor: /^class MainActivity .*\{$/, offset: 1 },
  { tag: 'beginning', newSrc: beginning, anchor: /^ *super\.onCreate\(/, offset: 0 },
];

const withPart = (src, part) => CodeGenerator.mergeContents({ ...part, src, comment: '//' }).contents;

module.exports = (config) =>
  withMainActivity(config, (build) => {
    build.modResults.contents = parts.reduce(withPart, build.modResults.contents);
    return build;
  });
