import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';
import { supportChat } from '@/lib/platform/supportChat';
import { appPreferencesMmkv } from '@/lib/storage';
import { CRISP_WEBSITE_ID, STORAGE_KEYS_SUPPORT } from '@korvanta/constants';

import { forgetGuestToken, getOrCreateGuestToken } from './guestToken';
import { getOrCreateMemberToken } from './memberToken';
import { syncCrispWithDevice } from './sessionData';

const { CHAT_MEMBER } = STORAGE_KEYS_SUPPORT;
const IDENTITY_WAIT_MS = 3000;

interface ChatMember {
  id: string;
  email?: string;
  nickname?: string;
  /** Where this device knows it already. */
  token?: string;
}

let isConfigured = false;
let appliedKey: string | undefined;
let noteIdentified: () => void;
const nextIdentity = () => new Promise<void>((resolve) => (noteIdentified = resolve));
let identified = nextIdentity();

function configure() {
  if (isConfigured) return;
  try {
    supportChat.configure(CRISP_WEBSITE_ID);
    isConfigured = true;
  } catch (error) {
    logger.error('Failed to configure Crisp SDK', error);
  }
}

/** The token goes first: with it still set, the next session would lead back into the old conversation. */
function resetSupportChat(): void {
  supportChat.setTokenId(null);
  supportChat.resetSession();
  appliedKey = undefined;
  identified = nextIdentity();
}

/**
 * Tells the chat who writes, and gives their token; nothing where that failed or was called off. Only a guest who
 * signs up takes their conversation along.
 */
export async function identifyToChat(
  member: ChatMember | null,
  isSignUp: boolean,
  signal: AbortSignal,
): Promise<string | undefined> {
  configure();
  try {
    // A session can also end by itself, and before this start has told the chat anything. Nobody writes in the
    // member's name meanwhile, and the next guest begins a conversation of their own.
    const lastMember = appPreferencesMmkv.getString(CHAT_MEMBER);
    const hasMemberLeft = lastMember !== undefined && lastMember !== member?.id;
    if (hasMemberLeft) {
      resetSupportChat();
      await forgetGuestToken();
      appPreferencesMmkv.remove(CHAT_MEMBER);
    }

    const token = member
      ? (member.token ?? (await getOrCreateMemberToken(member.id)))
      : await getOrCreateGuestToken();
    if (signal.aborted) return undefined;
    const key = member ? JSON.stringify({ ...member, token }) : `GUEST_${token}`;
    if (key === appliedKey) return token;
    if (member && !isSignUp && !hasMemberLeft) resetSupportChat();
    supportChat.setTokenId(token);
    if (member?.email) supportChat.setUserEmail(member.email);
    if (member?.nickname) supportChat.setUserNickname(member.nickname);
    appliedKey = key;
    if (member) appPreferencesMmkv.set(CHAT_MEMBER, member.id);
    noteIdentified();
    return token;
  } catch (error) {
    logger.error('[CrispChat] Failed to configure Crisp user', error);
    return undefined;
  }
}

/** Never fails. If the launcher opens it, it first waits a moment until the start has told who is signed in. */
export async function openSupportChat(): Promise<void> {
  try {
    await completesWithin(identified, IDENTITY_WAIT_MS);
    configure();
    syncCrispWithDevice();
    supportChat.show();
  } catch (error) {
    logger.error('Failed to open support chat:', error);
  }
}
