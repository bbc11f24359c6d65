import { CF_IMAGES_BASE } from '@korvanta/constants/mediaAddresses';

export const GIVEAWAY_ROUTE: string = '/giveaway';
export const DEFAULT_GIVEAWAY_IMAGE_URL = `${CF_IMAGES_BASE}/covers/giveaway/public`;
