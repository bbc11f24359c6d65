import { firstRouteParam, type RouteParam } from '@/lib/navigation/routeParams';
import { sourcesFromParam } from '@korvanta/analytics/analyticsSource';
import { getBlogCalendarBackPath } from '@korvanta/calendar/routes';

export type ArticleParams = Partial<Record<string, RouteParam>>;

/** Where the article's back button leads in place of the screen before; null for that screen. */
export function articleBackPath(params: ArticleParams, canGoBack: boolean): string | null {
  if (canGoBack && firstRouteParam(params.backBehavior) === 'history') return null;
  if (sourcesFromParam(params.from).at(-1) === 'blog_calendar')
    return getBlogCalendarBackPath(firstRouteParam(params.calendar_selected_date));
  return canGoBack ? null : '/blog';
}
