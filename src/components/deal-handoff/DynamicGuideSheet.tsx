import { type Ref, useImperativeHandle, useState } from 'react';

import { AppBottomSheet, SIDEWAYS_CONTENT } from '@/components/design-system/sheet/AppBottomSheet';
import { useSheetBackHandler } from '@/components/design-system/sheet/useSheetBackHandler';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useFootTaken } from '@/hooks/useFootTaken';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealClaimingGuideContent, type GuideProgress } from './DealClaimingGuideContent';

export interface DynamicGuideSheetHandle {
  present(deal: ProductDeal): void;
  dismiss(): void;
}

const SNAP_POINTS = ['92%'];

/** The steps for claiming a deal, in a sheet. */
export function DynamicGuideSheet({ ref }: { ref: Ref<DynamicGuideSheetHandle> }) {
  const { track } = useAnalytics();
  const [deal, setDeal] = useState<ProductDeal>();
  const [visible, setVisible] = useState(false);

  useImperativeHandle(ref, () => ({
    present(presented) {
      setDeal(presented);
      setVisible(true);
      track('guide_sheet_opened', { deal_id: presented.asin, deal_title: presented.title });
    },
    dismiss: () => setVisible(false),
  }));

  function leave({ currentStep, totalSteps }: GuideProgress = { currentStep: 0, totalSteps: 0 }) {
    if (!visible) return;
    setVisible(false);
    track('guide_sheet_closed', {
      deal_id: deal?.asin,
      final_step: currentStep + 1,
      total_steps: totalSteps,
      completed: currentStep === totalSteps - 1,
    });
  }

  // Only leaving by the back key is reported, so the key is handled here and not by the sheet.
  useSheetBackHandler(visible, leave);
  useFootTaken(visible);

  if (!deal) return null;
  return (
    <AppBottomSheet
      visible={visible}
      covered
      snapPoints={SNAP_POINTS}
      handleComponent={null}
      {...SIDEWAYS_CONTENT}
      onClose={() => setVisible(false)}
    >
      <DealClaimingGuideContent
        deal={deal}
        onClose={leave}
        onStepProgressed={({ currentStep, totalSteps, title }) =>
          track('guide_sheet_step_progressed', {
            deal_id: deal.asin,
            step_number: currentStep + 1,
            total_steps: totalSteps,
            step_title: title,
          })
        }
      />
    </AppBottomSheet>
  );
}
