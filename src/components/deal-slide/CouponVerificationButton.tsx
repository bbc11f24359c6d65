import { useEffect, useRef, useState } from 'react';
import { useTranslations } from 'use-intl';

import { getVerifiedLabel } from '@/components/deal-handoff/getVerifiedRelativeTime';
import { type PromoToCheck, usePromoCheck } from '@/components/deal-handoff/usePromoCheck';
import { PromoCodeAction, type PromoCodeActionProps } from '@/components/design-system/PromoCodeAction';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';
import { isManualDealBitwise, isWithinManualPromoWindow } from '@korvanta/utils/deals/manualPromo';

import { getManualCouponVerificationSnapshot } from './action/manualCoupon';

export interface CouponVerificationButtonProps extends PromoToCheck {
  verificationEnabled?: boolean;
  bitwiseType?: number | null;
  lastVerifiedPromo?: string | null;
  verifierVerified?: boolean | null;
  verifierVerifiedAt?: string | null;
  /** Resolves to whether the code is on the clipboard. */
  onCopyAndOpen: (code: string) => Promise<boolean>;
}

const COPIED_MS = 2000;

/** A deal's code with what is known of whether it works. When the check fails, nothing is claimed. */
export function CouponVerificationButton(props: CouponVerificationButtonProps) {
  const { code, verificationEnabled = true, onCopyAndOpen } = props;
  const t = useTranslations('components.deals.couponVerification');
  const common = useTranslations('common');
  const isInfluencer = useInfluencerModeStore((mode) => mode.value);
  const isFresh = useByTheClock(() => isWithinManualPromoWindow(props.lastVerifiedPromo));
  const manual = getManualCouponVerificationSnapshot({
    ...props,
    isManualPromo: isManualDealBitwise(props.bitwiseType),
    isFresh,
  });
  const checked = usePromoCheck(props, verificationEnabled && !manual);
  const { state, lastVerified } = manual ?? checked;
  const verified = useByTheClock(() => getVerifiedLabel(lastVerified, common)) ?? common('verifiedPromo');
  const isCopying = useRef(false);
  const [copied, setCopied] = useState(false);

  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  async function copy() {
    if (isCopying.current) return;
    isCopying.current = true;
    setCopied(await onCopyAndOpen(code));
    isCopying.current = false;
  }

  function describe(): PromoCodeActionProps['verification'] {
    if (!verificationEnabled || state === 'unknown') return undefined;
    if (state === 'verifying') return { status: state, label: common('checking') };
    if (state === 'invalid') return { status: state, label: common('invalidPromo') };
    if (state === 'unverified' && !isInfluencer) {
      return { status: 'user-verified', label: common('userVerified'), detail: t('userVerifiedNote') };
    }
    return { status: 'verified', label: verified };
  }

  return (
    <PromoCodeAction
      code={code}
      verification={describe()}
      copied={copied}
      onPress={copy}
      testID="coupon-verification-button"
    />
  );
}
