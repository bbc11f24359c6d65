import { classifyVideoFailure, describeVideoAddress } from './videoFailure';
import {
  INITIAL_VIDEO_PLAYER_STATE,
  reduceVideoPlayerState,
  type VideoPlayerEvent,
} from './videoPlayerState';

const play: VideoPlayerEvent = { type: 'play' };
const playing: VideoPlayerEvent = { type: 'playing' };
const failed: VideoPlayerEvent = { type: 'failed', retryable: true };
const missing: VideoPlayerEvent = { type: 'failed', retryable: false };
const automaticRetry: VideoPlayerEvent = { type: 'automaticRetry' };
const manualRetry: VideoPlayerEvent = { type: 'manualRetry' };

test.each<[string, VideoPlayerEvent[], string, number, boolean]>([
  ['plays', [play, playing], 'playing', 0, false],
  ['waits after the first failure', [play, failed], 'loading', 0, true],
  ['tries once by itself', [play, failed, automaticRetry], 'loading', 1, false],
  ['then shows the error', [play, failed, automaticRetry, failed], 'error', 1, false],
  ['shows a missing video at once', [play, missing], 'error', 0, false],
  ['ignores a retry that nobody waits for', [play, playing, automaticRetry], 'playing', 0, false],
  ['has its own retry again after one by hand', [play, missing, manualRetry, failed], 'loading', 1, true],
  ['forgets the retry when it plays after all', [play, failed, playing, automaticRetry], 'playing', 0, false],
])('the player %s', (_, events, phase, attempt, pendingAutomaticRetry) => {
  const state = events.reduce(reduceVideoPlayerState, INITIAL_VIDEO_PLAYER_STATE);
  expect(state).toMatchObject({ phase, attempt, pendingAutomaticRetry });
});

test.each([
  ['Source error: Response code: 404', 'missing', 'unavailable', '404'],
  ['got HTTP 404', 'missing', 'unavailable', '404'],
  ['NSURLErrorDomain error -1100.', 'missing', 'NSURLErrorDomain', '-1100'],
  ['HTTP 4041', 'unknown', 'unavailable', '404'],
  ['The request timed out. (Code=-1001)', 'timeout', 'unavailable', '-1001'],
  ['A TLS error on the network', 'tls', 'unavailable', 'unavailable'],
  ['You appear to be offline', 'network', 'unavailable', 'unavailable'],
  ['', 'unknown', 'unavailable', 'unavailable'],
])('"%s" is %s', (message, category, domain, code) => {
  expect(classifyVideoFailure(message)).toEqual({ category, domain, code });
});

test.each([
  ['https://videos.test:81/ab-1_c/manifest/video.m3u8', 'videos.test:81', 'ab-1_c'],
  ['https://media.test/videos/one/ab/manifest/video.m3u8', 'media.test', 'ab'],
  ['https://media.test/video.m3u8', 'media.test', 'unknown'],
  ['video.m3u8', 'invalid', 'unknown'],
])('%s lies at %s', (url, host, streamUid) => expect(describeVideoAddress(url)).toEqual({ host, streamUid }));
