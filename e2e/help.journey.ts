// Legal pages, help, soundscapes and the recommendations in "Pathways".
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  checkAccessibility,
  goOffline,
  openMore,
  openPhone,
  openSignedIn,
  press,
  pressExact,
  startService,
} from './phone';

const service = startService();

test('opens the legal pages from the sign-up', async () => {
  const page = await openPhone(service);
  for (const [link, words] of [
    ['Terms of Service', /There is nothing to buy/],
    ['Privacy Policy', /Your journal is yours/],
  ] as const) {
    await page.getByRole('link', { name: link }).tap();
    await page.getByText(words).waitFor();
    await checkAccessibility(page);
    await pressExact(page, 'Back');
  }
  await page.getByLabel('Email').waitFor();
});

test('finds answers offline, and opens the content of each Pathways card', async () => {
  const page = await openSignedIn(service);
  await openMore(page);
  await press(page, /^Pathways/);
  await page.getByRole('button', { name: /^Care plan, / }).waitFor();
  await checkAccessibility(page);
  await pressExact(page, 'Back');

  await goOffline(page);
  await openMore(page);
  await press(page, /^Help/);
  await page.getByRole('combobox').fill('password');
  await page.getByRole('option', { name: /How do I change/ }).tap();
  await page.getByText(/have a link for a new password sent/).waitFor();
  await checkAccessibility(page);
  await press(page, 'Close');
  await pressExact(page, 'Back');

  await press(page, /^Pathways/);
  const cards: [card: RegExp, content: RegExp][] = [
    [/^Care plan, /, /^Start this plan|^Make a copy|^Open my plan/],
    [/^Journal prompt, Acceptance/, /^Acceptance/],
    [/^Exercise, Air Squats/, /^Add /],
  ];
  for (const [card, content] of cards) {
    await press(page, card);
    await page.getByRole('button', { name: content }).locator('visible=true').first().waitFor();
    if (await page.getByRole('dialog').isVisible()) await page.keyboard.press('Escape');
    await pressExact(page, 'Back');
  }
  await press(page, /^Self-assessment, Well-Being Index/);
  const heading = page.getByRole('heading', { name: /Well-Being Index/ }).locator('visible=true');
  assert.ok(await heading.first().innerText());
});

test('plays a soundscape if the app starts on that page', async () => {
  const page = await openSignedIn(service);
  await page.goto(`${service.address}/sounds`);
  await press(page, /^Play: /);
  await page.getByRole('button', { name: /^Pause: / }).waitFor();
});
