import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { getEditorialCover, selectProductEditorials } from '@/components/deal-card/editorials';
import { ProductEditorials } from '@/components/deal-card/ProductEditorials';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { BookOpenIcon, ChevronRight, Sparkles, X } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import type { ProductDeal, ProductEditorial } from '@korvanta/utils/deals/productDeal';

const SNAP_POINTS = ['82%'];
const WARM_INK = '#9A3412';
const WARM_GROUND = '#FFF1E6';

interface ProductEditorialsButtonProps {
  deal: ProductDeal;
  /** Only the heading and one line of the title. */
  isSlim?: boolean;
}

/** A preview of what has been written about a deal, and the sheet with all of it. */
export function ProductEditorialsButton({ deal, isSlim = false }: ProductEditorialsButtonProps) {
  const t = useTranslations('components.deals.productEditorials');
  const common = useTranslations('common');
  const insets = useSafeAreaInsets();
  const [expanded, setExpanded] = useState(false);
  const pendingArticle = useRef<ProductEditorial>(undefined);
  const editorials = selectProductEditorials(deal.editorials);
  const [lead] = editorials;
  if (!lead) return null;

  const isHuman = lead.kind === 'human';
  const Icon = isHuman ? BookOpenIcon : Sparkles;
  const ink = isHuman ? WARM_INK : greys.body;
  const heading = t(isHuman ? 'heading' : 'aiHeading');
  const close = () => setExpanded(false);

  function read(article: ProductEditorial) {
    pendingArticle.current ??= article;
    close();
  }

  function openPendingArticle() {
    const { id, slug, title } = pendingArticle.current ?? {};
    pendingArticle.current = undefined;
    if (slug)
      router.push({ pathname: '/article/[slug]', params: { id, slug, title, from: 'product_editorial' } });
  }

  return (
    <>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('previewLabel', { title: lead.title })}
        accessibilityState={{ expanded }}
        onPress={() => setExpanded(true)}
        style={({ pressed }) => [
          styles.card,
          isHuman && styles.raised,
          pressed && (isHuman ? styles.sunk : styles.pressed),
        ]}
        testID="product-editorials-button"
      >
        {isHuman && !isSlim && <StoryThumbnail editorial={lead} />}
        <View style={styles.fill}>
          <View style={styles.kicker}>
            <Icon size={13} color={ink} />
            <AppText size="xs" numberOfLines={1} style={[styles.kickerText, { color: ink }]}>
              {heading}
            </AppText>
          </View>
          <AppText size="sm" numberOfLines={isSlim ? 1 : 2} style={styles.title}>
            {lead.title}
          </AppText>
          {editorials.length > 1 && !isSlim && (
            <AppText size="xs" style={styles.more}>
              {t('moreArticles', { count: editorials.length - 1 })}
            </AppText>
          )}
        </View>
        <View style={styles.chevron}>
          <ChevronRight size={16} color={greys.ink} />
        </View>
      </AppPressable>
      <AppBottomSheet
        visible={expanded}
        snapPoints={SNAP_POINTS}
        onClose={close}
        onClosed={openPendingArticle}
      >
        <View style={styles.header}>
          <View style={[styles.mark, !isHuman && styles.plainMark]}>
            <Icon size={20} color={ink} />
          </View>
          <AppText accessibilityRole="header" size="lg" style={[styles.fill, styles.title]}>
            {heading}
          </AppText>
          <IconAction size={44} accessibilityLabel={common('close')} onPress={close}>
            <X size={20} color={greys.ink} />
          </IconAction>
        </View>
        <BottomSheetScrollView
          contentContainerStyle={[styles.articles, { paddingBottom: Math.max(insets.bottom, 20) + 12 }]}
        >
          <ProductEditorials editorials={editorials} onReadArticle={read} />
        </BottomSheetScrollView>
      </AppBottomSheet>
    </>
  );
}

function StoryThumbnail({ editorial }: { editorial: ProductEditorial }) {
  const [hasFailed, setHasFailed] = useState(false);
  const cover = getEditorialCover(editorial);
  return (
    <View style={styles.thumbnail}>
      {cover && !hasFailed ? (
        <CachedImage
          source={cover}
          contentFit="cover"
          onError={() => setHasFailed(true)}
          style={styles.cover}
        />
      ) : (
        <BookOpenIcon size={28} color={WARM_INK} />
      )}
    </View>
  );
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 8,
    paddingRight: 12,
    borderWidth: 1,
    borderColor: greys.line,
    borderRadius: 20,
    backgroundColor: greys.fill,
  },
  raised: { borderBottomWidth: 4, backgroundColor: '#FFFFFF' },
  pressed: { backgroundColor: greys.hint, transform: [{ translateY: 3 }] },
  sunk: { marginTop: 3, borderBottomWidth: 1, backgroundColor: greys.hint },
  fill: { flex: 1, paddingLeft: 4 },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  kickerText: { flexShrink: 1, fontWeight: '600' },
  title: { fontWeight: '700', color: greys.ink },
  more: { color: greys.body },
  chevron: { ...CENTRED, width: 28, height: 28, borderRadius: 14, backgroundColor: greys.line },
  thumbnail: {
    ...CENTRED,
    width: 68,
    height: 68,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: WARM_GROUND,
  },
  cover: { width: 68, height: 68 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20, paddingBottom: 16 },
  mark: { ...CENTRED, width: 40, height: 40, borderRadius: 14, backgroundColor: WARM_GROUND },
  plainMark: { backgroundColor: greys.fill },
  articles: { paddingHorizontal: 20 },
});
