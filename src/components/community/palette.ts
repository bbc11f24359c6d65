import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';

export const COMMUNITY_SURFACE = '#F4F5F7';
export const COMMUNITY_CARD = '#FFFFFF';
export const COMMUNITY_INK = greys.ink;
export const COMMUNITY_BODY = greys.body;
export const COMMUNITY_MUTED = greys.muted;
export const COMMUNITY_SUBTLE = greys.faint;
export const COMMUNITY_HAIRLINE = '#EEF0F3';
export const COMMUNITY_PILL = '#F1F2F4';
export const COMMUNITY_CARD_SHADOW = '0px 6px 16px rgba(17, 24, 39, 0.07)';
export const COMMUNITY_UPVOTE = '#FF5E24';
export const COMMUNITY_UPVOTE_DEEP = tints.deepOrange;
export const COMMUNITY_DOWNVOTE = '#5B5BD6';
export const COMMUNITY_DOWNVOTE_SURFACE = '#EEF0FF';

/** The direction of the community's gradients. */
export const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } } as const;
