import { ActivityIndicator, Keyboard, StyleSheet, type TextInputProps } from 'react-native';

import { AppPressable } from './AppPressable';
import { AppTextInput } from './AppTextInput';
import { GlassSurface } from './GlassSurface';
import { greys } from './greys';
import { Search, XCircle } from './icons';

type Props = Pick<TextInputProps, 'accessibilityLabel' | 'autoCapitalize' | 'placeholder' | 'testID'> & {
  /** Of the row that the field fills. */
  height: number;
  value: string;
  onChangeText: (text: string) => void;
  /** A spinner takes the place of the button that clears. */
  isSearching: boolean;
  spinnerColor?: string;
  clearLabel: string;
  clearTestID?: string;
};

/** Searches the feed below it while the shopper types. */
export function GlassSearchField({
  height,
  isSearching,
  spinnerColor = greys.muted,
  clearLabel,
  clearTestID,
  ...input
}: Props) {
  return (
    <GlassSurface borderRadius={height / 2} contentStyle={styles.content}>
      <Search size={19} color={greys.muted} />
      <AppTextInput
        {...input}
        onSubmitEditing={Keyboard.dismiss}
        returnKeyType="search"
        autoCorrect={false}
        style={styles.input}
      />
      {isSearching && <ActivityIndicator aria-hidden size="small" color={spinnerColor} />}
      {!isSearching && input.value !== '' && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={clearLabel}
          testID={clearTestID}
          hitSlop={10}
          onPress={() => input.onChangeText('')}
        >
          <XCircle size={20} color={greys.muted} />
        </AppPressable>
      )}
    </GlassSurface>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14 },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 16, color: greys.ink },
});
