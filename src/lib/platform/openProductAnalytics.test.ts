import { onlineManager } from '@tanstack/react-query';
import { PostHog, PostHogPersistedProperty } from 'posthog-react-native';
import { Linking } from 'react-native';

import { FlagExperiments } from '@/lib/analytics/FlagExperiments';
import { appPreferencesMmkv } from '@/lib/storage';
import { forgetPerson, readFlag } from '@korvanta/analytics/client';

import { POSTHOG_OPTIONS } from './posthogOptions';
import { runningVersion } from './runningVersion';

jest.mock('@/lib/supabase', () => ({ supabase: { auth: { getSession: jest.fn() } } }));

interface SentEvent {
  event: string;
  distinct_id: string;
  properties: Record<string, unknown>;
}

/** What the service receives and answers. Without flags it is down. */
let flags: Record<string, boolean | string> | null = null;
let sent: SentEvent[] = [];
let requests: string[] = [];

async function answer(address: unknown, request?: RequestInit): Promise<Response> {
  requests.push(String(address));
  if (String(address).includes('/batch')) sent.push(...JSON.parse(String(request?.body)).batch);
  else if (!flags) return new Response('', { status: 503 });
  return Response.json({ featureFlags: flags, featureFlagPayloads: {} });
}

async function openClient(): Promise<PostHog> {
  const client = new PostHog('key', { ...POSTHOG_OPTIONS, disableCompression: true });
  await client.ready();
  return client;
}

beforeEach(() => {
  appPreferencesMmkv.clearAll();
  [flags, sent, requests] = [null, [], []];
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
});

test('the service learns that a link opened the app, but not what signs the shopper in', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValueOnce('korvanta:///hot?access_token=secret&sort=new');
  await (await openClient()).shutdown();
  expect(JSON.stringify(sent)).toContain('korvanta:///hot?access_token=[redacted]&sort=new');
  expect(JSON.stringify(sent)).not.toContain('secret');
});

test('the report of an update names the version that runs now', async () => {
  const earlier = await openClient();
  await earlier.register({ app_jsVersion: 'earlier' });
  earlier.setPersistedProperty(PostHogPersistedProperty.InstalledAppBuild, 'earlier');
  await earlier.shutdown();
  await (await openClient()).shutdown();
  const report = sent.find(({ event }) => event === 'Application Updated');
  expect(report?.properties.app_jsVersion).toBe(runningVersion.app_jsVersion);
});

test('flags that cannot be had at the start are asked for until they are there', async () => {
  jest.useFakeTimers();
  const client = await openClient();
  const experiments = new FlagExperiments(client);
  await jest.advanceTimersByTimeAsync(1_800_000);
  // The network is back, and the service still has trouble.
  flags = {};
  onlineManager.setOnline(false);
  onlineManager.setOnline(true);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(experiments.areFlagsReady).toBe(false);

  flags = { 'community-v2': true };
  await jest.advanceTimersByTimeAsync(3_000);
  expect(experiments.areFlagsReady).toBe(true);
  expect(readFlag(client, 'community-v2')).toBe(true);

  const { length } = requests;
  await jest.advanceTimersByTimeAsync(600_000);
  expect(requests.slice(length).filter((address) => address.includes('/flags'))).toEqual([]);
  jest.useRealTimers();
  await client.shutdown();
});

test('whoever signs out takes their name and their own flags along, and nothing of the phone', async () => {
  flags = { 'community-v2': true, 'ota-updates-enabled': true };
  const client = await openClient();
  await client.reloadFeatureFlagsAsync();
  await client.register({ storage_backend: 'mmkv' });
  const phone = client.getDeviceId();
  client.identify('mia');
  await client.overrideFeatureFlag({ 'ota-updates-enabled': false });
  expect(readFlag(client, 'ota-updates-enabled')).toBe(false);

  flags = null;
  forgetPerson(client);
  expect(client.getFeatureFlags()).toEqual({ 'community-v2': true, 'ota-updates-enabled': true });
  expect(client.getDeviceId()).toBe(phone);
  client.capture('looked_around');
  await client.shutdown();
  const event = sent.find(({ event: name }) => name === 'looked_around');
  expect(event?.properties.storage_backend).toBe('mmkv');
  expect(event?.distinct_id).not.toBe('mia');
});
