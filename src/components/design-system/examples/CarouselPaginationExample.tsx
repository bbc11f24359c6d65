import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { AppText } from '../AppText';
import { CarouselPaginationIndicator } from '../layout/CarouselPaginationIndicator';

const PAGES = 5;

export default function CarouselPaginationExample() {
  const [page, setPage] = useState(0);
  return (
    <Pressable accessibilityRole="button" style={styles.page} onPress={() => setPage((page + 1) % PAGES)}>
      <AppText>{`${page + 1} / ${PAGES}`}</AppText>
      <CarouselPaginationIndicator count={PAGES} activeIndex={page} style={styles.indicator} />
    </Pressable>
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
