import { tellNewStart } from '@/lib/newStart';

import { readLaunchLink } from './launchLink';

let mockOrigin: string;
let mockFirst: string | null;
let mockLatest: string | null;
jest.mock('./readLaunchOrigin', () => ({ readLaunchOrigin: () => mockOrigin }));
jest.mock('expo-linking', () => ({
  getInitialURL: async () => mockFirst,
  getLinkingURL: () => mockLatest,
}));

test.each([
  ['a start by a link', 1, 'fresh', 'korvanta://hot', 'korvanta://hot', 'korvanta://hot'],
  [
    'a return to an app that the system has ended',
    1,
    'system-recreated',
    'korvanta://hot',
    'korvanta://hot',
    null,
  ],
  ['a link to it instead', 1, 'system-recreated', 'korvanta://hot', 'korvanta://deal/A', 'korvanta://deal/A'],
  ['a start by the icon after one by a link', 2, 'fresh', null, 'korvanta://hot', null],
  [
    'larger texts, after a link that has reached the running app',
    3,
    'system-recreated',
    null,
    'korvanta://hot',
    null,
  ],
])('%s', async (_, root, origin, first, latest, link) => {
  tellNewStart(root);
  [mockOrigin, mockFirst, mockLatest] = [origin, first, latest];
  expect(await readLaunchLink()).toBe(link);
});
