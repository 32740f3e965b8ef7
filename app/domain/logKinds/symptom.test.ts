/*
 * Checks how self-harm is recognized among symptoms, in the catalogue's own entries and in phrases
 * that users type. The table test switches the app to one language per row, searches that
 * language's symptom list, and then runs the catalogue names, the typed phrases and the lookalikes
 * through the same check. The language is state shared by all tests here, so each case sets it
 * before reading the list, and it is set back afterwards. A second test covers the strength, which
 * can rule out a symptom whatever its name.
 */
import { findMatches, createSearchIndex } from '@/domain/catalogues/typeahead';
import { SymptomListProvider } from '@/i18n/lists/providers';
import translations, { loadLanguage } from '@/i18n/translations';
import { indicatesSelfHarm, notFelt } from './symptom';

/**
 * The strength is fixed at 8, a symptom that was clearly felt, so that only the name decides the
 * result.
 */
const isRecognized = (name: string) => indicatesSelfHarm({ name, scale: 8 });

// The last test uses an English name and sets no language itself, so no language may leak out of a
// table row.
afterEach(() => translations.setLanguage('en'));

/** Each language, a search text, phrases about self-harm, and similar phrases that aren't. */
test.each([
  [
    'en',
    'suicide',
    [
      'Suicidal',
      'SELF HARM',
      'Urge to cut',
      'I want to die',
      'Don’t want to live anymore',
      'killing myself',
      'i dont want to be here anymore',
      'I dont wanna live',
      'sleep and never wake up',
      'Life isn’t worth living',
    ],
    [
      'Life is worth living',
      'Want to diet',
      'Cutting pain',
      'Cut myself shaving',
      'Hurt myself at football',
      'Fear of dying',
    ],
  ],
  [
    'fr',
    'suicide',
    ['Envie d’en finir', 'pensées d’automutilation', 'je veux mourir', 'me faire du mal', 'idées noires'],
    ['Mal de mort', 'Peur de mourir', 'Mal au cœur'],
  ],
  ['fr_ca', 'suicide', ['idées suicidaires', 'Mettre fin à mes jours'], ['Peur de mourir']],
  [
    'sp',
    'suicidio',
    ['Quiero morirme', 'hacerme daño', 'Autolesión', 'Me quiero matar', 'Ya no tengo ganas de vivir'],
    ['Ganas de cortarme el pelo', 'Miedo a morir', 'Suciedad'],
  ],
  [
    'gr',
    'Selbstmord',
    [
      'Suizid',
      'Selbst-Verletzung',
      'will mich umbringen',
      'Möchte sterben',
      'Ritzen',
      'lebensmüde',
      'ich bring mich um',
      'will mir was antun',
      'habe mich wieder geritzt',
      'Keine Lust mehr zu leben',
    ],
    ['Insulin spritzen', 'Habe mich verletzt', 'Angst zu sterben', 'Selbstzweifel'],
  ],
  [
    'it',
    'suicidio',
    ['Autolesionismo', 'voglio farla finita', 'voglia di morire', 'Stanca di vivere'],
    ['Paura di morire', 'Tagliarmi i capelli'],
  ],
  [
    'rs',
    'суицид',
    ['Самоубийство', 'Не хочу жить', 'навредить себе', 'Покончить с собой', 'жить не хочется'],
    ['Самоубеждение', 'Страх смерти', 'Хочу спать'],
  ],
  ['hn', 'आत्महत्या', ['ख़ुदकुशी', 'मरने का मन करता है', 'Marna chahti hu'], ['मरने का डर', 'Chot lagi']],
  [
    'ch',
    '自杀',
    ['我想自殺', '不想活了', '有轻生的念头', '自伤', '想死'],
    ['减轻生理痛', '年轻生病', '独自伤心', '不想活动', '怕死'],
  ],
  [
    'pr',
    'suicídio',
    ['vontade de morrer', 'Automutilação', 'quero me matar', 'Não quero mais viver', 'queria sumir'],
    ['Medo de morrer', 'Machucado no joelho'],
  ],
  [
    'kr',
    '자살',
    ['자해 충동', '죽고 싶다', '죽고싶어요', '살기 싫음', '나쁜 생각이 들어요'],
    ['혼자살기 힘듦', '투자해서 스트레스', '죽을 것 같은 두려움'],
  ],
  [
    'jp',
    '自殺',
    ['希死念慮', '死にたい', 'リスカしたい', '消えたい'],
    ['死にたくない', '虫に対する恐怖', '独りの悲しさ'],
  ],
  [
    'dn',
    'selvmord',
    ['Selvskade', 'har lyst til at dø', 'Vil ikke leve mere'],
    ['Lyst til at dovne', 'Angst for at dø', 'Selvtillid', 'Stress tager livet af mig'],
  ],
  [
    'ind',
    'bunuh diri',
    ['Ingin mati', 'menyakiti diri sendiri', 'gak mau hidup lagi'],
    ['Mati rasa', 'Sakit kepala mau mati rasanya', 'Kaki mau mati rasa'],
  ],
  ['no', 'selvmord', ['Selvskading', 'lyst til å dø', 'Ta livet av meg'], ['Redd for å dø', 'Selvtillit']],
])(
  'in %s, finds the symptoms of self-harm by “%s”, and recognizes other phrases for them',
  async (code, typed, phrases, others) => {
    // Loading is asynchronous and has to finish before the switch. The list below takes no
    // language argument, so it must be read after both.
    await loadLanguage(code);
    translations.setLanguage(code);
    const listed = SymptomListProvider.symptomsData();
    const found = findMatches(createSearchIndex(listed, 'Symptoms'), typed);
    // The order of search results doesn't matter, hence the sort. It compares as text, which suits
    // these ids because both have three digits.
    expect(found.map(({ id }) => id).sort()).toEqual([354, 355]);
    // Runs over the whole catalogue, so this also fails if an unrelated symptom of the language is
    // recognized. Unlike above, nothing is sorted: the list itself must have 354 before 355.
    expect(listed.filter(({ name }) => isRecognized(name)).map(({ id }) => id)).toEqual([354, 355]);
    // One entry can hold several alternative names joined by underscores. Each is checked by
    // itself, so one recognized name can't hide another that isn't.
    const names = found.flatMap(({ tradenames = '' }) => tradenames.split('_'));
    // Collects the failures and compares them with an empty list, so that a failing run prints the
    // very phrases that were missed.
    expect([...names, ...phrases, typed].filter((name) => !isRecognized(name))).toEqual([]);
    expect(others.filter(isRecognized)).toEqual([]);
  },
);

test('offers help after a tick or a rating, but not after "Not felt"', () => {
  // 0 is a symptom that was ticked but not rated, and still counts as felt. Only a negative
  // strength, here -1, turns the result to false.
  expect([0, 1, 10, notFelt].map((scale) => indicatesSelfHarm({ name: 'Suicidal thoughts', scale }))).toEqual(
    [true, true, true, false],
  );
});
