import { useFocusEffect } from 'expo-router';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';

import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_UI } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { dismissCopyFailure } from './copyPromoCode';
import { PromoCodeReminderSheet, type PromoCodeReminderSheetHandle } from './PromoCodeReminderSheet';
import { PromoCodeSheet, type PromoCodeSheetHandle } from './PromoCodeSheet';

export interface PromoCodeFlowHandle {
  /** For a code that has just been copied. */
  present(deal: ProductDeal, code: string): void;
}

interface PromoCodeFlowProps {
  ref: Ref<PromoCodeFlowHandle>;
  /** Gets the deal at its retailer. */
  onViewDeal: (deal: ProductDeal) => unknown;
  onCountdownCancel?: () => void;
  /** Without it a code for eBay, where nothing is forgotten so easily, goes straight to the countdown. */
  remindsForEveryStore?: boolean;
}

const COUNTDOWN_SECONDS = 5;

/** What follows a copied code: the reminder for the very first one, then the countdown to the store. */
export function PromoCodeFlow({
  ref,
  onViewDeal,
  onCountdownCancel,
  remindsForEveryStore,
}: PromoCodeFlowProps) {
  const reminder = useRef<PromoCodeReminderSheetHandle>(null);
  const sheet = useRef<PromoCodeSheetHandle>(null);
  // A second press can come before the reminder covers the button.
  const isReminding = useRef(false);

  useFocusEffect(useCallback(() => dismissCopyFailure, []));

  const countDown = (deal: ProductDeal, code: string) =>
    sheet.current?.present(deal, code, COUNTDOWN_SECONDS);

  useImperativeHandle(ref, () => ({
    present(deal, code) {
      if (isReminding.current) return;
      const wasReminded = mmkv.getBoolean(STORAGE_KEYS_UI.PROMO_CODE_REMINDER_SHOWN);
      if (wasReminded || (deal.platform === 'ebay' && !remindsForEveryStore)) return countDown(deal, code);
      isReminding.current = true;
      reminder.current?.present(deal, code);
      mmkv.set(STORAGE_KEYS_UI.PROMO_CODE_REMINDER_SHOWN, true);
    },
  }));

  return (
    <>
      <PromoCodeReminderSheet
        ref={reminder}
        onContinue={countDown}
        onClosed={() => {
          isReminding.current = false;
        }}
      />
      <PromoCodeSheet ref={sheet} onViewOnAmazon={onViewDeal} onCountdownCancel={onCountdownCancel} />
    </>
  );
}
