import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { VideoProps } from '@/lib/platform/video';
import { InEnglish } from '@/testing/InEnglish';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

import { VideoPlayerWithPoster } from './VideoPlayerWithPoster';

jest.mock('@/lib/platform/video', () => ({ Video: 'Video' }));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { error: jest.fn() } }));

const play = jest.fn();
const video = () => screen.UNSAFE_getByType('Video' as never).props as VideoProps;
const reportException = jest.fn();
const player = (url: string) => (
  <InEnglish>
    <VideoPlayerWithPoster url={url} />
  </InEnglish>
);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  play.mockClear();
  reportException.mockClear();
  setCrashReporter({ reportException } as never);
});

test('an early failure waits for the tap, is retried once, and then offers a retry by hand', () => {
  render(player('https://videos.test/one/manifest/video.m3u8'), { createNodeMock: () => ({ play }) });
  act(() => video().onError('The request timed out'));
  expect(reportException).not.toHaveBeenCalled();

  press('Play tutorial video');
  expect(play).not.toHaveBeenCalled();
  expect(reportException).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('video-loading-overlay')).toBeTruthy();

  act(() => jest.advanceTimersByTime(1200));
  expect(play).toHaveBeenCalledTimes(1);
  act(() => {
    video().onError('The request timed out');
    video().onError('The request timed out');
  });
  expect(reportException.mock.calls.map(([error, details]) => [error.message, details.extra])).toEqual([
    ['Video playback failed (timeout)', { attempt: 0 }],
    ['Video playback failed (timeout)', { attempt: 1 }],
  ]);

  press('Retry tutorial video');
  act(() => video().onPlaying());
  expect(video().controls).toBe(true);
});

test('another video starts behind its poster', () => {
  const view = render(player('https://videos.test/one/manifest/video.m3u8'), {
    createNodeMock: () => ({ play }),
  });
  press('Play tutorial video');
  view.rerender(player('https://videos.test/two/manifest/video.m3u8'));
  expect(screen.getByRole('button', { name: 'Play tutorial video' })).toBeTruthy();
});
