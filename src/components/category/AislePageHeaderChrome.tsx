import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { SearchIcon } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

import { AislePageBreadcrumbs, type Breadcrumb } from './AislePageBreadcrumbs';
import { BackButton, HeaderFill, HeaderRow } from './headerParts';

interface Props {
  title: string;
  onBack: () => void;
  onSearch?: () => void;
  backTestID?: string;
  breadcrumbTestID?: string;
  breadcrumbs: readonly Breadcrumb[];
  /** Stands before the search button. */
  favorite?: ReactNode;
}

/** The head of a page below a landing. Its title stays in the middle of the screen, clear of the buttons. */
export function AislePageHeaderChrome({
  title,
  onBack,
  onSearch,
  backTestID,
  breadcrumbTestID,
  breadcrumbs,
  favorite,
}: Props) {
  const t = useTranslations('common');
  const inset = favorite ? 108 : 62;
  return (
    <View>
      <HeaderRow>
        <BackButton onPress={onBack} testID={backTestID} />
        <View style={[styles.titleBox, { left: inset, right: inset }]}>
          <AppText
            accessibilityRole="header"
            size={17.5}
            numberOfLines={1}
            style={styles.title}
            testID="aisle-page-title"
          >
            {title}
          </AppText>
        </View>
        <HeaderFill />
        {favorite}
        {onSearch && (
          <IconAction
            size={SEARCH_BAR_HOME_HEIGHT}
            accessibilityLabel={t('searchDeals')}
            onPress={onSearch}
            testID="aisle-page-search-button"
          >
            <SearchIcon size={20} color={greys.muted} />
          </IconAction>
        )}
      </HeaderRow>
      <AislePageBreadcrumbs breadcrumbs={breadcrumbs} testID={breadcrumbTestID} />
    </View>
  );
}

const styles = StyleSheet.create({
  titleBox: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  title: { lineHeight: 24.5, fontWeight: '700', textAlign: 'center', color: '#000000' },
});
