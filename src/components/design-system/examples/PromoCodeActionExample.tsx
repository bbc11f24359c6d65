/*
 * Shows the promo code button in each state of verification, and also disabled and just copied.
 * The states come from props alone, so a tap changes nothing.
 */
import { useTranslations } from 'use-intl';

import { PromoCodeAction } from '../PromoCodeAction';
import { doNothing, ExampleStack, SAMPLE_PROMO_CODE } from './exampleParts';

export default function PromoCodeActionExample() {
  const t = useTranslations('common');
  const note = useTranslations('components.deals.couponVerification')('userVerifiedNote');
  // Without as const, status would widen to string and lose the literal type that tells the states
  // apart; the objects written inline get theirs from the prop.
  const verified = { status: 'verified', label: t('verifiedPromo') } as const;
  // Only the user-verified state carries a detail besides its label.
  return (
    <ExampleStack>
      <PromoCodeAction code={SAMPLE_PROMO_CODE} verification={verified} onPress={doNothing} />
      <PromoCodeAction
        code="CHECKING"
        verification={{ status: 'verifying', label: t('checking') }}
        onPress={doNothing}
      />
      <PromoCodeAction code="DISABLED" verification={verified} disabled onPress={doNothing} />
      <PromoCodeAction code="COPIED20" verification={verified} copied onPress={doNothing} />
      <PromoCodeAction
        code="USER15"
        verification={{ status: 'user-verified', label: t('userVerified'), detail: note }}
        onPress={doNothing}
      />
      <PromoCodeAction
        code="INVALID10"
        verification={{ status: 'invalid', label: t('invalidPromo') }}
        onPress={doNothing}
      />
    </ExampleStack>
  );
}
