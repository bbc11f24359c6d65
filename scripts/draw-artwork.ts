// npx tsx scripts/draw-artwork.ts: the app's icons, the tutorial's pictures and films (these need ffmpeg), and the artwork that the development backend serves, drawn from the same components as in the app. Run it after changing the artwork.
import { mkdirSync, writeFileSync } from 'node:fs';
import Module from 'node:module';
import { join } from 'node:path';

import { chromium } from 'playwright-core';
import { createElement, type ComponentType } from 'react';

import { ICON_GROUNDS } from './icon-grounds';
import { drawShopPage } from '../dev-backend/pictures/guide';

const ROOT = join(__dirname, '..');

/** The phone's drawing elements are named after those of SVG, so here they can simply be those. */
const ELEMENTS = ['Circle', 'Defs', 'Ellipse', 'G', 'LinearGradient', 'Path', 'Rect', 'Stop'];
const svgElements = {
  __esModule: true,
  default: 'svg',
  ...Object.fromEntries(ELEMENTS.map((name) => [name, name[0]?.toLowerCase() + name.slice(1)])),
};
const loader = Module as unknown as { _load: (name: string, ...rest: unknown[]) => unknown };
const load = loader._load;
loader._load = (name, ...rest) => (name === 'react-native-svg' ? svgElements : load(name, ...rest));

/* eslint-disable @typescript-eslint/no-require-imports -- only after the elements above are in place */
const { renderToStaticMarkup } = require('react-dom/server');

const { drawTutorialArtwork } = require('./tutorial-artwork');
const { KorvantaMark } = require('../src/components/design-system/artwork/KorvantaMark');
const { KorvantaWordmark } = require('../src/components/design-system/artwork/KorvantaWordmark');
const { Mascot } = require('../src/components/design-system/artwork/Mascot');
/* eslint-enable @typescript-eslint/no-require-imports */

const draw = <Props extends object>(drawing: ComponentType<Props>, props: Props) =>
  renderToStaticMarkup(createElement(drawing, props)).replace(
    '<svg',
    '<svg xmlns="http://www.w3.org/2000/svg"',
  );

const GROUND = 'linear-gradient(135deg, #FF8A4C, #FF6523 55%, #E5541A)';

/** Launchers that tint their icons read only what is opaque: the dark face becomes holes in the white tag. */
const STENCIL =
  '<style>svg { filter: url(#stencil) }</style><svg width="0" height="0" style="position:absolute"><filter id="stencil" color-interpolation-filters="sRGB"><feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  0 0 2 1 -1.5" /></filter></svg>';

const ICONS: { file: string; size: number; mark: number; tone: string; ground: string; effect?: string }[] = [
  { file: 'images/icon', size: 1024, mark: 880, tone: 'white', ground: GROUND },
  // The launcher cuts its own shape out of the middle and lays the colour from the app's settings behind it.
  { file: 'images/adaptive-icon', size: 1024, mark: 600, tone: 'white', ground: 'none' },
  { file: 'images/monochrome-icon', size: 1024, mark: 600, tone: 'white', ground: 'none', effect: STENCIL },
  // Android cuts nothing off a notification's icon, and draws it as small as this.
  { file: 'images/notification-icon', size: 96, mark: 96, tone: 'white', ground: 'none', effect: STENCIL },
  { file: 'images/splash-icon', size: 512, mark: 480, tone: 'orange', ground: 'none' },
  { file: 'images/favicon', size: 48, mark: 48, tone: 'orange', ground: 'none' },
  ...Object.entries(ICON_GROUNDS).flatMap(([slug, look]) => [
    { file: `icons/alternate/${slug}`, size: 1024, mark: 800, ...look },
    { file: `icons/adaptive/${slug}`, size: 432, mark: 240, ...look },
  ]),
];

const GUIDE_PICTURES = {
  'walmart-cash-claim-mobile': '☐ Get Walmart Cash',
  'walmart-cash-claimed-mobile': 'Add to cart',
};

async function main() {
  const { chromiumPath } = await import('./chromium.mjs');
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  for (const { file, size, mark, tone, ground, effect = '' } of ICONS) {
    const page = await browser.newPage({ viewport: { width: size, height: size } });
    await page.setContent(
      `<body style="margin:0;height:100vh;display:grid;place-items:center;background:${ground}">${effect}${draw(KorvantaMark, { size: mark, tone })}`,
    );
    await page.screenshot({ path: join(ROOT, `assets/${file}.png`), omitBackground: true });
    await page.close();
  }
  for (const [file, label] of Object.entries(GUIDE_PICTURES)) {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await page.setContent(`<body style="margin:0">${drawShopPage(label)}`);
    await page.screenshot({
      path: join(ROOT, `assets/images/dynamicguide/${file}.png`),
      omitBackground: true,
    });
    await page.close();
  }
  await drawTutorialArtwork(browser, draw, join(ROOT, 'assets'));
  await browser.close();

  const pictures = join(ROOT, 'dev-backend/seed/artwork');
  mkdirSync(pictures, { recursive: true });
  for (const pose of ['wave', 'cheer', 'point', 'search', 'chat', 'sad', 'gift']) {
    writeFileSync(join(pictures, `mascot-${pose}.svg`), draw(Mascot, { pose, height: 800 }));
  }
  writeFileSync(join(pictures, 'wordmark.svg'), draw(KorvantaWordmark, { width: 930 }));
}

void main();
