import { registerScreens } from '@/components/pages/hasScreen';
import { helpTexts } from '@/i18n/help';
import translations, { loadLanguage } from '@/i18n/translations';
import { findHelp } from './helpSearch';
import { createHelpSections } from './sections';

const linkedScreens = ['AdvanceModule', 'integrations', 'ConditionsSettingsScreen', 'ImmunizationScreen'];

async function sectionsIn(language: 'en' | 'gr') {
  await loadLanguage(language);
  translations.setLanguage(language);
  await helpTexts.load();
  return createHelpSections(helpTexts.current!());
}

test('hides texts that mention a missing screen', async () => {
  const findSectionIds = async () => (await sectionsIn('en')).map(({ id }) => id);
  expect(await findSectionIds()).not.toContain('immunization');
  registerScreens(linkedScreens.map((name) => ({ name })));
  expect(await findSectionIds()).toContain('immunization');
});

test.each([
  ['en', ['offline', 'password', 'water']],
  ['gr', ['offline', 'Passwort', 'wasser']],
] as const)('finds the right questions: %s', async (language, searches) => {
  const sections = await sectionsIn(language);
  const found = searches.map((words) => findHelp(sections, words)[0]);
  expect(
    found.map(({ title, index }) => sections.find((section) => section.title === title)!.queList[index].q),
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

const createText = (place: number, length = 200) =>
  'x'.repeat(place) + 'Key' + 'y'.repeat(length - place - 3);

test.each([
  ['at the beginning', createText(5, 70), createText(5, 70)],
  ['one letter too long', createText(5, 71), `${createText(5, 71).slice(0, 70)} ...`],
  ['just before the cut', createText(69), `${createText(69).slice(0, 70)} ...`],
  ['just after the cut', createText(70), `... ${createText(70).slice(70, 140)} ...`],
  ['at the end', createText(130), `... ${createText(130).slice(130)}`],
])('shortens a long answer around the search text: %s', (_, a, name) => {
  const section = { id: '', emoji: '', name: '', title: 'Title', des: '', queList: [{ q: 'Why?', a }] };
  expect(findHelp([section], 'kEY')).toEqual([{ title: 'Title', name, index: 0 }]);
});

test('ignores upper and lower case, and finds both a title and its description', () => {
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
] as const)(
  'finds answers by several words, with typos and by synonyms: %s, %s',
  async (language, words, question) => {
    expect(findHelp(await sectionsIn(language), words).map(({ name }) => name)).toContain(question);
  },
);

test.each(['zzz', 'ballowed', 'password zzzz', '?', 'Donaudampfschifffahrtsgesellschaft'])(
  'finds nothing for %s',
  async (words) => {
    expect(findHelp(await sectionsIn('en'), `${words} ?!`)).toEqual([]);
  },
);
