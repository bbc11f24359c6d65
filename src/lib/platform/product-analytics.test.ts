import { PostHog } from 'posthog-react-native';
import { Linking } from 'react-native';

import { POSTHOG_OPTIONS } from './product-analytics-options';

test('the service learns that a link opened the app, but not what signs the shopper in', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({}));
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('korvanta:///hot?access_token=secret&sort=new');
  const client = new PostHog('key', { ...POSTHOG_OPTIONS, disableCompression: true });
  await client.ready();
  await client.shutdown();

  const sent = fetched.mock.calls.map(([, request]) => request?.body).join();
  expect(sent).toContain('korvanta:///hot?access_token=[redacted]&sort=new');
  expect(sent).not.toContain('secret');
});
