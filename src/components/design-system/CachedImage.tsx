import type { ImageErrorEventData, ImageProps } from 'expo-image';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { looksTheSame, sourceIdentity } from './cachedImageEquality';
import { Picture } from './Picture';

export type CachedImageSource = string | number | { uri?: string | null } | null | undefined;

export type CachedImageProps = {
  /** An address, a record with one, or a picture packaged with the app. */
  source?: CachedImageSource;
  /** Size, corners and margins of the box. */
  style?: StyleProp<ViewStyle | ImageStyle>;
  contentFit?: 'cover' | 'contain' | 'fill' | 'none' | 'scale-down';
  /** The older name of the fit; it wins. */
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center';
  cachePolicy?: ImageProps['cachePolicy'];
  /** The item shown, for cells that lists reuse: another item starts with a fresh picture. */
  recycleKey?: string;
  priority?: ImageProps['priority'];
  transition?: ImageProps['transition'];
  showLoadingPlaceholder?: boolean;
  tintColor?: unknown;
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  onLoadStart?: () => void;
  onLoad?: (event: { nativeEvent: { width: number; height: number } }) => void;
  onError?: (event: ImageErrorEventData) => void;
  /** Called after `onLoad` and after `onError`. */
  onLoadEnd?: () => void;
};

const FIT_OF_RESIZE_MODE = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const;

/** The fit that the picture is drawn with; "scale-down" is treated as "contain". */
export function resolveContentFit({
  contentFit = 'contain',
  resizeMode,
}: Pick<CachedImageProps, 'contentFit' | 'resizeMode'>) {
  if (resizeMode) return FIT_OF_RESIZE_MODE[resizeMode];
  return contentFit === 'scale-down' ? 'contain' : contentFit;
}

/**
 * A remote picture or one packaged with the app, cached, with a grey placeholder while it loads. It redraws
 * only when its look or a callback changes, so that list cells cost nothing when they redraw around it.
 */
export const CachedImage = memo(function CachedImage(props: CachedImageProps) {
  const identity = sourceIdentity(props.source);
  const style = props.style as StyleProp<ViewStyle>;
  if (typeof identity !== 'number' && !identity) return <View style={style} />;
  return <Picture {...props} identity={identity} fit={resolveContentFit(props)} />;
}, looksTheSame);
CachedImage.displayName = 'CachedImage';

export type CachedImageBackgroundProps = CachedImageProps & {
  children?: ReactNode;
  /** Of the picture alone. */
  imageStyle?: CachedImageProps['style'];
};

/** A box with a picture behind its children. */
export function CachedImageBackground({ style, imageStyle, children, ...props }: CachedImageBackgroundProps) {
  return (
    <View style={style as StyleProp<ViewStyle>}>
      <CachedImage {...props} style={[StyleSheet.absoluteFill, imageStyle]} />
      {children}
    </View>
  );
}
