import type { User } from '@supabase/supabase-js';

import { storage } from '@/lib/storage';
import { buildPostHogIdentifyKey } from '@korvanta/constants';

export type IdentifyTraits = { email: string; full_name?: string; phone?: string; created_at: string };

export const identifyTraits = ({
  email,
  phone,
  created_at,
  user_metadata: metadata,
}: User): IdentifyTraits => ({
  email: email || '',
  full_name: metadata?.full_name || metadata?.name,
  phone: phone || metadata?.phone,
  created_at,
});

/** Whether product analytics was told on this device who the shopper is. */
export const isIdentified = async (userId: string): Promise<boolean> =>
  (await storage.getItem(buildPostHogIdentifyKey(userId))) === 'true';

export const markIdentified = (userId: string): Promise<void> =>
  storage.setItem(buildPostHogIdentifyKey(userId), 'true');
