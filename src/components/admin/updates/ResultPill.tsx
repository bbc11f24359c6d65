import { View } from 'react-native';

import type { Tone } from '../parts/look';
import { Chip } from '../parts/page';

/** The result of the last action. */
export const ResultPill = ({ text, tone }: { text: string; tone: Tone }) => (
  <View accessibilityRole="alert">
    <Chip dot label={text} tone={text.startsWith('Error') ? 'red' : tone} />
  </View>
);
