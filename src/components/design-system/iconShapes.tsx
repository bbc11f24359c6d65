import { HugeiconsIcon, type HugeiconsProps } from '@hugeicons/react-native';
import type { LucideIcon } from 'lucide-react-native';
import { memo, type ComponentType } from 'react';

import './steadyIcons';

export type IconProps = Omit<HugeiconsProps, 'icon' | 'altIcon' | 'showAlt'>;

/** What a property that takes an icon accepts. */
export type IconComponent = ComponentType<IconProps>;

const STROKE_WIDTH = 2.25;

export function outline(glyph: HugeiconsProps['icon']) {
  return memo(function OutlineIcon({ strokeWidth = STROKE_WIDTH, ...props }: IconProps) {
    return <HugeiconsIcon {...props} icon={glyph} strokeWidth={strokeWidth} />;
  });
}

export function line(Glyph: LucideIcon) {
  return function LineIcon({ strokeWidth = STROKE_WIDTH, ...props }: IconProps) {
    return <Glyph {...props} strokeWidth={strokeWidth} />;
  };
}
