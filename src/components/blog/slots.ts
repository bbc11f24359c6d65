import type { ComponentType } from 'react';

/** The tab's second segment, and all of it while the community is off. Without it the tab has no segments. */
export const DealNewsFeed: ComponentType<{ contentTopOffset: number }> | undefined = undefined;
