import germanLists from '../gr/lists';
import { addListTexts } from './listTexts';
import { englishSymptoms, germanSymptoms } from './symptoms';
import { newEnglishSymptoms } from './wizardSymptoms';

addListTexts('gr', germanLists);

test.each([
  ['English', englishSymptoms],
  ['German', germanSymptoms],
])('%s symptoms have a number and a name of their own each', (_, list) => {
  expect(new Set(list().map((row) => row.id)).size).toBe(list().length);
  expect(new Set(list().map((row) => row.name.toLowerCase())).size).toBe(list().length);
  for (const { name } of list()) expect(name).toMatch(/^\p{Lu}\S*( \S+)*$/u);
  // What one is also called is no other one's name.
  const names = list().map((row) => row.name);
  const others = list().flatMap(({ tradenames = '' }) => tradenames.split('_'));
  expect(others.filter((other) => names.includes(other))).toEqual([]);
});

test('the wizard offers symptoms of the whole list once, each with an emoji, under titles of their own', () => {
  const groups = newEnglishSymptoms();
  const titles = new Set(groups.map((group) => group.title.toLowerCase()));
  expect(titles.size).toBe(groups.length);
  expect(titles).not.toContain('common');

  const rows = groups.flatMap((group) => group.data);
  expect(new Set(rows.map((row) => row.id)).size).toBe(rows.length);
  for (const { id, name, icon_unicode } of rows) {
    expect(englishSymptoms()).toContainEqual(expect.objectContaining({ id, name }));
    expect(icon_unicode).toMatch(/^[0-9A-F]{4,5}(-[0-9A-F]{4,5})*$/);
    const emoji = String.fromCodePoint(...icon_unicode!.split('-').map((code) => parseInt(code, 16)));
    expect(emoji).toMatch(/^\p{Emoji_Presentation}$|^\p{Emoji}\uFE0F$/u);
  }
});
