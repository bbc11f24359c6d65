import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ScrollHandlerProcessed,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { CollectionAmbientBackground } from '@/components/collections/CollectionAmbientBackground';
import { isColorDark } from '@/components/design-system/colors';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';

import { PinnedHeader, seenInPlace } from './PinnedHeader';

const CATEGORY_HEADER_STATUS_BAR_SWITCH_OFFSET = 96;
const BAND_HEIGHT = 160;
/** Middle tones take light icons too. */
const DARK_BELOW = 0.7;

interface Props {
  ambientColor: string;
  /** Lies over the content and keeps the colour, which otherwise scrolls away. */
  pinnedHeader?: ReactNode;
  /** Is given the handler for the page's one scroller, and the room to leave for a pinned header. */
  children: (onScroll: ScrollHandlerProcessed, headerHeight: number) => ReactNode;
  testID?: string;
}

/** A white page that begins in its category's colour, with status-bar icons that can be read on it. */
export function AislePageAmbientFrame({ ambientColor, pinnedHeader, children, testID }: Props) {
  const scrollY = useSharedValue(0);
  const [hasClearedStatusBar, setHasClearedStatusBar] = useState(false);
  const [headerHeight, setHeaderHeight] = useState(0);
  const isOverDark = !pinnedHeader && !hasClearedStatusBar && isColorDark(ambientColor, DARK_BELOW);
  useStatusBarStyle(isOverDark ? 'light' : 'dark');

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    const hadCleared = scrollY.get() >= CATEGORY_HEADER_STATUS_BAR_SWITCH_OFFSET;
    const hasCleared = contentOffset.y >= CATEGORY_HEADER_STATUS_BAR_SWITCH_OFFSET;
    scrollY.set(Math.max(0, contentOffset.y));
    if (hasCleared !== hadCleared) scheduleOnRN(setHasClearedStatusBar, hasCleared);
  });

  return (
    <View style={styles.page}>
      {pinnedHeader ? (
        <PinnedHeader color={ambientColor} scrollY={scrollY} onHeightChange={setHeaderHeight}>
          {pinnedHeader}
        </PinnedHeader>
      ) : (
        <CollectionAmbientBackground
          selectedCollection={{ metadata: { color: ambientColor } }}
          scrollY={scrollY}
          presentation="colorFade"
          height={BAND_HEIGHT}
          scrollsWithContent
        />
      )}
      <SafeAreaView
        edges={pinnedHeader ? ['left', 'right'] : ['top', 'left', 'right']}
        style={[styles.content, !!pinnedHeader && seenInPlace(headerHeight)]}
        testID={testID}
      >
        {children(onScroll, headerHeight)}
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  content: { flex: 1 },
});
