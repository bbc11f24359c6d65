import { type Href, router } from 'expo-router';

import { openUrl } from '@/lib/platform/openUrl';
import { openOutside } from '@/lib/platform/webBrowser';

import { contentLinkTarget, isOnlyOnWeb } from './contentLinkTarget';

/** Follows a link that an editor or a member has written. Rejects when the system cannot or may not open it. */
export async function openContentLink(link: string, mayNavigate: () => boolean = () => true): Promise<void> {
  const target = contentLinkTarget(link);
  if ('url' in target) await (isOnlyOnWeb(target.url) ? openOutside : openUrl)(target.url);
  else if (mayNavigate()) router.push(target.route as Href);
}
