import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, View } from 'react-native';

import { SnapScroller } from '@/components/design-system/SnapScroller';
import type { ScrollGestureRef } from '@/hooks/useTopDealsCategoryPaging';

import { usePagingSwitch } from './usePagingSwitch';
import { shouldMountCategoryPage } from '../categoryPages';
import { TopDealsCategoryPagingProvider } from '../TopDealsCategoryPagingProvider';

interface CategoryPagerProps {
  slugs: readonly string[];
  selectedSlug: string;
  pageWidth: number;
  /** Whether the pager is seen moving to a page that was selected elsewhere. */
  glides: boolean;
  isFocused: boolean;
  listGestureRef: ScrollGestureRef;
  onSwipe: (slug: string) => void;
  /** What the selected page holds. */
  children: ReactNode;
}

/** The collections side by side. It goes to the selected one, and tells of one that the shopper swipes to. */
export function CategoryPager({
  slugs,
  selectedSlug,
  pageWidth,
  glides,
  isFocused,
  ...props
}: CategoryPagerProps) {
  const { listGestureRef, onSwipe, children } = props;
  const page = Math.max(0, slugs.indexOf(selectedSlug));
  const scroller = useRef<ScrollView>(null);
  const [isEnabled, setIsEnabled] = usePagingSwitch();
  const shownPage = useRef(0);
  /** The pages on the way to one that was selected elsewhere are not the shopper's choice. */
  const isUnderWay = useRef(false);

  function goToPage(animated: boolean) {
    isUnderWay.current = shownPage.current !== page;
    scroller.current?.scrollTo({ x: page * pageWidth, animated });
  }

  const followSelection = useEffectEvent(() => shownPage.current !== page && goToPage(glides));
  useEffect(() => void followSelection(), [page]);
  const returnToPage = useEffectEvent(() => goToPage(false));
  useEffect(() => {
    if (isFocused) returnToPage();
  }, [isFocused]);

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const reached = Math.round(nativeEvent.contentOffset.x / pageWidth);
    const slug = reached !== shownPage.current && slugs[reached];
    shownPage.current = reached;
    if (reached === page) isUnderWay.current = false;
    else if (slug && isFocused && !isUnderWay.current) onSwipe(slug);
  }

  return (
    <TopDealsCategoryPagingProvider
      setCategoryPagingEnabled={setIsEnabled}
      categoryPagerGestureRef={scroller as ScrollGestureRef}
      activeVerticalListGestureRef={listGestureRef}
    >
      <SnapScroller
        ref={scroller}
        horizontal
        scrollEnabled={isEnabled}
        snapToInterval={pageWidth}
        pageCount={slugs.length}
        onContentSizeChange={() => goToPage(false)}
        onScroll={followScroll}
        onScrollBeginDrag={() => {
          isUnderWay.current = false;
        }}
        testID="top-deals-pager"
      >
        {slugs.map((slug, index) => {
          const isShown = shouldMountCategoryPage(index, page);
          return (
            <View
              key={slug}
              style={{ width: pageWidth }}
              testID={isShown ? undefined : `category-page-placeholder-${slug}`}
            >
              {isShown && children}
            </View>
          );
        })}
      </SnapScroller>
    </TopDealsCategoryPagingProvider>
  );
}
