import { bytesToHex } from '@noble/hashes/utils.js';
import type { User } from '@supabase/supabase-js';
import { getRandomBytes } from 'expo-crypto';

import { updateAccount } from '@/lib/auth/updateAccount';
import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { filledText } from '@korvanta/utils/texts';

import { getOrCreateGuestToken } from './guestToken';

/*
 * Whoever knows a conversation's token can read it and write in it. A member's is therefore a secret of their
 * account, the same on all their devices, and not their id, which stands at every post.
 */

const METADATA_KEY = 'support_chat_token';
/** Must be shorter than the time that a press on "support" waits for the token. */
const ACCOUNT_WAIT_MS = 2500;

/** The token, as far as this device knows the account. */
export const memberTokenOf = (user: User | null): string | undefined =>
  filledText(user?.user_metadata?.[METADATA_KEY]);

async function readOrCreate(userId: string): Promise<string> {
  // Another device may have stored a token first.
  const account = await supabase.auth.getUser();
  if (account.error) throw account.error;
  const token = memberTokenOf(account.data.user);
  if (token) return token;

  const { data } = await supabase.auth.getSession();
  if (data.session?.user.id !== userId) throw new Error('Somebody else is signed in');
  const created = bytesToHex(getRandomBytes(16));
  const { error } = await updateAccount(userId, { [METADATA_KEY]: created });
  if (error) throw error;
  return created;
}

let asked: { userId: string; token: Promise<string> } | undefined;

/** One question at a time: two new tokens would be two conversations. */
function askAccount(userId: string): Promise<string> {
  if (asked?.userId === userId) return asked.token;
  const token = readOrCreate(userId).finally(() => {
    if (asked?.token === token) asked = undefined;
  });
  asked = { userId, token };
  return token;
}

/** Never fails: where the account gives and takes no token, its member writes as this device's guest. */
export async function getOrCreateMemberToken(userId: string): Promise<string> {
  try {
    const token = askAccount(userId);
    if (await completesWithin(token, ACCOUNT_WAIT_MS)) return await token;
    logger.warn('[CrispChat] The account did not answer in time');
  } catch (error) {
    logger.error('[CrispChat] Failed to get/create member token:', error);
  }
  return getOrCreateGuestToken();
}
