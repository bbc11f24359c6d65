import { isRecord } from '../isRecord';
import { ITEM_PLATFORMS } from './itemPlatforms';
import { randomUuid } from '../randomUuid';
import { lastServedSlateId, rememberServedSlate } from '../servedSlate';
import { firstText, trimmedText } from '../texts';
import { withoutUnset } from '../withoutUnset';

/** How a shopper acted on a deal, as the deal backend learns it. */
export interface DealInteraction {
  event_id: string;
  interaction_type: string;
  deal_hash: string;
  asin?: string;
  platform: string;
  source?: string;
  position?: number;
  ranking_variant?: string;
  session_id?: string;
  slate_id?: string;
  /** ISO time. */
  occurred_at: string;
  properties?: Record<string, unknown>;
}

type Properties = Record<string, unknown>;

interface Kind {
  type: string;
  /** The event itself tells the slate; otherwise the click that led here does. */
  bearsSlate?: boolean;
}

const KINDS = new Map<string, Kind>([
  ['clicked_deal_card', { type: 'deal_card_click', bearsSlate: true }],
  ['clicked_external_deal', { type: 'amazon_link_click' }],
  ['viewed_deal_detail', { type: 'deal_view' }],
  ['deal_not_interested', { type: 'deal_not_interested', bearsSlate: true }],
  ['deal_not_interested_undo', { type: 'deal_not_interested_undo', bearsSlate: true }],
  ['deal_feedback_positive', { type: 'deal_bought' }],
]);

const HASH_RETAILERS: readonly string[] = [...ITEM_PLATFORMS, 'custom'];
const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i;

function kindOf(event: string, { response }: Properties): Kind | undefined {
  return event === 'deal_feedback_positive' && response !== 'bought' ? undefined : KINDS.get(event);
}

function retailerFromHash(dealHash: string): string {
  const prefix = dealHash.includes(':') ? dealHash.split(':', 1)[0]!.toLowerCase() : '';
  return HASH_RETAILERS.includes(prefix) ? prefix : 'amazon';
}

/** The slate that the shopper met the deal in. A click is remembered for what follows it. */
function slateOf({ type, bearsSlate }: Kind, dealHash: string, properties: Properties): string | undefined {
  const own = trimmedText(properties.slate_id);
  const named = own ?? firstText(properties.search_id, properties.similar_id);
  if (type === 'deal_card_click') rememberServedSlate(dealHash, named);
  if (bearsSlate || own) return named;
  const remembered = lastServedSlateId(dealHash);
  return remembered === undefined ? named : (remembered ?? undefined);
}

/** The properties as they arrive at the other end; nothing when there are none or they cannot be written. */
function asWritten(properties: Properties): Properties | undefined {
  try {
    const text = JSON.stringify(properties);
    return text === '{}' ? undefined : (JSON.parse(text) as Properties);
  } catch {
    return undefined;
  }
}

/**
 * Completes the properties of an event about a deal, and derives the record of it for the deal backend. An
 * event of another kind keeps its properties.
 */
export function prepareDealInteractionEvent(
  event: string,
  properties: Properties = {},
): { analyticsProps: Properties; interaction?: DealInteraction } {
  const kind = kindOf(event, properties);
  if (!kind) return { analyticsProps: properties };

  const deal: Properties = isRecord(properties.deal) ? properties.deal : {};
  const dealHash = trimmedText(deal.deal_hash ?? properties.deal_hash);
  const named = trimmedText(deal.platform ?? properties.platform);
  const retailer = trimmedText(properties.retailer) ?? named ?? (dealHash && retailerFromHash(dealHash));
  const described = { ...properties, ...(retailer && { retailer }) };
  if (!dealHash && kind.type !== 'amazon_link_click') return { analyticsProps: described };

  const givenId = trimmedText(properties.event_id);
  const origin = (name: string) => firstText(properties[name], deal[name]);
  const identified = {
    ...described,
    ...withoutUnset({
      personalization_candidate_source: origin('personalization_candidate_source'),
      personalization_retrieval_source: origin('personalization_retrieval_source'),
      personalization_retrieval_model: origin('personalization_retrieval_model'),
    }),
    event_id: givenId && UUID.test(givenId) ? givenId : randomUuid(),
  };
  if (!dealHash) return { analyticsProps: identified };

  const positions = [properties.search_result_position, properties.position, properties.carousel_index];
  const interaction = withoutUnset<Properties & DealInteraction>({
    event_id: identified.event_id,
    interaction_type: kind.type,
    deal_hash: dealHash,
    asin: trimmedText(deal.asin ?? properties.deal_id ?? properties.asin),
    platform: named ?? retailerFromHash(dealHash),
    source: trimmedText(properties.source),
    position: positions.find((place): place is number => Number.isInteger(place) && Number(place) >= 0),
    ranking_variant: firstText(
      properties.ranking_variant,
      properties.exploreVariant,
      properties.explore_variant,
      properties.searchVariant,
      properties.search_variant,
    ),
    session_id: firstText(properties.session_id, properties.search_id),
    slate_id: slateOf(kind, dealHash, properties),
    occurred_at: new Date().toISOString(),
  });
  const { event_id: _id, asin: _asin, source: _source, ...enrichment } = interaction;
  const analyticsProps = { ...identified, ...enrichment };
  const written = asWritten(analyticsProps);
  return { analyticsProps, interaction: { ...interaction, ...(written && { properties: written }) } };
}
