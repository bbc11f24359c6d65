import { type Ref, useEffect, useImperativeHandle, useState } from 'react';

import { useDealComments } from '@/hooks/useDealComments';
import { useSheetCode } from '@/hooks/useSheetCode';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface DealCommentsSheetHandle {
  present(deal: ProductDeal): void;
}

const loadSheet = () => import('./CommentsSheet');

/** The comments of a list's deals, one deal at a time. Neither they nor the sheet are loaded before it opens. */
export function DealCommentsSheet({ ref }: { ref: Ref<DealCommentsSheetHandle> }) {
  const [deal, setDeal] = useState<ProductDeal>();
  const [visible, setVisible] = useState(false);
  const asin = deal?.asin ?? '';
  const thread = useDealComments(asin, deal?.title);
  const { loadInitial } = thread;
  const sheet = { visible, onClose: () => setVisible(false) };
  const code = useSheetCode(loadSheet, sheet);

  useImperativeHandle(ref, () => ({
    present(next) {
      setDeal(next);
      setVisible(true);
    },
  }));
  useEffect(() => {
    if (visible) loadInitial();
  }, [visible, loadInitial]);

  if (!code) return null;
  return (
    <code.CommentsSheet
      {...sheet}
      commentsApi={thread}
      tracking={{ event: 'deal_comment', properties: { asin } }}
    />
  );
}
