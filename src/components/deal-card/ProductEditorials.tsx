import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { ArrowRight } from '@/components/design-system/firstIcons';
import { greys } from '@/components/design-system/greys';
import type { ProductEditorial } from '@korvanta/utils/deals/productDeal';

import { getEditorialCover, selectProductEditorials } from './editorials';

interface ProductEditorialsProps {
  editorials?: readonly ProductEditorial[] | null;
  /** One line that says there are some, in place of the articles. */
  compact?: boolean;
  /** Without it no article has a link. */
  onReadArticle?: (editorial: ProductEditorial) => void;
}

const useEditorialTexts = () => useTranslations('components.deals.productEditorials');

/** What has been written about a product. */
export function ProductEditorials({ editorials, compact = false, onReadArticle }: ProductEditorialsProps) {
  const items = selectProductEditorials(editorials);
  if (!items[0]) return null;
  if (compact) return <EditorialLabel isHuman={items[0].kind === 'human'} />;
  return (
    <View testID="product-editorials" style={styles.list}>
      {items.map((item, place) => (
        <View key={item.id} style={place > 0 && styles.ruled}>
          <Article item={item} onRead={onReadArticle} />
        </View>
      ))}
    </View>
  );
}

function EditorialLabel({ isHuman }: { isHuman: boolean }) {
  const t = useEditorialTexts();
  return (
    <AppText size={11} numberOfLines={1} style={[styles.label, isHuman && styles.humanLabel]}>
      {t(isHuman ? 'badge' : 'aiHeading')}
    </AppText>
  );
}

function Article({ item, onRead }: { item: ProductEditorial; onRead?: (item: ProductEditorial) => void }) {
  const t = useEditorialTexts();
  const isHuman = item.kind === 'human';
  const cover = getEditorialCover(item);
  return (
    <View style={[styles.article, !isHuman && styles.panel]}>
      {cover && <EditorialCover key={cover} address={cover} />}
      <AppText style={[styles.title, isHuman && styles.humanTitle]}>{item.title}</AppText>
      {isHuman && (
        <AppText size="xs" style={styles.byline}>
          {item.author || t('authorFallback')}
        </AppText>
      )}
      {!!item.summary && (
        <AppText size={15} style={styles.summary}>
          {item.summary}
        </AppText>
      )}
      {!!item.slug && onRead && (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={t('articleLink', { title: item.title })}
          onPress={() => onRead(item)}
          style={({ pressed }) => [styles.link, pressed && styles.pressedLink]}
        >
          <AppText size={15} style={styles.linkText}>
            {t('readArticle')}
          </AppText>
          <ArrowRight size={20} color={greys.ink} />
        </Pressable>
      )}
    </View>
  );
}

function EditorialCover({ address }: { address: string }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return null;
  return (
    <CachedImage
      source={address}
      contentFit="cover"
      style={styles.cover}
      onError={() => setHasFailed(true)}
    />
  );
}

const styles = StyleSheet.create({
  label: { lineHeight: 16, fontWeight: '600', color: '#78716C' },
  humanLabel: { color: '#9A3412' },
  list: { gap: 24 },
  ruled: { paddingTop: 24, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: greys.line },
  article: { gap: 12 },
  panel: { padding: 18, borderRadius: 20, backgroundColor: greys.fill },
  cover: { width: '100%', aspectRatio: 40 / 21, borderRadius: 20 },
  title: { fontSize: 18, lineHeight: 24, letterSpacing: -0.3, fontWeight: '700', color: greys.ink },
  humanTitle: { fontSize: 24, lineHeight: 30, letterSpacing: -0.7 },
  byline: { fontWeight: '500', color: greys.muted },
  summary: { lineHeight: 23, color: greys.label },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: greys.hint,
  },
  pressedLink: { backgroundColor: greys.line },
  linkText: { fontWeight: '600', textDecorationLine: 'underline', color: greys.ink },
});
