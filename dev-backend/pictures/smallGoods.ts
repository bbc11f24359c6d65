/*
 * Holds drawing functions for small household goods, food and gadgets, which product.ts merges
 * into its table and calls with the paint of one colour. Each returns a string of SVG elements in
 * a 400 by 400 space. Later elements cover earlier ones, so the order of the terms decides what
 * lies in front.
 */
import {
  box,
  disc,
  type Drawing,
  GOLD,
  INK,
  label,
  line,
  oval,
  repeat,
  shape,
  shine,
  STEEL,
  turn,
  WOOD,
  words,
} from './paint';

export const smallGoods: Record<string, Drawing> = {
  peeler: ({ lit, dark }) =>
    line('M132 92c0 70 68 60 68 120 0-60 68-50 68-120', dark, 18) +
    box(132, 84, 136, 26, 5, STEEL) +
    box(148, 94, 104, 6, 3, INK) +
    box(178, 188, 44, 134, 22, lit) +
    disc(200, 298, 7, '#fff'),
  // Holes run from x 110 to 290, alternating between y 244 and 278, with radii cycling through 6,
  // 7 and 8. The three bubbles shrink from 18 to 15 to 12 and are outlines only.
  sponge: ({ lit, dark }) =>
    box(84, 196, 232, 116, 20, '#f6c445') +
    box(84, 164, 232, 52, 16, lit) +
    repeat(7, (i) => disc(110 + i * 30, 244 + (i % 2) * 34, 6 + (i % 3), GOLD)) +
    repeat(3, (i) =>
      disc(214 + i * 36, 126 - (i % 2) * 30, 18 - i * 3, 'none', `stroke="${dark}" stroke-width="3"`),
    ),
  // The handle comes first so that the body covers its lower end at (284, 220).
  detergent: ({ lit, dark, pale, brand }) =>
    line('M226 132h34q24 0 24 26v62', dark, 22) +
    shape('M140 108h76l24 84q56 6 56 44v64a22 22 0 0 1-22 22H126a22 22 0 0 1-22-22V176Z', lit) +
    box(144, 68, 68, 44, 7, dark) +
    oval(196, 252, 70, 42, pale) +
    label(brand, 196, 259, 20, dark),
  flask: ({ lit, dark }) =>
    line('M180 84c0-42 40-42 40 0', INK, 9) +
    box(170, 78, 60, 34, 8, INK) +
    box(176, 110, 48, 14, 2, STEEL) +
    box(150, 120, 100, 204, 32, lit) +
    box(150, 262, 100, 12, 0, dark) +
    shine(162, 150, 9, 96),
  // The two clips are painted last and overlap the phone's edges by 8 units each, which makes them
  // appear to grip it.
  phonemount: ({ lit, dark }) =>
    oval(200, 314, 64, 13, dark) +
    box(188, 250, 24, 62, 6, lit) +
    box(146, 60, 108, 200, 16, INK) +
    box(153, 68, 94, 184, 11, 'url(#glow)') +
    line('M182 226v-62h36v-58', '#fff', 8) +
    box(128, 146, 26, 64, 9, lit) +
    box(246, 146, 26, 64, 9, lit),
  receiver: ({ lit, dark, pale }) =>
    repeat(2, (i) => box(84 + i * 192, 292, 40, 20, 4, INK)) +
    box(56, 170, 288, 128, 10, lit) +
    box(76, 190, 168, 48, 5, INK) +
    words('FM 98.5', 160, 223, 24, pale) +
    repeat(5, (i) => disc(90 + i * 35, 268, 10, dark)) +
    disc(294, 234, 34, STEEL) +
    line('M294 230v-20', INK, 5),
  // The second cabinet is the first moved right by 132, leaving a gap of 20 between them; every x
  // needs that same offset.
  loudspeakers: ({ lit, pale }) =>
    repeat(
      2,
      (i) =>
        box(78 + i * 132, 104, 112, 216, 12, lit) +
        disc(134 + i * 132, 154, 20, INK) +
        disc(134 + i * 132, 250, 42, INK) +
        disc(134 + i * 132, 250, 14, pale),
    ),
  pullover: ({ lit, dark }) =>
    shape('M164 98l-62 26-42 168 38 10 32-112v130h140V190l32 112 38-10-42-168-62-26Z', lit) +
    box(164, 76, 72, 32, 8, dark) +
    line('M200 80v88', STEEL, 6) +
    box(130, 304, 140, 18, 4, dark),
  stickynotes: ({ light, dark }) =>
    turn(-12, box(96, 112, 180, 180, 4, '#f6d27a')) +
    turn(7, box(126, 124, 180, 180, 4, light) + line('M154 176h122M154 214h122M154 252h70', dark, 7)),
  // The arcs span 52, twice their radius of 26, and sweep inwards, so they cut half-round notches
  // halfway down both sides.
  ticket: ({ lit, pale }) =>
    turn(
      -10,
      shape('M60 126h280v50a26 26 0 0 0 0 52v50H60v-50a26 26 0 0 0 0-52Z', lit) +
        line('M270 140v126', pale, 5, 'stroke-dasharray="6 14"') +
        words('%', 176, 240, 108, pale),
    ),
  almonds: ({ lit, dark, pale, brand }) =>
    box(108, 74, 184, 246, 14, lit) +
    box(108, 66, 184, 24, 4, dark) +
    oval(200, 156, 74, 40, pale) +
    label(brand, 200, 164, 23, dark) +
    repeat(3, (i) =>
      shape(`M${152 + i * 48} 220c30 34 24 66 0 66s-30-32 0-66Z`, WOOD, `stroke="${pale}" stroke-width="3"`),
    ),
  honey: ({ lit, dark, pale, brand }) =>
    box(116, 124, 168, 198, 40, '#e9a422') +
    box(130, 92, 140, 38, 8, lit) +
    shape('M200 164l58 30v62l-58 30-58-30v-62Z', pale) +
    label(brand, 200, 232, 19, dark) +
    shine(126, 164, 8, 116),
  // Takes no paint, so it looks the same in every colour. The four small discs hide the seam
  // between scoop and cone.
  icecream: () =>
    shape('M142 186h116l-58 140Z', '#e0a04e') +
    line('M160 216h80M174 250h52', '#b97a34', 5) +
    disc(200, 134, 62, '#fff6e0') +
    repeat(4, (i) => disc(152 + i * 32, 180, 21, '#fff6e0')) +
    disc(200, 68, 14, '#d8442f'),
  // Also ignores the paint. The upper slab sits 82 higher and 18 further right; slabs are 78 tall,
  // which leaves a gap of 4.
  brownie: () =>
    repeat(
      2,
      (i) =>
        box(100 + i * 18, 240 - i * 82, 184, 78, 10, '#5a3424') +
        box(100 + i * 18, 240 - i * 82, 184, 22, 10, '#85533a') +
        repeat(4, (nut) => oval(128 + i * 18 + nut * 42, 282 - i * 82 + (nut % 2) * 16, 8, 5, '#e0b880')),
    ),
  // Straw, foam, cup is the needed order: the foam hides the straw's foot, and the cup hides the
  // foam's lower part.
  shake: ({ lit, dark }) =>
    line('M212 140l18-76 38-10', dark, 11) +
    oval(200, 142, 64, 40, '#fff6e0') +
    shape('M130 146h140l-22 176h-96Z', lit) +
    shine(158, 168, 9, 126),
};
