import type { CommentSubmitOutcome } from './commentThread';

export const COMMENT_MIN_LENGTH = 2;
export const COMMENT_MAX_LENGTH = 1000;

export function hasCommentLength(text: string): boolean {
  const { length } = text.trim();
  return length >= COMMENT_MIN_LENGTH && length <= COMMENT_MAX_LENGTH;
}

const EXPLAINED_REASONS = [
  'spam',
  'harassment',
  'hate',
  'sexual',
  'profanity',
  'self_promo',
  'off_topic_link',
  'off_topic',
  'politics',
] as const;

/** The key of the text that tells why a comment was not saved. */
export function commentFailureMessage(
  outcome: Exclude<CommentSubmitOutcome, { status: 'posted' }>,
  isEdit: boolean,
) {
  if (outcome.status === 'rate_limited') return 'rateLimited';
  if (outcome.status === 'signed_out') return 'sessionExpired';
  if (outcome.status === 'error') return isEdit ? 'editError' : 'errorGeneric';
  return `rejected.${EXPLAINED_REASONS.find((reason) => reason === outcome.reason) ?? 'other'}` as const;
}
