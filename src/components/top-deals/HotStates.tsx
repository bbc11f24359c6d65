import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { greys } from '@/components/design-system/greys';
import { Search } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { PageHeader } from '@/components/design-system/page-header/PageHeader';

import { type CategoryChoice, CategorySelector } from './CategorySelector';
import { LoadingTopDeals } from './list/LoadingTopDeals';
import { TopDealsHeaderChrome } from './TopDealsHeaderChrome';

/** The whole tab during its first load. */
export function HotLoadingState(choice: CategoryChoice) {
  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
      <TopDealsHeaderChrome {...choice} />
      <LoadingTopDeals />
    </SafeAreaView>
  );
}

interface HotErrorStateProps extends CategoryChoice {
  error?: string | null;
  onRetry?: () => void;
}

/** The whole tab when it has nothing to show. */
export function HotErrorState({ error, onRetry, ...choice }: HotErrorStateProps) {
  const t = useTranslations('components.top.header');
  const common = useTranslations('common');
  const search = {
    key: 'search',
    accessibilityLabel: common('searchDeals'),
    onPress: () => router.push({ pathname: '/search', params: { autoFocus: '1' } }),
    render: () => <Search size={20} color={Colors.light.text} />,
  };
  return (
    <SafeAreaView style={styles.screen}>
      <PageHeader headerVariant="title" titleText={t('title')} rightButtons={[search]} />
      {choice.categories.length > 0 && <CategorySelector {...choice} />}
      <ContentState
        kind={error ? 'error' : 'empty'}
        title={error || common('noDealsFound')}
        description={common(error ? 'retryDescription' : 'noDealsDescription')}
        action={onRetry && { label: common('tryAgain'), onPress: onRetry }}
      />
    </SafeAreaView>
  );
}

/** A plain bar with the tab's title. */
export function HotHeader() {
  const t = useTranslations('components.top.header');
  return (
    <View style={styles.bar}>
      <AppText size="lg" numberOfLines={1} accessibilityRole="header" style={styles.title}>
        {t('title')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  bar: {
    paddingVertical: 14,
    paddingHorizontal: 49,
    borderBottomWidth: 1,
    borderBottomColor: greys.line,
    backgroundColor: '#FFFFFF',
  },
  title: { textAlign: 'center', fontWeight: '700', color: greys.ink },
});
