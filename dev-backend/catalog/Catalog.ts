import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import { HOUR, type Clock } from '../clock';
import type { Deal } from './deal';
import { generateDeals, generateOuterDeals } from './generate';
import { handmadeDeals } from './handmade';
import { oddDeals } from './oddDeals';
import { sampleDeals } from './samples';
import { variantsOf } from './variants';

/** Deals are renewed after this long in real time, so that a backend left running keeps having some. */
const RENEWED_AFTER = 6 * HOUR;

/** All deals of all markets. Moving the clock lets deals end; time that really passes brings new ones. */
export class Catalog {
  private deals: Deal[] = [];
  private outerDeals?: Deal[];
  private createdAt = 0;

  constructor(private readonly clock: Clock) {}

  private all(): Deal[] {
    if (Date.now() - this.createdAt > RENEWED_AFTER) {
      this.createdAt = Date.now();
      this.outerDeals = undefined;
      const now = this.clock.now();
      const generated = generateDeals(now);
      this.deals = [...handmadeDeals(now), ...generated, ...oddDeals(generated), ...sampleDeals(now)];
    }
    return this.deals;
  }

  /** Deals of a market, also those that have ended: the same ones for as long as the backend is not changed. */
  everOffered(market: Market): Deal[] {
    return this.all().filter((deal) => deal.market === market);
  }

  /** Deals of a market that still run. */
  running(market: Market): Deal[] {
    return this.stillRunning(this.all(), market);
  }

  /**
   * Deals that are found by their brand alone, and in no feed. They are many, so they are made when first asked for.
   */
  outer(market: Market): Deal[] {
    return this.stillRunning((this.outerDeals ??= generateOuterDeals(this.clock.now())), market);
  }

  private stillRunning(deals: Deal[], market: Market): Deal[] {
    const now = this.clock.now();
    return deals.filter((deal) => deal.market === market && (deal.endsAt === null || deal.endsAt > now));
  }

  /** The deals that lists show: no food deals, and none of retailers that only admins see. */
  listed(market: Market): Deal[] {
    const { retailer_status: status } = getMarketplaceCapabilities(market);
    return this.running(market).filter(
      ({ retailer, hash }) => !status?.[retailer] && !hash.startsWith('fooddeal_'),
    );
  }

  byHash(hash: string): Deal | undefined {
    return this.index().byHash.get(hash) ?? this.outerDeals?.find((deal) => deal.hash === hash);
  }

  byProduct(id: string, market: Market): Deal | undefined {
    return (
      this.index().byProduct.get(`${market} ${id}`) ??
      this.outerDeals?.find((deal) => deal.market === market && deal.productId === id)
    );
  }

  /** A running deal at Amazon in the US with these words in its title. */
  byName(words: string): Deal | undefined {
    return this.running('US').find(({ retailer, title }) => retailer === 'amazon' && title.includes(words));
  }

  private lookup: { deals: Deal[]; byHash: Map<string, Deal>; byProduct: Map<string, Deal> } | undefined;

  private index() {
    const deals = this.all();
    if (this.lookup?.deals !== deals) {
      const known = deals.flatMap((deal) => [...variantsOf(deal), deal]);
      this.lookup = {
        deals,
        byHash: new Map(known.map((deal) => [deal.hash, deal])),
        byProduct: new Map(known.map((deal) => [`${deal.market} ${deal.productId}`, deal])),
      };
    }
    return this.lookup;
  }
}
