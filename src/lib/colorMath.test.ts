import { boostSaturation, mixWithWhite } from './colorMath';

test.each([
  ['#ff6523', 0.5, '#ffb291'],
  ['#FF6523', 0, '#ff6523'],
  ['FF6523', 1, '#ffffff'],
  ['#abc', 0.5, '#ffffff'],
  ['#gg6523', 0.5, '#ffffff'],
])('%s mixed with white by %d', (color, fraction, mixed) =>
  expect(mixWithWhite(color, fraction)).toBe(mixed),
);

test.each([
  ['a grey becomes a warm orange', '#808080', '#e48f43'],
  ['so does black', '#000000', '#e48f43'],
  ['white becomes a light one', '#ffffff', '#f1c49d'],
  ['a colour keeps its hue', '#2a6ebb', '#3e8fe9'],
  ['what is no colour stays', 'rgb(1, 2, 3)', 'rgb(1, 2, 3)'],
])('%s', (_, color, boosted) => expect(boostSaturation(color)).toBe(boosted));
