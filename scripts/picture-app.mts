// Draws the picture at the top of the README anew, from the running app: node --import tsx scripts/picture-app.mts
import { join } from 'node:path';

import { chromium } from 'playwright-core';
import sharp from 'sharp';

import { PHONE } from './benchmarks/bench-frames.mjs';
import { chromiumPath } from './chromium.mjs';
import { returningVisitor } from './returning-visitor.mjs';
import { buildWeb, ROOT } from './web-build/web-build.mjs';
import { startDevBackend } from '../dev-backend/start';

const SCREENS = ['/', '/top', '/collection?slug=fitness_wellness', '/blog'];
const SIZE = { width: 320, height: 692 };
const GAP = 24;

if (!buildWeb()) process.exit(1);
const backend = await startDevBackend({ port: 0 });
const browser = await chromium.launch({ executablePath: chromiumPath() });

async function picture(path: string) {
  const context = await browser.newContext({ viewport: PHONE, deviceScaleFactor: 2, locale: 'en-US' });
  await context.addInitScript(returningVisitor);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24 } });
  await page.goto(backend.url + path, { waitUntil: 'networkidle' });
  const hint = page.getByTestId('scroll-indicator-overlay');
  if (path === '/top') await hint.click();
  // Pictures fade in, and what opens by itself has come to rest.
  await page.waitForTimeout(3000);
  const screen = await page.screenshot();
  await context.close();
  const frame = (fill: string, stroke: string) =>
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE.width}" height="${SIZE.height}"><rect x="1" y="1" width="${SIZE.width - 2}" height="${SIZE.height - 2}" rx="26" fill="${fill}" stroke="${stroke}" stroke-width="2"/></svg>`,
    );
  return sharp(screen)
    .resize(SIZE)
    .composite([{ input: frame('none', '#d1d5db') }, { input: frame('#000', '#000'), blend: 'dest-in' }])
    .png()
    .toBuffer();
}

try {
  const layers = [];
  for (const [place, path] of SCREENS.entries())
    layers.push({ input: await picture(path), left: place * (SIZE.width + GAP), top: 0 });
  const width = SCREENS.length * (SIZE.width + GAP) - GAP;
  const canvas = { width, height: SIZE.height, channels: 4 as const, background: '#0000' };
  const { size } = await sharp({ create: canvas })
    .composite(layers)
    .webp({ quality: 82 })
    .toFile(join(ROOT, 'assets/readme.webp'));
  console.log(`assets/readme.webp: ${Math.round(size / 1024)} KB`);
} finally {
  await browser.close();
  await backend.close();
}
