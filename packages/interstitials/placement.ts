import { byPriority, type InterstitialConfigItem, type InterstitialType } from './rules';

/** The card that follows a deal, by that deal's index. */
export type PlacementMap = ReadonlyMap<number, InterstitialConfigItem>;
export type SessionCounts = Readonly<Partial<Record<InterstitialType, number>>>;

/** No card follows a deal beyond these. */
const PLACEMENT_HORIZON = 200;

export function djb2Hash(text: string): number {
  let hash = 5381;
  for (let index = 0; index < text.length; index++) hash = (hash * 33 + text.charCodeAt(index)) >>> 0;
  return hash;
}

/** Names a list of rules: it seeds their ranges, and tells a feed that they have changed. */
export const hashConfigs = (rules: readonly InterstitialConfigItem[]): string =>
  byPriority(rules)
    .map(({ type, frequency, priority, maxPerSession, deliveryKey }) => {
      const spacing = frequency.strategy === 'fixed' ? frequency.everyN : `${frequency.min}-${frequency.max}`;
      const name = `${type}:${frequency.strategy}:${spacing}:${priority}:${maxPerSession}`;
      return deliveryKey ? `${name}:${deliveryKey}` : name;
    })
    .join('|');

/** The places that a rule wants, the same on every device. */
export function candidatePositions(
  { frequency, type }: InterstitialConfigItem,
  horizon: number,
  configHash: string,
): number[] {
  const { min, max } =
    frequency.strategy === 'fixed' ? { min: frequency.everyN, max: frequency.everyN } : frequency;
  if (!(min >= 1 && max >= 0)) return [];

  const gap = (step: number) =>
    min + Math.floor((djb2Hash(`${configHash}:${type}:${step}`) * (max - min + 1)) / 2 ** 32);
  const positions: number[] = [];
  for (
    let position = gap(0);
    position < horizon && positions.length < horizon;
    position += gap(positions.length)
  ) {
    positions.push(position);
  }
  return positions;
}

/** Every place of every rule, without caps. The weaker rule's card moves on to the next free place. */
export function generatePlacementMap(
  rules: readonly InterstitialConfigItem[],
  horizon = PLACEMENT_HORIZON,
): PlacementMap {
  const configHash = hashConfigs(rules);
  const map = new Map<number, InterstitialConfigItem>();
  for (const rule of byPriority(rules)) {
    for (let position of candidatePositions(rule, horizon, configHash)) {
      while (map.has(position)) position++;
      if (position < horizon) map.set(position, rule);
    }
  }
  return map;
}

/** The rule of a place, while its cap allows one more card. */
export function shouldRenderInterstitial(
  position: number,
  map: PlacementMap,
  counts: SessionCounts,
): InterstitialConfigItem | undefined {
  const rule = map.get(position);
  return rule && (rule.maxPerSession === -1 || (counts[rule.type] ?? 0) < rule.maxPerSession)
    ? rule
    : undefined;
}

/**
 * The cards of a feed with so many deals, in rising order. A card that has been seen keeps its place; what the
 * caps leave goes to the earliest of the others.
 */
export function grantPlacements(
  map: PlacementMap,
  dealCount: number,
  seenCounts: SessionCounts,
  committed: ReadonlySet<number>,
): [position: number, rule: InterstitialConfigItem][] {
  const counts = { ...seenCounts };
  return [...map]
    .filter(([position]) => position < dealCount)
    .sort(([one], [other]) => one - other)
    .filter(([position, { type }]) => {
      if (committed.has(position)) return true;
      if (!shouldRenderInterstitial(position, map, counts)) return false;
      counts[type] = (counts[type] ?? 0) + 1;
      return true;
    });
}
