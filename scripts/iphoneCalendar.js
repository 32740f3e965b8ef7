// A step of the iPhone build. Patches a fault of expo-calendar: it looks up an event by another identifier than the
// `id` that it returns. The app wouldn't find the event of an appointment: it would add a second one when the
// appointment changes, and couldn't remove any.
const patchPackage = require('./lib/patchPackage');

const wrongLookup = 'eventStore.event(withIdentifier: eventId)';
const patchedLookup = 'eventStore.calendarItem(withIdentifier: eventId) as? EKEvent';

/** Returns the patched source, or throws if expo-calendar looks different now. */
function patchModule(source) {
  const patched = source.replace(wrongLookup, patchedLookup);
  if (!patched.includes(patchedLookup))
    throw new Error(
      'expo-calendar looks different now: see whether scripts/iphoneCalendar.js is still needed',
    );
  return patched;
}

module.exports = patchPackage('expo-calendar', 'ios/Next/CalendarNextModule.swift', patchModule);
