import type { User } from '@supabase/supabase-js';

import { supabase } from '@/lib/supabase';
import { captureOAuthAvatar } from '@korvanta/avatars/oauthAvatar';

import { logAuthError } from './failures';

/** Keeps the picture of a Google account as the shopper's own; neither a sign-in nor a profile fails over it. */
export const captureProviderPicture = (user: User): Promise<string | null> =>
  captureOAuthAvatar(supabase, user).catch((error) => {
    logAuthError('Failed to capture OAuth avatar:', error);
    return null;
  });
