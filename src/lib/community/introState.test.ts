import { mmkv } from '@/lib/storage/stores';

import { readDueIntro, recordCommunityIntroCohort } from './introState';

const ONBOARDED = { 'onboarding_flow:is_completed': 'true' };

test.each([
  ['a new shopper', {}, { showWelcome: true, isExistingUser: false }],
  ['one who knew the app', ONBOARDED, { showWelcome: true, isExistingUser: true }],
  [
    'one who was noted as new',
    { ...ONBOARDED, community_intro_cohort: 'new' },
    { showWelcome: true, isExistingUser: false },
  ],
  [
    'one who was welcomed',
    { ...ONBOARDED, community_intro_seen: '1' },
    { showWelcome: false, isExistingUser: false },
  ],
  ['one who has seen it all', { community_tutorial_seen: '1' }, null],
])('the introduction for %s', async (_, stored, due) => {
  mmkv.getAllKeys().forEach((key) => mmkv.remove(key));
  Object.entries(stored).forEach(([key, value]) => mmkv.set(key, value));
  await recordCommunityIntroCohort();
  expect(await readDueIntro()).toEqual(due);
});
