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

export const home: Record<string, Drawing> = {
  coffeemaker: ({ lit, dark, pale }) =>
    box(106, 64, 188, 56, 18, lit) +
    box(106, 64, 60, 250, 18, lit) +
    box(106, 286, 188, 32, 12, dark) +
    shape('M182 166h96l-10 112a8 8 0 0 1-8 8h-60a8 8 0 0 1-8-8Z', '#dfe8ef', 'opacity=".9"') +
    shape('M188 216h84l-6 62a8 8 0 0 1-8 6h-56a8 8 0 0 1-8-6Z', '#5b3a26') +
    line('M278 182c34 0 34 66-4 66', INK, 9) +
    box(188, 150, 84, 16, 6, INK) +
    box(186, 82, 60, 20, 6, INK) +
    disc(270, 92, 8, pale),
  airfryer: ({ lit, dark, pale }) =>
    box(92, 66, 216, 250, 60, lit) +
    box(124, 92, 152, 52, 18, INK) +
    words('400°', 200, 128, 28, '#8be9fd') +
    box(104, 168, 192, 128, 26, dark) +
    box(170, 204, 60, 60, 16, INK) +
    box(180, 216, 40, 92, 14, pale) +
    shine(108, 108, 10, 48),
  blender: ({ lit, dark, light }) =>
    shape('M130 62h140l-16 170H146Z', '#dfe9f0', 'opacity=".95"') +
    shape('M138 130h124l-10 102H148Z', light) +
    disc(176, 160, 8, '#fff', 'opacity=".6"') +
    disc(222, 190, 6, '#fff', 'opacity=".6"') +
    box(124, 50, 152, 20, 8, INK) +
    shape('M140 232h120l22 78a10 10 0 0 1-10 12H128a10 10 0 0 1-10-12Z', lit) +
    disc(200, 278, 20, dark) +
    box(197, 262, 6, 16, 3, '#fff'),
  kettle: ({ lit, dark, light }) =>
    shape('M136 132h122l26 150a14 14 0 0 1-14 18H124a14 14 0 0 1-14-18Z', lit) +
    line('M124 240C80 236 96 160 60 150', dark, 13) +
    line('M262 142c90-30 92 112 22 120', INK, 14) +
    oval(197, 132, 62, 12, light) +
    disc(197, 112, 11, INK) +
    box(102, 300, 190, 14, 7, INK) +
    shine(140, 166, 10, 92),
  pan: ({ lit, dark, light }) =>
    turn(
      -24,
      box(250, 188, 140, 24, 12, WOOD) +
        disc(172, 200, 112, dark) +
        disc(172, 200, 102, lit) +
        disc(172, 200, 80, light, 'opacity=".5"') +
        disc(368, 200, 5, '#fff'),
    ),
  pot: ({ lit, dark, light }) =>
    box(70, 166, 40, 30, 12, dark) +
    box(290, 166, 40, 30, 12, dark) +
    shape('M88 150h224v112a42 42 0 0 1-42 42H130a42 42 0 0 1-42-42Z', lit) +
    shape('M80 150c0-52 240-52 240 0Z', light) +
    box(78, 144, 244, 16, 8, dark) +
    disc(200, 100, 15, GOLD) +
    shine(108, 178, 12, 88),
  mug: ({ lit, dark, light, brand }) =>
    shape('M138 112h124l-14 198a14 14 0 0 1-14 12h-68a14 14 0 0 1-14-12Z', lit) +
    box(128, 82, 144, 34, 14, INK) +
    box(176, 70, 40, 16, 6, INK) +
    shape('M143 186h114l-5 72H148Z', light, 'opacity=".75"') +
    label(brand, 200, 230, 19, dark) +
    shine(150, 130, 8, 44),
  knife: ({ lit, dark }) =>
    turn(
      -38,
      shape('M30 196C60 160 150 160 236 164v62H60C42 226 30 212 30 196Z', '#dbe2ea') +
        shape('M44 212h192v14H60c-8 0-13-6-16-14Z', '#f7fafc') +
        box(232, 162, 20, 66, 5, STEEL) +
        box(250, 168, 120, 48, 16, lit) +
        disc(286, 192, 6, dark) +
        disc(330, 192, 6, dark),
    ),
  pillow: ({ lit, light, dark }) =>
    shape(
      'M72 300c-20-30 2-60 4-96s-24-70-4-100c80 22 176 22 256 0 20 30-2 64-4 100s24 66 4 96c-80-22-176-22-256 0Z',
      lit,
    ) +
    line('M96 128c66 14 142 14 208 0M96 278c66-14 142-14 208 0', light, 5) +
    line('M120 196c16 8 30 8 44 0M236 196c16 8 30 8 44 0', dark, 4, 'opacity=".35"'),
  bedding: ({ lit, light, dark, pale }) =>
    repeat(4, (i) => box(84, 226 - i * 42, 232, 46, 20, i % 2 ? light : lit)) +
    repeat(4, (i) => line(`M104 ${250 - i * 42}h150`, dark, 3, 'opacity=".35"')) +
    box(176, 92, 48, 186, 0, pale, 'opacity=".9"') +
    words('♥', 200, 196, 26, dark),
  sofa: ({ lit, dark, light }) =>
    box(84, 122, 232, 110, 30, lit) +
    box(104, 188, 94, 60, 16, light) +
    box(202, 188, 94, 60, 16, light) +
    box(50, 172, 58, 96, 26, dark) +
    box(292, 172, 58, 96, 26, dark) +
    box(84, 240, 232, 34, 10, lit) +
    repeat(2, (i) => box(78 + i * 232, 268, 12, 32, 4, WOOD)),
  armchair: ({ lit, dark, light }) =>
    shape('M118 200c-18-120 182-120 164 0Z', lit) +
    box(124, 196, 152, 62, 24, light) +
    box(92, 186, 46, 86, 22, dark) +
    box(262, 186, 46, 86, 22, dark) +
    line('M116 270l-12 50M284 270l12 50M160 268l-4 46M240 268l4 46', WOOD, 10),
  lamp: ({ lit, light }) =>
    line('M120 316V150c0-110 150-110 160-34', GOLD, 8) +
    shape('M226 176c0-72 108-72 108 0Z', lit) +
    oval(280, 178, 54, 9, '#fff3c4') +
    shape('M236 186h88l26 110H210Z', '#ffe9a3', 'opacity=".35"') +
    oval(120, 318, 56, 12, light),
  candle: ({ lit, dark, pale, brand }) =>
    shape('M200 62c24 30 18 52 0 54-18-2-24-24 0-54Z', '#f7a531') +
    shape('M200 82c12 18 8 30 0 32-8-2-12-14 0-32Z', '#ffe28a') +
    line('M200 112v22', INK, 5) +
    box(116, 132, 168, 184, 18, lit) +
    oval(200, 138, 80, 12, pale) +
    box(138, 186, 124, 80, 6, pale) +
    label(brand, 200, 222, 19, dark) +
    words('soy candle', 200, 246, 14, dark) +
    shine(124, 160, 8, 120),
  spray: ({ lit, dark, light, brand, pale }) =>
    shape('M150 148h88l18 34v122a16 16 0 0 1-16 16h-92a16 16 0 0 1-16-16V182Z', lit) +
    box(172, 116, 44, 34, 4, dark) +
    shape('M146 74h96a14 14 0 0 1 14 14v30h-96l-34-26Z', INK) +
    line('M160 118l-14 34', INK, 10) +
    box(144, 204, 100, 76, 8, pale) +
    label(brand, 194, 240, 16, dark) +
    disc(194, 262, 7, light),
  vacuum: ({ lit, dark, light, pale }) =>
    turn(
      -28,
      box(190, 116, 20, 168, 8, STEEL) +
        box(166, 24, 68, 110, 30, lit) +
        box(176, 96, 48, 72, 18, light) +
        line('M234 44c44 0 44 62 0 62', INK, 13) +
        disc(200, 62, 13, dark),
      200,
      280,
    ) +
    shape('M132 280h148a18 18 0 0 1 18 18v22H114v-22a18 18 0 0 1 18-18Z', dark) +
    box(126, 302, 160, 8, 4, pale),
  robotvacuum: ({ lit, dark, light }) =>
    oval(200, 232, 144, 76, dark) +
    oval(200, 214, 144, 76, lit) +
    oval(200, 206, 108, 54, light, 'opacity=".5"') +
    oval(200, 186, 38, 18, INK) +
    box(162, 170, 76, 16, 8, dark) +
    disc(200, 248, 6, '#8be9fd') +
    line('M60 266l-18 22M340 266l18 22', dark, 6),
  bulb: ({ lit, light }) =>
    shape('M200 60c-62 0-94 48-84 98 8 38 42 50 46 92h76c4-42 38-54 46-92 10-50-22-98-84-98Z', lit) +
    shape('M200 84c-40 0-62 32-58 62', 'none', `stroke="${light}" stroke-width="12" stroke-linecap="round"`) +
    repeat(3, (i) => box(164, 254 + i * 18, 72, 13, 6, STEEL)) +
    box(182, 308, 36, 12, 6, INK),
  grill: ({ lit, dark, light }) =>
    shape('M92 170c0-92 216-92 216 0Z', lit) +
    box(84, 168, 232, 46, 10, dark) +
    box(164, 132, 72, 10, 5, STEEL) +
    disc(200, 112, 12, '#fff') +
    repeat(3, (i) => disc(144 + i * 56, 192, 10, light)) +
    box(52, 166, 40, 10, 4, WOOD) +
    box(308, 166, 40, 10, 4, WOOD) +
    line('M112 214v96M288 214v96M112 274h176', INK, 9) +
    disc(112, 314, 12, INK) +
    disc(288, 314, 12, INK),
  plant: ({ lit, dark }) =>
    [
      'M200 220C190 120 130 96 92 96c6 62 48 106 108 124Z',
      'M200 220c10-100 70-124 108-124-6 62-48 106-108 124Z',
      'M200 220c-34-80-20-140 0-170 20 30 34 90 0 170Z',
    ]
      .map((leaf, index) => shape(leaf, ['#3d8b5c', '#4fa46f', '#2f7a4e'][index] as string))
      .join('') +
    shape('M128 214h144l-18 96a10 10 0 0 1-10 8h-88a10 10 0 0 1-10-8Z', lit) +
    box(120, 204, 160, 24, 8, dark),
  officechair: ({ lit, dark, light }) =>
    box(134, 56, 132, 130, 34, lit) +
    repeat(5, (i) => line(`M150 ${82 + i * 20}h100`, light, 3, 'opacity=".6"')) +
    box(192, 184, 16, 34, 4, INK) +
    box(118, 212, 164, 32, 16, dark) +
    line('M118 196v-24M282 196v-24M110 172h24M266 172h24', INK, 9) +
    box(193, 242, 14, 42, 4, STEEL) +
    line('M200 284l-64 24M200 284l64 24M200 284v30', INK, 9) +
    [136, 200, 264].map((x) => disc(x, 318, 9, INK)).join(''),
};
