/** A screen of the app, named by its place in the route table. */
export interface TypedInternalRoute {
  pathname: string;
  params: Record<string, string>;
}

const AISLES = ['beauty', 'household', 'snacks', 'sports', 'tech', 'toys'];

/** Screens of a group are reached with and without the group's name. */
const GROUPED: Readonly<Record<string, readonly string[]>> = {
  '(auth)': ['email-preference'],
  '(profile)': ['change-password', 'delete-account', 'edit-name', 'liked', 'reset-password'],
  '(tabs)': [
    'hot',
    'name-brand-deals',
    'profile',
    'top',
    'blog/content',
    'blog',
    'blog/authors',
    'home/collections',
    'home',
    'home/promo-codes',
  ],
};

const UNGROUPED = [
  '/blog-calendar /giveaway-code /giveaway /notification-preferences /promo-codes /rate-app /harlid-giveaway',
  '/search-landing /similar /amazon /bestbuy /ebay /walmart /brands /collection /collection/layout /fashion',
  '/favorites /favorites/liked-deals /name-brand-category /search',
].flatMap((line) => line.split(' '));

/** What a link from outside may open. Admin, developer and test screens are not among it. */
export const STATIC_INTERNAL_HREFS: ReadonlySet<string> = new Set([
  '/',
  ...UNGROUPED,
  ...AISLES.flatMap((aisle) => [`/${aisle}`, `/${aisle}/subcategory`]),
  ...Object.entries(GROUPED).flatMap(([group, paths]) =>
    paths.flatMap((path) => [`/${group}/${path}`, `/${path}`]),
  ),
]);

/** Paths whose last segment names the thing to show. */
const DYNAMIC: readonly (readonly [parent: string, param: string])[] = [
  ['/deal', 'asin'],
  ['/community/posts', 'id'],
  ['/community/users', 'id'],
  ['/(tabs)/blog/authors', 'slug'],
  ['/blog/authors', 'slug'],
  ...AISLES.map((aisle) => [`/${aisle}`, 'aisleSlug'] as const),
];

export const HOME_ROUTE: Readonly<TypedInternalRoute> = { pathname: '/(tabs)/home', params: {} };

/** Whether a route of this table lies within the tabs, with or without the group's name. */
export const isTabRoute = ({ pathname }: TypedInternalRoute): boolean =>
  pathname.startsWith('/(tabs)/') || getTypedInternalRoute(`/(tabs)${pathname}`) !== undefined;

/** The route of a path that came from outside, or nothing when such a link may not open it. */
export function getTypedInternalRoute(
  path: string,
  params: Record<string, string> = {},
): TypedInternalRoute | undefined {
  let pathname = path.length > 1 ? path.replace(/\/+$/, '') : path;
  if (pathname === '/collections' || pathname === '/(tabs)/collections')
    pathname = '/(tabs)/home/collections';
  if (STATIC_INTERNAL_HREFS.has(pathname)) return { pathname, params };

  const cut = pathname.lastIndexOf('/');
  const segment = pathname.slice(cut + 1);
  const match = segment && DYNAMIC.find(([parent]) => parent === pathname.slice(0, cut));
  if (!match) return undefined;
  const [parent, param] = match;
  // "_" stands for a deal that is known by its hash alone.
  if (param === 'asin' && segment === '_' && !params.dealHash) return undefined;
  return { pathname: `${parent}/[${param}]`, params: { ...params, [param]: segment } };
}

/** Whether a link may name this address as the place that its back button leads to. So may the one inside it. */
export function isInternalBackPath(backPath: string): boolean {
  const [path = '', search = ''] = backPath.split(/\?(.*)/s);
  const params: Record<string, string> = Object.fromEntries(new URLSearchParams(search));
  return !!getTypedInternalRoute(path, params) && (!params.backPath || isInternalBackPath(params.backPath));
}

/** Takes a back path that leads outside the app out of a route that a link has asked for. */
export function withoutForeignBackPath(href: string): string {
  const [path = '', search] = href.split(/\?(.*)/s);
  const query = new URLSearchParams(search);
  if (query.getAll('backPath').every(isInternalBackPath)) return href;
  query.delete('backPath');
  return query.size ? `${path}?${query}` : path;
}
