import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { KorvantaWordmark } from '@/components/design-system/artwork/KorvantaWordmark';
import { greys } from '@/components/design-system/greys';
import { XCircle } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { RetailerAction } from '@/components/design-system/RetailerAction';
import { tints } from '@/components/design-system/tints';
import { useByTheClock } from '@/hooks/useByTheClock';
import { getRetailerName } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { getVerifiedLabel } from '../getVerifiedRelativeTime';
import { PromoCodeTicket } from '../PromoCodeTicket';
import { SpinningLoader } from '../SpinningLoader';
import { usePromoCheck } from '../usePromoCheck';

interface CodeSheetContentProps {
  deal: ProductDeal;
  code: string;
  /** Absent without a countdown; the code is then checked here. */
  secondsLeft?: number;
  onOpenStore: () => void;
  onOpenGuide: () => void;
  onBrowse: () => void;
}

export function CodeSheetContent({ deal, code, secondsLeft, ...actions }: CodeSheetContentProps) {
  const t = useTranslations('components.deals.promoCodeSheet');
  const common = useTranslations('common');
  const isEbay = deal.platform === 'ebay';
  const verdict = usePromoCheck(
    { asin: deal.asin, code, merchantId: deal.merchant_id },
    secondsLeft === undefined && !isEbay && code !== '',
  );
  const verifiedAt = verdict.lastVerified || deal.promo_verifier_verified_at || deal.last_verified_promo;
  const verified = useByTheClock(() => getVerifiedLabel(isEbay ? null : verifiedAt, common));

  if (verdict.state === 'invalid') {
    return (
      <View style={styles.content}>
        <XCircle size={56} color={tints.red} />
        <AppText size="2xl" accessibilityRole="header" style={styles.title}>
          {t('status.invalid.title')}
        </AppText>
        <AppText style={styles.status}>{t('status.invalid.description')}</AppText>
        <View style={styles.action}>
          <PrimaryAction label={t('status.invalid.browseOtherDeals')} onPress={actions.onBrowse} />
        </View>
      </View>
    );
  }

  const store = getRetailerName(deal);
  const isVerifying = verdict.state === 'verifying';

  return (
    <View style={styles.content}>
      <KorvantaWordmark width={116} />
      <View style={styles.heading}>
        <AppText size="3xl" accessibilityRole="header" style={styles.title}>
          {t('status.verified.title')}
        </AppText>
        <View style={styles.statusLine}>
          {isVerifying && <SpinningLoader size={17} />}
          <AppText size="sm" style={styles.status}>
            {isVerifying ? t('status.verifying.status') : (verified ?? t('status.verified.ready'))}
          </AppText>
        </View>
        {secondsLeft !== undefined && (
          <AppText style={styles.countdown}>{t('openingStoreIn', { store, seconds: secondsLeft })}</AppText>
        )}
      </View>
      <PromoCodeTicket code={code} guideLabel={t('guide.howToApply')} onPress={actions.onOpenGuide} />
      <View style={styles.action}>
        <RetailerAction
          retailerName={store}
          loading={isVerifying}
          onPress={actions.onOpenStore}
          testID="promo-code-open-store"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 18 },
  heading: { alignItems: 'center', gap: 6 },
  title: { textAlign: 'center', color: greys.title },
  statusLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  status: { textAlign: 'center', color: greys.body },
  countdown: { textAlign: 'center', fontWeight: '600', fontVariant: ['tabular-nums'], color: greys.ink },
  action: { alignSelf: 'stretch' },
});
