import { Platform, Share } from 'react-native';

import { openShareSheet } from './openShareSheet';

const url = 'https://korvanta.test/1';

test.each([
  ['android', 'a link beside the message joins it', 'Look!', { message: `Look!\n${url}` }],
  ['android', 'a link that the message holds is not repeated', `See ${url}`, { message: `See ${url}` }],
  ['ios', 'a link beside the message stays there', 'Look!', { message: 'Look!', url }],
  ['ios', 'a link that ends the message is taken out of it', `Look!\n\n${url}`, { message: 'Look!', url }],
  ['ios', 'a link within the message is not repeated', `See ${url}!`, { message: `See ${url}!` }],
] as const)('%s: %s', async (system, _, message, sent) => {
  jest.replaceProperty(Platform, 'OS', system);
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  const result = await openShareSheet({ message, url });
  expect(share.mock.lastCall?.[0]).toEqual(sent);
  expect(result).toEqual({ action: 'shared', activityType: null });
});
