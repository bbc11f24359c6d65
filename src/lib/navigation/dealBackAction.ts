import { isInternalBackPath } from './typedInternalRoutes';

export type DealBackAction = { type: 'back' } | { type: 'replace'; path: string } | { type: 'home' };

/** Where "back" leads from a deal page. A back path may come from any link: only one within the app counts. */
export function getDealBackAction(
  backPath: string | undefined,
  canGoBack: boolean,
  preferHistory = false,
): DealBackAction {
  if (preferHistory && canGoBack) return { type: 'back' };
  if (backPath && isInternalBackPath(backPath)) return { type: 'replace', path: backPath };
  return { type: canGoBack ? 'back' : 'home' };
}
