import { splitEarlySwitches } from './earlySwitches';

test("takes only the signed-in user's settings from an early version", () => {
  const left = [
    { user_id: 7, showPain: true },
    { user_id: '9', showPain: false, showFluidTracker: true, other: 1 },
  ];
  expect(splitEarlySwitches(left, 9)).toEqual({
    switches: { showFluidTracker: true, showPain: false },
    left: [left[0]],
  });
  expect(splitEarlySwitches(left, 8)).toEqual({ switches: null, left });
  expect(splitEarlySwitches(left[1], 9)).toEqual({ switches: { showPain: false }, left: [] });
});
