export * from './boards';
export { collectionLinkSlug, liveCollectionLink, localizeLink, nativeCollectionLink } from './links';
export { isMarketplaceRouteAvailable } from './routeAvailability';
export * from './seasonalCards';
export * from './tiles';
