import { Share } from 'react-native';

import { openShareSheet } from './share-sheet';

test.each([
  ['a link beside the message joins it', 'Look!', 'Look!\nhttps://korvanta.test/1'],
  [
    'a link that the message holds is not repeated',
    'See https://korvanta.test/1',
    'See https://korvanta.test/1',
  ],
])('%s', async (_, message, sent) => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  const result = await openShareSheet({ message, url: 'https://korvanta.test/1' });
  expect(share.mock.lastCall?.[0]).toMatchObject({ message: sent });
  expect(result).toEqual({ action: 'shared', activityType: null });
});
