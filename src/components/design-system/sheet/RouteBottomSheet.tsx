import {
  BottomSheetBackdrop,
  BottomSheetHandle,
  BottomSheetModal,
  BottomSheetModalProvider,
  type BottomSheetBackdropProps,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet';
import { useIsFocused, type Href } from 'expo-router';
import { useCallback, useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Easing, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { SheetFocusTrap } from '../SheetFocusTrap';
import { useLeaveRoute } from './useLeaveRoute';
import { useSheetBackHandler } from './useSheetBackHandler';

export interface RouteBottomSheetRef {
  /** Closes the sheet with its animation; the route goes with it. */
  dismiss: () => void;
}

export interface RouteBottomSheetProps {
  children: ReactNode;
  /** Resting heights, in points or as a share of the screen; without them the content sets the height. */
  snapPoints?: (string | number)[];
  /** Where closing leads when there is nothing to go back to. */
  fallbackHref?: Href;
  ref?: Ref<RouteBottomSheetRef>;
}

/** Shows a route of its own as a sheet over the screen before it. */
export function RouteBottomSheet({
  children,
  snapPoints,
  fallbackHref = '/(tabs)/profile',
  ref,
}: RouteBottomSheetProps) {
  const insets = useSafeAreaInsets();
  const reducedMotion = useReducedMotion();
  const leave = useLeaveRoute(fallbackHref);
  const sheet = useRef<BottomSheetModal>(null);
  const risen = useRef(false);

  useEffect(() => sheet.current?.present(), []);

  // Promised to the back handler, which registers anew for every new function.
  const dismiss = useCallback(() => {
    // Before it has begun to rise, the sheet would miss the call and stay.
    if (risen.current) sheet.current?.dismiss();
    else leave();
  }, [leave]);
  useImperativeHandle(ref, () => ({ dismiss }), [dismiss]);
  // A screen that has been opened over this one has the back button to itself.
  useSheetBackHandler(useIsFocused(), dismiss);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <BottomSheetModalProvider>
        <BottomSheetModal
          ref={sheet}
          accessible={false}
          snapPoints={snapPoints}
          enableDynamicSizing={!snapPoints}
          topInset={insets.top}
          enablePanDownToClose
          keyboardBehavior="interactive"
          keyboardBlurBehavior="restore"
          android_keyboardInputMode="adjustResize"
          animationConfigs={GLIDE}
          overrideReduceMotion={reducedMotion ? ReduceMotion.Always : ReduceMotion.Never}
          backdropComponent={Backdrop}
          handleComponent={Handle}
          backgroundStyle={styles.background}
          style={{ marginLeft: insets.left, marginRight: insets.right }}
          onAnimate={() => {
            risen.current = true;
          }}
          onDismiss={leave}
        >
          <SheetFocusTrap />
          {children}
        </BottomSheetModal>
      </BottomSheetModalProvider>
    </GestureHandlerRootView>
  );
}

/** The phone's own pace, also in the browser. */
const GLIDE = { duration: 250, easing: Easing.out(Easing.exp) };

function Backdrop(props: BottomSheetBackdropProps) {
  return (
    <BottomSheetBackdrop
      {...props}
      opacity={0.4}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior="close"
    />
  );
}

function Handle(props: BottomSheetHandleProps) {
  return <BottomSheetHandle {...props} accessible={false} indicatorStyle={styles.handle} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  background: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  handle: { backgroundColor: '#e5e7eb' },
});
