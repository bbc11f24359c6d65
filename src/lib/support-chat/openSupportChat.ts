import { logger } from '@/lib/logger';

/** The chat's code comes with the first call. */
export const openSupportChat = (): void =>
  void import('./supportChat').then(
    (chat) => chat.openSupportChat(),
    (error) => logger.error('Failed to open support chat:', error),
  );
