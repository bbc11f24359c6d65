// The tutorial's pictures and films. Part of draw-artwork.ts, which has to put SVG's own elements in place first.
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Browser } from 'playwright-core';
import { createElement, type ComponentType } from 'react';

import { type Arm, MascotFigure, type Pose, POSES } from '../src/components/design-system/artwork/Mascot';
import { MASCOT_COLORS } from '../src/components/design-system/artwork/mascotParts';

type Draw = <Props extends object>(drawing: ComponentType<Props>, props: Props) => string;

/** All movement follows this curve, so that the film's end leads smoothly into its beginning. */
const swing = (phase: number) => Math.sin(2 * Math.PI * phase);

const PRODUCTS = {
  earbuds: `<rect x="42" y="108" width="156" height="104" rx="48" fill="#2F3A4F"/><path d="M43 148h154" stroke="#1B2333" stroke-width="4"/><circle cx="120" cy="176" r="6" fill="#4ADE80"/>${[1, -1].map((side) => `<g transform="translate(120 0) scale(${side} 1) rotate(10 40 60)"><rect x="38" y="44" width="20" height="76" rx="10" fill="#CBD5E1"/><ellipse cx="18" cy="52" rx="12" ry="14" fill="#64748B"/><circle cx="40" cy="46" r="24" fill="#E2E8F0"/><circle cx="46" cy="42" r="6" fill="#64748B"/></g>`).join('')}`,
  'air-fryer': `<path d="M66 212h26v12H66zM148 212h26v12h-26z" fill="#111827"/><path d="M50 74q2-52 54-52h32q52 0 54 52l6 112q0 30-30 30H74q-30 0-30-30z" fill="#374151"/><rect x="82" y="46" width="76" height="44" rx="14" fill="#111827"/><circle cx="120" cy="68" r="13" fill="none" stroke="#FB7118" stroke-width="5"/><path d="M48 112h144" stroke="#111827" stroke-width="5"/><rect x="107" y="122" width="26" height="72" rx="12" fill="#D1D5DB"/><path d="M66 72q2-26 20-33" fill="none" stroke="#6B7280" stroke-width="6" stroke-linecap="round"/>`,
  sheets: `${['#5B8DB8', '#DCE9F5', '#8FB6D9'].map((fill, layer) => `<rect x="22" y="${170 - 34 * layer}" width="196" height="38" rx="19" fill="${fill}"/><path d="M70 ${189 - 34 * layer}h146" stroke="#3F6B93" stroke-opacity=".35" stroke-width="3"/>`).join('')}<path d="M48 44q72 14 144 0q-10 31 0 62q-72-8-144 0q10-31 0-62z" fill="#DCE9F5" stroke="#8FB6D9" stroke-width="4" stroke-linejoin="round"/><path d="M109 102h22v106h-22z" fill="#FB7118"/>`,
};

/** An arm on the right (1) or left (-1), turned from hanging straight down, outwards by these degrees. */
function arm(side: number, degrees: number): Arm {
  const [x, y] = [120 + 70 * side, 158];
  const towards = (turn: number, length: number) => [
    x + side * length * Math.sin((turn * Math.PI) / 180),
    y + length * Math.cos((turn * Math.PI) / 180),
  ];
  const [handX = 0, handY = 0] = towards(degrees, 52);
  const elbow = towards((degrees + 90) / 2, 30);
  const hand = { x: handX, y: handY, turn: side * (180 - degrees), mirrored: side * (degrees - 90) > 0 };
  return { d: `M${x} ${y}Q${elbow.join(' ')} ${handX} ${handY}`, hand };
}

const waving = (phase: number): Pose => ({
  ...POSES.cheer,
  armsBehind: [arm(-1, 25), arm(1, 132 + 18 * swing(2 * phase))],
});

/** Two steps to the right. */
function walking(phase: number): Pose {
  const leg = (hip: number, own: number) => {
    const [x, y] = [hip + 26 * swing(own), 266 - 16 * Math.max(0, swing(own + 0.25))];
    return [
      createElement('path', {
        d: `M${hip} 214Q${(hip + x) / 2 + 8} 240 ${x} ${y}`,
        fill: 'none',
        stroke: MASCOT_COLORS.limb,
        strokeWidth: 14,
      }),
      createElement('path', { d: `M${x - 10} ${y - 2}h25c12 0 21 8 22 19h-47z`, fill: MASCOT_COLORS.dark }),
      createElement('rect', { x: x - 14, y: y + 15, width: 56, height: 9, rx: 4, fill: '#D1D5DB' }),
    ];
  };
  return {
    ...POSES.cheer,
    mood: 'smiling',
    armsBehind: [arm(-1, 28 + 16 * swing(phase)), arm(1, 28 - 16 * swing(phase))],
    legs: createElement('g', null, ...leg(104, phase), ...leg(134, phase + 0.5)),
  };
}

const product = (name: keyof typeof PRODUCTS, x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect x="-52" y="-48" width="104" height="104" rx="24" fill="#F6D5BD"/><rect x="-52" y="-52" width="104" height="104" rx="24" fill="#FFF" stroke="#F6D5BD" stroke-width="2"/><g transform="scale(.36) translate(-120 -120)">${PRODUCTS[name]}</g></g>`;

const CONFETTI = ['#FB7118', '#FFC800', '#5FA9F5', '#4ADE80', '#A78BFA'];

/** Each piece fades in at the top and out at the bottom. */
const confetti = (phase: number) =>
  Array.from({ length: 26 }, (_, piece) => {
    const fall = (phase + piece * 0.382) % 1;
    const x = 90 + piece * 18.4 + 8 * swing(fall + piece / 5);
    const y = 20 + ((piece * 67) % 170) + 110 * fall;
    return `<rect x="-7" y="-4" width="14" height="8" rx="3" fill="${CONFETTI[piece % 5]}" opacity="${swing(fall / 2)}" transform="translate(${x} ${y}) rotate(${piece * 40 + 180 * fall})"/>`;
  }).join('');

const GLOW = '<circle cx="320" cy="184" r="164" fill="#FFF3EA"/>';

export async function drawTutorialArtwork(browser: Browser, draw: Draw, assets: string): Promise<void> {
  const pictures = join(assets, 'images/onboarding');
  const films = join(assets, 'videos');
  for (const folder of [join(pictures, 'mascot'), films]) mkdirSync(folder, { recursive: true });

  /** The mascot with its feet at x and y. */
  function mascot(pose: Pose, x: number, y: number, scale: number, turn = 0) {
    const whole: Pose = { ...pose, box: [-40, -10, 320, 310] };
    const figure = draw(MascotFigure, { pose: whole, height: 310, shadow: false });
    return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-160 -301)">${figure}</g>`;
  }

  /** The frames side by side, six in a row, as one picture. */
  async function photograph(
    frames: string[],
    width: number,
    height: number,
    sharpness: number,
    ground = 'none',
  ) {
    const columns = Math.min(frames.length, 6);
    const page = await browser.newPage({
      viewport: { width: width * columns, height: (height * frames.length) / columns },
      deviceScaleFactor: sharpness,
    });
    const cells = frames.map((frame) => `<svg width="${width}" height="${height}">${frame}</svg>`);
    await page.setContent(
      `<body style="margin:0;display:flex;flex-wrap:wrap;background:${ground}">${cells.join('')}`,
    );
    const picture = await page.screenshot({ omitBackground: true, timeout: 0 });
    await page.close();
    return picture;
  }
  const save = async (file: string, ...drawing: Parameters<typeof photograph>) =>
    writeFileSync(join(pictures, `${file}.png`), await photograph(...drawing));
  const phases = (count: number) => Array.from({ length: count }, (_, frame) => frame / count);

  async function film(file: string, poster: string, width: number, scene: (phase: number) => string) {
    await save(poster, [scene(0)], width, 360, 1.5, 'white');
    const filters = 'untile=6x12,setpts=N/24/TB,scale=out_color_matrix=bt709,format=yuv420p';
    const colours = '-colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1';
    const options = `-y -v error -f png_pipe -i - -vf ${filters} -r 24 -c:v libx264 -crf 22 ${colours} -movflags +faststart`;
    const input = await photograph(phases(72).map(scene), width, 360, 1.5, 'white');
    execFileSync('ffmpeg', [...options.split(' '), join(films, `${file}.mp4`)], { input });
  }

  // All of one size on the stage, where the walk is drawn larger by the room under its feet.
  const onStage = 0.72;
  const stills = [
    ['point', POSES.point, 233, onStage],
    ['search', POSES.search, 177, onStage],
    ['notif', POSES.notify, 193, onStage],
    ['account', POSES.gift, 182, 0.98],
  ] as const;
  for (const [file, pose, width, scale] of stills) {
    await save(`mascot/${file}`, [mascot(pose, width / 2, 360, scale)], width, 360, 2);
  }
  const walk = phases(24).map((phase) => mascot(walking(phase), 126.5, 334, (onStage * 334) / 360, 2));
  await save('mascot/walk-sheet', walk, 253, 360, 1);
  for (const [name, drawing] of Object.entries(PRODUCTS))
    await save(`top-deal-${name}`, [drawing], 240, 240, 1);

  await film('korvanta-man-waving', 'waving', 360, (phase) =>
    mascot(waving(phase), 180, 348, 1.15, 2 * swing(phase)),
  );
  await film('onboarding-welcome-loop', 'welcome-full-sept22', 640, (phase) =>
    [
      GLOW,
      product('earbuds', 116, 104 + 7 * swing(phase), -8),
      product('air-fryer', 104, 256 + 7 * swing(phase + 0.33), 6),
      product('sheets', 536, 240 + 7 * swing(phase + 0.66), 8),
      mascot(waving(phase), 320, 340, 1.05, 2 * swing(phase)),
    ].join(''),
  );
  await film('onboarding-referrals-loop', 'referrals', 640, (phase) =>
    [
      GLOW,
      confetti(phase),
      mascot(POSES.gift, 320, 340 - 12 * swing(phase) ** 2, 1.05, 3 * swing(phase)),
    ].join(''),
  );
}
