// node scripts/icons.mjs: makes the app's icons anew from assets/icon.svg.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser, root } from './lib/project.mjs';

const accent = '#3B81D3';
const drawing = readFileSync(path.join(root, 'assets', 'icon.svg'), 'utf8');

/** share: how much of the picture's side the drawing takes. Without a ground it is see-through. */
const icons = [
  { file: 'assets/icon.png', size: 1024, share: 0.78, ground: '#fff' },
  // Phones cut their own shape out of this one: only the middle is sure to be seen.
  { file: 'assets/icon-android.png', size: 1024, share: 0.52 },
  { file: 'assets/splash.png', size: 512, share: 1 },
  // The phone gives it its colour.
  { file: 'assets/notification.png', size: 96, share: 1, color: '#fff' },
  { file: 'assets/favicon.png', size: 64, share: 1 },
  { file: 'public/favicon-192.png', size: 192, share: 0.78, ground: '#fff' },
  { file: 'public/favicon-512.png', size: 512, share: 0.6, ground: '#fff' },
];

const browser = await chromium.launch({ executablePath: await findBrowser() });
const page = await browser.newPage();
for (const { file, size, share, ground = 'transparent', color = accent } of icons) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`
    <style>
      body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground} }
      svg { width: ${share * 100}vw }
    </style>
    ${drawing.replace(accent, color)}`);
  await page.screenshot({ path: path.join(root, file), omitBackground: true });
}
await browser.close();
