import { supabase } from '@/lib/supabase';
import { useUserProfileStore, type UserProfile } from '@/stores/user-profile-store';

/** Changes only that one field, and only while the held profile is still this person's. */
function show(userId: string, is_influencer: boolean): void {
  const { profile, setProfile } = useUserProfileStore.getState();
  if (profile?.id === userId) setProfile({ ...profile, is_influencer });
}

/** An admin's own influencer mode. It shows at once; where the backend refuses, it goes back and this fails. */
export async function setInfluencerMode(
  { id, is_influencer: before }: UserProfile,
  isOn: boolean,
): Promise<void> {
  show(id, isOn);
  const { error } = await supabase.rpc('set_influencer_mode', { p_enabled: isOn });
  if (!error) return;
  show(id, before);
  throw error;
}
