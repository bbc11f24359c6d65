import { create } from 'zustand';

type RouteParams = Readonly<Record<string, string | string[] | undefined>>;

interface RouterState {
  pathname: string;
  /** As the router names them; a dynamic one is its pattern, such as "[asin]". */
  segments: readonly string[];
  localSearchParams: RouteParams;
}

/** The current route, for code outside the screens and for the moment in which something happens. */
export const useRouterStore = create<RouterState>()(() => ({
  pathname: '/',
  segments: [],
  localSearchParams: {},
}));

/** Takes over the router's state, unless it is the same as before. */
export function mirrorRoute(
  pathname: string,
  segments: readonly string[],
  localSearchParams: RouteParams = {},
): void {
  const known = useRouterStore.getState();
  const isSame =
    known.pathname === pathname &&
    known.segments === segments &&
    JSON.stringify(known.localSearchParams) === JSON.stringify(localSearchParams);
  if (!isSame) useRouterStore.setState({ pathname, segments, localSearchParams });
}
