import type { ReactElement } from 'react';

import { homeTopCollectionsConfig } from '@/constants/homeCollections';

import { SeasonalProducts } from './seasonal/SeasonalProducts';
import { HomeTopCollectionSection } from './shelves/HomeTopCollectionSection';

export interface HomeContentSection {
  /** Unique in its list. */
  key: string;
  element: ReactElement;
}

/** What stands above the filter bar of the home tab, from top to bottom. */
export const DEFAULT_HOME_CONTENT_SECTIONS: readonly HomeContentSection[] = [
  { key: 'seasonal', element: <SeasonalProducts /> },
  ...homeTopCollectionsConfig.map((collection) => ({
    key: `collection-${collection.slug}`,
    element: <HomeTopCollectionSection collection={collection} />,
  })),
];
