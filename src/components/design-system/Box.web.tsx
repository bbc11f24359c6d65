import { StyleSheet } from 'react-native';

import type { BoxProps } from './Box';
import { domStyle, ELEMENT_RESET } from './domStyle';

export function Box({ style, testID, accessibilityLabel, children }: BoxProps) {
  // The compiler's bookkeeping would cost more than drawing again.
  'use no memo';
  const [className, inline] = domStyle([styles.box$raw, style]);
  return (
    <div className={className} style={inline} data-testid={testID} aria-label={accessibilityLabel}>
      {children}
    </div>
  );
}

const styles = StyleSheet.create({
  box$raw: {
    ...ELEMENT_RESET,
    alignContent: 'flex-start',
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    zIndex: 'var(--layer,0)',
  } as object,
  flatRegion: { '--position': 'static', '--layer': 'auto' } as object,
});

export const { flatRegion } = styles;
