import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { GamifiedCTAButton } from '@/components/design-system/GamifiedCTAButton';
import { greys } from '@/components/design-system/greys';
import { ChevronRightIcon, ShoppingBag, Trophy } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { tints } from '@/components/design-system/tints';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { TopDealsPreview } from './parts/TopDealsPreview';

const BAND = [tints.buttonOrange, 'rgba(251,113,24,0)'];

interface CollectionCTAItemProps {
  cardWidth: number;
  cardHeight: number;
  onPress?: () => void;
  title?: string;
  /** As "#rrggbb". */
  color?: string;
  useBrandIcon?: boolean;
  variant?: 'default' | 'top-deals';
  previewDeals?: readonly ProductDeal[];
  /** Whether its rail shows the card. */
  previewVisible?: boolean;
}

/** The last card of a short shelf, which leads to the whole collection. */
export function CollectionCTAItem(props: CollectionCTAItemProps) {
  const { cardWidth, cardHeight, color, previewDeals = [], previewVisible = true } = props;
  const t = useTranslations('components.collectionCTAItem');
  const label = props.title || t('viewMoreFallback');
  const press = () => props.onPress?.();
  const size = { width: cardWidth, height: cardHeight };
  const wholeCard = {
    role: 'button' as const,
    'aria-label': label,
    onPress: press,
    style: StyleSheet.absoluteFill,
  };

  if (props.variant === 'top-deals') {
    return (
      <View style={[styles.card, size]}>
        <Pressable {...wholeCard} testID="top-deals-view-all-card" />
        <LinearGradient colors={BAND} style={styles.band} testID="top-deals-artwork-band" />
        <TopDealsPreview
          deals={previewDeals}
          cardWidth={cardWidth}
          cardHeight={cardHeight}
          railVisible={previewVisible}
        />
        <View style={styles.footer}>
          <View aria-hidden style={styles.words}>
            <AppText size="lg" numberOfLines={3} style={styles.title}>
              {label}
            </AppText>
          </View>
          <View>
            <PrimaryAction
              label={t('viewAll')}
              variant="orange"
              size="small"
              onPress={press}
              testID="top-deals-view-all-action"
            />
          </View>
        </View>
      </View>
    );
  }

  const Icon = props.useBrandIcon ? ShoppingBag : Trophy;
  return (
    <View style={[styles.card, styles.plain, size]}>
      <Pressable {...wholeCard} />
      <View aria-hidden style={styles.words}>
        <View style={[styles.badge, { backgroundColor: color ? `${color}20` : greys.fill }]}>
          <Icon size={28} color={color ?? greys.ink} />
        </View>
        <AppText size="sm" numberOfLines={4} style={styles.title}>
          {label}
        </AppText>
      </View>
      <GamifiedCTAButton
        variant="orange"
        accessibilityLabel={t('viewAll')}
        onPress={press}
        contentStyle={styles.button}
      >
        <AppText size="sm" style={styles.buttonText}>
          {t('viewAll')}
        </AppText>
        <ChevronRightIcon size={16} color="#fff" />
      </GamifiedCTAButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 22,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: greys.line,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  plain: { alignItems: 'center', justifyContent: 'center', gap: 14, padding: 12 },
  band: { height: '40%', pointerEvents: 'none' },
  footer: {
    ...StyleSheet.absoluteFill,
    top: '52%',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 10,
    pointerEvents: 'box-none',
  },
  words: { maxWidth: 190, alignItems: 'center', gap: 12, pointerEvents: 'none' },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  badge: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 14, paddingVertical: 8 },
  buttonText: { fontWeight: '700', color: '#fff' },
});
