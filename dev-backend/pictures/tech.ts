/*
 * Holds drawing functions for electronic devices, which product.ts merges into its table and calls
 * with one colour's paint. Each returns SVG elements as a string, in a 400 by 400 space, with
 * later elements covering earlier ones. Several share a helper for lit displays, whose gradient is
 * defined by the SVG that product.ts wraps around the fragment.
 */
import { box, disc, type Drawing, INK, line, oval, repeat, shape, shine, STEEL, turn, words } from './paint';

/**
 * The faint white wedge is a reflection: it runs from the lower left corner to 45% along the top
 * edge. A laptop display at x 94, 212 wide, has its tip at 94 + 95.4 = 189.4.
 */
const screen = (x: number, y: number, width: number, height: number, radius = 6) =>
  box(x, y, width, height, radius, 'url(#glow)') +
  shape(`M${x} ${y + height}L${x + width * 0.45} ${y}H${x}Z`, '#fff', 'opacity=".12"');

export const tech: Record<string, Drawing> = {
  // The ear cups follow the band to cover its ends. Both sides mirror each other about x 200, so a
  // change to one x needs its counterpart.
  headphones: ({ lit, shade, light, dark }) =>
    line('M98 232C90 60 310 60 302 232', dark, 26) +
    line('M98 226C94 74 306 74 302 226', light, 8) +
    box(70, 200, 62, 112, 30, shade) +
    box(268, 200, 62, 112, 30, shade) +
    box(112, 196, 40, 120, 20, lit) +
    box(248, 196, 40, 120, 20, lit),
  // Both buds use the same offsets from x 128 and 232, so they face the same way. Without the
  // join, adding the array to a string would put a comma between them.
  earbuds: ({ lit, light, dark, pale }) =>
    box(96, 190, 208, 130, 52, lit) +
    box(96, 190, 208, 46, 30, light) +
    disc(200, 268, 6, pale) +
    [128, 232]
      .map(
        (x) =>
          oval(x + 20, 118, 32, 30, lit) +
          box(x + 10, 120, 20, 76, 10, light) +
          oval(x + 30, 110, 12, 14, dark),
      )
      .join(''),
  speaker: ({ lit, dark, light, pale }) =>
    box(74, 116, 252, 176, 56, lit) +
    box(92, 134, 216, 140, 44, dark) +
    repeat(6, (row) =>
      repeat(10, (column) => disc(112 + column * 19.5, 150 + row * 21, 4, light, 'opacity=".45"')),
    ) +
    line('M150 112c0-34 100-34 100 0', pale, 12) +
    words('•', 200, 288, 20, pale),
  // The landscape's steps must add up to the display: 62 + 50 + 44 + 58 + 36 + 42 is its width of
  // 292, and the lower edge at 262 is 92 + 170.
  television: ({ dark }) =>
    box(46, 84, 308, 190, 10, INK) +
    screen(54, 92, 292, 170, 4) +
    shape('M54 262V214l62-52 50 40 44-66 58 70 36-24 42 36v44Z', '#fff', 'opacity=".28"') +
    disc(276, 130, 18, '#fff', 'opacity=".75"') +
    shape('M168 274h64l10 34h-84Z', dark) +
    box(122, 304, 156, 10, 5, INK),
  // Buttons fill two columns row by row: number 5 lands at x 216, y 252. The small dark box stays
  // outside the turn and so stands upright.
  remote: ({ lit, dark, pale }) =>
    turn(
      18,
      box(150, 62, 92, 276, 34, lit) +
        disc(196, 122, 30, dark) +
        disc(196, 122, 13, pale) +
        repeat(8, (i) =>
          disc(176 + (i % 2) * 40, 184 + Math.floor(i / 2) * 34, 10, i === 0 ? '#e5484d' : pale),
        ),
    ) + box(72, 150, 30, 96, 8, INK),
  // The remainder test picks lighter keys at columns 0, 3, 6 and 9 of the first row and 2, 5 and 8
  // of the last. The space bar is painted afterwards because it has to cover columns 3 to 7 of the
  // last row, including the lighter key at 5.
  keyboard: ({ lit, dark, pale, light }) =>
    turn(
      -8,
      box(44, 132, 312, 140, 18, dark) +
        box(44, 126, 312, 136, 18, lit) +
        repeat(4, (row) =>
          repeat(11, (column) =>
            box(
              58 + column * 26.2,
              140 + row * 28,
              21,
              22,
              5,
              (row * 7 + column * 3) % 9 === 0 ? light : pale,
            ),
          ),
        ) +
        box(136, 224, 128, 22, 5, pale),
    ),
  mouse: ({ lit, dark, light }) =>
    box(130, 82, 140, 236, 70, lit) +
    line('M200 84v92M131 176c40 14 98 14 138 0', dark, 4) +
    box(190, 112, 20, 42, 10, dark) +
    shine(146, 190, 12, 78) +
    box(262, 178, 8, 52, 4, light),
  // The landscape again ends exactly at the display's edges, x 306 and y 236, so resizing the
  // display means redrawing this path.
  laptop: ({ dark, light }) =>
    box(84, 92, 232, 156, 12, INK) +
    screen(94, 102, 212, 134, 4) +
    shape('M94 236v-40l56-40 42 32 40-54 74 62v40Z', '#fff', 'opacity=".25"') +
    shape('M50 250h300l14 40a10 10 0 0 1-10 12H46a10 10 0 0 1-10-12Z', light) +
    shape('M76 258h248l6 22H70Z', dark, 'opacity=".55"') +
    box(164, 286, 72, 8, 4, dark, 'opacity=".4"'),
  // Nine icons in rows of three; odd numbers are white, and since a row has an odd length the
  // colours form a chequerboard.
  tablet: ({ dark }) =>
    turn(
      -6,
      box(104, 62, 192, 266, 18, INK) +
        screen(116, 76, 168, 238, 6) +
        repeat(9, (i) =>
          box(
            132 + (i % 3) * 48,
            104 + Math.floor(i / 3) * 52,
            36,
            36,
            10,
            i % 2 ? '#fff' : dark,
            'opacity=".7"',
          ),
        ),
    ),
  // The lens is a stack of discs on one centre, painted from the largest to the smallest so that
  // each leaves a ring of the one beneath.
  camera: ({ lit, dark, pale, light }) =>
    box(62, 122, 276, 176, 26, lit) +
    shape('M142 124l16-30h84l16 30Z', dark) +
    box(62, 158, 276, 86, 0, dark) +
    disc(200, 206, 72, pale) +
    disc(200, 206, 62, INK) +
    disc(200, 206, 40, 'url(#glow)') +
    disc(184, 190, 11, '#fff', 'opacity=".7"') +
    box(84, 108, 34, 16, 6, dark) +
    disc(304, 142, 9, light),
  smartwatch: ({ lit, dark }) =>
    box(148, 40, 104, 110, 20, lit) +
    box(148, 250, 104, 110, 20, lit) +
    box(122, 118, 156, 164, 42, INK) +
    screen(134, 130, 132, 140, 32) +
    words('10:09', 200, 196, 38, '#fff') +
    line('M154 232h20l10-20 14 34 12-22h36', '#fff', 5) +
    box(278, 178, 10, 34, 5, dark),
  // The cable is one path drawn twice, wide and pale, then thin in steel. Both copies must stay
  // identical or the core leaves its sleeve.
  charger: ({ lit, dark, pale }) =>
    box(118, 122, 140, 160, 26, lit) +
    box(152, 84, 16, 40, 4, STEEL) +
    box(208, 84, 16, 40, 4, STEEL) +
    repeat(3, (i) => box(150, 178 + i * 30, 76, 13, 6, dark)) +
    line('M258 246c70 0 20 74 78 66', pale, 11) +
    line('M258 246c70 0 20 74 78 66', STEEL, 3),
  powerbank: ({ lit, dark, pale }) =>
    turn(
      10,
      box(126, 66, 148, 268, 28, lit) +
        shape('M206 142l-40 66h30l-10 54 46-74h-32Z', pale) +
        repeat(4, (i) => disc(170 + i * 20, 96, 5, i < 3 ? pale : dark)) +
        box(168, 318, 64, 8, 4, dark),
    ),
  phone: ({ lit, dark, light }) =>
    turn(
      8,
      box(128, 56, 150, 290, 32, lit) +
        box(142, 72, 66, 74, 20, dark) +
        disc(162, 94, 13, INK) +
        disc(188, 124, 13, INK) +
        disc(188, 94, 5, '#fff') +
        `<circle cx="203" cy="222" r="42" fill="none" stroke="${light}" stroke-width="9"/>` +
        box(199, 270, 8, 28, 4, light),
    ),
  // One sheet is painted before the body and vanishes behind it, the other after it, so that it
  // seems to come out of the slot.
  printer: ({ lit, dark, pale }) =>
    box(118, 76, 164, 90, 6, '#fff', `stroke="${STEEL}" stroke-width="3"`) +
    box(62, 146, 276, 128, 22, lit) +
    box(96, 214, 208, 16, 8, dark) +
    shape('M112 224h176l14 84H98Z', '#fff', `stroke="${STEEL}" stroke-width="3"`) +
    box(126, 248, 96, 8, 4, STEEL) +
    box(124, 268, 132, 8, 4, STEEL) +
    disc(304, 176, 8, pale) +
    box(82, 168, 60, 16, 8, INK),
  // The two bars of the cross share the centre (122, 171). Coloured buttons sit 20 units around
  // (278, 170); their rows mix numbers and strings, hence the conversions before drawing.
  gamepad: ({ lit, dark, pale }) =>
    shape(
      'M112 128h176c64 0 84 148 52 166-30 16-54-46-78-50H138c-24 4-48 66-78 50-32-18-12-166 52-166Z',
      lit,
    ) +
    disc(158, 222, 24, dark) +
    disc(242, 222, 24, dark) +
    disc(158, 218, 15, INK) +
    disc(242, 218, 15, INK) +
    box(100, 164, 44, 14, 5, pale) +
    box(115, 149, 14, 44, 5, pale) +
    [
      [278, 150, '#e5484d'],
      [298, 170, '#3b82f6'],
      [258, 170, '#22c55e'],
      [278, 190, '#f5b301'],
    ]
      .map(([x, y, color]) => disc(Number(x), Number(y), 9, String(color)))
      .join(''),
  // The square-cornered dark band covers the rounded lower end of the head, giving it a flat base.
  microphone: ({ lit, dark, light, pale }) =>
    box(150, 56, 100, 168, 50, lit) +
    repeat(5, (i) => line(`M158 ${92 + i * 20}h84`, dark, 4, 'opacity=".5"')) +
    box(150, 178, 100, 46, 0, dark) +
    disc(200, 200, 8, pale) +
    line('M128 168c0 104 144 104 144 0', light, 10) +
    box(193, 246, 14, 62, 4, dark) +
    oval(200, 316, 68, 14, INK),
};
