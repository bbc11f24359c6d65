import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { isColorDark } from '@/components/design-system/colors';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { SearchIcon } from '@/components/design-system/icons';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';

import { AislePageBreadcrumbs, type Breadcrumb } from './AislePageBreadcrumbs';
import { BackButton, HeaderRow } from './headerParts';

/** Below every landing's own colour; a collection or a link can bring a darker one. */
const TOO_DARK_FOR_BLACK = 0.3;

interface Props {
  title: string;
  /** What lies behind the title. */
  color: string;
  onBack: () => void;
  onSearch?: () => void;
  backTestID?: string;
  breadcrumbTestID?: string;
  breadcrumbs: readonly Breadcrumb[];
  /** Stands before the search button. */
  favorite?: ReactNode;
}

/** The head of a page below a landing. Its title stays in the middle of the screen as long as it fits there. */
export function AislePageHeaderChrome({
  title,
  color,
  onBack,
  onSearch,
  backTestID,
  breadcrumbTestID,
  breadcrumbs,
  favorite,
}: Props) {
  const t = useTranslations('common');
  return (
    <View>
      <HeaderRow>
        <BackButton onPress={onBack} testID={backTestID} />
        <View style={styles.titleBox}>
          {!!favorite && <View style={styles.counterweight} />}
          <AppText
            accessibilityRole="header"
            size={17.5}
            numberOfLines={1}
            style={[styles.title, isColorDark(color, TOO_DARK_FOR_BLACK) && styles.white]}
            testID="aisle-page-title"
          >
            {title}
          </AppText>
        </View>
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
  titleBox: { flex: 1, flexDirection: 'row', minWidth: 0 },
  // As wide as the heart and its gap, and the first to give way to a long title.
  counterweight: { width: SEARCH_BAR_HOME_HEIGHT + 7, flexShrink: 100_000 },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    lineHeight: 24.5,
    fontWeight: '700',
    textAlign: 'center',
    color: '#000000',
  },
  white: { color: '#FFFFFF' },
});
