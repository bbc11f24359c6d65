import {
  getMarketplaceCapabilities,
  type Market,
  type MarketplaceCapabilities,
  type MarketplaceFeature,
  type MarketplaceFeatures,
  parseRetailerStatus,
} from '@korvanta/marketplace';
import { isTextList } from '@korvanta/utils/texts';

import { isApiError } from '../errors';
import { isPlainRecord } from '../records';
import type { ApiRequestOptions, QueryParams } from '../types';
import { type ConfiguredClient, rememberLiveDescriptor } from './liveDescriptors';

export interface CapabilitiesClient extends ConfiguredClient {
  get<T>(path: string, params?: QueryParams, options?: ApiRequestOptions): Promise<T>;
}

const askFor = (client: CapabilitiesClient, market: Market) =>
  client.get<unknown>('/marketplace', undefined, {
    marketplace: market,
    retries: 1,
    skipFallback: true,
    silent: true,
  });

/** The backend can switch features off; only the verified low price can it switch on as well. */
function servedFeatures(builtIn: MarketplaceFeatures, answer: Record<string, unknown>): MarketplaceFeatures {
  const features = { ...builtIn };
  for (const name of Object.keys(builtIn) as MarketplaceFeature[]) {
    const served = answer[name];
    if (typeof served === 'boolean') {
      features[name] = name === 'verified_low_price' ? served : builtIn[name] && served;
    }
  }
  return features;
}

/** The market's row of the table as the answer narrows it; nothing when the answer is not the market's. */
function liveDescriptor(
  builtIn: MarketplaceCapabilities,
  answer: unknown,
): MarketplaceCapabilities | undefined {
  if (!isPlainRecord(answer)) return undefined;
  const isOwn = (['country', 'marketplace_id', 'currency'] as const).every(
    (field) => answer[field] === builtIn[field],
  );
  const { features, retailers, geo_country } = answer;
  if (!isOwn || typeof features !== 'object' || features === null || !isTextList(retailers)) {
    return undefined;
  }
  return {
    ...builtIn,
    features: servedFeatures(builtIn.features, features as Record<string, unknown>),
    retailers: retailers.filter(
      (retailer) => builtIn.features.custom_retailers || builtIn.retailers.includes(retailer),
    ),
    retailer_status: parseRetailerStatus(answer.retailer_status) ?? builtIn.retailer_status,
    ...((typeof geo_country === 'string' || geo_country === null) && { geo_country }),
  };
}

/** What the backend offers in a market right now; what the app was built with when it can't be told. */
export async function fetchMarketplaceCapabilities(
  client: CapabilitiesClient,
  market: Market,
): Promise<MarketplaceCapabilities> {
  const builtIn = getMarketplaceCapabilities(market);
  try {
    const descriptor = liveDescriptor(builtIn, await askFor(client, market));
    if (!descriptor) return builtIn;
    rememberLiveDescriptor(client, descriptor);
    return descriptor;
  } catch {
    return builtIn;
  }
}

/** Whether the backend serves a market; nothing when that can't be told. */
export async function isMarketServed(
  client: CapabilitiesClient,
  market: Market,
): Promise<boolean | undefined> {
  try {
    const answer = await askFor(client, market);
    return isPlainRecord(answer) && answer.country === market;
  } catch (failure) {
    return isApiError(failure) && failure.statusCode === 400 ? false : undefined;
  }
}
