import { listingReporter, recordedReports } from '@/lib/platform/crashReportList';
import { MemoryKeyValueStore } from '@/lib/platform/MemoryKeyValueStore';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

import { reportOtaFailure } from './failureTriage';
import { recoverExpiredPreviewChannel } from './previewChannel';
import { getStartupURL, OTA_CHANNEL_OVERRIDE_KEY } from './startupUrl';

test.each([
  [new Error('The request timed out'), 'breadcrumb'],
  [{ message: 'Failed to download asset logo.png' }, 'breadcrumb'],
  ['Unknown error: socket closed', 'breadcrumb'],
  ['Parsing ended with an unknown error: 7', 'exception'],
  [new Error('The signature of the manifest is invalid'), 'exception'],
])('the failure %p is reported as a %s', (failure, kind) => {
  setCrashReporter(listingReporter);
  reportOtaFailure(failure, 'ota_check', {});
  expect(recordedReports.at(-1)?.kind).toBe(kind);
});

test.each([
  ['preview-pr-7', 'korvanta://top', 1, 'korvanta://top'],
  ['preview-pr-7', 'korvanta://top#access_token=secret', 1, null],
  ['preview-pr-12a', 'korvanta://top', 0, null],
  ['staging', 'korvanta://top', 0, null],
])('two roll-backs on %s, launched by %s', async (channel, link, reloads, keptLink) => {
  const store = new MemoryKeyValueStore();
  const reload = jest.fn(async () => {});
  for (let time = 0; time < 2; time++) {
    store.set(OTA_CHANNEL_OVERRIDE_KEY, channel);
    await recoverExpiredPreviewChannel(
      store,
      async () => link,
      () => Promise.reject(new Error('offline')),
      reload,
    );
  }
  expect(reload).toHaveBeenCalledTimes(reloads);
  expect(store.contains(OTA_CHANNEL_OVERRIDE_KEY)).toBe(reloads === 0);
  expect(await getStartupURL(store, async () => null)).toBe(keptLink);
});
