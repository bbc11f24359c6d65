export { silentMetaEvents as metaEvents } from './silent-meta-events';
export type * from './silent-meta-events';
