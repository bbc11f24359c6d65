import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle, cubicBezier } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerRigidImpact } from '@/lib/platform/haptics';

import { PROMO_CODE_REVEAL_DURATION_MS, PROMO_LIP, promoCodePeek, promoFaceHeight } from './promoCode';

interface DealCardPromoCodeProps {
  code: string;
  revealed: boolean;
  isTablet: boolean;
  onPress: () => void;
}

const TABLET_PROMO_CODE_CTA_MAX_WIDTH = 240;

// Declared transitions: a shelf of these at rest holds no animated values.
const QUADRATIC_OUT = cubicBezier(0.5, 1, 0.89, 1);
const CUBIC_OUT = cubicBezier(0.33, 1, 0.68, 1);
const BACK_MS = 160;

const sinking = (pressed: boolean) =>
  ({
    transform: [{ translateY: pressed ? PROMO_LIP : 0 }],
    transitionProperty: 'transform',
    transitionDuration: pressed ? 120 : BACK_MS,
    transitionTimingFunction: pressed ? QUADRATIC_OUT : CUBIC_OUT,
  }) as const;

const peeling = (revealed: boolean, atOnce: boolean): CSSStyle<ViewStyle> => ({
  opacity: revealed ? 0 : 1,
  transform: [{ translateX: revealed ? -48 : 0 }],
  transitionProperty: ['opacity', 'transform'],
  transitionDuration: atOnce ? 0 : revealed ? PROMO_CODE_REVEAL_DURATION_MS : BACK_MS,
  transitionTimingFunction: CUBIC_OUT,
});

/** A promo code under a sticker that peels away. It copies nothing: that happens on the deal's page. */
export function DealCardPromoCode({ code, revealed, isTablet, onPress }: DealCardPromoCodeProps) {
  const label = useTranslations('components.deals.productDetailContent.promoCodes')('revealCode');
  const reducedMotion = useReducedMotion();
  const height = promoFaceHeight(isTablet);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={(revealed && code) || label}
      style={[styles.button, isTablet && styles.tabletButton]}
      onPress={() => {
        triggerRigidImpact();
        onPress();
      }}
    >
      {({ pressed }) => (
        <>
          <View style={[styles.lip, { height }]} />
          <Animated.View style={[styles.face, { height }, !reducedMotion && sinking(pressed)]}>
            <Text
              allowFontScaling={false}
              numberOfLines={1}
              aria-hidden={!revealed}
              style={[styles.code, isTablet && styles.tabletCode]}
            >
              {revealed ? code : promoCodePeek(code)}
            </Text>
            <Animated.View style={[styles.sticker, peeling(revealed, reducedMotion)]}>
              <Sticker />
              <View style={styles.labelZone}>
                <AppText size={isTablet ? 14 : 13} numberOfLines={1} style={styles.label}>
                  {label}
                </AppText>
              </View>
            </Animated.View>
          </Animated.View>
        </>
      )}
    </Pressable>
  );
}

function Sticker() {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 366 78" preserveAspectRatio="none">
      <Path d="M222 0L262 50Q256 74 232 78H210Z" fill="#052E16" opacity={0.16} />
      <Path d="M0 0H214L250 46Q246 70 232 78H0Z" fill={tints.green} />
      <Path d="M214 0L258 50Q232 54 219 41Q208 27 214 0Z" fill="#DCFCE7" />
      <Path d="M214 0L258 50Q222 38 214 0Z" fill="#86EFAC" opacity={0.45} />
      <Path d="M214 0L258 50" stroke="#FFFFFF" strokeWidth={2} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  button: { paddingBottom: PROMO_LIP, borderRadius: 9999 },
  tabletButton: { maxWidth: TABLET_PROMO_CODE_CTA_MAX_WIDTH },
  lip: { position: 'absolute', left: 0, right: 0, bottom: 0, borderRadius: 9999, backgroundColor: '#14532D' },
  face: {
    justifyContent: 'center',
    borderRadius: 9999,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: tints.green,
    backgroundColor: '#F0FDF4',
    overflow: 'hidden',
  },
  tabletCode: { fontSize: 16, lineHeight: 19 },
  code: {
    fontFamily: 'monospace',
    fontWeight: '800',
    fontSize: 14,
    lineHeight: 17,
    paddingHorizontal: 16,
    textAlign: 'right',
    letterSpacing: 1.1,
    color: '#14532D',
  },
  sticker: { position: 'absolute', top: -1, right: -1, bottom: -1, left: -1, pointerEvents: 'none' },
  labelZone: { position: 'absolute', top: 0, bottom: 0, left: 4, width: '58.5%', justifyContent: 'center' },
  label: { textAlign: 'center', fontWeight: '800', color: '#FFFFFF' },
});
