import { createNotificationRouting } from './createNotificationRouting';

jest.useFakeTimers();

test('only the latest routing lowers the cover, and none keeps it up for more than ten seconds', () => {
  const routing = createNotificationRouting();
  const { startRouting, completeRouting } = routing.getState();
  const isCoveredAfter = (milliseconds: number) => {
    jest.advanceTimersByTime(milliseconds);
    return routing.getState().isRouting;
  };

  const first = startRouting();
  completeRouting(first);
  expect(isCoveredAfter(299)).toBe(true);
  startRouting();
  completeRouting(first);
  expect([isCoveredAfter(9999), isCoveredAfter(1)]).toEqual([true, false]);

  startRouting();
  completeRouting();
  expect(isCoveredAfter(300)).toBe(false);
});
