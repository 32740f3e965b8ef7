// A step of the iPhone build. Patches a fault of expo-notifications: it stores the time of a reminder with a calendar,
// which keeps the time zone of that moment. After a flight, a reminder for 8:00 AM would ring at 8:00 AM at home. Without
// a calendar, iOS uses the phone's own one, which may be Buddhist or Persian: its year 2027 isn't ours. This needs whole
// dates, as `platform/notifications` has them: an hour alone would be one of the year 1.
const patchPackage = require('./lib/patchPackage');

const functionEnd = `      }
    }
    return dateComponents
`;
const patchedEnd = `      }
    }
    guard let date = dateComponents.date else { return dateComponents }
    return Calendar.current.dateComponents([.year, .month, .day, .hour, .minute, .second], from: date)
`;

/** Returns the patched source, or throws if expo-notifications looks different now. */
function patchTriggers(source) {
  const patched = source.replace(functionEnd, patchedEnd);
  if (!patched.includes(patchedEnd))
    throw new Error(
      'expo-notifications looks different now: see whether scripts/iphoneReminders.js is still needed',
    );
  return patched;
}

module.exports = patchPackage(
  'expo-notifications',
  'ios/ExpoNotifications/Notifications/TriggerRecords.swift',
  patchTriggers,
);
