/*
 * Covers the pure helpers behind the admin diagnostics: request texts, stored entries, update
 * texts and preview lookup. The last test differs, as it runs switchChannel against the real
 * update mutex and a fake clock.
 */
import { mmkv } from '@/lib/storage';
import { releaseOtaMutex, tryAcquireOtaMutex } from '@/lib/updates/otaMutex';

import { describeBackendInUse } from './describeBackendInUse';
import { switchChannel } from './manualUpdates';
import { findPreviewChannel, readPreviewOtas } from './previewOtas';
import { ageText, classifyEntry, durationText } from './requestTexts';
import {
  categorizeKey,
  formatValue,
  searchEntries,
  splitAtMatches,
  toStorageEntries,
} from './storageEntries';
import { formatRelative, getActiveCheckFailedLog } from './updateTexts';

describe('requests', () => {
  // Only a status from 400 up is an answer that counts as an error; a redirect and a missing
  // status are both failures.
  test.each([
    [404, 'error'],
    [302, 'failure'],
    [undefined, 'failure'],
  ])('an unsuccessful %s is an %s', (status, kind) =>
    expect(classifyEntry({ success: false, status })).toBe(kind),
  );

  test('times are told in the largest unit that is full', () => {
    // The unit is chosen before rounding: 999.6 is still below 1000, so it reads 1000ms and not
    // 1.00s.
    expect([999.6, 1234, undefined].map(durationText)).toEqual(['1000ms', '1.23s', '—']);
    // The timestamp is 0 and the age serves as the current time. An age of -9 stands for an entry
    // stamped ahead of the clock.
    expect([-9, 4, 5, 60, 3600, 86_400].map((age) => ageText(0, age * 1000))).toEqual([
      'just now',
      'just now',
      '5s ago',
      '1m ago',
      '1h ago',
      '1d ago',
    ]);
  });
});

describe('storage', () => {
  test.each([
    ['inactivity_notification:first_deal_click_tracked', 'Deals'],
    ['__onboarding_keys_migrated__', 'Migration'],
    ['PUSH_TOKEN', 'Other'],
  ])('%s is filed under %s', (key, category) => expect(categorizeKey(key)).toBe(category));

  // All three values match the query, since case is ignored, yet the session's key and the push
  // token must stay out of the results.
  test('a credential cannot be found', () => {
    const entries = toStorageEntries(
      [
        ['session', 'abc'],
        ['PUSH_TOKEN', 'abc'],
        ['plain', 'ABC'],
      ],
      'session',
    );
    expect(searchEntries(entries, 'abc').map(({ key }) => key)).toEqual(['plain']);
  });

  // 80 characters still fit and the 81st brings the ellipsis. The empty text is shown as null.
  test.each([
    ['', 'null', false],
    ['123', '123', true],
    ['x'.repeat(80), 'x'.repeat(80), false],
    ['x'.repeat(81), `${'x'.repeat(80)}…`, false],
  ])('%s is previewed', (value, preview, isJson) =>
    expect(formatValue(value)).toMatchObject({ preview, isJson }),
  );

  // An unescaped "[" would be a broken regular expression. The parts alternate between text
  // outside a match and the match itself, hence the empty ends.
  test('a query is no pattern', () =>
    expect(splitAtMatches('A[b a[', 'a[')).toEqual(['', 'A[', 'b ', 'a[', '']));
});

describe('updates', () => {
  // In the first row other events follow the failed manual check without settling it; in the
  // second the successful check does settle the failure.
  test.each([
    [['manual_check_failed', 'downloaded', 'check_failed', 'no_update'], true],
    [['manual_check_ok', 'check_failed'], false],
    [[], false],
  ])('after %j a failure stands: %s', (events, stands) => {
    expect(!!getActiveCheckFailedLog(events.map((event) => ({ ts: '', event })))).toBe(stands);
  });

  // Minutes are rounded, not cut off: 30 seconds make 1 minute, and 59.5 minutes make 60, which is
  // told as an hour.
  test.each([
    [29, 'just now'],
    [30, '1m ago'],
    [59.5 * 60, '1h ago'],
  ])('%s seconds are %s', (seconds, text) =>
    expect(formatRelative(new Date(0).toJSON(), seconds * 1000)).toBe(text),
  );

  // The host name keeps its port. The last row has a build for a preview at another address, so
  // the label names what is used instead.
  test.each([
    [{ hasManualOverride: true, bundlePreviewPr: 7 }, 'a.test:1', /^Manual/],
    [{ bundleEnvUrl: 'https://a.test:1' }, 'a.test:1', /^Custom/],
    [{ bundleEnvUrl: 'https://a.test:1', bundlePreviewPr: 7 }, 'PR #7 preview backend', /targets/],
    [{ bundleEnvUrl: 'https://b.test', bundlePreviewPr: 7 }, 'a.test:1', /unavailable — using a.test:1/],
  ])('the backend of %j', (facts, label, detail) => {
    const plain = {
      primaryUrl: 'https://a.test:1',
      bundleEnvUrl: null,
      bundlePreviewPr: null,
      hasManualOverride: false,
    };
    expect(describeBackendInUse({ ...plain, ...facts })).toMatchObject({
      label,
      detail: expect.stringMatching(detail),
    });
  });

  const previews = ['A', 'B'].map((runtimeVersion) => ({
    prNumber: 12,
    channel: runtimeVersion,
    runtimeVersion,
  }));
  // An unknown runtime takes the first preview of the pull request, while a known one without a
  // match is refused with the runtime it would need.
  test.each([
    ['12', 'B', { channel: 'B' }],
    ['12', null, { channel: 'A' }],
    ['12', 'C', { refusal: 'PR #12 needs the A binary · this build is C.' }],
    ['13', 'A', { refusal: 'No preview OTA for PR #13.' }],
    ['', 'A', { refusal: 'Enter a PR number.' }],
  ])('pull request "%s" on runtime %s', (input, runtime, found) => {
    expect(findPreviewChannel(previews, input, runtime)).toEqual(found);
  });

  // The three fail at different points: reading a property of null, the check for a list, and the
  // check of the single entry.
  test.each([null, { previews: 'none' }, { previews: [null] }])('%j is no preview list', (reply) => {
    expect(() => readPreviewOtas(reply)).toThrow();
  });

  test('nothing is switched while another update runs', async () => {
    jest.useFakeTimers();
    const tell = jest.fn();
    tryAcquireOtaMutex();
    // The fake clock has to advance while switchChannel waits for its turn, so the two run side by
    // side.
    await Promise.all([switchChannel('beta', tell), jest.advanceTimersByTimeAsync(8000)]);
    releaseOtaMutex();
    expect(tell).toHaveBeenLastCalledWith(expect.stringMatching(/^Another update/));
    // The override is written only once the turn is won, so a refused switch leaves no trace.
    expect(mmkv.contains('ota_channel_override')).toBe(false);
  });
});
