import { Platform, Share } from 'react-native';

import { shareMessage } from './shareMessage';

export interface ShareContent {
  message: string;
  url?: string;
  /** Receiving apps may use it as a subject. */
  title?: string;
}

export interface ShareResult {
  action: 'shared' | 'dismissed';
  /** The share target that was picked, where the system tells. */
  activityType: string | null;
}

/** iOS shares the text and the link as two items, so a text that ends with the link leaves it out. */
function iosParts({ message, url }: ShareContent): Pick<ShareContent, 'message' | 'url'> {
  if (!url || !message.includes(url)) return { message, url };
  return message.endsWith(url) ? { message: message.slice(0, -url.length).trimEnd(), url } : { message };
}

/** Opens the system's share sheet; rejects when it cannot be opened. */
export async function openShareSheet(content: ShareContent): Promise<ShareResult> {
  const { title } = content;
  const parts = Platform.OS === 'ios' ? iosParts(content) : { message: shareMessage(content) };
  const result = await Share.share({ ...parts, title }, { dialogTitle: title });
  return {
    action: result.action === Share.dismissedAction ? 'dismissed' : 'shared',
    activityType: result.activityType ?? null,
  };
}
