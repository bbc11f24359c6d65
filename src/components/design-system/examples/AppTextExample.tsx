import { AppText, type AppTextSize } from '../AppText';
import { AppTextInput } from '../AppTextInput';
import { ExampleStack } from './exampleParts';
import { greys } from '../greys';
import { ITALIC } from '../typography';

const SIZES: AppTextSize[] = ['4xl', '3xl', '2xl', 'xl', 'lg', 'base', 'sm', 'xs'];
const WEIGHTS = ['400', '500', '600', '700'] as const;

export default function AppTextExample() {
  return (
    <ExampleStack>
      {SIZES.map((size) => (
        <AppText key={size} size={size}>
          {size} Preisnachlässe für Schnäppchenjäger
        </AppText>
      ))}
      {WEIGHTS.map((fontWeight) => (
        <AppText key={fontWeight} style={{ fontWeight }}>
          {fontWeight} Deals worth your while, $24.99
        </AppText>
      ))}
      <AppText style={ITALIC}>Italic, by its name</AppText>
      <AppText style={{ fontFamily: 'NunitoBold' }}>Nunito, by its name</AppText>
      <AppText allowFontScaling>Follows the system&apos;s text size</AppText>
      <AppTextInput
        accessibilityLabel="Text field"
        placeholder="A text field"
        style={{ minHeight: 44, padding: 12, borderWidth: 1, borderColor: greys.line, borderRadius: 12 }}
      />
    </ExampleStack>
  );
}
