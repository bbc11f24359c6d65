import { markMemoryEvent, setMemoryGauge } from './marks';
import { clearMemoryHistory, getMemoryHistory, startMemoryTelemetry, stopMemoryTelemetry } from './telemetry';

let mockUsedMb: number | undefined;
jest.mock('@/lib/platform/memory', () => ({
  readMemoryUse: async () => ({ used: mockUsedMb && mockUsedMb * 1_048_576 }),
}));

const capture = jest.fn();
let changeAppState: (state: string) => void;
const appState = {
  addEventListener(_: 'change', listener: typeof changeAppState) {
    changeAppState = listener;
    return { remove() {} };
  },
};

async function start(usedMb: number | undefined) {
  mockUsedMb = usedMb;
  startMemoryTelemetry({ capture, appState });
  await jest.advanceTimersByTimeAsync(0);
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => [stopMemoryTelemetry, clearMemoryHistory, () => capture.mockClear()].forEach((end) => end()));

test.each([
  [100, 140, 1],
  [100, 139.9, 0],
  [undefined, undefined, 0],
])('from %s to %s MB are %s spikes', async (before, after, spikes) => {
  await start(before);
  mockUsedMb = after;
  await jest.advanceTimersByTimeAsync(15_000);
  expect(capture.mock.calls.filter(([event]) => event === 'admin_memory_spike')).toHaveLength(spikes);
});

test('leaving the app sends a sample with its marks, which are bounded like the history', async () => {
  await start(100);
  await start(100);
  setMemoryGauge('rails', 3);
  changeAppState('background');
  Array.from({ length: 50 }, () => markMemoryEvent('opened'));
  await jest.advanceTimersByTimeAsync(0);
  expect(capture).toHaveBeenCalledTimes(2);
  expect(capture.mock.lastCall[1]).toMatchObject({
    gauge_rails: 3,
    used_pct: 0,
    events: ['app_background', ...Array(39).fill('opened')],
  });
  await jest.advanceTimersByTimeAsync(240 * 15_000);
  expect(getMemoryHistory()).toHaveLength(240);
});
