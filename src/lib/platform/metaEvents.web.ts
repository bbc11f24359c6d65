export { silentMetaEvents as metaEvents } from './silentMetaEvents';
export type * from './silentMetaEvents';
