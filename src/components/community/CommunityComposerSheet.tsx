import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useAuth } from '@/hooks/useAuth';

import { ComposerForm, type ComposerOptions } from './composer/ComposerForm';
import { COMMUNITY_SURFACE } from './palette';
import { useSheetOpening } from './sheets/sheetParts';
import { forgetUnsent } from './sheets/useUnsent';

interface Props extends ComposerOptions {
  visible: boolean;
  /** The sheet has closed, and what was written is gone. */
  onClose: () => void;
}

const SNAP_POINTS = ['92%'];

/** Each opening has its own form and its own request, so a late answer leaves a newer one alone. */
export function CommunityComposerSheet(props: Props) {
  const authorId = useAuth().user?.id;
  const [isMounted, setIsMounted] = useState(props.visible);
  if (props.visible && !isMounted) setIsMounted(true);

  function handleClosed() {
    setIsMounted(false);
    forgetUnsent(authorId, 'post');
    props.onClose();
  }
  return isMounted ? <Opening {...props} authorId={authorId} onClose={handleClosed} /> : null;
}

function Opening({ visible: isWanted, onClose, authorId, ...options }: Props & { authorId?: string }) {
  const { visible, close, isOpen } = useSheetOpening();
  return (
    <AppBottomSheet
      visible={visible && isWanted}
      snapPoints={SNAP_POINTS}
      backgroundStyle={styles.sheet}
      onClose={close}
      onClosed={onClose}
    >
      <ComposerForm key={authorId} {...options} authorId={authorId} isOpen={isOpen} close={close} />
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { backgroundColor: COMMUNITY_SURFACE } });
