import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { SurveySheet } from '@/components/reviews/ReviewSurveyModal';
import { SavingsReceiptCard } from '@/components/savings/SavingsReceiptCard';
import { SavingsStatement } from '@/components/savings/SavingsStatement';
import { SavingsWrapped } from '@/components/savings/SavingsWrapped';
import type { UserSavingsResponse } from '@korvanta/api';

import { popupDealFixture as deal } from './fixtures';

const TABS = {
  purchase: 'previewReplay',
  profile: 'previewProfile',
  statement: 'previewStatement',
  wrapped: 'previewWrapped',
} as const;

type Tab = keyof typeof TABS;

const year = new Date().getUTCFullYear();

const SUMMARY: UserSavingsResponse = {
  total_savings: 2851,
  purchase_count: 38,
  year,
  yearly_savings: 2851,
  yearly_purchase_count: 38,
  monthly_savings: [240, 320, 612, 310, 280, 350, 339, 260, 140, 0, 0, 0],
  yearly_percentile: 94,
  monthly_percentile: 94,
  purchases: [
    { title: 'Ninja Slushi Maker', savings_amount: 120, day: '09-02', category: 'Home & Kitchen' },
    { title: 'Sony WH-1000XM5', savings_amount: 98, day: '09-01', category: 'Electronics' },
    { title: 'Q-tips Cotton Swabs', savings_amount: 4, day: '08-31', category: 'Home & Kitchen' },
  ].map(({ day, ...purchase }, place) => ({
    ...purchase,
    event_id: `preview-${place + 1}`,
    deal_hash: `preview-${place + 1}`,
    occurred_at: `${year}-${day}T00:00:00Z`,
  })),
};

function Purchase({ onSeeSavings }: { onSeeSavings: () => void }) {
  const [isAsking, setIsAsking] = useState(true);
  const close = () => setIsAsking(false);
  return (
    <View style={styles.purchase}>
      <View style={styles.deal}>
        <CachedImage source={{ uri: deal.image }} contentFit="contain" style={styles.picture} />
        <AppText style={styles.strong}>{deal.title}</AppText>
      </View>
      {isAsking && (
        <View style={StyleSheet.absoluteFill}>
          <SurveySheet
            deal={deal}
            surveyData={{ asin: 'PREVIEW', user_id: 'preview', deal_hash: 'PREVIEW' }}
            callbacks={{ onPositiveFeedback: close, onNegativeFeedback: close }}
            onConfirmPurchase={async () => ({ totalSavings: 2851, savingsAmount: 4, year })}
            onSeeSavings={onSeeSavings}
            onClose={close}
          />
        </View>
      )}
    </View>
  );
}

/** Plays the savings moments with sample data: nothing is asked for, stored or reported. */
export function SavingsPreview() {
  const t = useTranslations('components.savings');
  const [{ tab, replays }, setShown] = useState({ tab: 'purchase' as Tab, replays: 0 });
  const select = (next: Tab) => () => setShown({ tab: next, replays: replays + 1 });

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <View style={styles.tabs}>
        {(Object.keys(TABS) as Tab[]).map((each) => (
          <AppPressable
            key={each}
            accessibilityRole="button"
            accessibilityState={{ selected: each === tab }}
            onPress={select(each)}
            style={[styles.tab, each !== tab && styles.unselected]}
          >
            <AppText size="xs" style={styles.strong}>
              {t(TABS[each])}
            </AppText>
          </AppPressable>
        ))}
      </View>
      {tab === 'purchase' && <Purchase key={replays} onSeeSavings={select('statement')} />}
      {tab === 'profile' && (
        <View style={styles.deal}>
          <SavingsReceiptCard data={SUMMARY} onPress={select('statement')} />
        </View>
      )}
      {(tab === 'statement' || tab === 'wrapped') && (
        <SavingsStatement data={SUMMARY} preview onWrapped={select('wrapped')} />
      )}
      {tab === 'wrapped' && <SavingsWrapped data={SUMMARY} onClose={select('statement')} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F7F7F6' },
  tabs: { flexDirection: 'row', paddingHorizontal: 8 },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  unselected: { opacity: 0.5 },
  strong: { fontWeight: '700', textAlign: 'center' },
  purchase: { flex: 1, backgroundColor: '#FFFFFF' },
  deal: { padding: 16, gap: 12 },
  picture: { width: '100%', height: 350 },
});
