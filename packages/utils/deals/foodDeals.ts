/*
 * Turns the written claim instructions of a food deal into typed parts, and its dates into the
 * shopper's language. The text is cut into lines, and a line becomes either a detail of the offer
 * or a block; the blocks can then be folded into lists for display. Both steps keep the order of
 * the lines, and the folding depends on it, as it compares a block with the group just before it.
 */
import { FOOD_DEAL_HASH_PREFIX } from './dealHash';
import { toDealDate } from './dealTime';
import type { ProductDeal } from './productDeal';

export interface FoodDealClaimBlock {
  kind: 'bullet' | 'step' | 'heading' | 'paragraph';
  text: string;
}

export interface FoodDealClaimDetail {
  key: 'promoCode' | 'valid' | 'region' | 'eligibility';
  value: string;
}

/** How to claim a food deal, read from the text that somebody wrote for it. */
export interface FoodDealClaimText {
  blocks: FoodDealClaimBlock[];
  details: FoodDealClaimDetail[];
}

export type FoodDealClaimGroup =
  { kind: 'bullets' | 'steps'; items: string[] } | { kind: 'heading' | 'paragraph'; text: string };

export const isFoodDeal = (deal: Partial<Pick<ProductDeal, 'deal_hash'>>): boolean =>
  deal.deal_hash?.startsWith(FOOD_DEAL_HASH_PREFIX) ?? false;

/** Lines that state a detail of the offer; the first pattern that fits counts. */
export const FOOD_DEAL_DETAIL_PATTERNS: readonly { key: FoodDealClaimDetail['key']; pattern: RegExp }[] = [
  { key: 'promoCode', pattern: /^promo code:\s*(.+)$/i },
  { key: 'valid', pattern: /^valid(?::|\s)\s*(.+)$/i },
  { key: 'region', pattern: /^region:\s*(.+)$/i },
  { key: 'eligibility', pattern: /^eligibility:\s*(.+)$/i },
];

export function parseFoodDealClaimText(text: string | null | undefined): FoodDealClaimText {
  const lines = (text ?? '').split('\n').map((line) => line.trim());
  const claim: FoodDealClaimText = { blocks: [], details: [] };
  // Blank lines go first, so bullets with an empty line between them still end up as neighbours
  // and form one list.
  for (const line of lines.filter(Boolean)) {
    const detail = claimDetail(line);
    if (detail) claim.details.push(detail);
    else claim.blocks.push(claimBlock(line));
  }
  return claim;
}

function claimDetail(line: string): FoodDealClaimDetail | undefined {
  for (const { key, pattern } of FOOD_DEAL_DETAIL_PATTERNS) {
    // A label with nothing behind it fits no pattern: "Promo code:" alone falls through to the
    // blocks and becomes a heading there.
    const value = pattern.exec(line)?.[1]?.trim();
    if (value) return { key, value };
  }
  return undefined;
}

function claimBlock(line: string): FoodDealClaimBlock {
  // The space after the mark is required, so "-5% on drinks" stays a paragraph; likewise "1) Open
  // the app" is a step below, but "12.50 off" is not.
  const bullet = /^[-•*–]\s+(.*)$/.exec(line);
  if (bullet) return { kind: 'bullet', text: bullet[1]! };
  const step = /^\d{1,2}[.)]\s+(.*)$/.exec(line);
  if (step) return { kind: 'step', text: step[1]! };
  return { kind: isHeading(line) ? 'heading' : 'paragraph', text: line };
}

function isHeading(line: string): boolean {
  // A single word with a colon, such as "Note:", has no space in it and stays a paragraph.
  if (line.endsWith(':') && line.length <= 60 && /\s/.test(line)) return true;
  return /\s[—–]\s/.test(line) && line.length <= 90 && !/[.!?]$/.test(line);
}

/** Neighbouring bullets make one list, and so do neighbouring steps. */
export function groupFoodDealClaimBlocks(blocks: readonly FoodDealClaimBlock[]): FoodDealClaimGroup[] {
  const groups: FoodDealClaimGroup[] = [];
  for (const { kind, text } of blocks) {
    if (kind === 'heading' || kind === 'paragraph') {
      groups.push({ kind, text });
      continue;
    }
    const listKind = kind === 'bullet' ? 'bullets' : 'steps';
    const last = groups.at(-1);
    // The list that grows was created here, so the caller's blocks stay unchanged; a paragraph
    // between two bullets starts a second list.
    if (last?.kind === listKind) last.items.push(text);
    else groups.push({ kind: listKind, items: [text] });
  }
  return groups;
}

/** "5 November 2026", the day it is in UTC. */
export function formatFoodDealEndDate(date: string | Date | null | undefined, locale: string): string | null {
  const end = toDealDate(date);
  if (Number.isNaN(end.getTime())) return null;
  return end.toLocaleDateString(locale, { year: 'numeric', month: 'long', day: 'numeric', timeZone: 'UTC' });
}

/** Writes the dates within a text ("2026-11-05") as the shopper does. */
export function formatFoodDealValidity(text: string, locale: string): string {
  return text.replace(/\b(\d{4})-(\d{2})-(\d{2})\b/g, (written) => {
    // Without a zone the text is read as local time and also shown in local time, so the day stays
    // as written. Midday keeps it clear of clock changes. An impossible month, as in "2026-13-01",
    // leaves the text as it was.
    const noon = new Date(`${written}T12:00:00`);
    return Number.isNaN(noon.getTime())
      ? written
      : noon.toLocaleDateString(locale, { year: 'numeric', month: 'short', day: 'numeric' });
  });
}
