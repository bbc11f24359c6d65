import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { CarouselPaginationIndicator } from '../layout/CarouselPaginationIndicator';

const PAGES = 5;

export default function CarouselPaginationExample() {
  const [page, setPage] = useState(0);
  return (
    <View>
      <Pressable accessibilityRole="button" style={styles.page} onPress={() => setPage((page + 1) % PAGES)}>
        <AppText>{`${page + 1} / ${PAGES}`}</AppText>
      </Pressable>
      <CarouselPaginationIndicator
        count={PAGES}
        activeIndex={page}
        accessibilityLabel="Pages"
        onTurn={setPage}
        style={styles.indicator}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    height: 180,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFEDD5',
  },
  indicator: { position: 'absolute', bottom: 12 },
});
