import { create } from 'zustand';

import type { NotificationPermissionSnapshot } from '@/lib/notifications/permission';

export interface ReenablePromptRequest {
  source?: string;
  sourcePathBreakdown?: readonly string[];
  deal?: object;
}

interface NotificationPermissionState {
  /** Null until it has been read. */
  currentPermission: NotificationPermissionSnapshot | null;
  /** Offers a shopper who has turned notifications off to turn them on again. Tells whether it did. */
  requestReenablePromptAfterLike(request?: ReenablePromptRequest): Promise<boolean>;
}

/** Filled by the watcher of the permission, which comes after the first screen. */
export const useNotificationPermission = create<NotificationPermissionState>(() => ({
  currentPermission: null,
  requestReenablePromptAfterLike: async () => false,
}));
