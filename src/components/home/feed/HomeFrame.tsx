import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { later, type PlaceholderProps } from '@/components/app-shell/later';
import { ContentState } from '@/components/design-system/ContentState';
import { afterEarlyPicture } from '@/lib/platform/earlyPicture';

import { useHandoff } from '../chrome/handoff';
import { HomeHeader } from '../chrome/HomeHeader';
import { getHomeContentTopInset, HOME_SEARCH_ROW_HEIGHT } from '../homeLayout';
import type { HeaderWish, HomeFeedOptions, HomeFeedProps } from './HomeFeed';
import { useHomeQuickActions } from '../quick-actions/useHomeQuickActions';
import { SeasonalRailSkeleton } from '../seasonal/SeasonalRailSkeleton';

function FeedPlaceholder({ sections, isHomeTab, onRetry }: HomeFeedProps & PlaceholderProps) {
  const t = useTranslations('common');
  const hasQuickActions = useHomeQuickActions().length > 0;
  if (onRetry) {
    return (
      <ContentState
        kind="error"
        title={t('pageLoadFailed')}
        description={t('retryDescription')}
        action={{ label: t('tryAgain'), onPress: onRetry }}
      />
    );
  }
  if (sections || !isHomeTab) return null;
  return (
    <View style={{ paddingTop: HOME_SEARCH_ROW_HEIGHT + getHomeContentTopInset(false, hasQuickActions) }}>
      <SeasonalRailSkeleton />
    </View>
  );
}

const HomeFeed = later(async () => {
  await afterEarlyPicture();
  return (await import('./HomeFeed')).HomeFeed;
}, FeedPlaceholder);

/** The header, which stands and answers from the first draw on, over the feed, which follows at once. */
export function HomeFrame(options: HomeFeedOptions) {
  const scrollY = useSharedValue(0);
  const { handoff, setShowCompactSearch } = useHandoff();
  const [wish, setWish] = useState<HeaderWish>();

  return (
    <View style={styles.frame}>
      {options.isHomeTab && (
        <HomeHeader
          scrollY={scrollY}
          handoff={handoff}
          onExplore={() => setWish('explore')}
          onViewAllStores={() => setWish('stores')}
          onUnfold={() => setWish('top')}
        />
      )}
      <HomeFeed
        {...options}
        scrollY={scrollY}
        handoff={handoff}
        onPinned={setShowCompactSearch}
        wish={wish}
        onWishDone={() => setWish(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
