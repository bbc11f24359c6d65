import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { HOME_SURFACE_COLOR } from '@/stores/home-ambient-store';
import type { FilterLocks } from '@korvanta/filter-locks';
import type { FilterInput } from '@korvanta/utils/deals/filterState';

import { AmbientLayer } from './chrome/AmbientLayer';
import { HomeFrame } from './feed/HomeFrame';
import type { HomeContentSection } from './homeContentSections';

interface HomeScreenProps {
  showSearchBar?: boolean;
  /** In place of the shop window. */
  homeContentSections?: readonly HomeContentSection[];
  /** Stands above the list, in place of search row and shortcuts. */
  pageHeaderContent?: ComponentType;
  /** Only "bottom" makes a difference: the other sides are always kept clear. */
  scrollViewEdges?: readonly ('top' | 'bottom' | 'left' | 'right')[];
  disableRefreshControl?: boolean;
  disableAmbient?: boolean;
  /** Is shown even with `disableAmbient`. */
  fixedAmbientColor?: string;
  initialFilters?: FilterInput;
  lockedFilters?: FilterLocks;
}

const NO_SECTIONS: readonly HomeContentSection[] = [];

/** The home tab as it stands; with options, another page of sections above an endless feed. */
export function HomeScreen({
  showSearchBar = true,
  homeContentSections,
  pageHeaderContent: PageHeader,
  scrollViewEdges,
  disableRefreshControl = false,
  disableAmbient = false,
  fixedAmbientColor,
  initialFilters,
  lockedFilters,
}: HomeScreenProps) {
  const { features } = useMarketplaceCapabilities();
  const { headerTopInset, contentInsets } = useWindowContentLayout();
  const { bottom } = useSafeAreaInsets();
  const insets = {
    paddingTop: headerTopInset,
    paddingLeft: contentInsets.left,
    paddingRight: contentInsets.right,
    paddingBottom: scrollViewEdges?.includes('bottom') ? bottom : 0,
  };

  return (
    <ScreenFilters initialFilters={initialFilters} lockedFilters={lockedFilters}>
      <View style={styles.screen}>
        {(!!fixedAmbientColor || !disableAmbient) && <AmbientLayer fixedColor={fixedAmbientColor} />}
        <View style={[styles.content, insets]}>
          {PageHeader && <PageHeader />}
          <HomeFrame
            sections={features.curated_collections ? homeContentSections : NO_SECTIONS}
            isHomeTab={showSearchBar && !PageHeader}
            canPull={!disableRefreshControl}
          />
        </View>
      </View>
    </ScreenFilters>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: HOME_SURFACE_COLOR },
  content: { flex: 1 },
});
