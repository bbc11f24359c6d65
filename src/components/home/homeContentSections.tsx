import type { ReactElement } from 'react';

import { later } from '@/components/app-shell/later';
import { homeTopCollectionsConfig } from '@/constants/homeCollections';

import { SeasonalRailSkeleton } from './seasonal/SeasonalRailSkeleton';
import { ShelfPlaceholder } from './shelves/ShelfPlaceholder';

export interface HomeContentSection {
  /** Unique in its list. */
  key: string;
  element: ReactElement;
}

const Rail = later(
  () => import('./seasonal/SeasonalProducts').then(({ SeasonalProducts }) => SeasonalProducts),
  SeasonalRailSkeleton,
);
const Shelf = later(
  () =>
    import('./shelves/HomeTopCollectionSection').then(
      ({ HomeTopCollectionSection }) => HomeTopCollectionSection,
    ),
  ShelfPlaceholder,
);

/** What stands above the filter bar of the home tab, from top to bottom. */
export const DEFAULT_HOME_CONTENT_SECTIONS: readonly HomeContentSection[] = [
  { key: 'seasonal', element: <Rail /> },
  ...homeTopCollectionsConfig.map((collection) => ({
    key: `collection-${collection.slug}`,
    element: <Shelf collection={collection} />,
  })),
];
