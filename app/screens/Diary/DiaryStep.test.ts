import { htmlToLines } from '@/domain/basics/richText';
import { pickPhoto } from '@/platform/photos';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { DiaryStep } from './DiaryStep';

jest.mock('@/platform/photos', () => ({ pickPhoto: jest.fn() }));
const picker = jest.mocked(pickPhoto);

beforeEach(() => GlobalStore.checkIn.discard());

test.each<[string, string, boolean, string]>([
  ['nothing', '', false, 'What was good?\nWhat was hard?'],
  ['words', 'A <3 day', false, 'A <3 day\n\nWhat was good?\nWhat was hard?'],
  [
    'formats',
    '<p>A <strong>day</strong></p>',
    true,
    '<p>A <strong>day</strong></p><p></p><p>What was good?</p><p>What was hard?</p>',
  ],
])('a prompt goes below %s that is there, in its form', (_, msg, isFormatted, expected) => {
  const step = new DiaryStep();
  step.setFormatted(isFormatted);
  step.write(msg);
  step.addText('<p class="x">What was good?</p>\n<p>What was hard?</p>', 'Daily');
  expect([step.page.msg, step.page.diaryTitle]).toEqual([expected, 'Daily']);
  step.addText('more', 'Another title');
  expect(step.page.diaryTitle).toBe('Daily');
});

test('a prompt that nobody has answered gives way to the next, also when the page was left, and own words stay', () => {
  const said = ({ page }: DiaryStep) => [page.msg, page.diaryTitle];
  const [day, sea, good] = ['Day', 'Sea', 'Good'].map((label) => ({ label, desc: `${label}?\nWhy?` }));
  const step = new DiaryStep();
  step.addPrompt(day);
  step.addPrompt(sea);
  expect(said(step)).toEqual(['Sea?\nWhy?', 'Sea']);
  step.write('Sea?\nWhy?\nThe waves.');
  step.addPrompt(day);
  new DiaryStep().addPrompt(good);
  expect(said(step)).toEqual(['Sea?\nWhy?\nThe waves.\n\nGood?\nWhy?', 'Sea']);

  step.clear();
  step.addPrompt(day);
  step.entitle('My own');
  step.addPrompt(good);
  expect(said(step)).toEqual(['Good?\nWhy?', 'My own']);

  step.clear();
  step.write('Rain');
  step.addPrompt(day);
  step.setFormatted(true);
  step.addPrompt(sea);
  step.setFormatted(false);
  step.addPrompt(good);
  expect(said(step)).toEqual(['Rain\n\nGood?\nWhy?', 'Good']);
});

test('without a letter there is no text and no title, and formats go and come with all words', () => {
  const step = new DiaryStep();
  step.write(' \n');
  step.entitle('  ');
  expect([step.page.msg, step.page.diaryTitle, step.hasContent]).toEqual(['', '', false]);
  const html = '<p>I feel &lt;3</p><ul><li><strong>today</strong></li></ul>';
  step.setFormatted(true);
  step.write(html);
  step.setFormatted(false);
  expect(step.page.msg).toBe('I feel <3\n• today');
  step.setFormatted(true);
  expect(step.page.msg).toBe(html);
});

test('words that read as HTML stay as they were typed, also after the step was left', () => {
  const typed = 'a<b>c, then <b>';
  const step = new DiaryStep();
  step.write(typed);
  for (const one of [step, new DiaryStep()]) expect([one.text, one.isFormatted]).toEqual([typed, false]);
  expect(step.page.msg).toBe('<p>a&lt;b&gt;c, then &lt;b&gt;</p>');
  step.addText('more');
  expect(step.text).toBe(`${typed}\n\nmore`);
  step.setFormatted(true);
  expect(htmlToLines(step.text)).toBe(`${typed}\n\nmore`);
  step.setFormatted(false);
  expect(step.text).toBe(`${typed}\n\nmore`);
  step.clear();
  expect(step.text).toBe('');
});

test('a prompt that nobody answered is no entry', () => {
  const step = new DiaryStep({ plan_id: 1, prompt: '4' });
  expect([step.page.diaryTitle, step.isUntouched, step.hasManualEntry]).toEqual(['Daily', true, false]);
  step.write(`${step.page.msg}\nThe sea.`);
  expect([step.isUntouched, step.hasManualEntry]).toEqual([false, true]);
});

test('a photo is stored once, when it is chosen; one that can’t be had is explained', async () => {
  const picture = `data:image/jpeg;base64,${'A'.repeat(4000)}`;
  picker.mockResolvedValueOnce({ outcome: 'picked', picture });
  const step = new DiaryStep();
  step.change(0, { picture_url: 'https://example.com/old.jpg', picture_caption: 'The old one' });
  await step.pick('library');
  expect(step.page.picture_caption).toBe('');
  expect(step.page.picture_url).toMatch(/^photo:/);
  expect(await journal.withPhotos(step.page.picture_url)).toBe(picture);
  const store = jest.spyOn(journal.storage, 'setMany').mockClear();
  step.write('By the sea');
  await GlobalStore.checkIn.persist();
  expect(JSON.stringify(store.mock.calls)).not.toContain('AAAA');
  picker.mockResolvedValueOnce({ outcome: 'notAllowed' });
  await step.pick('camera');
  expect(step.photoProblem).toMatchObject({ isForbidden: true });
  expect(step.page.picture_url).toMatch(/^photo:/);
});
