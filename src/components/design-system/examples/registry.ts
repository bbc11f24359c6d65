import { type ComponentType, lazy, type LazyExoticComponent } from 'react';

type Example = LazyExoticComponent<ComponentType>;

/**
 * One line per live example, loaded on first use. An example is the default export of its file and takes
 * no props. A component of the catalog's table stands under its slug; it joins the catalog with its line here.
 */
const EXAMPLES: Readonly<Record<string, Example>> = {
  'text-link': lazy(() => import('./TextLinkExample')),
};

/** Components that the catalog's table does not document stand under their own name. */
const UNDOCUMENTED: Readonly<Record<string, Example>> = {
  'pull-to-refresh': lazy(() => import('./PullToRefreshExample')),
};

export const UNDOCUMENTED_COMPONENTS = Object.keys(UNDOCUMENTED);

export const hasExample = (slug: string) => getExample(slug) !== undefined;

export function getExample(slug: string): Example | undefined {
  if (Object.hasOwn(EXAMPLES, slug)) return EXAMPLES[slug];
  return Object.hasOwn(UNDOCUMENTED, slug) ? UNDOCUMENTED[slug] : undefined;
}
