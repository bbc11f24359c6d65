import { readFileSync } from 'node:fs';
import path from 'node:path';

import { mix } from './paint';
import { hashOf } from '../catalog/random';

/** Poses by what the picture's key speaks of; `scripts/draw-artwork.ts` draws them from the app's own mascot. */
const POSES: [RegExp, string][] = [
  [/chat/i, 'chat'],
  [/search|loadgif/i, 'search'],
  [/sad/i, 'sad'],
  [/gift|invite/i, 'gift'],
];

/** Box into which the app lays the community's mascot, as width for each point of height. */
const COMMUNITY_ASPECTS: Record<string, number> = { wave: 0.628, chat: 0.641, search: 0.519 };

/** Where the mascot's feet stand in each of its drawings, from the left. */
const FEET = 120;

const AVATAR_TINTS = ['#ff6523', '#f5b301', '#22a06b', '#3b82f6', '#8b5cf6', '#ec4899', '#14b8a6', '#e5e7eb'];

const read = (name: string) => readFileSync(path.join(__dirname, `../seed/artwork/${name}.svg`), 'utf8');

const withFrame = (picture: string, width: number, height: number, viewBox: string) =>
  picture.replace(
    /height="[\d.]+" width="[\d.]+" viewBox="[^"]+"/,
    `width="${width}" height="${height}" viewBox="${viewBox}" preserveAspectRatio="xMidYMax meet"`,
  );

/** The wordmark, or the mascot in the pose that a key asks for; null when the key speaks of something else. */
export function drawBrand(key: string): string | null {
  if (/wordmark|orangetext/i.test(key)) return read('wordmark');
  if (/avatar/i.test(key)) return drawAvatar(key);
  if (!/mascot|orangeman|korvantaman|logosad|loadgif/i.test(key)) return null;
  const pose = POSES.find(([pattern]) => pattern.test(key))?.[1] ?? 'wave';
  const picture = read(`mascot-${pose}`);
  const aspect = /^community/.test(key) ? COMMUNITY_ASPECTS[pose] : undefined;
  if (!aspect) return picture;
  // There the app has a shadow of its own under the figure, which bobs. It lies in the middle, as do the feet.
  const figure = picture.replace(/<ellipse[^>]*><\/ellipse>/, '');
  const [left = 0, top = 0, width = 0, height = 0] =
    /viewBox="([^"]+)"/.exec(picture)?.[1]?.split(' ').map(Number) ?? [];
  const reach = Math.max(FEET - left, left + width - FEET);
  return withFrame(figure, Math.round(800 * aspect), 800, `${FEET - reach} ${top} ${2 * reach} ${height}`);
}

/** Head and shoulders, in a colour of its own for each key. */
function drawAvatar(key: string): string {
  const at = hashOf(key);
  const tint = AVATAR_TINTS[at % AVATAR_TINTS.length] as string;
  const shades: [string, number][] = [
    ['#FF8A4C', 0.25],
    ['#FF6523', 0],
    ['#C2410C', -0.3],
    ['#DD4A12', -0.15],
    ['#FF8747', 0.2],
    ['#FFB48C', 0.5],
  ];
  const picture = shades.reduce(
    (colored, [orange, amount]) => colored.replaceAll(orange, mix(tint, amount)),
    read(`mascot-${['cheer', 'point', 'search'][(at >>> 4) % 3]}`),
  );
  return withFrame(picture, 800, 800, '10 -10 220 220');
}
