import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { ContentState } from '../ContentState';

/** Stands in for content that has thrown: an empty sheet would cover the app and offer no way out. */
export function FailedSheetContent({ onClose }: { onClose: () => void }) {
  const t = useTranslations('common');
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomSheetView style={{ paddingBottom: bottom }}>
      <ContentState
        kind="error"
        placement="section"
        title={t('pageLoadFailed')}
        description={t('retryDescription')}
        action={{ label: t('close'), onPress: onClose }}
      />
    </BottomSheetView>
  );
}
