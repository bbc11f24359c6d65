import { router } from 'expo-router';
import type { SharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { BackButton, HeaderFill, HeaderRow } from '@/components/category/headerParts';
import { FoldingPills } from '@/components/category/PinnedHeader';
import { FavoriteCtaButton } from '@/components/design-system/FavoriteCtaButton';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { SEARCH_BAR_HOME_HEIGHT, SearchBarHome } from '@/components/search/SearchBarHome';
import { FASHION_AUDIENCES, FASHION_ENTRY_COLLECTION, type FashionAudience } from '@/constants/fashion';

export type FashionScope = FashionAudience | 'all';

const SCOPE_PILLS_HEIGHT = 64;
const SCOPES: readonly FashionScope[] = ['all', ...FASHION_AUDIENCES.map(({ key }) => key)];

interface Props {
  scope: FashionScope;
  scrollY: SharedValue<number>;
  onBack: () => void;
  onScopeChange: (scope: FashionScope) => void;
}

export function FashionLandingHeader({ scope, scrollY, onBack, onScopeChange }: Props) {
  const t = useTranslations('components.fashion');
  const title = t(scope === 'all' ? 'title' : `audiences.${scope}.pageTitle`);
  return (
    <>
      <HeaderRow>
        <BackButton onPress={onBack} testID="fashion-back-button" />
        <HeaderFill>
          <SearchBarHome
            noOuterPadding
            centerStaticPlaceholder
            staticPlaceholder={t('searchPlaceholder', { title })}
            shortPlaceholder={title}
            onPress={() => router.push({ pathname: '/search-landing', params: { from: 'fashion' } })}
          />
        </HeaderFill>
        <FavoriteCtaButton
          type="category"
          slug={FASHION_ENTRY_COLLECTION.slug}
          name={FASHION_ENTRY_COLLECTION.title}
          iconOnly
          contained
          size={SEARCH_BAR_HOME_HEIGHT}
        />
      </HeaderRow>
      <FoldingPills height={SCOPE_PILLS_HEIGHT} scrollY={scrollY}>
        {SCOPES.map((key) => (
          <FilterPill
            key={key}
            label={t(key === 'all' ? 'all' : `audiences.${key}.label`)}
            action="toggle"
            state={key === scope ? 'selected' : 'idle'}
            onPress={() => onScopeChange(key)}
            testID={`fashion-scope-${key}`}
          />
        ))}
      </FoldingPills>
    </>
  );
}
