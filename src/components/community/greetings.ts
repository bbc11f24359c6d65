/* How the community greets a shopper, for those who show it outside its tab. */

export { CommunityForumUnlockOverlay } from './forum/CommunityForumUnlocks';
export { CommunityIntroSheet } from './intro/CommunityIntroSheet';
