import { HugeiconsIcon, type HugeiconsProps } from '@hugeicons/react-native';

export type GlyphShapes = HugeiconsProps['icon'];

export interface GlyphProps {
  shapes: GlyphShapes;
  size: number;
  color: string;
  strokeWidth: number;
  fill?: string;
}

/** An outline icon that is an ornament and nothing more, for what lists draw hundreds of times. */
export function Glyph({ shapes, fill = 'none', ...look }: GlyphProps) {
  return <HugeiconsIcon icon={shapes} fill={fill} {...look} />;
}
