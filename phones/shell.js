const { NativeModule } = globalThis.expo;

/**
 * Simulates a native module with these members, or with those that a test assigns. Its other functions
 * do nothing.
 */
function createNativeModule(members = {}) {
  const emitter = new NativeModule();
  return new Proxy(emitter, {
    get(_, name) {
      if (name in members && !Object.hasOwn(emitter, name)) return members[name];
      if (typeof emitter[name] === 'function') return emitter[name].bind(emitter);
      return typeof name === 'symbol' || name === 'then' ? undefined : async () => undefined;
    },
  });
}

const secrets = new Map();

/**
 * Runs one of the app's background tasks as the system does. Resolves when the app says that the task is
 * done.
 */
exports.runTask = (taskName, data = {}) =>
  new Promise((resolve) => {
    nativeModules.ExpoTaskManager.notifyTaskFinished = resolve;
    nativeModules.ExpoTaskManager.emit('task', {
      data,
      error: null,
      executionInfo: { eventId: '1', taskName },
    });
  });

/** The scheduled notifications: `{ identifier, content, trigger }`. */
const scheduled = new Map();
exports.scheduled = scheduled;

/** The buttons of notifications: the ids of a category's actions, by its name. */
const categories = new Map();
exports.categories = categories;

const nativeModules = {
  ...globalThis.expo.modules,
  ExponentConstants: createNativeModule({ manifest: require('../app.json').expo, appOwnership: null }),
  ExpoSQLite: createNativeModule(require('./database')),
  ExpoSecureStore: createNativeModule({
    getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
  }),
  ExpoLocalization: createNativeModule({
    getLocales: () => [{ languageTag: 'en-GB', regionCode: 'GB' }],
    getCalendars: () => [{ uses24hourClock: true, firstWeekday: 2 }],
  }),
  ExpoNotificationPermissionsModule: createNativeModule({
    getPermissionsAsync: async () => ({ status: 'granted', granted: true }),
    requestPermissionsAsync: async () => ({ status: 'granted', granted: true }),
  }),
  ExpoNotificationScheduler: createNativeModule({
    getAllScheduledNotificationsAsync: async () => [...scheduled.values()],
    scheduleNotificationAsync: async (identifier, content, trigger) =>
      void scheduled.set(identifier, { identifier, content, trigger }),
    cancelScheduledNotificationAsync: async (identifier) => void scheduled.delete(identifier),
    cancelAllScheduledNotificationsAsync: async () => scheduled.clear(),
  }),
  ExpoNotificationCategoriesModule: createNativeModule({
    setNotificationCategoryAsync: async (name, actions) =>
      void categories.set(
        name,
        actions.map(({ identifier }) => identifier),
      ),
  }),
  ExpoNotificationPresenter: createNativeModule({ getPresentedNotificationsAsync: async () => [] }),
  ExpoTaskManager: createNativeModule({
    EVENT_NAME: 'task',
    notifyTaskFinishedAsync: async () => nativeModules.ExpoTaskManager.notifyTaskFinished(),
  }),
  FileSystem: require('../node_modules/expo-file-system/mocks/FileSystem'),
};

/** True for a module that the installed app doesn't have. */
const isAbsent = (name) => name === 'ExpoGo';

exports.findModule = (name) => nativeModules[name] ?? null;
exports.requireModule = (name) => {
  if (isAbsent(name)) throw new Error(`Cannot find native module '${name}'`);
  return (nativeModules[name] ??= createNativeModule());
};
