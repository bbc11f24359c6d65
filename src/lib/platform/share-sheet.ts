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

/** Opens the system's share sheet; rejects when it cannot be opened. */
export async function openShareSheet(content: ShareContent): Promise<ShareResult> {
  const { title, url } = content;
  const message = Platform.OS === 'ios' ? content.message : shareMessage(content);
  const result = await Share.share(url ? { message, url, title } : { message, title }, {
    dialogTitle: title,
  });
  return {
    action: result.action === Share.dismissedAction ? 'dismissed' : 'shared',
    activityType: result.activityType ?? null,
  };
}
