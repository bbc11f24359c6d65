import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { TitleBar } from '@/components/design-system/TitleBar';
import { goBackOr } from '@/lib/navigation/moves';

/** In place of a linked collection that could not be looked up, and may well exist. */
export function CollectionUnreachable({ onRetry }: { onRetry: () => void }) {
  const t = useTranslations('components.pages.homeCollections');
  return (
    <SafeAreaView style={styles.screen}>
      <TitleBar title={t('title')} onBack={() => goBackOr('/(tabs)/home')} />
      <DealsError handleRefresh={onRetry} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#FFFFFF' } });
