import { registerScreens } from '@/components/pages/hasScreen';
import { helpTexts } from '@/i18n/help';
import translations, { loadLanguage } from '@/i18n/translations';
import { findHelp } from './helpSearch';
import { sectionsOf } from './sections';

const leadsTo = ['AdvanceModule', 'integrations', 'ConditionsSettingsScreen', 'ImmunizationScreen'];

async function sectionsIn(language: 'en' | 'gr') {
  await loadLanguage(language);
  translations.setLanguage(language);
  await helpTexts.load();
  return sectionsOf(helpTexts.current!());
}

test('an answer that leads to a page waits for that page', async () => {
  const ids = async () => (await sectionsIn('en')).map(({ id }) => id);
  expect(await ids()).not.toContain('immunization');
  registerScreens(leadsTo.map((name) => ({ name })));
  expect(await ids()).toContain('immunization');
});

test.each([
  ['en', ['offline', 'password', 'water']],
  ['gr', ['offline', 'Passwort', 'wasser']],
] as const)('people find what they look for: %s', async (language, searches) => {
  const sections = await sectionsIn(language);
  const found = searches.map((words) => findHelp(sections, words)[0]);
  expect(
    found.map(({ title, index }) => sections.find((one) => one.title === title)!.queList[index].q),
  ).toEqual(
    language === 'en'
      ? [
          'Does it work offline, without the internet?',
          'How do I change my password?',
          'How do I log my water?',
        ]
      : [
          'Geht das auch offline, ohne Internet?',
          'Wie ändere ich mein Passwort?',
          'Wie trage ich mein Wasser ein?',
        ],
  );
  const texts = sections.flatMap(({ title, queList }) => [title, ...queList.flatMap(({ q, a }) => [q, a])]);
  expect(texts.filter((text) => !text || text.includes('undefined'))).toEqual([]);
  expect(sections.map(({ queList }) => queList.length)).toEqual([11, 14, 9, 3, 8, 0, 1, 0, 1, 5]);
});

const long = (place: number, length = 200) => 'x'.repeat(place) + 'Key' + 'y'.repeat(length - place - 3);

test.each([
  ['at the beginning', long(5, 70), long(5, 70)],
  ['one letter too many', long(5, 71), `${long(5, 71).slice(0, 70)} ...`],
  ['just before the cut', long(69), `${long(69).slice(0, 70)} ...`],
  ['just behind it', long(70), `... ${long(70).slice(70, 140)} ...`],
  ['up to the very end', long(130), `... ${long(130).slice(130)}`],
])('a long answer shows the part with the words: %s', (_, a, name) => {
  const section = { id: '', emoji: '', name: '', title: 'Title', des: '', queList: [{ q: 'Why?', a }] };
  expect(findHelp([section], 'kEY')).toEqual([{ title: 'Title', name, index: 0 }]);
});

test('a hit in capitals only, and both a title and its description', () => {
  const section = { id: '', emoji: '', name: '', title: 'Straße', des: 'Eine Straße', queList: [] };
  expect(findHelp([section], 'ss').map(({ name }) => name)).toEqual(['Straße', 'Eine Straße']);
  expect(findHelp([{ ...section, des: '' }], '')).toHaveLength(1);
});

test.each([
  ['en', 'change password', 'How do I change my password?'],
  ['en', 'how delete plan', 'What happens when I delete a plan?'],
  ['en', 'pasword', 'How do I change my password?'],
  ['en', 'share charts', 'Can I share a chart?'],
  ['en', "my reminder doesn't ring", 'My reminder doesn’t ring. What can I do?'],
  ['en', 'alarm', 'My reminder doesn’t ring. What can I do?'],
  ['en', 'no sound', 'My reminder doesn’t ring. What can I do?'],
  ['en', 'pills', 'How do I add medication or symptoms?'],
  ['en', 'medicine', 'How do I add medication or symptoms?'],
  ['en', 'remove medication', 'How do I change or delete something in my plan?'],
  ['gr', 'Wecker', 'Meine Erinnerung klingelt nicht. Was kann ich tun?'],
  ['gr', 'Passwort ändern', 'Wie ändere ich mein Passwort?'],
  ['gr', 'Paswort', 'Wie ändere ich mein Passwort?'],
] as const)('several words or a slip find the answer, too: %s, %s', async (language, words, question) => {
  expect(findHelp(await sectionsIn(language), words).map(({ name }) => name)).toContain(question);
});

test.each(['zzz', 'ballowed', 'password zzzz', '?', 'Donaudampfschifffahrtsgesellschaft'])(
  '%s finds nothing',
  async (words) => {
    expect(findHelp(await sectionsIn('en'), `${words} ?!`)).toEqual([]);
  },
);
