import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { ChevronRight } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { Membership } from '@korvanta/interstitials/membership';

import { membershipOfferIllustrations } from '../membershipOfferIllustrations';
import { GRADIENT, LOOKS } from './looks';

/** At a width of 370. */
const SIZES = {
  amazon_prime: { title: 24, side: 160, right: -2, top: -8 },
  walmart_plus: { title: 23, side: 154, right: -3, top: -6 },
};

const SHRINKS = { adjustsFontSizeToFit: true, minimumFontScale: 0.8, maxFontSizeMultiplier: 1.2 };

interface Props {
  membership: Membership;
  title: string;
  action: string;
  imageUrl?: string | null;
  loading: boolean;
  width: number;
  height: number;
  onLoadStart: () => void;
  onLoad: () => void;
}

/** An offer within a card of the carousel, which takes the press. */
export function MembershipOfferBanner({
  membership,
  title,
  action,
  imageUrl,
  loading,
  width,
  height,
  onLoadStart,
  onLoad,
}: Props) {
  const [failedUrl, setFailedUrl] = useState<string>();
  const remote = imageUrl && imageUrl !== failedUrl ? imageUrl : undefined;
  const [look, size, scale] = [LOOKS[membership], SIZES[membership], width / 370];
  const column = { position: 'absolute', left: 18 * scale, maxWidth: 195 * scale } as const;

  return (
    <LinearGradient colors={look.colors} {...GRADIENT} style={{ width, height, pointerEvents: 'none' }}>
      <View style={[styles.artwork, { right: size.right * scale, top: size.top * scale }]}>
        <CachedImage
          key={remote}
          source={remote ?? membershipOfferIllustrations[membership]}
          contentFit="contain"
          priority="high"
          showLoadingPlaceholder={false}
          style={{ width: size.side * scale, height: size.side * scale }}
          onLoadStart={onLoadStart}
          onLoad={onLoad}
          onError={() => (remote ? setFailedUrl(remote) : onLoad())}
        />
      </View>
      <AppText
        {...SHRINKS}
        numberOfLines={2}
        size={size.title * scale}
        style={[
          column,
          {
            top: 13 * scale,
            lineHeight: 27 * scale,
            letterSpacing: -0.96 * scale,
            fontWeight: '800',
            color: look.text,
          },
        ]}
      >
        {title}
      </AppText>
      <View
        style={[
          column,
          styles.pill,
          { top: 84 * scale, height: 34 * scale, paddingHorizontal: 14 * scale, backgroundColor: look.pill },
        ]}
      >
        <AppText
          {...SHRINKS}
          numberOfLines={1}
          size={12 * scale}
          style={[styles.action, { lineHeight: 16 * scale, color: look.pillText }]}
        >
          {action}
        </AppText>
        {loading ? (
          <ActivityIndicator size="small" color={look.pillText} />
        ) : (
          <ChevronRight size={14 * scale} color={look.pillText} />
        )}
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  artwork: { position: 'absolute', transformOrigin: 'left top', transform: [{ rotate: '8deg' }] },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 999 },
  action: { flexShrink: 1, fontWeight: '700' },
});
