import type { Questionnaire } from '..';

export default {
  lead: 'After a very bad experience: how much did this trouble you in the last month?',
  options: ['Not at all', 'Slightly', 'Noticeably', 'Strongly', 'Almost unbearably'],
  questions: [
    'Pictures of it that came uncalled',
    'Nightmares',
    'Moments in which you were back in it',
    'A sharp pain inside when something made you think of it',
    'A pounding heart or sweat when something made you think of it',
    'Pushing away what you feel about it',
    'Detours around places, people or talks that have to do with it',
    'Gaps in what you know of it',
    'The thought that the world is bad, or you are',
    'Looking for the fault, in yourself or in somebody else',
    'Fear, rage or shame that wouldn’t go',
    'No wish for what you used to like',
    'A wall between you and others',
    'No room for joy or love',
    'Losing your temper',
    'Doing things that could have ended badly',
    'Keeping an eye on every door and every stranger',
    'Flinching at every noise',
    'Thoughts that won’t stay with one thing',
    'Nights in which you lie awake',
  ],
} satisfies Questionnaire;
