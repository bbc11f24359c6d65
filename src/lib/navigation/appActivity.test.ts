import { createAppActivityStream, type AppActivityEvent } from './appActivity';

type Stream = ReturnType<typeof createAppActivityStream>;
const ONLINE: AppActivityEvent = { type: 'network', isOnline: true };

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));
afterEach(() => jest.useRealTimers());

test.each<[string, ((stream: Stream) => void)[], AppActivityEvent[]]>([
  [
    'a brief trip to the background',
    [(stream) => stream.appStateChanged('background'), (stream) => stream.appStateChanged('active')],
    [{ type: 'foreground' }],
  ],
  [
    'a short loss of the connection',
    [(stream) => stream.networkChanged(false), (stream) => stream.networkChanged(true)],
    [ONLINE],
  ],
  [
    'back to the app right after the connection',
    [
      (stream) => stream.networkChanged(false),
      (stream) => stream.appStateChanged('inactive'),
      (stream) => stream.networkChanged(true),
      (stream) => stream.appStateChanged('active'),
    ],
    [ONLINE],
  ],
  [
    'a connection that stays away',
    [(stream) => stream.networkChanged(false)],
    [{ type: 'network', isOnline: false }],
  ],
])('%s', (_, steps, events) => {
  const told: AppActivityEvent[] = [];
  const stream = createAppActivityStream((event) => told.push(event), 'active');
  stream.networkChanged(true);
  for (const step of steps) {
    step(stream);
    jest.advanceTimersByTime(100);
  }
  jest.advanceTimersByTime(1000);
  expect(told).toEqual(events);
});

test('the first word about the network is no event', () => {
  const deliver = jest.fn();
  createAppActivityStream(deliver, 'active').networkChanged(false);
  jest.runAllTimers();
  expect(deliver).not.toHaveBeenCalled();
});
