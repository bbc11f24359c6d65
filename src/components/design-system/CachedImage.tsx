import { Image, type ImageErrorEventData, type ImageProps } from 'expo-image';
import { memo, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { looksTheSame, sourceIdentity } from './cachedImageEquality';
import { greys } from './greys';
import { PlaceholderView, useLoadingPlaceholder } from './useLoadingPlaceholder';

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
  /** After either of the two. */
  onLoadEnd?: () => void;
};

const FIT_OF_RESIZE_MODE = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const;

/** The fit that the picture is drawn with; it never shrinks only, "scale-down" means "contain". */
export function resolveContentFit({
  contentFit = 'contain',
  resizeMode,
}: Pick<CachedImageProps, 'contentFit' | 'resizeMode'>) {
  if (resizeMode) return FIT_OF_RESIZE_MODE[resizeMode];
  return contentFit === 'scale-down' ? 'contain' : contentFit;
}

const CORNERS = [
  'borderRadius',
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomLeftRadius',
  'borderBottomRightRadius',
] as const;

/** Corners in points; a percentage means another length on another box, so it stays with the container. */
function cornersOf(style: CachedImageProps['style']): ViewStyle {
  const flat = StyleSheet.flatten(style) ?? {};
  return Object.fromEntries(
    CORNERS.flatMap((key) => (typeof flat[key] === 'number' ? [[key, flat[key]]] : [])),
  );
}

/**
 * A remote picture or one packaged with the app, cached, with a grey placeholder while it loads. It redraws
 * only when its look or a callback changes, so that list cells cost nothing when they redraw around it.
 */
export const CachedImage = memo(function CachedImage(props: CachedImageProps) {
  const identity = sourceIdentity(props.source);
  const generation = useGeneration(props.recycleKey);
  const style = props.style as StyleProp<ViewStyle>;
  if (typeof identity !== 'number' && !identity) return <View style={style} />;
  return (
    <View style={style}>
      <LoadingPicture key={generation} {...props} identity={identity} />
    </View>
  );
}, looksTheSame);
CachedImage.displayName = 'CachedImage';

/** Grows when a cell that showed one item is given another. */
function useGeneration(recycleKey: string | undefined): number {
  const [current, setCurrent] = useState({ recycleKey, generation: 0 });
  if (current.recycleKey !== recycleKey) {
    setCurrent({ recycleKey, generation: current.generation + (current.recycleKey ? 1 : 0) });
  }
  return current.generation;
}

function LoadingPicture({ identity, ...props }: CachedImageProps & { identity: string | number }) {
  const { showLoadingPlaceholder = true, tintColor } = props;
  const { style: placeholderStyle, finish } = useLoadingPlaceholder(identity, showLoadingPlaceholder);
  const corners = cornersOf(props.style);

  return (
    <>
      {showLoadingPlaceholder && (
        <PlaceholderView style={[StyleSheet.absoluteFill, styles.placeholder, corners, placeholderStyle]} />
      )}
      <Image
        source={typeof identity === 'number' ? identity : { uri: identity }}
        style={[StyleSheet.absoluteFill, corners as ImageStyle]}
        contentFit={resolveContentFit(props)}
        cachePolicy={props.cachePolicy ?? 'disk'}
        recyclingKey={props.recycleKey}
        priority={props.priority}
        // A browser would wait until the picture is near the window.
        loading={props.priority === 'high' ? 'eager' : undefined}
        transition={props.transition}
        tintColor={typeof tintColor === 'string' ? tintColor : undefined}
        accessible={props.accessible}
        // Without a text of its own a picture is an ornament; browsers would read out its address.
        accessibilityLabel={props.accessibilityLabel ?? ''}
        testID={props.testID}
        onLoadStart={props.onLoadStart}
        onLoad={({ source: { width, height } }) => {
          finish();
          props.onLoad?.({ nativeEvent: { width, height } });
          props.onLoadEnd?.();
        }}
        onError={(event) => {
          finish();
          props.onError?.(event);
          props.onLoadEnd?.();
        }}
      />
    </>
  );
}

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

const styles = StyleSheet.create({ placeholder: { backgroundColor: greys.line, pointerEvents: 'none' } });
