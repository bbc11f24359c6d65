export * from './boards';
export {
  collectionLinkSlug,
  liveCollectionLink,
  type LocalizedLink,
  localizeLink,
  nativeCollectionLink,
} from './links';
export { isMarketplaceRouteAvailable } from './routeAvailability';
export * from './seasonalCards';
export * from './tiles';
