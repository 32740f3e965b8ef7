// Somebody reads the quote of the day, turns to another kind, and sends one to a friend.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkAccess, goOffline, openSignedIn, startService } from './phone';

const service = startService();

test('one quote everywhere, turned by key and finger, also offline, and shared as a picture', async () => {
  const page = await openSignedIn(service);
  const card = page.getByRole('button', { name: /^Quote of the day · / }).first();
  const quote = () => page.getByRole('heading', { level: 1 }).last().innerText();
  const press = (name: string) => page.getByRole('button', { name }).last().tap();
  const turned = async (turn: () => Promise<void>) => {
    const before = await quote();
    await turn();
    await page.waitForFunction((old) => document.title !== old, before);
    return quote();
  };

  await page.getByRole('tab', { name: 'Today' }).tap();
  const ofToday = (await card.getAttribute('aria-label'))!;
  await goOffline(page);
  await card.tap();
  await page.getByRole('button', { name: 'Next quote' }).waitFor();
  assert.ok(ofToday.endsWith(await quote()));
  await checkAccess(page);

  const first = await quote();
  const second = await turned(() => page.keyboard.press('ArrowRight'));
  assert.notEqual(second, first);
  const drag = async () => {
    await page.mouse.move(150, 300);
    await page.mouse.down();
    await page.mouse.move(250, 300, { steps: 5 });
    await page.mouse.up();
  };
  assert.equal(await turned(drag), first);

  // The page shows one of the new kind at once, and so does Today.
  await press('General. Categories');
  await checkAccess(page);
  await page.getByRole('radio', { name: 'Love' }).tap();
  await press('Back');
  await press('Choose a picture');
  await checkAccess(page);
  await page.getByRole('radio', { name: 'Dunes' }).tap();
  await press('Back');
  await page.getByRole('button', { name: 'Love. Categories' }).waitFor();
  const ofLove = await quote();
  assert.notEqual(ofLove, first);

  await press('Share a picture');
  const picture = page.waitForEvent('download');
  await page.getByRole('dialog').getByRole('button', { name: 'Share' }).tap();
  assert.match((await picture).suggestedFilename(), /\.png$/);
  assert.equal(await quote(), ofLove);
  await page.getByRole('button', { name: 'Next quote' }).waitFor();

  await press('Back');
  await page.getByRole('button', { name: `Quote of the day · Love. ${ofLove}` }).waitFor();
});
