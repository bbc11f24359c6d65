import {
  badgeNameColor,
  defaultShowcaseBadges,
  type MyBadge,
  nextMilestone,
  parseMyBadges,
  resolveDisplayBadges,
  sanitizeDisplayBadges,
  tierBandProgress,
  toggleDisplayBadge,
} from '.';

const badge = (id: string, row: object) => parseMyBadges([{ id, name: id, ...row }])[0]!;
const ids = (badges: MyBadge[]) => badges.map(({ id }) => id);
const tiers = [
  { tier: 'silver', threshold: 20 },
  { tier: 'none', threshold: 0 },
  { tier: 'bronze', threshold: 10 },
];

test('a catalogue keeps what can be read, in its order', () => {
  const rows = [
    null,
    { id: 7, name: 'x' },
    { id: 'a', name: 'A', sort_order: '3', count: '5', tiers },
    { id: 'b', name: 'B', sort_order: 4 },
  ];
  expect(parseMyBadges(rows)).toMatchObject([
    { id: 'b' },
    { id: 'a', count: 0, tier: null, tiers: [{ threshold: 10 }, { threshold: 20 }] },
  ]);
  expect(parseMyBadges({})).toEqual([]);
});

test.each([
  [{ count: 5, next_threshold: 10 }, 0.5],
  [{ count: 12, tier_index: 0, next_threshold: 20 }, 0.2],
  [{ count: 99, tier_index: 0, next_threshold: 20 }, 1],
  [{ tier_index: 1 }, 1],
])('progress of %j is %d', (row, progress) =>
  expect(tierBandProgress(badge('a', { tiers, ...row }))).toBe(progress),
);

test('a milestone may be far, but must exist', () => {
  expect(nextMilestone([badge('a', {}), badge('b', { next_threshold: 5 })])?.id).toBe('b');
});

test('a profile shows three earned badges at most', () => {
  const badges = Object.entries({ a: 'odd', b: 'gold', c: 'gold', d: 'bronze', e: null }).map(([id, tier]) =>
    badge(id, { tier }),
  );
  expect(ids(defaultShowcaseBadges(badges))).toEqual(['b', 'a', 'c']);
  expect(ids(resolveDisplayBadges(['x', 'e', 'a', 'b'], badges))).toEqual(['a']);
  expect(sanitizeDisplayBadges(['a', 'a', '', 7, 'b', 'c', 'd'])).toEqual(['a', 'b', 'c']);
  expect(toggleDisplayBadge(['a', 'b', 'c'], 'd')).toEqual(['a', 'b', 'c']);
});

test('an unknown tier looks like bronze', () =>
  expect(badgeNameColor({ tier: 'constructor' })).toBe('#97551F'));
