import { sourcesFromParam } from '@korvanta/analytics/analyticsSource';
import { getBlogCalendarBackPath } from '@korvanta/calendar/routes';

type Param = string | string[] | undefined;
export type ArticleParams = Partial<Record<string, Param>>;

export const firstOf = (param: Param): string | undefined => (Array.isArray(param) ? param[0] : param);

/** Where the article's back button leads in place of the screen before; null for that screen. */
export function articleBackPath(params: ArticleParams, canGoBack: boolean): string | null {
  if (canGoBack && firstOf(params.backBehavior) === 'history') return null;
  if (sourcesFromParam(params.from).at(-1) === 'blog_calendar')
    return getBlogCalendarBackPath(firstOf(params.calendar_selected_date));
  return canGoBack ? null : '/blog';
}
