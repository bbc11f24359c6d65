import { useEffect, useState } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { readClipboard } from '@/lib/platform/clipboard';
import { triggerSelection } from '@/lib/platform/haptics';
import { handInTypedReferral } from '@/lib/referrals';
import { storage } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { capitalized } from '@korvanta/utils/texts';

import { useOnboardingAnalytics } from '../OnboardingExperimentContext';

const { REFERRAL_ID } = STORAGE_KEYS_TRACKING;
const CHECK_DELAY_MS = 500;

export type ReferralCodeStatus = 'validating' | 'valid' | 'invalid';

interface Check {
  status: ReferralCodeStatus;
  referrerFirstName?: string;
}

const logError = (message: string, error: unknown) =>
  logger.error({ context: LOG_CONTEXTS.UI }, message, error);

/** An invitation names the code in the quotation marks of its language, and they are often copied along. */
const cleanCode = (text: string) => text.replace(/["'„“”‚‘’«»]/g, '').trim();

async function checkCode(code: string): Promise<Check> {
  try {
    const { data, error } = await supabase.rpc('check_referral_code_valid', { code: code.toLowerCase() });
    if (error) logError('Failed to validate referral code:', error);
    if (data?.[0]?.is_valid !== true) return { status: 'invalid' };
    const name: string = (data[0].referrer_name ?? '').trim().split(' ')[0];
    return { status: 'valid', referrerFirstName: capitalized(name) };
  } catch (error) {
    logError('Error validating referral code:', error);
    return { status: 'invalid' };
  }
}

async function recordCode(code: string): Promise<void> {
  // First, so that the code is kept whatever the backend does.
  await storage.setItem(REFERRAL_ID, code);
  const { success, message } = await handInTypedReferral(code);
  if (!success) throw new Error(message);
}

/** A friend's code: checked while it is typed, and submitted when the shopper moves on. */
export function useReferralCodeEntry(isCurrentSlide: boolean) {
  const { track } = useOnboardingAnalytics();
  /** Null until somebody has entered something: whoever empties the field wants it empty. */
  const [entered, setText] = useState<string | null>(null);
  const text = entered ?? '';
  const [check, setCheck] = useState<Check | null>(null);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [revealedBy, setRevealedBy] = useState<'shopper' | 'storedCode' | null>(null);

  useEffect(() => {
    const code = cleanCode(text);
    if (!code || isSubmitted) return;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setCheck({ status: 'validating' });
      const answer = await checkCode(code);
      if (isCurrent) setCheck(answer);
    }, CHECK_DELAY_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
      setCheck(null);
    };
  }, [text, isSubmitted]);

  useEffect(() => {
    if (!isCurrentSlide || entered !== null) return;
    let isCurrent = true;
    void storage.getItem(REFERRAL_ID).then((stored) => {
      if (!isCurrent || !stored?.trim()) return;
      setText(stored.trim());
      setRevealedBy((earlier) => earlier ?? 'storedCode');
    });
    return () => {
      isCurrent = false;
    };
  }, [isCurrentSlide, entered]);

  function reveal() {
    triggerSelection();
    void track('onboarding_referral_reveal_tapped');
    setRevealedBy('shopper');
  }

  const paste = () =>
    readClipboard().then(
      (pasted) => void (pasted.trim() && setText(pasted.trim())),
      (error) => logError('Failed to paste from clipboard:', error),
    );

  /** Never fails. */
  async function submitReferralCode(): Promise<void> {
    const code = cleanCode(text);
    if (!code || isSubmitted) return;
    try {
      await recordCode(code);
      setIsSubmitted(true);
      void track('onboarding_referral_code_submitted', { code });
    } catch (error) {
      logError('Failed to submit referral code:', error);
      void track('onboarding_referral_code_failed', { error: String(error) });
    }
  }

  return { text, setText, check, isSubmitted, revealedBy, reveal, paste, submitReferralCode };
}

export type ReferralCodeEntry = ReturnType<typeof useReferralCodeEntry>;
