import { execFileSync } from 'node:child_process';

import { calendarInitialDate, getCalendarMonth, getDealCalendarWindow, moveCalendarMonth } from './dates';
import { calendarDestination, normalizeCalendarItems } from './items';
import {
  applyCalendarFilters,
  type CalendarFilters,
  calendarItemsOnDate,
  DEFAULT_CALENDAR_FILTERS,
  nearestCalendarDate,
  sortCalendarItems,
} from './selection';

test.each([
  ['2025-05-31', '2025-05-31'],
  ['2024-02-29T23:30:00Z', '2024-02-29'],
  ['2025-06-01', '2025-03-12'],
  ['2025-02-29', '2025-03-12'],
  ['0999-01-01', '2025-03-12'],
  [['2025-03-13'], '2025-03-12'],
])('asked for %j, the calendar opens on %s', (asked, day) =>
  expect(calendarInitialDate(asked, '2025-03-12')).toBe(day),
);

test('months are whole weeks, and a move keeps the day where it can', () => {
  expect(getCalendarMonth('2026-02-10').days).toHaveLength(28);
  expect(getCalendarMonth('2025-03-10').days).toMatchObject({
    0: '2025-02-23',
    41: '2025-04-05',
    length: 42,
  });
  expect(moveCalendarMonth('2025-12-31', 2)).toBe('2026-02-28');
});

test('the two-week window begins on the Sunday of this week', () =>
  expect(getDealCalendarWindow(new Date(2025, 2, 12, 23))).toMatchObject({
    today: '2025-03-12',
    from: '2025-03-09',
    to: '2025-03-22',
  }));

// The time zone is fixed when a process starts.
test.each(['America/Los_Angeles', 'Asia/Tokyo'])(
  'days stay whole in %s, also over the change to summer time',
  (TZ) => {
    const script = `const dates = require('./dates');
    console.log(dates.calendarDaysBetween('2025-03-06', '2025-03-12'), dates.addCalendarDays('2025-03-08', 2),
      dates.formatCalendarRange({ start: '2025-03-09', end: '2025-03-10' }, 'en'),
      require('../blog/dates').formatDate('2025-03-09', 'short'))`;
    const output = execFileSync(process.execPath, ['--import', 'tsx', '-e', script], {
      cwd: __dirname,
      env: { ...process.env, TZ, FORCE_COLOR: '0' },
    });
    expect(String(output).trim()).toBe('6 2025-03-10 Mar 9 – Mar 10 Mar 9, 2025');
  },
);

test.each([
  [' /deal/abc ', '/deal/abc'],
  ['https://a.example/b', 'https://a.example/b'],
  ['//a.example', undefined],
  ['/\\a.example', undefined],
  ['ftp://a.example', undefined],
  [7, undefined],
])('%j leads to %s', (text, href) => expect(calendarDestination(text)).toBe(href));

const deal = (name: string, start: string, end: string) => ({
  deal_hash: name,
  title: name,
  restaurant: 'Diner',
  deal_date: `2025-03-${start}`,
  end_date: `2025-03-${end}`,
});
const foodDeals = [
  deal('c', '10', '09'),
  deal('b', '08', '14'),
  deal('a', '09', '11'),
  deal('bad', '32', '33'),
];
const items = normalizeCalendarItems({ foodDeals });
const titles = (list: typeof items) => list.map(({ title }) => title).join('');

test('articles about food stand in only while the food deals are missing', () => {
  const posts = [[' Food ', 'Walmart'], ['Walmart']].map((tags) => ({
    id: '',
    slug: 's',
    title: 'p',
    tags,
    deal_live_date: '2025-03-10',
  }));
  expect(normalizeCalendarItems({ posts })).toMatchObject([{ id: 'post:s', retailer: 'Walmart' }]);
  expect(titles(normalizeCalendarItems({ posts, foodDeals, replaceFoodBlogs: true }))).toBe('bac');
});

test.each<[Partial<CalendarFilters>, string]>([
  [{ types: ['food', 'endingSoon'] }, 'ac'],
  [{ types: ['shopping'] }, ''],
  [{ duration: 'week' }, 'b'],
  [{ duration: 'oneDay' }, 'c'],
  [{ reminders: true }, 'a'],
])('%j keeps "%s"', (chosen, kept) => {
  const filters = { ...DEFAULT_CALENDAR_FILTERS, ...chosen };
  expect(titles(applyCalendarFilters(items, filters, ({ title }) => title === 'a', '2025-03-10'))).toBe(kept);
});

test('a day is ordered by its valid scores, or as the shopper asks', () => {
  expect(titles(calendarItemsOnDate(items, '2025-03-10', { 'food:c': 0, 'food:a': 1.2 }))).toBe('cba');
  expect(titles(sortCalendarItems(items, 'endingSoonest'))).toBe('cab');
  expect(titles(sortCalendarItems(items, 'az'))).toBe('abc');
});

test('of two days as near, the later is offered', () => {
  const spans = ['2025-03-08', '2025-03-12'].map((day) => ({ start: day, end: day }));
  expect(nearestCalendarDate(spans, '2025-03-10', getCalendarMonth('2025-03-10').days)).toBe('2025-03-12');
});
