// node --import tsx scripts/appPicture.mjs: updates the README's screenshots of the app.
import path from 'node:path';
import { build, root } from './lib/project.mjs';

/** The screenshots always show 8 AM. Service and phone take their time zone from here. */
const hoursAhead = ((8 - new Date().getUTCHours() + 36) % 24) - 12;
process.env.TZ = `Etc/GMT${hoursAhead > 0 ? '-' : '+'}${Math.abs(hoursAhead)}`;
const { chooseFirst, closePhones, darkModeSwitch, openPhone, openSettings, press, signIn, TestService } =
  await import('../e2e/phone.ts');

await build();
const service = await new TestService().start();

try {
  const phone = await openPhone(service, {
    viewport: { width: 390, height: 800 },
    permissions: ['notifications'],
  });
  const screenshots = [];
  /** Adds a screenshot to `screenshots`. */
  const takeScreenshot = async () => {
    // Wait for images, fonts and animations.
    await phone.waitForTimeout(1500);
    screenshots.push((await phone.screenshot()).toString('base64'));
  };
  const tick = (name) => phone.getByRole('checkbox', { name }).first().click();

  await signIn(phone);
  await phone.goto(`${service.address}/today`);
  await press(phone, 'Close');
  await tick(/^Propranolol/);
  await tick(/^Riboflavin/);
  await phone.getByText('Riboflavin logged.').waitFor();
  await phone.reload();
  await takeScreenshot();

  await phone.goto(`${service.address}/check-in/symptoms`);
  await chooseFirst(phone, 'checkbox', /^Bloating: logged/);
  await press(phone, 'Moderate, 5/10');
  await takeScreenshot();

  await phone.goto(`${service.address}/reports`);
  await phone.getByText('Riboflavin').first().waitFor();
  await takeScreenshot();

  await openSettings(phone);
  await darkModeSwitch(phone, false).click();
  await darkModeSwitch(phone, true).waitFor();
  await phone.goto(`${service.address}/reports`);
  await phone.getByRole('tab', { name: 'Charts' }).click();
  await phone.getByRole('radio', { name: 'Sleep', exact: true }).click();
  await phone.getByRole('slider', { name: 'Time asleep' }).waitFor();
  await takeScreenshot();

  const screens = screenshots.map((screenshot) => `<img src="data:image/png;base64,${screenshot}">`).join('');
  const sheet = await phone.context().newPage();
  await sheet.setViewportSize({ width: 891, height: 452 });
  await sheet.setContent(`
    <meta name="viewport" content="width=device-width">
    <style>
      body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: space-evenly; background: #e8edf5 }
      img { width: 202px; border-radius: 14px; box-shadow: 0 4px 14px #1b2b4b2e }
    </style>
    ${screens}`);
  await sheet.screenshot({ path: path.join(root, 'docs', 'app.png') });
} finally {
  await closePhones();
  await service.dispose();
}
process.exit();
