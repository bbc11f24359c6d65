import { box, disc, type Drawing, GOLD, INK, line, repeat, shape, shine, STEEL, turn, words } from './paint';

export const wear: Record<string, Drawing> = {
  tshirt: ({ lit, dark, light }) =>
    shape(
      'M146 78c16 26 92 26 108 0l78 44-30 62-34-14v144a8 8 0 0 1-8 8H140a8 8 0 0 1-8-8V170l-34 14-30-62Z',
      lit,
    ) +
    line('M146 78c16 28 92 28 108 0', dark, 7) +
    line('M132 172v-34M268 172v-34', dark, 3, 'opacity=".4"') +
    disc(200, 190, 22, light, 'opacity=".55"'),
  hoodie: ({ lit, dark, light, pale }) =>
    shape(
      'M148 96c10-50 94-50 104 0l60 28 26 156-44 10-24-96v118a8 8 0 0 1-8 8H138a8 8 0 0 1-8-8V194l-24 96-44-10 26-156Z',
      lit,
    ) +
    shape('M148 98c12-46 92-46 104 0-14 40-90 40-104 0Z', dark) +
    line('M184 130v44M216 130v44', pale, 5) +
    shape('M154 234h92l16 50H138Z', light, 'opacity=".6"'),
  dress: ({ lit, dark, light }) =>
    line('M166 62l-6 40M234 62l6 40', dark, 8) +
    shape('M154 92c20 22 72 22 92 0l14 92 62 132c-60 22-184 22-244 0l62-132Z', lit) +
    box(138, 176, 124, 16, 6, dark) +
    repeat(9, (i) => disc(132 + ((i * 47) % 140), 224 + ((i * 31) % 80), 6, light)),
  leggings: ({ lit, dark, light }) =>
    shape('M138 64h124l14 256h-50l-26-186-26 186h-50Z', lit) +
    box(136, 60, 128, 34, 8, dark) +
    line('M246 130l6 60', light, 5),
  onesie: ({ lit, dark, pale }) =>
    shape(
      'M150 82c14 22 86 22 100 0l64 40-24 46-26-12v92c0 24-40 26-46 62h-36c-6-36-46-38-46-62v-92l-26 12-24-46Z',
      lit,
    ) +
    line('M150 82c14 24 86 24 100 0', dark, 6) +
    repeat(3, (i) => disc(184 + i * 16, 300, 4, pale)) +
    words('★', 200, 214, 46, pale),
  sneaker: ({ lit, dark, light, pale }) =>
    shape('M58 208c30 8 62-16 78-56 30 20 50 14 70 2 30 44 82 58 132 74 16 6 18 30 10 40H58Z', lit) +
    shape('M48 258h304c6 30-8 42-24 42H72c-18 0-28-14-24-42Z', pale, `stroke="${STEEL}" stroke-width="2"`) +
    line('M170 178l28-22M194 198l26-24M220 214l24-22', pale, 7) +
    shape('M84 248c40-4 90-10 130-44l18 12c-40 34-90 40-148 40Z', light) +
    shape('M58 208c10-20 4-34 6-50 14 12 42 10 72-6-16 40-48 64-78 56Z', dark),
  boot: ({ lit, dark, light }) =>
    shape('M130 66h104l4 126c36 24 92 28 94 76v22H126Z', lit) +
    shape('M186 66h32l6 104h-30Z', dark) +
    box(122, 284, 214, 26, 8, INK) +
    box(122, 284, 52, 38, 4, INK) +
    shine(144, 90, 9, 160, 0.25) +
    line('M222 74v-14', light, 8),
  handbag: ({ lit, dark, light }) =>
    line('M142 166c0-120 116-120 116 0', dark, 13) +
    shape('M92 160h216l20 138a16 16 0 0 1-16 20H88a16 16 0 0 1-16-20Z', lit) +
    shape('M92 160h216l8 56c-60 36-172 36-232 0Z', light, 'opacity=".7"') +
    box(182, 218, 36, 28, 6, GOLD) +
    disc(200, 232, 5, dark),
  necklace: ({ lit }) =>
    line('M92 74c10 150 70 176 108 176S298 224 308 74', GOLD, 5) +
    shape('M200 250l34 34-34 46-34-46Z', lit) +
    shape('M200 250l14 34-14 46-14-46Z', '#fff', 'opacity=".4"') +
    disc(200, 246, 8, GOLD),
  ring: ({ base }) =>
    `<circle cx="200" cy="226" r="84" fill="none" stroke="${STEEL}" stroke-width="32"/>` +
    `<circle cx="200" cy="226" r="92" fill="none" stroke="#fff" stroke-width="5" opacity=".6"/>` +
    `<circle cx="200" cy="226" r="84" fill="none" stroke="${base}" stroke-width="7"/>`,
  watch: ({ lit, dark, pale }) =>
    box(158, 36, 84, 110, 10, lit) +
    box(158, 254, 84, 110, 10, lit) +
    disc(200, 200, 90, STEEL) +
    disc(200, 200, 78, pale) +
    repeat(12, (i) => turn(i * 30, box(197, 130, 6, i % 3 ? 10 : 18, 2, INK))) +
    line('M200 200l-30-26M200 200l24-44', INK, 7) +
    disc(200, 200, 7, dark) +
    box(288, 190, 14, 20, 4, STEEL),
  sunglasses: ({ lit, dark }) =>
    line('M60 160c-10 0-22 16-24 30M340 160c10 0 22 16 24 30', dark, 11) +
    box(52, 146, 130, 108, 42, lit) +
    box(218, 146, 130, 108, 42, lit) +
    box(64, 158, 106, 84, 34, INK) +
    box(230, 158, 106, 84, 34, INK) +
    line('M182 176c10-12 26-12 36 0', dark, 11) +
    shape('M84 230l44-66h20l-46 70Z', '#fff', 'opacity=".22"') +
    shape('M250 230l44-66h20l-46 70Z', '#fff', 'opacity=".22"'),
  cap: ({ lit, dark, light }) =>
    shape('M92 224c-4-142 212-150 216 0Z', lit) +
    shape('M84 222c60-24 180-26 244 0 34 16 40 46 14 46-40-30-160-30-262-20-14 0-16-20 4-26Z', dark) +
    line('M200 116c-40 20-54 60-52 102M200 116c40 20 54 60 52 102', light, 3, 'opacity=".6"') +
    disc(200, 112, 9, dark),
  backpack: ({ lit, dark, light }) =>
    line('M168 78c0-34 64-34 64 0', dark, 11) +
    shape('M104 146c0-90 192-90 192 0v150a24 24 0 0 1-24 24H128a24 24 0 0 1-24-24Z', lit) +
    box(130, 214, 140, 82, 16, dark) +
    line('M146 234h108', light, 6) +
    line('M132 142c40-14 96-14 136 0', light, 6) +
    box(84, 200, 24, 86, 12, dark) +
    box(292, 200, 24, 86, 12, dark),
};
