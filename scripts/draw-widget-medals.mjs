// node scripts/draw-widget-medals.mjs: a home screen draws no shapes, so its widgets carry their medals as pictures.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { chromiumPath } from './chromium.mjs';
import { ROOT } from './web-build/web-build.mjs';

/** Face and rim of gold, silver and bronze. */
const METALS = [
  ['#FFC800', '#E5A100'],
  ['#C5CCD4', '#8E99A4'],
  ['#E8925A', '#C46A35'],
];

const browser = await chromium.launch({ executablePath: chromiumPath() });
const page = await browser.newPage({ viewport: { width: 28, height: 36 }, deviceScaleFactor: 3 });
const medals = [];
for (const [place, [face, rim]] of METALS.entries()) {
  await page.setContent(`<body style="margin:0"><svg width="28" height="36" style="display:block">
    <path d="M11.5 20.5L5.5 33.5L10.2 30.2L14 22ZM16.5 20.5L22.5 33.5L17.8 30.2L14 22Z" fill="${rim}"/>
    <circle cx="14" cy="13.5" r="11.5" fill="${face}" stroke="${rim}" stroke-width="2"/>
    <text x="14" y="18.5" text-anchor="middle" fill="#fff" style="font:800 14px sans-serif">${place + 1}</text></svg>`);
  medals.push((await page.screenshot({ omitBackground: true })).toString('base64'));
}
await browser.close();
writeFileSync(join(ROOT, 'src/lib/widgets/views/rankMedals.json'), `${JSON.stringify(medals, null, 2)}\n`);
