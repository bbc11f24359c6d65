import { supabase } from '@/lib/supabase';
import { useUserProfileStore, type UserProfile } from '@/stores/user-profile-store';

import { setInfluencerMode } from './setInfluencerMode';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));

const ada = { id: 'ada', is_influencer: false } as UserProfile;

test.each([
  ['keeps what else has changed', { ...ada, is_influencer: true, full_name: 'Ada' }, false],
  ["leaves the next shopper's profile alone", { ...ada, id: 'nora', is_influencer: true }, true],
])('a refusal %s', async (_, meanwhile, is_influencer) => {
  useUserProfileStore.getState().setProfile(ada);
  jest.mocked(supabase.rpc).mockResolvedValue({ error: new Error('refused') } as never);
  const change = setInfluencerMode(ada, true);
  expect(useUserProfileStore.getState().profile?.is_influencer).toBe(true);
  useUserProfileStore.getState().setProfile(meanwhile);
  await expect(change).rejects.toThrow('refused');
  expect(useUserProfileStore.getState().profile).toEqual({ ...meanwhile, is_influencer });
});
