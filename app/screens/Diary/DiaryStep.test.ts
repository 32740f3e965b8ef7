/*
 * Tests the diary step's text, title, prompts, formatting and photo through its public methods.
 * Each DiaryStep works on the check-in in GlobalStore, so a second instance stands for coming back
 * to the step after leaving it. That shared state is also why the check-in is discarded before
 * each test. Only the photo picker is replaced by a mock; the journal's storage is the real
 * object, with a spy on it in the photo test.
 */
import { htmlToLines } from '@/domain/basics/richText';
import { pickPhoto } from '@/platform/photos';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { DiaryStep } from './DiaryStep';

jest.mock('@/platform/photos', () => ({ pickPhoto: jest.fn() }));
const picker = jest.mocked(pickPhoto);

beforeEach(() => GlobalStore.checkIn.discard());

// The prompt has the same two HTML paragraphs in each case, and the columns give the page's text
// before, whether it is formatted, and the text expected after. An empty page gets no separator.
// Plain text gets a blank line, and formatted text an empty paragraph.
test.each<[string, string, boolean, string]>([
  ['an empty page', '', false, 'What was good?\nWhat was hard?'],
  ['plain text', 'A <3 day', false, 'A <3 day\n\nWhat was good?\nWhat was hard?'],
  [
    'formatted text',
    '<p>A <strong>day</strong></p>',
    true,
    '<p>A <strong>day</strong></p><p></p><p>What was good?</p><p>What was hard?</p>',
  ],
])('appends a prompt to %s', (_, msg, isFormatted, expected) => {
  const step = new DiaryStep();
  step.setFormatted(isFormatted);
  step.setText(msg);
  step.addText('<p class="x">What was good?</p>\n<p>What was hard?</p>', 'Daily');
  expect([step.entry.msg, step.entry.diaryTitle]).toEqual([expected, 'Daily']);
  // The title is already "Daily", so the second one is ignored.
  step.addText('more', 'Another title');
  expect(step.entry.diaryTitle).toBe('Daily');
});

test('replaces an unanswered prompt by the next one, also after the step was left, and keeps what the user wrote', () => {
  const readPage = ({ entry }: DiaryStep) => [entry.msg, entry.diaryTitle];
  // Gives prompts with a label such as "Day" and the text "Day?\nWhy?".
  const [day, sea, good] = ['Day', 'Sea', 'Good'].map((label) => ({ label, desc: `${label}?\nWhy?` }));
  const step = new DiaryStep();
  step.addPrompt(day);
  step.addPrompt(sea);
  expect(readPage(step)).toEqual(['Sea?\nWhy?', 'Sea']);
  // The added line is an answer, so the next prompt is appended instead of replacing this one, and
  // the title stays "Sea".
  step.setText('Sea?\nWhy?\nThe waves.');
  step.addPrompt(day);
  // The new step finds the state before and after the last prompt in the entry, not in the first
  // instance. It can therefore still take out the unanswered "Day?".
  new DiaryStep().addPrompt(good);
  expect(readPage(step)).toEqual(['Sea?\nWhy?\nThe waves.\n\nGood?\nWhy?', 'Sea']);

  step.clear();
  step.addPrompt(day);
  // A title that the user changed no longer equals the one the prompt set, so only the prompt's
  // text is replaced.
  step.setTitle('My own');
  step.addPrompt(good);
  expect(readPage(step)).toEqual(['Good?\nWhy?', 'My own']);

  step.clear();
  step.setText('Rain');
  step.addPrompt(day);
  // Switching the formatting converts the page's text, but the prompt must still be recognized as
  // unanswered, in both directions. "Rain" was there before the first prompt and has to survive
  // both replacements.
  step.setFormatted(true);
  step.addPrompt(sea);
  step.setFormatted(false);
  step.addPrompt(good);
  expect(readPage(step)).toEqual(['Rain\n\nGood?\nWhy?', 'Good']);
});

test('ignores text and titles of white space, and restores the formatting when it is switched on again', () => {
  const step = new DiaryStep();
  step.setText(' \n');
  step.setTitle('  ');
  expect([step.entry.msg, step.entry.diaryTitle, step.hasContent]).toEqual(['', '', false]);
  const html = '<p>I feel &lt;3</p><ul><li><strong>today</strong></li></ul>';
  step.setFormatted(true);
  step.setText(html);
  // The plain text loses the bold type and turns the list item into a bullet. Switching on again
  // gives the exact HTML back, because the text wasn't edited in between.
  step.setFormatted(false);
  expect(step.entry.msg).toBe('I feel <3\n• today');
  step.setFormatted(true);
  expect(step.entry.msg).toBe(html);
});

test('keeps typed text that looks like HTML, also after the step was left', () => {
  // Typed without formatting, so the "<b>" is text and not a tag. It is stored escaped in a
  // paragraph, from which a new step must recover the typed form and recognize it as unformatted.
  const typed = 'a<b>c, then <b>';
  const step = new DiaryStep();
  step.setText(typed);
  for (const current of [step, new DiaryStep()])
    expect([current.text, current.isFormatted]).toEqual([typed, false]);
  expect(step.entry.msg).toBe('<p>a&lt;b&gt;c, then &lt;b&gt;</p>');
  step.addText('more');
  expect(step.text).toBe(`${typed}\n\nmore`);
  step.setFormatted(true);
  expect(htmlToLines(step.text)).toBe(`${typed}\n\nmore`);
  step.setFormatted(false);
  expect(step.text).toBe(`${typed}\n\nmore`);
  step.clear();
  expect(step.text).toBe('');
});

test('does not count an unanswered prompt as an entry', () => {
  // The prompt given on opening fills text and title, yet the step still counts as untouched until
  // the text is changed.
  const step = new DiaryStep({ plan_id: 1, prompt: '4' });
  expect([step.entry.diaryTitle, step.isUntouched, step.hasManualEntry]).toEqual(['Daily', true, false]);
  step.setText(`${step.entry.msg}\nThe sea.`);
  expect([step.isUntouched, step.hasManualEntry]).toEqual([false, true]);
});

test('stores a photo once, when it is chosen, and reports a missing permission', async () => {
  // Long enough to stand out: if the picture itself got into the saved check-in, the run of "A"
  // would show up below.
  const picture = `data:image/jpeg;base64,${'A'.repeat(4000)}`;
  picker.mockResolvedValueOnce({ outcome: 'picked', picture });
  const step = new DiaryStep();
  // The entry starts with a photo and a caption, to show that a new photo doesn't inherit the old
  // caption.
  step.change(0, { picture_url: 'https://example.com/old.jpg', picture_caption: 'The old one' });
  await step.pickPhoto('library');
  expect(step.entry.picture_caption).toBe('');
  expect(step.entry.picture_url).toMatch(/^photo:/);
  expect(await journal.withPhotos(step.entry.picture_url)).toBe(picture);
  // The spy starts after the photo was stored, so it only sees what saving the check-in writes.
  const store = jest.spyOn(journal.storage, 'setMany').mockClear();
  step.setText('By the sea');
  await GlobalStore.checkIn.persist();
  expect(JSON.stringify(store.mock.calls)).not.toContain('AAAA');
  // A refused permission sets the problem, but leaves the photo that is already there.
  picker.mockResolvedValueOnce({ outcome: 'notAllowed' });
  await step.pickPhoto('camera');
  expect(step.photoProblem).toMatchObject({ isForbidden: true });
  expect(step.entry.picture_url).toMatch(/^photo:/);
});
