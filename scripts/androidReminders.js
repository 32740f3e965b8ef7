// A step of Android's build. Reminders are planned by the clocks of a place, and forgotten by a phone that is off when
// they are due: after a flight and after a start of the phone, the app is woken to plan them anew.
const { withAndroidManifest, withAppBuildGradle, withDangerousMod } = require('expo/config-plugins');
const { writeFileSync } = require('node:fs');
const path = require('node:path');

const name = 'ReminderReceiver';

const receiver = (appId) => `package ${appId}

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

class ${name} : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    val isElsewhere = intent.action == Intent.ACTION_TIMEZONE_CHANGED
    if (!isElsewhere) keepMissed(context)
    val wakeUp = wakeApp(context)
    if (isElsewhere) endOldClocks(context, wakeUp)
  }

  /**
   * expo-notifications removes what has passed as soon as the phone has started. Before that, it gets another moment: by
   * then the app has seen that it is late, or else it rings by itself.
   */
  private fun keepMissed(context: Context) {
    val store = SharedPreferencesNotificationsStore(context)
    val now = System.currentTimeMillis()
    val soon = now + 10 * 60_000
    for (request in store.allNotificationRequests) {
      val trigger = request.trigger as? DateTrigger ?: continue
      if (trigger.nextTriggerDate() != null || lastMoment(request) < now) continue
      store.saveNotificationRequest(
        NotificationRequest(request.identifier, request.content, DateTrigger(trigger.channelId, soon))
      )
    }
  }

  /** Until when it is worth showing, as the app says in what it keeps with each notification (\`platform/notifications\`). */
  private fun lastMoment(request: NotificationRequest): Long =
    try {
      JSONObject(request.content.body?.optString("scheduled") ?: "{}").optLong("until", Long.MAX_VALUE)
    } catch (error: Exception) {
      Long.MAX_VALUE
    }

  /**
   * The next wake-up of expo-background-task, under its name: it comes now, and goes on as ever. The seconds let a process
   * end that has old clocks.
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
   * An app that was woken without a screen stays in memory, with the clocks of home, and can't begin anew by itself. Once
   * the wake-up is stored, the process ends, and a new one plans by the clocks of here.
   */
  private fun endOldClocks(context: Context, wakeUp: Operation) {
    val receiving = goAsync()
    wakeUp.state.observeForever { state ->
      if (state is Operation.State.IN_PROGRESS) return@observeForever
      receiving.finish()
      val isStored = state is Operation.State.SUCCESS
      if (isStored && hasOldClocks(context) && !isPlaying()) Process.killProcess(Process.myPid())
    }
  }

  /** Whether the app's code is there without an activity. With one, it begins anew by itself when nothing is unsaved. */
  private fun hasOldClocks(context: Context): Boolean {
    val app = context.applicationContext as? ReactApplication
    val code = app?.reactHost?.currentReactContext ?: return false
    return !code.hasCurrentActivity()
  }

  /** Without an activity, a soundscape alone keeps the app in the foreground. */
  private fun isPlaying(): Boolean {
    val state = RunningAppProcessInfo()
    ActivityManager.getMyMemoryState(state)
    return state.importance <= RunningAppProcessInfo.IMPORTANCE_FOREGROUND_SERVICE
  }
}
`;

/** It comes before the receiver of expo-notifications, whose priority is -1. */
const declaration = {
  $: { 'android:name': `.${name}`, 'android:exported': 'false' },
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

/** The version that expo-background-task brings along, which only that package may use otherwise. */
const work = "implementation 'androidx.work:work-runtime-ktx:2.9.1'";

function withDeclaration(config) {
  return withAndroidManifest(config, (build) => {
    const [application] = build.modResults.manifest.application;
    const others = (application.receiver ?? []).filter(({ $ }) => $['android:name'] !== `.${name}`);
    application.receiver = [...others, declaration];
    return build;
  });
}

function withWork(config) {
  return withAppBuildGradle(config, (build) => {
    const { contents } = build.modResults;
    if (!contents.includes(work))
      build.modResults.contents = contents.replace(/^dependencies \{\n/m, (line) => `${line}    ${work}\n`);
    if (!build.modResults.contents.includes(work))
      throw new Error('app/build.gradle looks different now: scripts/androidReminders.js has to follow');
    return build;
  });
}

function withReceiver(config) {
  return withDangerousMod(config, [
    'android',
    (build) => {
      const appId = build.android.package;
      const folder = path.join(
        build.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...appId.split('.'),
      );
      writeFileSync(path.join(folder, `${name}.kt`), receiver(appId));
      return build;
    },
  ]);
}

module.exports = (config) => withReceiver(withWork(withDeclaration(config)));
