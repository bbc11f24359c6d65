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
  words,
} from './paint';

export const care: Record<string, Drawing> = {
  bottle: ({ lit, dark, pale, brand }) =>
    box(132, 130, 136, 192, 26, lit) +
    box(172, 98, 56, 36, 6, dark) +
    shape('M164 74h84v16h-56v12h-28Z', INK) +
    box(146, 182, 108, 96, 8, pale) +
    label(brand, 200, 224, 17, dark) +
    line('M168 246h64', dark, 4) +
    shine(140, 154, 8, 130),
  pills: ({ lit, dark, pale, brand }) =>
    box(128, 118, 144, 200, 22, lit) +
    box(120, 74, 160, 52, 12, '#f4f4f1') +
    repeat(9, (i) => line(`M${134 + i * 17} 84v32`, STEEL, 3)) +
    box(128, 164, 144, 104, 0, pale) +
    label(brand, 200, 206, 18, dark) +
    words('DAILY', 200, 238, 24, dark) +
    oval(300, 312, 20, 10, '#f2a65a') +
    oval(332, 318, 18, 9, '#f2a65a'),
  toothbrush: ({ lit, dark, light }) =>
    turn(
      14,
      box(176, 152, 50, 182, 24, lit) +
        box(192, 74, 18, 84, 6, light) +
        box(186, 50, 28, 42, 8, '#f6f8fa') +
        repeat(4, (i) => box(188 + i * 6.5, 38, 5, 20, 2, i % 2 ? '#60a5fa' : '#dbeafe')) +
        disc(201, 206, 11, dark) +
        disc(201, 250, 4, '#fff'),
    ),
  massager: ({ lit, dark, light }) =>
    box(94, 104, 196, 82, 38, lit) +
    box(206, 150, 66, 172, 30, dark) +
    box(66, 126, 34, 38, 8, STEEL) +
    disc(54, 145, 26, INK) +
    disc(262, 145, 18, light) +
    repeat(3, (i) => disc(239, 216 + i * 22, 5, '#fff')),
  scale: ({ lit, light }) =>
    box(72, 92, 256, 224, 34, lit) +
    box(84, 104, 232, 200, 26, light, 'opacity=".35"') +
    box(152, 122, 96, 46, 12, INK) +
    words('68.4', 200, 155, 28, '#8be9fd') +
    [
      [128, 226],
      [272, 226],
    ]
      .map(([x, y]) => oval(Number(x), Number(y), 30, 46, '#fff', 'opacity=".45"'))
      .join(''),
  serum: ({ lit, dark, pale, brand }) =>
    box(142, 164, 116, 154, 16, lit) +
    box(178, 122, 44, 44, 6, GOLD) +
    box(184, 58, 32, 68, 16, INK) +
    box(154, 204, 92, 80, 4, pale) +
    label(brand, 200, 240, 16, dark) +
    words('serum', 200, 262, 13, dark) +
    shine(150, 184, 7, 110),
  jar: ({ lit, dark, pale, brand }) =>
    box(96, 176, 208, 138, 28, lit) +
    box(88, 122, 224, 60, 14, pale) +
    box(88, 164, 224, 14, 4, GOLD) +
    label(brand, 200, 244, 25, '#fff') +
    line('M162 268h76', pale, 4) +
    shine(106, 202, 9, 84) +
    oval(200, 126, 106, 6, dark, 'opacity=".15"'),
  tube: ({ lit, dark, pale, brand }) =>
    shape('M138 70h124l-12 198h-100Z', lit) +
    box(134, 58, 132, 18, 4, dark) +
    box(152, 268, 96, 50, 10, pale) +
    `<g transform="rotate(90 200 166)">${label(brand, 200, 174, 28, '#fff')}</g>` +
    shine(156, 92, 8, 150),
  hairdryer: ({ lit, dark, light }) =>
    box(92, 86, 196, 100, 50, lit) +
    shape('M72 104h32v64H72Z', INK) +
    turn(10, box(218, 160, 52, 156, 22, dark), 244, 230) +
    disc(250, 136, 32, light) +
    disc(250, 136, 18, INK) +
    line('M226 318c-6 30-70 22-90 8', INK, 7) +
    disc(240, 218, 5, '#fff'),
  lipstick: ({ lit, base }) =>
    shape('M172 152V94c0-10 20-34 44-38 8-2 12 4 12 12v84Z', lit) +
    box(164, 150, 72, 56, 4, GOLD) +
    box(152, 204, 96, 116, 10, INK) +
    shine(162, 220, 8, 84, 0.25) +
    line('M70 292c30-30 50 20 78-6', base, 13, 'opacity=".6"'),
  palette: ({ dark, base, light }) =>
    box(62, 106, 276, 200, 20, INK) +
    repeat(12, (i) =>
      box(
        82 + (i % 4) * 61,
        126 + Math.floor(i / 4) * 56,
        52,
        46,
        8,
        [
          light,
          base,
          '#f5c99b',
          dark,
          '#c98a6b',
          '#e9b7c0',
          '#8f5d6b',
          '#f1e0c8',
          '#7a9e9f',
          '#d4a017',
          '#b08bbb',
          '#4f6d7a',
        ][i] as string,
      ),
    ),
  perfume: ({ lit, light, dark, brand }) =>
    box(168, 66, 64, 62, 10, GOLD) +
    box(184, 124, 32, 26, 2, STEEL) +
    box(110, 146, 180, 172, 26, '#eef3f7') +
    box(124, 190, 152, 116, 16, lit, 'opacity=".85"') +
    label(brand, 200, 250, 21, '#fff') +
    line('M172 268h56', light, 3) +
    shine(122, 166, 8, 120, 0.6) +
    oval(200, 318, 84, 4, dark, 'opacity=".15"'),
  shaver: ({ lit, dark, light }) =>
    turn(
      -10,
      box(160, 142, 84, 186, 38, lit) +
        shape('M140 62h124l-14 74h-96Z', STEEL) +
        [168, 202, 236].map((x) => disc(x, 88, 17, INK) + disc(x, 88, 9, '#e6ebf1')).join('') +
        disc(202, 200, 14, dark) +
        box(188, 240, 28, 50, 8, light),
    ),
  babybottle: ({ lit, light, pale }) =>
    shape('M182 92c0-40 36-40 36 0v16h-36Z', '#f3d9b8') +
    box(150, 106, 100, 36, 10, lit) +
    box(142, 140, 116, 180, 28, pale, `stroke="${light}" stroke-width="4"`) +
    shape('M146 214h108v78a26 26 0 0 1-26 26h-56a26 26 0 0 1-26-26Z', '#fff6e6') +
    repeat(4, (i) => line(`M230 ${180 + i * 32}h22`, lit, 4)) +
    disc(184, 246, 11, light) +
    disc(200, 236, 8, light),
};
