import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

/**
 * For web twins that draw the browser's own elements: the classes of registered styles, and what is left to write
 * in place. A style registered under a name that ends in "$raw" gives way to all others.
 */
export const domStyle = StyleSheet as unknown as (styles: unknown[]) => [string, CSSProperties | undefined];

/** What views and texts start from. Their position is relative, but for those in a `flatRegion`. */
export const ELEMENT_RESET = {
  border: '0 solid black',
  boxSizing: 'border-box',
  position: 'var(--position,relative)',
};
