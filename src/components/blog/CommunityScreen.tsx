import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommunityFeed } from '@/components/community/CommunityFeed';
import {
  COMMUNITY_TABS_HEIGHT,
  CommunitySegmentedTabs,
  type CommunityTab,
} from '@/components/community/CommunitySegmentedTabs';
import { COMMUNITY_SURFACE } from '@/components/community/palette';
import { useCommunityGreetings } from '@/components/community/useCommunityGreetings';
import { InfluencerHeader } from '@/components/design-system/page-header/InfluencerHeader';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useCommunityEnabled } from '@/hooks/useCommunityFlags';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { triggerSelection } from '@/lib/platform/haptics';
import { COMMUNITY_EVENTS, COMMUNITY_SOURCES } from '@korvanta/community-analytics';
import {
  COMMUNITY_COMPOSE_PARAM,
  communityProductKey,
  extractCommunityProduct,
} from '@korvanta/community-composer/products';

import { DealNewsFeed } from './feed/DealNewsFeed';

const HEADER_GAP = 12;

/** The tab: the community's posts and the shopping guides, or the guides alone while the community is off. */
export function CommunityScreen() {
  const isEnabled = useCommunityEnabled();
  const { track } = useAnalytics();
  const safeArea = useSafeAreaInsets();
  const { headerTopInset, contentInsets } = useWindowContentLayout();
  const [influencerHeight, setInfluencerHeight] = useState(0);

  const compose = useLocalSearchParams()[COMMUNITY_COMPOSE_PARAM];
  const product = isEnabled && typeof compose === 'string' ? extractCommunityProduct(compose) : null;
  const composeKey = product ? communityProductKey(product) : undefined;

  const [chosenTab, setChosenTab] = useState<CommunityTab>('community');
  if (chosenTab === 'news' && (!isEnabled || composeKey)) setChosenTab('community');
  const showsCommunity = isEnabled && chosenTab === 'community';

  const { replayIntro, greetings } = useCommunityGreetings(showsCommunity);

  const navigation = useNavigation();
  function forgetComposeRequest() {
    // The router has also written it into the routes around this one, where it would stay in the address.
    for (let route = navigation; route; route = route.getParent()) {
      route.setParams({ [COMMUNITY_COMPOSE_PARAM]: undefined } as never);
    }
  }

  function selectTab(tab: CommunityTab) {
    void triggerSelection();
    track(COMMUNITY_EVENTS.tabChanged, { tab, source: COMMUNITY_SOURCES.feed });
    setChosenTab(tab);
  }

  const sides = showsCommunity ? safeArea : contentInsets;
  const contentTopOffset = isEnabled ? influencerHeight + COMMUNITY_TABS_HEIGHT + HEADER_GAP : 0;

  return (
    <View style={[styles.screen, { paddingTop: headerTopInset }]}>
      <View style={styles.fill}>
        {isEnabled && (
          <View style={[styles.header, { paddingLeft: safeArea.left, paddingRight: safeArea.right }]}>
            <View
              onLayout={({ nativeEvent: { layout } }) => {
                if (Math.abs(layout.height - influencerHeight) > 1) setInfluencerHeight(layout.height);
              }}
            >
              <InfluencerHeader transparent />
            </View>
            <CommunitySegmentedTabs activeTab={chosenTab} onSelectTab={selectTab} />
          </View>
        )}
        <View style={[styles.fill, { marginLeft: sides.left, marginRight: sides.right }]}>
          {showsCommunity ? (
            <CommunityFeed
              contentTopOffset={contentTopOffset}
              headerGap={HEADER_GAP}
              composeProductKey={composeKey}
              onComposeHandled={forgetComposeRequest}
              onShowTutorial={replayIntro}
            />
          ) : (
            <DealNewsFeed contentTopOffset={contentTopOffset} />
          )}
        </View>
      </View>
      {greetings}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COMMUNITY_SURFACE },
  fill: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 20, backgroundColor: COMMUNITY_SURFACE },
});
