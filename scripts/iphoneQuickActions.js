// A step of the iPhone build. Patches a fault of expo-quick-actions: an action that starts the app would be lost. iOS
// passes it to the same function as later ones, but before the app's code listens to them.
const patchPackage = require('./lib/patchPackage');

const announcement = '    NotificationCenter.default.post(name: Notification.Name(onQuickAction)';
const patchedAnnouncement = `    initialAction = shortcutItem\n${announcement}`;

/** Returns the patched source, or throws if expo-quick-actions looks different now. */
function patchDelegate(source) {
  if (source.includes(patchedAnnouncement)) return source;
  const patched = source.replace(announcement, patchedAnnouncement);
  if (patched === source)
    throw new Error(
      'expo-quick-actions looks different now: see whether scripts/iphoneQuickActions.js is still needed',
    );
  return patched;
}

module.exports = patchPackage('expo-quick-actions', 'ios/AppDelegate.swift', patchDelegate);
