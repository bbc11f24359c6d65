import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { shadeHex } from '@/components/design-system/colors';
import { greys } from '@/components/design-system/greys';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import type { FashionSection } from '@/constants/fashion';
import { mixWithWhite } from '@/lib/colorMath';
import { triggerSelection } from '@/lib/platform/haptics';
import { getAmazonImageUrl } from '@korvanta/utils/deals/retailerImages';

import { FASHION_AUDIENCE_COLORS } from '../fashionRules';

const STICKERS = 3;
const STICKER_WIDTH = 56;

interface Props {
  section: FashionSection;
  previewImages: readonly string[];
  onPress: (section: FashionSection) => void;
}

export function FashionAisleCard({ section, previewImages, onPress }: Props) {
  const t = useTranslations('components.fashion');
  const color = FASHION_AUDIENCE_COLORS[section.audience];
  const light = mixWithWhite(color, 0.36);
  return (
    <View style={[styles.lip, { backgroundColor: shadeHex(light, 0.86) }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={section.title}
        onPress={() => {
          triggerSelection();
          onPress(section);
        }}
        style={({ pressed }) => pressed && styles.pressed}
        testID={`fashion-card-${section.key}`}
      >
        <LinearGradient colors={[color, light]} style={styles.surface}>
          <View style={styles.texts}>
            <AppText size="xl" style={styles.title}>
              {section.title}
            </AppText>
            <AppText aria-hidden size="xs" style={styles.action}>
              {t(section.targetAudience ? 'browseCategories' : 'shopDeals')}
            </AppText>
          </View>
          {previewImages.slice(0, STICKERS).map((image, place) => (
            <View
              key={image}
              style={[
                styles.sticker,
                { marginLeft: place ? -12 : 8, zIndex: STICKERS - place },
                { transform: [{ rotate: `${(place - 1) * 5}deg` }] },
              ]}
            >
              <CachedImage
                source={getAmazonImageUrl(image, { layoutWidth: STICKER_WIDTH, dpr: PixelRatio.get() })}
                contentFit="contain"
                showLoadingPlaceholder={false}
                style={styles.picture}
              />
            </View>
          ))}
        </LinearGradient>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  lip: {
    marginHorizontal: 14,
    marginTop: 21,
    paddingBottom: 6,
    borderRadius: 24,
    boxShadow: '0px 8px 14px rgba(15, 23, 42, 0.16)',
  },
  pressed: { transform: [{ translateY: 4 }] },
  surface: { flexDirection: 'row', alignItems: 'center', minHeight: 128, padding: 18, borderRadius: 24 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 10 },
  title: { fontWeight: '700', letterSpacing: -0.6, color: '#FFFFFF' },
  action: {
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: 16,
    overflow: 'hidden',
    fontWeight: '700',
    color: greys.ink,
    backgroundColor: '#FFFFFF',
  },
  sticker: {
    width: STICKER_WIDTH,
    height: 72,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: '#FAFAFA',
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 6px 9px rgba(23, 32, 51, 0.16)',
  },
  picture: { flex: 1, borderRadius: 10 },
});
