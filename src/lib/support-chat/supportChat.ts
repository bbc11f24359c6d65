import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';
import { supportChat } from '@/lib/platform/support-chat';
import { CRISP_WEBSITE_ID } from '@korvanta/constants';

import { getOrCreateGuestToken, refreshCrispGuestToken } from './guestToken';
import { getOrCreateMemberToken } from './memberToken';
import { syncCrispWithDevice } from './sessionData';

const IDENTITY_WAIT_MS = 3000;

interface ChatMember {
  id: string;
  email?: string;
  nickname?: string;
  /** Where this device knows it already. */
  token?: string;
}

let isConfigured = false;
let applied: { key: string; memberId?: string } | undefined;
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
export function resetSupportChat(): void {
  supportChat.setTokenId(null);
  supportChat.resetSession();
  applied = undefined;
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
    // A member can also leave by an expired session or a deleted account. Nobody writes in their name meanwhile.
    const hasMemberLeft = applied?.memberId !== undefined && applied.memberId !== member?.id;
    if (hasMemberLeft) resetSupportChat();

    const token = member
      ? (member.token ?? (await getOrCreateMemberToken(member.id)))
      : await getOrCreateGuestToken();
    if (signal.aborted) return undefined;
    const key = member ? JSON.stringify({ ...member, token }) : `GUEST_${token}`;
    if (key === applied?.key) return token;
    if (member && !isSignUp && !hasMemberLeft) resetSupportChat();
    supportChat.setTokenId(token);
    if (member?.email) supportChat.setUserEmail(member.email);
    if (member?.nickname) supportChat.setUserNickname(member.nickname);
    applied = { key, memberId: member?.id };
    noteIdentified();
    return token;
  } catch (error) {
    logger.error('[CrispChat] Failed to configure Crisp user', error);
    return undefined;
  }
}

/** Never fails. Asked for from the launcher, it gives the start a moment to tell who writes. */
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

/** Before a sign-out. */
export async function leaveSupportChat(): Promise<void> {
  resetSupportChat();
  await refreshCrispGuestToken();
}
