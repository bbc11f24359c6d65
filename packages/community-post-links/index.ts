import { WEB_HOST } from '@korvanta/constants';

export const COMMUNITY_POSTS_PATH = '/community/posts';
export const COMMUNITY_USERS_PATH = '/community/users';

export const communityPostPath = (id: string) => `${COMMUNITY_POSTS_PATH}/${encodeURIComponent(id)}`;
export const communityUserPath = (id: string) => `${COMMUNITY_USERS_PATH}/${encodeURIComponent(id)}`;
export const communityForumPath = (slug: string) => `/community/forums/${encodeURIComponent(slug)}`;
export const communityPostShareUrl = (id: string) => `https://${WEB_HOST}${communityPostPath(id)}`;

export const communityPostIdFromPath = (path: string) => idBelow(COMMUNITY_POSTS_PATH, path);
export const communityUserIdFromPath = (path: string) => idBelow(COMMUNITY_USERS_PATH, path);

/** Throws on a malformed escape in the id. */
function idBelow(parent: string, path: string): string | null {
  if (!path.startsWith(`${parent}/`)) return null;
  const segment = path.slice(parent.length + 1).replace(/\/$/, '');
  return segment && !/[/?#]/.test(segment) ? decodeURIComponent(segment) : null;
}
