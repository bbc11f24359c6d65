import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { AlertCircle } from '@/components/design-system/firstIcons';
import { Colors } from '@/components/design-system/layout/Colors';
import { tints } from '@/components/design-system/tints';
import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { getCategoryRootHref } from '@/lib/navigation/categoryRoutes';
import { goBackOr } from '@/lib/navigation/moves';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import { queryClient } from '@/lib/queryClient';
import { ApiError } from '@korvanta/api/errors';

import { aisleDetailQuery } from './aisle/aisleQueries';
import { AisleShelves } from './aisle/AisleShelves';
import { AislePageAmbientFrame } from './AislePageAmbientFrame';
import { resolveAisleAmbientColor } from './ambientColor';
import { CategoryAisleHeader } from './CategoryAisleHeader';
import { BackButton, HeaderRow } from './headerParts';
import { useAisleName } from './useAisleName';

/** One aisle of a category or of the household: its subcategories, and a shelf for each. */
export function CategoryAisleDetail({ config }: { config: CategoryLandingConfig }) {
  const t = useTranslations();
  const { aisleSlug = '', color: linkedColor } = firstRouteParams(useLocalSearchParams());
  const color = resolveAisleAmbientColor(linkedColor, config.accentColor);
  const { data, error, isPending, isRefetching, refetch } = useQuery(
    aisleDetailQuery(useSelectedMarket(), config.slug, aisleSlug),
    queryClient,
  );
  const name = useAisleName()(aisleSlug) ?? (data?.name || t('components.pages.household.aisle'));
  const header = <CategoryAisleHeader config={config} aisle={{ slug: aisleSlug, name }} />;
  const isUnknown = error instanceof ApiError && error.statusCode === 404;

  return (
    <AislePageAmbientFrame ambientColor={color}>
      {(onScroll) =>
        isPending ? (
          <>
            <HeaderRow>
              <BackButton onPress={() => goBackOr(getCategoryRootHref(config.slug, color))} />
            </HeaderRow>
            <ActivityIndicator size="large" color={Colors.light.tint} style={styles.spinner} />
          </>
        ) : !data || (error && !isRefetching) ? (
          <>
            {header}
            <AppEmptyState
              title={t(
                isUnknown
                  ? 'components.pages.household.aisleNotFound'
                  : 'components.pages.householdAisle.loadFailed',
              )}
              description={t('components.pages.household.tryAgainLater')}
              visual={<AlertCircle size={42} color={tints.red} />}
              visualTone="error"
              actionLabel={t('common.tryAgain')}
              onAction={() => void refetch()}
              topChromeHeight={48}
            />
          </>
        ) : (
          <AisleShelves
            {...data}
            name={name}
            aisle={{ landingSlug: config.slug, aisleSlug, catalogName: data.name, color }}
            header={header}
            isRefreshing={isRefetching}
            onRefresh={() => void refetch()}
            onScroll={onScroll}
          />
        )
      }
    </AislePageAmbientFrame>
  );
}

const styles = StyleSheet.create({ spinner: { flex: 1 } });
