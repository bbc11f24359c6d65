export {
  silentTikTokEvents as tiktokEvents,
  standInCredentials as tiktokCredentials,
} from './silent-tiktok-events';
export type * from './silent-tiktok-events';
