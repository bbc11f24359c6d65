/*
 * Lets the viewer switch the update loading screen between its states, inside a small box that
 * plays the part of the app. The pills set one state, from which both flags of the screen are
 * derived.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OtaLoadingScreen } from '@/components/updates/OtaLoadingScreen';

import { AppText } from '../AppText';
import { CategoryPill } from '../CategoryPill';
import { ExampleRow, ExampleStack } from './exampleParts';

const STATES = ['Downloading', 'Reloading', 'Idle'] as const;

export default function OtaLoadingScreenExample() {
  // One value rather than two booleans, so downloading and reloading cannot both be true; Idle
  // turns both off.
  const [state, setState] = useState<(typeof STATES)[number]>('Downloading');
  return (
    <ExampleStack>
      <ExampleRow>
        {STATES.map((each) => (
          <CategoryPill key={each} label={each} selected={each === state} onPress={() => setState(each)} />
        ))}
      </ExampleRow>
      <View style={styles.app}>
        <AppText>A download gives the app back after 30 seconds; a reload never does.</AppText>
        <OtaLoadingScreen downloading={state === 'Downloading'} reloading={state === 'Reloading'} />
      </View>
    </ExampleStack>
  );
}

const styles = StyleSheet.create({
  app: { height: 260, justifyContent: 'center', borderRadius: 16, overflow: 'hidden' },
});
