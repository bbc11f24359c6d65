import { COMMUNITY_COMPOSE_PARAM } from '@korvanta/community-composer/products';

export const COMMUNITY_TAB_PATH = '/(tabs)/blog';

const COMPOSE_PATH_START = `${COMMUNITY_TAB_PATH}?${COMMUNITY_COMPOSE_PARAM}=`;

/** Opens the composer with a product. */
export const composePath = (productKey: string): string =>
  COMPOSE_PATH_START + encodeURIComponent(productKey);

export const isComposePath = (path: string | null): boolean => path?.startsWith(COMPOSE_PATH_START) ?? false;
