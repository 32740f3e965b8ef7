// The quote of the day: browsed, chosen by category, and shared.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkAccessibility, goOffline, openSignedIn, startService } from './phone';

const service = startService();

test('shows the same quote everywhere, turns it by key and swipe, and shares it as a picture', async () => {
  const page = await openSignedIn(service);
  const card = page.getByRole('button', { name: /^Quote of the day · / }).first();
  const readQuote = () => page.getByRole('heading', { level: 1 }).last().innerText();
  const press = (name: string) => page.getByRole('button', { name }).last().tap();
  /** Calls `turn`, waits until the page shows another quote, and returns that one. */
  const turnQuote = async (turn: () => Promise<void>) => {
    const before = await readQuote();
    await turn();
    await page.waitForFunction((old) => document.title !== old, before);
    return readQuote();
  };

  await page.getByRole('tab', { name: 'Today' }).tap();
  const todaysCard = (await card.getAttribute('aria-label'))!;
  await goOffline(page);
  await card.tap();
  await page.getByRole('button', { name: 'Next quote' }).waitFor();
  assert.ok(todaysCard.endsWith(await readQuote()));
  await checkAccessibility(page);

  const first = await readQuote();
  const second = await turnQuote(() => page.keyboard.press('ArrowRight'));
  assert.notEqual(second, first);
  /** Swipes to the right, which shows the previous quote. */
  const drag = async () => {
    await page.mouse.move(150, 300);
    await page.mouse.down();
    await page.mouse.move(250, 300, { steps: 5 });
    await page.mouse.up();
  };
  assert.equal(await turnQuote(drag), first);

  // The page and Today show a quote of the chosen category at once.
  await press('General. Categories');
  await checkAccessibility(page);
  await page.getByRole('radio', { name: 'Love' }).tap();
  await press('Back');
  await press('Choose a picture');
  await checkAccessibility(page);
  await page.getByRole('radio', { name: 'Dunes' }).tap();
  await press('Back');
  await page.getByRole('button', { name: 'Love. Categories' }).waitFor();
  const loveQuote = await readQuote();
  assert.notEqual(loveQuote, first);

  await press('Share a picture');
  const picture = page.waitForEvent('download');
  await page.getByRole('dialog').getByRole('button', { name: 'Share' }).tap();
  assert.match((await picture).suggestedFilename(), /\.png$/);
  assert.equal(await readQuote(), loveQuote);
  await page.getByRole('button', { name: 'Next quote' }).waitFor();

  await press('Back');
  await page.getByRole('button', { name: `Quote of the day · Love. ${loveQuote}` }).waitFor();
});
