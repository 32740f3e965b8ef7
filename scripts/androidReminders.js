// A step of the Android build. Adds a receiver that wakes the app to schedule its notifications again: after
// a change of the time zone, and after a start of the phone, which loses the notifications that were due
// while it was off.
const { withAndroidManifest, withAppBuildGradle, withDangerousMod } = require('expo/config-plugins');
const { writeFileSync } = require('node:fs');
const path = require('node:path');

const receiverName = 'ReminderReceiver';

const createReceiverSource = (appId) => `package ${appId}

import android.app.ActivityManager
import android.app.ActivityManager.RunningAppProcessInfo
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.os.Process
import androidx.work.Data
import androidx.work.ExistingWorkPolicy
import androidx.work.OneTimeWorkRequest
import androidx.work.Operation
import androidx.work.WorkManager
import com.facebook.react.ReactApplication
import expo.modules.backgroundtask.BackgroundTaskWork
import expo.modules.notifications.notifications.model.NotificationRequest
import expo.modules.notifications.notifications.triggers.DateTrigger
import expo.modules.notifications.service.delegates.SharedPreferencesNotificationsStore
import java.util.concurrent.TimeUnit
import org.json.JSONObject

class ${receiverName} : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    val hasZoneChanged = intent.action == Intent.ACTION_TIMEZONE_CHANGED
    if (!hasZoneChanged) postponeMissed(context)
    val wakeUp = wakeApp(context)
    if (hasZoneChanged) endProcessWithOldZone(context, wakeUp)
  }

  /**
   * Postpones notifications that were due while the phone was off, as expo-notifications deletes them after
   * the start. By the new time, the app has usually replaced them. If not, as while the phone saves its
   * battery, they show: one for all rings of a reminder, whose ids are "7_0" to "7_4".
   */
  private fun postponeMissed(context: Context) {
    val store = SharedPreferencesNotificationsStore(context)
    val now = System.currentTimeMillis()
    val postponedTime = now + 10 * 60_000
    val postponed = mutableSetOf<String>()
    for (request in store.allNotificationRequests) {
      val trigger = request.trigger as? DateTrigger ?: continue
      if (trigger.nextTriggerDate() != null || readExpiry(request) < now) continue
      if (!postponed.add(request.identifier.replace(Regex("_[0-4]$"), ""))) continue
      store.saveNotificationRequest(
        NotificationRequest(request.identifier, request.content, DateTrigger(trigger.channelId, postponedTime))
      )
    }
  }

  /** Reads until when to show a notification. The app stores this time with it (\`platform/notifications\`). */
  private fun readExpiry(request: NotificationRequest): Long =
    try {
      JSONObject(request.content.body?.optString("scheduled") ?: "{}").optLong("until", Long.MAX_VALUE)
    } catch (error: Exception) {
      Long.MAX_VALUE
    }

  /**
   * Runs the background task of expo-background-task now instead of at its next regular time. The delay leaves
   * time to end a process with the old time zone.
   */
  private fun wakeApp(context: Context): Operation {
    val data = Data.Builder().putString("appScopeKey", context.packageName).build()
    val wakeUp = OneTimeWorkRequest.Builder(BackgroundTaskWork::class.java)
      .setInputData(data)
      .setInitialDelay(5, TimeUnit.SECONDS)
      .build()
    return WorkManager.getInstance(context)
      .enqueueUniqueWork("EXPO_BACKGROUND_WORKER", ExistingWorkPolicy.REPLACE, wakeUp)
  }

  /**
   * Ends an app that runs in the background: it would keep the old time zone. The scheduled task then starts a
   * new process, which knows the new one.
   */
  private fun endProcessWithOldZone(context: Context, wakeUp: Operation) {
    val pendingResult = goAsync()
    wakeUp.state.observeForever { state ->
      if (state is Operation.State.IN_PROGRESS) return@observeForever
      pendingResult.finish()
      val isScheduled = state is Operation.State.SUCCESS
      if (isScheduled && hasOldZone(context) && !isPlaying()) Process.killProcess(Process.myPid())
    }
  }

  /** True if the app runs without an activity. With one, the app restarts itself when nothing is unsaved. */
  private fun hasOldZone(context: Context): Boolean {
    val app = context.applicationContext as? ReactApplication
    val reactContext = app?.reactHost?.currentReactContext ?: return false
    return !reactContext.hasCurrentActivity()
  }

  /** True while a soundscape plays: without an activity, only that keeps the app in the foreground. */
  private fun isPlaying(): Boolean {
    val state = RunningAppProcessInfo()
    ActivityManager.getMyMemoryState(state)
    return state.importance <= RunningAppProcessInfo.IMPORTANCE_FOREGROUND_SERVICE
  }
}
`;

/** Runs before the receiver of expo-notifications, whose priority is -1. */
const receiverDeclaration = {
  $: { 'android:name': `.${receiverName}`, 'android:exported': 'false' },
  'intent-filter': [
    {
      $: { 'android:priority': '100' },
      action: [
        'android.intent.action.TIMEZONE_CHANGED',
        'android.intent.action.BOOT_COMPLETED',
        'android.intent.action.QUICKBOOT_POWERON',
        'com.htc.intent.action.QUICKBOOT_POWERON',
      ].map((action) => ({ $: { 'android:name': action } })),
    },
  ],
};

/** expo-background-task has the same version, but doesn't share it with other packages. */
const workDependency = "implementation 'androidx.work:work-runtime-ktx:2.9.1'";

/** Declares the receiver in the app's manifest. */
function withReceiverDeclaration(config) {
  return withAndroidManifest(config, (build) => {
    const [application] = build.modResults.manifest.application;
    const others = (application.receiver ?? []).filter(({ $ }) => $['android:name'] !== `.${receiverName}`);
    application.receiver = [...others, receiverDeclaration];
    return build;
  });
}

/** Adds the library that the receiver uses to app/build.gradle. Throws if the file looks different now. */
function withWorkDependency(config) {
  return withAppBuildGradle(config, (build) => {
    const { contents } = build.modResults;
    if (!contents.includes(workDependency))
      build.modResults.contents = contents.replace(
        /^dependencies \{\n/m,
        (line) => `${line}    ${workDependency}\n`,
      );
    if (!build.modResults.contents.includes(workDependency))
      throw new Error('app/build.gradle looks different now: scripts/androidReminders.js has to follow');
    return build;
  });
}

/** Writes the receiver's Kotlin file into the Android project. */
function withReceiverSource(config) {
  return withDangerousMod(config, [
    'android',
    (build) => {
      const appId = build.android.package;
      const folder = path.join(
        build.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...appId.split('.'),
      );
      writeFileSync(path.join(folder, `${receiverName}.kt`), createReceiverSource(appId));
      return build;
    },
  ]);
}

module.exports = (config) => withReceiverSource(withWorkDependency(withReceiverDeclaration(config)));
