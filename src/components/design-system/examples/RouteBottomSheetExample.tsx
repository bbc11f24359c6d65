/*
 * Asks for a sheet height first, then replaces the buttons with a frame that holds the route
 * sheet. Done dismisses the sheet through its ref.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '../AppText';
import { PrimaryAction } from '../primary-action';
import { RouteBottomSheet, type RouteBottomSheetRef } from '../sheet/RouteBottomSheet';

/** The sheet closes the route that it stands on: here, this example. */
export default function RouteBottomSheetExample() {
  // Three cases: undefined means nothing chosen yet, null a sheet as tall as its content, and a
  // list fixed heights. Null becomes undefined on its way to the sheet, which then gets no snap
  // points. Nothing sets undefined again, so the buttons return only when the example is mounted
  // anew.
  const [snapPoints, setSnapPoints] = useState<string[] | null>();
  const sheet = useRef<RouteBottomSheetRef>(null);
  if (snapPoints === undefined) {
    return (
      <View style={styles.actions}>
        <PrimaryAction label="As tall as its content" onPress={() => setSnapPoints(null)} />
        <PrimaryAction label="88 % of the screen" onPress={() => setSnapPoints(['88%'])} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <RouteBottomSheet
        ref={sheet}
        snapPoints={snapPoints ?? undefined}
        fallbackHref="/(profile)/admin/design-system"
      >
        <BottomSheetView style={styles.content}>
          <AppText size="2xl">Change your region</AppText>
          <AppText>The screen before it stays in place behind the sheet.</AppText>
          <PrimaryAction label="Done" onPress={() => sheet.current?.dismiss()} />
        </BottomSheetView>
      </RouteBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 12 },
  screen: { height: 640 },
  content: { padding: 20, gap: 12 },
});
