import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet, SIDEWAYS_CONTENT } from '@/components/design-system/sheet/AppBottomSheet';
import { incrementMemoryCounter, markMemoryEvent } from '@/lib/memory/marks';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getColourOptions } from '@korvanta/utils/deals/variantOptions';

import { FunnelRelatedDeals } from './FunnelRelatedDeals';
import { useFunnelSimilarDeals } from './useFunnelSimilarDeals';

export interface FunnelMoreSheetHandle {
  /** For the deal of the slide at `index`. */
  present(deal: ProductDeal, index: number): void;
  dismiss(): void;
}

interface FunnelMoreSheetProps {
  ref: Ref<FunnelMoreSheetHandle>;
  /** As they are now: a deal's other colours can come while the sheet is open. */
  slides?: readonly { deal: ProductDeal }[];
  onVariantSelect: (index: number, variant: ProductDeal) => void;
  onSimilarSelect: (deal: ProductDeal) => void;
}

/** "More like this": other colours of a slide's deal, and similar deals. */
export function FunnelMoreSheet({ ref, slides, onVariantSelect, onSimilarSelect }: FunnelMoreSheetProps) {
  const t = useTranslations('components.deals.dealFunnel');
  const failure = useTranslations('components.deals.dealsGrid.error');
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { loadSimilar, loadMoreSimilar, ...similar } = useFunnelSimilarDeals();
  const hasChosen = useRef(false);
  const [held, setHeld] = useState<{ deal: ProductDeal; index: number }>();
  const [visible, setVisible] = useState(false);

  useImperativeHandle(ref, () => ({
    present(deal, index) {
      incrementMemoryCounter('more_sheet_opened');
      markMemoryEvent('more_sheet_opened');
      hasChosen.current = false;
      setHeld({ deal, index });
      setVisible(true);
      void loadSimilar(deal);
    },
    dismiss: () => setVisible(false),
  }));

  /** The cards can still be pressed while the sheet sinks. */
  function choose(choice: () => void) {
    if (hasChosen.current) return;
    hasChosen.current = true;
    setVisible(false);
    choice();
  }

  if (!held) return null;
  const newest = slides?.[held.index]?.deal;
  // While the sheet sinks, the slide can hold the chosen colour already.
  const deal = newest && newest.deal_hash === held.deal.deal_hash ? newest : held.deal;
  const isEmpty =
    !similar.isLoadingSimilar && similar.similarItems.length + getColourOptions(deal).length === 0;
  return (
    <AppBottomSheet
      {...SIDEWAYS_CONTENT}
      visible={visible}
      maxDynamicContentSize={Math.round(height * 0.94)}
      accessibilityLabel={t('moreLikeThis')}
      onClose={() => setVisible(false)}
    >
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 16) }}
      >
        <FunnelRelatedDeals
          {...similar}
          deal={deal}
          onLoadMoreSimilar={() => loadMoreSimilar(held.deal)}
          onVariantSelect={(variant) => choose(() => onVariantSelect(held.index, variant))}
          onSimilarSelect={(deal) => choose(() => onSimilarSelect(deal))}
        />
        {isEmpty && similar.hasFailedSimilar && (
          <ContentState
            kind="error"
            placement="section"
            title={failure('title')}
            description={failure('description')}
            action={{ label: failure('button'), onPress: () => void loadSimilar(held.deal) }}
          />
        )}
        {isEmpty && !similar.hasFailedSimilar && (
          <AppText style={styles.nothing}>{t('noDealsAvailable')}</AppText>
        )}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  nothing: { paddingVertical: 32, textAlign: 'center', color: greys.body },
});
