/*
 * Shows the list row for a fixture product, once with its default actions and once with them at
 * the top right.
 */
import { View } from 'react-native';

import { DealListItem } from '@/components/deal-card/DealListItem';

import { ExampleFullBleed } from './exampleParts';
import { productFixture } from './fixtures';
import { useInert } from '../useInert';

export default function ProductListCardExample() {
  const example = useInert(true);
  // Hidden from assistive technology and closed to touches, so the rows cannot be opened.
  return (
    <View ref={example} aria-hidden style={{ pointerEvents: 'none' }}>
      <ExampleFullBleed gap={12}>
        <DealListItem deal={productFixture} />
        <DealListItem deal={productFixture} actionsPosition="top-right" />
      </ExampleFullBleed>
    </View>
  );
}
