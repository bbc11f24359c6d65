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
} from './paint';

export const food: Record<string, Drawing> = {
  snackbag: ({ lit, dark, pale, brand }) =>
    shape('M104 76h192c-8 70-8 170 0 240H104c8-70 8-170 0-240Z', lit) +
    box(100, 66, 200, 22, 3, dark) +
    box(100, 304, 200, 22, 3, dark) +
    oval(200, 168, 78, 44, pale) +
    label(brand, 200, 176, 24, dark) +
    [
      [160, 262],
      [200, 246],
      [240, 264],
      [182, 286],
      [222, 288],
    ]
      .map(
        ([x, y]) =>
          disc(Number(x), Number(y), 17, '#f6d27a') + disc(Number(x) - 5, Number(y) - 5, 6, '#fff0c0'),
      )
      .join('') +
    shine(118, 104, 8, 180, 0.25),
  burger: () =>
    box(98, 268, 204, 48, 22, '#e0a04e') +
    box(90, 232, 220, 40, 20, '#5a3424') +
    shape('M96 222h208v14h-60l-44 28-44-28H96Z', '#f6c445') +
    box(100, 208, 200, 16, 8, '#d8442f') +
    line('M96 202q13 14 26 0t26 0 26 0 26 0 26 0 26 0 26 0 26 0', '#5aa843', 14) +
    shape('M98 194c0-124 204-124 204 0Z', '#e0a04e') +
    repeat(5, (i) => oval(144 + i * 28, i % 2 ? 132 : 156, 7, 4, '#fff0c0')),
  pizza: () =>
    shape('M104 112q96-48 192 0L200 324Z', '#f6c445') +
    line('M104 108q96-48 192 0', '#d08a3c', 28) +
    disc(166, 146, 19, '#d8442f') +
    disc(232, 158, 19, '#d8442f') +
    disc(194, 222, 19, '#d8442f'),
  fries: ({ lit, pale }) =>
    repeat(7, (i) => turn((i - 3) * 5, box(144 + i * 16, 78 + (i % 3) * 14, 15, 150, 3, '#f6c445'))) +
    shape('M116 170q84 56 168 0l-26 150H142Z', lit) +
    disc(200, 256, 28, pale),
  chocolate: ({ lit, dark, pale, brand }) =>
    turn(
      -12,
      box(96, 96, 208, 214, 10, '#5a3424') +
        repeat(6, (i) => box(106 + (i % 3) * 65, 106 + Math.floor(i / 3) * 46, 58, 39, 6, '#734532')) +
        shape(
          'M90 194l22 12 24-14 26 14 26-14 26 14 26-14 26 14 44-12v120a10 10 0 0 1-10 10H100a10 10 0 0 1-10-10Z',
          lit,
        ) +
        box(116, 232, 168, 56, 6, pale) +
        label(brand, 200, 268, 25, dark),
    ),
  box: ({ lit, dark, light, pale, brand }) =>
    shape('M88 120l112-42 112 42-112 40Z', light) +
    shape('M88 120l112 40v172L88 288Z', lit) +
    shape('M312 120l-112 40v172l112-44Z', dark) +
    shape('M104 168l80 29v62l-80-30Z', pale) +
    `<g transform="matrix(1 .36 0 1 0 0)">${label(brand, 144, 166, 17, dark)}</g>` +
    shape('M184 84l112 42v26l-26-10-86-52Z', '#fff', 'opacity=".25"'),
  coffeebag: ({ lit, dark, pale, brand }) =>
    shape('M118 96h164l14 210a14 14 0 0 1-14 14H118a14 14 0 0 1-14-14Z', lit) +
    shape('M118 96l14-34h136l14 34Z', dark) +
    box(136, 72, 128, 10, 4, GOLD) +
    box(134, 154, 132, 118, 8, pale) +
    label(brand, 200, 190, 20, dark) +
    oval(200, 232, 24, 17, '#6b4128') +
    line('M182 240c10-18 26 2 36-14', pale, 4),
  can: ({ lit, dark, light, brand }) =>
    box(138, 78, 124, 242, 22, lit) +
    oval(200, 84, 56, 12, STEEL) +
    oval(200, 82, 40, 7, '#eef2f6') +
    shape('M138 178c40-30 80 30 124 0v70c-44 30-84-30-124 0Z', light) +
    `<g transform="rotate(-90 200 200)">${label(brand, 200, 208, 27, '#fff')}</g>` +
    oval(200, 316, 54, 8, dark, 'opacity=".5"') +
    shine(148, 106, 9, 188),
  oil: ({ lit, dark, pale, brand }) =>
    shape(
      'M178 112h44c0 50 42 56 42 98v92a20 20 0 0 1-20 20h-88a20 20 0 0 1-20-20v-92c0-42 42-48 42-98Z',
      '#7c9a3a',
    ) +
    box(174, 60, 52, 56, 6, INK) +
    box(144, 206, 112, 90, 4, pale) +
    label(brand, 200, 240, 18, dark) +
    disc(190, 266, 11, lit) +
    disc(210, 270, 11, lit) +
    shine(146, 204, 7, 96, 0.3),
  petfood: ({ lit, dark, pale, brand }) =>
    shape('M96 82h208l10 232a10 10 0 0 1-10 10H96a10 10 0 0 1-10-10Z', lit) +
    box(90, 64, 220, 28, 5, dark) +
    disc(200, 194, 70, pale) +
    oval(200, 212, 26, 21, dark) +
    [
      [164, 186],
      [186, 166],
      [214, 166],
      [236, 186],
    ]
      .map(([x, y]) => oval(Number(x), Number(y), 10, 14, dark))
      .join('') +
    label(brand, 200, 296, 25, '#fff'),
};
