/*
 * Puts a title bar and arbitrary children into a modal page that slides up, inside the safe area.
 * The header's close button and the system's own dismissal both end in onClose, and the caller has
 * to react by unmounting the sheet or passing visible as false.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { AppModal } from '@/components/design-system/AppModal';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { SheetHeader } from '@/components/design-system/SheetHeader';

import { CALENDAR_SURFACE } from '../palette';

interface Props extends PropsWithChildren {
  visible?: boolean;
  title: string;
  closeLabel: string;
  testID: string;
  onShow?: () => void;
  onClose: () => void;
}

export function PageSheet({ visible = true, title, closeLabel, testID, onShow, onClose, children }: Props) {
  return (
    <AppModal
      visible={visible}
      transparent={false}
      animationType="slide"
      presentationStyle="pageSheet"
      onShow={onShow}
      onRequestClose={onClose}
    >
      <SafeAreaView edges={['top', 'bottom', 'left', 'right']} style={styles.page} testID={testID}>
        <SheetHeader title={title} closeLabel={closeLabel} onClose={onClose} />
        {children}
      </SafeAreaView>
    </AppModal>
  );
}

/**
 * Meant for the content container of a sheet's own scroll view, since the page adds no padding
 * around its children.
 */
export const PAGE_SHEET_BODY = { gap: 12, padding: 20 } as const;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: CALENDAR_SURFACE } });
