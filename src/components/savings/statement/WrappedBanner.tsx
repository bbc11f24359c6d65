import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';

/** A parcel with its bow, in a box of 23.37 by 26.31. */
const GIFT =
  'M1.5 8h9.2v5.5H0v-4A1.5 1.5 0 0 1 1.5 8Zm11.2 0h9.2a1.5 1.5 0 0 1 1.47 1.5v4H12.7ZM1.8 15h8.9v11.31H4.3a2.5 2.5 0 0 1-2.5-2.5Zm10.9 0h8.9v8.81a2.5 2.5 0 0 1-2.5 2.5h-6.4ZM11.2 6.8C3 7.5 3 0 7 0c2.4 0 3.7 3 4.2 6.8Zm1 0C12.7 3 14 0 16.4 0c4 0 4 7.5-4.2 6.8Z';

interface WrappedBannerProps {
  year: number;
  isUnlocked: boolean;
  onPress?: () => void;
}

/** The way to the yearly receipt. */
export function WrappedBanner({ year, isUnlocked, onPress }: WrappedBannerProps) {
  const t = useTranslations('components.savings');
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={t(isUnlocked ? 'openWrapped' : 'wrappedLocked')}
      accessibilityState={{ disabled: !isUnlocked }}
      disabled={!isUnlocked}
      onPress={onPress}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <WrappedBannerArtwork />
      <View style={styles.texts}>
        <AppText size={11} style={styles.brand}>
          {t('wrapped')}
        </AppText>
        <AppText size={22} style={styles.title}>
          {t('yearReceipt', { year: String(year) })}
        </AppText>
      </View>
      <LinearGradient
        colors={['rgba(255,255,255,0)', 'rgba(255,255,255,0.2)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.pill}
      >
        <AppText size="xs" style={styles.pillLabel}>
          {t(isUnlocked ? 'viewReceipt' : 'unlocksDecember')}
        </AppText>
      </LinearGradient>
    </AppPressable>
  );
}

function WrappedBannerArtwork() {
  const glow = useId();
  return (
    <View aria-hidden style={styles.artwork}>
      <Svg width="100%" height="100%" viewBox="0 0 353 120" preserveAspectRatio="none">
        <Defs>
          {/* Browsers know only round gradients, so a round one is stretched. */}
          <RadialGradient
            id={glow}
            gradientUnits="userSpaceOnUse"
            cx={0}
            cy={0}
            r={1}
            gradientTransform="matrix(282.4 0 0 132 194.15 138)"
          >
            <Stop offset={0} stopColor="#FB6834" stopOpacity={0.66} />
            <Stop offset={1} stopColor="#FB6834" stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect width={353} height={120} fill="#000000" />
        <Rect width={353} height={120} fill={`url(#${glow})`} />
        <Path d={GIFT} fill="#FFFFFF" opacity={0.1} transform="translate(182 -96.435) scale(9.8)" />
      </Svg>
      <View style={styles.disc}>
        <Svg width={23} height={26} viewBox="0 0 23.37 26.31">
          <Path d={GIFT} fill="#FF6D38" />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 120,
    justifyContent: 'space-between',
    padding: 14,
    borderRadius: 24,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.85 },
  artwork: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  disc: {
    position: 'absolute',
    top: 18,
    right: 28,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 0px 14px rgba(0,0,0,0.3)',
    transform: [{ rotate: '-10.29deg' }],
  },
  texts: { gap: 4, paddingTop: 6, paddingLeft: 6, paddingRight: 70 },
  brand: { color: '#FFA36B', fontWeight: '800', letterSpacing: 1.6 },
  title: { color: '#FFFFFF' },
  pill: { alignSelf: 'flex-end', paddingHorizontal: 14, paddingVertical: 6, borderRadius: 999 },
  pillLabel: { color: '#FFFFFF', fontWeight: '700' },
});
