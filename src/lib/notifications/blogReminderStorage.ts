import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';

export const blogReminderKey = (slug: string): string =>
  STORAGE_KEYS_NOTIFICATIONS.BLOG_REMINDER_PREFIX + slug;

export const clearBlogReminderStorage = (slug: string): void => void mmkv.remove(blogReminderKey(slug));
