export type RouteParam = string | string[] | undefined;

/** A link may repeat a parameter; its first value counts. */
export const firstRouteParam = (value: RouteParam): string | undefined =>
  Array.isArray(value) ? value[0] : value;

export const firstRouteParams = (params: Record<string, RouteParam>): Record<string, string | undefined> =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [name, firstRouteParam(value)]));
