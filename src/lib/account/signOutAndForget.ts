import { logAuthError } from '@/lib/auth/failures';
import { clearSessionStorage } from '@/lib/storage';
import { leaveSupportChat } from '@/lib/support-chat/supportChat';

/** Signs out, and leaves the next person on this device neither the shopper's chat nor what they looked at. */
export async function signOutAndForget(signOut: () => Promise<void>): Promise<void> {
  // The chat's trouble must not keep anybody signed in.
  await leaveSupportChat().catch((error) => logAuthError('Error leaving the support chat:', error));
  await signOut();
  await clearSessionStorage();
}
