// node --import tsx scripts/icons.mjs: updates the app's icons from assets/icon.svg and the app's line
// icons.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { iconPaths } from '../app/components/look/iconPaths.ts';
import { findBrowser, root } from './lib/project.mjs';

const accent = '#3B81D3';
const drawing = readFileSync(path.join(root, 'assets', 'icon.svg'), 'utf8');

/** `share` is the drawing's part of the icon's width. An icon without a background is transparent. */
const icons = [
  { file: 'assets/icon.png', size: 1024, share: 0.78, background: '#fff' },
  // Android crops this icon to its own shape: only the middle is always visible.
  { file: 'assets/icon-android.png', size: 1024, share: 0.52 },
  { file: 'assets/splash.png', size: 512, share: 1 },
  // Android colors this icon.
  { file: 'assets/notification.png', size: 96, share: 1, color: '#fff' },
  { file: 'assets/favicon.png', size: 64, share: 1 },
  { file: 'public/favicon-192.png', size: 192, share: 0.78, background: '#fff' },
  { file: 'public/favicon-512.png', size: 512, share: 0.6, background: '#fff' },
];

/**
 * Icons of the shortcuts that show after a long press on the app's icon. Android crops them to a circle.
 * iPhones use their own symbols.
 */
const shortcutIcons = { checkin: 'check', today: 'calendar', reports: 'chart', help: 'help' };
const createLineIconSvg = (name) => `
  <svg viewBox="0 0 24 24" fill="none" stroke="${accent}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">
    <path d="${iconPaths[name]}"/>
  </svg>`;
for (const [action, name] of Object.entries(shortcutIcons))
  icons.push({
    file: `assets/actions/${action}.png`,
    size: 432,
    share: 0.5,
    picture: createLineIconSvg(name),
  });

const browser = await chromium.launch({ executablePath: await findBrowser() });
const page = await browser.newPage();
for (const { file, size, share, background = 'transparent', color = accent, picture = drawing } of icons) {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(`
    <style>
      body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${background} }
      svg { width: ${share * 100}vw }
    </style>
    ${picture.replace(accent, color)}`);
  await page.screenshot({ path: path.join(root, file), omitBackground: true });
}
await browser.close();
