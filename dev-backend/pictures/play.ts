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
  STEEL,
  turn,
  WOOD,
  words,
} from './paint';

const TOY = ['#ef5350', '#ffca28', '#42a5f5', '#66bb6a'];

export const play: Record<string, Drawing> = {
  giftcard: ({ lit, dark }) =>
    box(60, 130, 280, 180, 20, lit) +
    box(180, 130, 40, 180, 0, '#fff') +
    box(60, 204, 280, 32, 0, '#fff') +
    line('M200 218c-70-80-110 10 0 0c70-80 110 10 0 0l-34 52m34-52l34 52', dark, 10),
  blocks: ({ base }) => {
    const brick = (x: number, y: number, width: number, color: string) =>
      repeat(width / 38, (i) => box(x + 9 + i * 38, y - 11, 20, 13, 4, color)) +
      box(x, y, width, 54, 5, color);
    return (
      brick(86, 262, 228, base) +
      brick(86, 204, 114, TOY[0] as string) +
      brick(204, 204, 76, TOY[1] as string) +
      brick(124, 146, 114, TOY[2] as string) +
      brick(162, 88, 76, TOY[3] as string)
    );
  },
  teddy: ({ lit, light, dark }) =>
    disc(134, 96, 32, lit) +
    disc(266, 96, 32, lit) +
    disc(134, 96, 16, light) +
    disc(266, 96, 16, light) +
    oval(200, 262, 86, 76, lit) +
    oval(200, 268, 50, 48, light) +
    disc(200, 142, 78, lit) +
    oval(200, 166, 34, 26, light) +
    disc(170, 132, 8, INK) +
    disc(230, 132, 8, INK) +
    oval(200, 156, 11, 8, INK) +
    line('M200 164c0 14-14 14-18 8M200 164c0 14 14 14 18 8', INK, 4) +
    oval(116, 236, 26, 40, dark) +
    oval(284, 236, 26, 40, dark) +
    oval(142, 318, 34, 20, dark) +
    oval(258, 318, 34, 20, dark),
  toycar: ({ lit, light, dark }) =>
    shape('M104 192l34-62h122l44 62Z', light) +
    shape('M148 142h44v46h-70ZM204 142h48l30 46h-78Z', '#cfe8f7') +
    box(52, 186, 296, 68, 24, lit) +
    disc(334, 212, 11, '#ffe28a') +
    box(52, 236, 296, 14, 6, dark) +
    [118, 282].map((x) => disc(x, 262, 44, INK) + disc(x, 262, 20, STEEL) + disc(x, 262, 8, INK)).join('') +
    line('M92 186V96', INK, 4) +
    disc(92, 92, 7, '#ef5350'),
  boardgame: ({ lit, dark, pale, brand }) =>
    box(70, 92, 260, 210, 12, dark) +
    box(70, 84, 260, 206, 12, lit) +
    box(88, 102, 224, 118, 6, pale) +
    shape('M88 220V184l54-50 40 34 46-50 84 68v34Z', dark, 'opacity=".55"') +
    disc(270, 132, 15, GOLD) +
    label(brand, 200, 262, 30, '#fff'),
  dumbbell: ({ lit, dark, light }) =>
    turn(
      -18,
      box(110, 188, 180, 24, 10, STEEL) +
        box(92, 138, 34, 124, 10, lit) +
        box(62, 156, 30, 88, 10, dark) +
        box(274, 138, 34, 124, 10, lit) +
        box(308, 156, 30, 88, 10, dark) +
        box(98, 150, 7, 100, 3, light) +
        box(280, 150, 7, 100, 3, light),
    ),
  yogamat: ({ lit, dark, light }) =>
    shape('M130 214h212l26 86H150Z', lit) +
    disc(124, 256, 48, dark) +
    disc(124, 256, 38, lit) +
    disc(124, 256, 26, light) +
    disc(124, 256, 15, dark) +
    disc(124, 256, 6, INK) +
    line('M194 232l16 52M300 232l16 52', light, 5),
  tent: ({ lit, dark, light }) =>
    shape('M200 82L50 300h300Z', lit) +
    shape('M200 82l62 218h88Z', dark) +
    shape('M200 128l-54 172h108Z', INK, 'opacity=".8"') +
    shape('M200 128l-54 172h26Z', light) +
    line('M50 300l-18 14M350 300l18 14', WOOD, 5),
  helmet: ({ lit, dark, light }) =>
    shape('M62 216c0-170 276-170 276 0 0 16-10 24-24 24H88c-16 0-26-8-26-24Z', lit) +
    [128, 184, 240]
      .map((x) => turn(x < 200 ? 10 : x > 220 ? -8 : 0, box(x, 112, 24, 76, 12, INK), x, 150))
      .join('') +
    shape('M62 206h276v16c0 12-8 18-22 18H84c-14 0-22-6-22-18Z', dark) +
    line('M108 240c10 60 60 74 92 76 32-2 82-16 92-76', INK, 7) +
    disc(320, 196, 6, light),
  ball: ({ base, dark }) =>
    disc(200, 200, 122, 'url(#lit)') +
    line('M200 78v244M78 200h244M116 112c60 50 60 126 0 176M284 112c-60 50-60 126 0 176', dark, 7) +
    disc(158, 142, 24, '#fff', 'opacity=".18"') +
    disc(200, 200, 122, 'none', `stroke="${base}" stroke-width="2"`),
  guitar: ({ lit, dark, light }) =>
    turn(
      34,
      box(190, 14, 20, 190, 3, '#6b4428') +
        box(182, -6, 36, 42, 6, INK) +
        shape('M200 176c-56 0-62 44-46 70-36 22-40 110 46 110s82-88 46-110c16-26 10-70-46-70Z', lit) +
        disc(200, 246, 24, INK) +
        `<circle cx="200" cy="246" r="29" fill="none" stroke="${light}" stroke-width="4"/>` +
        box(172, 304, 56, 9, 3, dark) +
        repeat(4, (i) => line(`M${192 + i * 5.4} 20V306`, '#f1f1f1', 1.4)),
      200,
      190,
    ),
  book: ({ lit, dark, light, brand }) =>
    turn(
      -5,
      box(112, 64, 190, 268, 6, '#f3efe4') +
        box(104, 58, 190, 268, 6, lit) +
        box(104, 58, 18, 268, 4, dark) +
        shape('M140 250c30-60 60 10 90-40 20-30 36 0 50 12v46H140Z', light, 'opacity=".8"') +
        disc(236, 156, 21, GOLD) +
        box(146, 88, 120, 10, 4, '#fff') +
        box(162, 108, 88, 10, 4, '#fff') +
        label(brand, 208, 302, 15, '#fff'),
    ),
  pen: ({ base }) =>
    repeat(5, (i) => {
      const color = [base, ...TOY][i] as string;
      return turn(
        -24 + i * 12,
        box(190, 92, 22, 190, 6, color) +
          shape('M190 92h22l-11-38Z', '#f0e4cf') +
          shape('M197 70h8l-4-16Z', color),
        200,
        330,
      );
    }) + box(142, 240, 116, 84, 12, '#eef1f4', `stroke="${STEEL}" stroke-width="3"`),
  notebook: ({ lit, dark, light, pale }) =>
    box(108, 72, 196, 254, 10, '#f3efe4') +
    box(100, 66, 196, 254, 10, lit) +
    box(262, 66, 12, 254, 0, dark) +
    box(136, 116, 96, 48, 6, pale) +
    line('M150 134h68M150 148h44', dark, 4) +
    line('M120 320v24', light, 8),
  drill: ({ lit, dark, light }) =>
    box(112, 96, 176, 84, 26, lit) +
    box(76, 118, 42, 42, 8, INK) +
    line('M76 139H38', STEEL, 9) +
    shape('M210 170h62l18 102h-62Z', dark) +
    box(206, 266, 108, 48, 12, INK) +
    box(226, 280, 48, 10, 4, light) +
    line('M206 186c-10 14-6 26 8 30', INK, 8) +
    box(140, 116, 76, 12, 6, light),
  toolbox: ({ lit, dark, light }) =>
    line('M150 142V104h100v38', INK, 13) +
    box(62, 138, 276, 170, 16, lit) +
    box(62, 188, 276, 14, 0, dark) +
    box(104, 174, 36, 42, 6, STEEL) +
    box(260, 174, 36, 42, 6, STEEL) +
    line('M168 250l46-24 18 22-44 22Z', light, 8),
  inflator: ({ lit, dark }) =>
    box(94, 100, 150, 208, 28, lit) +
    box(116, 124, 106, 64, 12, INK) +
    words('35', 168, 168, 36, '#8be9fd') +
    disc(145, 232, 16, dark) +
    disc(193, 232, 16, dark) +
    line('M244 134c92-10 96 80 60 116s-30 60 12 62', INK, 11) +
    box(306, 300, 32, 20, 5, GOLD),
  stroller: ({ lit, dark, light }) =>
    shape('M118 180c0-110 150-126 176-20l-84 26Z', lit) +
    line('M210 186l46-86M210 186L160 92', light, 4) +
    shape('M112 184h180l-30 70H150Z', dark) +
    line('M292 184l52-66h20', INK, 10) +
    line('M150 254l-12 44M262 254l14 44M150 254l112 40M262 254l-112 40', STEEL, 7) +
    [138, 276].map((x) => disc(x, 304, 25, INK) + disc(x, 304, 10, STEEL)).join(''),
  petbed: ({ lit, dark, light }) =>
    oval(200, 252, 152, 62, dark) +
    oval(200, 226, 152, 66, lit) +
    oval(200, 220, 108, 40, light) +
    line('M174 214c0-12 18-12 18 0s18 12 18 0 16-12 16 0', dark, 6) +
    disc(122, 196, 6, '#fff', 'opacity=".5"'),
  cattree: ({ lit, dark, light }) =>
    box(92, 300, 216, 22, 8, dark) +
    box(128, 110, 28, 192, 4, '#e0c9a6') +
    box(248, 176, 28, 126, 4, '#e0c9a6') +
    repeat(9, (i) => line(`M129 ${126 + i * 19}h26`, WOOD, 3)) +
    box(84, 92, 116, 24, 12, lit) +
    box(200, 162, 118, 84, 18, lit) +
    disc(259, 206, 25, INK) +
    shape('M112 90c0-24 10-34 30-34l6-14 12 14c18 2 24 14 24 34Z', '#4b5563') +
    line('M170 116v44', light, 3) +
    disc(170, 166, 9, '#ef5350'),
};
