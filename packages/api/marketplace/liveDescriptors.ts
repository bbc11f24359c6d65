import type { Market, MarketplaceCapabilities } from '@korvanta/marketplace';

/** What is needed of a client to know where its requests go. */
export interface ConfiguredClient {
  getConfig(): { primaryUrl: string };
}

interface Entry {
  baseUrl: string;
  descriptors: Map<Market, MarketplaceCapabilities>;
}

const entries = new WeakMap<ConfiguredClient, Entry>();

/** The descriptors that this client's backend has delivered; those of another backend don't count. */
function currentEntry(client: ConfiguredClient): Entry {
  const baseUrl = client.getConfig().primaryUrl;
  const entry = entries.get(client);
  return entry?.baseUrl === baseUrl ? entry : { baseUrl, descriptors: new Map() };
}

export const getLiveDescriptor = (
  client: ConfiguredClient,
  market: Market,
): MarketplaceCapabilities | undefined => currentEntry(client).descriptors.get(market);

export function rememberLiveDescriptor(client: ConfiguredClient, descriptor: MarketplaceCapabilities): void {
  const entry = currentEntry(client);
  entry.descriptors.set(descriptor.country, descriptor);
  entries.set(client, entry);
}
