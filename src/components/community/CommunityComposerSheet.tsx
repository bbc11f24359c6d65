import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useAuth } from '@/hooks/useAuth';

import { ComposerForm, type ComposerOptions } from './composer/ComposerForm';
import { COMMUNITY_SURFACE } from './palette';
import { useSheetOpening } from './sheets/sheetParts';
import { forgetClosed, purposeOfPost } from './sheets/useUnsent';

interface Props extends ComposerOptions {
  visible: boolean;
  /** The sheet has closed. What was written is gone, unless it was refused. */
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
    props.onClose();
  }
  return isMounted ? (
    <Opening key={props.initialProductLink} {...props} authorId={authorId} onClose={handleClosed} />
  ) : null;
}

function Opening({ visible: isWanted, onClose, authorId, ...options }: Props & { authorId?: string }) {
  const { visible, close, isOpen } = useSheetOpening();
  const { initialProductLink } = options;
  // A post about a product leaves one that waits alone.
  const [purpose] = useState(() => purposeOfPost(authorId, !!initialProductLink));

  function handleClosed() {
    forgetClosed(authorId, purpose);
    onClose();
  }
  return (
    <AppBottomSheet
      visible={visible && isWanted}
      snapPoints={SNAP_POINTS}
      backgroundStyle={styles.sheet}
      onClose={close}
      onClosed={handleClosed}
    >
      <ComposerForm
        key={authorId}
        {...options}
        authorId={authorId}
        purpose={purpose}
        isOpen={isOpen}
        close={close}
      />
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { backgroundColor: COMMUNITY_SURFACE } });
