import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useAuth } from '@/hooks/useAuth';
import type { AuthSheetMode } from '@/stores/auth-sheet-store';

import { AuthForm } from './AuthForm';

interface AuthSheetProps {
  visible: boolean;
  mode: AuthSheetMode;
  /** The shopper has left, or is signed in. */
  onClose: () => void;
}

/** The sign-in form in a sheet; each opening has an empty form. */
export function AuthSheet({ visible, mode, onClose }: AuthSheetProps) {
  // The link of a mail signs in past the form, which then has nothing left to ask. The form's own success comes
  // before the shopper does, and `onClose` is to find them there.
  const userId = useAuth().user?.id;
  const formerUserId = useRef(userId);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (userId && userId !== formerUserId.current) close();
    formerUserId.current = userId;
  }, [userId]);

  return (
    <AppBottomSheet
      visible={visible}
      onClose={onClose}
      backgroundStyle={styles.background}
      handleComponent={Handle}
    >
      <BottomSheetScrollView keyboardShouldPersistTaps="handled">
        <AuthForm mode={mode} onAuthSuccess={() => userId && onClose()} />
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

function Handle() {
  return <View style={styles.indicator} />;
}

const styles = StyleSheet.create({
  background: {
    borderTopLeftRadius: 38,
    borderTopRightRadius: 38,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.9)',
    backgroundColor: '#FFFFFF',
    boxShadow: '0px -8px 24px rgba(0, 0, 0, 0.14)',
  },
  indicator: {
    alignSelf: 'center',
    marginTop: 12,
    marginBottom: 8,
    width: 36,
    height: 5,
    borderRadius: 3,
    backgroundColor: '#C7C7CC',
  },
});
