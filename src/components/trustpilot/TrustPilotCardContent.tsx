import { StyleSheet, View } from 'react-native';
import Svg, { G, Path, Rect, Text } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { BrandAction } from '@/components/design-system/popup/brand-action';
import { PopupSurface } from '@/components/design-system/popup/popup-surface';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { TextLink } from '@/components/design-system/TextLink';

const GREEN = '#00b67a';
/** In a box of 100. */
const STAR = 'M50 2 61.8 38.3H100L69.1 60.7 80.9 97 50 74.6 19.1 97 30.9 60.7 0 38.3H38.2Z';
const FACET = 'M50 74.6 69.1 60.7 71.8 69Z';

export function TrustPilotStackedLogo({ width = 120 }: { width?: number }) {
  return (
    <Svg
      width={width}
      height={(width * 1163.3) / 2500}
      viewBox="0 0 2500 1163.3"
      aria-label="Trustpilot"
      role="img"
    >
      <G transform="scale(5.4)">
        <Path d={STAR} fill={GREEN} />
        <Path d={FACET} fill="#005128" />
      </G>
      <Text x={600} y={480} fontSize={410} fontWeight="600" fontFamily="sans-serif" fill="#191919">
        Trustpilot
      </Text>
      {[0, 1, 2, 3, 4].map((place) => (
        <G key={place} transform={`translate(${place * 507.8} 694.5)`}>
          <Rect width={468.8} height={468.8} fill={GREEN} />
          <Path d={STAR} fill="#fff" transform="translate(64 64) scale(3.4)" />
        </G>
      ))}
    </Svg>
  );
}

const VARIANTS = {
  single: { density: 'compact', logo: 140, title: 'xl', body: 'sm', lineHeight: 20, action: 'medium' },
  large: { density: 'large', logo: 200, title: '2xl', body: 'base', lineHeight: 22, action: 'default' },
} as const;

export type DismissMethod = 'close' | 'maybe_later';

export interface TrustPilotCardContentProps {
  onPress: () => void;
  onDismiss: (method: DismissMethod) => void;
  variant?: keyof typeof VARIANTS;
}

export function TrustPilotCardContent({
  onPress,
  onDismiss,
  variant = 'single',
}: TrustPilotCardContentProps) {
  const t = useTranslations('components.interstitials.trustPilot');
  const { density, logo, title, body, lineHeight, action } = VARIANTS[variant];
  const gap = { marginTop: popupTokens.prompt.density[density].gap };
  return (
    <PopupSurface
      density={density}
      fill={variant === 'large'}
      onDismiss={() => onDismiss('close')}
      dismissAccessibilityLabel={t('dismissAria')}
      testID="trustpilot-card"
    >
      <View style={styles.column}>
        <TrustPilotStackedLogo width={logo} />
        <AppText role="heading" size={title} style={[styles.title, gap]}>
          {t('title')}
        </AppText>
        <AppText size={body} style={[styles.body, { lineHeight }]}>
          {t('body')}
        </AppText>
      </View>
      <View style={gap}>
        <BrandAction
          accent="trustpilot"
          label={t('cta')}
          size={action}
          onPress={onPress}
          testID="trustpilot-cta"
        />
      </View>
      <TextLink
        size="xs"
        onPress={() => onDismiss('maybe_later')}
        testID="trustpilot-maybe-later"
        style={styles.later}
      >
        {t('maybeLater')}
      </TextLink>
    </PopupSurface>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  title: { fontWeight: '700', textAlign: 'center', color: popupTokens.prompt.text.title },
  body: { marginTop: 8, textAlign: 'center', color: popupTokens.prompt.text.body },
  later: { alignSelf: 'center', marginTop: 14 },
});
