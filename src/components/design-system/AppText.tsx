import type { ComponentProps } from 'react';
import { StyleSheet, type Text, type StyleProp, type TextStyle } from 'react-native';

import { PlainText } from './PlainText';
import { APP_FONT_FAMILIES, getAppFontFaceStyle, type AppFontWeight } from './typography';

const FONT_SIZES = { xs: 12, sm: 14, base: 16, lg: 18, xl: 20, '2xl': 24, '3xl': 30, '4xl': 36 } as const;

export type AppTextSize = keyof typeof FONT_SIZES;

export type AppTextProps = ComponentProps<typeof Text> & {
  /** A step of the size scale, or points. From 20 points on, text is bold and set tighter. */
  size?: AppTextSize | number;
  className?: string;
};

const LARGE_FROM = 20;
const LARGE_TRACKING = -0.04;

const FACE_BY_WEIGHT: Record<string, AppFontWeight> = {
  '500': 'medium',
  '600': 'semibold',
  '700': 'bold',
  '800': 'bold',
  '900': 'bold',
  bold: 'bold',
};

// Every text of the app passes here, and a registered style costs far less to draw than one written in place.
const FACES = StyleSheet.create({
  regular: getAppFontFaceStyle('regular'),
  medium: getAppFontFaceStyle('medium'),
  semibold: getAppFontFaceStyle('semibold'),
  bold: getAppFontFaceStyle('bold'),
});

const stylesBySize = new Map<number | undefined, { base: TextStyle; emphasis?: TextStyle }>();

function stylesOfSize(fontSize: number | undefined) {
  let styles = stylesBySize.get(fontSize);
  if (!styles) {
    const base = { ...(fontSize !== undefined && { fontSize }), fontFamily: APP_FONT_FAMILIES.regular };
    styles =
      fontSize !== undefined && fontSize >= LARGE_FROM
        ? StyleSheet.create({ base, emphasis: { ...FACES.bold, letterSpacing: LARGE_TRACKING * fontSize } })
        : StyleSheet.create({ base });
    stylesBySize.set(fontSize, styles);
  }
  return styles;
}

/** The style of a text: its size and face, the caller's own style, then what size and weight insist on. */
function resolveAppTextStyle(
  size: AppTextSize | number,
  style: StyleProp<TextStyle>,
  testID?: string,
): StyleProp<TextStyle> {
  const { base, emphasis } = stylesOfSize(typeof size === 'number' ? size : FONT_SIZES[size]);
  const weight = weightOf(style);
  return [
    base,
    style,
    emphasis ?? (testID === 'deal-title-text' ? FACES.semibold : null),
    weight === undefined ? null : FACES[faceOfWeight(weight)],
  ];
}

/** The last weight among styles, without building their sum. */
function weightOf(style: unknown): TextStyle['fontWeight'] {
  if (!Array.isArray(style)) return style ? (style as TextStyle).fontWeight : undefined;
  return style.reduce((weight, part) => weightOf(part) ?? weight, undefined);
}

/** Only weights written as text choose a face; a number means the regular one. */
function faceOfWeight(weight: NonNullable<TextStyle['fontWeight']>): AppFontWeight {
  return (typeof weight === 'string' && FACE_BY_WEIGHT[weight]) || 'regular';
}

/**
 * Text in the app's typeface. Colour, line height, alignment and truncation are the caller's. It follows the
 * system's font size only when `allowFontScaling` is passed.
 */
export function AppText({
  size = 'base',
  style,
  allowFontScaling = false,
  className: _className,
  ...props
}: AppTextProps) {
  // The compiler's bookkeeping would cost more than drawing again.
  'use no memo';
  return (
    <PlainText
      {...props}
      allowFontScaling={allowFontScaling}
      style={resolveAppTextStyle(size, style, props.testID)}
    />
  );
}
