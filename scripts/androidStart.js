// A step of the Android build. Adds native code that runs before the app's own code, when something opens
// the app. Expo marks the insertions by their tags, so that the next prebuild replaces them.
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const newIntentCode = `
  // Keep the newest intent: the app reads the link or quick action that has opened it only after its code has loaded.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(linkToPrivacyPolicy(intent))
    expo.modules.quickactions.QuickActionsSingleton.launchAction =
      expo.modules.quickactions.ExpoQuickActionsModule.convertShortcutIntent(intent)
    super.onNewIntent(intent)
  }

  /**
   * Opens the privacy policy when the user asks Health Connect why the app reads their data. The name of that
   * request depends on the version of Android.
   */
  private fun linkToPrivacyPolicy(intent: android.content.Intent) = intent.apply {
    if (action == "androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE" || action == "android.intent.action.VIEW_PERMISSION_USAGE") {
      action = android.content.Intent.ACTION_VIEW
      data = android.net.Uri.parse("tovalune://privacy")
    }
  }
`.slice(1);

const createCode = `
    // Without this, the task switcher shows a screenshot of the journal, even if the app is locked.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)
    // Remove the link of an earlier start: Android passes it again when it restores the activity.
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) {
      intent.action = android.content.Intent.ACTION_MAIN
      intent.data = null
      intent.replaceExtras(null as Bundle?)
    }
    linkToPrivacyPolicy(intent)`.slice(1);

const insertions = [
  { tag: 'opened', newSrc: newIntentCode, anchor: /^class MainActivity .*\{$/, offset: 1 },
  { tag: 'beginning', newSrc: createCode, anchor: /^ *super\.onCreate\(/, offset: 0 },
];

const withInsertion = (src, insertion) =>
  CodeGenerator.mergeContents({ ...insertion, src, comment: '//' }).contents;

module.exports = (config) =>
  withMainActivity(config, (build) => {
    build.modResults.contents = insertions.reduce(withInsertion, build.modResults.contents);
    return build;
  });
