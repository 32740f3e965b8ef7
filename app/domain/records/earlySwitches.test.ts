import { takeEarlySwitches } from './earlySwitches';

test("takes only the signed-in user's settings from an early version", () => {
  const left = [
    { user_id: 7, showPain: true },
    { user_id: '9', showPain: false, showFluidTracker: true, other: 1 },
  ];
  expect(takeEarlySwitches(left, 9)).toEqual({
    switches: { showFluidTracker: true, showPain: false },
    left: [left[0]],
  });
  expect(takeEarlySwitches(left, 8)).toEqual({ switches: null, left });
  expect(takeEarlySwitches(left[1], 9)).toEqual({ switches: { showPain: false }, left: [] });
});
