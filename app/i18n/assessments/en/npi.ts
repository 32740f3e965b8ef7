import type { Questionnaire } from '..';

const text = 'Which is more like you?';

export default {
  questions: [
    { text, options: ['I find it easy to win people over.', 'I leave others to their own opinion.'] },
    {
      text,
      options: ['Modesty is not my strength.', 'I’d rather say too little about myself than too much.'],
    },
    { text, options: ['If somebody dares me, I do it.', 'A dare leaves me cold.'] },
    { text, options: ['Praise makes me a little shy.', 'Praise is only fair: I know that I’m good.'] },
    {
      text,
      options: [
        'I wouldn’t want to be in charge of the world.',
        'With me in charge, the world would be a better place.',
      ],
    },
    {
      text,
      options: ['I find the right words to get out of any trouble.', 'What I have done, I stand up for.'],
    },
    {
      text,
      options: ['I like it best somewhere in the middle of the crowd.', 'I like it when all eyes are on me.'],
    },
    { text, options: ['I will get to the top.', 'It doesn’t matter to me how far up I get.'] },
    { text, options: ['I’m a person like many others.', 'There is nobody quite like me.'] },
    { text, options: ['I don’t need anybody to follow me.', 'People like to follow me.'] },
    { text, options: ['I say what I want, and I get it.', 'I often keep my wishes to myself.'] },
    { text, options: ['I like to tell others what to do.', 'I don’t mind if somebody else decides.'] },
    {
      text,
      options: ['I know which strings to pull with people.', 'I don’t like to play games with people.'],
    },
    { text, options: ['I insist on the respect that I’m owed.', 'I mostly get the respect that I need.'] },
    { text, options: ['I’d rather not draw eyes to my body.', 'I like to show what a good figure I have.'] },
    { text, options: ['I see through everybody at once.', 'People remain a riddle to me.'] },
    { text, options: ['I’d rather share a decision.', 'I gladly decide for everybody.'] },
    { text, options: ['I want to be content, no more.', 'The world shall hear of me.'] },
    { text, options: ['My body is nothing special to look at.', 'I love to look at my body.'] },
    { text, options: ['I don’t have to shine.', 'If I can shine, I do.'] },
    { text, options: ['I always know what is right.', 'Sometimes I’m not sure what is right.'] },
    { text, options: ['Without others I wouldn’t get far.', 'I need nobody to get things done.'] },
    {
      text,
      options: ['I tell stories neither well nor badly.', 'When I tell something, all of them listen.'],
    },
    { text, options: ['I demand a lot of other people.', 'I like to do something for other people.'] },
    { text, options: ['I won’t rest until I have what I’m due.', 'I’m glad about what comes.'] },
    { text, options: ['Compliments make me look at the floor.', 'I can’t get enough of compliments.'] },
    { text, options: ['Power attracts me.', 'Power doesn’t interest me.'] },
    { text, options: ['I don’t care about trends.', 'I set trends.'] },
    { text, options: ['I can’t pass a mirror without a look.', 'I look in the mirror only when I have to.'] },
    {
      text,
      options: ['At a party I want to be the one they talk about.', 'At a party I like a quiet corner.'],
    },
    { text, options: ['The rules of others don’t hold for me.', 'Sometimes one has to bow to rules.'] },
    { text, options: ['It isn’t important to me to be the boss.', 'Others see at once that I’m the boss.'] },
    { text, options: ['I want to be at the head of a group.', 'I don’t mind where in a group I am.'] },
    { text, options: ['One day I will be famous.', 'I hope that my life goes well.'] },
    { text, options: ['Some people believe me, others don’t.', 'I can talk anybody into anything.'] },
    { text, options: ['I was made to lead.', 'Leading has to be learnt, and takes time.'] },
    { text, options: ['My life would make a great film.', 'My life is nobody’s business.'] },
    { text, options: ['It annoys me when nobody notices me in the street.', 'I like to go unnoticed.'] },
    { text, options: ['I can do more than most.', 'I can learn something from everybody.'] },
    { text, options: ['I fit in.', 'I stand out.'] },
  ],
} satisfies Questionnaire;
