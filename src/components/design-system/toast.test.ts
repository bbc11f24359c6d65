import { createShowToast, type ShowToastOptions } from './toast';

const action = { label: 'Undo', onPress: () => {} };

test.each<[string, ShowToastOptions | undefined, string, object]>([
  ['nothing but a message', undefined, 'neutral', {}],
  ['an unknown tone', { tone: 'loud' as never }, 'neutral', {}],
  ['a duration of zero', { tone: 'success', duration: 0 }, 'success', { duration: 0 }],
  ['the top', { tone: 'error', placement: 'top' }, 'error', { position: 'top-center' }],
  [
    'the bottom, with an action',
    { placement: 'bottom', action },
    'neutral',
    { position: 'bottom-center', action },
  ],
])('a toast with %s', (_, options, tone, passedOn) => {
  const presenters = { success: jest.fn(), error: jest.fn(), neutral: jest.fn() };
  createShowToast(presenters)('Saved', options);
  const shown = Object.entries(presenters).flatMap(([name, { mock }]) =>
    mock.calls.map((call) => [name, ...call]),
  );
  expect(shown).toStrictEqual([[tone, 'Saved', passedOn]]);
});
