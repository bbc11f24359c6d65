import { type PropsWithChildren, type RefObject, useRef, useState } from 'react';
import { View } from 'react-native';

import { useAuth } from '@/hooks/useAuth';
import { signInToLike, useLikes } from '@/hooks/useLikes';
import { useStableHandler } from '@/hooks/useStableHandler';
import { getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { triggerSelection } from '@/lib/platform/haptics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { createDoubleTapTracker, type Point } from './doubleTap';
import { DoubleTapHeartBurst } from './DoubleTapHeartBurst';
import { tapListeners } from './tapListeners';

interface DoubleTapLikeProps extends PropsWithChildren {
  deal: ProductDeal;
  getAnalyticsSource?: () => string;
  getAnalyticsSourcePathBreakdown?: () => string[];
  /** The slide's root, within which the hearts are placed. */
  slideRef: RefObject<View | null>;
  /** The like button that is shown; empty while there is none. */
  likeTargetRef: RefObject<View | null>;
  /** Called for each double tap, whose first tap must then open no picture. */
  onDoubleTap: () => void;
}

interface DoubleTapBurst {
  id: number;
  asin: string;
  start: Point;
  end: Point;
}

const FALLBACK_RISE = 70;
const FILL = { flex: 1 };

const isWithin = ({ x, y }: Point, box: Point & { width: number; height: number }) =>
  x > box.x && x < box.x + box.width && y > box.y && y < box.y + box.height;

/** A double tap on a slide likes its deal, at the moment that the hearts reach the button. It never unlikes. */
export function DoubleTapLike({ deal, slideRef, likeTargetRef, children, ...props }: DoubleTapLikeProps) {
  const { user } = useAuth();
  const likes = useLikes();
  const lastId = useRef(0);
  const [bursts, setBursts] = useState<DoubleTapBurst[]>([]);

  const origin = () => [props.getAnalyticsSource?.(), props.getAnalyticsSourcePathBreakdown?.()] as const;
  const secondTouch = useStableHandler(props.onDoubleTap);
  const doubleTap = useStableHandler((finger: Point) => {
    props.onDoubleTap();
    const button = likeTargetRef.current?.getBoundingClientRect();
    // Two taps on the heart button itself are a like and an unlike.
    if (!deal.asin || (button && isWithin(finger, button))) return;
    if (!user) return signInToLike(likes, deal, ...origin());
    triggerSelection();
    const slide = slideRef.current?.getBoundingClientRect() ?? { x: 0, y: 0 };
    const start = { x: finger.x - slide.x, y: finger.y - slide.y };
    const end = button?.width
      ? { x: button.x - slide.x + button.width / 2, y: button.y - slide.y + button.height / 2 }
      : { x: start.x, y: start.y - FALLBACK_RISE };
    lastId.current += 1;
    setBursts([...bursts, { id: lastId.current, asin: deal.asin, start, end }]);
  });
  const [listeners] = useState(() => tapListeners(createDoubleTapTracker({ secondTouch, doubleTap })));

  /** A list may have given the slide another deal while the hearts flew. */
  function like({ asin }: DoubleTapBurst) {
    if (asin !== deal.asin || likes.isLiked(asin, getLikeMarketplaceId(deal))) return;
    void likes.toggleLike(deal, undefined, ...origin());
  }

  return (
    <>
      <View {...listeners} style={FILL}>
        {children}
      </View>
      {bursts.map((burst) => (
        <DoubleTapHeartBurst
          key={burst.id}
          start={burst.start}
          end={burst.end}
          onArrive={() => like(burst)}
          onDone={() => setBursts((running) => running.filter(({ id }) => id !== burst.id))}
        />
      ))}
    </>
  );
}
