import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { CachedImage } from '@/components/design-system/CachedImage';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { useInert } from '@/components/design-system/useInert';
import { useMayMove } from '@/hooks/useMayMove';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { clamp } from '@korvanta/utils/clamp';

const GAP = 16;
const WIDEST = 768;
const SHORTEST_REST_MS = 6500;
const FURTHER_REST_MS = 3500;

interface PromoFrame {
  width: number;
  height: number;
  onLoadStart: () => void;
  onLoad: () => void;
  onError: () => void;
}

export interface ProfilePromoItem {
  id: string;
  imageUrl?: string;
  /** Identifies content that is drawn, as the address identifies a picture. */
  contentKey?: string;
  accessibilityLabel: string;
  testID?: string;
  onPress: () => void;
  disabled?: boolean;
  renderContent?: (frame: PromoFrame) => ReactNode;
  footer?: ReactNode;
}

const getPromoKey = (item: ProfilePromoItem, place: number) =>
  JSON.stringify([item.id, item.imageUrl ?? item.contentKey, place]);

/** Cards in an endless row that moves on by itself. Other cards, or another width, start it anew. */
export function ProfilePromoCarousel({ items }: { items: ProfilePromoItem[] }) {
  const { left, right } = useWindowContentLayout().contentInsets;
  const width = Math.min(WIDEST, useWindowDimensions().width - left - right - 2 * GAP);
  if (items.length === 0) return null;
  return <Row key={JSON.stringify([width, items.map(({ id }) => id).sort()])} items={items} width={width} />;
}

function Row({ items, width }: { items: ProfilePromoItem[]; width: number }) {
  const count = items.length;
  const step = width + GAP;
  // The second copy is what follows the last card, until the row has jumped back unseen.
  const entries = count > 1 ? [...items, ...items] : items;
  const scroller = useRef<ScrollView>(null);
  const [rest, setRest] = useState({ index: 0, isDragging: false });
  const [loaded, setLoaded] = useState<readonly string[]>([]);
  const hasLoaded = entries.every((item, place) => loaded.includes(getPromoKey(item, place)));
  const mayAdvance = useMayMove() && hasLoaded && count > 1 && !rest.isDragging;

  useEffect(() => {
    if (!mayAdvance) return;
    const timer = setTimeout(
      () => {
        const index = rest.index % count;
        if (index !== rest.index) scroller.current?.scrollTo({ x: index * step, animated: false });
        scroller.current?.scrollTo({ x: (index + 1) * step, animated: true });
        setRest({ index: index + 1, isDragging: false });
      },
      SHORTEST_REST_MS + Math.random() * FURTHER_REST_MS,
    );
    return () => clearTimeout(timer);
  }, [mayAdvance, rest, count, step]);

  const indexAt = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    clamp(Math.round(nativeEvent.contentOffset.x / step), 0, entries.length - 1);

  function settle(index: number) {
    if (index >= count) scroller.current?.scrollTo({ x: (index % count) * step, animated: false });
    setRest(({ isDragging }) => ({ index: index % count, isDragging }));
  }

  const mark = (key: string, isLoaded: boolean) => () =>
    setLoaded((keys) => {
      if (keys.includes(key) === isLoaded) return keys;
      return isLoaded ? [...keys, key] : keys.filter((other) => other !== key);
    });
  const hasFooter = items.some(({ footer }) => footer);

  return (
    <SnapScroller
      ref={scroller}
      horizontal
      snapToInterval={step}
      style={styles.row}
      contentContainerStyle={styles.cards}
      onScrollBeginDrag={() => setRest(({ index }) => ({ index, isDragging: true }))}
      onScrollEndDrag={(event) => setRest({ index: indexAt(event), isDragging: false })}
      onMomentumScrollEnd={(event) => settle(indexAt(event))}
      testID="profile-promo-carousel"
    >
      {entries.map((item, place) => {
        const key = getPromoKey(item, place);
        const isCopy = place >= count;
        const size = { width, height: (width * 479) / 1340 };
        const reports = { onLoadStart: mark(key, false), onLoad: mark(key, true), onError: mark(key, false) };
        return (
          <View key={key} aria-hidden={isCopy} style={{ width }}>
            <AppPressable
              role="button"
              accessibilityLabel={item.accessibilityLabel}
              accessibilityState={{ busy: !!item.disabled }}
              disabled={item.disabled}
              tabIndex={isCopy ? -1 : 0}
              onPress={item.onPress}
              style={[size, { borderRadius: item.renderContent ? 24 : 28, overflow: 'hidden' }]}
              testID={isCopy ? undefined : item.testID}
            >
              {item.renderContent?.({ ...size, ...reports }) ?? (
                <CachedImage
                  source={item.imageUrl}
                  contentFit="cover"
                  priority="high"
                  cachePolicy="memory-disk"
                  style={size}
                  {...reports}
                />
              )}
            </AppPressable>
            {hasFooter && <Footer isCopy={isCopy}>{item.footer}</Footer>}
          </View>
        );
      })}
    </SnapScroller>
  );
}

/** The footer of a copied card is out of the keyboard's reach, as the copied card is. */
const Footer = ({ isCopy, children }: { isCopy: boolean; children: ReactNode }) => (
  <View ref={useInert(isCopy)} style={styles.footer}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // It reaches through the margins of the page, to the edges of the window.
  row: { flexGrow: 0, marginHorizontal: -GAP },
  cards: { gap: GAP, paddingHorizontal: GAP },
  footer: { minHeight: 32 },
});
