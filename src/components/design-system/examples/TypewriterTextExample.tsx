import { useState } from 'react';
import { View } from 'react-native';

import { AppText } from '../AppText';
import { PrimaryAction } from '../primary-action';
import { TYPEWRITER_TITLE_START_DELAY, TypewriterText } from '../TypewriterText';
import { ExampleStack } from './exampleParts';

const TITLES = ['Welcome to Korvanta', 'Echte Schnäppchen aus vielen Geschäften, jeden Tag frisch geprüft'];

export default function TypewriterTextExample() {
  const [run, setRun] = useState(0);
  const title = TITLES[run % TITLES.length] ?? '';
  return (
    <ExampleStack>
      <View key={run}>
        <TypewriterText text={title} size="2xl" startDelayMs={TYPEWRITER_TITLE_START_DELAY} />
        <TypewriterText text={title} perCharMs={30} accessibilityRole="header" />
        <AppText size="sm">Nothing below a typed text ever moves.</AppText>
      </View>
      <PrimaryAction size="compact" label="Type again" onPress={() => setRun(run + 1)} />
    </ExampleStack>
  );
}
