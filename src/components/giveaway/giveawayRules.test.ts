import { badgeWording, compactWording, remainingUntil } from './countdown';
import { chooseWinners } from './winners';

test.each([
  [93_784, '1 day 02h 03m 04s', '01d:02h'],
  [120 * 86_400, '120 days 00h 00m 00s', '120d:00h'],
  [18_549, '5h 09m 09s', '05h:09m'],
  [450, '7m 30s', '07m:30s'],
  [0, '0s', 'Ended'],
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
