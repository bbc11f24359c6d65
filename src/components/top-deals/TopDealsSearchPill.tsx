import { router, useNavigationContainerRef } from 'expo-router';
import { useRef } from 'react';
import { useTranslations } from 'use-intl';

import { CategoryPill } from '@/components/design-system/CategoryPill';
import { greys } from '@/components/design-system/greys';
import { Search } from '@/components/design-system/icons';

export function TopDealsSearchPill() {
  const t = useTranslations('components.top.searchPill');
  const navigation = useNavigationContainerRef();
  const isOpening = useRef(false);

  function openSearch() {
    if (isOpening.current || !navigation.isReady()) return;
    isOpening.current = true;
    requestAnimationFrame(() => {
      isOpening.current = false;
    });
    router.push('/search-landing');
  }

  return (
    <CategoryPill
      label={t('label')}
      icon={<Search size={18} color={greys.label} />}
      onPress={openSearch}
      testID="top-deals-search-pill"
    />
  );
}
