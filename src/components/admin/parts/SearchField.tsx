import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppTextInput } from '@/components/design-system/AppTextInput';
import { greys } from '@/components/design-system/greys';
import { Search, X } from '@/components/design-system/icons';

import { look } from './look';

interface Props {
  label: string;
  placeholder: string;
  query: string;
  onChange: (query: string) => void;
}

export function SearchField({ label, placeholder, query, onChange }: Props) {
  return (
    <View>
      <AppTextInput
        accessibilityLabel={label}
        placeholder={placeholder}
        placeholderTextColor={greys.muted}
        autoCapitalize="none"
        autoCorrect={false}
        value={query}
        onChangeText={onChange}
        style={[look.field, styles.field]}
      />
      <View style={[styles.inField, styles.magnifier]}>
        <Search size={16} color={greys.muted} />
      </View>
      {!!query && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel="Clear search"
          hitSlop={8}
          onPress={() => onChange('')}
          style={[styles.inField, styles.clear]}
        >
          <X size={16} color={greys.muted} />
        </AppPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 38, textAlignVertical: 'center' },
  inField: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  magnifier: { left: 13, pointerEvents: 'none' },
  clear: { right: 13 },
});
