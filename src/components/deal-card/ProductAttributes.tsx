import RulerGlyph from '@hugeicons/core-free-icons/RulerIcon';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { normalizeProductAttribute } from '@korvanta/utils/deals/productAttributes';

interface ProductAttributesProps {
  size?: unknown;
  material?: unknown;
  /** A thumbnail shows the bare size. */
  variant?: 'default' | 'thumbnail';
  /** Of the size alone. */
  numberOfLines?: number;
}

/** A product's size and material, where the retailer names them. */
export function ProductAttributes(props: ProductAttributesProps) {
  const size = normalizeProductAttribute(props.size);
  const material = normalizeProductAttribute(props.material);
  return size || material ? <Attributes {...props} size={size} material={material} /> : null;
}

const value = (text: ReactNode) => (
  <AppText size="sm" style={styles.value}>
    {text}
  </AppText>
);

function Attributes({
  size,
  material,
  variant,
  numberOfLines,
}: ProductAttributesProps & { size?: string; material?: string }) {
  const t = useTranslations('components.deals.productAttributes');
  const isBare = variant === 'thumbnail';
  return (
    <Box testID="product-attributes" style={styles.row}>
      {size && (
        <Box style={[styles.size, isBare && styles.bareSize]}>
          {!isBare && <Glyph shapes={RulerGlyph} size={16} strokeWidth={1.75} color={greys.muted} />}
          <AppText
            size="sm"
            numberOfLines={numberOfLines}
            testID="product-size-label"
            style={isBare ? styles.bare : styles.label}
          >
            {isBare ? size : t.rich('size', { size, value })}
          </AppText>
        </Box>
      )}
      {material && (
        <AppText size="sm" testID="product-material-label" style={styles.label}>
          {t.rich('material', { material, value })}
        </AppText>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4, marginBottom: 6 },
  size: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: '100%' },
  bareSize: { flexGrow: 1, justifyContent: 'center' },
  label: { flexShrink: 1, color: greys.muted },
  value: { fontWeight: '600', color: greys.ink },
  bare: { flexShrink: 1, textAlign: 'center', fontWeight: '500', color: greys.label },
});
