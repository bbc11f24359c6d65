import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';

import { BadgeIcon, badgeIconName } from './badges/BadgeIcon';
import { badgeMeasures, type BadgeSize } from './badges/badgeSizes';

export type { BadgeSize };

export interface BadgeProps {
  text?: ReactNode;
  /** A name such as "badge-check", or an icon. */
  icon?: ReactNode;
  iconColor?: string;
  iconSize?: number;
  size?: BadgeSize;
  backgroundColor?: string;
  /** Without it there is no fill, no border and no padding. */
  withBackground?: boolean;
  textColor?: string;
  borderColor?: string;
  textStyle?: StyleProp<TextStyle>;
  maxWidth?: number;
  /** Lets the text be cut where the row is too narrow. */
  shrinkable?: boolean;
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
  testID?: string;
}

/** A pill with an icon and one line of text. */
export function Badge({
  text,
  icon,
  iconColor,
  iconSize,
  size = 'sm',
  backgroundColor = greys.fill,
  withBackground = true,
  textColor = greys.charcoal,
  borderColor,
  textStyle,
  maxWidth,
  shrinkable = false,
  style,
  onLayout,
  testID,
}: BadgeProps) {
  const look = lookOf(size, textColor, backgroundColor, borderColor);
  const measures = badgeMeasures(size);
  const Frame = onLayout ? View : Box;
  return (
    <Frame
      onLayout={onLayout}
      testID={testID}
      style={[
        styles.badge,
        withBackground && look.pill,
        shrinkable && styles.shrinkable,
        maxWidth !== undefined && { maxWidth, overflow: 'hidden' },
        style,
      ]}
    >
      {typeof icon === 'string'
        ? icon !== '' && (
            <BadgeIcon
              name={badgeIconName(icon)}
              size={iconSize ?? measures.iconSize}
              color={iconColor ?? textColor}
            />
          )
        : icon}
      {typeof text === 'string' ? (
        <AppText
          size={measures.textSize}
          numberOfLines={1}
          style={textStyle ? [look.text, textStyle] : look.text}
        >
          {text}
        </AppText>
      ) : (
        text
      )}
    </Frame>
  );
}

/** Badges come in a few dozen looks, and a registered style costs far less to draw than one written in place. */
const looks = new Map<string, { pill: ViewStyle; text: TextStyle }>();

function lookOf(size: BadgeSize, color: string, backgroundColor: string, borderColor: string | undefined) {
  const key = `${size} ${color} ${backgroundColor} ${borderColor}`;
  let look = looks.get(key);
  if (!look) {
    const { paddingHorizontal, paddingVertical } = badgeMeasures(size);
    const border = borderColor ? { borderColor, borderWidth: 1 } : undefined;
    look = StyleSheet.create({
      pill: { minWidth: 28, paddingHorizontal, paddingVertical, backgroundColor, ...border },
      text: { flexShrink: 1, fontWeight: '600', letterSpacing: 0.25, color },
    });
    looks.set(key, look);
  }
  return look;
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3.5,
    borderRadius: 9999,
  },
  shrinkable: { flexShrink: 1, minWidth: 0 },
});
