/*
 * Builds a complete SVG picture from a hyphenated id whose parts are kind, colour key, brand slug
 * and view number, in that order. The kind picks a drawing function from the merged tables, and
 * the colour gives the paint handed to it. The returned fragment is drawn in a 400 by 400 space
 * and refers by id to gradients that the surrounding SVG defines. The scene step then arranges
 * that fragment according to the view.
 */
import { care } from './care';
import { food } from './food';
import { home } from './home';
import { mix, type Drawing, type Paint } from './paint';
import { play } from './play';
import { smallGoods } from './smallGoods';
import { tech } from './tech';
import { wear } from './wear';
import { allBrands } from '../seed/brands';
import { colors } from '../seed/colors';

/**
 * When two tables share a key, the later spread wins. A key must hold no hyphen, because ids are
 * split there.
 */
const drawings: Record<string, Drawing> = {
  ...tech,
  ...home,
  ...care,
  ...wear,
  ...play,
  ...food,
  ...smallGoods,
};

/** The picture that an id such as "headphones-ocean-velmora-2" names, or null when it names none. */
export function drawProduct(id: string): string | null {
  const [kind = '', colorKey, ...rest] = id.split('-');
  const draw = drawings[kind];
  const color = colors.find(({ key }) => key === colorKey);
  if (!draw || !color) return null;
  // Must run before the brand lookup: it takes the view off the end, so that "velmora" remains of
  // "velmora-2". With nothing left the view is 1; a last part that is no number gives NaN, which
  // falls to the default scene.
  const view = Number(rest.pop() ?? 1);
  const brand = allBrands.find(({ slug }) => slug === rest.join('-'))?.name ?? 'Korvanta';
  const paint: Paint = {
    base: color.hex,
    light: mix(color.hex, 0.42),
    dark: mix(color.hex, -0.32),
    pale: mix(color.hex, 0.86),
    brand: brand.split(' ')[0] ?? brand,
    lit: 'url(#lit)',
    shade: 'url(#shade)',
  };
  const drawn = draw(paint);
  // The exact text of width and height here is what tiles.ts searches for to place a picture
  // inside another, so both must change together.
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 400 400" width="800" height="800">
<defs>
<linearGradient id="lit" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${mix(color.hex, 0.22)}"/><stop offset="1" stop-color="${mix(color.hex, -0.08)}"/></linearGradient>
<linearGradient id="shade" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mix(color.hex, -0.2)}"/><stop offset="1" stop-color="${mix(color.hex, -0.45)}"/></linearGradient>
<linearGradient id="glow" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#5b8def"/><stop offset=".55" stop-color="#9b6dd7"/><stop offset="1" stop-color="#f28b82"/></linearGradient>
<radialGradient id="room" cx=".5" cy=".4" r=".75"><stop offset="0" stop-color="${mix(color.hex, 0.9)}"/><stop offset="1" stop-color="${mix(color.hex, 0.68)}"/></radialGradient>
<radialGradient id="floor"><stop offset="0" stop-color="#1f2430" stop-opacity=".24"/><stop offset="1" stop-color="#1f2430" stop-opacity="0"/></radialGradient>
</defs>
${scene(view, drawn)}
</svg>`;
}

/** Views of one product: bare (0), on white, on a coloured ground, from nearby, and in company. */
function scene(view: number, drawn: string): string {
  const floor = '<ellipse cx="200" cy="328" rx="140" ry="18" fill="url(#floor)"/>';
  const room = '<rect width="400" height="400" fill="url(#room)"/>';
  switch (view) {
    case 0:
      return drawn;
    case 2:
      // Mirroring maps x to 400 - x, so 100 lands on 300. Text is cut out first, as it would read
      // backwards.
      return `${room}${floor}<g transform="translate(400 0) scale(-1 1)">${drawn.replace(/<text[\s\S]*?<\/text>/g, '')}</g>`;
    case 3:
      return `${room}<g transform="translate(-170 -130) scale(1.8)">${drawn}</g>`;
    case 4:
      return `${room}<g transform="translate(150 40) scale(.6)" opacity=".75">${floor}${drawn}</g><g transform="translate(8 108) scale(.7)">${floor}${drawn}</g>`;
    default:
      return `<rect width="400" height="400" fill="#fff"/>${floor}${drawn}`;
  }
}
