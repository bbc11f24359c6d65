import type { ReactElement } from 'react';

export interface HomeContentSection {
  /** Unique in its list. */
  key: string;
  element: ReactElement;
}

/** What stands above the filter bar of the home tab, from top to bottom. */
export const DEFAULT_HOME_CONTENT_SECTIONS: readonly HomeContentSection[] = [];
