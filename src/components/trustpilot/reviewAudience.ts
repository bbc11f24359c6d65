import { useEffect, useState } from 'react';

import { deviceRegionCode } from '@/lib/platform/deviceLocale';
import { storage } from '@/lib/storage/storage';
import { STORAGE_KEYS_INTERSTITIALS } from '@korvanta/constants';
import { getMarketplaceCapabilities, MARKETS } from '@korvanta/marketplace';

const { HAS_CLICKED_TRUSTPILOT } = STORAGE_KEYS_INTERSTITIALS;

const ELIGIBLE_REGIONS = new Set(
  MARKETS.map((market) => getMarketplaceCapabilities(market))
    .filter(({ stage }) => stage === 'prod')
    .flatMap(({ geo_countries }) => geo_countries),
);

const isEligibleRegion = (countryCode: string | null): boolean => ELIGIBLE_REGIONS.has(countryCode ?? '');

function readGeoContext(): { countryCode: string | null } {
  try {
    return { countryCode: deviceRegionCode()?.toUpperCase() ?? null };
  } catch {
    return { countryCode: null };
  }
}

export const useGeoContext = () => useState(readGeoContext)[0];

export const rememberTrustPilotClick = (): Promise<void> => storage.setItem(HAS_CLICKED_TRUSTPILOT, 'true');

/** Whether the shopper had gone to the review page when the caller mounted; false until that is read. */
export function useTrustPilotClicked(): boolean {
  const [hasClicked, setHasClicked] = useState(false);
  useEffect(() => {
    storage.getItem(HAS_CLICKED_TRUSTPILOT).then(
      (flag) => setHasClicked(flag === 'true'),
      () => {},
    );
  }, []);
  return hasClicked;
}

export function useMayAskForReview(): boolean {
  const { countryCode } = useGeoContext();
  return !useTrustPilotClicked() && isEligibleRegion(countryCode);
}
