import MaskedView from '@react-native-masked-view/masked-view';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface MaskProps {
  width: number;
  height: number;
  children: ReactNode;
}

/** Shows its children only where the picture, fitted whole into the box, is opaque. */
export function ImageMask({ uri, width, height, children }: MaskProps & { uri: string }) {
  const mask = <Image source={uri} contentFit="contain" cachePolicy="disk" style={StyleSheet.absoluteFill} />;
  return (
    // A mask drawn in hardware would not notice that its picture has arrived.
    <MaskedView androidRenderingMode="software" maskElement={mask} style={{ width, height }}>
      {children}
    </MaskedView>
  );
}

/** Shows its children only within a closed outline, given as SVG path data. */
export function PathMask({ path, width, height, children }: MaskProps & { path: string }) {
  const mask = (
    <Svg width={width} height={height}>
      <Path d={path} fill="#000" />
    </Svg>
  );
  return (
    <MaskedView renderToHardwareTextureAndroid maskElement={mask} style={{ width, height }}>
      {children}
    </MaskedView>
  );
}

/** Shows its children only within a filled element of a drawing, such as a text. */
export function ShapeMask({ shape, width, height, children }: MaskProps & { shape: ReactNode }) {
  const mask = (
    <Svg width={width} height={height}>
      {shape}
    </Svg>
  );
  return (
    <MaskedView maskElement={mask} style={{ width, height }}>
      {children}
    </MaskedView>
  );
}
