/*
 * Publishes a fixed set of care plans from one author's account. Each template is completed with
 * empty lists, added as an ordinary plan of that account and then marked as public. A separate
 * store entry holds what only the store needs, such as the picture and the count, and lessons are
 * added where the plan has a guide. Store entry and lessons point to the plan through `stack_id`,
 * so the plan has to be added first.
 */
import { dayText } from '@/domain/basics/dates';
import type { Account } from '../account';
import { addPlan, type PlanTemplate } from './carePlans';
import { guides, type Guide } from './guides';

/**
 * A template may leave out the lists it doesn't use, because `emptyPlan` supplies them before the
 * plan is added.
 */
interface StorePlan extends Partial<PlanTemplate> {
  /**
   * Also serves as a key: the setup of the demo accounts looks up 'Steady blood pressure' by this
   * name to copy it to another account. If it is renamed here alone, that copy is skipped without
   * an error.
   */
  name: string;
  desc: string;
  type: number;
  /**
   * File name without folder and extension: 'sleep' becomes /assets/img/careplans/sleep.jpg.
   */
  picture: string;
  /** How many users started the plan before this service began to count. */
  count: number;
  /**
   * Lessons of the plan, in the order in which they are added. A plan without a guide gets none.
   */
  guide?: Guide;
}

/**
 * Defaults for the fields that a store plan may omit. Name, description and type are excluded, so
 * each plan has to bring its own. The same arrays are handed over for several plans, so they must
 * not be changed in place.
 */
const emptyPlan: Omit<PlanTemplate, 'name' | 'desc' | 'type'> = {
  medications: [],
  symptoms: [],
  measurements: [],
  builtIn: [],
  foods: [],
  drinks: [],
  activities: [],
  therapies: [],
  trackers: {},
};
const oneGlass = { dose_q1: '250', dose_u1: 'ml' };
/**
 * Expresses a duration as a span that starts at 08:00, whatever times the item is planned for: box
 * breathing at 10:00 and 15:00 still gets 08:00:00 to 08:05:00. The count has to stay below 60,
 * since it is written into the minutes without a carry to the hour.
 */
const minutes = (count: number) => ({
  time_start: '08:00:00',
  time_end: `08:${String(count).padStart(2, '0')}:00`,
});
/** Monday, Wednesday and Friday. */
const threeTimesAWeek = { weekly_days: [0, 1, 0, 1, 0, 1, 0] };

/** The care plans of the plan store. */
const storePlans: StorePlan[] = [
  {
    name: 'Better nights in a week',
    desc: 'One small change each evening, until falling asleep takes no effort anymore.',
    type: 5,
    picture: 'sleep',
    count: 1284,
    guide: guides.sleep,
    symptoms: [['🌙 Trouble falling asleep', ['07:30']], ['🛏️ Waking up at night']],
    drinks: [['🌼 Chamomile tea', ['20:45'], oneGlass]],
    therapies: [['😴 Sleep hygiene routine', ['21:30']], ['👣 Body scan']],
    trackers: { sleep: ['backend_sleep', '07:30'] },
  },
  {
    name: 'A calmer week',
    desc: 'Short pauses that fit between two meetings, and what they do to your shoulders.',
    type: 4,
    picture: 'calm',
    count: 967,
    guide: guides.calm,
    symptoms: [['😫 Stress', ['18:00']], ['🪨 Muscle tension']],
    activities: [['🚶 Walking', ['12:30']]],
    therapies: [['💨 Box breathing', ['10:00', '15:00'], minutes(5)]],
    trackers: { mood: ['backend_mood', '20:00'] },
  },
  {
    name: 'Friends with your belly',
    desc: 'Find out what your digestion likes: eat, drink, note, compare.',
    type: 9,
    picture: 'belly',
    count: 1532,
    guide: guides.belly,
    symptoms: [['🎈 Bloating', ['15:00']], ['😖 Abdominal pain'], ['🔥 Heartburn']],
    drinks: [
      ['💧 backend_water', ['09:00', '14:00'], oneGlass],
      ['🌿 Fennel tea', [], oneGlass],
    ],
    therapies: [['🔥 Heat pack']],
    trackers: { stool: ['backend_stool', '09:30'] },
  },
  {
    name: 'Steady blood pressure',
    desc: 'Your blood pressure in the morning and in the evening, a brisk walk, and five minutes of calm breathing.',
    type: 9,
    picture: 'heart',
    count: 1108,
    symptoms: [['😵 Dizziness'], ['💓 Palpitations']],
    builtIn: [['💓 backend_bp', 'mmhg', '', ['07:30', '19:30']]],
    activities: [['🚶 Brisk walking', ['17:30']]],
    therapies: [['🌊 Coherent breathing', ['20:30'], minutes(5)]],
  },
  {
    name: 'Small steps every day',
    desc: 'Three glasses of water, a walk at noon, and one good thing in the evening.',
    type: 10,
    picture: 'everyday',
    count: 2210,
    drinks: [['💧 backend_water', ['08:00', '11:00', '15:00'], oneGlass]],
    activities: [['🚶 Walking', ['12:45']]],
    therapies: [['🙏 Gratitude practice', ['21:00'], minutes(5)]],
    trackers: { mood: ['backend_mood', '20:30'] },
  },
  {
    name: 'Lighter days',
    desc: 'A walk in the morning, dancing when you feel like it, a few lines in the evening: watch your mood follow.',
    type: 3,
    picture: 'mood',
    count: 845,
    symptoms: [['😔 Low mood', ['19:00']], ['🪫 Lack of motivation']],
    activities: [['💃 Dancing'], ['🚶 Walking', ['11:00']]],
    therapies: [['📓 Journaling', ['21:00'], minutes(10)]],
    trackers: { mood: ['backend_mood', '19:30'], diary: ['backend_diary', '21:00'] },
  },
  {
    name: 'Eat slowly, move gladly',
    desc: 'No forbidden foods: lemon water, a walk in the evening, swimming when you like, and your weight each morning.',
    type: 6,
    picture: 'weight',
    count: 1393,
    builtIn: [['⚖️ backend_weight', 'kg', '', ['07:15']]],
    measurements: [['📏 Waist Circumference', 'cm']],
    drinks: [['🍋 Lemon water', ['10:00'], oneGlass]],
    activities: [['🏊 Swimming'], ['🚶 Walking', ['18:30']]],
  },
  {
    name: 'Strong at home',
    desc: 'Push-ups, squats and planks, five minutes each, three times a week. All you need is a mat.',
    type: 7,
    picture: 'strength',
    count: 702,
    activities: [
      ['💪 Push-ups', ['18:00'], { ...minutes(5), ...threeTimesAWeek }],
      ['🏋️ Squats', ['18:00'], { ...minutes(5), ...threeTimesAWeek }],
      ['🤸 Planks', ['18:00'], { ...minutes(5), ...threeTimesAWeek }],
    ],
    trackers: { sleep: ['backend_sleep', '07:30'] },
  },
  {
    name: 'Awake all afternoon',
    desc: 'A short walk after lunch and a green tea instead of the third coffee.',
    type: 2,
    picture: 'energy',
    count: 516,
    symptoms: [['😴 Daytime sleepiness', ['15:30']]],
    builtIn: [['⚡ backend_energy', 'scale', '', ['15:30']]],
    drinks: [['🍵 Green tea', ['13:30'], oneGlass]],
    activities: [['🚶 Brisk walking', ['13:00'], minutes(15)]],
  },
  {
    name: 'Well through pregnancy',
    desc: 'Prenatal yoga, ginger tea, your weight each morning, and a diary with your notes for each checkup.',
    type: 13,
    picture: 'pregnancy',
    count: 388,
    symptoms: [['🤢 Nausea', ['09:00']], ['🧦 Swollen ankles'], ['🦴 Back pain']],
    builtIn: [['⚖️ backend_weight', 'kg', '', ['08:00']]],
    drinks: [['🫖 Ginger tea', [], oneGlass]],
    activities: [['🧘 Prenatal yoga', ['17:00']]],
    trackers: { diary: ['backend_diary', '20:30'] },
  },
  {
    name: 'Out among people',
    desc: 'Calm breathing in the morning, one small meeting a day, and a note in the evening of how it really went.',
    type: 11,
    picture: 'people',
    count: 274,
    symptoms: [['😟 Anxiety', ['18:30']], ['🏃 Racing heart']],
    therapies: [['🎈 Belly breathing', ['09:00'], minutes(5)]],
    trackers: { diary: ['backend_diary', '20:00'] },
  },
];

/** Adds the plans of the plan store to their author's account, some with lessons. */
export function addPlanStore(account: Account, author: string, today: Date): void {
  // Takes out the fields that belong to the store, so that `plan` holds only what goes into the
  // template. Without the default for `guide`, the loop over the lessons would fail for plans that
  // have none.
  for (const { picture, count, guide = [], ...plan } of storePlans) {
    // The order of the spreads matters: the plan's own lists replace the empty ones. With
    // `emptyPlan` last, each plan would lose its content.
    const stack_id = addPlan(account, { ...emptyPlan, ...plan }, dayText(today), '');
    // Writes the whole row back with one field changed, because the other fields from addPlan have
    // to be kept.
    account.put('plans', stack_id, { ...account.get('plans', stack_id), is_public: 1 });
    // The store entry has an id of its own, apart from the plan's. Each call takes new ids, so
    // calling this twice for an account would list the plans twice; the caller runs it only when
    // it creates the account.
    const storeItemId = account.newId();
    account.put('storePlans', storeItemId, {
      id: storeItemId,
      stack_id,
      img: `/assets/img/careplans/${picture}.jpg`,
      count,
      author,
    });
    // The fourth element of a lesson is itself a pair, the link and its text.
    for (const [lesson_name, lesson_desc, text, [link, linkText]] of guide) {
      const lessonId = account.newId();
      account.put('lessons', lessonId, {
        id: lessonId,
        stack_id,
        lesson_name,
        lesson_desc,
        text,
        link,
        linkText,
      });
    }
  }
}
