const { NativeModule } = globalThis.expo;

/**
 * A native module that says what it is given, or what a test assigns to it. Whatever else is asked of it is done without
 * an answer.
 */
function part(says = {}) {
  const emitter = new NativeModule();
  return new Proxy(emitter, {
    get(_, name) {
      if (name in says && !Object.hasOwn(emitter, name)) return says[name];
      if (typeof emitter[name] === 'function') return emitter[name].bind(emitter);
      return typeof name === 'symbol' || name === 'then' ? undefined : async () => undefined;
    },
  });
}

const secrets = new Map();

/** Tells the app to run one of its background tasks, as the system does. Resolves when it says that it is done. */
exports.runTask = (taskName, data = {}) =>
  new Promise((done) => {
    parts.ExpoTaskManager.notifyTaskFinished = done;
    parts.ExpoTaskManager.emit('task', { data, error: null, executionInfo: { eventId: '1', taskName } });
  });

/** What waits to be shown: `{ identifier, content, trigger }`. */
const scheduled = new Map();
exports.scheduled = scheduled;

const parts = {
  ...globalThis.expo.modules,
  ExponentConstants: part({ manifest: require('../app.json').expo, appOwnership: null }),
  ExpoSQLite: part(require('./database')),
  ExpoSecureStore: part({
    getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
  }),
  ExpoLocalization: part({
    getLocales: () => [{ languageTag: 'en-GB', regionCode: 'GB' }],
    getCalendars: () => [{ uses24hourClock: true, firstWeekday: 2 }],
  }),
  ExpoNotificationPermissionsModule: part({
    getPermissionsAsync: async () => ({ status: 'granted', granted: true }),
    requestPermissionsAsync: async () => ({ status: 'granted', granted: true }),
  }),
  ExpoNotificationScheduler: part({
    getAllScheduledNotificationsAsync: async () => [...scheduled.values()],
    scheduleNotificationAsync: async (identifier, content, trigger) =>
      void scheduled.set(identifier, { identifier, content, trigger }),
    cancelScheduledNotificationAsync: async (identifier) => void scheduled.delete(identifier),
    cancelAllScheduledNotificationsAsync: async () => scheduled.clear(),
  }),
  ExpoNotificationPresenter: part({ getPresentedNotificationsAsync: async () => [] }),
  ExpoTaskManager: part({
    EVENT_NAME: 'task',
    notifyTaskFinishedAsync: async () => parts.ExpoTaskManager.notifyTaskFinished(),
  }),
  FileSystem: require('../node_modules/expo-file-system/mocks/FileSystem'),
};

const isAbsent = (name) => name === 'ExpoGo';

exports.optional = (name) => parts[name] ?? null;
exports.required = (name) => {
  if (isAbsent(name)) throw new Error(`Cannot find native module '${name}'`);
  return (parts[name] ??= part());
};
