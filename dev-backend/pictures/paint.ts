/** What a product is drawn with: its colour in a few shades, and its maker's name for the label. */
export interface Paint {
  base: string;
  light: string;
  dark: string;
  /** Nearly white, for screens, labels and soles. */
  pale: string;
  brand: string;
  /** Base colour lit from the upper left. */
  lit: string;
  /** The same for dark parts. */
  shade: string;
}

export type Drawing = (paint: Paint) => string;

export const INK = '#2b2f3a';
export const STEEL = '#b9c1cc';
export const WOOD = '#c08a55';
export const GOLD = '#d9a441';

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  more = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

export const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;

export const shape = (path: string, fill: string, more = '') => `<path d="${path}" fill="${fill}" ${more}/>`;

export const line = (path: string, color: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** The app's own typeface. */
export const TYPEFACE = 'font-family="Plus Jakarta Sans, sans-serif" font-weight="700" text-anchor="middle"';

export const words = (text: string, x: number, y: number, size: number, fill: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${TYPEFACE} ${more}>${escapeXml(text)}</text>`;

const LABEL_LETTERS = 9;

/** A maker's name on a product: the labels are wide enough for most, and a longer one is written smaller. */
export const label = (name: string, x: number, y: number, size: number, fill: string) =>
  words(name, x, y, Math.round(size * Math.min(1, LABEL_LETTERS / name.length)), fill);

/** A shine along the left side of something round. */
export const shine = (x: number, y: number, width: number, height: number, opacity = 0.35) =>
  box(x, y, width, height, width / 2, '#fff', `opacity="${opacity}"`);

export const turn = (degrees: number, content: string, x = 200, y = 200) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${content}</g>`;

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const escapeXml = (text: string) =>
  text.replace(
    /[<>&"]/g,
    (sign) => ({ '<': '&lt;', '>': '&gt;', '&': '&amp;', '"': '&quot;' })[sign] as string,
  );

/** A colour mixed with white (above 0) or black (below 0). */
export function mix(hex: string, amount: number): string {
  const target = amount > 0 ? 255 : 0;
  const channels = [1, 3, 5].map((start) => {
    const value = parseInt(hex.slice(start, start + 2), 16);
    return Math.round(value + (target - value) * Math.abs(amount));
  });
  return `#${channels.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
