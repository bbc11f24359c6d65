import type { SupabaseClient, User } from '@supabase/supabase-js';

import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

/** The picture that a Google account brings; only ever an https address. */
export function getOAuthAvatarUrl(user?: Partial<Pick<User, 'user_metadata'>> | null): string | null {
  const address: unknown = user?.user_metadata?.avatar_url ?? user?.user_metadata?.picture;
  return typeof address === 'string' && address.startsWith('https://') ? address : null;
}

/** Copies that picture into the shopper's row, unless they ever had or removed one. Gives what it stored. */
export async function captureOAuthAvatar(client: SupabaseClient, user: User): Promise<string | null> {
  const address = getOAuthAvatarUrl(user);
  if (!address) return null;
  const row = await client.from('users').select('avatar_url').eq('id', user.id).maybeSingle();
  if (row.error || !row.data || row.data.avatar_url !== null) return null;
  const { error } = await client.rpc('update_user_avatar_url', { user_id: user.id, new_avatar_url: address });
  if (!error) return address;
  logger.error({ context: LOG_CONTEXTS.AUTH }, 'Failed to persist OAuth avatar:', error);
  return null;
}
