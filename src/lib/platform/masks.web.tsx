import { type ReactNode, useId } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { MaskProps } from './masks';

export function ImageMask({ uri, width, height, children }: MaskProps & { uri: string }) {
  const mask = {
    maskImage: `url(${JSON.stringify(uri)})`,
    maskSize: 'contain',
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
  };
  return <View style={[{ width, height }, mask as ViewStyle]}>{children}</View>;
}

export function PathMask({ path, width, height, children }: MaskProps & { path: string }) {
  return <View style={[{ width, height }, { clipPath: `path('${path}')` } as ViewStyle]}>{children}</View>;
}

export function ShapeMask({ shape, width, height, children }: MaskProps & { shape: ReactNode }) {
  const id = useId();
  return (
    <View style={[{ width, height }, { clipPath: `url(#${id})` } as ViewStyle]}>
      <svg width={0} height={0} style={{ position: 'absolute' }}>
        <clipPath id={id}>{shape}</clipPath>
      </svg>
      {children}
    </View>
  );
}
