import { answerWithin } from '@/lib/completesWithin';
import { supabase } from '@/lib/supabase';
import { isRecord } from '@korvanta/utils/isRecord';
import { extractErrorMessage } from '@korvanta/utils/logger/extract';

export interface SpinFailure {
  ok: false;
  message: string;
  code?: string;
  details?: string;
  status?: number;
  /** The backend has refused the win. After any other failure the win still counts, and is reported again. */
  isRefusal?: boolean;
}

export type SpinAwardResult = { ok: true } | SpinFailure;

interface DailySpinStatus {
  claimed?: boolean;
  entries?: number | null;
  next_available_at?: string | null;
}

export const isDailySpinAlreadyClaimed = (result: SpinAwardResult): boolean =>
  !result.ok && /already claimed/i.test(result.message);

/** The wheel's button stays busy for this long at most. */
const LONGEST_WAIT_MS = 10_000;

const ask = (procedure: string, parameters?: object) =>
  answerWithin(supabase.rpc(procedure, parameters), LONGEST_WAIT_MS, 'The wheel got no answer in time');

export async function checkDailySpinClaimed(): Promise<DailySpinStatus> {
  const { data, error } = await ask('check_daily_spin_claimed');
  if (error) throw error;
  return data ?? {};
}

const textOf = (value: unknown) => (value ? String(value) : undefined);

/** Saves today's spin, also one that has won nothing. Never fails. */
export async function awardDailySpinEntries(entries: number): Promise<SpinAwardResult> {
  try {
    const { data, error, status } = await ask('award_daily_spin_entries', { p_entries: entries });
    if (error)
      return {
        ok: false,
        message: error.message,
        code: textOf(error.code),
        details: textOf(error.details),
        status,
      };
    if (data?.success !== false) return { ok: true };
    const reason: Record<string, unknown> = isRecord(data.error) ? data.error : { message: data.error };
    return {
      ok: false,
      isRefusal: true,
      message: textOf(reason.message) ?? 'Server rejected entries',
      code: textOf(reason.code),
      details: textOf(reason.details),
      status,
    };
  } catch (error) {
    return { ok: false, message: extractErrorMessage(error) };
  }
}
