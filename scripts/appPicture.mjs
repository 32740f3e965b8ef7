// node --import tsx scripts/appPicture.mjs: makes the README's picture anew, from the app as it is now.
import path from 'node:path';
import { build, root } from './lib/project.mjs';

/** In the picture it is eight in the morning, whenever it is taken. Service and phone take their clock from here. */
const hoursAhead = ((8 - new Date().getUTCHours() + 36) % 24) - 12;
process.env.TZ = `Etc/GMT${hoursAhead > 0 ? '-' : '+'}${Math.abs(hoursAhead)}`;
const { chooseFirst, closePhones, darkMode, openPhone, openSettings, press, signIn, TestService } =
  await import('../e2e/phone.ts');

await build();
const service = await new TestService().start();

try {
  const phone = await openPhone(service, {
    viewport: { width: 390, height: 800 },
    permissions: ['notifications'],
  });
  const pictures = [];
  const take = async () => {
    // Pictures and letters have come, and nothing moves any more.
    await phone.waitForTimeout(1500);
    pictures.push((await phone.screenshot()).toString('base64'));
  };
  const mark = (name) => phone.getByRole('checkbox', { name }).first().click();

  await signIn(phone);
  await phone.goto(`${service.address}/today`);
  await press(phone, 'Close');
  await mark(/^Propranolol/);
  await mark(/^Riboflavin/);
  await phone.getByText('Riboflavin logged.').waitFor();
  await phone.reload();
  await take();

  await phone.goto(`${service.address}/check-in/symptoms`);
  await chooseFirst(phone, 'checkbox', /^Bloating: logged/);
  await press(phone, 'Moderate, 5/10');
  await take();

  await phone.goto(`${service.address}/reports`);
  await phone.getByText('Riboflavin').first().waitFor();
  await take();

  await openSettings(phone);
  await darkMode(phone, false).click();
  await darkMode(phone, true).waitFor();
  await phone.goto(`${service.address}/reports`);
  await phone.getByRole('tab', { name: 'Charts' }).click();
  await phone.getByRole('radio', { name: 'Sleep', exact: true }).click();
  await phone.getByRole('slider', { name: 'Time asleep' }).waitFor();
  await take();

  const screens = pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`).join('');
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
  await service.end();
}
process.exit();
