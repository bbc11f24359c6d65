import { useIsFocused, type Href } from 'expo-router';
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { goBackOr } from '@/lib/navigation/moves';
import { BottomSheetModalProvider } from '@/lib/platform/sheetProvider';

import { AppBottomSheet } from './AppBottomSheet';

export interface RouteBottomSheetRef {
  /** Closes the sheet with its animation; the route goes with it. */
  dismiss: () => void;
}

interface RouteBottomSheetProps {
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
  const isFocused = useIsFocused();
  const [visible, setVisible] = useState(true);
  useImperativeHandle(ref, () => ({ dismiss: () => setVisible(false) }), []);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <BottomSheetModalProvider>
        <AppBottomSheet
          visible={visible}
          isRoute
          covered={!isFocused}
          snapPoints={snapPoints}
          onClose={() => setVisible(false)}
          onClosed={() => goBackOr(fallbackHref)}
        >
          {children}
        </AppBottomSheet>
      </BottomSheetModalProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
