import { StyleSheet, View, type ViewStyle } from 'react-native';

import { DesignSystemExample } from '../examples/DesignSystemExample';
import { useInert } from '../useInert';
import { VISUAL_CARD_PREVIEW_HEIGHT, VISUAL_CARD_WIDTH } from './DesignSystemVisualCard';

/** A component's live example at half size, at rest and silent for screen readers. */
export function DesignSystemComponentPreview({ slug }: { slug: string }) {
  const viewport = useInert(true);
  return (
    <View ref={viewport} aria-hidden style={styles.viewport} testID={`design-system-preview-${slug}`}>
      <View style={styles.stage}>
        <DesignSystemExample slug={slug} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  viewport: {
    width: VISUAL_CARD_WIDTH,
    height: VISUAL_CARD_PREVIEW_HEIGHT,
    overflow: 'hidden',
    pointerEvents: 'none',
    // Browsers then neither lay out nor animate the many previews that are off the screen.
    contentVisibility: 'auto',
  } as ViewStyle,
  stage: {
    position: 'absolute',
    left: -62,
    top: -53,
    width: 320,
    height: 250,
    padding: 16,
    transform: [{ scale: 0.5 }],
  },
});
