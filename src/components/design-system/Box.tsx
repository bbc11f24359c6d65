import type { ViewProps, ViewStyle } from 'react-native';

/**
 * A view that only arranges and colours, for what lists draw hundreds of times: no reference, no touches, no layout
 * event. In a browser it costs a fraction of a view; on a phone it is a plain view.
 */
export { View as Box } from 'react-native';

export type BoxProps = Pick<ViewProps, 'style' | 'testID' | 'accessibilityLabel' | 'children'>;

/**
 * The style of a view whose boxes and texts do not overlap: a browser then paints them as one, instead of giving
 * each a layer. Within it, a box with absolute children has to say `position: 'relative'`.
 */
export const flatRegion: ViewStyle | undefined = undefined;
