export {
  silentTikTokEvents as tiktokEvents,
  standInCredentials as tiktokCredentials,
} from './silentTikTokEvents';
export type * from './silentTikTokEvents';
