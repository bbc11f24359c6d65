import { Image } from 'expo-image';
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import type { CachedImageProps } from './CachedImage';
import { greys } from './greys';
import { useLoadingPlaceholder } from './useLoadingPlaceholder';

export interface PictureProps extends CachedImageProps {
  /** Its address, or the number of a packaged picture. */
  identity: string | number;
  fit: 'cover' | 'contain' | 'fill' | 'none';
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

/** What `CachedImage` draws once it has a source. */
export function Picture(props: PictureProps) {
  const generation = useGeneration(props.recycleKey);
  return (
    <View style={props.style as StyleProp<ViewStyle>}>
      <LoadingPicture key={generation} {...props} />
    </View>
  );
}

/** A number that grows whenever a reused cell gets another item. */
function useGeneration(recycleKey: string | undefined): number {
  const [current, setCurrent] = useState({ recycleKey, generation: 0 });
  if (current.recycleKey !== recycleKey) {
    setCurrent({ recycleKey, generation: current.generation + (current.recycleKey ? 1 : 0) });
  }
  return current.generation;
}

function LoadingPicture({ identity, ...props }: PictureProps) {
  const { showLoadingPlaceholder = true, tintColor } = props;
  const { style: placeholderStyle, finish } = useLoadingPlaceholder(identity, showLoadingPlaceholder);
  const corners = cornersOf(props.style);

  return (
    <>
      {showLoadingPlaceholder && (
        <Animated.View style={[StyleSheet.absoluteFill, styles.placeholder, corners, placeholderStyle]} />
      )}
      <Image
        source={typeof identity === 'number' ? identity : { uri: identity }}
        style={[StyleSheet.absoluteFill, corners as ImageStyle]}
        contentFit={props.fit}
        cachePolicy={props.cachePolicy ?? 'disk'}
        recyclingKey={props.recycleKey}
        priority={props.priority}
        transition={props.transition}
        tintColor={typeof tintColor === 'string' ? tintColor : undefined}
        accessible={props.accessible}
        // Android would stop at every picture with a name, and most repeat what stands beside them.
        accessibilityLabel={(props.accessible && props.accessibilityLabel) || ''}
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

const styles = StyleSheet.create({ placeholder: { backgroundColor: greys.line, pointerEvents: 'none' } });
