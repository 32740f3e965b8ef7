/**
 * The lessons of a plan, one for each day: title, summary, paragraphs, and the screen of the app on which to
 * try it.
 */
export type Guide = [title: string, summary: string, text: string[], link: [path: string, label: string]][];

export const guides: Record<'sleep' | 'calm' | 'belly', Guide> = {
  sleep: [
    [
      'Know your nights',
      'Before anything changes, find out how you sleep now.',
      [
        'For a week, note each morning when you went to bed, when you got up and how rested you feel. Do it before you look at your phone: after ten minutes, we remember bad nights as worse than they were.',
        'Don’t aim for a number. Most adults do well with seven to nine hours, but what counts is how you feel at eleven in the morning.',
      ],
      ['sleep-tracker', 'Log last night'],
    ],
    [
      'Get up at the same time',
      'The morning shapes the evening.',
      [
        'Choose a time at which you can get up every day, even on weekends, and keep it for two weeks. Your body learns from it when the next evening begins.',
        'After a short night, get up all the same. The tiredness you collect is what lets you fall asleep the next time.',
      ],
      ['today-reminders', 'See today’s reminders'],
    ],
    [
      'Let daylight in',
      'Ten minutes outside before noon set your inner clock.',
      [
        'Even under clouds it is many times brighter outside than in a lit room. A short walk in the morning tells your body that the day has begun, and about fifteen hours later it grows tired by itself.',
        'In the evening, it’s the other way around: dim the lamps an hour before bed.',
      ],
      ['activity-tracker', 'Log a walk'],
    ],
    [
      'Coffee until noon',
      'Caffeine stays longer than you notice.',
      [
        'Five to six hours after a cup, half of its caffeine is still at work. You may fall asleep with it, but you sleep less deeply.',
        'For this week, drink your last coffee, black tea or cola before noon, and compare your notes with those of the first days.',
      ],
      ['fluid-tracker', 'Log a drink'],
    ],
    [
      'When you lie awake',
      'Twenty minutes is enough. Then get out of bed.',
      [
        'Lying awake teaches us that the bed is a place for thinking. If sleep doesn’t come, get up, sit somewhere with little light and do something quiet. Go back when your eyes grow heavy.',
        'If you sleep badly three nights a week for three months or more, talk to your doctor. There are treatments that work well, and your notes will help.',
      ],
      ['diary', 'Write down what keeps you awake'],
    ],
  ],
  calm: [
    [
      'Four, four, four, four',
      'A way to breathe that nobody else notices.',
      [
        'Breathe in while you count to four, hold for four, breathe out for four, wait for four. Repeat it four times: that takes a little more than a minute.',
        'If holding your breath feels uncomfortable, leave the pauses out and only breathe out longer than in.',
      ],
      ['therapy-tracker', 'Log a breathing pause'],
    ],
    [
      'Where does it sit?',
      'Stress has a place in the body. Find yours.',
      [
        'Shoulders, jaw, belly, forehead: for most of us tension always begins in the same spot. Notice it three times today, and let go of it once on purpose.',
        'Those who know the spot notice stress earlier, while there is still something to be done about it.',
      ],
      ['symptom-tracker', 'Rate your tension'],
    ],
    [
      'A walk without a purpose',
      'Ten minutes, no podcast.',
      [
        'Walk slowly enough to see things: a door, a dog, the color of the sky. When thoughts of work come, let them walk along.',
        'It doesn’t have to be pretty. Once around the block works just as well.',
      ],
      ['activity-tracker', 'Log your walk'],
    ],
    [
      'One thing less',
      'Calm also comes from what you leave out.',
      [
        'Look at tomorrow and take out one thing that nobody would miss. Not to do more of something else: to have a gap.',
        'Tell someone about it. What we’ve said out loud is easier to keep.',
      ],
      ['diary', 'Write down what you leave out'],
    ],
    [
      'What helped?',
      'Look back, and keep the best.',
      [
        'Compare the moods of this week with those of the last one. Which of the pauses was easy, which did you forget?',
        'Keep one of them and let the others go. If stress has a hold on you for weeks, don’t carry it alone: talk to your doctor or to someone you trust.',
      ],
      ['charts', 'See your week'],
    ],
  ],
  belly: [
    [
      'Just observe',
      'Three days as usual, but with notes.',
      [
        'Eat as you are used to, and note meals, drinks and how your belly feels two hours later. Change nothing yet: without a “before”, there’s no “after”.',
        'A word is enough. “Soup, bread, bloated” helps more than a perfect list that you give up on Tuesday.',
      ],
      ['nutrition-tracker', 'Log a meal'],
    ],
    [
      'Chew, and put the fork down',
      'Digestion begins in the mouth.',
      [
        'Those who eat fast swallow air and notice late that they are full. Put the fork down between bites, at least for the first five minutes.',
        'Try it with the meal that you usually eat in a hurry.',
      ],
      ['symptom-tracker', 'Rate your bloating'],
    ],
    [
      'Drink enough throughout the day',
      'A glass every two hours does more than a litre in the evening.',
      [
        'Fiber only works with water. If you eat more vegetables and whole grain, drink more as well, or your belly will grow hard instead of soft.',
        'Sparkling water can bloat. If it does, drink still water for a week.',
      ],
      ['fluid-tracker', 'Log a glass'],
    ],
    [
      'One suspect at a time',
      'Leave out one food, not ten.',
      [
        'Look through your notes: what was on your plate before the bad afternoons? Leave out only that for ten days, then eat it again and watch.',
        'Don’t cut out whole groups of food for long without advice: a doctor or dietitian can make sure nothing is missing.',
      ],
      ['factors-tracker', 'Mark a suspect'],
    ],
    [
      'When to see a doctor',
      'Some signs need a doctor.',
      [
        'Blood in the stool, weight loss you cannot explain, fever, pain that wakes you at night, or a change that lasts longer than three weeks: please have these looked at soon.',
        'Bring your notes. Two weeks of them say more than the best memory.',
      ],
      ['appointments-module', 'Plan an appointment'],
    ],
  ],
};
