import { sourcesFromParam } from '@korvanta/analytics/analyticsSource';

/** The steps of a route's `from` parameter, which may be a comma list, or several of them. */
export const parseEntryPath = (value: string | readonly string[] | undefined): string[] =>
  sourcesFromParam(value)
    .flatMap((entry) => entry.split(','))
    .map((step) => step.trim())
    .filter(Boolean);
