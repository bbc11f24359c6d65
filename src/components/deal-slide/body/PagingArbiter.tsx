import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { useTopDealsCategoryPaging } from '@/hooks/useTopDealsCategoryPaging';

const FILL = { flex: 1 };

/** In the top tab, a swipe that starts up or down belongs to the deals, and the collections stay still. */
export function PagingArbiter({ children }: PropsWithChildren) {
  const paging = useTopDealsCategoryPaging();
  if (!paging) return children;

  const { activeVerticalListGestureRef: list, categoryPagerGestureRef: pager } = paging;
  const upOrDown = Gesture.Pan()
    .activeOffsetY([-8, 8])
    .failOffsetX([-14, 14])
    .simultaneousWithExternalGesture(...(list ? [list] : []))
    .blocksExternalGesture(...(pager ? [pager] : []));
  return (
    <GestureDetector gesture={upOrDown}>
      <View collapsable={false} style={FILL}>
        {children}
      </View>
    </GestureDetector>
  );
}
