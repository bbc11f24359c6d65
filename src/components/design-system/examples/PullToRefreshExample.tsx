/*
 * Tries the branded pull to refresh around three kinds of list: a ScrollView, a FlashList and an
 * animated FlashList below a header. Sample owns the refresh state and hands the scroll props and
 * a count of refreshes to its render function, which must spread those props on the list. The
 * count shows in the title and in each row, so a finished refresh can be seen.
 */
import { FlashList } from '@shopify/flash-list';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { pause } from '@korvanta/utils/pause';

import { AppText } from '../AppText';
import { ExampleStack } from './exampleParts';
import { greys } from '../greys';
import { AnimatedFlashList } from '../layout/AnimatedFlashList';
import {
  BrandedPullToRefresh,
  type BrandedPullToRefreshProps,
  type PullToRefreshScrollProps,
} from '../pull-to-refresh/BrandedPullToRefresh';

/**
 * At 44 each, 30 rows come to 1320, well beyond the 260 of the frame, so there is something to
 * scroll.
 */
const ROWS = Array.from({ length: 30 }, (_, index) => index + 1);

export default function PullToRefreshExample() {
  // ROWS is the same array after a refresh, so extraData has to tell the FlashLists that their
  // rows are out of date. In the third sample androidPullStyle is taken out for the view around
  // the list, and the inset of 28 equals the header's height, so the indicator starts below it.
  return (
    <ExampleStack>
      <Sample title="ScrollView">
        {(scrollProps, refreshes) => (
          <ScrollView {...scrollProps}>
            {ROWS.map((row) => (
              <Row key={row} row={row} refreshes={refreshes} />
            ))}
          </ScrollView>
        )}
      </Sample>
      <Sample title="FlashList">
        {(scrollProps, refreshes) => (
          <FlashList
            {...scrollProps}
            data={ROWS}
            extraData={refreshes}
            renderItem={({ item }) => <Row row={item} refreshes={refreshes} />}
          />
        )}
      </Sample>
      <Sample title="AnimatedFlashList" animated androidPullMode="scrollable" indicatorTopInset={28}>
        {({ androidPullStyle, ...scrollProps }, refreshes) => (
          <>
            <View style={styles.header} />
            <Animated.View style={androidPullStyle}>
              <AnimatedFlashList
                {...scrollProps}
                data={ROWS}
                extraData={refreshes}
                renderItem={({ item }) => <Row row={item} refreshes={refreshes} />}
              />
            </Animated.View>
          </>
        )}
      </Sample>
    </ExampleStack>
  );
}

/**
 * Everything but the title and children is optional, since Sample supplies refreshing and
 * onRefresh itself. Its children take the count as a second argument, hence the Omit.
 */
interface SampleProps extends Partial<Omit<BrandedPullToRefreshProps, 'children'>> {
  title: string;
  children: (scrollProps: PullToRefreshScrollProps, refreshes: number) => ReactNode;
}

function Sample({ title, children, ...props }: SampleProps) {
  const [refreshing, setRefreshing] = useState(false);
  const [refreshes, setRefreshes] = useState(0);
  // Pretends to load for 1.5 seconds. The count uses the updater form because it runs after the
  // wait, when the count of this render may be old.
  const refresh = async () => {
    setRefreshing(true);
    await pause(1500);
    setRefreshes((count) => count + 1);
    setRefreshing(false);
  };
  // The props come first in the spread, so Sample's own state and handler win.
  return (
    <View>
      <AppText size="sm">{`${title}: ${refreshes}`}</AppText>
      <View style={styles.list} testID={`pull-${title}`}>
        <BrandedPullToRefresh {...props} refreshing={refreshing} onRefresh={refresh}>
          {(scrollProps) => children(scrollProps, refreshes)}
        </BrandedPullToRefresh>
      </View>
    </View>
  );
}

/**
 * Row 3 after two refreshes reads "3 · 2".
 */
function Row({ row, refreshes }: { row: number; refreshes: number }) {
  return (
    <View style={styles.row}>
      <AppText size="sm">{`${row} · ${refreshes}`}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { height: 260, overflow: 'hidden', borderRadius: 12, backgroundColor: '#F4F5F7' },
  header: { height: 28, backgroundColor: '#FFEDD5' },
  row: {
    height: 44,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: greys.line,
  },
});
