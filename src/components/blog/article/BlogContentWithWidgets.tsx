import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import {
  type BlogProductUnit,
  parseBlogContentWithProductWidgets,
  productKey,
  stripLockedLinks,
} from '@korvanta/blog/bodyParsing';
import { type DealsByProductKey, findBlogDeals } from '@korvanta/blog/products';
import { type BlogRenderUnit, buildBlogBodyUnits, productsOf } from '@korvanta/blog/renderUnits';
import { deduplicateByKey } from '@korvanta/utils/general';

import { READ_ONCE } from '../blogFailure';
import { BLOG_PRODUCT_STACK_STYLE, BlogProductCard } from './BlogProductCard';
import { useProgressiveReveal } from './useProgressiveReveal';
import { MarkdownRenderer } from '../markdown/MarkdownRenderer';

interface Props {
  content: string;
  onLinkPress: (address: string) => void;
}

interface UnitProps extends Pick<Props, 'onLinkPress'> {
  dealsByKey: DealsByProductKey | undefined;
  isLoadingProducts: boolean;
}

const CARDS_IN_A_FRAME = 2;

/** An article's body: its text with a card for each product that it names, and all of them again at the end. */
export function BlogContentWithWidgets({ content, onLinkPress }: Props) {
  const parsed = parseBlogContentWithProductWidgets(stripLockedLinks(content), { linkedProducts: true });
  return (
    <BlogBodyUnits
      key={content}
      units={buildBlogBodyUnits(parsed)}
      products={productsOf(parsed)}
      onLinkPress={onLinkPress}
    />
  );
}

function BlogBodyUnits({
  units,
  products,
  onLinkPress,
}: Pick<Props, 'onLinkPress'> & { units: BlogRenderUnit[]; products: BlogProductUnit[] }) {
  const { data, isLoading } = useQuery({
    queryKey: ['blog-products', ...products.map(productKey)],
    queryFn: () => findBlogDeals(products),
    enabled: products.length > 0,
    ...READ_ONCE,
  });
  const shown = useProgressiveReveal(units.length);
  return units
    .slice(0, shown)
    .map((unit) => (
      <BodyUnit
        key={unit.key}
        unit={unit}
        dealsByKey={data}
        isLoadingProducts={isLoading}
        onLinkPress={onLinkPress}
      />
    ));
}

const BodyUnit = memo(function BodyUnit({
  unit,
  onLinkPress,
  ...deals
}: UnitProps & { unit: BlogRenderUnit }) {
  const t = useTranslations('components.pages.blog.content');
  if (unit.type === 'markdown') return <MarkdownRenderer content={unit.content} onLinkPress={onLinkPress} />;
  const hasCards =
    deals.isLoadingProducts || unit.segments.some((product) => deals.dealsByKey?.[productKey(product)]);
  if (!hasCards) return null;
  if (unit.type === 'recapHeading') return <MarkdownRenderer content={`## ${t('productsInArticle')}`} />;
  return <ProductStack products={deduplicateByKey(unit.segments, productKey)} {...deals} />;
});

/** The recap may hold twenty cards, which is too much for one frame. */
function ProductStack({
  products,
  dealsByKey,
  isLoadingProducts,
}: Omit<UnitProps, 'onLinkPress'> & { products: BlogProductUnit[] }) {
  const steps = useProgressiveReveal(Math.ceil(products.length / CARDS_IN_A_FRAME));
  return (
    <View style={BLOG_PRODUCT_STACK_STYLE}>
      {products.slice(0, steps * CARDS_IN_A_FRAME).map((product) => (
        <BlogProductCard
          key={productKey(product)}
          segment={product}
          deal={dealsByKey?.[productKey(product)]}
          isLoading={isLoadingProducts}
        />
      ))}
    </View>
  );
}
