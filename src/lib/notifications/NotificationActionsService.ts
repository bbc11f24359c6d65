import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';

const DEBUG = { context: LOG_CONTEXTS.DEBUG };

export interface NotificationAction {
  deal_hash: string;
  user_id?: string;
  device_id: string;
  action: 'click' | 'arrived' | 'open_link';
  sent_notification_id?: string;
}

/** The backend's log of what followed a push. */
export const NotificationActionsService = {
  /** An action that is logged already counts as done. Never fails. */
  async trackAction(action: NotificationAction): Promise<void> {
    try {
      const { error } = await supabase
        .from('notification_actions')
        .insert({ ...action, user_id: action.user_id || null });
      if (error && error.code !== '23505' && !/duplicate|unique/.test(error.message)) {
        logger.error(DEBUG, 'Failed to track notification action:', error);
      }
    } catch (error) {
      logger.error(DEBUG, 'Error tracking notification action:', error);
    }
  },
};
