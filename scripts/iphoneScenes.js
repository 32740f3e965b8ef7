// A step of the iPhone build. Lets the app run without a window. Expo starts the app's code when iOS opens a window (a
// scene), but iOS opens none for a push message or a background task.
const { CodeGenerator, withAppDelegate } = require('expo/config-plugins');
const patchPackage = require('./lib/patchPackage');

const startCode = `
    // Keep the app awake: without a window, iOS suspends it before its code has finished.
    let start = application.beginBackgroundTask()
    // If the user has opened the app, it has a window after a second.
    DispatchQueue.main.asyncAfter(deadline: .now() + 1) {
      guard self.window == nil else { return application.endBackgroundTask(start) }
      self.window = UIWindow(frame: UIScreen.main.bounds)
      self.reactNativeFactory?.startReactNative(withModuleName: "main", in: self.window, launchOptions: nil)
      DispatchQueue.main.asyncAfter(deadline: .now() + 20) { application.endBackgroundTask(start) }
    }`.slice(1);

/** Expo marks the insertion by its tag, so that the next prebuild replaces it. */
const addStart = (appDelegate) =>
  CodeGenerator.mergeContents({
    src: appDelegate,
    newSrc: startCode,
    tag: 'start without a window',
    anchor: /^ *return super\.application\(application, didFinishLaunchingWithOptions: launchOptions\)$/,
    offset: 0,
    comment: '//',
  }).contents;

const windowCreation = '    let window = UIWindow(windowScene: windowScene)\n';
const patchedCreation = `    let runningWindow = provider.window
    runningWindow?.windowScene = windowScene
    let window = runningWindow ?? UIWindow(windowScene: windowScene)
`;
const startCall = /^ {4}factory\.startReactNative\([^]*?^ {4}\)\n/m;

/**
 * Shows the running app in its own window instead of starting it again. Sheets that opened in the background belong to
 * this window: in a new one, they would stay invisible, and keep all other sheets from opening. Throws if Expo looks
 * different now.
 */
function patchSceneDelegate(source) {
  if (source.includes(patchedCreation)) return source;
  if (!source.includes(windowCreation) || !startCall.test(source))
    throw new Error('Expo looks different now: see whether scripts/iphoneScenes.js is still needed');
  return source.replace(windowCreation, patchedCreation).replace(
    startCall,
    (call) => `    if runningWindow != nil {
      window.makeKeyAndVisible()
    } else {
${call}    }
`,
  );
}

const patchExpo = patchPackage('expo', 'ios/AppDelegates/ExpoAppSceneDelegate.swift', patchSceneDelegate);

module.exports = (config) =>
  withAppDelegate(patchExpo(config), (build) => {
    build.modResults.contents = addStart(build.modResults.contents);
    return build;
  });
