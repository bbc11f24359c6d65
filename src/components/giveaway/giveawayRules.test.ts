import { execFileSync } from 'node:child_process';

import { badgeWording, compactWording, remainingUntil } from './countdown';
import { chooseWinners } from './winners';

test.each([
  [93_784, '1 day 02h 03m 04s', '01d:02h'],
  [120 * 86_400, '120 days 00h 00m 00s', '120d:00h'],
  [18_549, '5h 09m 09s', '05h:09m'],
  [450, '7m 30s', '07m:30s'],
  [0, '0s', '00m:00s'],
])('%d seconds before the draw', (seconds, compact, badge) => {
  const left = remainingUntil(seconds * 1000, 0);
  expect([compactWording(left), badgeWording(left)]).toEqual([compact, badge]);
});

test('the five newest winners are shown, the undated last', () => {
  const winners = ['', '2025-01-01', 'later', '2025-03-01', '2025-02-01', ''].map((winDate, index) => ({
    name: String(index),
    winDate,
    prize: null,
    profilePictureUrl: null,
  }));
  expect(chooseWinners(winners, 'Ann').map(({ name }) => name)).toEqual(['3', '4', '1', '0', '2']);
  expect(chooseWinners([], ' Ann ')).toMatchObject([{ name: 'Ann' }]);
  expect(chooseWinners(null, ' ')).toEqual([]);
});

test('a win without a time of day is not shown a day early in America', () => {
  // The time zone is fixed when a process starts.
  const script = `console.log(require('./winners').formatWinDate('2025-03-09'))`;
  const env = { ...process.env, TZ: 'America/New_York', LC_ALL: 'en_US', FORCE_COLOR: '0' };
  const shown = execFileSync(process.execPath, ['--import', 'tsx', '-e', script], { cwd: __dirname, env });
  expect(String(shown).trim()).toBe('Mar 9, 2025');
});
