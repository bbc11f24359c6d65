import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { SkeletonLoader } from '@/components/design-system/SkeletonLoader';

import { overviewLayout as layout } from './overviewLayout';

export function PreferencesSkeleton() {
  const t = useTranslations('components.dealPreferences');
  return (
    <View
      accessible
      aria-busy
      role="progressbar"
      accessibilityLabel={t('loading')}
      style={styles.page}
      testID="shopping-preferences-loading"
    >
      <View aria-hidden style={layout.content}>
        <Group>
          <View style={layout.row}>
            {[0, 1, 2].map((place) => (
              <View key={place} style={layout.store}>
                <SkeletonLoader width={36} height={36} borderRadius={18} />
                <SkeletonLoader width={48} height={12} />
              </View>
            ))}
          </View>
        </Group>
        <Group isBelowRule>
          <View style={layout.row}>
            <SkeletonLoader width={110} height={36} borderRadius={18} />
            <SkeletonLoader width={140} height={36} borderRadius={18} />
          </View>
          <SkeletonLoader height={12} />
          <SkeletonLoader width="55%" height={12} />
        </Group>
        <Group isBelowRule>
          <SkeletonLoader width={32} height={32} borderRadius={16} />
          <SkeletonLoader width="80%" height={12} />
        </Group>
      </View>
    </View>
  );
}

function Group({ isBelowRule, children }: PropsWithChildren<{ isBelowRule?: boolean }>) {
  return (
    <View style={[layout.group, isBelowRule && layout.belowRule]}>
      <View style={layout.heading}>
        <SkeletonLoader width={150} />
        <SkeletonLoader width={44} height={14} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
