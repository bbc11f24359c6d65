import { statusCodeOf } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';

export const COMMUNITY_REPORT_REASONS = [
  'spam',
  'harassment',
  'misleading',
  'inappropriate',
  'other',
] as const;

export type CommunityReportReason = (typeof COMMUNITY_REPORT_REASONS)[number];

export const COMMUNITY_REPORT_DETAILS_MAX_LEN = 500;

export const isCommunityReportReason = (value: unknown): value is CommunityReportReason =>
  COMMUNITY_REPORT_REASONS.some((reason) => reason === value);

export function communityReportErrorCode(error: unknown): string | undefined {
  if (!isRecord(error)) return undefined;
  if (isRecord(error.response) && typeof error.response.error === 'string') return error.response.error;
  return typeof error.message === 'string' ? /"error"\s*:\s*"([a-z_]+)"/.exec(error.message)?.[1] : undefined;
}

/** The key of the text that tells why a report was not taken. */
export function reportFailureMessage(error: unknown) {
  const status = statusCodeOf(error);
  if (status === 401) return 'sessionExpired';
  if (status === 429) return 'rateLimited';
  const code = communityReportErrorCode(error);
  if (code === 'own_post') return 'ownPost';
  return code === 'own_comment' ? 'ownComment' : 'error';
}
