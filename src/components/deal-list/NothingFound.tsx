import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { KorvantaEmpty } from '@/components/design-system/empty-states/KorvantaEmpty';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useFilters } from '@/hooks/useFilters';
import { useHiddenStores } from '@/hooks/useHiddenStores';

interface NothingFoundProps {
  /** In place of the usual picture with its way back to the screen's own filters. */
  children?: ReactElement | false;
  /** The only store of the page. */
  lockedStore?: string;
}

/** In place of the deals of an empty list. It names the blocked stores, which no filter brings back. */
export function NothingFound({ children, lockedStore }: NothingFoundProps) {
  const t = useTranslations('common');
  const { values, resetChanges, resetFilters } = useFilters();
  const hidden = useHiddenStores(lockedStore, values.store);
  if (hidden?.isWholePage) {
    return (
      <ContentState
        kind="empty"
        placement="section"
        title={t('noDealsFound')}
        description={hidden.reason}
        action={hidden.wayOn}
      />
    );
  }
  return (
    <>
      {children || <KorvantaEmpty onResetFilters={resetChanges === 'deals' ? resetFilters : undefined} />}
      {hidden && (
        <View style={styles.hidden}>
          <AppText size="sm" style={styles.reason}>
            {hidden.reason}
          </AppText>
          <PrimaryAction size="compact" {...hidden.wayOn} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { alignItems: 'center', gap: 14, paddingHorizontal: 28, paddingBottom: 32 },
  reason: { maxWidth: 288, textAlign: 'center', color: greys.muted },
});
