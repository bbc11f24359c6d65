import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';
import { getCurrentUserId, supabase } from '@/lib/supabase';
import { isRecord } from '@korvanta/utils/isRecord';
import { extractErrorMessage } from '@korvanta/utils/logger/extract';
import { filledText } from '@korvanta/utils/texts';

import type { PowerUserSurveySubmission } from './powerUserSurvey';

export const SURVEY_SUBMISSION_TIMEOUT_MS = 10_000;

interface SurveyOutcome {
  bonusSpinGranted: boolean;
  /** The answers were not saved. An answer that is merely late is no failure. */
  failed: boolean;
}

const warn = (error: unknown) => logger.warn('[SurveyBonusSpin] Failed to save survey', error);

async function save({
  favorite,
  ideas,
  change,
  section,
  source,
}: PowerUserSurveySubmission): Promise<SurveyOutcome> {
  try {
    const { data, error } = await supabase.rpc('submit_power_user_survey', {
      p_favorite: favorite,
      p_ideas: ideas,
      p_rant: change,
      p_section: section,
      p_source: source,
    });
    if (error || data?.ok !== true) throw error ?? new Error('Survey was refused');
    return { bonusSpinGranted: data.bonusSpinAvailable === true, failed: false };
  } catch (error) {
    warn(error);
    return { bonusSpinGranted: false, failed: true };
  }
}

/** Never fails. A spin that is granted after the wait is told to `onLateGrant`, if its shopper is still there. */
export async function submitPowerUserSurveyToServer(
  submission: PowerUserSurveySubmission,
  { onLateGrant }: { onLateGrant?: () => void } = {},
): Promise<SurveyOutcome> {
  const shopper = getCurrentUserId();
  const outcome = save(submission);
  if (await completesWithin(outcome, SURVEY_SUBMISSION_TIMEOUT_MS)) return outcome;
  warn(new Error('Survey submission timed out'));
  void outcome.then(async ({ bonusSpinGranted }) => {
    if (bonusSpinGranted && (await getCurrentUserId()) === (await shopper)) onLateGrant?.();
  });
  return { bonusSpinGranted: false, failed: false };
}

export async function checkSurveyBonusSpinAvailable(): Promise<boolean> {
  try {
    const { data, error } = await supabase.rpc('get_survey_bonus_spin_available');
    return !error && data === true;
  } catch {
    return false;
  }
}

type ClaimResult =
  | { ok: true }
  | { ok: false; message: string; code?: string; details?: string; status?: number; isRefusal?: boolean };

/** Never fails. */
export async function claimSurveyBonusSpin(entries: number): Promise<ClaimResult> {
  try {
    const { data, error, status } = await supabase.rpc('claim_survey_bonus_spin', { p_entries: entries });
    if (error) return { ok: false, message: error.message, code: error.code, details: error.details, status };
    if (!data || data.success === true) return { ok: true };
    const refusal: Record<string, unknown> = isRecord(data.error) ? data.error : { message: data.error };
    const message = filledText(refusal.message) ?? 'Server rejected bonus spin';
    return {
      ok: false,
      message,
      code: filledText(refusal.code),
      details: filledText(refusal.details),
      status,
      isRefusal: true,
    };
  } catch (error) {
    return { ok: false, message: extractErrorMessage(error) };
  }
}
