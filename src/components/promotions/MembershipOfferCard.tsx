import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { ChevronRight, Info, X } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { MembershipPlacementOffer } from '@korvanta/interstitials/membership';

import { GRADIENT, LOOKS, NAVY } from './membership-offers/looks';
import { membershipOfferIllustrations } from './membershipOfferIllustrations';

const INFO_HEIGHT = 44;

/** At scale 1; where there are two figures, the first is Prime's. */
const LAYOUTS = {
  large: { height: 600, side: [300, 300], title: [40, 40], right: 0, top: 0 },
  portrait: { height: 380, side: [284, 284], title: [34, 32], right: -14, top: 153 },
  compact: { height: 220, side: [174, 164], title: [28, 26], right: -12, top: 38 },
  landscape: { height: 300, side: [236, 236], title: [30, 30], right: -26, top: 75 },
} as const;

export interface MembershipOfferCardProps {
  offer: Pick<MembershipPlacementOffer, 'membership' | 'title' | 'action'>;
  variant: keyof typeof LAYOUTS;
  width?: number;
  /** Only a large card goes by it. */
  height?: number;
  loading?: boolean;
  onPress: () => void;
  onInfo: () => void;
  onDismiss?: () => void;
}

/** The invitation to a retailer's membership, marked as an advertisement. */
export function MembershipOfferCard({
  offer,
  variant,
  width,
  height,
  loading = false,
  onPress,
  onInfo,
  onDismiss,
}: MembershipOfferCardProps) {
  const t = useTranslations('components.membershipOffers');
  const hasLargeText = useWindowDimensions().fontScale > 1.3;
  const [measuredWidth, setMeasuredWidth] = useState(370);

  const { membership } = offer;
  const look = LOOKS[membership];
  const which = membership === 'amazon_prime' ? 0 : 1;
  const isLarge = variant === 'large';
  const name = hasLargeText && !isLarge ? 'portrait' : variant;
  const layout = LAYOUTS[name];
  const scale = Math.min(
    1.35,
    (width ?? measuredWidth) / (name === 'portrait' ? 300 : name === 'landscape' ? 400 : 370),
  );
  const cardHeight = isLarge ? (height ?? layout.height) : layout.height * scale;
  const side = layout.side[which] * scale;
  const titleSize = layout.title[which] * scale;
  const isBoxed = isLarge || hasLargeText;
  const isCompact = name === 'compact';
  const picture = (
    <CachedImage
      source={membershipOfferIllustrations[membership]}
      contentFit="contain"
      showLoadingPlaceholder={false}
      style={StyleSheet.absoluteFill}
    />
  );

  return (
    <View
      testID={`membership-card-${variant}-${membership}`}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
      style={[styles.card, { width }]}
    >
      <LinearGradient
        {...GRADIENT}
        colors={look.colors}
        style={[styles.panel, { minHeight: cardHeight - INFO_HEIGHT }, !onDismiss && styles.headless]}
      >
        {!isBoxed && (
          <View
            aria-hidden
            style={[
              styles.corner,
              { width: side, height: side, right: layout.right * scale, top: layout.top * scale },
              isCompact && which === 0 && styles.turned,
            ]}
          >
            {picture}
          </View>
        )}
        {onDismiss && (
          <View style={styles.header}>
            <AppText size={11} style={[styles.bold, { color: look.text }]}>
              {t('placementLabel')}
            </AppText>
            <Pressable
              role="button"
              aria-label={t('close')}
              testID="membership-card-close"
              onPress={onDismiss}
              style={styles.close}
            >
              <X size={18} color={look.text} />
            </Pressable>
          </View>
        )}
        <AppText
          role="heading"
          size={titleSize}
          style={[
            styles.bold,
            { color: look.text, lineHeight: titleSize + 4 * scale, letterSpacing: -0.04 * titleSize },
            isCompact && styles.narrowTitle,
          ]}
        >
          {offer.title ?? t(`${membership}.title`)}
        </AppText>
        <View aria-hidden style={[styles.middle, hasLargeText ? styles.fixedBox : isLarge && styles.box]}>
          {isBoxed && <View style={{ flex: 1, width: side, maxHeight: side }}>{picture}</View>}
        </View>
        <AppPressable
          accessibilityRole="button"
          accessibilityState={{ disabled: loading, busy: loading }}
          testID="membership-card-cta"
          disabled={loading}
          onPress={onPress}
          style={[
            styles.pill,
            { backgroundColor: look.pill },
            isLarge && styles.stretched,
            isCompact && styles.narrowPill,
          ]}
        >
          <AppText size="sm" style={[styles.bold, styles.shrinks, { color: look.pillText }]}>
            {offer.action ?? t(`${membership}.action`)}
          </AppText>
          {loading ? (
            <ActivityIndicator size={16} color={look.pillText} />
          ) : (
            <ChevronRight size={16} color={look.pillText} />
          )}
        </AppPressable>
        {isLarge && onDismiss && (
          <Pressable role="button" onPress={onDismiss} style={styles.notNow}>
            <AppText size="sm" style={{ color: look.text }}>
              {t('dismiss')}
            </AppText>
          </Pressable>
        )}
      </LinearGradient>
      <Pressable
        role="button"
        aria-label={`${t('disclosure')} ${t('details')}`}
        testID="membership-card-info"
        onPress={onInfo}
        style={[styles.info, { backgroundColor: look.tint }]}
      >
        <Info size={14} color={NAVY} />
        <AppText size={11} style={[styles.shrinks, { color: NAVY }]}>
          {t('disclosure')}
        </AppText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, overflow: 'hidden' },
  panel: { paddingHorizontal: 18, paddingBottom: 14, overflow: 'hidden' },
  headless: { paddingTop: 20 },
  header: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 44, height: 44, marginRight: -14, alignItems: 'center', justifyContent: 'center' },
  bold: { fontWeight: '700' },
  shrinks: { flexShrink: 1 },
  narrowTitle: { width: '65%' },
  corner: { position: 'absolute' },
  turned: { transform: [{ rotate: '8deg' }] },
  middle: { flexGrow: 1, minHeight: 8, alignItems: 'center', justifyContent: 'center' },
  box: { minHeight: 140 },
  fixedBox: { flexGrow: 0, height: 180 },
  pill: {
    minHeight: 44,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
  stretched: { alignSelf: 'stretch' },
  narrowPill: { maxWidth: '68%' },
  notNow: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  info: { minHeight: INFO_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 18 },
});
