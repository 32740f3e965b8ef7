import type { Day } from './day';

const goodDays = [
  'Slept well and it shows. Walked to the market before lunch and cooked without hurrying.',
  'A light day. My belly was quiet, I noticed only in the evening that I had not thought of it once.',
  'Long call with my sister. We laughed about the camping trip until my cheeks hurt.',
  'Tried the new porridge with flax seeds. No bloating at all, this one stays.',
  'Finished the report before noon and took the long way home along the river.',
  'Yoga in the living room with the window open. My shoulders are finally softer.',
  'Dinner with Tom on the balcony. Salmon, potatoes, no regrets.',
  'Three nights in a row with more than seven hours. I should remember how this feels.',
];
const hardDays = [
  'Headache since the morning meeting. Dark room, cold cloth, a little better by six.',
  'Curry was a mistake, I knew it after the second bite. Heat pack and peppermint tea.',
  'Woke up at three and could not stop planning the week. Wrote a list, that helped a bit.',
  'Too much coffee, too little water. Tomorrow the big bottle goes on the desk.',
  'Skipped my walk because of the rain, and I feel it. Restless and a bit sour.',
  'Deadline moved up by two days. Stomach noticed before I did.',
  'The light at the office was too much today. Left early and lay down for an hour.',
];
const ordinaryDays = [
  'An ordinary day. Worked, walked, read a few pages.',
  'Laundry, soup for two days, early to bed.',
  'Bloating came and went. I think it is the onions rather than the bread.',
  'Met Jana for tea. She sleeps badly too, we will try going to bed without phones.',
  'Dad called about his new tablets. Wrote down the times for him.',
  'Quiet Sunday mood, whatever the day of the week.',
];

export function diaryText({ random, mood, headache }: Day): string {
  if (headache > 4 || mood < 5) return random.pick(hardDays);
  return random.pick(mood > 6 ? goodDays : ordinaryDays);
}

/** Returns a title for a very good or a bad day. Other days have none. */
export function diaryTitle({ mood }: Day): string {
  if (mood > 7) return 'A good day';
  return mood < 4 ? 'Not my day' : '';
}
